/*
 * A card that its owner opens with `_show` through a ref. It can be left in two ways: the main
 * button closes it and hands on the owner's `callback`, while the cross just closes it. Whether it
 * is visible is known to the `ModalCard` alone, so there is no state here to keep in step.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {ImageBackground, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/** The deposit is enough now: the way to the guide for taking orders. */
export class DepositRechargeSuccessModal extends Living<{callback: () => void}> {
  private frame = createRef<ModalCard>();

  /**
   * Does nothing while the card is not mounted, for the ref is null then.
   */
  _show = () => this.frame.current?.show();
  _hide = () => this.frame.current?.hide();

  /**
   * The picture is the visible card, so the frame itself is transparent and both are 310 wide. The
   * content is pushed to the lower end of the picture's 349, and the cross is placed absolutely so
   * that it takes no room in that column. `callback` goes through `hide` so that what it opens
   * follows the closing of this card.
   */
  render() {
    return (
      <ModalCard ref={this.frame} dim={0.5} style={{width: 310, backgroundColor: s.colorClear}}>
        <ImageBackground
          source={{uri: imageUrl('deposit_recharge_success.png')}}
          resizeMode="stretch"
          style={[s.aCenter, s.jEnd, s.gap_8, {width: 310, height: 349, padding: 24}]}
        >
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
            缴纳成功！
          </Text>
          <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>
            {'恭喜您已解锁接单权限，\n即刻开启您的接单之旅吧！'}
          </Text>
          <Button
            text="学习接单"
            onPress={() => this.frame.current?.hide(this.props.callback)}
            style={[s.mt_8, {alignSelf: 'stretch'}]}
          />
          <Touch
            label="关闭"
            onPress={this._hide}
            style={[s.center, {position: 'absolute', right: 0, top: 0, width: 44, height: 44}]}
          >
            <X size={20} color={s.color6} />
          </Touch>
        </ImageBackground>
      </ModalCard>
    );
  }
}
