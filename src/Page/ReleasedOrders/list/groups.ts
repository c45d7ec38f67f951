/*
 * Describes the releaser's order groups as data and builds tabs, chips and list requests for them.
 * Tabs and chips join the titles of the table with counts that are looked up by field name, and
 * the choice of a starting part reads the same fields. The request is made from group, part and
 * filter alone, without the table. The order of the table matters: it is the order of the tabs,
 * and the second entry is taken by its index as the unpublished orders.
 */
import type {OrderGroupTab, OrderSubStateChip} from '../../../Component/orders/list';
import {
  type OrderFilter,
  OrderState,
  orderListParams,
  ReleaseOrderGroup,
  ReleaseOrderState,
} from '../../../model/order';
import type {Flag} from '../../../util';

const G = ReleaseOrderGroup;
const S = ReleaseOrderState;

/**
 * Numbers by field name. A field may be missing, and its tab or chip then has an undefined count.
 */
export type Counts = Partial<Record<string, Flag>>;
interface Group {
  group: ReleaseOrderGroup;
  title: string;
  /** Field of the orders' counts with the number of the whole group. */
  total?: string;
  /** Its parts, each with the field that counts it. */
  chips?: [title: string, state: string, count?: string][];
}
/**
 * Shared first chip of the groups that can show all their parts together; it has no count field.
 */
const all: [string, string] = ['全部', S.Release_All];

/** The releaser's groups in the order of their tabs. */
export const releaseGroups: Group[] = [
  {group: G.Release_Group_All, title: '全部'},
  {
    group: G.Release_Group_Publish,
    title: '待发布',
    total: 'released_count',
    chips: [
      ['信息完整', S.Release_AllInfo, 'com_count'],
      ['信息缺失', S.Release_InfoLoss, 'defectCount'],
      ['已取消', S.Release_CancelPublish],
      ['API导入', S.Release_ByApi, 'api_published_count'],
    ],
  },
  {
    group: G.Release_Group_WaitDeal,
    title: '待处理',
    total: 'pending_count',
    chips: [
      all,
      ['待付款', S.Release_WaitPay, 'pending_pay_count'],
      ['待合作店接单', S.Release_WaitCooperationStoreReceive, 'he_wait_count'],
      ['指定待接收', S.Release_WaiteReceive, 'received_received_count'],
    ],
  },
  {group: G.Release_Group_WaitReceive, title: '待接单', total: 'received_count'},
  {group: G.Release_Group_QuotationOrder, title: '报价单', total: 'offer_count'},
  {
    group: G.Release_Group_WaitOutTime,
    title: '已过期',
    total: 'expired_count',
    chips: [all, ['未接单已过期', S.Release_TimeOUt_NoReceive], ['未付款已过期', S.Release_TimeOut_NoPay]],
  },
  {
    group: G.Release_Group_Trading,
    title: '交易中',
    total: 'transactionc_ount',
    chips: [
      all,
      ['待上传花图', S.Release_WaitUploadFlower, 'reviewed_uploaded_count'],
      ['待审图', S.Release_WaitAudit, 'reviewed_count'],
      ['审图失败', S.Release_AuditFail, 'reviewed_err_count'],
      ['待自提', S.Release_WaitZiTi, 'mentioned_count'],
      ['已接收', S.Release_Received, 'accepted_count'],
      ['配送中', S.Release_Delivery, 'distribution_count'],
      ['待确认完成', S.Release_WaitSure, 'confirmed_count'],
    ],
  },
  {
    group: G.Release_Group_Refund,
    title: '售后',
    total: 'aftersale_count',
    chips: [
      all,
      ['退款中', S.Release_refund, 'refund_progress_count'],
      ['不同意退款', S.Release_Refund_Disagree, 'noagree_refund_count'],
      ['退款成功', S.Release_Refund_Success, 'succ_refund_count'],
      ['申诉中', S.Release_refund_Complaint, 'appeal_count'],
      ['申诉完成', S.Release_refund_Complete, 'completion_count'],
    ],
  },
  {
    group: G.Release_Group_Complete,
    title: '已完成',
    chips: [
      all,
      ['待评价', S.Release_Complete_WaitEvaluate, 'tobe_evaluated_count'],
      ['已完成', S.Release_Complete_Complete],
      ['主动取消', S.Release_Complete_CancelOrder],
    ],
  },
];

/**
 * A group without a total field, such as the first one, gets an undefined count.
 */
export const tabsOf = (counts: Counts): OrderGroupTab[] =>
  releaseGroups.map(({group, title, total}) => ({group, title, count: total && counts[total]}));
/**
 * A group without chips gives an empty list.
 */
export const chipsOf = ({chips = []}: Group, counts: Counts): OrderSubStateChip[] =>
  chips.map(([title, state, count]) => ({title, state, count: count && counts[count]}));

/** Groups whose parts are counted by a question of their own. */
export const countsItsParts = ({group}: Group) =>
  (
    [G.Release_Group_WaitDeal, G.Release_Group_Trading, G.Release_Group_Refund, G.Release_Group_Complete] as string[]
  ).includes(group);

/** The part of the unpublished orders to begin with: the first in which there are any. */
export function firstPublishState(counts: Counts): string {
  // Listed by preference, and cancelled orders are no candidate. With com_count 0, defectCount 3
  // and api_published_count 5 the result is Release_InfoLoss.
  const states = [S.Release_AllInfo, S.Release_InfoLoss, S.Release_ByApi];
  const chips = releaseGroups[1]!.chips!;
  // The assertions hold only while each of these states has a chip with a count field in the
  // table. A missing count becomes NaN, which is not above 0, so it reads as none.
  const filled = states.find(state => Number(counts[chips.find(chip => chip[1] === state)![2]!]) > 0);
  return filled ?? S.Release_AllInfo;
}

/** Where a group's orders are asked for, and with what. Some groups are parts of another one to the servers. */
export function releasedRequest(group: ReleaseOrderGroup, state: string | undefined, filter: OrderFilter) {
  const params = orderListParams('released', group, filter);
  // Expired orders carry their part in expire_type, because order_state is taken by the fixed
  // value set further down. An empty string is still sent; only undefined leaves the part out.
  if (state !== undefined) params[group === G.Release_Group_WaitOutTime ? 'expire_type' : 'order_state'] = state;
  const wait = G.Release_Group_WaitDeal;
  // Here group becomes Release_Group_WaitDeal and the group's own value moves to order_state,
  // replacing a part that was set above.
  if (group === G.Release_Group_WaitReceive || group === G.Release_Group_QuotationOrder)
    Object.assign(params, {group: wait, order_state: group});
  if (group === G.Release_Group_WaitOutTime) Object.assign(params, {group: wait, order_state: OrderState.expired});
  // Unpublished orders have a path of their own that gets no group. Those of Release_ByApi are the
  // exception: they use the general path and keep it.
  const isSaved = group === G.Release_Group_Publish && state !== S.Release_ByApi;
  if (isSaved) delete params.group;
  return {path: isSaved ? ('buyer_new_list' as const) : ('buyer_new_index' as const), params};
}
