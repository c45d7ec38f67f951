import {screen} from '../../../Component/lazy';
import {quoting} from './api';

type Id = string | number;

export interface QuotesRoutes {
  HcPurchaseNeedOfferPage: {
    order_id: Id;
    /** One's own quote, where there is one. */
    bidding_id?: Id;
    /** A `bindType`: the quote that runs is changed, or it has expired. */
    bidding_bt_type?: Id;
    /** Runs when a quote was sent, or the present one has expired. */
    callback?: () => void;
  };
  HcSQuotationDetailPage: {id: Id};
}
export const quotesRoutes = {
  HcPurchaseNeedOfferPage: screen(quoting, () => import('./HcPurchaseNeedOfferPage')),
  HcSQuotationDetailPage: screen('supplier_order', () => import('./HcSQuotationDetailPage')),
};
