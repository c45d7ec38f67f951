/*
 * Shows a list with a manage mode, where rows are ticked one by one or together and then acted on.
 * One Selection object is shared by the list, the rows and the bar, and its changes re-render the
 * whole example. The rows are grouped by month.
 */
import {Component} from 'react';
import {Text, View} from 'react-native';
import {Button} from '../../src/Component/Button';
import {RadioMark} from '../../src/Component/Choice';
import {PagedList} from '../../src/Component/PagedList';
import {type Mark, Selection, SelectionBar} from '../../src/Component/Selection';
import {Touch} from '../../src/Component/Touch';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

interface Order {
  id: string;
  month: string;
}
/**
 * Rows of one month stand next to each other, as grouping expects: orders 1 to 5 are June, 6 to 12
 * are May.
 */
const orders = Array.from({length: 12}, (_, at) => ({id: String(at + 1), month: at < 5 ? '2024年06月' : '2024年05月'}));
/**
 * Ignores the page and returns all twelve orders, fewer than the size of 20 given to the list.
 */
const load = async () => ({ok: true as const, data: orders, msg: '', status: '1', result: {}});

class Example extends Component {
  /**
   * The selection lives outside React state, so without forceUpdate a change would not redraw the
   * button. One instance is kept for the life of the component, as a new one would lose the ticks.
   */
  private selection = new Selection<Order>({idOf: ({id}) => id, onChange: () => this.forceUpdate()});

  /**
   * Presses count only while choosing; otherwise the row stays inert and shows no mark.
   */
  private renderRow = (order: Order, {isChoosing, isSelect}: Mark) => (
    <Touch
      quick
      role="checkbox"
      selected={isSelect}
      onPress={() => isChoosing && this.selection.toggle(order)}
      style={[s.flexRow, s.aCenter, s.gap_8, s.p_16, s.border_b]}
    >
      {isChoosing && <RadioMark on={isSelect} />}
      <Text style={[s.fs_15, s.c_3]}>{`订单 ${order.id}`}</Text>
    </Touch>
  );
  private renderGroup = (month: string) => (
    <Text style={[s.fs_13, s.c_6, s.bgc_bg, s.ph_16, {lineHeight: 32}]}>{month}</Text>
  );

  render() {
    // Read anew on each render; start and end are handed over bare as onPress, so they must work
    // without their object.
    const {isChoosing, start, end} = this.selection;
    return (
      <View style={[s.bgc_w, {height: 420}]}>
        <Button
          small
          look="line"
          text={isChoosing ? '退出管理' : '管理'}
          onPress={isChoosing ? end : start}
          style={s.p_12}
        />
        <PagedList
          load={load}
          size={20}
          keyOf={({id}) => id}
          renderRow={this.renderRow}
          selection={this.selection}
          groupOf={({month}) => month}
          renderGroup={this.renderGroup}
        />
        <SelectionBar
          selection={this.selection}
          action="删除"
          onAction={chosen => toast(`删除 ${chosen.map(({id}) => id).join('、')}`)}
        />
      </View>
    );
  }
}

export default [{title: '管理模式：勾选、全选、批量操作；按月分组', element: <Example />}];
