/*
 * Describes the requests of the earlier goods screens, tying each path to the types it sends and
 * returns. Reads of saved goods need the same right that the three changes name, while the
 * template is read with nothing but the server given.
 */
import {changes, reads} from '../../../api/contract';
import type {EarlierGoodsDetail, FastEditInfo, FastEditSent, HcGoodsSonItem, SentGoods} from './records';

const mall = {server: 'mall'} as const;
const goods = 'supplier_goods';
const ofGoods = {...mall, right: goods} as const;
type Id = string | number;

/** The earlier screens for goods have paths of their own. */
export const earlierApi = {
  hc_supplier_api_goods_getTemplate: reads<{cate_id: Id}, {goods_son_info?: {goods_list?: HcGoodsSonItem[]}}>(mall),
  hc_supplier_api_goods_detail: reads<{goods_common_id: Id}, EarlierGoodsDetail>(ofGoods),
  hc_supplier_api_goods_addGoods: changes<SentGoods>(goods, mall),
  hc_supplier_api_goods_editGoods: changes<SentGoods>(goods, mall),
  hcs_goods_detail: reads<{goods_common_id: Id}, EarlierGoodsDetail>(ofGoods),
  hcs_goods_getGoodsInfo: reads<{goods_id: Id}, FastEditInfo>(ofGoods),
  hcs_goods_fastEditGoodsInfo: changes<FastEditSent>(goods, mall),
};
