import {type StyleProp, StyleSheet, Text, type TextStyle, View} from 'react-native';
import * as s from '../../style';
import {type Flag, isOn} from '../../util';

interface Props {
  name?: string;
  /** Has the academy's VIP card. */
  isVip?: Flag;
  style?: StyleProp<TextStyle>;
}
/** A member's name, with the mark of the VIP card behind it. */
export const VipName = ({name, isVip = 0, style}: Props) => (
  <View style={[s.flexRow, s.aCenter, {flexShrink: 1, gap: 4}]}>
    <Text numberOfLines={1} style={[{flexShrink: 1}, style]}>
      {name}
    </Text>
    {isOn(isVip) && <Text style={styles.vip}>VIP</Text>}
  </View>
);

const styles = StyleSheet.create({
  vip: {
    ...s.c_w,
    ...s.fw_b,
    flexShrink: 0,
    fontSize: 8,
    lineHeight: 12,
    paddingHorizontal: 3,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#E0A85A',
  },
});
