import {changes, reads} from '../../api/contract';
import type {Flag} from '../../util';
import type {CheckUpResult} from './checkUp/ShopCheckUpPage';
import type {NewcomerDealRow} from './guide/NewcomerDealsTicker';
import type {FloristRanking} from './ranking/FloristRankPage';
import type {FloristRankRecord} from './ranking/FloristRankRows';
import type {RankRequest, TradeRankData} from './ranking/rank';
import type {DailySignIn} from './signIn/DailySignInPage';
import type {SignUpJoinInfo, SignUpMaterial} from './signUp/records';
import type {BeginnerArticle} from './strategy/BeginnerArticleList';
import type {NewUserZoneData} from './zone/records';

/** Which steps a member has done before it takes orders. */
type Papers = Record<'is_complete' | 'is_card' | 'is_business' | 'is_security', Flag>;

/** What this area asks the servers, and what comes back. */
export const growthApi = {
  // The first steps
  user_user_auth: reads<object, Partial<Papers>>(),
  index_new_get_ticker: reads<{type: 'deal' | 'union'}, {list?: (NewcomerDealRow & {title?: string})[]}>(),

  /** Articles for beginners and common questions, by their group. */
  article_beginner_guide_article_list: reads<{ac_id: number | ''}, BeginnerArticle[]>(),

  // The zone of new shops
  user_new_canon: reads<object, NewUserZoneData>(),
  /** `type` is the number of the step that earned the gift. */
  user_member_receive: changes<{type: string}>('store_setting'),

  // Leaderboards
  order_receive_contry_new: reads<RankRequest, TradeRankData>(),
  order_order_contry_new: reads<RankRequest, TradeRankData>(),
  order_receive_month_ranking_new: reads<{type: 2}, FloristRanking>({method: 'GET'}),
  /** Of this month; `type` 1 provinces, 2 cities. */
  order_order_rank: reads<{date_type: 1; type: 1 | 2}, FloristRankRecord[]>(),

  // Programmes of the platform
  special_get_new_join_info: reads<{type: string; is_new: '1'}, SignUpJoinInfo>({right: 'store_auth'}),
  special_perfect_data: changes<SignUpMaterial>('store_auth'),

  /** Signs the member in for today. */
  user_sign_in: changes<object, DailySignIn>('everybody'),

  user_explosive_canon: reads<object, CheckUpResult>(),
};
