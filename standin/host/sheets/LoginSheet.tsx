/*
 * Lists the accounts that can log in and answers with one string that says both which way was
 * chosen and whom it concerns. A plain id means that account, a prefix with a value means a phone
 * login or a new number, and fixed words stand for a forgotten password, WeChat and a closed
 * sheet. Owners appear as cards with their sub-accounts beneath them. Code that reads the answer
 * has to tell these forms apart by the exported constants.
 */
import {ChevronRight, Smartphone} from 'lucide-react-native';
import {useState} from 'react';
import {Image, Pressable, ScrollView, Text, TextInput, View} from 'react-native';
import * as s from '../../../src/style';
import {testMobile} from '../../../src/util';
import type {LoginChoice} from '../../platform';
import type {Question} from '../surfaces';
import {Button} from './controls';

/**
 * The answer when the sheet is closed without a choice.
 */
export const DECLINED = 'declined';
/** The member's phone number is entered; the app then asks which of its accounts is meant. */
export const BY_PHONE = 'phone:';
/** With a phone number, be it a new one. */
export const BY_NUMBER = 'number:';
export const FORGOTTEN = 'forgotten';
/** With an account of another app that no member has bound yet. */
export const BY_WECHAT = 'wechat';

/**
 * Label and colour by `userType`. A colour needs six hex digits, because the row appends an alpha
 * pair to it for the label's background.
 */
const roles: Record<string, [label: string, colour: string]> = {
  RECEIVE: ['接单花店', s.colorTheme],
  RELEASE: ['派单花店', '#F08A24'],
  SUPPLIER: ['花材供货', s.colorHcTheme],
  BUYER: ['花材采购', s.colorHcTheme],
  HYTEACHER: ['花艺师', s.hyColor],
  HYORG: ['培训机构', s.hyColor],
  OLDER: ['新用户', s.color9],
};

interface RowProps {
  choice: LoginChoice;
  current: boolean;
  onPress(): void;
}

function AccountRow({choice, current, onPress}: RowProps) {
  // `account_id` is tested first, so a sub-account shows 子账号 whatever its `userType`. An owner of
  // a type that is not in `roles` gets 会员 in grey.
  const [role, colour] = choice.account_id ? ['子账号', '#F08A24'] : (roles[choice.userType] ?? ['会员', s.color9]);
  const size = choice.account_id ? 36 : 48;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`登录 ${choice.name}`}
      onPress={onPress}
      style={({pressed}) => [s.flexRow, s.aCenter, s.gap_12, s.pv_12, {minHeight: 56, opacity: pressed ? 0.6 : 1}]}
    >
      <Image
        source={{uri: choice.avatar}}
        style={{width: size, height: size, borderRadius: size / 2, backgroundColor: s.colorBg}}
      />
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} style={[s.fs_16, s.fw_b, s.c_3, {flexShrink: 1}]}>
            {choice.name}
          </Text>
          <Text
            style={[
              s.fs_11,
              {
                color: colour,
                backgroundColor: `${colour}16`,
                borderRadius: 4,
                paddingHorizontal: 6,
                paddingVertical: 2,
              },
            ]}
          >
            {role}
          </Text>
          {current && <Text style={[s.fs_11, s.c_9]}>当前</Text>}
        </View>
        <Text numberOfLines={2} style={[s.fs_12, s.c_6, {lineHeight: 17}]}>
          {[choice.shop, choice.about].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <ChevronRight size={18} color={s.color9} />
    </Pressable>
  );
}

/** Whoever comes for the first time is a member with a number and nothing else. */
function NewNumber({done}: {done(number: string): void}) {
  // Holds digits only, as other characters are dropped while typing: '138-0013' becomes '1380013'.
  // The button stays disabled until `testMobile` accepts the number, so `done` gets one that has
  // passed.
  const [number, setNumber] = useState('');
  return (
    <View style={[s.card, s.shadow, s.flexRow, s.aCenter, s.gap_12]}>
      <TextInput
        accessibilityLabel="手机号"
        placeholder="新的手机号"
        placeholderTextColor={s.color9}
        keyboardType="phone-pad"
        maxLength={11}
        value={number}
        onChangeText={text => setNumber(text.replace(/\D/g, ''))}
        style={[
          s.flex1,
          s.fs_15,
          s.c_3,
          s.ph_12,
          {minWidth: 0, height: 44, borderRadius: 10, backgroundColor: s.colorBg},
        ]}
      />
      <Button
        label="注册"
        disabled={!testMobile(number)}
        onPress={() => done(number)}
        style={[s.ph_16, {height: 44}]}
      />
    </View>
  );
}

function LoginSheet({choices, current, done}: {choices: LoginChoice[]; current: string; done(chosen: string): void}) {
  const row = (choice: LoginChoice) => {
    // A sub-account's id joins member and account with '_', so member 12 with account 3 is '12_3';
    // an owner's is the bare member id. `loginSheet` builds `current` in the same form, and if the
    // two differ no row is marked 当前.
    const id = choice.account_id ? `${choice.member_id}_${choice.account_id}` : choice.member_id;
    return <AccountRow key={id} choice={choice} current={id === current} onPress={() => done(id)} />;
  };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={s.flex1}
      contentContainerStyle={[s.gap_12, {paddingBottom: 24}]}
    >
      <NewNumber done={number => done(BY_NUMBER + number)} />
      {choices
        .filter(choice => !choice.account_id)
        .map(owner => {
          // Cards start from the owners, and sub-accounts are matched to them by `member_id`. A
          // sub-account whose owner is not among the choices therefore does not appear.
          const staff = choices.filter(({account_id, member_id}) => account_id && member_id === owner.member_id);
          // The phone entry below the rows appears only for an owner with sub-accounts, where one
          // number can mean several identities. It answers with the prefix and the owner's
          // `member_id`, not with an account.
          return (
            <View key={owner.member_id} style={[s.card, s.shadow, {paddingVertical: 0}]}>
              {row(owner)}
              {staff.map(choice => (
                <View key={choice.account_id} style={[s.br_t, {marginLeft: 60}]}>
                  {row(choice)}
                </View>
              ))}
              {staff.length > 0 && (
                <Pressable
                  accessibilityRole="button"
                  onPress={() => done(BY_PHONE + owner.member_id)}
                  style={[s.flexRow, s.aCenter, s.gap_8, s.br_t, s.minH, {marginLeft: 60}]}
                >
                  <Smartphone size={14} color={s.colorLink} />
                  <Text style={[s.fs_13, {color: s.colorLink}]}>用手机号登录，再选择身份</Text>
                </Pressable>
              )}
            </View>
          );
        })}
      <View style={[s.flexRow, s.around]}>
        {[
          ['忘记密码', FORGOTTEN],
          ['微信登录', BY_WECHAT],
        ].map(([text, way]) => (
          <Pressable
            key={way}
            accessibilityRole="button"
            onPress={() => done(way!)}
            style={[s.center, s.minH, s.ph_16]}
          >
            <Text style={[s.fs_13, {color: s.colorLink}]}>{text}</Text>
          </Pressable>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * `login` is the account in use now, or null; it serves only to mark a row and does not limit what
 * can be chosen.
 */
export const loginSheet = (
  choices: LoginChoice[],
  login: {member_id: string; account_id?: string} | null,
): Question<string> => ({
  title: '登录 Zinquo',
  text: '手机上在这里输入手机号和验证码。这里点一个账号即可进入，或者注册一个新的。',
  full: true,
  closed: DECLINED,
  // `filter(Boolean)` drops a missing `account_id`, so an owner's id gets no trailing '_'. Without
  // a login `current` is '', which marks no row.
  content: done => (
    <LoginSheet
      choices={choices}
      current={login ? [login.member_id, login.account_id].filter(Boolean).join('_') : ''}
      done={done}
    />
  ),
});
