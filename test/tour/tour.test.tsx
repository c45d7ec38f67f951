/*
 * Walks through the registered screens in one running app, once for each state of the servers, and
 * gathers what goes wrong by screen name. Each visit starts and ends at the root, so a screen that
 * fails to close is noticed before the next one opens.
 */
import {act} from '@testing-library/react-native';
import {GoToRoot, getCurrentRoutName, pushRoute} from '../../src/navigation';
import {routes} from '../../src/routes';
import {type App, openApp, settle} from '../openApp';
import {usualParams} from './params';

const weathers = ['fine', 'failing', 'empty', 'nonsense'] as const;

/** Opens one screen, lets it load and act for a while, and goes back. What it throws is returned. */
async function visit(app: App, name: string, params: Record<string, unknown>): Promise<string[]> {
  const faults: string[] = [];
  // Rendering errors reach the console rather than the test, so they are caught here; warnings
  // about act are dropped.
  const report = jest.spyOn(console, 'error').mockImplementation((...words) => {
    const text = words.map(word => (word instanceof Error ? word.stack : String(word))).join(' ');
    if (!text.includes('not wrapped in act')) faults.push(text.slice(0, 1500));
  });
  await act(async () => pushRoute(name, params));
  await settle(4000);
  if (app.screen.queryByText('页面出了点问题')) faults.push('shows the broken page');
  await act(async () => GoToRoot());
  // Errors while closing count too, so the spy is restored only after this.
  await settle(100);
  if (getCurrentRoutName() !== 'TabBarPage') faults.push(`back leads to ${getCurrentRoutName()}`);
  report.mockRestore();
  return faults;
}

test.each(weathers)(
  'every screen opens and closes while the servers are %s',
  async weather => {
    const app = await openApp({as: 'receiver'});
    // Set after openApp, so the app itself starts before the servers turn bad.
    app.platform.weather.mode = weather;
    const faults: Record<string, string[]> = {};
    // In fine weather NewDetail is visited twice, with theme_id 8101 and with nothing; otherwise
    // once, with 8101.
    for (const name of Object.keys(routes).filter(route => !['TabBarPage', 'AppLaunchPage'].includes(route)))
      for (const params of weather === 'fine' && usualParams[name]
        ? [usualParams[name], {}]
        : [usualParams[name] ?? {}]) {
        const found = await visit(app, name, params);
        if (found.length) faults[name] = [...(faults[name] ?? []), ...found];
      }
    // Compared at the end, so one failing screen doesn't hide the others.
    expect(faults).toEqual({});
  },
  600000,
);
