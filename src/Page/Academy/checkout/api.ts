import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code} from '../../../model/academy';
import {spendingLimit} from '../../../model/limits';
import type {AppPayment} from '../../../services/payment';

const server = 'academy';

/** What is ordered; a good goes by its id under each of the names that the servers know. */
export interface Ordered {
  goods_type?: Code;
  vip_type?: string;
  lession_id?: Code;
  activity_id?: Code;
  collection_id?: Code;
  recruit_id?: Code;
  token?: string;
}
export interface AcademyOrder {
  order_id?: string;
  /** A `GoodsType`, and the id of what was bought. */
  goods_type?: Code;
  id?: string;
  title?: string;
  img?: string;
  amount?: string;
  add_time?: string;
}
/** By its code: its price and what that makes a day, the same during an activity, and the price before. */
type PlanFields = Record<string, string | number | undefined>;

export const checkoutApi = {
  /** `payment_name` is the amount. */
  hy_order_unified: changes<Ordered, {order_id: string; payment_name: string}>('everybody', {server}),
  hy_buy_getLessionBuyInfo: reads<
    {lession_id: Code; is_activity: false; token?: string},
    {lession?: {lession_price?: string; lession_img?: string; lession_name?: string}}
  >({server}),
  hy_lession_get_collection_info: reads<{collection_id: Code; token?: string}, {img?: string; title?: string}>({
    server,
  }),
  hy_user_available_predeposit: reads<object, {available_predeposit?: string; is_pay_password?: number}>({
    server,
    right: spendingLimit,
  }),
  /** `app_pay` 0: from the balance with `paypassword`; 1: in another app, which a `url` opens or a further request names. */
  hy_payment_buy: changes<
    {order_id: string; payment_type: string; app_pay: 0 | 1; order_form?: 1; paypassword?: string; token?: string},
    {url?: string; amount?: string; order_no?: string} | undefined
  >('everybody', {server}),
  hy_pay_appalipay: changes<{paytype: string; amount: string; order_no: string}, AppPayment>('everybody', {server}),
  hy_pay_appwxpay: changes<{paytype: string; amount: string; order_no: string}, AppPayment>('everybody', {server}),
  /** Succeeds once the order is paid. */
  hy_order_getOrderPayStatus: reads<{order_id: string}>({server}),
  /** `status` '0' all, '1' group purchases under way, '2' done. */
  hy_order_getList: reads<{status: string; page: number; page_size: number}, AcademyPage<AcademyOrder>>({server}),
  hy_vip_v2config: reads<{token?: string}, PlanFields>({server}),
};
