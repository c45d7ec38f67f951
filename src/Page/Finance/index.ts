// What other areas use of the money area.
export {askFinance} from './finance';
export {BalancePromptModal} from './pay/BalancePromptModal';
export {PayMethodRow} from './pay/PayMethodRow';
export {PayToolSheet} from './pay/PayToolSheet';
export {PrinterPayModal} from './pay/PrinterPayModal';
export * from './pay/payment';
export {TextNoticeModal} from './pay/TextNoticeModal';
