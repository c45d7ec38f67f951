/*
 * Draws one post as a card that can be tapped: author and follow button, pictures beside two lines
 * of text, and the counts of comments and likes. Following and liking go to the `PostActions` that
 * the page hands in, while a tap on the card or on the comment button opens the post's own page.
 * The card keeps no state, so a new like shows only once the page passes in a changed `listItem`.
 */
import {Heart, MessageSquareMore} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {dateYMD, recordsIn} from '../../../util';
import {FollowButton} from './FollowButton';
import {PictureMosaic} from './PictureMosaic';
import type {PostActions} from './PostActions';
import {PostAction} from './PostRow';
import {type CirclePost, isFollowed, isLiked, isSame, isVideoPost} from './post';

export interface PostCellProps {
  listItem: CirclePost;
  /**
   * A function, called at the tap and not while drawing, so the card can be drawn before the
   * actions exist. While it gives null, follow and like do nothing.
   */
  actions: () => PostActions | null;
  /** The page shows the posts of one member: nobody has to be named or followed. */
  isFormOwn?: boolean;
  /** Over the pictures, and below the text. */
  mark?: ReactNode;
  /**
   * Shown with or without pictures, whereas `mark` is left out when the post has none.
   */
  note?: ReactNode;
}

/** A post in a few lines, for lists beside the feed. */
export const CirclePostListCell = ({listItem, actions, isFormOwn, mark, note}: PostCellProps) => {
  const {theme_id, theme_content, theme_name, member_name, add_time} = listItem;
  // A picture without a thumbnail becomes '' and still counts, so it keeps its tile in the mosaic.
  const urls = recordsIn(listItem.theme_images).map(({thumb_img = ''}) => thumb_img);
  return (
    <Touch card onPress={() => PushToPage('NewDetail', {theme_id})} style={styles.cell}>
      {!isFormOwn && (
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.fw_m, s.c_3]}>
            {member_name}
          </Text>
          {!isSame(listItem.member_id, AppLoginInfo?.member_id) && (
            <FollowButton on={isFollowed(listItem)} onPress={() => void actions()?.follow(listItem)} />
          )}
        </View>
      )}
      <View style={[s.flexRow, {gap: 15}]}>
        {urls.length > 0 && (
          <View>
            <PictureMosaic urls={urls} isVideo={isVideoPost(listItem)} />
            {mark}
          </View>
        )}
        <View style={[s.flex1, s.between]}>
          <Text numberOfLines={2} style={[s.fs_15, s.c_3, {lineHeight: 22}]}>
            {theme_content || theme_name}
          </Text>
          {note}
          <Text style={[s.fs_12, s.c_9]}>{dateYMD(Number(add_time))}</Text>
        </View>
      </View>
      <View style={[s.flexRow, s.jEnd, {height: 37}]}>
        <PostAction
          Icon={MessageSquareMore}
          text="评论"
          count={listItem.reply_count}
          onPress={() => PushToPage('NewDetail', {theme_id})}
        />
        <PostAction
          Icon={Heart}
          text="点赞"
          count={listItem.praise_count}
          on={isLiked(listItem)}
          onPress={() => void actions()?.like(listItem)}
        />
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  cell: {...s.bgc_w, gap: 10, paddingHorizontal: 15, paddingTop: 14, marginBottom: 8},
});
