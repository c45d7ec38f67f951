// Every test: the app and its stand-ins in Jest, the phone's bundles in Node.js, and the built app in a real browser. `npm test -- pool` runs the Jest tests of that name alone.
import {install, run, tool} from './run.mjs';

install();
const only = process.argv.slice(2);
tool('jest', only);
if (!only.length) {
  run(process.execPath, ['test/phone/run.mjs']);
  tool('vite', ['build', '--logLevel', 'error']);
  const {browserTests} = await import('../test/browser/run.mjs');
  process.exit(await browserTests());
}
