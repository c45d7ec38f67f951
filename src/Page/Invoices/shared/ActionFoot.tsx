import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import * as s from '../../../style';

export interface FootAction {
  text: string;
  /** The lesser choice. */
  look?: 'line';
  run: () => unknown;
}

/** What can be done with the record of a screen, side by side; nothing when there is nothing to do. */
export const ActionFoot = ({actions}: {actions: readonly FootAction[]}) =>
  actions.length ? (
    <View style={s.foot}>
      {actions.map(({text, look, run}) => (
        <Button key={text} text={text} look={look} onPress={() => void run()} style={s.flex1} textStyle={long(text)} />
      ))}
    </View>
  ) : null;

const long = (text: string) => text.length > 6 && {fontSize: 14};
