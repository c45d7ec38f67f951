import type {WriteTo} from '../../../../Component/screen/Writer';
import type {BoughtRow} from '../records';

/** The buyer has the flowers, and the supplier gets the money. */
export const receiving = ({order_id = ''}: Pick<BoughtRow, 'order_id'>): WriteTo<'hc_order_receive'> => ({
  path: 'hc_order_receive',
  params: {order_id},
  question: {title: '确认收货', text: '确认后货款将转给商家。花材有问题时，请先申请退款。'},
  says: '已确认收货',
  fails: '操作失败',
});
