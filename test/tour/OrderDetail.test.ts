/*
 * Runs the shared tour over the OrderDetail routes with their usual parameters.
 */
import {orderDetailRoutes} from '../../src/Page/OrderDetail/routes';
import {usual} from './params/OrderDetail';
import {tour} from './tour';

tour(orderDetailRoutes, usual);
