/*
 * Draws one comment with its author, text, time and likes, and under it a tinted box with its
 * answers. The same inner component draws both, but only the comment itself gets a foot with the
 * reply and like buttons. Nothing is kept in state here: taps hand the comment or the answer to
 * the callbacks, and whether the answers are unfolded comes in with the data.
 */
import {ChevronDown, ChevronUp, Heart} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {VipName} from '../../../Component/academy/VipName';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, memberId} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {AcademyComment, Words} from './api';

interface Props {
  /**
   * `isShowAll` is added for the view and is not among the fields of a comment from the server;
   * absent means folded.
   */
  data: AcademyComment & {isShowAll?: boolean};
  reply: (comment: AcademyComment) => void;
  deleteComment: (words: Words) => void;
  praise: (comment: AcademyComment) => void;
  /** Shows all answers, or only the first ones again. */
  unfold: (comment: AcademyComment) => void;
}
/** Answers that show at first. */
const FEW = 2;
/**
 * The login check comes first, so a visitor owns nothing, even where a missing member_id turns
 * into ''. The id is made a string, as it may come as a number.
 */
const isOwn = (words: Words) => AppIsLogin && String(words.member_id ?? '') === memberId();

interface SpeechProps {
  of: Words;
  /**
   * Side of the picture; half of it is the radius, so 36 gives a circle of radius 18.
   */
  size: number;
  /**
   * Runs only for one's own words, as the button is drawn for no others.
   */
  onDelete: () => void;
  /** Beside the time. */
  foot?: React.ReactNode;
}
/** Who says what, and when. One's own words can be taken back. */
const Speech = ({of, size, onDelete, foot}: SpeechProps) => (
  <View style={[s.flexRow, s.gap_8]}>
    <PlaceholderImage
      url={of.member_avatar || zq_image_default_avatar_url}
      style={{width: size, height: size, borderRadius: size / 2}}
    />
    <View style={[s.flex1, {gap: 5}]}>
      <View style={[s.flexRow, s.aCenter, {gap: 4, minHeight: 20}]}>
        <VipName name={of.member_name} isVip={of.is_vip} style={[s.fs_13, isOn(of.is_vip) ? styles.vipName : s.c_9]} />
        {isOwn(of) && (
          <Touch hitSlop={10} onPress={onDelete} style={{marginLeft: 'auto', paddingLeft: 12}}>
            <Text style={[s.fs_12, s.c_9]}>删除</Text>
          </Touch>
        )}
      </View>
      <Text selectable style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
        {of.comment_content}
      </Text>
      <View style={[s.flexRow, s.aCenter, {gap: 16, minHeight: 20}]}>
        <Text style={[s.fs_12, s.c_9]}>{of.add_time}</Text>
        {foot}
      </View>
    </View>
  </View>
);

/** One comment with its answers. */
export const HyCommentItem = ({data, reply, deleteComment, praise, unfold}: Props) => {
  // With two answers or fewer there is no switch. With five, the first two show and the switch
  // offers the rest until `isShowAll` is set.
  const replies = recordsIn(data.reply_list);
  const isLiked = isOn(data.is_praise);
  // Capitalised because JSX takes a lower-case tag for a built-in element.
  const Arrow = data.isShowAll ? ChevronUp : ChevronDown;
  return (
    <View style={styles.row}>
      <Speech
        of={data}
        size={36}
        onDelete={() => deleteComment(data)}
        foot={
          <>
            {!isOwn(data) && (
              <Touch hitSlop={12} label={`回复${data.member_name ?? ''}`} onPress={() => reply(data)}>
                <Text style={[s.fs_12, s.c_6]}>回复</Text>
              </Touch>
            )}
            <Touch
              hitSlop={12}
              label={`点赞评论，${Number(data.praise_num) || 0}`}
              selected={isLiked}
              onPress={() => praise(data)}
              style={[s.flexRow, s.aCenter, {gap: 4, marginLeft: 'auto'}]}
            >
              <Heart size={15} color={isLiked ? '#FB3C3F' : s.color9} fill={isLiked ? '#FB3C3F' : s.colorClear} />
              <Text style={[s.fs_12, s.c_9]}>{Number(data.praise_num) || 0}</Text>
            </Touch>
          </>
        }
      />
      {replies.length > 0 && (
        <View style={styles.replies}>
          {(data.isShowAll ? replies : replies.slice(0, FEW)).map((words, at) => (
            <Speech key={words.comment_id ?? at} of={words} size={24} onDelete={() => deleteComment(words)} />
          ))}
          {replies.length > FEW && (
            <Touch quick hitSlop={8} onPress={() => unfold(data)} style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_12, s.c_6]}>{data.isShowAll ? '收起' : '查看全部评论'}</Text>
              <Arrow size={14} color={s.color6} />
            </Touch>
          )}
        </View>
      )}
    </View>
  );
};

/**
 * The answers' left margin of 44 is the comment's picture of 36 plus the gap of 8, so their box
 * begins where the comment's text does.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.border_b, padding: 12, gap: 10},
  replies: {gap: 12, marginLeft: 44, padding: 10, borderRadius: 8, backgroundColor: '#F7F8F8'},
  vipName: {...s.fw_b, color: '#EC900E'},
});
