import {
  type RecruitDetail,
  RecruitForm,
  RecruitIntro,
  type RecruitLesson,
  RecruitType,
} from '../../../../model/enrolment';
import {dateWithString, dateYMD, recordsIn, textsIn} from '../../../../util';
import {keptPicture, type MediaItem, type StoredPicture} from '../../media/media';

/** The four times of a class. */
export const RecruitTimeType = {RECRUIT_START: 1, RECRUIT_END: 2, APPLY_START: 3, APPLY_END: 4} as const;
export type RecruitTimeType = (typeof RecruitTimeType)[keyof typeof RecruitTimeType];
const {RECRUIT_START, RECRUIT_END, APPLY_START, APPLY_END} = RecruitTimeType;
/** Unix seconds; 0 while nothing was chosen. */
export type Times = Record<RecruitTimeType, number>;

export const timeNames: [RecruitTimeType, string][] = [
  [APPLY_START, '开始报名时间'],
  [APPLY_END, '截止报名时间'],
  [RECRUIT_START, '开课时间'],
  [RECRUIT_END, '结课时间'],
];
/** The time that each one must follow, with the message when it does not. */
const bounds: Partial<Record<RecruitTimeType, [after: RecruitTimeType, message: string]>> = {
  [APPLY_END]: [APPLY_START, '截止报名时间必须大于开始报名时间'],
  [RECRUIT_START]: [APPLY_START, '开课时间必须大于开始报名时间'],
  [RECRUIT_END]: [RECRUIT_START, '结课时间必须大于开课时间'],
};
/** Why a time does not go with the others; '' when it does. */
export function timeFault(type: RecruitTimeType, times: Times): string {
  const [after, message = ''] = bounds[type] ?? [];
  return after && times[after] && times[type] <= times[after] ? message : '';
}
const DAY = 24 * 3600;
/** What the picker of a time begins with: the present value, or a day after the time that it must follow. */
export function likelyTime(type: RecruitTimeType, times: Times): Date | undefined {
  const [after] = bounds[type] ?? [];
  const seconds = times[type] || (after && times[after] && times[after] + DAY);
  return seconds ? new Date(seconds * 1000) : undefined;
}
const dayOf = (seconds: number) => dateWithString(dateYMD(seconds));
/** Whether a day is one of the class; its first and its last day count too. */
export function isLessonDay(day: string, times: Times): boolean {
  const begins = dateWithString(day).getTime() / 1000;
  const firstDay = dayOf(times[RECRUIT_START]).getTime() / 1000;
  return begins >= firstDay && begins < times[RECRUIT_END];
}

export interface Teacher {
  teacher_id: number | string;
  teacher_name: string;
}
/** One lesson of the catalogue. */
export interface CatalogEntry {
  value: string;
  /** "yyyy-MM-dd", '' while open. */
  lession_time: string;
  teacher?: Teacher;
  date_type: number;
  lession_start_time: string;
  lession_end_time: string;
}
export const newLesson = (value = ''): CatalogEntry => ({
  value,
  lession_time: '',
  date_type: 1,
  lession_start_time: '08:00',
  lession_end_time: '22:00',
});
/** Parts of a day that a lesson may take. */
export const dayParts = ['全天', '上午', '下午', '晚上'];

/** An enrolment as its form holds it. */
export interface Publication {
  /** Of the one that is changed; undefined for a new one. */
  audit_status?: number;
  refusal: string;
  title: string;
  type: number;
  price: string;
  places: string;
  form: number;
  times: Times;
  /** The main one first; an entry without a florist is still to be chosen. */
  teachers: (Teacher | undefined)[];
  lessons: CatalogEntry[];
  /** The start of the class when its lessons got their days, in Unix seconds. */
  plannedFor: number;
  areaInfo: string;
  provinceId: number | string;
  cityId: number | string;
  areaId: number | string;
  address: string;
  phone: string;
  cover?: StoredPicture;
  wide?: StoredPicture;
  descType: number;
  desc: string;
  descImgs: MediaItem[];
  notes: string;
}

export const blankPublication = (): Publication => ({
  refusal: '',
  title: '',
  type: RecruitType.FREE,
  price: '',
  places: '',
  form: RecruitForm.OFFLINE,
  times: {[APPLY_START]: 0, [APPLY_END]: 0, [RECRUIT_START]: 0, [RECRUIT_END]: 0},
  teachers: [undefined],
  lessons: [newLesson(), newLesson()],
  plannedFor: 0,
  areaInfo: '',
  provinceId: 0,
  cityId: 0,
  areaId: 0,
  address: '',
  phone: '',
  descType: RecruitIntro.IMAGE,
  desc: '',
  descImgs: [],
  notes: '',
});

/**
 * The class with other times. Lessons that no longer lie on its days move along with its start; those of a class that has
 * only become longer stay where they are.
 */
export function withTimes({lessons, plannedFor}: Publication, times: Times) {
  const start = times[RECRUIT_START];
  if (!lessons.some(({lession_time}) => lession_time)) return {times, lessons, plannedFor: start};
  const isTaught = (all: CatalogEntry[]) =>
    all.every(({lession_time}) => !lession_time || isLessonDay(lession_time, times));
  const days = Math.round((dayOf(start).getTime() - dayOf(plannedFor).getTime()) / 1000 / DAY);
  const moved = lessons.map(lesson => {
    if (!lesson.lession_time) return lesson;
    const day = dateWithString(lesson.lession_time);
    day.setDate(day.getDate() + days);
    return {...lesson, lession_time: dateYMD(day)};
  });
  return isTaught(lessons) || !isTaught(moved)
    ? {times, lessons, plannedFor}
    : {times, lessons: moved, plannedFor: start};
}

const lessonOf = ({name = '', teacher_id, teacher_name = '', ...lesson}: RecruitLesson): CatalogEntry => ({
  ...newLesson(name),
  lession_time: lesson.lession_time ?? '',
  teacher: teacher_id && Number(teacher_id) ? {teacher_id, teacher_name} : undefined,
  date_type: lesson.date_type || 1,
  lession_start_time: lesson.lession_start_time || '08:00',
  lession_end_time: lesson.lession_end_time || '22:00',
});
const kept = (url = '', dir_path = ''): StoredPicture | undefined => (url && dir_path ? {url, dir_path} : undefined);

/** The enrolment that is to be changed. */
export function publicationOf(recruit: RecruitDetail): Publication {
  const {recruit_desc = '', recruit_num} = recruit;
  const descType = Number(recruit.recruit_desc_type ?? RecruitIntro.IMAGE);
  const lessons = recordsIn(recruit.recruit_lession).map(lessonOf);
  const titles = textsIn(recruit.lession_dir).map(newLesson);
  const teachers = recordsIn(recruit.teacher).map(({teacher_id = '', teacher_name = ''}) => ({
    teacher_id,
    teacher_name,
  }));
  const pictures = recordsIn(recruit.recruit_desc_imgs).map(({thumb_img, path_img, big_img}) =>
    keptPicture(big_img || thumb_img, path_img, thumb_img),
  );
  const isPictures = descType === RecruitIntro.IMAGE;
  return {
    ...blankPublication(),
    audit_status: Number(recruit.audit_status),
    refusal: recruit.refuse_reason_txt ?? '',
    title: recruit.recruit_title ?? '',
    type: Number(recruit.recruit_type) || RecruitType.FREE,
    price: Number(recruit.recruit_price) > 0 ? String(recruit.recruit_price) : '',
    places: Number(recruit_num) > 0 ? String(recruit_num) : '',
    form: Number(recruit.recruit_form) || RecruitForm.OFFLINE,
    times: {
      [APPLY_START]: Number(recruit.apply_start_time) || 0,
      [APPLY_END]: Number(recruit.apply_end_time) || 0,
      [RECRUIT_START]: Number(recruit.recruit_start_time) || 0,
      [RECRUIT_END]: Number(recruit.recruit_end_time) || 0,
    },
    teachers: teachers.length ? teachers : [undefined],
    lessons: lessons.length ? lessons : titles.length ? titles : [newLesson(), newLesson()],
    plannedFor: Number(recruit.recruit_start_time) || 0,
    areaInfo: recruit.area_info ?? '',
    provinceId: recruit.province_id ?? 0,
    cityId: recruit.city_id ?? 0,
    areaId: recruit.area_id ?? 0,
    address: recruit.address ?? '',
    phone: recruit.recruit_phone ?? '',
    cover: kept(recruit.recruit_img, recruit.recruit_img_path),
    wide: kept(recruit.recruit_long_img, recruit.recruit_long_img_path),
    descType,
    desc: isPictures ? '' : recruit_desc,
    // Once an introduction was a single picture.
    descImgs:
      pictures.length || !isPictures || !recruit_desc
        ? pictures
        : [keptPicture(recruit_desc, recruit.recruit_desc_path)],
    notes: recruit.apply_desc ?? '',
  };
}

/** What learners usually have to know. */
export const notesTemplate = `1. 报名成功后请保持电话畅通，开课前一天我们会与您确认。
2. 请提前15分钟到教室签到，穿方便活动的衣服。
3. 花材与工具由机构准备，当天完成的作品可以带走。
4. 因个人原因不能到课，请在开课前一天联系我们。`;
