/*
 * Draws the legacy home as one long scroll and coordinates the loading of its sections. The home
 * record lives in the store, banners and popup data in the component's state, while the sections
 * further down load themselves and are reached through refs. On mounting, the page starts reading
 * the kept copy and asking the platform side by side, and adds the lower sections a moment later.
 * Pulling down, a return of the network and a change of login start requests again. A new location
 * reloads the micro-stores, whose number stands in the footer.
 */
import {createRef, Suspense} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, StyleSheet, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {Gradient} from '../../../Component/Gradient';
import {ListLoadMoreFooter} from '../../../Component/ListLoadMoreFooter';
import Page from '../../../Component/Page';
import {PagedLoader} from '../../../Component/PagedLoader';
import {PullScroll} from '../../../Component/PullScroll';
import {StatusBarGradient} from '../../../Component/StatusBarGradient';
import {Showing} from '../../../globals';
import {EventName_LoginStatusListener, EventName_MessageCountChanged, emit} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import type {HomeAdvert, LegacyHome} from '../../../model/home';
import {TEXT_NK} from '../../../model/names';
import {hasPermission} from '../../../services/permissions';
import {toPage} from '../../../services/toPage';
import {type RootState, store} from '../../../store';
import {whenNoticesChange} from '../../../store/messageCounts';
import {
  getHomeOtherData,
  getLatestOrderRecord,
  getNKStoreInfoHome,
  recallHomeOtherData,
  type UserLocation,
  updateHomeItemData,
} from '../../../store/zqData';
import * as s from '../../../style';
import {isOff, isOn, keyValueNotNull, recordIn, recordsIn} from '../../../util';
import {getNKVersionInfo} from '../../../webProjects';
import {MessageHoverTouch} from '../floating/MessageHoverTouch';
import {EventName_LocationSuccessListener} from '../home/events';
import {HomeFeedSection} from '../home/feed/HomeFeedSection';
import {LoginPromptBar} from '../home/LoginPromptBar';
import {HomePopups} from '../home/popups/HomePopups';
import type {HomeAdvData} from '../home/popups/records';
import {HomeLatestOrders} from '../home/shop/HomeLatestOrders';
import {NkStoreToolCard} from '../home/shop/NkStoreToolCard';
import {isRunning} from './adverts';
import {InstallStatusManager} from './InstallStatusManager';
import {LegacyAcademySection} from './LegacyAcademySection';
import {LegacyFloatingIcon} from './LegacyFloatingIcon';
import {LegacyHomeMenuView} from './LegacyHomeMenuView';
import {LegacyHomeTopBar} from './LegacyHomeTopBar';
import {LegacyQuickEntryBar} from './LegacyQuickEntryBar';
import {LegacyRecentMessages} from './LegacyRecentMessages';
import {LegacyWaistAdvert} from './LegacyWaistAdvert';
import {LegacyWheelBanner} from './LegacyWheelBanner';
import {LegacyHomeDefaults} from './legacyDefaults';
import {FlowerWholesaleBlock} from './wholesale/FlowerWholesaleBlock';

interface State {
  /**
   * Undefined means that no answer has come yet, which the banner draws as loading. An empty list
   * means that there is nothing to show.
   */
  banners?: HomeAdvert[];
  homeAdvData?: HomeAdvData;
  /**
   * Set by a pull and cleared when the popups answer, so the spinner does not wait for the home
   * record or the other requests.
   */
  isDropDownRefresh: boolean;
  /** The sections below the first screen are there. */
  isWhole: boolean;
}
/**
 * Selects what the page redraws for. A new userLocation object is also the signal on which
 * componentDidUpdate reloads the stores.
 */
const fromStore = ({user, zqData}: RootState) => ({
  isLogin: user.loginState,
  /** Empty until the phone's copy is read or the platform has answered. */
  home: zqData.homeItemData,
  followsAccount: !isOff(zqData.homeOtherData.is_follow_wx),
  userLocation: zqData.userLocation,
});
type Props = ReturnType<typeof fromStore>;

const {dispatch} = store;
/**
 * Written by _getHomeItemData and read by _loadDataWithHomeCache, so both must use the same key.
 */
const KEPT_HOME = 'LegacyHomeRecord';
const usualColours = ['#FD5F53', '#FA3B3F'];
/** So near to its end the page asks for more stores. */
const NEAR_END = 400;

/**
 * An advert carries its code as act, whereas toPage is given it as ikey.
 */
const openFestival = (advert: HomeAdvert) => void toPage({...advert, ikey: advert.act});
const followAccount = () => {
  NativeApi.baiduMobUtil('zq_home_wechat_click', '首页-点击关注微信公众号');
  NativeApi.toZqWxOfficialAccount();
};

/** The home of the earlier app's members. */
class HomePage extends Page<object, State, Props> {
  state: State = {isDropDownRefresh: false, isWhole: false};
  private scroll = createRef<ScrollView>();
  private pinned = createRef<LegacyQuickEntryBar>();
  private toTop = createRef<BackToTopButton>();
  private messages = createRef<MessageHoverTouch>();
  private popups = createRef<HomePopups>();
  private mall = createRef<FlowerWholesaleBlock>();
  private academy = createRef<LegacyAcademySection>();
  /**
   * A plain field instead of createRef, because holdFeed has to act at the moment the feed mounts.
   */
  private feed: HomeFeedSection | null = null;

  /** Micro-stores around; the page only says how many there are. */
  private stores = new PagedLoader<{store_id?: string}, UserLocation | null>(
    {
      // Without a location both coordinates are undefined. The query below is taken once at
      // construction; later places come in through reload.
      load: (page, size, place) =>
        ask('index_new_get_near_store', {longitude: place?.longitude, latitude: place?.latitude, page, size}),
      query: this.props.userLocation,
      keyOf: ({store_id}) => store_id,
    },
    () => !this.gone && this.forceUpdate(),
  );

  /**
   * The children are mounted by now, so the popups' ref is filled for the first refresh. The mall,
   * academy and feed are not there yet, and the optional calls pass over them; the academy and the
   * feed get their first load when they mount.
   */
  componentDidMount() {
    this.atEnd(this.stores.stop);
    this.forgetNotices();
    // The notices go first, so those of the member before are not left standing while the new
    // record is on its way.
    this.listen(EventName_LoginStatusListener, () => {
      this.forgetNotices();
      void this._getHomeItemData();
      void dispatch(getHomeOtherData());
      void dispatch(getNKStoreInfoHome());
      void this.popups.current?.run();
    });
    // The notices are part of the home record, hence the whole record is asked for again.
    this.listen(
      EventName_MessageCountChanged,
      whenNoticesChange(() => void this._getHomeItemData()),
    );
    void this.askForLogin();
    void this._loadDataWithHomeCache();
    this._dropDownToRefreshData();
    // Splits the first drawing: the top appears without waiting for the heavier sections.
    // Listening for the network begins here too, and atEnd takes the function that ends it.
    this.after(0.3, () => {
      this.setState({isWhole: true});
      this.atEnd(whenBackOnline(this._dropDownToRefreshData));
    });
    void this.locate();
  }
  componentDidUpdate({userLocation}: Props) {
    // Loading stores calls forceUpdate, which leads back here. Without this comparison each answer
    // would start another reload and the page would never come to rest.
    if (userLocation === this.props.userLocation) return;
    emit(EventName_LocationSuccessListener);
    // Uses reload with the new place, because the query held by the loader is still the earlier
    // one.
    void this.stores.reload(this.props.userLocation);
  }

  /** Removes the notices from the stored record, for they may belong to the member before. */
  private forgetNotices() {
    const {home} = this.props;
    // An empty home stays empty. A record with nothing but system_info could pass for a filled one
    // and keep out both the kept copy and the defaults.
    if (keyValueNotNull(home)) dispatch(updateHomeItemData({...home, system_info: []}));
  }

  /** The phone may ask for its permission first. */
  private async locate() {
    await hasPermission(AppPMType.LOCATION);
    // The result of the permission question is not used; the location is requested after either
    // answer, unless the page has gone in the meantime.
    if (!this.gone) NativeApi.requestCityLocation();
  }

  _getAdv = (jumped: boolean) => this.popups.current?.launched(jumped);

  /** Visitors are asked for their login, but not over another dialog and not in the first run. */
  private async askForLogin() {
    const isFirstRun = await InstallStatusManager.getInstance()._getInstallStatus();
    // Read after the await, so the flags show which dialogs are open now and not when the page
    // mounted.
    const {UpdateModalShowing, AppPermissionDisableModalShowing, isHaveModalShow} = Showing;
    if (isFirstRun || UpdateModalShowing || AppPermissionDisableModalShowing || isHaveModalShow) return;
    NativeApi.getAppNativeModalShowState(isBusy => {
      // The native side answers later, so the page must still exist and be in front at that
      // moment. The review flag is read straight from the store because fromStore does not select
      // it.
      if (!this.gone && !isBusy && !store.getState().zqData.isReview && this.isInFront())
        NativeApi.getLoginfo(() => {});
    });
  }

  /** What the page showed last stands until the platform has answered. */
  private _loadDataWithHomeCache = async () => {
    void dispatch(recallHomeOtherData());
    const kept = await this.latest('kept', recall<LegacyHome>(KEPT_HOME));
    // Checked after reading, since the platform may have been quicker. A home that is already
    // filled, even with the defaults, is not overwritten by the older copy.
    if (kept && !keyValueNotNull(this.props.home)) dispatch(updateHomeItemData(kept));
  };

  /**
   * Asks for the record and the banners together but judges them apart: if the banners fail and
   * the record arrives, the old banners stay beside the new record. Nothing changes on screen
   * until both requests have ended.
   */
  private _getHomeItemData = async () => {
    const [{ok, data}, banners] = await this.latest(
      'home',
      Promise.all([ask('index_new_get_home_item'), ask('index_new_get_adv_list', {slot: 'older_home_banner'})]),
    );
    // After a failure those before stay.
    this.setState(({banners: before = []}) => ({banners: banners.ok ? recordsIn(banners.data?.list) : before}));
    // A failed request is turned into the same case as an answer without a record, so both end in
    // the last branch.
    const home = recordIn(ok ? data : undefined);
    if (keyValueNotNull(home)) {
      // The store gets the record with its notices, the phone a copy without them. The defaults
      // below are used when the store is still empty, and they are not written to the phone.
      dispatch(updateHomeItemData(home));
      // Notices belong to the member.
      void LocalStorage.keep(KEPT_HOME, {...home, system_info: []});
    } else if (!keyValueNotNull(this.props.home)) dispatch(updateHomeItemData(LegacyHomeDefaults));
  };

  /**
   * Starts everything side by side and waits for nothing, so a slow or failed request does not
   * hold up the rest. It serves the first load, the pull and the return of the network; sections
   * that are not mounted are skipped.
   */
  _dropDownToRefreshData = () => {
    void this._getHomeItemData();
    void dispatch(getHomeOtherData());
    void this.popups.current?.run();
    void dispatch(getLatestOrderRecord());
    this.mall.current?._getData();
    void this.academy.current?._getData();
    void this.feed?._getData();
    void dispatch(getNKStoreInfoHome());
    // Without a location there is no place to search around; componentDidUpdate loads the stores
    // once one arrives.
    if (this.props.userLocation) void this.stores.refresh();
    setTimeout(() => void getNKVersionInfo(60_000));
  };
  /**
   * A lighter round than the full refresh: popups, academy, feed and stores are left alone and no
   * spinner appears.
   */
  freshen = () => {
    void this._getHomeItemData();
    void dispatch(getLatestOrderRecord());
    void dispatch(getNKStoreInfoHome(false));
  };
  private pull = () => {
    this.setState({isDropDownRefresh: true});
    this._dropDownToRefreshData();
  };
  /**
   * An answer without data still ends the spinner but keeps the earlier popup data, so the
   * floating icon does not vanish.
   */
  private answered = (homeAdvData?: HomeAdvData) =>
    this.setState(state => ({isDropDownRefresh: false, homeAdvData: homeAdvData ?? state.homeAdvData}));
  /**
   * React calls this with the feed on mounting and with null on unmounting. It must remain one
   * stable function: written inline in render, it would be called again on each drawing and reload
   * the feed every time.
   */
  private holdFeed = (feed: HomeFeedSection | null) => {
    this.feed = feed;
    void feed?._getData();
  };

  /**
   * Passes the offset to the children through refs instead of setState, so scrolling does not
   * redraw the whole page.
   */
  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const offset = contentOffset.y;
    this.toTop.current?._changeDisplayToTop(offset);
    this.pinned.current?._changeDisplayToTop(offset);
    this.messages.current?._setOffsetY(offset);
    // With a content height of 3000 and a visible height of 800, more stores are asked for once
    // the offset exceeds 1800, as 1800 + 800 = 3000 - 400.
    if (offset + layoutMeasurement.height > contentSize.height - NEAR_END) void this.stores.more();
  };

  private drawFooter() {
    const {rows, footer, first} = this.stores;
    // Without stores a small gap closes the page, so no line about zero stores appears.
    if (!rows.length) return <View style={{height: 30}} />;
    // The loader's first answer tells whether the stores come from the whole country or from
    // nearby, and the closing line is worded accordingly.
    const where = isOn((first as {is_all?: unknown} | null)?.is_all) ? '全国' : '附近';
    return (
      <ListLoadMoreFooter
        state={footer}
        noMoreTitle={`已为您加载${where}${rows.length}家${TEXT_NK}信息`}
        style={{marginBottom: 10}}
      />
    );
  }

  render() {
    const {isLogin, home, followsAccount} = this.props;
    const {banners, homeAdvData, isDropDownRefresh, isWhole} = this.state;
    // Judged anew at each drawing, so an advert that has run out disappears at the next one, and
    // its colour with it.
    const waist = home.adv_index && isRunning(home.adv_index) ? home.adv_index : undefined;
    // An advert brings one colour, but the gradient takes a list; giving it twice makes an even
    // surface. The first colour also fills the pinned bar, which keeps it matching the header.
    const colours = waist?.color ? [waist.color, waist.color] : usualColours;
    return (
      <View style={[s.flex1, styles.page]}>
        <StatusBarGradient colors={colours} />
        <PullScroll ref={this.scroll} refreshing={isDropDownRefresh} onRefresh={this.pull} onScroll={this.scrolled}>
          <Gradient colors={colours} style={{paddingTop: s.StatusBarHeight}}>
            <LegacyHomeTopBar />
            <LegacyQuickEntryBar />
          </Gradient>
          {keyValueNotNull(home) ? (
            <>
              <LegacyWaistAdvert advert={waist} />
              <LegacyHomeMenuView list={home.item} background={waist?.icon ? '#FFFFFF' : colours[0]!} />
            </>
          ) : (
            <View style={styles.room} />
          )}
          <Gradient colors={['#FFFFFF', '#FFFFFF', '#F2F2F5', '#F2F2F5']} angle={180}>
            <LegacyRecentMessages system_info={home.system_info} />
            <LegacyWheelBanner list={banners} />
          </Gradient>
          {isWhole && (
            <Suspense fallback={null}>
              <FlowerWholesaleBlock ref={this.mall} />
              <LegacyAcademySection ref={this.academy} />
              <NkStoreToolCard isHome="1" />
              <HomeFeedSection ref={this.holdFeed} />
              <HomeLatestOrders />
            </Suspense>
          )}
          {this.drawFooter()}
        </PullScroll>
        <LegacyQuickEntryBar ref={this.pinned} isTop colour={colours[0]} />
        <BackToTopButton
          ref={this.toTop}
          style={{bottom: 30}}
          callback={() => this.scroll.current?.scrollTo({y: 0, animated: true})}
        />
        <LoginPromptBar />
        <LegacyFloatingIcon
          data={homeAdvData}
          needFollowWeChat={isLogin && !followsAccount}
          callback={openFestival}
          followWeChatCallback={followAccount}
        />
        <MessageHoverTouch ref={this.messages} marginBottom={100} isHome="1" />
        <HomePopups ref={this.popups} isLegacy onAnswer={this.answered} />
      </View>
    );
  }
}
/**
 * With forwardRef a ref on the connected page reaches the HomePage instance, and so its methods
 * such as freshen and _getAdv, instead of the wrapper.
 */
export default connect(fromStore, null, null, {forwardRef: true})(HomePage);

const styles = StyleSheet.create({
  page: {backgroundColor: '#F2F2F5'},
  /** As high as an advert and two rows of the menu. */
  room: {height: s.px2dp(268), backgroundColor: '#FFFFFF'},
});
