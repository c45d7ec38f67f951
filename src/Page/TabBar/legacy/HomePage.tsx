import {createRef, Suspense} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {Gradient} from '../../../Component/Gradient';
import {ListLoadMoreFooter} from '../../../Component/ListLoadMoreFooter';
import Page from '../../../Component/Page';
import {PagedLoader} from '../../../Component/PagedLoader';
import {PullArea, pullControl} from '../../../Component/PullArea';
import {StatusBarGradient} from '../../../Component/StatusBarGradient';
import {Showing} from '../../../globals';
import {EventName_LocationResultListener, EventName_LoginStatusListener, emit} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {HomeJumpAdv_CacheKey, HomeLocation_CacheKey} from '../../../host/storageKeys';
import {TEXT_NK} from '../../../model/names';
import {hasPermission} from '../../../services/permissions';
import {toPage} from '../../../services/toPage';
import {type RootState, store} from '../../../store';
import {
  getHomeOtherData,
  getLatestOrderRecord,
  getNKStoreInfoHome,
  updateHomeData,
  updateHomeItemData,
  updateHomeOtherData,
} from '../../../store/zqData';
import {flex1, px2dp, StatusBarHeight} from '../../../style';
import {keyValueNotNull} from '../../../util';
import {getNKVersionInfo} from '../../../webProjects';
import {LegacyAcademySection} from '../academy/LegacyAcademySection';
import {HomeFeedSection} from '../cards/HomeFeedSection';
import {EventName_LocationSuccessListener} from '../home/events';
import {LoginPromptBar} from '../home/LoginPromptBar';
import {NkStoreToolCard} from '../home/NkStoreToolCard';
import {HomePopups, legacyHomeRules} from '../home/popups/HomePopups';
import type {HomeAdvData} from '../home/popups/records';
import {type HomeAdvert, listOf} from '../home/records';
import {HomeLatestOrders} from '../home/shop/HomeLatestOrders';
import {MessageHoverTouch} from '../hover/MessageHoverTouch';
import {InstallStatusManager} from './InstallStatusManager';
import {LegacyFloatingIcon} from './LegacyFloatingIcon';
import {LegacyHomeMenuView} from './LegacyHomeMenuView';
import {LegacyHomeTopBar} from './LegacyHomeTopBar';
import {LegacyQuickEntryBar} from './LegacyQuickEntryBar';
import {LegacyRecentMessages} from './LegacyRecentMessages';
import {LegacyWaistAdvert} from './LegacyWaistAdvert';
import {LegacyWheelBanner} from './LegacyWheelBanner';
import {LegacyHomeDefaults} from './legacyDefaults';
import {isRunning, type LegacyHome, type LegacyOther} from './records';
import {FlowerWholesaleBlock} from './wholesale/FlowerWholesaleBlock';

interface Position {
  longitude?: string;
  latitude?: string;
}
interface State {
  /** None until the phone's copy is read or the platform has answered. */
  home?: LegacyHome;
  banners: HomeAdvert[];
  homeAdvData?: HomeAdvData;
  isDropDownRefresh: boolean;
  /** The sections below the first screen are there. */
  isWhole: boolean;
  turn: number;
}
const fromStore = ({user, zqData}: RootState) => ({
  isLogin: user.loginState,
  isReview: zqData.isReview,
  homeData: zqData.homeData as LegacyOther,
});
type Props = ReturnType<typeof fromStore>;

const {dispatch} = store;
/** No pop-up comes up over the launch advert. */
const popupRules = {...legacyHomeRules, isAfterLaunchAdvert: true};
const KEPT_HOME = 'LegacyHomeRecord';
const usualColours = ['#FD5F53', '#FA3B3F'];
/** So near to its end the page asks for more stores. */
const NEAR_END = 400;

/** The home of the earlier app's members. */
class HomePage extends Page<object, State, Props> {
  state: State = {banners: [], isDropDownRefresh: false, isWhole: false, turn: 0};
  private location: Position = {};
  private scroll = createRef<ScrollView>();
  private pinned = createRef<LegacyQuickEntryBar>();
  private toTop = createRef<BackToTopButton>();
  private messages = createRef<MessageHoverTouch>();
  private popups = createRef<HomePopups>();
  private mall = createRef<FlowerWholesaleBlock>();
  private academy = createRef<LegacyAcademySection>();
  private feed = createRef<HomeFeedSection>();

  /** Micro-stores around; the page only says how many there are. */
  private stores = new PagedLoader<{store_id?: string}, Position>(
    {
      load: (page, size, {longitude, latitude}) => ask('index_new_get_near_store', {longitude, latitude, page, size}),
      query: {},
      keyOf: ({store_id}) => String(store_id),
    },
    () => !this.gone && this.setState(({turn}) => ({turn: turn + 1})),
  );

  componentDidMount() {
    this.atEnd(this.stores.stop);
    this.listen(EventName_LoginStatusListener, () => {
      this.setState(({home}) => ({home: home && {...home, system_info: []}}));
      void this._getHomeItemData();
      void this._getHomeOtherData();
      void this.popups.current?.run();
    });
    this.listen(EventName_LocationResultListener, this.located);
    void this.askForLogin();
    void this._loadDataWithHomeCache();
    this._dropDownToRefreshData();
    void this.takeJump();
    this.after(0.3, () => this.setState({isWhole: true}));
    void this.findPlace();
  }

  /** The launch advert has closed, or none was due. */
  _getAdv = (jumped: boolean) => {
    if (this.popups.current) this.popups.current.hasJumped = jumped;
    void this.popups.current?.run();
  };

  /** Visitors are asked for their login, but not over another dialog and not in the first run. */
  private async askForLogin() {
    const isFirstRun = await InstallStatusManager.getInstance()._getInstallStatus();
    const {UpdateModalShowing, AppPermissionDisableModalShowing, isHaveModalShow} = Showing;
    const isFree = !(UpdateModalShowing || AppPermissionDisableModalShowing || isHaveModalShow);
    NativeApi.getIOSSHState(isReview =>
      NativeApi.getAppNativeModalShowState(isBusy => {
        if (!this.gone && !isFirstRun && !isReview && !isBusy && isFree && this.isInFront())
          NativeApi.getLoginfo(() => {});
      }),
    );
  }

  /** Whoever left the launch advert by tapping it sees no further advert. */
  private async takeJump() {
    const jump = await recall(HomeJumpAdv_CacheKey);
    if (!jump) return;
    if (this.popups.current) this.popups.current.hasJumped = true;
    void LocalStorage.delete(HomeJumpAdv_CacheKey).catch(() => {});
  }

  /** What the page showed last stands until the platform has answered. */
  private _loadDataWithHomeCache = async () => {
    const [home, other] = await this.latest(
      'kept',
      Promise.all([KEPT_HOME, 'index_index_mark'].map(key => recall<Record<string, unknown>>(key))),
    );
    if (!this.state.home && home) this.setState({home});
    if (keyValueNotNull(other) && !keyValueNotNull(store.getState().zqData.homeOtherData))
      dispatch(updateHomeOtherData(other));
  };

  private _getHomeItemData = async () => {
    const [{ok, data}, banners] = await this.latest(
      'home',
      Promise.all([
        ask<LegacyHome>('index_new_get_home_item'),
        ask<{list?: HomeAdvert[]}>('index_new_get_adv_list', {slot: 'older_home_banner'}),
      ]),
    );
    if (banners.ok) this.setState({banners: listOf(banners.data?.list)});
    if (!ok) return this.setState(state => ({home: state.home ?? LegacyHomeDefaults}));
    const home = data ?? {};
    this.setState({home});
    dispatch(updateHomeItemData({...home}));
    // Notices belong to the member.
    void LocalStorage.save(KEPT_HOME, {...home, system_info: []}).catch(() => {});
  };
  private _getHomeOtherData = async () => {
    await this.latest('other', dispatch(getHomeOtherData()));
    const other = store.getState().zqData.homeOtherData;
    dispatch(updateHomeData(other));
    this.handOverAdvert();
  };

  private handOverAdvert = () =>
    this.academy.current?._loadDataAdv((store.getState().zqData.homeData as LegacyOther).hy_adv);
  private holdAcademy = (academy: LegacyAcademySection | null) => {
    this.academy.current = academy;
    this.handOverAdvert();
  };

  _dropDownToRefreshData = () => {
    void this._getHomeItemData();
    void this._getHomeOtherData();
    void this.popups.current?.run();
    void dispatch(getLatestOrderRecord());
    this.mall.current?._getData();
    void this.academy.current?._getData();
    void this.feed.current?._getData();
    void dispatch(getNKStoreInfoHome());
    if (this.location.longitude) void this.stores.refresh();
    setTimeout(() => void getNKVersionInfo(60_000));
  };
  private pull = () => {
    this.setState({isDropDownRefresh: true});
    this._dropDownToRefreshData();
  };
  private answered = (homeAdvData?: HomeAdvData) =>
    this.setState(state => ({isDropDownRefresh: false, homeAdvData: homeAdvData ?? state.homeAdvData}));
  private holdFeed = (feed: HomeFeedSection | null) => {
    this.feed.current = feed;
    void feed?._getData();
  };

  private async findPlace() {
    const granted = await hasPermission(AppPMType.LOCATION);
    if (this.gone) return;
    const kept = granted && (await recall<Position>(HomeLocation_CacheKey));
    if (kept && keyValueNotNull(kept) && !this.location.longitude) this.lookAround(kept);
    NativeApi.requestCityLocation();
  }
  private located = (position?: Position) => {
    if (keyValueNotNull(position)) {
      void LocalStorage.save(HomeLocation_CacheKey, position).catch(() => {});
      emit(EventName_LocationSuccessListener);
      this.lookAround(position);
    } else if (this.location.longitude) void this.stores.reload();
  };
  private lookAround(position: Position) {
    this.location = position;
    void this.stores.reload(position);
  }

  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const offset = contentOffset.y;
    this.toTop.current?._changeDisplayToTop(offset);
    this.pinned.current?._changeDisplayToTop(offset);
    this.messages.current?._setOffsetY(offset);
    if (offset + layoutMeasurement.height > contentSize.height - NEAR_END) void this.stores.more();
  };

  private openFestival = (advert: HomeAdvert) =>
    void toPage({...advert, ikey: String(advert.act ?? ''), url: advert.url ?? ''});
  private follow = () => {
    NativeApi.baiduMobUtil('zq_home_wechat_click', '首页-点击关注微信公众号');
    NativeApi.toZqWxOfficialAccount();
  };

  private drawFooter() {
    const {rows, footer, first} = this.stores;
    if (!rows.length) return <View style={{height: 30}} />;
    const isAll = String((first as {is_all?: unknown} | null)?.is_all ?? '') === '1';
    return (
      <ListLoadMoreFooter
        state={footer}
        noMoreTitle={`已为您加载${isAll ? '全国' : '附近'}${rows.length}家${TEXT_NK}信息`}
        style={{marginBottom: 10}}
      />
    );
  }

  render() {
    const {isLogin, isReview, homeData} = this.props;
    const {home, banners, homeAdvData, isDropDownRefresh, isWhole} = this.state;
    const waist = home?.adv_index && isRunning(home.adv_index) ? home.adv_index : undefined;
    const colours = waist?.color ? [waist.color, waist.color] : usualColours;
    const pull = {refreshing: isDropDownRefresh, onRefresh: this.pull};
    return (
      <View style={[flex1, styles.page]}>
        <StatusBarGradient colors={colours} />
        <PullArea {...pull}>
          <ScrollView
            ref={this.scroll}
            style={flex1}
            refreshControl={pullControl(pull)}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={this.scrolled}
          >
            <Gradient colors={colours} style={{paddingTop: StatusBarHeight}}>
              <LegacyHomeTopBar isReview={isReview} />
              <LegacyQuickEntryBar />
            </Gradient>
            {home ? (
              <>
                <LegacyWaistAdvert advert={waist} />
                <LegacyHomeMenuView list={home.item} background={waist?.icon ? '#FFFFFF' : colours[0]!} />
              </>
            ) : (
              <View style={styles.room} />
            )}
            <Gradient colors={['#FFFFFF', '#FFFFFF', '#F2F2F5', '#F2F2F5']} angle={180}>
              <LegacyRecentMessages system_info={home?.system_info} />
              <LegacyWheelBanner list={banners} />
            </Gradient>
            {isWhole && (
              <Suspense fallback={null}>
                <FlowerWholesaleBlock ref={this.mall} />
                <LegacyAcademySection ref={this.holdAcademy} />
                <NkStoreToolCard isHome="1" />
                <HomeFeedSection ref={this.holdFeed} />
                <HomeLatestOrders />
              </Suspense>
            )}
            {this.drawFooter()}
          </ScrollView>
        </PullArea>
        <LegacyQuickEntryBar ref={this.pinned} isTop colour={colours[0]} />
        <BackToTopButton
          ref={this.toTop}
          style={{bottom: 30}}
          callback={() => this.scroll.current?.scrollTo({y: 0, animated: true})}
        />
        <LoginPromptBar />
        <LegacyFloatingIcon
          data={homeAdvData}
          needFollowWeChat={isLogin && String(homeData.is_follow_wx ?? '') === '0'}
          callback={this.openFestival}
          followWeChatCallback={this.follow}
        />
        <MessageHoverTouch ref={this.messages} marginBottom={100} isHome="1" />
        <HomePopups ref={this.popups} rules={popupRules} onAnswer={this.answered} />
      </View>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(HomePage);

const styles = StyleSheet.create({
  page: {backgroundColor: '#F2F2F5'},
  /** As high as an advert and two rows of the menu. */
  room: {height: px2dp(268), backgroundColor: '#FFFFFF'},
});
