/*
 * Manages categories and goods of a member's micro-store. `store` runs first in each request: it
 * refuses callers whose shop has no micro-store and returns their categories, on which the rest of
 * the request relies.
 */
import {type Call, done, type Handlers, need} from '../answers';
import {cents} from '../money';
import {pictureNames} from '../pictures';
import {newId, now, shopOf, world} from '../world';

/** The micro-store of whoever asks. */
function store({me}: Call) {
  need(shopOf(me.member_id)?.nk_shop_id, '您还未开通小店');
  return world.nk_categories.filter(({member_id}) => member_id === me.member_id);
}
const shown = ({cat_id, cat_name}: {cat_id: string; cat_name: string}) => ({cat_id, cat_name});

/** Goods of the shops' own small stores. */
export const microStoreHandlers: Handlers = {
  seller_new_get_nk_shop_goods_cate(call) {
    const all = store(call);
    // The tree has two levels: an empty `parent` marks a top category, and its children are listed
    // without children of their own.
    const under = (parent: string) => all.filter(category => category.parent === parent);
    return done({list: under('').map(each => ({...shown(each), children: under(each.cat_id).map(shown)}))});
  },
  seller_new_create_nk_category(call) {
    const cat_name = call.text('cat_name');
    need(cat_name, '请填写分类名称');
    // Names are compared across the member's categories at both levels, but not with those of
    // other members.
    need(!store(call).some(category => category.cat_name === cat_name), '该分类已存在');
    world.nk_categories.push({cat_id: newId(), member_id: call.me.member_id, cat_name, parent: ''});
    return done(undefined, '创建成功');
  },
  seller_new_add_nk_goods(call) {
    // Category ids that aren't the caller's own are dropped without an error, so goods can end up
    // in no category at all.
    const known = store(call).map(({cat_id}) => cat_id);
    const images = pictureNames(call.params.images);
    need(call.text('goods_name'), '请填写商品描述');
    need(cents(call.text('price')) > 0, '请填写商品价格');
    need(images.length, '请上传商品图片');
    world.nk_goods.push({
      goods_id: newId(),
      member_id: call.me.member_id,
      name: call.text('goods_name'),
      price: cents(call.text('price')),
      cat_ids: call.ids('cat_id').filter(id => known.includes(id)),
      images,
      time: now(),
    });
    return done(undefined, '商品已上架');
  },
};
