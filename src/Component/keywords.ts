import {loginKey} from '../globals';
import {EventName_LoginStatusListener} from '../host/events';
import {LocalStorage, recall} from '../host/LocalStorage';
import {recordsIn} from '../util';
import type {Living} from './Living';

/** A keyword that was searched for. */
export interface SearchHistoryKeyword {
  key: string;
  /** The line on which it was last drawn, from 1; 0 before that. */
  atLine: number;
}
const MOST = 30;
/** So many lines of keywords are kept. */
export const MOST_LINES = 6;

/** The keyword comes first; what is too old, or was too far down, goes. */
export const withKeyword = (history: SearchHistoryKeyword[], keyword: string): SearchHistoryKeyword[] =>
  [{key: keyword, atLine: 0}, ...history.filter(({key}) => key !== keyword)]
    .slice(0, MOST)
    .filter(({atLine}) => atLine <= MOST_LINES);

/**
 * What was searched for on a screen, newest first. Names and numbers are among it: everybody sees, and adds to, only what was
 * typed by the same account.
 */
export class Keywords {
  list: SearchHistoryKeyword[] = [];
  /** What `list` is kept under. */
  private key = '';
  private reading = Promise.resolve();

  constructor(
    private screen: Living,
    private name: string,
  ) {}

  /** To be called when the screen mounts. */
  open(): void {
    this.screen.listen(EventName_LoginStatusListener, this.read);
    this.read();
  }
  private read = () => {
    const key = `${this.name}_${loginKey()}`;
    this.reading = recall<SearchHistoryKeyword[]>(key).then(kept => {
      this.key = key;
      this.show(recordsIn(kept));
    });
  };
  private show(list: SearchHistoryKeyword[]) {
    this.list = list;
    if (!this.screen.gone) this.screen.forceUpdate();
  }

  keep = (list: SearchHistoryKeyword[]): Promise<void> => {
    this.show(list);
    return LocalStorage.keep(this.key, list);
  };
  add = async (keyword: string): Promise<void> => {
    await this.reading;
    await this.keep(withKeyword(this.list, keyword));
  };
}
