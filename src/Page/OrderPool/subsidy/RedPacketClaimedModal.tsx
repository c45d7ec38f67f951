/*
 * Adds up claimed red packets and shows the sum in a congratulation window. The owner calls
 * `_show` with the packets through a ref; they go into the state, and `render` turns them into one
 * amount with `sumOf`. `sumOf` is exported and can be used without the window.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {cents, moneyText} from '../../../util';
import type {RebateRedPacket} from './records';

/** What the packets add up to, written like an amount that a person says: 3.5, not 3.50. */
export const sumOf = (packets: RebateRedPacket[]): string => {
  // Adding whole cents avoids the rounding errors of decimal fractions. A negative amount counts
  // as 0 and cannot lower the sum.
  const sum = packets.reduce((total, {get_money}) => total + Math.max(0, cents(get_money)), 0);
  // '1.5', '0' and '2' give 150 + 0 + 200 = 350 cents; passing the text through `Number` drops the
  // trailing zero and leaves '3.5'. A sum of 0 keeps its decimals as '0.00'.
  return sum ? String(Number(moneyText(sum))) : '0.00';
};

/** Congratulates the shop on the money it has just claimed. */
export class RedPacketClaimedModal extends Living<object, {packets: RebateRedPacket[]}> {
  state: {packets: RebateRedPacket[]} = {packets: []};
  private frame = createRef<ModalCard>();

  _show = (packets: RebateRedPacket[]) => {
    this.setState({packets});
    this.frame.current?.show();
  };
  /**
   * The packets stay in the state, so the amount does not drop to 0.00 while the card is closing.
   */
  _hide = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.6} style={styles.card}>
        <Image
          source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_DrawDownModalBg.png')}}
          resizeMode="cover"
          style={[s.fill, styles.background]}
        />
        <View style={[s.aCenter, styles.body]}>
          <Text accessibilityRole="header" style={[styles.title, s.fw_b, s.c_w]}>
            恭喜获得
          </Text>
          <Text style={[s.fw_b, styles.amount]}>
            {sumOf(this.state.packets)}
            <Text style={{fontSize: 24}}>元</Text>
          </Text>
          <Text style={[s.fs_15, s.fw_m, s.c_w]}>已自动提现至Zinquo余额</Text>
          <Touch label="我知道了" onPress={this._hide}>
            <Image source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_Know.png')}} style={styles.know} />
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: s.px2dp(300), backgroundColor: s.colorClear, borderRadius: 20},
  background: {borderRadius: 20},
  body: {paddingVertical: 36, gap: 14},
  title: {fontSize: 24},
  amount: {fontSize: 52, lineHeight: 64, color: '#FFE9A8'},
  know: {width: s.px2dp(200), height: s.px2dp(47), marginTop: 16},
});
