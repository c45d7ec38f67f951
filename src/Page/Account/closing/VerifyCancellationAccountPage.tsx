import {ShieldCheck} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {FormCard, FormPage, SmsCodeRow} from '../../../Component/forms';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, maskMobile} from '../../../util';
import type {AccountRoutes} from '../routes';
import {ClosingHead, ClosingPoints, consequences} from './parts';

export interface VerifyCancellationParams {
  title?: string;
  /** The number that the account logs in with. */
  tel?: Flag;
}

/** The end of an account needs a code that only its phone gets. */
export default class VerifyCancellationAccountPage extends FormPage<
  AccountRoutes['VerifyCancellationAccountPage'],
  {captcha: string}
> {
  state = {captcha: ''};
  protected title = String(this.params.title ?? '');
  protected button = '确认注销';
  private tel = String(this.params.tel ?? '');

  protected fields() {
    return (
      <>
        <ClosingHead Icon={ShieldCheck} color={s.colorTheme} title="为了保障账号安全，请验证身份" />
        <FormCard>
          <Text style={[s.fs_14, s.c_6, s.pv_16]}>
            短信验证码将发送至 <Text style={[s.c_3, s.fw_b]}>{maskMobile(this.tel)}</Text>
          </Text>
          <SmsCodeRow value={this.state.captcha} onChange={this.set('captcha')} mobile={() => this.tel} />
        </FormCard>
        <View style={s.card}>
          <ClosingPoints title="注销Zinquo账号是不可恢复的操作：" points={consequences.before} />
        </View>
      </>
    );
  }

  protected async send() {
    const {captcha} = this.state;
    if (!this.checks([[captcha, '请输入验证码', 'captcha']])) return;
    const {outcome} = await this.write({
      path: 'member_cancel/sure_cancel',
      params: {mobile: this.tel, code: captcha},
      busy: '',
      fails: '修改失败',
      done: () => PushToPage('FinishCancellationAccountPage', {isSent: true}),
    });
    // No record shows whether the closing was accepted, so the member is told that it may have been.
    if (outcome === 'silent') void this.tell('网络中断，注销申请可能已经提交。如需放弃注销，请重新登录账号。');
  }
}
