/*
 * Answers the academy's message screens from world.academy_notices. Each list handler names one
 * kind of notice and a view for its rows; serve narrows the notices to the asker in the role given
 * by is_org, sorts and pages them, and marks what it hands out as read. The unread count goes
 * through the same filter but changes nothing, so fetching a list is what lowers it.
 */
import {CommentAbout} from '../../../src/Page/Academy/comments/api';
import type {messagesApi} from '../../../src/Page/Academy/messages/api';
import {type Call, done, type HandlersOf, page} from '../answers';
import {pictureUrl} from '../pictures';
import {dateText, world} from '../world';
import {durationOf, feeClass, findCourse, learnersOf, newest, sizeOf} from './courses';
import type {AcademyNotice} from './floristRecords';
import {incomeLimit, linkOf, noticeText} from './notices';
import {academyPerson} from './profiles';

type Kind = AcademyNotice['kind'];
/** What the asker was told, as florist or as organisation, the newest first. */
const told = (call: Call, kind?: Kind, asOrg = call.number('is_org') === 1) =>
  world.academy_notices
    .filter(
      notice => notice.member_id === call.me.member_id && notice.for_org === asOrg && (!kind || notice.kind === kind),
    )
    .sort(newest);

/** One page of notices. Served, they count as read. */
export const serve = <V>(call: Call, kind: Kind, view: (notice: AcademyNotice) => V, asOrg?: boolean) =>
  page(
    call,
    told(call, kind, asOrg),
    notice => {
      // Filtering copies the array but not the notices in it, so this changes the stored record.
      notice.read = true;
      return view(notice);
    },
    ['data', 'total'],
  );

/**
 * Kinds without an entry, such as recruit, give an undefined type.
 */
const about: Partial<Record<AcademyNotice['about'], number>> = {
  lession: CommentAbout.LESSON,
  collection: CommentAbout.COLLECTION,
  article: CommentAbout.ARTICLE,
  post: CommentAbout.POST,
};
/**
 * The course is looked up when the notice is served, so its present title wins over the stored
 * one. For a post, an article or a course that isn't found, the stored title stands and the course
 * fields are left out.
 */
function deed({from_id, about: kind, id, title, time}: AcademyNotice) {
  const course = kind === 'lession' || kind === 'collection' ? findCourse(kind, id) : undefined;
  const {name, avatar} = academyPerson(from_id);
  return {
    item_id: id,
    type: about[kind],
    title: course?.title ?? title,
    ...(course && {
      img: pictureUrl(course.img),
      lession_type: feeClass(course),
      show_learn_nums: learnersOf(course),
      duration: durationOf(course),
      lession_count: sizeOf(course),
    }),
    member_name: name,
    member_avatar: avatar,
    add_time: dateText(time, 16),
  };
}

/** What the academy tells its members. */
export const messageHandlers: HandlersOf<typeof messagesApi> = {
  hy_zuriv_unread_notice_count(call) {
    const unread = told(call).filter(({read}) => !read);
    const count = (kind: Kind) => unread.filter(notice => notice.kind === kind).length;
    return done({
      system_count: count('system'),
      order_count: count('order'),
      comment_count: count('comment'),
      like_count: count('like'),
      eval_count: count('eval'),
      count: unread.length,
    });
  },
  hy_moving_getnoticelists: call =>
    done(
      serve(call, 'system', notice => ({
        title: notice.title,
        info: noticeText(notice, call.may(incomeLimit)),
        add_time: dateText(notice.time),
        link_type: '',
        app_url: linkOf(notice),
      })),
    ),
  // This list, like those of likes and ratings, hands out the bare rows without the total.
  hy_message_review: call =>
    done(
      serve(call, 'comment', notice => ({
        ...deed(notice),
        content: notice.text,
        reply_id: notice.reply_id,
      })).data,
    ),
  hy_message_give_like: call => done(serve(call, 'like', deed).data),
  // The stars come from the rating that the sender holds now for the same course; without one the
  // row shows 5.
  hy_evaluate_get_notice_list: call =>
    done(
      serve(call, 'eval', notice => ({
        ...deed(notice),
        content: notice.text,
        star_level:
          world.course_ratings.find(
            ({member_id, kind, id}) => member_id === notice.from_id && kind === notice.about && id === notice.id,
          )?.stars ?? 5,
      })),
    ),
};
