/*
 * Shows the map with priced order points and with a few fixed places.
 */
import {View} from 'react-native';
import {type MapRecord, NativeBMapView} from '../../src/Component/NativeBMapView';

/**
 * Orders 2 and 3 share coordinates to show stacking, and order 3 has a type but no amount.
 * satisfies checks the shape while keeping the literal's own type.
 */
const orders = [
  {order_id: '1', order_amount: '168.00', x_axis: '120.1104', y_axis: '30.2657'},
  {order_id: '2', order_amount: '260.00', x_axis: '120.1439', y_axis: '30.2711'},
  {order_id: '3', order_type: '3', x_axis: '120.1439', y_axis: '30.2711'},
] satisfies (MapRecord & Record<string, unknown>)[];

/**
 * React calls the ref with null on unmount, hence map?.. The three annotations hold nothing but
 * coordinates, so their order is what can tell them apart.
 */
export default [
  {
    title: '订单的价格，同一地点叠放；拖动、滚轮、双击',
    element: (
      <View style={{height: 320}}>
        <NativeBMapView startLocation ref={map => map?.addPoints(orders)} />
      </View>
    ),
  },
  {
    title: '花店、收货地址、配送员，一起显示',
    element: (
      <View style={{height: 240}}>
        <NativeBMapView
          annotations={[
            {longitude: '120.1302', latitude: '30.2595'},
            {longitude: '120.0973', latitude: '30.2812'},
            {longitude: '120.1131', latitude: '30.2701'},
          ]}
        />
      </View>
    ),
  },
];
