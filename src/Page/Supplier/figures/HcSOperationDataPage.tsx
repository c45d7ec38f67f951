/*
 * Shows a wholesaler's figures for the days chosen in the date bar. A choice reaches `turn`, which
 * stores the days and reloads; `load` asks the server, and `loaded` or `failed` then releases the
 * bar through its ref. `days` is what was asked for last and `shownDays` what the drawn figures
 * belong to, and comparing them decides what a failure leaves on the page.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import {RecordPage} from '../../../Component/RecordPage';
import type {Period} from '../../../services/days';
import * as s from '../../../style';
import {changeTwoDecimal_f} from '../../../util';
import type {HcSBusinessData} from '../goods/api';
import {HcSDataAnalysisChart} from './HcSDataAnalysisChart';
import {HcSGoodsSalesRanking} from './HcSGoodsSalesRanking';
import {HcSOperationDateBar, today} from './HcSOperationDateBar';
import type {FiguresRoutes} from './routes';

/** How a wholesaler's shop did: its figures, what sold best, and one figure day by day. */
export default class HcSOperationDataPage extends RecordPage<FiguresRoutes['HcSOperationDataPage'], HcSBusinessData> {
  protected title = '经营数据';
  protected unread = {closes: 1};
  private bar = createRef<HcSOperationDateBar>();
  private days = today;
  /** Those that the figures on show belong to. */
  private shownDays = today;

  protected load = async () => {
    // The period is a function called at each load, so today's figures follow the clock if the
    // page stays open past midnight.
    const {start, end} = this.days();
    const answer = await ask('hcs_home_getBusinessData', {time_type: 0, start_time: start, end_time: end});
    // A good answer without data becomes an empty record, so `draw` still gets an object.
    return answer.ok ? {...answer, data: answer.data ?? {}} : answer;
  };
  protected loaded() {
    this.shownDays = this.days;
    this.bar.current?._endRefresh();
  }
  protected failed(msg: string) {
    // Released before the early return, or the bar would ignore its chips from then on.
    this.bar.current?._endRefresh();
    // Periods are compared as functions: own days picked twice count as different even with equal
    // dates.
    if (this.shownDays === this.days) return super.failed(msg);
    // The figures of other days must not stand below these.
    this.record.value = null;
    this.forceUpdate();
  }
  private turn = (days: Period) => {
    this.days = days;
    void this.reload();
  };

  protected head() {
    return (
      <>
        <NavBar title={this.title} lineColor={s.colorClear} />
        <HcSOperationDateBar ref={this.bar} callback={this.turn} />
      </>
    );
  }
  protected draw(data: HcSBusinessData) {
    return (
      <>
        <HcSOperationSummary data={data} />
        <HcSGoodsSalesRanking data={data} />
        <HcSDataAnalysisChart data={data} />
      </>
    );
  }
}

/** The period's orders and what they come to. */
const HcSOperationSummary = ({data: {business_data = {}}}: {data: HcSBusinessData}) => {
  const {all_order_num, all_order_price, order_wait_account, order_completed_account} = business_data;
  const money = (value?: string | number) => `¥${changeTwoDecimal_f(value)}`;
  // The names serve as keys, so no two may be equal. At half the width each, the four stand two by
  // two.
  const cells = [
    ['订单总量', `${all_order_num || 0}笔`],
    ['订单总额', money(all_order_price)],
    ['待到账金额', money(order_wait_account)],
    ['已到账金额', money(order_completed_account)],
  ];
  return (
    <View style={[s.card, s.flexRow, s.flexWrap]}>
      {cells.map(([name, value]) => (
        <View key={name} style={[s.aCenter, s.gap_4, s.pv_8, {width: '50%'}]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_18, s.fw_b, s.c_3, {lineHeight: 25}]}>
            {value}
          </Text>
          <Text style={[s.fs_12, s.c_6]}>{name}</Text>
        </View>
      ))}
    </View>
  );
};
