/*
 * Draws one found shop as a card with two touch areas: the body opens the shop's detail page, the
 * button beside it starts an order. Both work from the record passed in as `data`; nothing is
 * fetched or kept here. Because the component is memoised, a record changed in place under the
 * same reference does not redraw its card.
 */
import {MapPin} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';

/**
 * Flags and distance are strings too, and each field may be absent, so the cell reads them through
 * `isOn`, `?? ''` or a truthiness check.
 */
export interface ShopResult {
  store_id?: string;
  store_name?: string;
  store_label?: string;
  store_address?: string;
  member_id?: string;
  store_mobile?: string;
  distance_new?: string;
  is_ad?: string;
  name_auth?: string;
  store_auth?: string;
  is_security_deposit?: string;
  three_month_order?: string;
}
/**
 * The order here is the order on screen. Colours must be six-digit hex, because the cell appends
 * an alpha of '14' for the background: '#3E7BFA' becomes '#3E7BFA14', about 8% opaque.
 */
const marks: [field: 'name_auth' | 'store_auth' | 'is_security_deposit', text: string, colour: string][] = [
  ['name_auth', '实名', '#3E7BFA'],
  ['store_auth', '执照', '#29A770'],
  ['is_security_deposit', '保证金', '#F28A32'],
];

/** A shop that a search has found. */
export const ShopResultCell = memo(({data}: {data: ShopResult}) => {
  // The default '0' replaces only an undefined `is_ad`; a null would go on to the detail page as
  // it is.
  const {store_id, store_name, member_id, store_address, store_mobile, is_ad = '0'} = data;
  // Hands over five picked fields, not the whole record, so a field the order page newly needs
  // must be added here.
  const order = () =>
    PushToPage('PlaceOrderPage', {
      isMustLogin: '1',
      storeData: {store_id, store_name, member_id, store_address, store_mobile},
      releaseOrderModel: 1,
    });
  // The button is a sibling of the touch area, not its child, so pressing it runs `order` alone.
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, styles.cell]}>
      <Touch
        label={store_name}
        onPress={() => PushToPage('ShopDetailPage', {store_id, is_ad})}
        style={[s.flexRow, s.aCenter, s.gap_12, s.flex1]}
      >
        <PlaceholderImage url={data.store_label} style={styles.picture} />
        <View style={[s.flex1, {gap: 5}]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
            {store_name ?? ''}
          </Text>
          <View style={[s.flexRow, s.gap_4]}>
            {marks.map(
              ([field, text, colour]) =>
                isOn(data[field]) && (
                  <Text key={field} style={[s.fs_11, styles.mark, {color: colour, backgroundColor: `${colour}14`}]}>
                    {text}
                  </Text>
                ),
            )}
          </View>
          <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
            <Text numberOfLines={1} style={[s.fs_12, s.c_9, {flexShrink: 1}]}>
              {store_address ?? ''}
            </Text>
            {!!data.distance_new && (
              <View style={[s.flexRow, s.aCenter, {gap: 2}]}>
                <MapPin size={11} color={s.color9} />
                <Text style={[s.fs_12, s.c_6]}>{data.distance_new}</Text>
              </View>
            )}
          </View>
        </View>
      </Touch>
      <Button small text="下单" onPress={order} />
    </View>
  );
});

const styles = StyleSheet.create({
  cell: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12},
  picture: {width: 64, height: 64, borderRadius: 8, backgroundColor: '#F2F2F4'},
  mark: {paddingHorizontal: 5, lineHeight: 17, borderRadius: 3, overflow: 'hidden'},
});
