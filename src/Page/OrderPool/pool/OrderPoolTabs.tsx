/*
 * Holds the three lists of the pool together and sends every button press in their rows to one
 * `GrabFlow`. Rows report by event, `_itemActionListener` picks the step of the flow, and `ended`
 * then removes the row or reloads the lists concerned. The lists also report the shop's standing
 * by event; it is kept in plain fields, since it is needed when an order is handled or the timer
 * fires and not for drawing. The counts on the tabs travel the same way, from `count` to the tab
 * bar. Lists are reached through refs, which are null until a list is mounted, so each call on
 * them is optional.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {AppIsLogin, AppLoginInfo, ZQTabBarIndex} from '../../../globals';
import {
  EventName_LoginStatusListener,
  EventName_PushRefreshOrderListListener,
  EventName_PushToWaitReceiveOrderListener,
  EventName_WaitOrderList_AssignNum_Refresh,
  emit,
} from '../../../host/events';
import type {LoginInfo} from '../../../model/login';
import {store} from '../../../store';
import {getRebateStatus} from '../../../store/zqData';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import {AppRandNum, ItemAction, OrderPageType, OrderReceiveType} from '../codes';
import {GrabFlow, type GrabOutcome} from '../engine/GrabFlow';
import {
  EventName_WaitOrderList_AssignNum,
  EventName_WaitOrderList_ItemAction,
  EventName_WaitOrderList_StoreInfo,
  type ItemActionEvent,
} from '../events';
import {OrderNaviSheet} from '../navi/OrderNaviSheet';
import {type PoolOrder, type PoolStoreInfo, type PromptConfig, workingCopy} from '../records';
import {AssignedOrderList} from './AssignedOrderList';
import {MyQuoteList} from './MyQuoteList';
import {OrderPoolList, type OrderPoolListRef} from './OrderPoolList';
import {OrderPoolTabBar, poolTabs} from './OrderPoolTabBar';
import {SelectedStoreWatch} from './SelectedStoreWatch';

const MAIN_TAB = 1;
const {Normal, OfferPrice, MyAssign} = OrderPageType;
const {UnderWay, Received, Expired} = OrderReceiveType;
/**
 * The position here must match the position of the title in `outcomeTitles`, since `Tabs` works
 * with bare positions: 1 is Received under both lists.
 */
const outcomes = [UnderWay, Received, Expired];
const outcomeTitles = {[OfferPrice]: ['报价中', '已接单', '已失效'], [MyAssign]: ['待接单', '已接单', '已失效']};

interface Props {
  /** The tab to start with. */
  tabIndex?: number;
  /** The pool was pushed as a page of its own, over the main tabs. */
  isChildPage?: boolean;
}
interface State {
  index: number;
  /**
   * Kept for each list apart, so a choice under one leaves the other's as it was.
   */
  receiveType: Record<typeof OfferPrice | typeof MyAssign, OrderReceiveType>;
}

/** The order pool: its three lists, and what is done with the orders in them. */
export class OrderPoolTabs extends Living<Props, State> {
  /**
   * `tabIndex` is read once, on creation; a later change of the prop does not move the pool.
   */
  state: State = {index: this.props.tabIndex ?? 0, receiveType: {[OfferPrice]: UnderWay, [MyAssign]: UnderWay}};
  private flow = createRef<GrabFlow>();
  private navi = createRef<OrderNaviSheet>();
  private pool = createRef<OrderPoolListRef>();
  private quotes = createRef<MyQuoteList>();
  private assigned = createRef<AssignedOrderList>();
  /** The shop's standing as each list last learned it. */
  private stores: Partial<Record<OrderPageType, PoolStoreInfo>> = {};
  private prompt_config?: PromptConfig;

  /**
   * Follows the state, so right after `setState` it may still give the former page. Code that has
   * just chosen a page must take the type from its own index.
   */
  private get pageType(): OrderPageType {
    return poolTabs[this.state.index]!.type;
  }

  /**
   * The listeners are in place before the timer starts, as the timer decides by what the store
   * event has left in `stores`.
   */
  componentDidMount() {
    this.listen(EventName_WaitOrderList_ItemAction, this._itemActionListener);
    this.listen(EventName_WaitOrderList_StoreInfo, ({type, store, member_prompt_config}) => {
      this.stores[type] = store;
      this.prompt_config = member_prompt_config;
    });
    this.listen(EventName_WaitOrderList_AssignNum_Refresh, this.count);
    this.listen(EventName_PushRefreshOrderListListener, () => this._refreshListDataWithType(this.pageType));
    this.listen(EventName_PushToWaitReceiveOrderListener, this._pushToWaitReceiveOrderList);
    this.listen(EventName_LoginStatusListener, isLogin => this._updateListData(isLogin, AppLoginInfo));
    this.readAlways(() => AppIsLogin && store.dispatch(getRebateStatus()));
    this._addTimer();
  }

  /**
   * An interval below 10 means no timer at all: 9 starts none, 10 runs every 10. `AppRandNum` is
   * read when the pool mounts, so a later value does not change a running timer.
   */
  private _addTimer = () => {
    if (AppRandNum < 10) return;
    this.every(AppRandNum, () => {
      // Looked up on each tick, because the pool list may have reported a new standing since.
      // Three flags must be on and two off before the shop counts as taking orders.
      const store = this.stores[Normal];
      const takesOrders =
        isOn(store?.is_shop_identification) &&
        isOn(store?.is_sfrz) &&
        isOn(store?.is_honest) &&
        !isOn(store?.close_order) &&
        !isOn(store?.is_other_province);
      // Both must hold: the main tab bar stands at the pool's place and the first list is the one
      // shown. An idle flow is required as well, so that rows are not renewed while an order is
      // being handled.
      const isSeen = ZQTabBarIndex.current === MAIN_TAB && this.pageType === Normal;
      if (AppIsLogin && takesOrders && isSeen && !this.flow.current?.isBusy) this.pool.current?.refreshQuietly();
    });
  };

  /**
   * A failed answer leaves the numbers as they are, while a good one without data clears them all.
   */
  private count = async () => {
    if (!AppIsLogin) return;
    const {ok, data} = await this.latest('count', ask('ordlist_tab_count'));
    if (ok) emit(EventName_WaitOrderList_AssignNum, data ?? {});
  };

  /**
   * `stores` is emptied before the lists are told, so that a standing they report in response is
   * not wiped again. Lists that are not mounted are skipped.
   */
  private _updateListData = (isLogin = false, record: LoginInfo | null = null) => {
    this.stores = {};
    // The numbers on the tabs belong to the member before.
    emit(EventName_WaitOrderList_AssignNum, {});
    for (const list of [this.pool, this.quotes, this.assigned]) list.current?._loginStateChange(isLogin, record);
  };

  /**
   * Does nothing for a list that is not mounted. Every type besides the first two falls to the
   * assigned orders, so a fourth page would need a branch of its own.
   */
  _refreshListDataWithType = (type: OrderPageType) => {
    if (type === Normal) this.pool.current?.renew();
    else if (type === OfferPrice) this.quotes.current?._getData();
    else this.assigned.current?._getData();
  };

  private _pushToWaitReceiveOrderList = () => {
    toReceiveOrder();
    this.goToPage(0);
  };

  /**
   * Choosing the page already shown does nothing, not even a reload. The type comes from `index`
   * and not from `pageType`, which may lag behind the `setState` above it.
   */
  goToPage = (index: number) => {
    if (index === this.state.index) return;
    this.setState({index});
    this._refreshListDataWithType(poolTabs[index]!.type);
  };
  /**
   * This and `toOwnCity` are for the owner's ref, and have an effect only while the first list is
   * mounted.
   */
  showRules = () => this.pool.current?.showRules();
  toOwnCity = () => this.pool.current?.toOwnCity();

  /**
   * The order of the branches matters: after refusal and withdrawal, every action other than
   * Receive becomes a quote. Receive itself depends on the page shown: `accept` among the assigned
   * orders, `grab` elsewhere. The shop's standing is likewise taken from the page shown.
   */
  private _itemActionListener = ({item, action}: ItemActionEvent) => {
    // Another pool, above or below this one, handles the buttons of its own rows.
    if (!!item.isChildPage !== !!this.props.isChildPage) return;
    const flow = this.flow.current;
    const order = workingCopy(item, this.stores[this.pageType]);
    if (action === ItemAction.Reject) flow?.refuse(order);
    else if (action === ItemAction.CancelOfferPrice) flow?.withdraw(order);
    else if (action !== ItemAction.Receive) flow?.quote(order);
    else if (this.pageType === MyAssign) flow?.accept(order);
    else flow?.grab(order);
  };

  /**
   * The four outcomes that remove a row must come with an order; the rest may come without. A
   * quote touches two lists, so both are reloaded. 'left' changes nothing, and any outcome not
   * named here reloads the list on show.
   */
  private ended = (outcome: GrabOutcome, order?: PoolOrder) => {
    if (outcome === 'taken' || outcome === 'lost') this.pool.current?.remove(order!.order_id);
    else if (outcome === 'accepted' || outcome === 'refused') this.assigned.current?.remove(order!.order_id);
    else if (outcome === 'quoted') {
      this._refreshListDataWithType(OfferPrice);
      this._refreshListDataWithType(Normal);
    } else if (outcome !== 'left') this._refreshListDataWithType(this.pageType);
  };

  /**
   * Past the first return only the two types with an entry in `receiveType` remain, which is why
   * it can be indexed by `type`. The change is built from the previous state, so quick choices
   * under both lists do not undo each other.
   */
  private renderPage = (index: number) => {
    const {type} = poolTabs[index]!;
    const {isChildPage} = this.props;
    if (type === Normal) return <OrderPoolList ref={this.pool} isChildPage={!!isChildPage} navi={this.navi} />;
    const receiveType = this.state.receiveType[type];
    const own = {receiveType, isChildPage, navi: this.navi};
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Tabs
          tabs={outcomeTitles[type]}
          index={outcomes.indexOf(receiveType)}
          onChange={at => this.setState(state => ({receiveType: {...state.receiveType, [type]: outcomes[at]!}}))}
          style={[s.bgc_w, s.border_b]}
        />
        {type === OfferPrice ? (
          <MyQuoteList ref={this.quotes} {...own} />
        ) : (
          <AssignedOrderList ref={this.assigned} {...own} />
        )}
      </View>
    );
  };

  /**
   * `renderPage` stays the same function when `receiveType` changes, so `turn` hands that object
   * to `TabPages` as well. The prompt settings go down as a function because they sit in a field:
   * `GrabFlow` reads the current ones without a redraw here.
   */
  render() {
    const {isChildPage} = this.props;
    const {index, receiveType} = this.state;
    return (
      <View style={s.flex1}>
        <TabPages
          lazy
          titles={poolTabs.map(({title}) => title)}
          bar={
            <Gradient colors={s.themeColors}>
              <OrderPoolTabBar activeTab={index} goToPage={this.goToPage} />
            </Gradient>
          }
          index={index}
          onChange={this.goToPage}
          renderPage={this.renderPage}
          turn={receiveType}
        />
        <OrderNaviSheet ref={this.navi} />
        <GrabFlow
          ref={this.flow}
          screen="pool"
          isHomeTab={!isChildPage}
          promptConfig={() => this.prompt_config}
          onOutcome={this.ended}
        />
        <SelectedStoreWatch isChildPage={!!isChildPage} onBack={() => this._refreshListDataWithType(Normal)} />
      </View>
    );
  }
}
