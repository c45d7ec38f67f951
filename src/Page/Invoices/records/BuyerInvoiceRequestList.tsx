/*
 * Lists the requests a buyer has made for invoices, grouped by month, for one tab or for all.
 * `load` turns the tab, the filter and the sub-state into one request, and `actionsOf` decides
 * which button a row gets. After an action, or when the detail page calls back, `reload` renews
 * the counts in the store as well as the rows, for both may have changed.
 */
import {createRef} from 'react';
import {Acting} from '../../../Component/Acting';
import {PagedList} from '../../../Component/PagedList';
import {
  InvoiceRecordStatus,
  type InvoiceRequestRecord,
  InvoiceSort,
  type InvoiceTab,
  requestKey,
  requestOf,
} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getReleaseInvoiceCount} from '../../../store/zqData';
import {cancelRequest, withdrawObjection} from '../request/askedActions';
import {limits} from '../shared/InvoiceFilterDrawer';
import type {InvoiceQuery} from '../shared/InvoiceTabPages';
import {listRequests} from '../shared/listRequests';
import {drawMonth, monthOf} from '../shared/months';
import {RequestRow, type RowAction} from '../shared/RequestRow';

interface Props {
  /** '' for all of them. */
  type: InvoiceTab | '';
  query: InvoiceQuery;
  /** Only requests to the shop of this name. */
  to_member_name?: string;
  /** Is given the notice about requests that wait. */
  setTip?: (text: string) => void;
  /** Runs when a request has gone, for the figures on the member's own page change with it. */
  getUserCenterData?: () => void;
}

const {invoice, had_invoice, ask_again, complain} = InvoiceRecordStatus;
/**
 * A row that belongs to a group goes by the group's id; an empty `group_id` falls back to the
 * invoice's own.
 */
const keyOf = ({group_id, invoice_id}: InvoiceRequestRecord) => group_id || invoice_id;
const groupOf = ({add_timestamp}: InvoiceRequestRecord) => monthOf(add_timestamp);

/** What a releaser has asked shops for, in one state. */
export class BuyerInvoiceRequestList extends Acting<Props> {
  private list = createRef<PagedList<InvoiceRequestRecord>>();
  private hasTold = false;

  /** Rows and counts anew. */
  reload = () => {
    this.count();
    return this.list.current?.readAgain();
  };
  count = () => void store.dispatch(getReleaseInvoiceCount());

  private load = async (page: number, size: number, {filter, state}: InvoiceQuery) => {
    const {type, to_member_name, setTip} = this.props;
    const {inv_start_date = '', inv_end_date = ''} = filter;
    const isDispute = type === complain || type === ask_again;
    // The order of the spreads matters, for later fields win. On the two dispute tabs the last
    // spread replaces `invoice_status` by the sub-state: `complain` with state '1' sends
    // `invoice_status` '1' and `is_complain` '3', while `ask_again` sends `is_complain` '2'. The
    // `had_invoice` tab sends the filter's dates a second time under other names, with '' for a
    // date that isn't set.
    const answer = await listRequests('buyer_invoice_invoice_list', {
      page,
      size,
      is_group: InvoiceSort.RELEASE,
      invoice_status: type,
      ...filter,
      ...(type === had_invoice && {
        invoice_start_date: inv_start_date,
        invoice_end_date: inv_end_date,
        is_check: state,
      }),
      ...(to_member_name && {to_name: to_member_name}),
      ...(isDispute && {invoice_status: state, is_complain: type === complain ? '3' : '2'}),
    });
    const tip = answer.data?.invoice_desc;
    // The tip is passed on once per mounted list, and just from the `invoice` tab; further pages
    // and reloads don't repeat it. `gone` matters because the answer may come after the list has
    // left.
    if (type === invoice && tip && !this.hasTold && !this.gone) {
      this.hasTold = true;
      setTip?.(tip);
    }
    return answer;
  };

  private actionsOf(row: InvoiceRequestRecord): RowAction[] {
    const {reload} = this;
    const key = requestKey(requestOf(row));
    const about = row.invoice_sn;
    // A request in this state can be cancelled, whatever its other flags say. For the rest,
    // `if_cancel_appeal` decides whether the claim can be withdrawn.
    if (String(row.invoice_status) === invoice)
      return [
        {
          text: '取消开票申请',
          look: 'line',
          run: () =>
            this.write({
              ...cancelRequest(key),
              about,
              says: () => '已取消开票申请',
              reload,
              done: () => this.props.getUserCenterData?.(),
            }),
        },
      ];
    if (!row.if_cancel_appeal) return [];
    return [
      {
        text: '取消索要',
        look: 'line',
        run: () => this.write({...withdrawObjection(key), about, says: () => '已取消索要发票', reload}),
      },
    ];
  }
  private drawRow = (row: InvoiceRequestRecord) => (
    <RequestRow
      record={row}
      side="releaser"
      onPress={() => PushToPage('ReleaseInvoiceDetailPage', {...requestOf(row), callback: () => void this.reload()})}
      onEnd={this.reload}
      actions={this.actionsOf(row)}
    />
  );

  render() {
    const {type, query} = this.props;
    // Rows get a storage name just for a plain tab, as a filter, keyword or sub-state would put a
    // partial list under the tab's name. `type` stands last so that '' also ends up without a
    // name.
    const isWhole = !limits(query.filter, type === had_invoice) && !query.filter.keyword && !query.state && type;
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        query={query}
        keyOf={keyOf}
        renderRow={this.drawRow}
        groupOf={groupOf}
        renderGroup={drawMonth}
        stored={isWhole ? `buyer_invoices_${type}` : undefined}
        silent
        isLive
        onPull={this.count}
        emptyText="暂无发票"
      />
    );
  }
}
