/*
 * Shows classes to enrol in as cards in a row that scrolls sideways. A card opens the page of its
 * class by recruit_id, while the link in the heading sends an event with the place of a tab
 * instead of opening a page itself. EnrolmentNow hands each card the current stage and a text,
 * which the card draws as a coloured tag. An empty list draws nothing.
 */
import {ChevronRight, Clock} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {EnrolmentNow} from '../../../Component/EnrolmentNow';
import {Touch} from '../../../Component/Touch';
import {emit, Hy_EventName_ToMainPage} from '../../../host/events';
import {type HyRecruitItem, RecruitStatus} from '../../../model/enrolment';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {RecruitCover} from '../enrolment/RecruitCover';
import {RecruitPrice} from '../enrolment/RecruitPrice';

/**
 * Travels as index in the event, so it has to agree with how the receiver counts its tabs.
 */
const ENROLMENT_TAB = 2;
/**
 * Decides only about the link to more, which appears from the fourth class on. The row itself is
 * not cut: with five classes all five cards are drawn, and the link as well.
 */
const FEW = 3;

const HyHomeRecruitCard = ({data}: {data: HyRecruitItem}) => {
  const {recruit_id, recruit_title, recruit_start_date, org_cover, org_name} = data;
  return (
    <Touch onPress={() => PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id})} style={styles.card}>
      <RecruitCover data={data} style={styles.picture} />
      <View style={styles.text}>
        <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
          {recruit_title}
        </Text>
        <Text style={[s.fs_12, s.c_6]}>{recruit_start_date}开课</Text>
        <RecruitPrice data={data} />
        <EnrolmentNow data={data}>
          {({stage, next}) => {
            // Stages are compared by size: RECRUITING and those numbered above it are grey, and
            // earlier ones get the warning colour. The tag's background is the same colour with 1A
            // added as its alpha, 26 of 255 or about a tenth. That works only while both colours
            // are written as six hex digits; a short or named colour would give an invalid value.
            const color = stage >= RecruitStatus.RECRUITING ? s.color9 : s.colorWarn;
            return (
              <View style={[s.flexRow, s.aCenter, styles.tag, {backgroundColor: `${color}1A`}]}>
                <Clock size={11} color={color} />
                <Text numberOfLines={1} style={[s.fs_11, {color, flexShrink: 1}]}>
                  {next}
                </Text>
              </View>
            );
          }}
        </EnrolmentNow>
        <View style={[s.br_t, {paddingTop: 8}]}>
          <AvatarName url={org_cover} name={org_name} size={18} style={[s.fs_12, s.c_6]} />
        </View>
      </View>
    </Touch>
  );
};

/** Classes that can be registered for. */
export const HyHomeRecruitBlock = ({data}: {data: readonly HyRecruitItem[]}) =>
  data.length ? (
    <View style={[s.bgc_w, styles.block]}>
      <View style={[s.flexRow, s.aCenter, s.between, s.ph_12]}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
          招生信息
        </Text>
        {data.length > FEW && (
          <Touch
            hitSlop={10}
            onPress={() => emit(Hy_EventName_ToMainPage, {index: ENROLMENT_TAB})}
            style={[s.flexRow, s.aCenter]}
          >
            <Text style={[s.fs_13, s.c_9]}>查看更多</Text>
            <ChevronRight size={15} color={s.color9} />
          </Touch>
        )}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data.map((recruit, at) => (
          <HyHomeRecruitCard key={recruit.recruit_id ?? at} data={recruit} />
        ))}
      </ScrollView>
    </View>
  ) : null;

/**
 * Card and cover share this width, so the picture reaches from edge to edge, and the card's hidden
 * overflow cuts it to the rounded corners.
 */
const CARD = 210;
/**
 * The tag is as wide as its text because of alignSelf. maxWidth, together with flexShrink on the
 * text, keeps a long one inside the card and shortens it to one line.
 */
const styles = StyleSheet.create({
  block: {gap: 10, marginTop: 8, paddingVertical: 12},
  row: {gap: 10, paddingHorizontal: 12},
  card: {...s.bgc_w, ...s.border, width: CARD, borderRadius: 10, overflow: 'hidden'},
  picture: {width: CARD, height: 112},
  text: {gap: 6, padding: 10},
  tag: {alignSelf: 'flex-start', maxWidth: '100%', gap: 4, height: 20, paddingHorizontal: 7, borderRadius: 4},
});
