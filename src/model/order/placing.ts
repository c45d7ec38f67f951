import type {OrderGoods} from './records';

/** The goods of an order being placed: its entries, and what they come to. */
export interface PlaceOrderGoods {
  goods: (OrderGoods & {goods_image: string[]; order_id?: string; nk_goods_id?: string})[];
  /** One description for each entry. */
  goods_material: string[];
  /** The pictures of all. */
  goods_image: string[];
  /** Pieces of all goods together. */
  quantity: number | string;
  /** Read from a photo: there are no pictures yet. */
  isAiGoods?: boolean;
}
export const noGoods: PlaceOrderGoods = {goods: [], goods_material: [], goods_image: [], quantity: 0};

/** The goods of an order from its entries. */
export const goodsOf = (goods: PlaceOrderGoods['goods']): PlaceOrderGoods => ({
  goods,
  goods_material: goods.map(({goods_material}) => goods_material ?? '').filter(Boolean),
  goods_image: goods.flatMap(({goods_image}) => goods_image ?? []),
  quantity: goods.reduce((sum, {quantity}) => sum + (Number(quantity) || 0), 0),
});

/** How an order goes out: to one shop, to all near the receiver, or to shops that name their prices. */
export const PlaceMode = {MODE_ASSIGN: 1, MODE_NORMAL: 2, MODE_QUOTE: 3} as const;
export type PlaceMode = (typeof PlaceMode)[keyof typeof PlaceMode];

/** Where the form was opened from: an order's detail page, or with goods that are fixed. */
export const EnterType = {OrderDetail: 'OrderDetail', MFS: 'MFS', Other: 'Other'} as const;
export type EnterType = (typeof EnterType)[keyof typeof EnterType];

/** The order that the form releases: 1 a new one, 2 again, 3 a saved one, 4 a received one, 5 from an outside shop. */
export interface PlaceOrderInputInfo {
  order_id?: string;
  orderType?: string | number;
  /** The received order that is passed on. */
  parent_id?: string;
}
