import type {WriteTo} from '../../../../Component/screen/Writer';
import {type HcGoodsSku, HcGoodsStatus} from '../records';

type Id = string | number;

/** What can be done with specs that are saved. */
export const OpType = {ShelfGoods: 'shelfGoods', RemoveGoods: 'removeGoods', DeleteGoods: 'deleteGoods'} as const;
export type OpType = (typeof OpType)[keyof typeof OpType];

export const opWords: Record<OpType, string> = {shelfGoods: '上架', removeGoods: '下架', deleteGoods: '删除'};

/** What is on sale is taken down before it can be deleted. */
export function appliesTo(type: OpType, {goods_status}: HcGoodsSku): boolean {
  const status = Number(goods_status);
  if (type === OpType.ShelfGoods) return status === HcGoodsStatus.WaitList;
  return (type === OpType.RemoveGoods) === (status === HcGoodsStatus.HadList);
}

/** Puts specs on sale or takes them off. */
export const shelving = (type: OpType, goods: Id[]): WriteTo<'hcs_goods_upAndDownGoods'> => ({
  path: 'hcs_goods_upAndDownGoods',
  params: {status: type === OpType.ShelfGoods ? '1' : '0', goods},
  says: () => `已${opWords[type]}`,
  fails: '操作失败',
});
export const deletion = (goods: Id[]): WriteTo<'hcs_supplier_api_goods_batchOperate'> => ({
  path: 'hcs_supplier_api_goods_batchOperate',
  params: {type: 'delete', goods_ids: goods.join()},
  says: () => '已删除',
  fails: '操作失败',
});
