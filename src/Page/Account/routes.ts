import {lazy} from '../../Component/lazy';

export interface AccountRoutes {
  ChangeUserTypePage: object;
}
export const accountRoutes = {
  ChangeUserTypePage: lazy(() => import('./ChangeUserTypePage')),
};
