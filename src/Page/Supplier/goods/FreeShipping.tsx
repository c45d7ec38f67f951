/*
 * Edits the free shipping switch and its number of pieces, which live with the owner in `value`.
 * With `isInline` each step is told at once. Otherwise switching on opens a dialog, the number is
 * held as a draft in `state.count`, and `confirm` tells both fields together.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {FormCard, FormRow, SwitchRow} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {Stepper} from '../../../Component/Stepper';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {HcGoodsSpu} from './records';

type Value = Pick<HcGoodsSpu, 'is_exempt' | 'exempt_nums'>;
interface Props {
  value: Value;
  onChange: (value: Value) => void;
  /** The number is set in the row itself; else a dialog asks for it, so that each change is whole. */
  isInline?: boolean;
}
const NOTE = '开启包邮后，设置包邮的商品数量，用户下单该商品满包邮数量后免运费。';

/** From how many pieces on goods ship free of charge. */
export class FreeShipping extends Living<Props, {count: number}> {
  state = {count: 1};
  private modal = createRef<CommonAlertModal>();

  private askCount = () => {
    // The draft starts from the stored number as a whole number of at least 1: "5.7" gives 5,
    // while 0, a negative or a missing value gives 1.
    this.setState({count: Math.max(1, Math.floor(Number(this.props.value.exempt_nums)) || 1)});
    this.modal.current?._show();
  };
  /** Tells these two fields alone, for `value` may be the whole goods item, whose prices and stocks have moved on. */
  private change = (part: Value) => {
    const {is_exempt, exempt_nums} = this.props.value;
    // `part` comes last so that it wins over the current fields.
    this.props.onChange({is_exempt, exempt_nums, ...part});
  };
  private turn = (on: boolean) => {
    // Nothing is told yet: the switch is drawn from `value`, which stays off if the dialog is
    // dismissed. Switching off, or inline use, changes the flag and keeps the number.
    if (on && !this.props.isInline) this.askCount();
    else this.change({is_exempt: Number(on)});
  };
  /**
   * Sets the flag too, since the dialog also serves to switch on; opened from the edit button, it
   * is on already.
   */
  private confirm = () => this.change({is_exempt: 1, exempt_nums: Math.max(1, this.state.count)});

  render() {
    const {value, isInline} = this.props;
    const on = isOn(value.is_exempt);
    // A missing number shows as 0 here; the minimum of 1 belongs to the dialog.
    const count = Number(value.exempt_nums) || 0;
    return (
      <>
        <FormCard title="包邮设置">
          <SwitchRow label="包邮" on={on} onChange={this.turn} tip={NOTE} />
          {on && (
            <FormRow
              label="设置数量："
              field="exempt"
              right={
                !isInline && (
                  <Touch onPress={this.askCount} style={[s.center, s.minH, {width: 44}]}>
                    <Text style={[s.fs_14, {color: s.colorLink}]}>编辑</Text>
                  </Touch>
                )
              }
            >
              {isInline ? (
                <Stepper label="包邮数量" value={count} onChange={exempt_nums => this.change({exempt_nums})} />
              ) : (
                <Text style={[s.fs_15, s.c_3]}>{count}</Text>
              )}
            </FormRow>
          )}
        </FormCard>
        {!isInline && (
          <CommonAlertModal ref={this.modal} isHiddenTitle okCallback={this.confirm}>
            <View style={[s.aCenter, s.gap_12]}>
              <Text style={[s.fs_16, s.fw_m, s.c_3]}>包邮门槛数量</Text>
              <Stepper label="包邮门槛数量" value={this.state.count} onChange={count => this.setState({count})} />
              <Text style={[s.fs_13, s.c_9, s.ta_c]}>用户购买该商品达到此数量时即可免运费</Text>
            </View>
          </CommonAlertModal>
        )}
      </>
    );
  }
}
