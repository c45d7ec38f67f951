import {lazy} from 'react';

export interface TabBarRoutes {
  TabBarPage: object;
}
export const tabBarRoutes = {
  TabBarPage: lazy(() => import('./TabBarPage')),
};
