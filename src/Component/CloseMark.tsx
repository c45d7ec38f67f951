import {X} from 'lucide-react-native';
import * as s from '../style';
import {Touch} from './Touch';

/** Closes a card, from its upper right corner. */
export const CloseMark = ({onPress}: {onPress: () => void}) => (
  <Touch label="关闭" hitSlop={6} style={{position: 'absolute', right: 4, top: 4, padding: 8}} onPress={onPress}>
    <X size={18} color={s.color9} />
  </Touch>
);
