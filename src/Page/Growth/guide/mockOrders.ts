/*
 * Holds a ready-made order for each guide operation, in the shape the order pool uses for its
 * details. What the orders share stands in one base object; an entry spreads it first and then
 * sets its own amount, goods and differing fields.
 */
import {imageUrl} from '../../../host/images';
import {OrderState} from '../../../model/order';
import type {DetailOrder} from '../../OrderPool';
import {GuideOperationType} from './media';

/**
 * A field named again after the spread wins: the quotation ends with distance '13.81', not '11.6'.
 * The amount and the goods are missing here, so an entry has to bring both.
 */
const common = {
  order_id: 'practice',
  order_state: OrderState.open,
  order_type: '2',
  quantity: '1',
  isinvoice: 0,
  area_info: '浙江省 杭州市 西湖区',
  distance: '11.6',
  examine_status: '1',
  remark: '请严格按照订单和花图制作，保证花材新鲜。',
  receive_address: '青石巷18号',
  total_num: '269',
  month_num: '82',
  seven_num: '57',
  refund_num: '98',
  hand_num: 53,
  auto_num: 215,
  claim_point: '0.00',
  complain_point: '0.00',
  cancel_point: '6.43',
  black_point: '0.00',
};
/**
 * Gives a list with one goods entry. '.png' is added here, so picture names are passed without it.
 */
const bouquet = (material: string, ...pictures: string[]) => [
  {goods_material: material, goods_image: pictures.map(name => imageUrl(`${name}.png`))},
];
/**
 * Two orders hold this same array, so a change made through one would show in the other.
 */
const large = bouquet(
  '红玫瑰33枝，搭配尤加利，黑色雾面纸包装，丝带蝴蝶结',
  'flowers/rose-red-33',
  'flowers/rose-red-32',
);

/** The orders that newcomers practise on. Nobody has placed them. */
export const practiceOrders: Record<GuideOperationType, DetailOrder> = {
  [GuideOperationType.Quotation]: {
    ...common,
    order_type: '3',
    order_amount: '10.00',
    distance: '13.81',
    examine_status: '0',
    remark: '',
    total_num: '13',
    month_num: '5',
    seven_num: '2',
    refund_num: '3',
    hand_num: 2,
    auto_num: 10,
    cancel_point: '23.08',
    order_goods: large,
  },
  [GuideOperationType.RisePrice]: {...common, order_amount: '11.00', order_goods: large},
  [GuideOperationType.ReceiveOrder]: {
    ...common,
    order_amount: '70.00',
    receive_address: '桂雨路6号2幢',
    order_goods: bouquet(
      '香槟玫瑰11枝，搭配小雏菊，白色雪梨纸包装',
      'flowers/rose-champagne-11',
      'flowers/rose-champagne-9',
    ),
  },
};
