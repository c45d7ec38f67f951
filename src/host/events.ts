import {DeviceEventEmitter, NativeEventEmitter} from 'react-native';
import type {JumpData, MainTabIndex} from '../model/jump';
import {isIOS} from '../style/sizes';
import type {Row} from '../util';
import type {HostPosition, OcrResult} from './HostApi';
import {HostEvents} from './HostModules';
import type {UpdateStep} from './hotUpdate';

/** The name of an event, with what it carries. */
export type AppEvent<Carried extends unknown[] = []> = string & {readonly carries: (...carried: Carried) => void};
/** Names an event, once: `appEvent<[order_id: string]>('order_delivery_start')`. Those of one area stand in its own `events.ts`. */
export const appEvent = <Carried extends unknown[] = []>(name: string): AppEvent<Carried> => name as AppEvent<Carried>;
const fromHost = new Set<string>();
const hostEvent = <Carried extends unknown[] = []>(name: string): AppEvent<Carried> => {
  fromHost.add(name);
  return appEvent(name);
};

export type AnyEvent = AppEvent<never[]>;
export type CarriedBy<E extends AnyEvent> = Parameters<E['carries']>;
export type Listener<E extends AnyEvent> = (...carried: CarriedBy<E>) => void;

/** The app's one event emitter; the host's own events arrive on it too. */
export const emit = <E extends AnyEvent>(event: E, ...carried: CarriedBy<E>): void => {
  DeviceEventEmitter.emit(event, ...carried);
};
export function addListener<E extends AnyEvent>(event: E, handler: Listener<E>): {remove(): void} {
  // On iOS the host sends only the events that somebody has asked it for.
  const asks = isIOS() && fromHost.has(event);
  const emitter = asks ? new NativeEventEmitter(HostEvents) : DeviceEventEmitter;
  const hears = handler as (...carried: unknown[]) => void;
  // An event of the phone carries one value: this one a list of its two.
  const isList = (event as string) === EventName_LocationListener;
  return emitter.addListener(event, isList ? (...carried: unknown[]) => hears(...carried.flat()) : hears);
}

// From the host
export const EventName_LoginSuccess = hostEvent('EventName_LoginSuccess');
export const EventName_LoginOut = hostEvent('EventName_LoginOut');
/** Somebody has registered, and is logged in. */
export const EventName_OPEN_NEW_USER_GUIDE = hostEvent('EventName_OPEN_NEW_USER_GUIDE');
export const EventName_LoginStatusChanged = hostEvent<[login: {login: boolean}]>('EventName_LoginStatusChanged');
export const EventName_ZqApp_Become_Active = hostEvent('EventName_ZqApp_Become_Active');
/** Heard by the root alone; screens listen to `EventName_OnResumeListener`. */
export const EventName_OnResume = hostEvent('onResume');
export const EventName_AppPermissionDisableListener = hostEvent<[warning: unknown]>(
  'EventName_AppPermissionDisableListener',
);
export const EventName_Login_MainOrSubAccount = hostEvent<[accounts: unknown]>('EventName_Login_MainOrSubAccount');
export const EventName_NKStore_NewIMMessage = hostEvent<[message: Row]>('EventName_NKStore_NewIMMessage');
export const EventName_PushRefreshOrderListListener = hostEvent('EventName_PushRefreshOrderListListener');
export const EventName_PushToWaitReceiveOrderListener = hostEvent('EventName_PushToWaitReceiveOrderListener');
export const EventName_LocationListener =
  hostEvent<[ok: boolean, position?: HostPosition]>('EventName_LocationListener');
export const EventName_LocationResultListener = hostEvent<[place: HostPosition]>('EventName_LocationResultListener');
export const EventName_MessageCountListener = hostEvent('EventName_MessageCountListener');
export const EventName_AppReviewVersionListener = hostEvent<[review: {is_view?: string}]>(
  'EventName_AppReviewVersionListener',
);
export const EventName_APP_PUSH = hostEvent<[jump: JumpData]>('EventName_APP_PUSH');
export const EventName_ReceivePush = hostEvent<[push?: {url?: string}]>('EventName_ReceivePush');
export const EventName_PoiSearchListener =
  hostEvent<[answer?: string | {item?: string}]>('EventName_PoiSearchListener');
export const EventName_BlackUserNotifiaction = hostEvent('EventName_BlackUserNotifiaction');
export const EventName_DownLoadFileProgressListener = hostEvent<[progress: {progress?: number | string}]>(
  'EventName_DownLoadFileProgressListener',
);
export const EventName_CompleteDownLoadFileListener = hostEvent<
  [download: {status?: boolean; list?: {fileName?: string; filePath?: string}[]}]
>('EventName_CompleteDownLoadFileListener');
export const EventName_OnActivityResult = hostEvent('onActivityResult');
export const EventName_ForgetPassword = hostEvent('forgetPassword');
export const EventName_UpdateStep = hostEvent<[step: UpdateStep]>('EventName_UpdateStep');
export const BaiDuOcrEmitter = appEvent<[result: OcrResult]>('BaiDuOcrEmitter');

// From the shell
export const EventName_LoginStatusListener = appEvent<[isLoggedIn: boolean]>('EventName_LoginStatusListener');
export const EventName_OnResumeListener = appEvent('EventName_OnResumeListener');
/** The same account, with other facts in its record. */
export const EventName_LoginRecordChanged = appEvent('EventName_LoginRecordChanged');
export const EventName_InAppPermissionDisableListener = appEvent('EventName_InAppPermissionDisableListener');
export const Event_ToMainPage = appEvent<[tab: MainTabIndex]>('Event_ToMainPage');
export const EventName_AppDataRefreshListener = appEvent<[tab: {index: number}]>('EventName_AppDataRefreshListener');
export const EventName_MessageCountChanged = appEvent('EventName_MessageCountChanged');
export const EventName_ChangeHyIdentityListener = appEvent('EventName_ChangeHyIdentityListener');
export const EventName_Reset_OrderTimeOutRemind = appEvent<[on: boolean]>('EventName_Reset_OrderTimeOutRemind');
export const EventName_CheckHcscCoupon = appEvent<[type: string]>('EventName_CheckHcscCoupon');
export const EventName_SaaSStore_ClearUnreadMessage = appEvent('EventName_SaaSStore_ClearUnreadMessage');
export const Event_H5RefreshAppData = appEvent<[message: string]>('Event_H5RefreshAppData');
export const Hc_EventName_ToGetShopCartCount = appEvent('Hc_EventName_ToGetShopCartCount');
export const EventName_NKCustomer_WebReload_Listener = appEvent<[page: {url?: string}]>(
  'EventName_NKCustomer_WebReload_Listener',
);

// Between screens
/** Names and ids of a chosen province, city and district. */
export const cityInfo =
  appEvent<[province: string, city: string, area: string, provinceId: string, cityId: string, areaId: string]>(
    'cityInfo',
  );
export const EventName_MapPointSelectionListener = appEvent<[place: Row]>('EventName_MapPointSelectionListener');
export const EventName_Hc_SameCity_LocalChange = appEvent<[place?: Row]>('EventName_Hc_SameCity_LocalChange');
export const EventName_UserInfoEditListener = appEvent<[change: Row]>('EventName_UserInfoEditListener');
export const EventName_Store_Complete_Auth = appEvent('EventName_Store_Complete_Auth');
/** The trading score is asked for again. */
export const refreshcart = appEvent<[event?: {isfresh?: unknown}]>('refreshcart');
export const textdelitem = appEvent('textdelitem');
export const EventName_DynamicDetailDelete = appEvent<[post: {theme_id?: string | number}]>(
  'EventName_DynamicDetailDelete',
);
export const EventName_OrderList_Refresh =
  appEvent<[order: {order_id?: string; group?: string}]>('EventName_OrderList_Refresh');
export const EventName_OrderList_RefreshOrderCount = appEvent('EventName_OrderList_RefreshOrderCount');
export const EventName_WaitOrderList_AssignNum_Refresh = appEvent('EventName_WaitOrderList_AssignNum_Refresh');
/** A shop has begun to deliver an order. */
export const order_delivery_start = appEvent<[order_id: string]>('order_delivery_start');
/** A tab of the received orders, of the invoice management. */
export const EventName_ToReceiveStatusList = appEvent<[tab: number]>('EventName_ToReceiveStatusList');
export const EventName_ToInvoiceStatusList = appEvent<[tab: number]>('EventName_ToInvoiceStatusList');
export const Event_ToPageInvoicingInProgress = appEvent('Event_ToPageInvoicingInProgress');
/** A video that fills the screen pauses. */
export const EventName_CloseVideo = appEvent('EventName_CloseVideo');
/** What keeps a member from closing the account is asked for again. */
export const reload_CanCellation_Page = appEvent('reload_CanCellation_Page');

/** The member has changed something on the servers: what shows figures of it reads them again. */
export const EventName_MemberChangedSomething = appEvent('EventName_MemberChangedSomething');
/** A payment that another app had went through after its screen was left: open records may look different now. */
export const EventName_PaidLate = appEvent('EventName_PaidLate');
/** The platform has verified one more thing about the member or the shop: what was closed may be open now. */
export const EventName_PapersPassed = appEvent('EventName_PapersPassed');

// No screen listens to these events: they are for the host, and for later screens
/** A post of a member's page is liked now, or no longer. */
export const dynamic_like_succeed = appEvent<[is_praise: number]>('dynamic_like_succeed');
/** The author of a post is followed now (`type` 1), or no longer (0). */
export const follow_succeed = appEvent<[author: {member_id?: string; type: number}]>('follow_succeed');
/** Asked with 1, a member's page in the feed tells its tab; asked with anything else, -1. */
export const hsqTabIndex1 = appEvent<[asked: number]>('hsqTabIndex1');
export const hsqTabIndex = appEvent<[tab: number]>('hsqTabIndex');
/** The member has left the papers of a food permit, or an update of papers. */
export const certfcation = appEvent('certfcation');
/** Photos of finished flowers are on their way to the review. */
export const order_receive_noti = appEvent<[order_id: string, what: 'order_upload']>('order_receive_noti');
/** Which invoices the shop looks at. */
export const Event_ReceiveInvoiceState = appEvent<[state: string]>('Event_ReceiveInvoiceState');
/** The member has begun to drag the home. */
export const EventName_HomePage_HideScreenModal = appEvent('EventName_HomePage_HideScreenModal');
/** The releaser chooses a shop for an order, or pays for one. */
export const EventName_OrderList_SelectStore = appEvent<[chosen: {order: object}]>('EventName_OrderList_SelectStore');
export const EventName_OrderList_addPricePay = appEvent<
  [payment: {order: object; payType: string; addPrice?: string | number}]
>('EventName_OrderList_addPricePay');
/** The page of a shop with a micro-store has its record. */
export const EventName_Store_Detail_Get_NK_Goods = appEvent<[shop: object]>('EventName_Store_Detail_Get_NK_Goods');

// Academy
export const Hy_EventName_ToMainPage = appEvent<[tab: {index: number}]>('Hy_ToMainPage');
export const HY_TEACHER_HOME = appEvent('hy_teacher_home');
export const HY_GETUSERINFO_SUCCESS = appEvent('hy_getUserInfo_success');
/** Somebody is followed now, or no longer: the member's id and which. */
export const EventName_AcademyFollow = appEvent<[member_id: string, on: boolean]>('EventName_AcademyFollow');
/** The member has begun a lesson of the academy, or watched it to its end. */
export const EventName_AcademyStudy = appEvent('EventName_AcademyStudy');
