/*
 * Holds the tables and routes behind the order tabs: which states each tab lists, which count
 * belongs to each state, and where a tap leads. A state is known by its index, whose tens tell the
 * tab: 1 to 8 received, 11 to 18 released, 21 to 24 micro-store, 31 to 35 bought. openOrders turns
 * that index into a page of the app or a web page, and openAllOrders does the same for a whole
 * tab. Received and released orders also load their counts again when the page that was pushed for
 * them is left.
 */
import {Event_ToMainPage, emit} from '../../../host/events';
import type {MicroStore} from '../../../model/home';
import {GoToRoot, PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getOrderRealPicture} from '../../../store/zqData';
import {getBuyerOrderCount, getSellerOrderCount} from '../../../store/zqUser';
import type {Row} from '../../../util';
import {
  app_to_nk_customer_goods_my_reviews_url,
  app_to_nk_customer_order_list_url,
  NKPagePath,
  PushToNKCustomer,
  PushToNKStore,
} from '../../../webProjects';

/**
 * Each value equals its key, so a tab can directly index the records below, and the type of the
 * same name is the union of the four strings.
 */
export const OrderTab = {Receive: 'Receive', Release: 'Release', Buyer: 'Buyer', MicroStore: 'MicroStore'} as const;
export type OrderTab = (typeof OrderTab)[keyof typeof OrderTab];

/** Where the counts of a tab come from. */
export interface Counts {
  sellerOrderCount: Row;
  buyerOrderCount: Row;
  nkBuyerCount: Row;
  NkStoreInfo: MicroStore;
}
/**
 * The fields of the result are looked up by the `count` name of an entry, which is why the typed
 * micro-store record is widened to a Row.
 */
export const countsOf = (tab: OrderTab, counts: Counts): Row =>
  ({
    Receive: counts.sellerOrderCount,
    Release: counts.buyerOrderCount,
    Buyer: counts.nkBuyerCount,
    MicroStore: counts.NkStoreInfo as Row,
  })[tab];
/** The number on a tab that is not open. */
export const tabBadge = (tab: OrderTab, {sellerOrderCount, buyerOrderCount, nkBuyerCount, NkStoreInfo}: Counts) =>
  ({
    Receive: buyerOrderCount.transfer_count,
    Release: sellerOrderCount.place_count,
    Buyer: nkBuyerCount.all_order_count,
    MicroStore: NkStoreInfo.afoot_count,
  })[tab] as number | string | undefined;

/**
 * `index` must be unique across all tabs, because openOrders receives nothing else to tell them
 * apart.
 */
interface OrderEntry {
  index: number;
  name: string;
  picture: string;
  /** The count it carries. */
  count?: string;
}
/**
 * Expands the short picture name: 'person_tool_receive_01' becomes
 * 'zq_userCenter/person_tool_receive_01.png'. Without `count` the entry carries no number, as with
 * the finished orders.
 */
const entry = (index: number, name: string, picture: string, count?: string): OrderEntry => ({
  index,
  name,
  picture: `zq_userCenter/${picture}.png`,
  count,
});
/** States of orders by tab. The number tells where a tap leads. */
export const orderEntries: Record<OrderTab, OrderEntry[]> = {
  Receive: [
    entry(1, '待审图', 'person_tool_receive_01', 'store_examine_wait_count'),
    entry(2, '待配送', 'person_tool_receive_02', 'store_waitship_count'),
    entry(3, '待自提', 'person_tool_receive_03', 'to_be_mentioned_count'),
    entry(4, '三方配送', 'person_tool_receive_04', 'three_delivered_count'),
    entry(5, '待送达', 'person_tool_receive_05', 'to_be_delivered_count'),
    entry(6, '待确认', 'person_tool_receive_06', 'to_be_confirmed'),
    entry(7, '售后', 'person_tool_receive_07', 'store_refund_count'),
    entry(8, '已完成', 'person_tool_receive_08'),
  ],
  Release: [
    entry(11, '待发布', 'person_tool_release_11', 'released_count'),
    entry(12, '待处理', 'person_tool_release_12', 'pending_count'),
    entry(13, '待接单', 'person_tool_release_13', 'received_count'),
    entry(14, '报价单', 'person_tool_release_14', 'offer_count'),
    entry(15, '已过期', 'person_tool_release_15', 'expired_count'),
    entry(16, '交易中', 'person_tool_release_16', 'transactionc_ount'),
    entry(17, '售后', 'person_tool_release_17', 'aftersale_count'),
    entry(18, '已完成', 'person_tool_release_18'),
  ],
  Buyer: [
    entry(31, '待付款', 'person_tool_receive_buy_01', 'wait_pay_count'),
    entry(32, '待发货', 'person_tool_receive_buy_02', 'wait_send_count'),
    entry(33, '待收货', 'person_tool_receive_buy_03', 'send_count'),
    entry(34, '退款/售后', 'person_tool_receive_buy_05', 'refund_count'),
    entry(35, '待评价', 'person_tool_receive_buy_04', 'eval_count'),
  ],
  MicroStore: [
    entry(21, '待确认', 'person_tool_receive_nk_21', 'wait_confirmed_count'),
    entry(22, '待配送', 'person_tool_receive_nk_22', 'wait_send_count'),
    entry(23, '配送中', 'person_tool_receive_nk_23', 'send_count'),
    entry(24, '售后', 'person_tool_receive_nk_24', 'refund_count'),
  ],
};

const {dispatch} = store;
/**
 * The order must match the micro-store entries 21 to 24, since openOrders takes the page at index
 * - 21: 22 leads to position 1, the orders waiting for delivery.
 */
const storePages = [
  NKPagePath.ORDER_MANAGE_WAIT_SURE,
  NKPagePath.ORDER_MANAGE_WAIT_DELIVERY,
  NKPagePath.ORDER_MANAGE_HAD_DELIVERY,
  NKPagePath.ORDER_MANAGE_REFUND,
];

/**
 * Page 0 stands for all orders; 1 to 8 are the states, numbered as in the entries.
 */
const toReceived = (page: number) =>
  PushToPage('OrderListMainPage', {
    page,
    // The member may have worked on orders there, so the counts are fetched again. The order
    // pictures are fetched only after a visit to a single state, as page 0 is falsy.
    willUnmount() {
      void dispatch(getSellerOrderCount());
      if (page) void dispatch(getOrderRealPicture());
    },
  });
/** Opens the released orders. A releaser has them on a main tab, all others on a page of their own. */
function toReleased(page: number) {
  // The role is read from the store at the time of the tap, not from the role that the card shows.
  if (store.getState().zqData.userType !== 'RELEASE')
    return PushToPage('ReleaseOrderMainPage', {page, willUnmount: () => void dispatch(getBuyerOrderCount())});
  // Goes back to the root first and then tells the main page which tab and which inner page to
  // show. This way pushes no page, so it has no callback that reloads the counts.
  GoToRoot();
  emit(Event_ToMainPage, {index: 1, pageIndex: page});
}
/**
 * Without a query the list opens unfiltered, which is how openAllOrders uses it.
 */
const toBought = (query = '') => void PushToNKCustomer({goPath: app_to_nk_customer_order_list_url + query});

/**
 * The checks run upwards, so each needs only its upper bound. Index 14 opens released page 4, 23
 * takes the store page at position 2, and 33 gives '?statusIndex=3'. Index 35 falls through to the
 * reviews, so a new state of bought orders cannot simply be given a higher number.
 */
export function openOrders(index: number): void {
  if (index < 10) toReceived(index);
  else if (index < 20) toReleased(index - 10);
  else if (index < 30) void PushToNKStore({goPath: storePages[index - 21]});
  else if (index < 35) toBought(`?statusIndex=${index - 30}`);
  else void PushToNKCustomer({goPath: app_to_nk_customer_goods_my_reviews_url});
}
/** All orders of a tab. */
export const openAllOrders: Record<OrderTab, () => void> = {
  Receive: () => toReceived(0),
  Release: () => toReleased(0),
  Buyer: () => toBought(),
  MicroStore: () => void PushToNKStore({goPath: NKPagePath.ORDER_MANAGE}),
};
