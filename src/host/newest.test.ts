type Host = typeof import('./LocalStorage');
/** The app's storage after a new start of the phone's app. */
function restarted(before?: readonly (readonly [string, string | null])[]): Host {
  jest.resetModules();
  const host: Host = require('./LocalStorage');
  for (const [key, text] of before ?? []) void host.RawStorage.setItem(key, text ?? '');
  return host;
}
const orderKey = (id: number) => `WaitReceiveOrderDetailPage_${id}_10001`;

test('of the opened orders the newest fifty stay, also those from before the last start', async () => {
  jest.useFakeTimers();
  const old = Array.from({length: 60}, (_, at) => [orderKey(700 + at), '{}'] as const);
  let {LocalStorage, RawStorage} = restarted([...old, ['draft_10001', '{}']]);
  const keep = async (...ids: number[]) => {
    for (const id of ids) await LocalStorage.keep(orderKey(id), {id});
    await jest.advanceTimersByTimeAsync(1000);
  };
  const kept = async () => (await RawStorage.getAllKeys()).flatMap(key => Number(/Page_(\d+)/.exec(key)?.[1]) || []);
  // Opened again, an order is as new as any.
  await keep(800, 715);
  expect((await kept()).sort()).toEqual([...old.slice(11).map((_, at) => 711 + at), 800].sort());

  ({LocalStorage, RawStorage} = restarted(await RawStorage.multiGet(await RawStorage.getAllKeys())));
  await keep(...Array.from({length: 48}, (_, at) => 100 + at));
  expect((await kept()).filter(id => id > 200).sort()).toEqual([715, 800]);
  expect(await RawStorage.getItem('draft_10001')).toBe('{}');
});
