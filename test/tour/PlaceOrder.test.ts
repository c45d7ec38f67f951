/*
 * Runs the shared tour over the PlaceOrder routes with their usual parameters.
 */
import {placeOrderRoutes} from '../../src/Page/PlaceOrder/routes';
import {usual} from './params/PlaceOrder';
import {tour} from './tour';

tour(placeOrderRoutes, usual);
