import {TriangleAlert} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';

/** What the member has to know before it goes on, across the top of a form; '' leaves it out. */
export const NoticeStrip = ({text}: {text?: string}) =>
  text ? (
    <View accessibilityRole="alert" style={[s.flexRow, s.gap_8, styles.strip]}>
      <TriangleAlert size={15} color={s.colorWarn} style={{marginTop: 2}} />
      <Text style={[s.flex1, s.fs_13, styles.text]}>{text}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  strip: {backgroundColor: '#FFF3EC', paddingHorizontal: 16, paddingVertical: 10},
  text: {color: s.colorWarn, lineHeight: 19},
});
