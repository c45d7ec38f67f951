import {Crown} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** Beside a title of the legacy home: what the member can become or do there. */
export const CrownButton = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch hitSlop={7} onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_4, styles.button]}>
    <Crown size={13} color="#B8863B" />
    <Text style={[s.fs_12, {color: '#7E5855'}]}>
      {text}
      {'>>'}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  button: {height: 26, paddingHorizontal: 10, borderRadius: 13, backgroundColor: '#F8DFC8'},
});
