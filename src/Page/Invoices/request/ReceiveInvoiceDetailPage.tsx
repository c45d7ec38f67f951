/*
 * Shows a request and its invoice to the shop, by filling in the parts of `InvoiceRequestPage`:
 * the bar above, the cards, the buttons and the way into a grouped request. The status decides
 * between two of these: grouped requests can be opened while the invoice is unissued, and the
 * files appear once it no longer is. `changed` goes to the status card and to the pages opened
 * from the buttons as their callback.
 */
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Section} from '../../../Component/Fact';
import {NavBar} from '../../../Component/NavBar';
import {type GroupedRequest, InvoiceRecordStatus, type InvoiceRequestRecord, requestKey} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {recordsIn} from '../../../util';
import {HowToInvoiceLink} from '../assistant/HowToInvoiceModal';
import {InvoiceFiles} from '../shared/InvoiceFiles';
import {InvoiceRequestPage} from '../shared/InvoiceRequestPage';
import {InvoiceTitleCard} from '../shared/InvoiceTitleCard';
import {InvoiceLogRow, RequestCard} from '../shared/RequestCard';
import {StatusCard} from '../shared/StatusCard';
import {remindToCheck} from './actions';

const isUnissued = ({invoice_status}: InvoiceRequestRecord) =>
  [InvoiceRecordStatus.not_invoice, InvoiceRecordStatus.invoice].some(status => status === String(invoice_status));

/** A shop's view of a request and its invoice. */
export default class ReceiveInvoiceDetailPage extends InvoiceRequestPage {
  protected readonly side = 'shop';
  /**
   * Both ids go into the name, with '' for a missing one: `invoice_id` '7' alone gives
   * `seller_invoice_invoice_info_7_`, which a group with the id '7' doesn't share.
   */
  protected storedAs = `seller_invoice_invoice_info_${this.params.invoice_id ?? ''}_${this.params.group_id ?? ''}`;

  protected head() {
    return <NavBar title="发票详情" rightContent={() => <HowToInvoiceLink />} />;
  }

  protected openGrouped(record: InvoiceRequestRecord) {
    if (!isUnissued(record)) return undefined;
    // Opens the same page for one request of the group, by its `invoice_id` and without a
    // `group_id`.
    return ({invoice_id}: GroupedRequest) => PushToPage('ReceiveInvoiceDetailPage', {invoice_id});
  }

  protected cards(record: InvoiceRequestRecord) {
    return (
      <>
        <StatusCard record={record} side="shop" request={this.params} onChange={this.changed} />
        <InvoiceLogRow record={record} side="shop" />
        <RequestCard record={record} side="shop" request={this.params} />
        <InvoiceTitleCard record={record} />
        {!isUnissued(record) && (
          <Section title="发票">
            <InvoiceFiles files={recordsIn(record.invoice_img)} />
          </Section>
        )}
      </>
    );
  }

  private open = (name: 'AppealDetailPage' | 'UploadInvoicePage', own: object = {}) => {
    const {invoice_id = '', group_id = '', is_group} = this.params;
    // `own` is spread first, so it can add fields but not displace the ids or the callback.
    PushToPage(name, {...own, invoice_id, group_id, is_group, callback: this.changed});
  };

  /**
   * With `if_appeal` set, the button for the claim stands alone, whatever the other flags say.
   * Otherwise there may be both buttons, one or none, and with none there is no bar.
   */
  protected foot({if_appeal, if_notice_buyer, if_edit_invoice}: InvoiceRequestRecord) {
    const key = requestKey(this.params);
    const actions = if_appeal
      ? [{name: '处理索要发票', callback: () => this.open('AppealDetailPage', {isReceive: '1'})}]
      : [
          ...(if_notice_buyer ? [{name: '申请核对发票', callback: () => void this.write(remindToCheck(key))}] : []),
          ...(if_edit_invoice ? [{name: '修改发票', callback: () => this.open('UploadInvoicePage')}] : []),
        ];
    return actions.length ? <BottomActionBar data={actions} /> : null;
  }
}
