/*
 * Lists two titled samples, a search row and a map card, both filled from one place; their
 * callbacks do nothing.
 */
import {View} from 'react-native';
import {MapPlaceCard} from '../../src/Component/places/MapPlaceCard';
import {PlaceRow} from '../../src/Component/places/PlaceRow';

/**
 * One object serves as both `pt` and `location`, so changing it in place changes both.
 */
const point = {longitude: '120.1124', latitude: '30.2703'};
const place = {
  name: '学院弄花园小区',
  address: '学院弄4号',
  province: '浙江省',
  city: '杭州市',
  area: '西湖区',
  pt: point,
  location: point,
};

export default [
  {title: '搜索到的地点', element: <PlaceRow place={place} word="花园" onPress={() => {}} />},
  {
    title: '地图上的地点',
    element: (
      <View style={{height: 140}}>
        <MapPlaceCard address={place.name} area="浙江省 杭州市 西湖区" onNavi={() => {}} />
      </View>
    ),
  },
];
