import {createRef} from 'react';
import {BottomClose} from '../../Component/CommonAlertModal';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {HcscCouponCard, type HcscNewUserCoupon} from './HcscCouponCard';

/** Offers a new member of the mall a coupon, above the screen at hand. */
export class HcscCouponModal extends Living<{onClosed?: () => void}, {coupon: HcscNewUserCoupon}> {
  state = {coupon: {}};
  private frame = createRef<ModalCard>();
  private onUse?: () => void;

  /** `onUse` runs when the member has claimed the coupon and wants to use it. */
  _show = (coupon: HcscNewUserCoupon, onUse?: () => void): void => {
    this.onUse = onUse;
    this.setState({coupon});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} onClosed={this.props.onClosed} below={<BottomClose onPress={this._hide} />}>
        <HcscCouponCard coupon={this.state.coupon} use={() => this.frame.current?.hide(() => this.onUse?.())} />
      </ModalCard>
    );
  }
}
