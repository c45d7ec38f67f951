import {X} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {HyStarRating} from './HyStarRating';

interface Props {
  /** Runs when stars are tapped, to open the form with as many. */
  callback: (stars: number) => void;
  /** Without it the card has no closing mark. */
  close?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Asks somebody who has seen enough of a lesson how it was. */
export const HyRatePrompt = ({callback, close, style}: Props) => (
  <View style={[styles.card, style]}>
    <View style={{gap: 4}}>
      <Text style={[s.fs_14, s.fw_m, s.c_w]}>学习感受如何？</Text>
      <Text style={[s.fs_11, s.c_w]}>点击星星评分</Text>
    </View>
    <HyStarRating isNotChangeColor isWhite size={22} callback={callback} style={s.flex1} />
    {close && (
      <Touch label="关闭" onPress={close} hitSlop={12} style={styles.close}>
        <X size={12} color={s.colorW} />
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 4,
    width: '100%',
    maxWidth: 360,
    minHeight: 60,
    borderRadius: 10,
    paddingLeft: 12,
    paddingRight: 4,
    backgroundColor: s.hyColor,
  },
  close: {
    ...s.center,
    position: 'absolute',
    right: -5,
    top: -8,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: '#00000080',
  },
});
