import {toast} from '../../host/toast';
import type {Flag} from '../../util';
import type {Acting} from '../Acting';

/** What the platform says of an order that it has sent to the printer. */
export interface PrintAnswer {
  /** '2': it did not come out. */
  printer_status?: Flag;
  /** A film that helps, with its picture. */
  image?: string;
  video?: string;
  /** How often this order has failed. */
  fail_num?: Flag;
}
interface Ends {
  /** Each time the printer has come to an end, before the member hears of a failure. */
  ended: (isPrinted: boolean) => void;
  /** Tells of a failure and offers another try. */
  failed: (answer: PrintAnswer, again: () => void) => unknown;
  /** Says so; the server's words when absent. */
  says?: string;
}

/** Prints an order on the shop's printer, and again as long as it fails and the member wants another try. */
export function printOrder(screen: Pick<Acting, 'write'>, order_id: string, ends: Ends): Promise<unknown> {
  return screen.write({
    path: 'printer_printer_order',
    params: {order_id},
    cover: '打印中...',
    fails: '打印失败',
    silence: '网络不稳定，请查看打印机是否已打印',
    done({data = {}, msg}) {
      const isPrinted = String(data.printer_status) !== '2';
      ends.ended(isPrinted);
      if (isPrinted) toast(ends.says ?? (msg || '打印成功'));
      else ends.failed(data, () => void printOrder(screen, order_id, ends));
    },
  });
}
