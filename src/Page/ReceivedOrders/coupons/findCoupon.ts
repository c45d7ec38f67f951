import {type Answer, ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import type {Flag, Row} from '../../../util';

/** Where a coupon was bought. */
export const codeType = {CODE_TYPE_DYTG: 'dytg', CODE_TYPE_KSTG: 'kstg', CODE_TYPE_MTTG: 'mttg'} as const;

export interface CouponGoods {
  goods_id: string;
  goods_name?: string;
  goods_image?: string;
}
/** A customer's coupon, before it is used. */
export interface GroupBuyCouponInfo {
  type?: string;
  goods_info?: CouponGoods[];
  code_str?: string;
  pay_amount?: string;
  /** What the shop gets. */
  order_money?: string;
}
/** The coupon behind a share link ({url}) or a typed code ({code, type}); `msg` says why there is none. */
export async function findCoupon(query: Row): Promise<Answer<GroupBuyCouponInfo>> {
  const answer = await behindHud(ask('dy_order_get_order_info', query));
  return answer.ok ? answer : {...answer, msg: answer.msg || (query.url ? '查询失败' : '订单数据获取失败')};
}

/** A coupon that was written off. */
export interface WriteOffRecord {
  id: string;
  order_id?: string;
  goods_image?: string;
  goods_desc?: string;
  dy_code?: string;
  add_time?: string;
  send_mobile?: string;
  /** '1': the write-off was taken back. */
  status?: Flag;
  /** '1': the record tells who kept what. */
  type?: Flag;
  /** '1': it can still be taken back. */
  is_can_verification?: Flag;
  pay_amount?: string;
  dy_order_plate?: string;
  dy_order_plate_money?: string;
  dy_order_sage?: string;
  dy_order_sage_money?: string;
  dy_order_withdraw?: string;
  dy_order_withdraw_money?: string;
  dy_order_extract?: string;
  dy_order_extract_money?: string;
  order_amount?: string;
}
