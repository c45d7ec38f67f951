/*
 * Shows one coupon in two cards of labelled facts and, when opened for editing, a foot in which
 * its number can be changed. The coupon comes from `load` and is handed to `draw` and `foot`,
 * while the state holds no more than the number being typed. `save` checks that number, writes it
 * and closes the page, handing the new total back. Two of the facts open the list of records
 * behind them.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {FactLink} from '../../../../Component/Fact';
import {FormCard, FormRow, NumberBox} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {type HcsCouponDetail, isIssued, isSpecified} from '../records';
import type {CouponsRoutes} from '../routes';
import {HcSCouponRecordModal} from './HcSCouponRecordModal';
import {baseItems, infoText, sendItems} from './infoItems';

interface State {
  /** How many there are to be, as typed; undefined until then. */
  count?: string;
}

/** One coupon with who has claimed and used it; `mark` 'edit' changes how many there are. */
export default class HcSCouponDetailPage extends RecordPage<
  CouponsRoutes['HcSCouponDetailPage'],
  HcsCouponDetail,
  State
> {
  state: State = {};
  /**
   * Has to stand above `title`, which reads it: fields are filled from top to bottom.
   */
  private isEdit = this.params.mark === 'edit';
  protected title = this.isEdit ? '优惠券修改' : '优惠券详情';
  private coupon_id = String(this.params.coupon_id ?? '');
  protected load = () => ask('hcs_coupon_getCouponDetail', {coupon_id: this.coupon_id});
  private receiveUseHistoryModal = createRef<HcSCouponRecordModal>();

  /**
   * Sends the number under the field that fits the coupon: so many for each chosen member, or so
   * many in all.
   */
  private save = (coupon: HcsCouponDetail) => {
    const isForSome = isSpecified(coupon);
    const field = isForSome ? 'send_one_number' : 'send_number';
    // Untouched, the box stands for the coupon's present number. An emptied box is '' and not
    // undefined, so it isn't filled in again and fails the next check as 0.
    const {count = String(coupon[field] ?? '')} = this.state;
    // Written as "not above 0" so that NaN is refused too.
    if (!(Number(count) > 0)) return toast(isForSome ? '请输入每人发放张数' : '请输入发放总数量');
    // How many members were chosen follows from the old numbers: 4 in all at 2 each are 2 members,
    // so 3 each make a new total of 6. Other coupons are counted in total already, hence 1.
    const members = isForSome ? Number(coupon.send_number) / Number(coupon.send_one_number) : 1;
    void this.write({
      path: 'hcs_coupon_editCoupon',
      params: {coupon_id: this.coupon_id, [field]: count},
      fails: '修改失败',
      done: () =>
        this.finish({
          message: '修改成功',
          give: [{coupon_id: this.coupon_id, send_number: Number(count) * members}],
        }),
    });
  };

  /**
   * The facts and their order come from `baseItems` and `sendItems`; the keys of the two counts
   * double as the kind of records to show.
   */
  protected draw(coupon: HcsCouponDetail) {
    return (
      <>
        {[baseItems(coupon), sendItems(coupon)].map((items, at) => (
          <FormCard key={at}>
            {items.map(({label, key, valueColor}) => (
              <FormRow
                key={key}
                label={label}
                labelWidth={96}
                right={
                  (key === 'human_nums' || key === 'used_coupons') && (
                    <FactLink text="查看明细" onPress={() => this.receiveUseHistoryModal.current?._show(key)} />
                  )
                }
              >
                <Text style={[s.fs_14, {color: valueColor, lineHeight: 20}]}>{infoText(coupon, key)}</Text>
              </FormRow>
            ))}
          </FormCard>
        ))}
        <HcSCouponRecordModal ref={this.receiveUseHistoryModal} couponId={this.coupon_id} />
      </>
    );
  }

  /**
   * There is nothing to change when just looking, nor once a coupon for chosen members has been
   * given out. Other coupons keep the foot even after that.
   */
  protected foot(coupon: HcsCouponDetail) {
    const isForSome = isSpecified(coupon);
    if (!this.isEdit || (isForSome && isIssued(coupon))) return null;
    const label = isForSome ? '每人发放数' : '发放总数量';
    // Falls back the same way as `save`, so the box shows what would be sent.
    const {count = String((isForSome ? coupon.send_one_number : coupon.send_number) ?? '')} = this.state;
    return (
      <View style={s.foot}>
        <Text style={[s.fs_14, s.c_3]}>{label}</Text>
        <NumberBox
          kind="positiveInteger"
          label={label}
          maxLength={6}
          unit="张"
          value={count}
          onChange={count => this.setState({count})}
          style={s.flex1}
        />
        <Button text="确认修改" onPress={() => this.save(coupon)} />
      </View>
    );
  }
}
