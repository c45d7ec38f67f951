/*
 * Ties each request of the main tabs to the types of its parameters and its answer. The keys are
 * the paths that components hand to `ask`, as the lesson strip does with
 * `index_new_get_hy_collection_rmd`, so a key must match its path exactly, a query string
 * included. Requests that fetch are declared with `reads`, those that alter something with
 * `changes`, and options name what departs from the default, such as the method, the server or the
 * rights.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {HomeAdvert, LegacyHome} from '../../model/home';
import type {Clicks} from './GrowerCategoryClickStats';
import type {CreditPunishInfo, HomeAdvData} from './home/popups/records';
import type {HotTransaction} from './home/shop/DeliveryDifficultyNotice';
import type {SecondsKillGoods} from './legacy/wholesale/SecondsKillGoodsList';
import type {NewsType} from './news/NewsPage';
import type {SearchPrepareResult} from './search/search';

export interface GuideArticle {
  article_id?: string | number;
  article_title?: string;
}
/**
 * An entry of `city_data` from `hc_goods_getAllCityGoods`. Each field is optional, so a view has
 * to cope with its absence.
 */
export interface SameCityGoods {
  goods_image?: string;
  goods_name?: string;
  /** '1': left over by another shop. */
  is_sy?: string;
  /**
   * May come as text: convert it before comparing, since '10' sorts before '9' as a string.
   */
  distance?: number | string;
}
/**
 * An entry of the paged `index/news_type_list`, not of `index/news_list`, which gives the types.
 */
export interface NewsItem {
  id?: string | number;
  title?: string;
  img?: string;
  time?: string;
  url?: string;
}

/** The homes, news and the search over everything. */
export const tabBarApi = {
  store_get_ranking: reads<{is_system_notify: number; code_push_version: string; set_user_type: string}, HomeAdvData>(),
  index_new_user_admin_check: changes<{check_name: string}>('everybody'),
  new_credit_get_punish_info: reads<Nothing, CreditPunishInfo>({right: ['store_credit_point', 'store_violation']}),
  index_new_get_adv_list: reads<{slot: string}, {list?: (HomeAdvert & {act?: string; adv_pic_url?: string})[]}>(),
  index_new_get_hot_transaction: reads<{area_id: string}, HotTransaction>(),

  ad_get_search_adv: reads<Nothing, {adv_title?: string}[]>(),
  'search/prepare': reads<{keyword: string; x_axis?: string; y_axis?: string}, SearchPrepareResult>(),
  'index/news_list': reads<Nothing, {news_type?: NewsType[]}>({method: 'GET'}),
  'index/news_type_list': reads<{news_type: string; page: number; size: number}, {list?: NewsItem[]}>(),

  // The mall
  hc_goods_getAllCityGoods: reads<
    {lng: string; lat: string; city_id: string; page: string},
    {city_data?: SameCityGoods[]}
  >({server: 'mall'}),
  hc_category_clickCategoryNums: changes<{cate_info: Clicks[]}>('everybody', {server: 'mall'}),
  'hc_active_getLimitPromotionList?v=HomeFlowersMallTimeLimitSecondsKillNew': reads<
    {active_id: number; type: number},
    SecondsKillGoods[]
  >({server: 'mall'}),

  // The home of former days
  index_new_get_home_item: reads<Nothing, LegacyHome>(),
  index_new_get_near_store: reads<{longitude?: string; latitude?: string; page: number; size: number}, unknown>(),
  index_new_get_hy_collection_rmd: reads<{type: string}, unknown[]>(),
};
