import {DAY} from '../world';
import type {AcademyNotice} from './floristRecords';
import type {AcademyRecords} from './records';

/** What those who teach were told of all that others have done; who was here yesterday has read the older ones. */
export function seedNotices(start: number, records: Omit<AcademyRecords, 'academy_notices'>): AcademyNotice[] {
  const {lessons, collections, course_marks, academy_words, course_ratings, registrations, enrolments} = records;
  const authorOf = (kind: string, id: string) =>
    (kind === 'lession'
      ? lessons.find(({lession_id}) => lession_id === id)
      : collections.find(({collection_id}) => collection_id === id)
    )?.member_id;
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
  return [
    ...course_marks
      .filter(({kind}) => kind === 'praise')
      .map(({member_id, course, id, time}) =>
        notice({kind: 'like', from_id: member_id, about: course, id, time}, authorOf(course, id)),
      ),
    ...academy_words.map(({comment_id, member_id, about, id, reply_id, text, time}) => {
      const answered = academy_words.find(words => words.comment_id === reply_id);
      return notice(
        {kind: 'comment', from_id: member_id, about, id, reply_id: comment_id, text, time},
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
        time: start - 3 * 3600,
      },
      '10005',
    ),
  ]
    .filter(({member_id, from_id}) => member_id && member_id !== from_id)
    .map((each, at) => ({...each, notice_id: String(5901 + at)}));
}
