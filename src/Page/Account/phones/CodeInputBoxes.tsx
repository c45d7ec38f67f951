/*
 * Shows a code in separate boxes while one invisible field over them takes the typing, so
 * deleting, pasting and the phone's code suggestions work on a single text.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TextInput} from '../../../Component/TextInput';
import * as s from '../../../style';
import {range} from '../../../util';

interface Props {
  inputSize?: number;
  /** Gets the whole text after every change. */
  callback: (text: string) => void;
}

/** A box for each digit of a code; the field itself lies over them, unseen. */
export const CodeInputBoxes = ({inputSize = 6, callback}: Props) => {
  const [text, setText] = useState('');
  const change = (typed: string) => {
    setText(typed);
    callback(typed);
  };
  // With '12' typed, boxes 0 and 1 show digits and box 2 gets the coloured border. A full code
  // marks no box, since its length is past the last index.
  return (
    <View>
      <View style={[s.flexRow, s.between, s.gap_8]}>
        {range(0, inputSize - 1).map(at => (
          <View key={at} style={[s.center, styles.box, at === text.length && styles.next]}>
            <Text style={[s.fw_b, s.c_3, {fontSize: 22}]}>{text[at]}</Text>
          </View>
        ))}
      </View>
      <TextInput
        autoFocus
        caretHidden
        accessibilityLabel="短信验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        maxLength={inputSize}
        value={text}
        onChangeText={change}
        style={[s.fill, styles.field]}
      />
    </View>
  );
};

/**
 * The opacity stays just above zero because iOS gives no touches to a view that is fully
 * transparent.
 */
const styles = StyleSheet.create({
  box: {
    flexShrink: 1,
    width: 46,
    height: 52,
    borderRadius: 8,
    backgroundColor: s.colorBg,
    borderWidth: 1,
    borderColor: s.colorBg,
  },
  next: {borderColor: s.colorTheme},
  field: {color: 'transparent', backgroundColor: 'transparent', opacity: 0.02},
});
