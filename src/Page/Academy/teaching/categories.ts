import {dropAnswer} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import type {DropDownOption} from '../../../Component/DropDownBar';
import {recordsIn} from '../../../util';
import type {LessonCategory} from '../home/api';

const HOUR = 3600;
const PATH = 'hy_get_lession_category';

/** What lessons are about, kept on the phone for an hour; undefined when it could not be read. */
export async function lessonCategories(): Promise<LessonCategory[] | undefined> {
  const {ok, data} = await ask(PATH, {}, {cacheFor: HOUR, forAnybody: true, waits: true});
  return ok ? recordsIn(data, 'category_id') : undefined;
}
/** Drops the stored categories, so that they are read again when they are needed next. */
export const forgetLessonCategories = (): void => void dropAnswer(PATH);

/** The same to choose a list by, with no limit as the first choice; none when they could not be read. */
export async function categoryOptions(): Promise<DropDownOption[]> {
  const {ok, data} = await ask('hy_vip_page_get_lession_category', {}, {waits: true});
  if (!ok) return [];
  const found = recordsIn(data, 'category_id').map(({category_id, name = ''}) => ({
    value: String(category_id),
    label: name,
  }));
  return [{value: '', label: '所有分类'}, ...found];
}
