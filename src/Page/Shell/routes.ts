import {lazy} from 'react';

export interface ShellRoutes {
  AppLaunchPage: object;
}
export const shellRoutes = {
  AppLaunchPage: lazy(() => import('./AppLaunchPage')),
};
