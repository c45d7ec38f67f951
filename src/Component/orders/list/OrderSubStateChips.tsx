import {ScrollView, StyleSheet} from 'react-native';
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
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[s.bgc_w, styles.bar]}
      contentContainerStyle={[s.aCenter, s.ph_12]}
    >
      <Chips
        options={chips.map(({title, state: value, count}) => ({
          value,
          label: Number(count) > 0 ? `${title}(${count})` : title,
        }))}
        value={state}
        onChange={onChange}
      />
    </ScrollView>
  ) : null;

const styles = StyleSheet.create({bar: {flexGrow: 0, height: 44}});
