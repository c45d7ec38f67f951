import {appEvent, emit} from '../../host/events';
import type {ItemAction, MapReceiveOrderItem, OrderPageType} from './codes';
import type {PoolOrder, PoolStoreInfo, PromptConfig} from './records';

/** A row's button was pressed. */
export const EventName_WaitOrderList_ItemAction = appEvent<[pressed: ItemActionEvent]>(
  'EventName_WaitOrderList_ItemAction',
);
/** A list has learned the shop's standing. */
export const EventName_WaitOrderList_StoreInfo = appEvent<[standing: StoreInfoEvent]>(
  'EventName_WaitOrderList_StoreInfo',
);
/** A list shall load anew. */
export const EventName_WaitOrderList_Refresh = appEvent<[list: RefreshEvent]>('EventName_WaitOrderList_Refresh');
/** What waits behind the tabs was counted. */
export const EventName_WaitOrderList_AssignNum = appEvent<[counts: PoolTabCounts]>('EventName_WaitOrderList_AssignNum');
/** The filter was changed in a pool that lies over the main one. */
export const EventName_UpdateWaitReceiveFilterListener = appEvent<[filter: {type: 'sort' | 'city'}]>(
  'EventName_UpdateWaitReceiveFilterListener',
);
/** The order whose detail is open has changed. */
export const EventName_OrderDetail_Refresh = appEvent('EventName_OrderDetail_Refresh');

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

export interface PoolTabCounts {
  risePrice_count?: string | number;
  point_count?: string | number;
}

/** Lets the lists of one kind load anew, wherever they are mounted. */
export const refreshPool = (type: RefreshEvent['type'], hideNetHud = true) =>
  emit(EventName_WaitOrderList_Refresh, {type, hideNetHud});
