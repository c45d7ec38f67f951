/*
 * Draws a search field whose text belongs to the owner: each keystroke goes out through onChange
 * and comes back as value. The signal to search is the loss of focus, passed on as onLeave. The
 * clear button is there only while value holds text.
 */
import {CircleX, Search} from 'lucide-react-native';
import {StyleSheet, TextInput, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';

interface Props {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  onFocus: () => void;
  /** The field was left, by the keyboard's search key too. */
  onLeave: () => void;
  /**
   * The owner has to empty value itself, as the field keeps no text of its own.
   */
  onClear: () => void;
  /** Stands on white. */
  isGrey?: boolean;
}

/** Searches when it is left, never while typing. */
export const HelpSearchField = ({value, placeholder, onChange, onFocus, onLeave, onClear, isGrey}: Props) => (
  <View style={[styles.field, isGrey && s.bgc_bg]}>
    <Search size={16} color={s.color9} />
    <TextInput
      value={value}
      onChangeText={onChange}
      onFocus={onFocus}
      onBlur={onLeave}
      placeholder={placeholder}
      placeholderTextColor={s.color9}
      accessibilityLabel={placeholder}
      returnKeyType="search"
      style={styles.input}
    />
    {!!value && (
      <Touch label="清空" hitSlop={6} onPress={onClear} style={styles.clear}>
        <CircleX size={16} color={s.color9} />
      </Touch>
    )}
  </View>
);

/**
 * The clear button is as tall as the field, 40 by 40, so it is far easier to hit than its icon of
 * 16.
 */
const styles = StyleSheet.create({
  field: {...s.flexRow, ...s.aCenter, ...s.bgc_w, height: 40, borderRadius: 20, paddingLeft: 14, marginHorizontal: 12},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, height: 40, minWidth: 0, paddingVertical: 0, paddingHorizontal: 8},
  clear: {...s.center, width: 40, height: 40},
});
