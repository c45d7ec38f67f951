import type {HostPosition} from '../../src/host/HostApi';
import {kept} from './storage';

const place = (longitude: string, latitude: string, province: string, city: string, area: string): HostPosition => ({
  longitude,
  latitude,
  province,
  city,
  area,
});
/** Where the phone can be taken to. */
export const samplePlaces: HostPosition[] = [
  place('120.130210', '30.259480', '浙江省', '杭州市', '西湖区'),
  place('120.211980', '30.208330', '浙江省', '杭州市', '滨江区'),
  place('121.490317', '31.236191', '上海市', '上海市', '黄浦区'),
  place('116.486410', '39.921490', '北京市', '北京市', '朝阳区'),
  place('102.801440', '24.885580', '云南省', '昆明市', '呈贡区'),
];
export const placeLabel = ({city = '', area = ''}: HostPosition) => `${city}${area}`;

export const position = kept<HostPosition>('position', samplePlaces[0]);
