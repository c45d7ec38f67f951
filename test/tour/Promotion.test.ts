/*
 * Runs the shared tour over the Promotion routes with their usual parameters.
 */
import {promotionRoutes} from '../../src/Page/Promotion/routes';
import {usual} from './params/Promotion';
import {tour} from './tour';

tour(promotionRoutes, usual);
