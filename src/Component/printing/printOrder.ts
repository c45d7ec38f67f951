import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {orderName} from '../../model/order';
import {shows} from '../../services/proof';
import {type Flag, isOn} from '../../util';
import type {Acting} from '../Acting';
import {type PrintAnswer, PrintFailModal} from './PrintFailModal';

interface Printed {
  order_id: string;
  order_sn?: string;
  /** '1': it came out before. */
  is_printed?: Flag;
}
interface Ends {
  /** Each time the printer has come to an end, before the member hears of it. */
  ended: (isPrinted: boolean) => void;
  /** Tells of a failure and offers another try; the app's own card when absent. */
  failed?: (answer: PrintAnswer, again: () => void) => unknown;
  /** The server's words when absent. */
  says?: string;
  /** What the member reads meanwhile. */
  cover?: string;
  /** See `Write`. */
  reload?: () => unknown;
}

/** For `write`, when the answer got lost: an order knows whether it was ever printed, and the paper tells of all other prints. */
export function printedAnyway(orders: readonly Printed[]) {
  const first = orders.find(({is_printed}) => !isOn(is_printed));
  return {
    made: first && shows('seller_show_new', {order_id: first.order_id}, ({order_info}) => isOn(order_info?.is_printed)),
    silence: '网络不稳定，没有收到结果，请先看打印机是否已出单',
  };
}

/** Prints an order on the shop's printer, and again as long as it fails and the member wants another try. */
export function printOrder(screen: Pick<Acting, 'write' | 'dialog'>, order: Printed, ends: Ends): Promise<unknown> {
  const {ended, says, cover = true, reload} = ends;
  const again = () => void printOrder(screen, order, ends);
  const offer = async (printData: PrintAnswer) => {
    const next = await screen.dialog(PrintFailModal, {printData});
    if (next === 'again') again();
    if (next === 'film') NativeApi.playVideo(printData.video ?? '');
  };
  return screen.write({
    path: 'printer/printer_order',
    about: orderName(order),
    params: {order_id: order.order_id},
    cover,
    reload,
    fails: '打印失败',
    ...printedAnyway([order]),
    done({data = {}, msg, late}) {
      const isPrinted = String(data.printer_status) !== '2';
      ended(isPrinted);
      if (isPrinted) toast(late ? `${late}：打印成功` : (says ?? (msg || '打印成功')));
      else void (ends.failed ?? offer)(data, again);
    },
  });
}
