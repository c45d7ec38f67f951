/*
 * Edits one sending address or makes a new one; a non-empty `id` in the params decides which. The
 * params seed the state once, the fields and the map picker then change it, and `send` turns it
 * into the `send_*` names of the request. What the user reads as the place (`area`) and what is
 * stored about it (`addressInfo`) are separate values, so the picker's callback sets both in one
 * step. Saving and deleting both go through `write` and end in `finish`.
 */
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ContactCard, FormCard, FormPage, SwitchRow} from '../../../Component/forms';
import {PushToPage} from '../../../navigation';
import {added} from '../../../services/proof';
import {type PlaceChoice, startOf, withPosition} from './place';

export interface SenderAddressEditParams {
  /** Empty for a new one. */
  id?: string;
  name?: string;
  tel?: string;
  area?: string;
  address?: string;
  isDefault?: boolean;
  addressInfo?: PlaceChoice;
  /** 0: its place on the map is missing. */
  isFull?: number;
  callback?: () => void;
}
interface State {
  name: string;
  tel: string;
  /** Name of the place. */
  area: string;
  /** Building, floor, door. */
  address: string;
  isDefault: boolean;
  addressInfo: PlaceChoice;
  isFull: number;
}

/** One address that the shop sends from. */
export default class SenderAddressEditPage extends FormPage<SenderAddressEditParams, State> {
  /**
   * A missing id becomes '', which `title`, `foot` and `send` all take to mean a new address. It
   * must stand above `title`, because field initialisers run in the order they are written.
   */
  private id = String(this.params.id ?? '');
  state: State = {
    name: this.params.name ?? '',
    tel: this.params.tel ?? '',
    area: this.params.area ?? '',
    address: this.params.address ?? '',
    isDefault: this.params.isDefault ?? false,
    addressInfo: this.given('addressInfo') ?? {},
    isFull: Number(this.params.isFull ?? 1),
  };
  protected title = this.id ? '编辑发货地址' : '新增发货地址';

  private choosePlace = () =>
    PushToPage('LocationAddressNewPage', {
      address: startOf(this.state.addressInfo),
      keywords: this.state.area,
      isToLocation: !this.state.area,
      callback: place => {
        // `send` reads `latitude` and `longitude` at the top of `addressInfo`. A picked {name:
        // 'A', location: {latitude: '30.1', longitude: '120.2'}} therefore gets both copied up
        // before it is stored.
        const addressInfo = withPosition(place);
        // A fresh choice replaces the whole old place, so no ids of the former city stay behind,
        // and `isFull: 1` takes the tip away.
        this.setState({addressInfo, area: addressInfo.name ?? '', isFull: 1});
      },
    });

  protected send = () => {
    const {name, tel, area, address, isDefault, addressInfo} = this.state;
    const fine = this.checks([
      [name, '请填写姓名', 'name'],
      [tel, '请填写电话', 'phone'],
      [area, '请选择所在地区', 'place'],
      [address, '请填写详细地址', 'door'],
    ]);
    if (!fine) return;
    const {id} = this;
    // Spreading '' adds no key, so a new address is sent without any `id`.
    const params = {
      ...(id && {id}),
      send_name: name,
      send_phone: tel,
      send_province_id: addressInfo.province_id,
      send_province_name: addressInfo.province,
      send_city_id: addressInfo.city_id,
      send_city_name: addressInfo.city,
      send_area_id: addressInfo.area_id,
      send_area_name: addressInfo.area,
      send_lat: addressInfo.latitude,
      send_lng: addressInfo.longitude,
      send_area_info: addressInfo.name,
      send_address: address,
      scope: '鲜花',
      is_default: isDefault === true ? '1' : '0',
    };
    // An edit sends its params alone. A new address has no id to be known by, so `added` also gets
    // the way to find it in the list: the row with the same phone and the same door text.
    return this.write({
      path: id ? 'userarea/edit' : 'userarea/add',
      ...(id
        ? {params}
        : added(params, {
            list: () => ask('userarea/index'),
            rows: addresses => addresses,
            id: row => row.id,
            is: row => String(row.send_phone) === tel && row.send_address === address,
          })),
      cover: '加载中...',
      fails: id ? '编辑失败' : '添加失败',
      done: () => this.finish({message: id ? '编辑成功' : '添加成功', tells: 'late'}),
    });
  };
  private remove = () =>
    this.write({
      path: 'userarea/del',
      params: {id: this.id},
      question: '确定删除该发货地址吗？',
      cover: '加载中...',
      fails: '删除失败',
      done: () => this.finish({message: '删除成功'}),
    });

  protected foot() {
    const save = {name: '保存', callback: () => void this.send()};
    // Deleting is offered only where there is an id, so `remove` is not reached with an empty one.
    return <BottomActionBar data={this.id ? [{name: '删除', callback: () => void this.remove()}, save] : [save]} />;
  }

  protected fields() {
    const {name, tel, area, address, isDefault, isFull} = this.state;
    return (
      <>
        <ContactCard
          who="sender"
          name={name}
          phone={tel}
          place={area}
          tip={isFull ? undefined : '地图上还没有这个地址的位置，请重新选择'}
          door={address}
          onName={this.set('name')}
          onPhone={this.set('tel')}
          onPlace={this.choosePlace}
          onDoor={this.set('address')}
        />
        <FormCard>
          <SwitchRow label="设为默认发货地址" on={isDefault} onChange={this.set('isDefault')} />
        </FormCard>
      </>
    );
  }
}
