/*
 * Lists what the member has bought under five tabs, where a row opens its order, leads to its
 * after-sale case or confirms its receipt. The page holds the chosen tab and a reference to each
 * tab's list, and each list loads its own pages by its index. A change made from a row reloads
 * only the list it stands in; another list catches up when its tab is turned to.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {TabPages} from '../../../../Component/TabPages';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {OrderGoodsStrip} from '../OrderGoodsStrip';
import type {BoughtRow} from '../records';
import type {OrdersRoutes} from '../routes';
import {openCase} from './openCase';
import {receiving} from './receiving';

/**
 * The position of a title is sent as `tab_index`, so the order must stay that of the server, and
 * `TO_RECEIVE` must stay the position of 待收货.
 */
const titles = ['全部', '待付款', '待发货', '待收货', '售后'];
const TO_RECEIVE = 3;

/** What the member has bought at the mall, by how far it is. */
export default class HcOrderManagePage extends Page<OrdersRoutes['HcOrderManagePage'], {index: number}> {
  /**
   * An index that has no title, such as 7 or a missing one, starts at 0; a text such as "3"
   * becomes the number 3.
   */
  state = {index: titles[Number(this.params.index)] ? Number(this.params.index) : 0};
  /**
   * Filled by the refs in `renderPage`, at the same positions as `titles`.
   */
  private lists: (BoughtList | null)[] = [];

  /**
   * The opener's callback runs when this page ends, whether or not an order has changed.
   */
  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }
  /**
   * With `lazy`, a tab that is opened for the first time may have no list yet; there is then
   * nothing to reload, since a new list loads by itself.
   */
  private turn = (index: number) => {
    this.setState({index});
    // Orders that were changed in another tab may belong to this one now.
    void this.lists[index]?.reload();
  };
  private renderPage = (index: number) => (
    <BoughtList
      ref={list => {
        // React passes null here when a list goes away, so `turn` can't reach one that is no
        // longer mounted.
        this.lists[index] = list;
      }}
      index={index}
      page={this}
    />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="花材订单" lineColor={s.colorClear} />
        <TabPages titles={titles} index={this.state.index} onChange={this.turn} lazy renderPage={this.renderPage} />
      </View>
    );
  }
}

/**
 * The list of one tab. It takes the page as well, because `openCase` has to know when that page is
 * in front again.
 */
class BoughtList extends Acting<{index: number; page: Page}> {
  private list = createRef<PagedList<BoughtRow>>();
  /**
   * Given to the order page, to `openCase` and to the write of a receipt, which all call it after
   * a change; before the list is mounted it does nothing.
   */
  reload = () => this.list.current?.readAgain();
  private load = (page: number, size: number) => ask('hc_order_list', {tab_index: this.props.index, page, size});

  private open = ({order_sn = ''}: BoughtRow) =>
    PushToPage('HcOrderDetailPage', {order_sn, callback: () => void this.reload()});
  /**
   * The button to confirm receipt depends on the tab and not on the order: the same order has none
   * under 全部. The question and messages come from `receiving`, and only the reload is added here.
   */
  private drawRow = (order: BoughtRow) => (
    <Touch card onPress={() => this.open(order)} style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
          {order.order_list?.[0]?.supplier_name}
        </Text>
        <Text style={[s.fs_14, s.fw_m, this.theme.c_t]}>{order.order_state_string}</Text>
      </View>
      <OrderGoodsStrip goods={order.order_goods} amount={order.total_goods_pay_price} />
      {!!order.order_refund_txt && (
        <Touch onPress={() => openCase(this.props.page, order, this.reload)} style={styles.refund}>
          <Text style={[s.flex1, s.fs_13, {color: s.colorWarn}]}>{order.order_refund_txt}</Text>
          <ChevronRight size={15} color={s.colorWarn} />
        </Touch>
      )}
      {this.props.index === TO_RECEIVE && (
        <Button
          text="确认收货"
          small
          onPress={() => void this.write({...receiving(order), reload: this.reload})}
          style={{alignSelf: 'flex-end'}}
        />
      )}
    </Touch>
  );

  render() {
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        keyOf={({order_sn}) => order_sn}
        renderRow={this.drawRow}
        isLive
        emptyText="暂无相关订单"
        noMoreTitle="我是有底线的~"
        contentStyle={{paddingBottom: 12}}
      />
    );
  }
}

/**
 * The `10` joined to `colorWarn` is a hex alpha, 16 of 255 or about 6%, so that colour has to be
 * written with six hex digits.
 */
const styles = StyleSheet.create({
  card: {...s.card, marginHorizontal: 12, marginTop: 12, gap: 10},
  refund: {
    ...s.flexRow,
    ...s.aCenter,
    minHeight: 40,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: `${s.colorWarn}10`,
  },
});
