// Values of the running app for all its parts. They change: read them at the moment of use, not when a screen mounts.

import type {JumpData} from './model/jump';
import type {Who} from './model/limits';
import {isEmployee, type LoginInfo, type RawMemberInfo} from './model/login';
import type {UserType} from './model/userType';
import {type Flag, isOn, type Row, readJson} from './util';

export interface HyUserCenter {
  member?: {
    member_id?: string;
    member_name?: string;
    member_avatar?: string;
    teacher_img?: string;
    /** What members say of themselves: as it is shown, and as it is shared. */
    desc_txt?: string;
    desc_text?: string;
    is_identity?: number;
    org_id?: number | string;
    [field: string]: unknown;
  };
  org_info?: {org_id?: number | string; org_name?: string; org_avatar?: string; [field: string]: unknown};
  teacher_info?: {
    teacher_name?: string;
    teacher_img?: string;
    /** What the florist is good at. */
    cate?: {category_id: string; name: string}[];
    [field: string]: unknown;
  };
  is_teacher?: number;
  is_org_auth?: number;
  [field: string]: unknown;
}
/** The member's identity as a flower-material supplier; {} until known. */
export interface HcSupplierIdentity {
  supplier_id?: string;
  /** 1 nationwide, 2 same city. */
  supplier_type?: number;
  /** 1: a supplier's shop was opened. */
  status?: number;
}
export interface UnreadCounts {
  system_no_read_num?: Flag;
  suggest_num?: Flag;
  hs_no_read_count?: Flag;
  order_count?: Flag;
  total_unread?: number;
}
export interface AppConfig {
  is_view?: string;
  is_close_hcsc_web?: string;
  area_version?: string;
  bd_client_id?: string;
  bd_client_secret?: string;
  app_dev_pwd?: string;
  beta_version_info?: Row;
  /** The advert over the main tabs right after the start. */
  launch_adv?: JumpData & {imgUrl?: string};
  [field: string]: unknown;
}

interface Position {
  latitude: string;
  longitude: string;
}
// Login: mirrors the store, which alone changes it
export let AppIsLogin = false;
export let AppLoginInfo: LoginInfo | null = null;
export let AppLoginInfoRawData: RawMemberInfo | null = null;
export let isSubAccount = false;
export let SubAccountLimit: string[] | null = null;
/** False until the host has told for the first time who is logged in. */
export let isLoginKnown = false;
export let ZqUserType: UserType = 'RECEIVE';
/** An app store reviews the app. */
export let HyIsSH = false;
export let ZqUserCenterData: Row = {};
export let ToNewDeposit = false;
/** The record of the member's wholesale shop; {} until it has come. */
export let SupplierInfo: Row = {};
/** Where the phone was located last; null before that. */
export let HcCityLocal: Position | null = null;

interface Member {
  isLogin: boolean;
  isKnown: boolean;
  record: Partial<LoginInfo>;
  limits: string[];
  type: UserType;
  inReview: boolean;
  centre: Row;
  supplier: Row;
  position: Position | null;
}
/** Only the store calls this. */
export const mirrorMember = ({
  isLogin,
  isKnown,
  record,
  limits,
  type,
  inReview,
  centre,
  supplier,
  position,
}: Member) => {
  AppIsLogin = isLogin;
  isLoginKnown = isKnown;
  if (record !== AppLoginInfo) {
    AppLoginInfo = Object.keys(record).length ? (record as LoginInfo) : null;
    AppLoginInfoRawData = readJson<{member_info?: RawMemberInfo}>(record.member_info_json, {}).member_info ?? null;
  }
  isSubAccount = isEmployee(record);
  SubAccountLimit = isSubAccount ? limits : null;
  ZqUserType = type;
  HyIsSH = inReview;
  ZqUserCenterData = centre;
  ToNewDeposit = isOn(centre.is_use_new_deposit_page);
  SupplierInfo = supplier;
  HcCityLocal = position;
};
/** Whether the account may use a function; of several codes one suffices. A main account may everything. */
export const haveLimit = (who: Who): boolean =>
  !isSubAccount || [who].flat().some(one => one === 'everybody' || (SubAccountLimit?.includes(one) ?? false));
/** The member to whom the records belong: for a sub-account its owner. */
export const memberId = () => AppLoginInfo?.member_id ?? '';
/** Tells the logged-in accounts apart, also an owner and his sub-accounts. Stored records have it in their key. */
export const loginKey = (record: LoginInfo | null = AppLoginInfo): string =>
  [record?.member_id, Number(record?.account_id) || ''].filter(Boolean).join('_');
export const hasShop = () => Number(AppLoginInfo?.store_id) > 0;
/** The member runs a training organisation. */
export const hasOrganisation = () => Number(hy_org_id || AppLoginInfo?.hy_org_id) > 0;
/** The member's real name is verified. */
export const isVerified = () => isOn(AppLoginInfo?.renzheng_sf);

// Academy and mall
export let HyUserCenterData: HyUserCenter | null = null;
export let isHyOrg = false;
export let hy_org_id: number | string = 0;
export let hy_join_org_id: number | string = 0;
export let HyShToken = '';
export let HcUserIdentify: HcSupplierIdentity = {};

export const setHyUserCenterData = (data: HyUserCenter | null) => {
  HyUserCenterData = data;
  // The record holds the owner's role; an employee keeps his own.
  if (!isSubAccount || !data) isHyOrg = data?.member?.is_identity === 2;
  hy_join_org_id = data?.member?.org_id || 0;
  hy_org_id = data?.org_info?.org_id || 0;
};
export const setIsHyOrg = (flag: boolean) => {
  isHyOrg = flag;
};
export const setHyShToken = (token: string) => {
  HyShToken = token;
};
export const setHcUserIdentify = (identity: HcSupplierIdentity) => {
  HcUserIdentify = identity;
};

// Member data that several areas read
export let FollowWxInfo: Row | null = null;
export let NKStoreInfo: Row | null = null;
export let ZqMessageCountData: (UnreadCounts & {imMsg_unread_count?: number}) | null = null;
export let NK_Message_Count = 0;
/** The login to the micro-store's chats; {} while nobody is logged in. */
export let NK_IM_Info: {im_user_id?: string; im_sign?: string} = {};

export const setFollowWxInfo = (info: Row | null) => {
  FollowWxInfo = info;
};
export const setNKStoreInfo = (info: Row | null) => {
  NKStoreInfo = info;
};
export const setZqMessageCountData = (counts: typeof ZqMessageCountData) => {
  ZqMessageCountData = counts;
};
export const setNK_Message_Count = (count: number) => {
  NK_Message_Count = count;
};
export const setNK_IM_Info = (info: typeof NK_IM_Info) => {
  NK_IM_Info = info;
};

/** Unread messages of all kinds, as badges show them. */
export const unreadMessages = () => Number.parseInt(String(ZqMessageCountData?.total_unread ?? 0), 10) || 0;
export const unreadNotices = () => Number(ZqMessageCountData?.system_no_read_num) || 0;

/** Clears all values of the member after a logout. */
export const forgetMemberGlobals = () => {
  setHyUserCenterData(null);
  HcUserIdentify = {};
  NKStoreInfo = FollowWxInfo = ZqMessageCountData = null;
  NK_Message_Count = 0;
  NK_IM_Info = {};
  thirdDeliveryType = '1';
};

// The app and the phone
export let APPVERSION = '';
export let ISDEBUG = false;
export let IS_MINI_PREVIEW = false;
export let IS_USE_RELEASE = false;
export let Zq_Device_Id = '';
export let isHyperOs = false;
export let AppConfigData: AppConfig = {};

export const setPhoneValues = (
  values: Partial<{
    APPVERSION: string;
    ISDEBUG: boolean;
    IS_MINI_PREVIEW: boolean;
    IS_USE_RELEASE: boolean;
    Zq_Device_Id: string;
    isHyperOs: boolean;
  }>,
) => {
  if (values.APPVERSION !== undefined) APPVERSION = values.APPVERSION;
  if (values.ISDEBUG !== undefined) ISDEBUG = values.ISDEBUG;
  if (values.IS_MINI_PREVIEW !== undefined) IS_MINI_PREVIEW = values.IS_MINI_PREVIEW;
  if (values.IS_USE_RELEASE !== undefined) IS_USE_RELEASE = values.IS_USE_RELEASE;
  if (values.Zq_Device_Id !== undefined) Zq_Device_Id = values.Zq_Device_Id;
  if (values.isHyperOs !== undefined) isHyperOs = values.isHyperOs;
};
export const setAppConfigData = (config: AppConfig) => {
  AppConfigData = config;
};

// What is on show
/** The selected main tab; only the tab container writes it. */
export const ZQTabBarIndex = {current: 0};
/** One entry for each main tab; only their number counts. */
export const zqTabIcon = [0, 1, 2, 3, 4];
/** '2' sends with the outside delivery platforms' page, anything else with the courier page. */
export let thirdDeliveryType = '1';
export const setThirdDeliveryType = (type: string) => {
  thirdDeliveryType = type;
};
/** Pop-ups that keep others away while they are up. */
export const Showing = {
  /** The hot-update prompt. */
  UpdateModalShowing: false,
  /** The home advert. */
  HomeAdvModalShowing: false,
  /** The warning about a switched-off permission. */
  AppPermissionDisableModalShowing: false,
  /** A modal of the home page. */
  isHaveModalShow: false,
  /** The dialog for publishing, which covers the home. */
  PublishDialogShowing: false,
  /** The launch advert has closed, or none was due. */
  HomePageCanGetAdv: false,
};
