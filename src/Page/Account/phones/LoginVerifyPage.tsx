/*
 * Takes the six digits of an SMS code and posts them by itself as soon as the last one is typed;
 * there is no button to confirm. CodeInputBoxes hands over the text after each change, and verify
 * ignores it until it is complete. Success opens NormalPage in its finished state, and the link
 * below the boxes closes the page.
 */
import {StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';
import {CodeInputBoxes} from './CodeInputBoxes';

const DIGITS = 6;

/** Proves a login by the code that was sent to the member's phone. */
export default class LoginVerifyPage extends Page<AccountRoutes['LoginVerifyPage']> {
  private mobile = String(this.params.mobile ?? '');

  /**
   * Called on each keystroke. After a refusal, deleting a digit and typing another makes the
   * length six again and sends the new code.
   */
  private verify = (mobile_captcha: string) => {
    if (mobile_captcha.length !== DIGITS) return;
    void this.write({
      path: 'login_vali/validation',
      params: {type: 'sms', mobile_captcha, code_auth: this.params.code_auth ?? '', mobile: this.mobile},
      busy: '',
      says: '验证成功',
      fails: '验证失败',
      silence: '网络不稳定，没有收到结果，请重新获取验证码',
      done: () => PushToPage('NormalPage', {type: '3'}),
    });
  };

  render() {
    // Splits the number for reading: 13800000009 becomes 138 0000 0009. Anything after the
    // eleventh character is dropped, and a text under eight characters doesn't match and is shown
    // as it is.
    const number = this.mobile.replace(/^(.{3})(.{4})(.{1,4}).*$/, '$1 $2 $3');
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar
          lineColor={s.colorW}
          leftSource={{uri: imageUrl('zq_verify/close.png')}}
          leftImageStyle={{width: 12, height: 12}}
        />
        <View style={styles.body}>
          <Text accessibilityRole="header" style={[s.fw_b, s.c_3, {fontSize: 24}]}>
            请输入短信验证码
          </Text>
          <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
            我们已向<Text style={[s.fw_b, s.c_3]}> {number} </Text>发送验证码短信，请查看短信并输入验证
          </Text>
          <CodeInputBoxes inputSize={DIGITS} callback={this.verify} />
          <Touch onPress={() => this.close()} style={[s.jCenter, s.minH]}>
            <Text style={[s.fs_14, {color: s.colorLink}]}>换个验证方式</Text>
          </Touch>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({body: {paddingHorizontal: 24, paddingTop: 32, gap: 20}});
