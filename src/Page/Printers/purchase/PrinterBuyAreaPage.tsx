/*
 * Edits who receives the printers and where, as a form of name, phone and address. `start` fills
 * it from the earlier entry or from the shop, `choosePlace` replaces the place through the map
 * page, and `send` hands the checked result to the opener through `editBlock`.
 */
import {ContactCard, FormPage} from '../../../Component/forms';
import {isReceiverPhone} from '../../../model/address';
import {splitArea} from '../../../model/area';
import {placeLine} from '../../../model/place';
import {PushToPage} from '../../../navigation';
import type {PrinterConsignee} from '../records';
import type {PrintersRoutes} from '../routes';

type Address = NonNullable<PrinterConsignee['selectAddress']>;
interface State {
  name: string;
  phone: string;
  address: Address;
}
/** A municipality is its own province. */
const named = (province = '', city = '', area = '') => ({province, city: city === province ? '' : city, area});

/** Who receives the printers, and where; the shop to begin with. */
export default class PrinterBuyAreaPage extends FormPage<PrintersRoutes['PrinterBuyAreaPage'], State> {
  state: State = this.start();
  protected title = '收货信息';
  protected button = '确定';

  /**
   * An earlier entry with an address wins as a whole; the shop's data are not mixed into it.
   * Otherwise the shop's area is split and its street becomes the place's name.
   */
  private start(): State {
    const {userName = '', userPhone = '', selectAddress} = this.given('userData') ?? {};
    if (selectAddress) return {name: userName, phone: userPhone, address: selectAddress};
    const {store_name = '', store_mobile = '', area_info, store_address = ''} = this.given('storeInfo') ?? {};
    return {name: store_name, phone: store_mobile, address: {...named(...splitArea(area_info)), name: store_address}};
  }

  private choosePlace = () => {
    // Undoes what `named` did for the map page: with the same name for province and city, `named`
    // empties the city, and here the province fills it again.
    const {province, city, area, name} = this.state.address;
    PushToPage('LocationAddressNewPage', {
      address: {province, city: city || province, area},
      keywords: name ?? '',
      isToLocation: !name,
      // Only the place is replaced; the door detail typed by the member is kept from the newest
      // state.
      callback: place =>
        this.setState(({address}) => ({
          address: {...named(place.province, place.city, place.area), name: placeLine(place), address: address.address},
        })),
    });
  };

  /**
   * Nothing is handed over or closed until all three checks pass. A name of blanks fails, as it is
   * trimmed first.
   */
  protected send = () => {
    const {name, phone, address} = this.state;
    const fine = this.checks([
      [name.trim(), '请填写收货人姓名', 'name'],
      [isReceiverPhone(phone), '请填写正确的收货人电话', 'phone'],
      [address.name, '请选择收货地址', 'place'],
    ]);
    if (!fine) return;
    this.call('editBlock', {userName: name.trim(), userPhone: phone, selectAddress: address});
    this.close();
  };

  /**
   * The parts are joined without separators; an emptied city adds nothing, so a municipality is
   * not named twice.
   */
  protected fields() {
    const {name, phone, address} = this.state;
    return (
      <ContactCard
        who="receiver"
        name={name}
        phone={phone}
        place={[address.province, address.city, address.area, address.name].join('')}
        door={address.address}
        onName={this.set('name')}
        onPhone={this.set('phone')}
        onPlace={this.choosePlace}
        onDoor={door => this.setState({address: {...address, address: door}})}
      />
    );
  }
}
