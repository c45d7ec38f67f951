/*
 * Ties the names of the growth pages to their parameters and to the screens behind them. The
 * interface types what a caller may pass, and the table says how each page is loaded. The imports
 * at the top are types only and vanish when compiled, while each page sits in an `import()` that
 * runs when its function is called. A new page needs the same name in both.
 */
import {screen} from '../../Component/lazy';
import type {NewUserType} from '../../model/newUserType';
import type {NoviceGuideStep} from './guide/media';
import type {Rank} from './ranking/rank';

export interface GrowthRoutes {
  NoviceGuideHomePage: object;
  NoviceGuideProgressPage: object;
  /** `data`: the guide with its recordings on the phone; `step`: how many steps are done. */
  NoviceGuidePage: {data?: NoviceGuideStep[]; step?: number};
  NoviceGuideFinishedPage: object;
  NewUserZonePage: object;
  /** `callback` runs when the page is left. */
  NewUserZoneStrategyPage: {type?: NewUserType; callback?: () => void};
  /**
   * Without `rankType` the page shows the shops.
   */
  RankMainPage: {rankType?: Rank};
  FloristRankPage: object;
  ShopCheckUpPage: object;
  BlastOrderPage: object;
  InvitePlaceOrderPage: object;
  ShareAppPage: object;
  DailySignInPage: object;
  /** `type`: the programme. */
  SignUpPage: {type?: string};
  /**
   * Text is allowed beside a boolean; the page compares it as a string.
   */
  RankZqRulePage: {isFestivals?: boolean | string};
}
/**
 * One screen under two names: `ShopCheckUpPage` and `BlastOrderPage` open the same component.
 */
const checkUp = screen(['seller', 'store_analysis'], () => import('./checkUp/ShopCheckUpPage'));
export const growthRoutes = {
  NoviceGuideHomePage: screen('everybody', () => import('./guide/NoviceGuideHomePage')),
  NoviceGuideProgressPage: screen('everybody', () => import('./guide/NoviceGuideProgressPage')),
  NoviceGuidePage: screen('everybody', () => import('./guide/NoviceGuidePage')),
  NoviceGuideFinishedPage: screen('everybody', () => import('./guide/NoviceGuideFinishedPage')),
  NewUserZonePage: screen('everybody', () => import('./zone/NewUserZonePage')),
  NewUserZoneStrategyPage: screen('everybody', () => import('./strategy/NewUserZoneStrategyPage')),
  RankMainPage: screen('everybody', () => import('./ranking/RankMainPage')),
  FloristRankPage: screen('everybody', () => import('./ranking/FloristRankPage')),
  ShopCheckUpPage: checkUp,
  BlastOrderPage: checkUp,
  SignUpPage: screen('store_auth', () => import('./signUp/SignUpPage')),
  InvitePlaceOrderPage: screen('buyer', () => import('./invite/InvitePlaceOrderPage')),
  ShareAppPage: screen('everybody', () => import('./invite/ShareAppPage')),
  DailySignInPage: screen('everybody', () => import('./signIn/DailySignInPage')),
  RankZqRulePage: screen('everybody', () => import('./ranking/RankZqRulePage')),
};
