import {Text} from 'react-native';
import {Section} from '../../../Component/Fact';
import * as s from '../../../style';
import {NewInvoicePage} from './NewInvoicePage';

/** The shop agrees that its invoice was wrong, and brings the right one. */
export default class AgreeUploadInvoicePage extends NewInvoicePage {
  protected title = '上传发票';
  protected readonly path = 'seller_invoice_invoice_agree';
  // Closes the page with the history of the case too.
  protected screens = 2;

  protected fields() {
    return (
      <Section style={s.gap_12}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>
          上传发票<Text style={s.c_t}> *</Text>
        </Text>
        <Text style={[s.fs_12, s.c_9]}>请上传开具的正确发票图片，仅支持电子发票，最多传3张</Text>
        {this.files()}
      </Section>
    );
  }
}
