import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import * as s from '../../../style';

interface Props {
  cancel: string;
  ok: string;
  onCancel: () => void;
  onOk: () => void;
}

/** The grey and the red button at the foot of a dialog. */
export const TwoButtons = ({cancel, ok, onCancel, onOk}: Props) => (
  <View style={[s.flexRow, s.gap_12]}>
    <Button look="grey" text={cancel} onPress={onCancel} style={s.flex1} />
    <Button text={ok} onPress={onOk} style={s.flex1} />
  </View>
);
