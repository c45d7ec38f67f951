import {ChevronRight} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  title?: string;
  /** Beside the title. */
  mark?: ReactNode;
  /** The link at the right end of the title. */
  more?: string;
  onMore?: () => void;
  /** There is nothing to show: neither frame nor gap remain. */
  isEmpty?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a section of the homes: a white card with its title and the way to more. */
export const HomeSection = ({title, mark, more = '更多', onMore, isEmpty, style, children}: Props) =>
  isEmpty ? null : (
    <View style={[styles.card, style]}>
      {!!(title || mark) && (
        <View style={[s.flexRow, s.aCenter, s.between, styles.head]}>
          <View style={[s.flexRow, s.aCenter, s.gap_8, {flexShrink: 1}]}>
            {!!title && (
              <Text accessibilityRole="header" numberOfLines={1} style={[s.fs_16, s.fw_b, s.c_3]}>
                {title}
              </Text>
            )}
            {mark}
          </View>
          {onMore && <MoreLink text={more} label={`${title ?? ''}${more}`} onPress={onMore} />}
        </View>
      )}
      {children}
    </View>
  );

export const MoreLink = ({text = '更多', label, onPress}: {text?: string; label?: string; onPress: () => void}) => (
  <Touch label={label} onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_4, styles.more]}>
    <Text style={[s.fs_13, s.c_9]}>{text}</Text>
    <ChevronRight size={14} color={s.color9} />
  </Touch>
);

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12, overflow: 'hidden'},
  head: {minHeight: 40, marginTop: -8},
  more: {flexShrink: 0, minHeight: 40, paddingLeft: 12},
});
