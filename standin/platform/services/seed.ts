import type {ServiceRecords} from './records';

/** The new shop has not used the mall yet. */
export const seedServices = (): ServiceRecords => ({
  welcome_coupons: [
    {coupon_id: '6001', member_id: '10009', face_value: '20.00', threshold: '99', effective_days: '7', claimed_at: 0},
  ],
});
