/*
 * Runs the shared tour over the ReceivedOrders routes with their usual parameters.
 */
import {receivedOrdersRoutes} from '../../src/Page/ReceivedOrders/routes';
import {usual} from './params/ReceivedOrders';
import {tour} from './tour';

tour(receivedOrdersRoutes, usual);
