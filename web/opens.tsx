import {View} from 'react-native';
import {Button} from '../src/Component/Button';
import * as s from '../src/style';

/** A button for each state of a dialog, by what stands on it. */
export const opens = (states: Record<string, () => unknown>) => (
  <View style={[s.flexRow, s.flexWrap, s.gap_8, s.ph_16]}>
    {Object.entries(states).map(([text, open]) => (
      <Button key={text} small look="line" text={text} onPress={() => void open()} />
    ))}
  </View>
);
