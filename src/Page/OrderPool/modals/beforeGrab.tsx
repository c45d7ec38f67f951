/*
 * Holds the dialogs that can interrupt a shop before it takes an order: a notice on subscription
 * orders, a refusal for shops outside the selected programme, and two demands for a deposit. Each
 * is opened by ref with `_show` and wraps a shared card or alert, to which showing and hiding are
 * passed on. Whether a dialog is due is decided by the caller. What happens next is left to
 * callbacks, given as a prop, with `_show`, or both.
 */
import {Crown} from 'lucide-react-native';
import {createRef} from 'react';
import {ImageBackground, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {imageUrl} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {toQualityStoreJoin} from '../../../webProjects';
import {FadedTitle} from './afterGrab';
import {PictureCard} from './PictureCard';

// What may stand between a shop and an order.

const NOT_REMIND = 'NotRemindBaoYueTipModal';
/** The notice about subscriptions was confirmed with its tick. */
export const isSubscriptionNoticeSilent = async () => isOn(await recall(NOT_REMIND));

/** What taking a subscription means; the grab goes on from `callback`. */
export class SubscriptionOrderTipModal extends Living<{callback?: () => void}, {noRemind: boolean}> {
  state = {noRemind: false};
  private card = createRef<PictureCard>();
  /**
   * Kept outside the state because nothing drawn depends on it.
   */
  private next?: () => void;

  /**
   * Overwrites the last continuation even when none is given, so confirming one order cannot
   * resume the grab of an earlier one.
   */
  _show = (next?: () => void) => {
    this.next = next;
    this.card.current?.show();
  };
  /**
   * Closes without running `next` or `callback`, so the grab does not go on. Only `ok` continues
   * it.
   */
  _hide = () => this.card.current?.hide();

  /**
   * The tick is saved here and not when it is touched, so closing the notice without confirming it
   * silences nothing. An unticked confirmation writes '0'. The continuation passed to `_show` runs
   * before the prop, both from the continuation of `hide`.
   */
  private ok = () => {
    void LocalStorage.keep(NOT_REMIND, this.state.noRemind ? '1' : '0');
    this.card.current?.hide(() => {
      this.next?.();
      this.props.callback?.();
    });
  };

  render() {
    const {noRemind} = this.state;
    return (
      <PictureCard ref={this.card} title="订阅鲜花接单说明">
        <Text style={[s.fs_15, s.c_6, styles.text]}>
          该订单为Corvane订阅鲜花订单，请务必严格把控花材品质与搭配效果，并确保准时配送。
        </Text>
        <Choice
          text="知道了，不再提示"
          on={noRemind}
          onPress={() => this.setState({noRemind: !noRemind})}
          style={s.jCenter}
          textStyle={s.c_6}
        />
        <Button text="确定" onPress={this.ok} />
      </PictureCard>
    );
  }
}

/** The order is kept for selected stores, and this shop is none. */
export class NotQualityStoreModal extends Living<{callback?: () => void}> {
  private card = createRef<PictureCard>();
  _show = () => this.card.current?.show();
  _hide = () => this.card.current?.hide();

  render() {
    // The card is told to hide before the programme's page opens. The inner arrow looks up
    // `callback` when it is called, so it uses the prop the parent has passed by then.
    const join = () => this.card.current?.hide(() => toQualityStoreJoin(() => this.props.callback?.()));
    return (
      <PictureCard ref={this.card} keepsOnBack>
        <ImageBackground source={{uri: imageUrl('not_quality_store_bg.png')}} resizeMode="cover" style={styles.head}>
          <Crown size={64} color="#B07A1E" strokeWidth={1.4} />
        </ImageBackground>
        <FadedTitle text="此订单仅甄选花店可接" />
        <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>
          此订单为甄选花店专属订单，您尚未成为甄选花店，暂时无法接单。
        </Text>
        <View style={[s.flexRow, s.gap_12, {marginTop: 8}]}>
          <Button look="grey" text="取消" onPress={this._hide} style={{width: 84}} />
          <View style={s.flex1}>
            <Button text="我要成为甄选花店" onPress={join} />
            <Text style={styles.badge} pointerEvents="none">
              0费用，接更多高价单
            </Text>
          </View>
        </View>
      </PictureCard>
    );
  }
}

/** The platform demands more deposit before the shop gets further orders. */
export class DepositRechargeModal extends Living<{callback?: () => void}, {text: string}> {
  state = {text: ''};
  private alert = createRef<CommonAlertModal>();
  /**
   * Without an argument the text falls back to '', which keeps the words of an earlier demand from
   * showing again.
   */
  _show = (text = '') => {
    this.setState({text});
    this.alert.current?._show();
  };
  _hide = () => this.alert.current?._hide();

  /**
   * Hides the alert first, as it would otherwise be left open while the rules page is pushed.
   */
  private toRules = () => {
    this._hide();
    PushToPage('BzjRulePage');
  };

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="请充值保证金"
        okText="去充值"
        okCallback={() => PushToPage('V2DepositRechargePage', {callback: this.props.callback})}
      >
        <Text style={[s.fs_15, s.c_6, styles.text]}>
          根据
          <Text
            accessibilityRole="link"
            onPress={this.toRules}
            style={[styles.link, {textDecorationLine: 'underline'}]}
          >
            《保证金规则说明》
          </Text>
          ：
        </Text>
        <Text style={[s.fs_15, s.c_6, styles.text]}>{this.state.text}</Text>
      </CommonAlertModal>
    );
  }
}

/** How far the shop's orders have gone beyond its credit: what they are worth in ten thousands, and the deposit missing. */
export interface ReceiveLimit {
  /**
   * Printed as it comes, followed by 万元, while `need_bzj` is followed by plain 元: values of 3 and
   * 500 read 3万元 and 500元. Neither is converted here, so the two must not be compared or added
   * directly.
   */
  now_bzj?: string | number;
  need_bzj?: string | number;
}
/** The shop holds as many orders as its credit and deposit allow. */
export class ReceiveAmountLimitModal extends Living<object, {data: ReceiveLimit}> {
  state: {data: ReceiveLimit} = {data: {}};
  private alert = createRef<CommonAlertModal>();
  /**
   * What the caller wants done after a deposit. It is handed to the recharge page and not run when
   * the alert closes.
   */
  private back?: () => void;

  /**
   * Both arguments are optional. Without data the amounts print as 0, and without a callback any
   * earlier one is dropped.
   */
  _show = (data: ReceiveLimit = {}, callback?: () => void) => {
    this.back = callback;
    this.setState({data});
    this.alert.current?._show();
  };
  _hide = () => this.alert.current?._hide();

  /**
   * `isScrollBottom` is sent as the string '1', not as a boolean.
   */
  private toCredit = () => {
    this._hide();
    PushToPage('CreditPointsPage', {isScrollBottom: '1'});
  };

  render() {
    const {now_bzj, need_bzj} = this.state.data;
    return (
      <CommonAlertModal
        ref={this.alert}
        isHiddenTitle
        cancelText="我知道了"
        okText="去缴纳保证金"
        okCallback={() => {
          // The callback is read when the button is pressed. A later `_show` can replace
          // `this.back`, yet the page opened here still calls the one that belonged to this limit.
          const {back} = this;
          PushToPage('V2DepositRechargePage', {callback: () => back?.()});
        }}
      >
        <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>当前您接单金额已达{now_bzj ?? 0}万元。</Text>
        <Text style={[s.fs_15, s.c_6, s.ta_c, styles.text]}>
          根据您的信用分情况和缴纳的保证金金额，如要继续接单，您还需再缴纳<Text style={s.c_t}>{need_bzj ?? '0'}元</Text>
          保证金，
          <Text accessibilityRole="link" onPress={this.toCredit} style={styles.link}>
            前往查看详情
          </Text>
        </Text>
      </CommonAlertModal>
    );
  }
}

/**
 * The picture's head keeps a ratio of 768 to 300 at a width of the screen less 64: a screen of 375
 * gives 311 by about 121. Change the 64 in both places, or the picture gets cropped, as it is
 * drawn with `cover`. The negative margins pull it outwards past its parent's content edge.
 */
const styles = StyleSheet.create({
  text: {lineHeight: 25},
  link: {color: s.colorLink},
  head: {
    ...s.center,
    width: s.SCREEN_WIDTH - 64,
    height: ((s.SCREEN_WIDTH - 64) * 300) / 768,
    marginTop: -24,
    marginHorizontal: -20,
  },
  badge: {
    ...s.c_w,
    ...s.fs_10,
    position: 'absolute',
    right: 0,
    top: -12,
    lineHeight: 18,
    paddingHorizontal: 7,
    borderRadius: 9,
    borderBottomLeftRadius: 2,
    backgroundColor: '#FF9A2E',
    overflow: 'hidden',
  },
});
