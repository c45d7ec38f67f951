/*
 * Builds the organisations, their classes, and the registrations and evaluations that learners
 * left there. Three small builders fill in what is alike, and their last argument, where they take
 * `own`, is spread last and so overrides any default. Times are given in days relative to `start`,
 * so the classes keep their stages whenever the data is made. Registrations refer to classes by
 * recruit_id, and seedIncome later turns those for paid classes into sales.
 */
import {areaId} from '../places/tree';
import {DAY, dateText} from '../world';
import type {ClassEvaluation, Enrolment, EnrolmentRecords, Registration} from './enrolmentRecords';
import type {Organisation, OrganisationRecords} from './organisationRecords';

const teacher = '10005';
const school = '10006';
const learner = '10007';
/** Learners from the neighbourhood, whom nobody plays. */
const others = ['10021', '10022', '10024', '10025', '10026', '10028', '10029', '10030'];

/** Organisations, the classes that they enrol for, and who has learned there. */
export function seedClasses(start: number): EnrolmentRecords & OrganisationRecords {
  // The logo's number is the end of the member's id without a leading zero: 10006 gives logos/6,
  // followed by ~ and the first two characters of the name. Pictures of rooms and works are
  // numbered by org_id instead. An organisation that should show none has to pass empty lists in
  // `own`, as 503 does.
  const organisation = (
    org_id: string,
    member_id: string,
    org_name: string,
    org_desc: string,
    [city, district, address, lng, lat]: string[],
    own: Partial<Organisation> = {},
  ): Organisation => ({
    org_id,
    member_id,
    org_name,
    org_cover: `logos/${member_id.slice(-2).replace(/^0/, '')}~${org_name.slice(0, 2)}`,
    org_desc,
    legal_person: '顾青穗',
    phone: `138000000${member_id.slice(-2)}`,
    ...areaId(city!, district),
    address: address!,
    lat: lat!,
    lng: lng!,
    licence: 'documents/business_license',
    honours: [],
    env_imgs: [`flowers/shop-interior-${org_id}`, `flowers/classroom-mixed-${org_id}`],
    class_imgs: [],
    work_imgs: [`flowers/basket-mixed-${org_id}`, `flowers/peony-white-${org_id}`],
    review: 'passed',
    refusal: '',
    sent_at: start - 200 * DAY,
    ...own,
  });

  /** Times in days from now: registration opens and closes, the class starts and ends. */
  const enrolment = (
    id: number,
    title: string,
    img: string,
    yuan: number,
    [opens, closes, starts, ends]: number[],
    own: Partial<Enrolment> = {},
  ): Enrolment => {
    // The four numbers may be fractions or negative. For 5301, [-2, 0.03, 2, 3] means that
    // registration opened two days ago and closes in about 43 minutes, and that the class runs
    // from day 2 to day 3.
    const begins = start + starts! * DAY;
    // `day` counts from the start of the class, not from today: 0 is its first day.
    const lesson = (name: string, day: number) => ({
      name,
      day: dateText(begins + day * DAY, 10),
      teacher_id: teacher,
      date_type: 1,
      from: '09:00',
      to: '16:30',
    });
    // A price of 0 makes the class free and sets recruit_type to 1, any other price sets it to 2.
    // The second lesson falls one day after the first, or sooner if the class is shorter than a
    // day. sent_at lies a day before registration opens but at least a day in the past: 5302
    // opened 6 days ago and was sent 7 days ago, while 5303 opens in 2 days and was still sent
    // yesterday.
    return {
      recruit_id: String(id),
      org_id: '501',
      title,
      img: `lessons/${img}`,
      long_img: '',
      desc: '小班教学，花材工具全包，老师一对一指导。从认识花材、打螺旋到包装成品，每一步都亲手做，当天的作品可以带回家。',
      desc_imgs: [],
      notes: '请提前15分钟到教室签到，穿方便活动的衣服。因个人原因不能到课，请在开课前一天联系我们。',
      lessons: [lesson('认识花材与工具', 0), lesson('手法练习与作品制作', Math.min(1, ends! - starts!))],
      recruit_type: yuan ? 2 : 1,
      price: yuan * 100,
      recruit_num: 12,
      recruit_form: 1,
      phone: '13800000006',
      ...areaId('杭州市', '上城区'),
      address: '望江路88号青穗花艺学堂',
      apply_start: start + opens! * DAY,
      apply_end: start + closes! * DAY,
      starts: begins,
      ends: start + ends! * DAY,
      teacher_ids: [teacher],
      interested: 36 + (id % 10) * 17,
      review: 'passed',
      refusal: '',
      sent_at: start + Math.min(opens! - 1, -1) * DAY,
      offered: true,
      open: true,
      cert_title: '',
      ...own,
    };
  };

  // Registrations are numbered in the order in which they are made, from 5401 on, so the order of
  // the list below fixes their ids. The certificate picture of the first one names 5401, and
  // seedIncome builds sale ids from these numbers: put new registrations at the end.
  let last = 5400;
  const registration = (recruit_id: number, member_id: string, days: number, own = {}): Registration => ({
    apply_id: String((last += 1)),
    recruit_id: String(recruit_id),
    member_id,
    time: start - days * DAY,
    signed: false,
    cert_img: '',
    cert_shown: false,
    ...own,
  });
  // The time suits class 5307 alone: it ended 85 days ago, and these were written 78 days ago.
  const evaluation = (member_id: string, grade: number, text: string, imgs: string[] = []): ClassEvaluation => ({
    recruit_id: '5307',
    member_id,
    grade,
    text,
    imgs,
    time: start - 78 * DAY,
  });

  // Together the classes show each stage: 5303 is not open yet, 5301 and 5302 take registrations,
  // 5304 is closed but has not begun, 5305 is running, 5306 and 5307 are over. 5308 has four
  // places and four registrations, so it starts out full. Each registration's age must fall
  // between the opening and closing of its class: those for 5306 are 33 to 36 days old, within its
  // window of 40 to 30 days ago.
  return {
    organisations: [
      organisation(
        '501',
        school,
        '青穗花艺学堂',
        '青穗花艺学堂创办十二年，毕业学员开出两百多家花店。课程从零基础花束到婚礼花艺，小班授课，花材工具全包，毕业后还能回来复训。',
        ['杭州市', '上城区', '望江路88号', '120.203000', '30.246000'],
        {honours: ['2023年度花艺教育优秀机构', '杭州市花卉协会理事单位']},
      ),
      organisation(
        '502',
        '10027',
        '白鹭洲花艺学校',
        '花店老板自己办的学校：教开店、教选品，也教怎样把损耗降下来。',
        ['杭州市', '西湖区', '教工路198号', '120.137000', '30.286000'],
        {legal_person: '陆白鹭'},
      ),
      organisation(
        '503',
        '10031',
        '外滩花房研习社',
        '',
        ['上海市', '黄浦区', '福州路310号', '121.486000', '31.234000'],
        {
          legal_person: '沈外滩',
          env_imgs: [],
          work_imgs: [],
        },
      ),
    ],
    showcase: [
      {org_id: '501', kind: 'recruit', id: '5302'},
      {org_id: '501', kind: 'recruit', id: '5301'},
      {org_id: '501', kind: 'florist', id: teacher},
      {org_id: '501', kind: 'lession', id: '5103'},
      {org_id: '501', kind: 'collection', id: '5202'},
    ],
    florist_invitations: [],
    barred_learners: [{org_id: '501', member_id: '10023', time: start - 20 * DAY}],
    enrolments: [
      enrolment(5301, '周末花束体验班', 'tulip-pink-31', 0, [-2, 0.03, 2, 3]),
      enrolment(5302, '花店开业全能班（14天）', 'rose-red-32', 3680, [-6, 4, 9, 23]),
      enrolment(5303, '婚礼花艺进阶班', 'peony-white-33', 2680, [2, 12, 20, 27], {recruit_num: 8}),
      enrolment(5304, '秋冬花礼设计课', 'lily-pink-34', 980, [-12, -1, 1.5, 4]),
      enrolment(5305, '东方式插花研修', 'lily-white-35', 0, [-20, -8, -2, 5]),
      enrolment(5306, '零基础花束班', 'sunflower-yellow-36', 0, [-40, -30, -25, -22]),
      enrolment(5307, '花束包装速成班', 'rose-peach-37', 0, [-110, -95, -90, -85], {cert_title: '花束包装速成班'}),
      enrolment(5308, '新娘手捧花一日班', 'peony-white-38', 399, [-3, 6, 8, 9], {recruit_num: 4}),
      enrolment(5309, '节日花礼批量制作', 'carnation-pink-39', 1280, [1, 10, 14, 16], {
        review: 'review',
        // Nobody gets to it soon.
        sent_at: start + 30 * DAY,
        offered: false,
      }),
      enrolment(5310, '花艺速成，包教包会', 'gerbera-red-40', 99, [1, 10, 14, 15], {
        review: 'refused',
        refusal: '标题含有夸大宣传的内容，请修改后重新提交',
        offered: false,
      }),
      enrolment(5311, '花店选品与损耗控制', 'hydrangea-blue-41', 580, [-4, 9, 12, 14], {
        org_id: '502',
        teacher_ids: ['10027'],
        phone: '',
        address: '教工路198号',
      }),
    ],
    registrations: [
      registration(5307, '10001', 100, {
        signed: true,
        cert_img: 'diploma-5401~苏芷遥｜花束包装速成班',
        cert_shown: true,
      }),
      registration(5306, learner, 33, {signed: true}),
      registration(5306, '10001', 34, {signed: true}),
      registration(5305, learner, 12),
      ...others.slice(0, 3).map(id => registration(5301, id, 1)),
      ...others.slice(2, 7).map(id => registration(5302, id, 3)),
      ...others.slice(1, 8).map(id => registration(5304, id, 6)),
      ...others.slice(0, 5).map(id => registration(5305, id, 14, {signed: true})),
      ...others.slice(0, 6).map(id => registration(5306, id, 36, {signed: true})),
      ...others.slice(0, 4).map(id => registration(5308, id, 2)),
    ],
    class_evaluations: [
      evaluation(others[0]!, 1, '老师很耐心，三天就能独立包出像样的花束，回店第二天就用上了。', [
        'flowers/rose-peach-71',
      ]),
      evaluation(others[1]!, 1, ''),
      evaluation(others[2]!, 2, '内容很实用，就是教室有点挤。'),
    ],
  };
}
