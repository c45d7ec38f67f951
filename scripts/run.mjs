import {spawnSync} from 'node:child_process';
import {existsSync, statSync} from 'node:fs';
import {dirname, join} from 'node:path';
import {fileURLToPath} from 'node:url';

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

/** Installs what the lock file names, when it was never done or the lock file is newer. */
export function install() {
  const done = join(root, 'node_modules/.package-lock.json');
  const lock = join(root, 'package-lock.json');
  if (existsSync(done) && statSync(done).mtimeMs >= statSync(lock).mtimeMs - 60_000) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--no-audit', '--no-fund'], {shell: process.platform === 'win32'});
}
