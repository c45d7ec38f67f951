import {keyValueNotNull} from '../../util';
import {TEXT_NK} from '../names';

/** Released and taken orders are listed, filtered and counted alike. */
export type OrderSide = 'released' | 'received';

/** One choice of a filter. */
export interface FilterOption {
  label: string;
  /** What the server gets. */
  value: string;
  /** Said by the menu once it is chosen; the label when absent. */
  topTitle?: string;
  /** Bounds of an amount, '' for none. */
  min?: string;
  max?: string;
  /** First and last day. */
  start?: string;
  end?: string;
  count?: string | number;
}

/** Value of a range of days, and of an amount that was typed. */
export const DAY_RANGE = '5';
export const CUSTOM_AMOUNT = '4';
export const allTimes: FilterOption = {value: '', label: '全部'};
export const allTypes: FilterOption = {value: '0', label: '全部'};

const options = (...pairs: [label: string, value: string, more?: Partial<FilterOption>][]): FilterOption[] =>
  pairs.map(([label, value, more]) => ({value, label, ...more}));

export const dateDescending: FilterOption = {value: 'date_desc', label: '最晚配送优先'};
export const dateAscending: FilterOption = {value: '', label: '最早配送优先'};
const took = {released: '下单', received: '接单'};

/** What each side's orders can be sorted and filtered by. */
export const orderFilters = (side: OrderSide) => ({
  sorts: [
    dateDescending,
    dateAscending,
    ...options([`最新${took[side]}优先`, 'trading_accept']),
    ...(side === 'received' ? options(['最近距离优先', 'distance_sort']) : []),
    ...options(['高价优先', 'price_max'], ['低价优先', 'price_min']),
  ],
  deliveryTimes: options(
    ['今日', '1', {topTitle: '今日配送'}],
    ['明日', '2', {topTitle: '明日配送'}],
    ['本周', '3', {topTitle: '本周配送'}],
  ),
  /** When the shop took the order, or the releaser placed it. */
  receiveTimesTitle: `${took[side]}时间`,
  receiveTimes: options(['今日', '1'], ['昨日', '2'], ['两天前', '3']),
  orderPrices: options(
    ['100元以下', '1', {max: '100'}],
    ['100-300元', '2', {min: '100', max: '300'}],
    ['300元以上', '3', {min: '300'}],
  ),
  distances: side === 'received' ? options(['0-3km', '1'], ['3-10km', '2'], ['10-20km', '3'], ['20km以上', '4']) : [],
  orderTypes: [allTypes, ...options(['Zinquo订单', '1'], [`${TEXT_NK}订单`, '2'])],
});

/** All that a list of orders was narrowed by. An empty choice sends nothing. */
export interface OrderFilter {
  orderType?: FilterOption;
  sort?: FilterOption;
  deliveryTime?: FilterOption;
  receiveTime?: FilterOption;
  price?: FilterOption;
  distance?: FilterOption;
}

/** How a list begins. */
export const noFilter: OrderFilter = {orderType: allTypes};

const isChosen = (option?: FilterOption): option is FilterOption => keyValueNotNull(option);

/** The fields that a list sends for its group and the choices made. */
export function orderListParams(side: OrderSide, group: string, filter: OrderFilter): Record<string, string> {
  const {orderType, sort, deliveryTime, receiveTime, price, distance} = filter;
  const params: Record<string, string> = {group, order_source_type: orderType?.value || allTypes.value};
  const isReleased = side === 'released';
  const days = (name: string, {start, end}: FilterOption) => {
    params[`${name}_start`] = isReleased && start ? `${start} 00:00:00` : (start ?? '');
    params[`${name}_end`] = isReleased && end ? `${end} 23:59:59` : (end ?? '');
  };
  if (isChosen(sort)) params.status = sort.value;
  if (isChosen(deliveryTime)) {
    params.delivery_type = deliveryTime.value;
    if (deliveryTime.value === DAY_RANGE) days('delivery_date', deliveryTime);
  }
  if (isChosen(receiveTime)) {
    params.day_type = receiveTime.value;
    if (receiveTime.value === DAY_RANGE) days('addtime', receiveTime);
  }
  if (isChosen(distance)) params.distance_type = distance.value;
  if (isChosen(price)) {
    const [low, high] = isReleased ? ['order_amount', 'order_amount_end'] : ['min_money', 'max_money'];
    if (price.value !== '1') params[low] = price.min ?? '';
    if (price.value !== '3') params[high] = price.max ?? '';
  }
  return params;
}
