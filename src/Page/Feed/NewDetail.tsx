/*
 * Shows one post with its pictures or video, its author, its likes and its comments, and a bar to
 * answer it. `load` decides which of three screens `render` draws: the post, a notice that it is
 * gone, or a retry when no server answered. Liking, keeping, following and commenting run in
 * PostActions, which hands changes back through `patch` and then reports through `announce`, so
 * that the lists behind this page can follow. The theme_id from the route is fixed for the life of
 * the page and is used for loading, deleting, reporting and matching pushes.
 */
import {Ellipsis, Heart, MessageCircle, Pencil, Star} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {behindHud} from '../../api/waiting';
import {Carousel} from '../../Component/Carousel';
import {FormFrame} from '../../Component/forms';
import {showPictures} from '../../Component/ImagePagerModal';
import {FailedArea} from '../../Component/LoadStateView';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {namesOne} from '../../Component/RecordPage';
import {TextInput} from '../../Component/TextInput';
import {Touch} from '../../Component/Touch';
import {VideoPlayerView} from '../../Component/VideoPlayerView';
import {AppIsLogin} from '../../globals';
import {
  EventName_DynamicDetailDelete,
  EventName_LoginStatusListener,
  EventName_ReceivePush,
  emit,
} from '../../host/events';
import {imageUrl, zq_image_default_avatar_url} from '../../host/images';
import {needLogin, PushToPage} from '../../navigation';
import {GetMessageCount} from '../../store/messageCounts';
import * as s from '../../style';
import {dateTimeFormatter, recordsIn} from '../../util';
import {MicroStoreEntry} from './member/MicroStoreEntry';
import {isOwnPost} from './NewDynamicPage';
import {CommentLines} from './posts/CommentLines';
import {NewDelDynamic} from './posts/events';
import {FollowButton} from './posts/FollowButton';
import {PostActions} from './posts/PostActions';
import {openMember, PostAction} from './posts/PostRow';
import {type CirclePost, isFollowed, isKept, isLiked, isVideoPost, type PostChange} from './posts/post';
import type {FeedRoutes} from './routes';

interface State {
  /**
   * Absent until the first successful read, and kept when a later read fails.
   */
  data?: CirclePost;
  isDelete: boolean;
  /** No server has answered. */
  isUnanswered: boolean;
  /**
   * Counts from 1, as it is shown to the reader.
   */
  bannerIndex: number;
  /**
   * True while the text field has focus; the buttons beside it are hidden then.
   */
  isInputIng: boolean;
  text: string;
}

/** One post in full. What is done here is told to the other screens of the feed. */
export default class NewDetail extends Page<FeedRoutes['NewDetail'], State> {
  state: State = {isDelete: false, isUnanswered: false, bannerIndex: 1, isInputIng: false, text: ''};
  private actions = createRef<PostActions>();
  /**
   * Kept as a string, since it is sent to the server and also compared with what a push names.
   */
  private theme_id = String(this.params.theme_id ?? '');

  componentDidMount() {
    // Tells the screen that opened this one that it is over. CircleMessagePage uses this to mark
    // its rows as read.
    this.atEnd(() => this.call('willUnmount'));
    // Whether the post is the member's own depends on who is logged in, so another login needs a
    // fresh read.
    this.listen(EventName_LoginStatusListener, () => void this.load());
    // A push about this post, such as one for a new comment, refreshes it quietly; pushes that
    // name another post are passed over.
    this.listen(EventName_ReceivePush, (push?: {url?: string}) => {
      if (namesOne(push?.url, {theme_id: this.theme_id})) void this.load(true);
    });
    void this.load();
  }
  /**
   * The result says whether a server answered, not whether the post exists: it is true for a post
   * that was refused and false when nothing came back. A quiet load runs without the waiting
   * display.
   */
  private load = async (isQuiet = false) => {
    const {theme_id} = this;
    const asked = ask('circle_new/details_new', {theme_id});
    // Loud and quiet reads share the one key 'post', because they fill the same state.
    const answer = await this.latest('post', isQuiet ? asked : behindHud(asked));
    if (answer.ok) {
      // Clears both failure flags, so a retry or a new login can bring the page back from either
      // of the other screens. An answer without data becomes an empty object, which `render`
      // treats as a loaded post.
      this.setState({data: answer.data ?? {}, isDelete: false, isUnanswered: false});
      // Opening the post marks the notices about it as read, so the unread count changes.
      if (AppIsLogin) void GetMessageCount();
      return true;
    }
    // When no server answers, the post may still exist.
    if (answer.silent) {
      // `data` is left alone, so a refresh that fails while a post is on screen leaves that post
      // there.
      this.setState({isUnanswered: true});
      return false;
    }
    // The server did answer, but not with the post. It is taken as gone, and the other screens are
    // told so that they can drop it.
    this.setState({isDelete: true});
    emit(EventName_DynamicDetailDelete, {theme_id});
    return true;
  };

  /**
   * A change may return nothing to say that it does not concern this post, and then the old data
   * stays. The change runs inside the updater, so two in quick succession build on each other.
   */
  private patch = (change: PostChange) => this.setState(({data}) => ({data: (data && change(data)) ?? data}));
  /**
   * Follow is the one kind whose event name depends on `on`: follow with false gives
   * follow_cancel. Favorites gives favorites_add either way, and the remaining kinds give
   * praise_add. The new state itself travels in `data`.
   */
  private announce = (kind: string, _: CirclePost, on: boolean) => {
    const type = {follow: on ? 'follow_add' : 'follow_cancel', favorites: 'favorites_add'}[kind] ?? 'praise_add';
    // Sent after the state has changed, for `data` is read from it.
    this.setState(null, () => emit(NewDelDynamic, {type, data: this.state.data}));
  };

  private openAuthor = () =>
    openMember(this.state.data ?? {}, {
      // The member's page can change the follow state while this one lies beneath it. This keeps
      // the button here in step without another read.
      isFollow: (on: boolean) => this.setState(({data}) => ({data: {...data, is_follow: on ? '1' : '0'}})),
    });

  private showMore = async () => {
    const {data = {}} = this.state;
    // The menu has a single entry, so any choice means that entry and an empty answer means the
    // menu was dismissed.
    if (!(await this.oneOf('', [isOwnPost(data) ? '删除' : '举报']))) return;
    if (isOwnPost(data)) {
      // Deleting needs a login, and `needLogin` holds the call back without one. The report page
      // is asked to see to this itself through isMustLogin.
      if (needLogin()) void this.deletePost();
    } else
      PushToPage('ComplaintReportPage', {platformType: 1, sourceType: 1, sourceId: this.theme_id, isMustLogin: '1'});
  };
  private deletePost = () =>
    this.write({
      path: 'circle_new/theme_close',
      params: {theme_id: this.theme_id},
      question: '确定删除这条动态吗？',
      cover: true,
      says: () => '删除成功！',
      fails: () => '删除失败！请检查网络是否连接正常',
      // If the server refuses the post on this read, `load` turns the page into the notice that it
      // is gone.
      reload: () => this.load(true),
      done: () => {
        // Lists get the bare theme_id, as there is no post left to copy into them. It is sent
        // before the page closes, so they are told while this page still exists.
        emit(NewDelDynamic, {type: 'theme_close', theme_id: this.theme_id});
        this.close();
      },
    });

  private send = () => {
    const {data, text} = this.state;
    // Clears the field only if it still holds what was sent. If 好 is sent and the field reads 好的
    // by the time the answer arrives, the longer text stays; returning null leaves the state as it
    // is.
    const arrived = () => this.setState(now => (now.text === text ? {...now, text: '', isInputIng: false} : null));
    if (data) void this.actions.current?.say(data, text, arrived);
  };

  private pictures(post: CirclePost) {
    // The viewer and the carousel share this array, so an index into one fits the other.
    const urls = recordsIn(post.theme_images_640).map(({thumb_img = ''}) => ({url: thumb_img}));
    // A video takes the place of the carousel, and the first picture, if there is one, serves as
    // its poster.
    if (isVideoPost(post))
      return (
        <VideoPlayerView
          url={post.video_url ?? ''}
          poster={urls[0]?.url}
          width={s.SCREEN_WIDTH}
          height={s.SCREEN_WIDTH * 0.6}
        />
      );
    // A post of text alone gets no empty black square.
    if (!urls.length) return null;
    // With five pictures, page index 2 sets bannerIndex to 3: the counter reads 3/5, and a tap
    // opens the viewer at 3 - 1 = 2, the same picture. The counter takes no touches, so a tap on
    // it reaches the picture below.
    const {bannerIndex} = this.state;
    return (
      <View style={styles.square}>
        <Carousel
          swipes
          endless={urls.length > 1}
          onPage={index => this.setState({bannerIndex: index + 1})}
          style={styles.square}
        >
          {urls.map(({url}, at) => (
            <Touch
              key={at}
              role="imagebutton"
              label={`查看第${at + 1}张图片`}
              onPress={() => showPictures(urls, bannerIndex - 1)}
            >
              <PlaceholderImage url={url} style={styles.square} />
            </Touch>
          ))}
        </Carousel>
        <View style={styles.counter} pointerEvents="none">
          <Text style={[s.fs_11, s.c_w]}>{`${bannerIndex}/${urls.length}`}</Text>
        </View>
      </View>
    );
  }

  /**
   * While typing, the buttons give their width to the field. On the member's own post keeping and
   * greeting are left out, and liking remains.
   */
  private bar(post: CirclePost) {
    const {isInputIng, text} = this.state;
    const isOwn = isOwnPost(post);
    return (
      <View style={styles.bar}>
        <View style={styles.input}>
          <Pencil size={14} color={s.color9} />
          <TextInput
            value={text}
            onChangeText={text => this.setState({text})}
            onFocus={() => this.setState({isInputIng: true})}
            onBlur={() => this.setState({isInputIng: false})}
            onSubmitEditing={this.send}
            placeholder="说点什么..."
            placeholderTextColor={s.color9}
            accessibilityLabel="说点什么..."
            returnKeyType="send"
            style={styles.field}
          />
        </View>
        {!isInputIng && (
          <>
            <PostAction
              Icon={Heart}
              text="点赞"
              count={post.praise_count}
              on={isLiked(post)}
              onPress={() => void this.actions.current?.like(post)}
            />
            {!isOwn && (
              <PostAction
                Icon={Star}
                text="收藏"
                count={post.favorites_count}
                on={isKept(post)}
                onPress={() => void this.actions.current?.keep(post)}
              />
            )}
            {!isOwn && (
              <PostAction Icon={MessageCircle} text="打招呼" onPress={() => void this.actions.current?.chat(post)} />
            )}
          </>
        )}
      </View>
    );
  }

  render() {
    const {data, isDelete, isUnanswered} = this.state;
    // Has to come before the test of `data`: a post that was loaded and later refused still has
    // its data in the state, and would otherwise stay on screen.
    if (isDelete)
      return (
        <View style={[s.flex1, s.bgc_w]}>
          <NavBar leftText="返回" />
          <View style={[s.flex1, s.center, {gap: 16}]}>
            <Image source={{uri: imageUrl('zq_dynamic/dynamic_quesheng.png')}} style={{width: 201, height: 169}} />
            <Text style={[s.fs_14, s.c_9]}>此内容已被屏蔽或已删除！</Text>
          </View>
        </View>
      );
    // Before the first answer the frame is empty; the retry appears once a read has ended without
    // any server answering.
    if (!data)
      return (
        <FormFrame title="动态详情">{isUnanswered && <FailedArea words="" retry={() => void this.load()} />}</FormFrame>
      );
    const likers = recordsIn(data.praise_list).map(({member_name = ''}) => member_name);
    // Without comments the heading shows no number, and a line inviting the first one takes their
    // place.
    const comments = recordsIn(data.hs_threply);
    // PostActions is mounted with the post and not before, which is why its ref is called with
    // `?.` throughout. Handled taps persist, so an answer button in the list works while the
    // keyboard is open.
    return (
      <FormFrame
        scrolls={false}
        head={
          <NavBar
            title="动态详情"
            rightContent={() => (
              <Touch label="更多" onPress={() => void this.showMore()} style={[s.center, {width: 44, height: 44}]}>
                <Ellipsis size={20} color={s.color3} />
              </Touch>
            )}
          />
        }
        foot={this.bar(data)}
      >
        <ScrollView style={[s.flex1, s.bgc_w]} keyboardShouldPersistTaps="handled">
          {this.pictures(data)}
          <View style={styles.body}>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Touch onPress={this.openAuthor} style={[s.flex1, s.flexRow, s.aCenter, s.gap_8]}>
                <PlaceholderImage url={data.member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
                <View style={s.flex1}>
                  <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
                    {data.store_name || data.member_name}
                  </Text>
                  <Text style={[s.fs_12, s.c_9, {marginTop: 2}]}>{dateTimeFormatter(data.add_time)}</Text>
                </View>
              </Touch>
              {!isOwnPost(data) && (
                <FollowButton on={isFollowed(data)} onPress={() => void this.actions.current?.follow(data)} />
              )}
            </View>
            {!!data.theme_content && (
              <Text selectable style={[s.fs_16, s.c_3, {lineHeight: 26}]}>
                {data.theme_content}
              </Text>
            )}
            {!!data.thclass_name && (
              <Touch
                hitSlop={8}
                onPress={() =>
                  PushToPage('NewTopiclist', {thclass_id: data.thclass_id, thclass_name: data.thclass_name})
                }
              >
                <Text style={[s.fs_13, s.c_t]}>#{data.thclass_name}</Text>
              </Touch>
            )}
            {likers.length > 0 && <Text style={[s.fs_13, s.c_9, {lineHeight: 20}]}>{likers.join('、')}觉得很赞</Text>}
            <Text style={[s.fs_15, s.fw_m, s.c_3, {marginTop: 4}]}>评论 {comments.length || ''}</Text>
            {comments.length ? (
              <CommentLines
                comments={comments}
                onAnswer={comment => void this.actions.current?.comment(data, comment)}
                onRemove={comment => this.actions.current?.remove(data, comment)}
              />
            ) : (
              <Text style={[s.fs_13, s.c_9, s.pv_12]}>还没有评论，来说第一句吧</Text>
            )}
          </View>
        </ScrollView>
        <MicroStoreEntry member_id={data.member_id} />
        <PostActions ref={this.actions} patch={this.patch} onDone={this.announce} />
      </FormFrame>
    );
  }
}

/**
 * `square` sizes the frame, the carousel and each picture alike, so a page of the carousel is
 * exactly one screen wide.
 */
const styles = StyleSheet.create({
  square: {width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH, backgroundColor: '#000000'},
  counter: {
    ...s.center,
    position: 'absolute',
    right: 13,
    bottom: 8,
    minWidth: 30,
    height: 16,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  body: {gap: 12, padding: 15},
  avatar: {width: 40, height: 40, borderRadius: 20},
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.bgc_w,
    ...s.br_t,
    gap: 6,
    paddingHorizontal: 12,
    minHeight: 50,
    paddingBottom: s.BottomInset,
  },
  input: {...s.flex1, ...s.flexRow, ...s.aCenter, ...s.bgc_bg, height: 36, borderRadius: 18, paddingLeft: 12},
  field: {...s.flex1, ...s.fs_14, ...s.c_3, minWidth: 0, height: 36, paddingVertical: 0, paddingHorizontal: 8},
});
