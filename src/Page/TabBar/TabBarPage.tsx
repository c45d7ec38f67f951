import {Component, Suspense} from 'react';
import {StatusBar, View} from 'react-native';
import {connect} from 'react-redux';
import {LoadStateView} from '../../Component/LoadStateView';
import {lazy} from '../../Component/lazy';
import Page from '../../Component/Page';
import {type AppConfig, HyIsSH, Showing, ZQTabBarIndex, zqTabIcon} from '../../globals';
import {watchBackKey} from '../../host/backKey';
import {
  Event_ToMainPage,
  EventName_AppDataRefreshListener,
  EventName_AppReviewVersionListener,
  EventName_MemberChangedSomething,
  EventName_MessageCountListener,
  EventName_OnResumeListener,
  EventName_ReceivePush,
  emit,
} from '../../host/events';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {whenBackOnline} from '../../host/network';
import {HomeJumpAdv_CacheKey, NEW_ZQ_USER_TYPE} from '../../host/storageKeys';
import type {MainTabIndex} from '../../model/jump';
import {UserType} from '../../model/userType';
import {getAppConfigCachePromise, mayWorkAs, navigationRef, ResetRoot, screenOf} from '../../navigation';
import {readReview} from '../../services/storeReview';
import {toPage} from '../../services/toPage';
import {type RootState, store} from '../../store';
import {GetMessageCount, recountChats} from '../../store/messageCounts';
import {changeUserType, updateIsReview, updateZqTab, type ZqData} from '../../store/zqData';
import * as s from '../../style';
import {getTodayDate, isOn} from '../../util';
import {BuyerHome} from './BuyerHome';
import type {FloatingLayer as Layer} from './FloatingLayer';
import {GrowerCategoryClickStats} from './GrowerCategoryClickStats';
import {LaunchAdvView} from './LaunchAdvView';
import {pageNameOf} from './tabTables';
import {pressTab, ZqTabBar} from './ZqTabBar';

/** What a main tab may be asked by its container; each page has what it needs of it. */
interface TabPage {
  /** Reads quietly again what the member's last change, or news from the platform, may have made old. */
  freshen?: () => void;
  /** Runs when the launch advert has closed; `jumped` is true when the member tapped it. */
  _getAdv?: (jumped: boolean) => void;
  _setBusinessTime?: (start: string, end: string) => void;
}
/** Not needed for the first screen. */
const FloatingLayer = lazy(() => import('./FloatingLayer'));
const BusinessTimeModal = lazy(() => import('./BusinessTimeModal'));

/**
 * Another identity gets a home of its own, with nothing left of the one before; and an employee whose rights the owner
 * has changed gets all pages anew, with just his doors.
 */
const keyOf = ({userType, rights}: Props, index: number) =>
  `${index}${pageNameOf(userType, index)}${index === 0 ? userType : ''}${rights}`;
const LAUNCH_SECONDS = 7;
const MALL = 6002;

interface State {
  /** The tab on show. */
  index: number;
  /** Tabs whose pages exist already; the others follow once the first one stands, one at a time. */
  built: readonly number[];
  /** What the last jump to a tab wants to see there, for the identity that it was meant for. */
  opened?: MainTabIndex;
  adv?: AppConfig['launch_adv'];
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({user, zqData}: RootState) => ({
  userType: zqData.userType,
  rights: zqData.subAccountLimit.join(),
  /** The pages wait for this, but the bar shows at once. */
  isLoginKnown: user.isLoginKnown,
});

/** The five main tabs of the member's user type, and what floats above them. */
class TabBarPage extends Page<object, State, Props> {
  state: State = {index: 0, built: []};
  private layer: Layer | null = null;
  /** The publish button was pressed before its dialog was loaded. */
  private isPublishWanted = false;
  private tabs: (TabPage | null)[] = [];
  private old = new Set<number>();
  private day = getTodayDate();
  private forgetFreshen = () => {};

  componentDidMount() {
    ZQTabBarIndex.current = 0;
    this.listen(Event_ToMainPage, this.toMainPage);
    this.listen(EventName_MessageCountListener, () => this.after(0.5, () => void recountChats()));
    this.listen(EventName_OnResumeListener, this.resumed);
    this.listen(EventName_MemberChangedSomething, this.outdated);
    this.listen(EventName_ReceivePush, this.pushed);
    this.atEnd(navigationRef.addListener('state', () => this.freshen()));
    if (s.isIOS()) this.listen(EventName_AppReviewVersionListener, this.reviewChanged);
    else this.holdBackKey();
    void this.begin();
    this.after(0.4, () => {
      this.buildNext();
      this.atEnd(whenBackOnline(this.outdated));
    });
    void this.launch();
    GrowerCategoryClickStats.getInstance()._start();
  }

  componentDidUpdate({userType}: Props) {
    // The messages are a tab of some identities only.
    const isOther = userType !== this.props.userType;
    if (isOther && !pageNameOf(this.props.userType, ZQTabBarIndex.current)) this.goToPage(0);
  }

  /** Settles the identity and the stores' review, for the host may open this page without the launch page. */
  private async begin() {
    const review = readReview();
    // The stored identity is used at once; if a store reviews the app, that takes it back later.
    const stored = await recall<UserType>(NEW_ZQ_USER_TYPE);
    // Forgets the advert that was tapped at the last start.
    void LocalStorage.delete(HomeJumpAdv_CacheKey).catch(() => {});
    if (this.gone) return;
    const isOther = stored && stored in UserType && stored !== this.props.userType;
    if (isOther && !HyIsSH && mayWorkAs(stored)) store.dispatch(changeUserType(stored));
    await review;
    this.build(0);
  }

  private build = (tab: number, then?: () => void) =>
    this.setState(({built}) => (built.includes(tab) ? null : {built: [...built, tab]}), then);
  /** Builds the other tabs one by one: all at once would block the member's first taps. */
  private buildNext = () => {
    const next = [...zqTabIcon.keys()].find(tab => !this.state.built.includes(tab));
    if (next !== undefined) this.build(next, () => this.after(0.1, this.buildNext));
  };

  /** Marks all tabs as out of date. The open one reads again at once, each of the others when it is opened. */
  private outdated = () => {
    this.old = new Set(zqTabIcon.keys());
    this.freshen();
  };
  /** Screens above the tabs show the number of messages too. */
  private pushed = () => {
    this.outdated();
    if (!this.isInFront()) void GetMessageCount();
  };
  /** After a night in the background the tabs show what was true yesterday. */
  private resumed = () => {
    this.layer?.refreshCount();
    const today = getTodayDate();
    if (today !== this.day) this.outdated();
    this.day = today;
  };
  private freshen() {
    if (!this.old.has(ZQTabBarIndex.current) || !this.isInFront()) return;
    this.forgetFreshen();
    this.forgetFreshen = this.after(0.5, () => {
      const index = ZQTabBarIndex.current;
      if (!this.isInFront() || !this.old.delete(index)) return;
      this.tabs[index]?.freshen?.();
      this.layer?.freshen();
      void GetMessageCount();
    });
  }

  /** The launch advert comes once for each start of the app; the home's pop-ups wait for it. */
  private async launch() {
    const {launch_adv, zq_tab} = await getAppConfigCachePromise();
    if (this.gone) return;
    if (zq_tab) store.dispatch(updateZqTab(zq_tab as ZqData['zqTab']));
    const adv = Showing.HomePageCanGetAdv ? undefined : launch_adv;
    if (adv?.imgUrl) this.setState({adv});
    else this.closeAppLaunch(false);
  }
  private closeAppLaunch = (jumped: boolean) => {
    Showing.HomePageCanGetAdv = true;
    void this.layer?.welcome();
    this.tabs[0]?._getAdv?.(jumped);
    this.setState({adv: undefined});
  };

  private holdBackKey() {
    const stop = watchBackKey(() => {
      if (!this.isInFront()) return false;
      if (!this.layer?.back()) NativeApi.back();
      return true;
    });
    this.atEnd(stop);
  }

  private reviewChanged = ({is_view}: {is_view?: string}) => {
    const inReview = isOn(is_view);
    if (inReview === store.getState().zqData.isReview) return;
    store.dispatch(updateIsReview(inReview));
    if (!inReview) return;
    void readReview();
    ResetRoot('TabBarPage');
  };

  private toMainPage = (opened: MainTabIndex) => {
    // The link leads into the mall, which has no tab of its own. A scanned one may lack its scheme.
    if (opened.url) return void toPage({ikey: MALL, url: opened.url.replace(/^(?!https?:)/i, 'https://')});
    const userType = (opened.userType ?? this.props.userType) as UserType;
    if (opened.userType) store.dispatch(changeUserType(userType));
    if (!pageNameOf(userType, opened.index)) return pressTab(opened.index, this);
    this.setState({opened: {...opened, userType}});
    this.goToPage(opened.index);
  };

  goToPage = (index = 0) => {
    const {userType} = this.props;
    const before = ZQTabBarIndex.current;
    this.layer?.refreshCount();
    if (index === before) return;
    if (userType === 'HYTEACHER' && (index === 0 || before === 0))
      StatusBar.setBarStyle(index === 0 ? 'light-content' : 'dark-content');
    ZQTabBarIndex.current = index;
    this.build(index);
    this.setState({index});
    emit(EventName_AppDataRefreshListener, {index});
    this.freshen();
    if ([0, 1, 4].includes(index)) void GetMessageCount();
    // Released orders and a florist's lessons are read again whenever they are chosen.
    if (index === 1 && !this.old.has(1) && (userType === 'RELEASE' || userType === 'HYTEACHER'))
      this.tabs[1]?.freshen?.();
  };

  toPublic = () => {
    this.isPublishWanted = !this.layer;
    this.layer?.publish();
  };
  private holdLayer = (layer: Layer | null) => {
    this.layer = layer;
    if (layer && this.isPublishWanted) this.toPublic();
  };
  private openTimeModal = async () => {
    const hours = await this.dialog(BusinessTimeModal, {});
    if (hours) this.tabs[4]?._setBusinessTime?.(hours.start, hours.end);
  };

  render() {
    const {userType, isLoginKnown} = this.props;
    const {index, opened, adv} = this.state;
    const built = isLoginKnown ? this.state.built : [];
    return (
      <>
        <BuyerHome isBuyer={userType === 'BUYER'}>
          <View style={[s.flex1, s.bgc_bg]}>
            <View style={s.flex1}>
              {[...built].sort().map(at => (
                <View key={keyOf(this.props, at)} style={[s.fill, at !== index && {display: 'none'}]}>
                  <TabContent
                    name={pageNameOf(userType, at)}
                    index={at}
                    openTimeModal={this.openTimeModal}
                    opened={opened?.index === at && opened.userType === userType ? opened : undefined}
                    hold={page => {
                      this.tabs[at] = page;
                    }}
                  />
                </View>
              ))}
            </View>
            <ZqTabBar activeTab={index} goToPage={this.goToPage} toPublic={this.toPublic} />
            {built.length > 1 && <FloatingLayer ref={this.holdLayer} index={index} />}
          </View>
        </BuyerHome>
        {adv && (
          <LaunchAdvView
            data={adv}
            countdownTime={userType === 'BUYER' ? undefined : LAUNCH_SECONDS}
            closeAppLaunch={this.closeAppLaunch}
          />
        )}
      </>
    );
  }
}
export default connect(fromStore)(TabBarPage);

interface ContentProps {
  name: string;
  index: number;
  opened?: MainTabIndex;
  openTimeModal: () => void;
  hold: (page: TabPage | null) => void;
}
/**
 * One tab's page. It is drawn anew only when another page or another jump takes its place, and takes no other tab with it
 * when it breaks.
 */
class TabContent extends Component<ContentProps, {isBroken: boolean}> {
  state = {isBroken: false};
  static getDerivedStateFromError = () => ({isBroken: true});
  shouldComponentUpdate({name, opened}: ContentProps, {isBroken}: {isBroken: boolean}) {
    return name !== this.props.name || opened !== this.props.opened || isBroken !== this.state.isBroken;
  }
  render() {
    const {name, index, opened, openTimeModal, hold} = this.props;
    const Content = name && screenOf(name);
    if (!Content) return null;
    if (this.state.isBroken)
      return <LoadStateView promptText="页面出了点问题" callback={() => this.setState({isBroken: false})} />;
    // Without `Suspense` here React would hide all tabs while one of them loads, and end their listeners.
    return (
      <Suspense fallback={null}>
        <Content ref={hold} name={name} tabIndex={index} opened={opened} isHideBack="1" openTimeModal={openTimeModal} />
      </Suspense>
    );
  }
}
