/*
 * Looks like a search input but is a button: typing happens on the page it opens, which gets
 * `type` to know the orders to search.
 */
import {Search} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import type {SearChOrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {Touch} from '../../Touch';

/** Leads to the search among orders of one kind. */
export const OrderSearchField = ({type}: {type: SearChOrderType}) => (
  <Touch onPress={() => PushToPage('OrderSearchMainPage', {type})} hitSlop={4} style={styles.field}>
    <Search size={15} color={s.color9} />
    <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_9]}>
      搜索订单号/收订货人电话
    </Text>
  </Touch>
);

/**
 * The radius is half of the minimum height, 17 of 34, which makes the ends round. The field takes
 * the free width of its row but keeps at least 80.
 */
const styles = StyleSheet.create({
  field: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.flex1,
    gap: 6,
    minWidth: 80,
    minHeight: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '#F3F3F5',
  },
});
