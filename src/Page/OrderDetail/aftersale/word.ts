import {ask} from '../../../api/ask';
import type {Picture} from '../../../Component/PictureGrid';
import {compared} from '../../../services/proof';
import {type Flag, recordsIn, textsIn} from '../../../util';

/** `params` and `made` of what one side says in a case. Its pictures prove it: nothing is said twice. */
export const word = <Sent extends {order_id?: Flag}>(isBuyer: boolean, pictures: readonly Picture[], sent: Sent) =>
  compared(
    sent,
    async () => {
      const path = `${isBuyer ? 'buyer' : 'seller'}/refund_history` as const;
      const {data, silent} = await ask(path, {order_id: String(sent.order_id ?? '')});
      // Before the first application there is no case to read.
      if (silent) return undefined;
      const shown = recordsIn(data).map(({_image}) => textsIn(_image));
      return shown.filter(urls => pictures.every(({name}, at) => urls[at]?.includes(name))).length;
    },
    (now, before) => now > before,
  );
