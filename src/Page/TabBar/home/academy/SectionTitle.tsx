import type {LucideIcon} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {MoreLink} from '../HomeSection';

/** Heads a part of a home's section, with the way to all of it. */
export const SectionTitle = ({title, onMore}: {title: string; onMore?: () => void}) => (
  <View style={[s.flexRow, s.aCenter, s.between, styles.row]}>
    <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {onMore && <MoreLink label={`${title}更多`} onPress={onMore} />}
  </View>
);

interface AddProps {
  Icon: LucideIcon;
  text: string;
  label: string;
  onPress: () => void;
}
/** Beside the title of a section: adds to what it shows. */
export const AddButton = ({Icon, text, label, onPress}: AddProps) => (
  <Touch label={label} hitSlop={8} onPress={onPress} style={[s.flexRow, s.center, s.gap_4, styles.add]}>
    <Icon size={12} color={s.hyStyleColor} />
    <Text style={[s.fs_12, {color: s.hyStyleColor}]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: {minHeight: 40},
  add: {height: 24, paddingHorizontal: 9, borderRadius: 12, borderWidth: 1, borderColor: s.hyStyleColor},
});
