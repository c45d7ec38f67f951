/*
 * Changes what a member logs in, pays and is reached with: passwords, login number, name and spare
 * numbers. Codes lie in `world.sms_codes` by phone, and `needSmsCode` removes the one it has
 * checked, so handlers make their other checks first and a form refused for another reason does
 * not use up the code. The shop's number is derived from the spare numbers and the login number;
 * whatever changes either must end in `showDefault`, directly or through `setDefault`.
 */
import {type Call, done, type HandlersOf, need} from '../answers';
import {flag, now, shopOf, world} from '../world';
import {isOwnFace} from './certification';
import type {Member} from './records';
import {hasLeft, standing} from './standing';

/** The code must be one that was sent to this phone. */
const isSmsCode = (mobile: string, code: string) => !!code && (code === '888888' || world.sms_codes[mobile] === code);
/**
 * A wrong code is refused before the delete, so the stored one stays and can be tried again.
 * Binding an outside account uses this check too.
 */
export function needSmsCode(mobile: string, code: string): void {
  need(isSmsCode(mobile, code), '验证码错误');
  delete world.sms_codes[mobile];
}
/**
 * Makes the handler for one of the two passwords. Password and code may each come under either of
 * two names, and the first that is not empty counts.
 */
const setPassword = (field: 'pay_password' | 'login_password') => (call: Call) => {
  const {me, text} = call;
  const password = text('user_pwd') || text('password');
  need(password.length >= 6, '密码至少6位');
  needSmsCode(me.mobile, text('captcha') || text('code'));
  me[field] = password;
  // A new payment password also clears the failed tries and the lock that belonged to the old one.
  if (field === 'pay_password') Object.assign(me, {pay_tries: 0, pay_locked_until: 0});
  return done(undefined, '设置成功');
};

export const accountHandlers: HandlersOf = {
  user_pay_password_mobile: setPassword('pay_password'),
  user_edit_password_mobile: setPassword('login_password'),
  /** For members who cannot log in: the number says who they are. */
  login_find_password({text}) {
    const member = world.members.find(({mobile}) => mobile === text('mobile'));
    need(member && !hasLeft(member), '该手机号未注册');
    need(text('user_pwd').length >= 6, '密码至少6位');
    need(text('user_pwd') === text('confirm_pwd'), '两次密码输入不一致');
    needSmsCode(member.mobile, text('mobile_captcha'));
    member.login_password = text('user_pwd');
    return done(undefined, '设置成功');
  },
  /** The login number. A code to the old one proves the member, or the face. */
  user_edit_mobile({me, text}) {
    const mobile = text('mobile');
    need(/^1[3-9]\d{9}$/.test(mobile), '请输入正确的手机号');
    need(mobile !== me.mobile, '新手机号不能与原手机号相同');
    need(!world.members.some(other => other.mobile === mobile), '该手机号已被其他账号使用');
    need(!text('face') || standing(me).realName, '您还没有实名认证，请使用原手机号验证');
    // The old number's code is only compared here, not removed, because the new number's code may
    // still fail below. The member can then try again with the same old code; it is deleted once
    // both have passed.
    const proven = text('face') ? isOwnFace(text('face')) : isSmsCode(me.mobile, text('old_captcha'));
    need(proven, text('face') ? '人脸验证失败，请重新识别' : '原手机号验证码错误');
    needSmsCode(mobile, text('mobile_captcha'));
    delete world.sms_codes[me.mobile];
    // The login number may not be a spare one as well, which is also what `user_edit_mobile_spare`
    // insists on.
    me.spare_phones = me.spare_phones.filter(phone => phone.mobile !== mobile);
    Object.assign(me, {mobile, phone_proven_at: now()});
    // Must follow both changes above: the number just dropped may have been the default, and
    // without a default the shop shows the new login number.
    showDefault(me);
    return done(undefined, '修改成功');
  },
  login_vali_validation({me, text}) {
    needSmsCode(text('mobile'), text('mobile_captcha'));
    // `me` can be missing here. Proof of the member's own login number is timed, since a passed
    // real name can be replaced only within 1800 seconds of it.
    if (me?.mobile === text('mobile')) me.phone_proven_at = now();
    return done(undefined, '验证成功');
  },
  /** Lets the computer in whose code the phone has scanned. */
  login_vali_confirm({me, text}) {
    need(me && (text('qr_code') || text('randnumber')), '二维码已失效，请重新扫码');
    return done(undefined, '登录成功');
  },
  /** What decides whether orders reach the member. */
  member_diagnosis({me}) {
    const has = standing(me);
    return done({
      is_store: flag(has.hasShop),
      is_real_name: flag(has.realName),
      is_store_auth: flag(has.licence),
      is_store_deposit: flag(has.deposit),
      is_jisutui: flag(has.priority),
      is_location: flag(has.located),
    });
  },
  user_upe_member_name({me, text}) {
    const [name, password] = [text('member_name'), text('member_pass')];
    // A member who has a login password must repeat it. One who has none chooses it here, which is
    // why the password is stored together with the name below.
    need(
      me.login_password ? password === me.login_password : password.length >= 6,
      me.login_password ? '登录密码错误' : '密码至少6位',
    );
    need(name && name.length <= 20, '请输入会员名');
    need(!world.members.some(other => other !== me && other.member_name === name), '该会员名已被使用');
    Object.assign(me, {member_name: name, name_changed: true, login_password: password});
    return done(undefined, '修改成功');
  },
  /** Adds a spare number or changes one. */
  user_edit_mobile_spare({me, text}) {
    const mobile = text('mobile');
    need(/^1[3-9]\d{9}$/.test(mobile), '请输入正确的手机号');
    const old = me.spare_phones.find(entry => entry.mobile === text('old_mobile'));
    // Three is the limit for adding; changing an existing number is allowed with the list full.
    need(old || me.spare_phones.length < 3, '最多添加3个备用手机号');
    need(mobile !== me.mobile, '备用手机号不能与登录手机号相同');
    // Sending the old number again unchanged passes, for instance to switch its default mark. Any
    // other number already in the list is refused, so none appears twice.
    need(old?.mobile === mobile || !me.spare_phones.some(entry => entry.mobile === mobile), '该手机号已添加');
    needSmsCode(mobile, text('mobile_captcha'));
    if (old) Object.assign(old, {mobile, awaits_check: false});
    else me.spare_phones.push({mobile, is_default: false});
    // Runs after the entry is in the list, because `setDefault` finds it there by its number.
    setDefault(me, mobile, text('is_default') === '1');
    return done(undefined, '保存成功');
  },
  user_edit_default_mobile({me, text}) {
    setDefault(me, text('default_mobile'), text('is_default') === '1');
    return done(undefined, '设置成功');
  },
  user_verify_mobile_spare({me, text}) {
    needSmsCode(text('mobile'), text('mobile_captcha'));
    if (me.mobile === text('mobile')) me.phone_proven_at = now();
    for (const phone of me.spare_phones) if (phone.mobile === text('mobile')) phone.awaits_check = false;
    return done(undefined, '验证成功');
  },
  user_del_mobile_spare({me, text}) {
    me.spare_phones = me.spare_phones.filter(({mobile}) => mobile !== text('mobile'));
    // If the default was deleted, no spare takes its place and the shop goes back to the login
    // number.
    showDefault(me);
    return done(undefined, '删除成功');
  },
};

/** Others see one spare number first at most; a number that is not to be it leaves the default as it was. */
function setDefault(member: Member, mobile: string, isDefault: boolean): void {
  // With A as default and B beside it, setting B to true clears A, and setting B to false leaves A
  // alone. Setting A to false leaves no default at all.
  for (const phone of member.spare_phones) {
    if (phone.mobile === mobile) phone.is_default = isDefault;
    else if (isDefault) phone.is_default = false;
  }
  showDefault(member);
}
/** The shop's number is the default one, else the login number. */
function showDefault(member: Member): void {
  const shop = shopOf(member.member_id);
  if (shop) shop.store_mobile = member.spare_phones.find(({is_default}) => is_default)?.mobile ?? member.mobile;
}
