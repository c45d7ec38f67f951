/*
 * Lists promoted shops for an address and hands the chosen one to the form together with its area.
 * It is driven through _getData and _clear, not through props: the address is remembered, the
 * answer fills the state, and an empty list draws nothing. One shop shows at first, more after a
 * tap.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import type {ConsigneeAddress} from '../../../model/address';
import type {CityData} from '../../../model/area';
import type {ShopRecord} from '../../../model/shop';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {RecommendShopCard} from './RecommendShopCard';

interface State {
  shops: ShopRecord[];
  expanded: boolean;
}
/**
 * Limit of the opened list: of five shops one shows at first, three once it is opened, and the
 * last two never.
 */
const MOST = 3;

/** Promoted shops near the receiver, to hand the order to one of them. */
export class RecommendShopList extends Living<{assignCallback: (shop: ShopRecord, area: CityData) => void}, State> {
  state: State = {shops: [], expanded: false};
  /**
   * Kept for refresh, which asks again for the same place. Nothing drawn depends on it, so it is
   * not state.
   */
  private address: Partial<ConsigneeAddress> = {};

  /**
   * A failed request leaves the shops that were shown before.
   */
  _getData = async (address: Partial<ConsigneeAddress>): Promise<void> => {
    this.address = address;
    const {province_id = '', city_id = '', area_id = '', longitude = '', latitude = ''} = address;
    const {ok, data} = await this.latest(
      'shops',
      // A municipality goes out as the form names it.
      ask('buyer_new_get_ad_store_list', {
        province_id,
        city_id,
        area_id,
        x_axis: longitude,
        y_axis: latitude,
      }),
    );
    if (ok) this.setState({shops: recordsIn(data)});
  };
  /**
   * Leaves expanded as it was, so the next list comes up opened or closed like the last.
   */
  _clear = (): void => this.setState({shops: []});
  private refresh = () => void this._getData(this.address);

  /**
   * The record names its ids without an underscore. They are wrapped as the form expects an area:
   * a provinceid of '2' becomes province {id: '2'}.
   */
  private assign = (shop: ShopRecord) => {
    const {provinceid = '', cityid = '', areaid = ''} = shop;
    this.props.assignCallback(shop, {province: {id: provinceid}, city: {id: cityid}, area: {id: areaid}});
  };

  render() {
    const {shops, expanded} = this.state;
    if (!shops.length) return null;
    const Arrow = expanded ? ChevronUp : ChevronDown;
    return (
      <View style={[s.card, {paddingBottom: 0}]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>推荐花店</Text>
        {shops.slice(0, expanded ? MOST : 1).map((shop, at) => (
          <View key={shop.store_id ?? at} style={at > 0 && s.br_t}>
            <RecommendShopCard data={shop} assignCallback={() => this.assign(shop)} refresh={this.refresh} />
          </View>
        ))}
        {shops.length > 1 && (
          <Touch
            quick
            onPress={() => this.setState({expanded: !expanded})}
            style={[s.flexRow, s.center, s.gap_4, s.minH, s.br_t]}
          >
            <Text style={[s.fs_13, s.c_6]}>{expanded ? '收起' : '查看更多'}</Text>
            <Arrow size={14} color={s.color6} />
          </Touch>
        )}
      </View>
    );
  }
}
