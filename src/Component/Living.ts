import {Component} from 'react';
import {Overtaken} from '../api/Overtaken';
import {whileAsking} from '../api/waiting';
import {
  type AnyEvent,
  addListener,
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_ReceivePush,
  type Listener,
} from '../host/events';
import {whenBackOnline} from '../host/network';
import {loadingToast, toast} from '../host/toast';
import type {Theme} from '../style';
import {type Ground, ScreenContext} from './screen/ScreenContext';

/**
 * In `StrictMode` React removes each new component once and mounts it again. `areOn` is set where the app is drawn in that
 * mode, so that a screen does not tell its opener that it has closed.
 */
export const rehearsals = {areOn: false};

/** The method of every class that the component inherits from, the base class first: they all run, without a `super` call. */
function ofEachClass(component: Component, name: 'componentDidMount' | 'componentWillUnmount'): (() => void)[] {
  const methods: (() => void)[] = [];
  for (let made = Object.getPrototypeOf(component); made; made = Object.getPrototypeOf(made))
    if (Object.hasOwn(made, name)) methods.unshift(made[name].bind(component));
  return methods;
}

/** A component whose listeners, timers and awaited answers end with it. */
export class Living<P = object, S = object> extends Component<P, S> {
  static contextType: typeof Component.contextType = ScreenContext;
  /** The colours of the screen that this stands on. */
  get theme(): Theme {
    return (this.context as Ground).theme;
  }

  /** The component was removed. */
  gone = false;
  private endings = new Set<() => void>();
  private turns: Record<string, number> = {};
  /** `once` is at work. */
  protected acting = false;
  /** A screen that is about to close takes no further action. */
  protected closing = false;

  constructor(props: P) {
    super(props);
    const begins = ofEachClass(this, 'componentDidMount');
    const ends = ofEachClass(this, 'componentWillUnmount');
    let begun = false;
    // React calls both methods more than once: it also hides a component while a part of it loads, and shows it again.
    this.componentDidMount = () => {
      this.gone = false;
      if (begun) return;
      begun = true;
      for (const begin of begins) begin();
    };
    const end = () => {
      if (!this.gone || !begun) return;
      begun = false;
      const endings = [...ends, ...this.endings];
      this.endings.clear();
      // When one of them fails, the others still run.
      for (const end of endings)
        try {
          end();
        } catch (error) {
          console.log('at the end', error);
        }
    };
    this.componentWillUnmount = () => {
      this.gone = true;
      if (rehearsals.areOn) void Promise.resolve().then(end);
      else end();
    };
  }

  /** Runs `end` when the component goes, unless the returned function was called before; at once when it has gone. */
  atEnd(end: () => void): () => void {
    if (this.gone) {
      end();
      return () => {};
    }
    this.endings.add(end);
    return () => this.endings.delete(end);
  }

  listen<E extends AnyEvent>(event: E, handler: Listener<E>): () => void {
    const subscription = addListener(event, handler);
    const forget = this.atEnd(() => subscription.remove());
    return () => {
      forget();
      subscription.remove();
    };
  }

  /** Runs `read` after each push message and each change of the member: others and screens above change what is shown. */
  keepFresh(read: () => unknown): void {
    for (const event of [EventName_ReceivePush, EventName_MemberChangedSomething])
      this.listen(event, () => void read());
  }

  /**
   * Runs `read` now, after each login, and when the line is back: a screen shows the same however it was come to.
   * What can be read by itself at any time needs only `waits` of `ask`.
   */
  readAlways(read: () => unknown): void {
    this.listen(EventName_LoginStatusListener, isLogin => isLogin && void read());
    this.atEnd(whenBackOnline(() => void read()));
    void read();
  }

  after(seconds: number, run: () => void): () => void {
    const timer = setTimeout(() => {
      forget();
      run();
    }, seconds * 1000);
    const forget = this.atEnd(() => clearTimeout(timer));
    return () => {
      forget();
      clearTimeout(timer);
    };
  }

  /** A function that runs `run` once, however often it is called in the same moment. */
  gathered(run: () => void): () => void {
    let cancel = () => {};
    return () => {
      cancel();
      cancel = this.after(0, run);
    };
  }

  every(seconds: number, run: () => void): () => void {
    const timer = setInterval(run, seconds * 1000);
    const forget = this.atEnd(() => clearInterval(timer));
    return () => {
      forget();
      clearInterval(timer);
    };
  }

  /**
   * Goes on only with the newest answer of its kind, and only while the component is there:
   * `const {ok, data} = await this.latest('shops', ask(…))`. An overtaken answer ends its caller there.
   */
  async latest<T>(kind: string, answer: Promise<T>): Promise<T> {
    const turn = (this.turns[kind] ?? 0) + 1;
    this.turns[kind] = turn;
    try {
      return await answer;
    } finally {
      // biome-ignore lint/correctness/noUnsafeFinally: whatever came, it counts no longer
      if (this.gone || this.turns[kind] !== turn) throw new Overtaken();
    }
  }

  /** Runs one action at a time. With `busy` a second tap says so, with `loading` a blocking toast shows meanwhile. */
  async once<T>(
    action: () => Promise<T>,
    {busy = '', loading}: {busy?: string; loading?: string} = {},
  ): Promise<T | undefined> {
    if (this.acting || this.closing) return void toast(busy);
    this.acting = true;
    const hide = loading === undefined ? () => {} : loadingToast(loading);
    const forget = this.atEnd(hide);
    try {
      return await whileAsking(action, () => {
        this.acting = false;
        forget();
        hide();
      });
    } catch (error) {
      if (error instanceof Overtaken) return undefined;
      console.log('action failed', error);
      return void toast('操作失败');
    }
  }
}
