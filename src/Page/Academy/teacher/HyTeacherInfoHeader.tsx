/*
 * Draws the head of a florist's page: the background picture with avatar, name and counts laid
 * over it, then organisation, skills and description. The data comes from the page, which also has
 * to act on a follow; the only state here is whether the long description is open. A change by
 * this header's own button reaches the page twice, first as `onFollow` and then as `callback`,
 * while a follow from another screen gives `onFollow` alone. In the app where `isHyOrg` is set,
 * the button is missing.
 */
import {Building2} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {isHyOrg} from '../../../globals';
import {hy_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {openOrganisation} from '../lesson/LessonTeacherCard';
import type {TeacherHome} from './api';
import {FollowButton} from './FollowButton';

/** About two lines. */
const FEW = Math.floor((2 * (s.SCREEN_WIDTH - 30)) / 13);

/** A long text begins with its first lines; a tap shows the rest. */
const LongText = ({text}: {text: string}) => {
  // Opening is for good as long as the text is mounted; there is no way to fold it again.
  const [isOpen, setIsOpen] = useState(false);
  // At a screen width of 375, FEW is floor(690 / 13) = 53. A text of 53 characters is shown whole;
  // one of 54 is cut to 53, followed by the dots and "更多".
  const isCut = !isOpen && text.length > FEW;
  return (
    <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>
      {isCut ? `${text.slice(0, FEW)}...` : text}
      {isCut && (
        <Text accessibilityRole="button" onPress={() => setIsOpen(true)} style={{color: s.hyStyleColor}}>
          更多
        </Text>
      )}
    </Text>
  );
};

interface Props {
  data: TeacherHome;
  /** The page's picture. */
  picture: string;
  /**
   * Runs on a tap on the background picture, also where the tap falls between the things laid over
   * it.
   */
  showBigImg: () => void;
  /** Runs when the viewer has begun or ceased to follow the florist, on whichever screen. */
  onFollow: (isFollowed: boolean) => void;
  /** Runs only after a change that was made with this header's button. */
  callback: () => void;
}

/** Who a florist is, over a picture of its own. */
export const HyTeacherInfoHeader = ({data, picture, showBigImg, onFollow, callback}: Props) => {
  // The defaults cover parts that are undefined. Without a member there is no id, so FollowButton
  // draws nothing; without an organisation its line is left out.
  const {teacher = {}, member = {}, org = {}} = data;
  // Only counts that the server did not send are dropped. A count of 0 stays and is shown as 0.
  const counts = [
    ['粉丝', member.be_follow_num],
    ['获赞', member.praised_count],
    ['课程', teacher.lession_count],
  ].filter(([, count]) => count !== undefined);
  // The person row lies over the picture as a sibling, not as its child. With "box-none" the row
  // itself takes no taps, and with "none" neither do the name and counts, so these taps reach the
  // picture below. The follow button still takes its own.
  return (
    <View style={s.bgc_w}>
      <Touch label="查看主页背景图" role="imagebutton" onPress={showBigImg} style={styles.picture}>
        <PlaceholderImage url={picture} style={s.fill} />
        <Gradient colors={['#00000059', '#00000000', '#00000099']} angle={180} style={s.fill} />
      </Touch>
      <View pointerEvents="box-none" style={styles.person}>
        <PlaceholderImage url={teacher.teacher_img || hy_image_default_avatar_url} style={styles.avatar} />
        <View pointerEvents="none" style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_18, s.fw_b, s.c_w]}>
            {teacher.teacher_name ?? ''}
          </Text>
          <View style={[s.flexRow, s.flexWrap, {columnGap: 12}]}>
            {counts.map(([name, count]) => (
              <Text key={name} maxFontSizeMultiplier={1} style={[s.fs_12, s.c_w, {flexShrink: 0}]}>
                <Text style={[s.fs_14, s.fw_m]}>{count}</Text> {name}
              </Text>
            ))}
          </View>
        </View>
        {!isHyOrg && (
          <FollowButton
            asksFirst
            offersNotices
            memberId={member.member_id}
            isFollowed={member.is_follow ?? 0}
            onChange={onFollow}
            onDone={callback}
          />
        )}
      </View>
      <View style={styles.about}>
        {!!org.org_name && (
          <Touch
            hitSlop={6}
            onPress={() => openOrganisation(org.org_id, callback)}
            style={[s.flexRow, s.aCenter, s.gap_4, {alignSelf: 'flex-start'}]}
          >
            <Building2 size={14} color={s.hyStyleColor} />
            <Text style={[s.fs_13, {flexShrink: 1, color: s.hyStyleColor}]}>{org.org_name}</Text>
          </Touch>
        )}
        <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
          {recordsIn(teacher.cate).map(({name}, at) => (
            <Text key={at} style={styles.label}>
              {name}
            </Text>
          ))}
        </View>
        <LongText text={teacher.teacher_desc || '这位花艺师很忙，还没有写简介'} />
      </View>
    </View>
  );
};

/**
 * At a width of 375 the picture is 210 + 30 = 240 high and the person row begins at 240 - 80 =
 * 160. Both lines repeat the same formula, so a change to the height has to be made in both, or
 * the row slides off its place.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', height: Math.round((s.SCREEN_WIDTH * 420) / 750) + 30, backgroundColor: s.hyStyleColor},
  person: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 16,
    right: 16,
    top: Math.round((s.SCREEN_WIDTH * 420) / 750) + 30 - 80,
    gap: 12,
  },
  avatar: {width: 64, height: 64, borderRadius: 32, borderWidth: 1, borderColor: s.colorW},
  about: {gap: 10, padding: 16},
  label: {
    ...s.fs_12,
    color: s.hyStyleColor,
    lineHeight: 22,
    paddingHorizontal: 10,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: '#E9F6F0',
  },
});
