/*
 * Draws a minus button, a number field and a plus button around a `value` that the parent keeps:
 * each change goes out through `onChange` and shows once the parent passes the new value in. The
 * buttons keep to `min` and `max` at once, while typing is held only to the upper limits until the
 * field is left.
 */
import {Minus, Plus} from 'lucide-react-native';
import {StyleSheet, View} from 'react-native';
import * as s from '../style';
import {verifyInput} from '../util';
import {TextInput} from './TextInput';
import {Touch} from './Touch';

interface Props {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** What is counted. */
  label?: string;
}

/** A number typed by hand ends here; the buttons count on. */
const MOST_TYPED = 9999;

/** A whole number to count up and down, or to type. */
export const Stepper = ({value, onChange, min = 1, max = Infinity, label = '数量'}: Props) => {
  // Should `min` be above `max`, `max` wins, as it is applied last.
  const to = (next: number) => onChange(Math.min(max, Math.max(min, next)));
  const button = (name: string, Icon: typeof Plus, next: number) => (
    <Touch
      label={name + label}
      quick
      disabled={next < min || next > max}
      onPress={() => to(next)}
      style={styles.button}
    >
      <Icon size={18} color={next < min || next > max ? '#CCCCCC' : s.color3} />
    </Touch>
  );
  // With a `min` of 5, typing 12 passes through 1, so the lower limit has to wait for `onBlur`. A
  // `value` of 0 is drawn as an empty field, which lets the user clear it before typing anew.
  return (
    <View style={[s.flexRow, s.aCenter]}>
      {button('减少', Minus, value - 1)}
      <TextInput
        accessibilityLabel={label}
        keyboardType="number-pad"
        value={value ? String(value) : ''}
        onChangeText={text => onChange(Math.min(max, MOST_TYPED, Number(verifyInput('number', text))))}
        onBlur={() => to(value)}
        placeholder="0"
        placeholderTextColor={s.color9}
        selectTextOnFocus
        style={styles.field}
      />
      {button('增加', Plus, value + 1)}
    </View>
  );
};

const styles = StyleSheet.create({
  button: {...s.center, width: 40, height: 40},
  field: {
    ...s.fs_15,
    ...s.c_3,
    ...s.ta_c,
    width: 48,
    height: 32,
    padding: 0,
    borderRadius: 6,
    backgroundColor: s.colorBg,
  },
});
