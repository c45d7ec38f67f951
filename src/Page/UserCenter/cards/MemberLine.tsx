/*
 * Draws the head of a member's page: avatar, name with a copy mark, an optional pen for renaming,
 * and the settings button. Everything it shows comes in through props, so the parent owns the data
 * and the rename dialog, while the avatar's sheet is held here and opened through a ref. For
 * visitors the same places lead to the login. The rename rule and the settings button are exported
 * for use on their own.
 */
import {Copy, PenLine, Settings} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {isSubAccount} from '../../../globals';
import {placeHolderAvatarImage} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';
import {isOff, isOn, type Row} from '../../../util';
import {ChangeAvatarModal} from './ChangeAvatarModal';

export interface MemberLineProps {
  /**
   * Decides what a tap on avatar or name does, whatever `user` and `data` still hold.
   */
  isLogin: boolean;
  user: Partial<LoginInfo> | null;
  /** The member's record. */
  data: Row | null;
  /** White, for a coloured ground. */
  isWhite?: boolean;
  /** Opens the dialog that changes the member name. */
  memberNameSetCallback?: () => void;
  /**
   * Passed on to the avatar's sheet as `changeUserIdentifier`; this component doesn't call it
   * itself.
   */
  changeIdentity?: () => void;
  /** What the avatar's sheet needs of a supplier. */
  supplier?: {is_allow_change_supplier_type?: number};
  /** Below the name. */
  children?: ReactNode;
}

/** Whether the member name must be changed, or may be: once, and before the first trade. */
export const nameChange = (data: Row | null) => ({
  must: isOn(data?.is_mark_upe_name),
  may: isOff(data?.is_transaction) && isOff(data?.is_edit_member_name),
});

/**
 * Copies even an empty name and reports success either way, so callers check the login first, as
 * `member` does below.
 */
export const _copyUserNameOnPress = (name = ''): void => {
  clipText(name);
  toast('会员名已复制');
};

/** Who is here: avatar and member name, and the way to the settings. */
export class MemberLine extends Living<MemberLineProps> {
  private avatar = createRef<ChangeAvatarModal>();

  render() {
    const {isLogin, user, data, isWhite, memberNameSetCallback, changeIdentity, supplier, children} = this.props;
    const color = isWhite ? s.colorW : s.color3;
    // The record's name goes before the one from the login. `||` also passes over an empty string,
    // so a blank `member_name` in the record still falls back to `user`.
    const name = String(data?.member_name || user?.member_name || '');
    // The pen shows if either holds, but not for visitors or sub-accounts. `may` needs both flags
    // off: with `is_transaction` and `is_edit_member_name` at '0' the name may be changed, and
    // once one of them is set only `must` brings the pen back.
    const {must, may} = nameChange(data);
    // Wraps an action so that visitors get the login instead. It returns a handler, which lets the
    // avatar and the name share the same check.
    const member = (act: () => void) => () => (isLogin ? act() : NativeApi.getLoginfo());
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_12]}>
        <Touch label="头像" onPress={member(() => this.avatar.current?._show(supplier))}>
          <PlaceholderImage url={isLogin ? user?.avatar : ''} image={placeHolderAvatarImage} style={styles.avatar} />
        </Touch>
        <View style={[s.flex1, s.gap_4]}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Touch style={{flexShrink: 1}} onPress={member(() => _copyUserNameOnPress(name))}>
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Text numberOfLines={1} style={[s.fs_18, s.fw_m, {color, flexShrink: 1}]}>
                  {isLogin ? name : '登录/注册'}
                </Text>
                {isLogin && <Copy size={12} color={color} />}
              </View>
            </Touch>
            {isLogin && !isSubAccount && (must || may) && (
              <Touch label="修改会员名" hitSlop={10} onPress={memberNameSetCallback}>
                <PenLine size={14} color={color} />
              </Touch>
            )}
          </View>
          {children}
        </View>
        <SettingsButton color={color} />
        <ChangeAvatarModal ref={this.avatar} changeUserIdentifier={changeIdentity} />
      </View>
    );
  }
}

/**
 * White by default, for use on a coloured ground; `MemberLine` passes its own colour. It opens the
 * settings without a login check, so visitors can get there too.
 */
export const SettingsButton = ({color = s.colorW}: {color?: string}) => (
  <Touch style={s.aCenter} hitSlop={10} onPress={() => PushToPage('UserSetupPage')}>
    <Settings size={20} color={color} />
    <Text style={[s.fs_11, {color}]}>设置</Text>
  </Touch>
);

const styles = StyleSheet.create({avatar: {width: 56, height: 56, borderRadius: 28}});
