/*
 * Runs the shared tour over the Feed routes with their usual parameters.
 */
import {feedRoutes} from '../../src/Page/Feed/routes';
import {usual} from './params/Feed';
import {tour} from './tour';

tour(feedRoutes, usual);
