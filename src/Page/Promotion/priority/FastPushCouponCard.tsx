/*
 * Lays out one coupon as a ticket: its worth at the left, name and dates in the middle, and
 * whatever the caller passes as children at the right. Handing over obstacles turns the same card
 * into its grey form with the reasons below. The card keeps no state and handles no taps itself.
 */
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {changeTwoDecimal_f, isOn} from '../../../util';
import type {FastPushCoupon} from './records';

interface Props {
  /**
   * The price goes through Number once it is formatted, so zeros at the end vanish: '20.00' reads
   * 20 and '7.50' reads 7.5.
   */
  coupon: FastPushCoupon;
  /** Why this purchase cannot use it; the card is grey then. */
  obstacles?: string[];
  /** At the right: what can be done with it. */
  children?: ReactNode;
}

/** A coupon with what it is worth, torn off at the dots. */
export const FastPushCouponCard = ({coupon, obstacles, children}: Props) => {
  // What counts is whether a list was given, not its length: even an empty one makes the card grey
  // and brings up the heading for the reasons. Leave the prop out for a coupon that can be used.
  const colour = obstacles ? s.color9 : s.colorTheme;
  // The reasons serve as keys, so each may occur just once in a list. The stamp for an expired
  // coupon also needs obstacles; without them the flag alone shows nothing.
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, {minHeight: 84}]}>
        <View style={[s.center, s.gap_4, {width: 108}]}>
          <Text style={[s.fs_14, s.fw_m, {color: colour}]}>
            ¥<Text style={styles.value}>{Number(changeTwoDecimal_f(coupon.price))}</Text>
          </Text>
          <Text style={[s.fs_11, {color: colour}]}>红包卡券</Text>
        </View>
        <View style={styles.seam}>
          <View style={[styles.notch, {top: -7}]} />
          <View style={[styles.notch, {bottom: -7}]} />
        </View>
        <View style={[s.flex1, s.jCenter, s.gap_4, styles.about]}>
          <Text numberOfLines={1} style={[s.fs_14, obstacles ? s.c_9 : s.c_3]}>
            {coupon.name}（{coupon.use_text}）
          </Text>
          <Text style={[s.fs_11, s.c_6]}>
            {coupon.start_time}至{coupon.end_time}
          </Text>
        </View>
        {children && <View style={[s.center, styles.action]}>{children}</View>}
      </View>
      {obstacles && (
        <View style={styles.reasons}>
          <Text style={[s.fs_12, s.c_6]}>本单不可用原因：</Text>
          {obstacles.map(reason => (
            <Text key={reason} style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              {reason}
            </Text>
          ))}
        </View>
      )}
      {obstacles && isOn(coupon.is_expire) && (
        <Image alt="已过期" source={{uri: imageUrl('coupon_expired.png')}} style={styles.stamp} />
      )}
    </View>
  );
};

/**
 * The notches are circles of 14 that are moved out by 7 at the top and bottom, and the card's
 * hidden overflow cuts them into half circles. The seam has no width of its own, only a dashed
 * border.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, overflow: 'hidden', borderWidth: 1, borderColor: '#F3E4E0'},
  value: {fontSize: 26, lineHeight: 32, fontWeight: '700'},
  seam: {width: 0, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: '#E5D5D0'},
  notch: {
    position: 'absolute',
    left: -8,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: '#F3E4E0',
    backgroundColor: s.colorW,
  },
  about: {paddingHorizontal: 12, minWidth: 0},
  action: {paddingRight: 12},
  reasons: {
    marginHorizontal: 12,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#E5E5E5',
  },
  stamp: {position: 'absolute', right: 8, top: 4, width: 56, height: 56, opacity: 0.8},
});
