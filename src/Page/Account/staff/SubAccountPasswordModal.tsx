/*
 * Shows a dialog with three password fields for one employee and sends them to the server. The
 * owner opens it through its ref with the account and an optional callback, which starts from
 * empty fields. Confirming checks the fields and writes; only success hides the dialog and then
 * runs the callback.
 */
import {Eye, EyeOff} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {checks} from '../../../Component/forms';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {verifyInput} from '../../../util';
import type {SubAccountRecord} from './records';

/**
 * The state before anything is typed, put back on opening and on closing so that passwords of one
 * employee do not show up for the next. Its keys also make the Passwords type.
 */
const nothing = {password: '', sub_password: '', transaction: ''};
type Passwords = typeof nothing;
/**
 * One row is drawn for each entry, in this order; the number is the longest input allowed. The
 * name is the key in state, so a new field needs an entry here and in the empty state above.
 */
const fields: [name: keyof Passwords, label: string, placeholder: string, longest: number][] = [
  ['password', '登录密码：', '请输入登录新密码', 18],
  ['sub_password', '确认密码：', '请再次输入登录新密码', 18],
  ['transaction', '支付密码：', '请输入支付密码', 20],
];

/** Gives an employee a new password; the owner's pay password allows it. */
export class SubAccountPasswordModal extends Acting<
  object,
  Passwords & {account: SubAccountRecord; isHidden: boolean}
> {
  /**
   * Until the dialog is first opened the account is an empty object, so its fields may be
   * undefined when rendered or read.
   */
  state = {...nothing, account: {} as SubAccountRecord, isHidden: true};
  private alert = createRef<CommonAlertModal>();
  private callback?: () => void;

  /**
   * The callback is kept outside state because nothing drawn depends on it. It is overwritten even
   * when none is given, so the one from an earlier employee cannot run again.
   */
  _show = (account: SubAccountRecord, callback?: () => void): void => {
    this.callback = callback;
    this.setState({...nothing, account, isHidden: true});
    this.alert.current?._show();
  };
  /**
   * The send step calls this only from done, so failed checks do not hide the dialog and the typed
   * text can be corrected.
   */
  _hide = (): void => this.alert.current?._hide();

  private send = () => {
    const {password, sub_password, transaction} = this.state;
    const {account_id = '', account_name = ''} = this.state.account;
    // Two empty texts are equal and would pass the last rule, so each field is also tested for
    // being filled.
    const fine = checks([
      [password, '请输入登录密码'],
      [sub_password, '请输入确认密码'],
      [transaction, '请输入支付密码'],
      [password === sub_password, '两次输入的密码不一致'],
    ]);
    if (!fine) return;
    void this.write({
      path: 'sub_account_user_pwd_edit',
      params: {account_id, account_name, password, sub_password, transaction},
      busy: '',
      // The texts tell a refusal from silence. Without an answer the change may have taken effect
      // all the same, so that message suggests trying the new password instead of reporting a
      // failure.
      says: () => '修改成功',
      fails: '修改失败',
      silence: '网络不稳定，没有收到结果，新密码可能已经生效，请让子账号用新密码登录试试',
      done: () => {
        this._hide();
        this.callback?.();
      },
    });
  };

  render() {
    // One flag covers all three fields, so pressing any of the eyes shows or hides every password
    // at once.
    const {account, isHidden} = this.state;
    const EyeMark = isHidden ? EyeOff : Eye;
    return (
      <CommonAlertModal
        ref={this.alert}
        title="修改登录密码"
        titleFontSize={18}
        okText="确认修改"
        isNotHide
        okCallback={this.send}
        closeCallBack={() => this.setState(nothing)}
      >
        <Text style={[s.fs_14, s.c_6, s.mb_8]}>登录账号：{account.account_name}</Text>
        {fields.map(([name, label, placeholder, longest]) => (
          <View key={name} style={[s.flexRow, s.aCenter, s.mt_8]}>
            <Text style={[s.fs_14, s.c_6]}>{label}</Text>
            <View style={[s.flexRow, s.aCenter, s.flex1, styles.field]}>
              <TextInput
                value={this.state[name]}
                onChangeText={text => this.setState({[name]: verifyInput('noChinese', text)} as Passwords)}
                placeholder={placeholder}
                placeholderTextColor={s.color9}
                secureTextEntry={isHidden}
                maxLength={longest}
                autoComplete="off"
                style={[s.flex1, s.fs_13, s.c_3, styles.input]}
              />
              <Touch
                label={isHidden ? '显示密码' : '隐藏密码'}
                quick
                onPress={() => this.setState({isHidden: !isHidden})}
                style={[s.center, {width: 36, height: 40}]}
              >
                <EyeMark size={18} color={s.color6} />
              </Touch>
            </View>
          </View>
        ))}
      </CommonAlertModal>
    );
  }
}

const styles = StyleSheet.create({
  field: {height: 40, borderRadius: 8, backgroundColor: s.colorBg},
  input: {height: 40, minWidth: 0, paddingLeft: 10, paddingRight: 0, paddingVertical: 0},
});
