/*
 * Lists the withdrawals of one month, 20 to a page, each drawn by `WithdrawCard`. The month in the
 * state is the list's query and reaches `load` as its third argument, so a month chosen in the
 * dialog changes what is asked for. The page starts with the present month.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import {WithdrawCard, type WithdrawRecord} from './WithdrawCard';
import {monthText, YearMonthWheelModal} from './YearMonthWheelModal';

/** The shop's withdrawals of one month. */
export default class WithdrawRecordPage extends Page<object, {month: string}> {
  state = {month: dateFtt('yyyy-MM', new Date())};
  private list = createRef<PagedList<WithdrawRecord, string>>();

  private load = (page: number, pagesize: number, search_month: string) =>
    ask('predeposit_cash_list', {page, pagesize, search_month});

  /**
   * An empty answer changes nothing. Choosing the month already shown would leave the query as it
   * is and bring no new rows, so the list is told to reload; any other month goes through the
   * state.
   */
  private choose = async () => {
    const month = await this.dialog(YearMonthWheelModal, {month: this.state.month});
    if (!month) return;
    if (month === this.state.month) void this.list.current?.reload();
    else this.setState({month});
  };

  render() {
    const {month} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="提现记录" />
        <Touch onPress={this.choose} style={[s.flexRow, s.aCenter, s.gap_4, s.ph_16, {height: 48}]}>
          <Text style={[s.fs_16, s.fw_b, s.c_3]}>{monthText(month)}</Text>
          <ChevronDown size={16} color={s.color6} />
        </Touch>
        <PagedList
          ref={this.list}
          isLive
          query={month}
          load={this.load}
          size={20}
          keyOf={({pdc_sn, pdc_add_time}) => pdc_sn || pdc_add_time}
          renderRow={WithdrawCard}
        />
      </View>
    );
  }
}
