/*
 * Builds the drawer in which the group of orders and its narrowing are chosen together.
 * `FilterDrawer` hands its child function the choice being edited and a `change` function; the
 * sections read from the first and send partial choices through the second. Listed prices and
 * typed bounds share the one `price` field, as listed times and a range of days share a time
 * field, so picking one replaces the other. A confirmed choice goes through `settled` before the
 * parent gets it.
 */
import type {RefObject} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {toast} from '../../../host/toast';
import {
  allTimes,
  allTypes,
  CUSTOM_AMOUNT,
  DAY_RANGE,
  type FilterOption,
  type OrderFilter,
  type OrderSide,
  orderFilters,
  ReleaseOrderGroup,
} from '../../../model/order';
import {daysAhead} from '../../../services/days';
import * as s from '../../../style';
import {cents} from '../../../util';
import {Chips} from '../../Chips';
import {DayRange} from '../../DayRange';
import {FilterDrawer, FilterSection} from '../../FilterDrawer';
import {MoneyInput} from '../../MoneyInput';
import {useTheme} from '../../theme';
import type {OrderGroupTab} from './OrderStatusTabBar';

/** What the drawer sets: the group on show and how it is narrowed. */
export interface OrderChoice extends OrderFilter {
  /**
   * The code of the group, not its index: `OrderListFrame` splits it from the other fields and
   * looks up the index again with `findIndex`.
   */
  group: string;
}
interface Props {
  ref?: RefObject<FilterDrawer<OrderChoice> | null>;
  side: OrderSide;
  groups: readonly OrderGroupTab[];
  value: OrderChoice;
  onConfirm: (choice: OrderChoice) => void;
}

/** "重置" keeps the group. */
const none: Partial<OrderChoice> = {
  orderType: allTypes,
  deliveryTime: allTimes,
  receiveTime: allTimes,
  price: undefined,
  distance: undefined,
};
/**
 * The value alone tells typed bounds from a listed price, so no listed price may use
 * `CUSTOM_AMOUNT` as its value.
 */
const isCustom = (price?: FilterOption) => price?.value === CUSTOM_AMOUNT;
const WRONG_RANGE = '请输入正确的价格区间';
/**
 * Both bounds must be typed before they are compared; with one missing the range is open on that
 * side. A minimum of 50 with a maximum of 20 is refused, while 50 with 50 passes.
 */
const isUpsideDown = ({price}: OrderChoice) =>
  isCustom(price) && !!price?.min && !!price.max && cents(price.max) < cents(price.min);
/** Nothing typed is no choice. */
const settled = (choice: OrderChoice): OrderChoice =>
  isCustom(choice.price) && !choice.price?.min && !choice.price?.max ? {...choice, price: undefined} : choice;

/** Everything by which a list of orders can be narrowed, in one place. */
export const OrderFilterDrawer = ({ref, side, groups, value, onConfirm}: Props) => {
  const {color} = useTheme();
  // What is offered depends on the side. `distances` may be empty, and then its section is not
  // drawn.
  const {deliveryTimes, receiveTimes, receiveTimesTitle, orderTypes, orderPrices, distances} = orderFilters(side);
  return (
    <FilterDrawer
      ref={ref}
      value={value}
      none={none}
      check={choice => isUpsideDown(choice) && WRONG_RANGE}
      onConfirm={choice => onConfirm(settled(choice))}
    >
      {(choice, change) => {
        // Makes the row of options for one field of the filter. `Chips` deals in bare values, but
        // the filter holds whole options, whose label the drop-down menu may need for its title,
        // so the value is looked up again. A value that is not among the options gives undefined,
        // which clears the field.
        const chips = (name: keyof OrderFilter, options: FilterOption[], columns?: number) => (
          <Chips
            columns={columns}
            options={options}
            value={choice[name]?.value}
            onChange={value => change({[name]: options.find(option => option.value === value)})}
          />
        );
        // One time section: the listed spans and, for released orders, a range of days. Both write
        // to the same field, so picking a span empties the range shown, and picking days leaves no
        // span selected unless one has the value `DAY_RANGE`.
        const times = (name: 'deliveryTime' | 'receiveTime', title: string, options: FilterOption[]) => {
          // This `value` hides the component's prop of the same name. The empty defaults give
          // `DayRange` strings even if the option lacks a start or an end.
          const {value, start = '', end = ''} = choice[name] ?? {};
          return (
            <FilterSection title={title}>
              {chips(name, options, 3)}
              {side === 'released' && (
                <DayRange
                  value={value === DAY_RANGE ? {start, end} : null}
                  onChange={days =>
                    change({[name]: days ? {value: DAY_RANGE, label: '自定义时段', ...days} : undefined})
                  }
                  placeholder="自定义时段"
                  earliest={daysAhead(-365)}
                  latest={daysAhead(365)}
                />
              )}
            </FilterSection>
          );
        };
        // One of the two price inputs; both edit the same option, each its own end of the range.
        const bound = (name: 'min' | 'max', placeholder: string) => {
          // Undefined while a listed price is chosen, so that the inputs stay empty instead of
          // showing that option's bounds.
          const own = isCustom(choice.price) ? choice.price : undefined;
          // Builds the whole option anew and keeps the other bound; `part` comes last so that it
          // wins. With 10 and 50 typed, `set({max: '80'})` gives 10 and 80. Coming from a listed
          // price, both bounds start out undefined.
          const set = (part: Partial<FilterOption>) =>
            change({price: {value: CUSTOM_AMOUNT, label: '自定义', min: own?.min, max: own?.max, ...part}});
          // Focus alone already switches to a custom price and so drops a listed one; if a custom
          // price is there, its bounds are left as they are. Should nothing be typed after that,
          // `settled` takes the empty option out on confirming. Leaving the field with an inverted
          // range brings the toast early, before the drawer's own check.
          return (
            <MoneyInput
              sign=""
              value={own?.[name]}
              onFocus={() => own || set({})}
              onBlur={() => isUpsideDown(choice) && toast(WRONG_RANGE)}
              onChangeText={amount => set({[name]: amount})}
              placeholder={placeholder}
              maxLength={6}
              textStyle={[s.fs_13, s.fw_n, s.ta_c]}
              style={[styles.bound, !!own && {borderColor: color, backgroundColor: `${color}0D`}]}
            />
          );
        };
        // Received orders have the time sections in every group, released ones in all but the
        // publish group. The group's chips carry codes as values, in line with `OrderChoice`.
        return (
          <>
            <FilterSection title="订单状态">
              <Chips
                columns={3}
                options={groups.map(({group, title}) => ({value: group, label: title}))}
                value={choice.group}
                onChange={group => change({group})}
              />
            </FilterSection>
            {(side === 'received' || choice.group !== ReleaseOrderGroup.Release_Group_Publish) && (
              <>
                {times('receiveTime', receiveTimesTitle, receiveTimes)}
                {times('deliveryTime', '送达时间', deliveryTimes)}
              </>
            )}
            <FilterSection title="订单类型">{chips('orderType', orderTypes)}</FilterSection>
            <FilterSection title="订单金额">
              {chips('price', orderPrices, 3)}
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                {bound('min', '自定最低价')}
                <Text style={s.c_9}>-</Text>
                {bound('max', '自定最高价')}
              </View>
            </FilterSection>
            {distances.length > 0 && <FilterSection title="选择距离">{chips('distance', distances, 3)}</FilterSection>}
          </>
        );
      }}
    </FilterDrawer>
  );
};

/**
 * The border has the background's grey and is there from the start, so colouring it for a custom
 * price does not shift the layout.
 */
const styles = StyleSheet.create({
  bound: {
    ...s.flex1,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: '#F3F3F5',
    backgroundColor: '#F3F3F5',
    paddingHorizontal: 10,
  },
});
