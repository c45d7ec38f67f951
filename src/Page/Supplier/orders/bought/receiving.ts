import type {WriteTo} from '../../../../Component/screen/Writer';
import type {BoughtRow, HcOrderDetail} from '../records';

/** The buyer gets it at the shop. */
export const isFetched = ({is_city_order, city_delivery_type}: HcOrderDetail): boolean =>
  Number(is_city_order) === 1 && Number(city_delivery_type) === 2;
export const isSent = ({delivery_time}: HcOrderDetail): boolean => Number(delivery_time) > 0;

/** The buyer has the flowers, and the supplier gets the money. */
export const receiving = ({order_sn = ''}: BoughtRow): WriteTo<'hc_order_receive'> => ({
  path: 'hc_order_receive',
  params: {order_sn},
  question: {title: '确认收货', text: '确认后货款将转给商家。花材有问题时，请先申请退款。'},
  says: '已确认收货',
  fails: '操作失败',
});
