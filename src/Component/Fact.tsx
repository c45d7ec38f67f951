import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {copyAs} from '../services/phone';
import * as s from '../style';
import {CardEdge} from './CardEdge';
import {Touch} from './Touch';

/** A white part of a detail under its title. */
export const Section = ({
  title,
  right,
  children,
  style,
}: {
  title?: string;
  right?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[s.card, style]}>
    {!!title && (
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8, styles.head]}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, {flexShrink: 1}]}>
          {title}
        </Text>
        {right}
      </View>
    )}
    <CardEdge value={s.card.padding}>{children}</CardEdge>
  </View>
);

interface FactProps {
  name: string;
  value?: string | number | null;
  red?: boolean;
  /** Of the name, where the values of several facts begin in one line. */
  width?: number;
  /** Under this name a long press copies the value. */
  copies?: string;
  /** What can be done with the value. */
  children?: ReactNode;
}

/** One fact of a record: its name and what it says. */
export const Fact = ({name, value, red, width, copies, children}: FactProps) => {
  const text = <Text style={[s.fs_14, red ? s.c_t : s.c_3, styles.line]}>{value ?? ''}</Text>;
  return (
    <View style={[s.flexRow, s.flexWrap, styles.fact]}>
      <Text style={[s.fs_14, s.c_6, styles.line, {minWidth: width}]}>{name}</Text>
      {copies ? (
        <Touch role="text" onLongPress={() => copyAs(copies, value)} style={styles.value}>
          {text}
        </Touch>
      ) : (
        <View style={styles.value}>{text}</View>
      )}
      {children}
    </View>
  );
};

/** A word beside a fact that does something with it. */
export const FactLink = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch onPress={onPress} hitSlop={10}>
    <Text style={[s.fs_13, styles.line, {color: s.colorLink}]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  head: {minHeight: 24, marginBottom: 8},
  fact: {justifyContent: 'flex-end', columnGap: 8, paddingVertical: 5},
  // When large text leaves less room than this, the links move below the value.
  value: {...s.flex1, minWidth: 110},
  line: {lineHeight: 20},
});
