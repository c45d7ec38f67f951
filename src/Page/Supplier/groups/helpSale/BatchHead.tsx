/*
 * Draws a heading whose title opens an explanation, with a button that sets one figure for all
 * goods and a note below. It keeps no state and leaves both actions to its caller.
 */
import {CircleHelp} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {type Frames, plain} from './blocks';

/**
 * `frames` may wrap the button, which it is given under the name "batch"; without it the block
 * goes through `plain`.
 */
interface Props {
  title: string;
  note: string;
  explain: () => void;
  setAll: () => void;
  frames?: Frames;
}

/** Above the figures of each of the goods: what they are, and one for all of them. */
export const BatchHead = ({title, note, explain, setAll, frames = plain}: Props) => (
  <View style={[s.gap_4, s.pv_12]}>
    <View style={[s.flexRow, s.aCenter, s.between]}>
      <Touch label={`${title}说明`} onPress={explain} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
        <CircleHelp size={15} color={s.color9} />
      </Touch>
      {frames('batch', <Button text="批量设置" small look="line" onPress={setAll} />)}
    </View>
    <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{note}</Text>
  </View>
);
