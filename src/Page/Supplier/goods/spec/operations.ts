import {ask} from '../../../../api/ask';
import type {WriteTo} from '../../../../Component/screen/Writer';
import {fresh} from '../../fresh';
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

type Prices = Pick<HcGoodsSku, 'goods_amount' | 'group_purchase_amount'>;
type Stocks = Pick<HcGoodsSku, 'stock' | 'group_purchase_stock'>;
/** The specs to send, read when they are sent; undefined while that can't be done. */
type Skus = () => Promise<HcGoodsSku[] | undefined>;

/** One spec as it is now, but for what is changed of it. */
export const changedSku =
  (goods_id: Id, part: Prices | Stocks): Skus =>
  async () => {
    const now = await fresh(ask('hcs_supplier_api_GoodsNew_skuGoodsDetail', {goods_id}));
    return now && [{...now, ...part}];
  };
const sentOf =
  <Sent>(skus: Skus, view: (sku: HcGoodsSku) => Sent) =>
  async () => {
    const list = await skus();
    return list && {goods_info: list.map(view)};
  };
const words = {says: () => '修改成功', fails: '修改失败'};

/** New prices, in groups too; an emptied one is 0. */
export const pricing = (skus: Skus): WriteTo<'hc_supplier_api_GoodsNew_editPrice'> => ({
  path: 'hc_supplier_api_GoodsNew_editPrice',
  params: sentOf(skus, ({goods_id = '', goods_amount, group_purchase_amount}) => ({
    ...{goods_id, goods_amount: goods_amount || '0'},
    group_purchase_amount: group_purchase_amount || '0',
  })),
  ...words,
});
export const stocking = (skus: Skus): WriteTo<'hc_supplier_api_GoodsNew_editStock'> => ({
  path: 'hc_supplier_api_GoodsNew_editStock',
  params: sentOf(skus, ({goods_id = '', stock, group_purchase_stock}) => ({
    ...{goods_id, stock: stock || '0'},
    group_purchase_stock: group_purchase_stock || '0',
  })),
  ...words,
});
