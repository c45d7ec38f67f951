// What other areas use of the suppliers'.

export {HcscCouponModal} from './HcscCouponModal';
