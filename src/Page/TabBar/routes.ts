import {inTheme, screen} from '../../Component/lazy';
import type {SearchPrepareResult} from './search/search';
import TabBarPage from './TabBarPage';
import {themeOfMember} from './tabTables';

export interface TabBarRoutes {
  GlobalSearchResultPage: {
    keywords?: string;
    /** The tab shown first: 0 shops, 1 mall, 2 academy. */
    search_type?: number;
    /** An answer that is there already; the page does not search by itself. */
    data?: SearchPrepareResult;
    /** Runs when the page has closed. */
    callback?: () => void;
  };
  HomePage: object;
  MorePage: object;
  NewsPage: {
    /** Kind of the news shown first. */
    data?: string;
  };
  Selectkeywords: {
    /** The word that the home's search box was showing. */
    toSearch?: string;
  };
  TabBarPage: object;
  ZqHomePage: object;
}
export const tabBarRoutes = {
  GlobalSearchResultPage: screen('everybody', () => import('./search/GlobalSearchResultPage')),
  HomePage: screen('everybody', () => import('./legacy/HomePage')),
  MorePage: screen('everybody', () => import('./MorePage')),
  NewsPage: screen('everybody', () => import('./news/NewsPage')),
  Selectkeywords: screen('everybody', () => import('./search/Selectkeywords')),
  // Every start leads here: it is the one screen that comes with the app's first code.
  ...inTheme(themeOfMember, {TabBarPage: Object.assign(TabBarPage, {opensTo: 'everybody' as const})}),
  ZqHomePage: screen('everybody', () => import('./home/ZqHomePage')),
};
