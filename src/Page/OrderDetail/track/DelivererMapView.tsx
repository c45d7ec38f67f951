/*
 * Draws shop, receiver and deliverer on a map strip and keeps the deliverer's position fresh. On
 * mounting, and again when the order or the deliverer changes, `begin` first shows the position
 * kept on the phone and then asks the track service. Each question cancels the timer set before it
 * and sets the next one after its answer; the refresh button goes through the same method and so
 * restarts the wait. A failed question leaves the last position on the map.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {OwnGestures} from '../../../Component/forms';
import {NativeBMapView} from '../../../Component/NativeBMapView';
import {RefreshButton} from '../../../Component/RefreshButton';
import {memberId} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import {lacksPosition, TranceManager} from '../../../services/courierTrack';
import * as s from '../../../style';
import {recordIn} from '../../../util';
import type {DetailOrder} from '../records';
import {MapBadge, PositionAge} from './PositionAge';

interface Position {
  lat?: number | string;
  lng?: number | string;
  /** Seconds since 1970. */
  loc_time?: number;
}
interface Props {
  order_id: string;
  order: DetailOrder;
  /** Who delivers, as the track service knows him. */
  entityName?: string;
}

/** Seconds between two questions, without a position and with one. */
const SOON = 60;
const LATER = 300;
/**
 * A missing coordinate becomes NaN and an empty one 0, and neither is above 0; both have to be
 * positive for the point to count.
 */
const isKnown = ({lat, lng}: Position) => Number(lat) > 0 && Number(lng) > 0;

/** Asks whoever delivers to let the app know where he is. */
export async function askForPosition(screen: Acting, text: string): Promise<void> {
  const goes = await screen.confirm({title: '温馨提示', text, ok: '前往开启', cancel: '取消', align: 'left'});
  // Declining does nothing; the caller is not told which way it went.
  if (goes) NativeApi.gotoSystemSetting();
}
export const POSITION_WANTED = '为了方便客户查看配送进度，减少售后纠纷，请开启定位权限!';

/** Where the flowers are that the shop brings itself: shop, receiver, and the deliverer between them. */
export class DelivererMapView extends Acting<Props, {data: Position}> {
  state = {data: {} as Position};
  private map = createRef<NativeBMapView>();
  private button = createRef<RefreshButton>();
  /**
   * A plain field, as nothing drawn depends on it; it just keeps a second tap from starting a
   * second refresh.
   */
  private refreshing = false;
  /**
   * Does nothing until the first timer is set, so it can be called at any time.
   */
  private stopPolling = () => {};

  /**
   * Made of member, deliverer and order, so that kept positions do not mix. Without a deliverer
   * the middle part is empty, as in `10001__55`.
   */
  private get key() {
    return [memberId(), this.props.entityName, this.props.order_id].join('_');
  }

  componentDidMount() {
    void this.begin();
  }
  componentWillUnmount() {
    this.map.current?.clearMap();
  }
  /**
   * Compares by value, so a new `order` object with the same coordinates does not redraw the map.
   * A new field that `render` shows must be added here, or its changes will not appear.
   */
  shouldComponentUpdate(props: Props, {data}: {data: Position}) {
    return (
      this.isOther(props) ||
      JSON.stringify([data, placesOf(props)]) !== JSON.stringify([this.state.data, placesOf(this.props)])
    );
  }
  componentDidUpdate(before: Props) {
    if (this.isOther(before)) void this.begin();
  }
  private isOther = ({order_id, entityName}: Props) =>
    order_id !== this.props.order_id || entityName !== this.props.entityName;

  private async begin() {
    this.stopPolling();
    // Frees the button for the new order, even if a refresh for the former one has not ended.
    this.refreshing = false;
    const data = await this.latest('position', recall<Position>(this.key));
    this.setState({data: recordIn(data)});
    await this._queryDeliveryPosition();
  }

  private _queryDeliveryPosition = async () => {
    this.stopPolling();
    const {entityName, order_id} = this.props;
    const {status, result} = await this.latest(
      'position',
      TranceManager.queryDeliveryPosition(entityName ?? '', order_id),
    );
    // On failure this stays the position already shown, which then also decides how long to wait.
    let {data} = this.state;
    if (status) {
      data = recordIn(result.data as Position);
      // Marked like a server's answer, so that it goes with the member at logout.
      void LocalStorage.keep(this.key, {...data, expired_time: 0});
      this.setState({data});
    } else WaitToDo(result.msg || '获取配送员位置失败');
    // Uses the local `data`, since `this.state` may not hold the new position yet. An answer
    // without coordinates is followed up after 60 seconds, one with them after 300; a failure
    // after a known position also waits 300.
    this.stopPolling = this.after(isKnown(data) ? LATER : SOON, this._queryDeliveryPosition);
  };

  private _handleRefresh = async () => {
    if (this.refreshing) return;
    this.refreshing = true;
    const done = () => {
      this.refreshing = false;
    };
    if (await lacksPosition(this.props.order)) {
      // Released before the question, so that the button is free again whatever the answer is.
      done();
      return askForPosition(this, POSITION_WANTED);
    }
    this.button.current?.turn(0.8);
    // Started before the query so that both run side by side: an answer after 0.3 seconds still
    // holds the button for one second, one after 3 seconds holds it for 3.
    const aSecond = new Promise<void>(resolve => this.after(1, resolve));
    await this._queryDeliveryPosition();
    await aSecond;
    done();
  };

  render() {
    // The map gets two points, and a third once the position is known. The age below goes by
    // `loc_time` alone.
    const {data} = this.state;
    return (
      <OwnGestures style={styles.strip}>
        <NativeBMapView
          ref={this.map}
          mapShowType={2}
          mapShowCenterMarker={false}
          showsUserLocation={false}
          annotations={[
            ...placesOf(this.props),
            ...(isKnown(data) ? [{latitude: String(data.lat), longitude: String(data.lng)}] : []),
          ]}
        />
        <View style={styles.age}>
          {Number(data.loc_time) > 0 ? (
            <PositionAge time={Number(data.loc_time)} />
          ) : (
            <MapBadge text="暂未获取到配送员位置信息" />
          )}
        </View>
        <RefreshButton ref={this.button} label="刷新位置" onPress={this._handleRefresh} style={styles.refresh} />
      </OwnGestures>
    );
  }
}

/** Shop and receiver. */
const placesOf = ({order}: Props) => [
  {latitude: order.store_y_axis || '0', longitude: order.store_x_axis || '0'},
  {latitude: order.y_axis || '0', longitude: order.x_axis || '0'},
];

const styles = StyleSheet.create({
  /** From edge to edge, over the margins of its page. */
  strip: {alignSelf: 'center', marginTop: -12, width: s.SCREEN_WIDTH, height: s._rem(250), overflow: 'hidden'},
  age: {position: 'absolute', left: 12, bottom: 12},
  refresh: {position: 'absolute', right: 12, bottom: 8},
});
