import type {LoginInfo} from '../../../src/model/login';
import {rightsOf} from '../credit/rules';
import {yuan} from '../money/account';
import {WHOLESALER} from '../money/deposit';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {printerState} from '../printers/printing';
import {placesOf} from '../promotion/bids';
import {hasPriority} from '../promotion/priority';
import {groupOf} from '../staff/rights';
import {findMember, flag, now, shopOf, world} from '../world';
import {neighbours} from './neighbours';
import {hasProfile} from './profile';
import type {Member, Shop, SubAccount} from './records';

/** The platform gives it no orders: it said so, or the score is too low. */
export const isClosed = ({closed, member_id}: Shop) => closed || !rightsOf(member_id).isOpen;

/** The facts about a member that many answers name in their own way; worked out at each answer. */
export function standing(member: Member) {
  const shop = shopOf(member.member_id);
  return {
    shop,
    hasShop: !!shop,
    complete: !!shop && hasProfile(shop),
    located: !!(shop?.x_axis && shop.y_axis),
    realName: member.real_name.state === 'passed',
    licence: member.licence.state === 'passed',
    deposit: member.deposit > 0,
    payPassword: !!member.pay_password,
    priority: hasPriority(member.member_id),
    closed: !!shop && isClosed(shop),
    selected: !!shop?.selected,
    supplierDue: member.deposit < WHOLESALER,
  };
}
/** The steps before a member may take orders, as its own record tells of them. */
export function papers(member: Member) {
  const {complete, licence, deposit} = standing(member);
  return {
    is_complete: flag(complete),
    is_card: cardState(member),
    is_business: flag(licence),
    is_security: flag(deposit),
  };
}
/** The name on the identity card. `truename` is whom others ask for, and members change it as they like. */
export const verifiedName = ({real_name, truename}: Member): string => real_name.form?.realname ?? truename;
/** '1' verified, '2' turned down, '0' not yet. */
export const cardState = (member: Member) =>
  ({passed: '1', refused: '2', incomplete: '2', none: '0', review: '0'})[member.real_name.state];

const token = (kind: string, memberId: string, accountId = '') => `${kind}-${memberId}-${accountId || 0}`;
/** Its 30 working days of notice are over: nobody logs in any more. */
export const hasLeft = ({closing_at}: Member) => closing_at > 0 && closing_at <= now();
/** An employee who may log in. */
const activeAccount = (memberId: string, accountId: string) =>
  world.accounts.find(
    ({account_id, member_id, enabled}) => account_id === accountId && member_id === memberId && enabled,
  );
/** Who a token of a login record belongs to. */
export function whoHas(sent?: string): {member?: Member; account?: SubAccount} {
  const [, memberId, accountId] = /^(?:zq|hc|hy)-(\d+)-(\d+)$/.exec(sent ?? '') ?? [];
  const member = memberId ? findMember(memberId) : undefined;
  if (!member || hasLeft(member)) return {};
  if (accountId === '0') return {member};
  const account = activeAccount(memberId!, accountId!);
  return account ? {member, account} : {};
}

export interface LoginChoice {
  member_id: string;
  account_id?: string;
  name: string;
  shop: string;
  /** The identity to start with. */
  userType: string;
  avatar: string;
  /** What this one can try out. */
  about: string;
  /** Nobody plays this one; it only has a face. */
  isExtra?: boolean;
}
const about: Record<string, string> = {
  10001: '接单花店，余额充足：抢单、报价、配送、打印、提现',
  10002: '下单花店：发布订单、付款、确认、售后、申请发票',
  10003: '全国花材批发商：商品、发货、优惠券、团购',
  10004: '同城花材批发商：还没有设置运费',
  10005: '认证花艺师：课程、收入、邀请',
  10006: '花艺机构：招生、证书、花艺师',
  10007: '普通买家：开店、报名、切换身份',
  10008: '旧版首页，实名认证未通过',
  10009: '新开的花店：没有保证金，没有支付密码',
  10010: '北京花店：余额为零，优先抢单中',
};
export function loginChoices(): LoginChoice[] {
  const owners = world.members
    .filter(member => !hasLeft(member))
    .map(member => ({
      member_id: member.member_id,
      name: member.member_name,
      shop: shopOf(member.member_id)?.store_name ?? '',
      userType: member.user_type,
      avatar: pictureUrl(member.avatar),
      about: about[member.member_id] ?? '用手机号注册的会员',
      isExtra: neighbours.some(({id}) => String(id) === member.member_id),
    }));
  const staff = world.accounts
    .filter(({account_id, member_id}) => activeAccount(member_id, account_id) && !hasLeft(findMember(member_id)!))
    .map(account => ({
      member_id: account.member_id,
      account_id: account.account_id,
      name: account.real_name,
      shop: shopOf(account.member_id)?.store_name ?? '',
      userType: findMember(account.member_id)?.user_type ?? 'RECEIVE',
      avatar: pictureUrl(account.avatar),
      about: `子账号 · ${groupOf(account)?.group_name ?? '无权限组'}`,
    }));
  return [...owners, ...staff];
}

/** {group: {child: [{c: code}]}} of a sub-account's permission group. */
function accountMenu(account: SubAccount): string {
  const menu: Record<string, {child: {c: string}[]}> = {};
  for (const pair of groupOf(account)?.applimits ?? []) {
    const [group, c] = pair.split('|');
    (menu[group] ??= {child: []}).child.push({c});
  }
  return JSON.stringify(menu);
}

export function loginRecord(memberId: string, accountId = ''): LoginInfo {
  const member = findMember(memberId);
  if (!member || hasLeft(member)) throw new Error(`There is no member ${memberId}`);
  const account = Number(accountId) > 0 ? activeAccount(memberId, accountId) : undefined;
  if (Number(accountId) > 0 && !account) throw new Error(`${memberId} has no account ${accountId}`);
  const {shop, realName, licence} = standing(member);
  // Whoever has a shop is at home where it stands.
  const home = shop ?? member;
  const phone = account?.account_phone ?? member.mobile;
  const is_new_message = flag(member.new_messages);
  return {
    member_id: memberId,
    store_id: shop?.store_id ?? '',
    account_id: account?.account_id ?? '0',
    account_name: account?.real_name ?? '',
    account_avatar: account ? pictureUrl(account.avatar) : '',
    account_menu: account ? accountMenu(account) : '',
    member_name: member.member_name,
    member_mobile: member.mobile,
    avatar: pictureUrl(member.avatar),
    token: token('zq', memberId, accountId),
    hc_token: token('hc', memberId, accountId),
    hy_token: token('hy', memberId, accountId),
    member_province: placeName(home.province_id),
    member_provinceid: home.province_id,
    member_city: placeName(home.city_id),
    member_cityid: home.city_id,
    x_axis: shop?.x_axis || member.x_axis,
    y_axis: shop?.y_axis || member.y_axis,
    hy_org_id: member.org_id,
    hc_supplier_id: member.supplier_id,
    im_userid: `zq_${memberId}`,
    UserSig: `sig-${memberId}`,
    login_type: account ? '2' : '1',
    user_login_account: account?.account_name ?? phone,
    store_label: pictureUrl(shop?.store_label ?? ''),
    renzheng_sf: realName ? '1' : '',
    renzheng_yyzz: licence ? '1' : '',
    payment_password: member.pay_password ? '1' : '',
    is_sem: flag(placesOf(memberId).length),
    is_o2o: '1',
    is_bind_printer: printerState(memberId),
    is_verification: flag(shop),
    is_kuaisong: '1',
    is_new_message,
    member_info_json: JSON.stringify({
      member_info: {
        member_id: memberId,
        account_id: account?.account_id ?? '0',
        member_mobile: member.mobile,
        account_phone: account?.account_phone ?? '',
        is_new_message,
      },
    }),
  };
}

/** Text of a balance and the like. */
export const balanceOf = (member: Member) => yuan(member.balance);
