/*
 * Runs the shared tour over the OrderPool routes with their usual parameters.
 */
import {orderPoolRoutes} from '../../src/Page/OrderPool/routes';
import {usual} from './params/OrderPool';
import {tour} from './tour';

tour(orderPoolRoutes, usual);
