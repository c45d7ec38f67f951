/*
 * Shows who made a lesson, with level, counts and a follow button, and leads to the page of that
 * florist or organisation. is_up_org decides which of the two it is, and with it the tag and the
 * page that a tap opens. openOrganisation picks between two pages by comparing ids as texts, so 12
 * and '12' are the same organisation. onChange goes to the follow button and to the opened page
 * alike, so either can tell the owner of the card.
 */
import {Building2} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {hy_org_id, isHyOrg} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import type {Code, HyLessonTeacher} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {FollowButton} from '../teacher/FollowButton';

interface Props {
  /**
   * Its member_id is what the follow button gets, also when the card stands for an organisation.
   */
  teacher: HyLessonTeacher;
  /** Runs when the viewer has begun or ceased to follow the teacher, or the teacher's page has changed something. */
  onChange: () => void;
  style?: StyleProp<ViewStyle>;
}
/** An organisation sees its own page with all that it can change there. */
export const openOrganisation = (org_id: Code | undefined, callback?: () => void) =>
  PushToPage(
    isHyOrg && String(hy_org_id) === String(org_id) ? 'ZurIvOrganizationMainPage' : 'ZurIvOrganizationOtherPage',
    {org_id, callback},
  );

/** Who made the lesson: a florist or an organisation. */
export const LessonTeacherCard = ({teacher, onChange, style}: Props) => {
  // The default lets the teacher page receive an empty text when the record has no teacher_id.
  const {member_id, teacher_id = '', teacher_name, teacher_img, teacher_level, org_id, org_name} = teacher;
  const isOrg = isOn(teacher.is_up_org);
  // An organisation bears 机构 whatever teacher_level says. A florist without a level gets no tag.
  const level = isOrg ? '机构' : teacher_level;
  // An organisation is opened by org_id, a florist by member_id. For a florist whose member_id is
  // missing or '0' a tap does nothing.
  const open = () => {
    if (isOrg) openOrganisation(org_id, onChange);
    else if (Number(member_id) > 0)
      PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id, callback: onChange});
  };
  // The name of the organisation is a touch of its own within the card, shown only for a florist
  // who has one. With isHyOrg set, neither it nor the follow button is drawn.
  return (
    <Touch card onPress={open} style={[styles.card, style]}>
      <PlaceholderImage url={teacher_img || zq_image_default_avatar_url} style={styles.avatar} />
      <View style={[s.flex1, {gap: 4}]}>
        <View style={[s.flexRow, s.aCenter, {gap: 6}]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
            {teacher_name}
          </Text>
          {isOn(teacher.is_vip) && <Text style={[styles.tag, styles.vip]}>VIP</Text>}
          {!!level && <Text style={styles.tag}>{level}</Text>}
        </View>
        <Text style={[s.fs_12, s.c_9]}>
          {Number(teacher.fans_count) || 0} 粉丝 · {Number(teacher.lession_count) || 0} 课程
        </Text>
        {!isHyOrg && !isOrg && !!org_name && (
          <Touch hitSlop={8} onPress={() => PushToPage('ZurIvOrganizationMainPage', {org_id})} style={styles.org}>
            <Building2 size={11} color={s.hyStyleColor} />
            <Text numberOfLines={1} style={[s.fs_11, {color: s.hyStyleColor, flexShrink: 1}]}>
              {org_name}
            </Text>
          </Touch>
        )}
      </View>
      {!isHyOrg && (
        <FollowButton
          memberId={member_id}
          isFollowed={teacher.is_follow ?? 0}
          onChange={onChange}
          asksFirst
          offersNotices
          says="关注成功～"
        />
      )}
    </Touch>
  );
};

/**
 * The name may shrink and the tags may not, so a long name is cut before a tag is. vip comes after
 * tag in the list of styles, so its colours win while size and border width stay.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.flexRow, ...s.aCenter, gap: 10, padding: 12},
  avatar: {width: 48, height: 48, borderRadius: 24},
  tag: {
    flexShrink: 0,
    ...s.fs_10,
    color: s.hyStyleColor,
    borderWidth: 0.5,
    borderColor: s.hyStyleColor,
    borderRadius: 3,
    paddingHorizontal: 4,
    lineHeight: 14,
  },
  vip: {...s.fw_b, color: '#B8741A', borderColor: '#E0A85A', backgroundColor: '#FFF3DF'},
  org: {
    ...s.flexRow,
    ...s.aCenter,
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: 3,
    height: 18,
    paddingHorizontal: 6,
    borderRadius: 9,
    backgroundColor: '#E9F6F0',
  },
});
