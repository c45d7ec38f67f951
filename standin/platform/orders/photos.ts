/*
 * Carries flower photos from the shop to the releaser and the verdict back. The state lives in the
 * order's examine_status: submitting sets '2', approval sets '3' and refusal sets '4', which lets
 * the shop submit again. Refusal texts are kept apart in world.photo_refusals, so they outlast a
 * new submission. If the releaser doesn't answer, photoClock approves in their place.
 */
import {done, type HandlersOf, need} from '../answers';
import {yuan} from '../money/account';
import {pictureNames, pictureUrl} from '../pictures';
import {dateText, findMember, findShop, flag, now, shopOf, world} from '../world';
import {orderOf, sharedOrder} from './access';
import {isInMaking, tellReleaser, tellTaker} from './flow';
import {taken, toMake} from './received';
import type {Order} from './records';
import {takenNow} from './view';

/**
 * Ids follow the position, '1' to '5', so reordering the list changes what an id sent by a client
 * means.
 */
const reasons = ['花材与订单不符', '花束数量不足', '花材不新鲜', '照片不清晰', '包装与订单不符'].map((reason, at) => ({
  id: String(at + 1),
  name: reason,
}));
const logOf = ({order_id}: Order) =>
  world.photo_refusals
    .filter(entry => entry.order_id === order_id)
    .map(({text, time}) => ({log_desc: text, created_time: dateText(time, 16)}));

/** Photos of finished flowers, and their review by the releaser. */
export const photoHandlers: HandlersOf = {
  seller_get_flower_img(call) {
    const order = sharedOrder(call);
    return done({
      order_id: order.order_id,
      order_sn: order.order_sn,
      pay_state: '1',
      order_amount: yuan(order.order_amount),
      delivery_time: order.delivery_date,
      goods_material: order.goods.map(({material}) => material).join('；'),
      goods_image_array: order.goods.flatMap(({images}) => images).map(pictureUrl),
      send_imgurl_array: order.send_images.map(({name}) => pictureUrl(name)),
      examine_status: order.examine_status,
      examine_log: logOf(order),
      deliver_info: {deliver_id: order.deliver_id},
      is_micro_v2_store: flag(shopOf(call.me.member_id)?.nk_shop_id),
    });
  },
  // Adds to the photos already there and leaves examine_status alone, unlike
  // pin_kong_submit_examine, which replaces them and starts a review.
  seller_order_send_img(call) {
    const order = taken(call);
    const photos = pictureNames(call.params.attachment);
    need(photos.length, '请至少上传一张图片喔');
    order.send_images.push(...takenNow(photos));
    return done(undefined, '上传成功');
  },
  pin_kong_submit_examine(call) {
    const order = toMake(call);
    // A first submission ('1') or one after a refusal ('4') may pass; photos under review or
    // already approved can't be swapped.
    need(['1', '4'].includes(order.examine_status), '正在审核中...');
    const photos = pictureNames(call.params.images);
    need(photos.length >= 3, '请至少上传3张图片喔');
    order.send_images = takenNow(photos);
    // Clears the last refusal's text and sets examined_at, from which photoClock counts its five
    // minutes.
    Object.assign(order, {examine_status: '2', examine_desc: '', examined_at: now()});
    tellReleaser(order, '花店已上传花图，请尽快审核');
    return done(undefined, '提交成功');
  },
  // Gives the releaser what the review needs. The submit time is sent as seconds elapsed, or 60
  // when nothing was submitted, and the count is one more than the refusals so far: after two
  // refusals it is 3.
  pin_kong_get_orderinfo(call) {
    const order = orderOf(call, 'member_id');
    const shop = findShop(order.store_id);
    return done({
      placeorder: {
        goods_image: order.goods.flatMap(({images}) => images).map(pictureUrl),
        send_image: order.send_images.map(({name}) => pictureUrl(name)),
        examine_submit_time: order.examined_at ? now() - order.examined_at : 60,
        examine_count: logOf(order).length + 1,
        goods_material: order.goods.map(({material}) => material).join('；'),
        to_name: shop?.store_name ?? '',
        receive_address: `${order.area_info} ${order.receive_address}`,
        store_mobile: shop?.store_mobile ?? '',
        store_qq: findMember(order.to_id)?.qq ?? '',
      },
      reason: [{name: '花图问题', list: reasons}],
    });
  },
  pin_kong_examine_image(call) {
    const order = orderOf(call, 'member_id');
    // Only a waiting review can be answered, so a second verdict, or one after photoClock has
    // approved, is turned down.
    need(order.examine_status === '2', '该花图已审核');
    if (call.text('type') === '1') {
      order.examine_status = '3';
      tellTaker(order, '花图审核通过，请按时配送');
      return done(undefined, '审核完成');
    }
    // Any type other than '1' is a refusal and needs at least one reason id.
    const chosen = call.ids('reason_ids');
    need(chosen.length, '请选择审核不通过理由');
    // Names come out in the order of the reasons list, not of the ids: '3' and '1' give
    // 花材与订单不符，花材不新鲜. An empty remark is dropped below, so no comma trails.
    const named = reasons.filter(({id}) => chosen.includes(id)).map(({name}) => name);
    const text = [...named, call.text('remark')].filter(Boolean).join('，');
    world.photo_refusals.push({order_id: order.order_id, text, time: now()});
    Object.assign(order, {examine_status: '4', examine_desc: `花图审核未通过：${text}`});
    tellTaker(order, '花图审核未通过，请重新上传');
    return done(undefined, '审核完成');
  },
};

/** Five minutes without an answer count as a yes. */
export function photoClock(): void {
  // Photos submitted at 1000 are approved by the first call at 1300 or later, provided the order
  // is still in making.
  for (const order of world.orders)
    if (isInMaking(order) && order.examine_status === '2' && order.examined_at && order.examined_at + 300 <= now()) {
      // Leaving '2' takes the order out of the condition above, so both sides are told just once.
      order.examine_status = '3';
      tellTaker(order, '花图超时未审核，已自动通过，请按时配送');
      tellReleaser(order, '您未及时审核花图，花图已自动通过');
    }
}
