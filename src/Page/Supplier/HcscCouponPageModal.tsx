import {View} from 'react-native';
import {BottomClose} from '../../Component/CommonAlertModal';
import Page from '../../Component/Page';
import * as s from '../../style';
import {HcscCouponCard, type HcscNewUserCoupon} from './HcscCouponCard';

export interface HcscCouponParams {
  data: HcscNewUserCoupon;
  callback: () => void;
}

/** The new member's coupon as a screen, for phones that cannot show a modal over everything. */
export default class HcscCouponPageModal extends Page<HcscCouponParams> {
  private coupon = this.given('data');
  private use = () => this.finish({tells: 'after'});

  componentDidMount() {
    // Opened by a link there is no coupon to show.
    if (!this.coupon) this.close();
  }

  render() {
    if (!this.coupon) return null;
    return (
      <View style={[s.flex1, s.center, {backgroundColor: 'rgba(0,0,0,0.4)'}]}>
        <View style={{width: s.SCREEN_WIDTH - 64, borderRadius: 14, overflow: 'hidden'}}>
          <HcscCouponCard coupon={this.coupon} use={this.use} />
        </View>
        <BottomClose onPress={() => this.close()} />
      </View>
    );
  }
}
