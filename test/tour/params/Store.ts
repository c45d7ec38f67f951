import type {StoreRoutes} from '../../../src/Page/Store/routes';
import type {Usual} from '../tour';

export const usual: Usual<StoreRoutes> = {
  VioDetailPage: {id: '1961'},
  VioExamPage: {id: '1961'},
};
