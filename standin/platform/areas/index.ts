/*
 * Joins what the single areas export into four tables: request handlers by name, clocks, callbacks
 * for paid payments, and decisions by kind. `handlers` is merged from left to right, starting with
 * `firstLoads`, so an area's handler replaces a first load of the same name, and a later area
 * replaces an earlier one. Such a clash raises no error, so names have to be unique across areas.
 * An area that isn't in the list answers no requests, even if its file exports handlers. The keys
 * of `paid` must equal the kinds with which payments are opened, such as 'recharge' and 'deposit'
 * in `recharge.ts`.
 */
import type {Handlers} from '../answers';
import {creditClock} from '../credit';
import {assistantClock} from '../invoices/assistant';
import {fineClock, monthlyClock, ruleInvoice, rulingClock} from '../invoices/requests';
import {caseClock} from '../orders/aftersale';
import {courierClock} from '../orders/couriers';
import {orderClock} from '../orders/flow';
import {parcelClock} from '../orders/parcels';
import type {PayOrder} from '../records/money';
import {academyHandlers} from './academy';
import {accountHandlers} from './account';
import {addressHandlers} from './address';
import {afterSaleDecisions, afterSaleHandlers} from './aftersale';
import {appHandlers} from './app';
import {articleHandlers} from './articles';
import {askedInvoiceHandlers} from './askedInvoices';
import {bidHandlers} from './bids';
import {bindingHandlers} from './bindings';
import {cashierHandlers, codePaid} from './cashier';
import {certificationClock, certificationDecisions, certificationHandlers} from './certification';
import {codeHandlers} from './codes';
import {couponHandlers} from './coupons';
import {creditHandlers} from './credit';
import {courierDecisions, courierPaid, deliveryHandlers} from './delivery';
import {depositHandlers, depositPaid} from './deposit';
import {editHandlers} from './edits';
import {feedHandlers} from './feed';
import {goodsHandlers} from './goods';
import {homeHandlers} from './home';
import {invoicesHandlers} from './invoices';
import {issuedInvoiceHandlers} from './issuedInvoices';
import {leavingClock, leavingHandlers} from './leaving';
import {lookupHandlers} from './lookups';
import {mallHandlers} from './mall';
import {memberHandlers} from './member';
import {messagesHandlers} from './messages';
import {microStoreHandlers} from './microStore';
import {movementHandlers} from './movements';
import {noticeHandlers} from './notice';
import {otherInvoiceHandlers} from './otherInvoices';
import {firstLoads} from './others';
import {parcelHandlers} from './parcels';
import {orderPaid, payHandlers} from './pay';
import {photoClock, photoHandlers} from './photos';
import {placeHandlers} from './place';
import {placingHandlers} from './placing';
import {poolHandlers} from './pool';
import {rebateHandlers} from './rebate';
import {receivedHandlers} from './received';
import {rechargeClock, rechargeDecisions, rechargeHandlers, rechargePaid} from './recharge';
import {releasedHandlers} from './released';
import {reviewHandlers} from './reviews';
import {searchHandlers} from './search';
import {serviceHandlers} from './services';
import {shopClock, shopDecisions, shopHandlers} from './shop';
import {shopPageHandlers} from './shopPage';
import {staffHandlers} from './staff';
import {statisticHandlers} from './statistics';
import {supplierHomeHandlers} from './supplierHome';
import {supportClock, supportHandlers} from './support';
import {takeawayClock, takeawayHandlers} from './takeaway';
import {violationClock, violationDecisions, violationsHandlers} from './violations';
import {webPageHandlers} from './webPages';
import {withdrawalClock, withdrawalDecisions, withdrawalHandlers} from './withdrawal';

/**
 * The areas of the platform. A new one brings its records (`records/`, joined in `world.ts`), their seed
 * (`seed/`, joined in `seed/index.ts`) and its handlers here; clocks, payments and decisions only where it has any.
 */
export const areas: Handlers[] = [
  appHandlers,
  webPageHandlers,
  placeHandlers,
  memberHandlers,
  homeHandlers,
  accountHandlers,
  certificationHandlers,
  shopHandlers,
  shopPageHandlers,
  creditHandlers,
  addressHandlers,
  noticeHandlers,
  payHandlers,
  rechargeHandlers,
  movementHandlers,
  statisticHandlers,
  depositHandlers,
  withdrawalHandlers,
  cashierHandlers,
  poolHandlers,
  bidHandlers,
  rebateHandlers,
  releasedHandlers,
  receivedHandlers,
  parcelHandlers,
  couponHandlers,
  takeawayHandlers,
  codeHandlers,
  editHandlers,
  photoHandlers,
  lookupHandlers,
  goodsHandlers,
  afterSaleHandlers,
  deliveryHandlers,
  reviewHandlers,
  serviceHandlers,
  microStoreHandlers,
  academyHandlers,
  feedHandlers,
  mallHandlers,
  supplierHomeHandlers,
  articleHandlers,
  searchHandlers,
  placingHandlers,
  invoicesHandlers,
  askedInvoiceHandlers,
  issuedInvoiceHandlers,
  otherInvoiceHandlers,
  staffHandlers,
  leavingHandlers,
  bindingHandlers,
  violationsHandlers,
  supportHandlers,
  messagesHandlers,
];
/** Requests by path, with "_" for "/". */
export const handlers: Handlers = Object.assign({}, firstLoads, ...areas);

/** What time does by itself; runs before every answer. */
export const clocks: (() => void)[] = [
  orderClock,
  photoClock,
  courierClock,
  parcelClock,
  takeawayClock,
  caseClock,
  certificationClock,
  leavingClock,
  shopClock,
  supportClock,
  rechargeClock,
  withdrawalClock,
  violationClock,
  creditClock,
  assistantClock,
  fineClock,
  rulingClock,
  monthlyClock,
];

/** What happens once an outside payment is paid, by the kind it was opened with. */
export const paid: Record<string, (pay: PayOrder) => void> = {
  ...orderPaid,
  ...rechargePaid,
  ...depositPaid,
  ...codePaid,
  courier: courierPaid,
};

/** What the platform itself decides, by kind: `decide('kind:id', ...)`. */
export type Decision = (id: string, outcome: 'pass' | 'refuse', text: string) => void;
/**
 * The part before the colon picks the entry here and the rest is the id handed to it, so
 * 'invoice:12' stands for `ruleInvoice` with the id '12'. The spreads share one set of keys: if
 * two areas used the same kind, the later one would silently take over, and the `invoice` entry at
 * the end would win over any spread before it. The Record type accepts any string as a kind, so
 * the compiler doesn't catch a misspelt one; at run time it finds no function.
 */
export const decisions: Record<string, Decision> = {
  ...certificationDecisions,
  ...shopDecisions,
  ...afterSaleDecisions,
  ...courierDecisions,
  ...rechargeDecisions,
  ...withdrawalDecisions,
  ...violationDecisions,
  invoice: ruleInvoice,
};
