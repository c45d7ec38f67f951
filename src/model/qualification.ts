import {isOn, keyValueNotNull, type Row, recordIn} from '../util';
import type {SupplierRecord} from './home';
import type {UserType} from './userType';

/** What the platform wants to know before a member may take orders, quote or sell. */
export const AuthType = {Store: 1, IDCard: 2, License: 3, Honest: 4, SupplierName: 5} as const;
export type AuthType = (typeof AuthType)[keyof typeof AuthType];

/** What a shop does before it may take orders, in this order. All of it is needed. */
const {Store, IDCard, License, Honest, SupplierName} = AuthType;
export const shopSteps = [Store, IDCard, License, Honest] as const;
export type ShopStep = (typeof shopSteps)[number];

/** The fields in which the platform's records tell of each step, with the value that says that it is done. */
const told: Record<ShopStep, Record<string, string>> = {
  // The photo of the shop's door belongs to its profile, so `is_shop_identification` counts here.
  [Store]: {is_complete: '1', is_shop_identification: '1', info_percent: '100%', store: '1'},
  [IDCard]: {is_card: '1', is_sfrz: '1', name_auth: '1'},
  [License]: {is_business: '1', year_money_status: '0', store_auth: '1'},
  [Honest]: {is_security: '1', is_honest: '1', honest: '1'},
};
/**
 * Whether a member has done a step, by any record of the platform that tells of it: its own, the pool's, those of the
 * programmes. Undefined: this record does not say, which is no "no".
 */
export function hasDone(record: object | null | undefined, step: ShopStep): boolean | undefined {
  const known = recordIn(record as Row);
  const name = Object.keys(told[step]).find(field => String(known[field] ?? ''));
  return name === undefined ? undefined : String(known[name]) === told[step][name];
}
/** What a shop still lacks before it may take orders, the next step first; [] when it may, undefined while nobody knows. */
export const openSteps = (record: object | null | undefined): ShopStep[] | undefined =>
  shopSteps.some(step => hasDone(record, step) !== undefined)
    ? shopSteps.filter(step => !hasDone(record, step))
    : undefined;
/** What a member is asked to do, step by step. */
export const demands: Record<AuthType, string> = {
  [Store]: '请完善店铺资料',
  [IDCard]: '请完成实名认证',
  [License]: '请完成营业执照认证',
  [Honest]: '请完成缴纳保证金',
  [SupplierName]: '请设置批发商店铺名',
};
/** What a member is asked to do first, when one of these steps is missing; '' when none is. */
export function demandBefore(record: object | null | undefined, needs: ShopStep[]): string {
  const missing = needs.find(step => hasDone(record, step) === false);
  return missing ? demands[missing] : '';
}
/** The short names of steps, for a sentence. */
export const stepNames = (steps: ShopStep[]): string =>
  steps
    .map(step => ({[Store]: '店铺资料', [IDCard]: '实名认证', [License]: '营业执照认证', [Honest]: '保证金'})[step])
    .join('、');

/** Yuan that a shop pays as its first deposit. After its first orders it owes what its credit asks for. */
export const FIRST_DEPOSIT = 99;
/** What this member pays: a new shop's gift takes a half off. */
export const firstDeposit = ({min_bond}: Row): number => Number(min_bond) || FIRST_DEPOSIT;
/** The member has never paid a deposit, as far as that is known. */
export const isNewToDeposit = (centre: Row): boolean =>
  keyValueNotNull(centre) && !(Number(centre.one_security_time) > 0);
/** What the verification of a licence opens with: why the last one was turned down, if it was. */
export function licenceParams(centre: Row) {
  const {status, remark} = recordIn(centre.business_certdata as {status?: string | number; remark?: string});
  return {status_type: 1, auditFail: String(status) === '2', auditFailText: remark || ''};
}

export interface AuthStep {
  type: AuthType;
  title: string;
  /** What it opens up, for a receiving shop and for a wholesaler. */
  desc: string;
  supplierDesc: string;
  touchText: string;
  isAuth: boolean;
}

export const supplierId = ({supplier_info}: SupplierRecord = {}): number => Number(supplier_info?.supplier_id) || 0;

/** The steps of a user type with how far the member has come: those that are done first. */
export function authSteps(userType: UserType, centre: Row, supplier: SupplierRecord): AuthStep[] {
  const isSupplier = userType === 'SUPPLIER';
  const step = (
    type: AuthType,
    title: string,
    touchText: string,
    isAuth: boolean,
    desc = '',
    supplierDesc = '',
  ): AuthStep => ({type, title, touchText, isAuth, desc, supplierDesc});
  const store = step(Store, '店铺资料', '去完善', !!hasDone(centre, Store), '完善店铺资料，解锁接单功能');
  const card = step(
    IDCard,
    '实名认证',
    '去认证',
    !!hasDone(centre, IDCard),
    '完成实名认证，解锁更多交易功能',
    '上传身份信息，完成实名认证',
  );
  const licence = step(License, '营业执照', '去认证', !!hasDone(centre, License), '完成营业执照认证，解锁更多订单');
  const deposit = step(
    Honest,
    '缴纳保证金',
    '去缴纳',
    isSupplier ? keyValueNotNull(centre) && !isOn(centre.need_pay_deposit) : !!hasDone(centre, Honest),
    '缴纳保证金，解锁更多订单',
    '缴纳保证金，解锁成为批发商',
  );
  const name = step(
    SupplierName,
    '开通店铺',
    '开通店铺',
    supplierId(supplier) > 0,
    '',
    '设置店铺名、选择经营模式后即开通',
  );
  const lists: Partial<Record<UserType, AuthStep[]>> = {
    RECEIVE: [store, card, licence, deposit],
    SUPPLIER: [card, deposit, name],
    RELEASE: [card],
  };
  const steps = lists[userType] ?? [];
  return [...steps.filter(({isAuth}) => isAuth), ...steps.filter(({isAuth}) => !isAuth)];
}
/** A member that may sell flower material; undefined while its records have not come. */
export const isWholesaler = (centre: Row, supplier: SupplierRecord): boolean | undefined =>
  keyValueNotNull(centre) && keyValueNotNull(supplier)
    ? authSteps('SUPPLIER', centre, supplier).every(({isAuth}) => isAuth)
    : undefined;
