import {lazy} from 'react';

export interface TabBarRoutes {
  HomePage: object;
  TabBarPage: object;
  ZqHomePage: object;
}
export const tabBarRoutes = {
  HomePage: lazy(() => import('./legacy/HomePage')),
  TabBarPage: lazy(() => import('./TabBarPage')),
  ZqHomePage: lazy(() => import('./home/ZqHomePage')),
};
