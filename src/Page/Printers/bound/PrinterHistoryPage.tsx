/*
 * Lists the prints of the shop's printer, with a row of tabs that choose the period. The chosen
 * `type` is the list's query, and `load` turns it into the `date` of the question. The same answer
 * brings the rows and the figures on the tabs, so `onAnswer` copies it into `counts`. Folding is
 * kept in the page's state by `markOf` and handed to `drawRow` through `rowState`. A reprint runs
 * through `printOrder`, whose outcome is written into the rows already on show by `_updateList`.
 */
import {ChevronUp} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {printOrder} from '../../../Component/printing/printOrder';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import type {PrintHistory, PrintHistoryRecord} from '../records';
import type {PrintersRoutes} from '../routes';

/**
 * `type` is both the tab's identity and the period sent as `date`; `count` names the field of the
 * answer that holds the tab's figure.
 */
const filters = [
  {title: '所有', type: 0, count: 'total_print'},
  {title: '今天', type: 1, count: 'today_print'},
  {title: '本周', type: 2, count: 'week_print'},
  {title: '本月', type: 3, count: 'month_print'},
] as const;
/**
 * Takes numbers and numeric strings: 99 gives "99", "100" gives "99+". A missing count parses to
 * NaN, which is not above 99, so it shows as "-".
 */
const countText = (count: unknown) => (Number.parseInt(String(count), 10) > 99 ? '99+' : String(count ?? '-'));
/**
 * The values of a row's `status`, as strings; `drawRow` turns the status into a string before
 * comparing, so a number from the server matches too.
 */
const [PRINTED, FAILED] = ['1', '2'];

interface State {
  type: number;
  /** What the newest answer says of each period. */
  counts: PrintHistory;
  /**
   * Keys come from `markOf`; a row without an entry is folded.
   */
  unfolded: Record<string, boolean>;
}
/**
 * The order id alone would unfold all prints of one order together, so the print time is part of
 * the mark.
 */
const markOf = ({order_id, printer_time}: PrintHistoryRecord) => `${order_id} ${printer_time}`;
/**
 * Spreading 0 adds nothing, so the first tab asks without a date: type 0 on page 1 sends {curpage:
 * 1}, type 2 sends {curpage: 1, date: 2}. The page size is not sent.
 */
const load = (curpage: number, _size: number, type: number) =>
  ask('printer/print_history', {curpage, ...(type && {date: type})});

/** What has come out of the shop's printer, and what has not. */
export default class PrinterHistoryPage extends Page<PrintersRoutes['PrinterHistoryPage'], State> {
  state: State = {type: 0, counts: {}, unfolded: {}};
  private list = createRef<PagedList<PrintHistoryRecord, number>>();

  /**
   * Builds on the newest state, so two quick taps on different rows do not undo each other.
   */
  private fold = (row: PrintHistoryRecord, unfold: boolean) =>
    this.setState(({unfolded}) => ({unfolded: {...unfolded, [markOf(row)]: unfold}}));

  /**
   * A folded card unfolds wherever it is pressed. Once unfolded, the card itself has no press
   * handler, and only the fold control inside closes it. `printer_time` counts seconds and is
   * multiplied by 1000 for `Date`. A row without an order id has no reprint button, as there is
   * nothing to name to the server.
   */
  private drawRow = (row: PrintHistoryRecord, {unfold}: {unfold: boolean}) => {
    const {status, goods_material = '', area_info = '', receive_address = '', printer_time} = row;
    const hasFailed = String(status) === FAILED;
    return (
      <Touch card quick onPress={unfold ? undefined : () => this.fold(row, true)} style={styles.row}>
        <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
          {hasFailed && <Text style={s.c_t}>失败 </Text>}
          {`${goods_material} 配送地址${area_info}${receive_address}`}
        </Text>
        {unfold && (
          <View style={s.gap_4}>
            <View style={[s.flexRow, s.gap_8]}>
              <Line name="花材信息" text={goods_material} />
              <Touch quick hitSlop={12} onPress={() => this.fold(row, false)} style={[s.flexRow, s.aCenter]}>
                <Text style={[s.fs_13, s.c_9]}>收缩</Text>
                <ChevronUp size={14} color={s.color9} />
              </Touch>
            </View>
            <Line name="贺卡内容" text={row.card_description} />
            <Line name="订花人电话" text={row.send_mobile} />
            <Line name="收花人电话" text={row.recive_mobile} />
          </View>
        )}
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text style={[s.fs_12, s.c_6]}>
            {printer_time ? dateFtt('yyyy/MM/dd hh:mm:ss', new Date(Number(printer_time) * 1000)) : ''}
          </Text>
          {!!row.order_id && (
            <Button
              small
              look={hasFailed ? 'fill' : 'line'}
              text="重新打印"
              onPress={() => void this._printOrder(String(row.order_id))}
            />
          )}
        </View>
      </Touch>
    );
  };

  /** Prints an order again. */
  private _printOrder = (order_id: string) =>
    printOrder(
      this,
      // Marked as printed before: then a lost answer is not taken for a success just because of an earlier print.
      {order_id, is_printed: '1'},
      {
        cover: '打印中...',
        reload: () => this.list.current?.readAgain(),
        // Marks the rows at once with the outcome, so the failure label and the look of the button
        // follow it.
        ended: isPrinted => this._updateList(order_id, isPrinted ? PRINTED : FAILED),
        // The two platforms have different native calls for a failed print; both get `again`, but
        // only the iOS one gets the order id and the answer.
        failed: (answer, again) =>
          s.isIOS() ? NativeApi.printFailed(order_id, answer, again) : NativeApi.printFaileds('0', again),
      },
    );
  /**
   * Matches by order id and not by `markOf`, so earlier prints of the same order take the new
   * status too.
   */
  private _updateList = (order_id: string, status: string) =>
    this.list.current?.update(row => (String(row.order_id) === order_id ? {...row, status} : row));

  render() {
    // `counts` changes only when an answer came without a failure; after a failed load the tabs
    // keep their last figures. An answer without a body empties them, and each tab then shows "-".
    const {type, counts, unfolded} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="查看详情" />
        <View accessibilityRole="tablist" style={[s.flexRow, s.gap_8, s.p_12]}>
          {filters.map(filter => {
            const isOn = filter.type === type;
            return (
              <Touch
                key={filter.type}
                role="tab"
                quick
                selected={isOn}
                onPress={() => this.setState({type: filter.type})}
                style={[s.flex1, s.center, s.bgc_w, s.radius, styles.filter, isOn && {backgroundColor: s.colorTheme}]}
              >
                <Text style={[styles.count, isOn && s.c_w]}>{countText(counts[filter.count])}</Text>
                <Text style={[s.fs_12, isOn ? s.c_w : s.c_6]}>{filter.title}</Text>
              </Touch>
            );
          })}
        </View>
        <PagedList<PrintHistoryRecord, number>
          ref={this.list}
          query={type}
          isLive
          load={load}
          // An order may stand here several times.
          keyOf={() => undefined}
          renderRow={this.drawRow}
          rowState={row => ({unfold: !!unfolded[markOf(row)]})}
          onAnswer={({last, failure}) => failure === null && this.setState({counts: (last ?? {}) as PrintHistory})}
          emptyText="您暂没有打印订单哦~"
          silent
        />
      </View>
    );
  }
}

/**
 * A name and its value; a missing or empty value reads as "none".
 */
const Line = ({name, text}: {name: string; text?: string}) => (
  <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 20}]}>
    {name}：{text || '无'}
  </Text>
);

const styles = StyleSheet.create({
  row: {...s.card, gap: 8, marginHorizontal: 12, marginBottom: 10},
  filter: {minHeight: 64},
  count: {...s.fw_b, ...s.c_3, fontSize: 20, lineHeight: 28},
});
