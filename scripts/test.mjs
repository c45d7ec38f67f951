// Every test: the app and its stand-ins in Jest, the phone's bundles in Node.js, and the built app in a real browser.
// `npm test -- pool` runs the Jest tests of that name alone.
import {begin, install, tool} from './run.mjs';

install();
const only = process.argv.slice(2);
/** Whose tests run once more on a line that loses the answers to their changes: see test/lostAnswers.ts. */
const areas = 'Page/(?!Shell)';
// Now, and not after minutes of other tests.
if (!only.length) (await import('./chromium.mjs')).bringChromium();
// Whoever tries a single test need not wait for its changes to get lost too.
tool('jest', only, only.length ? {} : {env: {...process.env, LOST_ANSWERS: areas}});
if (!only.length) {
  // The screens once more, as on an iPhone, and with servers that send numbers for texts and texts for numbers.
  tool('jest', ['src/'], {env: {...process.env, PHONE: 'ios', FIGURES: 'other'}});
  tool('vite', ['build', '--logLevel', 'error']);
  const {browserTests} = await import('../test/browser/run.mjs');
  // Both wait for their screens most of the time.
  process.exit(Math.max(...(await Promise.all([begin(['test/phone/run.mjs']), browserTests()]))));
}
