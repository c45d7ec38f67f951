import {StyleSheet, Text} from 'react-native';
import {c_t, fs_10} from '../../style';

export const DefaultTag = () => <Text style={[fs_10, c_t, styles.tag]}>默认</Text>;

const styles = StyleSheet.create({
  tag: {backgroundColor: '#FFECEC', borderRadius: 4, paddingHorizontal: 5, lineHeight: 16, overflow: 'hidden'},
});
