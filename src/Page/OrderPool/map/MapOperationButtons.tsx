/*
 * A small column of two buttons floats over the map and reports each press as a code; the map
 * itself is moved or reloaded by the owner of `callback`.
 */
import {LocateFixed, RotateCw} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, hasShop} from '../../../globals';
import * as s from '../../../style';

export const OperationType = {LOCATION: 1, REFRESH: 2} as const;
/**
 * Shares its name with the constant, so one import serves for the values and for the type.
 */
export type OperationType = (typeof OperationType)[keyof typeof OperationType];

/** Over the order map: load anew, and back to the shop or to where the phone is. */
export const MapOperationButtons = ({callback}: {callback: (type: OperationType) => void}) => {
  // Changes only the label and the height, as two lines of text need 64 instead of 50. The code
  // sent is `LOCATION` either way, so the owner has to decide between shop and phone itself.
  const toShop = AppIsLogin && hasShop();
  return (
    <View style={[styles.column, s.shadow]}>
      <Touch onPress={() => callback(OperationType.REFRESH)} style={[s.center, s.gap_4, {height: 50}]}>
        <RotateCw size={18} color={s.color3} />
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.c_3]}>
          刷新
        </Text>
      </Touch>
      <View style={styles.line} />
      <Touch onPress={() => callback(OperationType.LOCATION)} style={[s.center, s.gap_4, {height: toShop ? 64 : 50}]}>
        <LocateFixed size={18} color={s.color3} />
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.c_3, s.ta_c]}>
          {toShop ? '定位\n店铺' : '定位'}
        </Text>
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: 15,
    bottom: 260,
    width: 42,
    borderRadius: 21,
    paddingVertical: 4,
    backgroundColor: s.colorW,
    zIndex: 5,
  },
  line: {height: 0.5, marginHorizontal: 9, backgroundColor: '#E6E6E6'},
});
