/*
 * Builds the home page answers: adverts, notices, news, the priority status, recent sales, nearby
 * shops and the micro-store summary. Much of it is fixed or empty data, over which `world.home` is
 * spread where a home can be configured. The sales and shop answers are computed from the shared
 * world on each request. Nothing here changes a record, so these requests can be repeated in any
 * order.
 */
import {done, type Handlers, page} from '../answers';
import {yuan} from '../money';
import {kilometres} from '../orders/view';
import {pictureUrl} from '../pictures';
import {standing} from '../standing';
import {DAY, dateText, findMember, flag, now, world} from '../world';
import {noticeRow, noticesOf} from './notice';

/**
 * The order matters: the home page takes the first three rows as they stand, without sorting by
 * age. The second element has to be one of the `news_type` values in `newsTypes`, or the article
 * is missing from the lists by type.
 */
const news: [id: string, type: string, title: string, daysAgo: number][] = [
  ['1', '1', '春季鲜花养护小贴士：让花束多开三天', 1],
  ['2', '1', '节日订单高峰来临，花店如何安排配送', 3],
  ['3', '2', '本周花材行情：玫瑰平稳，百合小幅上涨', 2],
  ['4', '2', '昆明产区天气转暖，向日葵供应增加', 5],
  ['5', '3', '平台公告：配送完成后请及时确认送达', 7],
];
const newsTypes = [
  {news_type: '1', news_type_title: '花店经营'},
  {news_type: '2', news_type_title: '花材行情'},
  {news_type: '3', news_type_title: '平台公告'},
];
/**
 * The age is counted back from `world.start`, not from `now()`, so an article's date doesn't slide
 * along with the current time.
 */
const article = ([id, news_type, title, days]: (typeof news)[number]) => ({
  id,
  news_type,
  title,
  img: pictureUrl(`adverts/news-${id}`),
  time: dateText(world.start - days * DAY, 16),
  url: `https://m.zinquo.example/news/${id}`,
});

/**
 * A visitor who isn't signed in gets an empty list. Otherwise the first three are taken in the
 * order `noticesOf` returns them.
 */
const notices = (memberId?: string) => (memberId ? noticesOf(memberId).slice(0, 3).map(noticeRow) : []);
/** Orders of the last 30 days that were released for one city, or anywhere. */
const recent = (cityId: string) =>
  world.orders.filter(
    ({paid_at, city_id, area_id, province_id}) =>
      paid_at > now() - 30 * DAY && (!cityId || [city_id, area_id, province_id].includes(cityId)),
  );

/** What the homes of all identities load; adverts are none unless the developer sets some. */
export const homeHandlers: Handlers = {
  // `world.home` is spread last so that its values replace the defaults before it. Moving it
  // forward would make the defaults win.
  store_get_ranking: () =>
    done({windowAdv: [], show_deduction_modal: '0', deduction_amount: '0.00', three_store_expire: {}, ...world.home}),
  index_new_get_home_data: ({member}) =>
    done({adv: [], banner_adv: [], app_func_data: [], system_info: notices(member?.member_id), ...world.home}),
  // Takes nothing from `world.home`, unlike the request above, so configured adverts don't appear
  // in this answer.
  index_new_get_home_item: ({member}) => done({item: [], adv_index: {}, system_info: notices(member?.member_id)}),
  index_index_mark: () => done({consultation: news.slice(0, 3).map(article)}),
  index_get_zq_home_data: () => done({lession: [], lession_jp: []}),
  index_news_list: () => done({news_type: newsTypes}),
  // An empty `news_type` lists the articles of all types.
  index_news_type_list(call) {
    const type = call.text('news_type');
    return done(
      page(
        call,
        news.filter(([, own]) => !type || own === type),
        article,
      ),
    );
  },
  ad_get_search_adv: () => done([]),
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
  // Both flags carry the same `priority` value from `standing`, so they can't differ.
  member_receive_new_about({me}) {
    const {priority, priorityDays} = standing(me);
    return done({
      cur_area_name: me.priority_areas.map(area_name => ({area_name})),
      is_be_overdue: flag(priority),
      is_jisutui: flag(priority),
      jst_expiring_day: String(priorityDays),
    });
  },

  index_new_get_hot_transaction(call) {
    // The narrower area_id wins over city_id when both are sent. If neither is, `recent` skips the
    // place test and the figures cover the whole platform.
    const orders = recent(call.text('area_id') || call.text('city_id'));
    const kinds = new Map<string, {count: number; sum: number; image: string}>();
    for (const {goods, order_amount} of orders) {
      // Orders are grouped by the first goods item, using its material text up to the first 配 or
      // Chinese comma: '粉玫瑰11枝配满天星' counts under '粉玫瑰11枝'. An order without goods falls under
      // '鲜花'.
      const name = goods[0]?.material.split(/[配，]/)[0] ?? '鲜花';
      // The first order of a kind supplies the picture, and later ones only add to the count and
      // the sum. The sum takes the whole order amount, even if the order holds further goods.
      const kind = kinds.get(name) ?? {count: 0, sum: 0, image: goods[0]?.images[0] ?? ''};
      kinds.set(name, {...kind, count: kind.count + 1, sum: kind.sum + order_amount});
    }
    const sum = orders.reduce((total, {order_amount}) => total + order_amount, 0);
    // The overall average needs a guard because there may be no orders. The kinds don't, as each
    // enters the map with a count of 1. Two orders of 16800 and 10000 average 13400 before `yuan`
    // formats it.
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
  index_new_get_near_store(call) {
    const [x, y] = [call.text('longitude'), call.text('latitude')];
    const shops = world.shops
      .filter(({complete}) => complete)
      .map(shop => ({shop, distance: kilometres(shop.x_axis, shop.y_axis, x, y)}))
      .sort((a, b) => Number(a.distance) - Number(b.distance));
    // The test for an empty distance must stay: `Number('')` is 0, which would put a shop without
    // a distance within the 50 kilometres.
    const near = shops.filter(({distance}) => distance && Number(distance) <= 50);
    // With no shop in range, the answer falls back to the complete shops of the whole platform,
    // and `is_all` tells the reader so.
    return done({
      is_all: flag(!near.length),
      list: (near.length ? near : shops).map(({shop, distance}) => ({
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
    // A member without a micro-store gets a normal answer with blank fields and `is_init_succ`
    // '0', where the requests in `microStore.ts` refuse.
    const {shop} = standing(me);
    if (!shop?.nk_shop_id)
      return done({shop_logo: '', shop_name: '', business_status: '0', vip_status: '0', is_init_succ: '0'});
    return done({
      nk_shop_id: shop.nk_shop_id,
      shop_logo: pictureUrl(shop.store_label),
      shop_name: shop.store_name,
      business_status: '1',
      vip_status: '0',
      is_join_cv: '0',
      afoot_count: '0',
      today_order_count: '0',
      sale_goods_count: '0',
      custom_count: '0',
      is_init_succ: '1',
    });
  },
  user_get_nk_buyer_count: () => done({}),
  article_beginner_guide_article_list: () => done([]),
  index_new_get_hy_collection_rmd: () => done([]),
};
