/*
 * Runs the shared tour over the Finance routes with their usual parameters.
 */
import {financeRoutes} from '../../src/Page/Finance/routes';
import {usual} from './params/Finance';
import {tour} from './tour';

tour(financeRoutes, usual);
