// What other areas use of the money area.
export {PayMethodRow} from './PayMethodRow';
export {PayToolSheet} from './PayToolSheet';
export * from './payment';
export {TextNoticeModal} from './TextNoticeModal';
