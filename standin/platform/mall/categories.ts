/*
 * Serves the category tree to a wholesaler who enters goods, together with the grades, units and
 * attributes that fit a category. The tree is a flat list in world.mall_categories, linked by
 * parent_id, and is walked down by below and up by categoryPath. The first digit of a category id
 * is its kind, which selects grades, units and openness. The lookups by name or id are exported
 * for other modules, and only attributes that a stall adds are written to the world.
 */
import type {goodsApi} from '../../../src/Page/Supplier/goods/api';
import {done, type HandlersOf, need} from '../answers';
import {newId, world} from '../world';
import {ownStall} from './stalls';

/**
 * Both lengths are 0 for a grade without a length; hc_supplier_api_goods_initData sends those as
 * empty text.
 */
type Grade = [grade: string, min_length: number, max_length: number];
const cut: Grade[] = [
  ['A', 60, 70],
  ['B', 50, 60],
  ['C', 40, 50],
  ['D', 30, 40],
  ['统货', 0, 0],
];
const heads: Grade[] = [
  ['A', 50, 60],
  ['B', 40, 50],
  ['统货', 0, 0],
];
/** By kind, with its own where a category has them. */
const gradesOf = (cateId: string) => (cateId[0] !== '1' ? [] : cateId.startsWith('104') ? heads : cut);

/**
 * 'B' gives 50 and 60. A name that is not in the table gives undefined for both, as the empty
 * array has nothing to take apart.
 */
export const gradeOf = (name: string) => {
  const [, min_length, max_length] = cut.find(([grade]) => grade === name) ?? [];
  return {min_length, max_length};
};

/**
 * The kind is matched with the first character of a category id, so a new unit needs the right
 * digit to be offered.
 */
const units: [id: string, name: string, kind: string][] = [
  ['31', '枝', '1'],
  ['32', '头', '1'],
  ['33', '克', '1'],
  ['41', '张', '2'],
  ['42', '米', '2'],
  ['43', '块', '2'],
  ['44', '个', '2'],
];
export const unitName = (id: string) => units.find(([unit]) => unit === id)?.[1] ?? '';
export const unitId = (name: string) => units.find(([, unit]) => unit === name)?.[0] ?? '';

export const findCategory = (id: string) => world.mall_categories.find(({cate_id}) => cate_id === id);
/** "花材批发>玫瑰>红玫瑰" */
export function categoryPath(id: string): string {
  // Climbs until no category has the id, so parents must not form a loop. For the path above, the
  // inner call returns "花材批发>玫瑰" and the name is joined to it; dropping empty text keeps a top
  // category from starting with '>'.
  const category = findCategory(id);
  if (!category) return '';
  const above = categoryPath(category.parent_id);
  return [above, category.cate_name].filter(Boolean).join('>');
}
/**
 * Ids leave as numbers here but are text in the world, so whoever compares them must convert them
 * back.
 */
const node = ({cate_id, cate_name}: {cate_id: string; cate_name: string}) => ({cate_id: Number(cate_id), cate_name});
const below = (id: string) => world.mall_categories.filter(({parent_id}) => parent_id === id).map(node);

export const categoryHandlers: HandlersOf<typeof goodsApi> = {
  hc_supplier_api_goods_getTopCate: () => done({top_cate: below('0')}),
  /** What stands below a category. */
  hc_supplier_api_goods_getThirdCate: ({text}) => done(below(text('cate_id'))),
  /** Kinds of one's own goods, to look through them. */
  hc_supplier_api_goodsActive_getGoodsCate({me, text}) {
    // Goods hang one level below the categories listed here, hence the comparison with the parent
    // of each goods' category.
    const own = world.goods.filter(({member_id}) => member_id === me.member_id).map(({cate_id}) => cate_id);
    return done(
      below(text('id')).filter(({cate_id}) => own.some(id => findCategory(id)?.parent_id === String(cate_id))),
    );
  },
  hc_supplier_api_goods_initData({text}) {
    const cateId = text('cate_id');
    // For an id that starts with '104', this is '1': the grades come from heads, the units are 枝,
    // 头 and 克, and openness has four choices.
    const kind = cateId[0];
    return done({
      grade_new_list: gradesOf(cateId).map(([grade, min, max]) => ({
        grade,
        min_length: min || '',
        max_length: max || '',
      })),
      attr_list: [
        ...units.filter(([, , of]) => of === kind).map(([attr_id, attr_name]) => ({attr_id, attr_name, type: 2})),
        {attr_id: '17', attr_name: '产地', type: 1},
      ],
      openness_list: kind === '1' ? ['含苞', '微开', '半开', '全开'] : [],
    });
  },
  hc_supplier_api_goods_addGoodsAttr({me, text}) {
    const attr_name = text('attr_name');
    need(attr_name, '请输入属性名称');
    const {supplier_id} = ownStall(me);
    // A name that the stall already has is reused, so adding it twice returns the same attr_id.
    const own = world.goods_attributes.find(each => each.supplier_id === supplier_id && each.attr_name === attr_name);
    const attribute = own ?? {attr_id: newId(), attr_name, supplier_id};
    if (!own) world.goods_attributes.push(attribute);
    return done({attr_id: attribute.attr_id}, '添加成功');
  },
};
