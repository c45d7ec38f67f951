import {ask} from '../../../api/ask';
import type {Picture} from '../../../Component/PictureGrid';
import {compared} from '../../../services/proof';
import {type Flag, recordsIn, textsIn} from '../../../util';

/**
 * `params` and `made` for `write`, for a statement in a case. Its pictures prove whether it arrived, so none is sent
 * twice.
 */
export function word<Sent extends {order_id?: Flag}>(isBuyer: boolean, pictures: readonly Picture[], sent: Sent) {
  const path = `${isBuyer ? 'buyer' : 'seller'}/refund_history` as const;
  const steps = async () => {
    const {data, silent} = await ask(path, {order_id: String(sent.order_id ?? '')});
    // Before the first application there is no case to read.
    return silent ? undefined : recordsIn(data);
  };
  type Steps = NonNullable<Awaited<ReturnType<typeof steps>>>;
  const saying = (all: Steps) =>
    all.filter(({_image}) => pictures.every(({name}, at) => textsIn(_image)[at]?.includes(name))).length;
  return compared(sent, steps, (now, before) => saying(now) > saying(before));
}
