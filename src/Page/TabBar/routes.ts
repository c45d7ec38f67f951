import {lazy} from 'react';

export interface TabBarRoutes {
  TabBarPage: object;
  ZqHomePage: object;
}
export const tabBarRoutes = {
  TabBarPage: lazy(() => import('./TabBarPage')),
  ZqHomePage: lazy(() => import('./home/ZqHomePage')),
};
