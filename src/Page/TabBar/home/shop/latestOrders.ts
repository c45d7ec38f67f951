import type {LatestOrder} from '../../../../model/home';
import {useStore} from '../../../../store';
import {recordsIn} from '../../../../util';

/** Orders that shops have just taken. The platform sends them in groups. */
export const useLatestOrders = (): LatestOrder[] =>
  recordsIn([useStore(({zqData}) => zqData.latestOrderRecord.order_info)].flat(2) as LatestOrder[]);

/** An amount this small stands for "still to be quoted". */
export const latestPrice = (amount: LatestOrder['order_amount']) => `¥${Number(amount) > 10 ? amount : '待报价'}`;
