import {Linking} from 'react-native';
import {ask} from '../api/ask';
import {ToNewDeposit} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {PushToPage} from '../navigation';
import {isOn} from '../util';
import {PushToNewZinquo, pagesPay_deposit_index} from '../webProjects';
import {askMember} from './appDialog';

const paymentApps = [
  {in: 'alipay', scheme: 'alipays://', missing: '请先安装支付宝App'},
  {in: 'wxpay', scheme: 'weixin://', missing: '请先安装微信App'},
];
/**
 * Whether a method of payment can be used on this phone; says so when its app is missing. A phone that does not answer may
 * well have it.
 */
export async function isInstallPayWay(
  paymentCode: string | null | undefined,
  done?: (installed: boolean) => void,
): Promise<boolean> {
  const app = paymentApps.find(({in: part}) => paymentCode?.includes(part));
  const installed = !app || (await Linking.canOpenURL(app.scheme).catch(() => true));
  if (!installed) toast(app.missing);
  done?.(installed);
  return installed;
}

/** What a server answers for a payment app: it stands in `payinfo`, or is the whole answer. */
export type AppPayment = string | {payinfo?: string; [field: string]: unknown};
/** The same as the text that the phone hands over. */
export function payinfoIn(data: AppPayment = ''): string {
  if (typeof data === 'string') return data;
  return data.payinfo ?? (Object.keys(data).length ? JSON.stringify(data) : '');
}

/** What is known of a payment: `paid` is missing while nobody tells; `msg` has the words of a server that refused to. */
export interface PayFound {
  paid?: boolean;
  msg?: string;
}
const UNKNOWN = '支付结果查询失败';
export async function isPaid(id: string): Promise<PayFound> {
  const {ok, data, msg, silent} = await ask('pay_check_pay', {id});
  return ok ? {paid: isOn(data?.is_pay)} : {msg: silent ? '' : msg || UNKNOWN};
}
/** Says why nobody knows whether a payment went through. */
export const tellUnknown = ({msg}: PayFound = {}) => toast(msg || UNKNOWN);
/** Calls back only with an answer. Screens with payments of their own use `Payment`, which settles each once. */
export async function queryPayResult(
  id: string | number | null | undefined,
  done: (paid: boolean) => void,
): Promise<void> {
  if (!id) return;
  const found = await isPaid(String(id));
  if (found.paid === undefined) tellUnknown(found);
  else done(found.paid);
}

export const resetPayPassword = () => NativeApi.resetPayPassword();

/** Whether the member has a pay password; a visitor is asked to log in first. */
export const hasPayPassword = () =>
  new Promise<boolean | undefined>(resolve =>
    NativeApi.getLoginfo((loggedIn, info) =>
      resolve(loggedIn ? isOn((info as {payment_password?: string} | null)?.payment_password) : undefined),
    ),
  );

/** Tells a member without a pay password to set one. */
export async function showNoPayPassDialog(): Promise<void> {
  if (await askMember({text: '请先设置支付密码', ok: '去设置'})) resetPayPassword();
}

/** Counts a payment; nobody waits for it. */
export const pay_collection = () => NativeApi.baiduMobUtil('pay_order', '支付');

/** The deposit page; it calls `callback` when it reports back. `isSupplier` '1': a supplier's deposit. */
export function PushToDeposit(callback: (() => void) | null = null, isSupplier = '0'): void {
  const params = {isSupplier, callback: callback ?? undefined};
  if (ToNewDeposit)
    void PushToNewZinquo({goPath: `${pagesPay_deposit_index}?isSupplier=${isSupplier}`, callback: params.callback});
  else PushToPage('V2DepositPage', params);
}
