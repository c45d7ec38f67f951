import {type Answer, ask} from '../../api/ask';
import {type CameFrom, type PathName, pathInfo, type SentTo} from '../../api/contract';
import {Overtaken} from '../../api/Overtaken';
import {whileAsking} from '../../api/waiting';
import {loginKey} from '../../globals';
import {EventName_MemberChangedSomething, emit} from '../../host/events';
import {loadingToast, toast} from '../../host/toast';
import {haveLimit, showNoLimitModal} from '../../navigation';
import type {Told} from '../../services/Arrival';
import type {Question} from '../../services/appDialog';
import {hasPayPassword, showNoPayPassDialog} from '../../services/payment';
import {recordIn} from '../../util';
import type {ScreenDialogs} from './ScreenDialogs';

/** The server's words come first; a function has the last word, and '' says nothing. */
type Words = string | ((msg: string) => string);

type Params = Record<string, unknown>;

/** One change that a screen asks a server for: what is sent, what is asked before and what follows. */
interface Change<T, Path, Sent> {
  path: Path;
  /** A function is asked after the question; it may upload or ask for more, and with undefined nothing is sent. */
  params?: Sent | (() => Sent | undefined | Promise<Sent | undefined>);
  question?: string | Question;
  /** Paid from the balance: the field that carries the pay password, with a warning below it if there is one. */
  password?: string | {field: string; warning: string};
  /** Keeps the member from tapping meanwhile; a text shows what runs, a function covers in its own way and gives the end of it. */
  cover?: boolean | string | (() => () => unknown);
  /** What a second tap hears; '' nothing. */
  busy?: string;
  /** What is sent has nothing to do with the record: after a lost line the first tap sends it, not the second. */
  isFree?: boolean;
  says?: Words;
  /** When a server refused, or when `made` shows that nothing has happened. */
  fails?: Words;
  /** When nobody knows whether it was done: that no answer came, and where to look. */
  silence?: string;
  /** Reads the record again, after a success and when nobody knows what has become of the change. */
  reload?: () => unknown;
  /**
   * After a lost answer: the record, read again, shows that the change was made. Then it is done like any other. It may
   * ask for more, and gives undefined when nobody answers.
   */
  made?: () => Told | Promise<Told>;
  /** Without `data` when only the record has told of it. */
  done?: (answer: Written<T>) => unknown;
  /** The server said no. True: dealt with, no message. */
  refused?: (answer: Written<T>) => unknown;
}
/** What is asked before and told after, whatever the path. */
export type WriteWords = Omit<Change<unknown, unknown, unknown>, 'path' | 'params'>;
/** A change by one path, or by one of several. */
export type WriteTo<P extends PathName> = Change<CameFrom<P>, P, SentTo<P>>;
/** Any change, for those that are made in one place and sent in another. */
export type Write = {[P in PathName]: WriteTo<P>}[PathName];
/** `outcome`: 'silent' when no server has answered, 'unsent' when the member or a right kept it back. */
export interface Written<T = unknown> {
  outcome: 'done' | 'refused' | 'silent' | 'unsent';
  ok: boolean;
  data?: T;
  msg: string;
  status: string;
}
const UNSENT: Written<never> = {outcome: 'unsent', ok: false, msg: '', status: ''};

/** What the record, read again, tells of a change without an answer; '' when it could not be read. */
type Found = 'made' | 'open' | 'unclear' | '';

const UNANSWERED = {
  shown: '网络不稳定，没有收到结果，请以页面上的最新状态为准',
  hidden: '网络不稳定，没有收到结果，请稍后查看，避免重复操作',
};
/** The status of an answer to a pay password that was mistyped. */
export const WRONG_PASSWORD = '1112';
/** Seconds. */
const LONGEST = {answer: 30, reload: 10};

function outcomeOf<T>(path: PathName, answer: Answer<T>): Written<T> {
  const {ok, data, msg, status, silent} = answer;
  if (!ok) return {outcome: silent ? 'silent' : 'refused', ok, data: answer.result.data as T, msg, status};
  const refuses = pathInfo(path)?.refuses;
  const no = refuses?.(recordIn(data as object) as never);
  if (status === '1' && !no) return {outcome: 'done', ok, data, msg, status};
  return {outcome: 'refused', ok: false, data, msg, status: status === '1' ? String(no) : status};
}

const say = (words: Words | undefined, msg: string, otherwise = '') =>
  toast(typeof words === 'function' ? words(msg) : msg || words || otherwise);

/** Sends what a screen writes, one at a time. */
export class Writer {
  private acting = false;
  /** Reads the record whose last change got no answer; until that succeeds nothing more is sent. */
  private unknown?: () => Promise<Found>;

  constructor(private dialogs: ScreenDialogs) {}

  run = <T>(write: Change<T, PathName, object>, atEnd: (end: () => void) => () => void): Promise<Written<T>> => {
    if (this.acting) {
      toast(write.busy ?? '数据提交中...');
      return Promise.resolve(UNSENT);
    }
    this.acting = true;
    return new Promise((resolve, reject) => {
      const free = () => {
        forget();
        this.acting = false;
      };
      const forget = atEnd(free);
      whileAsking(() => this.carryOut(write, free), free).then(resolve, error =>
        error instanceof Overtaken ? resolve(UNSENT) : reject(error),
      );
    });
  };

  private async carryOut<T>(write: Change<T, PathName, object>, free: () => void): Promise<Written<T>> {
    const member = loginKey();
    const {path, question, says, fails, reload} = write;
    if (!haveLimit(pathInfo(path)?.right ?? 'everybody')) {
      showNoLimitModal();
      return UNSENT;
    }
    if (this.unknown) {
      // What the member has tapped on may be out of date: the fresh record is for a second look.
      const found = await this.read(this.unknown);
      if (!(write.isFree && found === 'open')) {
        if (found !== 'made') toast(found ? '网络已恢复，请再试一次' : '网络连接失败，请检查网络');
        return UNSENT;
      }
    }
    if (question && !(await this.dialogs.ask(typeof question === 'string' ? {text: question} : question)))
      return UNSENT;
    const params = typeof write.params === 'function' ? await write.params() : (write.params ?? {});
    if (!params) return UNSENT;
    for (;;) {
      const secret = await this.password(write.password);
      // Whoever has logged in meanwhile has asked for nothing.
      if (!secret || member !== loginKey()) return UNSENT;
      const written = await this.send(write, {...params, ...secret});
      if (written.outcome === 'silent') return this.afterSilence(write, written);
      if (written.outcome === 'done') {
        if (says !== undefined) say(says, written.msg);
        // What follows may write again.
        free();
        void reload?.();
        write.done?.(written);
        emit(EventName_MemberChangedSomething);
      } else if (written.status === '504') void showNoPayPassDialog();
      else if (!write.refused?.(written)) {
        say(fails, written.msg, '操作失败');
        // All that was entered before still holds.
        if (write.password && written.status === WRONG_PASSWORD) continue;
      }
      return written;
    }
  }

  private async send<T>({path, cover}: Change<T, PathName, object>, params: object): Promise<Written<T>> {
    const uncover =
      typeof cover === 'function' ? cover() : cover ? loadingToast(cover === true ? '' : cover) : () => {};
    let uncovered: unknown;
    const answer = await whileAsking(
      () => ask(path, params as never, {longest: LONGEST.answer}) as Promise<Answer<T>>,
      () => {
        uncovered = uncover();
      },
    );
    await uncovered;
    return outcomeOf(path, answer);
  }

  /** No answer came; the record tells what has become of the change, now or at the next tap. */
  private async afterSilence<T>(write: Change<T, PathName, object>, written: Written<T>): Promise<Written<T>> {
    const {reload, made, says, fails, done} = write;
    // What it says is that no answer came.
    const asDone: Written<T> = {...written, ok: true, outcome: 'done', msg: ''};
    const look = async (): Promise<Found> => {
      if ((await reload?.()) === false) return '';
      // The screen has what it has just read.
      await this.dialogs.drawn();
      const told = made ? await made() : 'unclear';
      if (told === undefined) return '';
      if (told !== true) return told || 'open';
      if (says !== undefined) say(says, '');
      this.acting = false;
      void reload?.();
      done?.(asDone);
      emit(EventName_MemberChangedSomething);
      return 'made';
    };
    const found = reload || made ? await this.read(look) : '';
    if (found === 'made') return asDone;
    if (found === 'open') say(fails, '', '操作失败');
    else toast(write.silence ?? (found ? UNANSWERED.shown : UNANSWERED.hidden));
    return written;
  }

  /** The field with the pay password, {} when none is needed, undefined when the member did not give it. */
  private async password(wanted: Write['password']): Promise<Params | undefined> {
    if (!wanted) return {};
    const {field, warning} = typeof wanted === 'string' ? {field: wanted, warning: ''} : wanted;
    const isSet = await hasPayPassword();
    if (isSet === false) await showNoPayPassDialog();
    const typed = isSet && (await this.dialogs.askPassword(warning));
    return typed ? {[field]: typed} : undefined;
  }

  private async read(look: () => Promise<Found>): Promise<Found> {
    this.unknown = look;
    const late = new Promise<Found>(resolve => setTimeout(() => resolve(''), LONGEST.reload * 1000));
    const found = await Promise.race([look(), late]);
    if (found) this.unknown = undefined;
    return found;
  }
}
