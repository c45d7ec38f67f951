/*
 * Draws one florist of the hall: who it is, a follow button, the organisation, counts and skills,
 * and below them a strip of lessons. The card keeps no state; what it shows comes from `data`. A
 * follow therefore travels up through `onFollow`, and the button changes its look only when the
 * owner passes a record with a new `is_follow`. `callback` goes along to the pages opened from
 * here, so the owner can read its list again afterwards.
 */
import {Building2} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openLesson, titleOf} from '../../../Component/academy/lessons';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {FamousTeacher} from '../home/api';
import {openOrganisation} from '../lesson/LessonTeacherCard';
import {Strip} from '../Strip';
import {FollowButton} from './FollowButton';

interface Props {
  /**
   * The owner has to replace this record after a follow; the card does not alter it.
   */
  data: FamousTeacher;
  /**
   * FollowButton calls this for a follow made on another screen too, so it must not be taken for a
   * tap on this card.
   */
  onFollow: (isFollowed: boolean) => void;
  /** Runs when a page opened from here has changed something. */
  callback: () => void;
}
/** A florist in the hall of the famous ones, with the lessons that are watched most. */
export const HyFamousTeacherCard = ({data, onFollow, callback}: Props) => {
  // Without a `member_id` the empty string reaches FollowButton, which then draws nothing.
  const {member_id = '', teacher_id, member_avatar, teacher_name, teacher_desc, org_id, org_name} = data;
  const lessons = recordsIn(data.lession);
  // Three labels at most, to keep the row short; the florist's page is one tap away.
  const skills = recordsIn(data.cate_names).slice(0, 3);
  // Shared by the head of the card and by "更多内容" at the end of the strip, so both lead to the same
  // page with the same callback.
  const open = () => PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id, callback});
  // The counts are of unknown type and pass through `Number(count) || 0` when drawn: "25" shows as
  // 25, while a missing or unreadable count shows as 0.
  const counts: [name: string, count: unknown][] = [
    ['粉丝', data.fans_count],
    ['课程', data.lession_count],
  ];
  // The outer View takes no taps itself. The head is one touch area that opens the florist, and
  // the follow button and the organisation inside it have presses of their own. The strip lies
  // outside the head, so its tiles can open lessons. It is left out altogether when there are
  // none.
  return (
    <View style={[s.bgc_w, s.radius, styles.card]}>
      <Touch card onPress={open} style={[s.flexRow, s.gap_12, styles.head]}>
        <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
        <View style={[s.flex1, {gap: 6}]}>
          <View style={[s.flexRow, s.aCenter, s.between, s.gap_8, {minHeight: 28}]}>
            <Text numberOfLines={1} style={[s.fs_16, s.fw_b, s.c_3, {flexShrink: 1}]}>
              {teacher_name ?? ''}
            </Text>
            <FollowButton asksFirst memberId={member_id} isFollowed={data.is_follow ?? 0} onChange={onFollow} />
          </View>
          {!!org_name && (
            <Touch hitSlop={8} onPress={() => openOrganisation(org_id, callback)} style={styles.org}>
              <Building2 size={12} color={s.hyStyleColor} />
              <Text numberOfLines={1} style={[s.fs_12, {color: s.hyStyleColor, flexShrink: 1}]}>
                {org_name}
              </Text>
            </Touch>
          )}
          <View style={[s.flexRow, s.aCenter, s.gap_12]}>
            {counts.map(([name, count]) => (
              <Text key={name} style={[s.fs_12, s.c_6]}>
                <Text style={[s.fs_14, s.fw_m, {color: s.hyStyleColor}]}>{Number(count) || 0}</Text> {name}
              </Text>
            ))}
          </View>
          {skills.length > 0 && (
            <View style={[s.flexRow, s.aCenter, s.flexWrap, s.gap_4]}>
              <Text style={[s.fs_12, s.c_9]}>擅长技能：</Text>
              {skills.map(({name}, at) => (
                <Text key={at} numberOfLines={1} style={styles.skill}>
                  {name}
                </Text>
              ))}
            </View>
          )}
          {!!teacher_desc && (
            <Text numberOfLines={2} style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
              {teacher_desc}
            </Text>
          )}
        </View>
      </Touch>
      {lessons.length > 0 && (
        <View style={s.mt_12}>
          <Strip count={lessons.length} more="更多内容" onMore={open}>
            {lessons.map((lesson, at) => (
              <Touch key={at} onPress={() => openLesson(lesson, callback)} style={styles.lesson}>
                <LessonCover data={lesson} hasBadge style={styles.cover} />
                <Text numberOfLines={2} style={[s.fs_12, s.c_3, {lineHeight: 17}]}>
                  {titleOf(lesson)}
                </Text>
              </Touch>
            ))}
          </Strip>
        </View>
      )}
    </View>
  );
};

/**
 * 344 / 3 is 114.67, rounded to 115. Tile and cover share this width, so the title below wraps at
 * the edge of the picture.
 */
const TILE = Math.round(344 / 3);
const styles = StyleSheet.create({
  card: {marginHorizontal: 12, marginTop: 10, paddingVertical: 12},
  head: {paddingHorizontal: 12},
  avatar: {width: 60, height: 60, borderRadius: 30},
  org: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.gap_4,
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 20,
    paddingHorizontal: 7,
    borderRadius: 10,
    backgroundColor: '#E9F6F0',
  },
  skill: {
    ...s.fs_11,
    ...s.c_6,
    lineHeight: 18,
    maxWidth: 90,
    paddingHorizontal: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#F3F3F5',
  },
  lesson: {width: TILE, gap: 4},
  cover: {width: TILE, height: 64, borderRadius: 6},
});
