/*
 * Shows a paged list of invoice records that can be searched and filtered, and whose rows lead to
 * the detail page. The search word and the filter live in the state; `render` merges them into the
 * list's `query`, which reaches `load` as its third argument. A change goes into the state first,
 * and the reload follows in the callback of `setState`, when the list has already been drawn with
 * the new query. Reloading earlier would ask with the old one.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import type {InvoiceFilter} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {InvoiceFilterDrawer} from '../shared/InvoiceFilterDrawer';
import {drawMonth, monthOf} from '../shared/months';
import {SearchFilterRow} from '../shared/SearchFilterRow';
import {idOf, isProcessed, type ServiceInvoiceRecord, stateOf} from './serviceInvoice';

/**
 * The filter's fields travel under their own names: a query of `{keyword: 'abc', min_amount:
 * '10'}` becomes `{page, size, keyword: 'abc', min_amount: '10'}`.
 */
const load = (page: number, size: number, {keyword, ...filter}: InvoiceFilter) =>
  ask('invoice_invoice_history_list', {page, size, keyword, ...filter});

/** Invoices of the platform itself, by month. */
export class InvoiceRecordList extends Living<object, {keyword: string; filter: InvoiceFilter}> {
  state = {keyword: '', filter: {} as InvoiceFilter};
  /**
   * Null until the list is mounted, hence the `?.` wherever it is used.
   */
  private list = createRef<PagedList<ServiceInvoiceRecord>>();
  private drawer = createRef<InvoiceFilterDrawer>();

  /**
   * `setState` makes a new state object each time, so any call of it draws again, even with equal
   * values. New props alone draw nothing.
   */
  shouldComponentUpdate(_: object, state: object) {
    return state !== this.state;
  }

  /**
   * As a callback of `setState` it runs without an argument, so `more` is false and the list
   * starts over; `true` asks for the next page instead.
   */
  _getData = (more = false) => void (more ? this.list.current?.loader.more() : this.list.current?.reload());
  /** Loads the list also when the filter has not changed. */
  _refreshData = (filter: InvoiceFilter) => this.setState({filter}, this._getData);
  /**
   * Replaces the word and leaves the filter as it is, so both narrow the list together.
   */
  _toSearch = (keyword: string) => this.setState({keyword}, this._getData);

  /**
   * The word is spread after the filter in `query`, so it wins over a `keyword` that the filter
   * may carry.
   */
  render() {
    const {keyword, filter} = this.state;
    return (
      <View style={s.flex1}>
        <SearchFilterRow
          placeholder="请输入抬头/税号"
          onSearch={this._toSearch}
          filter={filter}
          onFilter={() => this.drawer.current?._show()}
        />
        <PagedList
          ref={this.list}
          load={load}
          query={{...filter, keyword}}
          keyOf={idOf}
          renderRow={drawRow}
          groupOf={({add_timestamp}) => monthOf(add_timestamp)}
          renderGroup={drawMonth}
          silent
          noMoreTitle="仅支持查看一年内的开票记录"
        />
        <InvoiceFilterDrawer ref={this.drawer} value={filter} callback={this._refreshData} />
      </View>
    );
  }
}

/**
 * An unfinished record stands out in orange, text and arrow alike. A record without an id still
 * opens the detail page, with an empty id, and a missing or empty amount reads 0.00.
 */
const drawRow = (record: ServiceInvoiceRecord) => {
  const color = isProcessed(record) ? s.color9 : '#ED7B2F';
  return (
    <Touch
      onPress={() => PushToPage('InvoiceDetailPage', {id: record.id ?? ''})}
      style={[s.card, s.mh_12, s.mb_8, s.gap_8]}
    >
      <View style={[s.flexRow, s.aCenter, styles.head]}>
        <Text style={[s.flex1, s.fs_13, s.c_6]}>{record.add_time}</Text>
        <Text style={[s.fs_13, {color}]}>{stateOf(record)}</Text>
        <ChevronRight size={15} color={color} />
      </View>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
          {!!record.invoice_company && `发票抬头：${record.invoice_company}`}
        </Text>
        <Text style={[s.fs_16, s.fw_b, s.c_3]}>¥ {record.invoice_amount || '0.00'}</Text>
      </View>
    </Touch>
  );
};

/**
 * The padding comes after the spread, so it holds whatever `border_b` brings along.
 */
const styles = StyleSheet.create({head: {...s.border_b, paddingBottom: 8}});
