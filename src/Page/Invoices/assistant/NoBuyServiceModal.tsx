/*
 * Tells a shop without the assistant what it would do, with the number of invoices still waiting,
 * and offers to order it. The caller hands over the action on opening; it runs only through the
 * order button, by way of the card's hide. Declining just closes the card.
 */
import {ReceiptText} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {store} from '../../../store';
import * as s from '../../../style';

/** Offers the assistant to a shop that has not ordered it. */
export class NoBuyServiceModal extends Living {
  private frame = createRef<ModalCard>();
  /**
   * Does nothing until _show replaces it. The button reads it when pressed, so the action of the
   * latest opening runs.
   */
  private order = () => {};

  _show = (callback: () => void): void => {
    this.order = callback;
    // The waiting count is read in render without a subscription to the store. Drawing again at
    // each opening keeps it from being out of date.
    this.forceUpdate();
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    // A missing or unreadable count becomes 0, and the sentence about waiting orders is dropped.
    // With '3' it names 3 orders.
    const waiting = Number(store.getState().zqData.receiveInvoiceCount.invoice_wait_count) || 0;
    const red = [s.c_t, s.fw_b];
    return (
      <ModalCard ref={this.frame} dim={0.25} closesOutside style={{borderRadius: 20}}>
        <Gradient colors={['#D0E8FB', s.colorW]} angle={180} style={styles.card}>
          <View style={[s.center, styles.sign]}>
            <ReceiptText size={36} color="#2F85FB" strokeWidth={1.6} />
          </View>
          <Text accessibilityRole="header" style={[s.fw_m, s.c_3, {fontSize: 20}]}>
            温馨提示
          </Text>
          <Text style={[s.fs_14, s.c_3, styles.text]}>
            {waiting > 0 && (
              <>
                您有<Text style={red}>{waiting}笔</Text>订单待开票，
              </>
            )}
            订购<Text style={red}>【发票开具助手】</Text>一键批量开票！自动回传免扣罚！
          </Text>
          <View style={[s.flexRow, s.gap_12]}>
            <Button text="暂不订购" look="grey" onPress={this._hide} style={s.flex1} />
            <Button text="前往订购" onPress={() => this.frame.current?.hide(this.order)} style={s.flex1} />
          </View>
        </Gradient>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.aCenter, padding: 20, gap: 14},
  sign: {width: 68, height: 68, borderRadius: 34, backgroundColor: s.colorW},
  text: {lineHeight: 22, textAlign: 'center', marginBottom: 4},
});
