/*
 * Draws the head of the user centre for an earlier member out of the record, the user and the
 * global login data. A guest sees a prompt in place of the name, and the avatar, the name and the
 * figures all lead to the login. For a member, `nameChange` settles whether a tap on the name
 * opens the rename dialog or copies the name. The button for opening a shop waits for a record
 * without a `store_id`, so it does not show while the record is still loading.
 */
import {ChevronRight, Copy, PenLine} from 'lucide-react-native';
import {Component} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo, isSubAccount} from '../../../globals';
import {placeHolderAvatarImage} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import type {LoginInfo} from '../../../model/login';
import {PushToPage, withLimit} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, figureIn, type Row} from '../../../util';
import {_copyUserNameOnPress, nameChange, SettingsButton} from '../cards/MemberLine';

interface Props {
  isLogin: boolean;
  data: Row | null;
  user: Partial<LoginInfo> | null;
  /** Opens the dialog that changes the member name. */
  memberNameSetCallback: () => void;
  /** Runs after the form for a new shop. */
  callback: () => void;
}

/** The first three and the last four digits of a number that stands for a name. */
const masked = (name: string, mobile?: string) =>
  name && name === mobile ? `${name.slice(0, 3)}****${name.slice(7, 11)}` : name;

/** An earlier member: name, avatar and three numbers, with the way to a shop. */
export class LegacyUserCenterHeader extends Component<Props> {
  /**
   * Wraps an action so that the login is checked at the tap, against the global flag and not the
   * `isLogin` of the last render.
   */
  private member = (act: () => unknown) => () => (AppIsLogin ? act() : NativeApi.getLoginfo());

  render() {
    const {isLogin, data, user, memberNameSetCallback, callback} = this.props;
    // `||` passes over empty names as well as missing ones. The mobile number stands in when
    // neither the record nor the user has a name, and `masked` then finds name and number equal
    // and hides the middle: 12345678901 becomes 123****8901.
    const known = data?.member_name || user?.member_name || user?.member_mobile || AppLoginInfo?.member_name;
    const name = String(known || '会员名');
    // `must` outranks `may` in the label beside the name, while for the tap both mean the same.
    const {must, may} = nameChange(data);
    // A sub-account shows its own name and avatar from the login data, followed by the owner's
    // name: account A under owner B reads A@B.
    const sub = isLogin && isSubAccount;
    const avatar = sub ? AppLoginInfo?.account_avatar : user?.avatar;
    // The record or its buyer counts may be missing, and the empty object keeps the destructuring
    // from throwing.
    const {bad_comment} = (data?.buyer_count_data ?? {}) as {bad_comment?: Flag};
    // A figure without a third entry has no arrow and does nothing for a member, yet for a guest
    // it still leads to the login. A missing value is shown as 0.
    const figures: [label: string, value: unknown, open?: () => void][] = [
      ['撤单数', data?.member_cancel_count],
      ['差评数', bad_comment, () => PushToPage('UserCommentsPage', {commentType: '3'})],
      ['排行榜', data?.member_order_rank],
    ];
    // The order matters: the right to change the name comes first, even for a sub-account. Without
    // that right a sub-account's name takes no tap, and another member copies the name in full,
    // not in its masked form.
    const tapName =
      must || may ? memberNameSetCallback : sub ? undefined : this.member(() => _copyUserNameOnPress(name));
    return (
      <View>
        <View style={[s.flexRow, s.aCenter, s.gap_12]}>
          <Touch label="个人资料" onPress={this.member(() => PushToPage('OpenShopPage', {isOnlyShowUserInfo: '1'}))}>
            <PlaceholderImage url={avatar} image={placeHolderAvatarImage} style={styles.avatar} />
          </Touch>
          <View style={[s.flex1, s.gap_4]}>
            {isLogin && <Text style={styles.tag}>会员名</Text>}
            <Touch onPress={isLogin ? tapName : () => NativeApi.getLoginfo()}>
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Text numberOfLines={1} style={[s.fs_17, s.fw_m, s.c_w, {flexShrink: 1}]}>
                  {sub && <Text>{AppLoginInfo?.account_name}</Text>}
                  {isLogin ? (
                    <Text style={sub && styles.owner}>
                      {sub ? '@' : ''}
                      {masked(name, user?.member_mobile)}
                    </Text>
                  ) : (
                    '登录/注册'
                  )}
                </Text>
                {!isLogin && <ChevronRight size={14} color={s.colorW} />}
                {isLogin && (must || may) && (
                  <View style={[s.flexRow, s.aCenter]}>
                    <PenLine size={12} color={s.colorW} />
                    <Text style={[s.fs_11, s.c_w]}>{must ? '需修改' : '可修改'}</Text>
                  </View>
                )}
                {isLogin && !must && !may && !sub && <Copy size={12} color={s.colorW} />}
              </View>
            </Touch>
          </View>
          {isLogin && data && !data.store_id && (
            <Touch
              style={styles.open}
              onPress={this.member(() =>
                withLimit('member_setting_info', () => PushToPage('OpenShopPage', {type: 0, callback})),
              )}
            >
              <Text style={[s.fs_12, s.c_t]}>开通店铺</Text>
            </Touch>
          )}
          <SettingsButton />
        </View>
        <View style={[s.flexRow, s.mt_16]}>
          {figures.map(([label, value, open]) => (
            <Touch
              key={label}
              style={[s.flex1, s.aCenter, s.gap_4]}
              onPress={isLogin ? open : () => NativeApi.getLoginfo()}
            >
              <Text style={[s.fs_17, s.fw_b, s.c_w]}>{figureIn(isLogin && data, () => String(value || 0))}</Text>
              <View style={[s.flexRow, s.aCenter]}>
                <Text style={[s.fs_11, s.c_w]}>{label}</Text>
                {open && <ChevronRight size={11} color={s.colorW} />}
              </View>
            </Touch>
          ))}
        </View>
      </View>
    );
  }
}

/**
 * `alignSelf` keeps the tag as wide as its text, where a column would otherwise stretch it over
 * the whole line.
 */
const styles = StyleSheet.create({
  avatar: {width: 56, height: 56, borderRadius: 28},
  tag: {
    ...s.fs_10,
    ...s.c_w,
    alignSelf: 'flex-start',
    backgroundColor: '#FFFFFF33',
    borderRadius: 3,
    paddingHorizontal: 4,
  },
  owner: {color: '#FFE9B8'},
  open: {...s.center, ...s.bgc_w, height: 30, borderRadius: 15, paddingHorizontal: 12},
});
