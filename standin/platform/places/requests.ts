/*
 * Answers questions about the area tree without changing it: lists by level, a fixed choice of
 * cities, and ids for names.
 */
import {done, type HandlersOf, need} from '../answers';
import {areaId, findPlace, idsOfNames, type Place, places} from './tree';

const row = ({area_id, area_name, area_deep, area_parent_id, children}: Place) => ({
  area_id,
  area_name,
  area_deep,
  area_parent_id,
  hava_child: children.length,
});
const hotNames = [
  '北京市',
  '上海市',
  '广州市',
  '深圳市',
  '杭州市',
  '成都市',
  '重庆市',
  '武汉市',
  '南京市',
  '西安市',
  '昆明市',
  '苏州市',
];

/** Areas of the country, by tree and by name. */
export const placeHandlers: HandlersOf = {
  /** The whole tree, one area, or the level below `parent_id`. */
  index_area_list(call) {
    // The first parameter that is set decides: the whole nested tree, then one area, then a level.
    // The latter two give flat rows, in which `hava_child` is the number of children.
    if (call.text('is_get_all') === '1') return done(places);
    if (call.text('area_id'))
      return done([findPlace(call.text('area_id'))].flatMap(place => (place ? [row(place)] : [])));
    const parent = call.text('parent_id');
    if (!parent || parent === '0') return done(places.map(row));
    const place = findPlace(parent);
    need(place, '没有这个地区');
    return done(place.children.map(row));
  },
  index_hot_city: () =>
    done(
      hotNames.map(name => {
        const {province_id, city_id} = areaId(name);
        // "北京市" matches a province and so has no `city_id`; it is listed at level 1, while "杭州市"
        // gets level 2 under its province.
        return city_id
          ? {area_id: city_id, name: name.replace(/市$/, ''), area_level: '2', pid: province_id}
          : {area_id: province_id, name: name.replace(/市$/, ''), area_level: '1', pid: '0'};
      }),
    ),
  delivery_area(call) {
    const ids = idsOfNames(
      call
        .text('area_name')
        .split(',')
        .map(name => name.trim()),
    );
    // Unmatched names give an empty list or empty ids; only a missing first id is refused.
    need(ids[0], '获取区域id失败');
    return done({area_id: ids.filter(Boolean).join(',')});
  },
};
