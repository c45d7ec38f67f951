import {View} from 'react-native';
import {Button} from '../src/Component/Button';
import {flexRow, flexWrap, gap_8, ph_16} from '../src/style';

/** A button for each state of a dialog, by what stands on it. */
export const opens = (states: Record<string, () => unknown>) => (
  <View style={[flexRow, flexWrap, gap_8, ph_16]}>
    {Object.entries(states).map(([text, open]) => (
      <Button key={text} small look="line" text={text} onPress={() => void open()} />
    ))}
  </View>
);
