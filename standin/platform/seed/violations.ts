/*
 * Adds no violation records to a new world.
 */
import type {ViolationRecords} from '../records/violations';

export const seedViolations = (_start: number): ViolationRecords => ({});
