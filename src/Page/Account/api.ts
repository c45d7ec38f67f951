/*
 * Declares the account requests: what each one sends, what it answers and which right it goes
 * with. The keys of accountApi are the request names; reads marks those that fetch and changes
 * those that alter something. The first type argument is what is sent and the second what comes
 * back. These types vanish at run time, so nothing here checks an answer; only the right given as
 * an argument remains as a value. The rights that several entries share are kept in constants
 * above the table.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import {alertLimit, type LimitCode, profileLimit} from '../../model/limits';
import type {IdentityItem} from '../../model/member';
import type {Flag, Row} from '../../util';
import type {Bindings} from './bindings/ThirdAccountPage';
import type {CancelInfo} from './closing/CancelRealNameAuthPage';
import type {CancelCheckResult} from './closing/obstacles';
import type {PermissionGroup, SubAccountRole} from './groups/permissionGroup';
import type {RegionAreaChoice, RegionRecord} from './regions/region';
import type {PushSettings} from './settings/MessagePushSettingPage';
import type {StaffFigures} from './staff/overview/metrics';
import type {GroupRow, SubAccountRecord} from './staff/records';
import type {CertificationItem, CertificationRecord} from './verification/papers';

/** A code that was sent by SMS. */
interface SmsCode {
  /**
   * Shared by four requests: the login validation, the forgotten password, the new mobile and the
   * spare number. A field added here as required is demanded of all of them.
   */
  mobile: string;
  mobile_captcha: string;
  /**
   * Optional here, while the two password requests below spell out their own fields and require
   * it.
   */
  code_auth?: string;
}
/**
 * Serves both adding and updating a group, so group_id is optional: a new group has none yet. The
 * type does not stop an update that lacks it, so the caller has to see to that.
 */
interface SentGroup {
  group_id?: string;
  group_name: string;
  role_ids: string;
  applimits: string;
  newlimits: string;
  show_order: Flag;
  is_ban_account_edit_order_amount: Flag;
}
/** Lists that are left out stay as they are. */
interface SentRegion {
  /**
   * Left out for a region that is being added; the answers of both sub_account_team_add and
   * sub_account_team_edit can name it.
   */
  team_id?: string;
  team_name: string;
  team_remark: string;
  /**
   * A single string, not an array, and undefined has a meaning of its own here: a caller that has
   * not loaded the list should leave the field out rather than send an empty one.
   */
  area_ids?: string;
  account_ids?: string;
}
/**
 * Builds on the record that sub_account_user_info returns, so an employee who was read can be sent
 * back once is_app is added. The code from the SMS is optional.
 */
type SentAccount = SubAccountRecord & {is_app: string; sms_code?: string};

/**
 * With as const the right keeps its literal type; as a plain string it would no longer fit where a
 * LimitCode is expected.
 */
const staff = {right: 'sub_account'} as const;
/**
 * Used for reading and changing regions alike, and also for the list of employees. Details of a
 * single employee go with staff instead, which names sub_account alone.
 */
const regionLimit: LimitCode[] = ['team', 'sub_account'];
/**
 * Covers the figures of the employees and the dispatch mode, the latter for both reading and
 * saving.
 */
const overviewLimit: LimitCode[] = ['account_statistics', 'sub_account'];
/** Papers, also to see whose accounts money may go to. */
const papers = {right: ['store_auth', 'withdrawal'] as LimitCode[]};

/**
 * Both parts are optional, so a screen that shows the rules has to manage without a title or
 * content.
 */
export interface DepositRules {
  title?: string;
  content?: string;
}
/**
 * Each part may be absent, so a caller needs a fallback for the region as well as for its two
 * lists.
 */
export interface RegionDetail {
  team?: RegionRecord;
  area_list?: RegionAreaChoice[];
  account?: SubAccountRecord[];
}
/**
 * Read with sub_account_dispatch_mode_info and saved with sub_account_update_account_set, where
 * the same field is required and a string.
 */
interface DispatchMode {
  /** '1': orders of employees who are not there stay with them. */
  is_offline_no_distribute?: Flag;
}
interface BoundAccounts {
  /**
   * Both figures may arrive as text, so convert them before comparing: as strings, '10' sorts
   * before '9'.
   */
  blank_count?: string | number;
  alipay_data?: string | number;
  blank_data?: {bank_no?: string};
  realname?: string;
}

/** Logins, passwords and phone numbers, papers, employees, and the end of an account. */
export const accountApi = {
  // Logging in
  newlogin_index: changes<{
    /**
     * The four requests of this block are open to 'everybody', since they are made on the way to a
     * login. The third_ fields are optional; username, captcha and device_type have to be sent
     * each time.
     */
    username: string;
    captcha: string;
    device_type: string;
    third_type?: Flag;
    third_avatar?: string;
  }>('everybody'),
  'login_vali/validation': changes<SmsCode & {type: string}>('everybody'),
  'login_vali/confirm': changes<{randnumber?: string; qr_code?: string; type?: Flag}>('everybody'),
  'login/find_password': changes<SmsCode & {user_pwd: string; confirm_pwd: string}>('everybody'),

  // What protects the account
  'user/edit_password_mobile': changes<{user_pwd: string; captcha: string; code_auth: string}>('owner'),
  'user/pay_password_mobile': changes<{user_pwd: string; captcha: string; code_auth: string}>('owner'),
  'user/validation_password': changes<{password: string}, {number?: Flag}>('owner'),
  'user/edit_mobile': changes<SmsCode & {old_captcha?: string; face?: string}>('owner'),
  user_get_bind_list: reads<Nothing, Bindings>({right: 'account_bind'}),
  user_unbind: changes<{type: string; is_cancel_follow: string}>('account_bind'),

  // Numbers that others see
  user_edit_mobile_spare: changes<SmsCode & {is_mobiles?: string; old_mobile?: string; is_default: string}>(
    profileLimit,
  ),
  user_edit_default_mobile: changes<{default_mobile: string; is_default: string}>(profileLimit),
  user_verify_mobile_spare: changes<{mobile: string; mobile_captcha: string}>(profileLimit),
  user_del_mobile_spare: changes<{mobile: string}>(profileLimit),

  // Identities and papers
  member_get_identity_list: reads<{is_new?: string}, IdentityItem[]>(),
  member_set_identity_list: changes<{ids: string}>('setting_account'),
  'store_certification/index': reads<Nothing, CertificationRecord>(papers),
  'store_certification/save': changes<Row, {status?: number}>('store_auth'),
  'store_certification/face_certfication_dealer': changes<{face_base64: string}, {code?: number}>('store_auth'),
  'store_contry/get_yyzzinfo_bynumber': reads<{yyzz_credit: string}, CertificationItem>({right: 'store_auth'}),
  'store/get_bank_alipay': reads<Nothing, BoundAccounts>(papers),
  'finance_new/deposit_pre': reads<{platfrom: string}, DepositRules>(),

  // The end of an account
  'member_cancel/check_member_cancel': reads<Nothing, CancelCheckResult>({right: 'owner'}),
  'member_cancel/sure_cancel': changes<{mobile: string; code: string}>('owner'),
  'store_certification/cancel_info': reads<Nothing, CancelInfo>({right: 'owner'}),
  'store_certification/cancel': changes('owner'),

  // Employees
  sub_account_user_list: reads<
    {page: number; limit: number; keyword?: string; group_id?: string},
    {list?: SubAccountRecord[]}
  >({right: regionLimit}),
  sub_account_user_info: reads<{account_id?: Flag}, SubAccountRecord>(staff),
  sub_account_user_add: changes<SentAccount>('sub_account'),
  sub_account_user_edit: changes<SentAccount>('sub_account'),
  sub_account_user_del: changes<{account_id?: string}>('sub_account'),
  sub_account_user_pwd_edit: changes<{
    /**
     * None of the fields is optional, so the caller has to have the owner's pay password in hand
     * before it makes this request.
     */
    account_id: string;
    account_name: string;
    password: string;
    sub_password: string;
    /** The owner's pay password. */
    transaction: string;
  }>('sub_account'),
  sub_account_get_account_by_group: reads<{group_id: string}, SubAccountRecord[]>(staff),
  sub_account_get_role_config: reads<{page?: number; limit?: number}, SubAccountRole[]>(staff),
  sub_account_role_list: reads<{page: number; limit: number}, {list?: GroupRow[]}>(staff),
  sub_account_role_info: reads<{group_id: string; supplier_id?: Flag}, PermissionGroup>(staff),
  sub_account_role_add: changes<SentGroup, {group_id?: string}>('sub_account'),
  sub_account_role_update: changes<SentGroup, {group_id?: string}>('sub_account'),
  sub_account_role_del: changes<{group_id?: string}>('sub_account'),
  /** The group for whoever is added in one go; made if need be. */
  sub_account_role_add_assign: changes<{role?: Flag; identity?: Flag}, GroupRow>('sub_account'),
  sub_account_team_list: reads<{page: number; limit: number; team_name?: string}, {data?: RegionRecord[]}>({
    right: regionLimit,
  }),
  sub_account_team_area_info: reads<{team_id: string}, RegionDetail>({right: regionLimit}),
  sub_account_team_add: changes<SentRegion, {team_id?: string}>(regionLimit),
  sub_account_team_edit: changes<SentRegion, {team_id?: string}>(regionLimit),
  sub_account_team_del: changes<{team_id?: string}>(regionLimit),
  sub_account_user_statistics: reads<
    {type: string; isDesc: string; page: number; limit: number; start_time: string; end_time: string},
    {list?: StaffFigures[]}
  >({right: overviewLimit}),
  sub_account_dispatch_mode_info: reads<Nothing, DispatchMode>({right: overviewLimit}),
  sub_account_update_account_set: changes<{is_offline_no_distribute: string}>(overviewLimit),

  // The phone
  push_setting_info: reads<Nothing, PushSettings>({right: alertLimit}),
  push_setting_save: changes<{field: string; value: string}>(alertLimit),
  'push_setting/test': changes(alertLimit),
  'member/diagnosis': reads<Nothing, Row>(),
  /** Requests that failed on this phone. */
  'index/interface': changes<{
    /**
     * Everything but the type and the two times is sent as text, so a request body or an error
     * object has to be turned into a string first. The right is 'everybody', so a failure can be
     * reported without a login too.
     */
    url: string;
    data: string;
    desc: string;
    type: number;
    start_time: number;
    end_time: number;
    version: string;
    phone_model: string;
    system_phone: string;
  }>('everybody'),
};
