import {ask} from '../../../api/ask';
import type {DropDownOption} from '../../../Component/DropDownBar';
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

/** The same to choose a list by, with no limit as the first choice; none when they could not be read. */
export async function categoryOptions(): Promise<DropDownOption[]> {
  const {ok, data} = await ask('hy_vip_page_get_lession_category', {});
  if (!ok) return [];
  const found = recordsIn(data).map(({category_id, name = ''}) => ({value: String(category_id), label: name}));
  return [{value: '', label: '所有分类'}, ...found];
}
