import {act} from '@testing-library/react-native';
import {type App, openApp, type people} from '../../../../test/openApp';
import {PrinterBuyModal} from './PrinterBuyModal';

const member = (app: App) => app.world.members.find(({member_id}) => member_id === '10001')!;
const paid = (app: App) => app.world.printer_purchases.filter(({order_sn}) => Number(order_sn) > 1000);

/** The printer is sold out: nothing on its page opens the sheet yet. */
async function openSheet(as: keyof typeof people = 'receiver') {
  const app = await openApp({as, route: 'PrinterBuyPage'});
  await act(async () => app.screen.UNSAFE_getByType(PrinterBuyModal).instance._show());
  await app.sees('购买云打印机');
  return app;
}

test('colour, number, coupon and receiver make one order, which the balance pays once', async () => {
  const app = await openSheet();
  const before = member(app).balance;
  await app.tap('曜石黑限量版');
  await app.tap('增加购买数量');
  await app.tap('增加购买数量');
  await app.tap('￥100');
  // Two printers cost less than the coupon asks for.
  await app.tap('减少购买数量');
  await app.seesNot('￥100');
  await app.tap('￥40');
  await app.tap('收货信息');
  await app.type('收货人', '程小雨');
  await app.tap('确定');
  await app.sees(/^程小雨/);
  await app.tap('确定');
  await app.sees('已优惠40.00元');
  await app.tap('余额支付');
  // Its answer gets lost.
  app.platform.weather.mode = 'swallowing';
  await app.tap('支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.at('PrinterBuyHistoryPage');
  await app.sees('立即绑定');
  expect(paid(app)).toMatchObject([{name: '程小雨', color_id: '3', number: 2, amount: 87980, card_id: '971'}]);
  expect(before - member(app).balance).toBe(87980);
});

test('a payment app that gives no answer leaves one order, to be paid once', async () => {
  const app = await openSheet('releaser');
  await app.tap('确定');
  app.host.outcomes.payment = 'cancelled';
  await app.tap('支付');
  await app.sees('支付失败');
  // Back to the sheet with the goods, and on to a new order.
  await app.tap('关闭');
  await app.wait(1);
  await app.sees('购买云打印机');
  await app.tap('确定');
  app.host.outcomes.payment = 'paid';
  await app.tap('支付');
  await app.wait(2);
  // Whoever buys the first one is welcomed.
  await app.at('WebViewPage');
  expect(paid(app)).toHaveLength(1);
  expect(app.platform.loginRecord('10002').is_bind_printer).toEqual('2');
});

test('without a shop somebody has to be named', async () => {
  const app = await openSheet('buyer');
  await app.tap('确定');
  await app.sees('请填写收货人信息');
});
