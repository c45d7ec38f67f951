/*
 * Draws a post in a list with its author, text, pictures, topic, actions, likers and first
 * comments. Taps that greet, follow, keep, like or comment go to the `PostActions` of the screen,
 * which reports a change back to the screen as a function on posts. The row holds no state of its
 * own, so its counts and marks change only when a new `post` comes in. The action button is shared
 * with the smaller list card.
 */
import {Heart, MessageCircle, MessageSquareMore, Star} from 'lucide-react-native';
import type {ComponentType} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {dateTimeFormatter, isOn, recordsIn} from '../../../util';
import {CommentLines} from './CommentLines';
import {FollowButton} from './FollowButton';
import type {PostActions} from './PostActions';
import {PostPictures} from './PostPictures';
import {type CirclePost, isFollowed, isKept, isLiked, isSame, number} from './post';

interface ActionProps {
  Icon: ComponentType<{size: number; color: string; fill?: string}>;
  text: string;
  /**
   * May be a string or missing: `number` turns whatever is not a number into 0.
   */
  count?: unknown;
  /**
   * Left out by actions that cannot be switched on, such as commenting.
   */
  on?: boolean;
  onPress: () => void;
}
/**
 * A count above 0 takes the place of the word: '12' shows 12, while '0' or nothing shows 点赞. The
 * label keeps both, as in “点赞，12”, since the bare number does not say what it counts.
 */
export const PostAction = ({Icon, text, count, on, onPress}: ActionProps) => (
  <Touch
    label={number(count) > 0 ? `${text}，${number(count)}` : text}
    selected={on}
    onPress={onPress}
    style={styles.action}
  >
    <Icon size={18} color={on ? s.colorTheme : s.color6} fill={on ? s.colorTheme : 'none'} />
    <Text style={[s.fs_12, on ? s.c_t : s.c_6]}>{number(count) > 0 ? number(count) : text}</Text>
  </Touch>
);

/**
 * `more` adds further route params. It is spread last, so a `member_id` in it would replace the
 * author's.
 */
export const openMember = (post: CirclePost, more: object = {}) => {
  // A post by the platform itself, or one without a member id, leads to no member page, and the
  // tap does nothing.
  if (!isOn(post.is_admin_theme) && post.member_id)
    PushToPage('NewDynamicUserPage', {member_id: post.member_id, ...more});
};

interface Props {
  post: CirclePost;
  /**
   * Called anew at each tap; while it gives null, the tap has no effect.
   */
  actions: () => PostActions | null;
  onPictures: (urls: {url: string}[], index: number) => void;
  /** On a topic's own page its name goes without saying. */
  hidesTopic?: boolean;
}
/**
 * How many comments the row shows. With five, three are drawn, and below them “查看全部5条评论” opens the
 * post; with exactly three that line is missing.
 */
const FIRST_COMMENTS = 3;

/** A post in a list, with all that can be done about it there. */
export const PostRow = ({post, actions, onPictures, hidesTopic}: Props) => {
  const {theme_id, member_avatar, member_name, store_name, theme_content, thclass_id, thclass_name} = post;
  // The total in the line below the comments is the length of this list, not `reply_count`, so the
  // two numbers in a row can differ.
  const comments = recordsIn(post.hs_threply);
  // The inner `member_name` is the liker's and hides the author's name from the line above.
  const likers = recordsIn(post.praise_list).map(({member_name = ''}) => member_name);
  const open = () => PushToPage('NewDetail', {theme_id});
  // False without a login, since `isSame` does not match empty ids: a visitor sees the follow
  // button on all posts, a member does not see it on his own.
  const isOwn = isSame(post.member_id, AppLoginInfo?.member_id);
  return (
    <View style={styles.row}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Touch onPress={() => openMember(post)} style={[s.flex1, s.flexRow, s.aCenter, s.gap_8]}>
          <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
          <View style={s.flex1}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
              {store_name || member_name}
            </Text>
            <Text style={[s.fs_12, s.c_9, {marginTop: 2}]}>{dateTimeFormatter(post.add_time)}</Text>
          </View>
        </Touch>
        {!isOwn && <FollowButton on={isFollowed(post)} onPress={() => void actions()?.follow(post)} />}
      </View>
      {!!theme_content && (
        <Touch onPress={open}>
          <Text numberOfLines={6} style={[s.fs_15, s.c_3, {lineHeight: 23}]}>
            {theme_content}
          </Text>
        </Touch>
      )}
      <PostPictures post={post} width={s.SCREEN_WIDTH - 24} onOpen={onPictures} />
      {!hidesTopic && !!thclass_name && (
        <Touch hitSlop={8} onPress={() => PushToPage('NewTopiclist', {thclass_id, thclass_name})} style={styles.topic}>
          <Text style={[s.fs_12, s.c_t]}>#{thclass_name}</Text>
        </Touch>
      )}
      <View style={[s.flexRow, s.between]}>
        <PostAction Icon={MessageCircle} text="打招呼" onPress={() => void actions()?.chat(post)} />
        <PostAction
          Icon={Star}
          text="收藏"
          count={post.favorites_count}
          on={isKept(post)}
          onPress={() => void actions()?.keep(post)}
        />
        <PostAction
          Icon={MessageSquareMore}
          text="评论"
          count={post.reply_count}
          onPress={() => void actions()?.comment(post)}
        />
        <PostAction
          Icon={Heart}
          text="点赞"
          count={post.praise_count}
          on={isLiked(post)}
          onPress={() => void actions()?.like(post)}
        />
      </View>
      {likers.length > 0 && (
        <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
          {likers.join('、')}觉得很赞
        </Text>
      )}
      {comments.length > 0 && (
        <CommentLines
          comments={comments.slice(0, FIRST_COMMENTS)}
          onAnswer={comment => void actions()?.comment(post, comment)}
          onRemove={comment => actions()?.remove(post, comment)}
        />
      )}
      {comments.length > FIRST_COMMENTS && (
        <Touch hitSlop={8} onPress={open}>
          <Text style={[s.fs_12, s.c_9]}>查看全部{comments.length}条评论</Text>
        </Touch>
      )}
    </View>
  );
};

/**
 * The topic needs its `alignSelf`: a column stretches its children, and the pill would otherwise
 * run across the whole row.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, gap: 10, padding: 12, marginBottom: 8},
  avatar: {width: 40, height: 40, borderRadius: 20},
  topic: {
    ...s.center,
    alignSelf: 'flex-start',
    height: 24,
    borderRadius: 12,
    paddingHorizontal: 10,
    backgroundColor: '#FFF2F2',
  },
  action: {...s.flexRow, ...s.aCenter, gap: 5, minHeight: 40, minWidth: 60},
});
