import {createRef, type ReactElement} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, View} from 'react-native';
import type {OrderFilter, OrderSide} from '../../../model/order';
import * as s from '../../../style';
import type {DropDownBar} from '../../DropDownBar';
import type {FilterDrawer} from '../../FilterDrawer';
import {Fold} from '../../Fold';
import {Living} from '../../Living';
import {TabPages} from '../../TabPages';
import {OrderDropDownMenu} from './OrderDropDownMenu';
import {type OrderChoice, OrderFilterDrawer} from './OrderFilterDrawer';
import {type OrderGroupTab, OrderStatusTabBar} from './OrderStatusTabBar';
import {type OrderSubStateChip, OrderSubStateChips} from './OrderSubStateChips';

interface Props {
  /** Above the groups. */
  above?: ReactElement;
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

/** After so many points of scrolling in one direction the bars hide or come back. */
const ON = 40;
/** With fewer points than this below, the bars stay: hiding them makes the list higher, which would end its scrolling. */
const ROOM = 240;

/**
 * What stands around a shop's orders, released or received: groups, their parts, sorting and filter. All but the groups
 * gives way to the orders as their list is scrolled down, and comes back on the way up: its `onScroll` tells `scrolled`.
 */
export class OrderListFrame extends Living<Props, {isAway: boolean}> {
  state = {isAway: false};
  private menus = createRef<DropDownBar>();
  private drawer = createRef<FilterDrawer<OrderChoice>>();
  /** The offset at which the list began to be scrolled in its present direction. */
  private from = 0;

  componentDidUpdate({index}: Props) {
    if (index !== this.props.index) this.turn(false, 0);
  }
  private turn(isAway: boolean, from: number) {
    this.from = from;
    if (isAway !== this.state.isAway) this.setState({isAway});
  }
  scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const {y} = contentOffset;
    const {isAway} = this.state;
    const way = isAway ? this.from - y : y - this.from;
    if (way < 0) this.from = y;
    else if (isAway ? way > ON || y <= 0 : way > ON && contentSize.height - layoutMeasurement.height - y > ROOM)
      this.turn(!isAway, y);
  };

  /** A tap beside an open menu only closes it. */
  private toGroup = (index: number) => {
    if (!this.menus.current?.close()) this.props.onIndex(index);
  };
  private toState = (state: string) => {
    this.menus.current?.close();
    this.props.onState(state);
  };
  private choose = ({group, ...filter}: OrderChoice) => {
    const {groups, index, onIndex, onFilter} = this.props;
    onFilter(filter);
    const chosen = groups.findIndex(each => each.group === group);
    if (chosen >= 0 && chosen !== index) onIndex(chosen);
  };

  render() {
    const {above, side, groups, index, onIndex, chips = [], state, filter, onFilter} = this.props;
    const {isAway} = this.state;
    return (
      <View style={s.flex1}>
        <Fold isAway={isAway}>{above}</Fold>
        <OrderStatusTabBar groups={groups} index={index} onChange={this.toGroup} />
        <Fold isAway={isAway}>
          <OrderSubStateChips chips={chips} state={state} onChange={this.toState} />
        </Fold>
        <OrderDropDownMenu
          ref={this.menus}
          isAway={isAway}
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
