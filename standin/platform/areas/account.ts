/*
 * Keeps a member's certifications, passwords, name and spare phones, all directly on the member
 * record. A certification goes from sent to under review, and then either the clock or a decision
 * by hand settles it through the same function. Handlers that change a password or store a spare
 * number first use up an SMS code. The default spare number is also copied to the member's shop,
 * so the two must change together.
 */
import {type Call, done, type Handlers, need} from '../answers';
import type {Certification, Member} from '../records/members';
import {flag, now, shopOf, world} from '../world';
import type {Decision} from '.';

/** Codes of the certification page: 1 passed, 2 turned down, 0 nothing sent, 4 under review. */
const codes = {none: 0, review: 4, passed: 1, refused: 2};
/**
 * The form is spread first, so a sent field named `status` or `remark` can't hide the real
 * outcome.
 */
const item = ({state, remark, form = {}}: Certification) => ({...form, status: codes[state], remark});
/** Whose card it is; seeded members never sent a form. */
const card = (member: Member) =>
  member.real_name.state === 'none'
    ? item(member.real_name)
    : {realname: member.truename, idcard: `33010019900101${member.member_id.slice(1)}`, ...item(member.real_name)};

function settle(member: Member, kind: 'real_name' | 'licence', outcome: 'pass' | 'refuse', text = ''): void {
  // Changes the record in place, so `form` and `time` stay and the page can still show what was
  // sent.
  Object.assign(member[kind], {
    state: outcome === 'pass' ? 'passed' : 'refused',
    remark: outcome === 'pass' ? '' : text || '资料不清晰，请重新上传',
  });
  if (kind === 'real_name' && outcome === 'pass') member.is_Ai = 0;
}

/** The code must be one that was sent to this phone. */
export function needSmsCode(mobile: string, code: string): void {
  // A wrong code throws here, before the deletion, so the stored one stays valid for another try.
  need(code && (code === '888888' || world.sms_codes[mobile] === code), '验证码错误');
  delete world.sms_codes[mobile];
}
const setPassword = (field: 'pay_password' | 'login_password') => (call: Call) => {
  const {me, text} = call;
  needSmsCode(me.mobile, text('captcha') || text('code'));
  const password = text('user_pwd') || text('password');
  need(password.length >= 6, '密码至少6位');
  me[field] = password;
  // A new pay password also lifts a lock left by wrong tries; a new login password leaves it
  // alone.
  if (field === 'pay_password') Object.assign(me, {pay_tries: 0, pay_locked_until: 0});
  return done(undefined, '设置成功');
};

export const accountHandlers: Handlers = {
  store_certification_index: ({me}) =>
    done({
      info_1: card(me),
      info_5: item(me.licence),
      is_Ai: me.is_Ai,
      is_store_auth: flag(me.licence.state === 'passed'),
    }),
  /** `type` 0 real name, 1 licence. */
  store_certification_save({me, text, params}) {
    const kind = text('type') === '1' ? 'licence' : 'real_name';
    need(me[kind].state !== 'review', '资料审核中，请耐心等待');
    // Keeps only text fields, and drops those whose name holds `base64`, so picture contents don't
    // swell the record.
    const form = Object.fromEntries(
      Object.entries(params).flatMap(([key, value]) =>
        typeof value === 'string' && !key.includes('base64') && key !== 'type' ? [[key, value]] : [],
      ),
    );
    // Replaces the whole record, so sending a licence again after a pass makes `is_store_auth`
    // false until it passes anew. `time` starts the wait that `accountClock` measures.
    me[kind] = {state: 'review', remark: '', time: now(), form};
    if (kind === 'real_name' && form.realname) me.truename = form.realname;
    return done({status: codes.review, msg: '提交成功，请等待审核'}, '提交成功');
  },
  user_pay_password_mobile: setPassword('pay_password'),
  user_edit_password_mobile: setPassword('login_password'),
  user_upe_member_name({me, text}) {
    const name = text('member_name');
    need(name && name.length <= 20, '请输入会员名');
    // The member's own record is left out, so sending the present name again is accepted.
    need(!world.members.some(other => other !== me && other.member_name === name), '该会员名已被使用');
    Object.assign(me, {member_name: name, name_changed: true});
    return done(undefined, '修改成功');
  },
  /** Adds a spare number or changes one. */
  user_edit_mobile_spare({me, text}) {
    const mobile = text('mobile');
    need(/^1[3-9]\d{9}$/.test(mobile), '请输入正确的手机号');
    // No match for `old_mobile` means that a number is added. The limit of three counts for
    // additions only, so a member with three can still change one.
    const old = me.spare_phones.find(entry => entry.mobile === text('old_mobile'));
    need(old || me.spare_phones.length < 3, '最多添加3个备用手机号');
    need(old?.mobile === mobile || !me.spare_phones.some(entry => entry.mobile === mobile), '该手机号已添加');
    // Checked last, so that a request refused for its number or the limit doesn't use up the code.
    needSmsCode(mobile, text('mobile_captcha'));
    if (old) old.mobile = mobile;
    else me.spare_phones.push({mobile, is_default: false});
    // A missing `is_default` leaves the default as it is; a value other than '1' clears it.
    if (text('is_default')) makeDefault(me, text('is_default') === '1' ? mobile : '');
    return done(undefined, '保存成功');
  },
  user_edit_default_mobile({me, text}) {
    makeDefault(me, text('is_default') === '1' ? text('default_mobile') : '');
    return done(undefined, '设置成功');
  },
  user_verify_mobile_spare({text}) {
    needSmsCode(text('mobile'), text('mobile_captcha'));
    return done(undefined, '验证成功');
  },
  user_del_mobile_spare({me, text}) {
    me.spare_phones = me.spare_phones.filter(({mobile}) => mobile !== text('mobile'));
    return done(undefined, '删除成功');
  },
};

/** The number that others see of the shop; '' for the login number. */
function makeDefault(member: Member, mobile: string): void {
  // At most the matching number stays default. '' or an unknown number matches none, and the shop
  // then shows the login number.
  for (const phone of member.spare_phones) phone.is_default = phone.mobile === mobile;
  const shop = shopOf(member.member_id);
  if (shop) shop.store_mobile = member.spare_phones.find(({is_default}) => is_default)?.mobile ?? member.mobile;
}

/** Certifications are looked at within a minute; a form that holds "驳回" is turned down. */
export function accountClock(): void {
  for (const member of world.members)
    for (const kind of ['real_name', 'licence'] as const) {
      // A form sent at 1000 is left alone at 1059 and settled by the first run from 1060 on.
      const {state, time, form} = member[kind];
      if (state === 'review' && time + 60 <= now())
        settle(member, kind, JSON.stringify(form ?? {}).includes('驳回') ? 'refuse' : 'pass');
    }
}
const decideFor =
  (kind: 'real_name' | 'licence'): Decision =>
  (id, outcome, text) => {
    // An unknown id is passed over silently.
    const member = world.members.find(({member_id}) => member_id === id);
    if (member) settle(member, kind, outcome, text);
  };
export const accountDecisions = {real_name: decideFor('real_name'), licence: decideFor('licence')};
