/*
 * Gives the Store screens of the tour their parameters; both Vio screens open the same id, 1961.
 */
import type {StoreRoutes} from '../../../src/Page/Store/routes';
import type {Usual} from '../tour';

export const usual: Usual<StoreRoutes> = {
  VioDetailPage: {id: '1961'},
  VioExamPage: {id: '1961'},
  OpenShopPage: {isSetBusinessTime: '1'},
  StoreAddressPage: {isCanEdit: true, address: {name: '花市', x_axis: '120.13', y_axis: '30.26'}},
  PoiAddressSelectPage: {isToLocation: true, keywords: '花市'},
};
