/*
 * Turns a short table of shops into entries with an id, a map position and a deposit in cents,
 * from which seed.ts makes members and shops.
 */
import {locate} from '../places/spots';
import type {Shop} from './records';

type Neighbour = [name: string, city: string, district: string, address: string, deposit: number, own?: Partial<Shop>];
/**
 * Deposits stand here in whole yuan: 8000 becomes 800000 cents below.
 */
const table: Neighbour[] = [
  ['半夏花事', '杭州市', '西湖区', '天目山路226号', 8000, {selected: true, deal_point: 46}],
  ['山茶与鹿花店', '杭州市', '西湖区', '保俶路115号', 16000, {deal_point: 42}],
  ['春风十里花坊', '杭州市', '西湖区', '文一路88号', 1000, {closed: true, deal_point: 12, idle_point: 15, praise: 71}],
  ['海棠未眠花舍', '杭州市', '西湖区', '古墩路413号', 0],
  ['小满花铺', '杭州市', '西湖区', '丰潭路380号', 12000, {deal_point: 38}],
  ['松果与橘', '杭州市', '西湖区', '学院路77号', 5000],
  ['白鹭洲花艺', '杭州市', '西湖区', '教工路198号', 3000],
  ['木叶花房', '杭州市', '西湖区', '西溪路525号', 2000],
  ['夏至花店', '杭州市', '西湖区', '留和路16号', 1000],
  ['青禾鲜花', '杭州市', '拱墅区', '莫干山路102号', 6000],
  ['外滩花房', '上海市', '黄浦区', '福州路310号', 9000, {selected: true}],
  ['云州花店', '大同市', '', '迎宾街21号', 3000],
];
/**
 * Ids follow the position in the table: the first row is 10021, the twelfth 10032. seed.ts picks
 * out 10021 and 10022 by id, so a row inserted before others shifts their ids.
 */
const FIRST = 10021;

/** Shops that nobody plays: they fill the lists, can be looked at and be given orders. */
export const neighbours = table.map(([name, city, district, address, deposit, own = {}], at) => {
  const {x, y} = locate(['', city, district], address);
  return {
    id: FIRST + at,
    name,
    place: [x.toFixed(6), y.toFixed(6), city, district, address] as [string, string, string, string, string],
    deposit: deposit * 100,
    own,
  };
});
