import {ScrollView, StyleSheet, Text} from 'react-native';
import * as s from '../../style';
import {ModalCard} from '../ModalCard';
import {Touch} from '../Touch';
import type {Answers} from './Opened';

interface Choice<V> {
  value: V;
  label: string;
}
/** Texts that stand for themselves, or values with a label. */
export type Choices<V> = readonly (V | Choice<V>)[];
export const choiceOf = <V,>(option: V | Choice<V>): Choice<V> =>
  typeof option === 'object' ? (option as Choice<V>) : {value: option, label: String(option)};

interface Props<V> extends Answers<V | undefined> {
  /** '' for none. */
  title: string;
  options: Choices<V>;
}

/** Actions to choose from, and "取消". */
export const ChoiceSheet = <V,>({title, options, answer}: Props<V>) => (
  <ModalCard place="bottom" closesOutside style={styles.sheet}>
    <ScrollView bounces={false} style={[styles.group, styles.options]}>
      {!!title && (
        <Text accessibilityRole="header" style={[s.fs_12, s.c_9, s.ta_c, styles.title]}>
          {title}
        </Text>
      )}
      {options.map((option, at) => {
        const {value, label} = choiceOf(option);
        return (
          <Touch key={at} onPress={() => answer(value)} style={[styles.row, (!!title || at > 0) && s.br_t]}>
            <Text style={[s.fs_18, s.c_3, s.ta_c]}>{label}</Text>
          </Touch>
        );
      })}
    </ScrollView>
    <Touch onPress={() => answer(undefined)} style={[styles.group, styles.row, {marginTop: 10}]}>
      <Text style={[s.fs_18, s.fw_m, s.c_3]}>取消</Text>
    </Touch>
  </ModalCard>
);

const styles = StyleSheet.create({
  // Only the two groups are drawn; a tap between them closes the sheet.
  sheet: {
    ...s.jEnd,
    backgroundColor: 'transparent',
    paddingHorizontal: 15,
    paddingBottom: 20 + s.BottomInset,
    pointerEvents: 'box-none',
  },
  group: {...s.bgc_w, borderRadius: 14, overflow: 'hidden'},
  // Many of them scroll, and the way out stays in sight.
  options: {flexGrow: 0},
  row: {...s.center, minHeight: 55, paddingHorizontal: 12},
  title: {paddingHorizontal: 16, paddingVertical: 14, lineHeight: 18},
});
