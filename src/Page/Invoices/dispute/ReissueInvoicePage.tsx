import {Text} from 'react-native';
import {Section} from '../../../Component/Fact';
import type {InvoiceRouteParams} from '../../../model/invoice';
import * as s from '../../../style';
import {InvoiceFilesNote} from '../shared/InvoiceFiles';
import {NewInvoicePage} from './NewInvoicePage';

export interface ReissueInvoiceParams extends InvoiceRouteParams {
  /** Why the platform has turned the invoice down. */
  reason?: string;
}

/** A new invoice after the platform has turned the old one down. */
export default class ReissueInvoicePage extends NewInvoicePage<ReissueInvoiceParams> {
  protected title = '重新开票';
  protected readonly path = 'seller_invoice_invoice_reissue';

  protected fields() {
    return (
      <>
        <Section>
          <Text style={[s.fs_14, s.c_3, {lineHeight: 20}]}>驳回原因: {this.params.reason ?? ''}</Text>
        </Section>
        <Section title="发票" style={s.gap_8}>
          {this.files()}
          <InvoiceFilesNote />
        </Section>
      </>
    );
  }
}
