import {type ComponentType, createElement, useEffect, useState} from 'react';
import type {ScreenTheme, ScreenTraits, ScreenWho} from '../navigation';

// biome-ignore lint/suspicious/noExplicitAny: it takes whatever the component takes
type Any = ComponentType<any>;

/** Begins to load the code of a lazy component before it is drawn; does nothing for any other. */
export const preload = (component: Any | undefined): void =>
  (component as {preload?: () => void} | undefined)?.preload?.();

/**
 * A component whose code is loaded when it is first drawn. React's own `lazy` then still holds it back for up to 300 ms,
 * so that spinners do not flicker; nothing spins here, and the screen is there as soon as its code is.
 */
export function lazy<C extends Any>(load: () => Promise<{default: C}>): C {
  let found: C | undefined;
  let loading: Promise<void> | undefined;
  const begin = () => {
    loading ??= load().then(
      module => {
        found = module.default;
      },
      error => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each module, when the app starts
  const Lazy = (props: object) => {
    const [, redraw] = useState({});
    const wait = found ? undefined : begin();
    useEffect(() => {
      if (!wait) return;
      let gone = false;
      const drawn = (result: () => object) => !gone && redraw(result);
      wait.then(
        () => drawn(() => ({})),
        // Thrown while drawing, so that whoever guards the screen takes it.
        error =>
          drawn(() => {
            throw error;
          }),
      );
      return () => {
        gone = true;
      };
    }, [wait]);
    return found ? createElement(found as Any, props) : null;
  };
  Lazy.preload = () => void begin().catch(() => {});
  return Lazy as unknown as C;
}

/** A line of an area's routes: whom the screen is open to, and where its code lies. */
export const screen = <C extends Any>(opensTo: ScreenWho, load: () => Promise<{default: C}>): C & ScreenTraits =>
  Object.assign(lazy(load), {opensTo});

/** A screen that looks like a dialog: the one below stays in sight. */
export const over = <C extends Any>(screen: C): C => Object.assign(screen, {isOver: true});

/** The colours of an area's screens, which all that stands on them takes over. A screen with a theme of its own keeps it. */
export const inTheme = <T extends Record<string, Any & ScreenTraits>>(theme: ScreenTheme, screens: T): T => {
  for (const screen of Object.values(screens)) screen.theme ??= theme;
  return screens;
};
