import {ZQTabBarIndex} from '../globals';
import {type Conventions, GoBack, getRoutesLength, ReplaceToPage, topRoute} from '../navigation';
import type {RouteName, RouteParamsOf} from '../routes';
import {Living} from './Living';

export interface ScreenProps<P = object> {
  route?: {key: string; name: string; params?: P};
  /** Set when the page stands in a main tab instead of on a route of its own. */
  tabIndex?: number;
}

/** What every screen needs: parameters, closing only itself, and all that `Living` does. */
export default class Page<P extends object = object, S = object, Extra = object> extends Living<
  ScreenProps<P> & Extra,
  S
> {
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

  private leave(seconds: number, go: () => void) {
    if (this.closing) return;
    this.closing = true;
    this.after(seconds, () => {
      if (this.props.route && this.isInFront()) go();
      else this.closing = false;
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

  /** Sends what the member entered, one action at a time; a second tap says `busy`. */
  submit(action: () => Promise<unknown>, {busy = '数据提交中...', loading}: {busy?: string; loading?: string} = {}) {
    return this.once(action, {busy, loading});
  }
}
