/*
 * Keeps the text being typed in local state and hands it to the parent through `callbackKeyword`
 * only on a submit from the keyboard, on a tap on the search button, or when the field becomes
 * empty. Typing by itself therefore starts no search. The keyword goes out as it was typed, spaces
 * included, so trimming is left to the receiver.
 */
import {CircleX, Search} from 'lucide-react-native';
import {useState} from 'react';
import {Image, Keyboard, StyleSheet, Text, View} from 'react-native';
import {TextInput} from '../../Component/TextInput';
import {Touch} from '../../Component/Touch';
import {icon_back_white} from '../../host/images';
import {GoBack} from '../../navigation';
import * as s from '../../style';

interface Props {
  placeholder: string;
  callbackKeyword: (keyword: string) => void;
}
/** The way back, and a field for a name; an emptied field asks for all of them. */
export const NameSearchBar = ({placeholder, callbackKeyword}: Props) => {
  const [keyword, keep] = useState('');
  // Shared by the field and the clear button, so erasing the last letter and tapping the cross
  // have the same effect. Typing "ab" reports nothing; going back to an empty field reports '' at
  // once, without a submit.
  const type = (text: string) => {
    keep(text);
    if (!text) callbackKeyword('');
  };
  return (
    <View style={[s.flexRow, s.aCenter, styles.bar]}>
      <Touch label="返回" onPress={() => GoBack()} style={styles.back}>
        <View style={styles.disc}>
          <Image source={icon_back_white} style={{width: 22, height: 22}} />
        </View>
      </Touch>
      <View style={styles.field}>
        <Search size={16} color={s.color9} />
        <TextInput
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={s.color9}
          returnKeyType="search"
          value={keyword}
          onChangeText={type}
          onSubmitEditing={() => callbackKeyword(keyword)}
          style={styles.input}
        />
        {!!keyword && (
          <Touch quick label="清空" hitSlop={6} onPress={() => type('')} style={styles.clear}>
            <CircleX size={16} color={s.color9} />
          </Touch>
        )}
        <Touch
          quick
          hitSlop={6}
          onPress={() => {
            // A tap on this button is no submit of the field, so the keyboard has to be put away
            // here or it could stay over the results.
            Keyboard.dismiss();
            callbackKeyword(keyword);
          }}
          style={styles.button}
        >
          <Text style={[s.fs_13, s.c_w]}>搜索</Text>
        </Touch>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {height: 50, paddingRight: 12},
  back: {...s.center, width: 48, height: 44},
  disc: {...s.center, width: 32, height: 32, borderRadius: 16, backgroundColor: '#00000040'},
  field: {...s.bgc_w, ...s.flex1, ...s.flexRow, ...s.aCenter, height: 36, borderRadius: 18, paddingLeft: 12},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, height: 36, minWidth: 0, paddingVertical: 0, paddingHorizontal: 6},
  clear: {...s.center, width: 30, height: 32},
  button: {
    ...s.center,
    height: 30,
    marginRight: 3,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: s.hyStyleColor,
  },
});
