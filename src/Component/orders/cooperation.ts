import {type Flag, isOn} from '../../util';
import type {WriteTo} from '../screen/Writer';

interface Shop {
  to_id?: string;
  is_hezuo_store?: Flag;
  /** '1': the releaser has blocked it. */
  is_member_black?: Flag;
}

/** Makes the shop of an order a cooperating one, or ends that. `leaving` is asked before the latter. */
export function cooperation(
  {to_id = '', is_hezuo_store, is_member_black}: Shop,
  leaving = '删除合作店之后将无法第一时间找到该合作店，是否确定删除？',
): WriteTo<'store/add_hezuo' | 'store/cancel_hezuo'> {
  const adds = !isOn(is_hezuo_store);
  const joining = isOn(is_member_black)
    ? '该用户您已添加到黑名单，是否继续添加合作店？'
    : '添加合作店之后您在下订单页面可以快速找到该花店，提升下单效率。';
  return {
    path: adds ? 'store/add_hezuo' : 'store/cancel_hezuo',
    params: {store_member_id: to_id},
    question: {title: adds ? '添加合作店' : '删除合作店', text: adds ? joining : leaving},
    says: () => (adds ? '已添加为合作店' : '已从合作店中删除'),
    fails: '操作失败',
  };
}
