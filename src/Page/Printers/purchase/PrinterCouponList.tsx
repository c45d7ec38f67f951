/*
 * Lists the coupons offered for a total and lets at most one be chosen. The choice lives with the
 * parent: a tap is reported through onCouponSelect and comes back as the `coupon` prop. A new
 * price loads a new list, and a chosen coupon missing from it is reported as dropped.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PrinterCoupon} from '../records';

interface Props {
  /** Of all the goods, in yuan. */
  price: number;
  /** What was reported last. */
  coupon?: PrinterCoupon;
  /** Runs when a coupon was chosen or dropped. */
  onCouponSelect: (coupon: PrinterCoupon) => void;
}

/** The coupons that can pay a part of the goods. */
export class PrinterCouponList extends Living<Props, {coupons?: PrinterCoupon[]}> {
  /**
   * Undefined until a first answer, which differs from an empty list: only a loaded list may drop
   * a coupon.
   */
  state: {coupons?: PrinterCoupon[]} = {};

  componentDidMount() {
    void this._getData(this.props.price);
  }
  componentDidUpdate({price}: Props) {
    const {coupon} = this.props;
    const {coupons} = this.state;
    // With coupon 7 chosen and a new list of 5 and 6, this reports 7 with is_selected false. The
    // parent passes that back, the test then fails, and the updates come to rest.
    if (coupon?.is_selected && coupons && !coupons.some(this.isSame(coupon))) this.report(coupon, false);
    // Another colour may cost less than a coupon asks for, which the server knows.
    if (price !== this.props.price) void this._getData(this.props.price);
  }

  _getData = async (price: number): Promise<void> => {
    const {ok, data} = await this.latest('coupons', ask('kabaw_printer_list', {price}));
    // A failed request keeps the list already shown.
    if (ok) this.setState({coupons: recordsIn(data?.list)});
  };

  private isSame =
    (coupon: PrinterCoupon) =>
    ({member_kabaw_id}: PrinterCoupon) =>
      String(member_kabaw_id) === String(coupon.member_kabaw_id);
  private report = (coupon: PrinterCoupon, is_selected: boolean) => this.props.onCouponSelect({...coupon, is_selected});

  render() {
    const {coupon: last} = this.props;
    const {coupons = []} = this.state;
    if (!coupons.length) return null;
    return (
      <View style={s.pv_8}>
        <Text style={[s.fs_14, s.c_3]}>优惠券：</Text>
        {coupons.map(coupon => {
          const on = !!last?.is_selected && this.isSame(last)(coupon);
          return (
            <Touch
              key={coupon.member_kabaw_id}
              role="radio"
              quick
              selected={on}
              onPress={() => this.report(coupon, !on)}
              style={[s.flexRow, s.aCenter, s.gap_8, s.minH]}
            >
              <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_t]}>￥{Number(coupon.price)}</Text>
              <RadioMark on={on} />
            </Touch>
          );
        })}
      </View>
    );
  }
}
