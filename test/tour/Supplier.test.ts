import {supplierRoutes} from '../../src/Page/Supplier/routes';
import {usual} from './params/Supplier';
import {tour} from './tour';

tour(supplierRoutes, usual, 'supplier');
