/*
 * Keeps the talk about lessons, collections, articles and posts, and the ratings of courses. New
 * words and ratings go into `world`, then the author concerned is told unless he wrote them
 * himself, and `completeDay` checks whether the writer's day of study is now complete. Threads are
 * two levels deep: a comment and the answers below it. Listing and deleting both rely on that, so
 * `hy_comment_comment` keeps it when it stores an answer.
 */
import {CommentAbout, type commentsApi} from '../../../src/Page/Academy/comments/api';
import type {ratingApi} from '../../../src/Page/Academy/rating/api';
import {type Call, done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {dateText, newId, now, startOfDay, world} from '../world';
import {academyPage, type CourseKind, findCourse, newest} from './courses';
import type {AcademyWords} from './learnerRecords';
import {tellAcademy} from './notices';
import {academyPerson} from './profiles';
import {isVip} from './vips';

type About = AcademyWords['about'];
/**
 * Turns the type sent by the app into the name used in the records. A type that isn't here gives
 * undefined: the lists then fall back to a default, while writing a comment is refused.
 */
const subjects: Record<string, About> = {
  [CommentAbout.LESSON]: 'lession',
  [CommentAbout.COLLECTION]: 'collection',
  [CommentAbout.ARTICLE]: 'article',
  [CommentAbout.POST]: 'post',
};

/**
 * For a member who comments: a day on which he has studied too is completed by that. Gives the number of such days, or 0 when
 * today was not completed just now.
 */
function completeDay({member_id}: Member): number {
  // Works for studies and study days alike, since both carry a member and a time.
  const isToday = (record: {member_id: string; time: number}) =>
    record.member_id === member_id && record.time >= startOfDay();
  // The second check keeps a day from being counted twice. With two earlier days and some study
  // today, the first comment adds a day and gives 3; the next one finds today's entry and gives 0.
  if (!world.academy_studies.some(isToday) || world.study_days.some(isToday)) return 0;
  world.study_days.push({member_id, time: now()});
  return world.study_days.filter(day => day.member_id === member_id).length;
}

const speaker = (member_id: string) => {
  const {name, avatar} = academyPerson(member_id);
  return {member_id, member_name: name, member_avatar: avatar, is_vip: Number(isVip(member_id))};
};
const wordsView = ({comment_id, member_id, text, time}: AcademyWords) => ({
  comment_id,
  ...speaker(member_id),
  comment_content: text,
  add_time: dateText(time, 16),
});
export const wordsAbout = (about: About, id: string) =>
  world.academy_words.filter(words => words.about === about && words.id === id);
/** What stands by itself, the newest first, with the answers in their order. */
const thread = (call: Call, about: About) => {
  const all = wordsAbout(about, call.text('item_id'));
  // Paging counts the comments that stand by themselves; their answers come along whole, however
  // many there are. The filter makes a new array, so sorting it leaves the stored order alone.
  return academyPage(call, all.filter(({reply_id}) => !reply_id).sort(newest), words => ({
    ...wordsView(words),
    is_praise: Number(words.praised_by.includes(call.member?.member_id ?? '')),
    praise_num: words.praised_by.length,
    reply_list: all.filter(({reply_id}) => reply_id === words.comment_id).map(wordsView),
  }));
};

export const ratingsOf = (kind: CourseKind, id: string) =>
  world.course_ratings.filter(rating => rating.kind === kind && rating.id === id);
const ratingView = ({member_id, stars, text, time}: ReturnType<typeof ratingsOf>[number]) => ({
  ...speaker(member_id),
  star_level: stars,
  content: text,
  time_txt: dateText(time, 16),
});
/** The ratings of a course in short. */
export function scoresOf(kind: CourseKind, id: string) {
  // `ratingsOf` gives a new array, so the sort further down doesn't reorder
  // `world.course_ratings`.
  const ratings = ratingsOf(kind, id);
  const count = (level: number) => ratings.filter(({stars}) => stars === level).length;
  const sum = ratings.reduce((all, {stars}) => all + stars, 0);
  // Stars of 5, 4 and 4 give 13 / 3, shown as '4.3'. Without ratings the score is '0', which
  // avoids dividing by zero. The counts cover all ratings, the list just the newest five.
  return {
    evaluate_count: {
      eval_score: ratings.length ? (sum / ratings.length).toFixed(1) : '0',
      eval_count: ratings.length,
      five_count: count(5),
      four_count: count(4),
      three_count: count(3),
      two_count: count(2),
      one_count: count(1),
    },
    evaluate: ratings.sort(newest).slice(0, 5).map(ratingView),
  };
}

/** Whom words or a rating are about. */
const authorOf = (about: About, id: string) =>
  about === 'post'
    ? world.academy_posts.find(({post_id}) => post_id === id)
    : about === 'article'
      ? world.academy_articles.find(({article_id}) => article_id === id)
      : findCourse(about, id);

/** What members say and think about lessons, articles and posts. */
export const talkHandlers: HandlersOf<typeof commentsApi & typeof ratingApi> = {
  hy_comment_comment_list: call => done(thread(call, subjects[call.text('type')] ?? 'lession')),
  hy_comment_getList(call) {
    // The same thread as in the list above, but with another default subject and wrapped under
    // `data.commentlist`.
    const {data} = thread(call, subjects[call.text('type')] ?? 'article');
    return done({data: {commentlist: data}});
  },
  hy_comment_comment({me, text}) {
    const about = subjects[text('type')];
    const [id, content, reply_id] = [text('item_id'), text('content'), text('reply_id')];
    // `authorOf` gives the whole record and not just its author: the title and `member_id` are
    // needed for the notice below. An unknown type leaves `about` undefined and ends at the next
    // check.
    const subject = about && authorOf(about, id);
    need(subject, '评论的内容不存在');
    need(content, '请输入评论内容');
    // Without a `reply_id` this stays an empty string, and the check below lets it through. With
    // one, the answered words must still exist.
    const answered = reply_id && world.academy_words.find(({comment_id}) => comment_id === reply_id);
    need(!reply_id || answered, '该评论已删除');
    const comment_id = newId();
    const {member_id} = me;
    // All answers stand below the comment that began the talk.
    const first = answered ? answered.reply_id || answered.comment_id : '';
    // Example: 12 answers 11, which itself answers 10, so `first` is 10 for both. Stored with 11
    // instead, 12 would show up in no list, because `thread` looks for answers below comments that
    // have no `reply_id`.
    world.academy_words.push({
      comment_id,
      member_id,
      about,
      id,
      reply_id: first,
      text: content,
      time: now(),
      praised_by: [],
    });
    // The notice goes to the writer of the words actually answered, even if another member began
    // the talk. In the example above that is the writer of 11, not of 10.
    const hearer = answered ? answered.member_id : subject.member_id;
    if (hearer !== member_id)
      tellAcademy(hearer, {
        kind: 'comment',
        title: subject.title,
        text: content,
        from_id: member_id,
        about,
        id,
        reply_id: comment_id,
      });
    return done({punch_day: completeDay(me)}, '评论成功');
  },
  hy_comment_deleteComment({me, text}) {
    const words = world.academy_words.find(({comment_id}) => comment_id === text('comment_id'));
    need(words, '该评论已删除');
    need(words.member_id === me.member_id, '只能删除自己的评论');
    // Deleting a comment that began a talk takes its answers with it, whoever wrote them. An
    // answer goes alone, since later answers are stored under the first comment and not under it.
    world.academy_words = world.academy_words.filter(each => each !== words && each.reply_id !== words.comment_id);
    return done(undefined, '删除成功');
  },
  hy_comment_praisework({me, text}) {
    const id = text('item_id');
    const liked =
      text('type') === String(CommentAbout.POST)
        ? world.academy_posts.find(({post_id}) => post_id === id)
        : world.academy_words.find(({comment_id}) => comment_id === id);
    need(liked, '内容不存在');
    // Taking the member out first makes repeated praise count once. Any `praise_type` other than
    // '1' stops there and so withdraws it.
    liked.praised_by = liked.praised_by.filter(member => member !== me.member_id);
    if (text('praise_type') === '1') liked.praised_by.push(me.member_id);
    return done();
  },

  hy_evaluate_get_list(call) {
    const {text, number} = call;
    // A level of 0 doesn't filter, so ratings with any number of stars are listed.
    const level = number('star_level');
    const ratings = ratingsOf(text('type') === '2' ? 'collection' : 'lession', text('item_id'));
    return done(academyPage(call, ratings.filter(({stars}) => !level || stars === level).sort(newest), ratingView));
  },
  hy_index_evaluate_add_evaluate({me, text, number}) {
    const kind = text('type') === '2' ? 'collection' : 'lession';
    const id = text('item_id');
    const course = findCourse(kind, id);
    const stars = number('star_level');
    need(course, '课程不存在');
    need(stars >= 1 && stars <= 5, '请选择评分');
    const {member_id} = me;
    // One rating per member and course. The kind is compared too, so rating a collection doesn't
    // block rating a lesson with the same id.
    need(!ratingsOf(kind, id).some(rating => rating.member_id === member_id), '您已评价过该课程');
    world.course_ratings.push({member_id, kind, id, stars, text: text('content'), time: now()});
    if (course.member_id !== member_id)
      tellAcademy(course.member_id, {
        kind: 'eval',
        title: course.title,
        text: text('content'),
        from_id: member_id,
        about: kind,
        id,
      });
    return done({punch_day: completeDay(me)}, '评价成功');
  },
};
