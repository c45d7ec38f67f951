import {type StyleProp, StyleSheet, Text, type TextInputProps, View, type ViewStyle} from 'react-native';
import * as s from '../../style';
import {type InputKind, verifyInput} from '../../util';
import {TextInput} from '../TextInput';

interface Props extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'style'> {
  value: string | number | null | undefined;
  onChange: (text: string) => void;
  kind?: InputKind;
  /** Behind the number. */
  unit?: string;
  /** What it is, for screen readers; the hint when absent. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** A number in a box of its own, for places where several stand beside each other or among words. */
export const NumberBox = ({
  value,
  onChange,
  kind = 'price',
  unit,
  label,
  placeholder = '请输入',
  style,
  ...input
}: Props) => (
  <View style={[styles.box, style]}>
    <TextInput
      maxLength={8}
      {...input}
      placeholder={placeholder}
      placeholderTextColor={s.color9}
      accessibilityLabel={label ?? placeholder}
      keyboardType={kind === 'price' ? 'decimal-pad' : 'number-pad'}
      value={String(value ?? '')}
      onChangeText={text => onChange(verifyInput(kind, text))}
      style={[styles.field, {textAlign: input.textAlign}]}
    />
    {!!unit && <Text style={[s.fs_13, s.c_6]}>{unit}</Text>}
  </View>
);

const styles = StyleSheet.create({
  box: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 4,
    height: 36,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: '#F7F7F7',
  },
  field: {...s.flex1, ...s.fs_14, ...s.c_3, minWidth: 0, height: 36, padding: 0},
});
