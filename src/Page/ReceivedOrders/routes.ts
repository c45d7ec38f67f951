import {lazy} from 'react';
import type {OrderOutTimeParams} from './OrderOutTimePage';

export interface ReceivedOrdersRoutes {
  OrderOutTimePage: OrderOutTimeParams;
}
export const receivedOrdersRoutes = {
  OrderOutTimePage: lazy(() => import('./OrderOutTimePage')),
};
