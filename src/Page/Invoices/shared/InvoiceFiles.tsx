/*
 * Lets a member choose pictures or a PDF, uploads them and hands the new list to the owner. The
 * owner holds the list: `choose` starts an upload, `uploaded` takes the answer, `keep` reports the
 * result through `onChange`, and the new props come back to be drawn. Between those steps the
 * field `files` is ahead of the props, while `uploads` counts the uploads still running. Each
 * start must be matched by one answer, or `isUploading` would stay true.
 */
import {Plus} from 'lucide-react-native';
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {FileType} from '../../../model/fileType';
import {type InvoiceFileEntry, MOST_INVOICE_FILES} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {FileChooser, mayReadFiles} from '../../../services/files';
import * as s from '../../../style';
import {is_pdf} from '../../../util';
import {InvoiceFileThumb, THUMB} from './InvoiceFileThumb';

interface Props {
  files: readonly InvoiceFileEntry[];
  /** Without it they are only shown. */
  onChange?: (files: InvoiceFileEntry[]) => void;
}

const kinds = [
  {label: '照片', value: FileType.IMAGE},
  {label: 'PDF', value: FileType.PDF},
];
/** What the host says of a file that shows no invoice. After several of them the member is offered help. */
const NO_INVOICE = '系统检测到您上传的图片未包含发票信息';
/**
 * Refusals that are merely shown as a toast: with 2, the third one brings the dialog.
 */
const PATIENCE = 2;

/** The files of an invoice, up to three pictures or PDFs: chosen, uploaded, viewed and removed. */
export class InvoiceFiles extends Acting<Props, {uploads: number}> {
  /**
   * Counts calls to the host, not files: several photos picked together are one upload.
   */
  state = {uploads: 0};
  /**
   * Never set back, so after the third refusal each further one offers help again.
   */
  private refusals = 0;
  /** The newest files, which `props` may not hold yet: two uploads can end before the form is drawn again. */
  private files = this.props.files;

  /**
   * Takes over the list only when the owner passed another one. A redraw caused by `uploads` alone
   * must not put older props over newer files.
   */
  componentDidUpdate({files}: Props) {
    if (files !== this.props.files) this.files = this.props.files;
  }

  /** A file is still on its way. */
  isUploading = () => this.state.uploads > 0;

  /**
   * Cuts what exceeds the limit, as uploads running side by side can bring too many. The owner
   * gets a copy, so changes to its array do not reach the field.
   */
  private keep(files: readonly InvoiceFileEntry[]) {
    this.files = files.slice(0, MOST_INVOICE_FILES);
    this.props.onChange?.([...this.files]);
  }
  /**
   * Works from the previous state because several changes may be batched: two starts at once must
   * give 2, not 1.
   */
  private change(by: number) {
    this.setState(({uploads}) => ({uploads: uploads + by}));
  }
  /** The answer of an upload: what was accepted is kept, whatever else it says. */
  private uploaded(accepted: InvoiceFileEntry[], answer: {status: string; msg: string} | null, otherwise: string) {
    // An answer that arrives after the component has gone changes neither the count nor the
    // owner's list.
    if (this.gone) return;
    this.change(-1);
    // Appends to the field, not to the props: if B and C arrive after A before a redraw, the
    // result is A, B, C. From the props it would be A, C, and B would be lost.
    if (accepted.length) this.keep([...this.files, ...accepted]);
    if (!answer?.status) void this.refused(answer?.msg ?? '', otherwise);
  }

  private choose = async () => {
    const kind = await this.oneOf('', kinds);
    if (!kind) return;
    if (kind === FileType.IMAGE)
      return PushToPage('SelectPhotoPage', {
        limitType: 'Photos',
        limitCount: MOST_INVOICE_FILES - this.files.length,
        // The count goes up here, when the photos have been handed over, not when the page for
        // choosing opens.
        callback: (_, photos) => {
          this.change(1);
          NativeApi.uploadPhotosForType([...photos], 'invoice', false, answer =>
            this.uploaded(
              (answer?.image ?? []).map(({url, name}) => ({img_url: url, img_path: name})),
              answer,
              '图片上传失败',
            ),
          );
        },
      });
    // The component may go while a question or the chooser is open, so `gone` is checked after
    // each of these waits.
    if (!(await mayReadFiles()) || this.gone) return;
    const chosen = await FileChooser.pickerSingleFile(FileType.PDF);
    if (this.gone) return;
    if (!chosen.status) return toast(chosen.message);
    this.change(1);
    // A PDF is accepted only with a truthy status, whereas pictures are taken from the answer
    // whatever its status.
    NativeApi.uploadPDF(chosen.data, 'invoice', answer => {
      const {url = '', file_name = ''} = answer?.data ?? {};
      this.uploaded(answer?.status ? [{img_url: url, img_path: file_name}] : [], answer, '文件上传失败');
    });
  };

  /**
   * Looks for the phrase inside the message, so text around it does no harm. Other failures are
   * shown without being counted, and an empty message gives way to `otherwise`.
   */
  private async refused(msg: string, otherwise: string) {
    const hasNone = (msg ?? '').includes(NO_INVOICE);
    if (hasNone) this.refusals++;
    if (!hasNone || this.refusals <= PATIENCE) return toast(msg || otherwise);
    const text = '您上传的内容未检测到有效发票信息，请核对发票内容后重新上传，或联系在线客服协助处理～';
    if (await this.confirm({text, align: 'left', ok: '联系在线客服'})) PushToPage('UserCustomerServicePage');
  }

  /**
   * The position must count pictures alone: with a PDF, A and B, a tap on B opens index 1, not 2.
   * `indexOf` compares objects, which works because the tiles are drawn from these same props.
   */
  private view = (file: InvoiceFileEntry) => {
    const pictures = this.props.files.filter(({img_url}) => !is_pdf(img_url));
    showPictures(
      pictures.map(({img_url}) => ({url: img_url})),
      pictures.indexOf(file),
    );
  };

  /**
   * Draws the owner's files, not the field. A running upload takes up one place in the sum that
   * decides on the add tile: two files and one upload fill a limit of three. The place in the list
   * is part of each key, so the same file twice does not clash.
   */
  render() {
    const {files, onChange} = this.props;
    const {uploads} = this.state;
    return (
      <View style={styles.row}>
        {files.map((file, at) => (
          <InvoiceFileThumb
            key={`${file.img_path}${at}`}
            url={file.img_url}
            clickCallBack={() => this.view(file)}
            canDelete={!!onChange}
            deleteCallback={() => this.keep(files.filter(other => other !== file))}
          />
        ))}
        {uploads > 0 && files.length < MOST_INVOICE_FILES && (
          <View style={[s.center, s.gap_4, styles.add]}>
            <ActivityIndicator color={s.colorTheme} />
            <Text style={[s.fs_12, s.c_9]}>上传中</Text>
          </View>
        )}
        {onChange && files.length + uploads < MOST_INVOICE_FILES && (
          <Touch onPress={() => void this.choose()} style={[s.center, s.gap_4, styles.add]}>
            <Plus size={26} color={s.color9} strokeWidth={1.5} />
            <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.ta_c, s.c_9]}>
              点击选择发票
            </Text>
          </Touch>
        )}
      </View>
    );
  }
}

/** The files as the servers take them. */
export const namesOf = (files: readonly InvoiceFileEntry[]) => files.map(({img_path}) => img_path).join(',');
/** What may be uploaded. */
export const InvoiceFilesNote = () => (
  <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
    电子发票仅支持上传图片和PDF格式的文件，发票最多上传三张，若发票为其他的文件格式，建议预览发票并截图保存为图片格式。
  </Text>
);
/** The pictures that `ImagePagerModal` shows as the standard. */
export const invoiceExample = () => [{url: ossImageUrl('invoice_example.jpg', true, false)}];

/**
 * The add tile has the size of a thumbnail, so it fits into the same grid; with tiles of 100,
 * three and two gaps of 10 take 320.
 */
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.flexWrap, gap: 10},
  add: {width: THUMB, height: THUMB, borderRadius: 8, borderWidth: 1, borderStyle: 'dashed', borderColor: '#C8C8C8'},
});
