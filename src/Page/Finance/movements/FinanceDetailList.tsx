import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {Touch} from '../../../Component/Touch';
import {mayOpen, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {groupedNumber, isOn, recordsIn} from '../../../util';
import {monthText, YearMonthWheelModal} from './YearMonthWheelModal';

/** One movement of the balance. */
export interface DealRecord {
  /** Its month, "2024-05". */
  time?: string;
  title?: string;
  lg_av_amount?: string;
  lg_desc?: string;
  add_time?: string;
  lg_cur_av_amount?: string;
  /** Which of several equal ones it is. */
  nth?: number;
}
interface DealMonthTotal {
  time?: string;
  paid_amount?: string;
  income_amount?: string;
}
export interface DealRecordPage {
  log_list?: DealRecord[];
  /** All that the kind has brought. */
  total_money?: string;
  total_month?: DealMonthTotal[];
  /** '1': the shop may open the analysis of its income. */
  show_caiwu_bill?: string;
}

interface Props {
  /** Kind of the movements, a code of `DealKind`; '' for all of them. */
  type: string;
  /** Of an order, or the beginning of one: then all months are searched and stand together. */
  keyword?: string;
  /** Runs after each page; `isFirst` when the list was loaded from its beginning. */
  onData?: (data: DealRecordPage, isFirst: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

interface State {
  month: string;
  data: DealRecordPage;
  /** The chosen month when it has no movements: its heading still shows, so that another month can be chosen. */
  emptyMonth: string;
}

/** Movements have no number, and several fines of a moment can be alike in every field: their place among them tells. */
const numbered = (rows: DealRecord[]): DealRecord[] => {
  const texts = rows.map(row => JSON.stringify(row));
  return rows.map((row, at) => ({...row, nth: texts.slice(0, at).filter(text => text === texts[at]).length}));
};
const keyOf = (row: DealRecord) => JSON.stringify(row);

/** Movements of the balance, newest first, by month. Another kind or keyword is another list: give it a `key`. */
export class FinanceDetailList extends Acting<Props, State> {
  state: State = {month: '', data: {}, emptyMonth: ''};
  private list = createRef<PagedList<DealRecord, string>>();
  /**
   * The first month of the list, from which further pages are asked for. A reload leaves it out, to get new movements
   * too.
   */
  private searchMonth = '';
  private chosenMonth = '';

  private load = async (curpage: number, pagesize: number) => {
    const {type, keyword} = this.props;
    const serach_time = curpage > 1 ? this.searchMonth : this.chosenMonth;
    const answer = await ask('predeposit_log_list', {
      curpage,
      pagesize,
      state: type,
      ...(serach_time && {serach_time}),
      ...(keyword !== undefined && {keyword}),
    });
    return answer.ok
      ? {...answer, data: {...answer.data, log_list: numbered(recordsIn(answer.data?.log_list))}}
      : answer;
  };

  private answered = ({failure, first, last, rows}: PagedLoader<DealRecord, string>) => {
    if (failure !== null) return;
    const data = (last ?? {}) as DealRecordPage;
    if (this.props.keyword === undefined) this.searchMonth = rows[0]?.time ?? '';
    this.setState({data, emptyMonth: rows.length ? '' : this.chosenMonth});
    if (!rows.length) this.chosenMonth = '';
    this.props.onData?.(data, first === last);
  };

  private chooseMonth = async () => {
    const month = await this.dialog(YearMonthWheelModal, {month: this.searchMonth});
    if (!month) return;
    this.chosenMonth = month;
    if (month === this.state.month) void this.list.current?.reload();
    else this.setState({month});
  };

  private renderMonth = (month: string) => {
    const {total_month, show_caiwu_bill} = this.state.data;
    const {paid_amount, income_amount} = recordsIn(total_month).find(({time}) => time === month) ?? {};
    const sums = [
      Number(paid_amount) > 0 && `支出：${paid_amount}元`,
      Number(income_amount) > 0 && `收入：${income_amount}元`,
    ].filter(Boolean);
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8, s.bgc_bg, styles.month]}>
        <Touch onPress={this.chooseMonth} style={[s.gap_4, {flexShrink: 1}]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>{monthText(month)}</Text>
            <ChevronDown size={15} color={s.color6} />
          </View>
          {sums.length > 0 && <Text style={[s.fs_12, s.c_6]}>{sums.join('  ')}</Text>}
        </Touch>
        {isOn(show_caiwu_bill) && mayOpen('RevenueAnalysisPage') && (
          <Touch
            hitSlop={8}
            onPress={() => PushToPage('RevenueAnalysisPage', {searchTime: month})}
            style={[s.center, styles.analysis]}
          >
            <Text style={[s.fs_12, s.c_t]}>收入分析</Text>
          </Touch>
        )}
      </View>
    );
  };

  render() {
    const {keyword, style} = this.props;
    const {month, emptyMonth} = this.state;
    return (
      <>
        {!!emptyMonth && this.renderMonth(emptyMonth)}
        <PagedList
          ref={this.list}
          isLive
          query={month}
          load={this.load}
          size={20}
          rows="log_list"
          keyOf={keyOf}
          renderRow={drawMovement}
          groupOf={keyword === undefined ? ({time}) => time ?? '' : undefined}
          renderGroup={this.renderMonth}
          onAnswer={this.answered}
          style={style}
        />
      </>
    );
  }
}

const drawMovement = ({title, lg_av_amount, lg_desc, add_time, lg_cur_av_amount}: DealRecord) => {
  const amount = Number(lg_av_amount);
  return (
    <View style={[s.bgc_w, s.gap_4, styles.row]}>
      <View style={[s.flexRow, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3]}>
          {title ?? ''}
        </Text>
        {Math.abs(amount) > 0 && (
          <Text style={[s.fs_15, s.fw_b, amount > 0 ? s.c_3 : s.c_t]}>
            {amount > 0 ? '+' : ''}
            {lg_av_amount}元
          </Text>
        )}
      </View>
      {!!lg_desc && <Text style={[s.fs_12, s.c_9]}>{lg_desc}</Text>}
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_12, s.c_6]}>{add_time ?? ''}</Text>
        <Text style={[s.fs_12, s.c_6]}>余额{groupedNumber(lg_cur_av_amount)}元</Text>
      </View>
      <View style={styles.line} />
    </View>
  );
};

const styles = StyleSheet.create({
  month: {minHeight: 52, paddingHorizontal: 15, paddingVertical: 8},
  analysis: {height: 26, borderRadius: 13, paddingHorizontal: 12, backgroundColor: `${s.colorTheme}14`},
  row: {paddingHorizontal: 15, paddingTop: 12, paddingBottom: 12},
  line: {position: 'absolute', left: 15, right: 15, bottom: 0, height: 0.5, backgroundColor: s.colorLine},
});
