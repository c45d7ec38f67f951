/*
 * Declares the finance requests of the app: for each path, the parameters it takes, the shape of
 * its answer and the right it is asked with. `reads` marks requests that fetch and `changes` those
 * that alter something. Rights shared by several entries are constants above the table, so that
 * related requests stay under the same one. The interfaces describe parameters and answers that
 * have no type of their own elsewhere.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {TrendPoint} from '../../Component/figures/LineChart';
import type {DateType} from '../../Component/figures/StatisticDateSelect';
import type {PaymentMethod} from '../../Component/pay';
import {type LimitCode, spendingLimit, statisticsLimit} from '../../model/limits';
import type {PayOrderRef} from '../../services/OutsidePayment';
import {type Flag, isOn, type Row} from '../../util';
import type {DepositBalance} from './deposit/DepositBalance';
import type {FinanceInfo} from './finance';
import type {DealRecordPage} from './movements/FinanceDetailList';
import type {WithdrawRecord} from './movements/WithdrawCard';
import type {RechargeLog} from './recharge/OfflineChargeListPage';
import type {RemitAccount} from './recharge/remit';
import type {RankRow} from './statistics/RevenueRankList';
import type {WeeklyReportData} from './statistics/WeeklyPage';
import type {WithdrawAccount} from './withdraw/accounts';
import type {WithdrawAmountInfo} from './withdraw/FinacialWithdrawPage';

/** What is handed to the payment app. */
interface RechargeOrder extends PayOrderRef {
  /**
   * These fields come on top of the payment reference, in the answers to a recharge and to a new
   * deposit. They are optional, so a caller has to allow for their absence.
   */
  id?: string;
  pdr_amount?: string;
  order_id?: string;
}
/**
 * `as const` keeps the right as the literal 'predeposit'; without it the type would widen to any
 * string. `reads` takes such an object, while `changes` takes the bare right as its first
 * argument, which is why the name is written out again there.
 */
const recharging = {right: 'predeposit'} as const;
/**
 * Spread into the two bank reads that add `method: 'GET'`. The list of withdrawals does not use
 * it, since it names 'finance' beside 'withdrawal'.
 */
const withdrawing = {right: 'withdrawal'} as const;
/**
 * Used for reading the deposit balance; paying in and taking back name the same right themselves.
 */
const bond = {right: 'bond'} as const;
/**
 * Shared by all the statistics at the end of the table, so a change here moves every one of them.
 */
const figures = {right: statisticsLimit};
/** Where money may come from or go to. */
const accounts = {right: ['predeposit', 'withdrawal'] as LimitCode[]};
/**
 * Also serves a change: `pay_get_pay_info` takes `balance.right`, so reading a scanned code and
 * paying it stay under one right.
 */
const balance = {right: spendingLimit};

/**
 * Both ends are required here, unlike in `CodedPeriod`, where the code alone can be enough.
 */
interface Period {
  start_time: string;
  end_time: string;
}
/** A period by its code; one of its own names its days. */
export interface CodedPeriod {
  /**
   * The type does not tie the dates to the code, so a caller that picks its own days must remember
   * to fill in both. The order list accepts even the code as optional.
   */
  date_type: DateType;
  start_date?: string;
  end_date?: string;
}
/**
 * Parameters of the two bill requests, core data and ranking. All three are strings, `is_year`
 * included, so a boolean or number has to be converted first.
 */
interface Turnover {
  year_month: string;
  is_year: string;
  type: string;
}

/** What a scanned payment code stands for. */
export interface AppPayInfo {
  /** '1' paid. */
  payment_state?: string;
  /**
   * An amount as text, such as '88.00'. The cashier displays it as it comes and puts '0.00' where
   * it is missing.
   */
  total_money?: string;
  /**
   * Sent back together with `title` when the payment is started, so both must reach the request
   * unchanged.
   */
  pdr_sn?: string;
  title?: string;
  /**
   * The heading for a code that was already paid when it was first read; a payment made on the
   * phone gets a fixed heading.
   */
  pay_succ_title?: string;
  payment_time?: string;
  pdr_payment_name?: string;
}
/**
 * Reading and setting use different names and types. What comes back as `balance_alert_enable` and
 * `balance_alert_amount`, string or number, goes out as `is_enable`, a number, and `alert_amount`,
 * a string, so a value that was read cannot be sent back as it is.
 */
export interface BalanceAlert {
  balance_alert_enable?: string | number;
  balance_alert_amount?: string | number;
}

/** The member's money: what comes and goes, how it is paid in and out, and what the business brings. */
export const financeApi = {
  'newfinance/get_info': reads<Nothing, FinanceInfo>({...balance, method: 'GET'}),
  predeposit_log_list: reads<
    {curpage: number; pagesize: number; state: string; keyword?: string; serach_time?: string},
    DealRecordPage
  >({right: 'finance'}),

  // Paying
  pay_payment: reads<
    {quick_pay: string; pay_amount?: string; page_type?: number; fq_money?: string},
    {payment_list?: PaymentMethod[]; is_new_user?: number}
  >(),
  pay_get_app_pay_info: reads<{app_pay_str: string}, AppPayInfo>(balance),
  pay_get_pay_info: changes<{title?: string; pdr_sn?: string; pay_type?: number}, PayOrderRef>(balance.right),

  // Recharging
  pay_recharge_add: changes<{pdr_amount: string; payment_code?: string; pay_type: string}, RechargeOrder>('predeposit'),
  member_get_balance_alert: reads<Nothing, BalanceAlert>(recharging),
  member_set_balance_alert: changes<{is_enable: number; alert_amount: string}>('predeposit'),
  newfinance_recharge_log: reads<{page: number; pagesize: number}, RechargeLog>(recharging),
  newfinance_recharge_bonus: changes('predeposit'),
  newfinance_offline_account_list: reads<Nothing, RemitAccount[]>(accounts),
  newfinance_offline_account_add: changes<{
    /**
     * Required here and a number, whereas 'bank/add_new' takes an optional `type` that is a
     * string.
     */
    account_type: number;
    bank_name: string;
    bank_no: string;
    bank_user: string;
  }>('predeposit'),
  newfinance_offline_account_del: changes<{id: string}>('predeposit'),
  newfinance_offline_recharge_add: changes<{
    /**
     * All five fields are required strings, so the amount goes out as text and the images have to
     * be brought into one string.
     */
    account_id: string;
    amount: string;
    remit_time: string;
    remark: string;
    images: string;
  }>('predeposit'),

  // Withdrawing
  'bank/index': reads<Nothing, WithdrawAccount[]>({...withdrawing, method: 'GET'}),
  'bank/fetch_amount_info': reads<Nothing, WithdrawAmountInfo>({...withdrawing, method: 'GET'}),
  'bank/add_new': changes<{type?: string; bank_name: string; bank_no: string; bank_user: string; area_id?: string}>(
    'withdrawal',
  ),
  'bank/delete': changes<{id?: string}>('withdrawal', {method: 'GET'}),
  predeposit_cash_list: reads<{page: number; pagesize: number; search_month: string}, {list?: WithdrawRecord[]}>({
    right: ['finance', 'withdrawal'],
  }),
  /** `is_edit` '1': the account has to be mended first. */
  'finance/cash_bank': changes<{pdc_amount: string; bank_id: string}, {is_edit?: Flag}>('withdrawal', {
    // Gives 'is_edit' when the flag is on and false otherwise: an answer with `is_edit` '1' counts
    // as refused under that name, one with '0' does not.
    refuses: ({is_edit}) => isOn(is_edit) && 'is_edit',
  }),

  // The deposit
  'finance_new/member_balance': reads<Nothing, DepositBalance>(bond),
  finance_new_new_deposit: changes<{pay_type?: Flag; deposit_amount: string; pay_password?: string}, RechargeOrder>(
    'bond',
  ),
  'finance_new/deposit_return': changes<{deposit_amount: string}>('bond'),

  // What the business brings
  /** Of the orders that were released, and of those that were taken. */
  member_order_count_member_order_data: reads<CodedPeriod, Partial<Record<string, Flag>>>(figures),
  member_order_count_store_order_data: reads<CodedPeriod, Partial<Record<string, Flag>>>(figures),
  member_order_count_weekly_report: reads<{type: number; week_month: string}, WeeklyReportData>(figures),
  member_caiwu_count_get_bill_core_data: reads<Turnover, Row>(figures),
  member_caiwu_count_get_bill_rank_data: reads<Turnover, RankRow[]>(figures),
  member_caiwu_count_get_manage_source_data: reads<Period & {type: string}, {title?: string; order_val?: string}[]>(
    figures,
  ),
  member_caiwu_count_get_trend_data: reads<Period & {type: string}, TrendPoint[]>(figures),
  member_caiwu_count_get_manage_sum_data: reads<Period, Row>(figures),
  member_caiwu_count_get_deal_data: reads<Period, Row>(figures),
  dy_count_get_manage_data: reads<CodedPeriod, Row>(figures),
  dy_count_get_chart_data: reads<CodedPeriod & {type: string}, {date?: string; all_data?: string}[]>(figures),
  dy_count_get_order_list: reads<Partial<CodedPeriod> & {type: string; page: number; size: number}, unknown>(figures),
};
