import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';
import type {DeliveryAddress} from '../records';
import {receiverLine} from './addresses';

/** Shows once more who gets the flowers, and where. */
export class DeliveryOrderConfirmModal extends Living<{callback: () => void}, {address: DeliveryAddress}> {
  state: {address: DeliveryAddress} = {address: {}};
  private frame = createRef<ModalCard>();

  _show = (address: DeliveryAddress): void => {
    this.setState({address});
    this.frame.current?.show();
  };

  render() {
    const {address} = this.state;
    return (
      <ModalCard ref={this.frame} closesOutside style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          订单确认
        </Text>
        <Text style={[s.fs_14, s.c_6, s.ta_c, s.mt_8, s.mb_12]}>请再次确认您的订单信息</Text>
        <View style={[s.card, s.bgc_bg, s.gap_8]}>
          <Line name="收货人：" value={address.name} />
          <Line name="联系电话：" value={address.mobile} />
          <Line name="收货地址：" value={receiverLine(address)} />
        </View>
        <View style={[s.flexRow, s.gap_12, s.mt_16]}>
          <Button look="grey" text="返回修改" onPress={() => this.frame.current?.hide()} style={s.flex1} />
          <Button text="我已确认" onPress={() => this.frame.current?.hide(this.props.callback)} style={s.flex1} />
        </View>
      </ModalCard>
    );
  }
}

const Line = ({name, value}: {name: string; value?: string}) => (
  <View style={s.flexRow}>
    <Text style={[s.fs_14, s.c_6, styles.line]}>{name}</Text>
    <Text style={[s.flex1, s.fs_14, s.c_3, styles.line]}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {width: s.SCREEN_WIDTH * 0.8, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 20},
  line: {lineHeight: 20},
});
