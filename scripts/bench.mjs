// Measures the app side by side with an empty one on the same libraries and prints ratios: `npm run bench`.
import {execFileSync} from 'node:child_process';
import {statSync} from 'node:fs';
import {join} from 'node:path';
import {bundle, install, root, tool} from './run.mjs';

install();
for (const scene of ['app', 'empty', 'rows', 'pool', 'received', 'feed'])
  tool('vite', ['build', '--logLevel', 'error'], {env: {...process.env, BENCH_SCENE: scene}});
const {openBrowser} = await import('../test/browser/run.mjs');
const {address, newPage, close} = await openBrowser('dist/bench', [
  '--js-flags=--expose-gc',
  '--enable-precise-memory-info',
]);

const median = list => [...list].sort((a, b) => a - b)[Math.floor(list.length / 2)];
const times = async (count, measure) => {
  const found = [];
  for (let i = 0; i < count; i++) found.push(await measure());
  return median(found);
};

/** Milliseconds from the navigation until the first screen's tab bar stands. */
const start = scene =>
  times(7, async () => {
    const page = await newPage();
    await page.addInitScript(() => {
      localStorage.setItem('phone.login', JSON.stringify({member_id: '10001', account_id: ''}));
      new MutationObserver((_, observer) => {
        if (!document.querySelector('[role=tablist]')) return;
        observer.disconnect();
        requestAnimationFrame(() => {
          globalThis.stood = performance.now();
        });
      }).observe(document, {childList: true, subtree: true});
    });
    await page.goto(`${address}${scene}/bench.html?ikey=1`);
    await page.waitForFunction(() => globalThis.stood);
    const stood = await page.evaluate(() => globalThis.stood);
    await page.context().close();
    return stood;
  });

/**
 * The same for the phone's bundles. Phones run the code without compiling it further. The two start by turns, so that a busy
 * moment of the machine meets both.
 */
async function startsOnPhone() {
  const found = {app: [], empty: []};
  for (const scene in found)
    await bundle('android', `test/phone/${scene}.js`, join(root, `dist/bench/phone/${scene}.js`));
  const once = scene =>
    execFileSync(process.execPath, ['--jitless', 'test/phone/start.mjs', `dist/bench/phone/${scene}.js`], {
      stdio: 'pipe',
    });
  for (let i = 0; i < 15; i++) for (const scene in found) found[scene].push(Number(once(scene)));
  return Object.values(found).map(median);
}

const openScene = async (scene, query = 'ikey=1') => {
  const page = await newPage();
  await page.addInitScript(() => {
    // Nobody is there to answer the phone's questions.
    localStorage.setItem('phone.permissions', '{"1":true,"2":true,"4":true,"5":true}');
    // The stand-in servers would write their whole world down after each request: that is not the app's work.
    Object.defineProperty(globalThis, 'indexedDB', {value: undefined});
  });
  await page.goto(`${address}${scene}/bench.html?${query}`);
  await page.waitForTimeout(1500);
  return page;
};
/** Many florists' phones are so much slower than this machine. */
const CHEAP = 6;
const slowDown = async (page, rate) =>
  (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', {rate});

/** Milliseconds until a pushed screen is painted. */
async function push(scene, route, slower = 1) {
  const page = await openScene(scene);
  await slowDown(page, slower);
  const once = () =>
    page.evaluate(async name => {
      const frame = () => new Promise(requestAnimationFrame);
      const size = () => document.getElementsByTagName('*').length;
      await frame();
      const before = size();
      const begin = performance.now();
      globalThis.bench.push(name, {});
      // The frame that has begun draws it. This comes right after that, ahead of all else that waits.
      do await scheduler.postTask(() => {}, {priority: 'user-blocking'});
      while (size() === before);
      const time = performance.now() - begin;
      // What it reads may still be coming, and is not the next one's work.
      await new Promise(resolve => setTimeout(resolve, 300));
      globalThis.bench.back();
      await frame();
      await new Promise(resolve => setTimeout(resolve, 100));
      return time;
    }, route);
  await once();
  const time = await times(15, once);
  await page.context().close();
  return time;
}

/**
 * A scroll through a list: frames that took longer than two, and the main thread's milliseconds for each frame. A list that
 * loads itself is scrolled to its end first.
 */
async function scroll(scene, query) {
  const page = await openScene(scene, query);
  await page.evaluate(() => {
    globalThis.list = [...document.querySelectorAll('div')].find(node =>
      /auto|scroll/.test(getComputedStyle(node).overflowY),
    );
  });
  for (let same = 0, height = 0; same < 5; ) {
    const now = await page.evaluate(() => {
      globalThis.list.scrollTop = globalThis.list.scrollHeight;
      return globalThis.list.scrollHeight;
    });
    same = now === height ? same + 1 : 0;
    height = now;
    await page.waitForTimeout(100);
  }
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const worked = async () => {
    const {metrics} = await session.send('Performance.getMetrics');
    return metrics.find(({name}) => name === 'TaskDuration').value * 1000;
  };
  const run = frames =>
    page.evaluate(async frames => {
      const {list} = globalThis;
      list.scrollTop = 0;
      // The rows at the top have to be drawn anew; a finger takes its time, too.
      await new Promise(resolve => setTimeout(resolve, 1500));
      let count = 0;
      let last = await new Promise(requestAnimationFrame);
      for (let i = 0; i < frames; i++) {
        list.scrollTop += 60;
        const now = await new Promise(requestAnimationFrame);
        if (now - last > 34) count++;
        last = now;
      }
      return count;
    }, frames);
  const FRAMES = 240;
  const work = [];
  const lost = await times(3, async () => {
    const before = await worked();
    const slow = await run(FRAMES);
    work.push(((await worked()) - before) / FRAMES);
    return slow;
  });
  await slowDown(page, CHEAP);
  const lostCheap = await times(5, () => run(180));
  await page.context().close();
  return {lost, work: median(work), lostCheap};
}

/** Kilobytes that stay for each screen opened and closed, once everything has been seen a few times. */
async function kept(scene, names) {
  const page = await openScene(scene);
  const tour = rounds =>
    page.evaluate(
      async ({rounds, names}) => {
        const wait = ms => new Promise(resolve => setTimeout(resolve, ms));
        for (let i = 0; i < rounds; i++)
          for (const name of names) {
            globalThis.bench.push(name, {});
            await wait(15);
            globalThis.bench.back();
            await wait(5);
          }
        await wait(3000);
        globalThis.gc();
        return performance.memory.usedJSHeapSize / 1024;
      },
      {rounds, names},
    );
  const before = await tour(3);
  const after = await tour(8);
  await page.context().close();
  return (after - before) / (8 * names.length);
}

const line = (what, own, other, unit) =>
  console.log(
    `${what.padEnd(34)} ${own.toFixed(1).padStart(8)} ${unit}  ${other.toFixed(1).padStart(8)} ${unit}  ${(own / (other || 1)).toFixed(2)}`,
  );

console.log(`${''.padEnd(34)} ${'app'.padStart(8)}     ${'bare'.padStart(8)}     ratio`);
line('start to first screen', await start('app'), await start('empty'), 'ms');
line('the same on the phone', ...(await startsOnPhone()), 'ms');
line('push a screen', await push('app', 'ClaimRecordPage'), await push('empty', 'Second'), 'ms');
const barePush = await push('empty', 'Second', CHEAP);
for (const [what, route] of [
  ['下单', 'PlaceOrderPage'],
  ['充值', 'FinancialChargePage'],
])
  line(`push ${what} on a cheap phone`, await push('app', route, CHEAP), barePush, 'ms');
for (const [what, scene] of [
  ['1,000 rows', 'rows'],
  ['1,000 pool orders', 'pool'],
  ['1,000 received orders', 'received'],
  ['500 feed posts', 'feed'],
]) {
  const [own, bare] = [await scroll(scene, 'own'), await scroll(scene, '')];
  line(`frames lost over ${what}`, own.lost, bare.lost, '  ');
  line('work for each of those frames', own.work, bare.work, 'ms');
  line('lost of 180 on a cheap phone', own.lostCheap, bare.lostCheap, '  ');
}
const page = await openScene('app');
// Web pages keep what they keep: that memory is the browser's own.
const screens = (await page.evaluate(() => globalThis.bench.routes)).filter(
  name => !/TabBarPage|AppLaunchPage|WebView|^Hc/.test(name),
);
await page.context().close();
line('heap kept for each screen opened', await kept('app', screens), await kept('empty', screens), 'KB');
await close();

const phone = join(root, 'dist/phone/index.android.bundle');
try {
  console.log(`phone bundle ${(statSync(phone).size / 1024 / 1024).toFixed(2)} MB`);
} catch {
  console.log('phone bundle: run `npm run bundle` first');
}
