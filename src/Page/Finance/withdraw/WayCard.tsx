/*
 * Draws one withdrawal way as a card of fixed height, either filled with its account or as an
 * invitation to add one. It keeps no state: the parent passes the account and the choice, and
 * hears of presses through choose, add and change. Whether the way is Alipay decides the picture,
 * the masking, the arrival time and the words of the corner button.
 */
import {CirclePlus} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {_formatBankIcons, alipayPicture, maskedAlipay, Way, type WithdrawAccount} from './accounts';
import {BankTitle} from './BankTitle';

interface Props {
  way: Way;
  account: WithdrawAccount | null;
  isChosen: boolean;
  choose: (way: Way) => void;
  /** 1 adds a bank card, 2 the Alipay account. */
  add: (kind: number) => void;
  /** Chooses another bank card, or removes the Alipay account. */
  change: () => void;
}

/** One way for the money, or the way to add it. */
export const WayCard = ({way, account, isChosen, choose, add, change}: Props) => {
  const isAlipay = way === Way.alipay;
  // Null stands for a way without an account. The whole card then leads to adding one, and it
  // can't be chosen.
  if (!account)
    return (
      <Touch onPress={() => add(way + 1)} style={[s.center, s.gap_8, styles.card]}>
        <CirclePlus size={24} color={s.color9} />
        <Text style={[s.fs_13, s.c_6]}>
          暂未添加{isAlipay ? '支付宝账号' : '银行卡'}，<Text style={styles.link}>点击前往</Text>
        </Text>
      </Touch>
    );
  // The second line differs by way: Alipay shows the holder's name, a bank card the fixed word
  // 储蓄卡.
  const {bank_name, bank_no, bank_user} = account;
  return (
    <Touch card onPress={() => choose(way)} style={[s.flexRow, s.aCenter, s.gap_12, styles.card]}>
      <Image source={isAlipay ? alipayPicture : {uri: _formatBankIcons(bank_name)}} style={{width: 40, height: 40}} />
      <View style={[s.flex1, s.gap_4]}>
        {isAlipay ? (
          <Text numberOfLines={1} style={styles.name}>
            {maskedAlipay(bank_no)}
          </Text>
        ) : (
          <BankTitle card={account} style={styles.name} />
        )}
        <Text style={[s.fs_12, s.c_6]}>{isAlipay ? bank_user : '储蓄卡'}</Text>
        {isAlipay ? (
          <Text style={[s.fs_11, styles.fast]}>最快5分钟到账</Text>
        ) : (
          <Text style={[s.fs_12, s.c_9]}>3个工作日到账</Text>
        )}
      </View>
      <View accessibilityRole="radio" accessibilityLabel={isAlipay ? '支付宝' : bank_name} aria-checked={isChosen}>
        <RadioMark on={isChosen} size={20} />
      </View>
      {isAlipay && <Text style={[s.fs_10, s.c_w, styles.badge]}>推荐</Text>}
      <Touch onPress={change} style={styles.change}>
        <Text style={[s.fs_12, s.c_t]}>{isAlipay ? '解绑' : '更换'}</Text>
      </Touch>
    </Touch>
  );
};

/**
 * Empty and filled cards share the style "card", so adding an account doesn't move the layout. Its
 * hidden overflow cuts the badge, which sits right in the corner, to the card's rounding.
 */
const styles = StyleSheet.create({
  name: {...s.fs_15, ...s.fw_b, ...s.c_3},
  card: {height: 104, borderRadius: 10, paddingHorizontal: 16, backgroundColor: s.colorBg, overflow: 'hidden'},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
  fast: {alignSelf: 'flex-start', color: '#1677FF', backgroundColor: '#E8F1FF', paddingHorizontal: 6, lineHeight: 18},
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 8,
    lineHeight: 18,
    backgroundColor: s.colorTheme,
    borderBottomRightRadius: 10,
  },
  change: {...s.center, position: 'absolute', right: 0, top: 0, width: 52, height: 40},
});
