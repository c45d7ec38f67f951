/*
 * Builds the academy's starting records from short tables, with times counted back or forward from
 * `start`. Lessons, collections and marks are made here; classes, florists, learning, income and
 * notices come from the other seeders and are merged into one object. The order matters:
 * seedIncome needs the finished classes, and seedNotices needs the finished records. Besides
 * returning records, the call changes `world`, because seedIncome books money on the balances of
 * its members.
 */
import {DAY, HOUR, type World} from '../world';
import type {AcademyRecords, CourseMark, Lesson, LessonCollection} from './records';
import {seedClasses} from './seedClasses';
import {seedFlorists} from './seedFlorists';
import {seedIncome} from './seedIncome';
import {seedLearning} from './seedLearning';
import {seedNotices} from './seedNotices';

const teacher = '10005';
const school = '10006';

/** Category, title, picture, author, fee class, price in yuan, minutes, learners, days since its upload. */
type Row = [string, string, string, string, number, number, number, number, number];
/**
 * A lesson's id comes from its position: the first row is 5101, the sixth 5106, the last 5121.
 * Collections, marks, sales and bundles refer to these ids, and the lesson builder singles out
 * positions 10 and 11 for their review state. Add new rows at the end; one put in between would
 * shift all that follow to other ids.
 */
const lessons: Row[] = [
  ['1', '韩式圆形花束：从打螺旋到包装', 'peony-pink-1', teacher, 1, 0, 18, 12680, 1],
  ['1', '九支红玫瑰的三种包法', 'rose-red-2', teacher, 2, 0, 12, 8420, 4],
  ['2', '开业花篮：两米也不倒的骨架', 'sunflower-yellow-3', school, 2, 0, 26, 5310, 6],
  ['3', '婚礼桌花：一小时做完十二桌', 'rose-white-4', school, 3, 39, 42, 3260, 9],
  ['4', '认识花材：二十种常用配叶', 'lily-white-5', teacher, 1, 0, 15, 9940, 12],
  ['3', '新娘手捧花：瀑布形与自然系', 'peony-white-6', teacher, 3, 59, 38, 4180, 14],
  ['5', '绣球醒花与保鲜，救回蔫掉的花头', 'hydrangea-blue-7', school, 2, 0, 9, 15200, 18],
  ['2', '抱抱桶：小桶也有大体量', 'tulip-purple-8', teacher, 3, 29, 21, 2870, 20],
  ['6', '节日备货怎么算：少浪费三成花材', 'carnation-pink-9', school, 2, 0, 24, 6120, 25],
  ['3', '婚礼走道花：椅背与路引一次布好', 'lily-pink-10', school, 3, 49, 33, 1960, 30],
  ['1', '向日葵花束的配色练习', 'sunflower-orange-11', teacher, 1, 0, 14, 0, 0],
  ['6', '同城推广实战', 'gerbera-red-12', teacher, 3, 99, 30, 0, 2],
  ['3', '草坪婚礼：花门的结构与填花', 'rose-champagne-51', '10021', 3, 88, 46, 1520, 41],
  ['3', '胸花与手腕花，十分钟一对', 'rose-white-52', '10021', 1, 0, 11, 1810, 47],
  ['1', '法式自然风花束', 'peony-white-53', '10021', 2, 0, 23, 1460, 55],
  ['1', '郁金香花束怎样不软头', 'tulip-pink-54', '10021', 1, 0, 9, 1330, 63],
  ['3', '婚车装饰：牢固又不伤漆', 'rose-pink-55', '10021', 3, 35, 17, 980, 70],
  ['4', '瓶插三主枝，比例一看就懂', 'lily-white-56', '10022', 1, 0, 19, 1240, 44],
  ['5', '鲜切花保鲜剂该怎么选', 'hydrangea-blue-57', '10022', 2, 0, 13, 870, 58],
  ['6', '花店第一年：房租、损耗和毛利', 'sunflower-yellow-58', '10023', 3, 69, 52, 1690, 49],
  ['2', '开业花篮的报价与搭配', 'gerbera-orange-59', '10023', 1, 0, 16, 1120, 66],
];

export function seedAcademy(start: number, world: World): AcademyRecords {
  // Fields that lessons and collections have in common. Work by the school or by 10022 belongs to
  // organisation 501, which makes that organisation the seller when percentsOf shares a price; for
  // the others org_id stays empty and the author sells.
  const course = (title: string, img: string, member_id: string, days: number) => ({
    title,
    desc: `${title}。跟着视频一步一步做，适合花店日常接单。`,
    img: `lessons/${img}`,
    member_id,
    // One florist teaches for the school only.
    org_id: [school, '10022'].includes(member_id) ? '501' : '',
    is_sale: true,
    is_top: false,
    refusal: '',
    sent_at: start - days * DAY - 2 * HOUR,
    time: start - days * DAY - 2 * HOUR,
  });
  // Prices are in cents, and the VIP price is 80 % of the full one: 39 yuan gives 3900 and 3120.
  // The odd seconds in the duration only vary with the position: row 3 lasts 42 * 60 + 51 = 2571
  // seconds. The shared fields must be spread first, since sent_at and refusal below replace them
  // for the lesson under review (5111) and the refused one (5112).
  const lesson = ([cate_id, title, img, by, lession_type, yuan, minutes, learned, days]: Row, at: number): Lesson => ({
    ...course(title, img, by, days),
    lession_id: String(5101 + at),
    cate_id,
    lession_type,
    price: yuan * 100,
    vip_price: yuan * 80,
    duration: minutes * 60 + ((at * 17) % 60),
    learned,
    review: at === 10 ? 'review' : at === 11 ? 'refused' : 'passed',
    // Nobody looks at this one until it is decided.
    ...(at === 10 && {sent_at: start + 300 * DAY}),
    refusal: at === 11 ? '视频画面不清晰，请重新拍摄后上传' : '',
    video: '',
    label_ids: [],
  });
  // The charge model also decides who made the collection and its category: 1 is the teacher's in
  // category 1, anything else the school's in category 3. The number of learners follows from the
  // price, so 68 yuan gives 2000 + 476 = 2476.
  const collection = (
    id: string,
    title: string,
    img: string,
    charge_model: number,
    yuan: number,
    lession_ids: string[],
  ): LessonCollection => ({
    ...course(title, img, charge_model === 1 ? teacher : school, 8),
    collection_id: id,
    cate_id: charge_model === 1 ? '1' : '3',
    charge_model,
    price: yuan * 100,
    vip_price: yuan * 80,
    learned: 2000 + yuan * 7,
    review: 'passed',
    lession_ids,
  });

  // Made once and kept, because the same enrolments and registrations go into the records and into
  // seedIncome, which derives the sales of classes from them.
  const classes = seedClasses(start);
  const records = {
    ...seedFlorists(start),
    ...classes,
    ...seedLearning(start),
    ...seedIncome(start, world, classes),
    lesson_labels: ['零基础', '花束', '配色', '保鲜', '节日', '开店'].map((label_name, at) => ({
      label_id: String(at + 1),
      label_name,
    })),
    lesson_categories: ['花束包装', '花篮花礼', '婚礼花艺', '插花基础', '养护保鲜', '花店经营'].map((name, at) => ({
      category_id: String(at + 1),
      name,
    })),
    lessons: lessons.map(lesson),
    collections: [
      collection('5201', '七天学会花店基本功', 'mixed-21', 1, 0, ['5101', '5102', '5106']),
      collection('5202', '婚礼花艺全套课', 'rose-champagne-22', 2, 68, ['5104', '5110']),
    ],
    course_marks: [
      {member_id: '10001', kind: 'praise', course: 'lession', id: '5101', time: start - DAY},
      {member_id: '10007', kind: 'praise', course: 'lession', id: '5101', time: start - 20 * HOUR},
      {member_id: '10007', kind: 'collect', course: 'lession', id: '5105', time: start - 3 * DAY},
      {member_id: '10001', kind: 'collect', course: 'lession', id: '5106', time: start - 2 * DAY},
      {member_id: '10001', kind: 'collect', course: 'collection', id: '5202', time: start - 4 * DAY},
      {member_id: '10002', kind: 'praise', course: 'lession', id: '5106', time: start - 5 * DAY},
      {member_id: '10001', kind: 'praise', course: 'lession', id: '5104', time: start - 7 * DAY},
    ] satisfies CourseMark[],
  };
  return {...records, academy_notices: seedNotices(start, records)};
}
