import {CircleHelp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../style';
import {Toggle} from '../Toggle';
import {Touch} from '../Touch';
import {FormRow, type FormRowProps} from './FormRow';

interface Props extends Pick<FormRowProps, 'field' | 'tip' | 'below' | 'style'> {
  label: string;
  /** What it switches, where the label says what a tap does. */
  subject?: string;
  /** Small words behind the label. */
  note?: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  /** What the question mark beside the label does. */
  onHelp?: () => void;
}

/** A row that is on or off; its words turn it like the switch itself. */
export const SwitchRow = ({label, subject = label, note, on, onChange, disabled, onHelp, ...row}: Props) => (
  <FormRow {...row}>
    <View style={[s.flexRow, s.aCenter, s.between, s.gap_12]}>
      <Touch card quick disabled={disabled} onPress={() => onChange(!on)} style={styles.words}>
        <Text style={[s.fs_14, s.c_3, styles.label]}>
          {label}
          {!!note && <Text style={[s.fs_12, s.c_9]}>{note}</Text>}
        </Text>
        {onHelp && (
          <Touch label={`${label}说明`} hitSlop={12} onPress={onHelp}>
            <CircleHelp size={15} color={s.color9} />
          </Touch>
        )}
      </Touch>
      <Toggle {...{label: subject, on, onChange, disabled}} />
    </View>
  </FormRow>
);

const styles = StyleSheet.create({
  words: {...s.flex1, ...s.flexRow, ...s.aCenter, gap: 4, minHeight: 40},
  label: {lineHeight: 20, flexShrink: 1},
});
