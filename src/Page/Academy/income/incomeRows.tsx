/*
 * Draws three kinds of income row: for a lesson or collection, for a class and for a single
 * purchase. Each takes its record and its index, asks the theme for the accent colour and puts the
 * earned amount through the same formatter, so a sum looks alike in all three. The course and
 * class rows can be pressed and hand their whole record to the function that opens it; the
 * purchase row only shows text. No state is kept here.
 */
import {Clock3} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, type TextStyle, View} from 'react-native';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openLesson} from '../../../Component/academy/lessons';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {useTheme} from '../../../Component/theme';
import {zq_image_default_url} from '../../../host/images';
import {type HyRecruitItem, RecruitForm, RecruitStatus, recruitFormNames} from '../../../model/enrolment';
import * as s from '../../../style';
import {openRecruit} from '../enrolment/HyRecruitListItem';
import type {IncomeRecord, LessonIncome} from './api';

/**
 * A missing or empty amount reads +0.00; any other string is shown as it came, so '12.5' gives
 * +12.5. The caller's style comes last in the array and so wins over the defaults.
 */
const Earned = ({amount, style}: {amount?: string; style?: StyleProp<TextStyle>}) => (
  <Text style={[s.fs_16, s.fw_m, s.c_t, style]}>+{amount || '0.00'}</Text>
);

interface TitleProps {
  tag?: string;
  color: string;
  lines?: number;
  children?: ReactNode;
}
/**
 * The tag is a Text within the Text, so it flows in front of the title and counts towards the line
 * limit. The `!!` turns an empty tag into false, which draws nothing.
 */
const Title = ({tag, color, lines = 2, children}: TitleProps) => (
  <Text numberOfLines={lines} style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
    {!!tag && <Text style={[s.fs_11, {color}]}>{tag} </Text>}
    {children}
  </Text>
);

interface RowProps<Row> {
  data: Row;
  /** Its place in the list; the first one has no line above it. */
  index: number;
}
/**
 * Gives false for index 0, which React Native skips in a style array. Three rows thus get two
 * lines, above the second and the third.
 */
const line = (index: number) => index > 0 && styles.line;

/** A lesson or a collection, and what it has earned. */
export const ZurIvIncomeCourseItem = ({
  data,
  index,
  displayRightPrice,
}: RowProps<LessonIncome> & {displayRightPrice?: boolean}) => {
  const {color} = useTheme();
  return (
    <Touch onPress={() => openLesson(data)} style={[styles.row, line(index)]}>
      <LessonCover data={data} hasBadge style={styles.cover} />
      <View style={[s.flex1, s.between]}>
        <Title tag={data.type_text} color={color}>
          {data.lession_name ?? ''}
        </Title>
        <Earned amount={data.income_amount} style={displayRightPrice && {textAlign: 'right'}} />
      </View>
    </Touch>
  );
};

/** A class, and what it has earned. */
export const ZurIvIncomeStudentItem = ({data, index}: RowProps<HyRecruitItem>) => {
  const {color} = useTheme();
  // A class with only one of its two dates shows that date alone, since blanks are dropped before
  // 至 joins them.
  const {recruit_title, recruit_img, recruit_start_date, recruit_end_date, addr, apply_duration} = data;
  // Both codes become strings so that 1 and '1' compare alike. A form that has no name in the
  // table, a missing one included, is labelled as offline.
  const [form, status] = [String(data.recruit_form), String(data.recruit_status)];
  // An ended class has its application text in grey instead of the theme colour. The clock is
  // drawn only for a status that is neither ended nor recruiting.
  const isOver = status === RecruitStatus.RECRUIT_END;
  const isOnline = form === String(RecruitForm.ONLINE);
  return (
    <Touch onPress={() => openRecruit(data)} style={[styles.row, line(index)]}>
      <PlaceholderImage url={recruit_img || zq_image_default_url} style={styles.picture} />
      <View style={[s.flex1, s.gap_4]}>
        <Title
          lines={1}
          tag={recruitFormNames[form] ?? recruitFormNames[RecruitForm.OFFLINE]}
          color={isOnline ? '#F28A32' : color}
        >
          {recruit_title ?? ''}
        </Title>
        <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
          {[recruit_start_date, recruit_end_date].filter(Boolean).join('至')}
        </Text>
        <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
          {addr ?? ''}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          {!isOver && status !== RecruitStatus.RECRUITING && <Clock3 size={12} color={color} />}
          <Text numberOfLines={1} style={[s.flex1, s.fs_12, {color: isOver ? s.color9 : color}]}>
            {apply_duration ?? ''}
          </Text>
          <Earned amount={data.income_amount} />
        </View>
      </View>
    </Touch>
  );
};

/** What one buyer has brought. */
export const ZurIvIncomeDetailItem = ({data, index}: RowProps<IncomeRecord>) => {
  // The accent colour goes to the text beside the time. That text has `flexShrink` because React
  // Native does not shrink items by default, and a long one would run out of the row.
  const {color} = useTheme();
  return (
    <View style={[styles.record, line(index)]}>
      <View style={[s.flexRow, s.gap_12]}>
        <Text numberOfLines={2} style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>
          {data.buy_txt ?? ''}
        </Text>
        <Earned amount={data.income_amount} />
      </View>
      <View style={[s.flexRow, s.between, s.gap_12]}>
        <Text style={[s.fs_12, s.c_6]}>{data.add_time ?? ''}</Text>
        <Text style={[s.fs_12, {color, flexShrink: 1}]}>{data.divede_txt ?? ''}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {...s.flexRow, gap: 10, paddingVertical: 12},
  record: {gap: 8, paddingVertical: 12},
  line: {borderTopWidth: 0.5, borderTopColor: s.colorLine},
  cover: {width: 132, height: 74, borderRadius: 6},
  picture: {width: 80, height: 80, borderRadius: 6},
});
