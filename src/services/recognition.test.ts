/*
 * Runs the label flow through the opened app and tries the helpers on small inputs. A flow is
 * started without being awaited, since it stays pending until the picker's callback runs: a wait
 * lets it reach the picker, `pick` answers, and another wait lets the readings arrive. Refusals of
 * the services are served by the host, so that the failing paths run as well.
 */
import {act} from '@testing-library/react-native';
import {host} from '../../standin/host';
import {album} from '../../standin/host/album';
import {json} from '../../standin/host/network';
import {openApp} from '../../test/openApp';
import {setAppConfigData} from '../globals';
import {topRoute} from '../navigation';
import {
  extractJsonFromMarkdown,
  getBaiduOcrToken,
  getDashcopeResultNew,
  getExpressDeliveryNoteData,
  identifyPicture,
  matchOrderSn,
  type WaybillReading,
  waybillReading,
} from './recognition';
import {baidu_api_url, dashscope_api_url} from './settings';

/**
 * The filter keeps the album's order, on which the comparison by index in the first test rests.
 */
const labels = () => album().filter(({name}) => name.startsWith('订单面单'));
/** Chooses photos on the picker that the flow has opened. */
async function pick(photos: unknown[]) {
  // Checking the route first makes a flow that has not opened the picker fail here, and not on a
  // missing callback.
  const {name, params} = topRoute()!;
  expect(name).toBe('SelectPhotoPage');
  await act(async () => (params!.callback as (type: string, photos: unknown[]) => void)('image', photos));
}

test('labels are read in the order of the photos', async () => {
  const app = await openApp({as: 'releaser'});
  const hud: string[] = [];
  // The hint changes with each photo, so its texts are collected as they appear; a repeated
  // notification with the same text is skipped.
  const stop = host.surfaces.subscribe(() => {
    const text = host.surfaces.get().hud;
    if (text && hud.at(-1) !== text) hud.push(text);
  });
  let readings: WaybillReading[] = [];
  void getExpressDeliveryNoteData(list => (readings = list), 3);
  await app.wait(1);
  expect(topRoute()?.params).toMatchObject({limitType: 'Photos', limitCount: 3});
  // The limit of 3 is only handed to the picker: the flow reads as many photos as come back, here
  // more than that.
  await pick(labels());
  await app.wait(1);
  stop();
  const codes = app.world.orders.filter(({is_no_info}) => is_no_info).map(({seller_order}) => seller_order);
  expect(hud).toEqual(codes.map((_, at) => `识别中${at + 1}/${codes.length}`));
  // Some labels can't be read to their end.
  expect(readings.map(({orderSn}, at) => orderSn || codes[at])).toEqual(codes);
  // The comparison above lets an empty `orderSn` pass, so this makes sure that enough numbers were
  // really read.
  expect(readings.filter(({orderSn}) => orderSn).length).toBeGreaterThan(5);
  expect(readings[0]).toMatchObject({
    receive_mobile: '17012345678转1024',
    receive_address: expect.stringMatching(/^浙江省.*402室$/),
  });
  // Masked in its field; the number stands elsewhere on the label.
  expect(readings[2]!.receive_mobile).toMatch(/17055556666转7788/);
});

test('a refused question or an empty choice reads nothing', async () => {
  const app = await openApp({as: 'releaser'});
  const done = jest.fn();
  // One photo makes `count > 1` false, which ends the flow before anything is read.
  void getExpressDeliveryNoteData(done, 1, count => count > 1);
  await app.wait(1);
  await pick(labels().slice(0, 1));
  void getExpressDeliveryNoteData(done);
  await app.wait(1);
  await pick([]);
  // Both ways out return before `done`, so it does not even get an empty list.
  expect(done).not.toHaveBeenCalled();
});

test('an unreadable photo gives an empty reading and is reported', async () => {
  const app = await openApp({as: 'releaser'});
  // The spy passes calls on and only records them, so that the reports can be counted.
  const report = jest.spyOn(require('react-native').NativeModules.APIHelper, 'request');
  let readings: WaybillReading[] = [];
  void getExpressDeliveryNoteData(list => (readings = list), 2);
  await app.wait(1);
  // With the failing photo first, the second reading also shows that the loop goes on after a
  // failure.
  await pick([{url: 'content://gone'}, ...labels().slice(0, 1)]);
  await app.wait(1);
  expect(readings.map(({receive_mobile}) => receive_mobile)).toEqual(['', '17012345678转1024']);
  expect(report.mock.calls.filter(([, path]) => path === 'buyer_new_douyin_md_log')).toHaveLength(1);
});

test('keys of the configuration come first, each for itself', async () => {
  const asked: object[] = [];
  // The first request succeeds with an empty record, which lets the flow go on; later ones are
  // refused with 401.
  host.serve(`${baidu_api_url}/oauth`, ({params}) => {
    asked.push(params);
    return json({}, asked.length > 1 ? 401 : 200);
  });
  const app = await openApp({as: 'releaser'});
  // An empty secret counts as not configured, so the id comes from here and the secret from the
  // settings.
  setAppConfigData({bd_client_id: 'configured', bd_client_secret: ''});
  void getExpressDeliveryNoteData(() => {});
  await app.wait(1);
  expect(asked[0]).toMatchObject({client_id: 'configured', client_secret: 'standinclientsecret'});
  expect(await getBaiduOcrToken('a', 'b')).toEqual({});
  expect(await identifyPicture('https://a.example/1.png')).toBeUndefined();
  await app.sees('识别配置获取失败');
});

const text = (...lines: string[]) => lines.map(words => ({words}));
// A masked number is passed over in favour of a full one. A privacy number brings its whole line
// along, and eleven digits without an extension are not enough.
test.each([
  ['a plain number', [{word: '138****0000'}, {word: '13800000000'}], text('x'), '13800000000'],
  [
    'the line with a privacy number',
    [{word: '170****5678'}],
    text('订单', '电话 17012345678-1234 周'),
    '电话 17012345678-1234 周',
  ],
  ['no number at all', [], text('17012345678'), ''],
])('finds %s', (_, recipient_phone, words_result, phone) => {
  const reading = waybillReading({
    status: true,
    response1: {ok: true, body: {words_result: [{recipient_phone}]}},
    response2: {ok: true, body: {words_result}},
  });
  expect(reading).toMatchObject({receive_mobile: phone, receive_address: ''});
});

// The 13 digits after SF are too few for an unnamed number, which needs 16 to 19. In the second
// case the named number wins although it has only 12. In the last, runs of 11 and 4 digits are
// both too short.
test.each([
  [text('运单 SF1234567890123', '订单编号：6921234567890123456'), '6921234567890123456'],
  [text('订单号 123456789012', '6921234567890123456'), '123456789012'],
  [text('6921234567890123456'), '6921234567890123456'],
  [text('17012345678转1234'), ''],
])('finds the order number in %j', (lines, number) => expect(matchOrderSn(lines)).toBe(number));

test('the model answers with a record in a code block; a refusal is told', async () => {
  // Words around the block are ignored; a missing block and broken JSON both give undefined.
  expect(extractJsonFromMarkdown('好的\n```json\n{"name":"周"}\n```')).toEqual({name: '周'});
  expect([extractJsonFromMarkdown('没有'), extractJsonFromMarkdown('```json\n{坏\n```')]).toEqual([
    undefined,
    undefined,
  ]);
  host.serve(dashscope_api_url, () => json({}, 401));
  expect(await getDashcopeResultNew('key', 'text', 'x')).toEqual({status: false, err: 'HTTP error! status: 401'});
});
