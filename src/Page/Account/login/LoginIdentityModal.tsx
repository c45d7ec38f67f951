/*
 * Asks which account to use when a login matches several, and passes the answer to the host.
 * `_show` checks the accounts, puts them into state and opens the frame; `IdentityRow` draws one
 * of them and reports a press. Rows and the close button both go through `choose`, so the host is
 * told even when the member closes the dialog without picking.
 */
import {ChevronRight, TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {BottomClose} from '../../../Component/CommonAlertModal';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import type {LoginIdentity} from '../../../host/HostApi';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';

/** Lets the member choose among the accounts of one phone number. */
export class LoginIdentityModal extends Living<object, {data: LoginIdentity[]}> {
  state = {data: [] as LoginIdentity[]};
  private frame = createRef<ModalCard>();

  /**
   * Without a payload, or with no accounts in it, a message appears and the dialog stays shut,
   * since there would be nothing to choose. State is left untouched in that case.
   */
  _show = (payload?: {data?: LoginIdentity[]}) => {
    const data = payload?.data ?? [];
    if (!data.length) return WaitToDo('登录失败，未查找到用户信息');
    // State is filled before the frame is shown, so that the dialog does not open on the accounts
    // of an earlier call.
    this.setState({data});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * The host call is handed to `hide` as a callback and not made beside it, which leaves its
   * timing to the frame. If the frame is not mounted, nothing is sent.
   */
  private choose = (identity: LoginIdentity) => this.frame.current?.hide(() => NativeApi.selectAccountLogin(identity));

  /**
   * The rows' keys join both ids, because a main account and its sub-accounts can share a
   * `member_id`: '12_' and '12_7' stay distinct where '12' alone would clash. The list scrolls
   * once it is taller than half the screen.
   */
  render() {
    return (
      <ModalCard
        ref={this.frame}
        dim={0.5}
        keepsOnBack
        below={<BottomClose onPress={() => this.choose({member_id: ''})} />}
      >
        <Gradient colors={['#FFECEC', '#FFFFFF']} angle={180} style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            请选择登录账号
          </Text>
          <View style={[s.flexRow, s.center, s.gap_4, {marginBottom: 8}]}>
            <TriangleAlert size={14} color="#FF8800" />
            <Text style={[s.fs_13, {color: '#FF8800'}]}>系统检测到您有多个登录身份</Text>
          </View>
          <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.5}}>
            {this.state.data.map(identity => (
              <IdentityRow
                key={`${identity.member_id}_${identity.account_id ?? ''}`}
                identity={identity}
                choose={this.choose}
              />
            ))}
          </ScrollView>
        </Gradient>
      </ModalCard>
    );
  }
}

function IdentityRow({identity, choose}: {identity: LoginIdentity; choose: (identity: LoginIdentity) => void}) {
  const {member_name, member_avatar, account_id, account_name, account_avatar, last_login_time} = identity;
  // An `account_id` of '7' marks a sub-account. '0' is not above zero, and a missing one becomes
  // NaN, which fails the comparison too, so both count as the main account.
  const isSub = Number(account_id) > 0;
  // A sub-account goes by its own name with the main account's after it: 小林 under 花房 is shown as
  // 小林@花房.
  const name = (isSub ? account_name : member_name) ?? '';
  // `||` and not `??`, so that an empty address also gives way to the default picture.
  const picture = (isSub ? account_avatar : member_avatar) || zq_image_default_url;
  return (
    <Touch onPress={() => choose(identity)} style={[s.flexRow, s.aCenter, s.gap_12, styles.row]}>
      <View style={styles.picture}>
        <Image source={{uri: picture}} defaultSource={placeHolderImage} style={styles.image} />
        <Text style={[styles.kind, isSub ? styles.sub : styles.main]}>{isSub ? '子账号' : '主账号'}</Text>
      </View>
      <View style={[s.flex1, s.gap_4]}>
        <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3]}>
          {name}
          {isSub && <Text style={{color: s.colorLink}}>@{member_name}</Text>}
        </Text>
        {!!last_login_time && <Text style={[s.fs_12, s.c_6]}>上次登录：{last_login_time}</Text>}
      </View>
      <ChevronRight size={16} color={s.color9} />
    </Touch>
  );
}

/**
 * `kind` lies over the bottom edge of the picture, and `overflow` on `picture` cuts both to the
 * same rounded corners.
 */
const styles = StyleSheet.create({
  card: {paddingHorizontal: 16, paddingVertical: 20},
  title: {...s.ta_c, ...s.c_3, ...s.fw_m, fontSize: 18, marginBottom: 8},
  row: {minHeight: 68, paddingHorizontal: 8},
  picture: {width: 44, height: 44, borderRadius: 8, overflow: 'hidden'},
  image: {width: 44, height: 44},
  kind: {...s.ta_c, position: 'absolute', left: 0, right: 0, bottom: 0, fontSize: 10, lineHeight: 14},
  sub: {color: '#FF8800', backgroundColor: '#FFF4E3'},
  main: {color: '#F23E6F', backgroundColor: '#FFE3E3'},
});
