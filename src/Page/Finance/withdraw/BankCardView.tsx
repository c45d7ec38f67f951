/*
 * Draws one account as a coloured card with sign, bank, holder and masked number. isAlipay decides
 * the colours, the picture and the way of masking together. Both actions are optional and get the
 * whole account back, in the caller's own type.
 */
import {Trash2} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {alipayPicture, bankSign, isAlipay, maskedAlipay, maskedCard} from './accounts';

interface Account {
  bank_name: string;
  bank_no: string;
  bank_user: string;
}
/**
 * Generic, so that onPress and remove receive the same type that was passed as account, with
 * whatever further fields it has.
 */
interface Props<A extends Account> {
  account: A;
  onPress?: (account: A) => void;
  /**
   * Without it the bin is not drawn.
   */
  remove?: (account: A) => void;
}

/** An account as the card that it is. */
export const BankCardView = <A extends Account>({account, onPress, remove}: Props<A>) => {
  const alipay = isAlipay(account);
  return (
    <Touch card onPress={onPress && (() => onPress(account))}>
      <Gradient colors={alipay ? ['#4C8DF5', '#2F6BE0'] : ['#F2704F', '#E2463F']} style={styles.card}>
        <View style={[s.center, styles.sign]}>
          <Image source={alipay ? alipayPicture : bankSign(account.bank_name)} style={{width: 28, height: 28}} />
        </View>
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_16, s.fw_m, s.c_w]}>{account.bank_name}</Text>
          <Text style={[s.fs_13, s.c_w]}>{account.bank_user}</Text>
          <Text style={[s.fs_17, s.fw_m, s.c_w, s.mt_8]}>
            {alipay ? maskedAlipay(account.bank_no) : maskedCard(account.bank_no)}
          </Text>
        </View>
        {remove && (
          <Touch label={`移除${account.bank_name}`} onPress={() => remove(account)} style={styles.remove}>
            <Trash2 size={18} color={s.colorW} />
          </Touch>
        )}
      </Gradient>
    </Touch>
  );
};

/**
 * The least height keeps the proportions 345 to 140 within side margins of 16: on a screen 375
 * wide it is 343 * 140 / 345, about 139. The negative margin lets the 40-wide bin take up just 24
 * in the row.
 */
const styles = StyleSheet.create({
  card: {...s.flexRow, ...s.radius, gap: 12, padding: 16, minHeight: ((s.SCREEN_WIDTH - 32) * 140) / 345},
  sign: {...s.bgc_w, width: 40, height: 40, borderRadius: 20},
  remove: {...s.center, width: 40, height: 40, margin: -8},
});
