import {act, fireEvent} from '@testing-library/react-native';
import {findOrder, take} from '../../../../standin/platform/orders/flow';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {printerCodes} from '../../../../standin/platform/printers/purchases';
import {type App, openApp} from '../../../../test/openApp';
import {healthOf} from './health';

const member = (app: App, id = '10001') => app.world.members.find(({member_id}) => member_id === id)!;
/**
 * Looks for the bound printer at each call, so it must be called again after a change of binding.
 */
const printer = (app: App) => app.world.printers.find(({is_bound, member_id}) => is_bound && member_id === '10001')!;

// The faults are the places of the marks counted from 1. The number 0 is falsy and falls back to
// 1, which is fine, while the string '0' is truthy, becomes 0 and counts as a fault. An empty
// string falls back to 1 as well.
test.each([
  [{internet: 2, paper: 2}, '打印机网络状态异常', [1, 2, 4]],
  [{internet: '1', paper: '2'}, '打印机纸张状态异常', [2, 4]],
  [{internet: 0}, '打印机状态一切正常', []],
  [{internet: '0', paper: ''}, '打印机网络状态异常', [1, 4]],
])('a printer with %o is told of as %s', (info, text, faults) => {
  const health = healthOf(info);
  expect([health.text, health.marks.flatMap((isFault, at) => (isFault ? [at + 1] : []))]).toEqual([text, faults]);
});

test('a bought printer is scanned, tried and set; once it is unbound, orders ask for another one', async () => {
  const app = await openApp({as: 'secondShop', route: 'PrinterBuyPage'});
  await app.tap('我的打印机');
  await app.sees('快件已签收');
  app.host.outcomes.code = printerCodes('10010').own;
  await app.tap('立即绑定');
  await app.wait(1);
  app.host.outcomes.album = ['https://static.zinquo.example/pictures/code.png'];
  await app.tap('相册选择');
  await app.sees('绑定成功');
  await app.tap('打印测试');
  await app.sees('打印成功');
  await app.tap('返回设置页');
  await app.sees('打印机状态一切正常');
  await app.turn('客户敏感信息隐私保护', true);
  await app.tap('返回');
  await app.at('PrinterBuyHistoryPage');
  // The history page was open underneath all along; its button is gone because the settings button
  // sent `EventName_BindSucceed`.
  await app.seesNot('立即绑定');

  await app.open('PrinterBuyPage');
  await app.tap('我的打印机');
  await app.tap('解除绑定');
  await app.tap('考虑一下');
  // Backing out of the question must leave the binding untouched on the platform.
  expect(app.platform.loginRecord('10010').is_bind_printer).toEqual('1');
  await app.tap('解除绑定');
  await app.tap('确定');
  await app.sees('解绑成功');
  await app.at('PrinterBuyPage');
  await app.tap('我的打印机');
  // Another printer takes the first one's place; names stay hidden.
  const first = app.world.printer_purchases.find(({member_id}) => member_id === '10010')!;
  app.world.printer_purchases.push({...first, order_sn: '990'});
  app.host.outcomes.code = printerCodes('10010').own;
  await app.tap('立即绑定');
  await app.wait(1);
  await app.tap('相册选择');
  await app.sees('绑定成功');
  // `hides` was switched on for the first printer only, so the new one must have taken it over.
  expect(app.world.printers.at(-1)).toMatchObject({order_sn: '990', is_bound: true, hides: true});
});

test('a taken order prints by itself; without paper prints fail until there is a new roll, and all figures agree', async () => {
  const app = await openApp({as: 'receiver'});
  // Compares the figures on the settings page with the history: the total must be on a tab, and as
  // many rows must begin with the failure label as the figure says.
  const sees = async (total: number, failed: number, state: string) => {
    await app.open('PrinterSetPage');
    await app.sees(state);
    app.screen.getByLabelText(`总打印量${total}`);
    app.screen.getByLabelText(`失败量${failed}`);
    await app.tap('查看详情');
    await app.sees(String(total));
    expect(app.screen.queryAllByText(/^失败/)).toHaveLength(failed);
  };
  // From here on prints fail; each order taken adds one to both the total and the failures.
  printer(app).paper = 1;
  take(findOrder(seeded.open)!, member(app));
  await sees(11, 1, '打印机纸张状态异常');
  take(findOrder(seeded.alsoOpen)!, member(app));
  await sees(12, 2, '打印机纸张状态异常');

  await app.wait(1);
  // The newest stands first.
  await act(async () => void fireEvent.press(app.screen.getAllByText('重新打印')[0]!));
  await app.tap('重新打印');
  await app.tap('换好打印纸，重新打印');
  await app.sees('打印成功');
  await app.wait(1);
  expect(app.screen.getAllByText(/^失败/)).toHaveLength(1);
  // Three presses ask for a print, so the total goes from 12 to 15, while the failures drop from 2
  // to 1.
  await sees(15, 1, '打印机状态一切正常');
  await app.open('OrderListMainPage', {page: 2});
  await app.sees('再次打印');
});

test('a switch that is refused stays as it was, and two quick taps send one change', async () => {
  const app = await openApp({as: 'receiver', route: 'PrinterSetPage'});
  const isOn = () => app.isOn('新订单自动语音播报');
  await app.sees('打印机状态一切正常');
  app.platform.weather.mode = 'failing';
  await app.turn('新订单自动语音播报', false);
  expect([isOn(), printer(app).speaks]).toEqual([true, true]);
  // The delay keeps the first change under way while the second tap comes. Had the second been
  // sent, the switch would end up on.
  app.platform.weather = {mode: 'fine', delay: 300};
  await app.turn('新订单自动语音播报', false);
  await app.turn('新订单自动语音播报', true);
  await app.wait(1);
  expect([isOn(), printer(app).speaks]).toEqual([false, false]);
});
