/*
 * Runs the shared tour over the Delivery routes with their usual parameters.
 */
import {deliveryRoutes} from '../../src/Page/Delivery/routes';
import {usual} from './params/Delivery';
import {tour} from './tour';

tour(deliveryRoutes, usual);
