/*
 * Describes the group-buying statistics as data and leaves loading and drawing to StatisticFrame.
 * The tables name the fields of the answer, and the two functions fetch figures and trend for the
 * period that the frame passes in. Cells with onPress open the order records behind their figure
 * for a given period.
 */
import {ask} from '../../../api/ask';
import type {TrendKind} from '../../../Component/figures/TrendChart';
import {PushToPage} from '../../../navigation';
import {recordsIn} from '../../../util';
import type {CodedPeriod} from '../api';
import {type Cell, StatisticFrame} from './StatisticFrame';

/** Kinds of order records behind the figures of the channel. */
export const ListDataType = {WRITE_OFF: '1', SUPPORT: '2', REFUSE: '3', TIME_OUT: '4', ASSIGN: '5'} as const;
export type ListDataType = (typeof ListDataType)[keyof typeof ListDataType];

/**
 * Called with a kind while the table is built, it returns the handler that later receives the
 * period, so the detail page can ask for the same days.
 */
const records = (type: ListDataType) => (requestParam: CodedPeriod) =>
  PushToPage('DataStatisticDetailListPage', {type, requestParam});

/**
 * The average names all_count in `of`, the number of orders that it rests on.
 */
const trade: Cell[] = [
  {name: '成交金额(元)', field: 'all_money', isPrice: true},
  {name: '总接单量(笔)', field: 'all_count'},
  {name: '订单均价(元)', field: 'avg_money', isPrice: true, of: 'all_count'},
];
const business: Cell[] = [
  {name: '指定单量(笔)', field: 'appoint_order', onPress: records(ListDataType.ASSIGN)},
  {name: '自主核销(笔)', field: 'online_order', onPress: records(ListDataType.WRITE_OFF)},
  {name: '指定拒单(笔)', field: 'refuse_order', isAlarming: true, onPress: records(ListDataType.REFUSE)},
  {name: '超时未接(笔)', field: 'timeout_order', isAlarming: true, onPress: records(ListDataType.TIME_OUT)},
  {name: '扶持订单(笔)', field: 'support_order', onPress: records(ListDataType.SUPPORT)},
];
const boxes = [
  {title: '成交数据', icon: 'zq_img/icon_data_statistic.png', part: 'total_data', cells: trade},
  {title: '经营数据', icon: 'zq_img/icon_data_manage.png', part: 'other_data', cells: business},
];
/**
 * The code sent to the server is the position counted from 1: 成交额 is '1', 接单均价 is '8'. Reordering
 * the list would therefore request other trends. These codes are not those of ListDataType: 线下核销
 * is '3' here but '1' there.
 */
const kinds: TrendKind[] = [
  ['成交额', '元'],
  ['接单量', '笔'],
  ['线下核销', '笔'],
  ['扶持订单', '笔'],
  ['指定拒绝', '笔'],
  ['超时未接', '笔'],
  ['指定单', '笔'],
  ['接单均价', '元'],
].map(([title, unit], at) => ({type: String(at + 1), title: title!, unit: unit!}));

const load = (period: CodedPeriod) => ask('dy_count_get_manage_data', period);
/**
 * Turns the server's date and all_data into the points of the chart; "2024-05-17" becomes "05-17".
 */
const trend = async (type: string, period: CodedPeriod) => {
  const answer = await ask('dy_count_get_chart_data', {...period, type});
  // Month and day are enough below the chart.
  const points = answer.ok
    ? recordsIn(answer.data).map(({date, all_data}) => ({date: date?.slice(5, 10), value: all_data}))
    : [];
  // A failed answer goes on unchanged, so that the frame can tell it from a period without points.
  return answer.ok ? {...answer, data: points} : answer;
};

/** What the outside short-video platform brings the shop. */
export const GroupBuyDataPage = () => <StatisticFrame load={load} boxes={boxes} kinds={kinds} trend={trend} />;
