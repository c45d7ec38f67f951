/*
 * Runs the shared tour over the Invoices routes with their usual parameters.
 */
import {invoicesRoutes} from '../../src/Page/Invoices/routes';
import {usual} from './params/Invoices';
import {tour} from './tour';

tour(invoicesRoutes, usual);
