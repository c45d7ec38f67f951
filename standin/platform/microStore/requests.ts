import {type Call, done, type HandlersOf, need} from '../answers';
import type {Cents} from '../members/records';
import {cents} from '../money/account';
import type {Order} from '../orders/records';
import {pictureNames} from '../pictures';
import {newId, now, shopOf, world} from '../world';
import type {NkGoods} from './records';

/** The micro-store of whoever asks. */
function store({me}: Call) {
  need(shopOf(me.member_id)?.nk_shop_id, '您还未开通Nookery');
  return world.nk_categories.filter(({member_id}) => member_id === me.member_id);
}
const shown = ({cat_id, cat_name}: {cat_id: string; cat_name: string}) => ({cat_id, cat_name});

/** Puts goods into the store. */
function offer(call: Call, goods: Pick<NkGoods, 'name' | 'price' | 'cat_ids' | 'images'>) {
  const known = store(call).map(({cat_id}) => cat_id);
  const cat_ids = goods.cat_ids.filter(id => known.includes(id));
  // Sent once more after a lost answer.
  const is = ({member_id, name, images}: NkGoods) =>
    member_id === call.me.member_id && name === goods.name && String(images) === String(goods.images);
  if (world.nk_goods.some(is)) return;
  world.nk_goods.push({...goods, cat_ids, goods_id: newId(), member_id: call.me.member_id, time: now()});
}
/** For how much a shop may sell the flowers of an order that it sends; what the releaser's own customer paid is not its business. */
export const suggestedPrice = ({order_amount}: Order): Cents => order_amount;
/** A shop that sends an order may sell the same flowers: what is there already only gets its new price and place. */
export function offerSent(call: Call, order: Order, images: string[]) {
  if (call.text('send_to_nk') !== '1') return;
  const name = order.goods[0]?.material ?? '鲜花';
  const price = call.text('adjust_price') === '1' ? cents(call.text('adjusted_price')) : suggestedPrice(order);
  const same = world.nk_goods.find(goods => goods.member_id === call.me.member_id && goods.name === name);
  // The form may leave both out, and customers buy nothing unseen and for nothing.
  if (!price || !(same || images.length)) return;
  if (same) Object.assign(same, {price, cat_ids: call.ids('category_id')});
  else offer(call, {name, price, cat_ids: call.ids('category_id'), images});
}

/** Goods of the shops' own small stores. */
export const microStoreHandlers: HandlersOf = {
  seller_new_get_nk_shop_goods_cate(call) {
    const all = store(call);
    const under = (parent: string) => all.filter(category => category.parent === parent);
    return done({list: under('').map(each => ({...shown(each), children: under(each.cat_id).map(shown)}))});
  },
  seller_new_create_nk_category(call) {
    const cat_name = call.text('cat_name');
    need(cat_name, '请填写分类名称');
    need(!store(call).some(category => category.cat_name === cat_name), '该分类已存在');
    world.nk_categories.push({cat_id: newId(), member_id: call.me.member_id, cat_name, parent: ''});
    return done(undefined, '创建成功');
  },
  seller_new_add_nk_goods(call) {
    store(call);
    const images = pictureNames(call.params.images);
    need(call.text('goods_name'), '请填写商品描述');
    need(cents(call.text('price')) > 0, '请填写商品价格');
    need(images.length, '请上传商品图片');
    offer(call, {name: call.text('goods_name'), price: cents(call.text('price')), cat_ids: call.ids('cat_id'), images});
    return done(undefined, '商品已上架');
  },
};
