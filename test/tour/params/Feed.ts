/*
 * Gives the parameters that the tour opens the Feed screens with, besides opening them with
 * nothing.
 */
import type {FeedRoutes} from '../../../src/Page/Feed/routes';
import type {Usual} from '../tour';

export const usual: Usual<FeedRoutes> = {
  CircleFollowListPage: {title: '关注', type: 1, member_id: '10001'},
  NewDetail: {theme_id: '8101'},
  NewDynamicUserPage: {member_id: '10002'},
  NewTopiclist: {thclass_id: '1', thclass_name: '今日到花'},
};
