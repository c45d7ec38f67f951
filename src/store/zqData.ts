/*
 * Holds the platform's part of the store: role, homes, location, and the member's centre, supplier
 * record, invoices and order figures. Loads pass their answers to `fill`, mostly through setters
 * made by `set`, and a failed request leaves its field alone. A few actions do more than fill a
 * field: they keep a value on the phone or send an event. After each change the store copies some
 * of these fields to `globals.ts`, and the code here reads them back from there, so the order of
 * steps matters.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {CameFrom} from '../api/contract';
import {AppIsLogin, isVerified, ZqUserCenterData} from '../globals';
import {EventName_PapersPassed, emit} from '../host/events';
import {LocalStorage, recall} from '../host/LocalStorage';
import {NativeApi} from '../host/NativeApi';
import {NEW_ZQ_USER_TYPE} from '../host/storageKeys';
import type {AcademyHome} from '../model/academy';
import type {
  HomeOther,
  HomeRecord,
  HotFlowers,
  LatestOrder,
  LegacyHome,
  MicroStore,
  SupplierHome,
  SupplierRecord,
} from '../model/home';
import type {JumpData} from '../model/jump';
import {isEmployee, limitsIn} from '../model/login';
import type {MemberCentre} from '../model/member';
import type {UserType} from '../model/userType';
import {isOff, isOn, type Row} from '../util';
import {changeLoginState, patchUserInfo, updateUserInfo} from './member';
import {type Load, load} from './thunk';

/** What the server may change about one button of the bottom bar. */
export interface ServerTabItem {
  name?: string;
  default_icon?: string;
  selected_icon?: string;
  selected_color?: string;
  badge_text?: string;
  is_gif?: string;
  ikey?: string | number;
  url?: string;
}
export interface UserLocation {
  longitude: string;
  latitude: string;
  city_id?: string;
  city?: string;
  street?: string;
  address?: string;
  [field: string]: unknown;
}

/** Belongs to the member and goes at logout. */
const ofMember = {
  isSubAccount: false,
  subAccountLimit: [] as string[],
  userCenterData: {} as MemberCentre,
  supplierInfo: {} as SupplierRecord,
  loadSupplierEnd: false,
  NkStoreInfo: {} as MicroStore,
  nkUnreadMsg: 0,
  autoInvoiceStatus: 0,
  autoInvoiceAccount: {} as {username?: string; password?: string},
  receiveInvoiceCount: {} as Row,
  /** '1' while the shop has the requests of one member listed as one: they count as one, whoever reads the figures. */
  invoiceGrouping: '',
  releaseInvoiceCount: {} as Row,
  offlineInvoiceCount: {} as Row,
  releaseInvoiceConfig: {} as Row,
  receiveEditOrderNum: {} as Row,
  releaseEditOrderNum: {} as Row,
  timeoutOrder: {} as CameFrom<'seller_new_get_order_remind'>,
  rebateStatus: false,
  orderRealPicture: {} as Row,
  supplierHomeData: {} as SupplierHome,
  aiKeyData: {} as CameFrom<'buyer_new_get_ai_key'>,
};
/**
 * What is listed here beside `ofMember` survives a logout, the role and the loaded homes included.
 * Whatever belongs to one member must go into `ofMember`.
 */
const start = {
  ...ofMember,
  userType: 'RECEIVE' as UserType,
  isReview: false,
  latestOrderRecord: {} as {order_info?: LatestOrder[][]},
  newHomeData: {} as HomeRecord,
  homeItemData: {} as LegacyHome,
  homeData: {} as HomeOther,
  homeOtherData: {} as HomeOther,
  homeHyData: {} as AcademyHome,
  flowerHotData: {} as HotFlowers,
  userLocation: null as UserLocation | null,
  /** User type, then button. */
  zqTab: {} as Partial<Record<UserType, Record<string, ServerTabItem & JumpData>>>,
  isBigPic: false,
  showPageInfo: false,
};
export type ZqData = typeof start;

const slice = createSlice({
  name: 'zqData',
  initialState: start,
  reducers: {
    // Merges one level deep, so a record given here replaces the old one whole and is not mixed
    // with it.
    fill: (state, {payload}: PayloadAction<Partial<ZqData>>) => ({...state, ...payload}),
  },
  // The two sub-account fields are derived from the login record each time it is taken over, with
  // an empty record standing in for null. `patchUserInfo` does not recompute them.
  extraReducers: builder =>
    builder
      .addCase(changeLoginState, (state, {payload}) => (payload ? state : {...state, ...ofMember}))
      .addCase(updateUserInfo, (state, {payload}) => ({
        ...state,
        isSubAccount: isEmployee(payload ?? {}),
        subAccountLimit: limitsIn(payload ?? {}),
      })),
});
const {fill} = slice.actions;
export const zqData = slice.reducer;

/** Sets one field of the slice. */
const set =
  <K extends keyof ZqData>(field: K) =>
  (value: ZqData[K]) =>
    fill({[field]: value} as Partial<ZqData>);

/**
 * Writes to the phone as soon as the action is created, even before it is dispatched.
 */
export const changeUserType = (userType: UserType) => {
  void LocalStorage.keep(NEW_ZQ_USER_TYPE, userType);
  return fill({userType});
};
export const updateUserLocation = (userLocation: UserLocation | null) => {
  return fill({userLocation});
};
export const updateIsBigPic = set('isBigPic');
export const updateReceiveInvoiceCount = set('receiveInvoiceCount');
export const updateReleaseInvoiceCount = set('releaseInvoiceCount');
export const updateShowPageInfo = set('showPageInfo');
export const updateAutoInvoiceStatus = set('autoInvoiceStatus');
export const updateAutoInvoiceAccount = set('autoInvoiceAccount');
/**
 * While an app store reviews the app it shows the oldest homes. The member's own role stays stored on the phone and counts
 * again after the next start.
 */
export const updateIsReview = (isReview: boolean) => {
  // The end of a review leaves the role as it is. The start sets the role through `fill` and not
  // through `changeUserType`, which would overwrite the role kept on the phone.
  if (!isReview) return fill({isReview});
  return fill({isReview, userType: 'OLDER'});
};
export const updateHomeHyData = set('homeHyData');
export const updateHomeData = set('homeData');
export const updateHomeItemData = set('homeItemData');
export const updateHomeOtherData = set('homeOtherData');
export const updateNkStoreInfo = set('NkStoreInfo');
export const setNkUnreadMsg = set('nkUnreadMsg');
export const updateReceiveEditOrderNum = set('receiveEditOrderNum');
export const updateZqTab = set('zqTab');

/** The member's real name is verified: from now on the login record says so too, where every gate reads it. */
export const realNamePassed = (): Load => async dispatch => {
  // The centre's record may report the verified name at every load; this keeps the patch and the
  // event from being repeated for a member already known as verified.
  if (!AppIsLogin || isVerified()) return;
  NativeApi.updateLocalData();
  // Must precede the event: the dispatch also brings `globals.ts` up to date, so listeners find
  // the new state there.
  dispatch(patchUserInfo({renzheng_sf: '1'}));
  emit(EventName_PapersPassed);
};

/** Fields that open more of the order pool once they are '1': the shop's papers, its deposit and bought priority. */
const steps = ['is_complete', 'is_business', 'is_security', 'is_jst_open'];
/**
 * Takes over a new centre record and tells the app when it opens more of the order pool.
 */
const takeUserCenter =
  (userCenterData: Row): Load =>
  async dispatch => {
    // Compares the old record in `globals.ts` with the new one, so it must run before `fill`.
    // Afterwards both would be the same record and no step would ever count as passed. One field
    // going from off to on is enough.
    const passed = steps.some(step => isOff(ZqUserCenterData[step]) && isOn(userCenterData[step]));
    dispatch(fill({userCenterData}));
    // Awaited, so that the login record is patched before the event below goes out. If the name
    // and a step pass together, the event is sent twice.
    if (isOn(userCenterData.is_card)) await dispatch(realNamePassed());
    if (passed) emit(EventName_PapersPassed);
  };
export const getUserCenterData = () => load('user/center', {}, takeUserCenter);
/** Without `data` the record is loaded again. */
export const updateUserCenterData =
  (data?: Row): Load =>
  async dispatch => {
    // `data` has to be the complete record, since it replaces the stored one. Fields left out are
    // gone.
    if (data) await dispatch(takeUserCenter(data));
    else await dispatch(getUserCenterData());
  };

export const updateSupplierInfo = (record: Row) => {
  // Accepts the bare record or a wrapper: {loadSupplierEnd: true, data: {...}} stores only the
  // inner `data`, or an empty record if there is none.
  const supplierInfo = 'loadSupplierEnd' in record ? ((record.data as SupplierRecord) ?? {}) : record;
  // The mark is set with any answer, even an empty one. After a failed request this does not run,
  // so the mark does not turn true.
  return fill({supplierInfo, loadSupplierEnd: true});
};
export const getSupplierInfo = () => load('hc_mine_getSupplierInfo', {}, updateSupplierInfo);

export const getNKStoreInfoHome = (useCache = true) =>
  load('user_get_nk_info', {}, updateNkStoreInfo, useCache ? {cacheFor: 60} : undefined);
/**
 * A status that is missing or not a number becomes NaN and then 0; '1' becomes 1.
 */
export const getAutoInvoiceStatus = () =>
  load('seller_invoice_get_pbs_status', {}, data => updateAutoInvoiceStatus(Number(data.status) || 0));
export const getReleaseInvoiceConfig = () => load('invoice_get_release_config', {}, set('releaseInvoiceConfig'));
/** `is_group` holds until it is given anew. */
export const getReceiveInvoiceCount =
  ({is_group}: {is_group?: string} = {}): Load =>
  async (dispatch, getState) => {
    // Stored first, because the next line reads it back from the state. After a call with '1', a
    // call without `is_group` sends '1' again. An empty string is a value of its own and ends the
    // grouping, as a logout does.
    if (is_group !== undefined) dispatch(fill({invoiceGrouping: is_group}));
    const params = {is_group: getState().zqData.invoiceGrouping};
    await dispatch(load('seller_invoice_get_invoice_count', params, updateReceiveInvoiceCount));
  };
export const getReleaseInvoiceCount = () => load('buyer_invoice_get_invoice_count', {}, updateReleaseInvoiceCount);
export const getOfflineInvoiceStatistics = () =>
  load('seller_invoice_offline_invoice_statistics', {}, set('offlineInvoiceCount'));
/**
 * One request serves both directions: `edit_type` '2' fills the received orders here, '1' the
 * released ones below.
 */
export const getReceiveEditOrderNum = () =>
  load('order_edit_get_edit_num', {edit_type: '2'}, updateReceiveEditOrderNum);
export const getReleaseEditOrderNum = () =>
  load('order_edit_get_edit_num', {edit_type: '1'}, set('releaseEditOrderNum'));
export const getTimeoutOrder = () => load('seller_new_get_order_remind', {}, set('timeoutOrder'));
export const getRebateStatus = () =>
  load('new_rebate_get_rebate', {}, data => fill({rebateStatus: isOn(data.is_open_rebate)}));
export const getOrderRealPicture = () => load('seller_new_get_real_picture', {}, set('orderRealPicture'));
export const getAiKey = () => load('buyer_new_get_ai_key', {is_new: 1}, set('aiKeyData'));
export const getNewHomeData = (params: {member_identity: string}) =>
  load('index_new_get_home_data', params, set('newHomeData'));
export const getHomeOtherData = () =>
  load('index_index_mark', {}, data => {
    // Kept under the name that `recallHomeOtherData` reads at a later start.
    void LocalStorage.keep('index_index_mark', data);
    return updateHomeOtherData(data);
  });
/** Shows what the platform sent last time until it has answered. */
export const recallHomeOtherData = (): Load => async (dispatch, getState) => {
  const kept = await recall<HomeOther>('index_index_mark');
  // Looked at only after the wait for the storage: if the server has answered meanwhile, the old
  // data must not cover the new.
  if (kept && !Object.keys(getState().zqData.homeOtherData).length) dispatch(updateHomeOtherData(kept));
};
export const getLatestOrderRecord = () => load('ordlist_latest_record', {}, set('latestOrderRecord'));
export const getZqHomeHyData = (params: {filter_tab?: string | number} = {}) =>
  load('index_get_zq_home_data', params, updateHomeHyData);
export const getSupplierHomeDate = () => load('hcs_home_getHomeData', {}, set('supplierHomeData'));
export const getFlowerHotData = (params: {days?: number; flower_ids?: string} = {}) =>
  load('hcs_home_getFlowerHot', params, set('flowerHotData'));

/** These two load nothing: no screen reads what they would fill. */
const nothingToLoad = (): Load => async () => {};
/**
 * Callers can still dispatch and await these: the promise resolves at once and the state stays
 * untouched.
 */
export const getOrderGoodsSalesList = nothingToLoad;
export const getChannelSignUpCheck = nothingToLoad;
