import {type StyleProp, Text, type TextStyle, View} from 'react-native';
import * as s from '../../../style';
import {lastDigits, type WithdrawAccount} from './accounts';

interface Props {
  card: WithdrawAccount;
  style: StyleProp<TextStyle>;
}

/** A card's bank with the last digits of its number, which stay in sight beside a long name. */
export const BankTitle = ({card: {bank_name, bank_no}, style}: Props) => (
  <View style={[s.flexRow, {alignItems: 'baseline'}]}>
    <Text numberOfLines={1} style={[style, {flexShrink: 1}]}>
      {bank_name || '银行卡'}
    </Text>
    <Text style={style}>({lastDigits(bank_no)})</Text>
  </View>
);
