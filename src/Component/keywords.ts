import {loginKey} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';
import {recordsIn} from '../util';

/** A keyword that was searched for. */
export interface SearchHistoryKeyword {
  key: string;
  /** The line on which it was last drawn, from 1; 0 before that. */
  atLine: number;
}
const MOST = 30;
/** So many lines of keywords are kept. */
export const MOST_LINES = 6;

/** Names and numbers are searched for: everybody sees only what was typed by the same account. */
const own = (key: string) => `${key}_${loginKey()}`;
export const readHistory = async (key: string) => recordsIn(await recall<SearchHistoryKeyword[]>(own(key)));
export const saveHistory = (key: string, history: SearchHistoryKeyword[]) => LocalStorage.keep(own(key), history);

/** The keyword comes first; what is too old, or was too far down, goes. */
export const withKeyword = (history: SearchHistoryKeyword[], keyword: string): SearchHistoryKeyword[] =>
  [{key: keyword, atLine: 0}, ...history.filter(({key}) => key !== keyword)]
    .slice(0, MOST)
    .filter(({atLine}) => atLine <= MOST_LINES);
