import {isOn, type Row} from '../util';
import type {SupplierRecord} from './home';
import type {UserType} from './userType';

/** What the platform wants to know before a member may take orders, quote or sell. */
export const AuthType = {Store: 1, IDCard: 2, License: 3, Honest: 4, SupplierName: 5} as const;
export type AuthType = (typeof AuthType)[keyof typeof AuthType];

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
  const {Store, IDCard, License, Honest, SupplierName} = AuthType;
  const store = step(Store, '店铺资料', '去完善', isOn(centre.is_complete), '完善店铺资料，解锁接单功能');
  const card = step(
    IDCard,
    '实名认证',
    '去认证',
    isOn(centre.is_card),
    '完成实名认证，解锁更多交易功能',
    '上传身份信息，完成实名认证',
  );
  const licence = step(License, '营业执照', '去认证', isOn(centre.is_business), '完成营业执照认证，解锁更多订单');
  const deposit = step(
    Honest,
    '缴纳保证金',
    '去缴纳',
    isSupplier ? !isOn(centre.need_pay_deposit) : isOn(centre.is_security),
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
/** A member that may sell flower material. */
export const isWholesaler = (centre: Row, supplier: SupplierRecord): boolean =>
  authSteps('SUPPLIER', centre, supplier).every(({isAuth}) => isAuth);
