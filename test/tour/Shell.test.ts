/*
 * Runs the shared tour over the Shell routes with their usual parameters.
 */
import {shellRoutes} from '../../src/Page/Shell/routes';
import {usual} from './params/Shell';
import {tour} from './tour';

tour(shellRoutes, usual);
