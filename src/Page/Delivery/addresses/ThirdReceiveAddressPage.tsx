/*
 * Collects the receiver's name, phone, place and door for a delivery and hands them back to the
 * opener. Nothing is sent to the server here: `send` checks the state and gives it away whole,
 * with those fields of `userInfo` that the form does not show.
 */
import {ContactCard, FormPage} from '../../../Component/forms';
import {joinArea, spokenArea} from '../../../model/area';
import {placeLine} from '../../../model/place';
import {PushToPage} from '../../../navigation';
import type {DeliveryAddress} from '../records';
import {startOf} from './place';

export interface ThirdReceiveAddressParams {
  /** The receiver so far. */
  userInfo?: DeliveryAddress;
  callback?: (address: DeliveryAddress) => void;
}

/** Who receives the flowers that a courier brings, and where. */
export default class ThirdReceiveAddressPage extends FormPage<ThirdReceiveAddressParams, DeliveryAddress> {
  /**
   * A copy, so typing does not change the opener's object; without `userInfo` the form starts
   * empty.
   */
  state: DeliveryAddress = {...this.given('userInfo')};
  protected title = '收货地址';
  protected button = '确定';

  private choosePlace = () => {
    const {lat, lng} = this.state;
    // The receiver's position is kept as `lat` and `lng`, but `startOf` reads `latitude` and
    // `longitude`, hence the renaming.
    PushToPage('LocationAddressNewPage', {
      address: startOf({...this.state, latitude: lat, longitude: lng}),
      callback: place => {
        const {province, city, area, province_id, city_id, area_id, location} = place;
        this.setState({
          province,
          city,
          area,
          province_id,
          city_id,
          area_id,
          address_detail: joinArea(spokenArea(province, city, area), placeLine(place)),
          lat: location.latitude,
          lng: location.longitude,
        });
      },
    });
  };

  protected send = () => {
    const {name, mobile, address_detail, lat, lng} = this.state;
    // A place counts only with its text and both coordinates, so an address whose text is visible
    // can still be refused until it is picked on the map.
    const fine = this.checks([
      [name?.trim(), '请完善收货人姓名', 'name'],
      [mobile, '请完善收货人联系电话', 'phone'],
      [address_detail && lat && lng, '请选择收货地址', 'place'],
    ]);
    if (fine) this.finish({give: [this.state]});
  };

  protected fields() {
    const {name, mobile, address_detail, detail} = this.state;
    return (
      <ContactCard
        who="receiver"
        name={name}
        phone={mobile}
        place={address_detail}
        door={detail}
        onName={this.set('name')}
        onPhone={this.set('mobile')}
        onPlace={this.choosePlace}
        onDoor={this.set('detail')}
      />
    );
  }
}
