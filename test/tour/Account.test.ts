/*
 * Runs the shared tour over the Account routes with their usual parameters.
 */
import {accountRoutes} from '../../src/Page/Account/routes';
import {usual} from './params/Account';
import {tour} from './tour';

tour(accountRoutes, usual);
