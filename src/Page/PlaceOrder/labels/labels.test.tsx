/*
 * Plays the label flow through the running app: photographing, reading, paying, correcting and
 * submitting. Three of the tests enter through a shared helper, which returns the app with two
 * extra functions that look at the world at the moment they are called. Money is counted in cents,
 * so the 0.2元 for a label is 20.
 */
import {act} from '@testing-library/react-native';
import {labelPhotos} from '../../../../standin/host/labels';
import {openApp} from '../../../../test/openApp';
import {GoBack} from '../../../navigation';
import {baidu_api_url} from '../../../services/settings';

/** Takes photos of the first labels and has them read. */
async function read(count: number, balance?: number) {
  const app = await openApp({as: 'releaser', route: 'WaybillPhotoCapturePage', params: {type: 'import_order'}});
  const me = app.world.members.find(({member_id}) => member_id === '10002')!;
  if (balance !== undefined) me.balance = balance;
  // Taken after the balance may have been replaced, so that paid() counts only what the reading
  // costs.
  const before = me.balance;
  for (const {url} of labelPhotos().slice(0, count)) {
    // Decides what the next shot shows, so it has to be set before the press.
    app.host.outcomes.camera = url;
    await app.press('拍照');
    await app.wait(1);
  }
  // The list is full by now, so a tenth press must only bring up the message.
  if (count === 9) {
    await app.press('拍照');
    await app.sees('最多拍摄9张');
    await app.wait(1);
  }
  await app.sees(/每张收取0\.2元/);
  await app.press('开始识别');
  await app.at('DeliveryConfirmMoreDataPage');
  // The app becomes the prototype of a new object, which adds the helpers without altering the app
  // itself.
  return Object.assign(Object.create(app) as typeof app, {
    paid: () => before - me.balance,
    masked: () => app.world.orders.filter(({is_no_info, member_id}) => is_no_info && member_id === '10002').length,
  });
}

test('nine labels are read, corrected and sent in one request, and paid for once', async () => {
  const app = await read(9);
  await app.sees(/未能识别这张面单/);
  // The blurred one costs nothing.
  expect(app.paid()).toBe(8 * 20);
  await app.wait(1);
  await app.press('提交');
  await app.sees('请输入地址');
  // The last four: one is fine, the others lack their order, everything, or the number.
  for (let removed = 0; removed < 4; removed++) {
    await app.wait(1);
    await app.press('删除');
  }
  await app.wait(1);
  app.screen.getByDisplayValue('虚拟号 17055556666转7788');
  await app.type('收货地址', '浙江省杭州市上城区中山中路12号');
  await app.press('提交');
  await app.wait(1);
  // Asked a second time, because correcting and submitting must add nothing to the 160 already
  // charged.
  expect([app.masked(), app.paid()]).toEqual([4, 8 * 20]);
  // Where it goes is read from the label too.
  expect(app.world.orders.find(({order_id}) => order_id === '796')).toMatchObject({
    area_info: '上海市 浦东新区',
    receive_address: '银杏路12号1801室',
  });
});

test('a balance that is a cent short reads nothing, and the photos wait for the recharge', async () => {
  // Two labels cost 40, so 39 is one cent short, and the 40 set further down is just enough.
  const app = await read(2, 39);
  await app.sees('您的Zinquo余额不足，暂无法调用识别功能，请先充值，再上传快递面单。');
  await app.wait(1);
  await app.press('前往充值');
  await app.at('FinancialChargePage');
  app.world.members.find(({member_id}) => member_id === '10002')!.balance = 40;
  // This goes back without a press on the screen, so act() lets React finish the updates it
  // causes.
  act(() => GoBack());
  await app.wait(1);
  await app.press('立即识别');
  await app.sees('提交');
});

test('what the first reader has read stays when the second one cannot be asked', async () => {
  const app = await openApp();
  // Has to be in place before read(), which presses 开始识别 and thereby sets off the request.
  app.host.serve(baidu_api_url, () => new Response('{}', {status: 401}));
  const labels = await read(3);
  await labels.sees('智能识别配置获取失败');
  labels.screen.getByDisplayValue('17012345678转1024');
  // A card says 修改 only when it has a number and goods were found for it, so two of the three are
  // complete and the third is still open.
  expect(labels.screen.getAllByText('修改')).toHaveLength(2);
});

test.each([
  ['the same number is sent at once', '6927950000000012345', false],
  ['another number is asked about', '6927950000000012395', true],
  ['no number is asked about', '', true],
])('on the label of one order %s', async (_, orderSn, asks) => {
  const callback = jest.fn();
  const app = await openApp({as: 'releaser'});
  await app.open('DeliveryDataConfirmPage', {
    order: {order_id: '795', order_sn: '6927950000000012345'},
    data: [{orderSn, receive_mobile: '17012345678转1024', receive_address: '浙江省杭州市西湖区文三路88号'}],
    callback,
  });
  await app.press('提交');
  await app.wait(1);
  const order = () => app.world.orders.find(({order_id}) => order_id === '795');
  // Where a question is expected, the order must still be masked while it stands open; with the
  // same number it has been filled in already.
  expect(order()?.is_no_info).toBe(asks);
  if (asks) await app.press('确认提交');
  await app.wait(2);
  // Both ways end alike: the number is stored and the callback is heard exactly once.
  expect([order()?.receive_mobile, callback.mock.calls.length]).toEqual(['17012345678转1024', 1]);
});

// The photographed label brings its bytes and the one from the album does not, so this covers a
// mixed list.
test('a label from the album is read beside one that was photographed', async () => {
  const app = await openApp({as: 'releaser', route: 'WaybillPhotoCapturePage', params: {type: 'import_order'}});
  app.host.outcomes.camera = labelPhotos()[0]!.url;
  await app.press('拍照');
  await app.tap('从相册选择');
  await app.tap(/^选择channel-2/);
  await app.tap('确认选择(1)');
  await app.tap('开始识别');
  await app.at('DeliveryConfirmMoreDataPage');
  await app.sees('提交');
  for (const number of ['17012345678转1024', '17098765432转5566']) app.screen.getByDisplayValue(number);
});
