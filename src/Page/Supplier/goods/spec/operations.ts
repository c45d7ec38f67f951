import {ask} from '../../../../api/ask';
import type {WriteTo} from '../../../../Component/screen/Writer';
import {recordsIn} from '../../../../util';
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

/** Whether the server has done it; undefined while nobody answers. An item goes with its last spec. */
export async function isOperated(
  type: OpType,
  ids: readonly Id[],
  goods_common_id: Id = '',
): Promise<boolean | undefined> {
  const {ok, data, silent} = await ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id});
  if (!ok && silent) return undefined;
  const found = recordsIn(data?.goods_info).filter(({goods_id}) => ids.some(id => String(id) === String(goods_id)));
  if (type === OpType.DeleteGoods) return !found.length;
  return found.length > 0 && !found.some(sku => appliesTo(type, sku));
}
