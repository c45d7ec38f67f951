import type {Subject} from '../subject';
import {statisticHandlers} from './requests';

/** A shop's figures, worked out from its orders and money. */
export const statistics: Subject = {
  handlers: [statisticHandlers],
};
