import {CircleX, Search} from 'lucide-react-native';
import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../style';
import {useFitting} from './fitting';
import {TextInput} from './TextInput';
import {Touch} from './Touch';

interface Props {
  value: string;
  onChange: (text: string) => void;
  /** The keyboard's search key. */
  onSubmit?: () => void;
  placeholder: string;
  maxLength?: number;
  onFocus?: () => void;
  onBlur?: () => void;
  /** In place of just emptying the text. */
  onClear?: () => void;
  /** A pale ground, for a field that stands on a picture. */
  isWhite?: boolean;
  ref?: Ref<TextInput>;
}

/** The field of a search, as wide as its row allows. */
export const SearchField = ({value, onChange, onSubmit, onClear, isWhite, ref, ...input}: Props) => {
  const {onLayout, fitted} = useFitting(input.placeholder, 14);
  return (
    <View style={[s.flexRow, s.aCenter, s.flex1, styles.field, isWhite && s.bgc_w]}>
      <Touch label="查找" onPress={onSubmit} hitSlop={12}>
        <Search size={16} color={s.color9} />
      </Touch>
      <TextInput
        ref={ref}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        {...input}
        placeholderTextColor={s.color9}
        accessibilityLabel="搜索"
        returnKeyType="search"
        onLayout={onLayout}
        style={[styles.input, !value && fitted]}
      />
      {!!value && (
        <Touch label="清空" quick onPress={onClear ?? (() => onChange(''))} style={[s.center, styles.clear]}>
          <CircleX size={16} color={s.color9} />
        </Touch>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // Darker than whatever it stands on.
  field: {height: 36, borderRadius: 18, paddingLeft: 12, gap: 6, backgroundColor: '#00000011'},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, height: 36, minWidth: 0, paddingVertical: 0},
  clear: {width: 40, height: 36},
});
