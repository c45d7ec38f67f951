/*
 * Puts together the member's academy page: a header that scrolls away, four shortcuts, the tabs of
 * uploaded lessons, and above them a fading bar, an upload button and the side menu. The profile
 * comes from the store, while the chosen tab, the unread count and the failure flag are local
 * state. Events and returning pages mostly lead to `reload`, which reads the profile and the count
 * and refreshes the list in view. The lists, bar, button and menu are driven through refs.
 */
import {Bookmark, BookOpen, Crown, type LucideIcon, Menu, ReceiptText} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {AddLessonFloatButton} from '../../../Component/academy/AddLessonFloatButton';
import {FadingBar} from '../../../Component/FadingBar';
import {NestedScrollView, NestedScrollViewHeader} from '../../../Component/NestedScrollView';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {
  EventName_ChangeHyIdentityListener,
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_ReceivePush,
} from '../../../host/events';
import {hy_static_oss_url} from '../../../host/settings';
import {needLogin, PushToPage, type RouteName} from '../../../navigation';
import {floristGate} from '../../../services/academy';
import {type RootState, store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';
import {EventName_AcademyTabShown} from '../events';
import {organisationNews} from '../organisation/centre/news';
import {HyUploadedLessonList} from '../teaching/HyUploadedLessonList';
import {lessonTabs} from '../teaching/ZurIvMyLessonManager';
import {HyAcademyMenu} from './HyAcademyMenu';
import {HyMineHeader} from './HyMineHeader';
import {MessagesMark} from './MessagesMark';

/**
 * The route is both the target and the React key, so it may appear only once. Each way asks for
 * the login first.
 */
const ways: [title: string, Icon: LucideIcon, route: RouteName][] = [
  ['我的订单', ReceiptText, 'ZurIvMyOrderPage'],
  ['我的收藏', Bookmark, 'ZurIvMyCollectPage'],
  ['我的动态', BookOpen, 'ZurIvMyFindPage'],
  ['会员课程', Crown, 'ZurIvVipLessonPage'],
];

/**
 * Supplies the `data` prop. `readMember` doesn't set the profile itself: it dispatches, and the
 * page is drawn again when the store changes.
 */
const fromStore = ({hyUser}: RootState) => ({data: hyUser.memberInfo});

interface State {
  /**
   * The open tab; it also picks the list to refresh and decides whether the upload button shows.
   */
  index: number;
  /**
   * The sum over all kinds of notices, not the count of one tab.
   */
  unread: number;
  /** Nothing is known of the member: it could not be read. */
  hasFailed: boolean;
}

/** The academy's page of a learner or florist: who it is, its lessons, and the way to all that is its own. */
class MineView extends Page<object, State, ReturnType<typeof fromStore>> {
  state: State = {index: 0, unread: 0, hasFailed: false};
  /**
   * One ref for each tab, in the order of `lessonTabs`. A list that isn't mounted has null here,
   * so calls go through `?.`.
   */
  private lists = lessonTabs.map(() => createRef<HyUploadedLessonList>());
  private bar = createRef<FadingBar>();
  private menu = createRef<HyAcademyMenu>();
  private button = createRef<AddLessonFloatButton>();

  componentDidMount() {
    // A login, a logout or a push can change everything, so these reload the whole page; the two
    // events after them touch only the list or only the profile.
    for (const event of [EventName_LoginStatusListener, EventName_ReceivePush]) this.listen(event, this.reload);
    this.listen(EventName_ChangeHyIdentityListener, this.refreshList);
    this.listen(EventName_MemberChangedSomething, this.readMember);
    // The event names the page that came into view, and the others are ignored.
    this.listen(EventName_AcademyTabShown, page => page === 'HyMineView' && this.reload());
    this.reload();
    this.readAlways(() => organisationNews(this));
  }

  private reload = () => {
    // Stands before the login check so that the button also disappears after a logout.
    this.turnButton();
    // A visitor has no notices: the mark is cleared and nothing is asked of the server.
    if (!AppIsLogin) return this.setState({unread: 0});
    void this.readMember();
    void this.readUnread();
    this.refreshList();
  };
  private readMember = async () => {
    // Needed although `reload` checks too, because an event and the retry link call this directly.
    if (!AppIsLogin) return;
    await this.latest('member', store.dispatch(getHyUserInfo()));
    // Success is judged by what the store holds after the read. If a profile is there, no retry is
    // offered, even when this very read has failed.
    this.setState({hasFailed: !keyValueNotNull(this.props.data)});
  };
  private readUnread = async () => {
    const {ok, data} = await this.latest('unread', ask('hy_zuriv_unread_notice_count', {}, {waits: true}));
    // A failed read keeps the old number; a good one without a usable `count` gives 0.
    if (ok) this.setState({unread: Number(data?.count) || 0});
  };
  /**
   * Refreshes only the tab in view. The others get their turn in `change`, when they are opened.
   */
  private refreshList = () => void this.lists[this.state.index]!.current?._refresh();

  /**
   * Picks the method by name: on the first tab with a login it is `_show`, on the second tab or
   * for a visitor `_hide`. Without a mounted button the whole call is skipped.
   */
  private turnButton = () => this.button.current?.[this.state.index === 0 && AppIsLogin ? '_show' : '_hide']();
  private change = (index: number) =>
    this.setState({index}, () => {
      // Runs in the callback of `setState`, because both steps read `state.index` and would
      // otherwise still work on the tab just left.
      this.turnButton();
      this.refreshList();
    });

  /** Uploads a lesson, or leads to what a florist still lacks. */
  private upload = async () => {
    // The upload page opens only if the gate resolves to true. The gate gets `reload` as well, so
    // the page can catch up with what is changed on the way.
    if (await floristGate({confirm: this.confirm, callback: this.reload}))
      PushToPage('ZurIvLessonUpLoadPage', {callback: this.reload});
  };
  /**
   * Shared by the header's certification line, the lists and the floating button, so all of them
   * pass the same gate.
   */
  private toUpload = () => void this.upload();
  private toMessages = () => {
    // Coming back from the messages can change only the unread count here, so just that is read
    // again.
    if (needLogin()) PushToPage('ZurIvMessagePage', {callback: () => void this.readUnread()});
  };

  private drawList = (index: number) => (
    <HyUploadedLessonList ref={this.lists[index]} type={lessonTabs[index]!.type} toUploadLesson={this.toUpload} />
  );

  /**
   * Header and tabs lie in one nested scroll view. Its offset goes straight to the bar's ref and
   * not into the state, so scrolling doesn't draw the whole page again. The back button is hidden
   * when the page has a `tabIndex` or was given no route key.
   */
  render() {
    const {data} = this.props;
    const {index, unread, hasFailed} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NestedScrollView>
          <NestedScrollViewHeader
            stickyHeight={s.NavBarHeight}
            onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          >
            <Image source={{uri: `${hy_static_oss_url}hy_userCenter_bg.png`}} style={styles.ground} />
            <HyMineHeader
              data={data}
              retry={hasFailed ? this.readMember : undefined}
              toAuth={this.toUpload}
              callback={this.reload}
            />
            <View style={[s.flexRow, s.bgc_w, styles.ways]}>
              {ways.map(([title, Icon, route]) => (
                <Touch
                  key={route}
                  onPress={() => needLogin() && PushToPage(route)}
                  style={[s.flex1, s.aCenter, {gap: 6}]}
                >
                  <Icon size={22} color={this.theme.color} strokeWidth={1.8} />
                  <Text style={[s.fs_12, s.c_6]}>{title}</Text>
                </Touch>
              ))}
            </View>
          </NestedScrollViewHeader>
          <TabPages
            lazy
            titles={lessonTabs.map(({title}) => title)}
            index={index}
            onChange={this.change}
            renderPage={this.drawList}
          />
        </NestedScrollView>
        <FadingBar
          ref={this.bar}
          isLight
          hideBack={this.props.tabIndex !== undefined || !this.props.route?.key}
          title="我的学院"
          ground={this.theme.color}
        >
          {() => (
            <View style={[s.flexRow, styles.icons]}>
              <MessagesMark unread={unread} onPress={this.toMessages} />
              <Touch label="菜单" onPress={() => void this.menu.current?._show()} style={[s.center, styles.icon]}>
                <Menu size={22} color={s.colorW} />
              </Touch>
            </View>
          )}
        </FadingBar>
        <AddLessonFloatButton ref={this.button} toUploadLesson={this.toUpload} />
        <HyAcademyMenu ref={this.menu} data={data} callback={this.reload} />
      </View>
    );
  }
}
/**
 * MineView relies on `data` from the store, so only the connected class is exported, under its
 * name and as the default.
 */
export const HyMineView = connect(fromStore)(MineView);
export default HyMineView;

/**
 * `ground` fills the header and is drawn first there, which keeps it behind the texts and
 * shortcuts.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, top: 0, right: 0, bottom: 0},
  ways: {margin: 12, marginTop: 0, paddingVertical: 12, borderRadius: 10},
  icons: {position: 'absolute', right: 4, bottom: 0},
  icon: {width: 44, height: 44},
});
