/*
 * Shows the releaser one invoice request, single or grouped, and offers the steps that the flags
 * on its record allow. The record arrives from outside and is passed to cards for the content and
 * to foot for the buttons. Steps that end in a request go through write, fed by the objects from
 * askedActions, while an objection opens OrderInvoiceAppealPage. Steps after which the page stays
 * hand on this.changed, so that the record can be brought up to date; cancelling the request
 * finishes the page instead.
 */
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {InvoiceAppealType, InvoiceRecordStatus, type InvoiceRequestRecord, requestKey} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {recordsIn} from '../../../util';
import {ActionFoot, type FootAction} from '../shared/ActionFoot';
import {InvoiceRequestPage} from '../shared/InvoiceRequestPage';
import {InvoiceTitleCard} from '../shared/InvoiceTitleCard';
import {InvoiceLogRow, RequestCard} from '../shared/RequestCard';
import {StatusCard} from '../shared/StatusCard';
import {cancelRequest, confirmInvoice, withdrawFromPlatform, withdrawObjection} from './askedActions';
import {IssuedFiles} from './IssuedFiles';

/** A releaser's view of a request and its invoice. */
export default class ReleaseInvoiceDetailPage extends InvoiceRequestPage {
  protected readonly side = 'releaser';
  protected title = '发票详情';
  /**
   * Both ids are part of the key, with an empty string for one that is not given, so a single
   * request and a group get different entries. Request 1202 without a group gives
   * buyer_invoice_invoice_info_1202_ with a trailing underscore.
   */
  protected storedAs = `buyer_invoice_invoice_info_${this.params.invoice_id ?? ''}_${this.params.group_id ?? ''}`;

  protected failed(msg: string, isUnanswered?: boolean) {
    // An empty message is replaced as well, so the releaser is not left with a blank error.
    super.failed(msg || '数据获取失败', isUnanswered);
  }

  protected cards(record: InvoiceRequestRecord) {
    const {params} = this;
    const files = recordsIn(record.invoice_img);
    return (
      <>
        <StatusCard record={record} side="releaser" request={params} onChange={this.changed} />
        <InvoiceLogRow record={record} side="releaser" />
        <RequestCard
          record={record}
          side="releaser"
          request={params}
          tip={params.is_group ? '花店已将多个申请合并开票，开票金额为各订单发票金额总和。' : ''}
        />
        <InvoiceTitleCard record={record} folds />
        {files.length > 0 && <IssuedFiles files={files} />}
      </>
    );
  }

  /**
   * The dialog doubles as the way to object: its cancel button starts a renewed demand if
   * if_appeal is set, otherwise a call for the platform. With neither flag the button is hidden,
   * as there would be nothing for it to start.
   */
  private check = async ({invoice_sn, if_appeal, if_paltform_complain}: InvoiceRequestRecord) => {
    const isRight = await this.dialog(CommonAlertModal, {
      contentText: '请确认发票信息是否正确？',
      okText: '确认无误',
      hideCancel: !if_appeal && !if_paltform_complain,
      cancelText: if_appeal ? '重新索要' : '申请平台介入',
      showBottomClose: true,
    });
    // The answer has three outcomes. True confirms the invoice, exactly false opens the objection,
    // and another value does nothing, which is why the second test compares with false and not
    // just for a falsy value.
    if (isRight) await this.write({...confirmInvoice(invoice_sn), reload: this.changed});
    else if (isRight === false) this.object(if_appeal ? InvoiceAppealType.Appeal : InvoiceAppealType.PlatformAppeal);
  };
  private object = (pageType: InvoiceAppealType) => {
    const {invoice_id, group_id, is_group} = this.params;
    PushToPage('OrderInvoiceAppealPage', {pageType, invoice_id, group_id, is_group, callback: this.changed});
  };
  private cancel = () =>
    this.write({
      ...cancelRequest(requestKey(this.params)),
      // The request may be withdrawn already, so the opener reads its list again.
      refused: () => void this.call('callback'),
      done: () => this.finish({message: '已取消开票申请'}),
    });

  protected foot(record: InvoiceRequestRecord) {
    if (this.params.only_show_info) return null;
    // A missing count becomes NaN, which is not above 0, so the plain wording stays. A count of
    // '1' turns the button into 重新申请平台介入.
    const again = Number(record.complain_platform_num) > 0 ? '重新' : '';
    // Pairs of a condition and its button, in the order in which the buttons are handed over. The
    // conditions are independent, so several buttons can be offered at once.
    const actions: [offered: unknown, action: FootAction][] = [
      [
        String(record.invoice_status) === InvoiceRecordStatus.invoice,
        {text: '取消开票申请', look: 'line', run: this.cancel},
      ],
      [
        record.if_cancel_appeal,
        {
          text: '取消索要',
          run: () =>
            this.write({
              ...withdrawObjection(requestKey(this.params)),
              says: () => '已取消索要发票',
              reload: this.changed,
            }),
        },
      ],
      [record.if_appeal, {text: '重新索要', look: 'line', run: () => this.object(InvoiceAppealType.Appeal)}],
      [
        record.if_paltform_complain,
        {text: `${again}申请平台介入`, look: 'line', run: () => this.object(InvoiceAppealType.PlatformAppeal)},
      ],
      [record.if_check_invoice, {text: '核对无误', run: () => this.check(record)}],
      [
        record.if_cancel_paltform_complain,
        {
          text: '取消平台介入',
          run: () => this.write({...withdrawFromPlatform(record.invoice_sn), reload: this.changed}),
        },
      ],
    ];
    // A pair whose condition is falsy yields an empty list, which flatMap drops, so condition and
    // button are filtered and unpacked in one pass.
    return <ActionFoot actions={actions.flatMap(([offered, action]) => (offered ? action : []))} />;
  }
}
