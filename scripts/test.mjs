// Every test: the app and its stand-ins in Jest, then the built app in a real browser. `npm test -- pool` runs the Jest tests of that name alone.
import {install, tool} from './run.mjs';

install();
const only = process.argv.slice(2);
tool('jest', only);
if (!only.length) {
  tool('vite', ['build', '--logLevel', 'error']);
  const {browserTests} = await import('../test/browser/run.mjs');
  process.exit(await browserTests());
}
