import {pathInfo} from '../src/api/contract';
import {host} from '../standin/host';
import {platform} from '../standin/platform';

/**
 * A bad line for the tests that change something: once a file's tests are through, their steps are done again up to every
 * change, whose answer then never arrives. The change was made, so the app must not say that it failed. `npm test` does it for the areas in scripts/test.mjs, `LOST_ANSWERS=. npx jest PATH` for any test.
 */

type Steps = (this: unknown) => unknown;

/** Changes of the running test, and what it tells. */
let made: string[] = [];
let told: string[] = [];
/** The change whose answer gets lost, and whether that has happened. */
let losing = '';
let isLost = false;
/** Where each change was made first, and what was told there. */
const changes = new Map<string, {steps: Steps; usual: string[]}>();

const saysFailed = (text: string) => /失败|错误/.test(text);

const {answer} = platform;
platform.answer = request => {
  const given = answer(request);
  const info = pathInfo(request.path);
  if (!info?.isChange || !given.ok || platform.weather.mode !== 'fine') return given;
  const {status = 1, data} = JSON.parse(given.text);
  if (String(status) !== '1' || info.refuses?.(data as never)) return given;
  const name = request.path.replaceAll('/', '_');
  made.push(name);
  if (name !== losing || isLost) return given;
  isLost = true;
  told = [];
  return {ok: false, text: ''};
};
let lastToast = 0;
host.surfaces.subscribe(() => {
  const {toast} = host.surfaces.get();
  if (!toast || toast.id === lastToast) return;
  lastToast = toast.id;
  told.push(toast.text);
});

/** Does the steps of a test until the answer gets lost; gives what the app then tells. */
async function lose(change: string, steps: Steps): Promise<string[]> {
  const {app, settle} = require('./openApp') as typeof import('./openApp');
  const {press, tap, type, submit, turn, sees, seesNot, open, leave, at, wait} = app;
  const own = {press, tap, type, submit, turn, sees, seesNot, open, leave, at, wait};
  for (const [name, help] of Object.entries<(...given: never[]) => unknown>(own))
    Object.assign(app, {
      [name]: (...given: never[]) => {
        if (isLost) throw new Error('that is enough');
        return help(...given);
      },
    });
  losing = change;
  isLost = false;
  // What the test expects after that is not to be had.
  await Promise.resolve(steps.call(undefined)).catch(() => {});
  if (isLost) await settle(3000);
  losing = '';
  Object.assign(app, own);
  return isLost ? told : [];
}

/** Notes what a test changes; the environment puts each of them in here. */
const withLostAnswers = (steps: Steps) => async () => {
  made = [];
  told = [];
  await steps.call(undefined);
  for (const change of made) if (!changes.has(change)) changes.set(change, {steps, usual: told});
};
Object.assign(globalThis, {withLostAnswers});

// It comes behind all others.
test('no change is called a failure because its answer got lost', async () => {
  const faults: string[] = [];
  for (const [change, {steps, usual}] of [...changes])
    for (const text of await lose(change, steps))
      if (saysFailed(text) && !usual.includes(text)) faults.push(`${change} was done: ${text}`);
  expect(faults).toEqual([]);
});
