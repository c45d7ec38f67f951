/*
 * Holds the levels of delivery difficulty and builds from them the notice that explains them all.
 */
import {Text, View} from 'react-native';
import type {Question} from '../services/appDialog';
import * as s from '../style';

/** How hard it is to have flowers delivered in an area, by the platform's numbers from 1 on. */
export const difficulties = [
  {title: '高', says: '该区域当前有大量订单积压，请谨慎下单。'},
  {title: '中', says: '该区域内存在一定数量的订单积压，派单可能延迟。'},
  {title: '低', says: '该区域部分订单略有积压，请密切监控以确保派单效率。'},
] as const;

/**
 * `title` heads the notice, but inside the map the same name means a level's title. The numbers
 * come from the position, 0 + 1 for “高”, so reordering the list renumbers the levels.
 */
export const difficultyNotice = (title: string): Question => ({
  title,
  more: (
    <View style={s.gap_8}>
      {difficulties.map(({title, says}, at) => (
        <View key={title} style={s.gap_4}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>
            {at + 1}、配送难度“{title}”
          </Text>
          <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>{says}</Text>
        </View>
      ))}
      <Text style={[s.fs_11, s.c_t, {lineHeight: 17}]}>
        *订单积压率是以Zinquo平台当前市场交易数据计算而来，可能随时产生变动，仅供参考。
      </Text>
    </View>
  ),
  ok: '我知道了',
});
