/*
 * Draws a question with radio answers and keeps no choice itself. The answer whose code equals
 * value is shown as chosen, and a press reports the code of the pressed one.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Choice} from '../../Component/Choice';
import {FormRow} from '../../Component/forms';
import * as s from '../../style';

interface Props {
  label: string;
  required?: boolean;
  field?: string;
  /**
   * Pairs of code and caption: ['1', '是'] shows 是 and reports '1'. Codes must differ within a row,
   * since they are also the React keys.
   */
  options: readonly (readonly [value: string, text: string])[];
  value: string;
  onChange: (value: string) => void;
}

/** A question with its few answers beside it, or below it when there is no room. */
export const OptionsRow = ({label, required, field, options, value, onChange}: Props) => (
  <FormRow field={field}>
    <View style={styles.row}>
      <Text style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
        {label}
        {required && <Text style={s.c_t}> *</Text>}
      </Text>
      <View style={[s.flexRow, s.flexWrap, {gap: 16}]}>
        {options.map(([code, text]) => (
          <Choice key={code} radio text={text} on={value === code} onPress={() => onChange(code)} />
        ))}
      </View>
    </View>
  </FormRow>
);

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.flexWrap, ...s.aCenter, ...s.between, columnGap: 12},
});
