import {OrderState} from '../../../src/model/order';
import {type Besides, type Call, done, type HandlersOf, need, opensTo} from '../answers';
import {claim} from '../mall/coupons';
import {cents} from '../money/account';
import {sharedOrder} from '../orders/access';
import type {Order} from '../orders/records';
import {pictures} from '../pictures';
import {DAY, findShop, newId, now, world} from '../world';
import type {WelcomeCoupon} from './records';

/** How long a deliverer is under way; near the door it goes slowly. */
const RIDE = 900;
const EVERY = 30;
/** The deliverer's way from the shop to the receiver, as far as it has come. */
function positionOf(order: Order) {
  const shop = findShop(order.store_id);
  const isUnderWay = order.order_state === OrderState.onTheWay && order.sent_by === '0';
  if (!shop || !isUnderWay || !Number(shop.x_axis) || !Number(order.x_axis)) return {lat: '', lng: '', loc_time: 0};
  const loc_time = now() - (now() % EVERY);
  const way = 1 - Math.exp(-Math.max(0, loc_time - order.sent_at) / RIDE);
  const at = (from: string, to: string) => (Number(from) + (Number(to) - Number(from)) * way).toFixed(6);
  return {lat: at(shop.y_axis, order.y_axis), lng: at(shop.x_axis, order.x_axis), loc_time};
}

/** What the texts for the vision model ask for. */
const prompts = {
  order:
    '请识别图片中的鲜花订单，以JSON返回 goods_info、goods_num、delivery_time、card、name、phone、province、city、area、address、price。',
  waybill: '请识别图片中的面单，以JSON返回 recipient_phone、recipient_addr、dyCode。',
};
const offerTo = (memberId: string) =>
  world.welcome_coupons.find(({member_id, claimed_at}) => member_id === memberId && !claimed_at);

/** From now on it comes off what the member buys. */
function takeWelcome(offer: WelcomeCoupon): void {
  const {member_id, face_value, threshold, effective_days} = offer;
  offer.claimed_at = now();
  world.member_cards.push({
    card_id: newId(),
    member_id,
    title: '新人专享券',
    value: String(Number(face_value)),
    unit: '元',
    content: `花材商城订单满${threshold}元可用，下单时自动抵扣。`,
    starts_at: now(),
    ends_at: now() + Number(effective_days) * DAY,
    pays: {for: 'mall', from: cents(threshold)},
  });
}

/** The file was kept on its way here. */
function keepFile({params}: Call) {
  const kept = params.file as {url: string; file_name: string} | undefined;
  need(kept, '请选择文件');
  return done(kept, '上传成功');
}

/** Small helpers of the app: recognition, uploads, the deliverer's track, the mall's welcome. */
export const serviceHandlers: HandlersOf &
  Besides<'hy_upload_upload' | 'api4_upload_image_new' | 'api4_upload_follow_file'> = {
  buyer_new_get_ai_key: call =>
    done({
      is_open: '1',
      api_key: 'Bearer standin',
      text: call.text('type') === 'waybill' ? prompts.waybill : prompts.order,
    }),

  /** The picture was kept on its way here; the academy also takes it as text. */
  hy_upload_upload: opensTo('everybody', ({params}) => {
    const {file, img} = params as {file?: {url: string; file_name: string}; img?: string};
    const kept = file ?? (img ? pictures.keep(img, 'picture.png') : undefined);
    need(kept, '请选择图片');
    return done({img: {url: kept.url, dir_path: kept.file_name}}, '上传成功');
  }),
  api4_upload_image_new: opensTo('everybody', keepFile),
  api4_upload_follow_file: opensTo('everybody', keepFile),

  delivery_get_last_points: call => done(positionOf(sharedOrder(call))),

  order_get_hc_coupon_new_people({me}) {
    const offer = offerTo(me.member_id);
    if (!offer) return done({is_alert_coupon: '0', coupon_data: {}});
    const {coupon_id, face_value, threshold, effective_days} = offer;
    return done({
      is_alert_coupon: '1',
      coupon_data: {coupon_id, type: '1', face_value, threshold, effective_time_type: 2, effective_days},
    });
  },
  hc_SupplierCoupon_pickSupplierCoupon(call) {
    const offer = offerTo(call.me.member_id);
    if (offer?.coupon_id === call.text('coupon_id')) takeWelcome(offer);
    else claim(call.me, call.text('coupon_id'));
    return done(undefined, '领取成功');
  },
};
