/*
 * A form for one courier that serves both adding and editing, told apart by whether the entry has
 * an `id`. The page's state is the courier itself, so the rows write straight to its fields and
 * `send` passes it on once the checks hold.
 */
import {ask} from '../../../../api/ask';
import {FormCard, FormPage, TextRow} from '../../../../Component/forms';
import {added} from '../../../../services/proof';
import type {HcsCourier} from '../records';
import type {SettingsRoutes} from '../routes';

/** Somebody who brings the goods: name and phone. */
export default class HcSDeliveryPeopleEditPage extends FormPage<
  SettingsRoutes['HcSDeliveryPeopleEditPage'],
  HcsCourier
> {
  /**
   * A copy, so typing does not alter the entry of the list that opened the page; without an `item`
   * it starts empty. It must stand before `title`, which reads it.
   */
  state: HcsCourier = {...this.given('item')};
  protected title = this.state.id ? '编辑配送员' : '添加配送员';
  protected button = '保存';

  protected fields() {
    const {courier_name, courier_mobile} = this.state;
    return (
      <FormCard>
        <TextRow
          label="配送员姓名"
          field="name"
          maxLength={10}
          value={courier_name}
          onChange={this.set('courier_name')}
        />
        <TextRow
          label="配送员电话"
          field="mobile"
          kind="number"
          maxLength={11}
          value={courier_mobile}
          onChange={this.set('courier_mobile')}
        />
      </FormCard>
    );
  }

  protected send() {
    const courier = this.state;
    const {courier_name, courier_mobile = ''} = courier;
    // `maxLength` stops a longer number, so the last check is there for shorter ones.
    const fine = this.checks([
      [courier_name, '请输入配送员姓名', 'name'],
      [courier_mobile, '请输入配送员电话', 'mobile'],
      [String(courier_mobile).length === 11, '请输入正确的电话号码', 'mobile'],
    ]);
    if (!fine) return;
    // An entry with an `id` is sent as it is. A new one has none yet, so `added` is given a way to
    // list up to 200 couriers and to recognise this one by its phone number.
    void this.write({
      path: 'hcs_city_editDeliveryPeople',
      ...(courier.id
        ? {params: courier}
        : added(courier, {
            list: () => ask('hcs_city_getDeliveryPeople', {page: 1, size: 200}),
            rows: ({list}) => list,
            id: ({id}) => id,
            is: row => String(row.courier_mobile) === courier_mobile,
          })),
      fails: '操作失败',
      done: () => this.finish(),
    });
  }
}
