/*
 * Opens the app on a page as a given member, with movements and withdrawals that a test sets
 * before the start or changes while the app runs, and checks the texts on the screen.
 * `manyMovements` supplies rows with the oldest first, and their titles carry their age in days,
 * so a test can tell which row it sees. After an event a test waits for the app to settle or for a
 * text to appear before it goes on.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import type {Movement, Withdrawal} from '../../../../standin/platform/money/records';
import {openApp, settle} from '../../../../test/openApp';

const DAY = 86400;
/** Movements of the receiving shop, one every day back from now. */
const manyMovements = (count: number): Movement[] =>
  Array.from({length: count}, (_, at) => ({
    lg_id: String(at),
    member_id: '10001',
    kind: at % 2 ? '5' : '6',
    title: at % 2 ? `收入${count - at}` : `支出${count - at}`,
    desc: '',
    amount: at % 2 ? 200 : -100,
    balance: 0,
    time: Math.floor(Date.now() / 1000) - (count - at) * DAY,
    order_id: '',
  })) as Movement[];

test('three years of movements: pages go on with their month, and only what is near is drawn', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'DealDetailPage',
    tabs: false,
    world: world => {
      world.movements = manyMovements(1100);
    },
  });
  // Of 1100 rows the last has the index 1099: it is odd and one day old, hence 收入1, the newest.
  await app.sees('收入1');
  const list = screen.getByText('收入1');
  for (let page = 2; page <= 55; page++) {
    await act(async () => void fireEvent(list, 'endReached'));
    await settle();
  }
  // Far fewer than the 1100 movements there are, so rows away from the visible part must not be
  // drawn.
  expect(screen.getAllByText(/^(收入|支出)\d+$/).length).toBeLessThan(120);
  // A month whose heading came twice, for instance because a page began in the middle of it, would
  // make the set smaller than the list.
  const months = screen.getAllByText(/年\d\d月$/).map(({props}) => props.children);
  expect(new Set(months).size).toBe(months.length);
});

test('fines that are alike in every field all show', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'DealDetailPage',
    tabs: false,
    world: world => {
      // One object stands in the list three times, so a row key made from the fields alone would
      // be the same for all three.
      const fine = {...manyMovements(1)[0]!, title: '违规扣款'};
      world.movements = [fine, fine, fine];
    },
  });
  await app.sees('违规扣款');
  expect(screen.getAllByText('违规扣款')).toHaveLength(3);
});

test('pulling down shows the first movement of a new month', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'DealDetailPage',
    tabs: false,
    world: world => {
      // Keeps the rows that are 90 to 61 days old; 支出62 is the second newest. The movement pushed
      // later is one day old, and 60 days always lead into another month, so the refresh has to
      // add a month as well as a row.
      world.movements = manyMovements(90).slice(0, 30);
    },
  });
  await app.sees('支出62');
  app.world.movements.push({...manyMovements(1)[0]!, title: '今天的收入'});
  await act(async () => void fireEvent(screen.getByText('支出62'), 'refresh'));
  await settle();
  await app.sees('今天的收入');
});

test('whoever changes the kind quickly sees rows of the last one only', async () => {
  const app = await openApp({as: 'receiver', route: 'DealDetailPage', params: {type: '10'}, tabs: false});
  await app.sees('缴纳保证金');
  // With slow answers the second kind is tapped while the first may still be on its way. The long
  // wait below gives a late answer time to arrive and do harm.
  app.platform.weather.delay = 1000;
  const tap = (kind: string) => act(async () => void fireEvent.press(screen.getByText(kind)));
  await tap('收款');
  await app.seesNot('缴纳保证金');
  await tap('接单任务红包');
  await settle(3000);
  await app.sees('补贴单红包');
  await app.sees('累计领取红包：¥ 9.80');
  await app.seesNot('收款码收款');
});

test('an order is found by its number, and the kind is kept with other words', async () => {
  const app = await openApp({as: 'receiver', route: 'DealSearchPage', tabs: false});
  const {order_sn} = app.world.orders.find(({order_id}) => order_id === '754')!;
  const search = async (words: string) => {
    await app.type('请输入订单号', words);
    await act(async () => void fireEvent(screen.getByPlaceholderText('请输入订单号'), 'submitEditing'));
    await settle();
  };
  await search(order_sn);
  await app.sees('+243.04元');
  expect(screen.getAllByText('订单收入')).toHaveLength(2);
  // The order found is an income, so the same number finds nothing among the expenses. The empty
  // search after it drops the number but not the kind: the expense shows and the income stays
  // away.
  await app.press('订单支出');
  await app.sees('暂无数据');
  await search('');
  await app.sees('-178.00元');
  await app.seesNot('+243.04元');
});

// State 7 has no code of its own and must read as failed. The last column is true only for a
// running withdrawal to a bank; the second row is running too, but goes to Alipay.
test.each([
  ['0', '中国银行', '提现至银行卡中', '转账中', true],
  ['1', '支付宝', '提现至支付宝中', '转账中', false],
  ['3', '中国银行', '提现至银行卡成功', '已转账', false],
  ['2', '支付宝', '提现至支付宝失败', '转账失败', false],
  ['7', '中国银行', '提现至银行卡失败', '转账失败', false],
])('a withdrawal in state %s to %s reads %s', async (state, bank_name, title, step, isDelayed) => {
  const app = await openApp({
    as: 'receiver',
    route: 'WithdrawRecordPage',
    tabs: false,
    world: world => {
      // The page opens on the present month, so the withdrawal is dated now; with an older date it
      // could fall outside the list.
      const last = {...world.withdrawals[0]!, time: Math.floor(Date.now() / 1000)};
      world.withdrawals = [{...last, state: state as Withdrawal['state'], bank_name}];
    },
  });
  await app.sees(title);
  await app.sees(step);
  expect(screen.queryAllByText(/三日内到账/).length > 0).toBe(isDelayed);
});

test('a visitor who does not log in at once finds his balance when he does', async () => {
  const app = await openApp({});
  // The first login is declined, which leaves the page with its login button. The second succeeds,
  // and the balance must then appear without the page being opened again.
  app.host.outcomes.login = 'declined';
  await app.open('DealDetailPage');
  await app.sees('立即登录');
  app.host.outcomes.login = '10001';
  await app.tap('立即登录');
  await app.sees('¥ 5000.00');
});

test('whoever waits for money sees it arrive', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'WithdrawRecordPage',
    world: ({withdrawals}) => {
      Object.assign(withdrawals[0]!, {state: '1', bank_name: '支付宝', time: Math.floor(Date.now() / 1000)});
    },
  });
  await app.sees('提现至支付宝中');
  // The decision comes before the push, so that whatever the push makes the page load already has
  // the new state.
  app.platform.decide(`withdrawal:${app.world.withdrawals[0]!.id}`, 'pass');
  app.host.receivePush('提现到账', '');
  await app.sees('提现至支付宝成功');
});
