/*
 * Contributes an empty table, so no request is answered from here.
 */
import type {Handlers} from '../answers';

export const violationsHandlers: Handlers = {};
