/*
 * Draws what lies in the bar over a florist's page and depends on how far it has scrolled.
 * FadingBar passes in the offset and whether it is solid; the avatar and name come first, the
 * follow button a little later, and sharing is there throughout. Follows are reported as in the
 * page's header: `onFollow` for a change from any screen, `callback` only after a tap on this
 * button.
 */
import {Share2} from 'lucide-react-native';
import type {Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {isHyOrg} from '../../../globals';
import {hy_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import type {TeacherHome} from './api';
import {FollowButton} from './FollowButton';

/** Scrolled so far, the head of the page no longer shows who it is, and how to follow it. */
const [NAME_GONE, BUTTON_GONE] = s.isIOS() ? [140, 190] : [175, 230];

interface Props {
  /**
   * Handed on to FadingBar, so the holder gets that component itself.
   */
  ref?: Ref<FadingBar>;
  data: TeacherHome;
  share: () => void;
  onFollow: (isFollowed: boolean) => void;
  callback: () => void;
}
/** The bar over a florist's page: it takes over what scrolls away. */
export const HyTeacherNavBar = ({ref, data, share, onFollow, callback}: Props) => {
  const {teacher = {}, member = {}} = data;
  // The limits are exclusive: on iOS the name is missing at an offset of 140 and there at 141, and
  // the button follows above 190. The share mark is white with its word beside it over the
  // picture, and dark without the word once the bar is solid.
  return (
    <FadingBar ref={ref} over={120}>
      {({offset, isSolid}) => (
        <>
          {offset > NAME_GONE && (
            <View style={[s.flexRow, s.aCenter, s.gap_8, styles.person]}>
              <PlaceholderImage url={teacher.teacher_img || hy_image_default_avatar_url} style={styles.avatar} />
              <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
                {teacher.teacher_name ?? ''}
              </Text>
            </View>
          )}
          <View style={[s.flexRow, s.aCenter, styles.right]}>
            {offset > BUTTON_GONE && !isHyOrg && (
              <FollowButton
                asksFirst
                memberId={member.member_id}
                isFollowed={member.is_follow ?? 0}
                onChange={onFollow}
                onDone={callback}
              />
            )}
            <Touch onPress={share} style={[s.center, {width: 48, height: 44}]}>
              <Share2 size={20} color={isSolid ? s.color3 : s.colorW} />
              {!isSolid && <Text style={[s.fs_11, s.c_w]}>分享</Text>}
            </Touch>
          </View>
        </>
      )}
    </FadingBar>
  );
};

/**
 * The 130 kept free at the right hold the other group: 4 to the edge, 48 for sharing and at least
 * 62 for the follow button make 114, so a long name is cut short before it reaches them.
 */
const styles = StyleSheet.create({
  person: {position: 'absolute', left: 48, right: 130, bottom: 0, height: 44},
  avatar: {width: 35, height: 35, borderRadius: 18},
  right: {position: 'absolute', right: 4, bottom: 0, height: 44},
});
