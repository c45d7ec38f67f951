/*
 * Shows one invoice for an order from elsewhere: its state, figures, title and file, and a way to
 * submit it again after a failure. RecordPage supplies the frame, which this class fills with
 * load, draw and foot. The status steers all that is drawn, and a resubmission on the web page
 * comes back through a callback that reloads the record and tells the opener.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Fact, Section} from '../../../Component/Fact';
import {RecordPage} from '../../../Component/RecordPage';
import {imageUrl} from '../../../host/images';
import type {InvoiceRequestRecord} from '../../../model/invoice';
import * as s from '../../../style';
import {linkValue} from '../../../util';
import {PushToNewZinquo, pagesAutomaticInvoicing_InvoiceNow_index} from '../../../webProjects';
import {THUMB} from '../shared/InvoiceFileThumb';
import {CopiedFact, InvoiceTitleCard} from '../shared/InvoiceTitleCard';
import {InvoiceAttachmentView} from './InvoiceAttachmentView';
import {type OfflineInvoice, OfflineInvoiceStatus} from './offline';

export interface OfflineInvoiceParams {
  invoice_id?: string;
  /**
   * Runs after the web page for a new submission reports back, so that the opener can refresh as
   * well.
   */
  callback?: () => void;
}
/**
 * Leaves out the fields that OfflineInvoice or the record below declare in their own way; an
 * interface can't extend two types whose members of the same name disagree.
 */
type TitleFields = Omit<InvoiceRequestRecord, 'invoice_id' | 'invoice_status' | 'invoice_img'>;
export interface OfflineInvoiceRecord extends OfflineInvoice, TitleFields {
  /** When it was issued. */
  invoice_time?: string;
  invoice_email?: string;
  /**
   * A list, of which draw uses the first entry alone.
   */
  invoice_img?: {img_url?: string}[];
}

const {invoice, invoice_success, invoice_fail} = OfflineInvoiceStatus;
const looks = {
  [invoice_success]: {title: '开票成功', picture: 'OfflineInvoiceDetail_Status_Success.png'},
  [invoice_fail]: {title: '开票失败', picture: 'OfflineInvoiceDetail_Status_Fail.png'},
} as const;
/**
 * Stands for every status that isn't in looks, so a missing or new one reads as still under way
 * rather than breaking the page.
 */
const underWay = {title: '开票中', picture: 'OfflineInvoiceDetail_Status_Invoice.png'};
/** What stands in the place of the file as long as there is none. */
const tiles: Record<string, {text: string; picture: string}> = {
  [invoice]: {text: '申请中...', picture: 'OfflineInvoiceDetail_File.png'},
  [invoice_fail]: {text: '开票失败', picture: 'OfflineInvoiceDetail_File_Fail.png'},
};

/** An invoice that the platform issues for an order from elsewhere. */
export default class OfflineInvoiceDetailPage extends RecordPage<OfflineInvoiceParams, OfflineInvoiceRecord> {
  protected title = '发票详情';
  /**
   * Has to stay above storedAs, because fields are set in the order they are written and the
   * storage key is built from the id.
   */
  private id = String(this.params.invoice_id ?? '');
  protected storedAs = `seller_invoice_offline_invoice_info_${this.id}`;

  protected load = () => ask('seller_invoice_offline_invoice_info', {invoice_id: this.id});
  /**
   * The server's own message wins; the general text fills in when there is none.
   */
  protected failed(msg: string) {
    super.failed(msg || '数据加载失败，请稍后再试');
  }

  protected draw(record: OfflineInvoiceRecord) {
    const status = String(record.invoice_status ?? '');
    // The cast merely satisfies the index type; at run time other statuses do occur and fall
    // through to underWay.
    const {title, picture} = looks[status as keyof typeof looks] ?? underWay;
    const isIssued = status === invoice_success;
    // Undefined once the invoice is issued, and then the attachment takes the tile's place.
    const tile = tiles[status];
    // The file's address may have changed since the record was stored.
    const url = this.record.loaded && record.invoice_img?.length ? (record.invoice_img[0]?.img_url ?? '') : undefined;
    // The attachment waits until url is defined, that is, for a freshly loaded record with at
    // least one file. Its key is the address, so a changed address builds the view anew instead of
    // leaving the old one's copy on show. The copy is named after the invoice: id '12' gives
    // pdf_12.pdf.
    return (
      <>
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_12]}>
          <Image source={{uri: imageUrl(picture)}} style={styles.state} />
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_18, s.fw_b, s.c_3]}>{title}</Text>
            {status === invoice_fail && !!record.invoice_error && (
              <Text style={styles.line}>失败原因：{record.invoice_error}</Text>
            )}
            {status !== invoice_fail && !isIssued && (
              <Text style={styles.line}>
                开票申请已提交，预计2-3分钟完成开票。{'\n'}开票成功后，发票以附件形式回传到当前页面
              </Text>
            )}
          </View>
        </View>
        <Section>
          <Fact name="发票金额：" value={`${record.invoice_amount || '0'}元`} />
          <Fact name="申请时间：" value={record.add_time} />
          {isIssued && <Fact name="开票时间：" value={record.invoice_time} />}
          <CopiedFact name="发票编号：" value={record.invoice_sn} />
        </Section>
        <InvoiceTitleCard record={record} unfolds />
        <Section title="发票附件" style={s.gap_8}>
          {tile && (
            <View style={[s.center, s.gap_8, styles.tile]}>
              <Image source={{uri: imageUrl(tile.picture)}} style={styles.file} />
              <Text style={[s.fs_12, s.c_6]}>{tile.text}</Text>
            </View>
          )}
          {!isIssued && <Text style={[s.fs_12, s.c_9]}>申请成功后即可下载查看</Text>}
          {isIssued && url !== undefined && (
            <InvoiceAttachmentView key={url} invoice={{url, file_name: `pdf_${this.id}.pdf`}} />
          )}
        </Section>
      </>
    );
  }

  /**
   * Leads to the web page for issuing, with this invoice's id in the address and a login required.
   */
  private again = () =>
    void PushToNewZinquo({
      goPath: `${pagesAutomaticInvoicing_InvoiceNow_index}?invoice_id=${linkValue(this.id)}`,
      isMustLogin: 1,
      callback: () => {
        // Not awaited, so the opener is told right away, even if reading this record again is slow
        // or fails.
        void this.reload();
        this.call('callback');
      },
    });
  /**
   * Only a failed invoice can be submitted again; in the other states the page has no bar at its
   * foot.
   */
  protected foot({invoice_status}: OfflineInvoiceRecord) {
    return String(invoice_status) === invoice_fail ? (
      <BottomActionBar data={[{name: '重新提交开票', callback: this.again}]} />
    ) : null;
  }
}

const styles = StyleSheet.create({
  state: {width: 44, height: 44},
  line: {...s.fs_13, ...s.c_6, lineHeight: 20},
  tile: {width: THUMB, height: THUMB, borderRadius: 8, backgroundColor: s.colorBg},
  file: {width: 40, height: 40},
});
