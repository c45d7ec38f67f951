import {changes, type Nothing, reads} from '../../api/contract';
import type {PrintAnswer} from '../../Component/printing/PrintFailModal';
import {balanceLimit, type LimitCode} from '../../model/limits';
import type {PayOrderRef} from '../../services/OutsidePayment';
import type {Flag} from '../../util';
import type {
  ExpressCompany,
  PrinterBuyParams,
  PrinterCoupon,
  PrinterInfo,
  PrinterOrder,
  PrinterPurchaseRecord,
  PrinterRefundInfo,
  PrinterSettingInfo,
  PrinterSwitchType,
  PrintHistory,
  ReturnAddress,
} from './records';

/** For the printer itself: employees who may work on taken orders. */
export const printingLimit: LimitCode = 'seller';
/** For buying a printer and getting the money back: employees who may use the shop's money. */
export const printerMoneyLimit = balanceLimit;
/** For the list of purchases: both of them, since a bought printer is bound there. */
export const purchaseLimit: LimitCode[] = [printingLimit, ...balanceLimit];

type Member = {member_id: string};
type Purchase = {order_id: string};
/** What the servers want with a question about the way back: the form as it is when it opens. */
type ReturnForm = {params: {id: string; refund_express: string; refund_express_no: string}};

/** What this area asks the servers, and what comes back. */
export const printersApi = {
  'printer/printer_info_new': reads<Nothing, PrinterInfo>({inMsg: true}),
  kabaw_printer_list: reads<{price: number}, {list?: PrinterCoupon[]}>(),
  'printer/buy_printer': changes<PrinterBuyParams, PrinterOrder>(printerMoneyLimit),
  'printer/pay': changes<PrinterOrder & {pay_type?: Flag; pay_password?: string}, PayOrderRef>(printerMoneyLimit),
  'printer/buy_printer_log': reads<Nothing, PrinterPurchaseRecord[]>({right: purchaseLimit}),

  printer_binding: changes<Member & {machine_code: string; m_sign: string}>(printingLimit),
  'printer/print_test': changes(printingLimit),
  'printer/get_setting_info': reads<Member, PrinterSettingInfo>({right: printingLimit, inMsg: true}),
  'printer/setting': changes<Member & {type: PrinterSwitchType; value: 1 | 2}>(printingLimit),
  'printer/delbinded': changes<Member>(printingLimit),
  /** `date`: 1 today, 2 this week, 3 this month. */
  'printer/print_history': reads<{curpage: number; date?: number}, PrintHistory>({right: printingLimit}),

  /** One order; several with commas between their ids. */
  'printer/printer_order': changes<Purchase, PrintAnswer>(printingLimit),
  printer_batch_print_order: changes<Purchase>(printingLimit),

  'printer/create_refund': changes<
    Purchase & {
      refund_reason: 1 | 2;
      refund_type: 1 | 2;
      refund_price: string;
      refund_voucher?: string;
      refund_content?: string;
    }
  >(printerMoneyLimit),
  'printer/get_refund_info': reads<Purchase, PrinterRefundInfo>({right: printerMoneyLimit}),
  'printer/revoke_refund': changes<Purchase>(printerMoneyLimit),
  'printer/address_refund': reads<ReturnForm, ReturnAddress>({right: printerMoneyLimit}),
  'printer/express_refund_list': reads<ReturnForm, ExpressCompany[]>({right: printerMoneyLimit}),
  'printer/express_refund': changes<{
    id: Flag;
    refund_express: string;
    refund_express_no: string;
    refund_voucher?: string;
    refund_content?: string;
  }>(printerMoneyLimit),
};
