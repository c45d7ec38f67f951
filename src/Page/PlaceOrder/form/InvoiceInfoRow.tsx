/*
 * Shows the chosen invoice title in a row of the form and opens a modal to choose another. The
 * choice lives in this row's own state: the props fill it, the modal replaces it, and the page
 * fetches it through `_backData` when it releases the order.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {FormRow} from '../../../Component/forms';
import {InvoiceTitleModal} from '../../../Component/invoices/InvoiceTitleModal';
import {Living} from '../../../Component/Living';
import type {InvoiceTitle} from '../../../model/invoice';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';

/** Whether the order comes with an invoice, and to whom it is made out. */
export class InvoiceInfoRow extends Living<{data: InvoiceTitle}, {data: InvoiceTitle}> {
  state = {data: this.props.data};
  private chooser = createRef<InvoiceTitleModal>();

  /**
   * Compared as objects: a new `data` object replaces the choice made here even if its content is
   * equal, while a redraw with the same object leaves the choice alone.
   */
  componentDidUpdate({data}: {data: InvoiceTitle}) {
    if (data !== this.props.data) this.setState({data: this.props.data});
  }
  /** A copy of what was chosen. */
  _backData = (): InvoiceTitle => ({...this.state.data});

  private choose = () => {
    if (needLogin()) this.chooser.current?._show();
  };

  render() {
    // With a duty number two lines share the row, so both are set smaller.
    const {invoice_company, invoice_duty} = this.state.data;
    return (
      <>
        <FormRow label="发票信息" onPress={this.choose}>
          {invoice_company ? (
            <View>
              <Text numberOfLines={1} style={[invoice_duty ? s.fs_12 : s.fs_14, s.c_3, s.ta_r]}>
                {invoice_company}
              </Text>
              {!!invoice_duty && (
                <Text numberOfLines={1} style={[s.fs_12, s.c_6, s.ta_r]}>
                  {invoice_duty}
                </Text>
              )}
            </View>
          ) : (
            <Text style={[s.fs_14, s.c_9, s.ta_r]}>请选择发票</Text>
          )}
        </FormRow>
        <InvoiceTitleModal ref={this.chooser} isNeedHeader="1" callback={data => this.setState({data})} />
      </>
    );
  }
}
