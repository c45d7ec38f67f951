/*
 * Starts a world with an empty list of label charges.
 */
import type {PlacingRecords} from '../records/placing';

export const seedPlacing = (_start: number): PlacingRecords => ({label_charges: []});
