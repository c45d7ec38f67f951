/*
 * Lets the user type a short text and answers with it when 完成 is pressed. Line breaks are removed
 * before the text is cut to `maxLength`, so pasted breaks take up none of the length.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {CountedText} from '../../../../Component/forms';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import * as s from '../../../../style';

interface Props extends Answers<string> {
  title?: string;
  text?: string;
  maxLength?: number;
  placeHolder?: string;
}

/** A remark to write: one paragraph of a limited length. */
export const RemarkInputModal = ({title = '备注', text = '', maxLength = 50, placeHolder, answer}: Props) => {
  // Starts as `text` and is then independent of it. The sheet's `asksFirst` is on only while the
  // two differ.
  const [typed, type] = useState(text);
  return (
    <SheetModal title={title} asksFirst={typed !== text}>
      <View style={s.ph_16}>
        <CountedText
          autoFocus
          max={maxLength}
          height={110}
          placeholder={placeHolder}
          submitBehavior="blurAndSubmit"
          returnKeyType="done"
          value={typed}
          onChange={next => type(next.replace(/[\r\n]+/g, '').slice(0, maxLength))}
        />
        <Button text="完成" onPress={() => answer(typed)} />
      </View>
    </SheetModal>
  );
};
