/*
 * Ties each feed page to the parameters it takes and to the right it is opened with.
 */
import {screen} from '../../Component/lazy';

/**
 * Parameters by route name, for the type checker only; the keys match those of `feedRoutes` below,
 * and a page added to one belongs in the other.
 */
export interface FeedRoutes {
  CircleFollowListPage: {
    title?: string;
    /** 1 whom the member follows, 2 who follows the member. */
    type?: number;
    member_id?: string;
    callback?: () => void;
  };
  CircleMessagePage: object;
  NewDetail: {theme_id?: string | number; willUnmount?: () => void};
  NewDynamicPage: object;
  /** `isFollow` is told whether the member is followed after a change. */
  NewDynamicUserPage: {member_id?: string; isFollow?: (on: boolean) => void};
  NewPublishDynamicPage: {callback?: () => void};
  NewTopiclist: {thclass_id?: string | number; thclass_name?: string};
}
/**
 * Each page sits behind an import function, so its module is requested when that function is
 * called, not when this table is read. Publishing asks for 'hs_circle'; the other pages are
 * registered for 'everybody'.
 */
export const feedRoutes = {
  CircleFollowListPage: screen('everybody', () => import('./CircleFollowListPage')),
  CircleMessagePage: screen('everybody', () => import('./CircleMessagePage')),
  NewDetail: screen('everybody', () => import('./NewDetail')),
  NewDynamicPage: screen('everybody', () => import('./NewDynamicPage')),
  NewDynamicUserPage: screen('everybody', () => import('./NewDynamicUserPage')),
  NewPublishDynamicPage: screen('hs_circle', () => import('./publish/NewPublishDynamicPage')),
  NewTopiclist: screen('everybody', () => import('./NewTopiclist')),
};
