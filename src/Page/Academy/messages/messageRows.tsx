/*
 * Draws the rows of the four message lists. Likes, discussions and ratings share DeedRow, which
 * sets out who did it, the lesson and the time, and takes what differs as `deed`, `children` and
 * `action`. Notices of the academy itself have a row of their own that opens a detail page. No row
 * keeps state: each draws what its `data` holds, and answering is left to the `reply` that the
 * caller gives.
 */
import {ChevronRight} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openLesson, titleOf} from '../../../Component/academy/lessons';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Stars} from '../../../Component/Stars';
import {Touch} from '../../../Component/Touch';
import {useTheme} from '../../../Component/theme';
import {zq_image_default_avatar_url} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import type {Code} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {HyDateYMD} from '../../../util';
import {CommentAbout} from '../comments/api';
import type {AcademyNoticeRow, DiscussNotice, EvaluateNotice, LikeNotice} from './api';

interface DeedProps {
  /**
   * DiscussNotice and EvaluateNotice extend the same Deed, so they fit here too; what they have
   * beyond it must come in through `children` or `action`.
   */
  data: LikeNotice;
  /** What was done, in a few words. */
  deed: string;
  /** Stands between who it was and the lesson. */
  children?: ReactNode;
  /** At the right end of the last line. */
  action?: ReactNode;
}
/** What else than lessons has comments. What is liked or rated is always a lesson, whatever its `type`. */
const others: Record<number, (id?: Code) => void> = {
  // Any `type` without an entry here, a missing one included, falls back to the lesson.
  [CommentAbout.ARTICLE]: id => PushToPage('ZurIvTeacherSpecialPage', {id}),
  [CommentAbout.POST]: id => PushToPage('ZurIvFindDetailPage', {id}),
};
/** Who has done something to which lesson, article or post; a tap opens that. */
const DeedRow = ({data, deed, children, action}: DeedProps) => {
  const {color} = useTheme();
  const {item_id: id, type, type_text: tag} = data;
  // The presence of `action` doubles as the mark of a discussion, the one row that may be about an
  // article or post. Giving a like or rating an `action` would let its `type` be looked up in
  // `others` and could open the wrong page. When `openText` is found, the cover is left out as
  // well, since only lessons are drawn with one.
  const openText = action ? others[Number(type)] : undefined;
  return (
    <Touch card={!!action} onPress={() => (openText ? openText(id) : openLesson(data))} style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <PlaceholderImage url={data.member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
            {data.member_name}
          </Text>
          <Text style={[s.fs_12, s.c_9]}>{deed}</Text>
        </View>
      </View>
      {children}
      <View style={[s.flexRow, s.gap_12, styles.lesson]}>
        {!openText && <LessonCover data={{...data, duration: lengthOf(data)}} hasBadge style={styles.cover} />}
        <Text numberOfLines={3} style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>
          {!!tag && <Text style={[s.fs_11, {color}]}>{tag} </Text>}
          {titleOf(data) || '课程已删除'}
        </Text>
      </View>
      <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 28}]}>
        <Text style={[s.fs_12, s.c_9]}>{data.add_time}</Text>
        {action}
      </View>
    </Touch>
  );
};
/**
 * Fills the cover's `duration`. Type 6 is measured by its number of lessons, so a `lession_count`
 * of 12 gives 共12节课 and a missing one 共0节课; other types show their `duration`, or 00:00 when it is
 * missing or empty. As a const below DeedRow it is still ready in time, because DeedRow reads it
 * only while rendering.
 */
const lengthOf = ({type, lession_count, duration}: LikeNotice) =>
  Number(type) === 6 ? `共${lession_count || 0}节课` : duration || '00:00';

/** Somebody likes a lesson of the member. */
export const HyPraiseMessageItem = ({data}: {data: LikeNotice}) => <DeedRow data={data} deed="点赞了你的课程" />;

/** Somebody has said something about it, or answered the member. */
export const HyDiscussMessageItem = ({data, reply}: {data: DiscussNotice; reply: () => void}) => {
  // The colour is for the answer button, which is handed over as `action` and so also lets the row
  // open articles and posts. Without a `member_name` its label is just 回复.
  const {color} = useTheme();
  return (
    <DeedRow
      data={data}
      deed="评论了你"
      action={
        <Touch hitSlop={10} onPress={reply} label={`回复${data.member_name ?? ''}`}>
          <Text style={[s.fs_13, {color}]}>回复</Text>
        </Touch>
      }
    >
      <Text style={styles.words}>{data.content}</Text>
    </DeedRow>
  );
};

/** Somebody has rated it. */
export const HyLessonEvaluateMessageItem = ({data}: {data: EvaluateNotice}) => (
  <DeedRow data={data} deed="评价了你的课程">
    <View style={[s.mt_8, s.gap_4]}>
      {data.star_level !== undefined && <Stars value={data.star_level} />}
      {!!data.content && <Text style={[styles.words, {marginTop: 0}]}>{data.content}</Text>}
    </View>
  </DeedRow>
);

/**
 * Used twice, as the name on the row and as the title of the page it opens, so both stay the same.
 */
const ASSISTANT = '讲师助手';
/** The academy itself has something to say. */
export const HySystemMessageItem = ({data}: {data: AcademyNoticeRow}) => (
  <Touch
    onPress={() => PushToPage('ZurIvSysMessageDetailPage', {data, title: ASSISTANT})}
    style={[s.flexRow, s.gap_12, styles.card]}
  >
    <Image source={{uri: `${hy_static_oss_url}hy_logo.png`}} style={styles.avatar} />
    <View style={[s.flex1, s.gap_4]}>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{ASSISTANT}</Text>
        <Text style={[s.fs_12, s.c_9]}>{data.add_time ? HyDateYMD(data.add_time) : ''}</Text>
      </View>
      <Text numberOfLines={2} style={[s.fs_13, s.c_6, {lineHeight: 19}]}>
        {data.info}
      </Text>
    </View>
    <ChevronRight size={16} color={s.color9} style={{alignSelf: 'center'}} />
  </Touch>
);

/**
 * `words` brings its own top margin of 8 for discussions; the rating row sets it back to 0,
 * because its wrapper already keeps the distance and spaces the stars from the text.
 */
const styles = StyleSheet.create({
  card: {...s.card, marginHorizontal: 12, marginTop: 10},
  avatar: {width: 40, height: 40, borderRadius: 20, backgroundColor: s.colorBg},
  words: {...s.fs_14, ...s.c_3, lineHeight: 21, marginTop: 8},
  lesson: {marginTop: 10, padding: 8, borderRadius: 8, backgroundColor: s.colorBg},
  cover: {width: 112, height: 70, borderRadius: 6},
});
