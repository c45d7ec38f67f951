/*
 * Shows a coupon's value and terms with a single button that first claims it and then uses it. The
 * claim goes to the server through `write`, and the `claim` state decides both what the button
 * says and what a tap does. What using the coupon means is left to the owner, through `use`. The
 * helpers above the class turn the coupon's raw fields into text.
 */
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../Component/Acting';
import {Gradient} from '../../Component/Gradient';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';
import {changeOneDecimal_f, isOn} from '../../util';

/** The coupon that the mall offers a new member. */
export interface HcscNewUserCoupon {
  coupon_id?: string | number;
  /** '1' an amount, else a discount. */
  type?: string | number;
  face_value?: string;
  /** In tenths of 折: 85 is 8.5折. */
  discount?: string | number;
  /**
   * Missing or 0 reads as "无门槛", 100 as "满100可用".
   */
  threshold?: string | number;
  /** 1: between two dates; else so many days from claiming. */
  effective_time_type?: number | string;
  effective_time_start?: string;
  effective_time_end?: string;
  effective_days?: string | number;
}

/**
 * Gives the number without its unit and drops decimals that are all zero: an amount of "20.00"
 * reads "20", while "12.50" stays as it is. An amount without `face_value` reads "0". A discount
 * is divided by ten first, so 80 reads "8".
 */
function couponValue({type, face_value, discount}: HcscNewUserCoupon): string {
  const isAmount = isOn(type);
  const value = isAmount ? face_value || '0.00' : changeOneDecimal_f(Number(discount) / 10);
  // A value without a point gets "00" as decimals and so takes the whole-number path. There, text
  // that is no number ends as 0.
  const [whole, decimals = '00'] = String(value).split('.');
  return Number(decimals) > 0 ? String(value) : String(Number(whole) || 0);
}
/**
 * Missing dates leave their side of the dash empty; missing days read as 0.
 */
const validity = ({
  effective_time_type,
  effective_time_start = '',
  effective_time_end = '',
  effective_days,
}: HcscNewUserCoupon) =>
  effective_time_type === 1
    ? `使用日期：${effective_time_start}-${effective_time_end}`
    : `领取后${effective_days || '0'}天内有效`;

/**
 * Runs from 'open' through 'claiming' to 'claimed'; a claim that does not succeed goes back to
 * 'open', so it can be tried again.
 */
type Claim = 'open' | 'claiming' | 'claimed';
interface Props {
  coupon: HcscNewUserCoupon;
  /** Runs when the member wants to use the claimed coupon. */
  use: () => void;
}

/** The new member's coupon with its claim; a modal and a screen show it. */
export class HcscCouponCard extends Acting<Props, {claim: Claim}> {
  state = {claim: 'open' as Claim};

  /**
   * Serves the button in all three states: a claimed coupon is used, a tap during a claim is
   * dropped so that no second request goes out, and otherwise the claim starts.
   */
  private claim = async () => {
    if (this.state.claim === 'claimed') return this.props.use();
    if (this.state.claim === 'claiming') return;
    this.setState({claim: 'claiming'});
    const {coupon_id = ''} = this.props.coupon;
    await this.write({
      path: 'hc_SupplierCoupon_pickSupplierCoupon',
      params: {coupon_id},
      fails: '领取失败',
      // The only way to 'claimed'; from here on a tap runs `use`.
      done: () => this.setState({claim: 'claimed'}),
    });
    // Frees the button when `done` has not run. The updater looks at the latest state, so a
    // 'claimed' set just before is kept and only 'claiming' falls back to 'open'.
    this.setState(({claim}) => ({claim: claim === 'claiming' ? 'open' : claim}));
  };

  /**
   * The unit follows the same `isOn` test as `couponValue`, so number and unit agree; change both
   * together.
   */
  render() {
    const {coupon} = this.props;
    const {claim} = this.state;
    return (
      <Gradient colors={['#2DB36B', s.colorHcTheme]} angle={160} style={styles.card}>
        <Text accessibilityRole="header" style={[s.ta_c, s.c_w, s.fw_b, {fontSize: 20}]}>
          新人专享券
        </Text>
        <View style={styles.coupon}>
          <View style={styles.value}>
            <Text style={styles.number}>
              {couponValue(coupon)}
              <Text style={s.fs_16}>{isOn(coupon.type) ? '元' : '折'}</Text>
            </Text>
          </View>
          <View style={styles.terms}>
            <Text style={[s.fs_16, s.fw_m]}>
              {Number(coupon.threshold) > 0 ? `满${coupon.threshold}可用` : '无门槛'}
            </Text>
            <Text style={[s.fs_12, s.c_6]}>{validity(coupon)}</Text>
          </View>
        </View>
        <Touch onPress={this.claim} style={[s.flexRow, s.aCenter, s.center, s.gap_8, styles.button]}>
          {claim === 'claiming' && <ActivityIndicator size="small" color={s.colorHcTheme} />}
          <Text style={[s.fs_16, s.fw_m, {color: s.colorHcTheme}]}>
            {{open: '立即领取>>', claiming: '领取中', claimed: '领取成功，去使用>'}[claim]}
          </Text>
        </Touch>
      </Gradient>
    );
  }
}

const styles = StyleSheet.create({
  card: {padding: 20, gap: 16},
  // In large letters the terms stand below the value.
  coupon: {
    ...s.flexRow,
    ...s.flexWrap,
    ...s.aCenter,
    rowGap: 8,
    backgroundColor: s.colorW,
    borderRadius: 12,
    padding: 16,
  },
  value: {
    ...s.center,
    minWidth: 96,
    paddingRight: 12,
    marginRight: 12,
    borderRightWidth: 1,
    borderRightColor: '#E3EEE7',
    borderStyle: 'dashed',
  },
  terms: {...s.flex1, minWidth: 96, gap: 8},
  number: {fontSize: 36, fontWeight: '700', color: s.colorHcTheme},
  button: {height: 46, borderRadius: 23, backgroundColor: '#F4FFF8'},
});
