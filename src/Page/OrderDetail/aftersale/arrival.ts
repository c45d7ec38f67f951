import {ask} from '../../../api/ask';
import {Arrival} from '../../../services/Arrival';
import {recordsIn} from '../../../util';
import {speakerOf} from './WordTitle';

/** Whether what a side has said in a case stands there though its answer got lost: nothing is said twice. */
export function wordArrival(order_id: string, isBuyer: boolean): Arrival {
  const side = isBuyer ? '鲜花经销商' : '接单方';
  // Before the first application there is no case to read.
  let words = 0;
  return new Arrival(async () => {
    const path = `${isBuyer ? 'buyer' : 'seller'}/refund_history` as const;
    const {ok, data, silent} = await ask(path, {order_id});
    if (ok) words = recordsIn(data).filter(({title}) => speakerOf(title).speaker?.tag === side).length;
    return silent ? undefined : String(words);
  });
}
