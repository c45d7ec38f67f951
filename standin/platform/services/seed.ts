import type {ServiceRecords} from './records';

/** The mall welcomes a shop that has yet to buy, and one that can do so at once. */
export const seedServices = (): ServiceRecords => ({
  welcome_coupons: [
    ['6001', '10009'],
    ['6002', '10001'],
  ].map(([coupon_id = '', member_id = '']) => ({
    ...{coupon_id, member_id, claimed_at: 0},
    ...{face_value: '20.00', threshold: '99', effective_days: '7'},
  })),
});
