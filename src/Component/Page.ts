import {createRef} from 'react';
import {AppIsLogin, ZQTabBarIndex} from '../globals';
import {EventName_LoginStatusListener} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import {checkNetStatus} from '../host/network';
import {toast} from '../host/toast';
import {
  type Conventions,
  GoBack,
  getRoutesLength,
  navigationRef,
  ReplaceToPage,
  type RouteName,
  type RouteParamsOf,
  topRoute,
} from '../navigation';
import {LOSES_WORK} from '../services/appDialog';
import {readJson} from '../util';
import {isWork} from '../util/isWork';
import {Acting} from './Acting';
import {type Checks, checks} from './forms/checks';
import type {FormFrame} from './forms/FormFrame';

export interface ScreenProps<P = object> {
  route?: {key: string; name: string; params?: P};
  /** Set when the page stands in a main tab instead of on a route of its own. */
  tabIndex?: number;
}

type Handed<F> = NonNullable<F> extends (...args: infer Args) => unknown ? Args : unknown[];

export interface Finish {
  /** The text that says it is done; the server's own words come first. */
  message?: string;
  /** Until the screen closes: 1 with a message, else at once. */
  seconds?: number;
  /** How many screens go. */
  screens?: number;
  /** When the opener's `callback` runs: at once, just before the screen closes, or when it has gone. */
  tells?: 'first' | 'late' | 'after';
  /** The opener's `callback` does not run when the member has left before the screen closes by itself. */
  unlessLeft?: boolean;
  /** What the opener's `callback` is given. */
  give?: unknown[];
}

/** What every screen needs: parameters, closing only itself, and all that `Acting` does. */
export default class Page<P extends object = object, S = object, Extra = object> extends Acting<
  ScreenProps<P> & Extra,
  S
> {
  componentDidMount() {
    // What a screen shows to members alone comes with the login.
    this.listen(EventName_LoginStatusListener, () => this.forceUpdate());
  }

  get params(): Partial<P> {
    return this.props.route?.params ?? {};
  }

  /** Runs a function that the opener handed over. A link hands over none; an error in it does not stop this screen. */
  call<K extends keyof P & string>(name: K, ...args: Handed<P[K]>): unknown {
    const handed: unknown = this.params[name];
    try {
      return typeof handed === 'function' ? handed(...args) : undefined;
    } catch (error) {
      console.log(name, error);
      return undefined;
    }
  }

  /** A record among the parameters, also one that came as JSON text; other text is none. */
  given<K extends keyof P & string>(name: K): Exclude<NonNullable<P[K]>, string | number> | undefined {
    const record = readJson<unknown>(this.params[name]);
    return typeof record === 'object' && record !== null ? (record as never) : undefined;
  }

  /** `readAlways` for what only members have. A visitor is asked to log in. */
  protected readAsMember(read: () => unknown): void {
    this.readAlways(() => AppIsLogin && read());
    if (!AppIsLogin) NativeApi.getLoginfo();
  }

  /**
   * `readAlways` for a question that the screen begins with. It is asked until a member could be asked with a line, and
   * only while this screen is in front: he may be where it has led him.
   */
  protected beginsWith(question: () => unknown): void {
    let isAsked = false;
    this.readAlways(() => {
      if (isAsked || !this.isInFront()) return;
      checkNetStatus(isConnected => {
        isAsked ||= isConnected && AppIsLogin;
      });
      void question();
    });
  }

  /** The member is looking at this screen. */
  isInFront(): boolean {
    const {route, tabIndex} = this.props;
    return route
      ? topRoute()?.key === route.key
      : getRoutesLength() === 1 && ZQTabBarIndex.current === (tabIndex ?? ZQTabBarIndex.current);
  }

  private leave(seconds: number, go: () => void) {
    if (this.closing) return;
    this.closing = true;
    this.after(seconds, () => {
      if (this.props.route && this.isInFront()) return go();
      // Another screen lies above this one: this one closes as soon as the member comes back to it.
      const stop = navigationRef.addListener('state', () => {
        if (this.gone || !this.isInFront()) return;
        stop();
        this.after(0, go);
      });
      this.atEnd(stop);
    });
  }

  /** Goes back once, after the delay, and only while this screen is on top. */
  close(seconds = 0, screens = 1): void {
    this.leave(seconds, () => GoBack(screens));
  }

  /** Lets another screen take this one's place, under the same conditions as `close`. */
  closeTo<N extends RouteName>(name: N, params?: RouteParamsOf<N> & Conventions, seconds = 0): void {
    this.leave(seconds, () => ReplaceToPage(name, params));
  }

  /** The task of this screen is done: tells the member and the opener, and closes. */
  finish({
    message = '',
    seconds = message ? 1 : 0,
    screens = 1,
    tells = 'first',
    unlessLeft,
    give = [],
  }: Finish = {}): void {
    toast(message);
    let told = false;
    const tell = () => {
      if (told) return;
      told = true;
      this.call('callback' as keyof P & string, ...(give as never));
    };
    if (tells === 'first') tell();
    else if (!unlessLeft) this.atEnd(tell);
    if (tells === 'late') this.after(seconds, tell);
    else if (unlessLeft) this.after(seconds, () => this.atEnd(tell));
    this.close(seconds, screens);
  }

  /** What stood in the fields before the member changed them. */
  private untouched: Partial<S> = {};
  /** Takes what a row reports into the state: `onChange={this.set('name')}`. */
  protected set =
    <K extends keyof S>(name: K) =>
    (value: S[K]): void => {
      this.touch(name);
      this.setState({[name]: value} as Pick<S, K>);
    };
  /** The same where the fields stand in one record: `change = this.setIn('title')` takes some of them. */
  protected setIn =
    <K extends keyof S>(name: K) =>
    (part: Partial<S[K]>): void => {
      this.touch(name);
      this.setState(state => ({[name]: {...state[name], ...part}}) as Pick<S, K>);
    };
  private touch(name: keyof S) {
    if (!(name in this.untouched)) this.untouched[name] = this.state[name];
  }
  /** For a form that stays open after it was sent: what stands in it now is nothing to lose. */
  protected forgetWork(): void {
    this.untouched = {};
  }
  /** Something was typed or added that is nowhere else: the way back asks first. */
  protected holdsWork(): boolean {
    return isWork(this.state as object, this.untouched);
  }
  /** For every way that ends this screen: asks first while there is work to lose. */
  protected mayLeave = async (): Promise<boolean> => this.closing || !this.holdsWork() || this.confirm(LOSES_WORK);
  /** The way back, by the arrow or the phone's key. */
  protected leaves = async (): Promise<void> => {
    if (await this.mayLeave()) GoBack();
  };
  protected leavesByKey = (): boolean => {
    if (!this.isInFront() || this.closing || !this.holdsWork()) return false;
    void this.leaves();
    return true;
  };
  /** For the `FormFrame` of a screen: every way back asks first while there is work to lose. */
  protected get waysBack() {
    return {back: this.leaves, backKey: this.leavesByKey, asksFirst: this.holdsWork()};
  }

  /** The frame of this screen's fields, for `checks`. */
  protected form = createRef<FormFrame>();
  /** Whether all rules hold. The first that does not says so and brings its field into view. */
  checks = (rules: Checks): boolean => checks(rules, this.form.current);

  /** Sends what the member entered, one action at a time; a second tap says `busy`. */
  submit(action: () => Promise<unknown>, {busy = '数据提交中...', loading}: {busy?: string; loading?: string} = {}) {
    return this.once(action, {busy, loading});
  }
}
