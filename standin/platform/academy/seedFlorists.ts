/*
 * Builds the florists with their public profiles, followers, VIP membership, study progress and
 * agreed shares. The teacher is written out by hand, while the other four come from one table that
 * feeds both the profiles and the florist records, so the two stay in step through member_id.
 */
import {DAY} from '../world';
import type {Florist, FloristRecords} from './floristRecords';

const teacher = '10005';
const school = '10006';

/** More florists, whom nobody plays: member, name, what they are good at, what they say of themselves. */
const others: [string, string, string[], string][] = [
  ['10021', '苏清棠', ['3', '1'], '婚礼花艺十二年，喜欢把新人的故事藏进花里'],
  ['10022', '季南星', ['4', '5'], '从东方插花入门，一枝一叶都有它的位置'],
  ['10023', '许未迟', ['2', '6', '1'], '开过三家花店，讲的都是踩过的坑和算得清的账'],
  ['10024', '沈小满', ['1'], ''],
];

/** Florists, what they are known for and who follows them. */
export function seedFlorists(start: number): Omit<FloristRecords, 'academy_sales' | 'academy_notices'> {
  // Every florist starts out as passed. `profile` is the part that settleFlorist copies to the
  // academy profile when an application passes; here the profiles are seeded directly, so the two
  // need not agree.
  const florist = (teacher_id: string, member_id: string, own: Partial<Florist> = {}): Florist => ({
    teacher_id,
    member_id,
    review: 'passed',
    refusal: '',
    sent_at: start - 200 * DAY,
    works: ['flowers/rose-champagne-9', 'flowers/basket-mixed-2', 'flowers/peony-pink-9'],
    certificates: ['documents/permit'],
    profile: {avatar: 'avatars/5', sex: '1', cate_ids: ['1', '3', '4']},
    remark: '',
    ...own,
  });
  // Pictures and sex alternate with the position in the table: the first gets avatars/71 and '1',
  // the second avatars/man-72 and '2'. The list of home pictures has just four names, so a fifth
  // florist needs a fifth name. The rate of 70 applies to the teacher's lessons that belong to
  // 501: 5900 cents would split into 4130 for her and 1770 for the school. 10022 has no entry, and
  // divideRate then leaves him everything.
  return {
    academy_profiles: [
      {
        member_id: teacher,
        name: '',
        avatar: '',
        sex: '1',
        about: '十年花艺师，喜欢把花束做得像刚从花园里采来',
        home_img: 'lessons/peony-white-41',
        cate_ids: ['1', '3', '4'],
        auto_video: false,
      },
      ...others.map(([member_id, name, cate_ids, about], at) => ({
        member_id,
        name,
        avatar: `avatars/${at % 2 ? 'man-' : ''}${71 + at}`,
        sex: at % 2 ? '2' : '1',
        about,
        home_img: `lessons/${['peony-pink', 'lily-white', 'sunflower-yellow', 'tulip-purple'][at]}-${42 + at}`,
        cate_ids,
        auto_video: false,
      })),
    ],
    florists: [florist('401', teacher), ...others.map(([member_id], at) => florist(String(402 + at), member_id))],
    academy_follows: [
      {member_id: '10006', other_id: teacher, time: start - 60 * DAY},
      {member_id: '10007', other_id: teacher, time: start - 35 * DAY},
      {member_id: '10007', other_id: school, time: start - 34 * DAY},
      {member_id: '10001', other_id: teacher, time: start - 12 * DAY},
      ...['10002', '10005', '10006', '10025', '10026'].map(member_id => ({
        member_id,
        other_id: '10021',
        time: start - 80 * DAY,
      })),
      ...['10002', '10027'].map(member_id => ({member_id, other_id: '10023', time: start - 75 * DAY})),
      {member_id: teacher, other_id: school, time: start - 90 * DAY},
    ],
    academy_vips: [{member_id: '10002', plan: 'year_card', until: start + 200 * DAY, auto: false}],
    academy_studies: [
      {member_id: '10001', lession_id: '5105', seconds: 30, finished: true, time: start - 2 * DAY},
      {member_id: '10001', lession_id: '5101', seconds: 12, finished: false, time: start - DAY},
    ],
    divide_rates: [{org_id: '501', member_id: teacher, rate: 70}],
  };
}
