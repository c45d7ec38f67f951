/*
 * Runs the shared tour over the ReleasedOrders routes with their usual parameters.
 */
import {releasedOrdersRoutes} from '../../src/Page/ReleasedOrders/routes';
import {usual} from './params/ReleasedOrders';
import {tour} from './tour';

tour(releasedOrdersRoutes, usual);
