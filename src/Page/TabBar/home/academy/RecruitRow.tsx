/*
 * Draws a class as a compact row and supplies the price and the opening of its page, which
 * OrgEnrollmentSection uses for its own rows too.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';

/**
 * The id is passed on as text: 42 becomes '42'. A missing one becomes an empty string, where
 * String alone would give 'undefined'.
 */
export const openRecruit = ({recruit_id}: HyRecruitItem) =>
  PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: String(recruit_id ?? '')});

/**
 * Number lets recruit_type be 1 or '1' for a free class. A price of 199 over 3 days reads
 * 199元/共3天, or 199元 with isShort; a missing price or day count shows as 0.
 */
export const RecruitPrice = ({data, isShort}: {data: HyRecruitItem; isShort?: boolean}) =>
  Number(data.recruit_type) === 1 ? (
    <Text style={[s.fs_14, s.fw_m, s.c_t]}>免费</Text>
  ) : (
    <Text style={[s.fs_14, s.fw_m, s.c_t]}>
      {data.recruit_price || '0'}元
      {!isShort && <Text style={[s.fs_11, {fontWeight: '400'}]}>/共{data.day || '0'}天</Text>}
    </Text>
  );

/** A class that takes learners, in two lines. */
export const RecruitRow = ({data, isFirst}: {data: HyRecruitItem; isFirst?: boolean}) => (
  <Touch onPress={() => openRecruit(data)} style={[styles.row, !isFirst && s.br_t]}>
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      {!!data.city_name && <Text style={styles.city}>{data.city_name}</Text>}
      <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
        {data.recruit_title ?? ''}
      </Text>
      <RecruitPrice data={data} />
    </View>
    <View style={[s.flexRow, s.between, s.gap_8]}>
      <Text numberOfLines={1} style={[s.fs_12, s.c_9, {flexShrink: 1}]}>
        {data.org_name ?? ''}
      </Text>
      <Text style={[s.fs_12, s.c_9]}>{data.recruit_txt ?? ''}</Text>
    </View>
  </Touch>
);

/**
 * The city's tint is the theme colour with 14 appended as alpha, about 8%, which needs that colour
 * in six-digit hex form.
 */
const styles = StyleSheet.create({
  row: {paddingVertical: 11, gap: 6},
  city: {
    ...s.fs_11,
    ...s.c_t,
    paddingHorizontal: 5,
    lineHeight: 17,
    borderRadius: 3,
    backgroundColor: `${s.colorTheme}14`,
  },
});
