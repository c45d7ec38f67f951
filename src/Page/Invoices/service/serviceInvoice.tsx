import {Text} from 'react-native';
import * as s from '../../../style';

/** An invoice of the platform itself, over what a member has paid to it. */
export interface ServiceInvoiceRecord {
  id?: string | number;
  add_time?: string;
  /** Unix seconds. */
  add_timestamp?: number;
  /** The text '1': issued. */
  invoice_status?: string | number;
  invoice_amount?: string;
  invoice_company?: string;
  invoice_duty?: string;
  /** '1' an electronic VAT invoice. */
  invoice_type?: string | number;
  invoice_email?: string;
  /** What it covers. */
  detail?: {title?: string; amount?: string}[];
}
export const idOf = ({id}: ServiceInvoiceRecord) => (id === undefined ? undefined : String(id));
export const isProcessed = ({invoice_status}: ServiceInvoiceRecord) => invoice_status === '1';
export const stateOf = (record: ServiceInvoiceRecord) => (isProcessed(record) ? '已处理' : '处理中');

/** An amount with its small unit. */
export const Yuan = ({amount, size = 15}: {amount?: string; size?: number}) => (
  <Text style={[s.fw_m, s.c_3, {fontSize: size}]}>
    {amount || '0.00'}
    <Text style={[s.fs_12, s.fw_n]}> 元</Text>
  </Text>
);
