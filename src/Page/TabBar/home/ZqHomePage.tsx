import {createRef} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {connect} from 'react-redux';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {PullArea, pullControl} from '../../../Component/PullArea';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, memberId, Showing, ZQTabBarIndex} from '../../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_HomePage_HideScreenModal,
  EventName_LocationResultListener,
  EventName_LoginStatusListener,
  EventName_OPEN_NEW_USER_GUIDE,
  emit,
} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url} from '../../../host/settings';
import {HomeJumpAdv_CacheKey} from '../../../host/storageKeys';
import type {UserType} from '../../../model/userType';
import {WebViewType} from '../../../model/webPage';
import {navigationRef, PushToPage} from '../../../navigation';
import {hasPermission} from '../../../services/permissions';
import {type RootState, store} from '../../../store';
import {getOrganizationInfo} from '../../../store/hyUser';
import {
  getAiKey,
  getChannelSignUpCheck,
  getHomeOtherData,
  getLatestOrderRecord,
  getNewHomeData,
  getNKStoreInfoHome,
  getOrderGoodsSalesList,
  getSupplierHomeDate,
  getSupplierInfo,
  type UserLocation,
  updateHomeOtherData,
  updateUserLocation,
} from '../../../store/zqData';
import {bgc_bg, c_6, flex1, fs_11, NavBarHeight, SCREEN_HEIGHT} from '../../../style';
import {getNKVersionInfo} from '../../../webProjects';
import {DraggableBackToTopButton} from './DraggableBackToTopButton';
import {LoginPromptBar} from './LoginPromptBar';
import {HomePopups, roleHomeRules} from './popups/HomePopups';
import {RoleHomeHeader} from './RoleHomeHeader';
import {type HomeRecord, listOf} from './records';
import {PageBackground} from './roleBackgrounds';
import {type LoadingSection, type Section, sections} from './sections';
import {ZqHomeTipModal} from './ZqHomeTipModal';

const {dispatch} = store;

/** What a home loads besides its own record, by user type. */
const loads: Partial<Record<UserType, () => void>> = {
  RECEIVE() {
    void dispatch(getChannelSignUpCheck());
    void dispatch(getNKStoreInfoHome());
    academyLoads();
  },
  RELEASE() {
    void dispatch(getLatestOrderRecord());
    void dispatch(getNKStoreInfoHome());
    if (AppIsLogin) void dispatch(getAiKey());
  },
  SUPPLIER() {
    if (AppIsLogin) void dispatch(getSupplierInfo());
    void dispatch(getSupplierHomeDate());
    void dispatch(getOrderGoodsSalesList());
  },
  HYTEACHER() {
    void dispatch(getNKStoreInfoHome());
    academyLoads();
  },
  HYORG() {
    academyLoads();
    if (AppIsLogin) void dispatch(getOrganizationInfo());
  },
};
function academyLoads() {
  setTimeout(() => void getNKVersionInfo(60000));
  void dispatch(getLatestOrderRecord());
}

/** What a home showed last stands until the new record is there; the member's notices are not kept. */
const keyOf = (userType: UserType) => `ZqHomeRecord_${userType}`;
const remember = (userType: UserType, {system_info, ...record}: HomeRecord) =>
  void LocalStorage.save(keyOf(userType), {...record, awaitsNotice: listOf(system_info).length > 0}).catch(() => {});

/** The fields that hold the same as before stay the same objects, so that their sections are not drawn anew. */
function renewed(before: HomeRecord, now: HomeRecord): HomeRecord {
  const fields = Object.keys({...before, ...now}) as (keyof HomeRecord)[];
  const same = (field: keyof HomeRecord) => JSON.stringify(before[field]) === JSON.stringify(now[field]);
  return fields.every(same)
    ? before
    : Object.fromEntries(fields.map(field => [field, same(field) ? before[field] : now[field]]));
}

/** These fill the first screen; the others follow once it stands. */
const FIRST_SECTIONS = 5;

interface State {
  home: HomeRecord;
  /** The home's record has not come yet. */
  isLoading: boolean;
  isDropDownRefresh: boolean;
  isShowRule: boolean;
  isWhole: boolean;
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({user, zqData}: RootState) => ({
  userType: zqData.userType,
  hasLoginBar: !user.loginState && user.showLoginPrompt,
});

/** The home of every identity but the earlier app's. Each identity gets a page of its own. */
class ZqHomePage extends Page<object, State, Props> {
  state: State = {home: {}, isLoading: true, isDropDownRefresh: false, isShowRule: true, isWhole: false};
  private userType = this.props.userType;
  private isBusy = false;
  private header = createRef<RoleHomeHeader>();
  private scroll = createRef<ScrollView>();
  private popups = createRef<HomePopups>();
  private tip = createRef<ZqHomeTipModal>();
  private toTop = createRef<DraggableBackToTopButton>();
  private held = new Map<Section, LoadingSection>();
  private holders = new Map<Section, (section: LoadingSection | null) => void>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.loginChanged);
    this.listen(EventName_AppDataRefreshListener, this.setStatusBar);
    this.listen(EventName_LocationResultListener, (location?: UserLocation) => {
      if (location && Object.keys(location).length) dispatch(updateUserLocation(location));
    });
    this.listen(EventName_OPEN_NEW_USER_GUIDE, () => {
      this.goUp();
      this._dropDownToRefreshData();
      this.setStatusBar();
    });
    this.atEnd(navigationRef.addListener('state', this.setStatusBar));
    void this.recallLastTime();
    void LocalStorage.delete(HomeJumpAdv_CacheKey).catch(() => {});
    this._dropDownToRefreshData();
    this.after(0.3, () => {
      this.setState({isWhole: true});
      void this.locate();
    });
    this.setStatusBar();
  }

  /** The phone may ask for its permission first; the tip waits for that. */
  private async locate() {
    if (await hasPermission(AppPMType.LOCATION)) NativeApi.requestCityLocation();
    void this.tip.current?._show();
  }

  private async recallLastTime() {
    const [home, other] = await Promise.all([
      recall<HomeRecord>(keyOf(this.userType)),
      recall<Record<string, unknown>>('index_index_mark'),
    ]);
    if (this.gone) return;
    if (home && this.state.isLoading) this.setState({home, isLoading: false});
    if (other && !Object.keys(store.getState().zqData.homeOtherData).length) dispatch(updateHomeOtherData(other));
  }

  private loginChanged = (loggedIn?: boolean) => {
    // Answers that the member before was waiting for do not come any more.
    this.isBusy = false;
    if (!loggedIn) {
      for (const section of this.held.values()) section._clearData?.();
    }
    this._dropDownToRefreshData();
  };

  /** The launch advert has closed, or none was due. */
  _getAdv = (jumped: boolean) => {
    Showing.HomePageCanGetAdv = true;
    if (this.popups.current) this.popups.current.hasJumped = jumped;
    void this.popups.current?.run();
  };

  /** Loads everything anew; one run at a time. */
  _dropDownToRefreshData = () => {
    if (this.isBusy) return;
    this.isBusy = true;
    void this.loadHome();
    void this.popups.current?.run();
    void dispatch(getHomeOtherData());
    loads[this.userType]?.();
    for (const [{loads: may}, section] of this.held) if (may?.()) section._getData?.();
  };
  private answered = () => {
    this.isBusy = false;
    if (this.state.isDropDownRefresh) this.setState({isDropDownRefresh: false});
  };
  private pull = () => {
    this.setState({isDropDownRefresh: true});
    this._dropDownToRefreshData();
  };

  private async loadHome() {
    const record = () => store.getState().zqData.newHomeData as HomeRecord;
    const before = record();
    await this.latest('home', dispatch(getNewHomeData({member_identity: this.userType})));
    // After a failure the store still holds what it had, perhaps another identity's.
    if (record() === before)
      return this.setState(({home}) => ({home: {...home, awaitsNotice: false}, isLoading: false}));
    const now = {...record(), member: memberId()};
    this.setState(({home}) => ({home: renewed(home, now), isLoading: false}));
    remember(this.userType, now);
  }

  private setStatusBar = () => {
    const isLight = this.userType === 'HYTEACHER' && this.isInFront() && ZQTabBarIndex.current === 0;
    StatusBar.setBarStyle(isLight ? 'light-content' : 'dark-content');
  };
  private goUp = () => this.scroll.current?.scrollTo({y: 0, animated: true});
  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const isShowRule = offset <= NavBarHeight;
    if (isShowRule !== this.state.isShowRule) {
      this.setState({isShowRule});
      this.tip.current?._hide();
    }
    this.header.current?._setNaviAlpha(offset);
    this.toTop.current?._changeDisplayToTop(offset);
  };

  /** Keeps hold of a section that loads for itself, and lets it load as soon as it is there. */
  private holderOf(section: Section) {
    const {loads: may} = section;
    if (!may) return undefined;
    const holder =
      this.holders.get(section) ??
      ((view: LoadingSection | null) => {
        if (!view) return void this.held.delete(section);
        this.held.set(section, view);
        if (may()) view._getData?.();
      });
    this.holders.set(section, holder);
    return holder;
  }

  private renderSection = (section: Section) => {
    const {home, isLoading} = this.state;
    const {name, View: SectionView, room} = section;
    const drawn = (
      <SectionView key={name} ref={this.holderOf(section)} home={home} userType={this.userType} isLoading={isLoading} />
    );
    return room ? (
      <View key={name} style={{minHeight: room}}>
        {drawn}
      </View>
    ) : (
      drawn
    );
  };

  render() {
    const {userType} = this;
    const {home, isDropDownRefresh, isShowRule, isWhole} = this.state;
    const all = sections[userType] ?? [];
    const pull = {refreshing: isDropDownRefresh, onRefresh: this.pull};
    return (
      <View style={[flex1, bgc_bg]}>
        <RoleHomeHeader ref={this.header} home={home} userType={userType} />
        <PullArea {...pull}>
          <ScrollView
            ref={this.scroll}
            style={flex1}
            refreshControl={pullControl(pull)}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={this.scrolled}
            onScrollBeginDrag={() => emit(EventName_HomePage_HideScreenModal)}
          >
            {/* Adverts at the top bring their own ground. */}
            {!home.adv?.length && <PageBackground userType={userType} />}
            {(isWhole ? all : all.slice(0, FIRST_SECTIONS)).map(this.renderSection)}
            <View style={{height: this.props.hasLoginBar ? 75 : 30}} />
          </ScrollView>
        </PullArea>
        <NetworkWarningTip callback={this._dropDownToRefreshData} />
        {isShowRule && <RulesTab />}
        <LoginPromptBar />
        <DraggableBackToTopButton ref={this.toTop} callback={this.goUp} />
        <ZqHomeTipModal ref={this.tip} />
        <HomePopups ref={this.popups} rules={roleHomeRules} onAnswer={this.answered} />
      </View>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(ZqHomePage);

const RulesTab = () => (
  <Touch
    label="交易规则"
    hitSlop={10}
    style={styles.rules}
    onPress={() => PushToPage('WebViewPage', {url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar})}
  >
    <Text style={[fs_11, c_6, {lineHeight: 14}]}>{'交\n易\n规\n则'}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  rules: {
    position: 'absolute',
    right: 0,
    top: SCREEN_HEIGHT - 150,
    paddingVertical: 5,
    paddingHorizontal: 3,
    borderWidth: 0.5,
    borderRightWidth: 0,
    borderColor: '#D0D0D0',
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
    backgroundColor: '#FFFFFFA0',
  },
});
