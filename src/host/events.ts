import {DeviceEventEmitter, NativeEventEmitter, NativeModules} from 'react-native';
import {isIOS} from '../style/sizes';

/** The app's one event emitter; the host's own events arrive on it too. */
export const emit = (name: string, ...payload: unknown[]): void => {
  DeviceEventEmitter.emit(name, ...payload);
};
// biome-ignore lint/suspicious/noExplicitAny: a listener states the payload that its event carries
export type Listener = (...payload: any[]) => void;
export function addListener(name: string, handler: Listener): {remove(): void} {
  // There the host tells only what it was asked to tell.
  const asks = isIOS() && fromHost.has(name) && NativeModules.ZinquoEvents;
  return (asks ? new NativeEventEmitter(asks) : DeviceEventEmitter).addListener(name, handler);
}

// From the host
export const EventName_LoginSuccess = 'EventName_LoginSuccess';
export const EventName_LoginOut = 'EventName_LoginOut';
export const EventName_LoginStatusChanged = 'EventName_LoginStatusChanged';
export const EventName_ZqApp_Become_Active = 'EventName_ZqApp_Become_Active';
/** Heard by the root alone; screens listen to `EventName_OnResumeListener`. */
export const EventName_OnResume = 'onResume';
export const EventName_AppPermissionDisableListener = 'EventName_AppPermissionDisableListener';
export const EventName_Login_MainOrSubAccount = 'EventName_Login_MainOrSubAccount';
export const EventName_NKStore_NewIMMessage = 'EventName_NKStore_NewIMMessage';
export const EventName_PushRefreshOrderListListener = 'EventName_PushRefreshOrderListListener';
export const EventName_PushToWaitReceiveOrderListener = 'EventName_PushToWaitReceiveOrderListener';
export const EventName_LocationListener = 'EventName_LocationListener';
export const EventName_LocationResultListener = 'EventName_LocationResultListener';
export const EventName_MessageCountListener = 'EventName_MessageCountListener';
export const EventName_AppReviewVersionListener = 'EventName_AppReviewVersionListener';
export const EventName_APP_PUSH = 'EventName_APP_PUSH';
export const EventName_ReceivePush = 'EventName_ReceivePush';
export const EventName_PoiSearchListener = 'EventName_PoiSearchListener';
export const EventName_BlackUserNotifiaction = 'EventName_BlackUserNotifiaction';
export const EventName_DownLoadFileProgressListener = 'EventName_DownLoadFileProgressListener';
export const EventName_CompleteDownLoadFileListener = 'EventName_CompleteDownLoadFileListener';
export const EventName_OnActivityResult = 'onActivityResult';
export const EventName_ForgetPassword = 'forgetPassword';

const fromHost = new Set<string>([
  EventName_LoginSuccess,
  EventName_LoginOut,
  EventName_LoginStatusChanged,
  EventName_ZqApp_Become_Active,
  EventName_OnResume,
  EventName_AppPermissionDisableListener,
  EventName_Login_MainOrSubAccount,
  EventName_NKStore_NewIMMessage,
  EventName_PushRefreshOrderListListener,
  EventName_PushToWaitReceiveOrderListener,
  EventName_LocationListener,
  EventName_LocationResultListener,
  EventName_MessageCountListener,
  EventName_AppReviewVersionListener,
  EventName_APP_PUSH,
  EventName_ReceivePush,
  EventName_PoiSearchListener,
  EventName_BlackUserNotifiaction,
  EventName_DownLoadFileProgressListener,
  EventName_CompleteDownLoadFileListener,
  EventName_OnActivityResult,
  EventName_ForgetPassword,
]);

// From the shell
export const EventName_LoginStatusListener = 'EventName_LoginStatusListener';
export const EventName_OnResumeListener = 'EventName_OnResumeListener';
/** The same account, with other facts in its record. */
export const EventName_LoginRecordChanged = 'EventName_LoginRecordChanged';
export const EventName_InAppPermissionDisableListener = 'EventName_InAppPermissionDisableListener';
export const Event_ToMainPage = 'Event_ToMainPage';
export const EventName_AppDataRefreshListener = 'EventName_AppDataRefreshListener';
export const EventName_MessageCountChanged = 'EventName_MessageCountChanged';
export const EventName_IsFollowWx = 'EventName_IsFollowWx';
export const EventName_ChangeHyIdentityListener = 'EventName_ChangeHyIdentityListener';
export const EventName_Reset_OrderTimeOutRemind = 'EventName_Reset_OrderTimeOutRemind';
export const EventName_CheckHcscCoupon = 'EventName_CheckHcscCoupon';
export const EventName_SaaSStore_ClearUnreadMessage = 'EventName_SaaSStore_ClearUnreadMessage';
export const Event_H5RefreshAppData = 'Event_H5RefreshAppData';
/** The micro-store's record was loaded. */
export const EventName_NKStore_RefreshData_MsgList = 'EventName_NKStore_RefreshData_MsgList';
export const Hc_EventName_ToGetShopCartCount = 'Hc_EventName_ToGetShopCartCount';
export const Hc_EventName_ShopCartCountChange = 'Hc_EventName_ShopCartCountChange';
export const EventName_HcChangeTabIndex = 'EventName_HcChangeTabIndex';
export const EventName_OPEN_NEW_USER_GUIDE = 'EventName_OPEN_NEW_USER_GUIDE';
export const EventName_NKCustomer_WebReload_Listener = 'EventName_NKCustomer_WebReload_Listener';

// Between screens
/** Names and ids of a chosen province, city and district. */
export const cityInfo = 'cityInfo';
export const EventName_MapPointSelectionListener = 'EventName_MapPointSelectionListener';
export const EventName_Hc_SameCity_LocalChange = 'EventName_Hc_SameCity_LocalChange';
export const EventName_HomePage_HideScreenModal = 'EventName_HomePage_HideScreenModal';
export const EventName_UserInfoEditListener = 'EventName_UserInfoEditListener';
export const EventName_Store_Complete_Auth = 'EventName_Store_Complete_Auth';
/** A post or its author changed on another screen. */
export const NewDelDynamic = 'NewDelDynamic';
/** The same as a function from a post to what it is now, for every screen that shows posts. */
export const EventName_PostsChanged = 'EventName_PostsChanged';
export const follow_succeed = 'follow_succeed';
export const dynamic_like_succeed = 'dynamic_like_succeed';
export const textdelitem = 'textdelitem';
/** Asks a member's page for its tab, and its answer. */
export const hsqTabIndex1 = 'hsqTabIndex1';
export const hsqTabIndex = 'hsqTabIndex';
export const EventName_DynamicDetailDelete = 'EventName_DynamicDetailDelete';
export const EventName_OrderList_Refresh = 'EventName_OrderList_Refresh';
export const EventName_OrderList_RefreshOrderCount = 'EventName_OrderList_RefreshOrderCount';
export const EventName_WaitOrderList_AssignNum_Refresh = 'EventName_WaitOrderList_AssignNum_Refresh';
export const EventName_WaitOrderList_AssignNum = 'EventName_WaitOrderList_AssignNum';
/** Photos of an order went to the review, or its delivery has begun; the order's id follows. */
export const order_receive_noti = 'order_receive_noti';
export const order_delivery_start = 'order_delivery_start';
/** A tab of the received orders, of the invoice management. */
export const EventName_ToReceiveStatusList = 'EventName_ToReceiveStatusList';
export const EventName_ToInvoiceStatusList = 'EventName_ToInvoiceStatusList';
export const Event_ToPageInvoicingInProgress = 'Event_ToPageInvoicingInProgress';
export const EventName_Store_Detail_Get_NK_Goods = 'EventName_Store_Detail_Get_NK_Goods';
/** A video that fills the screen pauses. */
export const EventName_CloseVideo = 'EventName_CloseVideo';
/** What keeps a member from closing the account is asked for again. */
export const reload_CanCellation_Page = 'reload_CanCellation_Page';

/** The member has changed something on the servers: what shows figures of it reads them again. */
export const EventName_MemberChangedSomething = 'EventName_MemberChangedSomething';
/** The platform has verified one more thing about the member or the shop: what was closed may be open now. */
export const EventName_PapersPassed = 'EventName_PapersPassed';
/** A renewed licence or a permit's owner was verified, or the member left that. */
export const certfcation = 'certfcation';

// Academy
export const Hy_EventName_ToMainPage = 'Hy_ToMainPage';
export const HY_NETWORK_WARM = 'hy_network_warm';
export const HY_TEACHER_HOME = 'hy_teacher_home';
export const HY_LESSONDETAIL_REPLY_CONTENT_SUCCESS = 'reply_content_success';
export const HY_GETUSERINFO_SUCCESS = 'hy_getUserInfo_success';
export const HY_ORG_AUTH_SUCCESS = 'hy_org_auth_success';
/** Somebody is followed now, or no longer: the member's id and which. */
export const EventName_AcademyFollow = 'EventName_AcademyFollow';
/** The member has begun a lesson of the academy, or watched it to its end. */
export const EventName_AcademyStudy = 'EventName_AcademyStudy';
