/*
 * Adds, changes or deletes one spare phone number of the member. The `tel` the page is opened with
 * becomes `old`, which decides the wording, the delete button and the request that `send` makes.
 * An unchanged number only has its default flag stored; a new or different one must be proved with
 * an SMS code. `number` is the shared check of what was typed, used by `send` and by the row that
 * asks for the code.
 */
import {Text} from 'react-native';
import {FormCard, FormPage, SmsCodeRow, SwitchRow, TextRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import * as s from '../../../style';
import {isOn, testMobile, textsIn} from '../../../util';
import type {AccountRoutes} from '../routes';
import {numbersShow} from './ownNumbers';

interface State {
  tel: string;
  isDefault: boolean;
  code: string;
}

/** One more number under which others reach the shop. */
export default class StandbyPhonePage extends FormPage<AccountRoutes['StandbyPhonePage'], State> {
  /** The number that is being changed; '' for a new one. */
  private old = String(this.params.tel ?? '');
  /**
   * Reads `old`, so it has to stay below it: class fields are initialised in the order they are
   * written. The same holds for `verb`.
   */
  state: State = {tel: this.old, isDefault: isOn(this.params.is_default), code: ''};
  protected button = '保存';
  private verb = this.old ? '编辑' : '添加';

  protected head = () => (
    <NavBar
      title={`${this.verb}备用手机号`}
      showRightTouch={!!this.old}
      rightText="删除"
      rightAction={() => void this.remove()}
    />
  );

  /**
   * Gives undefined when a check fails, so callers need only test the result. The empty field is
   * tested first, to get its own message.
   */
  private number = () => {
    const {tel} = this.state;
    const fine = this.checks([
      [tel, '请输入备用手机号', 'tel'],
      [testMobile(tel), '请输入正确的备用手机号', 'tel'],
    ]);
    return fine ? tel : undefined;
  };

  protected fields() {
    const {tel, isDefault, code} = this.state;
    return (
      <>
        <FormCard>
          <TextRow
            label="+86"
            field="tel"
            kind="number"
            maxLength={11}
            clearButtonMode="while-editing"
            placeholder="请输入备用手机号"
            value={tel}
            onChange={this.set('tel')}
          />
          {(!this.old || tel !== this.old) && (
            <SmsCodeRow field="code" value={code} onChange={this.set('code')} mobile={this.number} />
          )}
          <SwitchRow label="设置为默认手机号" on={isDefault} onChange={this.set('isDefault')} />
        </FormCard>
        <Text style={[s.fs_12, s.c_9, s.ph_4]}>*设置为默认手机号后优先对外展示。</Text>
      </>
    );
  }

  protected send() {
    const mobile = this.number();
    const {isDefault, code} = this.state;
    const is_default = isDefault ? '1' : '0';
    if (!mobile) return;
    // For a new number `old` is '' and `mobile` is never empty here, so adding always goes on to
    // the code.
    if (mobile === this.old)
      return this.write({
        path: 'user_edit_default_mobile',
        params: {default_mobile: mobile, is_default},
        fails: '设置失败',
        done: () => this.finish({message: '设置成功'}),
      });
    if (!this.checks([[code, '请输入验证码', 'code']])) return;
    return this.write({
      path: 'user_edit_mobile_spare',
      params: {mobile, mobile_captcha: code, is_mobiles: this.old ? '2' : '1', old_mobile: this.old, is_default},
      fails: '设置失败',
      made: numbersShow(({backup_mobiles}) => textsIn(backup_mobiles).includes(mobile)),
      // Only this ending hands the number to the opener; setting the default and deleting give
      // nothing back.
      done: () => this.finish({message: `${this.verb}成功`, give: [mobile]}),
    });
  }

  private remove = () =>
    this.write({
      path: 'user_del_mobile_spare',
      params: {mobile: this.old},
      question: '确认删除该备用手机号？',
      fails: '删除失败',
      done: () => this.finish({message: '删除成功'}),
    });
}
