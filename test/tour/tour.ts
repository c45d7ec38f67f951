import {act} from '@testing-library/react-native';

import {GoToRoot, getCurrentRoutName, getRoutesLength, popRoutes, pushRoute} from '../../src/navigation';
import {type App, openApp, people, settle} from '../openApp';

/** What an area's screens are usually opened with; without it a screen is opened with nothing, which it must survive too. */
export type Usual<Routes> = {[N in keyof Routes]?: Partial<Routes[N]>};

/** A link that names every parameter there is, each as this text. */
const everyParameter = (text: string, known: object = {}) =>
  new Proxy(Object.fromEntries(Object.keys(known).map(name => [name, text])), {
    get: (_, name) => (typeof name === 'string' ? text : undefined),
  });

const buttons = (app: App) =>
  app.screen.root.findAll(
    ({type, props: {onClick, accessibilityLabel}}: Node) =>
      typeof type === 'string' && onClick && accessibilityLabel !== '返回',
  );
interface Node {
  type: unknown;
  props: Record<string, unknown>;
}

const MOST_PRESSES = 25;
/** Presses what the screen shows, one after the other, and comes back from wherever that leads. */
async function pressAll(app: App) {
  const name = getCurrentRoutName();
  const depth = getRoutesLength();
  for (let at = 0; at < MOST_PRESSES; at++) {
    const button = buttons(app)[at];
    if (!button) return;
    await act(async () => void (button.props.onClick as (touch: object) => void)({nativeEvent: {}}));
    await settle(600);
    if (getRoutesLength() > depth) await act(async () => popRoutes(getRoutesLength() - depth));
    if (getCurrentRoutName() !== name) return;
  }
}

/** Opens one screen, lets it load and act for a while, and goes back. What it throws is returned. */
async function visit(app: App, name: string, params: object, stay?: (app: App) => Promise<void>): Promise<string[]> {
  const faults: string[] = [];
  const report = jest.spyOn(console, 'error').mockImplementation((...words) => {
    const text = words.map(word => (word instanceof Error ? word.stack : String(word))).join(' ');
    if (!text.includes('not wrapped in act')) faults.push(text.slice(0, 1500));
  });
  await act(async () => pushRoute(name, params as Record<string, unknown>));
  await settle(4000);
  await stay?.(app);
  if (app.screen.queryByText('页面出了点问题')) faults.push('shows the broken page');
  await act(async () => GoToRoot());
  await settle(100);
  if (getCurrentRoutName() !== 'TabBarPage') faults.push(`back leads to ${getCurrentRoutName()}`);
  report.mockRestore();
  return faults;
}

/** Visits every screen of an area. Each area is a file of its own, so that they run side by side. */
export function tour(routes: object, usual: Record<string, object | undefined>, as: keyof typeof people = 'receiver') {
  const names = Object.keys(routes).filter(name => !['TabBarPage', 'AppLaunchPage'].includes(name));
  const passes: [string, App['platform']['weather']['mode'], (known?: object) => object[], typeof pressAll?][] = [
    ['while the servers answer', 'fine', known => (known ? [{...known}, {}] : [{}])],
    ['while the servers fail', 'failing', known => [{...known}]],
    ['while there is nothing yet', 'empty', known => [{...known}]],
    ['while the servers answer nonsense', 'nonsense', known => [{...known}]],
    ['from a link that fills in everything', 'fine', known => ['x', '1'].map(text => everyParameter(text, known))],
    ['and bears every press while no change is answered', 'swallowing', known => [{...known}], pressAll],
  ];
  for (const [when, weather, paramsFor, stay] of passes)
    test(`every screen opens and closes ${when}`, async () => {
      if (!names.length) return;
      const app = await openApp({as});
      app.platform.weather.mode = weather;
      const faults: Record<string, string[]> = {};
      for (const name of names)
        for (const params of paramsFor(usual[name])) {
          // The screen before may have been the end of an account.
          if (!app.host.currentLogin()) await act(async () => app.host.logIn(people[as].member));
          const found = await visit(app, name, params, stay);
          if (found.length) faults[name] = [...(faults[name] ?? []), ...found];
        }
      expect(faults).toEqual({});
    }, 600000);
}
