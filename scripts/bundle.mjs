// What the phone's host loads: the Android bundle with its pictures, compiled to bytecode. `npm run bundle`
import {rmSync, statSync} from 'node:fs';
import {createRequire} from 'node:module';
import {dirname, join} from 'node:path';
import {bundle, install, root, run} from './run.mjs';

install();
const out = join(root, 'dist/phone');
rmSync(out, {recursive: true, force: true});
const script = await bundle('android', 'index.js', join(out, 'index.android.js'));
const compiled = join(out, 'index.android.bundle');

const require = createRequire(import.meta.url);
const compilers = {linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin'};
const hermes = join(
  dirname(require.resolve('hermes-compiler/package.json')),
  'hermesc',
  compilers[process.platform],
  'hermesc',
);
run(hermes, ['-emit-binary', '-O', '-w', '-out', compiled, script]);
rmSync(script);
console.log(`${compiled}: ${(statSync(compiled).size / 1024 / 1024).toFixed(1)} MB`);
