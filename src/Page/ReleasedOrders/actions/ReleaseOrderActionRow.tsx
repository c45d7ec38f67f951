import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {ReleasedOrder} from '../records';
import {type ReleasedAction, type ReleasedActionTitle, releasedActions} from './releasedActions';

interface Props {
  order: ReleasedOrder;
  /** The list that the order stands in. */
  group?: string;
  /** What stands elsewhere on the screen. */
  hides?: readonly ReleasedActionTitle[];
  /** `run` of the screen's `ReleasedOrderActions`; must stay the same function. */
  onAction: (action: ReleasedAction, order: ReleasedOrder) => void;
}

/** The buttons of a released order; the one that is wanted next lies under the thumb. */
export const ReleaseOrderActionRow = memo(({order, group, hides, onAction}: Props) => {
  const actions = releasedActions(order, group).filter(({title}) => !hides?.includes(title));
  if (!actions.length) return null;
  return (
    <View style={styles.row}>
      {actions.map(action => (
        <Touch
          key={action.title}
          onPress={() => onAction(action, order)}
          hitSlop={4}
          style={[styles.button, action.isRed && styles.red, !!action.why && styles.grey]}
        >
          <Text style={[s.fs_13, action.why ? s.c_w : action.isRed ? [s.c_t, s.fw_m] : s.c_3]}>{action.title}</Text>
        </Touch>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  // Buttons that do not fit into the row go into one above it.
  row: {flexDirection: 'row-reverse', flexWrap: 'wrap-reverse', gap: 8},
  button: {
    ...s.center,
    minHeight: 32,
    minWidth: 76,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#D8D8D8',
  },
  red: {borderColor: s.colorTheme},
  grey: {backgroundColor: '#C8C8C8', borderColor: '#C8C8C8'},
});
