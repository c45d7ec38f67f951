/*
 * Runs the shared tour over the Academy routes with their usual parameters.
 */
import {academyRoutes} from '../../src/Page/Academy/routes';
import {usual} from './params/Academy';
import {tour} from './tour';

tour(academyRoutes, usual);
