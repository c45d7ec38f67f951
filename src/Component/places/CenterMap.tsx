import {MapPin, Store} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {EventName_LocationListener, EventName_OnResumeListener} from '../../host/events';
import {AppPMType} from '../../host/HostApi';
import {NativeApi} from '../../host/NativeApi';
import {hasPosition} from '../../model/place';
import {hasPermission, requestPermission} from '../../services/permissions';
import {findPhone} from '../../services/position';
import * as s from '../../style';
import {Acting} from '../Acting';
import {type MapPlace, NativeBMapView} from '../NativeBMapView';
import {LocationEnableButton} from './LocationEnableButton';

interface Props {
  /** What the map begins with; without a position it goes to where the phone is. */
  place: Partial<MapPlace>;
  /** How near it begins; left to the map when absent. */
  zoomLevel?: number;
  /** Only to look at. */
  isFixed?: boolean;
  /** The screen shows what was looked for elsewhere: the map's own first move leaves it alone. */
  isSought?: boolean;
  /** The map lies still with a new centre. `byHand`: the member has dragged it there. */
  onCentre?: (centre: MapPlace, byHand: boolean) => void;
  /** A phone that comes back from its settings concerns only the screen in front. */
  isInFront: () => boolean;
}
const NO_FIX = '获取定位失败，请在系统设置中开启定位权限，并设置为“始终允许”，以便获取您的当前位置，是否立即前往设置？';

/** A map that is moved under a pin in its middle. */
export class CenterMap extends Acting<Props, {locationEnabled: boolean}> {
  state = {locationEnabled: false};
  private map = createRef<NativeBMapView>();
  /** The first centring is none of the member's, however long the map takes for it. */
  private isReady = !hasPosition(this.props.place) && !this.props.isSought;
  private isArriving = false;
  private isAsking = false;
  private forgetAsking = () => {};
  private hasFailed = false;

  componentDidMount() {
    // Also of a fix that another part of the app has asked for.
    this.listen(EventName_LocationListener, (ok, position) => {
      if (ok && position) this.after(0.3, () => this.centerOn(position));
    });
    this.listen(EventName_OnResumeListener, this.resumed);
    this.after(0.5, () => {
      this.isArriving = hasPosition(this.props.place);
      this.centerOn(this.props.place);
    });
    this.after(1, () => {
      this.isReady = true;
    });
    void this.begin();
  }
  componentWillUnmount() {
    if (s.isIOS()) this.map.current?.clearMap();
  }

  private async begin() {
    const locationEnabled = await this.latest('permission', hasPermission(AppPMType.LOCATION));
    this.setState({locationEnabled}, () => hasPosition(this.props.place) || this.locate());
  }

  centerOn = ({latitude, longitude}: Partial<MapPlace>, seconds = 0.3) => {
    if (hasPosition({latitude, longitude}))
      this.map.current?.centerPoint({latitude: String(latitude), longitude: String(longitude)}, seconds);
  };

  /** To where the phone is; asks for the permission first when it is missing. */
  locate = async () => {
    if (this.state.locationEnabled) return this.find();
    this.isAsking = true;
    this.forgetAsking();
    this.forgetAsking = this.after(10, () => {
      this.isAsking = false;
    });
    const granted = (await hasPermission(AppPMType.LOCATION)) || (await requestPermission(AppPMType.LOCATION));
    if (granted && !this.gone) this.granted();
  };
  private granted = () => {
    this.isAsking = false;
    this.setState({locationEnabled: true}, this.find);
  };
  /** The phone's own question stands above the app; some phones answer only by coming back. */
  private resumed = async () => {
    if (this.state.locationEnabled || !this.props.isInFront()) return;
    const wasAsking = this.isAsking;
    const isMissing = !hasPosition(this.props.place);
    if (await this.latest('permission', hasPermission(AppPMType.LOCATION))) {
      this.isAsking = false;
      this.setState({locationEnabled: true}, () => isMissing && this.find());
    } else if (!wasAsking && isMissing) void this.locate();
  };

  private find = async () => {
    const position = await this.latest('fix', findPhone());
    if (position) return this.centerOn(position);
    if (this.hasFailed && (await this.confirm({text: NO_FIX, ok: '前往设置'}))) NativeApi.gotoSystemSetting();
    this.hasFailed = true;
  };

  private moved =
    (byHand: boolean) =>
    ({nativeEvent}: {nativeEvent: {data: MapPlace}}) => {
      const {latitude, longitude} = nativeEvent.data ?? {};
      const wasArriving = this.isArriving && !byHand;
      this.isArriving = false;
      if (wasArriving) return;
      if (this.isReady && hasPosition({latitude, longitude}))
        this.props.onCentre?.({latitude: String(latitude), longitude: String(longitude)}, byHand);
    };
  private changed = this.moved(false);
  private dragged = this.moved(true);

  render() {
    const {isFixed, zoomLevel} = this.props;
    const Pin = isFixed ? Store : MapPin;
    return (
      <View style={s.flex1}>
        <NativeBMapView
          ref={this.map}
          mapShowType={2}
          minZoomLevel={10}
          zoomLevel={zoomLevel}
          mapShowCenterMarker={false}
          showsUserLocation={false}
          scrollGesturesEnabled={!isFixed}
          onMapChangedBlock={this.changed}
          onMapEndDrag={this.dragged}
        />
        <View pointerEvents="none" style={styles.pin}>
          <Pin size={30} color={s.colorW} fill={this.theme.color} strokeWidth={1.6} />
        </View>
        {!isFixed && <LocationEnableButton locationEnabled={this.state.locationEnabled} onPress={this.locate} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Its lower tip marks the centre.
  pin: {position: 'absolute', left: '50%', top: '50%', marginLeft: -15, marginTop: -30},
});
