// The built app in a real Chromium. Prints one line for each check and a last line that counts them.
import {resolve} from 'node:path';
import {chromium} from 'playwright-core';
import {preview} from 'vite';
import {chromiumPath} from '../../scripts/chromium.mjs';
import clock from '../clock.js';
import {flows} from './flows.mjs';

const quiet = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
  '--disable-quic',
];

/** Serves what `vite build` made and opens pages of a phone's size on it. */
export async function openBrowser(outDir = 'dist/web', flags = []) {
  const server = await preview({
    preview: {port: 0, strictPort: false},
    build: {outDir: resolve(outDir)},
    logLevel: 'error',
  });
  const {port} = server.httpServer.address();
  const browser = await chromium.launch({executablePath: chromiumPath(), args: [...quiet, ...flags]});
  return {
    address: `http://127.0.0.1:${port}/`,
    async newPage() {
      const phone = {viewport: {width: 375, height: 812}, hasTouch: true, timezoneId: clock.zone};
      const context = await browser.newContext(phone);
      await context.addInitScript(clock.script());
      return context.newPage();
    },
    close: async () => {
      await browser.close();
      await new Promise(resolve => server.httpServer.close(resolve));
    },
  };
}

export async function browserTests() {
  const {address, newPage, close} = await openBrowser();
  const failed = [];
  // Side by side: each has a browser of its own, and waits for its screens most of the time.
  const run = async ([name, flow]) => {
    const page = await newPage();
    const errors = [];
    page.on('pageerror', error => errors.push(error.stack ?? error.message));
    try {
      await flow(page, address);
      if (errors.length) throw new Error(errors.join('\n'));
      console.log(`  ✓ ${name}`);
    } catch (error) {
      failed.push(name);
      console.log(`  ✕ ${name}\n${String(error?.stack ?? error)}`);
    }
    await page.context().close();
  };
  await Promise.all(Object.entries(flows).map(run));
  await close();
  console.log(`${Object.keys(flows).length - failed.length} passed, ${failed.length} failed`);
  return failed.length ? 1 : 0;
}
