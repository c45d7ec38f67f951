import type {Cents, Member} from '../members/records';
import {pictureUrl} from '../pictures';
import {world} from '../world';
import {type AnyCourse, findCourse, findLesson, idOf, isPublic, kindOf, newest} from './courses';
import type {LessonBundle} from './learnerRecords';
import type {Lesson, LessonCollection} from './records';
import {hasBought} from './sales';
import {isVip} from './vips';

/** Whether the member may manage a course: as its author, or as the organisation that it belongs to. */
export const runs = (member: Member | undefined, {member_id, org_id}: AnyCourse): boolean =>
  !!member && (member.member_id === member_id || (!!org_id && member.org_id === org_id));

/** Whether a lesson may be seen to its end, by itself or within a collection. */
export function mayWatch(member: Member | undefined, lesson: Lesson, within?: LessonCollection): boolean {
  const {member_id = ''} = member ?? {};
  if (lesson.lession_type === 1 || runs(member, lesson) || hasBought(member_id, 'lession', lesson.lession_id))
    return true;
  const isSoldWhole = within?.charge_model === 2;
  return lesson.lession_type === 2 && !isSoldWhole && isVip(member_id);
}
export const isBought = (member: Member | undefined, course: AnyCourse): boolean =>
  hasBought(member?.member_id, kindOf(course), idOf(course)) || ('collection_id' in course && hasAll(member, course));
/** The member has bought every paid lesson of the collection by itself. */
const hasAll = (member: Member | undefined, collection: LessonCollection) =>
  collection.charge_model === 2 &&
  !runs(member, collection) &&
  missingIn(undefined, collection).length > 0 &&
  !missingIn(member, collection).length;

/** Only who runs a course sees it before it is public; who has bought it keeps it when it leaves the shelf. */
export const maySee = (member: Member | undefined, course: AnyCourse): boolean =>
  isPublic(course) || runs(member, course) || isBought(member, course);
/** What somebody finds in a collection or among lessons that are sold together. */
export const lessonsFor = (member: Member | undefined, ids: readonly string[]): Lesson[] =>
  ids.flatMap(id => findLesson(id) ?? []).filter(lesson => maySee(member, lesson));

/** The lessons of a collection or set that a member does not have yet and that are not free. */
export const missingIn = (member: Member | undefined, {lession_ids}: {lession_ids: readonly string[]}): Lesson[] =>
  lessonsFor(member, lession_ids).filter(
    lesson => lesson.lession_type !== 1 && !runs(member, lesson) && !isBought(member, lesson),
  );
/**
 * The price for a member, and the price for VIP members. A member who has some of the lessons pays at most the sum of
 * the others.
 */
export function pricesFor(
  member: Member | undefined,
  sold: AnyCourse | LessonBundle,
): Record<'price' | 'vip_price', Cents> {
  const {price} = sold;
  const vip_price = 'vip_price' in sold ? sold.vip_price : price;
  if (!('lession_ids' in sold)) return {price, vip_price};
  const missing = missingIn(member, sold);
  const paid = missingIn(undefined, sold);
  // A missing lesson without a price is for VIP members only and cannot be bought alone: then the whole price holds.
  if (!missing.length || missing.length >= paid.length || missing.some(lesson => !lesson.price))
    return {price, vip_price};
  const sumOf = (name: 'price' | 'vip_price') =>
    missing.reduce((sum, lesson) => sum + (lesson[name] || lesson.price), 0);
  return {price: Math.min(price, sumOf('price')), vip_price: Math.min(vip_price, sumOf('vip_price'))};
}
/** What a member pays: VIP members less, where there is such a price. */
export function priceFor(member: Member | undefined, sold: AnyCourse | LessonBundle): Cents {
  const {price, vip_price} = pricesFor(member, sold);
  return vip_price > 0 && isVip(member?.member_id ?? '') ? vip_price : price;
}

/** Where a member has studied what is still there for it, the last lesson first. */
export const studiesOf = (me: Member) =>
  world.academy_studies
    .filter(({member_id, lession_id}) => member_id === me.member_id && lessonsFor(me, [lession_id]).length)
    .sort(newest);
/** What a member has kept, as long as it may see it. */
export const keptBy = (me: Member): AnyCourse[] =>
  world.course_marks
    .filter(({member_id, kind}) => member_id === me.member_id && kind === 'collect')
    .sort(newest)
    .flatMap(({course, id}) => findCourse(course, id) ?? [])
    .filter(course => maySee(me, course));

/** Address of a lesson's video: the florist's own, else a sample. Who has not bought the lesson gets only its beginning. */
export const filmOf = ({lession_id, video, duration}: Lesson, isWhole: boolean) =>
  pictureUrl(isWhole ? video || `lessons/film-${lession_id}-${duration}.mp4` : `lessons/trial-${lession_id}.mp4`);
/** After how many seconds of a film somebody may judge it. */
export const JUDGED_AFTER = 15;
