import {ChevronLeft} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ask} from '../../api/ask';
import {LoadStateView} from '../../Component/LoadStateView';
import {EvaluatePromptModal} from '../../Component/orders/EvaluatePromptModal';
import {OrderListFrame, OrderModifyEntryIcon, OrderSearchField} from '../../Component/orders/list';
import Page from '../../Component/Page';
import {Touch} from '../../Component/Touch';
import {AppIsLogin, AppLoginInfo, isSubAccount} from '../../globals';
import {
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_OrderList_Refresh,
  EventName_OrderList_SelectStore,
  EventName_ReceivePush,
  emit,
} from '../../host/events';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import type {MainTabIndex} from '../../model/jump';
import {
  allTypes,
  noFilter,
  type OrderFilter,
  ReleaseOrderGroup,
  ReleaseOrderState,
  SearChOrderType,
} from '../../model/order';
import {GoBack, PushToPage} from '../../navigation';
import {orderInPush} from '../../services/pushedOrders';
import {store} from '../../store';
import {getReleaseEditOrderNum} from '../../store/zqData';
import * as s from '../../style';
import {ReleasedOrderActions} from './actions/ReleasedOrderActions';
import {type Counts, chipsOf, firstPublishState, releaseGroups, tabsOf} from './list/groups';
import {ReleaseOrderListPage} from './list/ReleaseOrderListPage';
import type {RowOwner} from './list/ReleaseOrderRow';
import type {ReleasedOrder} from './records';
import type {ReleasedOrdersRoutes} from './routes';

interface Extra {
  /** What a jump to the main tab wants to see: `pageIndex` a group. */
  opened?: MainTabIndex;
}
interface State {
  isLogin: boolean;
  /** The group on show. */
  index: number;
  filter: OrderFilter;
  /** The chosen part of each group. */
  states: Partial<Record<string, string>>;
  counts: Counts;
  /** The counts could not be read. */
  isUncounted: boolean;
}

/** Where the releaser follows his orders: a main tab for releasing shops, a page of its own for others. */
export default class ReleaseOrderMainPage extends Page<ReleasedOrdersRoutes['ReleaseOrderMainPage'], State, Extra> {
  state: State = {
    isLogin: AppIsLogin,
    index: this.groupAt(this.props.opened?.pageIndex ?? this.params.page),
    filter: noFilter,
    states: {},
    counts: {},
    isUncounted: false,
  };
  private lists: (ReleaseOrderListPage | null)[] = [];
  private actions = createRef<ReleasedOrderActions>();
  private review = createRef<EvaluatePromptModal>();
  private received?: ReleasedOrder;

  private groupAt(page: unknown) {
    return releaseGroups[Number(page)] ? Number(page) : 0;
  }

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
    this.listen(EventName_OrderList_Refresh, () => void this._refreshOrderList());
    this.listen(EventName_LoginStatusListener, this.loginChanged);
    // A main tab needs no listener for this: it is refreshed when it comes to the front.
    if (this.props.route) {
      // After a change in this list its row is read again anyway; a screen above may have changed any order.
      this.listen(EventName_MemberChangedSomething, () => {
        if (!this.isInFront()) this.freshen();
        else if (AppIsLogin) this._getReleaseBubble();
      });
      this.listen(EventName_ReceivePush, push => {
        const order_id = orderInPush(push);
        if (order_id) void this._refreshOrderList(order_id);
        else if (AppIsLogin) this._getReleaseBubble();
      });
    }
    if (this.state.isLogin) this._getReleaseBubble();
  }
  componentDidUpdate({opened}: Extra) {
    const {pageIndex} = this.props.opened ?? {};
    if (opened !== this.props.opened && pageIndex !== undefined) this.goTo(this.groupAt(pageIndex));
  }
  private loginChanged = () => {
    this.setState({isLogin: AppIsLogin, states: {}, counts: {}});
    if (AppIsLogin) this._getReleaseBubble();
  };

  freshen = () => void this._refreshOrderList();
  /** Reads one order again, or all that are there; false when that failed. */
  _refreshOrderList = (order_id?: string): Promise<boolean> => {
    if (!this.state.isLogin) return Promise.resolve(true);
    this._getReleaseBubble();
    return this.lists[this.state.index]?._refreshList(order_id) ?? Promise.resolve(true);
  };

  private _getReleaseBubble = this.gathered(async () => {
    void store.dispatch(getReleaseEditOrderNum());
    const {ok, data} = await this.latest(
      'counts',
      ask('buyer_new_order_count', {
        order_source_type: this.state.filter.orderType?.value || allTypes.value,
        ...(isSubAccount && {account_id: AppLoginInfo?.account_id}),
      }),
    );
    this.setState({isUncounted: !ok});
    if (!ok) return;
    this.count(data ?? {});
    // Which of the unpublished orders come first depends on how many there are.
    const publish = ReleaseOrderGroup.Release_Group_Publish;
    this.setState(({states, counts}) => ({states: {[publish]: firstPublishState(counts), ...states}}));
  });
  private count = (counts: Counts) => this.setState(state => ({counts: {...state.counts, ...counts}}));

  private goTo = (index: number) => {
    if (index === this.state.index) return;
    this.setState({index});
    this._getReleaseBubble();
  };
  private choose = (state: string) => {
    const {group} = releaseGroups[this.state.index]!;
    this.setState(({states}) => ({states: {...states, [group]: state}}));
  };
  private narrow = (filter: OrderFilter) => this.setState({filter}, () => this._getReleaseBubble());

  /** What the rows need; it never changes, so that they are drawn only when their order does. */
  private owner: RowOwner = {
    run: (action, order) => this.actions.current?.run(action, order),
    findStore: order => {
      emit(EventName_OrderList_SelectStore, {order});
      void this.actions.current?.chooseStore(order);
    },
    reload: () => void this._refreshOrderList(),
  };

  private invite = (order: ReleasedOrder) => {
    this.received = order;
    this.review.current?._show();
  };
  private openReview = () =>
    PushToPage('ReleaseCommentPage', {order: this.received, callback: () => void this._refreshOrderList()});

  /** Announces a new price for parcels, once on each phone and only before it took effect. */
  private tellFreight = async (orders: readonly ReleasedOrder[]) => {
    const isOver = Date.now() >= new Date(2025, 0, 1).getTime();
    if (isOver || !orders.some(({order_source}) => String(order_source) === '22')) return;
    if (await recall(FREIGHT_TOLD)) return;
    await LocalStorage.keep(FREIGHT_TOLD, true);
    void this.tell({title: '', text: FREIGHT});
  };

  /** A list has read its orders: counts that had failed can be read now, too. */
  private listed = (orders: readonly ReleasedOrder[], isRead: boolean) => {
    if (isRead && this.state.isUncounted) this._getReleaseBubble();
    void this.tellFreight(orders);
  };

  /** The chosen part of a group; undefined where there are none, and for unpublished orders until they are counted. */
  private stateOf(index: number): string | undefined {
    const {group, chips} = releaseGroups[index]!;
    const {states, isUncounted} = this.state;
    if (group === ReleaseOrderGroup.Release_Group_Publish)
      return states[group] ?? (isUncounted ? ReleaseOrderState.Release_AllInfo : undefined);
    return states[group] ?? (chips && ReleaseOrderState.Release_All);
  }
  private renderList = (index: number) => (
    <ReleaseOrderListPage
      ref={list => {
        this.lists[index] = list;
      }}
      index={index}
      isShown={index === this.state.index}
      filter={this.state.filter}
      state={this.stateOf(index)}
      owner={this.owner}
      onPull={this._getReleaseBubble}
      onCounts={this.count}
      onOrders={this.listed}
    />
  );

  render() {
    const {isLogin, index, filter, counts} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <View style={[s.flexRow, s.aCenter, s.bgc_w, styles.head]}>
          {!!this.props.route && (
            <Touch label="返回" onPress={() => GoBack()} style={styles.back}>
              <ChevronLeft size={26} color={s.color3} />
            </Touch>
          )}
          <OrderSearchField type={SearChOrderType.Release} />
          {Number(counts.is_new_order_edit) === 1 && <OrderModifyEntryIcon />}
        </View>
        {isLogin ? (
          <OrderListFrame
            side="released"
            groups={tabsOf(counts)}
            index={index}
            onIndex={this.goTo}
            chips={chipsOf(releaseGroups[index]!, counts)}
            state={this.stateOf(index)}
            onState={this.choose}
            filter={filter}
            onFilter={this.narrow}
            renderList={this.renderList}
            turn={this.state}
          />
        ) : (
          <LoadStateView
            promptText="登录后方可查看订单信息"
            btnText="立即登录"
            callback={() => NativeApi.getLoginfo()}
          />
        )}
        <ReleasedOrderActions ref={this.actions} place="list" reload={this._refreshOrderList} received={this.invite} />
        <EvaluatePromptModal ref={this.review} callback={this.openReview} />
      </View>
    );
  }
}
const FREIGHT_TOLD = 'EventName_DY_XYW';
const FREIGHT =
  '        接第三方物流供应商通知，受物流成本上涨影响，自1月1日起，抖音电商订单物流费用将上调 1 元。感谢您的理解与支持！';

const styles = StyleSheet.create({
  head: {height: s.NavBarHeight, paddingTop: s.StatusBarHeight, paddingHorizontal: 12, gap: 8},
  back: {...s.jCenter, width: 32, height: 44, marginLeft: -6},
});
