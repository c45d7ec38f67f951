/*
 * Changes the login number after two proofs: one for the old number, by SMS code or face, and an
 * SMS code to the new one. A face brought by the route or by LostPhoneStrip hides the old number's
 * rows. After the change the store gets the new number and the caller is told true; leaving
 * without a change tells it false.
 */
import {Text} from 'react-native';
import {FormCard, FormPage, FormRow, SmsCodeRow, TextRow} from '../../../Component/forms';
import {AppLoginInfo} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {store} from '../../../store';
import {patchUserInfo} from '../../../store/member';
import * as s from '../../../style';
import {maskMobile, testMobile} from '../../../util';
import {LostPhoneStrip} from '../password/LostPhoneStrip';
import type {AccountRoutes} from '../routes';
import {numbersShow} from './ownNumbers';

interface State {
  /** The number that changes. */
  old: string;
  /** The face that takes the place of a code to the old number. */
  face: string;
  old_captcha: string;
  mobile: string;
  captcha: string;
  /**
   * Belongs to the code for the new number; the row for the old number doesn't hand one over.
   */
  code_auth: string;
}

/** Another number to log in with. */
export default class ModifyPhonePage extends FormPage<AccountRoutes['ModifyPhonePage'], State> {
  /**
   * checkedFace has to be a method: this initializer runs before the fields below it are set, so
   * an arrow function there wouldn't exist yet.
   */
  state: State = {old: '', face: this.checkedFace(), old_captcha: '', mobile: '', captcha: '', code_auth: ''};
  protected title = '修改手机号';
  protected button = '保存';
  private isChanged = false;

  /** The result of a face check counts only from a screen of the app, which always gives a callback; a link can't. */
  private checkedFace() {
    const {faceBase64, callback} = this.params;
    return (typeof callback === 'function' && faceBase64) || '';
  }

  componentDidMount() {
    // Without isChanged the caller would get false as well after a success.
    this.atEnd(() => this.isChanged || this.call('callback', false));
    this.readAsMember(() => this.setState({old: AppLoginInfo?.member_mobile ?? ''}));
  }

  /**
   * Used by the code's row before it sends and again by send, since the number can be edited after
   * the code was sent. Undefined means that the message has been shown.
   */
  private newMobile = () => {
    const {mobile} = this.state;
    const fine = this.checks([
      [mobile, '请输入新手机号', 'mobile'],
      [testMobile(mobile), '请输入正确的手机号', 'mobile'],
    ]);
    return fine ? mobile : undefined;
  };

  protected fields() {
    const {old, face, old_captcha, mobile, captcha} = this.state;
    return (
      <>
        {!face && (
          <>
            <LostPhoneStrip onFace={this.set('face')} />
            <FormCard>
              <FormRow label="原手机号">
                <Text style={[s.fs_15, s.c_3]}>{maskMobile(old)}</Text>
              </FormRow>
              <SmsCodeRow
                label="原号验证码"
                field="old_captcha"
                value={old_captcha}
                onChange={this.set('old_captcha')}
                mobile={() => old}
              />
            </FormCard>
          </>
        )}
        <FormCard>
          <TextRow
            label="新手机号"
            field="mobile"
            kind="number"
            maxLength={11}
            value={mobile}
            onChange={this.set('mobile')}
          />
          <SmsCodeRow
            value={captcha}
            onChange={this.set('captcha')}
            mobile={this.newMobile}
            onSent={this.set('code_auth')}
          />
        </FormCard>
      </>
    );
  }

  protected send() {
    const {face, old_captcha, mobile, captcha, code_auth} = this.state;
    // A face makes the old number's code unnecessary, and only one of the two is sent.
    if (!this.checks([[face || old_captcha, '请输入原手机号的验证码', 'old_captcha']]) || !this.newMobile()) return;
    if (!this.checks([[captcha, '请输入验证码', 'captcha']])) return;
    return this.write({
      path: 'user/edit_mobile',
      params: {mobile, mobile_captcha: captcha, code_auth, ...(face ? {face} : {old_captcha})},
      fails: '修改失败',
      // When the face check was refused, the member has to use the SMS code.
      refused: ({msg}) => {
        // Clearing the face brings the old number's rows back, and the next try asks for their
        // code.
        if (/人脸|实名/.test(msg)) this.setState({face: ''});
      },
      made: numbersShow(({member_mobile}) => String(member_mobile) === mobile),
      // isChanged is set before finish ends the page, so that the handler from componentDidMount
      // stays quiet.
      done: () => {
        this.isChanged = true;
        NativeApi.updateLocalData();
        // The next code goes to the new number at once.
        store.dispatch(patchUserInfo({member_mobile: mobile}));
        this.finish({message: '修改成功', tells: 'after', give: [true]});
      },
    });
  }
}
