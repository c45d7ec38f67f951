/*
 * Stacks the grid of privileges and the numbered rules on the dark ground, in one scrolling
 * column. The page keeps no state and asks the server nothing itself; what is loaded here,
 * `Privileges` loads on its own.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import {Privileges} from './Privileges';
import {VipTitle} from './VipGrowthCard';
import {VipNavBar, vipGround} from './VipNavBar';

/**
 * The position gives the number on screen, so the first rule reads "1.", and a new rule in between
 * renumbers the rest. Each text is also its key and must occur once.
 */
const rules = [
  'VIP等级随交易自动开通，无需购买。',
  '完成1笔订单（下单或接单）即可成为VIP1，获得成长分。',
  '订单金额每满10元计1分成长分，会员日购买花材成长分翻倍。',
  '成长分累积到下一等级后自动升级，等级越高，权益越多。',
];

/** What a VIP has, and how one becomes it: by trading. */
export default class OpenZqVipPage extends Page {
  render() {
    return (
      <View style={[s.flex1, vipGround]}>
        <VipNavBar title="开通VIP" />
        <ScrollView contentContainerStyle={s.pv_16}>
          <VipTitle text="VIP专享权益" />
          <Privileges />
          <View style={s.mt_24}>
            <VipTitle text="如何开通" />
            <View style={styles.rules}>
              {rules.map((rule, at) => (
                <Text key={rule} style={styles.rule}>
                  {at + 1}. {rule}
                </Text>
              ))}
            </View>
          </View>
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  rules: {marginHorizontal: 15, padding: 15, borderRadius: 10, backgroundColor: '#FFFFFF14'},
  rule: {color: '#E1E1E1', fontSize: 13, lineHeight: 24},
});
