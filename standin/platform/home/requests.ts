/*
 * Answers what the home pages load: menus, adverts, notices, popular flowers, risky areas, nearby
 * shops and the micro-store's summary. Menus and adverts come from `world.homes`, picked by
 * identity, and pass through `menuRow` and `advertRow` into the app's field names. The figures are
 * worked out from `world.orders` and `world.shops` at each call, so nothing here has to be kept up
 * to date, and no handler writes to the world.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, page} from '../answers';
import type {Member} from '../members/records';
import {standing} from '../members/standing';
import {yuan} from '../money/account';
import {latestNotices} from '../notices/requests';
import {pictureUrl} from '../pictures';
import {kilometres} from '../places/spots';
import {areaText} from '../places/tree';
import {isPartner} from '../promotion/programmes';
import {viewpoint} from '../shops/requests';
import {microStoreGoods, SERVICE_FEE, serviceState} from '../webPages/microStore';
import {DAY, findMember, flag, now, world} from '../world';
import {advertsAt} from './adverts';
import type {HomeAdvertRecord, HomeMenuItem} from './records';

/**
 * Guests can open a home too; they get an empty list.
 */
const notices = (call: Call) => (call.member ? latestNotices(call) : []);
/** Orders of the last 30 days that were released for one city, or anywhere. */
const recent = (cityId: string) =>
  world.orders.filter(
    ({paid_at, city_id, area_id, province_id}) =>
      paid_at > now() - 30 * DAY && (!cityId || [city_id, area_id, province_id].includes(cityId)),
  );

/**
 * An empty badge stays '' and gets no picture address, while 'hot' becomes menu/badge-hot.
 */
const menuRow = ({iname, ikey, url, icon, badge}: HomeMenuItem) => ({
  iname,
  ikey,
  url,
  icon: pictureUrl(icon),
  gif_url: badge && pictureUrl(`menu/badge-${badge}`),
  is_display: '1',
  idesc: '',
});
/** Who sells within the city sets what delivery costs, not what carriers take. */
const ofCity = (item: HomeMenuItem, member?: Member): HomeMenuItem =>
  member?.supplier_type === 2
    ? {...item, url: item.url.replace('HcSLogisticsSetPage', 'HcSDeliveryOptionsPage')}
    : item;
/**
 * The seed fills either `ikey` or `url`, so a row carries a code in `act` or a link in
 * `adv_pic_url`, and the other is empty.
 */
const advertRow = ({adv_id, title, picture, color, ikey, url}: HomeAdvertRecord) => ({
  adv_id,
  adv_title: title,
  adv_pic: pictureUrl(picture),
  adv_pic_url: url,
  act: ikey,
  color,
});

const homeOf = (type: string) => world.homes.find(({identity}) => identity === type);
/**
 * Counted from the moment of the call, so the end date moves along and is never reached.
 */
const nextMonth = () => now() + 30 * DAY;

/** What the homes of all identities load. Pop-ups come only when the developer sets some, so that none covers a test. */
export const homeHandlers: HandlersOf = {
  // `world.home` is spread last, so that whatever it sets replaces these quiet defaults.
  store_get_ranking: () =>
    done({windowAdv: [], show_deduction_modal: '0', deduction_amount: '0.00', three_store_expire: {}, ...world.home}),
  index_new_get_home_data(call) {
    const {member, text} = call;
    const home = world.homes.find(({identity}) => identity === text('member_identity'));
    // An identity without a home gets empty lists instead of a failure.
    return done({
      adv: home?.top.map(advertRow) ?? [],
      banner_adv: home?.middle.map(advertRow) ?? [],
      app_func_data: home?.menu.map(item => menuRow(ofCity(item, member))) ?? [],
      system_info: notices(call),
      ...world.home,
    });
  },
  /** The earlier app's home: its menu brings the entries' names within the pictures. */
  index_new_get_home_item(call) {
    const home = homeOf('OLDER');
    // Only the first advert at the top is used; without one `adv_index` is an empty object. An
    // advert that opens by link has no code and gets '6001', as the menu's link entries do.
    const [waist] = home?.top.map(advertRow) ?? [];
    return done({
      item: home?.menu.map(menuRow) ?? [],
      adv_index: waist
        ? {
            ...waist,
            iname: waist.adv_title,
            icon: waist.adv_pic,
            ikey: waist.act || '6001',
            url: waist.adv_pic_url,
            adv_end_date: nextMonth(),
          }
        : {},
      system_info: notices(call),
    });
  },
  /** Adverts by the place where they stand. */
  index_new_get_adv_list: ({text}) =>
    done({
      list:
        text('slot') === 'older_home_banner'
          ? (homeOf('OLDER')?.middle ?? []).map(advert => ({...advertRow(advert), adv_end_date: nextMonth()}))
          : text('slot') === 'flower_dynamic'
            ? [
                {
                  adv_id: '811',
                  adv_pic: pictureUrl('adverts/wheel-pink-811~晒晒今天的花|和同行聊聊花店日常'),
                  act: '',
                  adv_pic_url: `zinquo://NewTopiclist?thclass_id=1&thclass_name=${encodeURIComponent('今日到花')}`,
                },
              ]
            : advertsAt(text('slot')).map(({url, ...advert}) => ({...advert, act: '', adv_pic_url: url})),
    }),
  ad_get_search_adv: () => done(world.search_words.map(adv_title => ({adv_title}))),
  index_new_user_admin_check: () => done(),
  /** No warnings, so no dialog. */
  new_credit_get_punish_info: () =>
    done({
      deal_punish_num: 0,
      refund_punish_num: 0,
      deal_min_point: 60,
      refund_min_point: 60,
      max_punish_num: 3,
      ban_days: 7,
    }),

  index_new_get_hot_transaction(call) {
    // The narrower area wins over the city. `recent` compares the id with city, area and province
    // alike, so either will do, and none means all places.
    const orders = recent(call.text('area_id') || call.text('city_id'));
    const kinds = new Map<string, {count: number; sum: number; image: string}>();
    for (const {goods, order_amount} of orders) {
      // The kind is the text before the first "配" or "，": "红玫瑰19朵配尤加利" counts as "红玫瑰19朵". Orders
      // without goods fall under "鲜花".
      const name = goods[0]?.material.split(/[配，]/)[0] ?? '鲜花';
      const kind = kinds.get(name) ?? {count: 0, sum: 0, image: goods[0]?.images[0] ?? ''};
      // The spread keeps the image of the first order of this kind; later orders only add to count
      // and sum.
      kinds.set(name, {...kind, count: kind.count + 1, sum: kind.sum + order_amount});
    }
    // The total over all kinds, for the average; the `sum` inside `hot_list` is that of a single
    // kind. With no orders the average is 0 rather than a division by zero.
    const sum = orders.reduce((total, {order_amount}) => total + order_amount, 0);
    return done({
      flower_count: orders.length,
      average_price: yuan(orders.length ? Math.round(sum / orders.length) : 0),
      hot_list: [...kinds]
        .sort(([, a], [, b]) => b.count - a.count)
        .slice(0, 5)
        .map(([name, {count, sum, image}]) => ({
          name,
          count,
          price: yuan(Math.round(sum / count)),
          goods_image: pictureUrl(image),
        })),
    });
  },
  /** Where orders pile up: 1 half of the month's orders wait for a shop, 2 a quarter, 3 fewer. */
  index_new_get_risk_area(call) {
    const orders = recent(call.text('city_id') || call.text('province_id'));
    const areas = [...new Set(orders.map(({city_id}) => city_id))]
      .map(id => {
        // Never empty, because the ids come from these same orders; the division and `here[0]!`
        // rely on that.
        const here = orders.filter(({city_id}) => city_id === id);
        const waiting = here.filter(({order_state}) => order_state === OrderState.open).length / here.length;
        // Three waiting orders of ten give 0.3 and type 2. The limits belong to the graver side:
        // exactly 0.25 is type 2, exactly 0.5 is type 1. Cities where nothing waits drop out
        // below.
        return {
          area_info: areaText(here[0]!.province_id, id),
          waiting,
          type: waiting < 0.25 ? 3 : waiting < 0.5 ? 2 : 1,
        };
      })
      .filter(({waiting}) => waiting)
      .sort((a, b) => b.waiting - a.waiting);
    const ofLevel = (level: number) => areas.filter(({type}) => type === level);
    // 0, also when it is missing, lists all levels. The three counts ignore this choice.
    const level = call.number('risk_type');
    return done({
      type_1_num: ofLevel(1).length,
      type_2_num: ofLevel(2).length,
      type_3_num: ofLevel(3).length,
      ...page(call, level ? ofLevel(level) : areas, ({area_info, type}) => ({area_info, type})),
    });
  },
  index_new_get_near_store(call) {
    const {x, y} = viewpoint(call);
    const shops = world.shops
      .filter(({complete}) => complete)
      .map(shop => ({shop, distance: kilometres(shop.x_axis, shop.y_axis, x, y)}))
      .sort((a, b) => Number(a.distance) - Number(b.distance));
    // An empty distance must be ruled out first: as a number it is 0 and would pass for very near.
    const near = shops.filter(({distance}) => distance && Number(distance) <= 50);
    // With no shop within 50 km the list falls back to all complete shops, nearest first, and
    // `is_all` says so.
    return done({
      is_all: flag(!near.length),
      ...page(call, near.length ? near : shops, ({shop, distance}) => ({
        store_id: shop.store_id,
        member_id: shop.member_id,
        member_name: findMember(shop.member_id)?.member_name ?? '',
        store_name: shop.store_name,
        store_label: pictureUrl(shop.store_label),
        store_address: shop.store_address,
        distance,
      })),
    });
  },

  /** The shop's micro-store. */
  user_get_nk_info({me}) {
    // Without an `nk_shop_id` there is no micro-store yet: the short answer has `is_init_succ` '0'
    // and leaves the other figures out.
    const {shop} = standing(me);
    if (!shop?.nk_shop_id)
      return done({shop_logo: '', shop_name: '', business_status: '0', vip_status: '0', is_init_succ: '0'});
    return done({
      nk_shop_id: shop.nk_shop_id,
      shop_logo: pictureUrl(shop.store_label),
      shop_name: shop.store_name,
      business_status: '1',
      vip_status: serviceState(shop),
      vip_end_time: shop.nk_service_end ?? 0,
      vip_fee: yuan(SERVICE_FEE),
      is_join_cv: flag(isPartner(me)),
      afoot_count: '0',
      today_order_count: '0',
      sale_goods_count: String(microStoreGoods(me.member_id).length),
      custom_count: '0',
      is_init_succ: '1',
    });
  },
  user_get_nk_buyer_count: () => done({}),
};
