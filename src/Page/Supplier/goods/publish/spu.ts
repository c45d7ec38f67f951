import {ask} from '../../../../api/ask';
import type {Checks} from '../../../../Component/forms';
import {added} from '../../../../services/proof';
import {isOn, recordsIn, textsIn} from '../../../../util';
import {fresh} from '../../fresh';
import {type HcGoodsSpu, HcGoodsStatus} from '../records';

export const MOST_PICTURES = 9;
const LEAST_PICTURES = 3;
export const MOST_KEYWORDS = 5;
const LEAST_NOTES = 10;

/** What must hold before goods are published. */
export const spuRules = (data: HcGoodsSpu): Checks => {
  const notes = String(data.purchase_notes ?? '').trim();
  return [
    [String(data.goods_name ?? '').trim(), '请输入商品名称', 'name'],
    [textsIn(data.search_keyword).length, '请添加搜索关键词', 'keywords'],
    [recordsIn(data.goods_media_info).length >= LEAST_PICTURES, `至少上传${LEAST_PICTURES}张商品图片`, 'pictures'],
    [!notes || notes.length >= LEAST_NOTES, '至少输入10个字的描述', 'notes'],
    [recordsIn(data.goods_info).length, '请添加商品规格', 'specs'],
    [!isOn(data.is_exempt) || Number(data.exempt_nums) > 0, '包邮数量必须大于0', 'exempt'],
  ];
};

/** Whether the goods have search words, pictures and a category; only then specs can be added. */
export const isComplete = ({search_keyword, goods_media_info, cate_name}: HcGoodsSpu): boolean =>
  textsIn(search_keyword).length > 0 && recordsIn(goods_media_info).length >= LEAST_PICTURES && !!cate_name;
export const mayDelete = ({goods_info}: HcGoodsSpu): boolean =>
  !recordsIn(goods_info).some(({goods_status}) => Number(goods_status) === HcGoodsStatus.HadList);

/** Specs carry the name of their goods. */
export const named = (data: HcGoodsSpu): HcGoodsSpu => ({
  ...data,
  goods_info: recordsIn(data.goods_info).map(sku => ({...sku, goods_name: data.goods_name})),
});
/** A change of saved goods. It is made to them as they are when it is sent. */
export type SpuChange = (now: HcGoodsSpu) => HcGoodsSpu;
/** What is sent of changed goods; undefined while they can't be read. */
export async function sentSpu(goods_common_id: string, change: SpuChange): Promise<HcGoodsSpu | undefined> {
  const now = await fresh(ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id}));
  return now && named(change(now));
}

/** For `write`, `params` and `made` of new goods: they are looked for by their name among the supplier's goods. */
export const newGoods = <Sent extends {goods_name?: string}>(sent: Sent) =>
  added(sent, {
    list: () =>
      ask('hc_supplier_api_GoodsNew_getGoodsList', {
        ...{type: 1, goods_type: 0, status: 0, cate_id: 0},
        ...{goods_name: sent.goods_name ?? '', page: 1, limit: 100},
      }),
    rows: ({data}) => data,
    id: ({goods_common_id}) => goods_common_id,
    is: ({goods_name}) => String(goods_name) === sent.goods_name,
  });
