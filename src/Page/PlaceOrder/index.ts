// What other areas use of the order form.

export type {RiskAreas} from './api';
