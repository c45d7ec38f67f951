// How the app takes money.
export {BalancePromptModal} from './BalancePromptModal';
export {balanceMoves, DEPOSIT} from './balanceMoves';
export * from './methods';
export {PayMethodRow} from './PayMethodRow';
export {type OpenPayment, Payment, type PayState, type Pays} from './Payment';
export {PayPasswordModal} from './PayPasswordModal';
export {type PayEnd, PaySheet} from './PaySheet';
export {type PayResult, PayToolSheet} from './PayToolSheet';
export {TextNoticeModal} from './TextNoticeModal';
