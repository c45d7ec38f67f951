/*
 * Declares the requests about quotes, each with its types, its server and the right it needs.
 * Reads name what is asked and what comes back, changes only what is sent.
 */
import {changes, reads} from '../../../api/contract';
import type {Who} from '../../../model/limits';
import type {HcPurchaseNeedDetail, HcPurchaseOfferRequest, HcSBiddingDetail} from './records';

const mall = {server: 'mall'} as const;
/** Shops quote from the order pool, suppliers beside their orders. */
export const quoting: Who = ['grab_order', 'supplier_order'];
/**
 * For the reads open to both groups; the supplier's own later view narrows the right to
 * `supplier_order`.
 */
const ofQuotes = {...mall, right: quoting} as const;
type Id = string | number;
interface Asked {
  order_id: Id;
  /** Where the sender is. */
  lat?: Id;
  lng?: Id;
  supplier_type: 1 | 2;
}

export const quotesApi = {
  hc_SameCity_biddingOrderDetail: reads<Asked, HcPurchaseNeedDetail>(ofQuotes),
  hc_SameCity_showBiddingDetail: reads<Asked & {bidding_id: Id}, HcPurchaseNeedDetail>(ofQuotes),
  hc_SameCity_biddingGoods: changes<HcPurchaseOfferRequest>(quoting, mall),
  hc_SameCity_editBidding: changes<HcPurchaseOfferRequest>(quoting, mall),
  hcs_receive_orders_showBiddingDetail: reads<{bidding_id: Id}, HcSBiddingDetail>({...mall, right: 'supplier_order'}),
};
