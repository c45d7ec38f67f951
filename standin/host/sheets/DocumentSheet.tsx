/*
 * Shows a PDF that arrives as a data URL on a full-screen sheet; the button and closing the sheet
 * both answer with undefined.
 */
import {View} from 'react-native';
import {PdfView} from '../../../src/Component/PdfView';
import type {Question} from '../surfaces';
import {Button} from './controls';

/** The phone's viewer for documents. */
export const documentSheet = (address: string): Question<void> => ({
  title: '附件预览',
  full: true,
  closed: undefined,
  // The viewer gets bare base64: what stands up to the first comma and from a '#' on is cut off.
  content: done => (
    <View style={{flex: 1, gap: 12}}>
      <PdfView base64={address.slice(address.indexOf(',') + 1).split('#')[0]} />
      <Button label="返回 Zinquo" onPress={() => done()} />
    </View>
  ),
});
