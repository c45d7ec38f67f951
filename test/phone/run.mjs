// The phone's bundles run, on Android and iOS: the main tabs, a screen and back, and on Android every screen there is.
import {join} from 'node:path';
import {bundle, root} from '../../scripts/run.mjs';
import {openPhone, prepare} from './phone.mjs';

const build = platform => bundle(platform, 'test/phone/app.js', join(root, `dist/test/${platform}.js`));

async function tabs(file) {
  const phone = await openPhone(file, {prepare});
  await phone.sees('附近新订单等您接');
  await phone.tap('接单');
  await phone.sees('立即抢单');
  await phone.tap('我的');
  await phone.tap('首页');
  await phone.tap('诚信计划');
  await phone.pause(500);
  if (phone.app.screens.current() !== 'HonestPlan') throw new Error(phone.app.screens.current());
  await phone.tap('返回');
  await phone.pause(500);
  if (phone.app.screens.current() !== 'TabBarPage') throw new Error(phone.app.screens.current());
  return phone.faults;
}

async function everyScreen(file) {
  const phone = await openPhone(file, {prepare});
  const {names, usualParams, open, back} = phone.app.screens;
  const faults = [];
  for (const name of names) {
    open(name, {...usualParams[name]});
    await phone.pause(250);
    if (phone.texts().includes('页面出了点问题')) faults.push(`${name} shows the broken page`);
    back();
    await phone.pause(50);
    faults.push(...phone.faults.splice(0).map(fault => `${name}: ${fault}`));
  }
  return faults;
}

const android = build('android');
const tests = [
  ['the Android bundle shows the main tabs, opens a screen and comes back', () => tabs(android)],
  ['the iOS bundle does too', () => tabs(build('ios'))],
  ['every screen opens on Android', () => everyScreen(android)],
];
let failed = 0;
for (const [name, test] of tests) {
  const faults = await test().catch(error => [error.stack]);
  if (faults.length) failed++;
  console.log([`  ${faults.length ? '✕' : '✓'} ${name}`, ...faults].join('\n'));
}
process.exit(failed ? 1 : 0);
