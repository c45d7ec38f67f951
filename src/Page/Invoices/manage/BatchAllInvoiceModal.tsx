/*
 * Asks once more before all waiting invoices are issued. The parent opens it through a ref with an
 * estimate, which goes into state for the two totals. Confirming sends the write, and the reload
 * step closes the alert and lets the parent refresh.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import * as s from '../../../style';
import type {InvoiceEstimate} from '../api';
import {Totals, WaitTip} from './totals';

/** Makes the assistant issue all invoices that wait. It stays open when that is refused. */
export class BatchAllInvoiceModal extends Acting<{callback: () => void}, InvoiceEstimate> {
  state: InvoiceEstimate = {};
  private alert = createRef<CommonAlertModal>();

  /**
   * Both fields are set even when undefined, so the figures of an earlier opening do not linger.
   */
  _show = ({invoice_count, invoice_amount}: InvoiceEstimate): void => {
    this.setState({invoice_count, invoice_amount});
    this.alert.current?._show();
  };

  private send = () =>
    this.write({
      path: 'seller_invoice_oneclick_three_invoicing',
      says: '',
      fails: '操作失败',
      // The alert has isNotHide, so confirming alone does not close it; this step does, before the
      // parent's callback runs.
      reload: () => {
        this.alert.current?._hide();
        return this.props.callback();
      },
    });

  render() {
    // A missing or zero figure is shown as 0, for example 0张, never as an empty gap.
    const {invoice_count, invoice_amount} = this.state;
    return (
      <CommonAlertModal ref={this.alert} title="批量智能全开" isNotHide okCallback={() => void this.send()}>
        <View style={[s.gap_8, {paddingBottom: 8}]}>
          <View style={[s.flexRow, s.center, s.gap_4, styles.strip]}>
            <TriangleAlert size={13} color={s.colorWarn} />
            <WaitTip />
          </View>
          <Text style={[s.fs_13, s.c_t, s.ta_c]}>一键开具所有待开发票（不包括系统开票中的发票）</Text>
          <Totals
            rows={[
              ['预估开票总张数：', `${invoice_count || '0'}张`],
              ['预估开票总金额：', `${invoice_amount || '0'}元`, true],
            ]}
          />
        </View>
      </CommonAlertModal>
    );
  }
}

const styles = StyleSheet.create({strip: {paddingVertical: 6, borderRadius: 6, backgroundColor: '#FFF2E9'}});
