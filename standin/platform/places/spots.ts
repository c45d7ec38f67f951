import {type Place, places} from './tree';

/** Known points of the map: longitude and latitude of districts and cities. */
const spots: [city: string, district: string, x: number, y: number][] = [
  ['杭州市', '西湖区', 120.1302, 30.2595],
  ['杭州市', '拱墅区', 120.1504, 30.3196],
  ['杭州市', '上城区', 120.1841, 30.2541],
  ['杭州市', '滨江区', 120.212, 30.2083],
  ['杭州市', '萧山区', 120.2645, 30.1853],
  ['杭州市', '余杭区', 119.9785, 30.2737],
  ['杭州市', '临平区', 120.299, 30.4192],
  ['宁波市', '海曙区', 121.5505, 29.8745],
  ['温州市', '鹿城区', 120.6555, 28.0156],
  ['北京市', '朝阳区', 116.4864, 39.9215],
  ['北京市', '海淀区', 116.2981, 39.9593],
  ['北京市', '东城区', 116.4164, 39.9283],
  ['天津市', '和平区', 117.2147, 39.1171],
  ['上海市', '黄浦区', 121.4846, 31.2315],
  ['上海市', '浦东新区', 121.5447, 31.2215],
  ['重庆市', '渝中区', 106.5689, 29.5531],
  ['昆明市', '呈贡区', 102.8014, 24.8856],
  ['昆明市', '五华区', 102.7073, 25.0354],
  ['广州市', '天河区', 113.3612, 23.1246],
  ['深圳市', '福田区', 114.055, 22.5217],
  ['南京市', '玄武区', 118.7979, 32.0487],
  ['苏州市', '姑苏区', 120.6176, 31.3357],
  ['武汉市', '武昌区', 114.3161, 30.5539],
  ['成都市', '锦江区', 104.0833, 30.6566],
  ['西安市', '雁塔区', 108.9488, 34.2225],
  ['长沙市', '岳麓区', 112.9313, 28.2352],
  ['郑州市', '金水区', 113.6605, 34.8001],
  ['合肥市', '蜀山区', 117.2605, 31.8512],
  ['福州市', '鼓楼区', 119.304, 26.0819],
  ['厦门市', '思明区', 118.0828, 24.4458],
  ['南昌市', '东湖区', 115.8992, 28.685],
  ['济南市', '历下区', 117.0765, 36.6664],
  ['青岛市', '市南区', 120.4124, 36.0754],
  ['石家庄市', '长安区', 114.5391, 38.0367],
  ['太原市', '迎泽区', 112.5634, 37.8635],
  ['沈阳市', '沈河区', 123.4589, 41.7962],
  ['大连市', '中山区', 121.6449, 38.9186],
  ['长春市', '南关区', 125.3502, 43.864],
  ['哈尔滨市', '南岗区', 126.6688, 45.76],
  ['南宁市', '青秀区', 108.495, 22.7858],
  ['海口市', '龙华区', 110.3287, 20.0311],
  ['贵阳市', '云岩区', 106.7245, 26.6048],
  ['兰州市', '城关区', 103.8253, 36.0572],
  ['呼和浩特市', '新城区', 111.6656, 40.8581],
  ['乌鲁木齐市', '天山区', 87.6317, 43.7944],
  ['拉萨市', '', 91.1112, 29.6626],
  ['西宁市', '城中区', 101.7845, 36.6213],
  ['银川市', '兴庆区', 106.2887, 38.4736],
];

export interface Spot {
  province: string;
  city: string;
  area: string;
  x: number;
  y: number;
}
const provinceOf = (city: string): Place | undefined =>
  places.find(({area_name, children}) => area_name === city || children.some(child => child.area_name === city));
const spotOf = ([city, area, x, y]: (typeof spots)[number]): Spot => ({
  province: provinceOf(city)?.area_name ?? city,
  city,
  area,
  x,
  y,
});

/** The known point nearest to a position. */
export const nearest = (x: number, y: number): Spot =>
  spotOf(
    spots.reduce((best, spot) =>
      Math.hypot(spot[2] - x, spot[3] - y) < Math.hypot(best[2] - x, best[3] - y) ? spot : best,
    ),
  );

/** The point of a named area, else of its city or province, moved a little for each different text. */
export function locate(names: string[], text = ''): Spot {
  const [province = '', city = province, area = ''] = names;
  const inProvince = spots.filter(spot => provinceOf(spot[0])?.area_name === province);
  const found =
    spots.find(spot => spot[0] === city && spot[1] === area) ??
    spots.find(spot => spot[0] === city) ??
    inProvince[0] ??
    spots[0];
  let sum = 0;
  for (const sign of text) sum = (sum * 31 + sign.charCodeAt(0)) % 10007;
  const moved = text ? [((sum % 100) - 50) / 1500, (Math.floor(sum / 100) - 50) / 1500] : [0, 0];
  return {province: province || spotOf(found).province, city, area, x: found[2] + moved[0], y: found[3] + moved[1]};
}

/** Where an address is that came without a point of the map; the names of its area stand in one text. */
export function pointOf(area_info: string, detail: string): {x_axis: string; y_axis: string} {
  const names = area_info.split(' ');
  // A municipality is its own city.
  const {x, y} = locate(names.length === 2 ? [names[0]!, ...names] : names, detail);
  return {x_axis: x.toFixed(6), y_axis: y.toFixed(6)};
}

/** Longitude and latitude. */
export type Point = [x: number, y: number];
const EARTH = 6371000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;
/** Metres as the crow flies, -1 when a point is missing. */
export function metresBetween([x1, y1]: Point, [x2, y2]: Point): number {
  if (!(x1 && y1 && x2 && y2)) return -1;
  const a =
    Math.sin(radians(y2 - y1) / 2) ** 2 +
    Math.cos(radians(y1)) * Math.cos(radians(y2)) * Math.sin(radians(x2 - x1) / 2) ** 2;
  return Math.round(2 * EARTH * Math.asin(Math.sqrt(a)));
}
/** Kilometres between two points, with one decimal; '' when one is unknown. */
export function kilometres(x1: string, y1: string, x2: string, y2: string): string {
  const metres = metresBetween([Number(x1), Number(y1)], [Number(x2), Number(y2)]);
  return metres < 0 ? '' : (metres / 1000).toFixed(1);
}
/** The same as a number to sort by; what lies nowhere comes first. */
export const far = ({x_axis, y_axis}: {x_axis: string; y_axis: string}, x: string, y: string): number =>
  Number(kilometres(x_axis, y_axis, x, y));
