/*
 * Turns unpaid fees into a question that names the total and then the services behind it. A
 * service is listed only above zero cents, so a debt for delivery alone gives one entry and no
 * comma.
 */
import {Text} from 'react-native';
import type {Question} from '../../../services/appDialog';
import * as s from '../../../style';
import {type Amount, cents, changeTwoDecimal_f} from '../../../util';

/** Unpaid fees of the platform's services, in all and by service. */
export interface Arrears {
  sum_amount?: Amount;
  dyds_ptl?: Amount;
  waybill_identify?: Amount;
  ps_delivery?: Amount;
}
/**
 * Sets the order in the notice. A fee is named only if it has a pair here, while the total is
 * taken from sum_amount and not added up.
 */
const services: [field: keyof Arrears, name: string][] = [
  ['dyds_ptl', '抖音物流回传'],
  ['waybill_identify', '抖店面单识别'],
  ['ps_delivery', '第三方配送'],
];
const sum = (amount: Amount) => <Text style={[s.c_t, s.fw_m]}>{changeTwoDecimal_f(amount)}</Text>;

/** Orders are released again once the fees are paid. */
export const arrearsNotice = (arrears: Arrears): Question => ({
  text: (
    <Text>
      系统检查到目前您使用的Zinquo产品已欠费：{sum(arrears.sum_amount)}元（
      {services
        .filter(([field]) => cents(arrears[field]) > 0)
        .map(([field, name], at) => (
          <Text key={field}>
            {at > 0 && '，'}
            {name}：{sum(arrears[field])}元
          </Text>
        ))}
      ），当您的余额超过{sum(arrears.sum_amount)}元后，便可正常下单。
    </Text>
  ),
  align: 'left',
  ok: '立即充值',
  cancel: '下次再说',
});
