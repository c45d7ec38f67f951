import type {Subject} from '../subject';
import {shopPageHandlers} from './page';
import {shopClock, shopDecisions, shopHandlers} from './requests';

/** Shops as their owners and others see them. */
export const shops: Subject = {
  handlers: [shopHandlers, shopPageHandlers],
  clocks: [shopClock],
  decisions: shopDecisions,
};
