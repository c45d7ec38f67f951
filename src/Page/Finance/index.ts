// What other areas use of the money area.
export {PayMethodRow} from './pay/PayMethodRow';
export {PayToolSheet} from './pay/PayToolSheet';
export * from './pay/payment';
export {TextNoticeModal} from './pay/TextNoticeModal';
