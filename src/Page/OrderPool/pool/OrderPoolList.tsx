/*
 * Shows the open pool for one query of place, order and kind, and keeps that query in step with
 * the member, the stored filter and the phone's location. start works out the first query; after
 * that each change goes through choose, and the new query makes PagedList load through PoolSource.
 * load puts the shop data and the purchase need into the state before the rows are drawn, and
 * answered then passes the counts on to other parts of the app. Coming to the front runs enter,
 * which puts the rules before the question for the location.
 */
import {createRef, type RefObject} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, View} from 'react-native';
import {connect} from 'react-redux';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {AppIsLogin, AppLoginInfo, hasShop, isVerified, loginKey, ZQTabBarIndex} from '../../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_LocationResultListener,
  EventName_PapersPassed,
  EventName_WaitOrderList_AssignNum_Refresh,
  emit,
} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {WaitReceiveOrderSort_CacheKey} from '../../../host/storageKeys';
import type {LoginInfo} from '../../../model/login';
import {getRoutesLength} from '../../../navigation';
import {hasPermission} from '../../../services/permissions';
import {markToday, wasToday} from '../../../services/reminders';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {getTodayDate} from '../../../util';
import {OrderPageType, type PoolOption, sortItemArr, typeItemArr} from '../codes';
import {
  EventName_UpdateWaitReceiveFilterListener,
  EventName_WaitOrderList_Refresh,
  EventName_WaitOrderList_StoreInfo,
  type StoreInfoEvent,
} from '../events';
import {_getUserStoreCityInfo, areaFilter} from '../filter/area';
import {PoolFilterBar} from '../filter/PoolFilterBar';
import {GrabRulesNotice, hasReadRules, isShowReceiveOrderRule} from '../modals/GrabRulesNotice';
import {SwitchCityModal} from '../modals/SwitchCityModal';
import type {OrderNaviSheet} from '../navi/OrderNaviSheet';
import {PoolPrompts, promptProps} from '../PoolPrompts';
import type {PoolArea, PoolAreaFilter, PoolOrder, PoolPurchaseNeed, PoolStoreInfo} from '../records';
import {PoolOrderItem} from '../row/PoolOrderItem';
import {ListGate, UserGuideBanner} from './guides';
import {_fetchAreaId, type LocatedPlace, lastPlace} from './location';
import {PoolNoticeHeader} from './PoolNoticeHeader';
import {MOST_PAGES, PAGE_SIZE, type PoolQuery, PoolSource, seesFirstPageOnly} from './PoolSource';

/**
 * The place of the pool among the main tabs, compared with the current tab and with the index in
 * the refresh event.
 */
const POOL_TAB = 1;
/**
 * A function, because the key holds the login and must be worked out at each use: members on the
 * same phone keep separate areas.
 */
const areaKey = () => `WaitReceiveOrderArea_${loginKey()}`;

interface Props {
  /** The list stands in a pool that was pushed as a page of its own. */
  isChildPage: boolean;
  navi: RefObject<OrderNaviSheet | null>;
  rebateStatus: boolean;
}
interface State {
  /** Null until the start has found out where to look. */
  query: PoolQuery | null;
  store?: PoolStoreInfo;
  hcData?: PoolPurchaseNeed;
}

/** The open pool: orders that the shop may take, filtered by place and kind. */
class PoolList extends Living<Props, State> {
  state: State = {query: null};
  /** The app may use the phone's location. Not in the state, for rows need it only when they are tapped. */
  private localPermission = false;
  /** The reader's finger is on the list. */
  isDragged = false;
  /**
   * Remembers the last scroll event, so that the question at the foot comes on arrival and not
   * with each further event there.
   */
  private isAtFoot = false;
  /** The member has chosen the whole country; without this it only shows because no place was known. */
  private wantsAll = false;

  private list = createRef<PagedList<PoolOrder, PoolQuery>>();
  private toTop = createRef<BackToTopButton>();
  private switchCity = createRef<SwitchCityModal>();
  private rules = createRef<GrabRulesNotice>();
  private prompts = createRef<PoolPrompts>();
  /**
   * Gets the rows through a function, for the list is mounted only once there is a query and its
   * rows change afterwards.
   */
  private source = new PoolSource(() => this.list.current?.loader.rows ?? []);
  /**
   * The phone's position as an area, or null while it is not known. It is kept apart from the
   * chosen area so that the two can be compared.
   */
  private located: PoolAreaFilter | null = null;
  /**
   * Calls off a reload that is still waiting. It starts as an empty function, so the first event
   * needs no check.
   */
  private later = () => {};

  /**
   * The listeners are set before start, so no event is missed while it waits for storage. A tab
   * that is not in front yet gets its enter later, from the refresh event.
   */
  componentDidMount() {
    this._addListener();
    void this.start();
    if (this.isInFront()) this.enter();
  }

  private _addListener() {
    this.listen(EventName_WaitOrderList_Refresh, ({type, hideNetHud}) => {
      if (type !== OrderPageType.Normal) return;
      // An order has changed, so this reload must happen. If the last one was just now, it waits, and several become one.
      this.later();
      this.later = this.after(this.source.rest, () => this.renew(hideNetHud));
    });
    this.listen(EventName_AppDataRefreshListener, ({index}) => {
      // The event is meant for the main tab; a pool that was pushed as a page leaves it alone.
      if (index !== POOL_TAB || this.props.isChildPage) return;
      this.enter();
      this._getData();
    });
    this.listen(EventName_PapersPassed, () => this.renew());
    this.listen(EventName_LocationResultListener, place => void this.placeFound(place));
    // A filter that was changed in a pool above this one counts here too.
    if (!this.props.isChildPage) this.listen(EventName_UpdateWaitReceiveFilterListener, () => void this.start());
  }

  /**
   * A pushed pool counts as in front as long as it exists. The tab does so only when it is the
   * current one and no page lies above it.
   */
  private isInFront = () => this.props.isChildPage || (ZQTabBarIndex.current === POOL_TAB && getRoutesLength() === 1);

  // Where to look

  private start = async () => {
    this.wantsAll = false;
    const [place, stored, sort] = await this.latest(
      'start',
      Promise.all([lastPlace(), recall<PoolAreaFilter>(areaKey()), recall<PoolOption>(WaitReceiveOrderSort_CacheKey)]),
    );
    // Given to the source before choose, so that the first request can already use the place.
    if (place) this.source.location = place;
    // The stored option is looked up by its sort in the present list. One that no longer exists
    // gives undefined, and the default below takes its place.
    const known = sortItemArr.find(option => option.sort === sort?.sort);
    // Members without a shop see the best paid orders first.
    const first = AppLoginInfo?.store_id === '' ? sortItemArr[3] : sortItemArr[0];
    // Number turns an empty city id into 0 and an absent one into NaN. Neither is above 0, so such
    // members have no city of their own here.
    const own = Number(AppLoginInfo?.member_cityid) > 0 ? _getUserStoreCityInfo() : null;
    // The stored area comes first, then the member's own city, then the place of the phone, which
    // is looked up only if the first two are null. If nothing is known the area is empty and the
    // whole country shows.
    const area = stored ?? own ?? (place && (await this.latest('start', _fetchAreaId(place))));
    this.choose({area, sort: (known ?? first)!.sort});
    // Done after choose, so that the list does not wait for a lookup that serves the comparison of
    // cities.
    if (place && !place.cityInfo) this.located = await this.latest('located', _fetchAreaId(place));
  };

  private choose(change: Partial<PoolQuery>) {
    // Comes before the new query is set, because the query makes the list load through this
    // source.
    this.source.force();
    // The order of the spread decides: defaults lie lowest, the present query covers them, the
    // member is read afresh and the change wins. So choose({sort}) keeps area and kind, while the
    // very first call fills in what it was not given.
    this.setState(({query}) => ({
      query: {
        area: null,
        sort: sortItemArr[0]!.sort,
        type: typeItemArr[0]!.sort,
        ...query,
        member: loginKey(),
        ...change,
      },
    }));
  }

  _chooseSortCallback = ({sort}: PoolOption) => {
    // Tapping the order that is already chosen neither loads nor saves anything.
    if (sort === this.state.query?.sort) return;
    this.choose({sort});
    void this.keep(
      'sort',
      LocalStorage.keep(
        WaitReceiveOrderSort_CacheKey,
        sortItemArr.find(option => option.sort === sort),
      ),
    );
  };
  _chooseOrderTypeCallback = ({sort}: PoolOption) => this.choose({type: sort});
  _chooseAreaCallback = (province?: PoolArea, city?: PoolArea, districts?: PoolArea[]) => {
    // Without a province the whole country is meant. Then wantsAll keeps a position found later
    // from narrowing the list, and the stored area is deleted, so the next start falls back on the
    // member's city or the phone's place.
    const area = province ? areaFilter(province, city, districts, this.props.rebateStatus) : null;
    this.wantsAll = !area;
    this.choose({area});
    if (area) void this.keep('city', LocalStorage.keep(areaKey(), area));
    else void LocalStorage.delete(areaKey());
  };
  private async keep(type: 'sort' | 'city', saved: Promise<void>) {
    // A failed write is swallowed, for the filter already applies here. The event waits for the
    // write to end, because the pool below answers it with start, which reads the storage.
    await saved.catch(() => {});
    if (this.props.isChildPage) emit(EventName_UpdateWaitReceiveFilterListener, {type});
  }

  /** Forgets the chosen area and shows the member's own city: some links ask for that. */
  toOwnCity = () => void LocalStorage.delete(areaKey()).then(this.start);

  _loginStateChange = (_isLogin: boolean, _loginInfo: LoginInfo | null) => {
    // Forgotten before start runs, which reads the area stored under the key of the new member.
    this.located = null;
    void this.start();
    if (this.isInFront()) this.enter();
  };

  // Where the phone is

  private async placeFound(place: LocatedPlace) {
    // The host may report nothing or an empty object; both leave the present filter as it is.
    if (!place || !Object.keys(place).length) return;
    if (place.cityInfo) this.source.location = place;
    this.located = await this.latest('located', _fetchAreaId(place));
    // Read after the lookup and not before, as the member may have changed the filter in the
    // meantime.
    const {query} = this.state;
    if (!this.located || !query) return;
    // With a city chosen, the member is asked before anything changes. With no area and no wish
    // for the whole country, the found place is taken without a question. An area without a city,
    // such as a whole province, stays as it is.
    if (query.area?.city?.area_id) this._checkUserLocationChange();
    else if (!query.area && !this.wantsAll) this.choose({area: this.located});
  }
  private _checkUserLocationChange = () => {
    const here = this.located;
    const chosen = this.state.query?.area?.city?.area_id;
    // Asks only if both cities are known and differ while the pool is in front. With the chosen
    // city '30' and the phone in '30' nothing happens.
    if (!here?.city?.area_id || !chosen || here.city.area_id === chosen || !this.isInFront()) return;
    void this.switchCity.current?._show({province: here.province?.area_name, city: here.city.area_name});
  };
  private _switchCityUpdateData = () => {
    if (!this.located) return;
    this.choose({area: this.located});
    void LocalStorage.keep(areaKey(), this.located);
  };

  /** The pool has come to the front: first the rules, once, then the permission to locate. */
  private enter = async () => {
    // The storage is read only for a logged-in member with a shop. If the rules open, the
    // permission is not forgotten: closing them calls _checkAppPermissionAuth through onClosed.
    const unread = AppIsLogin && hasShop() && !(await this.latest('rules', hasReadRules()));
    if (unread) this.rules.current?._show();
    else void this._checkAppPermissionAuth();
  };

  _checkAppPermissionAuth = async (locateWhenGranted = true) => {
    const granted = await this.latest('permission', hasPermission(AppPMType.LOCATION));
    // Must be worked out before localPermission is overwritten. The position is requested when the
    // permission turns from absent to granted, and not again at each return to the pool.
    const isNew = granted && !this.localPermission;
    this.localPermission = granted;
    if (isNew && locateWhenGranted) NativeApi.requestCityLocation();
    // What follows concerns phones that have not granted the permission.
    if (granted) return this._checkUserLocationChange();
    const key = `locationAuthModal${getTodayDate()}`;
    const shown = await this.latest('permission', wasToday(key));
    const hostBusy = await this.latest(
      'permission',
      new Promise<boolean>(resolve => NativeApi.getAppNativeModalShowState(resolve)),
    );
    // Looked at after all waiting, since another dialog may have opened or the member may have
    // left. The day is marked only past this line, so a question that was held back can still come
    // later today.
    if (hostBusy || isShowReceiveOrderRule || shown || !this.isInFront() || this.prompts.current?.isShown) return;
    void markToday(key);
    this.prompts.current?.askForLocation();
  };

  // The orders

  /** Loads anew, unless that has just happened. */
  _getData = () => {
    if (!this.source.isFresh) this.renew();
  };
  /** Reads the list again and keeps the scroll position. */
  renew = (quietly = true) => {
    // Without a query no list is mounted, so there is nothing to reload.
    if (!this.state.query) return;
    this.source.keepPlace();
    void (quietly ? this.list.current?.reloadQuietly() : this.list.current?.reload());
  };
  /** The regular reload. It is left out while the list is dragged or scrolled far down, for then the member is reading. */
  refreshQuietly = () => {
    if (!this.isDragged && this.source.pages <= MOST_PAGES) this._getData();
  };
  /** An order has left the pool. */
  remove = (order_id: string) => {
    // The row goes at once, without waiting for the platform. Then renew is used and not _getData,
    // which would skip the reload if the last one had just happened.
    this.list.current?.update(row => (row.order_id === order_id ? null : row));
    this.renew();
  };
  showRules = () => this.rules.current?._show(true);

  /** What comes with the rows is known before they are drawn, so that none is drawn twice. */
  private load = async (page: number, size: number, query: PoolQuery) => {
    const answer = await this.source.load(page, size, query);
    // Shop data and need are taken from the first page. A failed answer leaves the old ones in
    // place, and a component that is gone must not set state.
    if (!answer.ok || page > 1 || this.gone) return answer;
    const {store, hc_data, order_list = []} = this.source.latest;
    // A need stands below an order, so an empty list shows none. With one order it goes below
    // index 0, with several below index 1.
    const found = order_list.length && hc_data?.order_id ? preparedNeed(hc_data, order_list.length) : undefined;
    // Each answer brings new objects, so the need is compared as JSON text. If it says the same,
    // the old object stays in the state and its row gets no new value to draw.
    const isKnown = JSON.stringify(found) === JSON.stringify(this.state.hcData);
    if (store !== this.state.store || !isKnown) this.setState({store, hcData: isKnown ? this.state.hcData : found});
    return answer;
  };

  private answered = ({failure}: PagedLoader<PoolOrder, PoolQuery>) => {
    if (failure !== null) return;
    const {tips, store, push_nums, prompt_config} = this.source.latest;
    // A tip from the platform is shown in place of all that follows: neither the counts nor the
    // shop data are sent on.
    if (tips) return NativeApi.showAutoHideTip(tips);
    emit(EventName_WaitOrderList_AssignNum_Refresh);
    if (store) {
      // Absent counts become '0' and an absent config an empty object, so listeners need not test
      // for them.
      const event: StoreInfoEvent = {
        type: OrderPageType.Normal,
        store: {...store, push_nums: push_nums ?? '0'},
        member_prompt_config: prompt_config ?? {},
      };
      emit(EventName_WaitOrderList_StoreInfo, event);
    }
    // If the source reports a shift, the list is read once more, with the same limit on pages as
    // the regular reload.
    if (this.source.hasShifted && this.source.pages <= MOST_PAGES) this.renew();
  };

  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, layoutMeasurement, contentSize} = nativeEvent;
    this.toTop.current?._changeDisplayToTop(contentOffset.y);
    // The foot begins 8 points before the end: with a height of 600 and a content of 1500, an
    // offset of 893 counts and 892 does not. The test for an offset above zero keeps out a list
    // that is too short to scroll.
    const isAtFoot = contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height > contentSize.height - 8;
    if (isAtFoot && !this.isAtFoot && AppIsLogin && seesFirstPageOnly()) this.prompts.current?.askForRealName();
    this.isAtFoot = isAtFoot;
  };
  private touched = () => {
    this.isDragged = true;
  };
  private released = () => {
    this.isDragged = false;
  };

  private rowProps = {
    ...promptProps(this.prompts),
    // Reads the permission at the moment of the tap. The props are built once, so a plain value
    // here would stay at false.
    showLocalModal: () =>
      this.localPermission ? this.prompts.current?.showStoreLocalErrModal() : this.prompts.current?.showLocalModal(),
    isChildPage: this.props.isChildPage,
    endCallback: this._getData,
    toNavi: (place: PoolOrder | PoolPurchaseNeed) => void this.props.navi.current?._show(place),
  };
  private besides = (_: PoolOrder, index: number) => {
    // What a row needs besides its order. The need goes to the one row at showIndex and the others
    // get undefined, so a change of the need gives those rows nothing new.
    const {store, hcData, query} = this.state;
    return {store, cityInfo: query?.area, hcItemData: hcData?.showIndex === index ? hcData : undefined};
  };
  private _renderItem = (item: PoolOrder, {store, cityInfo, hcItemData}: ReturnType<typeof this.besides>) => (
    <PoolOrderItem item={item} store={store} cityInfo={cityInfo} hcItemData={hcItemData} {...this.rowProps} />
  );

  private renderGate = () => <ListGate toRealNameAuth={this.rowProps.toRealNameAuth} />;

  render() {
    const {query, store} = this.state;
    const {isChildPage} = this.props;
    // As a tab the dialogs are told which tab they belong to; a pushed pool has no such limit.
    const limits = isChildPage ? {} : {showLimit: true, tabIndex: POOL_TAB};
    const newcomer = AppIsLogin && !isVerified();
    return (
      <View style={s.flex1}>
        <PoolFilterBar
          areaInfo={query?.area ?? null}
          typeItemArr={typeItemArr}
          typeItemIndex={typeItemArr.findIndex(({sort}) => sort === (query?.type ?? '0'))}
          sortItemArr={sortItemArr}
          sortItemIndex={sortItemArr.findIndex(({sort}) => sort === (query?.sort ?? '2'))}
          chooseAreaCallback={this._chooseAreaCallback}
          chooseTypeCallback={this._chooseOrderTypeCallback}
          chooseSortCallback={this._chooseSortCallback}
          toRealNameAuth={this.rowProps.toRealNameAuth}
        >
          {newcomer && <UserGuideBanner />}
          <View
            style={[s.flex1, s.bgc_bg]}
            onTouchStart={this.touched}
            onTouchEnd={this.released}
            onTouchCancel={this.released}
          >
            {query && (
              <PagedList
                tall
                ref={this.list}
                query={query}
                load={this.load}
                size={PAGE_SIZE}
                rows="order_list"
                keyOf={keyOf}
                renderRow={this._renderItem}
                rowState={this.besides}
                onAnswer={this.answered}
                onScroll={this.scrolled}
                header={<PoolNoticeHeader data={this.source.latest.notice_info} store={store} />}
                emptyText={emptyText(query)}
                noMoreTitle="我是有底线的~"
                renderEnd={seesFirstPageOnly() ? this.renderGate : undefined}
                contentStyle={{paddingBottom: 64}}
              />
            )}
          </View>
          <BackToTopButton ref={this.toTop} callback={() => this.list.current?.toTop()} />
        </PoolFilterBar>
        <SwitchCityModal ref={this.switchCity} isFromOrderList callback={this._switchCityUpdateData} {...limits} />
        <PoolPrompts ref={this.prompts} reload={this._getData} tabIndex={limits.tabIndex} />
        <GrabRulesNotice ref={this.rules} onClosed={() => void this._checkAppPermissionAuth()} {...limits} />
      </View>
    );
  }
}

const keyOf = ({order_id}: PoolOrder) => order_id;
/** What an empty list says: without a filter of kinds it is the city that has no orders. */
const emptyText = ({area, type}: PoolQuery): string =>
  area?.area_names && type === typeItemArr[0]!.sort
    ? `${area.area_names}暂时没有可接的订单\n可在左上角选择其他城市`
    : '没有符合条件的订单';

/** The need with its address in one text, and the row below which it stands. */
const preparedNeed = (need: PoolPurchaseNeed, orders: number): PoolPurchaseNeed => ({
  ...need,
  area_info: [need.province_name, need.city_name, need.area_name].map(name => name ?? '').join(' '),
  receive_address: need.address_info || '',
  x_axis: need.x_lat,
  y_axis: need.y_lat,
  showIndex: orders > 1 ? 1 : 0,
});

/**
 * The type for refs to the list, since the exported component is the wrapper made by connect.
 */
export type OrderPoolListRef = PoolList;
/**
 * With forwardRef a ref reaches the PoolList instance and not the wrapper, so its owner can call
 * methods such as remove, toOwnCity or refreshQuietly.
 */
export const OrderPoolList = connect(({zqData}: RootState) => ({rebateStatus: zqData.rebateStatus}), {}, null, {
  forwardRef: true,
})(PoolList);
