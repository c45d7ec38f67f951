// A phone in Node.js: React Native's own renderer draws into plain objects here, so what a bundle shows on Android or iOS
// can be read and tapped. The stand-in host is part of the bundle and fills the app's own native modules.
import {readFileSync} from 'node:fs';
import vm from 'node:vm';
import signatures from '../../standin/host/signatures.js';
import clock from '../clock.js';

const screen = {width: 375, height: 812, scale: 2, fontScale: 1};
const pixels = {...screen, width: 750, height: 1624, densityDpi: 320};
const frame = {x: 0, y: 0, width: screen.width, height: screen.height};
const insets = {top: 24, bottom: 0, left: 0, right: 0};
const version = {major: 0, minor: 86, patch: 0, prerelease: null};

/** What React Native's own modules say of themselves. Every other call to them does nothing. */
const constantsOf = {
  PlatformConstants: {
    isTesting: false,
    reactNativeVersion: version,
    ...{Version: 34, Release: '14', Brand: '', Manufacturer: '', Model: '', Serial: '', uiMode: 'normal'},
    ...{osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false},
  },
  DeviceInfo: {Dimensions: {window: screen, screen, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels}},
  SourceCode: {scriptURL: 'http://localhost/index.bundle'},
  I18nManager: {isRTL: false, doLeftAndRightSwapInRTL: true},
  StatusBarManager: {HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0},
  RNCSafeAreaContext: {initialWindowMetrics: {insets, frame}},
};
/** This module is missing, so React Native uses its own JavaScript in its place. */
const absent = 'NativePerformanceCxx';

function modulesOf(host) {
  const stored = {};
  const each = (list, run, done) => {
    list.forEach(run);
    done(null);
  };
  const given = {
    IntentAndroid: {getInitialURL: async () => null},
    LinkingManager: {getInitialURL: async () => null},
    NativeMicrotasksCxx: {queueMicrotask: run => queueMicrotask(run)},
    StatusBarManager: {getHeight: done => done({height: 24})},
    PlatformLocalStorage: {
      multiGet: (keys, done) =>
        done(
          null,
          keys.map(key => [key, stored[key] ?? null]),
        ),
      multiSet: (pairs, done) => each(pairs, ([key, value]) => (stored[key] = value), done),
      multiRemove: (keys, done) => each(keys, key => delete stored[key], done),
      getAllKeys: done => done(null, Object.keys(stored)),
    },
  };
  const core = name =>
    new Proxy(given[name] ?? {}, {
      get(own, key) {
        if (key === 'getConstants') return () => constantsOf[name] ?? {};
        return typeof key === 'symbol' || key === 'then' ? undefined : (own[key] ?? (() => {}));
      },
    });
  const isCore = name => name in constantsOf || name in given;
  return {
    __turboModuleProxy: name => host[name] ?? (name === absent ? null : core(name)),
    nativeModuleProxy: new Proxy(host, {get: (own, name) => own[name] ?? (isCore(name) ? core(name) : undefined)}),
  };
}

/** The native side of the renderer: trees of plain nodes. */
function surface() {
  let shown = [];
  /** When the tab bar was drawn: the thread is busy with other work before anybody can look. */
  let stood = 0;
  let tell = () => {};
  const copy = (node, changes) => ({...node, children: [...node.children], ...changes});
  const ui = {
    createNode: (_tag, name, _root, props, handle) => ({name, props: props ?? {}, handle, children: []}),
    cloneNode: node => copy(node),
    cloneNodeWithNewChildren: (node, children = []) => copy(node, {children: [...children]}),
    cloneNodeWithNewProps: (node, props) => copy(node, {props: {...node.props, ...props}}),
    cloneNodeWithNewChildrenAndProps(node, ...given) {
      const [children, props] = Array.isArray(given[0]) ? given : [[], given[0]];
      return copy(node, {children: [...children], props: {...node.props, ...props}});
    },
    createChildSet: () => [],
    appendChild(parent, child) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot(_, set) {
      shown = set;
      if (!stood && all().some(({props}) => props.accessibilityRole === 'tablist')) stood = performance.now();
    },
    registerEventHandler: handler => void (tell = handler),
    measure: (_, done) => done(0, 0, screen.width, 100, 0, 0),
    measureInWindow: (_, done) => done(0, 0, screen.width, 100),
    measureLayout: (_node, _to, _failed, done) => done(0, 0, screen.width, 100),
    getBoundingClientRect: () => [0, 0, screen.width, 100],
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };
  for (const quiet of [
    ...['dispatchCommand', 'sendAccessibilityEvent', 'setIsJSResponder', 'setNativeProps', 'findNodeAtPoint'],
    'configureNextLayoutAnimation',
  ])
    ui[quiet] = () => {};
  const all = (node = {children: shown}) => node.children.flatMap(child => [child, ...all(child)]);
  return {ui, all, stood: () => stood, tell: (node, event, payload = {}) => tell(node.handle, event, payload)};
}

/** iOS shows one dialog at a time, and those that were opened from within it. It forgets any other, so that is a fault. */
function dialogsOfIOS({ui, all, tell}, fault) {
  const up = new Map();
  const GOING = 300;
  const draw = ui.completeRoot;
  const find = (node, within) =>
    node.children.flatMap(child => {
      const isUp = child.name === 'RCTModalHostView' && child.props.visible !== false;
      return [
        ...(isUp ? [{id: child.props.identifier, within}] : []),
        ...find(child, isUp ? [...within, child.props.identifier] : within),
      ];
    });
  ui.completeRoot = (tag, set) => {
    draw(tag, set);
    const now = find({children: set}, []);
    for (const {id, within} of now) {
      if (!up.has(id) && [...up.keys()].some(other => !within.includes(other)))
        fault(`A dialog came up beside another one: ${now.map(({id}) => id)}`);
      up.set(id, true);
    }
    for (const [id, stays] of up)
      if (stays && !now.some(dialog => dialog.id === id)) {
        up.set(id, false);
        setTimeout(() => {
          up.delete(id);
          const view = all().find(({name, props}) => name === 'RCTModalHostView' && props.identifier === id);
          if (view) tell(view, 'topDismiss');
        }, GOING);
      }
  };
}

const view = {NativeProps: {}, Commands: {}};
const nativeViews = ['NativeBMapView', 'NativeCodeReader', 'RCTVideo', 'TIMMessageListView', 'ZinquoCamera'];

const scheduler = () => ({
  ...{unstable_ImmediatePriority: 1, unstable_UserBlockingPriority: 2, unstable_NormalPriority: 3},
  ...{unstable_LowPriority: 4, unstable_IdlePriority: 5},
  unstable_now: () => performance.now(),
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_scheduleCallback(_, work) {
    const task = {work};
    const run = () => {
      const rest = task.work?.(false);
      task.work = typeof rest === 'function' ? rest : null;
      if (task.work) setImmediate(run);
    };
    setImmediate(run);
    return task;
  },
  unstable_cancelCallback: task => void (task.work = null),
});

const textOf = node => (node.name === 'RCTRawText' ? node.props.text : node.children.map(textOf).join(''));
const pause = ms => new Promise(done => setTimeout(done, ms));

/** The phone was asked for all permissions long ago. */
export const allow = host => {
  host.outcomes.permission = {1: true, 2: true, 3: true, 4: true, 5: true};
};
/** A shop is logged in. */
export const prepare = ({host}) => {
  allow(host);
  host.logIn('10001');
};

/** Starts a bundle and lays its first screen out. `prepare` gets the bundle's globals before the app begins. */
export async function openPhone(file, {prepare, isIOS = false, props = {ikey: '1'}} = {}) {
  const faults = [];
  const fault = error => void faults.push(error?.stack ?? String(error));
  const callable = {};
  const drawn = surface();
  const {ui, all, tell} = drawn;
  if (isIOS) dialogsOfIOS(drawn, fault);
  const phone = {
    console: {...console, log() {}, info() {}, warn() {}, error: (...words) => fault(words.map(String).join(' '))},
    ...{setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate, queueMicrotask},
    ...{performance, URL, TextEncoder, TextDecoder, atob, btoa},
    requestAnimationFrame: draw => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    RN$Bridgeless: true,
    hostOperations: signatures(),
    ...modulesOf({}),
    nativeFabricUIManager: ui,
    nativeRuntimeScheduler: scheduler(),
    RN$registerCallableModule: (name, make) => void (callable[name] = make),
    RN$handleException(error) {
      fault(error);
      return true;
    },
    // What libraries of an earlier kind ask about their native views: iOS names them all at once, Android tells of each.
    RN$LegacyInterop_UIManager_getConstants: () =>
      isIOS ? Object.fromEntries(nativeViews.map(name => [name, view])) : {},
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => view,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({bubblingEventTypes: {}, directEventTypes: {}}),
    __nativeComponentRegistry__hasComponent: () => true,
  };
  phone.global = phone.window = phone.self = phone.globalThis = phone;
  vm.createContext(phone);
  vm.runInContext(clock.script(), phone);
  const code = new vm.Script(readFileSync(file, 'utf8'), {filename: file});
  const began = performance.now();
  code.runInContext(phone);
  // A module that fails is told like any other fault, and leaves the rest of the app out.
  if (faults.length) throw new Error(faults.join('\n'));
  prepare?.(phone);
  callable.AppRegistry().runApplication('ZinquoApp', {rootTag: 1, initialProps: props, fabric: true});

  const texts = () => all().flatMap(node => (node.name === 'RCTText' && textOf(node)) || []);
  const until = async (done, what) => {
    for (const end = performance.now() + 15000; !done(); await pause(5))
      if (performance.now() > end) throw new Error(`${what}\nThere is: ${texts().join(' | ').slice(-600)}`);
  };
  const area = () => all().find(({name}) => name === 'RNCSafeAreaProvider');
  await until(area, 'Nothing was drawn');
  tell(area(), 'topInsetsChange', {insets, frame});
  await until(() => all().some(({props}) => props.accessibilityRole === 'tablist'), 'No tab bar');
  const started = drawn.stood() - began;

  /** The innermost view that listens and says this. Only the renderer's own node knows the handlers. */
  const button = text =>
    all().findLast(
      node => node.handle?.memoizedProps?.onClick && (textOf(node) === text || node.props.accessibilityLabel === text),
    );
  return {
    app: phone,
    faults,
    started,
    texts,
    pause,
    until,
    sees: text => until(() => texts().includes(text), `Not on the screen: ${text}`),
    /** After a moment: two quick taps count as one. */
    async tap(text) {
      await pause(550);
      await until(() => button(text), `Nothing to tap says ${text}`);
      tell(button(text), 'topClick');
    },
    async type(field, text) {
      const find = () => all().findLast(({props}) => [props?.placeholder, props?.accessibilityLabel].includes(field));
      await until(find, `No field for ${field}`);
      tell(find(), 'topChange', {text, eventCount: 1});
    },
  };
}
