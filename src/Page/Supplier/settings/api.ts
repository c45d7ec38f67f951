/*
 * Declares the mall calls behind a supplier's settings: delivery, address, freight, cartons,
 * packing fees, couriers, notices and credit score. Each entry ties a path to the types of its
 * parameters and its answer and to the right it needs. `reads` takes that right within its
 * options, `changes` as its first argument.
 */
import {changes, type Nothing, reads} from '../../../api/contract';
import type {Who} from '../../../model/limits';
import type {AreaNode} from '../../../services/areaTree';
import type {
  HcSCreditScoreRecord,
  HcSupplierDeliveryConfig,
  HcsCartonSize,
  HcsCourier,
  HcsFreightTemplate,
  HcsNotice,
  HcsPackFeeTemplate,
  ListedFreightTemplate,
  SupplierAddress,
} from './records';

/**
 * `as const` keeps the literal 'mall'; otherwise the type would widen to any string.
 */
const mall = {server: 'mall'} as const;
const tools = 'supplier_tools';
/**
 * For reads that need the tools right. Reads given plain `mall` name no right here, such as the
 * lists of carriers, areas and cartons.
 */
const ofTools = {...mall, right: tools} as const;
/** Whoever ships orders within the city needs somebody to bring them. */
const couriers: Who = [tools, 'supplier_order'];
/**
 * Ids may arrive as text or as number, so turn both sides into text before comparing them.
 */
type Id = string | number;

/** What a supplier has set up; 1 for each that is done. */
export interface HcSupplierDetail {
  is_set_address?: number;
  is_open_delivery_config?: number;
  is_set_package?: number;
}
/**
 * `Partial` makes the four picked fields optional but does not reach into them: a
 * `delivery_config` that is present keeps the shape it has in `HcSupplierDeliveryConfig`.
 */
export interface DeliveryOptions
  extends Partial<
    Pick<HcSupplierDeliveryConfig, 'self_pickup_open' | 'delivery_open' | 'city_logistics_open' | 'delivery_config'>
  > {
  /**
   * The address and the flag for it share one object, and each address field may be absent.
   */
  address_config?: {is_set_address?: number} & Partial<SupplierAddress>;
  is_have_logistics?: Id;
}

/**
 * Answers differ in shape, so check the type before reusing a loader: the freight list is a bare
 * array, most others wrap theirs in `list`, and some add a `total`. Paging differs too, as the
 * credit score list takes `limit` where others take `size`. Packing fees are added as an array but
 * updated one at a time. A second type given to `changes` is the answer, as with the `carton_id`
 * from saving a carton.
 */
export const settingsApi = {
  hc_supplier_user_supplierDetail: reads<{supplier_id: Id}, {supplier_info?: HcSupplierDetail}>(mall),
  hcs_city_deliveryOption: reads<Nothing, DeliveryOptions>(ofTools),
  hc_supplier_api_getSupplierDeliveryConfig: reads<Nothing, Partial<HcSupplierDeliveryConfig>>(ofTools),
  /** Changes the fields that are sent. */
  hc_supplier_api_editSupplierDeliveryConfig: changes<Partial<HcSupplierDeliveryConfig>>(tools, mall),
  hc_supplier_api_editSupplierAddress: changes<Partial<SupplierAddress>>(tools, mall),

  hcs_basics_getFreightList: reads<{type: string}, ListedFreightTemplate[]>(ofTools),
  hcs_basics_getFreightDetail: reads<{logistics_company: string; type: string}, HcsFreightTemplate>(ofTools),
  /** `is_edit` 1 takes the place of the template that the carrier has; without it there may be none. */
  hcs_basics_saveFreight: changes<HcsFreightTemplate & {type: string; is_edit: number}>(tools, mall),
  hcs_basics_getCompanyList: reads<Nothing, {list: {logistics_name: string}[]}>(mall),
  hcs_basics_setRecommend: changes<{logistics_company: string; recommend_type: number}>(tools, mall),
  hcs_basics_setStatus: changes<{logistics_company: string; status: number}>(tools, mall),
  hcs_basics_setDelete: changes<{logistics_company: string}>(tools, mall),
  hcs_basics_getAreaTree: reads<Nothing, {list: AreaNode[]}>(mall),
  hcs_basics_getCartonList: reads<Nothing, {list: HcsCartonSize[]}>(mall),
  hcs_basics_saveCarton: changes<HcsCartonSize, {carton_id: string}>(tools, mall),
  hcs_basics_delCarton: changes<{carton_id: Id}>(tools, mall),

  hc_supplier_api_getPackFeeList: reads<
    {page: number; size: number},
    {list: HcsPackFeeTemplate[]; total: number; pack_fee_switch: number}
  >(ofTools),
  hc_supplier_api_getPackFeeDetail: reads<{pack_fee_id: Id}, HcsPackFeeTemplate>(ofTools),
  hc_supplier_api_addPackFee: changes<{pack_fee_data: HcsPackFeeTemplate[]}>(tools, mall),
  hc_supplier_api_updatePackFee: changes<HcsPackFeeTemplate>(tools, mall),
  hc_supplier_api_delPackFee: changes<{pack_fee_id: Id}>(tools, mall),

  hcs_city_getDeliveryPeople: reads<{page: number; size: number}, {list: HcsCourier[]; total: number}>({
    ...mall,
    right: couriers,
  }),
  hcs_city_editDeliveryPeople: changes<HcsCourier>(couriers, mall),
  hcs_city_delDeliveryPeople: changes<{id: Id}>(couriers, mall),

  hcs_notice_getNoticeList: reads<{page: number; size: number}, {list: HcsNotice[]; total: number}>(ofTools),
  hcs_notice_addNotice: changes<HcsNotice>(tools, mall),
  hcs_notice_editNotice: changes<HcsNotice>(tools, mall),
  hcs_notice_delNotice: changes<{notice_id: Id}>(tools, mall),

  hc_supplier_api_creditScoreFollow: reads<Nothing, {supplier: {credit_score?: Id}}>(ofTools),
  hc_supplier_api_getCreditScoreList: reads<{page: number; limit: number}, {list: HcSCreditScoreRecord[]}>(ofTools),
};
