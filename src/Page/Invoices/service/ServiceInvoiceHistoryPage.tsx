/*
 * Shows the member's whole invoice history as a paged list, with no search or filter. `PagedList`
 * gets its pages from `load` and draws them with `drawRow`; tapping a row opens the detail page of
 * that record. The state text, the processed test and the row key come from `serviceInvoice`,
 * which the list by month uses too, so a change there affects both screens.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {idOf, isProcessed, type ServiceInvoiceRecord, stateOf, Yuan} from './serviceInvoice';

/**
 * Asks the same list as the records by month, but sends nothing except the paging.
 */
const load = (page: number, size: number) => ask('invoice_invoice_history_list', {page, size});

/** All that the member had the platform invoice. */
export default class ServiceInvoiceHistoryPage extends Page {
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="开票历史" />
        <PagedList
          load={load}
          size={20}
          keyOf={idOf}
          renderRow={drawRow}
          emptyText="暂无开票历史数据"
          noMoreTitle={'我是有底线的~\n'}
          contentStyle={s.p_12}
        />
      </View>
    );
  }
}

/**
 * Green marks a processed record, the warning colour any other. An absent id becomes '' for the
 * detail page.
 */
const drawRow = (record: ServiceInvoiceRecord) => (
  <Touch onPress={() => PushToPage('InvoiceDetailPage', {id: record.id ?? ''})} style={[s.card, s.mb_8]}>
    <View style={[s.flexRow, s.aCenter, s.between]}>
      <Text style={[s.fs_14, s.c_3]}>{record.add_time}</Text>
      <ChevronRight size={16} color={s.color9} />
    </View>
    <Text style={[s.fs_12, s.c_9, styles.number]}>序号：{record.id}</Text>
    <View style={[s.flexRow, s.aCenter, s.between]}>
      <Text style={[s.fs_14, {color: isProcessed(record) ? '#1AB466' : s.colorWarn}]}>{stateOf(record)}</Text>
      <Yuan amount={record.invoice_amount} size={20} />
    </View>
  </Touch>
);

/**
 * Here `border_b` is spread last, so its values would win over a padding or margin of the same
 * name.
 */
const styles = StyleSheet.create({
  number: {paddingTop: 4, paddingBottom: 8, marginBottom: 8, ...s.border_b},
});
