import {DAY} from '../world';
import type {Florist, FloristRecords} from './floristRecords';

const teacher = '10005';
const school = '10006';

/** Florists, what they are known for and who follows them. */
export function seedFlorists(start: number): Omit<FloristRecords, 'academy_sales' | 'academy_notices'> {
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
    ],
    florists: [florist('401', teacher)],
    academy_follows: [
      {member_id: '10006', other_id: teacher, time: start - 60 * DAY},
      {member_id: '10007', other_id: teacher, time: start - 35 * DAY},
      {member_id: '10007', other_id: school, time: start - 34 * DAY},
      {member_id: '10001', other_id: teacher, time: start - 12 * DAY},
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
