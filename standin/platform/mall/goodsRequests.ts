/*
 * Answers a wholesaler's requests about its own goods: lists, counts, saving, deleting, and moving
 * specs between waiting and on sale. State, stock and price live on the spec, so much of the work
 * is done on pairs of an item and a spec. Reading goes from wanted through the range filters and
 * the sorting to page. Writing looks up the caller's own goods, checks them with need, and then
 * changes the records behind world.goods, so the checks have to come before the first change. The
 * delete requests all end in remove.
 */
import type {goodsApi} from '../../../src/Page/Supplier/goods/api';
import type {HcGoodsSpu} from '../../../src/Page/Supplier/goods/records';
import {type Call, done, type HandlersOf, listIn, need, page, type Row} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureName} from '../pictures';
import {newId, now, world} from '../world';
import {findCategory} from './categories';
import {
  itemView,
  knownRows,
  numbersIn,
  type Offer,
  ownGoods,
  ownItem,
  ownSpec,
  review,
  Status,
  salesOf,
  specIn,
  specView,
} from './goods';
import type {GoodsItem, GoodsSpec} from './records';
import {ownStall} from './stalls';

/** The second level that a category stands on or below. */
const kindOf = (cateId: string) => findCategory(cateId)?.parent_id ?? '';

/**
 * Both ends count as inside. The bounds are still text here, so an empty one is open while '0' is
 * a real bound: a most of '0' lets through nothing above 0.
 */
const between = (value: number, [least, most]: [string, string]) =>
  (!least || value >= Number(least)) && (!most || value <= Number(most));

/** What a filter asks for: the least and the most, either may be open. */
const range = ({text}: Call, name: string): [string, string] => [text(`min_${name}`), text(`max_${name}`)];
const sumOf = (specs: readonly GoodsSpec[], value: (spec: GoodsSpec) => number) =>
  specs.reduce((sum, spec) => sum + value(spec), 0);
/** Stock and sales of one spec, or of several together. */
const isInRange = (call: Call, specs: readonly GoodsSpec[]) =>
  between(
    sumOf(specs, ({stock}) => stock),
    range(call, 'stock'),
  ) && between(sumOf(specs, salesOf), range(call, 'sales'));

/** One's own goods as the lists look for them, without regard to state, stock and sales. */
function wanted(call: Call): Offer[] {
  const {me, text, number} = call;
  const cateId = text('cate_id');
  const words = text('goods_name');
  // Items are sifted first and then split into one offer for each spec, because specification and
  // price belong to the spec. Prices are kept in cents and asked for in yuan, so 1250 is compared
  // as 12.5.
  return ownGoods(me)
    .filter(
      ({goods_type, cate_id, goods_name, search_keyword}) =>
        (!number('goods_type') || goods_type === number('goods_type')) &&
        (!Number(cateId) || [cate_id, kindOf(cate_id)].includes(cateId)) &&
        [goods_name, ...search_keyword].some(name => name.includes(words)),
    )
    .flatMap(item => item.specs.map(spec => ({item, spec})))
    .filter(
      ({spec}) =>
        (!text('specifications') || spec.specifications === text('specifications')) &&
        between(spec.goods_amount / 100, range(call, 'price')),
    );
}

const states = {sj_num: Status.onSale, xj_num: Status.waiting, sh_num: Status.review, not_pass_num: Status.refused};
/**
 * Counts items and not specs. An item with one spec on sale and another waiting adds 1 to both
 * sj_num and xj_num, so the counts can add up to more than the number of items.
 */
const count = (goods: readonly GoodsItem[], status: number) =>
  goods.filter(({specs}) => specs.some(({goods_status}) => goods_status === status)).length;

/** Takes specs out; an item goes with its last one. */
function remove(me: Member, ids: readonly string[]): void {
  const found = ids.map(id => ownSpec(me, id));
  need(found.length, '请选择商品');
  need(!found.some(({spec}) => spec.goods_status === Status.onSale), '上架中的商品不能删除，请先下架');
  for (const {item, spec} of found) item.specs = item.specs.filter(each => each !== spec);
  world.goods = world.goods.filter(({specs}) => specs.length);
}

/** Checks everything before anything is written. */
function changeNumbers(call: Call, fields: readonly string[]): void {
  const changes = listIn<Row>(call.params.goods_info).map(sent => {
    const {spec} = ownSpec(call.me, String(sent.goods_id ?? ''));
    // The record holds cents, while numbersIn reads values as the form sends them, so the two
    // amounts are turned into yuan before the sent ones are laid over them.
    const {goods_amount, group_purchase_amount, ...stocks} = spec;
    const known = {
      ...stocks,
      goods_amount: yuan(goods_amount),
      group_purchase_amount: yuan(group_purchase_amount),
    };
    // Takes just the named fields from the row, so a request that changes prices can't alter
    // stock.
    const own = Object.fromEntries(fields.map(field => [field, sent[field]]));
    return {spec, next: numbersIn({...known, ...own}, spec, `【${spec.specifications}】`)};
  });
  for (const {spec, next} of changes) Object.assign(spec, next);
}

/** A whole item as the publishing form sends it. */
function saveItem({me, params, text, number}: Call): GoodsItem {
  ownStall(me);
  const id = text('goods_common_id');
  const old = Number(id) ? ownItem(me, id) : undefined;
  const sent = params as HcGoodsSpu & Row;
  const cate_id = text('cate_id') || old?.cate_id || '';
  // The first digit of the category id is the goods type, so an id that starts with 2 gives 2. A
  // goods_type sent with the item isn't read.
  const goods_type = Number(cate_id[0]);
  const media = listIn<Row>(sent.goods_media_info)
    .map(({banner_id}) => pictureName(banner_id, old?.media))
    .filter(Boolean);
  const search_keyword = listIn<string>(sent.search_keyword)
    .map(word => String(word).trim())
    .filter(Boolean);
  const purchase_notes = text('purchase_notes');
  const [is_exempt, exempt_nums] = [number('is_exempt') === 1, Math.floor(number('exempt_nums'))];
  need(kindOf(kindOf(cate_id)), '请选择商品分类');
  need(text('goods_name'), '请输入商品名称');
  need(search_keyword.length, '请添加搜索关键词');
  need(media.length >= 3, '至少上传3张商品图片');
  need(!purchase_notes || purchase_notes.length >= 10, '购买须知至少输入10个字');
  need(!is_exempt || exempt_nums > 0, '包邮数量必须大于0');
  const specs = knownRows<Row>(sent.goods_info, old).map(([row, before]) => specIn(row, goods_type, before));
  need(specs.length, '请添加商品规格');

  // A change in one of these four sends the specs to review; category, is_exempt and the numbers
  // of the specs are not compared here. The keys must stand in the same order as in the object
  // built from the old item, because the two are compared as JSON text.
  const told = {goods_name: text('goods_name'), search_keyword, purchase_notes, media};
  const own = {goods_type, cate_id, is_exempt, exempt_nums, specs, ...told};
  if (!old) {
    const item = {goods_common_id: newId(), member_id: me.member_id, supplier_id: me.supplier_id, time: now(), ...own};
    world.goods.push(item);
    return item;
  }
  const {goods_name, search_keyword: words, purchase_notes: notes, media: pictures} = old;
  const before = {goods_name, search_keyword: words, purchase_notes: notes, media: pictures};
  if (JSON.stringify(told) !== JSON.stringify(before)) specs.forEach(review);
  // A spec that was added in another window stays.
  const kept = old.specs.filter(({goods_id}) => !specs.some(spec => spec.goods_id === goods_id));
  // Keeps the same item object and puts the sent specs before the kept ones. Leaving a spec out of
  // the form therefore doesn't delete it; that goes through remove.
  return Object.assign(old, own, {specs: [...specs, ...kept]});
}

/** What a wholesaler does with its goods. */
export const goodsHandlers: HandlersOf<typeof goodsApi> = {
  hc_supplier_api_GoodsNew_getGoodsList(call) {
    const status = call.number('status');
    const found = wanted(call).filter(({spec}) => !status || spec.goods_status === status);
    // A sort field other than 'stock' means sales, and a direction other than 'asc' puts the
    // largest first.
    const value = (spec: GoodsSpec) => (call.text('sort_filed') === 'stock' ? spec.stock : salesOf(spec));
    const sign = call.text('srote_type') === 'asc' ? 1 : -1;
    // Type 2 lists single specs, other types list items. The stock and sales ranges then apply to
    // one spec or to a sum: specs with 30 and 50 in stock both miss a minimum of 60 in the first
    // list, while their item passes with 80 in the second.
    if (call.number('type', 1) === 2) {
      const rows = found
        .filter(({spec}) => isInRange(call, [spec]))
        .sort((a, b) => sign * (value(a.spec) - value(b.spec)));
      return done(page(call, rows, ({item, spec}) => specView(item, spec), ['data', 'total']));
    }
    // An item with those of its specs that are looked for.
    const items = [...new Set(found.map(({item}) => item))].map(item => ({
      ...item,
      specs: found.flatMap(offer => (offer.item === item ? offer.spec : [])),
    }));
    // These items are copies with the matching specs alone, so the range, the sum to sort by and
    // the view leave the other specs out, and the records in world.goods keep theirs.
    const rows = items
      .filter(({specs}) => isInRange(call, specs))
      .map(item => ({item, sum: sumOf(item.specs, value)}))
      .sort((a, b) => sign * (a.sum - b.sum));
    return done(page(call, rows, ({item}) => itemView(item), ['data', 'total']));
  },
  hc_supplier_api_GoodsNew_getGoodsCount({me, number}) {
    const own = ownGoods(me).filter(({goods_type}) => goods_type === number('type', 1));
    return done(Object.fromEntries(Object.entries(states).map(([name, status]) => [name, count(own, status)])));
  },
  hc_supplier_api_GoodsNew_spuGoodsDetail: ({me, text}) => done(itemView(ownItem(me, text('goods_common_id')))),
  hc_supplier_api_GoodsNew_saveSpuGoods(call) {
    const isNew = !Number(call.text('goods_common_id'));
    return done({goods_common_id: saveItem(call).goods_common_id}, isNew ? '发布成功' : '保存成功');
  },
  hc_supplier_api_GoodsNew_delSpuGoods({me, text}) {
    const item = ownItem(me, text('goods_common_id'));
    remove(
      me,
      item.specs.map(({goods_id}) => goods_id),
    );
    return done(undefined, '已删除');
  },
  hc_supplier_api_GoodsNew_editPrice(call) {
    changeNumbers(call, ['goods_amount', 'group_purchase_amount']);
    return done(undefined, '修改成功');
  },
  hc_supplier_api_GoodsNew_editStock(call) {
    changeNumbers(call, ['stock', 'group_purchase_stock']);
    return done(undefined, '修改成功');
  },
  hcs_supplier_api_GoodsNew_skuGoodsDetail({me, text}) {
    const {item, spec} = ownSpec(me, text('goods_id'));
    return done(specView(item, spec));
  },
  /** Changes a spec, or adds one to an item. */
  hcs_supplier_api_GoodsNew_editSkuGoods({me, params, text}) {
    // With an id the spec is changed in place, and specIn gets it as the earlier state; with '' or
    // '0' a new spec joins the item.
    if (Number(text('goods_id'))) {
      const {item, spec} = ownSpec(me, text('goods_id'));
      Object.assign(spec, specIn(params, item.goods_type, spec));
    } else {
      const item = ownItem(me, text('goods_common_id'));
      item.specs.push(specIn(params, item.goods_type));
    }
    return done(undefined, '保存成功');
  },
  hcs_supplier_api_goods_batchOperate(call) {
    need(call.text('type') === 'delete', '不支持该操作');
    remove(call.me, call.ids('goods_ids'));
    return done(undefined, '已删除');
  },
  hcs_goods_delGoods({me, text}) {
    remove(me, [text('goods_id')]);
    return done(undefined, '已删除');
  },
  hcs_goods_upAndDownGoods({me, text, ids}) {
    const isUp = text('status') === '1';
    const specs: GoodsSpec[] = ids('goods').map(id => ownSpec(me, id).spec);
    need(specs.length, '请选择商品');
    // A move starts from one state: waiting to go up, on sale to come down. A single spec in
    // another state, such as review, refuses the whole selection, and nothing has been changed by
    // then.
    const from = isUp ? Status.waiting : Status.onSale;
    need(
      specs.every(({goods_status}) => goods_status === from),
      isUp ? '只有待上架的商品可以上架' : '只有上架中的商品可以下架',
    );
    for (const spec of specs) spec.goods_status = isUp ? Status.onSale : Status.waiting;
    return done(undefined, isUp ? '已上架' : '已下架');
  },
};
