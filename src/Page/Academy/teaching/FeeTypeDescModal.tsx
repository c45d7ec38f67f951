/*
 * Shows a small fixed table in a card that explains the ways to sell a collection, and answers
 * without a value when its close mark is pressed.
 */
import {StyleSheet, Text, View} from 'react-native';
import {CloseMark} from '../../../Component/CloseMark';
import {ModalCard} from '../../../Component/ModalCard';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';

/**
 * The first row is the heading: index 0 gets the bold text and no line above it. The first cell of
 * each row is also its React key, so it must stay unique.
 */
const rows = [
  ['收费模式', '模式描述'],
  ['整套售卖', '打包已选课程，按套统一定价进行售卖'],
  ['单节售卖', '根据已选课程当前收费情况进行售卖'],
] as const;

/** How the two ways to sell a collection differ. */
export const FeeTypeDescModal = ({answer}: Answers) => (
  <ModalCard closesOutside style={styles.card}>
    <View style={styles.table}>
      {rows.map(([mode, text], at) => (
        <View key={mode} style={[s.flexRow, at > 0 && styles.line]}>
          <Text style={[s.fs_13, s.c_3, styles.mode, !at && s.fw_m]}>{mode}</Text>
          <Text style={[s.fs_13, s.flex1, styles.text, at ? s.c_6 : [s.c_3, s.fw_m]]}>{text}</Text>
        </View>
      ))}
    </View>
    <CloseMark onPress={() => answer()} />
  </ModalCard>
);

/**
 * `paddingTop` overrides `padding` in React Native whatever their order, so the top keeps 44 and
 * the other sides 16.
 */
const styles = StyleSheet.create({
  card: {paddingTop: 44, padding: 16},
  table: {borderWidth: StyleSheet.hairlineWidth, borderColor: '#DDDDDD', borderRadius: 6, overflow: 'hidden'},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#DDDDDD'},
  mode: {width: 88, padding: 10, lineHeight: 20, backgroundColor: s.colorBg},
  text: {padding: 10, lineHeight: 20},
});
