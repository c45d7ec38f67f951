import {type StyleProp, Text, type TextStyle, View} from 'react-native';
import * as s from '../../../style';
import type {WithdrawAccount} from './accounts';

interface Props {
  card: WithdrawAccount;
  style: StyleProp<TextStyle>;
}

/** A card's bank with the last digits of its number, which stay in sight beside a long name. */
export const BankTitle = ({card: {bank_name, bank_no}, style}: Props) => (
  <View style={[s.flexRow, {alignItems: 'baseline'}]}>
    <Text numberOfLines={1} style={[style, {flexShrink: 1}]}>
      {bank_name}
    </Text>
    <Text style={style}>({bank_no.slice(-4)})</Text>
  </View>
);
