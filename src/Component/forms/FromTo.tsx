import {Text, View} from 'react-native';
import * as s from '../../style';
import type {InputKind} from '../../util';
import {NumberBox} from './NumberBox';

type Value = string | number | null | undefined;
interface Props {
  from: Value;
  to: Value;
  /** The end that was typed in. */
  onChange: (end: {from: string} | {to: string}) => void;
  /** What stands in the empty fields; screen readers say it too. */
  hints?: [from: string, to: string];
  kind?: InputKind;
  maxLength?: number;
  /** When the two are the wrong way round, the other end takes the number that was typed last. */
  follows?: boolean;
}

/** A range of numbers: from one to another. In a row with a label it stands within `FormRow`. */
export const FromTo = ({from, to, onChange, hints = ['最小', '最大'], kind, maxLength, follows}: Props) => {
  const isCrossed = follows && !!from && !!to && Number(from) > Number(to);
  const box = {kind, maxLength, textAlign: 'center', style: s.flex1} as const;
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      <NumberBox
        {...box}
        value={from}
        placeholder={hints[0]}
        onChange={text => onChange({from: text})}
        onBlur={() => isCrossed && onChange({to: String(from)})}
      />
      <Text style={s.c_9}>-</Text>
      <NumberBox
        {...box}
        value={to}
        placeholder={hints[1]}
        onChange={text => onChange({to: text})}
        onBlur={() => isCrossed && onChange({from: String(to)})}
      />
    </View>
  );
};
