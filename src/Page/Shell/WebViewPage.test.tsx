/*
 * Drives the web page screen inside the whole app and plays the web page's side: it sends messages
 * and moves to addresses, then reads from `ran` which statements the app has run in the page. Most
 * cases start with `openPage`; those that need a visitor, the tabs or an empty address open the
 * app themselves. What the phone will answer is set on `app.host` before the message that asks for
 * it. Many checks read the last statement, so the app must settle first.
 */
import {act} from '@testing-library/react-native';
import {done} from '../../../standin/platform/answers';
import {handlers} from '../../../standin/platform/subjects';
import {openApp} from '../../../test/openApp';
import {webViews} from '../../../test/webView';
import {NativeApi} from '../../host/NativeApi';
import type {WebPageParams} from '../../model/webPage';
import {GoBack, PushToPage, topRoute} from '../../navigation';
import {isIOS} from '../../style/sizes';

const RULE = 'https://m.zinquo.example/rule/3';
/**
 * Begins with the same text as the host of `RULE` but goes on, so comparing only the beginning
 * would take it for the platform's own.
 */
const FOREIGN = 'https://m.zinquo.example.evil.example/rule/3';

/**
 * Opens the page as a logged-in member and takes the newest web view, which exists only once the
 * app has settled. `says` and `go` settle again after acting, and `go` returns whether the web
 * view accepted the address. `ran` is a function because the list grows: each call reads it
 * afresh.
 */
async function openPage(params: WebPageParams, as: 'receiver' | 'buyer' = 'receiver') {
  const app = await openApp({as, route: 'WebViewPage', params});
  await app.settle(100);
  const web = webViews.at(-1)!;
  const says = async (message: object) => {
    await act(async () => web.says(message));
    await app.settle(50);
  };
  const go = async (url: string) => {
    let went = false;
    await act(async () => {
      went = web.go(url);
    });
    await app.settle(700);
    return went;
  };
  return {app, web, says, go, ran: () => web.ran.map(({statement}) => statement)};
}

test('a page of the platform learns who is logged in, and the messaging login once', async () => {
  const {app, ran, go} = await openPage({url: RULE});
  expect(ran()[0]).toMatch(/^userpuller\('hc-10001-0','hy-10001-0','zq-10001-0','','web-\w+'\);$/);
  await go('https://m.zinquo.example/rule/4');
  // One `userpuller` for each of the two loads, but the messaging login only for the first.
  expect(ran().filter(statement => statement.startsWith('userpuller('))).toHaveLength(2);
  expect(ran().filter(statement => statement.startsWith('window.nkImLogin('))).toHaveLength(1);
  expect(ran().some(statement => statement.startsWith('window.getUserInfo('))).toBe(false);
  await act(async () => app.host.logOut());
  await app.settle(50);
  expect(webViews).toHaveLength(0);
});

test.each([
  ['another host that begins like ours', FOREIGN],
  ['a name before the host', 'https://m.zinquo.example@evil.example/'],
  ['an unpacked advert', 'file:///data/zinquo/documents/spring_1/index.html'],
])('%s learns nothing and may ask for nothing', async (_, url) => {
  const {app, ran, says, go} = await openPage({url: RULE});
  await go(url);
  // Counted after the move, so the statements that `RULE` rightly received do not matter.
  const before = ran().length;
  // The permission is granted beforehand, so that silence cannot come from a refusal by the phone.
  app.host.outcomes.permission = {4: true};
  for (const type of ['getLocation', 'takePhoto', 'selectPhotos', 'selectVideo', 'recharge', 'pay', 'changeUserType'])
    await says({type, url: 'https://api.zinquo.example/pay', userType: 'BUYER'});
  expect(ran()).toHaveLength(before);
  expect(app.route).toBe('WebViewPage');
  expect(app.host.surfaces.get().sheets).toHaveLength(0);
});

test('without an address there is still a way back', async () => {
  // `openPage` does not fit here: with an empty address no web view is drawn that it could pick
  // up.
  const app = await openApp({as: 'receiver', route: 'WebViewPage', params: {url: '', title: '规则'}});
  await app.sees('加载失败，请稍后重试');
  // There is nothing that could be loaded again.
  await app.seesNot('点击重新加载');
  await app.press('返回');
  await app.at('TabBarPage');
});

test('an answer of the phone never reaches the page that came meanwhile', async () => {
  const {app, web, go} = await openPage({url: RULE});
  app.host.outcomes.permission = {4: true};
  app.host.outcomes.location = {latitude: '30.28', longitude: '120.12'};
  // Question and move happen in one `act`, so the page has already changed when the location
  // arrives.
  await act(async () => {
    web.says({type: 'getLocation'});
    web.go(FOREIGN);
  });
  await app.settle(2000);
  // `at` is the address that a statement ran on, which separates the two pages in one list.
  expect(web.ran.filter(({at}) => at === FOREIGN)).toEqual([]);
  await go(RULE);
  // The same question from the platform's page is answered, which shows that the silence before
  // came from the address and not from the prepared outcomes.
  await act(async () => web.says({type: 'getLocation'}));
  await app.settle(2000);
  expect(web.ran.at(-1)?.statement).toBe("window.getUserLocationV2('30.28','120.12');");
});

test('a chosen place goes to the page with every field that it needs', async () => {
  const {app, says, ran} = await openPage({url: RULE});
  await says({type: 'selectAddress', isDisableModal: 1, address: {name: '西湖'}});
  // The opened screen's params hold the callback, so the case can choose a place without using the
  // screen.
  const {keywords, isNeedBack, callback} = topRoute()!.params as {callback: (place: object) => void} & Record<
    string,
    unknown
  >;
  // `isDisableModal: 1` arrives as `isNeedBack: false`; that is why the place screen is still in
  // front at the end.
  expect({keywords, isNeedBack}).toEqual({keywords: '西湖', isNeedBack: false});
  // Only two fields are given, and the name holds a quote and a closing script tag. The statement
  // must not contain that tag literally, yet parsing must give the same name back, with the other
  // fields filled by defaults.
  callback({name: `l'île</script>`, city: '杭州市'});
  const answer = /^window\.getAddressInfoV2\((.*)\);$/.exec(ran().at(-1)!)![1]!;
  expect(answer).not.toContain('</script>');
  expect(JSON.parse(answer)).toMatchObject({
    name: `l'île</script>`,
    city: '杭州市',
    area_id: '',
    longitude: '0',
    latitude: '0',
  });
  expect(app.route).toBe('LocationAddressNewPage');
});

test('chosen photos and videos go to the page with their content', async () => {
  const {app, says, ran} = await openPage({url: RULE});
  // Eight base64 characters, one of them padding, hold 8 / 4 * 3 - 1 = 5 bytes, which is the
  // `size` expected below.
  const url = 'data:image/png;base64,aGVsbG8=';
  const choose = async (type: string) => {
    await says({type});
    await app.at('SelectPhotoPage');
    // Hands the item over through the callback while the album is still on top, then goes back, so
    // the second choice starts from the web page again.
    await act(async () => (topRoute()!.params!.callback as (kind: string, items: object[]) => void)('', [{url}]));
    await act(async () => GoBack());
    await app.settle(700);
  };
  await choose('selectPhotos');
  const [photo] = JSON.parse(/^window\.selectImageResult\((.*)\);$/.exec(ran().at(-1)!)![1]!);
  // There the album gives no file; the app makes one.
  const realPath = isIOS() ? expect.stringMatching(/^file:/) : url;
  expect(photo).toMatchObject({realPath, base64Data: url, blobData: {size: 5, lastModified: expect.any(Number)}});
  await choose('selectVideo');
  expect(ran().at(-1)).toMatch(/^window\.getPhoto\(\{"url":/);
});

test('a recharge goes through the payment app and tells the page; what cannot be paid says why', async () => {
  const {app, says, ran} = await openPage({url: RULE});
  app.host.outcomes.payment = 'paid';
  // Looks the member up on each call, so the value before and after the payment can be compared.
  const balance = () => app.world.members.find(({member_id}) => member_id === '10001')!.balance;
  const before = balance();
  await says({type: 'recharge', amount: '10', token: 'x'});
  // The balance counts hundredths of the amount: 10 adds 10 * 100 = 1000.
  expect([ran().at(-1), balance() - before]).toEqual(['window.getPayResult({"ok":true});', 1000]);
  await says({type: 'recharge', amount: '0'});
  await app.sees('请输入充值金额');
  await says({type: 'pay', url: ''});
  await app.sees('请求地址无效');
});

test('the payment app is given text, also where a page pays by a record', async () => {
  // The address in the message below ends in this handler's name, so the request gets this record
  // as its answer.
  jest.spyOn(handlers as Required<typeof handlers>, 'flower.buy.apprecharge').mockReturnValue(done({prepay_id: 'wx1'}));
  const opened = jest.spyOn(NativeApi, 'wxpay').mockImplementation(() => {});
  const {says} = await openPage({url: RULE});
  await says({type: 'pay', url: 'https://academy.zinquo.example/flower.buy.apprecharge', paytype: 2});
  // Comparing the whole list also proves that the payment app was opened just once, with the
  // record turned into JSON text.
  expect(opened.mock.calls.map(([given]) => given)).toEqual(['{"prepay_id":"wx1"}']);
  jest.restoreAllMocks();
});

test('a visitor is nobody to the page, until the login comes', async () => {
  const app = await openApp({route: 'WebViewPage', params: {url: RULE}});
  await app.settle(100);
  // After the login the page is loaded anew, hidden at first.
  const page = webViews.at(-1)!;
  const ran = () => page.ran.map(({statement}) => statement);
  // The exact list shows that a visitor causes no messaging login.
  expect(ran()).toEqual(['userpuller(null,null);']);
  await act(async () => page.says({type: 'login'}));
  await app.tap(/苔与云雀/);
  await app.settle(200);
  // Cuts each statement at its first bracket, since only the names and their order count here.
  const names = ran().map(statement => statement.replace(/\(.*/, ''));
  expect(names.slice(1)).toEqual(['userpuller', 'window.nkImLogin', 'window.getUserInfo']);
});

// Each row gives a description, the address, whether the web view may load it, and the screen in
// front afterwards. `false` with `WebViewPage` means that the address was refused and nothing else
// opened.
test.each<[string, string, boolean, string]>([
  ['the deposit rules', 'https://x.example/index.php?act=index&op=honest', false, 'HonestPlan'],
  ['the top list', 'http://m.zinquo.example/wap/index.php?c=spec&a=semadd', false, 'PopularizeGuidePage'],
  ['a recharge', 'https://m.zinquo.example/wap/index.php?c=ucenter&a=recharge_add', false, 'FinancialChargePage'],
  ['an app link', 'zinquoapp://base?act=4008', false, 'PlaceOrderPage'],
  ['a screen of the app', 'zinquo://FindShopPage', false, 'FindShopPage'],
  ['a link that only calls the app', 'https://zinquoapp//base?act=4009', false, 'FindShopPage'],
  ['an old article', 'https://m.zinquo.example/wap/article-1727.html', false, 'WebViewPage'],
  ['a script', 'javascript:alert(1)', false, 'WebViewPage'],
  ['a file', 'file:///data/zinquo/documents/../downloads/nkstore_1/index.html', false, 'WebViewPage'],
  ['a page of the sister brand', 'https://m.sister.example/shop', true, 'WebViewPage'],
  ['the front page of the sister brand', 'https://m.sister.example/index', false, 'TabBarPage'],
])('a page that leads to %s', async (_, url, loads, route) => {
  const {app, go} = await openPage({url: RULE});
  expect(await go(url)).toBe(loads);
  expect(app.route).toBe(route);
});

test('another app gets its own links, payment before all', async () => {
  const {app, go} = await openPage({url: RULE});
  // The link carries one of the app's own links inside it. It must still go out whole, and not
  // open a screen here.
  expect(await go('alipays://pay?back=zinquoapp://base?act=4020')).toBe(false);
  expect(await go('weixin://dl')).toBe(false);
  expect(app.host.openedLinks).toEqual(['alipays://pay?back=zinquoapp://base?act=4020', 'weixin://dl']);
});

test('back goes through the page first; closing tells the opener once', async () => {
  const callback = jest.fn();
  // The address itself asks for the title bar.
  const url = `${RULE}?statusType=2#/top`;
  // `type: '1'` would show only the coloured strip; `statusType=2` in the address wins over it and
  // brings the bar whose back button is pressed below.
  const {app, web, go, says} = await openPage({url, callback, type: '1', title: '规则'});
  await go('https://m.zinquo.example/rule/4');
  await app.press('返回');
  expect([web.url, app.route]).toEqual([url, 'WebViewPage']);
  // The page is at its first address again, so this step back closes the screen, and the callback
  // runs as it goes.
  await says({type: 'goBack'});
  await app.at('TabBarPage');
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a page that does not load comes with the connection; a live room shows its title bar', async () => {
  // Type 3 has no title bar of its own, so the bar seen at the end can come only from the live
  // room.
  const {app, go, web} = await openPage({url: `${RULE}?statusType=3`});
  app.host.setOnline(false);
  await go('https://m.zinquo.example/rule/5');
  // Still offline, so the retry fails again and the message returns; only the connection coming
  // back clears it, without another tap.
  await app.press('点击重新加载');
  await app.sees('加载失败，请稍后重试');
  await act(async () => app.host.setOnline(true));
  await app.seesNot('加载失败，请稍后重试');
  await go('https://live.example/room/8');
  await app.sees('直播间');
  await act(async () => web.goBack());
});

test.each(['WebViewPage', 'FlowerWebView'] as const)(
  'the way back on %s, also by a swipe, leads through the page first',
  async route => {
    const app = await openApp({as: 'receiver', tabs: true});
    // On an iPhone the swipe would close the screen, so it has to be left to the web view while
    // the page has a step back.
    const back = () => (isIOS() ? app.swipeBack() : app.press('返回'));
    const url = `${RULE}?statusType=2`;
    // Pushed on top of the tabs, so there is a screen below for the second step back.
    await act(async () => PushToPage(route, {url}));
    await app.at(route);
    await app.settle(100);
    const web = webViews.at(-1)!;
    await act(async () => void web.go('https://m.zinquo.example/rule/4'));
    await back();
    expect([web.url, app.route]).toEqual([url, route]);
    // A second tap at once would be the same tap.
    await app.settle(700);
    await back();
    await app.at('TabBarPage');
  },
);

test('a page that the phone has ended for its memory comes back', async () => {
  const {app, web} = await openPage({url: RULE});
  const {onContentProcessDidTerminate, onRenderProcessGone} = web.props;
  // Emptied so that a statement found afterwards must come from the load that follows the end of
  // the process.
  web.ran = [];
  await act(async () => (isIOS() ? onContentProcessDidTerminate : onRenderProcessGone)!({} as never));
  await app.settle(100);
  // Exactly one view may show the address afterwards, and its first statement must again say who
  // is logged in.
  const now = webViews.filter(({url}) => url === RULE);
  expect(now.map(({ran}) => ran[0]?.statement)).toEqual([expect.stringMatching(/^userpuller/)]);
});

test('a buyer sees the customer pages instead of the tabs, and may change the role there', async () => {
  const app = await openApp({as: 'buyer', tabs: true});
  await app.settle(1000);
  const web = webViews.find(({url}) => /nkstore_customer.*#\/pages\/home\/index$/.test(url))!;
  await app.seesNot('发布');
  // The button needs this message as well as a buyer and an address of the customer pages.
  await act(async () => web.says({type: 'showRoleHover'}));
  await app.press('切换身份');
  await app.at('ChangeUserTypePage');
});
