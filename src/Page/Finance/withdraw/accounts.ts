import {ask} from '../../../api/ask';
import {imageUrl} from '../../../host/images';
import {isOn, maskMobile, testEmail, testMobile} from '../../../util';

/** Where a member's money can go: a bank card or the Alipay account. */
export interface WithdrawAccount {
  id: string;
  /** "支付宝" for the Alipay account. */
  bank_name: string;
  bank_no: string;
  bank_user: string;
  isdefault?: string;
}
export const BankType = {Person: '1', Company: '2'} as const;
export type BankType = (typeof BankType)[keyof typeof BankType];

/** Where the money goes. */
export const Way = {bank: 0, alipay: 1} as const;
export type Way = (typeof Way)[keyof typeof Way];

export const ALIPAY = '支付宝';
export const isAlipay = ({bank_name}: {bank_name: string}) => bank_name === ALIPAY;
/** Only the first Alipay account counts. */
export const alipayOf = (accounts: WithdrawAccount[]) => accounts.find(isAlipay) ?? null;
export const cardsOf = (accounts: WithdrawAccount[]) => accounts.filter(account => !isAlipay(account));
/** The card that money goes to unless another one is chosen. */
export const defaultCard = (accounts: WithdrawAccount[]) =>
  cardsOf(accounts).find(({isdefault}) => isOn(isdefault)) ?? cardsOf(accounts)[0] ?? null;

export const alipayPicture = {uri: imageUrl('zq_financialWithdraw/withdraw_icon_paypal_md.png')};
/** The names of the two pictures that each bank has. */
const signs: Record<string, [name: string, short: string]> = {
  中国工商银行: ['gongshang', 'gs'],
  中国农业银行: ['nongye', 'ny'],
  中国银行: ['zhongguo', 'zg'],
  中国建设银行: ['jianshe', 'js'],
  招商银行: ['zhaoshang', 'zs'],
  交通银行: ['jiaotong', 'jt'],
  中国民生银行: ['minsheng', 'ms'],
  兴业银行: ['xingye', 'xy'],
  中国光大银行: ['guangda', 'gd'],
};
export const bankNames = Object.keys(signs);
const signOf = (bank: string, at: 0 | 1) => (Object.hasOwn(signs, bank) ? signs[bank]![at] : 'default');
export const bankSign = (bank: string) => ({uri: imageUrl(`bank_${signOf(bank, 0)}.png`)});
export const _formatBankIcons = (bank: string) => imageUrl(`zq_financialWithdraw/bank_${signOf(bank, 1)}.png`);

export const askAccounts = () => ask('bank/index');
/** The member's verified name, which all accounts must bear; '' for none, undefined when nobody answers. */
export const askVerifiedName = async (): Promise<string | undefined> => {
  const {ok, data} = await ask('store_certification/index');
  return ok ? (data?.info_1?.realname ?? '') : undefined;
};
export const NAME_UNKNOWN = '实名信息获取失败，请稍后再试';

type AccountNumber = string | number | undefined;
/** What tells one card of a bank from another. */
export const lastDigits = (number: AccountNumber) => String(number ?? '').slice(-4);
/** "6222 **** **** 0001" */
export const maskedCard = (number: AccountNumber) =>
  `${String(number ?? '').slice(0, 4)} **** **** ${lastDigits(number)}`;

/** An Alipay account, an e-mail address or a phone number, as it may be shown. */
export function maskedAlipay(number: AccountNumber): string {
  const account = String(number ?? '');
  if (testMobile(account)) return maskMobile(account);
  if (!testEmail(account)) return account;
  const [name = '', host] = account.split('@');
  return `${name.length > 3 ? name[0] + '*'.repeat(name.length - 3) : `${name}*`}@${host}`;
}
