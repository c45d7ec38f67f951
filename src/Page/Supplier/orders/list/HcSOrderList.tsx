/*
 * Shows one tab of a supplier's orders as a paged list, with chips for the parts of that tab if it
 * has any. The chosen part is its own state; keyword, filter and counts come from the page above.
 * Together they form the query that PagedList hands back to load. When a row reports a change, the
 * counts and the list are both read again.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Chips} from '../../../../Component/Chips';
import {Living} from '../../../../Component/Living';
import {PagedList} from '../../../../Component/PagedList';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {runAction} from '../actions';
import type {HcSOrderCounts, HcSOrderRow, OrderFilter} from '../records';
import {HcSOrderCell} from './HcSOrderCell';
import {keepRefundEnd} from './HcSOrderRefundCountdown';
import {orderTabs, partsOf} from './tabs';

interface Props {
  /** Which tab. */
  index: number;
  counts: HcSOrderCounts;
  keyword: string;
  filter: OrderFilter;
  /** Reads the counts of the tabs again. */
  refreshOrderNum: () => void;
}
/**
 * What varies between requests. The group of the tab is not in here, as load adds it from the
 * instance.
 */
interface Query extends OrderFilter {
  keyword: string;
  sub_state: string | number;
}

/** A supplier's orders in one tab, or the quotes in theirs. */
export class HcSOrderList extends Living<Props, {part: string | number}> {
  /**
   * Read once at construction, so an instance must keep its index for life. It has to stand above
   * state, whose initializer uses it.
   */
  private tab = orderTabs[this.props.index]!;
  state = {part: this.tab.start ?? ''};
  private list = createRef<PagedList<HcSOrderRow>>();

  /**
   * Public, as the page calls it through its ref. Gives undefined while the list is not mounted.
   */
  _refreshList = (): Promise<boolean> | undefined => this.list.current?.readAgain();

  private load = async (page: number, size: number, query: Query) => {
    const answer = await ask('hcs_orders_orderList', {...query, order_state: this.tab.group, page, size});
    // Runs before the answer is returned, so the refund ends are kept before the rows with their
    // countdowns are drawn.
    recordsIn(answer.data?.list).forEach(keepRefundEnd);
    return answer;
  };

  private changed = () => {
    this.props.refreshOrderNum();
    void this._refreshList();
  };
  /**
   * The word "refresh" comes from the detail page, where the change has already happened. Any
   * other value is a button code, which is run first and given changed to call afterwards.
   */
  private drawRow = (row: HcSOrderRow) => (
    <HcSOrderCell
      data={row}
      orderStatus={this.tab.group}
      callback={value => (value === 'refresh' ? this.changed() : runAction(value, row, this.changed))}
    />
  );

  render() {
    const {counts, keyword, filter} = this.props;
    const {part} = this.state;
    // A tab without parts draws no chips and sends its start value, or an empty string, as
    // sub_state. Quotes are keyed by their id with a prefix, so they cannot collide with an
    // order_id of the same number.
    const parts = partsOf(this.tab);
    return (
      <View style={s.flex1}>
        {parts.length > 0 && (
          <Chips
            scrolls
            options={parts.map(({value, label, count}) => ({value, label, count: count && counts[count]}))}
            value={part}
            onChange={part => this.setState({part})}
            style={styles.parts}
          />
        )}
        <PagedList
          ref={this.list}
          load={this.load}
          query={{...filter, keyword, sub_state: part}}
          keyOf={({id, order_id}) => (id ? `quote${id}` : order_id)}
          renderRow={this.drawRow}
          emptyText="暂无相关订单"
          noMoreTitle="我是有底线的~"
          contentStyle={{paddingBottom: 12}}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({parts: {...s.bgc_w, height: 46, paddingVertical: 3}});
