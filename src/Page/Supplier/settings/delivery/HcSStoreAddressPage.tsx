/*
 * Edits the shop's address, which is read out of the answer for the delivery options. The place
 * comes from a separate location page, whose callback writes region, name and coordinates into the
 * record, while the door or floor is typed here. save requires a place, sends ids and coordinates,
 * and closes the page when the write is done.
 */
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, TextRow} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import type {DeliveryOptions} from '../api';
import type {SupplierAddress} from '../records';
import type {SettingsRoutes} from '../routes';

type Address = NonNullable<DeliveryOptions['address_config']>;

/** Where buyers fetch their flowers, and from where they are brought. */
export default class HcSStoreAddressPage extends RecordPage<SettingsRoutes['HcSStoreAddressPage'], Address> {
  protected title = '店铺地址';

  componentDidMount() {
    // The callback is the one the opener passed. From HcSDeliveryOptionsPage it reloads the
    // options there, and may go on to switch pickup on.
    this.atEnd(() => this.call('callback'));
  }
  /**
   * Narrows the answer to its address part, so that the record of this page is the address itself.
   * A shop without an address gets an empty object and thus an empty form; a failed answer is
   * passed on as it is.
   */
  protected load = async () => {
    const answer = await ask('hcs_city_deliveryOption');
    return answer.ok ? {...answer, data: answer.data?.address_config ?? {}} : answer;
  };

  private choosePlace = () => {
    const {name, province, city, area, province_id, city_id, area_id, x_axis, y_axis} = this.record.value ?? {};
    PushToPage('LocationAddressNewPage', {
      address: {province, city, area, province_id, city_id, area_id, x_axis, y_axis},
      keywords: name ?? '',
      isToLocation: !name,
      // Replaces the place as a whole, so that name, region and coordinates stay in step.
      // Longitude goes to x_axis and latitude to y_axis. detail is not among the keys, so a floor
      // typed before is not part of this edit.
      callback: ({name, province, city, area, province_id, city_id, area_id, location}) =>
        this.record.edit({
          ...{name, province, city, area, province_id, city_id, area_id},
          x_axis: location.longitude,
          y_axis: location.latitude,
        }),
    });
  };

  private save = () => {
    if (!this.canSave()) return;
    const {name = '', detail = '', province_id, city_id, area_id, x_axis, y_axis} = this.record.value ?? {};
    if (!this.checks([[name, '请选择店铺地址', 'place']])) return;
    // The region goes out as its three ids; the names of province, city and area serve for display
    // and are left out. detail is optional and is sent as empty text when undefined.
    const sent: Partial<SupplierAddress> = {name, detail, province_id, city_id, area_id, x_axis, y_axis};
    void this.write({
      path: 'hc_supplier_api_editSupplierAddress',
      params: sent,
      fails: '操作失败',
      done: () => {
        this.record.saved();
        toast('保存成功');
        this.close(1);
      },
    });
  };

  /**
   * With 上海市 as province and city and 徐汇区 as area, the set keeps two names and the row reads
   * 上海市徐汇区 followed by the place. Absent parts are filtered out, and without a place name the
   * region is not shown on its own.
   */
  protected draw({name, detail, province, city, area}: Address) {
    // A municipality is named once.
    const names = [...new Set([province, city, area])].filter(Boolean).join('');
    return (
      <FormCard>
        <ChoiceRow
          label="店铺地址"
          required
          field="place"
          value={name && `${names}${name}`}
          lines={3}
          onPress={this.choosePlace}
        />
        <TextRow
          label="详细地址"
          placeholder="输入门牌号/楼层(选填)"
          maxLength={60}
          value={detail}
          onChange={detail => this.record.edit({detail})}
        />
      </FormCard>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{name: '保存', callback: this.save}]} />;
  }
}
