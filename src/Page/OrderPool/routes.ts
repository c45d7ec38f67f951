import {lazy} from 'react';

export interface OrderPoolRoutes {
  ClaimRecordPage: object;
}
export const orderPoolRoutes = {
  ClaimRecordPage: lazy(() => import('./ClaimRecordPage')),
};
