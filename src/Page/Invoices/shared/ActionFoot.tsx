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
    <View style={[s.foot, s.flexWrap]}>
      {actions.map(({text, look, run}) => (
        // A button is never narrower than its text: if they do not all fit, the last one goes into a second line.
        <Button
          key={text}
          text={text}
          look={look}
          onPress={() => void run()}
          style={{flexGrow: 1}}
          textStyle={s.fs_14}
        />
      ))}
    </View>
  ) : null;
