// Codes that the servers and the pool's screens use, each beside its meaning. Compare them as text.

/** Kind of a pool list; the servers call it `type`. */
export const OrderPageType = {
  /** Open to every shop. */
  Normal: 1,
  /** Assigned to this shop by name. */
  MyAssign: 2,
  /** Orders on which this shop has quoted. */
  OfferPrice: 3,
} as const;
export type OrderPageType = (typeof OrderPageType)[keyof typeof OrderPageType];
/** Page type of the order map; it asks for a reload under this name too. */
export const MapReceiveOrderItem = 'MapReceiveOrderItem';

/** Outcome shown by the lists of quotes and of assigned orders; sent as `min_status`. */
export const OrderReceiveType = {UnderWay: 0, Received: 1, Expired: 2} as const;
export type OrderReceiveType = (typeof OrderReceiveType)[keyof typeof OrderReceiveType];

/** How an order stands for the shop that looks at it; worked out from `order_state` by the page, never sent. */
export const OrderStatus = {
  OrderStatus_Wait: 1,
  OrderStatus_HadReceive: 2,
  OrderStatus_WaitMeReceive: 3,
  OrderStatus_LoseEfficacy: 4,
  OrderStatus_WaitPay: 5,
  flower: 6,
} as const;
export type OrderStatus = (typeof OrderStatus)[keyof typeof OrderStatus];

/** What a shop can do with a row. */
export const ItemAction = {
  Receive: 'receive',
  OfferPrice: 'offerPrice',
  ModifyOfferPrice: 'modifyOfferPrice',
  CancelOfferPrice: 'cancelOfferPrice',
  Reject: 'reject',
} as const;
export type ItemAction = (typeof ItemAction)[keyof typeof ItemAction];

/** Why a quote came to nothing. */
export const QuoteLoseStatus = {Lose_HasReceived: 1, Lose_Expired: 2, Lose_OfferPrice: 3} as const;
export type QuoteLoseStatus = (typeof QuoteLoseStatus)[keyof typeof QuoteLoseStatus];

/** One choice of the pool's filter bar; `sort` is what the server gets. */
export interface PoolOption {
  title: string;
  sort: string;
  index: number;
}
const options = (...pairs: [title: string, sort: string][]): PoolOption[] =>
  pairs.map(([title, sort], index) => ({title, sort, index}));
/** Sent as `o`. */
export const sortItemArr = options(['综合排序', '2'], ['最新发布', '1'], ['距离最近', '3'], ['价格最高', '4']);
/** Sent as `order_type`. */
export const typeItemArr = options(['全部订单', '0'], ['普通单', '2'], ['报价单', '3']);

/** Seconds between two automatic reloads of the pool. */
export const AppRandNum = 30;
