/*
 * Shows a member the Alipay offer and reports the choice as a boolean. The owner opens it through
 * a ref with _show; both buttons go through answer, which closes the card and hands the result to
 * the callback prop.
 */
import {createRef} from 'react';
import {Image, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';
import {alipayPicture} from './accounts';

/** Offers the Alipay way to a member who has no Alipay account bound. */
export class AlipayWithdrawPromoModal extends Living<{callback: (tries: boolean) => void}> {
  private frame = createRef<ModalCard>();

  /**
   * Optional chaining makes this do nothing while the ref is empty, before the card is mounted.
   */
  _show = () => this.frame.current?.show();
  _hide = () => this.frame.current?.hide();
  /**
   * Called while rendering, it builds the handler for one button. The callback goes into hide
   * instead of running beside it, so the closing comes first; _hide closes without reporting an
   * answer.
   */
  private answer = (tries: boolean) => () => this.frame.current?.hide(() => this.props.callback(tries));

  render() {
    return (
      <ModalCard ref={this.frame} style={[s.aCenter, s.gap_12, {width: 280, padding: 16}]}>
        <Image source={alipayPicture} style={{width: 60, height: 60}} />
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
          支付宝提现功能上线啦
        </Text>
        <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
          为确保您的提现<Text style={s.c_3}>更快更便捷</Text>
          ，Zinquo特开通支付宝提现功能，绑定支付宝，即可体验及时到账。
        </Text>
        <View style={[s.flexRow, s.gap_8, s.mt_4, {alignSelf: 'stretch'}]}>
          <Button look="grey" text="不了，谢谢" onPress={this.answer(false)} style={s.flex1} />
          <Button text="立即体验" onPress={this.answer(true)} style={s.flex1} />
        </View>
      </ModalCard>
    );
  }
}
