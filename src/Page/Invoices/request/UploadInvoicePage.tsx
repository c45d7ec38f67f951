/*
 * Lets a shop add, replace and submit the files of an invoice, or go on to an objection against
 * it. Until something is changed here, the files shown are those of the record; from the first
 * change on, the list in state takes their place. That list feeds the file strip, the test for
 * unsent work and finally send, which submits the names together with the key of the request. The
 * flags on the record decide the title, the hints and which button stands at the foot.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FactLink, Section} from '../../../Component/Fact';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NavBar} from '../../../Component/NavBar';
import {toast} from '../../../host/toast';
import {
  assistantFault,
  type GroupedRequest,
  type InvoiceFileEntry,
  InvoiceRecordStatus,
  type InvoiceRequestRecord,
  requestKey,
} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {AssistantOffer} from '../assistant/AssistantOffer';
import {HowToInvoiceLink} from '../assistant/HowToInvoiceModal';
import {InvoiceFiles, InvoiceFilesNote, invoiceExample, namesOf} from '../shared/InvoiceFiles';
import {InvoiceRequestPage} from '../shared/InvoiceRequestPage';
import {InvoiceTitleCard} from '../shared/InvoiceTitleCard';
import {InvoiceLogRow, RequestCard} from '../shared/RequestCard';
import {StatusCard} from '../shared/StatusCard';

const RULE =
  '花店需根据鲜花经销商提供的开票信息如实开具发票，如果出现信息错误或违规上传发票的行为，将按订单金额的3%进行扣罚。';

/** Where a shop hands in the invoice for a request, or others in its place. */
export default class UploadInvoicePage extends InvoiceRequestPage<{files: InvoiceFileEntry[] | null}> {
  /** What was added and removed here; nothing of it counts before it was sent. */
  state = {files: null as InvoiceFileEntry[] | null};
  protected readonly side = 'shop';
  /**
   * Lets send ask the file strip whether an upload is still running. The strip is not drawn while
   * the status is not_invoice, so current can be null.
   */
  private strip = createRef<InvoiceFiles>();

  /**
   * The first flag that applies wins, so a record with both if_upload_invoice and if_appeal is
   * titled as an upload. Without a flag, a title is left just for the status not_invoice.
   */
  private titleOf({if_upload_invoice, if_appeal, if_edit_invoice, invoice_status}: InvoiceRequestRecord) {
    if (if_upload_invoice) return `${this.params.is_group ? '合并' : '手动'}上传发票`;
    if (if_appeal) return '申诉处理';
    if (if_edit_invoice) return '修改发票';
    return String(invoice_status) === InvoiceRecordStatus.not_invoice ? '发票详情' : '';
  }
  /**
   * Null means untouched and falls back to the files of the record. An empty list means that all
   * were removed here and must stay empty, hence ?? and not a test of length.
   */
  private filesOf = ({invoice_img}: InvoiceRequestRecord) => this.state.files ?? recordsIn(invoice_img);
  /** Files that the request holds already, as after a lost answer, are not lost with the screen. */
  protected holdsWork(): boolean {
    // Compares names with the record and not just whether state was set: removing a file and
    // adding the same one again leaves nothing to lose. After a lost answer, a record read again
    // with the same names has the same effect.
    const {files} = this.state;
    return !!files && namesOf(files) !== namesOf(recordsIn(this.record.value?.invoice_img));
  }

  private send = (record: InvoiceRequestRecord) => {
    const files = this.filesOf(record);
    // Asked before the count, so that a shop whose first file is still on its way is told to wait
    // and not to add one.
    if (this.strip.current?.isUploading()) return toast('文件上传中，请稍后');
    if (!files.length) return toast('请至少上传1张发票');
    void this.write({
      path: 'seller_invoice_save_invoice',
      params: {invoice_img: namesOf(files), ...requestKey(this.params)},
      fails: '提交失败',
      reload: this.reload,
      // The page finishes on success alone. In the other outcomes it stays open with its files, so
      // the shop can submit them again.
      done: () => this.finish({message: '已提交'}),
    });
  };

  protected openGrouped({if_upload_invoice}: InvoiceRequestRecord) {
    // Without if_upload_invoice there is no handler, so the grouped requests lead nowhere from
    // here. With it, a request opens by its own invoice_id, without the group.
    if (!if_upload_invoice) return undefined;
    return ({invoice_id}: GroupedRequest) => PushToPage('ReceiveInvoiceDetailPage', {invoice_id});
  }

  /**
   * The record can still be null here; the title is then empty, while the rule and the help link
   * already show.
   */
  protected head(record: InvoiceRequestRecord | null) {
    return (
      <>
        <NavBar title={record ? this.titleOf(record) : ''} rightContent={() => <HowToInvoiceLink />} />
        <View style={[s.flexRow, s.gap_8, styles.rule]}>
          <TriangleAlert size={15} color={s.colorTheme} style={{marginTop: 2}} />
          <Text style={[s.flex1, s.fs_12, s.c_t, {lineHeight: 18}]}>{RULE}</Text>
        </View>
      </>
    );
  }

  /** What the shop has to know when it writes this invoice. */
  private tip(record: InvoiceRequestRecord) {
    // There are four outcomes. A single request shows the fault or nothing; a group shows the
    // advice to issue one invoice, and with a fault both become numbered points 1 and 2.
    const failed = assistantFault(record);
    const one = '多个申请合并开票，只需按发票金额开具1张发票即可';
    if (!this.params.is_group) return failed ? `失败原因：${failed}` : '';
    return failed ? `温馨提示：\n1、${one}；\n2、失败原因：${failed}` : `${one}。`;
  }

  protected cards(record: InvoiceRequestRecord) {
    const {params} = this;
    return (
      <>
        <StatusCard record={record} side="shop" request={params} onChange={this.changed} />
        <InvoiceLogRow record={record} side="shop" />
        <RequestCard
          record={record}
          side="shop"
          request={params}
          tip={this.tip(record)}
          hidesNumber={!!params.is_group && !record.if_edit_invoice}
        />
        <InvoiceTitleCard record={record} />
        {String(record.invoice_status) !== InvoiceRecordStatus.not_invoice && (
          <Section
            title="发票"
            right={<FactLink text="查看标准示例" onPress={() => showPictures(invoiceExample())} />}
            style={s.gap_8}
          >
            <InvoiceFiles ref={this.strip} files={this.filesOf(record)} onChange={this.set('files')} />
            <InvoiceFilesNote />
          </Section>
        )}
      </>
    );
  }

  /**
   * isReceive '1' marks the shop's side; the route of AppealDetailPage chooses the permission it
   * asks for by this parameter.
   */
  private handle = () => {
    const {invoice_id, group_id, is_group} = this.params;
    PushToPage('AppealDetailPage', {isReceive: '1', invoice_id, group_id, is_group, callback: this.changed});
  };

  protected foot(record: InvoiceRequestRecord) {
    // An objection comes first: while if_appeal is set, the submit button is not offered, even if
    // the record also allows an upload or an edit.
    if (record.if_appeal)
      return (
        <View style={s.bgc_w}>
          <BottomActionBar data={[{name: '申诉处理', callback: this.handle}]} />
          <AssistantOffer />
        </View>
      );
    if (!record.if_upload_invoice && !record.if_edit_invoice) return null;
    return <BottomActionBar data={[{name: '确认提交', callback: () => this.send(record)}]} />;
  }
}

const styles = StyleSheet.create({rule: {backgroundColor: '#FFF1F0', paddingHorizontal: 12, paddingVertical: 8}});
