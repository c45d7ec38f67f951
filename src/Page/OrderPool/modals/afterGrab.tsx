/*
 * Holds the two dialogs that follow a grab, one for a win and one for a loss, both leading to the
 * page for priority grabbing. The parent opens them by ref with `_show`; the first takes its text
 * and an optional order number, the second has fixed wording. They share the warm gradient, the
 * styles and a title with fading bars, which other dialogs can import as well.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {LocalStorage} from '../../../host/LocalStorage';
import {OrderFastPush_NotRemind} from '../../../host/storageKeys';
import {PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import * as s from '../../../style';
import {TwoButtons} from './TwoButtons';

const warm = ['#FFE3E0', s.colorW, s.colorW];

/** A heading between two short bars that fade out. */
export const FadedTitle = ({text}: {text: string}) => (
  <View style={[s.flexRow, s.aCenter, s.jCenter, s.gap_8]}>
    <Gradient colors={[`${s.colorTheme}00`, s.colorTheme]} style={styles.bar} />
    <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3]}>
      {text}
    </Text>
    <Gradient colors={[s.colorTheme, `${s.colorTheme}00`]} style={styles.bar} />
  </View>
);

/** After a grab: with priority grabbing the next one would come sooner. */
export class ReceiveOrderFastPushModal extends Living<
  {topRightCloseBack?: () => void},
  {text: string; order_id: string; noRemind: boolean}
> {
  /**
   * The types of these fields come from the initial values, which have to match the state type
   * given to `Living`.
   */
  state = {text: '', order_id: '', noRemind: false};
  private frame = createRef<ModalCard>();

  /**
   * Without an order number the default '' applies, which hides the button to the order. It also
   * clears the number of an earlier grab, so that button cannot lead to the wrong order.
   */
  _show = (text: string, order_id = '') => {
    this.setState({text, order_id});
    this.frame.current?.show();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  /**
   * Stores the moment of the tick and not a mere flag, because the label promises 30 days and a
   * reader needs a start to count from. Removing the tick writes 0. Nothing here checks the
   * period, so `_show` opens the dialog whatever is stored.
   */
  private tick = () => {
    const noRemind = !this.state.noRemind;
    this.setState({noRemind});
    void LocalStorage.keep(OrderFastPush_NotRemind, noRemind ? Date.now() : 0);
  };
  /**
   * `advType` tells the purchase page that the shop came from this dialog; the lost-grab dialog
   * opens the same page without it.
   */
  private use = () => {
    PushToPage('BuyFastPushPage', {advType: AdvType.receive_order_success_modal});
    this._hide();
  };

  /**
   * The whole card is pressable, yet a press on a button, the tick or the cross is taken by that
   * inner element and does not reach the card. `topRightCloseBack` runs for the cross alone:
   * closing by the card or a button does not call it.
   */
  render() {
    const {text, order_id, noRemind} = this.state;
    return (
      <ModalCard ref={this.frame} closesOutside keepsOnBack>
        {/* The card closes it too, outside its buttons. */}
        <Pressable onPress={() => this._hide()}>
          <Gradient colors={warm} angle={180} style={[s.gap_12, styles.card]}>
            <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3, s.ta_c]}>
              恭喜您，接单成功！
            </Text>
            <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>{text}</Text>
            <Button text="立即去使用" onPress={this.use} />
            {!!order_id && (
              <Button
                text="查看订单"
                look="line"
                onPress={() => this._hide(() => PushToPage('ReceiveOrderDetailPage', {order_id}))}
              />
            )}
            <Choice text="30天内不再提醒" on={noRemind} onPress={this.tick} style={s.jCenter} textStyle={s.c_6} />
            <Touch label="关闭" onPress={() => this._hide(this.props.topRightCloseBack)} style={styles.close}>
              <X size={20} color={s.color9} />
            </Touch>
          </Gradient>
        </Pressable>
      </ModalCard>
    );
  }
}

/** After a lost one: the way to be earlier next time. */
export class ReceiveFailModal extends Living {
  /**
   * No state is needed here, since the wording is fixed and `_show` takes nothing.
   */
  private frame = createRef<ModalCard>();
  _show = () => this.frame.current?.show();
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  /**
   * Unlike the dialog after a win, the card itself is not pressable and has no cross, so its two
   * buttons are the ways out drawn here. The purchase page opens from the continuation of `hide`.
   */
  render() {
    return (
      <ModalCard ref={this.frame} keepsOnBack>
        <Gradient colors={warm} angle={180} style={[s.gap_12, styles.card]}>
          <FadedTitle text="抢单失败?" />
          <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>开通「优先抢单」{'\n'}有订单，早知道，优先接！</Text>
          <TwoButtons
            cancel="取消"
            ok="去开通"
            onCancel={() => this._hide()}
            onOk={() => this._hide(() => PushToPage('BuyFastPushPage'))}
          />
        </Gradient>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  bar: {width: 24, height: 2, borderRadius: 1},
  title: {fontSize: 18, lineHeight: 26},
  text: {lineHeight: 25},
  card: {padding: 20, paddingTop: 26},
  close: {...s.center, position: 'absolute', right: 2, top: 2, width: 44, height: 44},
});
