import {shows} from '../../../services/proof';
import {type Flag, isOn, splice} from '../../../util';

/** What the two sides of an order say of each other; scores run from 1 to 5. */
export interface OrderReviewRecord {
  /** The other side. */
  store_name?: string;
  store_label?: string;
  store_star?: Flag;
  member_name?: string;
  /** The shop that made the order, about the releaser. */
  seval_credit?: Flag;
  seval_comment?: string;
  s_coment_img?: string[];
  /** The releaser, about the shop. */
  seval_desccredit?: Flag;
  seval_qualitycredit?: Flag;
  seval_deliverycredit?: Flag;
  seval_servicecredit?: Flag;
  seller_seval_comment?: string;
  b_coment_img?: string[];
  goods_thumb?: string[];
  send_imgurls?: string[];
}

/** One of the two reviews as it is shown. */
export interface ReviewBlock {
  title: string;
  not_comment_prompt: string;
  star_level: number;
  strating: {name: string; starCount: number}[];
  comment: string;
  imgList: string[];
}

/** What a releaser judges one by one, with the field that is sent. */
export const MARKS = [
  {name: '鲜花还原度', read: 'seval_qualitycredit', send: 'quality_credit'},
  {name: '配送速度', read: 'seval_deliverycredit', send: 'delivery_credit'},
  {name: '服务态度', read: 'seval_servicecredit', send: 'service_credit'},
] as const;

/** The other side's review first, then the viewer's own. `type` 1: the shop that made the order looks. */
export function reviewBlocks(record: OrderReviewRecord, type: unknown): ReviewBlock[] {
  const ofShop = {
    star_level: Number(record.seval_credit) || 0,
    strating: [],
    comment: record.seval_comment ?? '',
    imgList: splice(record.s_coment_img),
  };
  const ofReleaser = {
    star_level: Number(record.seval_desccredit) || 0,
    strating: MARKS.map(({name, read}) => ({name, starCount: Number(record[read]) || 0})),
    comment: record.seller_seval_comment ?? '',
    imgList: splice(record.b_coment_img),
  };
  const makes = isOn(type);
  const other = makes ? '鲜花经销商' : '接单方';
  return [
    {
      ...(makes ? ofReleaser : ofShop),
      title: `${other}（${record.store_name ?? ''}）的评价`,
      not_comment_prompt: `${other}暂时还未对你评价~`,
    },
    {...(makes ? ofShop : ofReleaser), title: '我的评价', not_comment_prompt: `暂时还未对${other}评价~`},
  ];
}

/**
 * After a lost answer: whether this review of the viewer's stands with the order. One of blanks alone has its stars, and
 * those at the ends of a text may be cut.
 */
export const hasReviewed = (order_id = '', makes: boolean, text: string) => {
  const is = (stars?: Flag, comment = '') => Number(stars) > 0 && comment.trim() === text.trim();
  return makes
    ? shows('seller/comment_show', {order_id}, ({comment}) => is(comment?.seval_credit, comment?.seval_comment))
    : shows('buyer/comment_show', {order_id}, ({comment}) =>
        is(comment?.seval_desccredit, comment?.seller_seval_comment),
      );
};
