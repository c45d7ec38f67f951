import {act} from '@testing-library/react-native';
import {GoToRoot, getCurrentRoutName, pushRoute} from '../../src/navigation';
import {type App, openApp, settle} from '../openApp';

/** What an area's screens are usually opened with; without it a screen is opened with nothing, which it must survive too. */
export type Usual<Routes> = {[N in keyof Routes]?: Partial<Routes[N]>};

const weathers = ['fine', 'failing', 'empty', 'nonsense'] as const;

/** Opens one screen, lets it load and act for a while, and goes back. What it throws is returned. */
async function visit(app: App, name: string, params: object): Promise<string[]> {
  const faults: string[] = [];
  const report = jest.spyOn(console, 'error').mockImplementation((...words) => {
    const text = words.map(word => (word instanceof Error ? word.stack : String(word))).join(' ');
    if (!text.includes('not wrapped in act')) faults.push(text.slice(0, 1500));
  });
  await act(async () => pushRoute(name, {...params}));
  await settle(4000);
  if (app.screen.queryByText('页面出了点问题')) faults.push('shows the broken page');
  await act(async () => GoToRoot());
  await settle(100);
  if (getCurrentRoutName() !== 'TabBarPage') faults.push(`back leads to ${getCurrentRoutName()}`);
  report.mockRestore();
  return faults;
}

/** Visits every screen of an area. Each area is a file of its own, so that they run side by side. */
export function tour(routes: object, usual: Record<string, object | undefined>) {
  const names = Object.keys(routes).filter(name => !['TabBarPage', 'AppLaunchPage'].includes(name));
  test.each(weathers)(
    'every screen opens and closes while the servers are %s',
    async weather => {
      if (!names.length) return;
      const app = await openApp({as: 'receiver'});
      app.platform.weather.mode = weather;
      const faults: Record<string, string[]> = {};
      for (const name of names) {
        const known = usual[name];
        for (const params of weather === 'fine' && known ? [known, {}] : [known ?? {}]) {
          const found = await visit(app, name, params);
          if (found.length) faults[name] = [...(faults[name] ?? []), ...found];
        }
      }
      expect(faults).toEqual({});
    },
    600000,
  );
}
