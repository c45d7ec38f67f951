import {yuan} from '../money/account';
import {newId, now, world} from '../world';
import {findCourse} from './courses';
import type {AcademyNotice, AcademySale} from './floristRecords';
import {organisationOf} from './profiles';

/** Screens of the app, by what a notice is about. */
const screens: Record<AcademyNotice['about'], (id: string) => string> = {
  lession: id => `ZurIvLessonDetailPage?id=${id}`,
  collection: id => `ZurIvCollectLessonDetailPage?collection_id=${id}`,
  article: id => `ZurIvTeacherSpecialPage?id=${id}`,
  post: id => `ZurIvFindDetailPage?id=${id}`,
  recruit: id => `ZurIvEnrollmentIntroductionPage?recruit_id=${id}`,
  // The academy's home asks for the answer.
  invitation: () => 'ZurIvPage',
  '': () => '',
};
const deeds: Partial<Record<AcademyNotice['kind'], string>> = {
  comment: '有人在讨论中评论了您',
  like: '有人点赞了您的课程',
  eval: '有人评价了您的课程',
};
/** To see what the academy brings in. */
export const incomeLimit = 'hy_teacher';
/** The sum that came in, for those who may know it. An organisation's list shows it by itself. */
export const noticeText = ({text, amount, for_org}: AcademyNotice, seesIncome: boolean) =>
  text + (amount && seesIncome && !for_org ? `，收益${yuan(amount)}元已计入账户余额` : '');
const screenOf = ({about, id, amount, screen}: AcademyNotice) =>
  screen || (amount ? 'ZurIvMyIncomePage' : screens[about](id));
/** Where a notice leads; '' when it says all there is. */
export const linkOf = (notice: AcademyNotice): string => {
  const screen = screenOf(notice);
  return screen && `zinquo://${screen}`;
};
/** A notice as the phone shows it, and where a tap on it leads. */
export function asPush(notice: AcademyNotice, seesIncome: boolean) {
  const {notice_id, kind, title, amount, for_org} = notice;
  const centre = for_org ? 'ZurIvOrganizationMessagePage' : 'ZurIvMessagePage';
  const sum = amount && for_org && seesIncome ? `，收益${yuan(amount)}元` : '';
  return {
    id: notice_id,
    title: deeds[kind] ?? title,
    text: (noticeText(notice, seesIncome) || title) + sum,
    url: linkOf(notice) || `zinquo://${centre}`,
  };
}

const sold: Record<AcademySale['kind'], string> = {
  lession: '课程售出',
  collection: '合集售出',
  recruit: '招生收益已到账',
};
/** What a part of the price has brought to whom it belongs. */
export const incomeNotice = (
  {org_id, amount, percent}: AcademySale['shares'][number],
  kind: AcademySale['kind'],
  what: string,
): Partial<AcademyNotice> => ({
  for_org: !!org_id,
  // A florist has no list of orders.
  kind: org_id ? 'order' : 'system',
  title: sold[kind],
  text: org_id ? `「${what}」` : `「${what}」售出${amount ? '' : `，您的分成比例为${percent}%，没有收益`}`,
  amount,
});

type Hearer = Pick<AcademyNotice, 'member_id' | 'for_org'>;

/** Whom a notice about a lesson goes to: its author, and the organisation that the lesson belongs to. */
function hearers(member_id: string, {about, id = '', for_org = false}: Partial<AcademyNotice>): Hearer[] {
  const course = about === 'lession' || about === 'collection' ? findCourse(about, id) : undefined;
  const org = course?.member_id === member_id ? organisationOf(course.org_id) : undefined;
  if (!org) return [{member_id, for_org}];
  const ofOrg = {member_id: org.member_id, for_org: true};
  return org.member_id === member_id ? [ofOrg] : [{member_id, for_org: false}, ofOrg];
}

/** Tells a member something, or with `for_org` the organisation that it runs. Nobody hears of what it did itself. */
export function tellAcademy(member_id: string, own: Partial<AcademyNotice> = {}): void {
  for (const hearer of hearers(member_id, own)) {
    if (!hearer.member_id || own.from_id === hearer.member_id) continue;
    world.academy_notices.push({
      notice_id: newId(),
      kind: 'system',
      title: '',
      text: '',
      from_id: '',
      about: '',
      id: '',
      reply_id: '',
      amount: 0,
      time: now(),
      read: false,
      ...own,
      ...hearer,
    });
  }
}
