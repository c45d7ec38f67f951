/*
 * Shows the members of a group-buy as a row of overlapping pictures, and at a press opens a dialog
 * with all of them and the times they joined. Both use `team_data` as `recordsIn` returns it, and
 * the dialog presents the first record as the one who began the group, so the order of the records
 * matters. The row compares its order by content, so an equal copy from a reload does not draw it
 * again.
 */
import isEqual from 'fast-deep-equal';
import {ChevronRight, X} from 'lucide-react-native';
import {memo} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../../Component/Acting';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_avatar_url, zq_image_default_url} from '../../../../host/images';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcOrderDetail, TeamMember} from '../records';

/**
 * How many pictures the row shows. With four members the third picture is covered by "+4": the
 * number counts the whole team, not those left out.
 */
const SHOWN = 3;
/** More of them scroll. */
const MANY = 5;

const Avatar = ({member, size}: {member: TeamMember; size: number}) => (
  <Image
    source={{uri: member.member_avatar || zq_image_default_url}}
    style={{width: size, height: size, borderRadius: size / 2}}
  />
);

/** Who has bought with the group, and when. */
export const JoinGroupDetailModal = ({data, answer}: {data: readonly TeamMember[]} & Answers) => {
  // Without members `first` is undefined, so its block is left out and the list below gets a
  // height of 0.
  const [first, ...others] = data;
  // The height of the list is worked out from rows of 60: five members leave four others, which
  // take 240 and do not scroll. From six members on it stays at 270, four and a half rows, and
  // scrolls. A change of the row height must be made in both places.
  return (
    <ModalCard keepsOnBack style={styles.card}>
      <Touch label="关闭" onPress={() => answer()} style={[s.center, styles.close]}>
        <X size={20} color={s.color9} />
      </Touch>
      {first && (
        <View style={[s.aCenter, s.gap_8]}>
          <Avatar member={first} size={64} />
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{first.member_name}</Text>
          <Text style={[s.fs_12, s.c_6]}>{first.add_time}发起拼团</Text>
        </View>
      )}
      <ScrollView
        scrollEnabled={data.length > MANY}
        style={{height: data.length > MANY ? 270 : others.length * 60, flexGrow: 0}}
      >
        {others.map((member, at) => (
          <View key={at} style={[s.flexRow, s.aCenter, s.gap_12, {height: 60}]}>
            <Avatar member={member} size={40} />
            <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
              {member.member_name}
            </Text>
            <Text style={[s.fs_12, s.c_6]}>{member.add_time}参与拼团</Text>
          </View>
        ))}
      </ScrollView>
      {data.length > 1 && <Text style={[s.fs_13, s.c_6, s.ta_c]}>已有{data.length}人参团</Text>}
    </ModalCard>
  );
};

/** The group's members in short. */
export const HcGroupMemberRow = memo(({order}: {order: HcOrderDetail}) => {
  const {dialog} = useDialogs();
  const data = recordsIn(order.team_data);
  // The dialog gets all of `data`, while the row itself cuts it to `SHOWN`.
  return (
    <Touch onPress={() => void dialog(JoinGroupDetailModal, {data})} style={[s.card, s.flexRow, s.aCenter, s.between]}>
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>拼团人员</Text>
      <View style={[s.flexRow, s.aCenter]}>
        {data.slice(0, SHOWN).map(({member_avatar}, at) => (
          <View key={at} style={[styles.small, at > 0 && {marginLeft: -10}]}>
            <Image source={{uri: member_avatar || zq_image_default_avatar_url}} style={s.fill} />
            {at === SHOWN - 1 && data.length > SHOWN && (
              <View style={[s.fill, s.center, styles.more]}>
                <Text style={[s.fs_11, s.c_w]}>+{data.length}</Text>
              </View>
            )}
          </View>
        ))}
        <ChevronRight size={16} color={s.color9} />
      </View>
    </Touch>
  );
}, isEqual);

/**
 * Each small picture after the first moves 10 to the left, so three of them take 32 + 22 + 22 =
 * 76, and the white border keeps them apart. The hidden overflow trims both the picture and the
 * dark cover to the circle.
 */
const styles = StyleSheet.create({
  card: {padding: 20, gap: 12},
  close: {position: 'absolute', right: 4, top: 4, width: 40, height: 40, zIndex: 1},
  small: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: s.colorW,
    backgroundColor: s.colorBg,
    overflow: 'hidden',
  },
  more: {backgroundColor: '#00000080'},
});
