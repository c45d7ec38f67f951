/*
 * Ends the reviews of courses and of florist applications, either by the clock or by an explicit
 * decision. Both ways run through settleCourse or settleFlorist, which hand the verdict to judge
 * and then send the member a notice. The clock takes whatever isDue lets through and refuses it if
 * its text holds the marker that isBad looks for. A decision comes in under a key of
 * academyDecisions, and an id that matches nothing is passed over silently.
 */
import type {Decision} from '../subject';
import {world} from '../world';
import {type AnyCourse, allCourses, findCollection, findLesson, idOf, kindOf} from './courses';
import type {Florist} from './floristRecords';
import {tellAcademy} from './notices';
import {editProfile} from './profiles';
import {isDue, judge, latest} from './versions';

/** What the platform's reviewers turn down by themselves. */
const isBad = (text: string) => text.includes('驳回');

function settleCourse(course: AnyCourse, passes: boolean, text = '内容不符合课程规范，请修改后重新提交'): void {
  const what = `${kindOf(course) === 'collection' ? '合集' : '课程'}「${latest(course).title}」`;
  judge(course, passes, text);
  tellAcademy(course.member_id, {
    title: passes ? '审核通过' : '审核未通过',
    // Lists cut what is long: how it ended comes first.
    text: passes ? `审核通过，${what}已对外展示` : `审核未通过，${what}：${text}`,
    about: kindOf(course),
    id: idOf(course),
  });
}
function settleFlorist(florist: Florist, passes: boolean, text = '代表作品不清晰，请重新上传'): void {
  judge(florist, passes, text);
  // What the member has shown of itself counts from the day on which it was believed.
  if (passes) editProfile(florist.member_id, florist.profile);
  tellAcademy(florist.member_id, {
    title: passes ? '花艺师认证通过' : '花艺师认证未通过',
    text: passes ? '恭喜您成为认证花艺师，现在可以上传课程了' : `花艺师认证未通过：${text}`,
    screen: passes ? 'ZurIvLessonUpLoadPage' : 'ZurIvAuthPage',
  });
}

/** The academy's reviews are done within a minute. */
export function reviewClock(): void {
  for (const course of allCourses().filter(isDue)) {
    // The verdict rests on the version that latest returns, so the marker counts in the title or
    // the description of what was last handed in.
    const {title, desc} = latest(course);
    settleCourse(course, !isBad(title + desc));
  }
  for (const florist of world.florists) if (isDue(florist)) settleFlorist(florist, !isBad(florist.remark));
}

type Outcome = [passes: boolean, text?: string];
/**
 * An empty text has to become undefined: only then does the default reason in settleCourse or
 * settleFlorist apply. Passed on as it is, it would leave a refusal without a reason. Any outcome
 * other than 'pass' is a refusal.
 */
const outcomeOf = (outcome: string, text: string): Outcome => [outcome === 'pass', text || undefined];
/** "lession:5111", "collection:5201", "florist:10007". */
export const academyDecisions: Record<string, Decision> = {
  lession(id, outcome, text) {
    const lesson = findLesson(id);
    if (lesson) settleCourse(lesson, ...outcomeOf(outcome, text));
  },
  collection(id, outcome, text) {
    const collection = findCollection(id);
    if (collection) settleCourse(collection, ...outcomeOf(outcome, text));
  },
  florist(id, outcome, text) {
    const florist = world.florists.find(({member_id}) => member_id === id);
    if (florist) settleFlorist(florist, ...outcomeOf(outcome, text));
  },
};
