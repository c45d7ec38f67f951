import {createRef} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {connect} from 'react-redux';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {PullScroll} from '../../../Component/PullScroll';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, ZQTabBarIndex} from '../../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_ChangeHyIdentityListener,
  EventName_HomePage_HideScreenModal,
  EventName_LoginStatusListener,
  EventName_MessageCountChanged,
  EventName_OPEN_NEW_USER_GUIDE,
  emit,
} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url} from '../../../host/settings';
import type {HomeRecord} from '../../../model/home';
import type {UserType} from '../../../model/userType';
import {WebViewType} from '../../../model/webPage';
import {navigationRef, PushToPage} from '../../../navigation';
import {hasPermission} from '../../../services/permissions';
import {type RootState, store} from '../../../store';
import {getOrganizationInfo} from '../../../store/hyUser';
import {whenNoticesChange} from '../../../store/messageCounts';
import type {Load} from '../../../store/thunk';
import {
  getAiKey,
  getHomeOtherData,
  getLatestOrderRecord,
  getNewHomeData,
  getNKStoreInfoHome,
  getSupplierInfo,
  recallHomeOtherData,
} from '../../../store/zqData';
import * as s from '../../../style';
import {keyValueNotNull, recordsIn} from '../../../util';
import {getNKVersionInfo} from '../../../webProjects';
import {DraggableBackToTopButton} from './DraggableBackToTopButton';
import {LoginPromptBar} from './LoginPromptBar';
import {HomePopups} from './popups/HomePopups';
import {RoleHomeHeader} from './RoleHomeHeader';
import {PageBackground} from './roleBackgrounds';
import {type Section, sections} from './sections';
import type {LoadingSection} from './sectionTypes';
import {ZqHomeTipModal} from './ZqHomeTipModal';

const {dispatch} = store;

/** What a home loads besides its own record, by user type; answers kept for a minute count unless something has changed. */
const loads: Partial<Record<UserType, (useCache?: boolean) => (Load | false)[]>> = {
  RECEIVE: useCache => [getNKStoreInfoHome(useCache), getLatestOrderRecord()],
  RELEASE: useCache => [getNKStoreInfoHome(useCache), getLatestOrderRecord(), AppIsLogin && getAiKey()],
  SUPPLIER: () => [AppIsLogin && getSupplierInfo()],
  HYTEACHER: useCache => [getNKStoreInfoHome(useCache), getLatestOrderRecord()],
  HYORG: () => [getLatestOrderRecord(), AppIsLogin && getOrganizationInfo()],
};

/**
 * Where the phone keeps what a home showed last, until the new record is there. Of the member's notices only the room
 * is kept.
 */
const keyOf = (userType: UserType) => `ZqHomeRecord_${userType}`;
const remember = (userType: UserType, home: HomeRecord) => {
  const [notice] = recordsIn(home.system_info);
  void LocalStorage.keep(keyOf(userType), {...home, system_info: notice && [{}]});
};

/** So many sections fill the first screen; the others are drawn after it. */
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
  /** Sections that load for themselves, while they are there. */
  private held = new Map<Section, LoadingSection>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.loginChanged);
    // The academy has other lessons for an organisation than for a florist.
    this.listen(EventName_ChangeHyIdentityListener, this.loadSections);
    this.listen(EventName_AppDataRefreshListener, this.setStatusBar);
    this.listen(
      EventName_MessageCountChanged,
      whenNoticesChange(() => void this.loadHome()),
    );
    this.listen(EventName_OPEN_NEW_USER_GUIDE, () => {
      this.goUp();
      this._dropDownToRefreshData();
      this.setStatusBar();
    });
    this.atEnd(navigationRef.addListener('state', this.setStatusBar));
    void this.recallLastTime();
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
    void dispatch(recallHomeOtherData());
    const home = await this.latest('kept', recall<HomeRecord>(keyOf(this.userType)));
    if (home && this.state.isLoading) this.setState({home, isLoading: false});
  }

  private loginChanged = () => {
    // After a login change running requests never end, so the page is free again; the old member's records go.
    this.isBusy = false;
    this.setState(({home}) => ({home: {...home, system_info: []}}));
    for (const section of this.held.values()) section._clearData?.();
    this._dropDownToRefreshData();
  };

  _getAdv = (jumped: boolean) => this.popups.current?.launched(jumped);

  /** Loads everything anew; one run at a time. */
  _dropDownToRefreshData = () => {
    if (this.isBusy) return;
    this.isBusy = true;
    void this.loadHome();
    void this.popups.current?.run();
    void dispatch(getHomeOtherData());
    for (const load of loads[this.userType]?.() ?? []) if (load) void dispatch(load);
    setTimeout(() => void getNKVersionInfo(60_000));
    this.loadSections();
  };
  private loadSections = () => {
    for (const [{loads: may}, section] of this.held) if (may?.()) section._getData?.();
  };
  freshen = () => {
    void this.loadHome();
    for (const load of loads[this.userType]?.(false) ?? []) if (load) void dispatch(load);
    this.loadSections();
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
    const record = () => store.getState().zqData.newHomeData;
    const before = record();
    await this.latest('home', dispatch(getNewHomeData({member_identity: this.userType})));
    const now = record();
    // After a failure the store still holds the old record, which may belong to another role: it is not kept.
    const isNew = now !== before;
    if (isNew) remember(this.userType, now);
    this.setState(({home}) => {
      const kept = {...home, system_info: recordsIn(home.system_info).filter(keyValueNotNull)};
      const next = isNew ? now : kept;
      // An unchanged record stays the same object, so that nothing is drawn again.
      return {home: JSON.stringify(home) === JSON.stringify(next) ? home : next, isLoading: false};
    });
  }

  private setStatusBar = () => {
    const isLight = this.userType === 'HYTEACHER' && this.isInFront() && ZQTabBarIndex.current === 0;
    StatusBar.setBarStyle(isLight ? 'light-content' : 'dark-content');
  };
  private goUp = () => this.scroll.current?.scrollTo({y: 0, animated: true});
  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const isShowRule = offset <= s.NavBarHeight;
    if (isShowRule !== this.state.isShowRule) {
      this.setState({isShowRule});
      this.tip.current?._hide();
    }
    this.header.current?._setNaviAlpha(offset);
    this.toTop.current?._changeDisplayToTop(offset);
  };

  private sections = (sections[this.userType] ?? []).map(section => {
    /** Loads the section as soon as it is mounted. */
    const hold = (view: LoadingSection | null) => {
      if (!view) return void this.held.delete(section);
      this.held.set(section, view);
      if (section.loads?.()) view._getData?.();
    };
    return {...section, hold: section.loads && hold};
  });

  render() {
    const {userType} = this;
    const {home, isLoading, isDropDownRefresh, isShowRule, isWhole} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <RoleHomeHeader ref={this.header} home={home} userType={userType} />
        <NetworkWarningTip callback={this._dropDownToRefreshData} style={styles.offline} />
        <PullScroll
          ref={this.scroll}
          refreshing={isDropDownRefresh}
          onRefresh={this.pull}
          onScroll={this.scrolled}
          onScrollBeginDrag={() => emit(EventName_HomePage_HideScreenModal)}
        >
          {/* Adverts at the top bring their own ground. */}
          {!home.adv?.length && <PageBackground userType={userType} />}
          {this.sections.slice(0, isWhole ? undefined : FIRST_SECTIONS).map(({name, View: SectionView, room, hold}) => (
            <View key={name} style={{minHeight: room}}>
              <SectionView ref={hold} home={home} userType={userType} isLoading={isLoading} />
            </View>
          ))}
          <View style={{height: this.props.hasLoginBar ? 75 : 30}} />
        </PullScroll>
        {isShowRule && <RulesTab />}
        <LoginPromptBar />
        <DraggableBackToTopButton ref={this.toTop} callback={this.goUp} />
        <ZqHomeTipModal ref={this.tip} />
        <HomePopups ref={this.popups} onAnswer={this.answered} />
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
    <Text style={[s.fs_11, s.c_6, {lineHeight: 14}]}>{'交\n易\n规\n则'}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  // The offline notice takes room above the sections instead of covering them.
  offline: {position: 'relative', left: 0, top: 0, width: '100%', borderRadius: 0},
  rules: {
    position: 'absolute',
    right: 0,
    top: s.SCREEN_HEIGHT - 150,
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
