/*
 * Turns the academy's starting records into the notices that authors find waiting. Praise marks,
 * comments, ratings, registrations and arrived sale shares are each mapped through the local
 * `notice` helper, which fills the blanks, while the receiver is looked up from the subject or
 * given outright. Some fixed notices follow. At the end, entries without a receiver or caused by
 * the receiver himself are dropped, and the rest are numbered.
 */
import {DAY} from '../world';
import type {AcademyNotice} from './floristRecords';
import {incomeNotice} from './notices';
import type {AcademyRecords} from './records';

/** What those who teach were told of all that others have done; who was here yesterday has read the older ones. */
export function seedNotices(start: number, records: Omit<AcademyRecords, 'academy_notices'>): AcademyNotice[] {
  const {lessons, collections, course_marks, academy_words, course_ratings, registrations, enrolments, academy_sales} =
    records;
  const subjects: Record<string, (id: string) => {title: string; member_id: string} | undefined> = {
    lession: id => lessons.find(({lession_id}) => lession_id === id),
    collection: id => collections.find(({collection_id}) => collection_id === id),
    post: id => records.academy_posts.find(({post_id}) => post_id === id),
    article: id => records.academy_articles.find(({article_id}) => article_id === id),
  };
  const subjectOf = (kind: string, id: string) => subjects[kind]?.(id);
  const authorOf = (kind: string, id: string) => subjectOf(kind, id)?.member_id;
  // `read` is worked out after `own` is spread in, so the notice's own time decides it. Without a
  // time it counts as sent at `start` and stays unread; the welcome at `start - 60 * DAY` comes
  // out read. An author who isn't found arrives as undefined, turns into '' here and is dropped by
  // the last filter.
  const notice = (own: Partial<AcademyNotice>, member_id = ''): Omit<AcademyNotice, 'notice_id'> => ({
    member_id,
    // The school's lessons are the organisation's.
    for_org: member_id === '10006',
    kind: 'system',
    title: '',
    text: '',
    from_id: '',
    about: '',
    id: '',
    reply_id: '',
    amount: 0,
    time: start,
    ...own,
    read: (own.time ?? start) < start - DAY,
  });
  // The order of these sources fixes the ids, because numbering from 5901 happens after the
  // filter: dropped entries leave no gaps, and a source added in the middle shifts the ids behind
  // it.
  return [
    ...course_marks
      .filter(({kind}) => kind === 'praise')
      .map(({member_id, course, id, time}) =>
        notice({kind: 'like', from_id: member_id, about: course, id, time}, authorOf(course, id)),
      ),
    ...academy_words.map(({comment_id, member_id, about, id, reply_id, text, time}) => {
      // An answer is told to whoever wrote the words it answers; anything else goes to the author
      // of the subject.
      const answered = academy_words.find(words => words.comment_id === reply_id);
      return notice(
        {
          kind: 'comment',
          title: subjectOf(about, id)?.title,
          from_id: member_id,
          about,
          id,
          reply_id: comment_id,
          text,
          time,
        },
        answered?.member_id ?? authorOf(about, id),
      );
    }),
    ...course_ratings.map(({member_id, kind, id, text, time}) =>
      notice({kind: 'eval', from_id: member_id, about: kind, id, text, time}, authorOf(kind, id)),
    ),
    ...registrations.map(({recruit_id, member_id, time}) => {
      const text = `「${enrolments.find(one => one.recruit_id === recruit_id)?.title}」`;
      const title = '有学员报名了';
      return notice({kind: 'order', from_id: member_id, about: 'recruit', id: recruit_id, title, text, time}, '10006');
    }),
    ...academy_sales.flatMap(({kind, id, time, shares}) =>
      shares
        .filter(({arrived}) => arrived)
        .map(part => notice({...incomeNotice(part, kind, subjectOf(kind, id)?.title ?? ''), time}, part.member_id)),
    ),
    notice(
      {
        title: '招生审核通过',
        text: '「周末花束体验班」已通过审核，赶紧去分享吧',
        about: 'recruit',
        id: '5301',
        time: start - 2 * 3600,
      },
      '10006',
    ),
    notice(
      {
        title: '欢迎来到Zinquo学院',
        text: '完善个人资料、上传第一节课程，让更多花友认识您。课程售出后，收益即时计入账户余额。',
        time: start - 60 * DAY,
      },
      '10005',
    ),
    notice(
      {
        title: '本周热门',
        text: '您的课程《韩式圆形花束：从打螺旋到包装》登上了本周热门榜，快去看看学员们的评论吧。',
        about: 'lession',
        id: '5101',
        time: start - 3 * 3600,
      },
      '10005',
    ),
  ]
    .filter(({member_id, from_id}) => member_id && member_id !== from_id)
    .map((each, at) => ({...each, notice_id: String(5901 + at)}));
}
