import {ask} from '../../../api/ask';
import type {SentTo} from '../../../api/contract';
import type {WriteTo} from '../../../Component/screen/Writer';
import type {Order, OrderGoods} from '../../../model/order';
import {store} from '../../../store';
import {getReceiveEditOrderNum, getReleaseEditOrderNum} from '../../../store/zqData';
import type {Flag} from '../../../util';

/** How a wish to change an order stands. A shop has five minutes to answer. */
export const OrderEditStatus = {review: '0', withdrawn: '1', refused: '2', lapsed: '3', agreed: '5'} as const;

/** What the platform lets this side do. */
export interface OrderEditButtons {
  is_refuse?: boolean;
  is_agree?: boolean;
  is_show?: boolean;
  is_withdraw?: boolean;
  is_edit?: boolean;
}
interface OrderEdit extends Order {
  edit_id?: string;
  refuse_msg?: string;
  /** Handed back with an agreement. */
  agree_key?: string;
  btn?: OrderEditButtons;
  store_id?: string;
}

/** As the list has it. */
export interface OrderEditRow extends OrderEdit {
  edit_status?: Flag;
  status_text?: string;
  create_time?: string;
  period_txt?: string;
  edit_name_txt?: string;
  goods_info?: OrderGoods[];
  label?: string[];
}

/** The newest wishes of the releaser, of one state or of all. */
export const askEdits = (state = '') =>
  ask('order_edit_list', {edit_type: '1', state, keyword: '', page: 1, pagesize: 20});

/** A changed field, before and after. */
export interface OrderEditRecordItem {
  name?: string;
  old?: string | OrderGoods[];
  present?: string | OrderGoods[];
}
/** In full. */
export interface OrderEditDetail extends OrderEdit {
  status?: Flag;
  /** Seconds left to answer. */
  period_time?: Flag;
  record?: OrderEditRecordItem[];
}

/** Why a shop refuses: one of the given reasons, and its own words. */
export interface Refusal {
  refuse_msg: string;
  other_msg: string;
}

const AGREEING = '注：同意修改后，务必按照修改后的订单信息配送，若产生售后以修改后信息为准。';
const answer = <P extends 'order_edit_agree' | 'order_edit_refuse' | 'order_edit_withdraw'>(
  path: P,
  params: SentTo<P>,
  said: string,
  question?: WriteTo<P>['question'],
): WriteTo<P> => ({
  path,
  params,
  question,
  cover: true,
  says: () => said,
  fails: '操作失败',
});
export const agreeToEdit = ({edit_id = '', agree_key = ''}: OrderEdit) =>
  answer('order_edit_agree', {edit_id, agree_key}, '已同意该订单的修改', {
    title: '是否同意修改订单信息？',
    text: AGREEING,
  });
export const refuseEdit = ({edit_id = ''}: OrderEdit, refusal: Refusal, said: string) =>
  answer('order_edit_refuse', {edit_id, ...refusal}, said);
export const withdrawEdit = ({edit_id = ''}: OrderEdit) =>
  answer('order_edit_withdraw', {edit_id}, '已撤回修改', '是否确认撤回修改申请?');

/** Counts the wishes of one side anew. */
export const recountEdits = (isReceive: boolean) =>
  void store.dispatch(isReceive ? getReceiveEditOrderNum() : getReleaseEditOrderNum());
