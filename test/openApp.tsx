import {promisify} from 'node:util';
import {act, fireEvent, render, screen, waitFor, within} from '@testing-library/react-native';
import {type ComponentType, Fragment, type ReactNode, StrictMode} from 'react';
import {Modal} from 'react-native';
import {AppRoot, type StartProps} from '../src/AppRoot';
import type {PathName} from '../src/api/contract';
import {rehearsals} from '../src/Component/Living';
import {ZQTabBarIndex} from '../src/globals';
import {RawStorage} from '../src/host/LocalStorage';
import {NEW_ZQ_USER_TYPE} from '../src/host/storageKeys';
import type {UserType} from '../src/model/userType';
import type {RouteName, RouteParamsOf} from '../src/navigation';
import {GoToRoot, getCurrentRoutName, PushToPage, registerRoutes} from '../src/navigation';
import {routes} from '../src/routes';
import {store} from '../src/store';
import {changeLoginState} from '../src/store/member';
import {changeUserType} from '../src/store/zqData';
import {isIOS} from '../src/style/sizes';
import {host} from '../standin/host';
import {HostLayer} from '../standin/host/HostLayer';
import {platform} from '../standin/platform';
import {Frame} from '../web/Frame';
import {phone} from './modal';
import {webViews} from './webView';

/** The seeded members by what they do. */
export const people = {
  receiver: {member: '10001', type: 'RECEIVE'},
  releaser: {member: '10002', type: 'RELEASE'},
  supplier: {member: '10003', type: 'SUPPLIER'},
  citySupplier: {member: '10004', type: 'SUPPLIER'},
  /** Sells within its city too, and has set all that it takes. */
  cityStall: {member: '10030', type: 'SUPPLIER'},
  florist: {member: '10005', type: 'HYTEACHER'},
  school: {member: '10006', type: 'HYORG'},
  buyer: {member: '10007', type: 'BUYER'},
  older: {member: '10008', type: 'OLDER'},
  newShop: {member: '10009', type: 'RECEIVE'},
  secondShop: {member: '10010', type: 'RECEIVE'},
  dispatcher: {member: '10002', account: '61', type: 'RELEASE'},
  deliverer: {member: '10001', account: '62', type: 'RECEIVE'},
  goodsKeeper: {member: '10003', account: '63', type: 'SUPPLIER'},
  classKeeper: {member: '10006', account: '64', type: 'HYORG'},
} satisfies Record<string, {member: string; account?: string; type: UserType}>;

interface Options<N extends RouteName> {
  /** Who is logged in; nobody when absent. */
  as?: keyof typeof people;
  /** The screen to open above the main tabs. */
  route?: N;
  params?: RouteParamsOf<N>;
  /** Build the main tabs: most tests do without, and are twice as fast. */
  tabs?: boolean;
  /** Keep the world and the phone as they are, for a second start. */
  again?: boolean;
  /** Start properties of the host; straight onto the main tabs when absent. */
  start?: StartProps;
  /** Changes the world before the app starts. */
  world?: (world: typeof platform.world) => void;
}

const {TabBarPage} = routes;

const turnOfTheLoop = promisify(setImmediate);
// Time is faked: it passes only when a test says so.
jest.useFakeTimers();
afterEach(async () => {
  close();
  // Code of the app that still waits for an answer ends here with `Overtaken`, while the test is still running.
  await turnOfTheLoop();
});

/** Dates in text that the phone's engine can read: ISO and English ones. Node reads more, which would hide faults. */
const readable = /^(\d{4}(-\d\d){0,2}(T\d\d:\d\d.*)?|[A-Z][a-z]{2},? .*)$/;
globalThis.Date = new Proxy(Date, {
  construct: (Lenient, given: unknown[]) => {
    const [text] = given;
    const isKnown = typeof text !== 'string' || given.length > 1 || readable.test(text);
    return new (Lenient as new (...given: unknown[]) => Date)(...(isKnown ? given : [Number.NaN]));
  },
});

let mendLine = () => {};
let opened: ReturnType<typeof render> | undefined;
function close() {
  mendLine();
  // The app is really closed here: its screens must tell their openers.
  rehearsals.areOn = false;
  opened?.unmount();
  opened = undefined;
  // On an iPhone a closing dialog takes its time also now, and the next test's first dialog would have to wait for it.
  jest.advanceTimersByTime(1000);
  // Clearing the timers sets the faked clock back, which no phone does between two starts.
  const now = Date.now();
  jest.clearAllTimers();
  jest.setSystemTime(now + 60_000);
}

/** `STRICT=1` draws the app as the browser does in development. */
const isStrict = !!process.env.STRICT;
const Around = isStrict ? StrictMode : Fragment;
const show = (app: ReactNode) => {
  rehearsals.areOn = isStrict;
  opened = render(
    <Around>
      {app}
      <HostLayer />
    </Around>,
  );
};

/** For what only Android phones have or ask. */
export const onAndroid = isIOS() ? test.skip : test;

/** Lets answers, timers of no length and lazy screens come in. */
export async function settle(milliseconds = 0) {
  let left = milliseconds;
  do {
    // React draws only at the end of `act`. While an iPhone shows a dialog, time passes in small steps, since the next
    // dialog opens only after the first was drawn as closed.
    const step = isIOS() && phone.taken ? Math.max(200, milliseconds / 50) : milliseconds;
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, step)));
    left -= step;
  } while (left > 0);
}

/** Opens the whole app as its user does, with the stand-in host and platform around it. */
export async function openApp<N extends RouteName>(options: Options<N> = {}) {
  const {as, route, params, tabs, again, start, world} = options;
  close();
  if (!again) {
    host.reset();
    platform.reset();
    await RawStorage.clear();
  }
  world?.(platform.world);
  // All permissions count as granted, unless the test has set an outcome of its own.
  host.outcomes.permission ??= {1: true, 2: true, 3: true, 4: true, 5: true};
  ZQTabBarIndex.current = 0;
  // At the start the app knows neither a member nor whether anybody is logged in.
  store.dispatch(changeLoginState(false));
  store.dispatch({type: 'zqUser/fill', payload: {isLoginKnown: false}});
  const who = as && people[as];
  if (who) {
    host.logIn(who.member, 'account' in who ? who.account : '');
    store.dispatch(changeUserType(who.type));
    await RawStorage.setItem(NEW_ZQ_USER_TYPE, JSON.stringify(who.type));
  }
  registerRoutes({TabBarPage: tabs ? TabBarPage : () => null});
  show(<AppRoot {...(start ?? {ikey: '1'})} />);
  await settle(50);
  if (route) await app.open(route, params);
  return app;
}

/** Opens one component with all that the app has around it, as the first of its screens. */
export async function openComponent(component: ComponentType) {
  close();
  host.reset();
  platform.reset();
  host.outcomes.permission = {1: true, 2: true, 3: true, 4: true, 5: true};
  show(<Frame first={component} />);
  await settle(50);
  return app;
}

type Text = string | RegExp;
const last = <T,>(list: T[]): T => {
  const found = list.at(-1);
  if (!found) throw new Error('nothing found');
  return found;
};

/** Texts and labels may go on with what is chosen or counted: "选择时间，近7天", "西湖区(5)". */
const begun = (text: Text) =>
  typeof text === 'string' ? new RegExp(`^${text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}(?=$|[，（( ])`) : text;
/** All that has this text or label, the topmost last, without text fields where anything else has it too. */
function thingsCalled(text: Text): Node[] {
  const found = new Set([...screen.queryAllByText(text), ...screen.queryAllByLabelText(text)]);
  return found.size > 1 || [...found].some(isField)
    ? screen.UNSAFE_root.findAll((node: Node) => found.has(node) && !isField(node))
    : [...found];
}
const isField = ({type}: {type: unknown}) => type === 'TextInput';

const textOf = ({children}: {children: (Node | string)[]}): string =>
  children.map(child => (typeof child === 'string' ? child : textOf(child))).join('');

/** The whole text that a found piece belongs to: a word in another colour is a text of its own. */
const sentenceOf = (node: Node): Node => {
  let whole = node;
  for (let {parent} = node; parent; parent = parent.parent) if ((parent.type as unknown) === 'Text') whole = parent;
  return whole;
};

/** Waits until the text is there, or gone; else the fault tells what is on the screen instead. */
function until(text: Text, there = true, find: () => unknown[] = () => screen.queryAllByText(text)) {
  const {stack = ''} = new Error();
  return waitFor(() => expect(find().length > 0).toBe(there), {
    onTimeout() {
      const shown = [...new Set(screen.queryAllByText(/./).map(sentenceOf))].map(textOf);
      const fault = new Error(`${there ? 'Not' : 'Still'} on the screen: ${text}\nThere is: ${shown.join(' | ')}`);
      fault.stack = `${fault}\n${stack.split('\n').slice(3).join('\n')}`;
      return fault;
    },
  });
}

/** Taps the first of several things with this name, which is another row's; false when there are none. */
export async function pressFirst(text: Text): Promise<boolean> {
  await settle(600);
  const [first, second] = thingsCalled(text).filter(node => !inDialog(node) && isTappable(node));
  if (!first || !second) return false;
  await act(async () => void fireEvent.press(first));
  return true;
}

type Node = ReturnType<typeof screen.getByText>;
const inDialog = ({type, parent}: Node): boolean => (type as unknown) === 'Modal' || (!!parent && inDialog(parent));
/** A heading may be called like a button. */
const isTappable = ({props, parent}: Node): boolean => !!props?.onPress || (!!parent && isTappable(parent));

export const app = {
  host,
  platform,
  get world() {
    return platform.world;
  },
  get route() {
    return getCurrentRoutName();
  },
  get screen() {
    return screen;
  },
  within,
  settle,
  /** Lets time pass. */
  wait: (seconds: number) => settle(seconds * 1000),
  /** The text is on the screen, or comes within a moment. */
  sees: (text: Text) => until(text),
  seesNot: (text: Text) => until(text, false),
  /** Goes back to the start and opens another screen: a table of cases needs one app only. */
  async open<N extends RouteName>(route: N, params?: RouteParamsOf<N>) {
    await act(async () => GoToRoot());
    await act(async () => PushToPage(route, {...params, isNotSingle: true} as never));
    await settle(50);
  },
  /** Taps the topmost thing with this text or label. */
  async press(text: Text) {
    let find = () => thingsCalled(text);
    try {
      await until(text, true, find);
    } catch (fault) {
      find = () => thingsCalled(begun(text));
      if (!find().length) throw fault;
    }
    await act(async () => void fireEvent.press(last(find().sort((a, b) => +inDialog(a) - +inDialog(b)))));
    await settle();
    // On an iPhone a closing dialog has to be gone before the test goes on, as for a person.
    if (isIOS() && screen.UNSAFE_queryAllByType(Modal).some(({props}) => !props.visible)) await settle(300);
  },
  /** The same as a finger does it: two taps within half a second count as one. */
  async tap(text: Text) {
    await app.wait(0.6);
    await app.press(text);
  },
  async type(field: Text, text: string) {
    const find = () => [...screen.queryAllByPlaceholderText(field), ...screen.queryAllByLabelText(field)];
    await until(field, true, find);
    await act(async () => void fireEvent.changeText(last(find()), text));
  },
  /** The field loses the keyboard. */
  async leave(field: Text) {
    await act(async () => void fireEvent(last(screen.queryAllByPlaceholderText(field)), 'blur'));
    await settle();
  },
  /** Presses the phone's back key while a dialog is open. iPhones have the gesture of their screen reader instead. */
  async leaveDialog() {
    const way = isIOS() ? 'onAccessibilityEscape' : 'onRequestClose';
    const frames: Node[] = screen.UNSAFE_root.findAll(({props}: Node) => !!props?.[way]);
    await act(async () => last(frames).props[way]());
    await settle();
  },
  /** A swipe from the edge: the phone closes the screen by itself, or tells that the screen keeps it from doing so. */
  async swipeBack() {
    const {props} = last(screen.UNSAFE_root.findAll((node: Node) => node.props?.onNativeDismissCancelled) as Node[]);
    const told = props.preventNativeDismiss ? props.onNativeDismissCancelled : props.onDismissed;
    // A screen that takes no swipes leaves them to the web page on it.
    if (isIOS() && props.gestureEnabled === false) await act(async () => webViews.at(-1)?.goBack());
    else await act(async () => told({nativeEvent: {dismissCount: 1}}));
    await settle();
  },
  /** The keyboard's own key: send, search, done. */
  async submit(field: Text) {
    await act(async () => void fireEvent(last(screen.queryAllByPlaceholderText(field)), 'submitEditing'));
    await settle();
  },
  /** Turns a switch. */
  async turn(label: Text, on: boolean) {
    await act(async () => void fireEvent(last(screen.queryAllByLabelText(label)), 'valueChange', on));
    await settle();
  },
  /** Whether a switch is on; Android's and the one of iOS say so by different names. */
  isOn(label: Text) {
    const {on, value} = screen.getByLabelText(label).props;
    return on ?? value;
  },
  /** The line goes down with the answer to the next question by this path, or just before it: then nothing is done. */
  loseLineAt(path: PathName, when: 'with the answer' | 'before' = 'with the answer') {
    const {answer} = platform;
    mendLine = () => {
      platform.answer = answer;
      mendLine = () => {};
    };
    platform.answer = request => {
      if (request.path !== path) return answer(request);
      mendLine();
      if (when !== 'before') answer(request);
      platform.weather.mode = 'offline';
      return {ok: false, text: ''};
    };
  },
  at: (name: RouteName) => waitFor(() => expect(getCurrentRoutName()).toBe(name)),
};
export type App = typeof app;
