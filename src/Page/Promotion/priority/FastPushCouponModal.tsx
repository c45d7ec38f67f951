/*
 * Lists the member's coupons in three groups and lets one of the usable ones be picked. _show
 * opens the sheet with the choice the page has now, taps change only the copy in the state, and
 * confirming hands the result to callback. Claiming a coupon writes to the server and then has the
 * owner read the lists again, which come back as props.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {FastPushCouponCard} from './FastPushCouponCard';
import {obstacles} from './prices';
import type {FastPushCoupon} from './records';

interface Props {
  /** The member's coupons, sorted for the price that is to be paid. */
  unclaimed: FastPushCoupon[];
  /**
   * Only these can be tapped, and only these are searched on confirming.
   */
  usable: FastPushCoupon[];
  unusable: FastPushCoupon[];
  /** In cents. */
  amount: number;
  /** Is given the coupon that is to pay a part; none for the full price. */
  callback: (coupon?: FastPushCoupon) => void;
  /** Reads the coupons again: false when that failed. */
  receiveCallback: () => Promise<boolean>;
}

/** Coupons for a purchase: to claim and to choose. What is chosen counts once it is confirmed. */
export class FastPushCouponModal extends Acting<Props, {chosen: string}> {
  /**
   * An empty string stands for no coupon.
   */
  state = {chosen: ''};
  private sheet = createRef<SheetModal>();

  /**
   * Starts from the page's choice each time, so a pick that was not confirmed earlier is
   * forgotten.
   */
  _show = (chosen?: FastPushCoupon) => {
    this.setState({chosen: chosen?.id ?? ''});
    this.sheet.current?.show();
  };

  /**
   * The claimed coupon is not moved between the groups here; it changes place when the reload
   * brings new props.
   */
  private _getCoupons = ({id}: FastPushCoupon) =>
    this.write({
      path: 'accept_kabaw_batch',
      params: {kabaw_ids: id},
      cover: true,
      says: () => '领取成功！',
      fails: '领取失败',
      reload: this.props.receiveCallback,
    });
  /**
   * The callback runs through hide, not before it. If nothing is picked, or the picked coupon is
   * not among the usable ones, find gives undefined and the full price applies.
   */
  private use = () => {
    const {usable, callback} = this.props;
    this.sheet.current?.hide(() => callback(usable.find(({id}) => id === this.state.chosen)));
  };

  /**
   * A second tap on the chosen coupon clears it, which is the way back to paying without one.
   */
  private usable = (coupon: FastPushCoupon, at: number) => {
    const on = coupon.id === this.state.chosen;
    return (
      <Touch key={at} role="radio" quick selected={on} onPress={() => this.setState({chosen: on ? '' : coupon.id})}>
        <FastPushCouponCard coupon={coupon}>
          <RadioMark on={on} size={20} />
        </FastPushCouponCard>
      </Touch>
    );
  };

  /**
   * The amount is needed to work out the reasons for the unusable coupons. With no usable coupon
   * there is no confirm button, so the page's choice stays untouched.
   */
  render() {
    const {unclaimed, usable, unusable, amount} = this.props;
    return (
      <SheetModal ref={this.sheet} title="优惠券" style={styles.sheet}>
        <ScrollView contentContainerStyle={[s.p_12, s.gap_12, s.pv_8]}>
          {!unclaimed.length && !usable.length && !unusable.length && (
            <Text style={[s.fs_14, s.c_9, s.ta_c, s.pv_24]}>暂无优惠券</Text>
          )}
          {unclaimed.length > 0 && <Text style={styles.title}>待领取优惠券</Text>}
          {unclaimed.map((coupon, at) => (
            <FastPushCouponCard key={at} coupon={coupon}>
              <Button small text="领取" onPress={() => void this._getCoupons(coupon)} />
            </FastPushCouponCard>
          ))}
          {usable.length > 0 && <Text style={styles.title}>可用优惠券</Text>}
          {usable.map(this.usable)}
          {unusable.length > 0 && <Text style={styles.title}>不可用优惠券</Text>}
          {unusable.map((coupon, at) => (
            <FastPushCouponCard key={at} coupon={coupon} obstacles={obstacles(coupon, amount)} />
          ))}
        </ScrollView>
        {usable.length > 0 && (
          <View style={s.ph_16}>
            <Button text="确认使用" onPress={this.use} />
          </View>
        )}
      </SheetModal>
    );
  }
}

/**
 * On a screen 600 high the sheet takes 510; from about 683 on it stays at 580.
 */
const styles = StyleSheet.create({
  sheet: {height: Math.min(580, s.SCREEN_HEIGHT * 0.85)},
  title: {...s.fs_14, ...s.fw_m, ...s.c_3, marginTop: 4},
});
