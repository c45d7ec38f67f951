import {isSubAccount, SubAccountLimit} from '../globals';
import {toast} from '../host/toast';
import {blockingLimit, type LimitCode, type Who} from '../model/limits';
import {type UserType, UserTypeToLimitType} from '../model/userType';
import {type RouteParams, screenOf} from './stack';

/** Whether the account may use a function; of several codes one suffices. A main account may everything. */
export const haveLimit = (who: Who): boolean =>
  !isSubAccount || [who].flat().some(one => one === 'everybody' || (SubAccountLimit?.includes(one) ?? false));

/** Whether the account may work in a role. */
export const mayWorkAs = (type: UserType): boolean => haveLimit(UserTypeToLimitType(type) as LimitCode);

export const showNoLimitModal = () => toast('您暂无该功能权限，请联系主账号开通');

/** Runs `action` if the account may, else says that it may not. */
export const withLimit = (code: Who, action: () => void) => (haveLimit(code) ? action() : showNoLimitModal());

/** Whom a screen is open to, also by what it is opened with. */
export type ScreenWho = Who | ((params: RouteParams) => Who);

type Guard = LimitCode | LimitCode[];
const supplierTools: Guard = 'supplier_tools';
const statistics: Guard = ['store_analysis', 'channel_analysis'];
const placing: LimitCode[] = ['place_order', 'buyer'];
const profile: LimitCode[] = ['member_setting_info', 'store_setting'];
/** No group on the phone has it: what protects the account is its owner's business. */
const owner: LimitCode = 'account_security';
/** `orderType` of orders that the shop has taken and passes on. */
const PASSED_ON = ['3', '4'];
const guards: Record<string, Guard | ((params: RouteParams) => Guard | 'have_limit')> = {
  OrderListMainPage: 'seller',
  ReleaseOrderMainPage: 'buyer',
  FinancialChargePage: 'predeposit',
  FinacialWithdrawPage: 'withdrawal',
  NewCardList: 'withdrawal',
  NewAddCard: 'withdrawal',
  DealDetailPage: 'finance',
  V2DepositRechargePage: 'bond',
  V2DepositPage: 'bond',
  DataStatisticTabPage: statistics,
  ReleaseDataStatisticPage: statistics,
  HcPublishFlowerPage: 'release_idle',
  HcSellOrderManagePage: 'sales_flowers',
  HcHelpSalePage: 'flowers_sell',
  ShowFlowManagerPage: 'finance',
  CheckInformation: 'store_setting',
  AuthGuidePage: 'store_auth',
  OrderPushAreaManagerPage: 'store_order_notify_area',
  RiseInPriceSetPage: 'store_addprice_timeout',
  BalanceWarmSetPage: 'predeposit',
  ThirdAccountPage: 'account_bind',
  CreditPointsPage: 'store_credit_point',
  ViolistPage: 'store_violation',
  NotCooperativeStorePage: blockingLimit,
  DeliveryStaffManagePage: 'store_ps_user',
  AuthorizationPlatformPage: 'store_ps_auth',
  WriteCodeMainPage: 'store_consume_code',
  OrderInvoiceManagePage: ['seller_invoice', 'store_wait_invoice'],
  ReleaseInvoiceManagePage: 'invoice',
  ChooseOrderInvoicePage: 'invoice',
  InvoicePage: ['invoice', 'store_service_invoice'],
  OpenShopPage: ({isOnlyShowUserInfo, type}) => {
    if (isOnlyShowUserInfo) return 'have_limit';
    if (type === undefined) return profile;
    return String(type) === '0' ? 'member_setting_info' : 'store_setting';
  },
  PlaceOrderPage: ({inputInfo}) =>
    PASSED_ON.includes(String((inputInfo as RouteParams | undefined)?.orderType)) ? [...placing, 'seller'] : placing,
  V1AuthenticationPage: 'store_auth',
  ChangeAuthPage: 'store_auth',
  StandbyPhonePage: profile,
  ModifyPhonePage: owner,
  PasswordSetPage: owner,
  PayBiometricSwitchPage: owner,
  CancellationAccountPage: owner,
  CancelRealNameAuthPage: owner,
  UserTypeSetPage: 'setting_account',
  SubAccountSetPage: 'sub_account',
  SubAccountEditPage: 'sub_account',
  SubAccountDetailPage: 'sub_account',
  PermissionGroupEditPage: 'sub_account',
  SubAccountOverviewPage: 'account_statistics',
  RegionListPage: 'team',
  RegionAddPage: 'team',
  NewPublishDynamicPage: 'hs_circle',
  HcSGroupListPage: 'supplier_goods',
  HcSCouponManagerPage: supplierTools,
  HcSActivePage: supplierTools,
};

/** What an account must be allowed to open a screen; 'have_limit' when the screen is open to all. */
export const PageLimitKey = (name: string, params: RouteParams = {}): Who | 'have_limit' => {
  const {opensTo} = (screenOf(name) ?? {}) as {opensTo?: ScreenWho};
  if (opensTo) return typeof opensTo === 'function' ? opensTo(params) : opensTo;
  const guard = guards[name] ?? 'have_limit';
  return typeof guard === 'function' ? guard(params) : guard;
};
export const mayOpen = (name: string, params?: RouteParams): boolean => {
  const guard = PageLimitKey(name, params);
  return guard === 'have_limit' || haveLimit(guard);
};
