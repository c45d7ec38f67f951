import {type ReactNode, type RefObject, useRef} from 'react';
import {StyleSheet, Text, type TextInputProps} from 'react-native';
import * as s from '../../style';
import {type InputKind, PHONE_RULE, verifyInput} from '../../util';
import {useFitting} from '../fitting';
import {TextInput} from '../TextInput';
import {FormRow, type FormRowProps} from './FormRow';

interface Props
  extends Pick<FormRowProps, 'label' | 'labelWidth' | 'required' | 'field' | 'tip' | 'below' | 'onHelp'>,
    Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'style'> {
  value: string | number | null | undefined;
  onChange: (text: string) => void;
  /** What the field takes; the rest of a pasted text falls away. */
  kind?: InputKind | 'phone';
  /** Behind the text: a unit, a button. */
  right?: ReactNode;
  /** For whoever brings the keyboard up. */
  inputRef?: RefObject<TextInput | null>;
}

const keyboards: Partial<Record<InputKind | 'phone', TextInputProps['keyboardType']>> = {
  phone: 'phone-pad',
  price: 'decimal-pad',
  number: 'number-pad',
  positiveInteger: 'number-pad',
};

const FONT = 15;

/** A row to type in. */
export const TextRow = ({
  label,
  labelWidth,
  required,
  field,
  tip,
  below,
  onHelp,
  right,
  value,
  onChange,
  kind,
  inputRef,
  maxLength,
  ...input
}: Props) => {
  const filter = (text: string) => (kind === 'phone' ? PHONE_RULE(text) : kind ? verifyInput(kind, text) : text);
  const own = useRef<TextInput>(null);
  const ref = inputRef ?? own;
  const {placeholder = label && `请输入${label}`} = input;
  const {onLayout, fitted} = useFitting(placeholder, FONT);
  const text = String(value ?? '');
  // A phone's field shows one line, and nobody can move the rest of it into sight where nothing can be typed.
  const isOnlyRead = input.editable === false && !input.multiline && !!text;
  return (
    <FormRow
      {...{label, labelWidth, required, field, tip, below, onHelp}}
      input={ref}
      isLong={input.multiline}
      right={typeof right === 'string' ? <Text style={[s.fs_14, s.c_6]}>{right}</Text> : right}
    >
      {isOnlyRead ? (
        <Text style={[s.fs_15, s.c_3, s.pv_4, {lineHeight: 21, textAlign: input.textAlign}]}>{text}</Text>
      ) : (
        <TextInput
          accessibilityLabel={label}
          placeholderTextColor={s.color9}
          keyboardType={kind && keyboards[kind]}
          {...input}
          placeholder={placeholder}
          onLayout={onLayout}
          ref={ref}
          value={text}
          // Signs that fall away take no room: "139 0000 7788" is a number of eleven digits.
          maxLength={kind ? undefined : maxLength}
          onChangeText={typed => onChange(kind ? filter(typed).slice(0, maxLength) : typed)}
          style={[styles.field, input.multiline ? styles.long : !value && fitted, {textAlign: input.textAlign}]}
        />
      )}
    </FormRow>
  );
};

const styles = StyleSheet.create({
  field: {fontSize: FONT, ...s.c_3, minHeight: 40, paddingVertical: 0, paddingHorizontal: 0},
  long: {paddingVertical: 10, lineHeight: 21, textAlignVertical: 'top'},
});
