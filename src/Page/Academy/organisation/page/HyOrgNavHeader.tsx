import type {Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FadingBar} from '../../../../Component/FadingBar';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {zq_image_default_avatar_url} from '../../../../host/images';
import * as s from '../../../../style';
import {FollowButton} from '../../teacher/FollowButton';
import type {HyOrgRecord} from '../api';

/** Height of the pictures at the top of an organisation's page. */
export const PICTURES = Math.round((s.SCREEN_WIDTH * 14) / 25);
/** The scroll offsets at which the organisation's name and its follow button disappear below the bar. */
const BAR = s.NavBarHeight + 10;
const GONE = {name: PICTURES + 20 - BAR, button: PICTURES + 58 - BAR};

interface Props {
  ref: Ref<FadingBar>;
  /** Absent until it has come. */
  data: HyOrgRecord | null;
  onFollow: (isFollowed: boolean) => void;
}
/** Lies over the pictures; as the page scrolls it becomes a bar with the organisation's name and follow button. */
export const HyOrgNavHeader = ({ref, data, onFollow}: Props) => (
  <FadingBar ref={ref} over={120} hasRoundBack isWhole={!data}>
    {({offset}) =>
      data && (
        <View pointerEvents="box-none" style={styles.bar}>
          {offset > GONE.name && (
            <View style={[s.flexRow, s.aCenter, s.gap_8, s.flex1]}>
              <PlaceholderImage url={data.org_cover_thumb || zq_image_default_avatar_url} style={styles.cover} />
              <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
                {data.org_name}
              </Text>
            </View>
          )}
          {offset > GONE.button && (
            <FollowButton memberId={data.member_id} isFollowed={data.is_follow ?? 0} onChange={onFollow} />
          )}
        </View>
      )
    }
  </FadingBar>
);

const styles = StyleSheet.create({
  bar: {...s.flexRow, ...s.aCenter, position: 'absolute', left: 50, right: 12, bottom: 0, height: 44, gap: 8},
  cover: {width: 30, height: 30, borderRadius: 15},
});
