/*
 * Turns stored academy records into the answers for the homes, the member's page, the
 * organisation's centre and lists of courses and enrolments. Handlers choose and order records of
 * `world`, then `courseRow` or `enrolmentRow` builds each entry, looking up authors, categories
 * and registrations on the spot. Names and counts are thus derived at each call rather than
 * stored. `isPublic` and `enrolmentStage` hold the shared rules on what is visible and how far a
 * class has come. The one write is the member's choice to act as a person or as an organisation.
 */
import {type Call, done, type Handlers, need, page} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, findMember, now, twoDigits, world} from '../world';
import type {Enrolment, Lesson, LessonCollection} from './records';

type Course = Lesson | LessonCollection;
/**
 * Minutes are not carried into hours: 3700 seconds become 61 minutes and 40 seconds.
 */
const clock = (seconds: number) => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
const organisationOf = (orgId: string) => world.organisations.find(({org_id}) => org_id === orgId);

/** Who stands under a lesson: its florist, or the organisation that runs it. */
function authorOf({member_id, org_id}: Course) {
  const org = organisationOf(org_id);
  const member = findMember(member_id);
  // The organisation takes precedence over the florist for name and picture; if neither is found,
  // both fall back to empty text. An `org_id` that gives no number goes out as 0.
  return {
    member_id,
    org_id: Number(org_id) || 0,
    is_identity: org ? 2 : 1,
    teacher_name: org?.org_name ?? member?.member_name ?? '',
    teacher_img: pictureUrl(org?.org_cover ?? member?.avatar ?? ''),
  };
}
/** A lesson or a collection as the academy's lists show it. */
function courseRow(course: Course) {
  // Only collections have a `collection_id`, so its presence tells the two apart, for the type
  // checker as well.
  const isCollection = 'collection_id' in course;
  const img = pictureUrl(course.img);
  // `item_id` is filled for both kinds, while of `lession_id` and `collection_id` just the fitting
  // one is. Title, price and picture go out under two names each with the same value.
  return {
    ...authorOf(course),
    item_id: isCollection ? course.collection_id : course.lession_id,
    is_collection: Number(isCollection),
    type: isCollection ? 6 : 1,
    lession_id: isCollection ? '' : course.lession_id,
    collection_id: isCollection ? course.collection_id : '',
    title: course.title,
    lession_name: course.title,
    desc_txt: course.desc,
    img,
    lession_img: img,
    cate_id: course.cate_id,
    cate_name: world.lesson_categories.find(({category_id}) => category_id === course.cate_id)?.name ?? '',
    duration: isCollection ? '' : clock(course.duration),
    learn_num: course.learned,
    show_learn_nums: course.learned,
    lession_type: isCollection ? 3 : course.lession_type,
    charge_model: isCollection ? course.charge_model : 1,
    price: yuan(course.price),
    lession_price: yuan(course.price),
    add_time: dateText(course.time, 10),
  };
}

const isPublic = ({review, is_sale}: Course) => review === 'passed' && is_sale;
/**
 * Sorts by falling time. `sort` works in place, so callers pass an array of their own and not one
 * from `world`.
 */
export const newest = (a: {time: number}, b: {time: number}) => b.time - a.time;

/** '1' registration opens, '2' it is open, '3' closed before the class, '4' the class runs, '5' it is over. */
function enrolmentStage({apply_start, apply_end, starts, ends}: Enrolment): string {
  // The stage is the number of moments already reached, plus one. With 100, 200, 300 and 400 at
  // the time 250, two have passed, which gives '3'. This presumes that the moments follow each
  // other in this order.
  const passed = [apply_start, apply_end, starts, ends].filter(moment => moment <= now());
  return String(passed.length + 1);
}
const dotted = (seconds: number) => dateText(seconds, 10).replace(/-/g, '.');
function enrolmentRow(enrolment: Enrolment, viewer?: Member) {
  const {recruit_id, org_id, apply_start, apply_end, starts, ends} = enrolment;
  const org = organisationOf(org_id);
  const applied = world.registrations.filter(registration => registration.recruit_id === recruit_id);
  // Without a viewer no registration matches, so `is_apply` and `is_sign` come out as 0.
  const own = applied.find(({member_id}) => member_id === viewer?.member_id);
  const stage = enrolmentStage(enrolment);
  // `apply_duration` names the next moment to come, picked by stage. `day` is rounded but at least
  // 1: a class of three hours is 0.125 of a day, rounds to 0 and is shown as 1.
  return {
    recruit_id: Number(recruit_id),
    org_id: Number(org_id),
    recruit_title: enrolment.title,
    recruit_img: pictureUrl(enrolment.img),
    city_name: placeName(enrolment.city_id),
    org_name: org?.org_name ?? '',
    org_cover: pictureUrl(org?.org_cover ?? ''),
    addr: enrolment.addr,
    recruit_txt: `${dateText(starts, 10).slice(5)}开课`,
    apply_duration: {
      1: `${dotted(apply_start)} 开始报名`,
      2: `${dotted(apply_end)} 截止报名`,
      3: `${dotted(starts)} 开课`,
      4: `${dotted(ends)} 结课`,
      5: '已结课',
    }[stage],
    recruit_type: enrolment.recruit_type,
    recruit_price: yuan(enrolment.price),
    day: Math.max(1, Math.round((ends - starts) / DAY)),
    recruit_num: enrolment.recruit_num,
    apply_num: applied.length,
    uv_num: enrolment.interested,
    recruit_form: enrolment.recruit_form,
    recruit_phone: enrolment.phone,
    apply_start_time: apply_start,
    apply_end_time: apply_end,
    recruit_start_time: starts,
    recruit_end_time: ends,
    apply_start_date: dotted(apply_start),
    apply_end_date: dotted(apply_end),
    recruit_start_date: dotted(starts),
    recruit_end_date: dotted(ends),
    recruit_status: Number(stage),
    is_apply: Number(!!own),
    is_sign: Number(!!own?.signed),
    is_cert_img: Number(applied.some(({cert_img}) => cert_img)),
  };
}

/**
 * `is_identity` follows the side the member has chosen to act as, which
 * `hy_org_recruit_cut_identity` sets, not whether they have an organisation.
 */
const academyMember = (me: Member) => ({
  member_id: me.member_id,
  member_name: me.member_name,
  member_avatar: pictureUrl(me.avatar),
  member_mobile: me.mobile,
  sex: 0,
  is_identity: me.works_as_org ? 2 : 1,
  org_id: Number(me.joined_org_id) || 0,
  desc_txt: me.is_teacher ? '十年花艺师，喜欢把花束做得像刚从花园里采来' : '',
  desc_text: me.is_teacher ? '十年花艺师，喜欢把花束做得像刚从花园里采来' : '',
  teacher_img: pictureUrl(me.avatar),
});

/**
 * `filter` returns a new array, so the sort leaves the stored order untouched.
 */
const own = (isOwn: (lesson: Lesson) => boolean) => world.lessons.filter(isOwn).sort(newest);

/** Lessons, enrolments and who is who in the academy. */
export const academyHandlers: Handlers = {
  /** The homes' academy sections; `filter_tab` 3 puts the most watched lessons first. */
  index_get_zq_home_data(call) {
    const lessons = world.lessons.filter(isPublic);
    const hot = call.number('filter_tab') === 3;
    const paid = lessons.filter(({lession_type}) => lession_type === 3);
    // Paid lessons come before collections and the cut to six follows: with four such lessons two
    // collections fit, with six none. The classes listed are those still to begin, the soonest
    // first.
    return done({
      lession: [...lessons]
        .sort((a, b) => (hot ? b.learned - a.learned : newest(a, b)))
        .slice(0, 8)
        .map(courseRow),
      lession_jp: [...paid.sort(newest), ...world.collections.filter(isPublic)].slice(0, 6).map(courseRow),
      recruit: world.enrolments
        .filter(({review, starts}) => review === 'passed' && starts > now())
        .sort((a, b) => a.starts - b.starts)
        .map(enrolment => enrolmentRow(enrolment, call.member)),
    });
  },
  /** Collections that a strip of lessons recommends at its end. */
  index_new_get_hy_collection_rmd: () => done(world.collections.filter(isPublic).map(courseRow)),

  /** The member in the academy. */
  hy_user_centerV202011({me}) {
    const {member_id} = me;
    const org = organisationOf(me.org_id);
    const mine = [...world.lessons, ...world.collections].filter(course => course.member_id === member_id);
    // Ids of lessons and collections together, used below to find praise for the member's courses
    // whoever gave it. `collect_count`, by contrast, counts marks the member made.
    const ids = new Set(mine.map(course => ('collection_id' in course ? course.collection_id : course.lession_id)));
    return done({
      member: academyMember(me),
      teacher_info: {teacher_name: me.member_name, teacher_img: pictureUrl(me.avatar), cate: []},
      org_info: org ? {org_id: org.org_id, org_name: org.org_name, org_avatar: pictureUrl(org.org_cover)} : {},
      is_teacher: Number(me.is_teacher),
      is_org_auth: Number(!!org),
      vip: {is_vip: 0, vip_type: 0, end_time: 0, limit_day: 0, is_auto: 0},
      release_count: mine.length,
      study_count: 0,
      buy_count: 0,
      collect_count: world.course_marks.filter(mark => mark.member_id === member_id && mark.kind === 'collect').length,
      apply_count: world.registrations.filter(registration => registration.member_id === member_id).length,
      follow_count: world.academy_follows.filter(follow => follow.member_id === member_id).length,
      fans_count: world.academy_follows.filter(({other_id}) => other_id === member_id).length,
      praised_count: world.course_marks.filter(({kind, id}) => kind === 'praise' && ids.has(id)).length,
    });
  },
  hy_zuriv_user_org_center({me}) {
    // Found by the member who owns the record, not by `me.org_id`, so an organisation still in
    // review or refused shows up too, with its `audit_status`.
    const org = world.organisations.find(({member_id}) => member_id === me.member_id);
    // Without an organisation the compared id is undefined and nothing matches, so the counts of
    // students and classes below become 0.
    const enrolments = world.enrolments.filter(({org_id}) => org_id === org?.org_id);
    const students = world.registrations.filter(({recruit_id}) =>
      enrolments.some(one => one.recruit_id === recruit_id),
    );
    // A learner registered for two classes counts once, thanks to the set of ids. The two class
    // counts cover stages '2' and '1', open and not yet open for registration.
    return done({
      org: org
        ? {
            org_id: org.org_id,
            org_name: org.org_name,
            org_cover: pictureUrl(org.org_cover),
            org_avatar: pictureUrl(org.org_cover),
            audit_status: {review: 0, passed: 1, refused: 2, none: 0}[org.review],
          }
        : {},
      member: academyMember(me),
      fans_count: world.academy_follows.filter(({other_id}) => other_id === me.member_id).length,
      teacher_count: org ? world.members.filter(({joined_org_id}) => joined_org_id === org.org_id).length : 0,
      student_count: new Set(students.map(({member_id}) => member_id)).size,
      lession_count: org ? world.lessons.filter(({org_id}) => org_id === org.org_id).length : 0,
      recruit_count: enrolments.filter(one => enrolmentStage(one) === '2').length,
      recruit_un_count: enrolments.filter(one => enrolmentStage(one) === '1').length,
    });
  },
  /** `data.type` 1: there is no certified organisation to work as. */
  hy_org_recruit_cut_identity(call) {
    const asOrg = call.number('type') === 2;
    // Answered as a normal result with `type` 1, not as a failure, and before the write, so the
    // earlier identity stays. Going back to the person needs no condition.
    if (asOrg && !call.me.org_id) return done({type: 1}, '请先完成机构认证');
    call.me.works_as_org = asOrg;
    return done({type: 0});
  },

  /** Own lessons: of the member, and of the organisation. */
  hy_lession_getUserLession: call =>
    done(
      page(
        call,
        own(({member_id}) => member_id === call.me.member_id),
        courseRow,
      ),
    ),
  // The check for a filled `org_id` keeps lessons without an organisation from matching a member
  // who has none either. `academyPage` is declared further down, which works because it is read
  // only when the call runs.
  hy_org_recruit_org_lession_collection: call =>
    done(
      academyPage(
        call,
        own(({org_id}) => !!org_id && org_id === call.me.org_id),
        courseRow,
      ),
    ),

  /** The enrolments of one organisation, the asker's own when none is named; `is_show`: what the public sees. */
  hy_org_recruit_org_recruit_list(call) {
    const orgId = call.text('org_id') || call.member?.org_id;
    need(orgId, '请先完成机构认证');
    const isPublicView = call.text('is_show') === '1';
    // Earlier stages come first, and within a stage the class that starts sooner.
    const rows = world.enrolments
      .filter(({org_id, review}) => org_id === orgId && (!isPublicView || review === 'passed'))
      .sort((a, b) => Number(enrolmentStage(a)) - Number(enrolmentStage(b)) || a.starts - b.starts);
    return done(academyPage(call, rows, one => enrolmentRow(one, call.member)));
  },
};

/** The academy's lists stand in `data.data`. */
const academyPage = <T>(call: Call, rows: T[], view: (row: T) => unknown) => page(call, rows, view, ['data', 'total']);

/** Lessons and collections whose title, category or author fits. */
export const findCourses = (fits: (text: string) => boolean) =>
  [...world.lessons, ...world.collections]
    .filter(isPublic)
    .map(courseRow)
    .filter(({title, cate_name, teacher_name}) => fits([title, cate_name, teacher_name].join('\n')));
