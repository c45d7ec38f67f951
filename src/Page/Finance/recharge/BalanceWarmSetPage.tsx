/*
 * Edits the switch and the amount of the low balance reminder. `load` supplies the settings for
 * the record of the base page, the two rows change that record, and `_saveSettings` reads it back,
 * checks it and sends it. Until then an edit stays in the record.
 */
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormCard, SwitchRow, TextRow} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {isOn} from '../../../util';
import type {BalanceAlert} from '../api';
import type {FinanceRoutes} from '../routes';

const USUAL = '1000';

/** Whether the shop is told of a low balance, and from which amount on. */
export default class BalanceWarmSetPage extends RecordPage<FinanceRoutes['BalanceWarmSetPage'], BalanceAlert> {
  protected title = '余额不足提醒设置';

  protected async load() {
    const answer = await ask('member_get_balance_alert');
    if (!answer.ok) return answer;
    // An absent or empty amount is filled with 1000 so that the field does not start blank. The
    // text "0" is truthy and stays as it is.
    return {...answer, data: {...answer.data, balance_alert_amount: answer.data?.balance_alert_amount || USUAL}};
  }

  private _toggleSwitch = (on: boolean) => this.record.edit({balance_alert_enable: on ? '1' : '0'});
  private _onAmountChange = (balance_alert_amount: string) => this.record.edit({balance_alert_amount});

  _saveSettings = () => {
    const {balance_alert_enable, balance_alert_amount = ''} = this.record.value ?? {};
    const isEnabled = isOn(balance_alert_enable);
    const amount = String(balance_alert_amount);
    // The amount counts only while the switch is on: "", "0" and "abc" are then refused, as
    // `Number` gives 0, 0 and NaN. With the switch off an empty amount passes, and 1000 is sent in
    // its place.
    if (!this.canSave() || !this.checks([[!isEnabled || Number(amount) > 0, '请输入预警金额', 'amount']])) return;
    void this.write({
      path: 'member_set_balance_alert',
      params: {is_enable: isEnabled ? 1 : 0, alert_amount: amount || USUAL},
      fails: '设置失败',
      done: () => {
        this.record.saved();
        this.finish({message: '设置成功', seconds: 0});
      },
    });
  };

  protected draw({balance_alert_enable, balance_alert_amount}: BalanceAlert) {
    return (
      <FormCard>
        <SwitchRow label="余额不足提醒" on={isOn(balance_alert_enable)} onChange={this._toggleSwitch} />
        <TextRow
          label="预警金额（元）："
          labelWidth={128}
          field="amount"
          kind="number"
          placeholder="请输入金额"
          maxLength={12}
          textAlign="right"
          value={balance_alert_amount}
          onChange={this._onAmountChange}
          tip="只有当Zinquo余额低于预警金额后，才会触发余额不足提醒"
        />
      </FormCard>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{callback: this._saveSettings}]} />;
  }
}
