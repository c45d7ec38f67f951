/*
 * Reads a PDF from a path as base64 and shows it in a card as high as the screen. `_show` has to
 * finish the read before it fills the state and opens the frame. `_hide` closes the frame but
 * leaves the content in the state until the next `_show` replaces it.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {PdfView} from '../../../Component/PdfView';
import {Touch} from '../../../Component/Touch';
import {HostDocuments} from '../../../host/documents';
import * as s from '../../../style';

/** A PDF among the phone's files, over the whole screen. */
export class PdfPreviewModal extends Living<object, {base64: string}> {
  state = {base64: ''};
  private frame = createRef<ModalCard>();

  _show = async (path: string): Promise<void> => {
    const base64 = await HostDocuments.readBase64(path).catch(error => console.log('PdfPreviewModal', error));
    // A failed read is logged and gives undefined, so it ends here just as an empty file does, and
    // nothing is opened. `gone` is asked after the wait, as the component may have left meanwhile.
    if (!base64 || this.gone) return;
    this.setState({base64});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} place="bottom" style={styles.page}>
        <View style={[s.flexRow, s.aCenter, styles.bar]}>
          <Touch onPress={this._hide} hitSlop={8} style={styles.close}>
            <Text style={[s.fs_14, {color: s.colorLink}]}>关闭</Text>
          </Touch>
          <Text accessibilityRole="header" style={[s.flex1, s.ta_c, s.fs_16, s.fw_m, s.c_3]}>
            PDF 预览
          </Text>
          <View style={{width: 52}} />
        </View>
        <PdfView base64={this.state.base64} style={s.flex1} />
      </ModalCard>
    );
  }
}

/**
 * `close` is as wide as the empty view at the other end of the bar. The title is centred between
 * the two, so change both widths together.
 */
const styles = StyleSheet.create({
  page: {
    height: s.SCREEN_HEIGHT,
    maxHeight: s.SCREEN_HEIGHT,
    marginTop: 0,
    borderRadius: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
  bar: {height: s.NavBarHeight, paddingTop: s.StatusBarHeight, paddingHorizontal: 12},
  close: {...s.center, width: 52, height: 28, borderRadius: 14, backgroundColor: '#f0f0f0'},
});
