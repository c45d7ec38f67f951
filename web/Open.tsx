import {View} from 'react-native';
import {Button} from '../src/Component/Button';
import {flexRow, flexWrap, gap_8, ph_16} from '../src/style';

/** Buttons that open the states of a dialog. */
export const Open = (states: Record<string, () => void>) => (
  <View style={[flexRow, flexWrap, gap_8, ph_16]}>
    {Object.entries(states).map(([text, open]) => (
      <Button key={text} small look="line" text={text} onPress={open} />
    ))}
  </View>
);
