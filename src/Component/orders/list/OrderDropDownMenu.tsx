import {ListFilter} from 'lucide-react-native';
import type {ReactNode, Ref} from 'react';
import {type FilterOption, type OrderFilter, type OrderSide, orderFilters} from '../../../model/order';
import * as s from '../../../style';
import {type DropDown, DropDownBar} from '../../DropDownBar';
import {DeliveryTimePanel} from './DeliveryTimePanel';

interface Props {
  ref?: Ref<DropDownBar>;
  side: OrderSide;
  filter: OrderFilter;
  onChange: (choice: OrderFilter) => void;
  /** "筛选" was tapped. */
  onFilter: () => void;
  isAway?: boolean;
  /** What the menus drop over. */
  children: ReactNode;
}

/** How the orders are sorted; received ones also by distance and due time. */
export const OrderDropDownMenu = ({ref, side, filter, onChange, onFilter, isAway, children}: Props) => {
  const {sorts, distances} = orderFilters(side);
  const {distance, deliveryTime, receiveTime, price, orderType} = filter;
  const menu = (title: string, options: FilterOption[], name: 'sort' | 'distance'): DropDown => ({
    title,
    options,
    value: filter[name]?.value,
    // A new object each time: choosing the present option again counts as a choice too.
    onChange: value => onChange({[name]: {...options.find(option => option.value === value)}}),
    repeats: name === 'sort',
    // The longest sorting has six characters.
    style: {flex: name === 'sort' && distances.length ? 1.35 : 1},
  });
  const due: DropDown = {
    title: (deliveryTime?.value && (deliveryTime.topTitle ?? deliveryTime.label)) || '送达时间',
    panel: close => (
      <DeliveryTimePanel
        value={deliveryTime}
        onChange={option => {
          close();
          onChange({deliveryTime: option});
        }}
      />
    ),
    style: s.flex1,
  };
  const isFiltered = [distance, deliveryTime, receiveTime, price].some(option => option?.value);
  return (
    <DropDownBar
      ref={ref}
      closesFirst
      isAway={isAway}
      menus={[
        menu('默认排序', sorts, 'sort'),
        ...(distances.length ? [menu('选择距离', distances, 'distance'), due] : []),
        {
          title: '筛选',
          icon: <ListFilter size={15} color={s.color6} />,
          isOn: isFiltered || Number(orderType?.value) > 0,
          onPress: onFilter,
          // Beside one other entry the filter takes half of the bar, beside more only the width of its text.
          style: !distances.length && s.flex1,
        },
      ]}
    >
      {children}
    </DropDownBar>
  );
};
