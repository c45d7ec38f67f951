// What stands around a shop's orders, released or received alike.

export {OrderListEmptyView, OrderListEnd} from './OrderListEmptyView';
export {OrderListFrame} from './OrderListFrame';
export {OrderModifyEntryIcon} from './OrderModifyEntryIcon';
export {OrderSearchField} from './OrderSearchField';
export type {OrderGroupTab} from './OrderStatusTabBar';
export {type OrderSubStateChip, OrderSubStateChips} from './OrderSubStateChips';
