/*
 * Drives a real `PagedLoader` with `PoolSource` against the simulated platform and compares the
 * rows with what that platform holds. `openSource` builds a fresh app and loader for each test, so
 * nothing carries over. Delay and failure are set through the app's weather, and time moves on
 * only as a test waits. Most loads are started without awaiting them, because overlapping answers
 * are what is being tested.
 */
import {type App, openApp} from '../../../../test/openApp';
import {LoadMoreState, PagedLoader} from '../../../Component/PagedLoader';
import type {PoolOrder} from '../records';
import {PAGE_SIZE, type PoolQuery, PoolSource} from './PoolSource';

type Loader = PagedLoader<PoolOrder, PoolQuery>;
const everything: PoolQuery = {member: '10001', area: null, sort: '1', type: '0'};
const ids = (rows: PoolOrder[]) => rows.map(({order_id}) => order_id);

/** Three pages of open orders, and the pool's way to load them. */
async function openSource() {
  const app = await openApp({
    as: 'receiver',
    // Open orders already there are dropped, leaving exactly ids 1000 to 1054. Every third is of
    // type 3, which makes 19 of 55. As 37 and 55 share no factor, all amounts differ, and sorting
    // by price has no ties. `add_time` grows with the id, so 1054 is the newest.
    world(world) {
      const [pattern] = world.orders;
      const open = Array.from({length: 55}, (_, at) => ({
        ...pattern!,
        order_id: String(1000 + at),
        order_type: at % 3 ? '2' : '3',
        order_amount: 10000 + ((at * 37) % 55) * 100,
        add_time: pattern!.add_time + at,
      }));
      world.orders = [...world.orders.filter(({order_state}) => order_state !== '40'), ...open];
    },
  });
  // Source and loader need each other. The function reads `loader` only when called, which must
  // not happen before the next statement has run.
  const source: PoolSource = new PoolSource(() => loader.rows);
  const loader: Loader = new PagedLoader<PoolOrder, PoolQuery>({
    load: source.load,
    query: everything,
    rows: 'order_list',
    keyOf: ({order_id}) => order_id,
    size: PAGE_SIZE,
  });
  // `keepPlace` has to come before the load it is meant for.
  const renew = () => {
    source.keepPlace();
    void loader.reload();
  };
  return {app, source, loader, renew};
}

/** Scrolls down. A list asks for the next page only when the last one has made it longer. */
const toTheEnd = async (app: App, loader: Loader) => {
  // The check for growth also ends the loop: a page that adds nothing fails the test instead of
  // repeating without end.
  while (loader.footer !== LoadMoreState.notDataState) {
    const before = loader.rows.length;
    void loader.more();
    await app.wait(1);
    expect(loader.rows.length).toBeGreaterThan(before);
  }
};
/** What the platform would list for the choice. */
const expected = (app: App, {sort, type}: PoolQuery) =>
  app.world.orders
    .filter(
      ({order_state, order_type}) => order_state === '40' && (type === '0' || (order_type === '3') === (type === '3')),
    )
    .sort((a, b) => (sort === '4' ? b.order_amount - a.order_amount : b.add_time - a.add_time))
    .map(({order_id}) => order_id);

test.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'whatever is done and however fast, the rows are those of the choice on show (%i)',
  async seed => {
    const {app, source, loader, renew} = await openSource();
    let state = seed;
    // Draws from a fixed sequence, so a failing seed can be run again with the same choices. Seed
    // 1 makes the first state 48271, and `dice(900)` gives 571. A seed of 0 would stay 0 for ever.
    const dice = (sides: number) => {
      state = (state * 48271) % 2147483647;
      return state % sides;
    };
    const choose = () => {
      source.force();
      void loader.reload({...everything, sort: ['1', '4'][dice(2)]!, type: ['0', '2', '3'][dice(3)]!});
    };
    // `more` stands here twice to be drawn twice as often. The weather stays as set until that
    // action is drawn again, so several loads in a row may fail.
    const actions = [
      choose,
      renew,
      () => void loader.more(),
      () => void loader.more(),
      () => void loader.refresh(),
      () => {
        app.platform.weather.mode = dice(2) ? 'offline' : 'fine';
      },
    ];
    void loader.reload();
    for (let turn = 0; turn < 40; turn++) {
      app.platform.weather.delay = dice(900);
      actions[dice(actions.length)]!();
      await app.settle(dice(700));
      // Midway the list may rightly be incomplete, so only duplicates are ruled out on each turn;
      // content and order are compared at the end.
      expect(new Set(ids(loader.rows)).size).toBe(loader.rows.length);
    }
    app.platform.weather = {mode: 'fine', delay: 0};
    await app.wait(3);
    // Reloads only if the last load failed, so that a run which ended well is judged by the rows
    // it already has.
    if (loader.failure !== null) void loader.reload();
    await app.wait(3);
    await toTheEnd(app, loader);
    expect(ids(loader.rows)).toEqual(expected(app, loader.options.query));
  },
);

test('a renewal that comes back after another choice leaves no trace', async () => {
  const {app, source, loader, renew} = await openSource();
  void loader.reload();
  await app.wait(1);
  await toTheEnd(app, loader);
  app.platform.weather.delay = 2000;
  renew();
  // Set back after the renewal has started, so that the newer choice is answered first and the
  // older answer comes in behind it.
  app.platform.weather.delay = 0;
  source.force();
  const byPrice = {...everything, sort: '4'};
  void loader.reload(byPrice);
  await app.wait(3);
  await toTheEnd(app, loader);
  expect(ids(loader.rows)).toEqual(expected(app, byPrice));
});

test('an order taken by others between two pages leaves no gap', async () => {
  const {app, source, loader, renew} = await openSource();
  void loader.reload();
  await app.wait(1);
  // 1054 heads the first page. Once it is gone, all later orders move up by one, and a second page
  // counted from the old offset would skip one.
  Object.assign(app.world.orders.find(({order_id}) => order_id === '1054')!, {order_state: '55', to_id: '10010'});
  void loader.more();
  await app.wait(1);
  expect(source.hasShifted).toBe(true);
  renew();
  await app.wait(1);
  await toTheEnd(app, loader);
  expect(ids(loader.rows)).toEqual(expected(app, everything));
});

test('a quiet renewal keeps the place and the records that have not changed', async () => {
  const {app, loader, renew} = await openSource();
  void loader.reload();
  await app.wait(1);
  await toTheEnd(app, loader);
  const before = [...loader.rows];
  expect(before).toHaveLength(55);
  // The list is sorted by time, so a new amount changes the record but not its place. The
  // comparison below is by identity: 54 rows must still be the same objects.
  app.world.orders.find(({order_id}) => order_id === '1010')!.order_amount += 100;
  await app.wait(30);
  renew();
  await app.wait(1);
  expect(loader.rows.filter((row, at) => row !== before[at]).map(({order_id}) => order_id)).toEqual(['1010']);
});

test('a second load within five seconds gets what is there, a new choice its own', async () => {
  const {app, source, loader} = await openSource();
  // The pool of the main tabs has loaded too.
  await app.wait(1);
  const answer = jest.spyOn(app.platform, 'answer');
  const loads = () => answer.mock.calls.filter(([{path}]) => path === 'ordlist_list').length;
  void loader.reload();
  await app.wait(1);
  // Comes too soon for a request of its own, yet it must finish and leave the first page standing.
  // After `force` the new choice is asked for at once.
  void loader.refresh();
  await app.wait(2);
  expect([loads(), loader.loading, loader.rows.length]).toEqual([1, false, PAGE_SIZE]);
  source.force();
  void loader.reload({...everything, type: '3'});
  await app.wait(1);
  expect(loads()).toBe(2);
  await app.wait(5);
  void loader.refresh();
  await app.wait(1);
  expect(loads()).toBe(3);
});
