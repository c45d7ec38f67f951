/*
 * Lays out a sideways row around the children it is given, and offers a florist tile that fits
 * into such a row. The row does not look at its children: `count` comes separately and alone
 * decides whether the closing tile appears, so a caller has to keep the two in step.
 */
import {LayoutGrid} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {Touch} from '../../Component/Touch';
import {zq_image_default_avatar_url} from '../../host/images';
import type {Code} from '../../model/academy';
import {PushToPage} from '../../navigation';
import * as s from '../../style';

/**
 * The comparison with this is strict: four things get no closing tile, five do.
 */
const FEW = 4;

interface Props {
  /** Things in it; when there are more than a few the row ends with the way to all. */
  count: number;
  more?: string;
  onMore: () => void;
  children: ReactNode;
}
/** A row that scrolls sideways. */
export const Strip = ({count, more = '更多', onMore, children}: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {children}
    {count > FEW && (
      <Touch onPress={onMore} style={styles.more}>
        <LayoutGrid size={22} color={s.hyStyleColor} />
        <Text style={[s.fs_12, s.c_6, s.ta_c]}>{more}</Text>
      </Touch>
    )}
  </ScrollView>
);

interface Florist {
  member_id?: Code;
  teacher_id?: Code;
  member_avatar?: string;
  teacher_name?: string;
}
/** A florist in such a row. */
export const FloristTile = ({data, children}: {data: Florist; children?: ReactNode}) => {
  // The ids fall back to '' only when they are undefined. The picture below is chosen with `||`
  // instead, so an empty address also gets the default avatar.
  const {member_id = '', teacher_id = '', member_avatar, teacher_name} = data;
  return (
    <Touch onPress={() => PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id})} style={styles.florist}>
      <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
      <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
        {teacher_name}
      </Text>
      {children}
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: {gap: 10, paddingHorizontal: 12},
  more: {...s.center, width: 76, minHeight: 76, gap: 6, borderRadius: 10, backgroundColor: '#F6F8F7'},
  florist: {...s.aCenter, width: 84, gap: 4},
  avatar: {width: 56, height: 56, borderRadius: 28},
});
