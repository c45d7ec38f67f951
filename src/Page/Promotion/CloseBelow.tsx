/*
 * A round, bordered button with a cross that calls `onPress` without arguments, so a handler with
 * optional parameters, such as a hide function that takes a follow-up, never receives the touch
 * event by mistake.
 */
import {X} from 'lucide-react-native';
import {StyleSheet} from 'react-native';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';

/** The closing mark below a card that covers the screen. */
export const CloseBelow = ({onPress}: {onPress: () => void}) => (
  <Touch label="关闭" onPress={() => onPress()} style={styles.mark}>
    <X size={18} color={s.colorW} />
  </Touch>
);

const styles = StyleSheet.create({
  mark: {...s.center, width: 40, height: 40, marginTop: 20, borderRadius: 20, borderWidth: 1, borderColor: s.colorW},
});
