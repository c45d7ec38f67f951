import {ChevronRight} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../../Component/Choice';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import type {OrgTeacher} from '../api';

interface Props {
  data: OrgTeacher;
  /** Runs in place of opening the florist's own page. */
  onPress?: () => void;
  /** The mark of something to choose; undefined while nothing is chosen here. */
  isSelect?: boolean;
  /** It can't be chosen, for this reason. */
  note?: string;
  /** At the end of the row. */
  children?: ReactNode;
}
/** A florist who teaches for an organisation. */
export const OrgTeacherCard = ({data, onPress, isSelect, note, children}: Props) => {
  const {member_id = '', teacher_id, teacher_name = '', teacher_avatar, lession_count, fans_count} = data;
  const counts = [
    lession_count !== undefined && `课程 ${lession_count}`,
    fans_count !== undefined && `粉丝 ${fans_count}`,
  ].filter(Boolean);
  const open = () => PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id});
  return (
    <Touch
      card={!!children}
      role={isSelect === undefined ? 'button' : 'checkbox'}
      selected={isSelect}
      quick={!!onPress}
      onPress={onPress ?? open}
      style={[s.flexRow, s.aCenter, s.gap_12, styles.row, !!note && {opacity: 0.5}]}
    >
      {isSelect !== undefined && <RadioMark on={isSelect} size={20} />}
      <Image source={{uri: teacher_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
      <View style={[s.flex1, s.gap_4]}>
        <Text numberOfLines={1} style={[s.fs_15, s.c_3]}>
          {teacher_name}
        </Text>
        <Text style={[s.fs_12, s.c_9]}>{note || counts.join('   ')}</Text>
      </View>
      {children ?? (!onPress && <ChevronRight size={16} color={s.color9} />)}
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.border_b, minHeight: 70, paddingHorizontal: 14, paddingVertical: 10},
  avatar: {width: 46, height: 46, borderRadius: 23, backgroundColor: s.colorBg},
});
