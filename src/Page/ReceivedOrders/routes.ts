import {lazy} from '../../Component/lazy';
import type {OrderOutTimeParams} from './OrderOutTimePage';

export interface ReceivedOrdersRoutes {
  OrderOutTimePage: OrderOutTimeParams;
}
export const receivedOrdersRoutes = {
  OrderOutTimePage: lazy(() => import('./OrderOutTimePage')),
};
