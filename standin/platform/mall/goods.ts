/*
 * Holds the rules for goods and their specs: whose they are, how they are shown, what a form may
 * change and when the platform looks at them. The forms' rows are matched by knownRows, and specIn
 * with numbersIn makes a checked copy of each spec for the caller to store. A new spec, or one
 * with a new picture or description, gets the review status and a sent_at time. goodsClock or
 * decideGoods then settles it and notifies the owner; passing leads to waiting, not straight to
 * sale.
 */
import type {HcGoodsSku, HcGoodsSpu} from '../../../src/Page/Supplier/goods/records';
import {listIn, need, type Row} from '../answers';
import type {Cents, Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {notify} from '../notices/notify';
import {pictureName, pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {DAY, newId, now, world} from '../world';
import {categoryPath, unitName} from './categories';
import {openGroups, stageOf} from './groups';
import {soldPieces} from './orderMoney';
import {grams} from './price';
import type {GoodsItem, GoodsSpec} from './records';

/**
 * These numbers are stored in the specs and also go into the link of a review notice, so they
 * cannot be renumbered freely.
 */
export const Status = {onSale: 1, waiting: 2, review: 3, refused: 4} as const;

/**
 * A spec with the item that it belongs to. Both are the stored objects, so a change to either
 * lasts.
 */
export interface Offer {
  item: GoodsItem;
  spec: GoodsSpec;
}
/**
 * The last condition leaves a member without a supplier id with no goods, even where an item has
 * none either.
 */
export const ownGoods = ({member_id, supplier_id}: Member) =>
  world.goods.filter(item => item.member_id === member_id && item.supplier_id === supplier_id && supplier_id);
/**
 * Somebody else's item is refused with the same words as one that does not exist.
 */
export function ownItem(me: Member, id: string): GoodsItem {
  const item = ownGoods(me).find(({goods_common_id}) => goods_common_id === id);
  need(item, '商品不存在或已删除');
  return item;
}
/**
 * Looks through the caller's own goods only, so the id of another supplier's spec is not found.
 */
export function ownSpec(me: Member, id: string): Offer {
  const item = ownGoods(me).find(({specs}) => specs.some(({goods_id}) => goods_id === id));
  const spec = item?.specs.find(({goods_id}) => goods_id === id);
  need(item && spec, '该规格不存在或已删除');
  return {item, spec};
}

/** Pieces sold in the last thirty days. */
export const salesOf = ({goods_id, sold}: GoodsSpec) =>
  world.mall_orders
    .filter(({paid_at}) => paid_at > now() - 30 * DAY)
    .flatMap(order => order.goods.map(line => (line.goods_id === goods_id ? soldPieces(order, line) : 0)))
    .reduce((total, pieces) => total + pieces, sold);

/**
 * The length fields show nothing instead of 0.
 */
const some = (value: number) => value || '';
/**
 * The picture goes out twice: as an address to show, and as the name in thumbnail_id, which is the
 * field that specIn reads back.
 */
export const specView = (item: GoodsItem, spec: GoodsSpec): HcGoodsSku => ({
  goods_id: spec.goods_id,
  goods_common_id: item.goods_common_id,
  cate_id: item.cate_id,
  goods_type: item.goods_type,
  goods_name: item.goods_name,
  goods_category: categoryPath(item.cate_id),
  thumbnail: pictureUrl(spec.thumbnail),
  thumbnail_id: spec.thumbnail,
  goods_amount: yuan(spec.goods_amount),
  stock: spec.stock,
  group_purchase_amount: yuan(spec.group_purchase_amount),
  group_purchase_stock: spec.group_purchase_stock,
  specifications: spec.specifications,
  min_length: some(spec.min_length),
  max_length: some(spec.max_length),
  weight: String(spec.weight / 1000),
  goods_unit_id: spec.goods_unit_id,
  goods_number_unit: unitName(spec.goods_unit_id),
  goods_number: spec.goods_number,
  advantage: spec.advantage,
  defect: spec.defect,
  default_sales: spec.default_sales,
  goods_status: spec.goods_status,
  audit_content: spec.audit_content,
});
export const itemView = (item: GoodsItem): HcGoodsSpu => ({
  goods_common_id: item.goods_common_id,
  goods_type: item.goods_type,
  cate_id: item.cate_id,
  cate_name: categoryPath(item.cate_id),
  goods_name: item.goods_name,
  search_keyword: item.search_keyword,
  goods_media_info: item.media.map(name => ({banner_id: name, thumbnail: pictureUrl(name)})),
  purchase_notes: item.purchase_notes,
  is_exempt: item.is_exempt ? 1 : 0,
  exempt_nums: item.exempt_nums,
  goods_info: item.specs.map(spec => specView(item, spec)),
});

/** A piece in words, as buyers read it: "A级 20枝". */
export function sizeText({goods_type}: GoodsItem, {specifications, goods_number, goods_unit_id}: GoodsSpec): string {
  // Only a single capital letter in goods of type 1 is a grade: "A" becomes "A级", while "AB" stays
  // as it is.
  const isGrade = goods_type === 1 && /^[A-Z]$/.test(specifications);
  // The content needs both a number and a unit; without either, the text is the specification
  // alone.
  const content = goods_number && goods_unit_id ? `${goods_number}${unitName(goods_unit_id)}` : '';
  return [`${specifications}${isGrade ? '级' : ''}`, content].filter(Boolean).join(' ');
}

/** Somebody with a running group offer has promised its price. */
const isPromised = (goodsId: string) => openGroups().some(({goods_ids}) => goods_ids.includes(goodsId));

/** One that is still to come would sell it for nothing, or for less than those who help to sell it were promised. */
const undercuts = (goodsId: string, price: Cents) =>
  world.group_buys.some(
    group =>
      stageOf(group) === '0' &&
      group.goods_ids.includes(goodsId) &&
      (!price ||
        group.help?.terms.some(
          ({goods_id, ...terms}) => goods_id === goodsId && Math.max(terms.supply, terms.least) > price,
        )),
  );

type Numbers = Pick<GoodsSpec, 'goods_amount' | 'stock' | 'group_purchase_amount' | 'group_purchase_stock'>;
/** Prices and stocks as a form sends them, all of them: what is missing is nothing. */
export function numbersIn(sent: Row, old: Numbers & {goods_id?: string}, name = ''): Numbers {
  // Fractions are rounded down and text that is no number becomes 0. "3.7" gives 3, and "-0.5"
  // gives -1, which the check below refuses.
  const count = (value: unknown) => Math.floor(Number(value) || 0);
  const next = {
    goods_amount: cents(sent.goods_amount),
    stock: count(sent.stock),
    group_purchase_amount: cents(sent.group_purchase_amount),
    group_purchase_stock: count(sent.group_purchase_stock),
  };
  need(next.goods_amount > 0, `${name}零售价必须大于0`);
  need(next.stock >= 0 && next.group_purchase_stock >= 0, `${name}库存不能小于0`);
  need(next.group_purchase_amount >= 0, `${name}团购价不能小于0`);
  // The group price has to be strictly lower than the retail price; 0 passes.
  need(next.group_purchase_amount < next.goods_amount, `${name}团购价必须小于零售价`);
  // Promises matter only when the group price changes, so the other numbers of a spec in a running
  // group can still be edited.
  const isNewPromise = next.group_purchase_amount !== old.group_purchase_amount;
  need(!isNewPromise || !isPromised(old.goods_id ?? ''), `${name}正在团购中，暂不能修改团购价`);
  // The floor is the higher of supply and least in the helpers' terms: with 500 and 600, a new
  // price of 550 is refused and 600 passes.
  need(
    !isNewPromise || !undercuts(old.goods_id ?? '', next.group_purchase_amount),
    `${name}已加入未开始的团购，团购价不能低于其帮卖供货价`,
  );
  // Only a newly entered group stock is checked against the stock. If stock falls to 10 while the
  // group stock stays at 20, this is skipped and the result is cut to 10; entering 20 anew would
  // be refused.
  if (next.group_purchase_stock !== old.group_purchase_stock)
    need(next.group_purchase_stock <= next.stock, `${name}团购库存不能大于规格库存`);
  // Less stock than was set aside for groups: they have what there is.
  return {...next, group_purchase_stock: Math.min(next.group_purchase_stock, next.stock)};
}

/**
 * What a new spec starts from, and what specIn compares it with when there is no earlier one.
 */
const emptySpec: GoodsSpec = {
  goods_id: '',
  specifications: '',
  thumbnail: '',
  goods_amount: 0,
  stock: 0,
  group_purchase_amount: 0,
  group_purchase_stock: 0,
  weight: 0,
  goods_number: 0,
  goods_unit_id: '',
  min_length: 0,
  max_length: 0,
  advantage: '',
  defect: '',
  default_sales: 0,
  flower_openness: '',
  min_purchase_quantity: 0,
  goods_status: Status.review,
  audit_content: '',
  sold: 0,
};
export const makeSpec = (own: Partial<GoodsSpec>): GoodsSpec => ({...emptySpec, ...own});
/**
 * What the caller gives wins over these defaults. An item made without a supplier_id appears in
 * nobody's ownGoods.
 */
export const makeItem = (
  own: Pick<GoodsItem, 'goods_common_id' | 'goods_name' | 'member_id' | 'specs' | 'time'> & Partial<GoodsItem>,
): GoodsItem => ({
  supplier_id: '',
  goods_type: 1,
  cate_id: '',
  search_keyword: [],
  purchase_notes: '',
  media: ['flowers/mixed'],
  is_exempt: false,
  exempt_nums: 0,
  ...own,
});

/** Specs as a form sends them, with those they change. One that was deleted in another window does not come back. */
export const knownRows = <R extends {goods_id?: unknown}>(sent: unknown, old?: GoodsItem): [R, GoodsSpec?][] =>
  listIn<R>(sent).flatMap(row => {
    // The search stays within the item being edited, so a row with the id of another item's spec
    // does not match.
    const before = old?.specs.find(({goods_id}) => goods_id === String(row.goods_id ?? ''));
    // A row without a match is new if its id is missing, 0 or no number; with any other number it
    // is dropped.
    return before || !Number(row.goods_id) ? [[row, before]] : [];
  });

/**
 * An earlier reason for refusal goes away too. The time is left out here because it has to be read
 * at each call.
 */
const toReview = {goods_status: Status.review, audit_content: ''};
/** The platform looks at the spec again: it is off the shelf meanwhile. */
export const review = (spec: GoodsSpec) => Object.assign(spec, toReview, {sent_at: now()});

/** A spec as the editors send it. New ones, and new pictures and texts, are looked at by the platform first. */
export function specIn(sent: Row, goods_type: number, old?: GoodsSpec): GoodsSpec {
  // A field that was not sent keeps its value, while one sent empty or as null is cleared.
  const text = (name: string, before: string) => (sent[name] === undefined ? before : String(sent[name] ?? '').trim());
  // Negative values and text that is no number become 0.
  const number = (name: string, before: number) =>
    sent[name] === undefined ? before : Math.max(0, Number(sent[name]) || 0);
  const base = old ?? emptySpec;
  // A copy, so that the stored spec stays untouched if one of the checks below refuses the form.
  const next: GoodsSpec = {
    ...base,
    goods_id: old?.goods_id ?? newId(),
    specifications: text('specifications', base.specifications),
    thumbnail: sent.thumbnail_id === undefined ? base.thumbnail : pictureName(sent.thumbnail_id, [base.thumbnail]),
    weight: sent.weight === undefined ? base.weight : grams(String(sent.weight)),
    goods_number: number('goods_number', base.goods_number),
    goods_unit_id: text('goods_unit_id', base.goods_unit_id),
    min_length: number('min_length', base.min_length),
    max_length: number('max_length', base.max_length),
    advantage: text('advantage', base.advantage),
    defect: text('defect', base.defect),
    default_sales: number('default_sales', base.default_sales),
  };
  need(next.specifications, '请选择规格');
  const name = `【${next.specifications}】`;
  need(next.thumbnail, `${name}请上传商品图`);
  need(next.weight > 0, `${name}重量必须大于0`);
  need(next.min_length <= next.max_length, `${name}长度最小值不能大于最大值`);
  // Unlike the fields above, prices and stocks that were not sent count as 0 and do not keep their
  // values, so each sender has to include all four.
  Object.assign(next, numbersIn(sent, {...base, goods_id: old?.goods_id}, name));
  // Goods of type 1 need a maximum length unless the specification is 统货.
  need(goods_type !== 1 || next.max_length > 0 || next.specifications === '统货', `${name}请输入最大长度`);
  // Only these three are compared: a new price, stock, weight or length leaves an existing spec in
  // the status it had.
  const isTold = (['thumbnail', 'advantage', 'defect'] as const).every(field => next[field] === base[field]);
  return old && isTold ? next : review(next);
}

function settleReview({item, spec}: Offer, outcome: 'pass' | 'refuse', text = ''): void {
  const passes = outcome === 'pass';
  spec.goods_status = passes ? Status.waiting : Status.refused;
  // A refusal without words gets a standard reason, so the owner has something to act on.
  spec.audit_content = passes ? '' : text || '商品信息不符合发布规范，请修改后重新提交';
  // Ends the wait that goodsClock measures; the next review sets a new time.
  spec.sent_at = undefined;
  const name = `${item.goods_name}（${spec.specifications}）`;
  notify(
    item.member_id,
    `商品审核${passes ? '已通过' : '未通过'}`,
    passes ? `${name}可以上架了` : `${name}：${spec.audit_content}`,
    {url: `zinquo://HcSGoodsManagePage?atIndex=${spec.goods_status}`, concerns: 'supplier_goods'},
  );
}
/** Goods are looked at within a minute; what holds "驳回" is turned down. */
export function goodsClock(): void {
  for (const item of world.goods)
    for (const spec of item.specs) {
      // A spec sent at 1000 is passed over until 1060 and settled from then on. One in review
      // without a sent_at is left for decideGoods.
      if (spec.goods_status !== Status.review || !spec.sent_at || spec.sent_at + 60 > now()) continue;
      const {goods_name, purchase_notes, search_keyword} = item;
      // The word in the item's own texts turns down each of its specs that is due; in a spec's
      // texts it affects that spec alone.
      const told = [goods_name, purchase_notes, ...search_keyword, spec.specifications, spec.advantage, spec.defect];
      settleReview({item, spec}, told.some(text => text.includes('驳回')) ? 'refuse' : 'pass');
    }
}
/** 'goods:9001' by spec. */
export const decideGoods: Decision = (id, outcome, text) => {
  // The id is compared with goods_id as it comes, and one that matches no spec changes nothing and
  // sends no notice.
  for (const item of world.goods)
    for (const spec of item.specs) if (spec.goods_id === id) settleReview({item, spec}, outcome, text);
};
