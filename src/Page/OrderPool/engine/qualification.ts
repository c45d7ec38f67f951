import {ISDEBUG, ZqUserCenterData} from '../../../globals';
import {
  app_flower_design_delivery_protocol_url,
  app_flower_design_delivery_protocol_url_debug,
} from '../../../host/settings';
import type {LoginInfo} from '../../../model/login';
import {AuthType, hasDone} from '../../../model/qualification';
import {PushToPage} from '../../../navigation';
import {isOff, isOn} from '../../../util';
import {PushToWebPage} from '../../../webProjects';
import type {PoolOrder, PoolStoreInfo} from '../records';

const {Store, IDCard, License, Honest} = AuthType;

/** What a shop may be asked to do before it gets orders; the prompt reports the number. */
export const AuthKind = {
  doorPhoto: 1,
  realName: 2,
  licence: 3,
  deposit: 4,
  designAgreement: 5,
  tradingPoints: 7,
} as const;
export type AuthKind = (typeof AuthKind)[keyof typeof AuthKind];

/** Arguments of the qualification prompt's `_show`. */
export type AuthPrompt = [
  kind: AuthKind,
  avatar: string,
  memberName: string,
  text: string,
  cancelText: string,
  okText: string,
  buttonText?: string,
];

/**
 * The first thing that keeps a shop from taking or pricing an order of the pool; null when nothing does. Of what the
 * platform has not told, it decides by itself.
 */
export function gapForGrab(order: PoolOrder): 'newShop' | AuthKind | null {
  if (isOn(order.is_new_user)) return 'newShop';
  const papers = gapInPapers(order);
  if (papers) return papers;
  if (hasDone(order, Honest) === false) return AuthKind.deposit;
  // What a profile lacks, once it was filled in, is its door photo.
  return hasDone(order, Store) === false ? AuthKind.doorPhoto : null;
}

/** What the shop has to prove next before it sees prices. */
export const gapInPrices = (order?: PoolStoreInfo | null) =>
  ([License, IDCard] as const).find(step => hasDone(order, step) === false);
/** Papers that the platform says are missing, before an order that was assigned to the shop. */
export function gapInPapers(order?: PoolStoreInfo | null): AuthKind | null {
  if (hasDone(order, IDCard) === false) return AuthKind.realName;
  return hasDone(order, License) === false ? AuthKind.licence : null;
}
/** The same for an order that was assigned to the shop; 'limited' when the platform gives a reason of its own. */
export function gapForAssigned(order: PoolOrder): 'limited' | AuthKind | null {
  const papers = gapInPapers(order);
  if (papers) return papers;
  if (!isOn(order.store_label_status)) return AuthKind.doorPhoto;
  return order.no_accept_txt ? 'limited' : null;
}

const FARTHEST = 30;
/** What is special about an order that this shop may not take, whatever its papers; null for any other. */
export function obstacleFor(order: PoolOrder): 'selectedOnly' | 'directSale' | 'crossCity' | null {
  if (isOn(order.is_order_good) && !isOn(order.is_store_good)) return 'selectedOnly';
  if (order.order_source_str?.includes('Corvane直卖') && isOff(ZqUserCenterData.is_join_cv)) return 'directSale';
  const elsewhere = isOn(order.is_other_city) || isOn(order.order_is_other_province);
  return elsewhere && Number(order.distance) > FARTHEST ? 'crossCity' : null;
}

/** What the prompt of a kind says to this shop. */
export function authPrompt(kind: AuthKind, order: PoolOrder, login: LoginInfo | null): AuthPrompt {
  const [avatar, name] = [login?.avatar ?? '', login?.member_name ?? ''];
  switch (kind) {
    case AuthKind.doorPhoto: {
      const text =
        String(order.store_label_status) === '2'
          ? '系统检测到您的门头照不合规，已关闭您的接单权限，请重新上传门头信息。'
          : '系统检测到您未上传门头信息，已关闭您的接单权限，请立即上传门头信息。';
      return [kind, '', '请及时上传门头信息', text, '稍后再说', '立即上传'];
    }
    case AuthKind.licence: {
      const text = order.year_money_msg ?? '';
      return isOn(order.is_qiangzhi)
        ? [kind, avatar, name, text, '', '', order.year_money_button || '立即完善']
        : [kind, avatar, name, text, '稍后完善', '立即完善'];
    }
    case AuthKind.deposit:
      return [
        kind,
        avatar,
        name,
        '为了让鲜花经销商放心指派大量订单给您，同时保障交易双方利益，当您的累计订单量≥10单或交易总额≥500元时，需缴纳最低1000元保证金。',
        '关闭',
        '前往缴纳',
      ];
    default:
      return [kind, avatar, name, '您暂未完成实名认证，完成认证后，即可使用接单/涨价功能。', '再想想', '立即前往'];
  }
}

/** Opens the screen where the shop can make good what it lacks; `callback` runs when that screen reports back. */
export function openQualification(kind: number, callback: () => void): void {
  if (kind === AuthKind.doorPhoto) PushToPage('OpenShopPage', {callback});
  else if (kind === AuthKind.realName) PushToPage('V1AuthenticationPage', {callback});
  else if (kind === AuthKind.licence) PushToPage('V1AuthenticationPage', {status_type: 1, callback});
  else if (kind === AuthKind.deposit) PushToPage('V2DepositRechargePage', {callback});
  else if (kind === AuthKind.designAgreement)
    PushToWebPage({
      url: ISDEBUG ? app_flower_design_delivery_protocol_url_debug : app_flower_design_delivery_protocol_url,
      callback,
    });
  else if (kind === AuthKind.tradingPoints) PushToPage('TradingPoints', {callback});
}
