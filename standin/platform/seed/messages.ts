/*
 * Starts a world without message records; the start time is unused.
 */
import type {MessageRecords} from '../records/messages';

export const seedMessages = (_start: number): MessageRecords => ({});
