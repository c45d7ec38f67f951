/*
 * Runs the shared tour over the UserCenter routes with their usual parameters.
 */
import {userCenterRoutes} from '../../src/Page/UserCenter/routes';
import {usual} from './params/UserCenter';
import {tour} from './tour';

tour(userCenterRoutes, usual);
