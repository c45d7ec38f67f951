/*
 * Draws short words about an order as small coloured labels. `OrderTags` lays out a wrapping row
 * of them in the default red, and tags in another look are added as children behind the texts.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../style';

const looks = {
  red: {color: s.colorTheme, backgroundColor: '#FFF0F0'},
  orange: {color: s.colorWarn, backgroundColor: '#FFF4E8'},
  blue: {color: s.colorLink, backgroundColor: '#EEF3FF'},
  grey: {color: s.color6, backgroundColor: s.colorBg},
};

/** A word about an order on a coloured ground. */
export const OrderTag = ({text, look = 'red'}: {text: string; look?: keyof typeof looks}) => (
  <Text numberOfLines={1} style={[s.fs_11, styles.tag, looks[look]]}>
    {text}
  </Text>
);

/**
 * Empty texts are dropped, so a caller may pass '' for a tag that does not apply. The text is also
 * the React key, so the texts of one row must differ.
 */
export const OrderTags = ({texts = [], children}: {texts?: string[]; children?: ReactNode}) => (
  <View style={[s.flexRow, s.flexWrap, s.gap_4]}>
    {texts.filter(Boolean).map(text => (
      <OrderTag key={text} text={text} />
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  tag: {flexShrink: 0, borderRadius: 4, paddingHorizontal: 6, lineHeight: 18, overflow: 'hidden', maxWidth: 200},
});
