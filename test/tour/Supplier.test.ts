/*
 * Tours the supplier's routes as 'supplier', except those also in `boughtRoutes`, which get a tour
 * of their own without that role.
 */
import {boughtRoutes} from '../../src/Page/Supplier/orders/routes';
import {supplierRoutes} from '../../src/Page/Supplier/routes';
import {usual} from './params/Supplier';
import {tour} from './tour';

const isBuyers = (name: string) => name in boughtRoutes;
tour(Object.fromEntries(Object.entries(supplierRoutes).filter(([name]) => !isBuyers(name))), usual, 'supplier');
describe('of buyers', () => tour(boughtRoutes, usual));
