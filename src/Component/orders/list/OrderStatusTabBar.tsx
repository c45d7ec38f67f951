import * as s from '../../../style';
import {Tabs} from '../../Tabs';

/** A group of orders: its name, the code that the servers know it by, and how many there are. */
export interface OrderGroupTab {
  title: string;
  group: string;
  count?: string | number;
}
interface Props {
  groups: readonly OrderGroupTab[];
  index: number;
  /** A tap on the group on show is told too. */
  onChange: (index: number) => void;
}

/** The groups of a shop's orders, with what waits in each. */
export const OrderStatusTabBar = ({groups, index, onChange}: Props) => (
  <Tabs
    tabs={groups.map(({title}) => title)}
    counts={groups.map(({count}) => count)}
    index={index}
    onChange={onChange}
    repeats
    style={s.bgc_w}
  />
);
