import type {Flag} from '../../../util';

/** `order_status` of a takeaway order. */
export const TakeawayOrderState = {
  waitReceive: '0',
  waitSend: '5',
  cuidan: '10',
  waitZinquoSure: '15',
  returnMoneying: '20',
  returnMoneyComplete: '25',
  orderComplete: '30',
} as const;

/** An order can still be passed on. */
const openStates: string[] = [TakeawayOrderState.waitReceive, TakeawayOrderState.waitSend];

/** The takeaway platforms; `type` of an order. */
export const OrderScreenType = {all: 0, eleme: 3, meituan: 4, ebai: 7} as const;
export const platformNames: Record<string, string> = {3: '淘宝闪购', 4: '美团外卖', 7: '饿百'};

/** Groups of the list, with what an empty one says. */
export const takeawayGroups = [
  {group: '0', title: '待接单', empty: '暂无待接单'},
  {group: '1', title: '待配送', empty: '暂无配送单'},
  {group: '2', title: '催单', empty: '暂无催单'},
  {group: '3', title: '待确认', empty: '暂无待确认单'},
  {group: '4', title: '售后', empty: '暂无售后单'},
  {group: '5', title: '已完成', empty: '暂无订单'},
];

export interface TakeawayOrder {
  order_id: string;
  order_sn?: string;
  type?: Flag;
  order_status?: Flag;
  /** '1': passed on into the network, as the order `zd_order_id`. */
  is_zd?: Flag;
  zd_order_id?: string;
  /** Seconds in which it can still be accepted. */
  limit_time?: Flag;
  receive_name?: string;
  receive_mobile?: string;
  address?: string;
  delivery_date?: string;
  send_name?: string;
  send_mobile?: string;
  goods_material?: string;
  imageUrl?: string[];
  quantity?: Flag;
  totalPrice?: string;
  takeaway_amount?: string;
  card_description?: string;
  order_remark?: string;
}

export type TakeawayAction =
  | 'receiveOrder'
  | 'changeOrder'
  | 'refuseOrder'
  | 'startSend'
  | 'returnOrder'
  | 'sureOrder'
  | 'checkChangeOrder'
  | 'waitZinquoSure'
  | 'afterSale';
export const buttonTexts: Record<TakeawayAction, string> = {
  receiveOrder: '接收订单',
  changeOrder: '一键转单',
  refuseOrder: '拒绝订单',
  startSend: '开始配送',
  returnOrder: '申请退单',
  sureOrder: '确认',
  checkChangeOrder: '查看转单',
  waitZinquoSure: '等待平台确认',
  afterSale: '处理售后',
};

/** Each state in words, with what stands before and behind the button of the transfer. */
const states: Record<string, {text: string; buttons: (transfer: TakeawayAction[]) => TakeawayAction[]}> = {
  0: {text: '待接单', buttons: transfer => ['refuseOrder', ...transfer, 'receiveOrder']},
  5: {text: '待配送', buttons: transfer => ['returnOrder', ...transfer, 'startSend']},
  10: {text: '订花人催单', buttons: transfer => [...transfer, 'sureOrder']},
  15: {text: '待确认', buttons: transfer => [...transfer, 'waitZinquoSure']},
  20: {text: '订花人退单', buttons: transfer => [...transfer, 'afterSale']},
  25: {text: '退单完成', buttons: transfer => transfer},
  30: {text: '已完成', buttons: transfer => transfer},
};
export const statusText = ({order_status}: TakeawayOrder): string => states[String(order_status)]?.text ?? '';
/** The buttons of an order's state, from left to right. */
export function buttonsOf({order_status, is_zd}: TakeawayOrder): TakeawayAction[] {
  const canTransfer = openStates.includes(String(order_status));
  const transfer: TakeawayAction[] = String(is_zd) === '1' ? ['checkChangeOrder'] : canTransfer ? ['changeOrder'] : [];
  return states[String(order_status)]?.buttons(transfer) ?? [];
}
