import type {JumpData} from '../../../model/jump';
import {OrderState} from '../../../model/order';
import {type Amount, cents, type Flag} from '../../../util';

/** One word in an after-sale case: what a side has asked for, answered or shown, or what the platform has ruled. */
export interface RefundHistoryRecord {
  order_state?: Flag;
  /** 1: evidence that was added later. */
  is_add_voucher?: number;
  title?: string;
  dateline?: string;
  need?: string;
  desc?: string;
  /** '1': the flowers had been made, and had left the shop. */
  is_goods?: Flag;
  is_send_goods?: Flag;
  handle_message?: string;
  _goods_image?: string[];
  _image?: string[];
  _video?: string[];
}

export interface RefundProgressStep {
  name?: string;
  desc?: string;
  /** Above 0 once the case has come so far. */
  status?: number;
}

/** An after-sale case as one of its sides sees it. */
export interface RefundCaseData {
  order?: {
    order_state?: Flag;
    goods_thumb?: string;
    goods_material?: string;
    quantity?: Flag;
    payment_amount?: string;
    can_appeal?: Flag;
    have_refund_num?: number;
  };
  info?: {
    title?: string;
    cur_status?: Flag;
    /** Unix seconds until which the side whose turn it is may act. */
    time?: number;
    tips?: string;
    refund_buy_amount?: Amount;
    kou_amount?: Amount;
    refund_seller_amount?: Amount;
    desc?: string;
    refund_all?: Flag;
  };
  complain?: {
    complain_id?: Flag;
    can_appeal?: number;
    violation_id?: string;
    complain_tip?: {able_complain?: number; txt?: string};
    handle_evidence?: string;
    second_tips?: string;
    refund_buy_amount?: Amount;
    deposit_money?: Amount;
    refund_all_amount?: Amount;
  };
  second?: {id?: string};
  complain_result?: {result?: string; time?: string};
  sales_progress?: RefundProgressStep[];
  /** All that was said, which has a path of its own. */
  history?: RefundHistoryRecord[];
}

/** What is drawn again only when the case has changed. */
export const sameCase = (before: {data: RefundCaseData}, now: {data: RefundCaseData}) =>
  JSON.stringify(before.data) === JSON.stringify(now.data);

/** What the platform wants to say to whoever has called it in, and where that leads. */
export interface PromptConfig extends JumpData {
  contents?: string;
}

export type RefundAction = '取消申请' | '同意退款' | '拒绝退款' | '平台介入' | '修改申请' | '去申诉' | '发起申诉';

/** What a side can do about the case now. */
export function refundActions({order, complain}: RefundCaseData, isBuyer: boolean): RefundAction[] {
  switch (String(order?.order_state)) {
    case OrderState.refundAsked:
      return isBuyer ? ['取消申请'] : ['同意退款', '拒绝退款'];
    case OrderState.refundRefused:
      return isBuyer ? ['平台介入', '修改申请', '取消申请'] : [];
    case OrderState.refunded:
    case OrderState.appeal:
      return complain?.can_appeal === 1 ? ['去申诉'] : [];
    case OrderState.appealDone:
      return !isBuyer && String(order?.can_appeal) === '1' ? ['发起申诉'] : [];
    default:
      return [];
  }
}
/** Balance and deposit together do not cover what the shop is to give back. */
export const lacksMoney = ({complain}: RefundCaseData) =>
  cents(complain?.refund_buy_amount) + cents(complain?.deposit_money) < cents(complain?.refund_all_amount);
/** The platform may be called in. */
export const ableToComplain = ({complain}: RefundCaseData) => complain?.complain_tip?.able_complain === 1;
