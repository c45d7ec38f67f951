/*
 * Turns the shared form record into the rules to check and the request to send, with one function
 * for each way of shipping. Nothing is checked or sent here: the request is built even from an
 * incomplete record, with fallbacks for missing values, so a caller has to test the rules before
 * it sends. `contents` supplies the part on cartons and missing goods that flower and city
 * shipments have in common.
 */
import type {RequestTo} from '../../../../api/contract';
import type {Checks} from '../../../../Component/forms';
import {testMobile} from '../../../../util';
import type {HcsCourier} from '../../settings/records';
import type {BoxRow, HcShipPageData, MissingRow} from './records';

type Id = string | number;
/** What must hold before an order is shipped, in this order, and what is sent then. */
export interface Shipment {
  /**
   * Each rule holds a value that must be truthy, the message for when it isn't, and the `field` of
   * the form row it belongs to.
   */
  rules: Checks;
  request: RequestTo<'hcs_orders_delivery' | 'hcs_orders_cityDelivery' | 'hcs_receive_orders_sendOrder'>;
}

/**
 * Missing, empty and non-numeric values all fail, as Number gives 0 or NaN for them.
 */
const isAboveZero = (value?: Id) => Number(value) > 0;

/**
 * Two rules for each row, its size before its count, with rows numbered from 1 in the messages. No
 * rows means no rules, so a shipment may go without cartons.
 */
const boxRules = (rows: readonly BoxRow[] = []): Checks =>
  rows.flatMap(({pack_fee_id, number}, at) => [
    [isAboveZero(pack_fee_id), `请为箱子明细${at + 1}选择箱子规格`, 'boxes'] as const,
    [isAboveZero(number), `请为箱子明细${at + 1}输入箱子数量`, 'boxes'] as const,
  ]);
const missingRules = (rows: readonly MissingRow[] = []): Checks =>
  rows.flatMap(({goods_id, number}, at) => [
    [isAboveZero(goods_id), `请为缺货明细${at + 1}选择缺货花材`, 'missing'] as const,
    [isAboveZero(number), `请为缺货明细${at + 1}输入花材数量`, 'missing'] as const,
  ]);
/**
 * Makes an object of counts by id: [[7, 2], ['9', '3']] becomes {'7': 2, '9': '3'}. If an id came
 * twice, the later count would replace the earlier one; the choosers prevent that by disabling
 * used ids.
 */
const counts = (rows: readonly (readonly [Id | undefined, Id | undefined])[]) =>
  Object.fromEntries(rows.map(([id, number]) => [String(id), number ?? '']));

/** The cartons that were used and the goods that are missing, of the forms that ask for them. */
function contents({selected_pack_fee = [], out_of_stock, out_of_stock_flowers = []}: HcShipPageData) {
  // Unless this holds, missing goods are neither checked nor sent, even if rows for them are still
  // in the record.
  const isMissing = Number(out_of_stock) === 1;
  return {
    rules: [...boxRules(selected_pack_fee), ...(isMissing ? missingRules(out_of_stock_flowers) : [])],
    params: {
      packing_box: counts(selected_pack_fee.map(({pack_fee_id, number}) => [pack_fee_id, number])),
      ...(isMissing && {
        out_of_stock_flowers: counts(out_of_stock_flowers.map(({goods_id, number}) => [goods_id, number])),
      }),
    },
  };
}
const voucherRule = ({delivery_vouchers}: HcShipPageData) => [delivery_vouchers, '请上传物流凭证', 'voucher'] as const;
const carrierRule = ({selected_express_delivery}: HcShipPageData) =>
  [selected_express_delivery?.logistics_company, '请选择物流公司名称', 'carrier'] as const;
/**
 * Mind the names: the request's `logistics_company` carries the `appoint_id`, and the carrier's
 * name goes into `logistics_company_name`. Without a chosen carrier all of them are ''.
 */
const carrierIn = ({selected_express_delivery: {logistics_company = '', appoint_id = ''} = {}}: HcShipPageData) => ({
  logistics_company_name: logistics_company,
  logistics_company: appoint_id,
  appoint_id,
});

/** Flowers by a carrier: with a waybill, or with somebody who drives them. */
export function flowerShipment(order_id: Id, data: HcShipPageData): Shipment {
  // These defaults replace undefined alone. An order without `is_wabill` therefore counts as one
  // with a waybill.
  const {actual_freight = '', is_wabill = 1, out_of_stock = 0, delivery_vouchers = ''} = data;
  const {waybill_number = '', courier_name = '', courier_mobile = ''} = data;
  // Picks the rules and the parameters alike, so that what is sent is what was checked. For a
  // phone, presence is tested before its format, to give the fitting message first.
  const hasWaybill = Number(is_wabill) === 1;
  const {rules, params} = contents(data);
  return {
    rules: [
      [isAboveZero(actual_freight), '请输入实际运费', 'freight'],
      carrierRule(data),
      ...((hasWaybill
        ? [[waybill_number, '请输入物流单号', 'waybill']]
        : [
            [courier_name, '请输入联系人', 'driver'],
            [courier_mobile, '请输入联系方式', 'mobile'],
            [testMobile(courier_mobile), '联系方式格式错误', 'mobile'],
          ]) as Checks),
      ...rules,
      voucherRule(data),
    ],
    request: {
      path: 'hcs_orders_delivery',
      params: {
        ...{order_id, is_new: 1, is_wabill, out_of_stock, actual_freight},
        ...carrierIn(data),
        ...(hasWaybill ? {waybill_number} : {courier_name, courier_mobile}),
        ...params,
        delivery_vouchers,
      },
    },
  };
}

/** Consumables, by the carrier that was set for the order. */
export function consumableShipment(order_id: Id, data: HcShipPageData): Shipment {
  // The number is read from `logistics_number`, not `waybill_number`, though it is sent under the
  // latter name. Waybill and stock flags are fixed here, whatever the record says.
  const {logistics_number = '', delivery_vouchers = ''} = data;
  return {
    rules: [carrierRule(data), [logistics_number, '请输入运单号', 'waybill'], voucherRule(data)],
    request: {
      path: 'hcs_orders_delivery',
      params: {
        ...{order_id, is_new: 1, is_wabill: 1, out_of_stock: 0},
        ...carrierIn(data),
        waybill_number: logistics_number,
        delivery_vouchers,
      },
    },
  };
}

/** Within the city, by one of the supplier's couriers. */
export function cityShipment(order_id: Id, data: HcShipPageData, courier?: HcsCourier): Shipment {
  // The courier comes as an argument, not from the record. His name is sent as `logistics_company`
  // and his phone as `waybill_number`; both are '' without a courier, which the first rule
  // rejects.
  const {is_wabill = 1, out_of_stock = 0, delivery_vouchers = ''} = data;
  const {rules, params} = contents(data);
  return {
    rules: [[courier, '请选择配送员', 'courier'], ...rules, voucherRule(data)],
    request: {
      path: 'hcs_orders_cityDelivery',
      params: {
        ...{order_id, is_new: 1, is_wabill, out_of_stock},
        courier_id: courier?.id ?? '',
        logistics_company: courier?.courier_name ?? '',
        waybill_number: courier?.courier_mobile ?? '',
        ...params,
        delivery_vouchers,
      },
    },
  };
}

/** What was won by a quote: any carrier, with a number or a phone. */
export function requirementShipment(order_id: Id, data: HcShipPageData): Shipment {
  // The carrier is typed text here, not one chosen from a list. Either a number or a phone
  // satisfies the second rule; both are sent, an empty one as ''. No voucher is asked for.
  const {logistics_company = '', logistics_number = '', delivery_mobile = ''} = data;
  return {
    rules: [
      [logistics_company, '请输入快递/物流名称', 'carrier'],
      [logistics_number || delivery_mobile, '请输入运单号或联系方式', 'waybill'],
    ],
    request: {
      path: 'hcs_receive_orders_sendOrder',
      params: {order_id, logistics: logistics_company, logistics_number, mobile: delivery_mobile},
    },
  };
}
