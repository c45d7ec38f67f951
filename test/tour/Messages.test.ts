/*
 * Runs the shared tour over the Messages routes with their usual parameters.
 */
import {messagesRoutes} from '../../src/Page/Messages/routes';
import {usual} from './params/Messages';
import {tour} from './tour';

tour(messagesRoutes, usual);
