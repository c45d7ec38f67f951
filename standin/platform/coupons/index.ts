import type {Subject} from '../subject';
import type {CouponRecords} from './records';
import {couponHandlers} from './requests';
import {seedCoupons} from './seed';

/** Cards, coupons and group-buy codes of members. */
export const coupons: Subject<CouponRecords> = {
  seed: seedCoupons,
  handlers: [couponHandlers],
};
