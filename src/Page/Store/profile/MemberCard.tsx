/*
 * Draws the personal part of the profile form: avatar, member name, contact, phone numbers, QQ and
 * WeChat. It keeps no state of its own. Typed text goes up through edit and comes back as a new
 * member, while phone numbers are changed on other screens, which get phonesChanged as their
 * callback. Deleting a spare number and changing the avatar are left to the page.
 */
import {Camera, Copy, Trash2} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';
import {maskMobile} from '../../../util';
import type {Profile} from './profile';

interface Props {
  member: Profile['member'];
  /**
   * Takes just the fields that changed; the page merges them into the current member.
   */
  edit: (patch: Partial<Profile['member']>) => void;
  /** The card of the shop stands above this one; without it this card begins with the avatar. */
  isStore: boolean;
  /**
   * Used when isStore is false, for the avatar is not drawn here otherwise.
   */
  changeAvatar: () => void;
  /** Runs when another screen has changed the phone numbers. */
  phonesChanged: () => void;
  /**
   * Gets the number itself, not its place in the list. The page asks for confirmation, so the
   * button calls this at once.
   */
  _deleteTel: (mobile: string) => void;
}

/** Who runs the shop and how to reach him. */
export const MemberCard = ({member, edit, isStore, changeAvatar, phonesChanged, _deleteTel}: Props) => {
  // The list is mapped and counted without a check, so it has to be an array, empty when there are
  // no spare numbers. Each number is also the key of its row and should occur once.
  const {member_name, backup_mobiles: numbers} = member;
  // Opens the screen for one spare number, or for a new one when tel is ''. The test for an empty
  // tel matters: with no default number set, '' could equal default_mobile and a new number would
  // be passed as the default.
  const toNumber = (tel: string) =>
    PushToPage('StandbyPhonePage', {
      allStandbyMobile: numbers,
      tel,
      is_default: tel && tel === member.default_mobile ? '1' : '0',
      callback: phonesChanged,
    });
  // A single spare number has no index in its label, while two are labelled 1 and 2. The button
  // for adding one goes away once there are three.
  return (
    <FormCard hasBar title={isStore ? '个人信息' : undefined}>
      {!isStore && (
        <Touch onPress={changeAvatar} style={[s.center, s.gap_8, {paddingVertical: 16}]}>
          <View>
            <Image source={{uri: member.member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
            <View style={[s.center, styles.badge]}>
              <Camera size={13} color={s.colorW} />
            </View>
          </View>
          <Text style={[s.fs_13, s.c_9]}>点击更换头像</Text>
        </Touch>
      )}
      <FormRow label="会员名" tip="会员名与订单交易关联，不支持修改!">
        {!!member_name && (
          <Touch
            label={`复制会员名，${member_name}`}
            onPress={() => {
              // The name can't be edited here, so a press on it copies it instead.
              clipText(member_name);
              toast('会员名已复制');
            }}
            style={[s.flexRow, s.aCenter, s.gap_8, s.minH]}
          >
            <Text style={[s.flex1, s.fs_15, s.c_9]}>{member_name}</Text>
            <Copy size={16} color={s.color9} />
          </Touch>
        )}
      </FormRow>
      <TextRow
        label="联系人"
        required
        field="truename"
        value={member.member_truename}
        onChange={member_truename => edit({member_truename})}
        maxLength={20}
      />
      <ChoiceRow
        label="手机号"
        required
        value={maskMobile(member.member_mobile)}
        placeholder="请输入手机号"
        onPress={() => PushToPage('MyPhonePage', {callback: phonesChanged})}
      />
      {numbers.map((number, at) => (
        <FormRow
          key={number}
          label={`备用手机号${numbers.length > 1 ? at + 1 : ''}`}
          right={
            <Touch label={`删除${number}`} onPress={() => _deleteTel(number)} style={styles.icon}>
              <Trash2 size={16} color={s.color9} />
            </Touch>
          }
        >
          <Touch onPress={() => toNumber(number)} style={[s.flexRow, s.aCenter, s.minH, s.gap_8]}>
            <Text style={[s.fs_15, s.c_3]}>{number}</Text>
            {number === member.default_mobile && <Text style={styles.tag}>默认</Text>}
          </Touch>
        </FormRow>
      ))}
      {numbers.length < 3 && (
        <View style={[s.gap_8, {paddingVertical: 12}]}>
          <Button
            small
            look="line"
            text="+ 添加备用手机号"
            onPress={() => toNumber('')}
            style={{alignSelf: 'flex-start'}}
          />
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
            可设置默认手机号，设置后优先对外展示；未设置则默认展示登录手机号，以方便沟通。
          </Text>
        </View>
      )}
      <TextRow
        label="QQ号"
        field="qq"
        kind="number"
        value={member.member_qq}
        onChange={member_qq => edit({member_qq})}
        maxLength={20}
      />
      <TextRow
        label="微信号"
        value={member.member_wechat}
        onChange={member_wechat => edit({member_wechat})}
        maxLength={20}
      />
    </FormCard>
  );
};

/**
 * The badge lies over the avatar's lower right corner. The delete icon is 16 wide in a touch area
 * of 40, which leaves 12 on either side; the margin of -10 brings it to 2 from the row's edge and
 * keeps the area large.
 */
const styles = StyleSheet.create({
  avatar: {width: 72, height: 72, borderRadius: 36, backgroundColor: s.colorBg},
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: s.colorW,
    backgroundColor: s.colorTheme,
  },
  icon: {...s.center, width: 40, height: 40, marginRight: -10},
  tag: {
    ...s.fs_10,
    ...s.c_t,
    borderWidth: 0.5,
    borderColor: s.colorTheme,
    borderRadius: 3,
    paddingHorizontal: 4,
    lineHeight: 15,
  },
});
