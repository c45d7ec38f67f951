/*
 * Lists the couriers, sends an order by one of them and reads the parcel's log back. All input
 * checks come before sendParcel, so a rejected form changes no order and adds no parcel.
 */
import {done, type HandlersOf, need} from '../answers';
import {dateText} from '../world';
import {sharedOrder} from './access';
import {expressCompanies, parcelOf, sendParcel} from './parcels';
import {toSend} from './received';

/** Flowers that travel by express. */
export const parcelHandlers: HandlersOf = {
  zq_seller_get_kd_list: () => done({list: expressCompanies}),
  zq_seller_order_kd_send(call) {
    const {text} = call;
    const order = toSend(call, text('order_id'));
    need(text('kd_company') && text('kd_company_code'), '请选择快递公司');
    // The whole number must be six or more Latin letters, digits or hyphens: "SF-123" passes,
    // "SF123" is too short.
    need(/^[A-Za-z0-9-]{6,}$/.test(text('kd_sn')), '快递单号有误，请核对后重新提交');
    sendParcel(order, text('kd_company'), text('kd_company_code'), text('kd_sn'));
    return done(undefined, '发货成功');
  },
  zq_seller_order_kd_log(call) {
    const parcel = parcelOf(sharedOrder(call).order_id);
    need(parcel, '暂无物流信息');
    return done({
      kd_company: parcel.company,
      kd_sn: parcel.number,
      list: parcel.log.map(({text, time}) => ({time: dateText(time, 16), context: text})),
    });
  },
};
