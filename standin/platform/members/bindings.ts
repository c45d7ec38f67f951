import {type Besides, done, type HandlersOf, need, opensTo} from '../answers';
import {findMember, flag, newId, now, world} from '../world';
import {needSmsCode} from './account';
import type {Member} from './records';
import {hasLeft} from './standing';

/** Outside accounts by their code. */
const names: Record<string, string> = {1: 'qq', 2: 'wx', 3: 'wb', 5: 'apple'};
/** Whoever follows the platform's official account has logged in through it. */
const boundTo = ({outside_logins, follows_account}: Member) => outside_logins ?? (follows_account ? ['2'] : []);

/** Outside accounts with which a member can log in. */
export const bindingHandlers: HandlersOf & Besides<'user_bind'> = {
  /** The name of each bound account, '' for none. */
  user_get_bind_list: ({me}) =>
    done({
      ...Object.fromEntries(
        Object.entries(names).map(([type, name]) => [name, boundTo(me).includes(type) ? me.member_name : '']),
      ),
      is_follow: flag(me.follows_account),
    }),
  user_bind: opensTo('account_bind', ({me, text}) => {
    need(names[text('type')], '暂不支持该账号');
    me.outside_logins = [...new Set([...boundTo(me), text('type')])];
    return done(undefined, '绑定成功');
  }),
  user_unbind({me, text}) {
    me.outside_logins = boundTo(me).filter(type => type !== text('type'));
    if (text('is_cancel_follow') === '1') me.follows_account = false;
    return done(undefined, '解绑成功');
  },
  /** Binds an outside login to the account of a phone number, and makes one where there is none. */
  newlogin_index({text}) {
    const mobile = text('username');
    need(/^1[3-9]\d{9}$/.test(mobile), '请输入正确的手机号');
    need(names[text('third_type')], '暂不支持该账号');
    needSmsCode(mobile, text('captcha'));
    const known = world.members.find(other => other.mobile === mobile);
    need(!known || !hasLeft(known), '该手机号的账号已注销');
    need(!known || !boundTo(known).includes(text('third_type')), '该手机号已绑定其他账号，请先解绑');
    const member = memberWith(mobile);
    member.outside_logins = [...boundTo(member), text('third_type')];
    return done({member_id: member.member_id}, '绑定成功');
  },
};

/** Whose number it is; whoever comes with a new one is a member from now on. */
export function memberWith(mobile: string): Member {
  const known = world.members.find(member => member.mobile === mobile);
  if (known) return known;
  const member = newMember(mobile);
  world.members.push(member);
  return member;
}
/** As new as can be: a number, and no role yet. It lives in the city of the buyer who is known. */
function newMember(mobile: string): Member {
  const member_id = newId();
  const none = {state: 'none', remark: '', time: 0} as const;
  return {
    ...structuredClone(findMember('10007')!),
    member_id,
    mobile,
    member_name: `用户${mobile.slice(-4)}`,
    truename: '',
    avatar: 'avatars/default',
    wechat: '',
    login_password: '',
    pay_password: '',
    balance: 0,
    deposit: 0,
    deposit_since: 0,
    joined_at: now(),
    supplier_id: '',
    user_type: 'RECEIVE',
    identities: [],
    spare_phones: [],
    phone_proven_at: undefined,
    real_name: {...none},
    licence: {...none},
    is_Ai: -1,
    follows_account: false,
    outside_logins: [],
    closing_at: 0,
  };
}
