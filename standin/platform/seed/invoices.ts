/*
 * Seeds two invoice titles of one member: a company with full bank data as the default, and a
 * person whose other fields stay empty.
 */
import type {InvoiceRecords, InvoiceTitle} from '../records/invoices';

const none = {invoice_duty: '', address: '', invoice_mobile: '', bank_name: '', bank_account: ''};
/**
 * The own fields are spread last, so they can replace any default.
 */
const title = (id: string, invoice_company: string, own: Partial<InvoiceTitle> = {}): InvoiceTitle => ({
  ...none,
  id,
  member_id: '10002',
  invoice_company,
  is_default: false,
  is_open: true,
  ...own,
});

export const seedInvoices = (_start: number): InvoiceRecords => ({
  invoice_titles: [
    title('1101', '杭州纸鸢三月花艺有限公司', {
      invoice_duty: '91330106MA2KX10002',
      address: '杭州市拱墅区丽水路66号',
      invoice_mobile: '0571-88001002',
      bank_name: '工商银行杭州拱墅支行',
      bank_account: '6222021202041210002',
      is_default: true,
    }),
    title('1102', '方纸鸢'),
  ],
});
