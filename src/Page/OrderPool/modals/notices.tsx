/*
 * Two dialogs that tell the shop why it cannot take an order. Each is a PictureCard that is always
 * part of the tree and is opened from outside through _show; whether it is visible is left to the
 * card, so neither class keeps state of its own. The first only informs, while the second can also
 * lead on to the host app.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {AppLoginInfo} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {PictureCard} from './PictureCard';
import {TwoButtons} from './TwoButtons';

// Shown instead of taking an order that the shop may not take.

/** The order goes to a place too far from the shop. */
export class CrossCityOrderNotice extends Living {
  private card = createRef<PictureCard>();
  _show = () => {
    // The city in the text is read from AppLoginInfo while drawing, so drawing again before the
    // card opens shows the city of the member who is logged in now.
    this.forceUpdate();
    this.card.current?.show();
  };

  render() {
    return (
      <PictureCard
        ref={this.card}
        background="orderDetail_otherProvince_bg.png"
        picture="orderDetail_fail.png"
        closable
      >
        <Text style={[s.fs_15, s.c_6, styles.text]}>
          此订单为跨城市订单，收货地址与您{AppLoginInfo?.member_city ?? ''}
          的店铺距离已超30KM，目前暂不支持接该订单，感谢您的理解。
        </Text>
      </PictureCard>
    );
  }
}

/** The order belongs to a programme that the shop has not joined. */
export class DirectSaleOrderNotice extends Living {
  private card = createRef<PictureCard>();
  _show = () => this.card.current?.show();

  /**
   * Both buttons hide the card. The ok button hands its native call to hide as a callback instead
   * of making it beside hide.
   */
  render() {
    return (
      <PictureCard ref={this.card} background="orderDetail_corvaneTipBg.png">
        <Text style={[s.fs_16, s.fw_m, s.c_3, s.ta_c, styles.text]}>
          该订单为<Text style={s.c_t}>Corvane直卖单{'\n'}签约入驻</Text>后才能接
        </Text>
        <View style={styles.dashes} />
        <Text style={[s.fs_15, s.c_6, s.ta_c]}>入驻后，订花人可直接在您的花店买花</Text>
        <TwoButtons
          cancel="下次再说"
          ok="了解并入驻"
          onCancel={() => this.card.current?.hide()}
          onOk={() => this.card.current?.hide(() => NativeApi.receiveOrderToCorvane())}
        />
      </PictureCard>
    );
  }
}

const styles = StyleSheet.create({
  text: {lineHeight: 26},
  dashes: {borderTopWidth: 1, borderStyle: 'dashed', borderColor: '#E8D9B8'},
});
