import {newId, now, world} from '../world';
import {findCourse} from './courses';
import type {AcademyNotice} from './floristRecords';
import {organisationOf} from './profiles';

type Hearer = Pick<AcademyNotice, 'member_id' | 'for_org'>;

/** What becomes of a lesson of an organisation its author hears, and the organisation too. */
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
