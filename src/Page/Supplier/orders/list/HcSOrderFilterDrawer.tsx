/*
 * Offers the choices by which order lists are narrowed, in a drawer that edits an OrderFilter. The
 * drawer passes the filter being edited and a change function to its child, each section changes
 * its own fields, and the callback gets the result on confirming. The check returns a message when
 * both prices are given and the lower one exceeds the upper, such as 500 to 100; a single price
 * passes.
 */
import type {Ref} from 'react';
import {Chips} from '../../../../Component/Chips';
import {FilterDrawer, FilterSection} from '../../../../Component/FilterDrawer';
import {FromTo} from '../../../../Component/forms';
import {HcOrderType, type OrderFilter} from '../records';

interface Choice {
  value: string;
  label: string;
}
/**
 * The value merely identifies the chip. What goes into the filter is min and max, where an empty
 * string leaves that end open.
 */
interface PriceChoice extends Choice {
  min: string;
  max: string;
}
/**
 * Empty strings mean no restriction. The order page starts with this object and marks its filter
 * as active once any field is not empty, so a new field needs an empty default too.
 */
export const NO_FILTER: OrderFilter = {order_type: '', min_price: '', max_price: '', days: ''};

/**
 * Its empty value equals the one in NO_FILTER, so this choice is the selected one at first.
 */
const all = {value: '', label: '全部'};
export const orderGroup: Choice[] = [
  all,
  {value: String(HcOrderType.normal), label: '普通订单'},
  {value: String(HcOrderType.require), label: '求购订单'},
  {value: String(HcOrderType.Group), label: '拼团订单'},
  {value: String(HcOrderType.SameCity), label: '同城订单'},
];
export const orderPrices: PriceChoice[] = [
  {...all, min: '', max: ''},
  {value: '1', label: '100元以下', min: '', max: '100'},
  {value: '2', label: '100-500元', min: '100', max: '500'},
  {value: '3', label: '500元以上', min: '500', max: ''},
];
export const releaseTimes: Choice[] = [
  all,
  {value: '1', label: '今天'},
  {value: '7', label: '近7天'},
  {value: '30', label: '近30天'},
];

interface Props {
  orderGroup: readonly Choice[];
  orderPrices: readonly PriceChoice[];
  releaseTimes: readonly Choice[];
  value: OrderFilter;
  callback: (filter: OrderFilter) => void;
  ref?: Ref<FilterDrawer<OrderFilter>>;
}

/** Which orders the lists show: by kind, amount and time. */
export const HcSOrderFilterDrawer = ({orderGroup, orderPrices, releaseTimes, value, callback, ref}: Props) => (
  <FilterDrawer
    ref={ref}
    value={value}
    none={NO_FILTER}
    check={({min_price, max_price}) =>
      !!min_price && !!max_price && Number(min_price) > Number(max_price) && '请输入正确的价格区间'
    }
    onConfirm={callback}
  >
    {(filter, change) => {
      // The price chips and the two inputs edit the same two fields, and the selected chip is
      // derived from them. Typing 100 and 500 selects the second range, while 100 and 400 matches
      // no chip. The comparison is by text, so the bounds in the table must be written as a user
      // would type them.
      const {min_price, max_price} = filter;
      return (
        <>
          <FilterSection title="订单类型">
            <Chips
              columns={3}
              options={orderGroup}
              value={filter.order_type}
              onChange={order_type => change({order_type})}
            />
          </FilterSection>
          <FilterSection title="订单金额">
            <Chips
              columns={3}
              options={orderPrices}
              value={orderPrices.find(({min, max}) => min === min_price && max === max_price)?.value}
              onChange={chosen => {
                // A value that is not in the table, or none, clears both ends. They are set
                // together, so no bound of an earlier choice is left behind.
                const {min = '', max = ''} = orderPrices.find(price => price.value === chosen) ?? {};
                change({min_price: min, max_price: max});
              }}
            />
            <FromTo
              from={min_price}
              to={max_price}
              hints={['最低价', '最高价']}
              follows
              onChange={end => change('from' in end ? {min_price: end.from} : {max_price: end.to})}
            />
          </FilterSection>
          <FilterSection title="下单时间">
            <Chips columns={3} options={releaseTimes} value={filter.days} onChange={days => change({days})} />
          </FilterSection>
        </>
      );
    }}
  </FilterDrawer>
);
