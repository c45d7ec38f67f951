/*
 * Pins down what `enrolmentState` derives from a class's four times, its places and what the
 * viewer has done. Records are built as offsets in seconds from a fixed `now`, and the clock is
 * frozen at that moment before each test, so countdown texts can be compared exactly.
 */
import {enrolmentState, type RecruitDetail} from './enrolment';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const now = 1_760_000_000;
// The fake clock takes milliseconds, while the records hold seconds. Setting it anew for each test
// keeps a time moved by one test out of the next.
beforeEach(() => jest.useFakeTimers({now: now * 1000}));

/** Registration opens and closes, the class starts and ends, in seconds from now. */
const recruit = ([opens, closes, starts, ends]: number[], own: RecruitDetail = {}): RecruitDetail => ({
  apply_start_time: now + opens!,
  apply_end_time: now + closes!,
  recruit_start_time: now + starts!,
  recruit_end_time: now + ends!,
  recruit_type: 1,
  ...own,
});
/**
 * Opening is 2400 seconds away, under an hour, so the strip counts in minutes and seconds: 40分00秒.
 */
const before = [40 * MINUTE, DAY, 2 * DAY, 3 * DAY];
const open = [-DAY, 3 * DAY + 2 * HOUR, 9 * DAY, 20 * DAY];
const closed = [-3 * DAY, -DAY, 2 * DAY, 3 * DAY];
const running = [-9 * DAY, -5 * DAY, -DAY, DAY];
/**
 * The class ends exactly at `now`, which must already count as over.
 */
const over = [-9 * DAY, -8 * DAY, -7 * DAY, 0];
/** The class starts while its registration stays open. */
const overlap = [-DAY, 2 * DAY, -HOUR, 5 * DAY];
/**
 * One count is a number and the other a string, as either may arrive; both are converted before
 * the free places come out as 0.
 */
const full = {recruit_num: 20, apply_num: '20'};
const mine = {is_apply: 1};

// The order of the checks matters: having registered outranks a full class, and a pause outranks
// being barred or having to pay. A barred viewer keeps an active button, because the tap itself
// leads to 'barred'.
test.each<
  [string, RecruitDetail, stage: string, tag: string, strip: string, label: string, active: boolean, tap: string]
>([
  ['not yet open', recruit(before), '1', '未开始', '40分00秒后开始报名', '立即报名', false, '报名即将开始，请等待'],
  ['open', recruit(open), '2', '报名中', '3天2小时后截止报名', '立即报名', true, 'apply'],
  ['open and paid', recruit(open, {recruit_type: 2}), '2', '报名中', '3天2小时后截止报名', '立即报名', true, 'pay'],
  [
    'barred',
    recruit(open, {recruit_type: 2, is_black: 1}),
    '2',
    '报名中',
    '3天2小时后截止报名',
    '立即报名',
    true,
    'barred',
  ],
  [
    'paused',
    recruit(open, {recruit_type: 2, status: 0}),
    '2',
    '报名中',
    '3天2小时后截止报名',
    '立即报名',
    false,
    '该招生已暂停报名',
  ],
  ['full', recruit(open, full), '2', '报名已满', '3天2小时后截止报名', '报名已满', false, '报名已满'],
  [
    'without a limit',
    recruit(open, {recruit_num: 0, apply_num: 90}),
    '2',
    '报名中',
    '3天2小时后截止报名',
    '立即报名',
    true,
    'apply',
  ],
  ['registered', recruit(open, {...full, ...mine}), '2', '已报名', '9天后开课', '已报名', false, '您已报名成功'],
  ['closed', recruit(closed), '3', '待开课', '', '报名已结束', false, '报名已结束'],
  ['running', recruit(running), '4', '开课中', '', '报名已结束', false, '报名已结束'],
  ['running, registered', recruit(running, mine), '4', '开课中', '开课中', '报名已结束', true, '您已报名成功'],
  [
    'running, signed in',
    recruit(running, {...mine, is_sign: 1}),
    '4',
    '开课中',
    '开课中',
    '报名已结束',
    false,
    '您已报名成功',
  ],
  ['running and open', recruit(overlap), '4', '报名中', '2天后截止报名', '立即报名', true, 'apply'],
  ['over', recruit(over), '5', '已结课', '', '报名已结束', false, '报名已结束'],
  ['over, registered', recruit(over, mine), '5', '已结课', '', '已结课', false, '已结课'],
  [
    'over before its registration closes',
    recruit([-DAY, DAY, -HOUR, 0]),
    '5',
    '已结课',
    '',
    '报名已结束',
    false,
    '报名已结束',
  ],
])('a class %s reads the same everywhere', (_, record, ...expected) => {
  const {stage, tag, strip, label, isActive, tap} = enrolmentState(record);
  // A tap holds either a text to say or a way to go on, so the last column stands for whichever is
  // there.
  expect([stage, tag, strip, label, isActive, 'says' in tap ? tap.says : tap.leads]).toEqual(expected);
});

test('everything turns in the second in which a countdown ends', () => {
  const record = recruit([1, DAY, 2 * DAY, 3 * DAY]);
  const seen = () => {
    const {strip, isActive, next} = enrolmentState(record);
    return [strip, isActive, next];
  };
  jest.setSystemTime(now * 1000 + 999);
  expect(seen()).toEqual(['00分01秒后开始报名', false, '00分01秒后开始报名']);
  // One millisecond later the opening time is no longer ahead. Closing is then 86399 seconds away,
  // hence 23小时59分钟, and `next` is empty because the record has no `apply_duration`.
  jest.setSystemTime(now * 1000 + 1000);
  expect(seen()).toEqual(['23小时59分钟后截止报名', true, '']);
});

test('who holds a full class reads that it is full, until its registration has ended', () => {
  const full = {recruit_num: 3, apply_num: 3};
  expect(enrolmentState(recruit([-DAY, DAY, 2 * DAY, 3 * DAY], full)).word).toBe('报名已满');
  // Registration closed a day ago, so the stage is '3' and the full places no longer change the
  // word.
  expect(enrolmentState(recruit([-2 * DAY, -DAY, DAY, 2 * DAY], full)).word).toBe('待开课');
});

test('a record without times stands where the server says', () => {
  // Without `recruit_end_time` the stage is taken from `recruit_status`, turned into a string.
  const record = {recruit_status: 4, apply_duration: '5月1日结课'};
  expect(enrolmentState(record)).toMatchObject({stage: '4', next: '5月1日结课'});
});
