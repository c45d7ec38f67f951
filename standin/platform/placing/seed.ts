/*
 * Starts these records with no label charges, whatever number is passed.
 */
import type {PlacingRecords} from './records';

export const seedPlacing = (_start: number): PlacingRecords => ({label_charges: []});
