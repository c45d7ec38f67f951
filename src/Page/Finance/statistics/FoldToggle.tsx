import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  isOpen: boolean;
  /** While it is closed, and while it is open. */
  texts: readonly [closed: string, open: string];
  onPress: () => void;
}

/** Shows the rest of a section, or hides it again. */
export const FoldToggle = ({isOpen, texts, onPress}: Props) => (
  <Touch quick onPress={onPress} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
    <Text style={[s.fs_12, s.c_6]}>{texts[isOpen ? 1 : 0]}</Text>
    {isOpen ? <ChevronUp size={14} color={s.color6} /> : <ChevronDown size={14} color={s.color6} />}
  </Touch>
);
