import {pathInfo} from '../src/api/contract';
import {host} from '../standin/host';
import {platform} from '../standin/platform';

/**
 * Tests the app on a bad line. After all tests of a file, their steps run again up to each change, twice. The first time the
 * answer to the change is lost, so the app must not say that it failed. The second time the change itself is lost, so the app
 * must not say that it was made. Meanwhile other records change, and the member taps the same button of the next record.
 * `npm test` does this for the areas in scripts/test.mjs, `LOST_ANSWERS=. npx jest PATH` for any test.
 */

type Steps = (this: unknown) => unknown;
/** What gets lost: the answer to a change that was made, or the change. */
type Loss = 'answer' | 'change';

/** Changes of the running test, and what it tells. */
let made: string[] = [];
let told: string[] = [];
/** The path of the change that gets lost, and whether that has happened. */
let losing = '';
let loss: Loss = 'answer';
let isLost = false;
/** Where each change was made first, and what was told there. */
const changes = new Map<string, {steps: Steps; usual: string[]}>();

/**
 * Changes that are left out: this one only repeats the role chosen on the phone, and the app corrects it by itself
 * later.
 */
const followers = new Set(['hy_org_recruit_cut_identity']);

const saysFailed = (text: string) => /失败|错误/.test(text);
const saysDone = (text: string) => /成功|已/.test(text) && !saysFailed(text) && !/没有收到|请先|可能/.test(text);

/** Adds a field to each record, as if others had changed something else in it meanwhile. */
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
  // An earlier run that was cut short may have left its mocks.
  jest.restoreAllMocks();
  platform.answer = answerOrLose;
  losing = change;
  loss = what;
  isLost = false;
  // After the loss the expectations of the test itself fail, which counts for nothing here.
  await Promise.resolve(steps.call(undefined)).catch(() => {});
  if (isLost) {
    // Balances change meanwhile through other payments.
    for (const member of platform.world.members) member.balance += 100;
    await settle(3000);
    // Taps the same button of the next record, if there is one.
    const before = made.length;
    for (const [route, text] of taps)
      if (route === app.route && (await pressFirst(text).catch(() => false))) {
        await settle(3000);
        break;
      }
    // That tap was a change of its own, whose messages say nothing about the lost one.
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

// The environment moves this test behind all others.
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
