import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp} from '../../../../test/openApp';
import {addListener, EventName_OrderList_Refresh} from '../../../host/events';
import {PushToPage} from '../../../navigation';
import {isIOS} from '../../../style/sizes';

const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};

test('evidence joins the case, tells the lists and the opener; without a picture nothing is sent', async () => {
  // The refresh event and the opener's callback write into the same array, so the last expectation
  // also proves their order: the lists first, then the opener.
  const told: unknown[] = [];
  const listener = addListener(EventName_OrderList_Refresh, event => told.push(event));
  const params = {order_id: '774', type: '2', order_state: '11', callback: () => told.push('opener')};
  const app = await openApp({as: 'receiver', route: 'OrderListUploadEvidencePage', params});
  await app.sees(/6、订单完成时的签收凭证/);
  await tap(app, '确认提交');
  await app.sees('请上传售后凭证');
  await tap(app, '添加图片');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '确认选择(1)');
  await app.wait(1);
  // After a failed submission the page must still hold its picture, shown as 1/3, so that the
  // second press can send it without choosing it again.
  app.platform.weather.mode = 'failing';
  await tap(app, '确认提交');
  await app.sees(/售后凭证（1\/3）/);
  app.platform.weather.mode = 'fine';
  await tap(app, '确认提交');
  await app.wait(2);
  listener.remove();
  const {steps} = app.world.cases.find(({order_id}) => order_id === '774')!;
  expect(steps.at(-1)).toMatchObject({title: '接单方上传凭证', images: ['flowers/rose-red-11'], files: []});
  // Group '7' belongs to type '2'; the type given in the params picks the refund group of the
  // receiving side.
  expect([told, app.route]).toEqual([[{order_id: '774', group: '7'}, 'opener'], 'TabBarPage']);
});

test('the placing side is told briefly, and recordings wait for the platform', async () => {
  // Neither type nor order_state is given, so the page falls back to the placing side, with the
  // short hint and no file picker.
  const app = await openApp({
    as: 'releaser',
    route: 'OrderListUploadEvidencePage',
    params: {order_id: seeded.refundAsked},
  });
  await app.sees('请上传鲜花图片、差评记录、投诉凭证、退款凭证等');
  await app.seesNot(/^上传音视频文件/);
  // The state is a number here and a string in the first test; the page must accept both.
  PushToPage('OrderListUploadEvidencePage', {order_id: '774', order_state: 11, isNotSingle: true});
  await app.sees(/^上传音视频文件/);
});

test('a film alone is work that nobody drops unasked', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderListUploadEvidencePage',
    params: {order_id: '774', order_state: 11},
  });
  await tap(app, '添加文件');
  // Android asks for its files.
  if (!isIOS()) await tap(app, '确认');
  for (const step of ['视频文件', '选择delivery.mp4', '确认选择(1)']) await tap(app, step);
  await app.wait(1);
  // Both ways out, the button and the swipe, must ask first. Choosing to go on keeps the page
  // open, which the next round of the loop relies on.
  for (const leave of [() => tap(app, '返回'), app.swipeBack]) {
    await leave();
    await tap(app, '继续填写');
  }
  // With the only file removed nothing is left to lose, so going back leaves at once without a
  // question.
  await tap(app, '删除第1个文件');
  await app.wait(1);
  await tap(app, '返回');
  await app.at('TabBarPage');
});

test('evidence and photos whose answer got lost are there once', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderListUploadEvidencePage',
    params: {order_id: '774', type: '2'},
  });
  const steps = () => app.world.cases.find(({order_id}) => order_id === '774')!.steps.length;
  const photos = () => app.world.orders.find(({order_id}) => order_id === seeded.delivered)!.send_images.length;
  // Counts are taken before anything is sent, since the case and the order may already have
  // entries of their own.
  const before = [steps(), photos()];
  await tap(app, '添加图片');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '确认选择(1)');
  await app.wait(1);
  // The answer is lost although the evidence arrives. Exactly one more step and a closed page show
  // that the submission was recognised as done and not repeated.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认提交');
  await app.wait(2);
  expect([app.route, steps() - before[0]!]).toEqual(['TabBarPage', 1]);

  // The platform answers normally again while the next page opens and the photo is added, so that
  // only the final upload loses its answer.
  app.platform.weather.mode = 'fine';
  app.host.outcomes.camera = `${app.platform.pictureBase}flowers/lily-white-5.png`;
  await app.open('OrderStorePhotoPage', {order_id: seeded.delivered, type: '1'});
  await tap(app, '添加左面图片');
  await tap(app, '拍照上传');
  await app.wait(1);
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认上传');
  await app.wait(2);
  expect([app.route, photos() - before[1]!]).toEqual(['TabBarPage', 1]);
});

test('a note that the other side writes meanwhile joins those on show', async () => {
  const order_id = seeded.taken;
  const app = await openApp({as: 'receiver', route: 'ReceiveOrderRemarkPage', params: {order_id, isReceive: '1'}});
  // A failed read would show this heading too, with a retry link, so its absence also rules out
  // that case.
  await app.seesNot('跟进记录');
  const {token} = app.platform.loginRecord('10002');
  const params = {order_id, content: '请提前半小时送到', is_show_receive: '1'};
  // The note goes straight to the platform under another login, so the open page learns of it only
  // through the read that follows the push.
  app.platform.answer({kind: '0', path: 'order_order_follow_add', params, token});
  app.host.receivePush('订单有新的跟进', '');
  await app.sees('请提前半小时送到');
});
