/*
 * Draws the wholesaler's part of the member's page: orders, the day's business figures, goods and
 * tools, each card behind its own haveLimit check. Member data comes from the store through
 * connect, while the business figures are read by _getData and live in the component's state. A
 * tap on a tile, a figure or a card's text link first goes through supplierGate, which either lets
 * the action run or leads the member elsewhere. Mounting does not read the figures; _getData waits
 * for a tap on the time or the icon, or for a call through the forwarded ref.
 */
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {RotatingLoadingIcon} from '../../../Component/RotatingLoadingIcon';
import {type Tile, TileGrid, TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {isWholesaler} from '../../../model/qualification';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {changeTwoDecimal_f, dateYMD, figureIn, formatDate, type Row} from '../../../util';
import {hc_pagesAddress_index, hc_pagesFlowerFarmerIndex, PushToHCSC, PushToHcSupplier} from '../../../webProjects';
import type {BusinessData} from '../api';

interface OwnProps {
  type: UserType;
  /** The orders stand elsewhere on the page. */
  isNew?: boolean;
  toAuth?: () => void;
  /**
   * Goes through the gate like the other tools. Its tile gets a true shows only when
   * is_allow_change_supplier_type is the number 1; the string '1' would not do.
   */
  changeIdentity: () => void;
  children?: ReactNode;
}
type Props = OwnProps & ReturnType<typeof fromStore>;
/**
 * Props takes its store part from this function's return type, so a field added here is typed in
 * the component without a second declaration.
 */
const fromStore = ({zqData}: RootState) => ({supplier: zqData.supplierInfo, centre: zqData.userCenterData});
interface State {
  /**
   * Undefined means not read yet, or dropped at a login change. An empty object means the read
   * succeeded but brought no business_data.
   */
  figures?: BusinessData;
  isLoading: boolean;
  /**
   * When the last refresh began, or the creation time before the first one. It is set before the
   * answer arrives, so it moves on even if the read then fails.
   */
  drawn: Date;
}

/** Passes only a member that may sell flower material; others are led to what they miss. */
export function supplierGate(centre: Row, supplier: Props['supplier'], toAuth?: () => void): boolean {
  // The result has three values: true, false, and undefined while the data cannot tell yet.
  // Undefined must be tested before !may, or a member whose data is still loading would be sent to
  // toAuth.
  const may = isWholesaler(centre, supplier);
  if (!AppIsLogin) NativeApi.getLoginfo();
  else if (may === undefined) toast('数据加载中，请稍候');
  else if (!may) toAuth?.();
  // A blocked tap is not remembered: after logging in or completing the qualification the member
  // has to tap again. The double negation turns undefined into false.
  return AppIsLogin && !!may;
}

/**
 * Index is handed to the order page as its starting tab, and count names the field of the supplier
 * record that fills the badge. For '待发货' the page gets index 2 and the badge shows
 * supplier.wait_send; '全部订单' names no field and so has no badge.
 */
const orders: [label: string, index: number, picture: string, count?: string][] = [
  ['全部订单', 0, 'person_tool_receive_buy_01'],
  ['已报价', 1, 'person_tool_receive_12', 'bidding_nums'],
  ['待发货', 2, 'person_tool_receive_buy_02', 'wait_send'],
  ['待收货', 3, 'person_tool_receive_buy_03', 'wait_receive'],
  ['售后', 4, 'person_tool_receive_buy_05', 'refund_nums'],
  ['评价', 5, 'person_tool_receive_buy_04', 'has_evaluation'],
];

/** A wholesaler's shop: its orders, figures, goods and tools. */
class SupplierCentreCardView extends Living<Props, State> {
  state: State = {isLoading: false, drawn: new Date()};

  /**
   * Empty whenever the figures card is not drawn, for instance without the supplier_analysis
   * permission, hence the optional calls on it.
   */
  private icon = createRef<RotatingLoadingIcon>();

  componentDidMount() {
    // At every login change the old member's figures go.
    this.listen(EventName_LoginStatusListener, () => this.setState({figures: undefined, isLoading: false}));
  }

  /**
   * A call during a running read returns at once, so repeated taps send one request. The login
   * listener also clears isLoading, which lets a new member's read start while the old one is
   * still pending.
   */
  _getData = async (): Promise<void> => {
    if (this.state.isLoading) return;
    this.icon.current?._start();
    this.setState({isLoading: true, drawn: new Date()});
    // Start and end are the same date, so the request covers today alone.
    const day = dateYMD(new Date());
    try {
      const {ok, data} = await this.latest(
        'figures',
        ask('hcs_home_getBusinessData', {time_type: 0, start_time: day, end_time: day}),
      );
      // A refused answer leaves the earlier figures standing.
      if (ok) this.setState({figures: data?.business_data ?? {}});
    } finally {
      // In finally, so that a read that throws also stops the icon and frees the isLoading guard;
      // otherwise later refreshes would be blocked.
      this.icon.current?._stop();
      this.setState({isLoading: false});
    }
  };

  /**
   * Returns a handler instead of running anything. The props are read at the tap, so the gate
   * judges the member's state at that moment, not the state at drawing.
   */
  private pass = (open: () => void) => () =>
    supplierGate(this.props.centre, this.props.supplier, this.props.toAuth) && open();
  /**
   * Leaving out shows passes undefined; the calls below give it only for tiles that depend on the
   * supplier type or on a permission to change it.
   */
  private tool = (label: string, picture: string, open: () => void, shows?: boolean): Tile => ({
    label,
    picture: `zq_userCenter/supplier_tool_${picture}.png`,
    shows,
    onPress: this.pass(open),
  });

  render() {
    if (this.props.type !== 'SUPPLIER') return null;
    const {supplier, isNew, changeIdentity, children} = this.props;
    // supplier_info can be missing. Then Number(undefined) is NaN, isCity is false, and the tiles
    // for wholesalers of other types are chosen.
    const {supplier_type, is_allow_change_supplier_type, grade} = supplier.supplier_info ?? {};
    const isCity = Number(supplier_type) === 2;
    const {tool} = this;
    return (
      <>
        {haveLimit('supplier_order') && !isNew && (
          <TitledCard
            title="订单管理"
            right={
              <Link
                text="去接单"
                onPress={this.pass(
                  () => void PushToHCSC({goPath: `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=2`}),
                )}
              />
            }
          >
            <TileGrid
              tiles={orders.map(([label, index, picture, count]) => ({
                label,
                picture: `zq_userCenter/${picture}.png`,
                badge: count && (supplier[count] as number),
                onPress: this.pass(() => PushToPage('HcSOrderManagePage', {index, callback() {}})),
              }))}
            />
          </TitledCard>
        )}
        {haveLimit('supplier_analysis') && this.figures()}
        {haveLimit('supplier_goods') && (
          <TitledCard title="商品管理">
            <TileGrid
              tiles={[
                tool('发布商品', 'publish_goods', () => PushToPage('HcSSelectGoodsPage')),
                tool('线上商品', 'mine_goods', () => PushToPage('HcSGoodsManagePage', {atIndex: 1})),
                tool('商品审核', 'goods_audited', () => PushToPage('HcSGoodsManagePage', {atIndex: 3})),
                tool('我的团购', 'mine_group', () => PushToPage('HcSGroupListPage'), !isCity),
              ]}
            />
          </TitledCard>
        )}
        {haveLimit('supplier_tools') && (
          <TitledCard
            title="批发商工具"
            right={
              !!grade && (
                <Link text={`信誉等级：${grade}`} onPress={this.pass(() => PushToPage('HcSCreditScorePage'))} />
              )
            }
          >
            <TileGrid
              tiles={[
                tool('配送设置', 'delivery', () => PushToPage('HcSDeliveryOptionsPage'), isCity),
                tool('物流设置', 'setting_logistics', () => PushToPage('HcSLogisticsSetPage'), !isCity),
                tool('打包费设置', 'setting_packaging_fee', () => PushToPage('HcSPackagFeeSettingsPage')),
                tool('起发价设置', 'setting_buy_price', () => PushToPage('HcSStartingPricePage')),
                tool('配送员管理', 'delivery_manage', () => PushToPage('HcSDeliveryPeoplePage'), isCity),
                tool('纸箱尺寸配置', 'setting_box_size', () => PushToPage('HcSBoxPage'), !isCity),
                tool('公告管理', 'notice_new', () => PushToPage('HcSNoticePage')),
                tool('优惠券', 'coupon_new', () => PushToPage('HcSCouponManagerPage')),
                tool('活动报名', 'mine_active_new', () => PushToPage('HcSActivePage'), !isCity),
                tool('店铺地址', 'address', () => PushToPage('HcSStoreAddressPage'), isCity),
                tool('退货地址', 'refund_address', () => void PushToHcSupplier({goPath: hc_pagesAddress_index})),
                tool('更换身份类型', 'changeIdentity', changeIdentity, is_allow_change_supplier_type === 1),
              ]}
            />
          </TitledCard>
        )}
        {children}
      </>
    );
  }

  private figures() {
    const {figures, drawn} = this.state;
    // One gated handler shared by the '查看更多' link and the four figures, so they all lead to the
    // same page.
    const open = this.pass(() => PushToPage('HcSOperationDataPage'));
    // The amount is worked out before figureIn is called, at a time when figures may be undefined.
    // That is why the callers below write figures?. while the order count can destructure inside
    // its callback.
    const money = (value?: number | string) => figureIn(figures, () => `¥${changeTwoDecimal_f(value)}`);
    // Pairs of value and name. The name is also the React key below, so two cells must not share
    // one.
    const cells = [
      [figureIn(figures, ({all_order_num}) => `${all_order_num || 0}个`), '订单总量'],
      [money(figures?.all_order_price), '订单总额'],
      [money(figures?.order_wait_account), '待到账金额'],
      [money(figures?.order_completed_account), '已到账金额'],
    ];
    return (
      <TitledCard
        title="经营数据"
        right={
          <View style={[s.flex1, s.flexRow, s.aCenter, s.gap_12]}>
            <Text maxFontSizeMultiplier={1} style={[s.flex1, s.fs_11, s.c_9]} onPress={this._getData}>
              {formatDate(drawn)}
            </Text>
            <Touch label="刷新经营数据" hitSlop={10} onPress={() => void this._getData()}>
              <RotatingLoadingIcon ref={this.icon} />
            </Touch>
            <Link text="查看更多" onPress={open} />
          </View>
        }
      >
        <View style={[s.flexRow, s.gap_4, styles.figures]}>
          {cells.map(([value, name]) => (
            <Touch key={name} style={[s.flex1, s.aCenter, s.gap_4]} onPress={open}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
                {value}
              </Text>
              <Text maxFontSizeMultiplier={1} style={[s.fs_11, s.c_6]}>
                {name}
              </Text>
            </Touch>
          ))}
        </View>
      </TitledCard>
    );
  }
}
/**
 * forwardRef hands the page the inner component instead of connect's wrapper, which puts _getData
 * within its reach; SupplierCentre is the type for such a ref.
 */
export const SupplierCentreCard = connect(fromStore, null, null, {forwardRef: true})(SupplierCentreCardView);
export type SupplierCentre = SupplierCentreCardView;

/**
 * Defined below the class that draws it, which works because render runs only after the whole
 * module has been evaluated.
 */
const Link = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch hitSlop={10} onPress={onPress}>
    <Text style={[s.fs_12, s.c_9]}>{text} ›</Text>
  </Touch>
);

const styles = StyleSheet.create({figures: {paddingVertical: 10}});
