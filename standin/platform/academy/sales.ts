import {need} from '../answers';
import type {Cents, Member} from '../members/records';
import {moveMoney} from '../money/account';
import {MoneyKind} from '../money/records';
import {DAY, findMember, newId, now, world} from '../world';
import {type AnyCourse, findCollection, findCourse, findLesson, idOf, isEmpty, kindOf, newest} from './courses';
import type {AcademySale} from './floristRecords';
import {incomeNotice, tellAcademy} from './notices';
import {academyPerson, organisationOf} from './profiles';

type Kind = AcademySale['kind'];
/** Days after a class in which its learners may still complain; then its income is paid out. */
export const SETTLES_AFTER = 7 * DAY;

const share = (member_id: string, org_id: string, amount: Cents, arrived: number, percent?: number) => ({
  member_id,
  org_id,
  amount,
  arrived,
  percent,
});

/** What a florist keeps of a lesson that belongs to the organisation; all of it unless they agreed on less. */
export const divideRate = (orgId: string, memberId: string): number =>
  world.divide_rates.find(({org_id, member_id}) => org_id === orgId && member_id === memberId)?.rate ?? 100;

/**
 * How the price of a course is shared, in percent; its seller comes first. A collection counts as the lessons that its buyer
 * did not have yet: each brings the same part of the price, which is shared as if the lesson were sold alone.
 */
function percentsOf(course: AnyCourse, buyer: string) {
  const seller = organisationOf(course.org_id);
  const sharers = [{member_id: seller?.member_id ?? course.member_id, org_id: seller?.org_id ?? '', percent: 0}];
  const lessons = 'lession_ids' in course ? course.lession_ids.flatMap(id => findLesson(id) ?? []) : [];
  const paid = lessons.filter(
    ({lession_id, lession_type, member_id}) =>
      lession_type !== 1 && member_id !== buyer && !hasBought(buyer, 'lession', lession_id),
  );
  const parts = paid.length ? paid : [course];
  const add = (member_id: string, org_id: string, percent: number) => {
    let sharer = sharers.find(one => one.member_id === member_id && one.org_id === org_id);
    if (!sharer) sharers.push((sharer = {member_id, org_id, percent: 0}));
    sharer.percent += percent / parts.length;
  };
  for (const {member_id, org_id} of parts) {
    // When a florist's collection belongs to an organisation, so do her own lessons in it.
    const org = organisationOf(org_id || (member_id === course.member_id ? course.org_id : ''));
    const isMade = org?.member_id !== member_id;
    const rate = !isMade ? 0 : org ? divideRate(org.org_id, member_id) : 100;
    // Added also with 0 percent, so that the florist is told of the sale.
    if (isMade) add(member_id, '', rate);
    if (org) add(org.member_id, org.org_id, 100 - rate);
  }
  return sharers;
}
/** The amounts for all who share the price; the seller gets what rounding leaves over. */
function courseShares(course: AnyCourse, buyer: string, amount: Cents, time: number) {
  const [seller, ...others] = percentsOf(course, buyer);
  const percentOf = ({percent}: {percent: number}) => (others.length ? Number(percent.toFixed(2)) : undefined);
  let left = amount;
  const shares = others.map(one => {
    const part = Math.min(left, Math.round((amount * one.percent) / 100));
    left -= part;
    return share(one.member_id, one.org_id, part, time, percentOf(one));
  });
  return [...shares, share(seller!.member_id, seller!.org_id, left, time, percentOf(seller!))];
}

/**
 * Records that somebody has paid for a lesson, a collection or a class. Teachers are paid at once for lessons, and some days
 * after its end for a class.
 */
export function sell(buyer: string, kind: Kind, id: string, amount: Cents, time = now()): AcademySale {
  const enrolment = kind === 'recruit' ? world.enrolments.find(({recruit_id}) => recruit_id === id) : undefined;
  const course = kind === 'recruit' ? undefined : findCourse(kind, id);
  const org = organisationOf(enrolment?.org_id ?? '');
  const shares = course
    ? courseShares(course, buyer, amount, time)
    : org
      ? [share(org.member_id, org.org_id, amount, 0)]
      : [];
  const lession_ids = course && 'collection_id' in course ? [...course.lession_ids] : undefined;
  const sale: AcademySale = {sale_id: newId(), member_id: buyer, kind, id, amount, time, shares, lession_ids};
  world.academy_sales.push(sale);
  for (const part of shares.filter(({arrived}) => arrived)) {
    payOut(part, course?.title ?? '', time);
    tellAcademy(part.member_id, incomeNotice(part, kind, course?.title ?? ''));
  }
  return sale;
}
function payOut(part: AcademySale['shares'][number], title: string, time = now()) {
  const member = findMember(part.member_id);
  if (member && part.amount) moveMoney(member, MoneyKind.income, part.amount, '学院收益', title, '', time);
}

/** Pays out the money of classes that ended some days ago. */
export function settleClasses(): void {
  for (const {kind, id, shares} of world.academy_sales) {
    const open = kind === 'recruit' ? shares.filter(({arrived}) => !arrived) : [];
    const enrolment = open.length ? world.enrolments.find(({recruit_id}) => recruit_id === id) : undefined;
    if (!enrolment || enrolment.ends + SETTLES_AFTER > now()) continue;
    for (const part of open) {
      part.arrived = now();
      payOut(part, enrolment.title);
      tellAcademy(part.member_id, incomeNotice(part, 'recruit', enrolment.title));
    }
  }
}

/** Puts a lesson or a collection on the shelf or takes it off; florist and organisation hear it of each other. */
export function setShelf({member_id}: Member, course: AnyCourse, on: boolean): void {
  need(!on || !isEmpty(course), '合集内的课程都已下架，请先上架课程');
  if (course.is_sale === on) return;
  course.is_sale = on;
  const [deed, what] = [on ? '上架' : '下架', {about: kindOf(course), id: idOf(course), from_id: member_id}];
  const text = `「${academyPerson(member_id).name}」${deed}了「${course.title}」`;
  tellAcademy(course.member_id, {title: `课程${deed}`, text, ...what});
}

/** The lessons and collections that a member has paid for, each once, the newest first. */
export const boughtBy = (memberId: string): AnyCourse[] => [
  ...new Set(
    world.academy_sales
      .filter(({member_id}) => member_id === memberId)
      .sort(newest)
      .flatMap(({kind, id}) => (kind === 'recruit' ? [] : (findCourse(kind, id) ?? []))),
  ),
];
/** Whether a sale was that of this course, or of a collection that holds the lesson or held it then. */
const isOf = (sale: AcademySale, kind: Kind, id: string) =>
  (sale.kind === kind && sale.id === id) ||
  (kind === 'lession' &&
    sale.kind === 'collection' &&
    [sale.lession_ids, findCollection(sale.id)?.lession_ids].some(ids => ids?.includes(id)));
/** Somebody has paid for it, by itself or within a collection. */
export const isSold = (course: AnyCourse): boolean =>
  world.academy_sales.some(sale => isOf(sale, kindOf(course), idOf(course)));

/** Whether a member has paid for it; whoever bought a whole collection has its lessons. */
export const hasBought = (memberId: string | undefined, kind: Kind, id: string): boolean =>
  world.academy_sales.some(sale => sale.member_id === memberId && isOf(sale, kind, id));
