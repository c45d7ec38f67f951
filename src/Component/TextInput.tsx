import type {Ref} from 'react';
import {TextInput as PhoneInput, StyleSheet, type TextInputProps} from 'react-native';

export type TextInput = PhoneInput;
/**
 * The phone's field, the same on each. An iPhone's number keys have none that puts them away: "完成" stands above them. Android
 * would add room of its own above and below the text, and cut it off in a low field.
 */
export const TextInput = ({style, value, ...props}: TextInputProps & {ref?: Ref<PhoneInput>}) => (
  <PhoneInput
    inputAccessoryViewButtonLabel="完成"
    {...props}
    // What consists of figures alone may have come as a number, which a phone's field leaves out.
    value={value === undefined ? value : String(value ?? '')}
    style={[styles.plain, style]}
  />
);

// Not written in place: in a browser that would beat the room that a field gives its text with `paddingHorizontal`.
const styles = StyleSheet.create({plain: {padding: 0}});

/** The field that is typed in. */
export const focusedField = () => PhoneInput.State.currentlyFocusedInput();
