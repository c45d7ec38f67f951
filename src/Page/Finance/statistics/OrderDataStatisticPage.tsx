/*
 * Builds two statistics components from one factory, one for released and one for taken orders.
 * They differ in request path, cells and trend kinds, while the box, the loading and the
 * conversion of the period are shared. The second derives its cells and kinds from the tables
 * here, so an edit to a table can change both.
 */
import {ask} from '../../../api/ask';
import {DateType, periods} from '../../../Component/figures/StatisticDateSelect';
import type {TrendKind} from '../../../Component/figures/TrendChart';
import type {CodedPeriod} from '../api';
import {trend} from './requests';
import {type Cell, StatisticFrame} from './StatisticFrame';

/**
 * The page of taken orders filters this list by `taken` and so keeps this order: accept_count
 * comes before accept_amount there, although `taken` names them the other way round.
 */
const cells: Cell[] = [
  {name: '下单金额(元)', field: 'order_amount', isPrice: true},
  {name: '下单量(笔)', field: 'order_count'},
  {name: '成单量(笔)', field: 'accept_count'},
  {name: '退单量(笔)', field: 'refund_count'},
  {name: '成单金额(元)', field: 'accept_amount', isPrice: true},
  {name: '退单金额(元)', field: 'refund_amount', isPrice: true},
  {name: '转单均价(元)', field: 'accept_avg_amount', isPrice: true, of: 'accept_count'},
  {name: '退单率', field: 'refund_rate', suffix: '%', of: 'accept_count'},
  {name: '平均接单耗时', field: 'avg_accept_time', suffix: '分钟', of: 'accept_count'},
  {name: '订单均价(元)', field: 'avg_order_amount', isPrice: true, of: 'order_count'},
  {name: '毛利润(元)', field: 'profit', isPrice: true},
  {name: '毛利率', field: 'profit_margin', suffix: '%', of: 'order_count'},
  {name: '三方订单总金额(元)', field: 'three_amount', isPrice: true},
];
/**
 * Both pages build on these: one puts two kinds before them, the other prefixes the types, so that
 * accept_count is requested as store_accept_count.
 */
const kinds: TrendKind[] = [
  {type: 'accept_amount', title: '成单金额', unit: '元'},
  {type: 'accept_count', title: '成单量', unit: '笔'},
  {type: 'refund_count', title: '退单量', unit: '笔'},
];
/** What a shop that only takes orders wants to know of them. */
const taken = ['accept_amount', 'accept_count', 'refund_amount', 'refund_count', 'refund_rate', 'avg_accept_time'];

type Figures = 'member_order_count_member_order_data' | 'member_order_count_store_order_data';
/**
 * Runs once for each page while the module loads. Boxes, load and course are thus created outside
 * rendering, and the frame gets the same ones every time.
 */
const view = (path: Figures, own: Cell[], ownKinds: TrendKind[]) => {
  const boxes = [{title: '成交实时数据', icon: 'zq_img/icon_data_statistic.png', cells: own}];
  const load = (period: CodedPeriod) => ask(path, period);
  // The figures take the coded period as it is, but the trend request needs start and end. A
  // custom period brings its own dates, '' where one is absent; other codes are worked out at the
  // time of the call.
  const course = (type: string, {date_type, start_date: start = '', end_date: end = ''}: CodedPeriod) =>
    trend(type, date_type === DateType.CUSTOM ? {start, end} : periods[date_type]());
  return () => <StatisticFrame load={load} boxes={boxes} kinds={ownKinds} trend={course} />;
};

/** The orders that a shop has released. */
export const OrderDataStatisticPage = view('member_order_count_member_order_data', cells, [
  {type: 'order_amount', title: '下单金额', unit: '元'},
  {type: 'order_count', title: '下单量', unit: '笔'},
  ...kinds,
]);
/** The orders that a shop has taken. The servers know their trends by names of their own. */
export const StatisticDataView = view(
  'member_order_count_store_order_data',
  cells.filter(({field}) => taken.includes(field)),
  kinds.map(kind => ({...kind, type: `store_${kind.type}`})),
);
