/*
 * Shows one member's header with its counts, and three tabs of posts beneath it. `info` holds what
 * the server said about the member; the posts belong to the MemberPostList of each tab, reached
 * through `lists`. Events from other screens lead either to `reload`, which reads the header
 * alone, or to `readAgain`, which then refreshes the open list as well. Following goes through
 * PostActions, which expects a post, so `author` presents the member as one and `patch` copies the
 * result back into `info`.
 */
import {Flower2, MessageCircle} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {behindHud} from '../../api/waiting';
import {showPictures} from '../../Component/ImagePagerModal';
import {FailedArea} from '../../Component/LoadStateView';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {TabPages} from '../../Component/TabPages';
import {Tabs} from '../../Component/Tabs';
import {Touch} from '../../Component/Touch';
import {AppLoginInfo} from '../../globals';
import {EventName_LoginStatusListener, emit, hsqTabIndex, hsqTabIndex1, textdelitem} from '../../host/events';
import {imageUrl, zq_image_default_avatar_url} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {PushToPage} from '../../navigation';
import {chatWithData} from '../../navigation/chat';
import * as s from '../../style';
import {figureIn} from '../../util';
import type {CircleMemberInfo} from './api';
import {MemberPostList} from './member/MemberPostList';
import {MicroStoreEntry} from './member/MicroStoreEntry';
import {PraiseModal} from './member/PraiseModal';
import {EventName_PostsChanged, NewDelDynamic} from './posts/events';
import {FollowButton} from './posts/FollowButton';
import {PostActions} from './posts/PostActions';
import {type CirclePost, isFollowed, isSame, number, type PostChange} from './posts/post';
import type {FeedRoutes} from './routes';

/**
 * `info` has three stages: undefined while the first read runs, null when that read failed, and an
 * object once there was an answer. `render` tells them apart to show bare tabs, a retry or the
 * posts.
 */
interface State {
  /** `null`: it could not be read. */
  info?: CircleMemberInfo | null;
  /**
   * The open tab, which is also the index into `types` and `lists`.
   */
  index: number;
}
/** What the list of each tab is to show. */
const types = [2, 0, 1];

/** One member in the feed: who it is, and what it wrote, liked and keeps. */
export default class NewDynamicUserPage extends Page<FeedRoutes['NewDynamicUserPage'], State> {
  /**
   * Kept as a string, for the requests and for the comparison with the member who is logged in.
   */
  private member_id = String(this.params.member_id ?? '');
  state: State = {index: 0};
  /**
   * Filled by the refs in `drawPage`. A slot is empty until its tab has been drawn, and null after
   * its list has gone.
   */
  private lists: (MemberPostList | null)[] = [];
  private actions = createRef<PostActions>();

  componentDidMount() {
    void this.load();
    // Another login can change whether the member is followed, and whether this is the member's
    // own page.
    this.listen(EventName_LoginStatusListener, this.reload);
    this.listen(NewDelDynamic, this.readAgain);
    // In the open list a post stays where it is, so that a like can be taken back.
    this.listen(EventName_PostsChanged, () => (this.isInFront() ? this.reload() : this.readAgain()));
    // Concerns the open list alone; the counts in the header are not read again.
    this.listen(textdelitem, () => this.current?._refreshList());
    // Answers another screen's question for the open tab. The index goes out when the question was
    // 1, and -1 otherwise.
    this.listen(hsqTabIndex1, asked => emit(hsqTabIndex, asked === 1 ? this.state.index : -1));
  }

  /**
   * Worked out at each use, because the login can change while the page is open.
   */
  private get isSelf() {
    return isSame(AppLoginInfo?.member_id, this.member_id);
  }
  /**
   * Undefined or null for a tab that has no list yet, so callers use `?.`.
   */
  private get current() {
    return this.lists[this.state.index];
  }

  /**
   * The result tells `readAgain` whether to go on to the list; after a failed read the posts are
   * left as they are.
   */
  private load = async (): Promise<boolean> => {
    const {ok, data, msg} = await this.latest('info', ask('circle_new/my_circle_new', {member_id: this.member_id}));
    if (ok) this.setState({info: data ?? {}});
    else {
      // The default applies to undefined alone. A first failure turns undefined into null and
      // brings up the retry, while a failed refresh keeps the member already on screen and shows
      // just the toast.
      this.setState(({info = null}) => ({info}));
      toast(msg || '获取失败');
    }
    return ok;
  };
  /**
   * Fit to be passed as a callback, as it returns nothing and drops any arguments.
   */
  private reload = () => void this.load();
  /** With the posts. Some changes are told by two events. */
  private readAgain = this.gathered(() => void this.load().then(ok => ok && this.current?._refreshList()));

  /** The member of this page as the author of a post, which is what `PostActions` works with. */
  private get author(): CirclePost {
    // The same number has two names: follow_bcount for a member and follow_count in a post.
    // `patch` and `followed` translate it as well, so a new field has to be added in all three.
    const {member_name, is_follow, follow_bcount} = this.state.info ?? {};
    return {member_id: this.member_id, member_name, is_follow, follow_count: follow_bcount};
  }
  private patch = (change: PostChange) => {
    // The change sees the member as a post. With follow_bcount at 120 it gets follow_count 120,
    // and if it returns 121, that is stored as follow_bcount 121. When it returns nothing, the
    // state is left alone.
    const next = change(this.author);
    if (next)
      this.setState(({info}) => ({
        info: info && {...info, is_follow: next.is_follow, follow_bcount: next.follow_count},
      }));
  };
  private followed = (_kind: string, _: CirclePost, on: boolean) => {
    // Tells the screen that opened this page, such as a post whose follow button has to match.
    this.call('isFollow', on);
    // The callback runs once the pending state updates are in, so the event carries the new follow
    // state and count. This page listens to NewDelDynamic itself, so following also sets off
    // `readAgain`.
    this.setState(null, () => {
      const {info} = this.state;
      const data = {...info, follow_count: info?.follow_bcount};
      emit(NewDelDynamic, {type: on ? 'follow_add' : 'follow_cancel', data});
    });
  };

  private chat = () =>
    NativeApi.getLoginfo(async loggedIn => {
      if (!loggedIn || this.gone) return;
      // The button is hidden on the member's own page, but the login may have happened just now,
      // and as this very member. So the test comes after it.
      if (isSame(this.member_id, AppLoginInfo?.member_id)) return toast('不能跟自己聊天');
      const {member_id = '', member_name = '', avatar} = this.state.info ?? {};
      // The chat opens only if this request succeeds.
      const {ok} = await behindHud(ask('store/create_store', {member_id: String(member_id), member_name, avatar}));
      // The page may have been left during the request, and a chat should not open over another
      // screen then.
      if (ok && !this.gone) chatWithData(member_id, member_name);
    });
  private order = () => {
    // Picks the shop's fields alone, so the order page does not receive the member's counts and
    // follow state.
    const {store_id, store_name, member_id, store_address, store_mobile} = this.state.info ?? {};
    PushToPage('PlaceOrderPage', {
      storeData: {store_id, store_name, member_id, store_address, store_mobile},
      releaseOrderModel: 1,
    });
  };
  private openPicture = () => {
    const {info} = this.state;
    // Someone else's picture opens in the viewer; the member's own leads to the shop page instead.
    if (!this.isSelf) return showPictures([{url: info?.member_avatar ?? ''}]);
    NativeApi.getLoginfo((loggedIn, login) => {
      // Type 1 goes with a login that has a shop, type 2 with one that has none. The `in` test is
      // needed because not every form of `login` has a store_id.
      if (loggedIn) PushToPage('OpenShopPage', {type: login && 'store_id' in login && login.store_id ? 1 : 2});
    });
  };
  /**
   * 1 lists whom the member follows and 2 lists the followers. Either list can change the counts,
   * so it gets `reload` as its callback.
   */
  private openFollows = (type: 1 | 2) =>
    PushToPage('CircleFollowListPage', {
      title: type === 1 ? '关注' : '粉丝',
      type,
      member_id: this.member_id,
      callback: this.reload,
    });

  /**
   * The refresh waits for the new index to be in the state, since `current` depends on it; called
   * earlier, it would refresh the tab being left.
   */
  private choose = (index: number) => this.setState({index}, () => this.current?._refreshList());
  /**
   * The ref is a new function at each drawing, so React first empties the slot with null and then
   * fills it again. Code that runs after the update finds the list in place.
   */
  private drawPage = (index: number) => (
    <MemberPostList
      ref={list => {
        this.lists[index] = list;
      }}
      type={types[index]}
      member_id={this.member_id}
    />
  );

  private header() {
    const {isSelf} = this;
    // The header is drawn before anything is known. The follow, chat and order buttons wait for a
    // member_id, so they cannot act on an empty member.
    const info = this.state.info ?? {};
    // An unknown count shows as -- and a count of zero as 0, so that loading is not mistaken for
    // nobody.
    const fact = (name: string, count: unknown, onPress: () => void) => (
      <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 32}]}>
        <Text style={[s.fs_15, s.fw_b, s.c_w]}>{count === undefined ? '--' : number(count)}</Text>
        <Text style={[s.fs_12, s.c_w]}>{name}</Text>
      </Touch>
    );
    return (
      <View style={[styles.header, {height: isSelf ? OWN_HEADER : HEADER}]}>
        <View style={[s.flexRow, s.aCenter, s.gap_12]}>
          <Touch label="头像" onPress={this.openPicture} style={styles.backing}>
            <PlaceholderImage url={info.member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
          </Touch>
          <View style={s.flex1}>
            <Text numberOfLines={1} style={[s.fs_18, s.fw_b, s.c_w]}>
              {info.member_name}
            </Text>
            {!!info.store_name && (
              <Text numberOfLines={1} style={[s.fs_13, s.c_w, {marginTop: 4}]}>
                {info.store_name}
              </Text>
            )}
          </View>
          {!isSelf && !!info.member_id && (
            <FollowButton on={isFollowed(info)} onPress={() => void this.actions.current?.follow(this.author)} />
          )}
        </View>
        <View style={[s.flexRow, s.aCenter, {gap: 20}]}>
          {fact('关注', info.concerns_count, () => this.openFollows(1))}
          {fact('粉丝', info.follow_bcount, () => this.openFollows(2))}
          {fact('获赞', info.praised_count, () => {
            // While the header still shows --, there is no number for the dialog to tell.
            if (info.praised_count === undefined) return;
            void this.dialog(PraiseModal, {name: info.member_name ?? '', count: number(info.praised_count)});
          })}
        </View>
        {!isSelf && !!info.member_id && (
          <View style={[s.flexRow, s.gap_12]}>
            <Touch onPress={this.chat} style={styles.way}>
              <MessageCircle size={16} color={s.colorW} />
              <Text style={[s.fs_14, s.c_w]}>聊一聊</Text>
            </Touch>
            {!!info.store_id && (
              <Touch onPress={this.order} style={[styles.way, s.bgc_w]}>
                <Flower2 size={16} color={s.colorTheme} />
                <Text style={[s.fs_14, s.fw_m, s.c_t]}>向TA下单</Text>
              </Touch>
            )}
          </View>
        )}
      </View>
    );
  }

  render() {
    const {info, index} = this.state;
    // The member's own page has no row of buttons, so its header is lower.
    const height = s.NavBarHeight + (this.isSelf ? OWN_HEADER : HEADER);
    // Their order has to match `types`: the first tab asks its list for type 2, the second for
    // type 0 and the third for type 1.
    const titles = [
      `动态 ${figureIn(info, ({theme_count = 0}) => theme_count)}`,
      `赞过 ${figureIn(info, ({my_praise_count = 0}) => my_praise_count)}`,
      `收藏 ${figureIn(info, ({my_favorites_count = 0}) => my_favorites_count)}`,
    ];
    // Made once for two places: as the bar of the pages when the member is known, and alone before
    // that. A tab chosen early is remembered in `index` and is the one open when the pages appear.
    const tabs = (
      <Tabs
        isEven
        tabs={titles}
        index={index}
        onChange={this.choose}
        textColor={s.color3}
        style={[s.bgc_w, s.border_b]}
      />
    );
    // The picture and its dark layer are absolute and come first, so the bar and the header are
    // painted over them. The layer keeps the white text readable on a bright picture.
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Image source={{uri: imageUrl('zq_dynamic/user_background_image.jpg')}} style={[styles.background, {height}]} />
        <View style={[styles.background, {height, backgroundColor: 'rgba(0,0,0,0.35)'}]} />
        <NavBar backgroundColor="transparent" lineColor="transparent" LeftImageAttr={{tintColor: s.colorW}} />
        {this.header()}
        {info ? (
          <TabPages lazy titles={titles} index={index} onChange={this.choose} renderPage={this.drawPage} bar={tabs} />
        ) : (
          <>
            {tabs}
            {info === null && <FailedArea words="" retry={this.reload} />}
          </>
        )}
        <MicroStoreEntry member_id={this.member_id} />
        <PostActions ref={this.actions} isTalkative patch={this.patch} onDone={this.followed} />
      </View>
    );
  }
}

/**
 * The two heights differ by 54, which is the row of buttons: 44 for the buttons and 10 for the gap
 * above them. Changing either in the styles means changing this too, because the background is
 * sized from the same numbers.
 */
const HEADER = 176;
const OWN_HEADER = 122;
const styles = StyleSheet.create({
  background: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH},
  header: {gap: 10, paddingHorizontal: 15},
  backing: {padding: 2, borderRadius: 10, backgroundColor: '#EEEEEE'},
  avatar: {width: 60, height: 60, borderRadius: 8},
  way: {
    ...s.flexRow,
    ...s.center,
    ...s.flex1,
    gap: 6,
    minHeight: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: s.colorW,
  },
});
