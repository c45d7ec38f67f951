import {createRef} from 'react';
import {ask} from '../api/ask';
import {isDialogUp} from '../Component/dialogTurn';
import {EventName_CheckHcscCoupon} from '../host/events';
import {mayOpen, PushToPage} from '../navigation';
import {HcscCouponModal} from '../Page/Supplier';
import {leaveScreen, takeScreen} from '../services/takeScreen';
import {toPage} from '../services/toPage';
import {isIOS} from '../style/sizes';
import {isOn} from '../util';
import {WhileLoggedIn} from './WhileLoggedIn';

/** Offers the mall's coupon to a new member who has just worked with orders. */
export class MallCoupon extends WhileLoggedIn {
  private modal = createRef<HcscCouponModal>();

  componentDidMount() {
    this.listen(EventName_CheckHcscCoupon, this._checkHcscCoupon);
  }
  protected begin() {}
  protected end() {
    this.modal.current?._hide();
  }

  _checkHcscCoupon = async (type: string): Promise<void> => {
    // An employee who buys nothing is not asked to.
    if (!mayOpen('HcscCouponPageModal')) return;
    const {data} = await this.latest(
      'coupon',
      ask('order_get_hc_coupon_new_people', {
        type,
      }),
    );
    if (!isOn(data?.is_alert_coupon)) return;
    const coupon = data?.coupon_data ?? {};
    if (isDialogUp() || !(await takeScreen('isHaveModalShow'))) return;
    if (!isIOS()) return this.modal.current?._show(coupon, this.use);
    PushToPage('HcscCouponPageModal', {data: coupon, callback: this.use, isNotSingle: true});
    // The coupon is a screen of its own now, which keeps other pop-ups away.
    leaveScreen('isHaveModalShow');
  };
  private use = () => void toPage({url: 'zinquo://HcTabBarPage?isHcsc=2'});

  render() {
    return <HcscCouponModal ref={this.modal} onClosed={() => leaveScreen('isHaveModalShow')} />;
  }
}
