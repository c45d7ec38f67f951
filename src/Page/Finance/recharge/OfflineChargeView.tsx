/*
 * Tells the member where to remit money and what to do afterwards. The receiving account comes
 * from the host's settings. If it is incomplete, the view shows nothing but the way to customer
 * service; otherwise it shows the account with a copy button on each line, followed by the
 * numbered steps.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Touch} from '../../../Component/Touch';
import {setting} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';

/** Only the host knows the platform's account: money must not go to one that somebody made up. */
const account = () => [
  ['收款户名', setting('remittance_name', '')],
  ['开户银行', setting('remittance_bank', '')],
  ['收款账号', setting('remittance_number', '')],
];
/**
 * The texts double as React keys, so no two may be the same.
 */
const steps = [
  '使用银行卡或支付宝，向上方账户汇款',
  '汇款后点击“提交打款记录”，填写金额和汇款时间',
  '审核通过后自动充入余额，并赠送汇款金额的千分之一，可在充值明细中领取',
];

/** Where to remit money to, and how it gets onto the balance. */
export function OfflineChargeView() {
  // Read at each render and not once when the module loads, so a setting that changed is seen the
  // next time the view is drawn.
  const facts = account();
  // One empty value out of the three is enough to withhold them all: a name without its number
  // would lead money astray.
  if (!facts.every(([, value]) => value))
    return (
      <View style={[s.card, s.gap_12]}>
        <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>汇款前请先联系客服，获取平台收款账户</Text>
        <Button text="联系客服" onPress={() => PushToPage('UserCustomerServicePage')} />
      </View>
    );
  return (
    <View style={s.gap_12}>
      <View style={s.card}>
        <Text style={[s.fs_15, s.fw_m, s.c_3, s.mb_4]}>平台收款账户</Text>
        {facts.map(([name, value]) => (
          <View key={name} style={[s.flexRow, s.aCenter, styles.row]}>
            <Text style={[s.fs_14, s.c_6, {width: 72}]}>{name}</Text>
            <Text style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>{value}</Text>
            <Touch
              label={`复制${name}`}
              onPress={() => {
                // Spaces only group the digits for reading and would be in the way when pasted:
                // '6225 8800' is copied as '62258800'. The line on the screen keeps them.
                clipText(value.replace(/ /g, ''));
                toast('已复制');
              }}
              style={styles.copy}
            >
              <Text style={[s.fs_13, {color: s.colorLink}]}>复制</Text>
            </Touch>
          </View>
        ))}
      </View>
      <View style={[s.card, s.gap_12]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>充值步骤</Text>
        {steps.map((step, at) => (
          <View key={step} style={[s.flexRow, s.gap_8]}>
            <Text style={styles.number}>{at + 1}</Text>
            <Text style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 22}]}>{step}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: 44},
  copy: {...s.center, width: 44, height: 44},
  number: {
    ...s.ta_c,
    ...s.c_w,
    ...s.fs_12,
    width: 20,
    height: 20,
    lineHeight: 20,
    marginTop: 1,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: s.colorTheme,
  },
});
