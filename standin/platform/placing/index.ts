import type {Subject} from '../subject';
import {goodsHandlers} from './goods';
import type {PlacingRecords} from './records';
import {seedPlacing} from './seed';

/** What placing an order needs. */
export const placing: Subject<PlacingRecords> = {
  seed: seedPlacing,
  handlers: [goodsHandlers],
};
