/*
 * Loads one order, lets the receiver, the delivery time and the photos be changed, and sends the
 * result to `delivery/modify`. Each change goes through `edit` as a patch to the loaded record,
 * and `draw` and `_submit` work from the order they are handed. Place and time are picked
 * elsewhere and come back through callbacks. A new place sets off a route search, whose distance
 * follows later as a patch of its own.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {BottomActionBar} from '../../Component/BottomActionBar';
import {ChoiceRow, ContactCard} from '../../Component/forms';
import {FinishedPhotoRow} from '../../Component/orders/FinishedPhotoRow';
import type {Picture} from '../../Component/PictureGrid';
import {RecordPage} from '../../Component/RecordPage';
import type {PickedOrderDate} from '../../host/HostApi';
import {NativeApi} from '../../host/NativeApi';
import type {ChosenPlace} from '../../model/place';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {fileName, getGoodsImg, getTitileTime, isOn, showDistance} from '../../util';
import {startOf, withPosition} from './addresses/place';
import {readDelivery} from './lookUp';
import {type DeliveryOrderDetail, DeliveryTypeUtil, receiverAddress} from './records';

export interface UpdateOrderParams {
  order_id: string;
  callback?: () => void;
}

/** Changes an order that a courier has already: receiver, time and photos. */
export default class UpdateOrderPage extends RecordPage<UpdateOrderParams, DeliveryOrderDetail> {
  protected title = '修改订单';
  /**
   * Lets `_submit` ask the row about photos that are not sent yet; the order itself only holds the
   * addresses that `onChange` reports.
   */
  private photoRow = createRef<FinishedPhotoRow>();

  protected load = () => readDelivery(String(this.params.order_id ?? ''), false, '获取信息失败，请稍后重试');
  private edit = (patch: Partial<DeliveryOrderDetail>) => this.record.edit(patch);

  /**
   * Takes the `re_` names and coordinates out for the place picker. The rest, `order`, still has
   * the region ids and the sender's position, which `placeChosen` needs for the route.
   */
  private choosePlace = ({
    re_province_name,
    re_city_name,
    re_area_name,
    re_lat,
    re_lng,
    ...order
  }: DeliveryOrderDetail) =>
    PushToPage('LocationAddressNewPage', {
      address: startOf({
        province: re_province_name,
        city: re_city_name,
        area: re_area_name,
        province_id: order.re_province_id,
        city_id: order.re_city_id,
        area_id: order.re_area_id,
        latitude: re_lat,
        longitude: re_lng,
      }),
      callback: place => this.placeChosen(order, place),
    });
  private placeChosen({send_lat, send_lng}: DeliveryOrderDetail, chosen: ChosenPlace) {
    const {
      latitude = '',
      longitude = '',
      address = '',
      name = '',
      city = '',
      area = '',
      ...place
    } = withPosition(chosen);
    // The address is stored at once, without waiting for the route. `re_area_info` joins city,
    // area and name with nothing between them and leaves out the province: 杭州市, 西湖区 and 花店 give
    // 杭州市西湖区花店.
    this.edit({
      re_province_id: place.province_id,
      re_province_name: place.province,
      re_city_id: place.city_id,
      re_city_name: city,
      re_area_id: place.area_id,
      re_area_name: area,
      re_lat: latitude,
      re_lng: longitude,
      re_area_info: city + area + name,
      re_address: address,
    });
    // Wraps the callback in a promise so that it can be handed to `latest`. The callback's first
    // argument is ignored; a failed search shows only as a missing route.
    const planned = new Promise<{distance?: number} | null>(resolve =>
      NativeApi.routerPlanSearch(
        {latitude: String(send_lat), longitude: String(send_lng)},
        {latitude: String(latitude), longitude: String(longitude)},
        (_, route) => resolve(route),
      ),
    );
    // Without a route the distance becomes undefined rather than keeping the one for the former
    // address. `Number(undefined)` is NaN, so `draw` then shows no tip.
    void this.latest('route', planned).then(route => this.edit({distance: route?.distance}));
  }

  private chooseTime = () => NativeApi.chooseDate({type: 0}, this.timeChosen);
  private timeChosen = (picked: PickedOrderDate | null) => {
    // The picker may answer after the page has gone, with null, or with a status that is not on;
    // the order then stays as it is.
    if (this.gone || !picked || !isOn(picked.status)) return;
    const {istimer, dateString, delivery_date, delivery_time} = picked;
    // An `istimer` of 0, as number or string, means a slot, kept as ready text in `re_time_str`.
    // Otherwise date and time are joined in `re_time`. `draw` chooses between the two fields by
    // the same test on `on_time`, so both places have to change together.
    const isSlot = Number(istimer) === 0;
    this.edit({
      on_time: istimer,
      ...(isSlot
        ? {re_time_str: `${dateString} ${getTitileTime({delivery_time}).title ?? ''}`}
        : {re_time: `${delivery_date} ${delivery_time}`}),
    });
  };

  private _submit = (order: DeliveryOrderDetail) => {
    // The text is both condition and message: when empty, the first check holds; otherwise it is
    // what the member is told.
    const unsent = this.photoRow.current?.unsent() ?? '';
    const fine =
      this.canSave() &&
      this.checks([
        [!unsent, unsent],
        [order.re_name, '请完善收货人姓名', 'name'],
        [order.re_phone, '请完善收货人联系电话', 'phone'],
      ]);
    if (!fine) return;
    void this.write({
      path: 'delivery/modify',
      params: {...order, order_id: this.params.order_id ?? ''},
      cover: '加载中...',
      fails: '获取信息失败,请重试',
      done: () => this.finish({message: '修改成功', seconds: 0}),
    });
  };

  protected foot(order: DeliveryOrderDetail) {
    return <BottomActionBar data={[{name: '确认修改', callback: () => this._submit(order)}]} />;
  }

  protected draw(order: DeliveryOrderDetail) {
    const {re_name, re_phone, re_time, re_time_str, on_time, distance, type} = order;
    // The order keeps bare addresses while the row works with pictures, so they are wrapped here
    // on each drawing and unwrapped again in `onChange`.
    const photos: Picture[] = getGoodsImg(order.goods_imgs).map(url => ({url, name: fileName(url)}));
    return (
      <>
        <ContactCard
          who="receiver"
          name={re_name}
          phone={re_phone}
          place={receiverAddress(order)}
          tip={Number(distance) ? `配送距离 ${showDistance(distance)}` : undefined}
          onName={name => this.edit({re_name: name})}
          onPhone={phone => this.edit({re_phone: phone})}
          onPlace={() => this.choosePlace(order)}
        >
          <ChoiceRow label="配送时间" value={Number(on_time ?? 0) ? re_time : re_time_str} onPress={this.chooseTime} />
        </ContactCard>
        <View style={[s.card, s.gap_12]}>
          <Text style={[s.fs_14, s.c_3]}>商品图</Text>
          <FinishedPhotoRow
            ref={this.photoRow}
            photos={photos}
            limit={6}
            columns={4}
            allowsAlbum
            onChange={next => this.edit({goods_imgs: next.map(({url}) => url)})}
          />
        </View>
        <Text style={[s.fs_12, s.c_9, s.ta_c]}>{DeliveryTypeUtil.getNameByKey(type)}</Text>
      </>
    );
  }
}
