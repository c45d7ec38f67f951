/*
 * Lets the user set an organisation's address: a point chosen on the map, and a line of text that
 * can be corrected by hand. The form starts from the address it is given, the map fills all fields
 * at once, and confirming hands the result to the opener. Nothing is written to the server here.
 */
import {ChoiceRow, FormCard, FormPage, TextRow} from '../../../../Component/forms';
import {spokenArea} from '../../../../model/area';
import {type ChosenPlace, placeLine} from '../../../../model/place';
import {PushToPage} from '../../../../navigation';
import type {OrgAddress, OrganisationRoutes} from '../routes';

/**
 * Supplies empty strings for fields absent from the given data, so the inputs and the trimming on
 * confirm have text to work with.
 */
const blank: OrgAddress = {
  lat: '',
  lng: '',
  province_id: '',
  city_id: '',
  area_id: '',
  area_info: '',
  address: '',
};

/** Where an organisation is: a place on the map, and its address. */
export default class ZurIvOrgAddressPage extends FormPage<OrganisationRoutes['ZurIvOrgAddressPage'], OrgAddress> {
  /**
   * The edit page passes its whole profile, so state may hold far more than an address. That is
   * why send names the fields it gives back.
   */
  state: OrgAddress = {...blank, ...this.given('data')};
  protected title = '机构地址';
  protected button = '确定';

  private choose = () => {
    const {lat: latitude, lng: longitude} = this.state;
    PushToPage('MapPointSelectionPage', {
      address: {latitude: String(latitude), longitude: String(longitude)},
      callback: (place: ChosenPlace) => {
        const {province, city, area, province_id, city_id, area_id, location} = place;
        // Position, ids and wording are replaced together so that they describe the same place.
        // This also overwrites a detailed address typed earlier, which has to be corrected after
        // choosing on the map.
        this.setState({
          lat: location.latitude,
          lng: location.longitude,
          province_id,
          city_id,
          area_id,
          area_info: spokenArea(province, city, area),
          address: placeLine(place),
        });
      },
    });
  };

  protected fields() {
    const {area_info, address, lat} = this.state;
    return (
      <FormCard>
        <ChoiceRow
          label="所在位置"
          required
          field="place"
          // Without a position the place still has to be chosen on the map.
          value={Number(lat) > 0 ? area_info : ''}
          placeholder="在地图上选择"
          onPress={this.choose}
        />
        <TextRow
          label="详细地址"
          required
          field="address"
          maxLength={50}
          value={address}
          onChange={this.set('address')}
        />
      </FormCard>
    );
  }

  protected send(): void {
    const {lat, lng, province_id, city_id, area_id, area_info, address} = this.state;
    // The position is checked apart from the text, since typing an address does not supply
    // coordinates. An address made of spaces is trimmed to nothing and refused.
    const fine = this.checks([
      [Number(lat) > 0 && Number(lng) > 0, '请在地图上选择机构位置', 'place'],
      [address.trim(), '请输入详细地址', 'address'],
    ]);
    if (fine) this.finish({give: [{lat, lng, province_id, city_id, area_id, area_info, address: address.trim()}]});
  }
}
