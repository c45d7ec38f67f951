/*
 * Answers what those who make lessons and collections ask: lists of their courses, putting them on
 * and off the shelf, and the forms for adding and editing. A form goes through `lessonFields` or
 * `collectionFields`, which refuse bad input and let `ownerOf` settle who the course belongs to. A
 * new course then enters `world` in review, while an edit is handed to `change` with the latest
 * version as its starting point. Handlers that touch an existing course get it through `own`, so
 * nobody changes a course that they don't run.
 */
import type {teachingApi} from '../../../src/Page/Academy/teaching/api';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {cents, yuan} from '../money/account';
import {pictureName, pictureUrl} from '../pictures';
import {newId, now, world} from '../world';
import {runs} from './access';
import {
  type AnyCourse,
  academyPage,
  auditCodes,
  type CourseKind,
  courseRow,
  feeClass,
  filmUrl,
  findCollection,
  findCourse,
  findLesson,
  idOf,
  isPublic,
  kindOf,
  madeRow,
  mostLearned,
  newest,
  ownCourses,
} from './courses';
import {actsFor, isFlorist, organisationOf} from './profiles';
import type {Lesson, LessonCollection} from './records';
import {boughtBy, setShelf} from './sales';
import {isExhibited} from './showcase';
import {change, inReview, latest} from './versions';

const taught = (call: Call) => ownCourses(call.me, actsFor(call)).sort(newest);
/**
 * Asked only when something is added; edits rely on `own` instead. Either a certified florist or a
 * member whose own organisation has passed review gets through.
 */
const needTeacher = ({me}: Call) =>
  need(
    isFlorist(me.member_id) || organisationOf(me.org_id)?.review === 'passed',
    '只有认证通过的花艺师或培训机构才可以上传课程',
  );

/**
 * The author and the organisation of a lesson or collection that is saved. They stay as they were where the form names
 * nobody.
 */
function ownerOf({me, text}: Call, before?: AnyCourse): Pick<AnyCourse, 'member_id' | 'org_id'> {
  // Three ways to name an owner are tried in turn: the organisation (`is_org`), one of its
  // florists (`teacher_id`), then nobody. With `is_org` the identity picks the organisation: the
  // member's own when working as one, else the one joined.
  const asOrg = text('is_identity') === '2';
  if (text('is_org') === '1') {
    const org_id = asOrg ? me.org_id : me.joined_org_id;
    need(organisationOf(org_id), '请先加入培训机构');
    return {member_id: before?.member_id ?? me.member_id, org_id};
  }
  const teacherId = text('teacher_id');
  if (teacherId) {
    // The florist must be certified and must have joined the asker's organisation. The course then
    // becomes the florist's personal one, hence the empty `org_id`.
    const florist = world.florists.find(({teacher_id, review}) => teacher_id === teacherId && review === 'passed');
    const isOurs =
      florist &&
      world.members.some(
        ({member_id, joined_org_id}) => member_id === florist.member_id && joined_org_id === me.org_id,
      );
    need(isOurs, '该花艺师不属于您的机构');
    return {member_id: florist.member_id, org_id: ''};
  }
  if (before && !before.org_id) return {member_id: before.member_id, org_id: ''};
  // The florist who made the lesson for the organisation stays its author and keeps his share.
  return asOrg
    ? {member_id: before?.member_id ?? me.member_id, org_id: me.org_id}
    : {member_id: me.member_id, org_id: ''};
}

/**
 * Checks a lesson form and turns it into the stored fields; `before` is the version being edited
 * and is left out for a new lesson. Only type 3 has a price, so an amount sent along with another
 * type is dropped to 0. The member price is 80 percent in whole cents: 1999 gives 1599.2, stored
 * as 1599.
 */
function lessonFields(call: Call, before?: Lesson) {
  const {text, number, ids} = call;
  const lession_type = number('lession_type');
  const price = lession_type === 3 ? cents(text('lession_price')) : 0;
  const img = text('lession_img') ? pictureName(text('lession_img')) : before?.img;
  // An edit that sends no film keeps the former one. The check below compares with `undefined`, so
  // it refuses a new lesson without a film but accepts whatever value an edited lesson already
  // had.
  const video = text('video_url') || before?.video;
  need(text('lession_name'), '请输入课程标题');
  need(text('lession_desc'), '请输入课程简介');
  need(
    world.lesson_categories.some(({category_id}) => category_id === text('lession_category_id')),
    '请选择课程分类',
  );
  need([1, 2, 3].includes(lession_type), '请选择课程类型');
  need(lession_type !== 3 || price > 0, '请输入课程价格');
  need(img, '请上传封面图');
  need(video !== undefined, '请上传课程视频');
  return {
    title: text('lession_name').slice(0, 30),
    desc: text('lession_desc').slice(0, 100),
    img,
    cate_id: text('lession_category_id'),
    lession_type,
    price,
    vip_price: Math.round(price * 0.8),
    video,
    duration: Math.round(number('duration', before?.duration)),
    label_ids: ids('lession_labels'),
    ...ownerOf(call, before),
  };
}
function collectionFields(call: Call, before?: LessonCollection) {
  const {text, number, ids} = call;
  const charge_model = number('charge_model');
  const price = charge_model === 2 ? cents(text('price')) : 0;
  const lession_ids = ids('lession_ids');
  // Settled before the lessons are checked, because which lessons may go in depends on who will
  // own the collection.
  const owner = ownerOf(call, before);
  need(
    world.lesson_categories.some(({category_id}) => category_id === text('cate_id')),
    '请选择合集分类',
  );
  need([1, 2].includes(charge_model), '请选择收费模式');
  need(charge_model !== 2 || price > 0, '请输入课程价格');
  need(text('title'), '请输入合集标题');
  need(text('desc_txt'), '请输入合集简介');
  need(lession_ids.length, '请添加课程');
  // An id that finds no lesson becomes `undefined` here and fails `isOwn`, so it is refused with
  // the same words as somebody else's lesson. A lesson fits if the asker runs it or if its author
  // is the owner of the collection, so an organisation can fill a collection for its florist with
  // that florist's own lessons.
  const lessons = lession_ids.map(findLesson);
  const isOwn = (lesson?: Lesson) => lesson && (runs(call.me, lesson) || lesson.member_id === owner.member_id);
  need(lessons.every(isOwn), '只能添加自己的课程');
  return {
    title: text('title').slice(0, 32),
    desc: text('desc_txt').slice(0, 100),
    img: text('img') ? pictureName(text('img')) : (lessons[0]?.img ?? ''),
    cate_id: text('cate_id'),
    charge_model,
    price,
    vip_price: Math.round(price * 0.8),
    lession_ids,
    ...owner,
  };
}
/**
 * A function rather than a constant, so that each new course gets its own moment of creation.
 */
const fresh = () => ({learned: 0, is_sale: true, is_top: false, time: now(), ...inReview()});

/** A lesson or collection that the asker runs; refuses any other. */
function own<C extends AnyCourse>(call: Call, course: C | undefined): C {
  need(course && runs(call.me, course), course ? '只能操作自己的课程' : '课程不存在');
  return course;
}
const reviewOf = ({review, refusal}: AnyCourse) => ({audit_status: auditCodes[review], refuse_reason_txt: refusal});

/** What members teach, study, buy and keep. */
export const lessonHandlers: HandlersOf<typeof teachingApi> = {
  /** With `is_myself` the collections too; without it lessons to choose from. */
  hy_lession_getUserLession(call) {
    // Works on the latest versions, so titles and review states are those of a waiting edit where
    // there is one.
    const all = taught(call)
      .map(latest)
      .filter(course => call.text('is_myself') === '1' || kindOf(course) === 'lession');
    // Both an empty status and '0' mean no filter, since `Number` makes 0 of either.
    const status = call.text('audit_status');
    const keyword = call.text('keyword');
    const found = all.filter(
      ({review, title}) =>
        (!Number(status) || String(auditCodes[review]) === status) && (!keyword || title.includes(keyword)),
    );
    // Counted over `all`, not `found`, so the numbers stay the same whichever status or keyword is
    // chosen. `is_lession` likewise tells an empty list from a filter that matched nothing.
    const count = (review: AnyCourse['review']) => all.filter(course => course.review === review).length;
    return done({
      ...page(call, found, courseRow),
      statistics: {pass: count('passed'), through: count('review'), not_passed: count('refused')},
      is_lession: Number(all.length > 0),
    });
  },
  hy_org_recruit_org_lession_collection(call) {
    const {text, number} = call;
    const kind: CourseKind = number('type', 1) === 2 ? 'collection' : 'lession';
    const keyword = text('keyword');
    // A filter that the form leaves empty lets everything pass; otherwise both sides are compared
    // as text. A lesson has no `charge_model` and yields 'false', so filtering lessons by charge
    // model finds none.
    const fits = (name: string, value: unknown) => !text(name) || text(name) === String(value);
    const rows = taught(call)
      .filter(course => kindOf(course) === kind)
      .filter(course => {
        // Title, category and fees are matched on the latest version, but `is_close` asks about
        // the stored course: it must be public and not yet in the organisation's showcase. The
        // line break between title and teacher keeps a keyword from matching across the two.
        const shown = latest(course);
        const {teacher_name, is_sale} = madeRow(shown);
        return (
          (!keyword || `${shown.title}\n${teacher_name}`.includes(keyword)) &&
          fits('cate_id', shown.cate_id) &&
          fits('charge_model', 'charge_model' in shown && shown.charge_model) &&
          fits('lession_type', feeClass(shown)) &&
          fits('is_sale', is_sale ? 1 : 2) &&
          (text('is_close') !== '1' || (isPublic(course) && !isExhibited(course.org_id, kind, idOf(course))))
        );
      });
    // `taught` has already put the newest first and sorting is stable, so courses that compare as
    // equal here stay in that order.
    if (text('filter_tab') === '2') rows.sort(mostLearned);
    return done(academyPage(call, rows, course => madeRow(latest(course))));
  },
  /** Also what is off the shelf or in review again: who has paid keeps it. */
  hy_lession_get_buy_lession: call => done(academyPage(call, boughtBy(call.me.member_id), courseRow)),
  hy_org_recruit_lession_batch_sale(call) {
    // Collections are type 6 in this request, not 2 as in the list above.
    const kind: CourseKind = call.number('type') === 6 ? 'collection' : 'lession';
    // Every id is checked before any shelf is touched, so one foreign or unknown id refuses the
    // whole batch and leaves the rest unchanged.
    const courses = call.ids('item_ids').map(id => own(call, findCourse(kind, id)));
    need(courses.length, '请选择要操作的课程');
    need(
      courses.every(({review}) => review === 'passed'),
      '课程审核通过后才可上下架',
    );
    for (const course of courses) setShelf(call.me, course, call.number('is_sale') === 1);
    return done(undefined, '操作成功');
  },
  hy_vip_page_get_lession_category: () => done(world.lesson_categories),
  hy_get_lession_label: () => done(world.lesson_labels),

  hy_edit_lession_detail(call) {
    // `own` tests the stored lesson, then the form is filled from the latest version, so a member
    // who reopens it finds the last edit. The picture goes out twice, as an address to show and as
    // the stored name.
    const lesson = latest(own(call, findLesson(call.text('lession_id'))));
    return done({
      lession_name: lesson.title,
      lession_desc: lesson.desc,
      lession_category_id: Number(lesson.cate_id),
      lession_type: lesson.lession_type,
      lession_price: lesson.price ? yuan(lesson.price) : '',
      lession_labels: lesson.label_ids.join(','),
      lession_img: pictureUrl(lesson.img),
      lession_img_path: lesson.img,
      video_url: filmUrl(lesson.video),
      duration: lesson.duration,
      is_org: Number(!!lesson.org_id),
      ...reviewOf(lesson),
    });
  },
  hy_lession_add_lesson(call) {
    needTeacher(call);
    // The fields are checked while the object is being built, before `push` runs, so a refused
    // form adds nothing.
    world.lessons.push({lession_id: newId(), ...fresh(), ...lessonFields(call)});
    return done(undefined, '提交审核成功');
  },
  hy_edit_lession(call) {
    const lesson = own(call, findLesson(call.text('lession_id')));
    // Building on `latest` matters when an edit is still waiting: a picture or film that the form
    // omits comes from that edit, not from the version before it.
    change(lesson, lessonFields(call, latest(lesson)));
    return done(undefined, '提交审核成功');
  },
  hy_special_edit_collection_detail(call) {
    // Lessons of the collection that can't be found any more are left out of `lession_list`
    // instead of breaking the form.
    const collection = latest(own(call, findCollection(call.text('collection_id'))));
    return done({
      cate_id: Number(collection.cate_id),
      charge_model: collection.charge_model,
      price: collection.price ? yuan(collection.price) : '',
      title: collection.title,
      desc_txt: collection.desc,
      img: pictureUrl(collection.img),
      collection_img_path: collection.img,
      lession_list: collection.lession_ids.flatMap(id => findLesson(id) ?? []).map(courseRow),
      ...reviewOf(collection),
    });
  },
  hy_special_add_collection(call) {
    needTeacher(call);
    world.collections.push({collection_id: newId(), ...fresh(), ...collectionFields(call)});
    return done(undefined, '合集创建成功，已提交审核');
  },
  hy_special_edit_collection(call) {
    const collection = own(call, findCollection(call.text('collection_id')));
    change(collection, collectionFields(call, latest(collection)));
    return done(undefined, '提交成功');
  },
};
