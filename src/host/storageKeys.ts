// Names under which the app keeps things on the phone. The texts are fixed: phones in use hold records under them.
export const HomeJumpAdv_CacheKey = 'HomeJumpAdvCache';
export const HomeLocation_CacheKey = 'HomeLocationCache';
export const AbsentReminderStoreOutTimeModal = 'AbsentReminderStoreOutTimeModal';
export const FinancialChargeEye = 'FinancialChargeEye';
export const ShowNewUserCompleteGuideModal = 'ShowNewUserCompleteGuideModal';
export const show_evaluate = 'show_evaluate';
export const ShowStoreOutTimeModalTime = 'showStoreOutTimeModalTime';
export const Set_Member_Identity = 'set_member_identity';
export const WaitReceiveOrderRule_CacheKey = 'WaitReceiveOrderRuleCache';
export const WaitReceiveOrderType_CacheKey = 'WaitReceiveOrderType';
export const OrderReceiveNoviceGuide_CacheKey = 'OrderReceiveNewbieGuide';
export const WaitReceiveOrderSort_CacheKey = 'WaitReceiveOrderSort';
export const ReceiveOrder_Coordinates = 'ReceiveOrder_Coordinates';
export const OrderTimeOutRemind_TodayNotRemind = 'OrderTimeOutRemind_TodayNotRemind';
export const OrderTimeOutRemind_State = 'OrderTimeOutRemind_State';
export const OrderFastPush_NotRemind = 'OrderFastPush_NotRemind';
export const Follow_WeChat_CacheKey = 'FollowWeChatRecord';
export const PublishFlowerCircle_CacheKey = 'push_flower_circle';
export const Order_Status_Desc = 'order_status_desc';
export const Zq_Active_Time = 'zq_active_time1';
export const Zq_Area_Data = 'zq_city_area_data';
export const Zq_Hot_City_Data = 'zq_hot_city_data';
export const Pro_City_Area_Id = 'pro_city_area_id';
export const Choose_City_FindShop = 'Choose_City_FindShop';
export const Had_Check_Order = 'had_check_order';
export const ZQ_USERCENTER_IDENTIFIER = 'ZQ_USERCENTER_IDENTIFIER';
export const NEW_ZQ_USER_TYPE = 'NEW_ZQ_USER_TYPE';
export const IS_SHOW_NEW_USER_GUIDE = 'IS_SHOW_NEW_USER_GUIDE';
export const Zq_NoviceGuide_Step = 'Zq_NoviceGuide_Step';
export const HC_FILTER_ADDRESS_ID = 'HC_FILTER_ADDRESS_ID';
export const Hc_User_Identity = 'Hc_User_Identity';
export const HC_ShopCar_Num = 'HC_ShopCar_Num';
export const Hc_User_Select_Goods_Spec = 'Hc_User_Select_Goods_Spec';
export const IS_SHOW_HARMONYOS_MODAL = 'IS_SHOW_HARMONYOS_MODAL';
export const SHOW_WAIT_INVOICE_COUNT_REMIND = 'show_wait_invoice_count_remind';
export const SHOW_VERIFY_MOBILE_MODAL_TIME = 'show_verify_mobile_modal_time5';
export const SHOW_CLOSE_PLATFORM_KEY = 'show_close_platform_key';
export const HY_IS_ORG = 'hy_is_org';
export const Printer_Buy_User_Info = 'Printer_Buy_User_Info';
export const UserAccountKey = 'ZqRecentAccounts';
export const CreditPointChangeModal_CacheKey = 'CreditPointChangeModal';
export const BACKTO_ORDERLIST = 'BACKTO_ORDERLIST';
/** The member agreed to the privacy terms. */
export const PrivacyConsent_CacheKey = 'ZqPrivacyConsent';
export const AppConfig_CacheKey = 'ZqAppConfig';
/** The day on which the warning before a call to a receiver was last shown. */
export const PHONE_WARNING_TIPS = 'PHONE_WARNING_TIPS_new';
/** Orders whose deliverer has been asked once to switch the location on. */
export const order_is_open_location = 'order_is_open_location';

// Kept by the host; '1' means on
export const ZQ_APP_IS_DEBUG = 'ZQ_APP_IS_DEBUG';
export const ZQ_MINI_IS_PREVIEW = 'ZQ_MINI_IS_PREVIEW';
export const ZQ_BIG_VERSION_KEY = 'ZQ_BIG_VERSION_KEY';
export const IS_SHOW_PAGE_INFO = 'IS_SHOW_PAGE_INFO';
export const ZQ_DISTURB_MODE_KEY = 'ZQ_DISTURB_MODE_KEY';
export const ZQ_NOTICE_VOICE_KEY = 'ZQ_NOTICE_VOICE_KEY';
export const ZQ_IM_MESSAGE_ALERT_KEY = 'ZQ_IM_MESSAGE_ALERT_KEY';
export const ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY = 'ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY';
export const ZQ_IM_CHAT_PAGE = 'ZQ_IM_CHAT_PAGE';

// The mall's centre pages
export const HC_CENTER_PAGE_TYPE_ORDER = 'HC_CENTER_PAGE_TYPE_ORDER';
export const HC_CENTER_PAGE_TYPE_GOODS = 'HC_CENTER_PAGE_TYPE_GOODS';
export const HC_CENTER_PAGE_TYPE_ACTIVE = 'HC_CENTER_PAGE_TYPE_ACTIVE';
export const HC_CENTER_PAGE_TYPE_CATEGORY = 'HC_CENTER_PAGE_TYPE_CATEGORY';
export const HC_CENTER_PAGE_TYPE_STORE = 'HC_CENTER_PAGE_TYPE_STORE';
export const HC_CENTER_PAGE_TYPE_COUPONS = 'HC_CENTER_PAGE_TYPE_COUPONS';
export const HC_CENTER_PAGE_TYPE_COLLECT = 'HC_CENTER_PAGE_TYPE_COLLECT';
export const HC_CENTER_PAGE_TYPE_SHOPCAR = 'HC_CENTER_PAGE_TYPE_SHOPCAR';
export const HC_CENTER_PAGE_TYPE_GROUP = 'HC_CENTER_PAGE_TYPE_GROUP';

// Kept under what reads like the name of an event
export const EventName_DY_XYW = 'EventName_DY_XYW';
export const EventName_Hc_FirstClass = 'EventName_Hc_FirstClass';
export const EventName_Hc_Flower_Second_Class = 'EventName_Hc_Flower_Second_Class';
export const EventName_Hc_Flower_Third_Class = 'EventName_Hc_Flower_Third_Class';
export const EventName_Hc_Packing_Second_Class = 'EventName_Hc_Packing_Second_Class';
export const EventName_Hc_Packing_Third_Class = 'EventName_Hc_Packing_Third_Class';

// Academy caches
export const Hy_Home_Index_List_Data = 'Hy_Home_Index_List_Data';
export const Hy_Home_Index_Public_Video_Data = 'Hy_Home_Index_Public_Video_Data';
export const Hy_Home_Index_Index_Data = 'Hy_Home_Index_Index_Data';
export const HY_NETWORK_WARM = 'hy_network_warm';
export const Hy_Search_keyWord = 'Hy_Search_keyWord';
export const Hy_Vip_Lesson_List = 'Hy_Vip_Lesson_List';
export const Hy_DY_Lesson_List = 'Hy_DY_Lesson_List';
export const Hy_Special_Lesson_List = 'Hy_Special_Lesson_List';
export const Hy_Home_Lesson_Sort = 'Hy_Home_Lesson_Sort';
export const Hy_Home_Lesson_Tpye = 'Hy_Home_Lesson_Tpye';
export const OrderSearch_History_Keywords = 'OrderSearch_History_Keywords';
/** A group-buy that is not published yet; `loginKey()` follows. */
export const GroupPurchase_Draft = 'hcs_group_purchase_purchaseDetail';
