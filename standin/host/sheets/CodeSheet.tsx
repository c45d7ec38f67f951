/*
 * Asks the user to type a code's content or pick a sample, in place of a camera that reads it.
 * Samples fill the text field and do not answer by themselves, so they can be edited before the
 * button hands the text to `done`.
 */
import {useState} from 'react';
import {Image, TextInput, View} from 'react-native';
import {Scan_Pc_Pay_Code} from '../../../src/services/settings';
import * as s from '../../../src/style';
import {printerCodes} from '../../platform/printers/purchases';
import {currentLogin} from '../session';
import type {Question} from '../surfaces';
import {Button, Chip} from './controls';

/**
 * A function, not a constant, because the printer codes depend on who is logged in when the sheet
 * is drawn. A sample without a text gets no chip.
 */
const samples = (): Record<string, string | undefined> => ({
  运单号: 'SF1024588812345',
  团购券码: '1024588812',
  电脑付款: `${Scan_Pc_Pay_Code}web88`,
  短视频团购: 'https://v.quickvideo.example/Kx7Lm2',
  打印机: printerCodes(currentLogin()?.member_id).own,
  别人的打印机: printerCodes(currentLogin()?.member_id).other,
  网页登录: 'weblogin:845120',
});

/**
 * The answer is trimmed, so a field with nothing but spaces gives '', the same as closing the
 * sheet.
 */
function CodeSheet({picture, done}: {picture?: string; done(code: string): void}) {
  // Typing and the chips share this one value; a chip looks chosen as long as the field holds
  // exactly its text.
  const [code, setCode] = useState('');
  return (
    <View style={s.gap_12}>
      {!!picture && (
        <Image
          source={{uri: picture}}
          resizeMode="contain"
          style={{height: 140, backgroundColor: s.colorBg, borderRadius: 10}}
        />
      )}
      <TextInput
        accessibilityLabel="码的内容"
        placeholder="码的内容"
        placeholderTextColor={s.color9}
        value={code}
        onChangeText={setCode}
        style={[s.fs_15, s.c_3, s.ph_12, {height: 48, borderRadius: 10, backgroundColor: s.colorBg}]}
      />
      <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
        {Object.entries(samples()).map(
          ([label, text]) =>
            text && <Chip key={label} label={label} chosen={code === text} onPress={() => setCode(text)} />,
        )}
      </View>
      <Button label="识别" onPress={() => done(code.trim())} />
    </View>
  );
}

/** Asks what a code says: a browser has no reader of its own. '' = none found. */
export const codeSheet = (title: string, picture?: string): Question<string> => ({
  title,
  text: '手机会自动读出码的内容。请填写或选择：',
  closed: '',
  content: done => <CodeSheet picture={picture} done={done} />,
});
