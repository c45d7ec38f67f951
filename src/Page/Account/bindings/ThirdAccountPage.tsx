/*
 * Lists the outside logins with their bound names, and below them the settings of the account. The
 * record comes from user_get_bind_list, and draw turns it into rows; a press goes to bind or
 * unbind, depending on whether a name is there. Binding happens on a host screen and unbinding by
 * a request, and both end in this.reload, so the rows show what the server answers instead of
 * being changed in place. The dialog about unfollowing is drawn along with the rows and reached
 * through a ref.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {FormCard, FormRow} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {isSubAccount} from '../../../globals';
import {EventName_OnActivityResult, EventName_OnResumeListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {haveLimit, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import {PwdType} from '../password/PwdType';
import {AccountBindItemType, loginsOfPhone, type OutsideLogin} from './outsideLogins';

/**
 * The name of each bound account, '' for none, and whether the member follows the platform's official account. Of an
 * account that is not named it is unknown whether it is bound.
 */
export type Bindings = Partial<Record<OutsideLogin['field'], string>> & {is_follow?: Flag};

/**
 * Each label serves twice: as the choice offered and as the title of the page that opens for it.
 */
const passwords = [
  {label: '修改登录密码', value: PwdType.LOGIN},
  {label: '修改支付密码', value: PwdType.PAY},
];

/** The outside accounts that log the member in, and what else protects the account. */
export default class ThirdAccountPage extends RecordPage<object, Bindings> {
  /**
   * The title is looked up again from the chosen value, because oneOf hands back the value without
   * its label.
   */
  protected title = '账号与绑定';
  private unfollow = createRef<CommonAlertModal>();
  private openPassword = async () => {
    const type = await this.oneOf('', passwords);
    const title = passwords.find(({value}) => value === type)?.label;
    if (type) PushToPage('PasswordSetPage', {type, title});
  };
  protected load = () => ask('user_get_bind_list');

  componentDidMount() {
    // Accounts are bound on screens of the host: on the way back the list is read again.
    this.listen(s.isIOS() ? EventName_OnResumeListener : EventName_OnActivityResult, this.reload);
  }

  /**
   * Built anew at each draw, so the rights of the moment decide. The sub-account row depends on
   * haveLimit alone; the others are hidden from a sub-account. A sub-account with that right
   * therefore sees one row, and one without it sees none, in which case draw leaves out the
   * caption and the card too.
   */
  private settings = () =>
    [
      {type: AccountBindItemType.Account, title: '账号密码', open: () => void this.openPassword(), isOwners: true},
      {
        type: AccountBindItemType.Manager,
        title: '注销账号',
        open: () => PushToPage('CancellationAccountPage'),
        isOwners: true,
      },
      {
        type: AccountBindItemType.Device,
        title: '指纹/面容支付',
        // An iPhone without a home button has Face ID, others have Touch ID.
        open: () => PushToPage('PayBiometricSwitchPage', {isFaceId: s.isIOS() && s.BottomInset > 0}),
        isOwners: true,
      },
      {type: AccountBindItemType.SubAccount, title: '子账号设置', open: () => PushToPage('SubAccountSetPage')},
    ].filter(({type, isOwners}) =>
      type === AccountBindItemType.SubAccount ? haveLimit('sub_account') : !(isOwners && isSubAccount),
    );

  /**
   * Nothing is awaited here: the result reaches the page through the listener set in
   * componentDidMount.
   */
  private bind = ({type}: OutsideLogin) =>
    NativeApi.pushController(s.isIOS() ? 'ZQThirdBindViewController' : 'ActThirdBind', {third_type: type});
  /**
   * Asks before anything is sent, in one of two ways: the dialog with two ways to unbind, or a
   * plain confirmation that sends nothing when declined.
   */
  private unbind = async (login: OutsideLogin) => {
    // The follow flag concerns the official account on WeChat, so the other logins skip this
    // question even when it is on. The dialog's answer arrives as `both` and decides about
    // unfollowing as well as unbinding.
    if (login.type === AccountBindItemType.Wechat && isOn(this.record.value?.is_follow))
      return this.unfollow.current?._show(undefined, both => this.sendUnbind(login, both));
    const text = `解除绑定后，将无法通过${login.name}登录Zinquo账号`;
    if (await this.confirm({text, ok: '解除绑定', cancel: '取消'})) this.sendUnbind(login);
  };
  /**
   * Without a second argument is_cancel_follow goes out as '0', so the plain confirmation leaves
   * the following as it is. The parameter is text, '1' or '0', not a boolean.
   */
  private sendUnbind = ({type}: OutsideLogin, unfollows = false) =>
    void this.write({
      path: 'user_unbind',
      params: {type, is_cancel_follow: unfollows ? '1' : '0'},
      cover: true,
      says: '解绑成功',
      fails: '解绑失败',
      reload: this.reload,
    });

  /**
   * A login has three states. With {wx: 'abc', qq: ''} the WeChat row shows the name and a press
   * unbinds; the QQ row offers to bind; the Weibo row, whose field is missing, shows no state at
   * all, though a press on it opens the binding screen as for ''.
   */
  protected draw(bindings: Bindings) {
    const settings = this.settings();
    return (
      <>
        <Text style={styles.caption}>绑定后可通过以下方式登录Zinquo账号</Text>
        <FormCard>
          {loginsOfPhone().map(login => {
            const {type, name, field, colour} = login;
            const bound = bindings[field];
            return (
              <FormRow key={type} onPress={() => (bound ? void this.unbind(login) : this.bind(login))}>
                <View style={[s.flexRow, s.aCenter, s.gap_12]}>
                  <Text maxFontSizeMultiplier={1} style={[styles.sign, {backgroundColor: colour}]}>
                    {name[0]}
                  </Text>
                  <Text style={[s.flex1, s.fs_15, s.c_3]}>{name}</Text>
                  <Text numberOfLines={1} style={[s.fs_14, bound ? s.c_6 : s.c_t, {maxWidth: 150}]}>
                    {bound ? `已绑定 ${bound}` : bound === '' ? '去绑定' : ''}
                  </Text>
                </View>
              </FormRow>
            );
          })}
        </FormCard>
        {settings.length > 0 && (
          <>
            <Text style={styles.caption}>账号设置</Text>
            <FormCard>
              {settings.map(({type, title, open}) => (
                <FormRow key={type} onPress={open}>
                  <Text style={[s.fs_15, s.c_3]}>{title}</Text>
                </FormRow>
              ))}
            </FormCard>
          </>
        )}
        <CommonAlertModal
          ref={this.unfollow}
          contentText="当前账号已关注Zinquo微信公众号，请确认解绑微信时是否同时取消关注Zinquo微信公众号，否则仍会收到公众号微信通知。"
          cancelText="仅解绑"
          okText="解绑并取消关注"
          showBottomClose
        />
      </>
    );
  }
}

/**
 * The sign is a circle: 28 wide and 28 high through its line height, with a radius of half that.
 * The line height also centres the letter vertically, and the letter is kept from growing with the
 * system's font size because the circle would not grow in width.
 */
const styles = StyleSheet.create({
  caption: {...s.fs_13, ...s.c_9, paddingHorizontal: 4},
  sign: {...s.fs_14, ...s.fw_m, ...s.c_w, ...s.ta_c, width: 28, lineHeight: 28, borderRadius: 14, overflow: 'hidden'},
});
