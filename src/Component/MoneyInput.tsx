import type {Ref} from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import * as s from '../style';
import {verifyInput} from '../util';
import {TextInput} from './TextInput';

interface Props extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> {
  /** The amount as typed; '' when empty. A record that was loaded may hold a number, or nothing. */
  value: string | number | null | undefined;
  onChangeText: (amount: string) => void;
  /** Whole amounts only. */
  whole?: boolean;
  /** Before the amount. */
  sign?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** A field for an amount of money: at most two decimals, no stray signs, no zeros in front. */
export const MoneyInput = ({
  value,
  onChangeText,
  whole,
  sign = '¥',
  style,
  textStyle,
  onBlur,
  ref,
  maxLength,
  ...rest
}: Props) => {
  const amount = String(value ?? '');
  return (
    <View style={[s.flexRow, s.aCenter, style]}>
      {!!sign && <Text style={[styles.text, textStyle, {marginRight: 4}]}>{sign}</Text>}
      <TextInput
        placeholderTextColor={s.color9}
        {...rest}
        ref={ref}
        value={amount}
        keyboardType={whole ? 'number-pad' : 'decimal-pad'}
        onChangeText={text => onChangeText(verifyInput(whole ? 'positiveInteger' : 'price', text).slice(0, maxLength))}
        onBlur={event => {
          // The member has typed "12." and no decimals: the point goes.
          if (amount.endsWith('.')) onChangeText(amount.slice(0, -1));
          onBlur?.(event);
        }}
        style={[styles.text, styles.field, textStyle]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  text: {...s.c_3, ...s.fs_16, ...s.fw_m},
  field: {...s.flex1, minWidth: 0, minHeight: 40, paddingVertical: 0},
});
