import {HcUserIdentify, SupplierInfo} from '../../globals';
import {type Row, recordIn} from '../../util';

/** The member sells within its city; all others send their goods everywhere. */
export const isCitySupplier = (): boolean =>
  Number(HcUserIdentify.supplier_type ?? recordIn(SupplierInfo?.supplier_info as Row).supplier_type) === 2;
