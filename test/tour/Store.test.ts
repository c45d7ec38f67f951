/*
 * Runs the shared tour over the Store routes with their usual parameters.
 */
import {storeRoutes} from '../../src/Page/Store/routes';
import {usual} from './params/Store';
import {tour} from './tour';

tour(storeRoutes, usual);
