import {ChevronDown} from 'lucide-react-native';
import {Text} from 'react-native';
import * as s from '../../style';
import {Touch} from '../Touch';

/** The area in which a search looks, to be changed by a tap. */
export const AreaButton = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.minH, {gap: 2, maxWidth: 108}]}>
    <Text numberOfLines={1} style={[s.fs_14, s.c_3, {flexShrink: 1}]}>
      {text}
    </Text>
    <ChevronDown size={14} color={s.color6} />
  </Touch>
);
