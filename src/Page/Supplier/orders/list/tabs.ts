import {isCitySupplier} from '../../supplier';
import {type HcSOrderCounts, HcSOrderStatus} from '../records';

/** The parts of the after-sale tab. `All` is where it starts: whatever is under way. */
export const HcOrderRefund = {
  All: '',
  WaitDeal: '1',
  WaitSure: '2',
  RefundSuccess: '3',
  InArbitration: '4',
  CompletionArbitration: '5',
} as const;
/** The parts of the quoted tab. */
export const HcSOrderQuotation = {All: 0, Quotationing: 1, QuotationFail: '2'} as const;
/** The parts of the waiting-for-delivery tab of a same-city supplier. */
export const HcSOrderWaitDelivery = {All: 0, WaitDelivery: 1, WaitTakeSelf: 2} as const;

interface Part {
  value: string | number;
  label: string;
  count?: keyof HcSOrderCounts;
}
interface OrderTab {
  title: string;
  group: HcSOrderStatus;
  count?: keyof HcSOrderCounts;
  /** Where it starts, and what it can be narrowed to. */
  start?: string | number;
  parts?: Part[];
  /** Only suppliers that sell within their city tell its parts apart. */
  isCitys?: boolean;
}
export const orderTabs: OrderTab[] = [
  {title: '全部', group: HcSOrderStatus.All},
  {
    title: '已报价',
    group: HcSOrderStatus.HadQuotation,
    count: 'bidding_nums',
    start: HcSOrderQuotation.All,
    parts: [
      {value: HcSOrderQuotation.All, label: '全部'},
      {value: HcSOrderQuotation.Quotationing, label: '报价中'},
      {value: HcSOrderQuotation.QuotationFail, label: '报价失败'},
    ],
  },
  {
    title: '待发货',
    group: HcSOrderStatus.WaitDelivery,
    count: 'wait_send_nums',
    start: HcSOrderWaitDelivery.All,
    parts: [
      {value: HcSOrderWaitDelivery.All, label: '全部'},
      {value: HcSOrderWaitDelivery.WaitDelivery, label: '待配送', count: 'wait_delivery_nums'},
      {value: HcSOrderWaitDelivery.WaitTakeSelf, label: '待自提', count: 'wait_ziti_nums'},
    ],
    isCitys: true,
  },
  {title: '待收货', group: HcSOrderStatus.WaitReceive, count: 'wait_recv_nums'},
  {
    title: '售后',
    group: HcSOrderStatus.Refund,
    count: 'refund_nums',
    start: HcOrderRefund.All,
    parts: [
      {value: HcOrderRefund.WaitDeal, label: '待处理', count: 'supplier_in_nums'},
      {value: HcOrderRefund.WaitSure, label: '待确认', count: 'supplier_deal_nums'},
      {value: HcOrderRefund.RefundSuccess, label: '已退款'},
      {value: HcOrderRefund.InArbitration, label: '仲裁中', count: 'arbitration_nums'},
      {value: HcOrderRefund.CompletionArbitration, label: '仲裁完成'},
    ],
  },
  {title: '评价', group: HcSOrderStatus.Evaluate, count: 'wait_comment'},
];
export const tabAt = (index: unknown): number => (orderTabs[Number(index)] ? Number(index) : 0);
export const partsOf = ({parts = [], isCitys}: OrderTab): Part[] => (isCitys && !isCitySupplier() ? [] : parts);
