import {Text} from 'react-native';
import * as s from '../../style';
import {FormRow, type FormRowProps} from './FormRow';

interface Props extends Omit<FormRowProps, 'children' | 'input'> {
  /** What is chosen, in words; without it the row says what to do. */
  value?: string | number | null;
  placeholder?: string;
  /** Without it the row only tells. */
  onPress?: () => void;
  /** At most so many lines of the chosen text. */
  lines?: number;
  /** 'right' among rows that are typed in from the right. */
  textAlign?: 'right';
}

/** A row that opens a choice and shows what was chosen; without `onPress` it only shows it. */
export const ChoiceRow = ({value, placeholder, lines = 2, textAlign, ...row}: Props) => {
  const chosen = String(value ?? '');
  return (
    <FormRow {...row}>
      {/* A margin, for browsers show the next line in a padding. */}
      <Text
        numberOfLines={lines}
        style={[s.fs_15, {lineHeight: 21, marginVertical: 4, textAlign}, chosen ? s.c_3 : s.c_9]}
      >
        {chosen || (placeholder ?? `请选择${row.label ?? ''}`)}
      </Text>
    </FormRow>
  );
};
