import type {CacheRecord} from '../api/APIHelper';
import type {Answer} from '../api/ask';
import {loginKey} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';
import {isWork} from '../util/isWork';

interface Options<T> {
  /** What the record is kept under on the phone, besides the member; '' keeps it not at all. */
  key: string;
  load: () => Promise<Answer<T>>;
  onChange: () => void;
}

/**
 * One record of a screen: the stored one shows at once, the fresh one takes its place. What the user has begun to type is
 * never overwritten, and a form whose record never arrived must not be saved over it: ask `loaded` before saving.
 */
export class CachedRecord<T> {
  value: T | null = null;
  loading = false;
  /** The server's words when the last load failed, else null. */
  failure: string | null = null;
  private touched = false;
  /** The fields that the member changed, as the server has them. */
  private before: Partial<T> = {};
  private turn = 0;
  /** Whose record is on show, and whose came from the server. */
  private shownFor = '';
  private loadedFor = '';

  constructor(private options: Options<T>) {}

  private get key() {
    return `${this.options.key}_${loginKey()}`;
  }
  /** The server's own record is here; one of a member who has left does not count. */
  get loaded(): boolean {
    return this.loadedFor === this.key;
  }

  /** The member has changed something that is nowhere else. */
  get holdsWork(): boolean {
    return this.touched && !!this.value && isWork<object>(this.value, this.before);
  }

  open = async (): Promise<Answer<T> | undefined> => {
    const {key} = this;
    const fresh = this.reload();
    const stored = this.options.key ? await recall<{data: T}>(key) : null;
    if (stored && !this.loaded && !this.touched && key === this.key) {
      this.value = stored.data;
      this.options.onChange();
    }
    return fresh;
  };

  /** Gives the answer when it counted, and nothing when a newer question took its place. */
  reload = async (): Promise<Answer<T> | undefined> => {
    const turn = ++this.turn;
    if (this.shownFor !== this.key) {
      // When a visitor logs in, what he sees and has begun to type stays.
      if (this.shownFor !== `${this.options.key}_`) {
        this.value = null;
        this.touched = false;
      }
      this.shownFor = this.key;
    }
    this.loading = true;
    this.failure = null;
    this.options.onChange();
    const answer = await this.options.load();
    if (turn !== this.turn) return undefined;
    this.loading = false;
    if (!answer.ok) this.failure = answer.msg;
    else {
      this.loadedFor = this.key;
      // What the member has changed stays; the rest may have changed elsewhere, and would be saved over.
      this.value = this.touched ? {...answer.data, ...this.changedIn(this.value)} : answer.data;
      this.before = this.changedIn(answer.data);
      this.store(answer.data);
    }
    this.options.onChange();
    return answer;
  };

  private changedIn(record: T | null): Partial<T> {
    const names = Object.keys(this.before) as (keyof T)[];
    return Object.fromEntries(names.map(name => [name, record?.[name]])) as Partial<T>;
  }

  private store(data: T) {
    if (!this.options.key) return;
    // Marked like a server's answer, so that it goes with the member at logout.
    LocalStorage.keep(this.key, {
      data: data as CacheRecord['data'],
      expired_time: 0,
    } satisfies CacheRecord);
  }

  /** What is known of the record that comes next, until the server has told the rest; it may be kept under another key. */
  expect = (value: T): void => {
    this.value = value;
    this.touched = false;
    this.shownFor = this.key;
    this.options.onChange();
  };

  /** The user changed something: from now on the form is the user's. */
  edit = (patch: Partial<T>): void => {
    if (!this.touched) this.before = {};
    this.touched = true;
    for (const name of Object.keys(patch) as (keyof T)[])
      if (!(name in this.before)) this.before[name] = this.value?.[name];
    this.value = {...(this.value as T), ...patch};
    this.options.onChange();
  };

  /** The server has taken the changes: they are the stored record now, and its next answer counts again. */
  saved = (): void => {
    this.touched = false;
    if (this.value) this.store(this.value);
    this.options.onChange();
  };

  stop = (): void => {
    this.turn++;
  };
}
