import {act, fireEvent} from '@testing-library/react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {printerCodes} from '../../../../standin/platform/printers/purchases';
import {type App, openApp} from '../../../../test/openApp';
import {topRoute} from '../../../navigation';

let app: App;
beforeEach(async () => {
  app = await openApp({as: 'receiver'});
});
/** Opens the scanner and holds a code before the camera. */
async function scan(code: string, params = {}) {
  // Lets the previous row's screens come to rest before the scanner is opened again.
  await app.settle(600);
  await app.open('SweepQRCodePage', params);
  // Looked up when the event is fired, once the page is open. The view exists only while the
  // camera is allowed and nothing has been read, so a missing label fails here.
  const camera = () => app.screen.getByLabelText('相机取景');
  await act(async () => void fireEvent(camera(), 'read', {nativeEvent: {data: code}}));
  await app.wait(1.5);
}

/**
 * Params are matched in part, so extra ones do no harm, and a row without them is judged by its
 * route's name. The first order link has a bare x before order_id, which the rule must skip.
 */
const targets: [code: string, route: string, params?: object][] = [
  ['{"login_vali":1,"type":"1","qr_code":"abc"}', 'NormalPage', {qr_code: 'abc', type: '1'}],
  [
    'https://m.zinquo.example/zinquo_wap/worder/detail?x&order_id=721',
    'ReceiveOrderDetailPage',
    {order_id: seeded.taken},
  ],
  ['http://m.zinquo.example/zinquo_wap/worder/detail?order_id=721', 'ReceiveOrderDetailPage', {order_id: seeded.taken}],
  ['zinquo_pc_pay8812', 'PcPayToolPage', {code: '8812'}],
  ['https://m.zinquo.example/rule/1', 'WebViewPage', {url: 'https://m.zinquo.example/rule/1'}],
  // A foreign site may name the mall: it opens as a page, not in the mall.
  [
    'https://other.example/?from=shop-test.mall.zinquo.example',
    'WebViewPage',
    {url: 'https://other.example/?from=shop-test.mall.zinquo.example'},
  ],
  ['1024588812', 'WriteCodeResultPage'],
  ['https://v.quickvideo.example/Kx7Lm2', 'WriteCodeResultPage'],
  ['store:20001', 'ShopDetailPage', {store_id: '20001'}],
  ['weblogin:845120', 'AuthWebLoginPage', {randnumber: '845120'}],
  [printerCodes('10001').own!.replace('msign', 'qrKey'), 'PrinterBindResultPage'],
];
test('each kind of code leads to its own screen', async () => {
  for (const [code, name, params = {}] of targets) {
    await scan(code);
    // The code stands on both sides only so that a failure shows which row it came from.
    expect([code, topRoute()]).toMatchObject([code, {name, params}]);
  }
});

test('an address of the mall opens the mall; without its scheme it opens the page that it names', async () => {
  app = await openApp({as: 'receiver', tabs: true});
  // With its scheme the address matches by origin and the path is dropped, so the mall opens at a
  // page without 'spring'. Without the scheme the origin is empty, and the rule that compares
  // hosts passes the address on, path included.
  await scan('https://mall.zinquo.example/spring');
  expect(topRoute()).toMatchObject({name: 'WebViewPage', params: {url: expect.not.stringContaining('spring')}});
  await scan('mall.zinquo.example/spring');
  expect(topRoute()).toMatchObject({name: 'WebViewPage', params: {url: 'https://mall.zinquo.example/spring'}});
});

/**
 * The last row has 11 digits, so it fits neither coupon length and is left for the server to
 * refuse. The printer code that breaks off after msign still contains both words its rule looks
 * for, so it reaches the binding and fails there.
 */
const refusals: [code: string, message: string | RegExp][] = [
  // Coupons: another shop's, a used one, damaged ones.
  ['2048100001', '该团购券不是本店售出，无法核销'],
  ['https://v.quickvideo.example/Ku5Ed8', /^该团购券已于.*核销$/],
  ['1024588899', '券码不存在，请核对后重新输入'],
  ['https://v.quickvideo.example/none', '链接已失效，请让客户重新分享团购券'],
  [printerCodes('10001').other!, '该打印机属于其他账号，无法绑定'],
  ['{"machineCode":"94300000","msign":"1"}', '打印机二维码有误，请重新扫描'],
  ['{"machineCode":"40012345","msign"', '打印机二维码有误，请重新扫描'],
  ['10245888123', '暂不支持的二维码'],
];
test('a code that comes to nothing has its own message, and the scanner closes', async () => {
  for (const [code, message] of refusals) {
    await scan(code);
    await app.sees(message);
    // Each refusal must also leave the scanner, or the next row would start from the wrong screen.
    expect([code, topRoute()?.name]).toEqual([code, 'TabBarPage']);
  }
});

test('an order link that names something else first is incomplete, and one visit reads one code', async () => {
  await scan('https://m.zinquo.example/zinquo_wap/worder/detail?from=1&order_id=721');
  await app.sees('订单信息不完整');
  // The scanner stays open here, but its frame and camera are gone, because the first code has
  // ended the reading.
  await app.seesNot('请对准二维码进行自动识别');
  expect(app.screen.queryByLabelText('相机取景')).toBeNull();
});

test('the label of a parcel goes back to whoever asked for it', async () => {
  const callback = jest.fn();
  // The text goes back exactly as it was read, in a single call.
  await scan('SF1024588812345', {pageType: 'EXPRESS_NUMBER', callback});
  expect(callback.mock.calls).toEqual([['SF1024588812345']]);
  expect(topRoute()?.name).toBe('TabBarPage');
});

test('a typed code is written off for the chosen flowers and makes an order', async () => {
  await app.open('InputCodePage');
  // Five digits are stopped by the form's own check, so the page is still there for the corrected
  // code.
  await app.type('券码', '10245');
  await app.press('查询');
  await app.sees('请输入10位或13位券码');
  await app.type('券码', '1024588812');
  await app.settle(600);
  await app.press('查询');
  await app.wait(1);
  // Pressed three times: without a chosen item, without a phone number, and with both. The first
  // two must be refused, each with its own message.
  const use = async () => {
    await app.settle(600);
    await app.press('确认使用券码');
  };
  await use();
  await app.sees('请咨询客户并选择核销的商品款式');
  await app.press('向日葵6枝花束');
  await use();
  await app.sees('请输入客户联系电话');
  await app.type('请输入联系电话', '13700001188');
  await use();
  await app.settle(600);
  await app.press('确认');
  await app.settle(600);
  await app.press('查看订单');
  await app.wait(1);
  // The newest order is the last in the list, and the page that opens must be showing that one.
  const made = app.world.orders.at(-1)!;
  expect(topRoute()).toMatchObject({name: 'ReceiveOrderDetailPage', params: {order_id: made.order_id}});
  expect(made).toMatchObject({order_state: '70', receive_mobile: '13700001188', order_amount: 12544});
});

test('a short-video coupon shows who keeps what, and is taken back while that is allowed', async () => {
  await scan('https://v.quickvideo.example/Kx7Lm2');
  await app.type('请输入联系电话', '13700001188');
  await app.press('确认使用券码');
  await app.settle(600);
  await app.press('确认');
  await app.settle(600);
  await app.press('返回继续核销');
  await app.wait(1);
  await app.open('WriteCodeMainPage');
  await app.press('查看更多');
  await app.sees('快手平台费(2.5%)');
  await app.settle(600);
  await app.press('撤销核销');
  await app.settle(600);
  await app.press('确认撤销');
  await app.sees('已撤销');
  // Once taken back, the coupon must no longer offer the button, and its order must have changed
  // state as well.
  await app.seesNot('撤销核销');
  expect(app.world.orders.at(-1)!.order_state).toBe('1');
});
