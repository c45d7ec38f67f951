import {CircleChevronRight} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  /** Cards of equal height. */
  children: ReactNode;
  /** Opens the whole list; without it the strip ends with its last card. */
  onMore?: () => void;
  moreText?: string;
  /** What stands at the sides, so that cards pass below the edge of the card around. */
  inset?: number;
}

/** Cards beside each other, and at their end the way to all of them. */
export const CardStrip = ({children, onMore, moreText = '更多内容', inset = 12}: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={{marginHorizontal: -inset}}
    contentContainerStyle={[styles.row, {paddingHorizontal: inset}]}
  >
    {children}
    {onMore && (
      <Touch onPress={onMore} style={styles.more}>
        <CircleChevronRight size={24} color={s.color9} />
        <Text style={[s.c_6, s.fs_12]}>{moreText}</Text>
      </Touch>
    )}
  </ScrollView>
);

/** Keeps the room of cards that are on their way. */
export const CardStripRoom = ({width, height}: {width: number; height: number}) => (
  <View style={[styles.row, {height, overflow: 'hidden'}]} accessibilityLabel="数据加载中">
    {[0, 1, 2].map(card => (
      <View key={card} style={{width, height, borderRadius: 8, backgroundColor: '#F4F4F6'}} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8},
  more: {...s.center, width: 76, gap: 8, borderRadius: 8, backgroundColor: '#F6F6F8'},
});
