// What other areas use of the money area.
export {PayToolSheet} from './PayToolSheet';
export * from './payment';
export {TextNoticeModal} from './TextNoticeModal';
