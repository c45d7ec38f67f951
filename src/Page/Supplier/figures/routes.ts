/*
 * Ties the figures page's route to its lazily imported screen and `supplier_analysis`.
 */
import {screen} from '../../../Component/lazy';

export interface FiguresRoutes {
  HcSOperationDataPage: object;
}
export const figuresRoutes = {
  HcSOperationDataPage: screen('supplier_analysis', () => import('./HcSOperationDataPage')),
};
