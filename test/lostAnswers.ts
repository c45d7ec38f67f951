import {pathInfo} from '../src/api/contract';
import {host} from '../standin/host';
import {platform} from '../standin/platform';

/**
 * A bad line for the tests that change something: once a file's tests are through, their steps are done again up to every
 * change. Once its answer never arrives, so the app must not say that it failed; once the change itself is lost, so the app
 * must not say that it was made. Others act meanwhile, and the member goes on with the next record, as people do. `npm test`
 * does it for the areas in scripts/test.mjs, `LOST_ANSWERS=. npx jest PATH` for any test.
 */

type Steps = (this: unknown) => unknown;
/** What gets lost: the answer to a change that was made, or the change. */
type Loss = 'answer' | 'change';

/** Changes of the running test, and what it tells. */
let made: string[] = [];
let told: string[] = [];
/** The change that meets the bad line, and whether that has happened. */
let losing = '';
let loss: Loss = 'answer';
let isLost = false;
/** Where each change was made first, and what was told there. */
const changes = new Map<string, {steps: Steps; usual: string[]}>();

/** Follows what the member has chosen on the phone, and is made good with the next answer of the academy. */
const followers = new Set(['hy_org_recruit_cut_identity']);

const saysFailed = (text: string) => /失败|错误/.test(text);
const saysDone = (text: string) => /成功|已/.test(text) && !saysFailed(text) && !/没有收到|请先|可能/.test(text);

/** Somebody else has changed something in each record since; what was asked for is not among it. */
const withNews = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(withNews);
  if (typeof value !== 'object' || value === null) return value;
  return {
    ...Object.fromEntries(Object.entries(value).map(([key, each]) => [key, withNews(each)])),
    seen_by: Date.now(),
  };
};

const {answer} = platform;
const answerOrLose: typeof answer = request => {
  const info = pathInfo(request.path);
  const name = request.path.replaceAll('/', '_');
  if (info?.isChange && platform.weather.mode === 'fine' && name === losing && !isLost && loss === 'change') {
    isLost = true;
    told = [];
    return {ok: false, text: ''};
  }
  const given = answer(request);
  if (!given.ok || platform.weather.mode !== 'fine') return given;
  const parsed = JSON.parse(given.text);
  if (!info?.isChange)
    return isLost ? {...given, text: JSON.stringify({...parsed, data: withNews(parsed.data)})} : given;
  const {status = 1, data} = parsed;
  if (String(status) !== '1' || info.refuses?.(data as never)) return given;
  made.push(name);
  if (name !== losing || isLost || loss !== 'answer') return given;
  isLost = true;
  told = [];
  return {ok: false, text: ''};
};
platform.answer = answerOrLose;
let lastToast = 0;
host.surfaces.subscribe(() => {
  const {toast} = host.surfaces.get();
  if (!toast || toast.id === lastToast) return;
  lastToast = toast.id;
  told.push(toast.text);
});

/** Does the steps of a test until the line fails; gives what the app then tells. */
async function lose(change: string, steps: Steps, what: Loss): Promise<string[]> {
  const {app, settle, pressFirst} = require('./openApp') as typeof import('./openApp');
  const {press, tap, type, submit, turn, sees, seesNot, open, leave, at, wait} = app;
  const own = {press, tap, type, submit, turn, sees, seesNot, open, leave, at, wait};
  /** What was tapped last on each screen. */
  const taps: [route: string, text: string | RegExp][] = [];
  for (const [name, help] of Object.entries<(...given: never[]) => unknown>(own))
    Object.assign(app, {
      [name]: (...given: never[]) => {
        if (isLost) throw new Error('that is enough');
        if (name === 'press' || name === 'tap') taps.push([app.route ?? '', given[0]!]);
        return help(...given);
      },
    });
  // Steps that were cut short have left behind what they had put in place of others.
  jest.restoreAllMocks();
  platform.answer = answerOrLose;
  losing = change;
  loss = what;
  isLost = false;
  // What the test expects after that is not to be had.
  await Promise.resolve(steps.call(undefined)).catch(() => {});
  if (isLost) {
    // Others pay and are paid.
    for (const member of platform.world.members) member.balance += 100;
    await settle(3000);
    // The same button of the next record, unless only a label is called so by now.
    const before = made.length;
    for (const [route, text] of taps)
      if (route === app.route && (await pressFirst(text).catch(() => false))) {
        await settle(3000);
        break;
      }
    // What it has done by itself speaks for itself.
    if (made.length > before) told = [];
  }
  losing = '';
  Object.assign(app, own);
  return isLost ? told : [];
}

/** Notes what a test changes; the environment puts each of them in here. */
const withLostAnswers = (steps: Steps) => async () => {
  made = [];
  told = [];
  await steps.call(undefined);
  for (const change of made)
    if (!changes.has(change) && !followers.has(change)) changes.set(change, {steps, usual: told});
};
Object.assign(globalThis, {withLostAnswers});

// It comes behind all others.
test('no change is called a failure because its answer got lost, and none is called done that never arrived', async () => {
  const faults: string[] = [];
  for (const [change, {steps, usual}] of [...changes]) {
    for (const text of await lose(change, steps, 'answer'))
      if (saysFailed(text) && !usual.includes(text)) faults.push(`${change} was done: ${text}`);
    for (const text of await lose(change, steps, 'change'))
      if (saysDone(text)) faults.push(`${change} was not done: ${text}`);
  }
  expect(faults).toEqual([]);
});
