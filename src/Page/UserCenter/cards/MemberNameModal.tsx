/*
 * Lets a member change the member name in a modal card, confirmed with the login password. The
 * parent opens it with `_show`, which empties the fields. `save` then checks them in order, asks
 * the server about forbidden words, and sends name and password together. A member who has no
 * password yet sees a second password field and sets the password along with the name. After
 * success the card closes, the native side and the store learn the new name, and the parent's
 * callback runs.
 */
import {createRef, type RefObject} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {CloseMark} from '../../../Component/CloseMark';
import {ModalCard} from '../../../Component/ModalCard';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {ZQTabBarIndex} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {getRoutesLength} from '../../../navigation';
import {checkText} from '../../../services/member';
import {store} from '../../../store';
import {patchUserInfo} from '../../../store/member';
import * as s from '../../../style';
import {isOff, type Row, testNumber} from '../../../util';

interface Props {
  /** The member's record: `is_edit_passwd` '0' has no login password yet. */
  data: Row | null;
  /**
   * Runs after a successful change, once the store already has the new name.
   */
  callback: () => void;
}
/**
 * The starting state, also put back by `_show`, so typed passwords and the visibility switches
 * don't carry over to the next opening.
 */
const EMPTY = {
  memberName: '',
  password: '',
  confirmPwd: '',
  displayPwd: false,
  displayConfirmPwd: false,
};

/** Changes the member name; the login password confirms it, or is set with it. */
export class MemberNameModal extends Acting<Props, typeof EMPTY> {
  state = EMPTY;
  private card = createRef<ModalCard>();
  private name = createRef<TextInput>();
  private first = createRef<TextInput>();
  private second = createRef<TextInput>();

  _show = (): void => {
    // An open card ignores a further `_show`, which keeps what has been typed. The exception is
    // tab index 4 with at most one route on the stack: there the card is emptied and shown again
    // even though it counts as shown.
    if (this.card.current?.isShown && !(ZQTabBarIndex.current === 4 && getRoutesLength() <= 1)) return;
    this.setState(EMPTY);
    this.card.current?.show();
  };
  _hide = (): void => this.card.current?.hide();

  private save = async () => {
    // Read once, before the wait for `checkText`. What is sent is therefore what was checked, even
    // if the member goes on typing in the meantime.
    const {memberName, password, confirmPwd} = this.state;
    const isNew = isOff(this.props.data?.is_edit_passwd);
    // Shows the message and, if a field is given, puts the cursor there. Returning its result ends
    // `save` at the first failed check.
    const say = (text: string, field?: RefObject<TextInput | null>) => {
      toast(text);
      field?.current?.focus();
    };
    if (!memberName) return say('请输入会员名', this.name);
    // `testNumber` must hold for the name to pass; a name made of digits alone, such as 12345, is
    // refused.
    if (!testNumber(memberName)) return say('会员名不能由纯数字组成', this.name);
    // The answer is the offending word, quoted in the message; an empty answer lets the name
    // through. It comes after the two local checks, so a blank or all-digit name costs no request.
    const word = await this.latest('word', checkText(memberName));
    if (word) return say(`新会员名存在敏感词“${word}”, 请修改后再保存！`, this.name);
    if (isNew && !password) return say('请设置登录密码', this.first);
    if (isNew && !confirmPwd) return say('请输入确认密码', this.second);
    // Names no field, since either of the two entries may be the mistyped one.
    if (isNew && password !== confirmPwd) return say('输入的密码不一致，请重新设置');
    // Reached with an empty password only by members who already have one, as the checks above
    // have stopped the others.
    if (!password) return say('请输入登录密码', this.first);
    // One request serves both cases: `member_pass` confirms the existing password or carries the
    // new one. The second entry is compared on the device only and isn't sent.
    void this.write({
      path: 'user_upe_member_name',
      params: {member_name: memberName, member_pass: password},
      cover: true,
      says: () => '修改成功',
      fails: '修改失败',
      // The store is patched so that views reading the user from it show the new name without a
      // reload. The parent's callback comes last, after card, native side and store are up to
      // date.
      done: () => {
        this._hide();
        NativeApi.updateLocalData();
        store.dispatch(patchUserInfo({member_name: memberName}));
        this.props.callback();
      },
    });
  };

  render() {
    const {memberName, password, confirmPwd, displayPwd, displayConfirmPwd} = this.state;
    // The same test as in `save`. The two must agree, or `save` would ask for a confirmation that
    // has no field on screen.
    const isNew = isOff(this.props.data?.is_edit_passwd);
    return (
      <ModalCard ref={this.card} style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3, s.ta_c, s.mb_8]}>
          修改会员名
        </Text>
        <View style={styles.row}>
          <Text style={styles.label}>新会员名</Text>
          <TextInput
            ref={this.name}
            value={memberName}
            onChangeText={memberName => this.setState({memberName})}
            placeholder="请输入新的会员名"
            placeholderTextColor={s.color9}
            style={styles.input}
          />
        </View>
        <View style={styles.row}>
          <Text style={styles.label}>登录密码</Text>
          <TextInput
            ref={this.first}
            value={password}
            onChangeText={password => this.setState({password})}
            secureTextEntry={!displayPwd}
            placeholder={isNew ? '请设置登录密码' : '请输入登录密码'}
            placeholderTextColor={s.color9}
            style={styles.input}
          />
          <Look on={displayPwd} label="登录密码" onPress={() => this.setState({displayPwd: !displayPwd})} />
        </View>
        {isNew && (
          <View style={styles.row}>
            <Text style={styles.label}>确认密码</Text>
            <TextInput
              ref={this.second}
              value={confirmPwd}
              onChangeText={confirmPwd => this.setState({confirmPwd})}
              secureTextEntry={!displayConfirmPwd}
              placeholder="请再次输入密码"
              placeholderTextColor={s.color9}
              style={styles.input}
            />
            <Look
              on={displayConfirmPwd}
              label="确认密码"
              onPress={() => this.setState({displayConfirmPwd: !displayConfirmPwd})}
            />
          </View>
        )}
        <CloseMark onPress={this._hide} />
        <View style={[s.flexRow, s.gap_12, {marginTop: 20}]}>
          <Button text="取消" look="grey" style={s.flex1} onPress={this._hide} />
          <Button text="确认修改" style={s.flex1} onPress={() => void this.save()} />
        </View>
      </ModalCard>
    );
  }
}

/**
 * The switch beside a password field. Its spoken label includes the field's name, because the
 * visible word is the same for both fields.
 */
const Look = ({on, label, onPress}: {on: boolean; label: string; onPress: () => void}) => (
  <Touch label={`${on ? '隐藏' : '显示'}${label}`} hitSlop={10} onPress={onPress}>
    <Text style={[s.fs_12, {color: s.colorLink}]}>{on ? '隐藏' : '显示'}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  card: {width: 310, borderRadius: 20, padding: 20},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, height: 50},
  label: {...s.fs_15, ...s.c_3, width: 76},
  input: {...s.flex1, ...s.fs_15, ...s.c_3, minWidth: 0, paddingVertical: 0},
});
