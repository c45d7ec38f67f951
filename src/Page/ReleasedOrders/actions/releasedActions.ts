import {
  awaitsPhotoReview,
  DeliverType,
  FlowerAuditStatus,
  isPickUp,
  OrderState,
  OrderStates,
  ReleaseOrderGroup,
} from '../../../model/order';
import {cents, isOff} from '../../../util';
import type {ReleasedOrder} from '../records';

const {Audit} = FlowerAuditStatus;
const open = [OrderState.open, OrderState.toCooperating, OrderState.toAssigned] as const;

/** The platform's words for a finished order whose shop has not been reviewed. */
const TO_REVIEW = '待评价';
/** A shop that has kept some of the money is reviewed after a refund, too. */
const awaitsReview = ({isReviewed, status_info, refund_buy_amount, order_amount}: ReleasedOrder) =>
  isReviewed === undefined ? status_info === TO_REVIEW : !isReviewed && cents(refund_buy_amount) < cents(order_amount);

type Offered = (order: ReleasedOrder) => boolean;
/** What the releaser delivered itself has no shop to review, and nobody who could pay something back. */
const hasShop: Offered = ({to_id}) => !isOff(to_id);
/** What a releaser can do with an order, the most wanted first: the states that offer it, and what else must hold. */
const table = {
  立即发布: [OrderStates.unpublished],
  自己配送: [[OrderState.complete]],
  取消发布: [[OrderState.complete, OrderState.incomplete, OrderState.imported]],
  立即支付: [[OrderState.toPay]],
  选择花店: [[OrderState.open], order => !!order.if_select_other_store],
  加价: [[OrderState.open]],
  再次推送: [[OrderState.open]],
  提醒接单: [[OrderState.toCooperating, OrderState.toAssigned]],
  // Also when it cannot be paid, because its shop takes no more orders of this member.
  再来一单: [[OrderState.toPay, OrderState.expired, OrderState.cancelled]],
  审核花图: [[OrderState.taken], order => String(order.examine_status) === Audit],
  提醒发货: [[OrderState.taken], order => !isPickUp(order) && !awaitsPhotoReview(order)],
  确认收货: [[OrderState.delivered]],
  去评价: [OrderStates.ended, order => hasShop(order) && awaitsReview(order)],
  修改申请: [[OrderState.refundAsked, OrderState.refundRefused]],
  平台介入: [[OrderState.refundAsked, OrderState.refundRefused]],
  上传凭证: [[OrderState.refundAsked, OrderState.appeal]],
  售后详情: [OrderStates.afterSale],
  配送详情: [
    [OrderState.onTheWay, OrderState.delivered, OrderState.finished],
    ({deliver_type}) => [DeliverType.courier, DeliverType.platform].some(type => type === String(deliver_type)),
  ],
  修改贺卡: [[OrderState.taken]],
  修改订单: [[...open, OrderState.taken]],
  订单跟进: [OrderStates.underWay],
  补打面单: [
    [...open, ...OrderStates.underWay, OrderState.finished],
    ({order_source}) => String(order_source) === SHORT_VIDEO,
  ],
  申请售后: [[...OrderStates.underWay, OrderState.finished], hasShop],
  撤销申诉: [[OrderState.appeal]],
  取消申请: [[OrderState.refundAsked, OrderState.refundRefused]],
  取消订单: [OrderStates.waiting],
} satisfies Record<string, [states: readonly string[], offered?: Offered]>;
/** `order_source` of the short-video shop. */
const SHORT_VIDEO = '22';

export type ReleasedActionTitle = keyof typeof table;
/** Actions that are always possible and never the next step of an order: their buttons are not red. */
const quiet: ReleasedActionTitle[] = [
  '修改贺卡',
  '修改订单',
  '订单跟进',
  '补打面单',
  '申请售后',
  '撤销申诉',
  '取消申请',
  '取消订单',
];
export interface ReleasedAction {
  title: ReleasedActionTitle;
  /** The step that is wanted next. */
  isRed: boolean;
  /** Why it cannot be done now. */
  why?: string;
}

const NO_REFUND_LEFT = '您的退款申请次数已达上限，无法申请退款！';
const applies = ({have_refund_num}: ReleasedOrder) => (Number(have_refund_num) > 0 ? undefined : NO_REFUND_LEFT);
const obstacles: Partial<Record<ReleasedActionTitle, (order: ReleasedOrder) => string | undefined>> = {
  申请售后: applies,
  修改申请: applies,
  提醒发货: ({yes_remind_send}) => (yes_remind_send ? '您已提醒过花店，请耐心等待' : undefined),
  撤销申诉: ({violation_end_time}) => (Number(violation_end_time) > 0 ? '平台已作出裁定，不能撤销' : undefined),
  // Without `able_complain` the button works, and the platform refuses if need be.
  平台介入: ({complain_tip}) =>
    Number(complain_tip?.able_complain ?? 1) === 1 ? undefined : '暂不能申请平台介入，请先等待花店处理您的售后申请',
};

/** In two groups the lists send codes that mean another thing elsewhere. */
export function stateOf({order_state}: ReleasedOrder, group = ''): string {
  const state = String(order_state);
  if (group === ReleaseOrderGroup.Release_Group_Complete && state === OrderState.complete) return OrderState.finished;
  if (group === ReleaseOrderGroup.Release_Group_WaitOutTime && state === OrderState.cancelled)
    return OrderState.expired;
  return state;
}

/** The buttons of a released order, the most wanted first. `group` is the list it stands in, '' for none. */
export function releasedActions(order: ReleasedOrder, group = ''): ReleasedAction[] {
  const state = stateOf(order, group);
  const actions = (Object.keys(table) as ReleasedActionTitle[])
    .filter(title => {
      const [states, offered = () => true] = table[title] as [readonly string[], Offered?];
      return states.includes(state) && offered(order);
    })
    .map(title => ({title, why: obstacles[title]?.(order)}));
  const next = actions.find(({title, why}) => !why && !quiet.includes(title));
  return actions.map(action => ({...action, isRed: action === next}));
}
