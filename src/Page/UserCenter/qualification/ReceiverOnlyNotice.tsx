/*
 * Shows a notice with two ways out, one back to the dealer identity and one on to opening a shop.
 * The owner holds a ref and calls `_show`; the card then stays in charge of its own visibility,
 * and the choice comes back through one of two callbacks.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {isOn} from '../../../util';

/**
 * `isCard` changes the wording alone; the same callbacks run for verified and unverified members.
 */
interface Props {
  /** '1': the member is verified. */
  isCard?: string;
  okCallback: () => void;
  cancelCallback: () => void;
}

/** A page is for receiving shops only: back to one's own identity, or on to a shop. */
export class ReceiverOnlyNotice extends Living<Props> {
  private card = createRef<ModalCard>();
  /**
   * Both methods go through the card's ref, so they do nothing while the notice isn't mounted. The
   * buttons hand their callback to the card's `hide`, whereas `_hide` passes none and so reports
   * no choice.
   */
  _show = (): void => this.card.current?.show();
  _hide = (): void => this.card.current?.hide();

  render() {
    const {isCard, okCallback, cancelCallback} = this.props;
    const verified = isOn(isCard);
    return (
      <ModalCard ref={this.card} dim={0.5} style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          温馨提示
        </Text>
        <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>
          {'只有接单方（如花店）才能使用本页面功能。\n'}
          {verified ? '开通店铺即可开启接单。' : '请先完成实名认证，开通店铺即可开启接单。'}
        </Text>
        <View style={[s.flexRow, s.between]}>
          <Touch onPress={() => this.card.current?.hide(cancelCallback)}>
            <View style={[s.center, styles.button, {backgroundColor: '#F1F1F1'}]}>
              <Text style={[s.fs_13, s.c_3, s.ta_c]}>{'切换回\n我是鲜花经销商'}</Text>
            </View>
          </Touch>
          <Touch onPress={() => this.card.current?.hide(okCallback)}>
            <Gradient colors={['#FD5C52', '#FB3C3F']} style={[s.center, styles.button]}>
              <Text style={[s.fs_13, s.c_w, s.ta_c]}>{verified ? '完善店铺资料\n开通店铺' : '立即前往\n开启接单'}</Text>
            </Gradient>
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

/**
 * The button width follows from the card. On a screen 360 wide the card is 296, its padding leaves
 * 264, and two buttons of 128 leave a gap of 8. A change to the margin or padding needs the 104
 * adjusted too.
 */
const styles = StyleSheet.create({
  card: {width: s.SCREEN_WIDTH - 64, padding: 16, paddingTop: 20},
  text: {lineHeight: 23, marginVertical: 16},
  button: {width: (s.SCREEN_WIDTH - 104) / 2, height: 48, borderRadius: 24},
});
