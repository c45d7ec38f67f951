/*
 * Shows the grabbing rules, either with a countdown before the button works or ready to be closed
 * at once. `_show` picks the mode, the countdown ticks in state, and `_hide` stores the reading if
 * the countdown mode was used. A flag of the module tells other code that the notice is up: it is
 * set on opening and cleared by `closed` or on unmounting. `hasReadRules` reads back what `_hide`
 * has stored.
 */
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {WaitReceiveOrderRule_CacheKey} from '../../../host/storageKeys';
import * as s from '../../../style';

/**
 * Ticks of the countdown, one a second, before the rules can be confirmed.
 */
const READING = 5;
const rules = [
  ['1. 抢单后', '：不得以任何理由要求鲜花经销商加价、撤销订单。'],
  [
    '2. 抢单后',
    '：不得私自更改主花材、配花、包装纸、花束尺寸、花束样式等，如有特殊原因需要更改，请及时联系鲜花经销商。在未告知鲜花经销商的情况下因私自更改而产生的售后，将由抢单花店负责。',
  ],
  ['3. 抢单后', '：请使用新鲜优质的花材制作，避免因鲜花质量问题而产生售后。'],
  ['4. 配送前', '：需点击开始配送；如您未按时点击开始配送，鲜花经销商将有权投诉您漏单/误单。'],
  ['5. 配送完成后', '：需在30分钟内点击完成配送，如您未按时点击完成配送，鲜花经销商将有权投诉您漏单/误单。'],
] as const;

/** The rules are up; other prompts wait. */
export let isShowReceiveOrderRule = false;
/** The shop has read the rules to the end once. */
export const hasReadRules = async () => !!(await recall(WaitReceiveOrderRule_CacheKey));

/**
 * `tabIndex` reaches the card only when `showLimit` is set; without it the card gets undefined.
 */
interface Props {
  showLimit?: boolean;
  tabIndex?: number;
  /** After every closing. */
  onClosed?: () => void;
}

/** What a shop must keep to after a grab. The first reading takes its time and is remembered. */
export class GrabRulesNotice extends Living<Props, {countdownTime: number}> {
  state = {countdownTime: READING};
  private frame = createRef<ModalCard>();
  /**
   * True from an opening with countdown until its closing; it tells `_hide` that this reading has
   * to be stored.
   */
  private onlyOnceShowing = false;
  /**
   * Does nothing until a countdown runs, so `stop` can be called at any time without a check.
   */
  private stop = () => {};

  _show = (withoutCountdown = false) => {
    // A second call while the notice is up would start the countdown anew or change its mode under
    // the reader.
    if (this.frame.current?.isShown) return;
    this.setState({countdownTime: withoutCountdown ? 0 : READING});
    if (!withoutCountdown) {
      this.onlyOnceShowing = true;
      this.startCountdown();
    }
    isShowReceiveOrderRule = true;
    this.frame.current?.show();
  };

  private startCountdown() {
    // Ends a countdown that may still run; two at once would count down twice as fast.
    this.stop();
    this.stop = this.every(1, () => {
      // The tick that finds 1 is the last: it stops the timer, and the update below still brings
      // the count to 0. From 5 the count goes 4, 3, 2, 1, 0, so the button works after five ticks.
      if (this.state.countdownTime <= 1) this.stop();
      this.setState(({countdownTime}) => ({countdownTime: Math.max(0, countdownTime - 1)}));
    });
  }

  _hide = () => {
    if (this.onlyOnceShowing) {
      this.onlyOnceShowing = false;
      this.stop();
      // The closing does not wait for the storage.
      void LocalStorage.keep(WaitReceiveOrderRule_CacheKey, true);
    }
    this.frame.current?.hide();
  };

  /**
   * Runs from the card's `onClosed`. The flag is cleared before the owner is told, so an owner
   * that opens the next prompt from there already finds it false.
   */
  private closed = () => {
    isShowReceiveOrderRule = false;
    this.props.onClosed?.();
  };
  /**
   * The flag belongs to the module and outlives the component; left true, it would hold up other
   * prompts after the screen has gone.
   */
  componentWillUnmount() {
    isShowReceiveOrderRule = false;
  }

  render() {
    const {countdownTime} = this.state;
    const {showLimit, tabIndex} = this.props;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.5}
        keepsOnBack
        tabIndex={showLimit ? tabIndex : undefined}
        onClosed={this.closed}
        style={styles.card}
      >
        <Image
          source={{uri: imageUrl('zq_waitReceiveOrderList/order_rule_top_bg.png')}}
          resizeMode="cover"
          style={styles.head}
        />
        <ScrollView bounces={false} contentContainerStyle={[s.gap_8, styles.body]}>
          <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3, s.ta_c]}>
            抢单须知
          </Text>
          <Text style={[s.fs_12, s.c_6, s.ta_c, {lineHeight: 18}]}>
            为保证您在Zinquo有更好的抢单体验，防止您因不清楚平台抢单规则，产生售后赔付
          </Text>
          <Text style={[s.fs_13, s.fw_m, styles.warning]}>
            以下五条规则请您抢单时务必注意，若违反其中任意一条规定，将可能面临的最高处罚为：扣除信用分3分，禁止抢单（1-5天)，订单售后退一赔一。
          </Text>
          {rules.map(([lead, text]) => (
            <Text key={lead + text} style={[s.fs_13, s.c_6, {lineHeight: 19}]}>
              <Text style={[s.fw_m, s.c_3]}>{lead}</Text>
              {text}
            </Text>
          ))}
        </ScrollView>
        <View style={styles.foot}>
          {countdownTime > 0 ? (
            <Button look="grey" text={`知道了(${countdownTime}s)`} disabled style={{opacity: 1}} />
          ) : (
            <Button text="知道了" onPress={this._hide} />
          )}
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: 310, maxHeight: Math.min(600, s.SCREEN_HEIGHT * 0.86), borderRadius: 12},
  head: {width: 310, height: 64},
  body: {paddingHorizontal: 16, paddingTop: 14, paddingBottom: 4},
  title: {fontSize: 21, lineHeight: 30},
  warning: {
    backgroundColor: '#FEF2F2',
    color: '#EF2228',
    borderRadius: 4,
    padding: 12,
    lineHeight: 20,
    overflow: 'hidden',
  },
  foot: {padding: 16},
});
