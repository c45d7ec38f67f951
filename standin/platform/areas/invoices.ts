import type {Handlers} from '../answers';

export const invoicesHandlers: Handlers = {};
