import type {Checks} from '../../../../Component/forms';
import {isOn, recordsIn, textsIn} from '../../../../util';
import {type HcGoodsSpu, HcGoodsStatus} from '../records';
import {isChanged, sentSku} from '../spec/sku';

export const MOST_PICTURES = 9;
export const LEAST_PICTURES = 3;
export const MOST_KEYWORDS = 5;
const LEAST_NOTES = 10;

/** What must hold before goods are published. */
export const spuRules = (data: HcGoodsSpu): Checks => {
  const notes = (data.purchase_notes ?? '').trim();
  return [
    [data.goods_name?.trim(), '请输入商品名称', 'name'],
    [textsIn(data.search_keyword).length, '请添加搜索关键词', 'keywords'],
    [recordsIn(data.goods_media_info).length >= LEAST_PICTURES, `至少上传${LEAST_PICTURES}张商品图片`, 'pictures'],
    [!notes || notes.length >= LEAST_NOTES, '至少输入10个字的描述', 'notes'],
    [recordsIn(data.goods_info).length, '请添加商品规格', 'specs'],
    [!isOn(data.is_exempt) || Number(data.exempt_nums) > 0, '包邮数量必须大于0', 'exempt'],
  ];
};

/** Specs are added to goods only when buyers can find and see these. */
export const isComplete = ({search_keyword, goods_media_info, cate_name}: HcGoodsSpu): boolean =>
  textsIn(search_keyword).length > 0 && recordsIn(goods_media_info).length >= LEAST_PICTURES && !!cate_name;
export const mayDelete = ({goods_info}: HcGoodsSpu): boolean =>
  !recordsIn(goods_info).some(({goods_status}) => Number(goods_status) === HcGoodsStatus.HadList);

/** What is sent of changed goods: of each spec without the stock that nobody touched. */
export const sentSpu = (data: HcGoodsSpu, before: HcGoodsSpu): HcGoodsSpu => ({
  ...data,
  goods_info: recordsIn(data.goods_info).map(sku =>
    sentSku(
      sku,
      recordsIn(before.goods_info).find(({goods_id}) => goods_id && goods_id === sku.goods_id),
    ),
  ),
});

const told = ({goods_name, search_keyword, purchase_notes, goods_media_info, is_exempt, exempt_nums}: HcGoodsSpu) =>
  JSON.stringify([
    goods_name,
    search_keyword,
    purchase_notes ?? '',
    recordsIn(goods_media_info).map(({banner_id}) => banner_id),
    Number(is_exempt) || 0,
    Number(exempt_nums) || 0,
  ]);
/** Whether the goods, read again, are as they were sent. */
export const isStored = (sent: HcGoodsSpu, stored: HcGoodsSpu): boolean =>
  told(sent) === told(stored) &&
  recordsIn(sent.goods_info).every(sku => {
    const found = recordsIn(stored.goods_info).find(({goods_id}) => goods_id === sku.goods_id);
    return found && !isChanged({...found, ...sku}, found);
  });
