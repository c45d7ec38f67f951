/*
 * Places a fixed sample order through the API and, once it is accepted, pays for it with the
 * password from the host's settings. The payment is asked for by the order id in the first answer,
 * so the two requests run one after the other, each under its own loading toast. One toast ends
 * the run: either the order's failure, or the outcome of the payment.
 */
import {ask} from '../../../api/ask';
import {imageUrl} from '../../../host/images';
import {setting} from '../../../host/settings';
import {loadingToast, toast} from '../../../host/toast';
import {getTodayDate} from '../../../util';

// Whoever tests with real accounts sets these in the host.
const payPassword = setting('developer_pay_password', '');
const company = setting('developer_invoice_company', '测试公司');
const duty = setting('developer_invoice_duty', '');

const picture = imageUrl('develop_test_order.png');
/**
 * A function and not a constant, so that the delivery date is worked out for each order and not
 * once when the module loads.
 */
const DevelopTestOrderData = () => ({
  goods_type: 0,
  province_id: '24',
  city_id: '382',
  area_id: '2463',
  area_info: '四川省 成都市 武侯区',
  address_id: '',
  receive_address: '测试地址',
  address: '测试门牌',
  longitude: '104.08862132',
  latitude: '30.61885922',
  receive_name: '测试收花人',
  receive_mobile: '13800000000',
  delivery_date: getTodayDate(),
  delivery_time: '1',
  istimer: '0',
  goods_arr: [
    {
      order_id: '39595356',
      nk_goods_id: '',
      goods_material: '测试花束，1束',
      goods_image: picture,
      goods_image_picture: picture,
      quantity: 1,
    },
  ],
  send_mobile: '',
  is_examine: '0',
  order_amount: '22',
  order_type: 2,
  store_id: '',
  invoice_open: '1',
  invoice_company: company,
  invoice_duty: duty,
  sales_price: '',
  deliver_type: '0',
  is_check_wx_follow: 1,
});

export async function _placeOrder(): Promise<void> {
  const hide = loadingToast('下单中...');
  const {ok, data, msg} = await ask('buyer_new_release_order', DevelopTestOrderData());
  hide();
  // An order that was refused ends here, before any payment is asked for.
  if (!ok) return toast(msg || '下单失败', 1);
  await _payOrder(data?.order_id ?? '');
}

async function _payOrder(order_id: string): Promise<void> {
  const hide = loadingToast('支付中...');
  const {ok, msg} = await ask('buyer_payment', {order_id, password: payPassword});
  hide();
  toast(ok ? '下单成功' : msg || '支付失败', 1);
}
