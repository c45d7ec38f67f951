/*
 * Runs the shared tour over the TabBar routes with their usual parameters.
 */
import {tabBarRoutes} from '../../src/Page/TabBar/routes';
import {usual} from './params/TabBar';
import {tour} from './tour';

tour(tabBarRoutes, usual);
