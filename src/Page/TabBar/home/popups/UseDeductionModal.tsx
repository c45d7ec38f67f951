/*
 * Offers the shop its unused credit and leads to the mall. It keeps no state: the amount travels
 * as content into the alert's _show, and onClosed tells HomePopups when the screen is free.
 */
import {Component, createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {imageUrl} from '../../../../host/images';
import * as s from '../../../../style';
import {hc_pagesFlowerFarmerIndex, PushToHCSC} from '../../../../webProjects';

/** Reminds the shop of the credit it can spend on flower material. */
export class UseDeductionModal extends Component<{onClosed?: () => void}> {
  private alert = createRef<CommonAlertModal>();

  /**
   * The amount is printed as given, without rounding or a check; HomePopups has already made sure
   * that it is above zero and turned it into a string.
   */
  _show = (amount: string) =>
    this.alert.current?._show(
      <Text>
        您有<Text style={[s.c_t, s.fw_b, {fontSize: 20}]}> {amount} </Text>元花材抵扣金可用，{'\n'}
        购买花材时可直接抵扣。
      </Text>,
    );

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="花材抵扣金待使用"
        topImageUrl={imageUrl('zq_home/ZqHome_Coupon.png')}
        topImageStyle={{width: 72, height: 72}}
        okText="去使用"
        cancelText="以后再说"
        showLimit
        tabIndex={0}
        okCallback={() => void PushToHCSC({goPath: `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=1`})}
        closeCallBack={this.props.onClosed}
      />
    );
  }
}
