/*
 * Draws a floating button in one of two looks, chosen by `locationEnabled` alone. It holds no
 * state, and both looks call the same `onPress`, so the caller decides what a tap does.
 */
import {LocateFixed} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import * as s from '../../style';
import {Touch} from '../Touch';

const WARM = '#FD5C52';

/** At the lower right of a map: back to where the phone is, or first the permission for it. */
export const LocationEnableButton = ({locationEnabled, onPress}: {locationEnabled: boolean; onPress: () => void}) => (
  <Touch
    label={locationEnabled ? '定位' : undefined}
    onPress={onPress}
    style={[styles.button, !locationEnabled && styles.wide]}
  >
    <LocateFixed size={locationEnabled ? 24 : 20} color={locationEnabled ? s.color3 : WARM} />
    {!locationEnabled && <Text style={[s.fs_13, {color: WARM}]}>点击开启定位</Text>}
  </Touch>
);

/**
 * `wide` follows `button` in the style array, so its undefined width lifts the fixed 40 and the
 * text can stretch the button.
 */
const styles = StyleSheet.create({
  button: {
    ...s.flexRow,
    ...s.center,
    ...s.shadow,
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 40,
    height: 40,
    gap: 4,
    borderRadius: 5,
    backgroundColor: '#FFFFFFF2',
  },
  wide: {width: undefined, minWidth: 90, paddingHorizontal: 10},
});
