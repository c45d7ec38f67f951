/*
 * Runs the shared tour over the Growth routes with their usual parameters.
 */
import {growthRoutes} from '../../src/Page/Growth/routes';
import {usual} from './params/Growth';
import {tour} from './tour';

tour(growthRoutes, usual);
