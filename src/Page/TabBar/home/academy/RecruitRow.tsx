import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import type {RecruitRecord} from '../../../../model/academy';
import {
  aCenter,
  between,
  br_t,
  c_3,
  c_9,
  c_t,
  colorTheme,
  flex1,
  flexRow,
  fs_11,
  fs_12,
  fs_14,
  fw_m,
  gap_8,
} from '../../../../style';
import {openRecruit} from './lessons';

export const RecruitPrice = ({data, isShort}: {data: RecruitRecord; isShort?: boolean}) =>
  Number(data.recruit_type) === 1 ? (
    <Text style={[fs_14, fw_m, c_t]}>免费</Text>
  ) : (
    <Text style={[fs_14, fw_m, c_t]}>
      {data.recruit_price || '0'}元
      {!isShort && <Text style={[fs_11, {fontWeight: '400'}]}>/共{data.day || '0'}天</Text>}
    </Text>
  );

/** A class that takes learners, in two lines. */
export const RecruitRow = ({data, isFirst}: {data: RecruitRecord; isFirst?: boolean}) => (
  <Touch label={data.recruit_title} onPress={() => openRecruit(data)} style={[styles.row, !isFirst && br_t]}>
    <View style={[flexRow, aCenter, gap_8]}>
      {!!data.city_name && <Text style={styles.city}>{data.city_name}</Text>}
      <Text numberOfLines={1} style={[flex1, fs_14, c_3]}>
        {data.recruit_title ?? ''}
      </Text>
      <RecruitPrice data={data} />
    </View>
    <View style={[flexRow, between, gap_8]}>
      <Text numberOfLines={1} style={[fs_12, c_9, {flexShrink: 1}]}>
        {data.org_name ?? ''}
      </Text>
      <Text style={[fs_12, c_9]}>{data.recruit_txt ?? ''}</Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  row: {paddingVertical: 11, gap: 6},
  city: {...fs_11, ...c_t, paddingHorizontal: 5, lineHeight: 17, borderRadius: 3, backgroundColor: `${colorTheme}14`},
});
