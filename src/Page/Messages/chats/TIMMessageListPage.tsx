/*
 * Draws the message page: a strip of entries on top and the chats below. The chats are a web page
 * for a sub-account, a native view on iOS and a PagedList of the host's conversations elsewhere,
 * with a login prompt in place of the last two while the chat login is down. Events, logins and
 * cleared counts lead to `refresh`, which draws the entries again and calls `reload`; swipe
 * actions and a resume need just `reload`. `connect` keeps `isLoginIM` up to date, which decides
 * between the prompt and the chats.
 */
import {Settings, TriangleAlert} from 'lucide-react-native';
import {createRef, Suspense} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {ClearUnreadButton} from '../../../Component/ClearUnreadButton';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SwipeRow} from '../../../Component/SwipeRow';
import {TIMMessageListView} from '../../../Component/TIMMessageListView';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, isSubAccount, NKStoreInfo, ZqMessageCountData} from '../../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_LoginStatusListener,
  EventName_MessageCountChanged,
  EventName_OnResumeListener,
  EventName_SaaSStore_ClearUnreadMessage,
  emit,
} from '../../../host/events';
import type {ImConversation} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {haveLimit, needLogin, PushToPage, screenOf} from '../../../navigation';
import {getPublicImUrl} from '../../../navigation/chat';
import {getNKStoreInfo} from '../../../services/member';
import {GetMessageCount} from '../../../store/messageCounts';
import * as s from '../../../style';
import {isOn, keyValueNotNull} from '../../../util';
import type {MessagesRoutes} from '../routes';
import {ConversationRow} from './ConversationRow';
import {type MessageEntry, messageEntries} from './messageEntries';

interface State {
  isLoginIM: boolean;
  /**
   * Set from each answer of the PagedList; it decides whether the reminder to reply stands above
   * that list.
   */
  hasChats: boolean;
  /** Counts the changes of what the entries show. */
  turn: number;
}

/** Unread messages of the micro-store, feed and feedback as the servers number them. */
const ALL_TYPES = [5, 2, 3, 4];
const OPENS = 180;
/** The host knows one page only. */
const isLastPage = () => true;

/** Everything that wants something from the member: notices, feedback, chats. */
export default class TIMMessageListPage extends Page<
  MessagesRoutes['TIMMessageListPage'],
  State,
  {isHideBack?: string}
> {
  /**
   * `isLoginIM` starts as true so that the login prompt does not flash up before the host has
   * answered the first `connect`.
   */
  state: State = {isLoginIM: true, hasChats: false, turn: 0};
  /**
   * Empty while the prompt, the iOS view or the web page is shown, so every use has to allow for
   * null.
   */
  private list = createRef<PagedList<ImConversation>>();
  /**
   * The row that was swiped last, kept so that it can be closed when another one opens.
   */
  private opened?: SwipeRow;
  /**
   * True from the call to the host until its answer, so that two logins never run at once.
   */
  private isConnecting = false;

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, this.refresh);
    // Back from a chat, which is a screen of the phone: its last line has changed.
    this.listen(EventName_OnResumeListener, this.reload);
    // A change of the app's login can change the chat login, the counts and the entries, so all
    // are brought up to date, without messages to the member.
    this.listen(EventName_LoginStatusListener, () => {
      this.connect(true);
      this.refresh();
    });
    // The event names a tab, and the page asks for new counts if that is its own. An event without
    // an index matches just a page that has no `tabIndex`.
    this.listen(EventName_AppDataRefreshListener, ({index}: {index?: number} = {}) => {
      if (index === this.props.tabIndex) void GetMessageCount();
    });
    void GetMessageCount();
    this.connect(true);
    // The micro-store entry depends on NKStoreInfo, so the page is drawn again once the store's
    // data has been asked for. Nothing is asked while nobody is logged in.
    this.readAlways(() => AppIsLogin && getNKStoreInfo().then(this.refresh));
  }

  freshen = () => this.refresh();
  private refresh = () => {
    // Answers and events can arrive after the page has gone.
    if (this.gone) return;
    // Nothing reads `turn` when drawing. Counts, login and store data are globals that React does
    // not watch, so a changed state is what gets them drawn again.
    this.setState(({turn}) => ({turn: turn + 1}));
    this.reload();
  };
  /**
   * Reads the list at once and plans a second, later reading.
   */
  private reload = () => {
    void this.list.current?.reloadQuietly();
    this.lookAgain();
  };

  /**
   * Turns the host's plain list into the answer that PagedList expects from a server request.
   */
  private conversations = async () => {
    // The marker keeps a failed call apart from a host without getTimList: the first becomes a
    // failed answer, the second leaves undefined and counts as an empty list.
    const data = await NativeApi.getTimList?.(1).catch(() => 'failed' as const);
    const answer = {msg: '', status: '1', result: {}};
    return data === 'failed' ? {...answer, ok: false as const} : {...answer, ok: true as const, data: data ?? []};
  };
  /** The host still gathers new messages while it answers, so the list is read a second time. */
  private lookAgain = () => {
    // Drops the reading that is still planned, so several reloads in quick succession end in one
    // late reading instead of one each.
    this.forgetLook();
    this.forgetLook = this.after(1, () => void this.list.current?.reloadQuietly());
  };
  /**
   * Does nothing until the first `lookAgain` replaces it, so that method can call it without a
   * check.
   */
  private forgetLook = () => {};

  /**
   * Logs the member in to the chats, whose login can end before the app's. `isUnasked`: the member has not tapped, so a
   * failure only shows in the list.
   */
  private connect = (isUnasked = false) => {
    // A sub-account gets its chats as a web page and needs no login here.
    if (isSubAccount) return;
    // A second tap during a running login gets a message; a second unasked call ends silently.
    if (this.isConnecting) return isUnasked ? undefined : toast('尝试重新登录IM中，请勿重复操作。');
    this.isConnecting = true;
    NativeApi.autoLoginIM(answer => {
      // Released before the check for a gone page and whatever the answer says, otherwise a failed
      // login would block the next try.
      this.isConnecting = false;
      if (this.gone) return;
      const {status = '', msg = ''} = answer ?? {};
      // The host may answer with a status that isOn understands or with a plain true. A missing
      // answer counts as logged out.
      const isLoginIM = isOn(status) || (status as unknown) === true;
      // Counts are asked for when the login comes back after being down. At the first start the
      // state is already true, so this does not repeat the request of componentDidMount. It must
      // run before setState below.
      if (isLoginIM && !this.state.isLoginIM) void GetMessageCount();
      if (!isLoginIM && !isUnasked && msg) toast(msg);
      this.setState({isLoginIM});
    });
  };

  /** What a swiped row does, and what follows. */
  private act = (done: Promise<boolean>, success: string, counts: boolean) => {
    // A rejected promise is treated like an answer of false. The list is read again even after a
    // failure, so that it shows what the host really holds. `counts` is true where unread messages
    // may have gone, as with reading or deleting, and false for pinning.
    done
      .catch(() => false)
      .then(ok => {
        if (this.gone) return;
        toast(ok ? success : '操作失败');
        if (counts) void GetMessageCount();
        this.reload();
      });
  };
  private swiped = (row: SwipeRow) => {
    // At most one row stays open. The same row reporting again must not close itself.
    if (this.opened !== row) this.opened?.close();
    this.opened = row;
  };
  private drawConversation = (data: ImConversation) => {
    // The two ids are not interchangeable: marking as read takes the sender, pinning and deleting
    // take the conversation's id.
    const {sender, conversationID, isTop} = data;
    // A missing count becomes NaN, which is not above 0, so such a row offers no "标记已读".
    const isUnread = Number(data.unreadCount) > 0;
    return (
      <SwipeRow
        opens={OPENS}
        onOpen={this.swiped}
        actions={[
          ...(isUnread
            ? [
                {
                  text: '标记已读',
                  color: '#4E83FF',
                  onPress: () => this.act(NativeApi.markChatRead(sender), '标记成功', true),
                },
              ]
            : []),
          {
            text: isTop ? '取消置顶' : '置顶会话',
            color: '#F5A623',
            // Sends the opposite of the present state, and the message follows the state before
            // the tap.
            onPress: () =>
              this.act(NativeApi.setChatTop(conversationID, !isTop), isTop ? '取消成功' : '置顶成功', false),
          },
          {
            text: '删除会话',
            color: s.colorTheme,
            onPress: () => this.act(NativeApi.deleteChat(conversationID), '删除成功', true),
          },
        ]}
      >
        <ConversationRow data={data} style={isTop && {backgroundColor: '#FAFAFA'}} />
      </SwipeRow>
    );
  };

  /**
   * Runs along with the clear button in the bar and marks the chats as read one by one, since they
   * are kept by the host.
   */
  private readChats = async () => {
    // An iPhone draws its chats itself, and whoever works for a shop has none of his own.
    const chats = isSubAccount ? [] : await NativeApi.getTimList?.(1).catch(() => []);
    // Without getTimList there is no list at all, hence the fallback to an empty one.
    const unread = (chats ?? []).filter(({unreadCount}) => Number(unreadCount) > 0);
    // Each call catches its own failure, so one chat that cannot be marked neither stops the
    // others nor holds back the event below.
    await Promise.all(unread.map(({sender}) => NativeApi.markChatRead(sender).catch(() => false)));
    emit(EventName_SaaSStore_ClearUnreadMessage);
  };

  private drawEntry = ({type, title, image, count, open}: MessageEntry) => {
    // Absent or non-numeric counts become 0.
    const number = Number(count) || 0;
    // Wider numbers start further left so that the badge stays at the picture's corner: with 44
    // points, a count up to 10 starts at 28.6, one up to 99 at 26.4 and a larger one at 22.
    const left = ENTRY_PICTURE * (number > 99 ? 0.5 : number > 10 ? 0.6 : 0.65);
    return (
      <Touch key={type} onPress={() => needLogin() && open()} style={styles.entry}>
        <View>
          <Image source={{uri: image}} style={styles.picture} />
          {BadgeView(number, {position: 'absolute', top: -4, left})}
        </View>
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_10, s.c_3]}>
          {title}
        </Text>
      </Touch>
    );
  };

  /**
   * The sub-account has to be checked first: `connect` does nothing for it, so its `isLoginIM`
   * says nothing about its chats.
   */
  private chats() {
    if (isSubAccount) return this.webChats();
    // The button logs in with messages, as the member asked for it; the view's own refresh does so
    // quietly.
    if (!this.state.isLoginIM)
      return (
        <LoadStateView
          promptText="系统检测到您的IM账号已下线，请点击重新登录"
          btnText="登录IM"
          callback={() => needLogin() && this.connect()}
          refresh={() => this.connect(true)}
        />
      );
    // The iOS view reports no rows to this page, so there the reminder stands without regard to
    // `hasChats`.
    return (
      <>
        {(s.isIOS() || this.state.hasChats) && (
          <View style={styles.warning}>
            <TriangleAlert size={14} color={s.colorWarn} />
            <Text style={[s.flex1, s.fs_12, {color: s.colorWarn}]}>
              请及时回复咨询信息，未及时回复将影响您的信用分！
            </Text>
          </View>
        )}
        {s.isIOS() ? (
          <TIMMessageListView source="0" style={s.flex1} />
        ) : (
          <PagedList
            ref={this.list}
            silent
            load={this.conversations}
            endsWith={isLastPage}
            keyOf={({conversationID}) => conversationID}
            renderRow={this.drawConversation}
            onPull={this.lookAgain}
            onAnswer={this.answered}
            emptyText="暂无消息内容"
            renderEnd={this.drawEnd}
          />
        )}
      </>
    );
  }
  private answered = ({rows}: {rows: readonly ImConversation[]}) => this.setState({hasChats: rows.length > 0});
  private drawEnd = () => {
    // Short lists get no closing line: 5 rows show none, 6 do. The rows are read from the list
    // itself, which may not be mounted yet.
    const {length} = this.list.current?.loader.rows ?? [];
    return length > 5 ? <Text style={styles.end}>没有更多数据了</Text> : null;
  };

  /** A sub-account has no chat of its own on the phone. */
  private webChats() {
    // Both the right to use chats and a registered web screen are needed; if either is missing,
    // the notice takes its place. Suspense covers the time in which the screen is still loading.
    const WebPage = screenOf('WebViewPage');
    if (!haveLimit('im_msg') || !WebPage)
      return <LoadStateView promptText={'您没有此功能的操作权限\n请联系主账号设置后重新登录'} hideBtn />;
    return (
      <Suspense fallback={<LoadStateView isLoading />}>
        <WebPage url={getPublicImUrl()} type={WebViewType.Type_HideAll} />
      </Suspense>
    );
  }

  /**
   * The settings open just when the host reports a chat login.
   */
  private tools = () => (
    <View style={[s.flexRow, s.aCenter]}>
      <ClearUnreadButton
        count={ZqMessageCountData?.total_unread}
        types={ALL_TYPES}
        also={this.readChats}
        onCleared={this.refresh}
      />
      <Touch
        onPress={() => NativeApi.getLoginfo(loggedIn => loggedIn && PushToPage('ChatSettingPage'))}
        style={[s.center, s.minH, {minWidth: 52, marginRight: 6}]}
      >
        <Settings size={18} color={s.color6} />
        <Text style={[s.fs_11, s.c_6, {marginTop: 2}]}>消息设置</Text>
      </Touch>
    </View>
  );

  render() {
    // A given `isHideBack` prop wins over the route parameter, so the same page can serve as a tab
    // or be opened on its own.
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="消息"
          hideLeftTouch={isOn(this.props.isHideBack ?? this.params.isHideBack)}
          rightContent={this.tools}
        />
        <View style={s.bgc_w}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.entries}>
            {messageEntries(AppIsLogin && keyValueNotNull(NKStoreInfo)).map(this.drawEntry)}
          </ScrollView>
        </View>
        {this.chats()}
      </View>
    );
  }
}

/**
 * Shared by the picture's style and the badge position in `drawEntry`, so both change together.
 */
const ENTRY_PICTURE = 44;
/**
 * An entry is at least 60 wide. At a screen width of 375 the formula gives exactly 60, at 430 it
 * gives 70; what does not fit is reached by scrolling.
 */
const styles = StyleSheet.create({
  entries: {...s.around, flexGrow: 1, paddingHorizontal: 8},
  entry: {...s.center, gap: 8, width: Math.max(60, (s.SCREEN_WIDTH - 45) / 5.5), height: 108},
  picture: {width: ENTRY_PICTURE, height: ENTRY_PICTURE},
  warning: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 6,
    paddingHorizontal: 15,
    paddingVertical: 6,
    minHeight: 34,
    backgroundColor: '#FFF3E8',
  },
  end: {...s.fs_12, ...s.c_9, ...s.ta_c, paddingVertical: 16},
});
