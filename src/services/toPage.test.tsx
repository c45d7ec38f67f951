/*
 * Runs jumps through toPage in a started app and checks where they end: by route for screens, by
 * the last web view's address for web pages. The tables follow the order in which toPage decides:
 * a link to a screen first, then codes that ignore a web link, web projects, and codes that count
 * only without a link. Cases with web projects start the app themselves, since the project copies
 * must arrive before the jump.
 */
import {projects} from '../../standin/web/projects';
import {openApp} from '../../test/openApp';
import {webViews} from '../../test/webView';
import {ZQTabBarIndex} from '../globals';
import type {JumpData} from '../model/jump';
import {topRoute} from '../navigation';
import {toPage} from './toPage';

/**
 * The last path part, 3, is no screen name, so inAppRoute passes this address over and the code or
 * the web view decides.
 */
const RULE = 'https://m.zinquo.example/rule/3';

/**
 * toPage logs errors and resolves even when nothing opened, so callers must check the route
 * themselves.
 */
async function follow(jump: JumpData, tabs = false) {
  const app = await openApp({as: 'receiver', tabs});
  await toPage(jump);
  await app.settle(700);
  return app;
}
/** The page on show; of a web project without its version. */
const web = () => webViews.at(-1)?.url.replace(/^file:.*documents\/(\w+)_\d+/, '$1');

// Each jump has a link too: these codes open their screen whatever the link says.
test.each<[string, string, object?]>([
  ['3001', 'HonestPlan'],
  ['3006', 'FastPushMainPage'],
  ['3013', 'FastPushMainPage'],
  ['3007', 'PopularizeGuidePage'],
  ['3008', 'RankMainPage'],
  ['3009', 'NoviceGuideHomePage'],
  ['4003', 'InvitePlaceOrderPage'],
  ['4005', 'AddFeedbackPage'],
  ['4006', 'CommonQuestion'],
  ['4007', 'TabBarPage'],
  ['4008', 'PlaceOrderPage'],
  ['4009', 'FindShopPage'],
  ['4013', 'TIMMessageListPage'],
  ['4014', 'TabBarPage'],
  ['4022', 'TabBarPage'],
  ['6003', 'NewDynamicPage'],
  ['9000', 'MorePage'],
])('code %s opens %s', async (ikey, route) => {
  const app = await follow({ikey, url: RULE}, route === 'TabBarPage');
  expect(app.route).toBe(route);
  // 4022 does nothing, so the tab stays at 0.
  expect(ZQTabBarIndex.current).toBe({4007: 1, 4014: 4}[ikey] ?? 0);
});

// Codes 6001 and 0 are in neither table: with a link they open it, without one the app stays on
// its tabs.
test.each<[string, string]>([
  ['10', 'ZurIvPage'],
  ['3003', 'ShortVideoSignIntroPage'],
  ['3004', 'DirectSaleApplyPage'],
  ['4001', 'PrinterBuyPage'],
  ['6001', 'TabBarPage'],
  ['0', 'TabBarPage'],
])('code %s opens its link, and %s without one', async (ikey, route) => {
  // The link stands in `adv_pic_url`, which counts only because `url` is missing.
  await follow({ikey, adv_pic_url: RULE});
  expect(web()).toBe(RULE);
  const app = await follow({ikey});
  expect(app.route).toBe(route);
});

test.each<[string, JumpData, string]>([
  ['the micro-store', {ikey: 3005}, 'nkstore/index.html'],
  ['the mall', {ikey: '6002'}, 'hcsc/index.html#/pages/home/index'],
  ['the contract of the selected shops', {ikey: 3002}, 'https://m.zinquo.example/h5/contract/quality.html'],
  ['a helper sale', {ikey: 7000, id: '5'}, 'hcsc/index.html#/pagesHelpSold/hall/index?id=5'],
  [
    'a project of an order advert',
    {fileName: 'hcsc', version: String(projects.hcsc), downloadUrl: `${RULE}.zip`, goPath: 'x'},
    'hcsc/index.html#/x',
  ],
  [
    'an order advert whose project is still on its way',
    {fileName: 'advert', version: '1', downloadUrl: `${RULE}.zip`, adv_pic_url: RULE},
    RULE,
  ],
])('%s opens on the web', async (_, jump, address) => {
  const app = await openApp({as: 'receiver'});
  // The first copies arrive.
  await app.settle(4000);
  await toPage(jump);
  await app.settle(1500);
  expect(web()).toBe(address);
});

// In the nested link, "act=100" is split off before "url=", so "b=2" stays with the inner address
// and reaches FindShopPage. The name "constructor" is inherited by every plain object, so a
// careless lookup would take it for a route.
test.each<[string, string, object]>([
  ['https://m.zinquo.example/app/FastPushMainPage?advType=home_menu', 'FastPushMainPage', {advType: 'home_menu'}],
  ['zinquo://m.zinquo.example/app/ShopDetailPage?store_id=2&a=%E8%8A%B1', 'ShopDetailPage', {store_id: '2', a: '花'}],
  ['OrderSearchPage?keyword=%', 'OrderSearchPage', {}],
  ['zinquo://?act=4009', 'FindShopPage', {}],
  ['zinquoapp://base?act=100&url=zinquo://m.zinquo.example/app/FindShopPage?a=1&b=2', 'FindShopPage', {a: '1', b: '2'}],
  // No link opens these two screens.
  ['https://m.zinquo.example/app/DevelopSettingPage', 'TabBarPage', {}],
  ['zinquo://ThirdBindAccountPage?data={"openid":"stranger"}', 'TabBarPage', {}],
  ['zinquo://constructor', 'TabBarPage', {}],
  // A foreign page may be called what it likes.
  [
    'https://evil.example/OrderSearchPage?keyword=1',
    'WebViewPage',
    {url: 'https://evil.example/OrderSearchPage?keyword=1'},
  ],
])('%s opens %s', async (url, route, params) => {
  // A query that cannot be read is reported, and left out.
  const warned = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const app = await follow({url});
  expect(app.route).toBe(route);
  // A screen opened without params has none to compare, hence the empty object; only the listed
  // keys must match.
  expect(topRoute()?.params ?? {}).toMatchObject(params);
  warned.mockRestore();
});

test('a link names a web project, never the archive that the phone unpacks for it', async () => {
  const archive = encodeURIComponent(`${RULE}.zip`);
  const app = await openApp({as: 'receiver'});
  await app.settle(4000);
  // Version and archive are dropped from the query, so the jump goes on by `fileName` and `goPath`
  // alone.
  await toPage({url: `zinquo://?fileName=hcsc&version=99&downloadUrl=${archive}&goPath=pages/cart/index`});
  await app.settle(1500);
  expect(web()).toBe('hcsc/index.html#/pages/cart/index');
  await toPage({url: `WebViewPage?fileName=hcsc&version=99&downloadUrl=${archive}`});
  expect(Object.keys(topRoute()!.params!)).toEqual(['fileName']);
});

test('other schemes go to the phone, scripts and links to screens of a later version nowhere', async () => {
  const app = await follow({url: 'weixin://dl/x'});
  const dead = ['javascript:alert(1)', ' java\nscript:alert(1)', 'data:text/html,x', 'file:///etc/hosts'];
  // Code 6001 opens no screen, so the link alone decides. The blank and the line break inside the
  // second script link are removed before its scheme is checked.
  for (const url of [...dead, 'zinquo://PageOfALaterVersion']) await toPage({url, ikey: 6001});
  await app.settle(100);
  expect([app.route, app.host.openedLinks]).toEqual(['TabBarPage', ['weixin://dl/x']]);
});

test('a mini program opens by its link', async () => {
  // Code 8899 takes `orgId` and `path` from the link's query and never opens the address itself.
  const app = await follow({ikey: 8899, url: 'https://m.zinquo.example/x?orgId=gh_1&path=pages%2Fa'});
  await app.sees(/已打开小程序/);
});

test('a push message that starts the app waits for the main tabs, and its way back leads there', async () => {
  const app = await openApp({as: 'receiver', start: {}});
  app.host.opens({url: 'zinquo://ReceiveOrderDetailPage?order_id=721'});
  await app.settle(500);
  // followPhone holds the jump while the launch page is among the routes, and tries again whenever
  // the navigation state changes.
  expect(app.route).toBe('AppLaunchPage');
  await app.press('同意');
  await app.at('ReceiveOrderDetailPage');
  await app.wait(1);
  await app.press('返回');
  await app.at('TabBarPage');
});
