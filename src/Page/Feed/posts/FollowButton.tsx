import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** Red where there is something to follow, grey where that is done. */
export const FollowButton = ({text, on, onPress}: {text?: string; on: boolean; onPress: () => void}) => (
  <Touch hitSlop={9} onPress={onPress} style={[styles.pill, on && {backgroundColor: '#F1F1F1'}]}>
    <Text style={[s.fs_12, on ? s.c_9 : s.c_t]}>{text ?? (on ? '已关注' : '关注')}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  pill: {...s.center, minWidth: 60, height: 24, borderRadius: 12, paddingHorizontal: 10, backgroundColor: '#FFECEC'},
});
