/*
 * Draws one entry as two touch areas side by side, a wide one that selects and a narrow one that
 * edits. As neither lies within the other, a tap on the pencil doesn't also select the row.
 */
import {SquarePen} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Touch} from '../../../Component/Touch';
import {addressText, type ConsigneeAddress} from '../../../model/address';
import * as s from '../../../style';

interface Props {
  address: ConsigneeAddress;
  /**
   * Decided by the parent, for the row keeps no state of its own.
   */
  on: boolean;
  onPress: () => void;
  onEdit: () => void;
}

/** A receiver of the address book. */
export const AddressRow = ({address, on, onPress, onEdit}: Props) => (
  <View style={styles.row}>
    <Touch role="radio" selected={on} quick onPress={onPress} style={styles.main}>
      <RadioMark on={on} size={20} />
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_15, s.fw_b, s.c_3, {lineHeight: 21}]}>{addressText(address)}</Text>
        <Text style={[s.fs_13, s.c_6]}>
          {address.name}　{address.phone}
        </Text>
      </View>
    </Touch>
    <Touch label={`编辑${address.name}的地址`} onPress={onEdit} style={styles.edit}>
      <SquarePen size={18} color={s.color6} />
    </Touch>
  </View>
);

/**
 * The edit area stretches to the full height of the row, so it is much easier to hit than its icon
 * of 18.
 */
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b},
  main: {...s.flexRow, ...s.aCenter, ...s.flex1, gap: 12, paddingLeft: 16, paddingVertical: 14},
  edit: {...s.center, width: 52, alignSelf: 'stretch'},
});
