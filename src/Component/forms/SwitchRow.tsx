import {CircleHelp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../style';
import {Toggle} from '../Toggle';
import {Touch} from '../Touch';
import {FormRow, type FormRowProps} from './FormRow';

interface Props extends Pick<FormRowProps, 'field' | 'tip' | 'below' | 'style'> {
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  /** What the question mark beside the label does. */
  onHelp?: () => void;
}

/** A row that is on or off. */
export const SwitchRow = ({label, on, onChange, disabled, onHelp, ...row}: Props) => (
  <FormRow {...row}>
    <View style={[s.flexRow, s.aCenter, s.between, s.gap_12]}>
      <View style={[s.flex1, s.flexRow, s.aCenter, s.gap_4]}>
        <Text style={[s.fs_14, s.c_3, styles.label]}>{label}</Text>
        {onHelp && (
          <Touch label={`${label}说明`} hitSlop={12} onPress={onHelp}>
            <CircleHelp size={15} color={s.color9} />
          </Touch>
        )}
      </View>
      <Toggle {...{label, on, onChange, disabled}} />
    </View>
  </FormRow>
);

const styles = StyleSheet.create({label: {lineHeight: 20, flexShrink: 1}});
