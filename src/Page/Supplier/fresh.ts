import isEqual from 'fast-deep-equal';
import type {Answer} from '../../api/ask';
import {toast} from '../../host/toast';

// Pieces are sold and prices set in other windows while somebody edits. The servers take whole records, so what is sent is
// what the member has changed, on top of the record as it is now.

/** What a server tells now; undefined, and the member hears why, when it does not: then nothing may be sent. */
export async function fresh<T>(answer: Promise<Answer<T>>): Promise<T | undefined> {
  const {ok, data, msg} = await answer;
  if (ok && data) return data;
  toast(msg || '数据获取失败，请稍后再试');
  return undefined;
}

/** Free shipping is switched on for a number of pieces: the two fields make one choice. */
export const FREE = ['is_exempt', 'exempt_nums'];

/**
 * `now` with the fields in which `edited` differs from `before`, the record as the member has first seen it. Fields that make
 * one choice are taken `together`.
 */
export function changedOn<R extends object>(now: R, before: R, edited: R, ...together: string[][]): R {
  const differs = (field: string) => !isEqual(edited[field as keyof R], before[field as keyof R]);
  const isChanged = (field: string) =>
    differs(field) || together.some(fields => fields.includes(field) && fields.some(differs));
  return {...now, ...Object.fromEntries(Object.entries(edited).filter(([field]) => isChanged(field)))};
}
