/*
 * Draws from its own state rather than from props: the owner hands over the order through
 * `_reloadView` and the distance through `_setDistance`, and `render` draws what has come so far.
 * The rows with time, address, quantity, notes and remark stand between two optional banners, with
 * the dealer's card, figures and advert below. Leaving for the map goes through `toMap`, which
 * sends a shop that is not yet verified to the authentication page and passes on `callback` from
 * the props. The wording of the distance depends on the order in state, so the order should be set
 * before the distance.
 */
import {CirclePlay, Info, MapPin, Store} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {zq_open_invoice_url} from '../../../host/settings';
import {handlerOnceTap, PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {hc_pagesHomeIndex, PushToHCSC} from '../../../webProjects';
import {OrderStatus} from '../codes';
import {distanceText, isMeasuredHere, PRECISION_NOTE} from '../distance';
import {AdBannerCarousel} from './AdBannerCarousel';
import {DealerCard} from './DealerCard';
import {DealerStatistics, OrderAdvert} from './DealerStatistics';
import type {DetailOrder} from './order';

/** Said in place of a distance: to visitors, and to members without a shop. */
export const NoDistance = {login: '登录查看距离', shop: 'NoDistance', hidden: 'hidden'} as const;
/**
 * In kilometres, and the limit itself counts: 20 brings the warning below the address, 19.9 does
 * not.
 */
const FAR = 20;

interface Props {
  /** The shop may have been verified: the order must be loaded anew. */
  callback: () => void;
}
/**
 * The order starts empty and is therefore partial. `orderStatus` is handed over beside it and
 * decides whether a tap on the distance may open the map.
 */
interface State {
  order: Partial<DetailOrder>;
  orderStatus: OrderStatus;
  distance: string;
  isHiddenDistance: boolean;
  /** A bare map icon instead of the distance. */
  onlyShowMap: boolean;
}
/**
 * The 16 taken off the width are the margins of 8 on both sides in `styles.banner`; change them
 * together. On a screen 376 wide, a ratio of 5 / 36 gives a banner of 360 by 50.
 */
const banner = (ratio: number) => ({width: s.SCREEN_WIDTH - 16, height: (s.SCREEN_WIDTH - 16) * ratio});

/** The lower half of an order's detail: when and where to, what else is wanted, and who wants it. */
export class DetailInfoSection extends Acting<Props, State> {
  /**
   * With `isHiddenDistance` true and `onlyShowMap` false, the place of the distance stays empty
   * until `_setDistance` has been called.
   */
  state: State = {
    order: {},
    orderStatus: OrderStatus.OrderStatus_Wait,
    distance: '',
    isHiddenDistance: true,
    onlyShowMap: false,
  };

  /**
   * Replaces the whole order instead of merging into it. The three fields about the distance keep
   * their former values, so a different order needs a new call of `_setDistance` as well.
   */
  _reloadView = (order: DetailOrder, orderStatus: OrderStatus) => this.setState({order, orderStatus});

  /** Kilometres, or one of `NoDistance`. */
  _setDistance = (value: string | number) => {
    // `includes` compares without conversion, so a number is never taken for one of the three
    // words. The type argument `unknown` lets a number be looked up among strings at all.
    const isHiddenDistance = Object.values<unknown>(NoDistance).includes(value);
    // The updater form reads the order as it is when the change is applied, so a `_reloadView`
    // called just before is already taken into account.
    this.setState(({order}) => {
      const {value: known, unknown} = distanceText(value, isMeasuredHere(order as DetailOrder));
      return {isHiddenDistance, onlyShowMap: value === NoDistance.shop, distance: known || unknown};
    });
  };

  /**
   * Fields left out become empty strings, so the word "undefined" is not copied. The two parts are
   * joined without the space that stands between them on screen: "A区" and "1号" give "A区1号".
   */
  private copyAddress = () =>
    handlerOnceTap(() => {
      const {area_info = '', receive_address = ''} = this.state.order;
      clipText(area_info + receive_address);
      NativeApi.showAutoHideTip('地址已复制到粘贴板');
    });

  /**
   * The bare map icon calls this directly, the distance by way of `tapDistance`. A shop that
   * declines the dialog stays where it is.
   */
  private toMap = async () => {
    const {order} = this.state;
    // The whole order goes along as the page's parameter, taken from state before the dialog
    // opens.
    if (isOn(order.is_sfrz)) PushToPage('OrderAddressMapPage', {order});
    else if (await this.confirm({text: '完成实名认证即可查看订单位置信息', ok: '去认证'}))
      PushToPage('V1AuthenticationPage', {status_type: '0', callback: this.props.callback});
  };
  private explainAudit = () =>
    void this.tell({
      title: 'Zinquo审核说明',
      text: '该订单已开启花图审核功能，花店配送前需上传订单完工实拍图，待鲜花经销商审核通过后才能开始配送。',
      align: 'left',
    });
  /**
   * Everything is decided inside the callback, because the answer about the login may come later:
   * status and `gone` are read as they are by then. Without a login the tap leads nowhere.
   */
  private tapDistance = () =>
    NativeApi.getLoginfo(loggedIn => {
      const {OrderStatus_HadReceive, OrderStatus_LoseEfficacy} = OrderStatus;
      const {orderStatus} = this.state;
      // Once the order has been taken or has lapsed, the distance can still be read but no longer
      // opens the map.
      const over = orderStatus === OrderStatus_HadReceive || orderStatus === OrderStatus_LoseEfficacy;
      if (loggedIn && !over && !this.gone) void this.toMap();
    });

  render() {
    const {order} = this.state;
    // Draws nothing until the order has come: neither figures nor "none".
    if (!order.order_id) return null;
    // The lengths pass through `!!` because `length && …` would leave a bare 0 in the View for an
    // empty list, and React Native does not accept text outside a Text.
    return (
      <View style={s.gap_8}>
        {!!order.adv_data_new?.length && (
          <View style={styles.banner}>
            <AdBannerCarousel data={order.adv_data_new} canClose={false} bannerSize={banner(5 / 36)} />
          </View>
        )}
        {this.renderRows()}
        {isOn(order.is_show_hc_sec) && <MaterialMall />}
        {!!order.adv_data_new2?.length && (
          <View style={styles.banner}>
            <AdBannerCarousel data={order.adv_data_new2} canClose={false} bannerSize={banner(0.32)} />
          </View>
        )}
        <DealerCard data={order} />
        <DealerStatistics order={order} />
        <OrderAdvert order={order} />
      </View>
    );
  }

  /**
   * The warning about a long way reads the number back from the finished text: "23.5km" parses to
   * 23.5 and warns. Wording without a leading number parses to NaN, which fails the comparison, so
   * no warning appears.
   */
  private renderRows() {
    const {order, distance, isHiddenDistance} = this.state;
    return (
      <View style={[s.bgc_w, s.ph_12, {paddingVertical: 4}]}>
        <Row title="时间">
          <Text style={[s.fs_18, s.fw_b, s.c_t]}>
            <DeliveryWhen date={order.delivery_date} />
          </Text>
        </Row>
        <Row title="地址">
          <View style={[s.flexRow, s.gap_8]}>
            <Touch onLongPress={this.copyAddress} style={s.flex1}>
              <Text style={[s.fs_15, s.fw_m, s.c_3, styles.line]}>
                <Text style={[s.fs_13, s.c_6, {fontWeight: '400'}]}>{order.area_info} </Text>
                {order.receive_address}
              </Text>
            </Touch>
            {this.renderDistance()}
          </View>
          {!isHiddenDistance && Number.parseFloat(distance) >= FAR && (
            <Text style={[s.fs_13, {color: s.colorWarn, marginTop: 4}]}>配送距离较远，请先核实，谨慎接单!</Text>
          )}
        </Row>
        <Row title="数量">
          <Text style={[s.fs_15, s.c_3, styles.line]}>{order.quantity}</Text>
        </Row>
        {this.renderNotes()}
        <Row title="备注">
          <Text style={[s.fs_15, order.remark ? s.c_3 : s.c_9, styles.line]}>{order.remark || '暂无备注'}</Text>
        </Row>
      </View>
    );
  }

  /**
   * Has three outcomes: a map icon, nothing, or the distance with a note on its precision. The
   * icon must be tested first, since `NoDistance.shop` also sets `isHiddenDistance` and would
   * otherwise draw nothing.
   */
  private renderDistance() {
    const {distance, isHiddenDistance, onlyShowMap} = this.state;
    const explain = () => void this.tell({text: PRECISION_NOTE, align: 'left'});
    if (onlyShowMap)
      return (
        <Touch label="查看地图" onPress={this.toMap} hitSlop={10}>
          <MapPin size={24} color={s.colorTheme} />
        </Touch>
      );
    if (isHiddenDistance) return null;
    // Compares with the exact wording. Any other text counts as a measured distance and gets 仅供参考
    // beside the icon; this one gets a larger icon alone, which then needs a label of its own.
    const vague = distance === '距离不详';
    return (
      <View style={[s.aCenter, styles.distance]}>
        <Touch onPress={this.tapDistance} hitSlop={6} style={[s.flexRow, s.aCenter, s.gap_4]}>
          <MapPin size={15} color={s.colorTheme} />
          <Text style={[s.fs_15, s.fw_b, s.c_t]}>{distance}</Text>
        </Touch>
        <Touch
          label={vague ? '距离说明' : undefined}
          onPress={explain}
          hitSlop={8}
          style={[s.flexRow, s.aCenter, s.gap_4]}
        >
          {!vague && <Text style={[s.fs_11, s.c_9]}>仅供参考</Text>}
          <Info size={vague ? 14 : 11} color={s.color9} />
        </Touch>
      </View>
    );
  }

  private renderNotes() {
    const {order} = this.state;
    // When the server leaves out one of these fields, the releaser wants it.
    const audited = Number(order.examine_status ?? 1) !== 0;
    // Only a value that converts to 0 switches the invoice off: "0" and an empty string do, while
    // "1", null and a missing field leave it on.
    const invoice = Number(order.isinvoice ?? 1) !== 0;
    // A wanted invoice shows twice, as a tag and as a line that opens the video on invoicing. 暂无说明
    // appears only when card, audit and invoice are all absent.
    return (
      <>
        <Row title="说明">
          <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
            {!!order.card_description && <Tag text="需要贺卡" />}
            {audited && (
              <Touch onPress={this.explainAudit} hitSlop={8}>
                <Tag text="花图审核" info />
              </Touch>
            )}
            {invoice && <Tag text="需要发票" />}
            {!order.card_description && !audited && !invoice && <Text style={[s.fs_15, s.c_9]}>暂无说明</Text>}
          </View>
        </Row>
        {invoice && (
          <Touch
            onPress={() => PushToPage('SaaSVideoPlayerPage', {url: zq_open_invoice_url})}
            style={[s.flexRow, s.aCenter, s.gap_8, styles.invoice]}
          >
            <CirclePlay size={18} color={s.colorLink} />
            <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 17}]}>
              应监管要求，请<Text style={{color: s.colorLink}}>点击查看</Text>免费开票教程，履行开具发票义务!
            </Text>
          </Touch>
        )}
      </>
    );
  }
}

/**
 * The title's width is fixed in the styles, so the values of successive rows start at the same
 * edge.
 */
const Row = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={[s.flexRow, styles.row]}>
    <Text style={[s.fs_14, s.c_6, styles.title]}>{title}</Text>
    <View style={s.flex1}>{children}</View>
  </View>
);

/**
 * `info` adds the small icon that marks a tag as one to tap; the tag itself handles no press, so
 * the caller wraps it in a Touch.
 */
const Tag = ({text, info}: {text: string; info?: boolean}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_4, styles.tag]}>
    <Text style={[s.fs_12, {color: s.colorWarn}]}>{text}</Text>
    {info && <Info size={12} color={s.colorWarn} />}
  </View>
);

/** The way to buy what the order needs. */
const MaterialMall = () => (
  <View style={[s.bgc_w, s.flexRow, s.aCenter, s.between, s.gap_8, s.p_12]}>
    <Store size={22} color={s.colorHcTheme} />
    <Text style={[s.flex1, s.fs_14, s.c_3]}>缺少花材？产地直供，当日可达</Text>
    <Button
      small
      text="去采购"
      colors={[s.colorHcTheme, s.colorHcTheme]}
      onPress={() => void PushToHCSC({goPath: hc_pagesHomeIndex})}
    />
  </View>
);

/**
 * `title` and `line` share a line height of 24, which keeps a row's title level with the first
 * line of its value.
 */
const styles = StyleSheet.create({
  banner: {marginHorizontal: 8, borderRadius: 8, overflow: 'hidden'},
  row: {paddingVertical: 8},
  title: {width: 44, lineHeight: 24},
  line: {lineHeight: 24},
  distance: {minWidth: 70, alignSelf: 'flex-start'},
  tag: {backgroundColor: '#FFF3E8', borderRadius: 4, height: 24, paddingHorizontal: 8},
  invoice: {backgroundColor: '#F3F7FF', borderRadius: 8, minHeight: 40, paddingHorizontal: 12, paddingVertical: 8},
});
