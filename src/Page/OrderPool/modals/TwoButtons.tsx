import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import {flex1, flexRow, gap_12} from '../../../style';

interface Props {
  cancel: string;
  ok: string;
  onCancel: () => void;
  onOk: () => void;
}

/** The grey and the red button at the foot of a dialog. */
export const TwoButtons = ({cancel, ok, onCancel, onOk}: Props) => (
  <View style={[flexRow, gap_12]}>
    <Button look="grey" text={cancel} onPress={onCancel} style={flex1} />
    <Button text={ok} onPress={onOk} style={flex1} />
  </View>
);
