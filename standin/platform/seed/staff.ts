/*
 * Adds no staff records to a new world.
 */
import type {StaffRecords} from '../records/staff';

export const seedStaff = (_start: number): StaffRecords => ({});
