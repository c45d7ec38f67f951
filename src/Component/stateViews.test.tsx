/*
 * Checks the views that stand in for content while it loads, is empty or cannot be reached. The
 * connection is played by emitting the event of the netinfo library, so the components run their
 * own listeners. `report` sends the states and `settle` lets pending promises finish, and the
 * order of the two matters in each test. After every test the phone is put back online, because
 * the connection state outlives a single render.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {DeviceEventEmitter, NativeModules, Text} from 'react-native';
import {EmptyDataView} from './EmptyDataView';
import {LoadStateView} from './LoadStateView';
import {NetworkErrorView} from './NetworkErrorView';
import {NetworkWarningBar} from './NetworkWarningBar';
import {NetworkWarningTip} from './NetworkWarningTip';
import {PagedList} from './PagedList';
import {PageStateView} from './PageStateView';

const OFFLINE = '网络连接发生问题，请检查你的网络设置';
/**
 * One turn of the event loop inside `act`: promises that are already resolved run their callbacks,
 * and the state they set is drawn before the test goes on.
 */
const settle = () => act(async () => void (await new Promise(resolve => setImmediate(resolve))));
/** What the phone says of its connection, one state after the other; null while it does not know. */
const report = async (...states: (boolean | null)[]) => {
  // Work still pending from the render finishes first, so that it cannot land between the states
  // sent below.
  await settle();
  // Each state gets an `act` of its own; sent in a single one, they could be drawn together and a
  // short change would go unseen.
  for (const isConnected of states)
    act(() =>
      DeviceEventEmitter.emit('netInfo.networkStatusDidChange', {
        type: 'wifi',
        isConnected,
        isInternetReachable: isConnected,
        details: null,
      }),
    );
};
afterEach(async () => {
  // Undoes the spies, among them the fixed `Date.now` of the retry test.
  jest.restoreAllMocks();
  await report(true);
});

test('LoadStateView: loading comes before offline, offline only on request, then the prompt', async () => {
  const view = render(<LoadStateView isLoading isShowNONetWork="1" />);
  // The phone is offline from here on, yet the loading text stays as long as `isLoading` is set.
  await report(false);
  screen.getByText('数据加载中');
  view.rerender(<LoadStateView isShowNONetWork="1" />);
  screen.getByText(OFFLINE);
  // Still offline, but `isShowNONetWork` is no longer passed, so the prompt wins over the offline
  // text.
  view.rerender(<LoadStateView promptText="暂无订单" hideBtn />);
  screen.getByText('暂无订单');
  expect(screen.queryByText(OFFLINE)).toBeNull();
  expect(screen.queryByText('点击重新加载')).toBeNull();
});

test.each([
  ['LoadStateView', (call: () => void) => <LoadStateView refresh={call} />],
  ['PageStateView', (call: () => void) => <PageStateView refresh={call} />],
  ['NetworkWarningBar', (call: () => void) => <NetworkWarningBar netWorkChange={call} />],
  ['NetworkWarningTip', (call: () => void) => <NetworkWarningTip callback={call} />],
])('%s reports once that the connection is back, and no longer than it lives', async (_, view) => {
  const back = jest.fn();
  const {unmount} = render(view(back));
  // Neither the step from unknown to online nor a repeated state is a return, and going offline is
  // none either.
  await report(null, true, true, false, false);
  expect(back).not.toHaveBeenCalled();
  // The first `true` after `false` is the return; the second changes nothing, so the count stays
  // at one.
  await report(true, true);
  expect(back).toHaveBeenCalledTimes(1);
  unmount();
  // This would be another return, had the listener outlived the component.
  await report(false, true);
  expect(back).toHaveBeenCalledTimes(1);
});

test('a list whose next page was lost offline goes on by itself once the phone is online', async () => {
  let online = true;
  // Reads `online` at the time of the call, so the same loader fails or succeeds as the test goes
  // along. With a size of 1, the single row makes a full page, and the list expects another one.
  const load = async (page: number) =>
    online ? {ok: true as const, msg: '', status: '1', result: {}, data: [{id: `第${page}页`}]} : offline;
  const offline = {ok: false as const, msg: '', status: '', result: {}};
  render(<PagedList load={load} size={1} keyOf={({id}: {id: string}) => id} renderRow={({id}) => <Text>{id}</Text>} />);
  await settle();
  online = false;
  await report(false);
  // Asks for page 2 while offline; that request fails and leaves only the first page on show.
  fireEvent(screen.getByText('第1页'), 'endReached');
  await settle();
  online = true;
  // No second `endReached` follows: the return of the connection alone has to bring page 2.
  await report(true);
  await settle();
  screen.getByText('第2页');
});

test('the strip is there only while offline; the tip has gone when its screen hears of the return', async () => {
  const seen: boolean[] = [];
  // Looks at the screen at the very moment of the call. The expected `[false]` says both that the
  // offline text had gone by then and that there was just one call.
  render(<NetworkWarningTip callback={() => seen.push(!!screen.queryByText(OFFLINE))} />);
  expect(screen.queryByText(OFFLINE)).toBeNull();
  await report(false);
  screen.getByText(OFFLINE);
  await report(true);
  expect(seen).toEqual([false]);
});

test('the retry of the offline view asks the phone first', async () => {
  const refresh = jest.fn();
  const said = jest.fn();
  jest.replaceProperty(NativeModules, 'NativeApi', {showAutoHideTip: said});
  const now = jest.spyOn(Date, 'now');
  const retry = async (online: boolean, at: number) => {
    await report(online);
    // The two presses lie a thousand seconds apart on this clock, so a guard against double taps
    // that compares times lets the second one through.
    now.mockReturnValue(at);
    fireEvent.press(screen.getByText('重新加载'));
    await settle();
  };
  render(<NetworkErrorView refresh={refresh} />);
  // Offline, the press ends in the tip of the phone and `refresh` is left alone.
  await retry(false, 1e6);
  expect(refresh).not.toHaveBeenCalled();
  expect(said).toHaveBeenLastCalledWith(OFFLINE);
  await retry(true, 2e6);
  expect(refresh).toHaveBeenCalledTimes(1);
});

test('PageStateView shows custom content alone, and its usual view when there is none', () => {
  const view = render(
    <PageStateView isCustomContent>
      <Text>还没有商品</Text>
    </PageStateView>,
  );
  expect(screen.queryByText('点击重新加载')).toBeNull();
  // The flag alone is not enough: without children the usual view with its button comes back.
  view.rerender(<PageStateView isCustomContent />);
  screen.getByText('点击重新加载');
});

test('the button of an empty view takes a double tap once', () => {
  const again = jest.fn();
  render(<EmptyDataView callback={again} />);
  fireEvent.press(screen.getByText('点击重新加载'));
  // Follows at once, with no time passing in between, so it has to be swallowed.
  fireEvent.press(screen.getByText('点击重新加载'));
  expect(again).toHaveBeenCalledTimes(1);
});
