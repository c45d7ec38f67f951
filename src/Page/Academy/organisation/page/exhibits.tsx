/*
 * Describes each kind of thing an organisation can show, as plain objects with the same shape:
 * classes, florists and lessons. A list or picker passes its question to load, draws the rows with
 * draw or drawToPick, and gives the chosen rows to send. The objects hold no state; ticks, keyword
 * and the reload after a change come from the caller through Asked and Drawn. A further kind needs
 * a new object of this shape, not a new list.
 */
import type {ReactElement} from 'react';
import {View} from 'react-native';
import type {Answer} from '../../../../api/ask';
import {ask} from '../../../../api/ask';
import type {Acting} from '../../../../Component/Acting';
import {HyLessonCard} from '../../../../Component/academy/HyLessonCard';
import {RadioMark} from '../../../../Component/Choice';
import type {WriteWords} from '../../../../Component/screen/Writer';
import {Touch} from '../../../../Component/Touch';
import {hy_org_id, isHyOrg} from '../../../../globals';
import type {AcademyPage, HyLessonItem} from '../../../../model/academy';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {haveLimit} from '../../../../navigation';
import * as s from '../../../../style';
import {HyRecruitListItem} from '../../enrolment/HyRecruitListItem';
import {OrgRecruitCountdownCard} from '../../enrolment/OrgRecruitCountdownCard';
import {FollowButton} from '../../teacher/FollowButton';
import type {OrgTeacher} from '../api';
import {OrgTeacherCard} from '../florists/OrgTeacherCard';

/**
 * Ids occur as numbers and as strings, so mayExhibit compares them as strings: 12 matches "12". It
 * refuses an empty or missing org_id before comparing, or two missing ids would count as equal.
 */
type Id = number | string;

/** What the organisation chooses from to show more of it. */
export const OrganizationInfoType = {StudentInfo: 1, TeacherInfo: 2} as const;
/**
 * The type bears the same name as the constant and stands for its values, 1 or 2, so one import
 * serves both uses.
 */
export type OrganizationInfoType = (typeof OrganizationInfoType)[keyof typeof OrganizationInfoType];

/** Whoever looks works as this organisation and may change what its page shows. */
export const mayExhibit = (org_id?: Id): boolean =>
  isHyOrg && !!org_id && String(org_id) === String(hy_org_id) && haveLimit('org_edit_org_info');

/** Which of an organisation's things are listed: those on its page, or those that could go there. */
export interface Asked {
  org_id: Id;
  /**
   * Picks which flag is sent: true gives is_show: 1 and false gives is_close: 1. The other flag is
   * left out altogether, not sent as 0.
   */
  isShown: boolean;
  keyword: string;
  /** Category and order of lessons. */
  cate_id?: string;
  filter_tab?: string;
}
/**
 * What the caller lends to a drawn row. In isSelect, undefined and false differ: false still draws
 * an empty tick, while undefined draws none.
 */
interface Drawn {
  /** The tick; undefined while nothing is chosen. */
  isSelect?: boolean;
  toggle: () => void;
  /** Reads the list again after a change. */
  changed: () => void;
}
/**
 * The parts of a write that belong to the calling screen, such as its messages and what follows.
 * Path and parameters stay with the kind of exhibit.
 */
type Ends = Pick<WriteWords, 'says' | 'fails' | 'reload' | 'done' | 'question'>;

/** One kind of thing that an organisation can show on its page. */
export interface Exhibits<Row> {
  name: string;
  idOf: (row: Row) => Id | undefined;
  columns?: number;
  load: (page: number, size: number, asked: Asked) => Promise<Answer<AcademyPage<Row>>>;
  /** On the organisation's page. */
  draw: (row: Row, drawn: Drawn) => ReactElement;
  /** Where the organisation chooses what else goes there. */
  drawToPick: (row: Row, drawn: Drawn) => ReactElement;
  /** Takes them onto the page (1) or off it (0). */
  send: (screen: Acting, rows: Row[], org_id: Id, is_show: 0 | 1, ends: Ends) => Promise<unknown>;
}

/** Published things on the page, or those that are missing there. */
const which = ({org_id, isShown, keyword}: Asked) => ({
  org_id,
  keyword: keyword || undefined,
  [isShown ? 'is_show' : 'is_close']: 1,
});

/**
 * Puts a tick in front of cards that have none of their own. The tick is a separate touch area
 * beside the card, so pressing the card itself keeps its usual effect while choosing.
 */
const Ticked = ({name = '', drawn, children}: {name?: string; drawn: Drawn; children: ReactElement}) => (
  <View style={[s.flexRow, s.aCenter]}>
    {drawn.isSelect !== undefined && (
      <Touch
        quick
        role="checkbox"
        label={`选择${name}`}
        selected={drawn.isSelect}
        onPress={drawn.toggle}
        style={[s.center, {width: 44, alignSelf: 'stretch'}]}
      >
        <RadioMark on={drawn.isSelect} size={20} />
      </Touch>
    )}
    <View style={s.flex1}>{children}</View>
  </View>
);

export const recruits: Exhibits<HyRecruitItem> = {
  name: '招生',
  idOf: ({recruit_id}) => recruit_id,
  // The audit status is fixed, so neither the page nor the picker can ask for classes in another
  // one. An empty keyword becomes undefined in which, so it is not sent as a search for nothing.
  load: (page, size, asked) => ask('hy_org_recruit_org_recruit_list', {page, size, audit_status: 2, ...which(asked)}),
  draw: (recruit, drawn) => (
    <Ticked name={recruit.recruit_title} drawn={drawn}>
      <HyRecruitListItem data={recruit} callback={drawn.changed} />
    </Ticked>
  ),
  drawToPick: (recruit, drawn) => (
    <View style={[s.bgc_w, {paddingVertical: 10, paddingRight: 12}]}>
      <Ticked name={recruit.recruit_title} drawn={drawn}>
        <OrgRecruitCountdownCard isShowStatus data={recruit} callback={drawn.changed} />
      </Ticked>
    </View>
  ),
  // All chosen rows go in one request, with their ids joined by commas: rows 3 and 8 give "3,8".
  // The same call adds or removes, depending on is_show.
  send: (screen, rows, org_id, is_show, ends) =>
    screen.write({
      path: 'hy_org_recruit_edit_org_recruit_show',
      params: {recruit_ids: rows.map(({recruit_id}) => recruit_id).join(), is_show, org_id},
      ...ends,
    }),
};

/**
 * While choosing, the whole card toggles the tick. Otherwise onPress is undefined and the card is
 * left to its own behaviour.
 */
const drawFlorist = (florist: OrgTeacher, {isSelect, toggle}: Drawn, action?: ReactElement) => (
  <OrgTeacherCard data={florist} isSelect={isSelect} onPress={isSelect === undefined ? undefined : toggle}>
    {action}
  </OrgTeacherCard>
);
export const florists: Exhibits<OrgTeacher> = {
  name: '花艺师',
  idOf: ({teacher_id}) => teacher_id,
  load: (page, size, asked) => ask('hy_org_recruit_org_teacher_list', {page, size, audit_status: 2, ...which(asked)}),
  // The follow button gives way while rows are being ticked, so that a press on the card can only
  // mean choosing.
  draw: (florist, drawn) =>
    drawFlorist(
      florist,
      drawn,
      drawn.isSelect === undefined ? (
        <FollowButton
          offersNotices
          asksFirst={{title: '', text: '确认取消关注该花艺师？', ok: '残忍取关', cancel: '我再想想'}}
          memberId={florist.member_id}
          isFollowed={florist.is_follow ?? 0}
          onChange={drawn.changed}
        />
      ) : undefined,
    ),
  drawToPick: (florist, drawn) => drawFlorist(florist, drawn),
  send: (screen, rows, org_id, is_show, ends) =>
    screen.write({
      path: 'hy_org_recruit_edit_org_teacher_show',
      params: {teacher_ids: rows.map(({teacher_id}) => teacher_id).join(), is_show, org_id},
      ...ends,
    }),
};

const drawLesson = (lesson: HyLessonItem, {isSelect, toggle, changed}: Drawn) => (
  <HyLessonCard
    data={lesson}
    callback={changed}
    isSelect={isSelect}
    onTick={isSelect === undefined ? undefined : toggle}
  />
);
export const lessons: Exhibits<HyLessonItem> = {
  name: '课程',
  // An item_id alone may not tell two rows apart, so the type is part of the key: item 7 of type 1
  // becomes "1_7" and item 7 of type 2 becomes "2_7".
  idOf: ({item_id, type}) => `${type}_${item_id}`,
  columns: 2,
  // The defaults take effect when the caller passes undefined, as the lesson tab does before a
  // filter is set. They then ask for category '' and order '0'.
  load: (page, size, {org_id, keyword, cate_id = '', filter_tab = '0'}) =>
    ask('hy_org_recruit_org_lession_list', {page, size, org_id, cate_id, filter_tab, keyword: keyword || undefined}),
  draw: drawLesson,
  drawToPick: drawLesson,
  // Lessons are sent as pairs of id and type, not as a joined string, for the same reason that
  // idOf needs both.
  send: (screen, rows, org_id, is_show, ends) =>
    screen.write({
      path: 'hy_org_recruit_edit_org_lession_show',
      params: {items: rows.map(({item_id, type}) => ({item_id, type})), is_show, org_id},
      ...ends,
    }),
};
/** The organisation's own lessons (1) or collections (2) on the shelf, to choose from. */
const choiceOf = (type: 1 | 2): Exhibits<HyLessonItem> => ({
  ...lessons,
  // Replaces the loading alone; drawing, keys and sending are still those of lessons. The request
  // always asks for what is not on the page yet, so isShown and the filters are not read here.
  load: (page, size, {keyword}) =>
    ask('hy_org_recruit_org_lession_collection', {page, size, type, keyword, is_close: 1, is_sale: 1}),
});
export const singleLessons = choiceOf(1);
export const collections = choiceOf(2);
