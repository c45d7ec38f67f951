/*
 * Runs the shared tour over the Printers routes with their usual parameters.
 */
import {printersRoutes} from '../../src/Page/Printers/routes';
import {usual} from './params/Printers';
import {tour} from './tour';

tour(printersRoutes, usual);
