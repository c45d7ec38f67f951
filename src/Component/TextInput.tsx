import type {Ref} from 'react';
import {TextInput as PhoneInput, type TextInputProps} from 'react-native';

/** The phone's field. An iPhone's number keys have none that puts them away: "完成" stands above them. */
export const TextInput = (props: TextInputProps & {ref?: Ref<PhoneInput>}) => (
  <PhoneInput inputAccessoryViewButtonLabel="完成" {...props} />
);
