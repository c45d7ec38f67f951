import {createRef} from 'react';
import {ActivityIndicator, Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {PdfView} from '../../../Component/PdfView';
import {Touch} from '../../../Component/Touch';
import {DOWNLOADS, HostDocuments} from '../../../host/documents';
import {HostMedia} from '../../../host/files';
import {AppPMType} from '../../../host/HostApi';
import {imageUrl} from '../../../host/images';
import {loadingToast, toast} from '../../../host/toast';
import {openPdf} from '../../../services/files';
import {saveToLocalImage} from '../../../services/media';
import {ensurePermission} from '../../../services/permissions';
import * as s from '../../../style';
import {fileName} from '../../../util';
import {safeDownload} from '../../../webProjects';
import {THUMB} from '../shared/InvoiceFileThumb';
import {PdfPreviewModal} from './PdfPreviewModal';

export interface InvoiceAttachment {
  url: string;
  /** Of the copy on the phone. */
  file_name?: string;
}
interface State {
  downloading: boolean;
  /** The copy on the phone; '' without one. */
  base64: string;
}

/** Where the phone keeps its copy: on Android the member finds it among the downloads. */
export function copyOf({url, file_name}: InvoiceAttachment): string {
  const last = file_name || fileName(url) || 'document.pdf';
  const name = file_name || /\.pdf$/i.test(last) ? last : `${last}.pdf`;
  return s.isIOS() ? name : DOWNLOADS + name;
}

/** The hidden page that becomes a picture, and how long it may take to be drawn. */
const PAGE = {width: s.SCREEN_WIDTH * 4, height: (s.SCREEN_WIDTH * 4 * 242) / 337};
const MOST_WAITS = 5;
const WAIT = 0.5;

/** An issued invoice: to look at, to save, and to save as a picture. Its copy stays on the phone. */
export class InvoiceAttachmentView extends Living<{invoice: InvoiceAttachment}, State> {
  state: State = {downloading: false, base64: ''};
  private path = copyOf(this.props.invoice);
  private preview = createRef<PdfPreviewModal>();
  private pageId = `invoice_page_${this.path}`;
  private isDrawn = false;
  private isSaving = false;

  componentDidMount() {
    void this.read();
  }
  private async read() {
    const base64 = await HostDocuments.readBase64(this.path).catch(() => '');
    if (!this.gone) this.setState({base64});
  }

  /** Downloads the invoice, and tells whether the copy is there now. A refused permission brings no message. */
  private async download(): Promise<boolean> {
    if (this.state.downloading || !(await ensurePermission(AppPMType.ALBUM)) || this.gone) return false;
    this.setState({downloading: true});
    const failed = await safeDownload(this.props.invoice.url, this.path).then(
      ({statusCode}) => (statusCode === 200 ? '' : String(statusCode)),
      error => String(error?.message ?? error),
    );
    if (this.gone) return false;
    this.setState({downloading: false});
    if (failed) toast(`下载失败：${failed}`, 2);
    else await this.read();
    return !failed && !this.gone;
  }

  private show = async () => {
    if (this.state.base64 || (await this.download())) void this.preview.current?._show(this.path);
  };

  private saveAsPicture = async () => {
    if (this.isSaving) return;
    this.isSaving = true;
    try {
      if (s.isIOS())
        await this.savePicture(async () => (await PdfPageRenderer.generate(this.props.invoice.url, 0, 1)).uri);
      else if (this.state.base64 || (await this.download())) {
        await this.pause();
        if (await ensurePermission(AppPMType.ALBUM)) await this.savePicture(this.drawnPage);
      }
    } finally {
      this.isSaving = false;
    }
  };
  private pause = () => new Promise<void>(resolve => this.after(WAIT, resolve));
  /** The hidden page as a picture, once it is drawn. */
  private drawnPage = async () => {
    for (let waits = 0; !this.isDrawn; waits++) {
      if (waits === MOST_WAITS) {
        toast('保存失败，请稍后再试');
        return '';
      }
      await this.pause();
    }
    return HostMedia.snapshot(this.pageId, PAGE);
  };
  private async savePicture(draw: () => Promise<string>) {
    const hide = loadingToast('保存为图片中...');
    const forget = this.atEnd(hide);
    const uri = await draw().catch(error => void console.log('saveAsPicture', error));
    const end = (text: string, seconds: number) => {
      forget();
      hide();
      toast(text, seconds);
    };
    if (uri)
      await saveToLocalImage(
        uri,
        () => end('保存成功', 1),
        message => end(message || '保存失败', 2),
      );
    forget();
    hide();
  }

  render() {
    const {downloading, base64} = this.state;
    return (
      <View style={[s.aCenter, s.gap_4, {width: THUMB}]}>
        <Touch onPress={() => void this.show()} style={[s.center, s.gap_8, styles.tile]}>
          <Image source={{uri: imageUrl('OfflineInvoiceDetail_File_Pdf.png')}} style={styles.picture} />
          <Text style={[s.fs_12, s.c_6]}>预览</Text>
          {downloading && (
            <View style={[s.fill, s.center, styles.cover]}>
              <ActivityIndicator color={s.colorW} />
            </View>
          )}
        </Touch>
        <Link text="保存PDF" onPress={() => void openPdf(this.props.invoice.url, '发票异常，请联系客服处理')} />
        <Link text="保存为图片" onPress={() => void this.saveAsPicture()} />
        {!!base64 && !s.isIOS() && (
          <View nativeID={this.pageId} pointerEvents="none" style={styles.page}>
            <PdfView
              base64={base64}
              onLoaded={() => {
                this.isDrawn = true;
              }}
              style={PAGE}
            />
          </View>
        )}
        <PdfPreviewModal ref={this.preview} />
      </View>
    );
  }
}

/** Makes a picture of a page of a PDF from the web; 0 is the first one. */
export const PdfPageRenderer = {
  generate: (url: string, page: number, scale: number) => HostMedia.drawPdfPage(url, page, scale),
};

const Link = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.center, {minHeight: 32}]}>
    <Text style={[s.fs_13, {color: s.colorLink}]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  tile: {width: THUMB, height: THUMB, borderRadius: 8, backgroundColor: s.colorBg, overflow: 'hidden'},
  picture: {width: 40, height: 40},
  cover: {backgroundColor: '#00000033'},
  // Drawn, but out of sight and without a place of its own.
  page: {position: 'absolute', left: 0, top: 0, width: 1, height: 1, overflow: 'hidden', opacity: 0, zIndex: -1},
});
