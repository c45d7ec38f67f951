import {ZQTabBarIndex} from '../globals';
import {addListener, EventName_LoginStatusListener} from '../host/events';
import {loadingToast, toast} from '../host/toast';
import {type Conventions, GoBack, ReplaceToPage} from '../navigation/PushToPage';
import {getRoutesLength, topRoute} from '../navigation/stack';
import type {RouteName, RouteParamsOf} from '../routes';
import {Living} from './Living';

export interface ScreenProps<P = object> {
  route?: {key: string; name: string; params?: P};
  /** Set when the page stands in a main tab instead of on a route of its own. */
  tabIndex?: number;
}

/** What every screen needs: parameters, one submit at a time, closing only itself, and all that `Living` ends with it. */
export default class Page<P extends object = object, S = object, Extra = object> extends Living<
  ScreenProps<P> & Extra,
  S
> {
  private submitting = false;
  private closing = false;

  get params(): Partial<P> {
    return this.props.route?.params ?? {};
  }

  /** The member is looking at this screen. */
  isInFront(): boolean {
    const {route, tabIndex} = this.props;
    return route
      ? topRoute()?.key === route.key
      : getRoutesLength() === 1 && ZQTabBarIndex.current === (tabIndex ?? ZQTabBarIndex.current);
  }

  /**
   * Runs one action at a time. The screen stays locked until the action has ended, and when it closes the screen, until
   * that is gone. With `loading` a blocking toast shows meanwhile.
   */
  async submit(
    action: () => Promise<unknown>,
    {busy = '数据提交中...', loading}: {busy?: string; loading?: string} = {},
  ): Promise<void> {
    if (this.submitting) return toast(busy);
    this.submitting = true;
    const hide = loading === undefined ? () => {} : loadingToast(loading);
    const release = () => {
      login.remove();
      forget();
      hide();
      this.submitting = this.closing;
    };
    // The answer to a question is not delivered after a login change.
    const login = addListener(EventName_LoginStatusListener, release);
    const forget = this.atEnd(release);
    try {
      await action();
    } catch (error) {
      console.log('submit', error);
      toast('操作失败');
    } finally {
      release();
    }
  }

  private leave(seconds: number, go: () => void) {
    if (this.closing) return;
    this.closing = true;
    this.after(seconds, () => {
      if (this.props.route && this.isInFront()) go();
      else this.closing = this.submitting = false;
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
}
