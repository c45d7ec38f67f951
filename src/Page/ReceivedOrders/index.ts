// What the received orders offer to other areas; everything else here is their own.

/** The buttons that the server allows for an order; with 'detail' in the places of the detail page. */
export {buttonsOf, type OrderAction, type OrderActionButton} from './actions/buttons';
export {ReceivedOrderActionRow} from './actions/ReceivedOrderActionRow';
/** Carries out what those buttons say: mounted once on a screen, `run(action, order)`. */
export {ReceivedOrderActions} from './actions/ReceivedOrderActions';
/** What the app reminds of over every screen. */
export type {OrderOutTimeData} from './OrderOutTimeCard';
export {OrderOutTimeModal} from './OrderOutTimeModal';
export type {ReceivedOrder} from './records';
/** What order cells share on a screen, and the cell. */
export {CellTools} from './row/CellTools';
export {ReceiveOrderCell} from './row/ReceiveOrderCell';
