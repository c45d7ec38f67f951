/*
 * Holds the phone's present position and the sample places it can be moved to. The position is a
 * `kept` store that starts at the first sample and changes when another place is set.
 */
import type {HostPosition} from '../../src/host/HostApi';
import {kept} from './storage';

/**
 * Longitude comes before latitude, both as text, and the four names run from province down to
 * street.
 */
const place = (longitude: string, latitude: string, ...names: [string, string, string, string]): HostPosition => {
  const [province, city, area, street] = names;
  return {longitude, latitude, province, city, area, street};
};
/** Where the phone can be taken to. */
export const samplePlaces: HostPosition[] = [
  place('120.130210', '30.259480', '浙江省', '杭州市', '西湖区', '文二路'),
  place('120.211980', '30.208330', '浙江省', '杭州市', '滨江区', '江南大道'),
  place('121.490317', '31.236191', '上海市', '上海市', '黄浦区', '南京东路'),
  place('116.486410', '39.921490', '北京市', '北京市', '朝阳区', '朝阳北路'),
  place('102.801440', '24.885580', '云南省', '昆明市', '呈贡区', '斗南街'),
];
/**
 * City and area run together, as in 杭州市西湖区; a missing part is left empty.
 */
export const placeLabel = ({city = '', area = ''}: HostPosition) => `${city}${area}`;

export const position = kept<HostPosition>('position', samplePlaces[0]);
