import {type Call, page} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictures, pictureUrl} from '../pictures';
import {dateText, twoDigits, world} from '../world';
import {academyPerson, categoryName, organisationOf} from './profiles';
import type {Lesson, LessonCollection, Organisation} from './records';

/** A lesson or a collection of lessons. */
export type AnyCourse = Lesson | LessonCollection;
export type CourseKind = 'lession' | 'collection';

export const kindOf = (course: AnyCourse): CourseKind => ('collection_id' in course ? 'collection' : 'lession');
export const idOf = (course: AnyCourse): string =>
  'collection_id' in course ? course.collection_id : course.lession_id;
export const findLesson = (id: string) => world.lessons.find(({lession_id}) => lession_id === id);
export const findCollection = (id: string) => world.collections.find(({collection_id}) => collection_id === id);
export const findCourse = (kind: CourseKind, id: string): AnyCourse | undefined =>
  kind === 'collection' ? findCollection(id) : findLesson(id);
export const allCourses = (): AnyCourse[] => [...world.lessons, ...world.collections];

const publicIn = ({lession_ids}: LessonCollection) => lession_ids.flatMap(id => findLesson(id) ?? []).filter(isPublic);
/** Nobody is shown, or sold, a collection without a lesson. */
export const isEmpty = (course: AnyCourse) => 'collection_id' in course && !publicIn(course).length;
/** What everybody can find. */
export const isPublic = (course: AnyCourse): boolean =>
  course.review === 'passed' && course.is_sale && !isEmpty(course);
/** What a florist shows on its home page, also what it made for its organisation. */
export const taughtBy = (memberId: string) =>
  allCourses().filter(course => course.member_id === memberId && isPublic(course));
/** What everybody can find of an organisation. */
export const coursesOf = (orgId: string) => allCourses().filter(course => course.org_id === orgId && isPublic(course));
/**
 * All that a member has put up: as an organisation what belongs to it, else what it made as a florist, though some of that
 * may be for an organisation that it has joined.
 */
export function ownCourses(me: Member, org?: Organisation): AnyCourse[] {
  const isOwn = ({member_id, org_id}: AnyCourse) => member_id === me.member_id && (!org_id || org_id !== me.org_id);
  return allCourses().filter(course => (org ? course.org_id === org.org_id : isOwn(course)));
}
/** How often they are liked. */
export function praisesOf(courses: AnyCourse[]): number {
  const named = new Set(courses.map(course => `${kindOf(course)} ${idOf(course)}`));
  return world.course_marks.filter(({kind, course, id}) => kind === 'praise' && named.has(`${course} ${id}`)).length;
}
export const newest = (a: {time: number}, b: {time: number}) => b.time - a.time;

/** Review states of lessons and collections on the wire. */
export const auditCodes = {none: 0, review: 1, passed: 2, refused: 3} as const;

/** Who stands under a lesson: its florist, or the organisation that it belongs to. */
export function authorOf({member_id, org_id}: AnyCourse) {
  const org = organisationOf(org_id);
  const person = academyPerson(member_id);
  return {
    member_id,
    org_id: Number(org_id) || 0,
    is_identity: org ? 2 : 1,
    teacher_name: org?.org_name ?? person.name,
    teacher_img: org ? pictureUrl(org.org_cover) : person.avatar,
  };
}
/** The fee class of a course; a collection that is sold lesson by lesson has the highest one of its lessons. */
export const feeClass = (course: AnyCourse): number =>
  !('collection_id' in course)
    ? course.lession_type
    : course.charge_model === 2
      ? 3
      : Math.max(1, ...publicIn(course).map(({lession_type}) => lession_type));
/** Where a lesson's film plays; one without a name of its own shows the picture host's. */
export const filmUrl = (name: string) =>
  /^(https?|blob|data|file):/.test(name) ? name : `${pictures.base}films/${name || 'lesson.mp4'}`;
export const clock = (seconds: number) => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;

/** Everybody who has learned it, or any lesson of a collection. */
export function learnersOf(course: AnyCourse): number {
  const ids = 'collection_id' in course ? course.lession_ids : [course.lession_id];
  const named = world.academy_studies.filter(({lession_id}) => ids.includes(lession_id));
  return course.learned + new Set(named.map(({member_id}) => member_id)).size;
}
export const mostLearned = (a: AnyCourse, b: AnyCourse) => learnersOf(b) - learnersOf(a);

const soldCount = (kind: CourseKind, id: string) =>
  world.academy_sales.filter(sale => sale.kind === kind && sale.id === id).length;

/** Of a lesson; '' for a collection, which has a number of lessons. */
export const durationOf = (course: AnyCourse) => ('duration' in course ? clock(course.duration) : '');
export const sizeOf = (course: AnyCourse) => ('collection_id' in course ? publicIn(course).length : 0);
/** Title and picture have different names for lessons and for collections. */
function named(course: AnyCourse) {
  const img = pictureUrl(course.img);
  return 'collection_id' in course
    ? {title: course.title, img, charge_model: course.charge_model}
    : {lession_name: course.title, lession_img: img};
}
const factsOf = (course: AnyCourse) => ({
  ...authorOf(course),
  ...named(course),
  duration: durationOf(course),
  lession_count: sizeOf(course),
  cate_id: course.cate_id,
  cate_name: categoryName(course.cate_id),
  learn_num: learnersOf(course),
  lession_type: feeClass(course),
  sold_count: soldCount(kindOf(course), idOf(course)),
  audit_status: auditCodes[course.review],
  is_sale: Number(course.is_sale && !isEmpty(course)),
  is_top: Number(course.is_top),
  add_time: dateText(course.time, 10),
});
/** A lesson or a collection on its own page, but for what it costs and what the viewer has done with it. */
export const courseView = (course: AnyCourse) => ({
  ...factsOf(course),
  lession_id: 'collection_id' in course ? '' : course.lession_id,
  ...('collection_id' in course && {collection_id: course.collection_id}),
});
const inList = (course: AnyCourse) => ({type: kindOf(course) === 'collection' ? 6 : 1, price: yuan(course.price)});
/** As the academy's lists show it. */
export const courseRow = (course: AnyCourse) => ({...courseView(course), ...inList(course)});

/**
 * The row of a lesson or collection where an organisation ticks several. It has an `item_id`, and names the florist who
 * has made it.
 */
export function madeRow(course: AnyCourse) {
  const row = {...factsOf(course), ...inList(course), item_id: idOf(course)};
  if (organisationOf(course.org_id)?.member_id === course.member_id) return row;
  const {name, avatar} = academyPerson(course.member_id);
  return {...row, is_identity: 1, teacher_name: name, teacher_img: avatar};
}

/** Whether a course's title, category or author fits. */
export const courseFits = (course: AnyCourse, fits: (text: string) => boolean) =>
  fits([course.title, categoryName(course.cate_id), authorOf(course).teacher_name].join('\n'));

/** The academy's lists stand in `data.data`. */
export const academyPage = <T, V>(call: Call, rows: T[], view: (row: T) => V) =>
  page(call, rows, view, ['data', 'total']);

export const findCourses = (fits: (text: string) => boolean) =>
  allCourses()
    .filter(course => isPublic(course) && courseFits(course, fits))
    .map(courseRow);
