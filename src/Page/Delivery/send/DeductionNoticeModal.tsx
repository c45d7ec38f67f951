import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

const PARAGRAPHS = [
  '为保证您以更低的价格发送订单，Zinquo将使用预询价模式为您发单，可能会产生配送平台实际接单价格高于您发单价格的情况！',
  '比如您在Zinquo的发单价格为5元，配送平台实际接单价格为6元，那Zinquo将自动在您的Zinquo余额补扣1元，如余额不足将会从保证金中扣除，更多细则请见《Zinquo代扣服务协议》！',
];

/** Nobody is called before the shop has agreed to later deductions: it goes with the consent, or with its screen. */
export class DeductionNoticeModal extends Living<{onLeave: () => void}> {
  private frame = createRef<ModalCard>();
  private isAgreed = false;

  _show = (): void => {
    this.isAgreed = false;
    this.frame.current?.show();
  };
  _hide = (): void => {
    this.isAgreed = true;
    this.frame.current?.hide();
  };
  private closed = () => {
    if (!this.isAgreed) this.props.onLeave();
  };
  private authorise = () => PushToPage('DeductionFeeProtocolPage', {isNeedSign: true, callback: this._hide});

  render() {
    return (
      <ModalCard ref={this.frame} style={styles.card} onClosed={this.closed}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c, s.mb_12]}>
          代扣须知
        </Text>
        <Text style={[s.fs_14, s.c_6, {lineHeight: 23}]}>
          {PARAGRAPHS.map(text => `${' '.repeat(7)}${text}`).join('\n')}
        </Text>
        <View style={[s.flexRow, s.gap_12, s.mt_24]}>
          <Button look="grey" text="暂不使用" onPress={() => this.frame.current?.hide()} style={s.flex1} />
          <Button text="前往授权" onPress={this.authorise} style={s.flex1} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({card: {paddingHorizontal: 20, paddingTop: 24, paddingBottom: 20}});
