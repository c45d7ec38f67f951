/*
 * Draws the sections of a class's detail page, from the cover down to the registration notes, out
 * of one `RecruitDetail`. The sections are stateless and independent of one another, and several
 * of them return null when their part of the record is empty, so a page can place them without
 * checking first. Those that take `onLayout` pass it to `Block`, the shared frame with a heading,
 * so the page can learn where they begin. `isMySelf` switches the price and facts sections between
 * the organisation's own view and a visitor's.
 */
import {CalendarClock, CalendarDays, ChevronRight, type LucideIcon, MapPin, UsersRound} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, type LayoutChangeEvent, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {FitWidthImage} from '../../../../Component/FitWidthImage';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import {isPaused, type RecruitDetail, RecruitIntro, recruitFormNames} from '../../../../model/enrolment';
import {mayOpen, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {formatTimeByTimeStamp, isOn, recordsIn, textsIn} from '../../../../util';
import {RecruitPrice} from '../RecruitPrice';

/**
 * A section that returns null lays nothing out, so its `onLayout` does not fire and the page must
 * cope with having no position for it.
 */
interface SectionProps {
  data: RecruitDetail;
  /** Tells where the section begins. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * `onLayout` sits on the outermost view, so the reported position is that of the whole section,
 * heading included, within its parent.
 */
const Block = ({title, onLayout, children}: {title: string; children: ReactNode} & Omit<SectionProps, 'data'>) => (
  <View onLayout={onLayout} style={styles.part}>
    <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {children}
  </View>
);

/** The picture at the top of the page. */
export const HyRecruitCoverImage = ({data: {recruit_img}}: {data: RecruitDetail}) => (
  <Touch
    role="imagebutton"
    label="招生封面"
    onPress={recruit_img ? () => showPictures([{url: recruit_img}]) : undefined}
    style={styles.cover}
  >
    <PlaceholderImage url={recruit_img || zq_image_default_url} style={s.fill} />
  </Touch>
);

interface PriceProps {
  data: RecruitDetail;
  /**
   * True for the organisation that holds the class: it sees how many have registered and may open
   * their list, where a visitor sees how many are interested.
   */
  isMySelf: boolean;
  /** Runs when the organisation has signed somebody in. */
  callback: () => void;
}
export const HyRecruitPriceInfo = ({data, isMySelf, callback}: PriceProps) => {
  const {recruit_id = '', apply_num, uv_num} = data;
  // The same object goes to `mayOpen` and to `PushToPage`, so what was checked is exactly what is
  // opened. `callback` travels inside it to the list of learners.
  const learners = {recruit_id, type: 2, callback};
  // The owner gets a number even at zero, as in 0人已报名. A visitor gets 35人感兴趣 for a `uv_num` of 35,
  // but an empty string for 0 or a missing value, which hides the line unless registration is
  // paused.
  const count = isMySelf ? `${apply_num || 0}人已报名` : Number(uv_num) > 0 ? `${uv_num}人感兴趣` : '';
  // The pause notice shares the line with the count: 35人感兴趣 · 已暂停报名 when both are there, and 已暂停报名
  // without the dot when the count is empty.
  const isHeld = isPaused(data);
  return (
    <View style={[s.bgc_w, s.p_16, s.gap_8]}>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <RecruitPrice data={data} size={24} hasDays style={{flexShrink: 1}} />
        {isMySelf && mayOpen('ZurIvStudentManagerPage', learners) && (
          <Button
            small
            look="line"
            text="查看报名名单"
            onPress={() => PushToPage('ZurIvStudentManagerPage', learners)}
          />
        )}
      </View>
      {(!!count || isHeld) && (
        <Text style={[s.fs_13, s.c_9]}>
          {count}
          {isHeld && <Text style={s.c_t}>{count && ' · '}已暂停报名</Text>}
        </Text>
      )}
      <Text style={[s.fs_18, s.fw_m, s.c_3, {lineHeight: 26}]}>{data.recruit_title ?? ''}</Text>
    </View>
  );
};

/**
 * A time that is missing, zero or not a number turns into an empty string and is dropped before
 * joining. Two times give "A 至 B", one stands alone without the joining word, and none gives an
 * empty string, which makes `HyRecruitFacts` leave the row out.
 */
const timeOf = (from: unknown, to: unknown) =>
  [from, to]
    .map(time => (Number(time) ? formatTimeByTimeStamp(Number(time)) : ''))
    .filter(Boolean)
    .join(' 至 ');

/** When and where the class is held, and who holds it. */
export const HyRecruitFacts = ({data, isMySelf}: {data: RecruitDetail; isMySelf: boolean}) => {
  const {org_id, org_name, org_cover, recruit_num} = data;
  // Area and address are joined by a space; when one is missing the other stands without a stray
  // blank.
  const place = [data.area_info, data.address].filter(Boolean).join(' ');
  // The label of the place row depends on the form of the class and falls back to 上课地点 for a form
  // without a name. A quota that is zero or missing reads 不限, so that row is there for every
  // class.
  const facts: [LucideIcon, label: string, text: string][] = [
    [CalendarClock, '报名时间', timeOf(data.apply_start_time, data.apply_end_time)],
    [CalendarDays, '开课时间', timeOf(data.recruit_start_time, data.recruit_end_time)],
    [MapPin, recruitFormNames[String(data.recruit_form)] ?? '上课地点', place],
    [UsersRound, '招生名额', Number(recruit_num) > 0 ? `${recruit_num}人` : '不限'],
  ];
  // Rows without text are left out, save the place row, which stays because its label alone tells
  // the form of the class. It is recognised by its icon, so changing `MapPin` in the table above
  // means changing it in this test too. An organisation looking at its own class gets its name
  // without the arrow or the press handler.
  return (
    <View style={[s.bgc_w, styles.facts]}>
      {facts.map(
        ([Icon, label, text]) =>
          (!!text || Icon === MapPin) && (
            <View key={label} style={[s.flexRow, s.gap_8]}>
              <Icon size={15} color={s.color9} style={{marginTop: 3}} />
              <Text style={[s.fs_14, s.c_6, {lineHeight: 21}]}>{label}</Text>
              <Text style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 21}]}>{text}</Text>
            </View>
          ),
      )}
      {!!org_name && (
        <Touch
          label={`查看机构${org_name}`}
          onPress={isMySelf ? undefined : () => PushToPage('ZurIvOrganizationOtherPage', {org_id})}
          style={[s.flexRow, s.aCenter, s.gap_8, styles.org]}
        >
          <PlaceholderImage url={org_cover || zq_image_default_url} style={styles.logo} />
          <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3]}>
            {org_name}
          </Text>
          {!isMySelf && <ChevronRight size={16} color={s.color9} />}
        </Touch>
      )}
    </View>
  );
};

/** Who has no portrait gets one of two. */
const portraitOf = (sex: unknown) => imageUrl(isOn(sex) ? 'hy_teacher_woman.png' : 'hy_teacher_man.png');

/**
 * Shows the teachers as cards in a strip that scrolls sideways. A teacher's own avatar comes first
 * and `portraitOf` fills in for a missing or empty one.
 */
export const HyRecruitTeacherList = ({data}: {data: RecruitDetail}) => {
  const teachers = recordsIn(data.teacher);
  // Leaves out the heading too, which would otherwise stand over an empty strip.
  if (!teachers.length) return null;
  return (
    <Block title="授课老师">
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.gap_12}>
        {teachers.map(({teacher_id, teacher_name = '', member_id = '', teacher_avatar, teacher_sex, is_main}, at) => (
          <Touch
            key={at}
            onPress={() => PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id})}
            style={[s.flexRow, s.aCenter, s.gap_8, styles.teacher]}
          >
            <Image source={{uri: teacher_avatar || portraitOf(teacher_sex)}} style={styles.portrait} />
            <View style={{maxWidth: 110}}>
              <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
                {teacher_name}
              </Text>
              {isOn(is_main) && <Text style={[s.fs_12, s.c_9, {marginTop: 2}]}>主讲老师</Text>}
            </View>
            <ChevronRight size={14} color={s.color9} />
          </Touch>
        ))}
      </ScrollView>
    </Block>
  );
};

/** What introduces a class: pictures, or a text. Nothing when it holds neither. */
export const HyRecruitIntroBlock = ({data, onLayout}: SectionProps) => {
  const {recruit_desc = ''} = data;
  // A class without a type counts as one with pictures. `Number` lets a type sent as a string
  // match the constant.
  const isPictures = Number(data.recruit_desc_type ?? RecruitIntro.IMAGE) === RecruitIntro.IMAGE;
  const pictures = recordsIn(data.recruit_desc_imgs).map(({thumb_img, big_img}) => ({thumb: thumb_img, url: big_img}));
  // When the picture list is empty but a description exists, the description itself is taken as
  // the address of a single picture, used both as thumbnail and in the pager. For a class
  // introduced by text this list is built too, but not drawn.
  const shown = pictures.length || !recruit_desc ? pictures : [{thumb: recruit_desc, url: recruit_desc}];
  // What counts is the kind of introduction: a text class without a text shows nothing even if it
  // has pictures.
  if (isPictures ? !shown.length : !recruit_desc) return null;
  // A picture without a large version gets the default image instead of being dropped, which keeps
  // the pager's indexes in step with the pictures on the page.
  const large = shown.map(({url}) => ({url: url || zq_image_default_url}));
  // The pictures are as wide as the screen, so the negative margin of 16 cancels the padding of
  // `Block` and lets them reach both edges.
  return (
    <Block title="招生介绍" onLayout={onLayout}>
      {isPictures ? (
        <View style={{marginHorizontal: -16}}>
          {shown.map(({thumb}, at) => (
            <FitWidthImage key={at} data={thumb} width={s.SCREEN_WIDTH} callback={() => showPictures(large, at)} />
          ))}
        </View>
      ) : (
        <Text style={styles.long}>{recruit_desc}</Text>
      )}
    </Block>
  );
};

export const HyRecruitCatalog = ({data, onLayout}: SectionProps) => {
  const lessons = recordsIn(data.recruit_lession);
  // Older classes have titles alone.
  const catalog = lessons.length ? lessons : textsIn(data.lession_dir).map(name => ({name}));
  // Lessons without a name go before the numbering, so the numbers have no gaps: of three lessons
  // with the second unnamed, the others become 01 and 02.
  const named = catalog.filter(({name}) => name);
  if (!named.length) return null;
  return (
    <Block title="课程目录" onLayout={onLayout}>
      {named.map((lesson, at) => {
        // The cast lets both kinds of entry be read alike. An entry made from a bare title has
        // none of the other fields, so they come out undefined and the line below the name is left
        // out.
        const {name, lession_time, lession_start_time, lession_end_time, teacher_name} =
          lesson as (typeof lessons)[number];
        // A start of 09:00 and an end of 10:00 give 09:00-10:00; with one of them missing, the
        // other stands without the dash.
        const hours = [lession_start_time, lession_end_time].filter(Boolean).join('-');
        // The hours appear beside a `lession_time` and not without it, so a lesson lacking one
        // shows at most its teacher.
        const about = [lession_time, lession_time && hours, teacher_name].filter(Boolean).join('  ');
        return (
          <View key={at} style={[s.flexRow, s.gap_12]}>
            <Text style={[s.fs_14, s.c_9, styles.number]}>{String(at + 1).padStart(2, '0')}</Text>
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_15, s.c_3, {lineHeight: 21}]}>{name}</Text>
              {!!about && <Text style={[s.fs_12, s.c_9]}>{about}</Text>}
            </View>
          </View>
        );
      })}
    </Block>
  );
};

/**
 * An empty or missing text removes the whole section, heading included.
 */
export const HyRecruitNotes = ({data: {apply_desc}, onLayout}: SectionProps) =>
  apply_desc ? (
    <Block title="报名须知" onLayout={onLayout}>
      <Text style={styles.long}>{apply_desc}</Text>
    </Block>
  ) : null;

/**
 * The cover keeps the proportion 750 to 420: a screen 375 wide gives a height of 210. `part`
 * carries the padding of 16 that the introduction's pictures undo, so the two numbers must change
 * together.
 */
const styles = StyleSheet.create({
  part: {...s.bgc_w, marginTop: 8, padding: 16, gap: 14},
  cover: {width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH * 420) / 750, backgroundColor: '#F2F2F4'},
  facts: {gap: 10, paddingHorizontal: 16, paddingBottom: 14},
  org: {...s.br_t, minHeight: 56, marginTop: 4, marginBottom: -8, paddingTop: 6},
  logo: {width: 36, height: 36, borderRadius: 18, backgroundColor: s.colorBg},
  teacher: {minHeight: 60, paddingHorizontal: 10, borderRadius: 8, backgroundColor: '#F8F8F8'},
  portrait: {width: 42, height: 42, borderRadius: 21, backgroundColor: s.colorBg},
  number: {width: 22, lineHeight: 21},
  long: {...s.fs_15, color: s.color6, lineHeight: 24},
});
