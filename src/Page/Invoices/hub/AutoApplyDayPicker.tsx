/*
 * Lets a member switch the monthly application on or off and choose its day in a sheet. `_show`
 * must be called with the present settings, as it fills the state before the sheet opens; the
 * switch and the wheel change only that state until `save` writes it.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {SwitchRow} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import {Wheel} from '../../../Component/Wheel';
import {store} from '../../../store';
import {getReleaseInvoiceConfig} from '../../../store/zqData';
import * as s from '../../../style';
import type {Row} from '../../../util';

/** Every month has these. */
const days = [...Array(28).keys()].map(at => `每月${at + 1}日`);

/** Turns the monthly application on or off, and sets its day. */
export class AutoApplyDayPicker extends Acting<object, {isOn: boolean; at: number}> {
  /**
   * `at` is a place in `days`, counted from 0, so the day of the month is `at + 1`.
   */
  state = {isOn: false, at: 0};
  private sheet = createRef<SheetModal>();

  _show = ({is_auto_month_invoice, day}: Row): void => {
    // Brings the stored day into 1 to 28 and then turns it into an index: '31' becomes 28 and
    // index 27, while a missing or unreadable day becomes 1 and index 0.
    const at = Math.min(days.length, Math.max(1, Number(day) || 1)) - 1;
    // The picker always opens switched on: a member who opens it while it is off wants to turn it on.
    this.setState({isOn: true, at: Number(is_auto_month_invoice) === 1 ? at : 0});
    this.sheet.current?.show();
  };

  private save = () => {
    // The day is sent even when the switch is off and the wheel is hidden.
    const {isOn, at} = this.state;
    return this.write({
      path: 'invoice_set_auto_month_invoice',
      params: {is_auto_month_invoice: isOn ? '1' : '0', day: String(at + 1)},
      says: '设置成功',
      fails: '设置失败',
      done: () => {
        // Other views read these settings from the store, so it is refreshed after a successful
        // save.
        void store.dispatch(getReleaseInvoiceConfig());
        this.sheet.current?.hide();
      },
    });
  };

  render() {
    const {isOn, at} = this.state;
    return (
      <SheetModal ref={this.sheet} title="自动批量申请开票">
        <View style={s.ph_16}>
          <SwitchRow label="每月自动申请" on={isOn} onChange={isOn => this.setState({isOn})} />
          {isOn && <Wheel items={days} index={at} onChange={at => this.setState({at})} />}
          <Button text="保存" onPress={() => void this.save()} style={s.mt_12} />
        </View>
      </SheetModal>
    );
  }
}
