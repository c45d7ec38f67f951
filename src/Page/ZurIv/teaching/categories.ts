import {ask} from '../../../api/ask';
import {recordsIn} from '../../../util';
import type {LessonCategory} from '../home/api';

const HOUR = 3600;

/** What lessons are about, kept on the phone for an hour; undefined when it could not be read. */
export async function lessonCategories(): Promise<LessonCategory[] | undefined> {
  const path = 'hy_get_lession_category';
  let {ok, data} = await ask(path, {}, {cacheFor: HOUR, forAnybody: true});
  // An empty list is no list to choose from.
  if (ok && !recordsIn(data).length) ({ok, data} = await ask(path));
  return ok ? recordsIn(data) : undefined;
}
