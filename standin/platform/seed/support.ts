/*
 * Adds no support records to a new world.
 */
import type {SupportRecords} from '../records/support';

export const seedSupport = (_start: number): SupportRecords => ({});
