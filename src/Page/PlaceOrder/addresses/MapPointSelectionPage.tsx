/*
 * Lists the places around the point a map is centred on and hands the tapped one back to the
 * opener. A keyword search or the given coordinates start it off; after that, each centre the map
 * reports goes through near to search, which records the query and refreshes the list. A tap runs
 * choose, which completes the area and its ids before the page finishes with the result.
 */
import {createRef} from 'react';
import {ScrollView, View} from 'react-native';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {CenterMap} from '../../../Component/places/CenterMap';
import {PlaceRow} from '../../../Component/places/PlaceRow';
import {whenBackOnline} from '../../../host/network';
import type {Place} from '../../../model/place';
import {getPreviousRoutName} from '../../../navigation';
import {_researchAddressInfo, getPoiList, withArea} from '../../../services/places';
import * as s from '../../../style';
import type {PlaceOrderRoutes} from '../routes';

interface State {
  places: Place[];
  loading: boolean;
}

/** The member moves the map under a pin and chooses among the places near it. */
export default class MapPointSelectionPage extends Page<PlaceOrderRoutes['MapPointSelectionPage'], State> {
  state: State = {places: [], loading: true};
  private map = createRef<CenterMap>();
  /**
   * Must stay above start: class fields are set from top to bottom, and start reads this.address
   * while the page is being built. Without a given address this is an empty object, and both
   * coordinates become ''.
   */
  private address = this.given('address') ?? {};
  private start = {
    latitude: String(this.address.y_axis || this.address.latitude || ''),
    longitude: String(this.address.x_axis || this.address.longitude || ''),
  };

  componentDidMount() {
    const {keywords} = this.params;
    const {province, city, area} = this.address;
    // Keywords win over coordinates. With neither, no search is sent here, and isLoading below
    // stays false because start.latitude is empty.
    if (keywords) void this.search({province, city, area, keywords});
    else if (this.start.latitude) this.near(this.start);
    this.atEnd(whenBackOnline(() => this.query && void this.search(this.query)));
  }

  private near = ({latitude, longitude}: {latitude: string; longitude: string}) =>
    void this.search({x_axis: longitude, y_axis: latitude});
  /** What was looked for last: the map may have been moved since the beginning. */
  private query?: Parameters<typeof getPoiList>[0];
  private async search(query: Parameters<typeof getPoiList>[0]) {
    this.query = query;
    this.setState({loading: true});
    // The old places stay in state while new ones are fetched, so the LoadStateView is drawn just
    // when there is nothing to list.
    this.setState({places: await this.latest('places', getPoiList(query)), loading: false});
  }

  private choose = (place: Place) =>
    this.submit(async () => {
      const chosen = await withArea(place);
      // A place that already carries province_id skips the lookup; otherwise the ids found are
      // laid over it.
      const ids = chosen.province_id ? {} : (await _researchAddressInfo(chosen)).data;
      // The search screen that led here closes too.
      const screens = getPreviousRoutName() === 'LocationAddressNewPage' ? 2 : 1;
      this.finish({give: [{...chosen, ...ids}], screens});
    });

  render() {
    const {places, loading} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="地图选点" />
        <CenterMap
          ref={this.map}
          place={this.start}
          isSought={!!this.params.keywords}
          onCentre={this.near}
          isInFront={() => this.isInFront()}
        />
        <View style={{height: 300}}>
          <ScrollView>
            {places.map((place, at) => (
              <PlaceRow key={at} place={place} onPress={() => this.choose(place)} />
            ))}
            {!places.length && (
              <LoadStateView
                isLoading={loading && !!this.start.latitude}
                promptText="暂无可选地址"
                btnText="点击重试"
                callback={() => void this.map.current?.locate()}
                hideImage
                style={{height: 300}}
              />
            )}
          </ScrollView>
        </View>
      </View>
    );
  }
}
