/*
 * Draws a wrapping row of small coloured tags, one for each label that is not empty; without
 * `labels` nothing is drawn.
 */
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../../../style';

/**
 * Keyed by the exact text of a label, so one that is worded differently loses its own colours.
 */
const looks: Record<string, {color: string; backgroundColor: string}> = {
  鲜花: {color: '#5DD4CC', backgroundColor: '#F0FFFE'},
  蛋糕: {color: '#F4C143', backgroundColor: '#FFF9EA'},
};
const other = {color: '#FF8D8D', backgroundColor: '#FFF3F3'};

/** The kinds of goods that a courier carries, and their weight. */
export const GoodsTypeTags = ({labels, style}: {labels?: readonly string[]; style?: StyleProp<ViewStyle>}) =>
  labels && (
    <View style={[s.flexRow, s.flexWrap, {gap: 7}, style]}>
      {labels.filter(Boolean).map((label, at) => {
        // '鲜花' gets its pair from `looks`; a label without an entry, such as a weight, gets
        // `other`.
        const {color, backgroundColor} = looks[label] ?? other;
        return (
          <View key={at} style={[styles.tag, {backgroundColor}]}>
            <Text numberOfLines={1} style={[s.fs_11, {color}]}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );

const styles = StyleSheet.create({
  tag: {...s.center, height: 20, minWidth: 50, borderRadius: 3, paddingHorizontal: 6},
});
