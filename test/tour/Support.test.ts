/*
 * Runs the shared tour over the Support routes with their usual parameters.
 */
import {supportRoutes} from '../../src/Page/Support/routes';
import {usual} from './params/Support';
import {tour} from './tour';

tour(supportRoutes, usual);
