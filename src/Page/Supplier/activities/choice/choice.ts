import type {EnteredGoods, HcsCateGoods} from '../records';

type Id = string | number;
/** The goods that were chosen in one category. */
export interface Chosen {
  cate_id: Id;
  list: HcsCateGoods[];
}
const isSame = (one: Id, other: Id) => String(one) === String(other);

export const chosenIn = (choice: readonly Chosen[], cateId: Id): HcsCateGoods[] =>
  choice.find(({cate_id}) => isSame(cate_id, cateId))?.list ?? [];
/** What was ticked in a category takes the place of what was chosen there before. */
export function choose(choice: readonly Chosen[], cate_id: Id, list: HcsCateGoods[]): Chosen[] {
  const isKnown = choice.some(each => isSame(each.cate_id, cate_id));
  const next = isKnown
    ? choice.map(each => (isSame(each.cate_id, cate_id) ? {cate_id, list} : each))
    : [...choice, {cate_id, list}];
  return next.filter(each => each.list.length);
}
export const without = (choice: readonly Chosen[], {goods_id}: HcsCateGoods): Chosen[] =>
  choice
    .map(each => ({...each, list: each.list.filter(goods => !isSame(goods.goods_id, goods_id))}))
    .filter(({list}) => list.length);
export const allOf = (choice: readonly Chosen[]): HcsCateGoods[] => choice.flatMap(({list}) => list);

/** The chosen goods for the next step, where their prices are set. */
export const toEnter = (choice: readonly Chosen[]): EnteredGoods[] =>
  allOf(choice).map(goods => ({
    ...goods,
    ...{acg_sale_price: '', acg_stock_init: '', is_open_max_buynum: false, limit_purchase_num: ''},
  }));
