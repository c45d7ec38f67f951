/*
 * Draws a multiline field whose text comes from `value` and goes back through `onChange`, with the
 * count below it. One ref joins the field to `FieldView`, so that `showField` can both scroll to
 * it and give it the keyboard.
 */
import {useRef} from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import * as s from '../../style';
import {TextInput} from '../TextInput';
import {FieldView} from './FieldView';

interface Props extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'maxLength' | 'style'> {
  value: string | null | undefined;
  onChange: (text: string) => void;
  /** So many characters fit; the corner counts them. */
  max: number;
  height?: number;
  /** The name by which `checks` finds the text. */
  field?: string;
  style?: StyleProp<ViewStyle>;
}

/** Room for several sentences, with a count of the characters. */
export const CountedText = ({value, onChange, max, height = 96, field, style, ...input}: Props) => {
  const ref = useRef<TextInput>(null);
  // Null and undefined become '', so an untouched field counts 0.
  const text = String(value ?? '');
  // Larger phone text makes the field taller, but smaller text does not make it lower: 96 becomes
  // 144 at 1.5 and stays 96 at 0.8.
  const {fontScale} = useWindowDimensions();
  // Callers can override the props before `{...input}`, but not those after it.
  return (
    <FieldView field={field} input={ref}>
      <View style={[styles.box, style]}>
        <TextInput
          placeholderTextColor={s.color9}
          accessibilityLabel={input.placeholder}
          {...input}
          ref={ref}
          multiline
          maxLength={max}
          value={text}
          onChangeText={onChange}
          style={[styles.text, {height: height * Math.max(1, fontScale)}]}
        />
        <Text style={[s.fs_12, s.c_9, s.ta_r]}>
          {text.length}/{max}
        </Text>
      </View>
    </FieldView>
  );
};

const styles = StyleSheet.create({
  box: {backgroundColor: '#F7F7F7', borderRadius: 8, padding: 10, marginVertical: 10},
  text: {...s.fs_15, ...s.c_3, lineHeight: 21, padding: 0, textAlignVertical: 'top'},
});
