/*
 * Checks the invitation text by itself and then both sharing pages inside the opened app. The
 * native share and message calls are replaced by spies, so the tests read what would have been
 * sent.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';
import {NativeApi} from '../../../host/NativeApi';
import {inviteFacts, inviteText} from './inviteText';

const shop = {
  store_name: '春风花坊',
  shorturl: 'https://a.example/s/1',
  area_info: '浙江省\t杭州市\t西湖区',
  store_qq: '10001',
  store_address: '青石巷12号',
};
const member = {member_name: '春风', member_mobile: '13800000001'};
const all = inviteFacts.map(({id}) => id);
const praise = '我是春风花坊，多年从事鲜花配送服务，诚信第一，100%品质保障，欢迎通过“Zinquo”给我下单啊。';

// A row holds its title, the ticked ids, the shop and the expected lines. Without '0' the text
// begins with the member's name instead of the shop's praise. In the last row '1' and '4' are
// ticked, but their values are empty, so both lines drop out.
test.each([
  [
    'everything',
    all,
    shop,
    [
      praise,
      '我的主页是：https://a.example/s/1。',
      '配送范围：浙江省 杭州市\t西湖区。',
      '电话：13800000001',
      'QQ：10001',
      '地址：浙江省 杭州市\t西湖区青石巷12号。',
    ],
  ],
  ['nothing', [], shop, ['我是春风']],
  [
    'what a shop lacks is left out',
    ['0', '1', '3', '4'],
    {...shop, shorturl: '', store_qq: ''},
    [praise, '电话：13800000001'],
  ],
])('the invitation tells %s', (_, ticked, own, lines) => {
  expect(inviteText(ticked, own, member)).toBe(lines.join('\n'));
});

test('a shop chooses what it tells, copies and shares it', async () => {
  const share = jest.spyOn(NativeApi, 'shareLinkWithUrl').mockImplementation(() => {});
  const app = await openApp({as: 'receiver', route: 'InvitePlaceOrderPage'});
  // All facts start ticked, so the tap on 全选 clears them. The tap on 电话 then adds '3' alone, which
  // leaves the short beginning and the phone number.
  await app.sees(/^我是苔与云雀花店/);
  await app.tap('全选');
  await app.tap('电话');
  await app.tap('复制文案');
  expect(await Clipboard.getString()).toBe('我是苔与云雀\n电话：13800000001');
  await app.tap('分享');
  await app.tap('微信');
  expect(share.mock.calls[0]?.slice(0, 5)).toEqual([
    'https://m.zinquo.example/s/701',
    expect.any(String),
    '1',
    '邀约下单',
    '我是苔与云雀\n电话：13800000001',
  ]);
  share.mockRestore();

  // The page opened offline must still show the shop's text, which was loaded before.
  app.platform.weather.mode = 'offline';
  await app.open('InvitePlaceOrderPage');
  await app.sees(/^我是苔与云雀花店/);
  app.platform.weather.mode = 'fine';
  // This member has no shop, so sharing leads to the question and on to the page for opening one.
  await act(async () => app.host.logIn('10007'));
  await app.open('InvitePlaceOrderPage');
  await app.tap('分享');
  await app.tap('去完善');
  await app.at('OpenShopPage');
});

test('friends get the link to the app', async () => {
  const [link, sms] = (['shareLinkWithUrl', 'callSMS'] as const).map(name =>
    jest.spyOn(NativeApi, name).mockImplementation(() => {}),
  );
  const app = await openApp({route: 'ShareAppPage'});
  for (const channel of ['微信', '朋友圈', '新浪微博', '短信']) await app.tap(channel);
  // Three codes for four taps: the text message goes through the other spy.
  expect(link!.mock.calls.map(([, , code]) => code)).toEqual(['1', '2', '5']);
  const [[phone, text]] = sms!.mock.calls as [[string, string]];
  expect([phone, text]).toEqual([
    '',
    `我在用Zinquo客户端，可以随时随地接单下单，建议您也试试哦！${link!.mock.calls[0]![0]}`,
  ]);
  jest.restoreAllMocks();
});
