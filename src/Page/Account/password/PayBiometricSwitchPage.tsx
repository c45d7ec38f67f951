/*
 * Checks the pay password on the server and then has the host turn on payment by face or
 * fingerprint. A wrong password keeps the page open and tells how many tries are left. Only an
 * accepted password leads to switchOn, which passes the host's result to the caller and closes the
 * page on success or when the sensor is locked.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {resetPayPassword} from '../../../services/payment';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';

const TRIES = 5;
const WRONG = '1112';
const LOCKED = '1113';

/** Switches payment by face or fingerprint on, after the pay password. */
export default class PayBiometricSwitchPage extends Page<AccountRoutes['PayBiometricSwitchPage'], {text: string}> {
  state = {text: ''};
  private kind = this.params.isFaceId ? '面容支付' : '指纹支付';

  private confirmPassword = () =>
    this.write({
      path: 'user/validation_password',
      params: {password: this.state.text},
      cover: '提交中',
      says: () => '',
      fails: () => '密码验证失败',
      done: this.switchOn,
      // Returns true for the two statuses that it has already reported with a toast of its own,
      // and false for all others.
      refused: ({status, data, msg}) => {
        if (status === WRONG) {
          // The server counts the failures: number 1 leaves 5 - 1 = 4. The subtraction binds
          // tighter than ||, so a count that can't be parsed gives NaN and then 0, while a missing
          // one counts as 0 and leaves 5.
          const left = TRIES - parseInt(String(data?.number ?? 0), 10) || 0;
          toast(`支付密码错误，请重新输入。密码连续错误5次，账户将被锁定，剩余 ${left}次`);
        } else if (status === LOCKED) toast(msg || '您的账号已锁定，请在10分钟后重新操作！');
        return status === WRONG || status === LOCKED;
      },
    });

  private switchOn = () =>
    NativeApi.openPayWithTouchId((ok, locked) => {
      // The caller hears the result before the check for gone, so it learns of it even when the
      // page has been left. It can be told more than once, since a plain failure leaves the page
      // open for another try.
      this.call('callback', ok);
      if (this.gone) return;
      toast(ok ? `${this.kind}开启成功` : locked ? '指纹识别被锁定,请稍后再试' : `${this.kind}开启失败`, 1);
      if (ok || locked) this.close(1);
    });

  render() {
    const {text} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={`开启${this.kind}`} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <Text style={[s.fs_16, s.c_3, s.ta_c]}>输入支付密码,验证身份</Text>
          <TextInput
            autoFocus
            secureTextEntry
            autoComplete="off"
            maxLength={20}
            placeholder="请输入Zinquo支付密码"
            placeholderTextColor={s.color9}
            value={text}
            onChangeText={text => this.setState({text})}
            style={styles.field}
          />
          <Button
            text="确认"
            onPress={() => void this.confirmPassword()}
            colors={text ? undefined : ['#BBBBBB', '#BBBBBB']}
          />
          <Touch onPress={resetPayPassword} style={[s.center, s.minH]}>
            <Text style={[s.fs_14, {color: s.colorLink}]}>忘记密码?</Text>
          </Touch>
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: {paddingTop: 80, paddingHorizontal: 24, gap: 20},
  field: {...s.bgc_w, ...s.fs_16, ...s.c_3, ...s.ta_c, height: 52, borderRadius: 10, paddingHorizontal: 16},
});
