import {createRef, type ReactElement} from 'react';
import {View} from 'react-native';
import type {OrderFilter, OrderSide} from '../../../model/order';
import * as s from '../../../style';
import type {FilterDrawer} from '../../FilterDrawer';
import {Living} from '../../Living';
import {TabPages} from '../../TabPages';
import {OrderDropDownMenu} from './OrderDropDownMenu';
import {type OrderChoice, OrderFilterDrawer} from './OrderFilterDrawer';
import {type OrderGroupTab, OrderStatusTabBar} from './OrderStatusTabBar';
import {type OrderSubStateChip, OrderSubStateChips} from './OrderSubStateChips';

interface Props {
  side: OrderSide;
  groups: readonly OrderGroupTab[];
  /** The group on show. */
  index: number;
  onIndex: (index: number) => void;
  /** The parts of that group, and the chosen one. */
  chips?: readonly OrderSubStateChip[];
  state?: string;
  onState: (state: string) => void;
  filter: OrderFilter;
  onFilter: (filter: OrderFilter) => void;
  /** Pages change by their tabs only. */
  isFixed?: boolean;
  /** The list of a group; must stay the same function. `turn` changes when the lists have something new to show. */
  renderList: (index: number) => ReactElement;
  turn: unknown;
}

/** What stands around a shop's orders, released or received: groups, their parts, sorting and filter. */
export class OrderListFrame extends Living<Props> {
  private drawer = createRef<FilterDrawer<OrderChoice>>();

  private choose = ({group, ...filter}: OrderChoice) => {
    const {groups, index, onIndex, onFilter} = this.props;
    onFilter(filter);
    const chosen = groups.findIndex(each => each.group === group);
    if (chosen >= 0 && chosen !== index) onIndex(chosen);
  };

  render() {
    const {side, groups, index, onIndex, chips = [], state, onState, filter, onFilter} = this.props;
    return (
      <View style={s.flex1}>
        <OrderStatusTabBar groups={groups} index={index} onChange={onIndex} />
        <OrderSubStateChips chips={chips} state={state} onChange={onState} />
        <OrderDropDownMenu
          side={side}
          filter={filter}
          onChange={choice => onFilter({...filter, ...choice})}
          onFilter={() => this.drawer.current?.show()}
        >
          <TabPages
            titles={groups.map(({title}) => title)}
            index={index}
            onChange={onIndex}
            bar={null}
            lazy
            isFixed={this.props.isFixed}
            renderPage={this.props.renderList}
            turn={this.props.turn}
          />
        </OrderDropDownMenu>
        <OrderFilterDrawer
          ref={this.drawer}
          side={side}
          groups={groups}
          value={{group: groups[index]?.group ?? '', ...filter}}
          onConfirm={this.choose}
        />
      </View>
    );
  }
}
