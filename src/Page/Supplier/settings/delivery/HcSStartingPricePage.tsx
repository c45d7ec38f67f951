/*
 * Loads the supplier's delivery config, lets the minimum order amount in it be edited, and writes
 * that one value back. The input edits this.record and save reads it from there.
 */
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {FormCard, FormRow} from '../../../../Component/forms';
import {MoneyInput} from '../../../../Component/MoneyInput';
import {RecordPage} from '../../../../Component/RecordPage';
import type {HcSupplierDeliveryConfig} from '../records';
import type {SettingsRoutes} from '../routes';

/** The least that a purchase in the shop has to come to. */
export default class HcSStartingPricePage extends RecordPage<
  SettingsRoutes['HcSStartingPricePage'],
  Partial<HcSupplierDeliveryConfig>
> {
  protected title = '起发价设置';
  protected load = () => ask('hc_supplier_api_getSupplierDeliveryConfig');

  /**
   * Refuses an empty price but lets 0 through, since String(0) is '0' and not empty; as the tip in
   * the form says, 0 means no limit. The field name 'price' is the one its FormRow carries in
   * draw.
   */
  private save = () => {
    if (!this.canSave()) return;
    const {starting_price = ''} = this.record.value ?? {};
    if (!this.checks([[String(starting_price) !== '', '请输入起发价', 'price']])) return;
    // Uses the same path as the fee page but sends starting_price alone, so the rest of the loaded
    // config is not written back.
    void this.write({
      path: 'hc_supplier_api_editSupplierDeliveryConfig',
      params: {starting_price},
      fails: '操作失败',
      done: () => this.finish({message: '保存成功'}),
    });
  };

  protected draw({starting_price}: Partial<HcSupplierDeliveryConfig>) {
    return (
      <FormCard>
        <FormRow label="起发价" required field="price" tip="买家的花材金额达到起发价后才能下单，0元表示不限制。">
          <MoneyInput
            placeholder="请输入起发价"
            accessibilityLabel="起发价"
            maxLength={8}
            value={starting_price}
            onChangeText={starting_price => this.record.edit({starting_price})}
          />
        </FormRow>
      </FormCard>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{name: '保存', callback: this.save}]} />;
  }
}
