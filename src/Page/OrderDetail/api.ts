/*
 * Holds the typed table of server calls for one order: photos, notes, reviews, after-sale cases
 * and the order search. Each key is the name that `ask` or a write takes, and the type arguments
 * fix what is sent and what comes back. Reads take their right inside an options object, whereas
 * changes take the code or list of codes directly. The constants and interfaces above the table
 * exist so that paired calls of both sides share one right or one body.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import {type LimitCode, orderLimit, payingLimit} from '../../model/limits';
import type {Flag} from '../../util';
import type {PromptConfig} from '../OrderPool';
import type {AfterSaleReason} from './aftersale/AfterSaleReasonSheet';
import type {RefundCaseData, RefundHistoryRecord} from './aftersale/records';
import type {Examination} from './photos/FlowerPhotoExaminePage';
import type {PhotoOrder} from './photos/OrderStorePhotoPage';
import type {OrderEvalData} from './records';
import type {OrderReviewRecord} from './reviews/records';
import type {OrderLookupResult} from './search/OrderLookupCard';

/**
 * The required key of calls about one existing order. Calls that spell out `order_id?` themselves
 * accept a missing one, so the compiler does not catch a forgotten id there.
 */
interface OrderKey {
  order_id: string;
}
/** A released order, and one that was taken. */
const released = {right: 'buyer'} as const;
const taken = {right: 'seller'} as const;
/**
 * For reads that are open to both sides under the same path, such as the notes; paths that exist
 * once per side use `released` or `taken`.
 */
const either = {right: orderLimit};
/** Complaints about an order may end as a violation. */
export const caseLimit: LimitCode[] = [...orderLimit, 'store_violation'];
/** To look for orders, those of the micro-store among them. */
export const searchLimit: LimitCode[] = [...orderLimit, 'my_shop'];

/**
 * Body shared by `buyer_refund_new` and `buyer_complain_new`, which both answer with a
 * `prompt_config`. Only the order, `custom_reason` and `attachment` are required.
 */
interface Complaint extends OrderKey {
  refund_subject?: string;
  refund_need?: string;
  custom_reason: string;
  /**
   * One string, unlike the `images` array of `pin_kong/submit_examine`, so a list of pictures has
   * to become text before it is sent.
   */
  attachment: string;
  refund_money?: string;
  complain_video?: string;
}
/**
 * Both sides send this same shape, the buyer through `buyer_order_comment` and the shop through
 * `seller_order_comment`.
 */
interface Review {
  order_id?: string;
  goods_comment: string;
  comment_img: string;
  anonymous: string;
  store_credit?: number;
}
/** What the shop says in a case; '1' is yes. */
interface ShopAnswer {
  /**
   * Optional and a `Flag`, which matches what `word` accepts as its `Sent`, so an answer to a case
   * can be passed through there.
   */
  order_id?: Flag;
  is_goods?: string;
  is_send_goods?: string;
  refund_reason?: string;
  appeal_need?: string;
  flower_img?: string;
}

/**
 * A count may be absent and may come as text or as a number. Convert before adding: '2' + 1 would
 * give '21'.
 */
type FoundCounts = Partial<
  Record<'seller_order_count' | 'buyer_order_count' | 'nk_order_count' | 'nk_seller_order_count', string | number>
>;
/**
 * A note as it is read, with `images` as a list; `order_order_follow_add` sends the same pictures
 * as one string.
 */
export interface OrderNote {
  name?: string;
  content?: string;
  images?: string[];
  time?: string;
}
/**
 * What `buyer_refund_order_info` answers. Names differ from those in `Complaint`: `subject` here
 * is `refund_subject` there, and `amount` is `refund_money`, so the object cannot be sent back as
 * it is.
 */
export interface RefundApplication {
  /** Name of the reason, key of the demand. */
  subject?: string;
  refund_need?: string;
  refund_reason?: string;
  amount?: string;
  refund_image?: string[];
}
/** What both sides have said so far: first the one that complains, then the shop. */
export interface ComplainInfo {
  /** Seconds until the ruling holds. */
  countdown?: number;
  /**
   * The reading call asks by `id`, but `violation/commit_appeal` names its case by `violation_id`.
   */
  violation_id?: string;
  complain_reason?: string;
  subject?: string;
  complain_appeal?: string;
  complain_pic?: string[];
  complain_video?: string[];
  complain_content?: string;
  complain_image?: string[];
  violation_complain_video?: string[];
  /**
   * The shop's half mirrors the half above: a message with pictures and videos, then a content
   * text with images and videos of its own.
   */
  appeal_message?: string;
  appeal_pic?: string[];
  appeal_video?: string[];
  appeal_content?: string;
  appeal_image?: string[];
  violation_appeal_video?: string[];
}

/** One order from either of its sides: photos, reviews, after-sale cases. */
export const orderDetailApi = {
  seller_get_order_eval: reads<OrderKey, OrderEvalData>({right: payingLimit}),
  'order/find_order': reads<{type?: Flag; keyword: string; page: number; size: number}, OrderLookupResult[]>({
    right: searchLimit,
  }),
  order_find_order_count_data: reads<{keyword: string}, FoundCounts>({right: searchLimit}),
  order_order_follow_list: reads<{order_id?: string}, {list?: OrderNote[]; is_show_receive?: string}>(either),
  order_order_follow_add: changes<{order_id?: string; content: string; images: string; is_show_receive: string}>(
    orderLimit,
  ),

  // Finished flowers, and what proves them
  'seller/get_flower_img': reads<OrderKey, PhotoOrder>(taken),
  'pin_kong/submit_examine': changes<OrderKey & {images: string[]}>('seller'),
  'pin_kong/get_orderinfo': reads<OrderKey, Examination>(released),
  'pin_kong/examine_image': changes<OrderKey & {reason_ids: string[]; remark: string; type: number}>('buyer'),
  'seller/order_send_img': changes<OrderKey & {attachment: string}>('seller'),
  'seller/order_send': changes<OrderKey & {attachment: string; deliver_id: string}>('seller'),
  seller_order_ziti: changes<OrderKey & {attachment: string}>('seller'),
  seller_new_add_nk_goods: changes<{goods_name: string; price: string; cat_id: string; images: string}>([
    'seller',
    'my_shop',
  ]),
  member_complain_voucher_submit: changes<
    OrderKey & {voucher_source: string; attachment: string; voucher_video?: string}
  >(orderLimit),

  // Reviews
  buyer_comment_info: reads<{order_id?: string}, {comment?: OrderReviewRecord}>(released),
  seller_comment_info: reads<{order_id?: string}, {comment?: OrderReviewRecord}>(taken),
  'buyer/comment_show': reads<OrderKey, {comment?: OrderReviewRecord}>(released),
  'seller/comment_show': reads<OrderKey, {comment?: OrderReviewRecord}>(taken),
  buyer_order_comment: changes<Review>('buyer'),
  seller_order_comment: changes<Review>('seller'),

  // After-sale cases
  buyer_refund_order_info: reads<OrderKey, RefundApplication>(released),
  buyer_subject: reads<OrderKey & {subject_id: string}, AfterSaleReason[]>(released),
  buyer_refund_new: changes<Complaint, {prompt_config?: PromptConfig}>('buyer'),
  buyer_complain_new: changes<Complaint, {prompt_config?: PromptConfig}>('buyer'),
  'buyer/cancel_refund_new': changes<OrderKey>('buyer'),
  'buyer/refund_info_new': reads<OrderKey, RefundCaseData>(released),
  'buyer/refund_history': reads<OrderKey, RefundHistoryRecord[]>(released),
  'seller/refund_info_new': reads<OrderKey, RefundCaseData>(taken),
  'seller/refund_history': reads<OrderKey, RefundHistoryRecord[]>(taken),
  'seller/subject': reads<Nothing, string[]>(),
  'seller/order_refund': changes<ShopAnswer & {refund_state: string; password?: string; attachment?: string}>('seller'),
  'seller/complain_new': changes<ShopAnswer & {complain_img: string; amount?: string; complain_video?: string}>(
    'seller',
  ),
  'violation/complain_info': reads<{id: Flag}, ComplainInfo>({right: caseLimit}),
  'violation/commit_appeal': changes<{
    violation_id?: string;
    /**
     * A number, so a boolean has to be converted before it is sent.
     */
    is_plaintiff: number;
    appeal_content: string;
    /**
     * One string on the way out, while `ComplainInfo` brings `appeal_image` back as a list.
     */
    appeal_image: string;
    appeal_video?: string;
  }>(caseLimit),
};
