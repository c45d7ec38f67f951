/*
 * Gives the Promotion screens their usual parameters for the tour.
 */
import type {PromotionRoutes} from '../../../src/Page/Promotion/routes';
import type {Usual} from '../tour';

/**
 * Each region id extends its parent's: 13, 1301, 130103.
 */
export const usual: Usual<PromotionRoutes> = {
  FastPushMainPage: {advType: 'user_center'},
  UserFieldEditPage: {data: {title: '门店介绍', text: '街角的小花店'}},
  PopularizeDetail: {province_id: '13', city_id: '1301', area_id: '130103', item_id: '1'},
};
