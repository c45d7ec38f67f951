/*
 * Answers the requests with which learners look around the academy: its home page, the lists of
 * courses and teachers, and a festival with its lessons. The course lists share one path: filter
 * what is public, put it in order with sorted, then let academyPage make the page and courseRow
 * the rows. Teachers get rows of their own, because they are filtered and ordered by values that
 * must first be worked out. Where a member matters, as for prices, invitations or followed
 * teachers, it comes with the call and may be absent.
 */
import type {homeApi} from '../../../src/Page/Academy/home/api';
import type {vipApi} from '../../../src/Page/Academy/vip/api';
import {type Call, done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {DAY, now, world} from '../world';
import {lessonsFor, priceFor} from './access';
import {hasPaid} from './checkout';
import {
  type AnyCourse,
  academyPage,
  allCourses,
  courseFits,
  courseRow,
  durationOf,
  feeClass,
  idOf,
  isPublic,
  kindOf,
  learnersOf,
  mostLearned,
  newest,
  taughtBy,
} from './courses';
import {enrolmentRow, isOffered} from './enrolments';
import {invitationOf} from './membership';
import {academyPerson, followersOf, isFollowing, organisationOf, profileOf, skillsOf} from './profiles';

/**
 * The type sent for an entry is its place plus one, so 'live' in fourth place gets 4. An entry put
 * in between renumbers those after it.
 */
const entries = [
  ['花艺课程', 'course'],
  ['名师堂', 'teacher'],
  ['培训机构', 'organization'],
  ['花艺直播', 'live'],
  ['认证入驻', 'certified'],
  ['上传课程', 'upload'],
];
/** Title, line, button and colour of a banner, and where it leads. */
const banners: [text: string, look: string, url: string][] = [
  ['婚礼季课程节|两节精品课打包学|去看看', 'festival-1', 'zinquo://ZurIvLessonActivityPage?id=5802'],
  ['花店新手第一周|每天二十分钟就够|开始学', 'lesson-2', 'zinquo://ZurIvTopicDetailPage?topic_id=5801'],
  ['夏天的绣球怎么救|三步醒花|读文章', 'teal-3', 'zinquo://ZurIvTeacherSpecialPage?id=5501'],
  ['专题合集|跟着一条线学完|查看合集', 'purple-4', 'zinquo://ZurIvTopicCollectionsPage'],
  ['今日小课|韩式圆形花束|直接播放', 'green-5', 'zinquo://ZurIvLessonVideoListPage?id=5101'],
];

/** In the order that a list asks for: 2 the newest, 3 the most watched; what its author has put on top comes first. */
const sorted = <C extends AnyCourse>(courses: C[], sort: number) =>
  [...courses].sort(
    (a, b) => (sort ? 0 : Number(b.is_top) - Number(a.is_top)) || (sort === 3 ? mostLearned(a, b) : newest(a, b)),
  );
/**
 * Takes the call first and returns the test for a course, so that it can be combined with other
 * filters. An empty keyword is part of any text and so excludes nothing by itself.
 */
const fits =
  ({text}: Call) =>
  (course: AnyCourse) =>
    courseFits(course, words => words.includes(text('keyword')));
/** Among the lessons of a florist. */
const taughtRow = (course: AnyCourse) => ({
  lession_id: idOf(course),
  type: kindOf(course) === 'collection' ? 6 : 1,
  lession_name: course.title,
  lession_img: pictureUrl(course.img),
  lession_type: feeClass(course),
  learn_count: learnersOf(course),
  duration: durationOf(course),
});

/** Which organisation asks the member to teach for it. */
const invitationRow = (member: Member) => {
  // Without an invitation the answer is an empty object, the same as for a visitor or a member
  // without the 'owner' right.
  const org = invitationOf(member);
  return org ? {org_id: org.org_id, org_name: org.org_name} : {};
};

/** How learners find what they want to see. */
export const browsingHandlers: HandlersOf<typeof homeApi & typeof vipApi> = {
  // Banners are numbered by their place, like the entries. The enrolments are those still offered
  // that start later than now, the soonest first and six at most; filter makes a new array, so
  // sorting leaves the one in world as it is.
  hy_zuriv_index_home: ({member, may}) =>
    done({
      invitation: member && may('owner') ? invitationRow(member) : {},
      entry: entries.map(([name, icon], at) => ({type: at + 1, name, icon: pictureUrl(`menu/${icon}`)})),
      banner: banners.map(([text, look, banner_url_app], at) => ({
        id: String(at + 1),
        banner_img: pictureUrl(`adverts/${look}~${text}`),
        banner_url_app,
      })),
      recruit: world.enrolments
        .filter(one => isOffered(one) && one.starts > now())
        .sort((a, b) => a.starts - b.starts)
        .slice(0, 6)
        .map(enrolment => enrolmentRow(enrolment, member)),
    }),
  hy_lession_index_list(call) {
    // Zero for either number means that the list isn't narrowed by it.
    const [category, kind] = [call.number('category_id'), call.number('lession_type')];
    // Whoever searches finds collections too.
    const courses = call.text('keyword') ? allCourses() : world.lessons;
    const found = courses.filter(
      course =>
        isPublic(course) &&
        (!category || Number(course.cate_id) === category) &&
        (!kind || feeClass(course) === kind) &&
        fits(call)(course),
    );
    // With sort 0 the courses on top come first and the newest follow; 3 goes by learners, and any
    // other number by age alone.
    return done(academyPage(call, sorted(found, call.number('sort')), courseRow));
  },
  hy_lesson_getList(call) {
    const kind = call.number('learn_type');
    const found = world.lessons.filter(lesson => isPublic(lesson) && (!kind || lesson.lession_type === kind));
    // The fixed 2 orders by age alone, so what an author has put on top gets no advantage in this
    // list.
    return done(academyPage(call, sorted(found, 2), courseRow));
  },
  hy_get_lession_category: () => done(world.lesson_categories),
  // Only lessons of type 3, the most learned first; six of them unless the call gives a size.
  hy_org_recruit_get_lession_hq_rmd: ({number}) =>
    done(
      world.lessons
        .filter(lesson => isPublic(lesson) && lesson.lession_type === 3)
        .sort(mostLearned)
        .slice(0, number('size', 6))
        .map(courseRow),
    ),
  hy_teacher_teacher_list(call) {
    const {member, text, number} = call;
    // Florists whose review has not passed are left out. Rows are built for all the others before
    // the search, because keyword and category are compared with the name and skills found on the
    // way.
    const rows = world.florists
      .filter(({review}) => review === 'passed')
      .map(({member_id, teacher_id}) => {
        const {name, avatar} = academyPerson(member_id);
        const org = organisationOf(world.members.find(each => each.member_id === member_id)?.joined_org_id ?? '');
        // One list serves three fields: the count, the six most learned lessons that are shown,
        // and the sum of learners over all lessons, not just those six.
        const lessons = taughtBy(member_id);
        return {
          member_id,
          teacher_id,
          member_avatar: avatar,
          teacher_name: name,
          teacher_desc: profileOf(member_id).about,
          is_follow: isFollowing(member?.member_id, member_id) ? '1' : '0',
          org_id: org?.org_id ?? '',
          org_name: org?.org_name ?? '',
          fans_count: followersOf(member_id),
          lession_count: lessons.length,
          cate_names: skillsOf(member_id),
          lession: lessons.sort(mostLearned).slice(0, 6).map(taughtRow),
          played: lessons.reduce((sum, lesson) => sum + learnersOf(lesson), 0),
        };
      })
      .filter(
        ({teacher_name, cate_names}) =>
          teacher_name.includes(text('keyword')) &&
          (!number('category_id') || cate_names.some(({category_id}) => category_id === text('category_id'))),
      );
    // Sort 1 goes by learners, 2 by followers, 3 by the number of lessons; an unknown number falls
    // back to learners. The largest value comes first.
    const by = {1: 'played', 2: 'fans_count', 3: 'lession_count'} as const;
    const field = by[number('sort', 1) as keyof typeof by] ?? 'played';
    // The field played exists for sorting only, so it is taken out of each row before it is sent.
    return done(
      academyPage(
        call,
        rows.sort((a, b) => b[field] - a[field]),
        ({played: _, ...row}) => row,
      ),
    );
  },
  hy_special_get_special_list(call) {
    // Kept as text because it is compared with cate_id as text. Number serves only to see whether
    // a category was asked for: '' and '0' both give 0 and let every category through.
    const category = call.text('cate_id');
    const found = world.collections.filter(
      collection =>
        isPublic(collection) && (!Number(category) || collection.cate_id === category) && fits(call)(collection),
    );
    return done(academyPage(call, sorted(found, call.number('sort')), courseRow));
  },
  // Accepts the report of a banner's views and keeps nothing of it.
  hy_zuriv_index_banner_update_uv_pv: () => done(),

  hy_vip_lession_list: call =>
    done(
      academyPage(
        call,
        sorted(
          world.lessons.filter(lesson => isPublic(lesson) && lesson.lession_type === 2),
          2,
        ),
        courseRow,
      ),
    ),
  hy_Festival_getList({member, text}) {
    // Bundles of another kind are not found here, even when their id fits.
    const found = world.lesson_bundles.find(({id, kind}) => id === text('id') && kind === 'activity');
    need(found, '活动不存在');
    const {id, title, img, price, until, lession_ids} = found;
    // Lessons that this member may not see are left out, so the number named in the poster and the
    // rules can be smaller than that of lession_ids and differ between members. The price field is
    // the member's own, while the rules name the full price of the bundle. Days left are rounded
    // up: a day and an hour counts as 2.
    const lessons = lessonsFor(member, lession_ids);
    return done([
      {
        id,
        title,
        path_img: pictureUrl(
          `${img.replace('lessons/', 'adverts/poster-')}~${title}|${lessons.length}节精品课一次学完`,
        ),
        type: 2,
        is_buy: Number(hasPaid(member, found)),
        price: yuan(priceFor(member, found)),
        end_time: until,
        list: lessons.map(lesson => ({id: lesson.lession_id, title: lesson.title, path_img: pictureUrl(lesson.img)})),
        rules: [
          `活动价${yuan(price)}元，包含以上${lessons.length}节课程，购买后长期有效；`,
          until > now()
            ? `活动${Math.ceil((until - now()) / DAY)}天后结束，结束后恢复原价；`
            : '活动已结束，课程恢复原价；',
          '课程为虚拟商品，购买后不支持转让、退换。',
        ],
      },
    ]);
  },
};
