import {ask} from '../../../api/ask';
import {Zq_Device_Id} from '../../../globals';
import {toast} from '../../../host/toast';
import type {HyLessonItem} from '../../../model/academy';
import {needLogin} from '../../../navigation';
import {judge} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import {isOn} from '../../../util';
import {isOwnCourse} from './lessonAccess';

export type CourseMark = 'is_praise' | 'is_collect';

const words: Record<CourseMark, string> = {is_praise: '点赞', is_collect: '收藏'};
const sends: Record<CourseMark, (course: HyLessonItem, isCollection: boolean, on: boolean) => ReturnType<typeof ask>> =
  {
    is_praise: ({lession_id = '', collection_id = ''}, isCollection) =>
      isCollection
        ? ask('hy_special_collection_praise', {collection_id, device_id: Zq_Device_Id || ''})
        : ask('hy_lession_work_praise_add_cancel', {lession_id}),
    is_collect: ({lession_id = '', collection_id = ''}, isCollection, on) =>
      isCollection
        ? ask('hy_special_collection_collect', {collection_id})
        : ask('hy_collect_addOrCancelCollect', {collect_type: 1, lession_id, collect_status: on ? 1 : 2}),
  };

/**
 * A member likes or keeps a lesson or a collection, or does so no more. `read` gives the course as the server has it now:
 * it shows the mark afterwards, and tells what became of one whose answer got lost.
 */
export async function markCourse(
  mark: CourseMark,
  course: HyLessonItem,
  isCollection: boolean,
  read: () => Promise<HyLessonItem | undefined>,
): Promise<void> {
  if (!needLogin()) return;
  const word = words[mark];
  if (isOwnCourse(course)) return toast(`自己的作品无需${word}哟～`);
  const on = !isOn(course[mark]);
  const id = isCollection ? `collection_${course.collection_id}` : `lession_${course.lession_id}`;
  const answer = await toggleMark(
    `${mark}_${id}`,
    async () => {
      const answer = await sends[mark](course, isCollection, on);
      // Reads the course before the next tap is allowed: a tap on the old mark would undo the change.
      if (answer.ok) await read();
      return answer;
    },
    async () => {
      const now = await read();
      return now && judge(course => isOn(course[mark]) === on, now);
    },
  );
  if (!answer?.ok) return;
  toast(on ? `${word}成功` : `已取消${word}`);
  // The user centre shows how many courses the member has kept.
  if (mark === 'is_collect') void store.dispatch(getHyUserInfo());
}
