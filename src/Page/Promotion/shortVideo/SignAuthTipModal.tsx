/*
 * Shows a dialog about one sign-up step and hands that step back when its button is pressed. The
 * owner calls `_show` through a ref with the step; the wording comes from that step, and
 * `callback` does the navigating.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {CloseBelow} from '../CloseBelow';
import {ORANGE, oranges} from './look';
import type {SignStep} from './signSteps';

/** Names the step that is still missing, and leads there. */
export class SignAuthTipModal extends Living<{callback: (step: SignStep) => void}, {step?: SignStep}> {
  state: {step?: SignStep} = {};
  private card = createRef<ModalCard>();

  /**
   * The step is set before the card is shown, so that the card opens with the wording of this step
   * and not of the one before.
   */
  _show = (step: SignStep) => {
    this.setState({step});
    this.card.current?.show();
  };

  render() {
    const {step} = this.state;
    // Also shapes the sentence. With 认证 it reads 您还未完成实名认证; with 签署 the word 完成 is left out,
    // giving 您还未签署协议. The button passes its work to `hide` as a callback, while the close control
    // hides the card without one and so leads nowhere.
    const action = step?.action;
    return (
      <ModalCard
        ref={this.card}
        dim={0.5}
        style={styles.card}
        below={<CloseBelow onPress={() => this.card.current?.hide()} />}
      >
        <Image source={{uri: imageUrl('zq_enterTikTok/tiktok_auth_tip.png')}} style={{width: 64, height: 64}} />
        <Text style={styles.text}>
          您还未{action === '认证' && '完成'}
          <Text style={s.fw_b}>{step?.name}</Text>
        </Text>
        <Text style={styles.text}>完成{action}后即可报名</Text>
        <Text style={styles.text}>接取Corvane抖音&快手团购高价指定单！</Text>
        <Button
          text={`立即${action}`}
          colors={oranges}
          onPress={() => this.card.current?.hide(() => step && this.props.callback(step))}
          style={{width: 160, marginTop: 8}}
        />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.aCenter, width: 290, gap: 6, padding: 22, borderRadius: 20, borderWidth: 4, borderColor: ORANGE},
  text: {...s.fs_14, ...s.c_3, ...s.ta_c, lineHeight: 22},
});
