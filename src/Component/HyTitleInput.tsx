import {useState} from 'react';
import {TextInput} from 'react-native';
import * as s from '../style';

/** A title on as many lines as it needs; the return key adds none. */
export const HyTitleInput = ({callback}: {callback: (title: string) => void}) => {
  const [title, setTitle] = useState('');
  return (
    <TextInput
      multiline
      value={title}
      onChangeText={text => {
        const next = text.replace('\n', '');
        setTitle(next);
        callback(next);
      }}
      maxLength={100}
      placeholder="填写标题"
      placeholderTextColor={s.color9}
      accessibilityLabel="标题"
      style={[s.fs_15, s.c_3, {lineHeight: 20, paddingVertical: 2}, growing]}
    />
  );
};
/** Phones let a field grow by themselves, browsers have to be told. */
const growing: object = s.isWeb() ? {fieldSizing: 'content'} : {};
