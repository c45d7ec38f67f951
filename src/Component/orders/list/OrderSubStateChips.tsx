import {StyleSheet} from 'react-native';
import * as s from '../../../style';
import {Chips} from '../../Chips';

/** A part of a group of orders. */
export interface OrderSubStateChip {
  title: string;
  /** What is asked for; '' or '0' for the whole group. */
  state: string;
  count?: string | number;
}
interface Props {
  chips: readonly OrderSubStateChip[];
  state?: string;
  onChange: (state: string) => void;
}

/** The parts of a group, one of which the list shows. */
export const OrderSubStateChips = ({chips, state, onChange}: Props) =>
  chips.length ? (
    <Chips
      // Each group's row begins anew.
      key={chips.map(({title}) => title).join()}
      scrolls
      options={chips.map(({title, state: value, count}) => ({
        value,
        label: Number(count) > 0 ? `${title}(${count})` : title,
      }))}
      value={state}
      onChange={onChange}
      style={styles.bar}
    />
  ) : null;

const styles = StyleSheet.create({bar: {...s.bgc_w, minHeight: 44, paddingVertical: 2}});
