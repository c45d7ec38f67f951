/*
 * Declares the endpoints for invoices, pairing each endpoint's name with the parameters it takes,
 * the answer it gives and the right that goes with it. Entries made with `reads` query, and those
 * that name a right wrap it in an object; entries made with `changes` alter something and get the
 * right itself as first argument. Screens refer to an entry by its key: ChooseOrderInvoicePage
 * hands 'buyer_invoice_order_list' to `ask` and gives 'buyer_invoice_apply_oneclick_invoice' to
 * `write` as the path. The interfaces above the table describe shapes that several entries or
 * screens share.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {
  Channel,
  ChannelShop,
  GroupedRequest,
  InvoiceFilter,
  InvoiceRequestRecord,
  InvoiceTitle,
} from '../../model/invoice';
import type {JumpData} from '../../model/jump';
import {issuingLimit, type LimitCode, placingLimit} from '../../model/limits';
import type {Order} from '../../model/order';
import {isOn, type Row} from '../../util';
import type {OneClickOrders} from './apply/DirectInvoiceConfirmModal';
import type {InvoiceableOrder} from './apply/invoiceable';
import type {TaxLogin, YearInvoice} from './assistant/AssistantGate';
import type {InvoiceCase} from './dispute/steps';
import type {SystemNotice} from './manage/InvoiceSystemNoticeModal';
import type {OfflineInvoiceRecord} from './offline/OfflineInvoiceDetailPage';
import type {OfflineInvoice} from './offline/offline';
import type {ServiceInvoiceRecord} from './service/serviceInvoice';

/** A request for an invoice, or several that one invoice covers. */
interface RequestKey {
  /**
   * Both ids are optional to the compiler, so an object with neither still passes as a RequestKey;
   * setting the fitting one is up to the caller.
   */
  invoice_id?: string;
  /**
   * The two group lists take an id of this name too, but as a required parameter beside page and
   * size.
   */
  group_id?: string;
}
/**
 * The index signature lets a list screen add state keys beyond the declared ones. The price is
 * that a misspelt key compiles as well, while page, size and is_group keep their declared types.
 */
type RequestQuery = InvoiceFilter & {page?: number; size?: number; is_group?: string; [state: string]: unknown};
/**
 * Joined with a RequestKey when a shop rejects a request or replenishes its appeal; both texts are
 * required there.
 */
interface Evidence {
  appeal_content: string;
  appeal_pic: string;
}
/**
 * One shape serves both the complaint and the call for the platform. Taking them back differs:
 * buyer_invoice_invoice_cancel_complain wants a RequestKey, buyer_invoice_invoice_cancel_platform
 * an invoice_sn.
 */
interface Complaint extends RequestKey {
  complain_reason: string;
  complain_content: string;
  complain_pic: string;
}

/** To see a request, from either side. */
const eitherSide: LimitCode[] = ['invoice', ...issuingLimit];
/** To have invoices issued by the assistant. */
const assistantLimit: LimitCode[] = [...issuingLimit, 'store_invoice_service'];
/** Invoices of the platform about its services. */
export const serviceLimit: LimitCode[] = ['invoice', 'store_service_invoice'];
/**
 * `as const` keeps the type of `right` at the literal 'invoice' instead of widening it to string.
 * The releaser's changes name 'invoice' themselves, so altering this object does not reach them.
 */
const releaser = {right: 'invoice'} as const;
/**
 * Wraps the same list that the shop's changes get directly, so an edit to issuingLimit reaches
 * both kinds of entry.
 */
const shop = {right: issuingLimit};

/**
 * Answers the request lists of both sides, so a field added here shows up for the releaser and the
 * shop alike.
 */
interface InvoiceRequests {
  list?: InvoiceRequestRecord[];
  /** What the releaser may expect. */
  invoice_desc?: string;
}
/**
 * An entry is added through invoice_invoice_log_add, which sends the content but neither time nor
 * name; those two come only with the answer.
 */
export interface InvoiceLog {
  list?: {content?: string; time?: string; name?: string}[];
}
/**
 * Being JumpData as well, an advert can be passed on as it is wherever a jump target is wanted.
 */
export type InvoiceAdvert = JumpData & {adv_id?: string; image_url_url?: string};
export interface AssistantAnswer {
  /**
   * May arrive as a number or as text, so convert before comparing: with '1' a test for === 1
   * fails.
   */
  status?: number | string;
  /**
   * The same two names are the parameters of seller_invoice_pbs_login, where both are required;
   * here either can be absent.
   */
  username?: string;
  password?: string;
  system_notice?: SystemNotice;
  year_invoice?: YearInvoice;
}
/**
 * Read before the shop has everything issued at once. These totals are not declared as parameters
 * of seller_invoice_oneclick_three_invoicing.
 */
export interface InvoiceEstimate {
  /**
   * Convert before calculating: for '3' the expression invoice_count + 1 gives '31', not 4.
   */
  invoice_count?: string | number;
  invoice_amount?: string;
}

/** Invoices for orders between two shops, and those of the platform for its services. */
export const invoicesApi = {
  // The releaser's side
  buyer_invoice_get_invoice_count: reads<Nothing, Row>(releaser),
  buyer_invoice_order_list: reads<InvoiceFilter & {page: number; size: number}, {list?: InvoiceableOrder[]}>(releaser),
  buyer_invoice_get_oneclick_order: reads<Nothing, OneClickOrders>(releaser),
  buyer_invoice_apply_invoice: changes<{
    /**
     * Ids joined by commas, so orders 12 and 15 go as '12,15'.
     */
    order_ids: string;
    /**
     * ApplyInvoicePage sends 2 for a company and 1 for any other title.
     */
    invoice_type: number;
    invoice_title?: string;
    /**
     * This field and the four after it are sent for companies only, with an empty text for each
     * detail that was not filled in.
     */
    invoice_code?: string;
    /**
     * The names differ from those in the form: `address` becomes invoice_addr, `invoice_mobile`
     * becomes invoice_phone, and the bank fields gain a prefix.
     */
    invoice_addr?: string;
    invoice_phone?: string;
    invoice_bank_name?: string;
    invoice_bank_account?: string;
  }>('invoice'),
  buyer_invoice_apply_oneclick_invoice: changes<{order_ids: string}>('invoice'),
  buyer_invoice_cancel_invoiceable_orders: changes<{order_ids: string}>('invoice'),
  buyer_invoice_get_invoice_address_list: reads<Nothing, {invoice_title?: string}[]>({right: eitherSide}),
  buyer_invoice_invoice_list: reads<RequestQuery, InvoiceRequests>(releaser),
  buyer_invoice_group_invoice_list: reads<{page: number; size: number; group_id: string}, {list?: GroupedRequest[]}>(
    releaser,
  ),
  buyer_invoice_invoice_info: reads<RequestKey, InvoiceRequestRecord>(releaser),
  buyer_invoice_invoice_order_list: reads<RequestKey, {list?: Order[]}>(releaser),
  buyer_invoice_invoice_complain_detail: reads<RequestKey, InvoiceCase>(releaser),
  buyer_invoice_cancel_invoice: changes<RequestKey>('invoice'),
  buyer_invoice_invoice_check: changes<{invoice_sn?: string}>('invoice'),
  buyer_invoice_get_complain_reason: reads<Nothing, {value?: string}[]>(),
  buyer_invoice_invoice_complain: changes<Complaint>('invoice'),
  buyer_invoice_invoice_platform: changes<Complaint>('invoice'),
  buyer_invoice_invoice_cancel_complain: changes<RequestKey>('invoice'),
  buyer_invoice_invoice_cancel_platform: changes<{invoice_sn?: string}>('invoice'),

  // What invoices are made out to
  invoice_get_release_config: reads<Nothing, Row>(releaser),
  invoice_set_auto_invoice_switch: changes<{is_release_auto_invoice: string}>('invoice'),
  invoice_set_auto_month_invoice: changes<{is_auto_month_invoice: string; day: string}>('invoice'),
  invoice_invoice_address_list: reads<{page: number; limit: number; is_open?: string}, {list?: InvoiceTitle[]}>({
    right: ['invoice', ...placingLimit],
  }),
  invoice_invoice_address_save: changes<Partial<InvoiceTitle>>('invoice'),
  invoice_invoice_address_del: changes<{invoice_address_id: string}>('invoice'),
  invoice_set_open_switch: changes<{id: string; is_open: string}>('invoice'),
  /** The channels that the member has shops on; with `type` the shops on those. */
  invoice_get_three_store_list: reads<{type?: string}, {list?: (Channel & ChannelShop)[]}>(releaser),

  // The shop's side
  seller_invoice_get_invoice_count: reads<{is_group?: string | number}, Row>(shop),
  seller_invoice_invoice_list: reads<RequestQuery, InvoiceRequests>(shop),
  seller_invoice_group_invoice_list: reads<{page: number; size: number; group_id: string}, {list?: GroupedRequest[]}>(
    shop,
  ),
  seller_invoice_invoice_info: reads<RequestKey, InvoiceRequestRecord>(shop),
  seller_invoice_invoice_order_list: reads<RequestKey, {list?: Order[]}>(shop),
  seller_invoice_invoice_complain_detail: reads<RequestKey, InvoiceCase>(shop),
  seller_invoice_save_invoice: changes<RequestKey & {invoice_img: string}>(issuingLimit),
  seller_invoice_invoice_notice_check: changes<RequestKey>(issuingLimit),
  seller_invoice_invoice_agree: changes<RequestKey & {invoice_img: string}>(issuingLimit),
  seller_invoice_invoice_reissue: changes<RequestKey & {invoice_img: string}>(issuingLimit),
  seller_invoice_invoice_reject: changes<RequestKey & Evidence>(issuingLimit),
  seller_invoice_invoice_replenish_appeal: changes<RequestKey & Evidence>(issuingLimit),
  invoice_invoice_log_list: reads<{invoice_sn: string; is_receive: string}, InvoiceLog>({right: eitherSide}),
  invoice_invoice_log_add: changes<{content: string; invoice_sn: string; is_receive: string}>(eitherSide),

  // The assistant that issues them
  seller_invoice_get_invoice_ad: reads<Nothing, {adv?: InvoiceAdvert[]}>(),
  seller_invoice_get_pbs_status: reads<Nothing, AssistantAnswer>({right: assistantLimit}),
  seller_invoice_get_login_status: reads<Nothing, TaxLogin>({right: assistantLimit}),
  seller_invoice_pbs_login: changes<{username: string; password: string}>(assistantLimit),
  /** `is_invoice_quota` '1': it may issue no more of them. */
  seller_invoice_apply_invoice_service: changes<
    {group_ids: string; invoice_ids: string; is_check_quota: string},
    {is_invoice_quota?: string}
  >(issuingLimit, {refuses: ({is_invoice_quota}) => isOn(is_invoice_quota) && is_invoice_quota}),
  seller_invoice_get_oneclick_total: reads<Nothing, InvoiceEstimate>(shop),
  seller_invoice_oneclick_three_invoicing: changes(issuingLimit),

  // For what was sold without the platform
  seller_invoice_offline_invoice_statistics: reads<Nothing, Row>(shop),
  seller_invoice_offline_invoice_list: reads<
    InvoiceFilter & {invoice_status: string; page: number; size: number},
    {list?: OfflineInvoice[]}
  >(shop),
  seller_invoice_offline_invoice_info: reads<{invoice_id: string}, OfflineInvoiceRecord>(shop),

  // From the platform, about its services
  invoice_get_available_invoice_detail: reads<Nothing, Pick<ServiceInvoiceRecord, 'invoice_amount' | 'detail'>>({
    right: serviceLimit,
  }),
  invoice_get_license_info: reads<Nothing, ServiceInvoiceRecord>({right: serviceLimit}),
  invoice_open_invoice: changes<{invoice_company: string; invoice_duty: string; invoice_email: string}>(serviceLimit),
  invoice_invoice_detail: reads<{inv_id: string | number}, ServiceInvoiceRecord>({right: serviceLimit}),
  invoice_invoice_history_list: reads<InvoiceFilter & {page: number; size: number}, ServiceInvoiceRecord[]>({
    right: serviceLimit,
  }),
};
