import isEqual from 'fast-deep-equal';
import {type Answer, ask} from '../../api/ask';
import {type CameFrom, type PathName, pathInfo, type SentTo} from '../../api/contract';
import {Overtaken} from '../../api/Overtaken';
import {whileAsking} from '../../api/waiting';
import {loginKey} from '../../globals';
import {EventName_MemberChangedSomething, emit} from '../../host/events';
import {loadingToast, toast} from '../../host/toast';
import {haveLimit, showNoLimitModal} from '../../navigation';
import type {Question} from '../../services/appDialog';
import {isLineUp} from '../../services/line';
import {hasPayPassword, showNoPayPassDialog} from '../../services/payment';
import type {Told} from '../../services/proof';
import {recordIn} from '../../util';
import {isDialogUp} from '../dialogTurn';
import type {ScreenDialogs} from './ScreenDialogs';

/** The server's words come first; a function has the last word, and '' says nothing. */
type Words = string | ((msg: string) => string);

type Params = Record<string, unknown>;

/**
 * One change that a screen asks a server for: what is sent, what is asked before and what follows. All that runs afterwards
 * is given what was sent: by then the member may have tapped something else.
 */
interface Change<T, Path, Sent> {
  path: Path;
  /**
   * What it changes, in the member's words, where a screen shows several: '订单1024'. After a lost answer the others can
   * still be acted on, and what is told late begins with it.
   */
  about?: string;
  /** What is sent, where `params` has to look at something first. */
  given?: Sent;
  /** A function is asked after the question; it may upload or ask for more, and with undefined nothing is sent. */
  params?: Sent | (() => Sent | undefined | Promise<Sent | undefined>);
  question?: string | Question;
  /** Paid from the balance: the field that carries the pay password, with a warning below it if there is one. */
  password?: string | {field: string; warning: string};
  /** Keeps the member from tapping meanwhile; a text shows what runs, a function covers in its own way and gives the end of it. */
  cover?: boolean | string | (() => () => unknown);
  /** What a second tap hears; '' nothing. */
  busy?: string;
  says?: Words;
  /** When a server refused, or when `made` shows that nothing has happened. */
  fails?: Words;
  /** When nobody knows whether it was done: that no answer came, and where to look. */
  silence?: string;
  /** Reads the record again, after a success and when nobody knows what has become of the change. */
  reload?: () => unknown;
  /**
   * For what must not be paid or sent twice. After a lost answer: a record that carries the change itself shows that it
   * was made, and it is done like any other. Undefined when nobody answers.
   */
  made?(sent: Sent): Told | Promise<Told>;
  /** Without `data` when only the record has told of it. */
  done?(answer: Written<T>, sent: Sent): unknown;
  /** The server said no. True: dealt with, no message. */
  refused?(answer: Written<T>, sent: Sent): unknown;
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
  /** What it was about, when nobody knew the end for a while: whatever is told now begins with it. */
  late?: string;
}
const UNSENT: Written<never> = {outcome: 'unsent', ok: false, msg: '', status: ''};

/** What the record, read again, tells of a change without an answer; '' when it could not be read. */
type Found = 'made' | 'open' | 'unclear' | '';
/** `isLate`: by itself, not because the member has tapped. */
type Look = (isLate: boolean) => Promise<Found>;

/** What is said when no record tells; "shown" where the latest state is on the screen. */
export const UNANSWERED = {
  shown: '网络不稳定，没有收到结果，请以页面上的最新状态为准',
  hidden: '网络不稳定，没有收到结果，请稍后查看，避免重复操作',
  /** There is nothing to look at, and doing it twice does no harm. */
  harmless: '网络不稳定，没有收到结果，请再试一次',
};
/** Said to whoever has changed a form, or tapped something else, before it was known that the first was made. */
const EARLIER = '之前的操作已成功，这次的还没有提交';
/** Said later, when the page could be read again. */
const BACK = '网络已恢复，请以页面上的最新状态为准';
/** The status of an answer to a pay password that was mistyped. */
export const WRONG_PASSWORD = '1112';
/** Seconds. */
const LONGEST = {answer: 30, reload: 10};
/** Seconds between two looks for what has become of a change. */
const AGAIN = 10;

function outcomeOf<T>(path: PathName, answer: Answer<T>): Written<T> {
  const {ok, data, msg, status, silent} = answer;
  if (!ok) return {outcome: silent ? 'silent' : 'refused', ok, data: answer.result.data as T, msg, status};
  const refuses = pathInfo(path)?.refuses;
  const no = refuses?.(recordIn(data as object) as never);
  if (status === '1' && !no) return {outcome: 'done', ok, data, msg, status};
  return {outcome: 'refused', ok: false, data, msg, status: status === '1' ? String(no) : status};
}

/** As far as it is known before anything is looked up. */
const contentOf = ({path, given, params}: Change<never, PathName, object>) => [
  path,
  given ?? (typeof params === 'function' ? '' : params),
];

const say = (words: Words | undefined, msg: string, otherwise = '') =>
  toast(typeof words === 'function' ? words(msg) : msg || words || otherwise);
const NAME = 24;
/** A comment is known by how it begins. */
const nameOf = (about: string) => (about.length > NAME ? `${about.slice(0, NAME)}…` : about);
/** Told late, it names what it is about. */
const named = (about: string | undefined, words: Words | undefined, otherwise = '') => {
  const text = (typeof words === 'function' ? words('') : words) || otherwise;
  return text && about ? `${nameOf(about)}：${text}` : text;
};

/** Sends what a screen writes, one at a time. */
export class Writer {
  private acting = false;
  /**
   * Changes without an answer, by what they are about, with what was asked for: each reads the record and tells what it
   * shows. Until that succeeds nothing more is sent about it.
   */
  private unknown = new Map<string, {look: Look; content: unknown}>();

  constructor(private dialogs: ScreenDialogs) {}
  /** Whoever logs in next has asked for none of it. */
  forget = () => this.unknown.clear();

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
    const {path, about = '', question, says, fails, reload} = write;
    if (!haveLimit(pathInfo(path)?.right ?? 'everybody')) {
      showNoLimitModal();
      return UNSENT;
    }
    const earlier = this.unknown.get(about);
    if (earlier) {
      // What the member has tapped on may be out of date: the fresh record is for a second look.
      const isAgain = isEqual(contentOf(write), earlier.content);
      const found = await this.read(about, false);
      if (found === 'made' && !isAgain) toast(EARLIER);
      if (found !== 'made') toast(found ? '网络已恢复，请再试一次' : '网络连接失败，请检查网络');
      return UNSENT;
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
      if (written.outcome === 'silent') return this.afterSilence(write, params, written);
      if (written.outcome === 'done') {
        if (says !== undefined) say(says, written.msg);
        // What follows may write again.
        free();
        void reload?.();
        write.done?.(written, params);
        emit(EventName_MemberChangedSomething);
      } else if (written.status === '504') void showNoPayPassDialog();
      else if (!write.refused?.(written, params)) {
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

  /** No answer came; the record tells what has become of the change: now, at the next tap, or when the line is back. */
  private async afterSilence<T>(
    write: Change<T, PathName, object>,
    sent: object,
    written: Written<T>,
  ): Promise<Written<T>> {
    const {about = '', reload, made, says, fails, done, silence} = write;
    // What it says is that no answer came.
    const asDone: Written<T> = {...written, ok: true, outcome: 'done', msg: ''};
    const look: Look = async isLate => {
      // By itself it reads nothing that would tell of a failure.
      if (!isLate && (await reload?.()) === false) return '';
      // The screen has what it has just read.
      await this.dialogs.drawn();
      const told = made ? await made(sent) : 'unclear';
      // It is told once, though two looks may be under way when the line is slow.
      if (told === undefined || this.unknown.get(about)?.look !== look) return '';
      this.unknown.delete(about);
      if (told !== true) {
        if (isLate) {
          if (!told) toast(named(about, fails, '操作失败'));
          const isRead = reload && (await reload()) !== false;
          if (told && isRead) toast(named(about, BACK));
          // It may have been made: what other screens show may be old.
          if (told) emit(EventName_MemberChangedSomething);
        }
        return told || 'open';
      }
      if (says !== undefined) toast(named(isLate ? about : '', says));
      this.acting = false;
      void reload?.();
      done?.(isLate && about ? {...asDone, late: nameOf(about)} : asDone, sent);
      emit(EventName_MemberChangedSomething);
      return 'made';
    };
    if (reload || made) this.unknown.set(about, {look, content: contentOf(write)});
    const found = reload || made ? await this.read(about, false) : '';
    if (found === 'made') return asDone;
    if (found === 'open') say(fails, '', '操作失败');
    else toast(silence ?? UNANSWERED[found ? 'shown' : reload || made ? 'hidden' : 'harmless']);
    if (found === 'unclear') emit(EventName_MemberChangedSomething);
    if (this.unknown.has(about)) this.lookLater(about, look, !made);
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

  private read(about: string, isLate: boolean): Promise<Found> {
    const late = new Promise<Found>(resolve => setTimeout(() => resolve(''), LONGEST.reload * 1000));
    return Promise.race([this.unknown.get(about)!.look(isLate), late]);
  }

  /** Looks again by itself, whenever the member is not busy with something else. `isLoud`: a failure of it would be told. */
  private lookLater(about: string, look: Look, isLoud: boolean) {
    const stop = this.dialogs.every(AGAIN, async () => {
      if (this.unknown.get(about)?.look !== look) return stop();
      // On another screen nobody would know what is meant, unless it has a name.
      const isHeard = !this.acting && !isDialogUp() && (about || this.dialogs.isInFront());
      if (isHeard && (!isLoud || (await isLineUp()))) await this.read(about, true);
    });
  }
}
