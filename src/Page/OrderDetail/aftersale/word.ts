import {ask, known} from '../../../api/ask';
import type {Picture} from '../../../Component/PictureGrid';
import {added} from '../../../services/proof';
import {type Flag, textsIn} from '../../../util';

/**
 * `params` and `made` for `write`, for a statement in a case. Its pictures prove whether it arrived, so none is sent
 * twice.
 */
export function word<Sent extends {order_id?: Flag}>(isBuyer: boolean, pictures: readonly Picture[], sent: Sent) {
  const path = `${isBuyer ? 'buyer' : 'seller'}/refund_history` as const;
  return added(sent, {
    list: async () => {
      const answer = await ask(path, {order_id: String(sent.order_id ?? '')});
      // Before the first application there is no case to read.
      return answer.ok || answer.silent ? answer : known([]);
    },
    rows: steps => steps,
    is: ({_image}) => pictures.every(({name}, at) => textsIn(_image)[at]?.includes(name)),
  });
}
