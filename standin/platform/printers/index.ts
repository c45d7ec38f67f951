import type {Subject} from '../subject';
import {buyingHandlers, printerPaid} from './buying';
import {printRequests} from './printRequests';
import type {PrinterRecords} from './records';
import {decidePrinterRefund, refundClock} from './refundFlow';
import {refundHandlers} from './refundRequests';
import {seedPrinters} from './seed';

/** Printers that shops buy, bind, print their orders on, and send back. */
export const printers: Subject<PrinterRecords> = {
  seed: seedPrinters,
  handlers: [buyingHandlers, printRequests, refundHandlers],
  clocks: [refundClock],
  paid: printerPaid,
  decisions: {printer_refund: decidePrinterRefund},
};
