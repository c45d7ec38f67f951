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
import {type Told, UNANSWERED} from '../../services/proof';
import {recordIn} from '../../util';
import {newDialogs} from '../dialogTurn';
import type {ScreenDialogs} from './ScreenDialogs';

/** The server's words come first; a function has the last word, and '' says nothing. */
type Words = string | ((msg: string) => string);

type Params = Record<string, unknown>;

/** What the pay password is asked for. */
export interface PasswordUse {
  /** That carries it. */
  field: string;
  /** Stands below it: what is paid, and what for, or what else it allows. */
  warning: string;
  /** For a member who has none; a question leads to the setting otherwise. */
  unset?(): unknown;
}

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
  password?: PasswordUse;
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
/** A change that no server has answered. */
interface Silent {
  write: Change<unknown, PathName, object>;
  sent: object;
  written: Written;
}

/** Said to whoever has changed a form, or tapped something else, before it was known that the first was made. */
const EARLIER = '之前的操作已成功，这次的还没有提交';
/** Said later, when the page could be read again. */
const BACK = '网络已恢复，请以页面上的最新状态为准';
/** What a second tap hears. */
export const BUSY = '数据提交中...';
/** The statuses of an answer to a pay password: the member has none, or has mistyped it. */
const [NO_PASSWORD, WRONG_PASSWORD] = ['504', '1112'];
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

/**
 * What a change sends, without what is only looked up when it is sent. Tells whether the member repeats the same
 * change.
 */
const contentOf = ({path, given, params}: Change<never, PathName, object>) => [
  path,
  given ?? (typeof params === 'function' ? '' : params),
];

/**
 * Shows the server's own words, or else the given ones. A result that comes late begins with the name of its change.
 */
const say = (words: Words | undefined, {msg = '', late = ''}: Partial<Written>, otherwise = '') => {
  const text = typeof words === 'function' ? words(msg) : msg || words || otherwise;
  toast(text && late ? `${late}：${text}` : text);
};
const NAME = 24;
/** A comment is known by how it begins. */
const nameOf = (about: string) => (about.length > NAME ? `${about.slice(0, NAME)}…` : about);

/** The result of a change whose answer got lost, once the record shows that it was made. */
const asDone = ({written}: Silent, late?: string): Written => ({...written, ok: true, outcome: 'done', msg: '', late});

const inTime = (found: Promise<Found>) =>
  Promise.race([found, new Promise<Found>(resolve => setTimeout(() => resolve(''), LONGEST.reload * 1000))]);

/**
 * For a change whose screen has closed before its result was known: once the network is back, the other screens read
 * again.
 */
async function freshenOthers(): Promise<void> {
  while (!(await isLineUp())) await new Promise(resolve => setTimeout(resolve, AGAIN * 1000));
  emit(EventName_MemberChangedSomething);
}

/** Sends what a screen writes, one at a time. */
export class Writer {
  /** The change that is under way. Only its own end allows the next one. */
  private running?: object;
  /**
   * Changes without an answer, by what they are about (`about`). Until a record shows the result, nothing more is sent
   * about the same thing.
   */
  private silent = new Map<string, Silent>();

  constructor(private dialogs: ScreenDialogs) {}
  /** Forgets them at a login, for the next member has not made them. */
  forget = () => this.silent.clear();

  run = <T>(write: Change<T, PathName, object>, atEnd: (end: () => void) => () => void): Promise<Written<T>> => {
    if (this.running) {
      toast(write.busy ?? BUSY);
      return Promise.resolve(UNSENT);
    }
    const running = {};
    this.running = running;
    return new Promise((resolve, reject) => {
      const free = () => {
        forget();
        if (this.running === running) this.running = undefined;
      };
      const forget = atEnd(free);
      whileAsking(() => this.carryOut(write, free), free).then(resolve, error =>
        error instanceof Overtaken ? resolve(UNSENT) : reject(error),
      );
    });
  };

  private async carryOut<T>(write: Change<T, PathName, object>, free: () => void): Promise<Written<T>> {
    const member = loginKey();
    const {path, about = '', question, fails} = write;
    if (!haveLimit(pathInfo(path)?.right ?? 'everybody')) {
      showNoLimitModal();
      return UNSENT;
    }
    const earlier = this.silent.get(about);
    if (earlier) {
      // What the member has tapped on may be out of date: the fresh record is for a second look.
      const isAgain = isEqual(contentOf(write), contentOf(earlier.write));
      const found = await this.look(earlier, free);
      if (found === 'made' && !isAgain) toast(EARLIER);
      if (found !== 'made') toast(found ? '网络已恢复，请再试一次' : '网络连接失败，请检查网络');
      return UNSENT;
    }
    if (question && !(await this.dialogs.ask(typeof question === 'string' ? {text: question} : question)))
      return UNSENT;
    const params = await this.prepare(write);
    if (!params) return UNSENT;
    for (;;) {
      const secret = await this.password(write.password);
      // Whoever has logged in meanwhile has asked for nothing.
      if (!secret || member !== loginKey()) return UNSENT;
      const written = await this.send(write, {...params, ...secret});
      if (written.outcome === 'silent')
        return (await this.afterSilence({write, sent: params, written}, free)) as typeof written;
      // All that was entered before still holds.
      const isMistyped = write.password && written.status === WRONG_PASSWORD;
      if (written.outcome === 'done') this.follow(write, written, params, free);
      else if (written.status === NO_PASSWORD) void (write.password?.unset ?? showNoPayPassDialog)();
      else if (isMistyped || !write.refused?.(written, params)) say(fails, written, '操作失败');
      if (!isMistyped) return written;
    }
  }

  /** What is sent. The member can change nothing while a record is looked at first; what asks him for more is not covered. */
  private async prepare<T>({given, cover, params}: Change<T, PathName, object>): Promise<object | undefined> {
    if (typeof params !== 'function') return params ?? {};
    const look = async () => (params as () => object | undefined | Promise<object | undefined>)();
    const isCovered = given && cover && typeof cover !== 'function';
    return isCovered ? whileAsking(look, loadingToast(cover === true ? '' : cover)) : look();
  }

  private async send<T>({path, cover}: Change<T, PathName, object>, params: object): Promise<Written<T>> {
    const uncover =
      typeof cover === 'function' ? cover() : cover ? loadingToast(cover === true ? '' : cover) : () => {};
    let uncovered: unknown;
    const answer = await whileAsking(
      () => ask(path, params, {longest: LONGEST.answer}) as Promise<Answer<T>>,
      () => {
        uncovered = uncover();
      },
    );
    await uncovered;
    return outcomeOf(path, answer);
  }

  private follow<T>(
    {says, reload, done}: Change<T, PathName, object>,
    written: Written<T>,
    sent: object,
    free: () => void,
  ) {
    if (says !== undefined) say(says, written);
    // `reload` and `done` may send the next change.
    free();
    void reload?.();
    done?.(written, sent);
    emit(EventName_MemberChangedSomething);
  }

  /**
   * Handles a change without an answer: the record tells the result, now, at the next tap, or when the network is back.
   */
  private async afterSilence(silent: Silent, free: () => void): Promise<Written> {
    const {about = '', reload, made, fails, silence} = silent.write;
    const hasRecord = reload || made;
    if (hasRecord) this.silent.set(about, silent);
    const found = hasRecord ? await this.look(silent, free) : '';
    if (found === 'made') return asDone(silent);
    if (found === 'open') say(fails, {}, '操作失败');
    else toast(silence ?? UNANSWERED[found ? 'shown' : hasRecord ? 'hidden' : 'harmless']);
    if (found === 'unclear') emit(EventName_MemberChangedSomething);
    if (this.silent.get(about) === silent) this.lookLater(silent);
    return silent.written;
  }

  private async find({write: {made}, sent}: Silent): Promise<Found> {
    // Waits until the screen holds the record that was just read.
    await this.dialogs.drawn();
    const told = made ? await made(sent) : 'unclear';
    if (told === undefined) return '';
    return told === true ? 'made' : told || 'open';
  }

  /** Reads the record while the member waits. */
  private async look(silent: Silent, free: () => void): Promise<Found> {
    const {write, sent} = silent;
    const read = async () => ((await write.reload?.()) === false ? '' : this.find(silent));
    const found = await inTime(read());
    if (found) this.silent.delete(write.about ?? '');
    if (found === 'made') this.follow(write, asDone(silent), sent, free);
    return found;
  }

  /** Reads the record again from time to time, while the member is not busy with something else. */
  private lookLater(silent: Silent) {
    const {write, sent} = silent;
    const {about = '', reload, made, fails} = write;
    const late = nameOf(about);
    const isKnown = () => this.silent.get(about) !== silent;
    // A message on another screen needs the name of its change, or nobody would know what it is about.
    // The dialog that has sent the change may stay open.
    const isDialogNew = newDialogs();
    const isHeard = () => !this.running && !isDialogNew() && (about || this.dialogs.isInFront());
    this.dialogs.atEnd(() => isKnown() || void freshenOthers());
    const stop = this.dialogs.every(AGAIN, async () => {
      if (isKnown()) return stop();
      // Without `made` the whole page is read, which would report each failure, so the network has to be back first.
      if (!isHeard() || !(made || (await isLineUp()))) return;
      const found = await this.find(silent);
      // The member may have begun something else during a slow request.
      if (!found || isKnown() || !isHeard()) return;
      this.silent.delete(about);
      if (found === 'made') return this.follow(write, asDone(silent, late), sent, () => {});
      if (found === 'open') say(fails, {late}, '操作失败');
      const isRead = reload && (await reload()) !== false;
      if (found === 'unclear') {
        if (isRead) say(BACK, {late});
        // The change may have been made, so other screens read again.
        emit(EventName_MemberChangedSomething);
      }
    });
  }

  /** The field with the pay password, {} when none is needed, undefined when the member did not give it. */
  private async password(use?: PasswordUse): Promise<Params | undefined> {
    if (!use) return {};
    const isSet = await hasPayPassword();
    if (isSet === false) await (use.unset ?? showNoPayPassDialog)();
    const typed = isSet && (await this.dialogs.askPassword(use.warning));
    return typed ? {[use.field]: typed} : undefined;
  }
}
