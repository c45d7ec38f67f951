/*
 * Ties the name of each settings screen to the parameters it takes and to a loader that imports
 * its module on demand. The interface and the object carry the same names, and nothing in this
 * module makes the compiler compare them, so a screen is added to or taken out of both by hand.
 * Each `import()` stands inside an arrow function, so a screen's module is not pulled in merely
 * because the table is read.
 */
import {screen} from '../../../Component/lazy';
import type {Who} from '../../../model/limits';
import type {HcsCourier, HcsNotice} from './records';

type Id = string | number;
/** The opener looks again at what was set. */
interface Closing {
  /**
   * Optional, so these screens can also be opened with empty parameters, as the tests do.
   */
  callback?: () => void;
}

export interface SettingsRoutes {
  HcSDeliveryOptionsPage: Closing;
  HcSDeliveryFeePage: Closing;
  HcSStoreAddressPage: Closing;
  HcSStartingPricePage: object;
  HcSLogisticsSetPage: Closing;
  HcSAddLogisticsPage: {
    /** A `LogisticsType`. */
    type?: string;
    /** The one whose template is changed; without it a new one is made. */
    logistics_company?: string;
    callback?: () => void;
  };
  HcSPackagFeeSettingsPage: Closing;
  HcSPackagFeeEditPage: {pack_fee_id?: Id; pack_fee_ids?: unknown; callback?: () => void};
  HcSBoxPage: object;
  HcSDeliveryPeoplePage: Closing;
  HcSDeliveryPeopleEditPage: {item?: HcsCourier; callback?: () => void};
  HcSNoticePage: object;
  HcSNoticeEditPage: {
    item?: HcsNotice;
    /** 'add', 'edit', or anything else to read it. */
    mark?: string;
    callback?: () => void;
  };
  HcSCreditScorePage: object;
}
const tools = 'supplier_tools';
/**
 * A list instead of a single name: the two courier screens are tied to 'supplier_order' as well,
 * while the others name 'supplier_tools' alone.
 */
const couriers: Who = [tools, 'supplier_order'];

export const settingsRoutes = {
  HcSDeliveryOptionsPage: screen(tools, () => import('./delivery/HcSDeliveryOptionsPage')),
  HcSDeliveryFeePage: screen(tools, () => import('./delivery/HcSDeliveryFeePage')),
  HcSStoreAddressPage: screen(tools, () => import('./delivery/HcSStoreAddressPage')),
  HcSStartingPricePage: screen(tools, () => import('./delivery/HcSStartingPricePage')),
  HcSLogisticsSetPage: screen(tools, () => import('./freight/HcSLogisticsSetPage')),
  HcSAddLogisticsPage: screen(tools, () => import('./freight/HcSAddLogisticsPage')),
  HcSPackagFeeSettingsPage: screen(tools, () => import('./packing/HcSPackagFeeSettingsPage')),
  HcSPackagFeeEditPage: screen(tools, () => import('./packing/HcSPackagFeeEditPage')),
  HcSBoxPage: screen(tools, () => import('./packing/HcSBoxPage')),
  HcSDeliveryPeoplePage: screen(couriers, () => import('./couriers/HcSDeliveryPeoplePage')),
  HcSDeliveryPeopleEditPage: screen(couriers, () => import('./couriers/HcSDeliveryPeopleEditPage')),
  HcSNoticePage: screen(tools, () => import('./shop/HcSNoticePage')),
  HcSNoticeEditPage: screen(tools, () => import('./shop/HcSNoticeEditPage')),
  HcSCreditScorePage: screen(tools, () => import('./shop/HcSCreditScorePage')),
};
