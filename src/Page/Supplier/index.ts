// What other areas use of the suppliers'.

export type {HcscNewUserCoupon} from './HcscCouponCard';
export {HcscCouponModal} from './HcscCouponModal';
