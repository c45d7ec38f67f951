import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../style';
import {Toggle} from '../Toggle';
import {FormRow, type FormRowProps} from './FormRow';

interface Props extends Pick<FormRowProps, 'field' | 'tip' | 'below' | 'style'> {
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** A row that is on or off. */
export const SwitchRow = ({label, on, onChange, disabled, ...row}: Props) => (
  <FormRow {...row}>
    <View style={[s.flexRow, s.aCenter, s.between, s.gap_12]}>
      <Text style={[s.flex1, s.fs_14, s.c_3, styles.label]}>{label}</Text>
      <Toggle {...{label, on, onChange, disabled}} />
    </View>
  </FormRow>
);

const styles = StyleSheet.create({label: {lineHeight: 20}});
