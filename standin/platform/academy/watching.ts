/*
 * Serves the pages on which lessons and collections are watched, and what members do there:
 * praising, collecting, sharing, recording progress and checking in. Whoever runs a course can
 * also put it on or off the shelf, pin it, delete it or pass it to an organisation, all after
 * `ownCourse` has found it and checked the caller. Readers pass through `seen`, which hides what
 * they may not see, and `viewed` then builds the answer. Marks, shares, studies and study days
 * live in `world`, and praise or a transfer also sends a notice.
 */
import type {lessonApi} from '../../../src/Page/Academy/lesson/api';
import type {playerApi} from '../../../src/Page/Academy/player/api';
import {type Call, done, type HandlersOf, need, refuse} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {dateText, findMember, now, startOfDay, world} from '../world';
import {filmOf, isBought, JUDGED_AFTER, lessonsFor, maySee, mayWatch, pricesFor, runs} from './access';
import {
  type AnyCourse,
  authorOf,
  coursesOf,
  courseView,
  durationOf,
  findCollection,
  findLesson,
  idOf,
  isPublic,
  kindOf,
  learnersOf,
  mostLearned,
  taughtBy,
} from './courses';
import {tellAcademy} from './notices';
import {academyPerson, categoryName, floristOf, followersOf, isFollowing, organisationOf, profileOf} from './profiles';
import {isSold, setShelf} from './sales';
import {ratingsOf, scoresOf} from './talk';
import {latest} from './versions';
import {isVip} from './vips';

/**
 * Lessons and collections share one list of marks, so the id alone isn't enough and the kind of
 * course is compared as well.
 */
const marksOf = (kind: 'praise' | 'collect', course: AnyCourse) =>
  world.course_marks.filter(mark => mark.kind === kind && mark.course === kindOf(course) && mark.id === idOf(course));
/** Whoever runs it sees what it has changed; for others all stays as it has passed. */
const asSeenBy = <C extends AnyCourse>(member: Member | undefined, course: C): C =>
  runs(member, course) ? latest(course) : course;
/** A lesson or a collection as its own page shows it to somebody. */
function viewed(member: Member | undefined, course: AnyCourse) {
  // A guest gets an empty id, which is then looked for among the marks like any other.
  const {member_id = ''} = member ?? {};
  const has = (marks: {member_id: string}[]) => Number(marks.some(mark => mark.member_id === member_id));
  const praises = marksOf('praise', course);
  const collects = marksOf('collect', course);
  const before = course.price ? yuan(course.price) : '';
  // Title, description and price come from this view, which for whoever runs the course includes
  // changes still in review. Marks, purchase, shelf state and the original price are read from the
  // stored record.
  const shown = asSeenBy(member, course);
  const prices = pricesFor(member, shown);
  const [price, vip_price] = [yuan(prices.price), yuan(prices.vip_price)];
  // Lessons and collections carry the same prices under different names, and the presence of
  // `collection_id` decides which set is sent.
  return {
    ...courseView(shown),
    is_sale: isPublic(course) ? 1 : 2,
    lession_desc: shown.desc,
    desc_txt: shown.desc,
    ...('duration' in shown && {duration_time: shown.duration}),
    ...('collection_id' in course
      ? {price, vip_price, original_price: before}
      : {lession_price: price, lession_vip_price: vip_price, lession_original_price: before}),
    is_buy: Number(isBought(member, course)),
    is_vip: Number(isVip(member_id)),
    is_praise: has(praises),
    praise_count: praises.length,
    is_collect: has(collects),
    collect_count: collects.length,
    is_share: has(world.course_shares.filter(({kind, id}) => kind === kindOf(course) && id === idOf(course))),
    is_eval: has(ratingsOf(kindOf(course), idOf(course))),
    eval_duration: JUDGED_AFTER,
    is_comment: 1,
    is_auto_video: Number(profileOf(member_id).auto_video),
  };
}

/** Who stands behind a course: the organisation that it belongs to, else its florist. */
function teacherOf(member: Member | undefined, {member_id, org_id}: AnyCourse) {
  const org = organisationOf(org_id);
  const id = org?.member_id ?? member_id;
  // Looked up just when the course isn't an organisation's. The answer then still names the
  // organisation its florist has joined, and `is_up_org` tells the two cases apart: '1' when the
  // course belongs to it, '0' when the florist has merely joined.
  const joined = org ? undefined : organisationOf(findMember(id)?.joined_org_id ?? '');
  const person = academyPerson(id);
  // For an organisation the number covers all its courses, whoever teaches them; for a florist,
  // those he teaches.
  const own = org ? coursesOf(org.org_id) : taughtBy(id);
  return {
    member_id: id,
    teacher_id: floristOf(id)?.teacher_id ?? '',
    teacher_name: org?.org_name ?? person.name,
    teacher_img: org ? pictureUrl(org.org_cover) : person.avatar,
    teacher_level: org ? '' : '资深花艺师',
    is_vip: Number(isVip(id)),
    is_follow: Number(isFollowing(member?.member_id, id)),
    fans_count: followersOf(id),
    lession_count: own.length,
    is_up_org: org ? '1' : '0',
    org_id: org?.org_id ?? joined?.org_id ?? '',
    org_name: org?.org_name ?? joined?.org_name ?? '',
  };
}
/** The organisation that a florist has joined: the only one its lessons can be passed to. */
const joinedBy = ({member_id}: AnyCourse) => {
  const org = organisationOf(findMember(member_id)?.joined_org_id ?? '');
  return org && {org_id: org.org_id, org_name: org.org_name};
};

function seen<C extends AnyCourse>(course: C | undefined, member: Member | undefined, gone: string): C {
  // A missing course and one the reader may not see give the same message, so the answer doesn't
  // reveal that a hidden one exists.
  need(course && maySee(member, course), gone);
  return course;
}

/** The course that a request names, of somebody who runs it. */
function ownCourse({me, text}: Call): AnyCourse {
  const id = text('collection_id') || text('item_ids');
  // A `collection_id` takes precedence; the lesson is looked up when none is sent.
  const course = text('collection_id') ? findCollection(id) : findLesson(text('lession_id'));
  need(course, '课程不存在');
  // The shelf, pin, delete and transfer requests all depend on this check and make none of their
  // own about who runs the course.
  need(runs(me, course), '只有作者可以操作');
  return course;
}
const isOf = (course: AnyCourse, member_id: string) => (mark: {member_id: string; course: string; id: string}) =>
  mark.member_id === member_id && mark.course === kindOf(course) && mark.id === idOf(course);

/** Turns a mark, or sets it to `on`. */
function mark(call: Call, kind: 'praise' | 'collect', course: AnyCourse | undefined, on?: boolean) {
  need(course, '课程不存在');
  const {member_id} = call.me;
  need(course.member_id !== member_id, '不能操作自己的作品');
  const isIt = isOf(course, member_id);
  const before = world.course_marks.length;
  // The member's earlier mark is removed first in every case, and the change in length tells
  // whether there was one. That way no member has two marks of a kind on one course.
  world.course_marks = world.course_marks.filter(each => each.kind !== kind || !isIt(each));
  const had = world.course_marks.length < before;
  // Without `on` the mark is turned: had it, so it goes; hadn't, so it is set. With `on` the
  // earlier state doesn't matter, and asking twice to set it leaves one mark with a new time.
  if (!(on ?? !had)) return done(undefined, '已取消');
  world.course_marks.push({member_id, kind, course: kindOf(course), id: idOf(course), time: now()});
  // Setting praise that was already there tells nobody again, and collecting isn't told at all.
  if (!had && kind === 'praise')
    tellAcademy(course.member_id, {
      kind: 'like',
      title: course.title,
      from_id: member_id,
      about: kindOf(course),
      id: idOf(course),
    });
  return done(undefined, '操作成功');
}
function share(call: Call, course: AnyCourse | undefined) {
  need(course, '课程不存在');
  // Every share adds an entry, also a repeated one; `viewed` just asks whether the member has any.
  world.course_shares.push({member_id: call.me.member_id, kind: kindOf(course), id: idOf(course)});
  return done();
}
const turnShelf = (call: Call) => {
  const course = ownCourse(call);
  // Checked before either direction, so a course that hasn't passed can't be moved on or off the
  // shelf here.
  need(course.review === 'passed', '课程审核通过后才能上架');
  setShelf(call.me, course, !isPublic(course));
  return done();
};
const turnTop = (call: Call) => {
  const course = ownCourse(call);
  course.is_top = !course.is_top;
  return done();
};
const remove = (call: Call) => {
  const course = ownCourse(call);
  need(!isSold(course), '已有学员购买，不能删除，可以下架');
  // The course is compared as an object, so one of these two filters finds it and the other
  // changes nothing.
  world.lessons = world.lessons.filter(lesson => lesson !== course);
  world.collections = world.collections.filter(collection => collection !== course);
  // Collections keep the ids of their lessons, so a deleted lesson has to be taken out of each of
  // them. The test of the kind matters: without it, deleting a collection would also strike a
  // lesson that happens to have the same id.
  for (const collection of world.collections)
    if (kindOf(course) === 'lession') collection.lession_ids = collection.lession_ids.filter(id => id !== idOf(course));
  return done(undefined, '删除成功');
};

/** Lessons to watch, and what is done with them on their pages. */
export const watchingHandlers: HandlersOf<typeof lessonApi & typeof playerApi> = {
  hy_special_collection_lession_detail({member, text}) {
    const collection = text('collection_id')
      ? seen(findCollection(text('collection_id')), member, '合集不存在或已下架')
      : undefined;
    const lessons = collection ? lessonsFor(member, collection.lession_ids) : [];
    // Without a named lesson the first one of the collection opens. With no collection either, the
    // list is empty and the request is refused.
    const lesson = findLesson(text('lession_id')) ?? lessons[0];
    need(lesson, '课程不存在或已删除');
    // A lesson from the collection's own list has already gone through `lessonsFor` for this
    // reader. One from elsewhere needs its own check, or naming its id would be enough to see it.
    if (!lessons.includes(lesson)) seen(lesson, member, '课程不存在或已下架');
    // Teacher, organisation and ratings are those of the collection when one is open, and of the
    // lesson otherwise. The collection is also passed to `mayWatch`, so access can be judged with
    // it in view.
    const course = collection ?? lesson;
    return done({
      lession: viewed(member, lesson),
      ...(collection && {
        collection: viewed(member, collection),
        collection_lession_list: lessons.map(each => viewed(member, each)),
      }),
      teacher: teacherOf(member, course),
      org: joinedBy(course),
      video: (collection ? lessons : [lesson]).map(each => ({
        lession_id: each.lession_id,
        video_id: Number(each.lession_id),
        video_url: filmOf(asSeenBy(member, each), mayWatch(member, each, collection)),
        video_img: pictureUrl(each.img),
      })),
      punch_day: world.study_days.filter(({member_id}) => member_id === member?.member_id).length,
      ...scoresOf(kindOf(course), idOf(course)),
    });
  },
  hy_special_collection_detail({member, text}) {
    const collection = seen(findCollection(text('collection_id')), member, '合集不存在或已下架');
    return done({
      collection: viewed(member, collection),
      lession_list: lessonsFor(member, collection.lession_ids).map(lesson => viewed(member, lesson)),
      teacher: teacherOf(member, collection),
      org: joinedBy(collection),
    });
  },
  /** Of the same kind first. */
  hy_special_interest_lession_list({text}) {
    // The filter gives a new array, so the sort below doesn't reorder `world.lessons`. The lesson
    // being watched isn't suggested to itself.
    const others = world.lessons.filter(lesson => isPublic(lesson) && lesson.lession_id !== text('lession_id'));
    // Gives 1 or 0, so that the difference can sort: a lesson of the asked category comes before
    // one of another, and between equals the difference is 0 and `mostLearned` decides.
    const isLike = ({cate_id}: AnyCourse) => Number(cate_id === text('cate_id'));
    return done(
      others
        .sort((a, b) => isLike(b) - isLike(a) || mostLearned(a, b))
        .slice(0, 6)
        .map(lesson => {
          const {is_identity, member_id, teacher_name, teacher_img} = authorOf(lesson);
          return {
            id: lesson.lession_id,
            lession_name: lesson.title,
            lession_img: pictureUrl(lesson.img),
            cate_name: categoryName(lesson.cate_id),
            lession_type: lesson.lession_type,
            learn_num: learnersOf(lesson),
            duration: durationOf(lesson),
            // An organisation has no florist's page.
            member_id: is_identity === 2 ? '0' : member_id,
            teacher_name,
            teacher_img,
          };
        }),
    );
  },
  hy_lesson_getInfo({member, text}) {
    const lesson = seen(findLesson(text('id')), member, '课程不存在或已下架');
    const video_img = pictureUrl(lesson.img);
    return done({
      data: {
        lession_name: lesson.title,
        lession_desc: lesson.desc,
        lession_img: video_img,
        duration: lesson.duration,
        video: [{url: filmOf(lesson, mayWatch(member, lesson)), video_img}],
      },
    });
  },
  /** Films go by their lesson's id. */
  hy_lesson_learnPeriod({me, text, number}) {
    // The detail page hands out the lesson's id as `video_id`, and here it comes back to find the
    // lesson.
    const lesson = findLesson(text('video_id'));
    need(lesson, '视频不存在');
    const {member_id} = me;
    const {lession_id} = lesson;
    const isIt = (each: {member_id: string; lession_id: string}) =>
      each.member_id === member_id && each.lession_id === lession_id;
    // One study per member and lesson: the first report creates it, later ones update it.
    let study = world.academy_studies.find(isIt);
    if (!study) {
      study = {member_id, lession_id, seconds: 0, finished: false, time: now()};
      world.academy_studies.push(study);
    }
    // The longest period reported is kept. After 300 seconds, a second viewing that reports 120
    // leaves 300.
    study.seconds = Math.max(study.seconds, Math.floor(number('time_period')));
    // Once finished, a lesson stays finished, even if a later report comes with another status.
    study.finished ||= text('status') === '2';
    // Moved on at every report, because `completeDay` and the daily card take a study as today's
    // by this time.
    study.time = now();
    return done();
  },

  hy_collect_addOrCancelCollect(call) {
    const {text, me} = call;
    // The app sends the state it wants, so lessons are set here and not turned; the collection
    // request below sends none and turns the mark.
    const on = text('collect_status') === '1';
    if (text('collect_type') === '1') return mark(call, 'collect', findLesson(text('lession_id')), on);
    const id = text('article_id');
    need(id, '文章不存在');
    // Removed first and added again if wanted, so an article is kept once per member, with the
    // latest time.
    world.kept_articles = world.kept_articles.filter(kept => kept.member_id !== me.member_id || kept.id !== id);
    if (on) world.kept_articles.push({member_id: me.member_id, id, time: now()});
    return done();
  },
  hy_special_collection_collect: call => mark(call, 'collect', findCollection(call.text('collection_id'))),
  hy_lession_work_praise_add_cancel: call => mark(call, 'praise', findLesson(call.text('lession_id'))),
  hy_special_collection_praise: call => mark(call, 'praise', findCollection(call.text('collection_id'))),
  hy_lession_share_lession_share: call => share(call, findLesson(call.text('lession_id'))),
  hy_special_collection_share: call => share(call, findCollection(call.text('collection_id'))),

  hy_lession_lession_sale: turnShelf,
  hy_special_collection_sale: turnShelf,
  hy_lession_lession_top: turnTop,
  hy_special_collection_top: turnTop,
  hy_lession_lession_del: remove,
  hy_special_collection_del: remove,
  hy_org_recruit_lession_mv(call) {
    const course = ownCourse(call);
    // The florist who made the course, who needn't be the caller: whoever runs it may send the
    // request.
    const author = findMember(course.member_id);
    const what = {about: kindOf(course), id: idOf(course)};
    if (call.text('type') === '2') {
      // The first half is needed because a course without an organisation has an empty `org_id`,
      // which would equal an empty one of the caller.
      need(course.org_id && course.org_id === call.me.org_id, '只有机构可以转出课程');
      need(course.member_id !== call.me.member_id, '机构自己的课程不能转出');
      // The name is read before `org_id` is cleared, since the notice to the florist needs it.
      const from = organisationOf(course.org_id)?.org_name ?? '';
      course.org_id = '';
      tellAcademy(course.member_id, {title: '课程已转回', text: `「${from}」将「${course.title}」转回给您`, ...what});
      return done(undefined, '已转回给花艺师');
    }
    if (!author?.joined_org_id) return refuse('请先加入机构');
    // A course belongs to one organisation at a time; it has to be handed back before it can be
    // passed on.
    need(!course.org_id, '课程已属于机构');
    course.org_id = author.joined_org_id;
    const told = {title: academyPerson(course.member_id).name, text: `将「${course.title}」转给了机构`};
    // Told to the member behind the organisation and marked `for_org`, with the florist's name as
    // the title, so that title and text read as one sentence.
    tellAcademy(organisationOf(course.org_id)?.member_id ?? '', {for_org: true, ...told, ...what});
    return done(undefined, '已转移给机构');
  },

  /** Yesterday, when it is missing. */
  hy_index_punch_add_punch({me: {member_id}}) {
    // From the start of yesterday up to, but not including, the start of today.
    const [from, to] = [startOfDay(-1), startOfDay()];
    const had = world.study_days.some(day => day.member_id === member_id && day.time >= from && day.time < to);
    // The entry is dated at the very start of yesterday, which lies inside the range just
    // searched. Asking again therefore finds it and adds nothing.
    if (!had) world.study_days.push({member_id, time: from});
    return done();
  },
  hy_index_punch_create_daily({me: {member_id}}) {
    const today = <T extends {member_id: string; time: number}>(records: T[]) =>
      records.filter(record => record.member_id === member_id && record.time >= startOfDay());
    const studies = today(world.academy_studies);
    const {name, avatar} = academyPerson(member_id);
    // Minutes are rounded up after adding: two lessons of 90 and 40 seconds make 130, shown as 3.
    // Comments and ratings of today are counted together.
    return done({
      punch_day: world.study_days.filter(day => day.member_id === member_id).length,
      date: dateText(now(), 10),
      member_name: name,
      member_avatar: avatar,
      study_period: Math.ceil(studies.reduce((sum, {seconds}) => sum + seconds, 0) / 60),
      lession_count: studies.length,
      comment_count: today(world.academy_words).length + today(world.course_ratings).length,
    });
  },
};
