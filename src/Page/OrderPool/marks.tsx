/*
 * Draws the small 默认 label; its rounded background is clipped by `overflow`.
 */
import {StyleSheet, Text} from 'react-native';
import * as s from '../../style';

export const DefaultTag = () => <Text style={[s.fs_10, s.c_t, styles.tag]}>默认</Text>;

const styles = StyleSheet.create({
  tag: {backgroundColor: '#FFECEC', borderRadius: 4, paddingHorizontal: 5, lineHeight: 16, overflow: 'hidden'},
});
