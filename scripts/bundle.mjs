// What the phone's host loads: the Android bundle with its pictures, compiled to bytecode. `npm run bundle`
import {mkdirSync, rmSync, statSync} from 'node:fs';
import {createRequire} from 'node:module';
import {dirname, join} from 'node:path';
import {install, root, run, tool} from './run.mjs';

install();
const out = join(root, 'dist/phone');
rmSync(out, {recursive: true, force: true});
mkdirSync(out, {recursive: true});
const script = join(out, 'index.android.js');
const bundle = join(out, 'index.android.bundle');
tool('react-native', [
  'bundle',
  ...['--platform', 'android', '--dev', 'false', '--minify', 'true', '--entry-file', 'index.js'],
  ...['--bundle-output', script, '--assets-dest', out],
]);

const require = createRequire(import.meta.url);
const compilers = {linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin'};
const hermes = join(
  dirname(require.resolve('hermes-compiler/package.json')),
  'hermesc',
  compilers[process.platform],
  'hermesc',
);
run(hermes, ['-emit-binary', '-O', '-w', '-out', bundle, script]);
rmSync(script);
console.log(`${bundle}: ${(statSync(bundle).size / 1024 / 1024).toFixed(1)} MB`);
