/*
 * Shows offline invoices as a paged list with a heading per month, for the one status given as
 * `type` and under an optional filter. `PagedList` takes its pages from `load` and its rows from
 * `drawRow`. Pressing a row opens the detail page and hands it `_refreshData`, by which that page
 * can have the list read again.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import type {InvoiceFilter} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {drawMonth, monthOf} from '../shared/months';
import {type OfflineInvoice, OfflineInvoiceStatus} from './offline';

const keyOf = ({invoice_id}: OfflineInvoice) => invoice_id;
/**
 * The statuses with a label of their own. `drawRow` shows 开票中 for a status without an entry here,
 * so a new status needs one unless that label suits it.
 */
const states: Record<string, [text: string, colour: string]> = {
  [OfflineInvoiceStatus.invoice_success]: ['开票成功', '#12A205'],
  [OfflineInvoiceStatus.invoice_fail]: ['开票失败', s.colorTheme],
};

/** Invoices for orders from elsewhere, in one state or in all. */
export class OfflineInvoiceList extends Living<{type: OfflineInvoiceStatus; filter?: InvoiceFilter}> {
  private list = createRef<PagedList<OfflineInvoice>>();

  _refreshData = (): void => void this.list.current?.readAgain();

  /**
   * `invoice_status` comes after the spread filter, so a field of that name in the filter can't
   * displace the list's own type.
   */
  private load = (page: number, size: number, filter: InvoiceFilter) =>
    ask('seller_invoice_offline_invoice_list', {page, size, ...filter, invoice_status: this.props.type});
  private drawRow = ({invoice_id, invoice_status, invoice_title, invoice_amount, add_time, ...row}: OfflineInvoice) => {
    // The status may be a number or a string, hence `String`: 3 and '3' both find 开票失败, while '1'
    // or a missing status gives 开票中.
    const [state, color] = states[String(invoice_status)] ?? ['开票中', s.colorWarn];
    return (
      <Touch
        card
        onPress={() => PushToPage('OfflineInvoiceDetailPage', {invoice_id, callback: this._refreshData})}
        style={[s.card, s.mh_12, s.mb_8, {gap: 6}]}
      >
        <View style={[s.flexRow, s.gap_8]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
            {invoice_title}
          </Text>
          <Text style={[s.fs_13, s.fw_m, {color}]}>{state}</Text>
        </View>
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{invoice_amount || '0'}</Text>
          <Text style={[s.fs_12, s.c_6]}>{add_time}</Text>
        </View>
        {!!row.invoice_error && <Text style={[s.fs_12, s.c_t]}>失败原因：{row.invoice_error}</Text>}
      </Touch>
    );
  };

  render() {
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        query={this.props.filter ?? {}}
        keyOf={keyOf}
        renderRow={this.drawRow}
        groupOf={({add_timestamp}) => monthOf(add_timestamp)}
        renderGroup={drawMonth}
        silent
        isLive
        emptyText="暂无发票"
      />
    );
  }
}
