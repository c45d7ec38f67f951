import {emit} from '../../host/events';
import type {ItemAction, MapReceiveOrderItem, OrderPageType} from './codes';
import type {PoolOrder, PoolStoreInfo, PromptConfig} from './records';

/** A row's button was pressed: {`item`, `action`}. */
export const EventName_WaitOrderList_ItemAction = 'EventName_WaitOrderList_ItemAction';
/** A list has learned the shop's standing: {`type`, `store`, `member_prompt_config`}. */
export const EventName_WaitOrderList_StoreInfo = 'EventName_WaitOrderList_StoreInfo';
/** A list shall load anew: {`type`, `hideNetHud`}. */
export const EventName_WaitOrderList_Refresh = 'EventName_WaitOrderList_Refresh';
/** The filter was changed in a pool that lies over the main one: {`type`: 'sort' or 'city'}. */
export const EventName_UpdateWaitReceiveFilterListener = 'EventName_UpdateWaitReceiveFilterListener';
/** The order whose detail is open has changed. */
export const EventName_OrderDetail_Refresh = 'EventName_OrderDetail_Refresh';

export interface ItemActionEvent {
  item: PoolOrder;
  action: ItemAction;
}
export interface StoreInfoEvent {
  type: OrderPageType;
  store: PoolStoreInfo;
  member_prompt_config: PromptConfig;
}
export interface RefreshEvent {
  type: OrderPageType | typeof MapReceiveOrderItem;
  /** Whether the indicator stays away while it loads. */
  hideNetHud?: boolean;
}

/** Lets the lists of one kind load anew, wherever they are mounted. */
export const refreshPool = (type: RefreshEvent['type'], hideNetHud = true) =>
  emit(EventName_WaitOrderList_Refresh, {type, hideNetHud} satisfies RefreshEvent);
