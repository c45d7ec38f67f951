// What the phone's host loads: the bundle with its pictures, compiled to bytecode, and the map for crash reports.
// `npm run bundle` for Android, `npm run bundle -- ios` for the iPhone.
import {readFileSync, rmSync, statSync, writeFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import {dirname, join} from 'node:path';
import {bundle, install, root, run} from './run.mjs';

install();
const platform = process.argv[2] ?? 'android';
const out = join(root, platform === 'ios' ? 'dist/iphone' : 'dist/phone');
rmSync(out, {recursive: true, force: true});
const compiled = join(out, `index.${platform}.bundle`);
const [script, map] = ['js', 'js.map'].map(end => join(out, `index.${platform}.${end}`));
await bundle(platform, 'index.js', script, true, map);

// Shanghai's time, wherever it is built. On the first line, so that the map's lines still hold.
const version = new Date(Date.now() + 8 * 3600000).toISOString().replace(/\D/g, '').slice(0, 12);
writeFileSync(script, `var BUNDLE_VERSION='${version}';${readFileSync(script, 'utf8')}`);

const require = createRequire(import.meta.url);
const compilers = {linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin'};
const hermes = join(
  dirname(require.resolve('hermes-compiler/package.json')),
  'hermesc',
  compilers[process.platform],
  'hermesc',
);
// Lines and places stand in the map, which stays here for crash reports; in the bundle they would be a fifth of it.
run(hermes, ['-emit-binary', '-O', '-w', '-output-source-map', '-out', compiled, script]);
const compose = join(root, 'node_modules/react-native/scripts/compose-source-maps.js');
run(process.execPath, [compose, map, `${compiled}.map`, '-o', `${compiled}.map`]);
for (const file of [script, map]) rmSync(file);
console.log(`${compiled}, version ${version}: ${(statSync(compiled).size / 1024 / 1024).toFixed(1)} MB`);
