import {spawn, spawnSync} from 'node:child_process';
import {mkdirSync, readFileSync} from 'node:fs';
import {dirname, join} from 'node:path';
import {fileURLToPath} from 'node:url';

// The builder's advice on a loader that we do not use; it would hide the address below it.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Runs a command of the project and ends with it when it fails. */
export function run(command, args, options = {}) {
  const {status, error} = spawnSync(command, args, {cwd: root, stdio: 'inherit', ...options});
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}
export const tool = (name, args, options) => run(process.execPath, [binOf(name), ...args], options);
const bins = {vite: 'vite/bin/vite.js', jest: 'jest/bin/jest.js', 'react-native': 'react-native/cli.js'};
const binOf = name => join(root, 'node_modules', bins[name]);

/** Begins a command of the project; gives its exit code. */
export const begin = (args, options = {}) =>
  new Promise((resolve, reject) =>
    spawn(process.execPath, args, {cwd: root, stdio: 'inherit', ...options})
      .on('error', reject)
      .on('exit', code => resolve(code ?? 1)),
  );

/** Builds an entry as the phone's host loads it, its pictures beside it; `map` leads back to the sources. */
export async function bundle(platform, entry, file, minify = true, map = undefined) {
  mkdirSync(dirname(file), {recursive: true});
  const what = ['--platform', platform, '--dev', 'false', '--minify', minify, '--entry-file', entry];
  const code = await begin(
    [
      ...[binOf('react-native'), 'bundle', ...what.map(String)],
      ...['--bundle-output', file, '--assets-dest', dirname(file)],
      ...(map ? ['--sourcemap-output', map] : []),
    ],
    // It greets in twenty lines; what goes wrong comes on the other channel.
    {stdio: ['ignore', 'ignore', 'inherit']},
  );
  if (code) process.exit(code);
  return file;
}

const packagesOf = file => {
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    return {};
  }
};

/** Installs what the lock file names, unless all of it is there. */
export function install() {
  const wanted = packagesOf('package-lock.json');
  const there = packagesOf('node_modules/.package-lock.json');
  const missing = Object.entries(wanted).filter(
    ([path, {version, optional, peer}]) => path && !optional && !peer && there[path]?.version !== version,
  );
  if (!missing.length) return;
  console.log(`Installing ${missing.length} packages …`);
  run('npm', ['ci', '--no-audit', '--no-fund'], {shell: process.platform === 'win32'});
}
