/*
 * Shows a study reminder whose button stays disabled through a five-second countdown. Showing it
 * stores the caller's callback and starts the clock; pressing the button hides the card and hands
 * it that callback.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';

const SECONDS = 5;

/** What a day of study takes. It stays until it can have been read. */
export class HyCheckInTipModal extends Living<object, {left: number}> {
  state = {left: SECONDS};
  private frame = createRef<ModalCard>();
  private onClose = () => {};

  _show = (onClose: () => void): void => {
    this.onClose = onClose;
    // A call while the card is up only swaps the callback; the running countdown goes on without a
    // second timer.
    if (this.frame.current?.isShown) return;
    this.setState({left: SECONDS});
    this.frame.current?.show();
    const until = Date.now() + SECONDS * 1000;
    const stop = this.every(1, () => {
      // Taken from the clock rather than by counting ticks, so a late tick catches up: 2400 ms
      // before the end gives 2, and past the end the clamp gives 0, which stops the timer.
      const left = Math.max(0, Math.round((until - Date.now()) / 1000));
      this.setState({left});
      if (!left) stop();
    });
  };
  _hide = (): void => this.frame.current?.hide(() => this.onClose());

  render() {
    const {left} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.5} keepsOnBack>
        <View style={styles.body}>
          <Text style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>温馨提示</Text>
          <Text style={[s.fs_15, s.c_6, s.ta_c, {lineHeight: 24}]}>观看课程视频后，需进行评论，才算作打卡成功</Text>
          <Button
            look={left ? 'grey' : 'fill'}
            colors={['#F1382C', '#F1382C']}
            disabled={left > 0}
            text={left ? `知道了(${left}s)` : '知道了'}
            onPress={this._hide}
          />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({body: {gap: 16, padding: 20}});
