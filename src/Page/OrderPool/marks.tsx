import {Check} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {c_t, center, colorTheme, colorW, fs_10} from '../../style';

/** The round mark before one of several choices, or before a box to tick. */
export const RadioMark = ({on, size = 18}: {on: boolean; size?: number}) => (
  <View style={[styles.mark, {width: size, height: size, borderRadius: size / 2}, on && styles.on]}>
    {on && <Check size={size * 0.66} color={colorW} strokeWidth={3} />}
  </View>
);

export const DefaultTag = () => <Text style={[fs_10, c_t, styles.tag]}>默认</Text>;

const styles = StyleSheet.create({
  mark: {...center, borderWidth: 1.5, borderColor: '#CCCCCC'},
  on: {backgroundColor: colorTheme, borderColor: colorTheme},
  tag: {backgroundColor: '#FFECEC', borderRadius: 4, paddingHorizontal: 5, lineHeight: 16, overflow: 'hidden'},
});
