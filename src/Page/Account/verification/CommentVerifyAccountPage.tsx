/*
 * Has the member prove the phone by a code, then goes on to the verification page with isResetRz
 * set. The typed code is held in captcha, while code_auth is filled by the row when a code has
 * been sent. Both go to the server together with the number, and only its agreement leads on.
 */
import {Text, View} from 'react-native';
import {FormCard, FormPage, SmsCodeRow} from '../../../Component/forms';
import {AppLoginInfo} from '../../../globals';
import * as s from '../../../style';
import {maskMobile} from '../../../util';
import type {AccountRoutes} from '../routes';

interface State {
  captcha: string;
  code_auth: string;
}

/** A code to the member's own phone, before verified data may change. */
export default class CommentVerifyAccountPage extends FormPage<AccountRoutes['CommentVerifyAccountPage'], State> {
  state: State = {captcha: '', code_auth: ''};
  protected title = this.params.title || '验证账号';
  protected button = '下一步';
  /** The number of the login comes first: a code to a number from a link would prove nothing. */
  private get tel() {
    return AppLoginInfo?.member_mobile || String(this.params.tel ?? '');
  }

  componentDidMount() {
    // The login is kept in a module variable, not in the state, so a change of it draws nothing.
    // The redraw brings the number that was just read onto the screen.
    this.readAsMember(() => this.forceUpdate());
  }

  protected fields() {
    return (
      <>
        <View style={[s.aCenter, s.gap_8, s.pv_24]}>
          <Text style={[s.fs_14, s.ta_c, s.c_6]}>为保障账号安全，请验证您的登录手机号</Text>
          <Text style={[s.fw_b, s.c_3, {fontSize: 22}]}>{maskMobile(this.tel)}</Text>
        </View>
        <FormCard>
          <SmsCodeRow
            value={this.state.captcha}
            onChange={this.set('captcha')}
            mobile={() => (this.checks([[this.tel, '手机号错误']]) ? this.tel : undefined)}
            onSent={this.set('code_auth')}
          />
        </FormCard>
      </>
    );
  }

  protected send() {
    const {captcha, code_auth} = this.state;
    // An empty code stops here, before any request is made.
    if (!this.checks([[captcha, '请输入验证码', 'captcha']])) return;
    return this.write({
      path: 'login_vali/validation',
      params: {type: 'sms', mobile: this.tel, mobile_captcha: captcha, code_auth},
      says: '验证成功',
      fails: '验证失败',
      silence: '网络不稳定，没有收到结果，请重新获取验证码',
      done: () => this.closeTo('V1AuthenticationPage', {isResetRz: true}),
    });
  }
}
