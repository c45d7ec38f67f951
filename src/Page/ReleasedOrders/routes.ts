import {lazy} from '../../Component/lazy';

export interface ReleasedOrdersRoutes {
  /** `page`: the group to begin with, 0 to 8. */
  ReleaseOrderMainPage: {page?: number; willUnmount?: () => void};
}
export const releasedOrdersRoutes = {
  ReleaseOrderMainPage: lazy(() => import('./ReleaseOrderMainPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const releasedOrdersLater = ['ModifyOrderDetailPage', 'ModifyOrderPage', 'OrderModifyListPage'] as const;
