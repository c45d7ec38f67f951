/*
 * Runs the shared tour over the ZurIv routes with their usual parameters.
 */
import {zurIvRoutes} from '../../src/Page/ZurIv/routes';
import {usual} from './params/ZurIv';
import {tour} from './tour';

tour(zurIvRoutes, usual);
