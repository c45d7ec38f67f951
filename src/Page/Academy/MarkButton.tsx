import type {LucideIcon} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';

interface Props {
  Icon: LucideIcon;
  /** Below it: how many have done so, or what it does. */
  text: string | number;
  label?: string;
  on?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}
/** Likes or keeps something; red once that is done. */
export const MarkButton = ({Icon, text, label, on, onPress, style}: Props) => (
  <Touch selected={on} label={label && `${label}，${text}`} onPress={onPress} style={[styles.mark, style]}>
    <Icon size={20} color={on ? '#FB3C3F' : s.color6} fill={on ? '#FB3C3F' : s.colorClear} />
    <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
      {text}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({mark: {...s.center, minWidth: 44, minHeight: 48, gap: 2}});
