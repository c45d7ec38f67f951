/*
 * Puts one order on the map, shows how far it is and opens the sheet for the way there. `_getData`
 * places the point, asks whether location is permitted and measures the distance; it runs on mount
 * and again when a prompt asks for a reload. An empty result of `distanceText` stands for unknown
 * throughout, and it decides both what is drawn and whether `explain` has something to say. With
 * `isHcPurchaseRequire` the distance is text that is neither measured nor converted.
 */
import {Info} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {NativeBMapView} from '../../../Component/NativeBMapView';
import Page from '../../../Component/Page';
import {MapBack, MapPlaceCard} from '../../../Component/places/MapPlaceCard';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {AppPMType} from '../../../host/HostApi';
import {hasPermission} from '../../../services/permissions';
import * as s from '../../../style';
import {changeTwoDecimal_f} from '../../../util';
import {measureDistance} from '../distance';
import {OrderNaviSheet} from '../navi/OrderNaviSheet';
import {PoolPrompts} from '../PoolPrompts';
import type {PoolOrder} from '../records';
import type {OrderPoolRoutes} from '../routes';

interface State {
  /** Kilometres; for a purchase need the text as it came. */
  distance: string;
  /** Unset until the host has told. */
  allowed?: boolean;
}

/** Where an order goes, how far that is, and the way there. */
export default class OrderAddressMapPage extends Page<OrderPoolRoutes['OrderAddressMapPage'], State> {
  state: State = {distance: String(this.params.order?.distance ?? '')};
  private map = createRef<NativeBMapView>();
  private prompts = createRef<PoolPrompts>();
  private navi = createRef<OrderNaviSheet>();

  /**
   * Falls back to an empty object, so that the page opened without an order reaches the message
   * about the missing position instead of failing on a field.
   */
  private get order() {
    return this.params.order ?? {};
  }

  componentDidMount() {
    void this._getData();
    this.atEnd(() => s.isIOS() && this.map.current?.clearMap());
  }

  _getData = async () => {
    const {order} = this;
    // Missing coordinates become '', which the next check catches. The number 0 becomes '0' and
    // counts as present.
    const [longitude, latitude] = [String(order.x_axis ?? ''), String(order.y_axis ?? '')];
    if (!longitude || !latitude) {
      // The page closes only after the message has been answered, and nothing below runs, since
      // there is no point to show or measure to.
      await this.tell({text: '未能准确定位位置信息', ok: '返回'});
      return this.close();
    }
    // Centre and point are set a little later, while the permission and the distance are asked for
    // without waiting for them. The point carries its position under both pairs of names, and its
    // state as text.
    this.after(0.2, () => {
      this.map.current?.centerPoint({latitude, longitude});
      this.map.current?.addPoints([
        {
          ...order,
          x_axis: longitude,
          y_axis: latitude,
          latitude,
          longitude,
          ...{order_state: String(order.order_state ?? '')},
        },
      ]);
    });
    // Not awaited, so a slow answer about the permission does not hold up the distance.
    void this.latest('permission', hasPermission(AppPMType.LOCATION)).then(allowed => this.setState({allowed}));
    // Measured only if the order came with a distance above 0. A '0', an empty or a missing one
    // stays as it is and is shown as unknown.
    if (!this.params.isHcPurchaseRequire && Number(order.distance) > 0)
      this.setState({distance: await this.latest('distance', measureDistance(order as PoolOrder))});
  };

  /**
   * Returns '' when there is nothing to show. Otherwise '5.79' gives 5.79km仅供参考, while the text of
   * a purchase need only gets the suffix.
   */
  private distanceText(): string {
    const {distance} = this.state;
    if (this.params.isHcPurchaseRequire) return distance && `${distance}仅供参考`;
    return Number(distance) > 0 ? `${changeTwoDecimal_f(distance)}km仅供参考` : '';
  }

  /** Why there is no distance, and what helps. */
  private explain = () => {
    // A known distance needs no explanation, so the press does nothing.
    if (this.distanceText()) return;
    const prompts = this.prompts.current;
    // The order of the cases matters: a purchase need is settled first, since its distance does
    // not depend on the permission. After that a missing permission goes before a problem with the
    // shop's position. `allowed` still being unset counts as not permitted.
    if (this.params.isHcPurchaseRequire) prompts?.sayDistanceIsUnknown();
    else if (!this.state.allowed) prompts?.showLocalModal();
    else if (AppIsLogin && AppLoginInfo?.store_id) prompts?.showStoreLocalErrModal();
    else prompts?.sayDistanceIsUnknown();
  };

  /**
   * The order is spread last, so its own `bidding_id` wins; the default only makes sure that the
   * key exists.
   */
  private toNavi = () =>
    // `bidding_id` marks a purchase need for the sheet.
    void this.navi.current?._show(this.params.isHcPurchaseRequire ? {bidding_id: '', ...this.order} : this.order);

  render() {
    const {area_info, receive_address} = this.order;
    // Worked out once for both branches below. The suffix is cut off again there, so that it can
    // be drawn smaller and lighter.
    const distance = this.distanceText();
    return (
      <View style={s.flex1}>
        <NativeBMapView
          ref={this.map}
          mapShowType={2}
          minZoomLevel={10}
          mapShowCenterMarker={false}
          scrollGesturesEnabled
          style={s.fill}
        />
        <MapBack>
          <Text style={[s.fs_11, s.c_w, styles.hint]}>定位信息仅供参考，具体位置以鲜花经销商填写地址为准</Text>
        </MapBack>
        <MapPlaceCard address={receive_address} area={area_info} onNavi={this.toNavi}>
          <Touch onPress={this.explain} hitSlop={10} style={[s.flexRow, s.aCenter, s.gap_4]}>
            {distance ? (
              <Text style={[s.fs_14, s.fw_b, s.c_t]}>
                {distance.replace('仅供参考', '')}
                <Text style={[s.fs_11, s.c_9, {fontWeight: '400'}]}> 仅供参考</Text>
              </Text>
            ) : (
              <>
                <Text style={[s.fs_13, s.c_9]}>未知</Text>
                <Info size={13} color={s.color9} />
              </>
            )}
          </Touch>
        </MapPlaceCard>
        <OrderNaviSheet ref={this.navi} />
        <PoolPrompts ref={this.prompts} reload={this._getData} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  hint: {
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.4)',
    overflow: 'hidden',
  },
});
