/*
 * Shows the courier chosen for a same-city order, with a list that drops down under the name. The
 * parent owns the couriers, the choice and whether the list is open; taps here only report back
 * through the callbacks. The phone number can't be edited, as it follows from the chosen courier.
 */
import {ChevronDown} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {FormCard, FormRow} from '../../../../Component/forms';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import type {HcsCourier} from '../../settings/records';

interface Props {
  couriers: readonly HcsCourier[];
  /**
   * Undefined until one is chosen; the prompt shows instead.
   */
  courier?: HcsCourier;
  isOpen: boolean;
  onOpen: (isOpen: boolean) => void;
  onChoose: (courier: HcsCourier) => void;
  /** Opens the page where couriers are added. */
  onAdd: () => void;
}
/**
 * Used for both the row style and the panel's height, which must agree or rows would be cut off.
 */
const ROW = 35;
const SEEN = 4;

/** Who brings the goods within the city; the list drops down below the name. */
export const CourierCard = ({couriers, courier, isOpen, onOpen, onChoose, onAdd}: Props) => {
  const {color} = useTheme();
  // One more than the couriers, for the entry that adds one; it is there even when the list is
  // empty.
  const entries = couriers.length + 1;
  // Compares name and number because the parent holds a copy, which would never be the same object
  // as the entry in the list.
  const isChosen = ({courier_name, courier_mobile}: HcsCourier) =>
    courier_name === courier?.courier_name && courier_mobile === courier?.courier_mobile;
  // One courier makes 2 entries: 70 high, no scrolling. Five make 6: the height stops at 4 * 35 =
  // 140 and the rest is scrolled to. The chosen courier has no handler, so a tap on it does
  // nothing.
  const list = (
    <ScrollView
      nestedScrollEnabled
      scrollEnabled={entries > SEEN - 1}
      style={[styles.panel, {height: ROW * Math.min(SEEN, entries)}]}
    >
      {couriers.map(one => (
        <Touch
          key={one.id}
          quick
          selected={isChosen(one)}
          onPress={isChosen(one) ? undefined : () => onChoose({...one})}
          style={[styles.row, isChosen(one) && {backgroundColor: `${color}14`}]}
        >
          <Text style={[s.fs_14, isChosen(one) ? {color} : s.c_3]}>{one.courier_name}</Text>
        </Touch>
      ))}
      <Touch onPress={onAdd} style={styles.row}>
        <Text style={[s.fs_14, {color: s.colorLink}]}>+添加配送员</Text>
      </Touch>
    </ScrollView>
  );
  return (
    <FormCard>
      <FormRow label="配送员姓名" labelWidth={96} required field="courier" below={isOpen && list}>
        <Touch
          quick
          label={`选择配送员${courier ? `，${courier.courier_name}` : ''}`}
          onPress={() => onOpen(!isOpen)}
          style={[s.flexRow, s.aCenter, s.between, s.minH]}
        >
          <Text style={[s.fs_15, courier ? s.c_3 : s.c_9]}>{courier?.courier_name || '请选择配送员'}</Text>
          <ChevronDown size={16} color={s.color9} style={isOpen && {transform: [{rotate: '180deg'}]}} />
        </Touch>
      </FormRow>
      <FormRow label="配送员电话" labelWidth={96} required>
        <Text style={[s.fs_15, s.c_3]}>{courier?.courier_mobile}</Text>
      </FormRow>
    </FormCard>
  );
};

const styles = StyleSheet.create({
  panel: {flexGrow: 0, marginBottom: 10, borderRadius: 6, backgroundColor: '#F7F7F7'},
  row: {...s.jCenter, height: ROW, paddingHorizontal: 12},
});
