// What the order pool offers to other areas; everything else here is its own.

export {OrderPageType, OrderReceiveType} from './codes';
/** An order's detail in its pieces, for newcomers to practise on. */
export {DealerStatistics} from './detail/DealerStatistics';
export {OrderDetailNavBar} from './detail/OrderDetailNavBar';
export type {DetailOrder} from './detail/order';
/** The distance between the shop and an order, measured once and remembered. */
export {distanceKey, measureDistance} from './distance';
/** The server's prompt after an order was taken. */
export {dismissedServerPrompt, followedServerPrompt, isServerPromptDue} from './engine/prompts';
/** What a shop lacks before it may accept an assigned order, the prompt for it, and the way to make it good. */
export {authPrompt, gapForAssigned, gapInPapers, openQualification} from './engine/qualification';
export {EventName_WaitOrderList_Refresh, refreshPool} from './events';
export {CenterToastBox} from './filter/CenterToastBox';
export {AuthPromptModal} from './modals/AuthPromptModal';
export {GrabOrderAnimation} from './modals/GrabOrderAnimation';
export {ReceiveConfirmModal} from './modals/ReceiveConfirmModal';
export {RefuseReasonModal} from './modals/RefuseReasonModal';
export {SwitchCityModal} from './modals/SwitchCityModal';
export {PoolOrderCountdown} from './PoolOrderCountdown';
export {DeductionCountdown} from './rebate/DeductionCountdown';
export type {AcceptCheckResult, PoolOrder, PromptConfig, ReceiveRebateParams} from './records';
export {GrabSuccessModal} from './subsidy/practice/GrabSuccessModal';
export {OrderExpiryCountdown} from './subsidy/practice/OrderExpiryCountdown';
export {QuoteTimeSheet} from './subsidy/practice/QuoteTimeSheet';
export {TimedGrabAnimation} from './subsidy/practice/TimedGrabAnimation';
