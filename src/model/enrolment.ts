import {calculateTimeDelta, isLessThanOneHour, isOn, isThanCurrentTime, twoDigits} from '../util';

/** What an enrolment costs. */
export const RecruitType = {FREE: 1, PAID: 2} as const;
/** How the class is held. */
export const RecruitForm = {OFFLINE: 1, ONLINE: 2} as const;
export const recruitFormNames: Record<string, string> = {1: '线下开课', 2: '线上开课'};
/** What introduces the class. */
export const RecruitIntro = {TEXT: 1, IMAGE: 2} as const;
/** The platform's review of what an organisation has published. */
export const AuditStatus = {WAIT: 0, SUCCESS: 1, FAIL: 2} as const;
/** Where an enrolment stands in time. */
export const RecruitStatus = {
  APPLY_WAIT: '1',
  APPLYING: '2',
  RECRUIT_WAIT: '3',
  RECRUITING: '4',
  RECRUIT_END: '5',
} as const;

const names: Record<string, string> = {1: '未开始', 2: '报名中', 3: '待开课', 4: '开课中', 5: '已结课'};
export const _getRecruitStatusStr = (status = ''): string => names[status] ?? '';

type Count = number | string;
/** Unix seconds. */
type Instant = number | string;

/** A florist who teaches a class. */
interface RecruitTeacher {
  teacher_id?: number | string;
  teacher_name?: string;
  member_id?: number | string;
  teacher_avatar?: string;
  teacher_sex?: string | number;
  /** 1: the main one. */
  is_main?: number;
}
export interface RecruitLesson {
  name?: string;
  lession_time?: string;
  teacher_id?: number | string;
  teacher_name?: string;
  /** Part of the day. */
  date_type?: number;
  lession_start_time?: string;
  lession_end_time?: string;
}
interface RecruitPicture {
  thumb_img?: string;
  path_img?: string;
  big_img?: string;
}

/** A class that an organisation enrols for, as lists give it. */
export interface HyRecruitItem {
  recruit_id?: number | string;
  recruit_title?: string;
  recruit_img?: string;
  city_name?: string;
  org_name?: string;
  org_cover?: string;
  addr?: string;
  recruit_txt?: string;
  apply_duration?: string;
  recruit_type?: number | string;
  recruit_price?: string;
  /** Days that the class lasts. */
  day?: Count;
  /** Places; 0 for no limit. */
  recruit_num?: Count;
  apply_num?: Count;
  /** Members who were interested. */
  uv_num?: Count;
  recruit_form?: number | string;
  recruit_phone?: string;
  apply_start_time?: Instant;
  apply_end_time?: Instant;
  recruit_start_time?: Instant;
  recruit_end_time?: Instant;
  apply_start_date?: string;
  apply_end_date?: string;
  recruit_start_date?: string;
  recruit_end_date?: string;
  recruit_status?: number | string;
  /** What the viewer has done: registered, signed in; or was barred from. */
  is_apply?: number;
  is_sign?: number;
  is_black?: number;
  /** 1: the certificates were issued. */
  is_cert_img?: number;
  income_amount?: string;
}
/** All of it, as its own page and its form read it. */
export interface RecruitDetail extends HyRecruitItem {
  org_id?: number | string;
  audit_status?: number;
  /** 1: takes registrations, else paused. */
  status?: number;
  recruit_img_path?: string;
  recruit_long_img?: string;
  recruit_long_img_path?: string;
  refuse_reason_txt?: string;
  apply_desc?: string;
  recruit_desc_type?: number;
  recruit_desc?: string;
  recruit_desc_path?: string;
  recruit_desc_imgs?: RecruitPicture[];
  recruit_lession?: RecruitLesson[];
  /** Titles alone, of enrolments from before lessons had dates. */
  lession_dir?: string[];
  main_teacher_id?: number | string;
  teacher?: RecruitTeacher[];
  province_id?: number | string;
  city_id?: number | string;
  area_id?: number | string;
  area_info?: string;
  address?: string;
  eval_all_count?: Count;
  eval_goods_count?: Count;
  eval_bad_count?: Count;
}

/** Its organisation takes no registrations for now; lists do not tell. */
export const isPaused = ({status}: Pick<RecruitDetail, 'status'>): boolean => status !== undefined && !isOn(status);
export const isPaid = ({recruit_type}: HyRecruitItem): boolean => Number(recruit_type) === RecruitType.PAID;

const isAhead = (time?: Instant) => isThanCurrentTime(Number(time) || 0);
const countOf = (count?: Count) => Number(count) || 0;

/** The stage by the four times, so that it changes with the clock; the server's word where there are none. */
export function stageOf(recruit: HyRecruitItem): string {
  const {apply_start_time, apply_end_time, recruit_start_time, recruit_end_time, recruit_status} = recruit;
  if (!Number(recruit_end_time)) return String(recruit_status ?? '');
  const {APPLY_WAIT, APPLYING, RECRUIT_WAIT, RECRUITING, RECRUIT_END} = RecruitStatus;
  if (!isAhead(recruit_end_time)) return RECRUIT_END;
  if (!isAhead(recruit_start_time)) return RECRUITING;
  if (!isAhead(apply_end_time)) return RECRUIT_WAIT;
  return isAhead(apply_start_time) ? APPLY_WAIT : APPLYING;
}

const HOUR = 3600_000;
/** What is left until a moment, and what happens then; by the second in the last hour. */
function until(time: Instant | undefined, then: string): string {
  const left = Number(time) * 1000 - Date.now();
  const seconds = Math.max(0, Math.ceil(left / 1000));
  const clock = () => `${twoDigits(Math.floor(seconds / 60))}分${twoDigits(seconds % 60)}秒`;
  return `${left < HOUR ? clock() : calculateTimeDelta(Number(time))}${then}`;
}

const nextMoments: Record<string, [moment: keyof HyRecruitItem, then: string]> = {
  1: ['apply_start_time', '后开始报名'],
  2: ['apply_end_time', '后截止报名'],
  3: ['recruit_start_time', '后开课'],
  4: ['recruit_end_time', '后结课'],
};
/** A countdown in the last hour, before that the server's words. */
function nextOf(recruit: HyRecruitItem): string {
  const [moment, then] = nextMoments[stageOf(recruit)] ?? [];
  const time = moment && (recruit[moment] as Instant);
  return isLessThanOneHour(Number(time)) ? until(time, then!) : (recruit.apply_duration ?? '');
}

/** What a tap on the way to a registration does: something is said, or the way goes on. */
type Tap = {says: string} | {leads: 'barred' | 'pay' | 'apply'};

/** Where an enrolment stands for whoever looks at it. */
export interface EnrolmentState {
  stage: string;
  /** In a word, on cards. */
  tag: string;
  /** The class itself in a word, for those who hold it. */
  word: string;
  isFull: boolean;
  /** Places that are free; undefined without a limit. */
  left?: number;
  /** What comes next and when; '' when nothing does. */
  strip: string;
  /** `strip` counts down. */
  isTimed: boolean;
  /** What comes next for the class itself, whoever looks. */
  next: string;
  /** Of the button that registers. */
  label: string;
  isActive: boolean;
  tap: Tap;
}

/**
 * Cards, the strip and the button below a class, and its tap all read it here, so that they say the same at the same
 * second: from the four times, the places and what the viewer has done.
 */
export function enrolmentState(recruit: HyRecruitItem & Pick<RecruitDetail, 'status'>): EnrolmentState {
  const {apply_start_time, apply_end_time, recruit_start_time, recruit_num, is_sign} = recruit;
  const stage = stageOf(recruit);
  const isOver = stage === RecruitStatus.RECRUIT_END;
  const hasApplied = isOn(recruit.is_apply);
  const left = countOf(recruit_num) > 0 ? Math.max(0, countOf(recruit_num) - countOf(recruit.apply_num)) : undefined;
  const isFull = left === 0;

  const opens = isAhead(apply_start_time);
  // Nobody registers for a class that is over, however long its registration was to stay open.
  const isOpen = !opens && isAhead(apply_end_time) && !isOver;
  const isHeld = isPaused(recruit);
  let strip = opens ? until(apply_start_time, '后开始报名') : isOpen ? until(apply_end_time, '后截止报名') : '';
  let isTimed = !!strip;
  let label = opens ? '立即报名' : !isOpen ? '报名已结束' : hasApplied ? '已报名' : '立即报名';
  let isActive = isOpen && !hasApplied && !isHeld;
  if (hasApplied) {
    isTimed = isAhead(recruit_start_time);
    strip = isOver ? '' : isTimed ? until(recruit_start_time, '后开课') : '开课中';
    if (isOver) label = '已结课';
    isActive = !isOver && !isTimed && !isOn(is_sign);
  } else if (isFull) label = '报名已满';

  const tag = () => {
    if (hasApplied) return isTimed ? '已报名' : _getRecruitStatusStr(stage);
    return isOpen ? (isFull ? '报名已满' : '报名中') : _getRecruitStatusStr(stage);
  };
  const tap = (): Tap => {
    if (hasApplied) return {says: isOver ? '已结课' : '您已报名成功'};
    if (isFull) return {says: '报名已满'};
    if (!isOpen) return {says: opens ? '报名即将开始，请等待' : '报名已结束'};
    if (isHeld) return {says: '该招生已暂停报名'};
    return {leads: isOn(recruit.is_black) ? 'barred' : isPaid(recruit) ? 'pay' : 'apply'};
  };
  return {
    stage,
    tag: tag(),
    word: isFull && stage === RecruitStatus.APPLYING ? '报名已满' : _getRecruitStatusStr(stage),
    isFull,
    left,
    strip,
    isTimed,
    next: nextOf(recruit),
    label,
    isActive: isActive && !isFull,
    tap: tap(),
  };
}
