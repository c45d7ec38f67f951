import {Component, createRef, Suspense} from 'react';
import {StatusBar, View} from 'react-native';
import {connect} from 'react-redux';
import Page from '../../Component/Page';
import {ZQTabBarIndex, zqTabIcon} from '../../globals';
import {watchBackKey} from '../../host/backKey';
import {
  Event_ToMainPage,
  EventName_APP_PUSH,
  EventName_AppDataRefreshListener,
  EventName_AppReviewVersionListener,
  EventName_LoginStatusListener,
  EventName_MessageCountListener,
  emit,
} from '../../host/events';
import {NativeApi} from '../../host/NativeApi';
import type {JumpData, MainTabIndex} from '../../model/jump';
import type {LoginInfo} from '../../model/login';
import type {UserType} from '../../model/userType';
import {PushToPage, ResetRoot} from '../../navigation';
import {screenOf} from '../../navigation/stack';
import {toPage} from '../../navigation/toPage';
import {type RootState, store} from '../../store';
import {GetMessageCount, recountChats} from '../../store/messageCounts';
import {changeUserType, updateIsReview} from '../../store/zqData';
import {bgc_bg, fill, flex1, isIOS, TabBarHeight} from '../../style';
import {BuyerHome} from './BuyerHome';
import {NewcomerFloatBar} from './NewcomerFloatBar';
import {ZqTabBar} from './ZqTabBar';

/** What a main tab may be asked by its container; each page has what it needs of it. */
interface TabPage {
  _refreshOrderList?: () => void;
}
type TabNames = readonly [home: string, work: string, messages: string, mine: string];
const shopHome = 'ZqHomePage';
const mine = 'NewUserCenterPage';
/** Home, work, messages and user centre; '' where the bar handles the button itself. */
const pages: Record<UserType, TabNames> = {
  OLDER: ['HomePage', 'WaitReceiveOrdersTabPage', '', 'UserCenterPage'],
  RECEIVE: [shopHome, 'WaitReceiveOrdersTabPage', '', mine],
  RELEASE: [shopHome, 'ReleaseOrderMainPage', '', mine],
  SUPPLIER: [shopHome, 'HcSOrderManagePage', 'TIMMessageListPage', mine],
  HYTEACHER: [shopHome, 'ZurIvMyLessonManager', 'TIMMessageListPage', mine],
  HYORG: [shopHome, 'ZurIvLessonManagerPage', 'TIMMessageListPage', mine],
  BUYER: [shopHome, 'WaitReceiveOrdersTabPage', '', mine],
};
const pageNameOf = (userType: UserType, index: number) => {
  const [home, work, messages, centre] = pages[userType];
  return [home, work, '', messages, centre][index] ?? '';
};

interface State {
  /** The tab on show. */
  index: number;
  /** Tabs whose pages exist already; the others follow once the first one stands. */
  mounted: number;
  /** What the last jump to a tab wants to see there. */
  opened?: MainTabIndex;
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({
  userType: zqData.userType,
  isReview: zqData.isReview,
  loginState: zqData.loginState,
});

/** The five main tabs of the member's user type, and what floats above them. */
class TabBarPage extends Page<object, State, Props> {
  state: State = {index: 0, mounted: 1};
  private newcomer = createRef<NewcomerFloatBar>();
  private tabs: (TabPage | null)[] = [];

  componentDidMount() {
    ZQTabBarIndex.current = 0;
    this.listen(Event_ToMainPage, this.toMainPage);
    this.listen(EventName_APP_PUSH, (jump: JumpData) => void toPage(jump));
    this.listen(EventName_MessageCountListener, () => this.after(0.5, () => void recountChats()));
    this.listen(EventName_LoginStatusListener, this.loginChanged);
    if (isIOS()) this.listen(EventName_AppReviewVersionListener, this.reviewChanged);
    else this.holdBackKey();
    this.after(0.4, () => this.setState({mounted: zqTabIcon.length}));
    this.loginChanged();
  }

  private holdBackKey() {
    const stop = watchBackKey(() => {
      if (!this.isInFront()) return false;
      NativeApi.back();
      return true;
    });
    this.atEnd(stop);
  }

  private loginChanged = () => {
    void GetMessageCount();
    NativeApi.getLoginState((loggedIn, record) => this.checkNewcomer(loggedIn ? record : null));
  };

  /** A member without a shop is offered the new members' zone. */
  private checkNewcomer(record: LoginInfo | null) {
    const isNew = !!record && !(Number(record.store_id) > 0) && !(Number(record.account_id) > 0);
    if (isNew) this.newcomer.current?._show();
    else this.newcomer.current?._hide();
  }

  private reviewChanged = ({is_view}: {is_view?: string}) => {
    const inReview = String(is_view) === '1';
    if (inReview === this.props.isReview) return;
    store.dispatch(updateIsReview(inReview));
    if (!inReview) return;
    ResetRoot('TabBarPage');
    store.dispatch(changeUserType('OLDER'));
  };

  private toMainPage = (opened: MainTabIndex) => {
    if (opened.userType) store.dispatch(changeUserType(opened.userType as UserType));
    this.setState({opened: {...opened}});
    this.goToPage(opened.index);
  };

  private goToPage = (index = 0) => {
    const {userType} = this.props;
    const before = ZQTabBarIndex.current;
    if (index === before) return;
    if (userType === 'HYTEACHER' && (index === 0 || before === 0))
      StatusBar.setBarStyle(index === 0 ? 'light-content' : 'dark-content');
    ZQTabBarIndex.current = index;
    this.setState(({mounted}) => ({index, mounted: Math.max(mounted, zqTabIcon.length)}));
    emit(EventName_AppDataRefreshListener, {index});
    if ([0, 1, 4].includes(index)) void GetMessageCount();
    if (userType === 'RELEASE' && index === 1) this.tabs[1]?._refreshOrderList?.();
  };

  private toPublic = () => {};

  render() {
    const {userType} = this.props;
    const {index, mounted, opened} = this.state;
    return (
      <BuyerHome isBuyer={userType === 'BUYER'}>
        <View style={[flex1, bgc_bg]}>
          <View style={flex1}>
            {zqTabIcon.slice(0, mounted).map((_, at) => (
              <View key={`${at}${pageNameOf(userType, at)}`} style={[fill, at !== index && {display: 'none'}]}>
                <TabContent
                  name={pageNameOf(userType, at)}
                  index={at}
                  opened={opened?.index === at ? opened : undefined}
                  hold={page => {
                    this.tabs[at] = page;
                  }}
                />
              </View>
            ))}
          </View>
          <ZqTabBar activeTab={index} goToPage={this.goToPage} toPublic={this.toPublic} />
          <NewcomerFloatBar
            ref={this.newcomer}
            marginBottom={TabBarHeight + 300}
            callback={() => PushToPage('NewUserZonePage')}
          />
        </View>
      </BuyerHome>
    );
  }
}
export default connect(fromStore)(TabBarPage);

interface ContentProps {
  name: string;
  index: number;
  opened?: MainTabIndex;
  hold: (page: TabPage | null) => void;
}
/** One tab's page. It is drawn anew only when another page or another jump takes its place. */
class TabContent extends Component<ContentProps> {
  shouldComponentUpdate({name, opened}: ContentProps) {
    return name !== this.props.name || opened !== this.props.opened;
  }
  render() {
    const {name, index, opened, hold} = this.props;
    const Content = name && screenOf(name);
    if (!Content) return null;
    return (
      <Suspense fallback={null}>
        <Content ref={hold} name={name} tabIndex={index} opened={opened} isHideBack="1" />
      </Suspense>
    );
  }
}
