/*
 * Serves the earlier supplier screens from the same goods records that the spec editor writes.
 * Reading starts with an owned item, which detailView turns into rows per spec, a table keyed by
 * spec id and the picture lists. Adding and editing both go through save, which rewords each row
 * for specIn and stores the item after the checks have passed. The quick edit of one spec does not
 * use save: it checks its own fields, takes prices and stocks through numbersIn, and sends specs
 * to review when names or pictures differ.
 */
import type {earlierApi} from '../../../src/Page/Supplier/earlier/api';
import type {HcGoodsSonItem} from '../../../src/Page/Supplier/earlier/records';
import {type Call, done, type HandlersOf, listIn, need, type Row} from '../answers';
import {yuan} from '../money/account';
import {pictureName, pictureNames, pictureUrl} from '../pictures';
import {newId, now, world} from '../world';
import {categoryPath, findCategory, unitId, unitName} from './categories';
import {knownRows, makeItem, numbersIn, ownItem, ownSpec, review, Status, specIn} from './goods';
import {grams} from './price';
import type {GoodsItem, GoodsSpec} from './records';
import {ownStall} from './stalls';

/**
 * The weight is kept in grams and leaves as kilos, so 1500 reads "1.5". A minimum purchase of 0
 * leaves as an empty field, and the two custom keys are absent unless the spec has such an
 * attribute.
 */
const sonView = (item: GoodsItem, spec: GoodsSpec): HcGoodsSonItem => ({
  goods_id: spec.goods_id,
  specifications: spec.specifications,
  stock: spec.stock,
  weight: String(spec.weight / 1000),
  goods_amount: yuan(spec.goods_amount),
  defect: spec.defect,
  advantage: spec.advantage,
  goods_number_unit: unitName(spec.goods_unit_id),
  goods_number: spec.goods_number,
  flower_openness: spec.flower_openness,
  min_purchase_quantity: spec.min_purchase_quantity || '',
  thumbnail: pictureUrl(spec.thumbnail),
  ...(spec.custom && {custom_attr: [spec.custom], cus_attr_name: attributeName(spec.custom.attr_id)}),
  is_exempt: item.is_exempt ? 1 : 0,
  exempt_nums: item.exempt_nums,
});
/**
 * An id that matches no attribute gives an empty name instead of failing the whole view.
 */
const attributeName = (id: string) => world.goods_attributes.find(({attr_id}) => attr_id === id)?.attr_name ?? '';

/**
 * The keys here are the columns of stock_val below, so both must change together. Heading 6 stays
 * even if no row has it: a spec whose max_length is 0 leaves that cell out.
 */
const names = {1: '规格', 2: '库存', 3: '重量(kg)', 4: '零售价', 5: '单位', 6: '长度', 17: '产地'};
/** All specs as a table: their properties by key. */
const stockTable = ({specs}: GoodsItem) => ({
  stock_name: names,
  stock_val: Object.fromEntries(
    specs.map(spec => [
      spec.goods_id,
      {
        1: spec.specifications,
        2: String(spec.stock),
        3: String(spec.weight / 1000),
        4: yuan(spec.goods_amount),
        5: `${spec.goods_number}${unitName(spec.goods_unit_id)}`,
        ...(spec.max_length ? {6: `${spec.min_length},${spec.max_length}`} : {}),
        17: '云南',
      },
    ]),
  ),
});
/**
 * The first picture is the main one and the rest are the gallery, the same order in which save
 * joins them again.
 */
const detailView = (item: GoodsItem) => {
  const [main = ''] = item.media;
  return {
    goods_info: {
      goods_common_id: item.goods_common_id,
      top_cate_id: item.goods_type,
      cate_id: item.cate_id,
      cate_name: categoryPath(item.cate_id),
      goods_name: item.goods_name,
      search_keyword: item.search_keyword.join('；'),
      purchase_notes: item.purchase_notes,
    },
    goods_son_info: {goods_list: item.specs.map(spec => sonView(item, spec)), ...stockTable(item)},
    goods_image: {
      goods_common_img: main,
      goods_common_img_url: pictureUrl(main),
      goods_image: main,
      goods_common_img_list: item.media.slice(1).map(img => ({img, img_url: pictureUrl(img), resource_id: img})),
    },
  };
};

/** These forms know nothing of groups. */
const groupsOf = (spec?: GoodsSpec): Row => ({
  group_purchase_amount: yuan(spec?.group_purchase_amount ?? 0),
  group_purchase_stock: spec?.group_purchase_stock ?? 0,
});
/** A row of the one-page form in the words of the spec editor. */
const specSent = (row: HcGoodsSonItem, picture: string, before?: GoodsSpec): Row => ({
  ...groupsOf(before),
  specifications: row.specifications,
  stock: row.stock,
  weight: row.weight,
  goods_amount: row.goods_amount,
  goods_unit_id: row.unit_arr?.attr_id || unitId(row.goods_number_unit ?? '') || '44',
  goods_number: row.unit_arr?.value ?? row.goods_number ?? 1,
  min_length: row.start_length || row.min_length,
  max_length: row.max_length,
  defect: row.defect,
  advantage: row.advantage,
  thumbnail_id: row.consume_img || row.thumbnail || picture,
});
/**
 * Without old it adds an item, with old it rewrites that one in place. The checks come before the
 * stored goods are touched, and specIn works on copies, so a refused form leaves everything as it
 * was.
 */
function save(call: Call, old?: GoodsItem): void {
  const {me, params, text, number} = call;
  ownStall(me);
  // An edit that sends no category keeps the one it had.
  const cate_id = text('cate_id') || old?.cate_id || '';
  // The type is the first digit of the category's id, so an id that starts with "101" gives 1.
  const goods_type = Number(cate_id[0]);
  const known = old?.media;
  const [main = ''] = pictureNames(params.goods_image, known);
  const media = [main, ...pictureNames(listIn(params.goods_banners), known)].filter(Boolean);
  need(findCategory(cate_id), '请选择商品分类');
  need(text('goods_name'), '请输入商品名称');
  // An empty main picture was filtered out of media, where a banner would then stand first, so
  // main is checked by itself. More than one entry means at least one banner besides it.
  need(main && media.length > 1, '请上传商品图片');
  const specs = knownRows<HcGoodsSonItem>(params.goods_info, old).map(([row, before]) => {
    const [custom] = row.custom_attr ?? [];
    // specIn does not read these three fields, so they are laid over its result, and a change in
    // them alone asks for no review. The picture handed in is the fallback for a row that names
    // none: the spec's former one, else the item's main one.
    return Object.assign(specIn(specSent(row, before?.thumbnail || main, before), goods_type, before), {
      flower_openness: String(row.open_attr ?? ''),
      min_purchase_quantity: Number(row.min_purchase_quantity) || 0,
      custom: custom?.attr_id ? {attr_id: String(custom.attr_id), value: String(custom.value ?? '')} : undefined,
    });
  });
  need(specs.length, '请添加商品规格');
  // The sent rows replace the whole list, so a spec that the form leaves out is deleted. The next
  // check stops that for specs still on sale.
  const gone = old?.specs.filter(({goods_id}) => !specs.some(spec => spec.goods_id === goods_id)) ?? [];
  need(!gone.some(({goods_status}) => goods_status === Status.onSale), '上架中的规格不能删除，请先下架');
  // A change in any of these concerns the item as a whole and sends all its specs to review; the
  // fields in own below do not do that by themselves.
  const told = {
    goods_name: text('goods_name'),
    // Who names no words is found by the goods' name.
    search_keyword: (text('search_keyword') || text('goods_name')).split(/[;；]/).filter(Boolean),
    purchase_notes: text('purchase_notes'),
    media,
  };
  const own = {cate_id, goods_type, is_exempt: number('is_exempt') === 1, exempt_nums: number('exempt_nums'), specs};
  if (!old) {
    const seller = {member_id: me.member_id, supplier_id: me.supplier_id};
    world.goods.push(makeItem({goods_common_id: newId(), time: now(), ...seller, ...own, ...told}));
    return;
  }
  // Keywords and pictures are arrays, which === would call different every time, so the values are
  // compared as JSON. This has to happen before the assignment below, after which both sides would
  // be equal.
  const isTold = Object.entries(told).every(
    ([field, value]) => JSON.stringify(old[field as keyof GoodsItem]) === JSON.stringify(value),
  );
  // These are the new spec objects that replace the old ones on the next line, so specs on sale
  // leave the shelf too.
  if (!isTold) specs.forEach(review);
  Object.assign(old, own, told);
}

/** What the platform suggests for its best-selling flowers. */
const templates: Record<string, HcGoodsSonItem[]> = {
  101: ['A', 'B', 'C'].map((specifications, at) => ({
    specifications,
    stock: 100,
    weight: '1',
    goods_amount: String(26 - 5 * at),
    min_length: 60 - 10 * at,
    start_length: 60 - 10 * at,
    max_length: 70 - 10 * at,
    goods_number_unit: '枝',
    goods_number: 20,
    flower_openness: '微开',
  })),
};

/** Goods through the earlier screens: the same records under other names. */
export const earlierGoodsHandlers: HandlersOf<typeof earlierApi> = {
  // Templates are filed under the parent of the chosen category; one without a template gets an
  // empty list. Row B of 101, at place 1, costs 26 - 5 = 21 and runs from 50 to 60.
  hc_supplier_api_goods_getTemplate({text}) {
    const goods_list = templates[findCategory(text('cate_id'))?.parent_id ?? ''] ?? [];
    return done({goods_son_info: {goods_list}});
  },
  hc_supplier_api_goods_detail: ({me, text}) => done(detailView(ownItem(me, text('goods_common_id')))),
  hcs_goods_detail: ({me, text}) => done(detailView(ownItem(me, text('goods_common_id')))),
  hc_supplier_api_goods_addGoods(call) {
    save(call);
    return done(undefined, '发布成功');
  },
  // ownItem refuses goods that are not the caller's before save reads the form.
  hc_supplier_api_goods_editGoods(call) {
    save(call, ownItem(call.me, call.text('goods_common_id')));
    return done(undefined, '修改成功');
  },
  hcs_goods_getGoodsInfo({me, text}) {
    const {item, spec} = ownSpec(me, text('goods_id'));
    return done({
      goods_thumb: pictureUrl(spec.thumbnail),
      goods_banner: item.media.map(name => ({banner_img_url: pictureUrl(name), banner_img_id: name})),
      is_exempt: item.is_exempt ? '1' : '0',
      exempt_nums: item.exempt_nums,
    });
  },
  /** One spec's numbers and picture, and its goods' name, pictures and free shipping. */
  hcs_goods_fastEditGoodsInfo({me, params, text, ids}) {
    const {item, spec} = ownSpec(me, text('goods_id'));
    const weight = grams(text('goods_weight'));
    const goods_name = text('goods_name');
    const thumbnail = text('edit_thumbnail') === '1' ? pictureName(params.cur_thumbnail_path) : spec.thumbnail;
    // Filtering the item's own list keeps its order, and an id that the item does not have adds
    // nothing. New pictures follow after the kept ones.
    const kept = item.media.filter(name => ids('old_banner_ids').includes(name));
    const media = [...kept, ...(text('edit_banner') === '1' ? pictureNames(params.cur_banner_path) : [])];
    const [is_exempt, exempt_nums] = [text('is_exempt') === '1', Number(text('exempt_nums')) || 0];
    need(goods_name, '请输入商品名称');
    need(weight > 0, '重量必须大于0');
    need(media.length, '请上传商品轮播图');
    need(!is_exempt || exempt_nums > 0, '商品包邮件数必须大于0件');
    // This form has no group fields and numbersIn takes a missing number for zero, so the spec's
    // present group price and stock are sent along to survive.
    const numbers = numbersIn({goods_amount: params.goods_amount, stock: params.stock, ...groupsOf(spec)}, spec);
    // Both comparisons need the values from before the assignments below.
    const isToldAnew = goods_name !== item.goods_name || String(media) !== String(item.media);
    const isShownAnew = thumbnail !== spec.thumbnail;
    Object.assign(spec, numbers, {weight, thumbnail});
    // When free shipping is switched off, false is spread into nothing and the former exempt_nums
    // stays stored.
    Object.assign(item, {goods_name, media, is_exempt}, is_exempt && {exempt_nums});
    // Reviewing all specs includes this one, so a new thumbnail matters by itself only when the
    // name and gallery are unchanged.
    if (isToldAnew) item.specs.forEach(review);
    else if (isShownAnew) review(spec);
    return done(undefined, '修改成功');
  },
};
