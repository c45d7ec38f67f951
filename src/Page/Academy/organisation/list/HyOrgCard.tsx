/*
 * Draws an organisation as a card that unfolds a short summary on demand. The row from the list
 * fills the head at once; the summary is asked for at the first unfolding and then kept in state,
 * so later taps only fold and unfold. renderSummary turns it into sections and answers null when
 * none has content, which the card shows as a plain note. Headings and "more" links lead to tabs
 * of the organisation's page through OrgCardSection.
 */
import {AlarmClock, ChevronDown, ChevronUp} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {AcademyLessonCard} from '../../../../Component/academy/HyLessonCard';
import {Gradient} from '../../../../Component/Gradient';
import {Living} from '../../../../Component/Living';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {RecruitCover} from '../../enrolment/RecruitCover';
import {FloristTile, Strip} from '../../Strip';
import type {OrgRow, OrgSummary} from '../api';

/** The parts of what a card unfolds, and the tab of the organisation's page that shows all of each. */
const OrgCardSection = {
  Teacher: {title: '授课老师', more: '更多花艺师', pageIndex: 2},
  Recruit: {title: '招生信息', more: '更多招生信息', pageIndex: 1},
  Lesson: {title: '花艺课程', more: '更多课程', pageIndex: 3},
} as const;

/**
 * The type is taken from one element of the summary's recruit list, which may itself be missing,
 * hence NonNullable. A press opens the introduction of that recruitment by its id.
 */
const RecruitTile = ({data}: {data: NonNullable<OrgSummary['recruit']>[number]}) => (
  <Touch
    onPress={() => PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: data.recruit_id})}
    style={styles.tile}
  >
    <RecruitCover data={data} style={styles.picture} />
    <View style={styles.text}>
      <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
        {data.recruit_title}
      </Text>
      <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
        {data.recruit_txt}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <AlarmClock size={12} color={s.color9} />
        <Text numberOfLines={1} style={[s.flex1, s.fs_11, s.c_6]}>
          {data.apply_duration}
        </Text>
      </View>
    </View>
  </Touch>
);

/**
 * An orgDetail without keys means that no summary has been loaded; toggle relies on this.
 */
interface State {
  orgDetail: OrgSummary;
  isMore: boolean;
}
/** An organisation in the list of all, with a short look into it on demand. */
export class HyOrgCard extends Living<{data: OrgRow}, State> {
  state: State = {orgDetail: {}, isMore: false};

  /**
   * Without pageIndex no tab is asked for. The card's press wraps this in an arrow function, so
   * that a press event can't arrive as the index.
   */
  private open = (pageIndex?: number) =>
    PushToPage('ZurIvOrganizationOtherPage', {org_id: this.props.data.org_id, pageIndex});

  private toggle = async () => {
    const {orgDetail, isMore} = this.state;
    // A loaded summary is not asked for again; the tap just flips isMore.
    if (Object.keys(orgDetail).length) return this.setState({isMore: !isMore});
    const {org_id = ''} = this.props.data;
    const {ok, data, msg} = await this.latest('summary', ask('hy_org_org_common_data', {org_id}));
    // isMore turns true only together with the summary, so the card never unfolds before there is
    // an answer. After a failure both stay as they were, and the next tap asks again.
    if (ok) this.setState({orgDetail: data ?? {}, isMore: true});
    else toast(msg || '机构信息查询失败');
  };

  render() {
    const {org_cover, org_name, is_recruit, ...counts} = this.props.data;
    const {orgDetail, isMore} = this.state;
    // Three outcomes matter here. Folded gives false, which draws nothing and keeps the toggle;
    // unfolded with content gives the sections; unfolded without content gives null, which removes
    // the toggle and shows the note instead. Testing inside for truth would mix up the first and
    // the last.
    const inside = isMore && this.renderSummary(orgDetail);
    // A missing count is drawn as 0: a teacher_count of 12 and no student_count read as 12 花艺师 and
    // 0 学员. The first figure has no dividing line, as at must be above 0 for it.
    const figures = [
      [counts.teacher_count, '花艺师'],
      [counts.student_count, '学员'],
      [counts.lession_count, '课程'],
    ];
    return (
      <Gradient angle={180} colors={['#E3F5EC', s.colorW]} style={styles.card}>
        <Touch card onPress={() => this.open()} style={[s.flexRow, s.aCenter, s.gap_12, s.ph_12]}>
          <View style={styles.cover}>
            <PlaceholderImage url={org_cover || zq_image_default_url} style={s.fill} />
            {is_recruit === 1 && <Text style={styles.strip}>招生中</Text>}
          </View>
          <View style={[s.flex1, s.gap_8]}>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Text numberOfLines={1} style={[s.flex1, s.fs_16, s.fw_m, s.c_3]}>
                {org_name}
              </Text>
              {inside !== null && (
                <Touch quick hitSlop={12} onPress={() => void this.toggle()} style={[s.flexRow, s.aCenter]}>
                  <Text style={[s.fs_12, s.c_9]}>{isMore ? '收起' : '查看更多'}</Text>
                  {isMore ? <ChevronUp size={14} color={s.color9} /> : <ChevronDown size={14} color={s.color9} />}
                </Touch>
              )}
            </View>
            <View style={[s.flexRow, s.aCenter]}>
              {figures.map(([count, name], at) => (
                <Text
                  key={name}
                  numberOfLines={1}
                  maxFontSizeMultiplier={1}
                  style={[s.fs_12, s.c_6, at > 0 && styles.next]}
                >
                  {`${count || 0}  ${name}`}
                </Text>
              ))}
            </View>
          </View>
        </Touch>
        {inside}
        {inside === null && <Text style={[s.fs_13, s.c_9, s.ta_c]}>此机构暂无更多信息</Text>}
      </Gradient>
    );
  }

  /** Null when there is nothing to tell. */
  private renderSummary({org, teacher, recruit, lession}: OrgSummary) {
    // Sections stand on the card in the order in which they are pushed: the introduction, then
    // florists, recruitments and lessons.
    const parts: ReactNode[] = [];
    if (org?.org_desc)
      parts.push(
        <View key="intro" style={[s.ph_12, s.gap_4]}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>机构介绍</Text>
          <Text numberOfLines={2} style={[s.fs_13, s.c_6, {lineHeight: 19}]}>
            {org.org_desc}
          </Text>
        </View>,
      );
    // Adds one section, but only if it has tiles, so an empty list leaves no heading behind. The
    // section's name serves as the React key and picks the title, the link text and the tab:
    // Recruit opens tab 1, Teacher tab 2, Lesson tab 3.
    const add = (section: keyof typeof OrgCardSection, tiles: ReactNode[]) => {
      const {title, more, pageIndex} = OrgCardSection[section];
      if (tiles.length)
        parts.push(
          <View key={section} style={s.gap_8}>
            <Text style={[s.fs_14, s.fw_m, s.c_3, s.ph_12]}>{title}</Text>
            <Strip count={tiles.length} more={more} onMore={() => this.open(pageIndex)}>
              {tiles}
            </Strip>
          </View>,
        );
    };
    add(
      'Teacher',
      recordsIn(teacher).map((each, at) => <FloristTile key={at} data={each} />),
    );
    add(
      'Recruit',
      recordsIn(recruit).map((each, at) => <RecruitTile key={at} data={each} />),
    );
    add(
      'Lesson',
      recordsIn(lession).map((each, at) => <AcademyLessonCard key={at} data={each} />),
    );
    // An empty array would not be equal to null, and the card would then show neither the note nor
    // any content.
    return parts.length ? parts : null;
  }
}

/**
 * The cover's radius of 30 is half its side of 60, which makes it a circle; overflow hidden cuts
 * the strip at its foot to the same shape.
 */
const styles = StyleSheet.create({
  card: {...s.radius, alignItems: 'stretch', gap: 14, marginHorizontal: 12, marginTop: 10, paddingVertical: 14},
  cover: {width: 60, height: 60, borderRadius: 30, overflow: 'hidden', backgroundColor: '#F2F2F4'},
  strip: {
    ...s.fs_10,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 18,
    backgroundColor: s.hyStyleColor,
  },
  next: {marginLeft: 10, paddingLeft: 10, borderLeftWidth: 1, borderLeftColor: '#D8DEDB'},
  tile: {...s.bgc_w, ...s.border, width: 156, borderRadius: 8, overflow: 'hidden'},
  picture: {width: '100%', height: 96},
  text: {padding: 8, gap: 5},
});
