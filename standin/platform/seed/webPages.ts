/*
 * Starts a world without contracts or offline invoices.
 */
import type {WebPageRecords} from '../records/webPages';

export const seedWebPages = (): WebPageRecords => ({contracts: [], offline_invoices: []});
