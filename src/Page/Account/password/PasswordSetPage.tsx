/*
 * Sets a pay password, a login password or a replacement for a forgotten one in a single form,
 * with the type picking the SMS scene, the path and the parameters. On mounting, and at each login
 * event, it asks the host for the login's number; without one the visitor types it. The code's row
 * stores the typed code and the code_auth, and send checks everything before it posts them with
 * the password. A member without the old phone can go through a face check to ModifyPhonePage and
 * come back here with the new number.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {FormCard, FormPage, FormRow, SmsCodeRow, TextRow} from '../../../Component/forms';
import {AppIsLogin, loginKey} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {patchUserInfo} from '../../../store/member';
import * as s from '../../../style';
import {maskMobile} from '../../../util';
import type {AccountRoutes} from '../routes';
import {LostPhoneStrip} from './LostPhoneStrip';
import {PasswordRow} from './PasswordRow';
import {PwdType, passwordKinds, strengthOf} from './PwdType';

interface State {
  phone: string;
  /** The member is known: the code goes to the number of the login. */
  isKnown: boolean;
  captcha: string;
  /**
   * Comes from the code's row once a code was sent, and goes out with the typed captcha; the two
   * belong to the same number.
   */
  code_auth: string;
  password: string;
  confirmPassword: string;
  /** The number was changed on the way. */
  modifyPhone: boolean;
}

/** A new pay password, a new login password, or one in place of a forgotten one. */
export default class PasswordSetPage extends FormPage<AccountRoutes['PasswordSetPage'], State> {
  state: State = {
    phone: '',
    isKnown: false,
    captcha: '',
    code_auth: '',
    password: '',
    confirmPassword: '',
    modifyPhone: false,
  };
  protected title = this.params.title ?? '';
  protected button = '保存';
  /**
   * An absent or unknown type ends up as FIND_LOGIN, so looking up passwordKinds[this.type] can't
   * fail, whatever the route brings.
   */
  private type = Object.values(PwdType).find(type => type === this.params.type) ?? PwdType.FIND_LOGIN;

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
    this.listen(EventName_LoginStatusListener, this._getData);
    this._getData();
  }

  /**
   * Runs on mounting, on login events and after a change of number. The host answers through a
   * callback, so the page may be gone by then. Another number clears captcha and code_auth, since
   * they belonged to the one before; without a number the state stays as it is and the visitor can
   * go on typing.
   */
  private _getData = () =>
    NativeApi.getLoginState((loggedIn, info) => {
      const phone = (loggedIn && info?.member_mobile) || '';
      if (!phone || this.gone) return;
      // A code that a visitor has had sent to this very number still counts.
      if (phone !== this.state.phone) this.setState({phone, captcha: '', code_auth: ''});
      this.setState({isKnown: true});
    });

  private changePhone = (faceBase64: string) =>
    PushToPage('ModifyPhonePage', {
      faceBase64,
      // Called with false when ModifyPhonePage ends without a change. After a change, modifyPhone
      // hides the strip for lost phones, the new number is read, and this page's own caller is
      // told as well.
      callback: changed => {
        if (!changed) return;
        this.setState({modifyPhone: true});
        this._getData();
        this.call('callback');
      },
    });

  /**
   * The code's row has the known number as its key, so a change of number mounts it afresh. For a
   * visitor the key stays the same, or each digit typed into the number would remount the row. Its
   * mobile function gives undefined for an empty number, after showing the error.
   */
  protected fields() {
    const {phone, isKnown, captcha, password, confirmPassword, modifyPhone} = this.state;
    return (
      <>
        {AppIsLogin && !modifyPhone && <LostPhoneStrip onFace={this.changePhone} />}
        <FormCard>
          {isKnown ? (
            <FormRow>
              <Text style={[s.fs_14, s.c_6]}>
                短信验证码将发送至 <Text style={s.c_3}>{phone.length > 10 && maskMobile(phone)}</Text>
              </Text>
            </FormRow>
          ) : (
            <TextRow label="手机号" kind="number" maxLength={11} value={phone} onChange={this.set('phone')} />
          )}
          <SmsCodeRow
            key={isKnown ? phone : ''}
            value={captcha}
            onChange={this.set('captcha')}
            scene={passwordKinds[this.type].scene}
            mobile={() => (this.checks([[phone, '手机号错误']]) ? phone : undefined)}
            onSent={this.set('code_auth')}
          />
        </FormCard>
        <FormCard>
          <PasswordRow
            label="设置密码"
            field="password"
            placeholder={`请设置新密码${this.type === PwdType.LOGIN ? '，密码长度大于等于6位' : ''}`}
            value={password}
            onChange={this.set('password')}
          />
          <PasswordRow
            label="确认密码"
            field="confirm"
            placeholder="请再次输入密码"
            value={confirmPassword}
            onChange={this.set('confirmPassword')}
          />
          {!!password && (
            <FormRow label="密码强度">
              <Image
                source={{uri: imageUrl(`zq_img/password_${strengthOf(password)}.png`)}}
                alt={`密码强度${{weak: '弱', middle: '中', strong: '强'}[strengthOf(password)]}`}
                style={styles.strength}
                resizeMode="contain"
              />
            </FormRow>
          )}
        </FormCard>
        {this.type === PwdType.PAY && (
          <View style={s.ph_4}>
            <Text style={[s.fs_12, s.c_9, {lineHeight: 19}]}>
              注意：支付密码是Zinquo账户财务支出管理的支付验证密钥，主要用于订单支付、结算、账户提现等，请注意保密！
            </Text>
          </View>
        )}
      </>
    );
  }

  protected send() {
    const {phone, captcha, code_auth, password, confirmPassword} = this.state;
    // The order matters, as the first failing entry gives the message: '12345' with an empty
    // repeat asks for the repeat before it mentions the length. The third item names the field
    // concerned.
    const fine = this.checks([
      [captcha, '请输入验证码', 'captcha'],
      [password, '请设置新密码', 'password'],
      [confirmPassword, '请再次输入密码', 'confirm'],
      [password === confirmPassword, '两次密码输入不一致', 'confirm'],
      [password.length >= 6, '密码长度不足6位', 'password'],
      [password.length <= 20, '密码长度不能大于20位', 'password'],
      [/^[A-Za-z0-9]+$/.test(password), '密码只能为数字和字母', 'password'],
    ]);
    if (!fine) return;
    // The path for a forgotten password has no login to go by, so it also gets the number and the
    // repeated password, and takes the code as mobile_captcha; the other two paths take it as
    // captcha.
    const forgotten = {mobile: phone, mobile_captcha: captcha, confirm_pwd: confirmPassword};
    return this.write({
      path: passwordKinds[this.type].path,
      params: {user_pwd: password, code_auth, ...(this.type === PwdType.FIND_LOGIN ? forgotten : {captcha})},
      busy: '',
      fails: '操作失败',
      silence: '网络不稳定，没有收到结果，新密码可能已经生效，请先用新密码试一次',
      done: ({msg}) => {
        // Runs before finish and uses a plain timer, so the later patch doesn't depend on this
        // page being open.
        if (this.type === PwdType.PAY) notePayPassword();
        this.finish({message: msg || '操作成功', seconds: 0, tells: 'after'});
      },
    });
  }
}

/**
 * Has the host read the member's record again, which takes a moment. After three seconds payments ask for the password
 * in any case.
 */
function notePayPassword() {
  // Remembers whose password was set. If another member has logged in, or this one out, within the
  // three seconds, the keys differ and the patch is left out, so it can't mark the wrong member.
  const member = loginKey();
  NativeApi.updateLocalData();
  setTimeout(() => member === loginKey() && store.dispatch(patchUserInfo({payment_password: '1'})), 3000);
}

const styles = StyleSheet.create({strength: {width: 120, height: 20}});
