/*
 * Answers what a member asks about one shop: its page, phone numbers, pictures of its work,
 * violations and certificates. The handlers find the shop, pick the shared world's records that
 * belong to its owner's member_id and shape them for the app. The general view, the viewer's
 * position and the right to see phone numbers come from ./requests; trust adds the scores. Asking
 * for the numbers also records a look, which counts against the viewer's later calls.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {creditOf, noticeAreas} from '../credit/rules';
import type {Shop} from '../members/records';
import {standing} from '../members/standing';
import {reviewCount} from '../orders/reviews';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, findMember, findShop, now, world} from '../world';
import {contactCode, doneOrders, shopView, viewpoint} from './requests';

/**
 * After need the shop is certain, so callers work with it unchecked.
 */
const shopIn = (call: Call): Shop => {
  const shop = findShop(call.text('store_id'));
  need(shop, '店铺不存在');
  return shop;
};
/**
 * A rate without anything to measure is '' and not '0%'; 1 of 3 gives '33%'.
 */
const percent = (part: number, whole: number) => (whole ? `${Math.round((part * 100) / whole)}%` : '');

/** How long a shop takes to answer a message, in seconds; 0 while it had none to answer. */
export const replySeconds = (shop: Shop) => doneOrders(shop, 30).length && 40 + (Number(shop.store_id) % 7) * 25;

/** How far a shop can be trusted: its score by parts, each out of 100, and what its last month was like. */
function trust(shop: Shop) {
  // The base counts out of 30, so 24 becomes a basic_score of 80. Each deducted point takes 5 from
  // violation_point: 3 leave 85, and from 20 on it stays at 0.
  const {base, deducted} = creditOf(shop);
  // These are the orders taken within 30 days, whatever their state now, so the picture rate has
  // to narrow them to delivered and finished ones.
  const month = doneOrders(shop, 30);
  const offers = world.bids.filter(({member_id, time}) => member_id === shop.member_id && time > now() - 30 * DAY);
  const finished = month.filter(({order_state}) => [OrderState.delivered, OrderState.finished].includes(order_state));
  // Cases are chosen by the age of their order, not their own: a new case about an order taken
  // earlier doesn't count.
  const cases = world.cases.filter(({order_id}) => month.some(order => order.order_id === order_id));
  // A deadline of 0 must be left out, or it would count as long past.
  const late = cases.filter(({deadline}) => deadline > 0 && deadline < now());
  return {
    store_credit_score: {
      basic_score: Math.round((base * 100) / 30),
      fulfill_score: shop.deal_point * 2,
      after_sale_score: shop.refund_point * 5,
      bad_comment_score: shop.praise,
      copywriting: [
        {title: '信用档案说明', content: '以上得分每天更新一次，由店铺资料、履约、售后和评价综合计算，仅供下单参考。'},
      ],
    },
    violation_point: Math.max(0, 100 - deducted * 5),
    store_point_data: {
      refund_timeout_rate: percent(late.length, cases.length),
      price_succ_rate: percent(offers.filter(({state}) => state === 'won').length, offers.length),
      send_img_rate: percent(finished.filter(({send_images}) => send_images.length).length, finished.length),
      bad_eval_num: reviewCount(shop.member_id, '3'),
      im_reply_avg_time: replySeconds(shop),
      online_avg_time: month.length && 4 * 3600 + (Number(shop.store_id) % 9) * 1500,
    },
  };
}

/** What another member sees of one shop. */
export const shopPageHandlers: HandlersOf = {
  store_show(call) {
    const shop = shopIn(call);
    const {x, y} = viewpoint(call);
    const pictures = shop.store_environment.map(pictureUrl);
    const owner = findMember(shop.member_id)!;
    const {licence} = standing(owner);
    // The score goes out under another name, so it is taken out of the view and doesn't appear
    // twice.
    const {credit_points: store_credit_points, ...view} = shopView(shop, call.member, x, y);
    // store_mobile is empty on purpose of the flow: the app gets numbers from
    // new_store_get_store_contact, where looks are counted.
    return done({
      store_info: {
        ...view,
        store_credit_points,
        ...trust(shop),
        store_mobile: '',
        // The page of its micro-store on the web.
        shorturl: shop.nk_shop_id ? `https://m.zinquo.example/s/${shop.nk_shop_id}` : '',
        // What it puts into its invitations.
        store_qq: call.member === owner ? owner.qq : '',
        store_environment: pictures,
        store_environment_X: pictures,
      },
      is_show_order_image: '1',
      area_list: noticeAreas(shop).map(placeName),
      certifi_list: licence
        ? {yyzz_image: pictureUrl(`documents/licence-${shop.store_id}`), sp_image: ''}
        : ({} as Record<string, string>),
    });
  },
  /** Every look at the numbers counts; a passed captcha sends its key along. */
  new_store_get_store_contact(call) {
    const shop = shopIn(call);
    const real_code = contactCode(shop, call.member, !!call.text('verify_key'));
    if (real_code !== '1') return done({real_code, store_mobile: '', backup_mobiles: []});
    // Recorded after the check, so a refused call costs nothing and the check counts earlier looks
    // alone.
    world.contact_looks.push({member_id: call.me.member_id, store_id: shop.store_id, time: now()});
    const spare = findMember(shop.member_id)!.spare_phones.map(({mobile}) => mobile);
    return done({real_code, store_mobile: shop.store_mobile, backup_mobiles: spare});
  },
  /** Pictures of finished flowers that the shop has sent in. */
  store_order_img_list(call) {
    const shop = findShop(call.text('store_id'));
    // The first time that isn't 0 dates an order's pictures. Sorting comes before flatMap, so the
    // pictures of one order stay together in the order they were sent in.
    const images = world.orders
      .filter(({to_id}) => to_id === shop?.member_id)
      .map(order => ({...order, made_at: order.sent_at || order.examined_at || order.taken_at}))
      .sort((a, b) => b.made_at - a.made_at)
      .flatMap(({send_images, made_at}) =>
        send_images.map(({name}) => ({url: pictureUrl(name), time: dateText(made_at, 16)})),
      );
    return done(page(call, images));
  },
  /** What was held against the shop within three months and stood. */
  new_credit_store_credit_violation(call) {
    const shop = shopIn(call);
    return done(
      world.violations
        .filter(({member_id, state, ruled_at}) => {
          // Both sides are Unix seconds; a ruling exactly 90 days old is already out.
          return member_id === shop.member_id && state === 'accepted' && ruled_at > now() - 90 * DAY;
        })
        .sort((a, b) => b.ruled_at - a.ruled_at)
        .map(({title, point, ruled_at}) => ({
          complain_subject_content: title,
          complain_need: `扣除信用分${point}分`,
          judgment_time: dateText(ruled_at, 10),
        })),
    );
  },
  /** Certificates of the academy that the owner shows. */
  hy_zuriv_special_get_hy_recruit_cert(call) {
    const shop = shopIn(call);
    // A certificate needs both a picture and the owner's consent to show it.
    const earned = world.registrations.filter(
      one => one.member_id === shop.member_id && one.cert_img && one.cert_shown,
    );
    const row = ({cert_img}: (typeof earned)[number]) => ({
      cert_img: pictureUrl(cert_img),
      cert_thumb_img: pictureUrl(cert_img),
    });
    return done(page(call, earned, row, ['data', 'total']));
  },
};
