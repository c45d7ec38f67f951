// The browser for the tests. A machine that has only Node.js gets one, with a font for Chinese.
import {spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {join} from 'node:path';
import {chromium} from 'playwright-core';
import {root, run} from './run.mjs';

const answerOf = (command, ...args) => spawnSync(command, args, {encoding: 'utf8'}).stdout?.trim() ?? '';
const has = command => answerOf(process.platform === 'win32' ? 'where' : 'which', command).split('\n')[0];

/** Where it lies: what CHROMIUM names, else one on the path, else the one that was fetched; undefined for none. */
export const chromiumPath = () =>
  [process.env.CHROMIUM, ...['chromium', 'chromium-browser', 'google-chrome'].map(has), chromium.executablePath()].find(
    path => path && existsSync(path),
  );

/** Installs packages of a Debian or Ubuntu whose owner runs the tests; false elsewhere, and when it fails. */
function fromSystem(...packages) {
  if (process.getuid?.() !== 0 || !has('apt-get')) return false;
  console.log(`Installing ${packages.join(' and ')} …`);
  const env = {...process.env, DEBIAN_FRONTEND: 'noninteractive'};
  const apt = (...args) => spawnSync('apt-get', ['-qq', ...args], {env, stdio: ['ignore', 'ignore', 'inherit']});
  apt('update');
  return apt('install', '-y', ...packages).status === 0;
}

export function bringChromium() {
  // Ubuntu's package of this name only leads to another store, which a plain machine does not have.
  if (!chromiumPath() && !(fromSystem('chromium') && works(chromiumPath()))) {
    console.log('Fetching Chromium …');
    // What it needs of the system can only be installed by its owner.
    const all = process.platform === 'linux' && process.getuid() === 0 ? ['--with-deps'] : [];
    run(process.execPath, [join(root, 'node_modules/playwright-core/cli.js'), 'install', ...all, 'chromium']);
  }
  if (process.platform === 'linux' && !answerOf('fc-list', ':lang=zh') && !fromSystem('fonts-noto-cjk'))
    console.log('No font for Chinese found: texts will show as boxes, and some checks may fail.');
}
const works = path => !!path && spawnSync(path, ['--version']).status === 0;
