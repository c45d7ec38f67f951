/*
 * Plays the app's handling of web projects against the simulated phone. Archives come in through
 * `documents.download`, are unpacked into folders such as `hcsc_99`, and are then opened by
 * address, so the tests look at the folder list, the requests sent and the address of the latest
 * web view. `downloads.next` is shared state that decides how a download ends and keeps its value
 * until it is set again or the phone forgets its storage. Spies sit on shared objects too, which
 * is why tests restore them.
 */
import {strToU8, zipSync} from 'fflate';
import {documents, downloads} from '../../standin/host/documents';
import {openApp} from '../../test/openApp';
import {webViews} from '../../test/webView';
import {HostDocuments} from '../host/documents';
import {LocalStorage, RawStorage} from '../host/LocalStorage';
import {PushToPage, type RouteName, refreshAppConfig, topRoute} from '../navigation';
import {safeDownload, unpack} from './download';
import {
  getNKVersionInfo,
  getNkCustomerHtml,
  loadHtml,
  NKCustomer_Version_Data,
  PushToHCSC,
  PushToNewZinquo,
  pagescheckOrder_list_index,
} from './index';

/**
 * The bytes are spread as arguments, and engines limit how many a call may take. Archives made
 * here must therefore stay small; the long repeated texts further down compress well enough.
 */
const base64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
/**
 * Entry names go into the archive as given, so a test can also build one whose entries point
 * outside its folder.
 */
const zip = (files: Record<string, string>) =>
  base64(zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)]))));
const opened = () => webViews.at(-1)?.url.replace(/^file:.*documents\//, '');

test('a download that breaks off leaves the built-in copy in use; the next version takes its place', async () => {
  const app = await openApp({as: 'receiver', world: () => void (downloads.next = 'broken')});
  await app.wait(3);
  // The list gives the first path segment of what is stored, so half a file left behind by a
  // broken download would show up as an extra name.
  expect((await documents.list()).sort()).toEqual(['hc_supplier_1', 'hcsc_1', 'nkstore_1', 'nkstore_customer_1']);
  await PushToHCSC({goPath: '/pages/home/index?a=1'});
  await app.settle(100);
  expect(opened()).toBe('hcsc_1/index.html#/pages/home/index?a=1');

  downloads.next = 'whole';
  const newer = {fileName: 'hcsc', version: '99', downloadUrl: 'https://m.zinquo.example/projects/hcsc_99.zip'};
  expect(await loadHtml({...newer, isDownAndUnzip: true})).toBe(true);
  await app.settle(500);
  expect(await documents.list()).toContain('hcsc_99');
  const getWebUrl = jest.fn();
  // The same project without `isDownAndUnzip` now resolves to the unpacked copy, whose address is
  // the simulated documents folder plus name and version.
  await loadHtml({...newer, getWebUrl});
  expect(getWebUrl).toHaveBeenCalledWith('file:///data/zinquo/documents/hcsc_99/index.html');
});

test('the list is asked for once in a while, and at once when it must be', async () => {
  const app = await openApp({as: 'receiver'});
  await app.wait(3);
  const asked = jest.spyOn(app.platform, 'answer');
  // Other requests pass through `answer` as well, so the calls are narrowed down to the path of
  // the version list.
  const times = () => asked.mock.calls.filter(([{path}]) => path === 'zq_index_new_get_nk_topic_info').length;
  // Within the interval of 60000 nothing is sent. After the longer wait the first of two calls
  // sends one request and the second is held back by it, which makes 1; an interval of 0 sends
  // regardless, which makes 2.
  await getNKVersionInfo(60000);
  await app.settle(50);
  expect(times()).toBe(0);
  await app.wait(61);
  await getNKVersionInfo(60000);
  await getNKVersionInfo(60000);
  await app.settle(50);
  expect(times()).toBe(1);
  await getNKVersionInfo(0);
  await app.settle(50);
  expect(times()).toBe(2);
  asked.mockRestore();
});

test('a phone without room asks for the newest list all the same', async () => {
  const app = await openApp({as: 'receiver'});
  // Set before the wait, so that saving already fails when the app gets round to asking for the
  // list.
  const full = jest.spyOn(LocalStorage, 'save').mockRejectedValue(new Error('no room'));
  const asked = jest.spyOn(app.platform, 'answer');
  await app.wait(4);
  expect(asked.mock.calls.map(([{path}]) => path)).toContain('zq_index_new_get_nk_topic_info');
  asked.mockRestore();
  full.mockRestore();
});

test('a large archive arrives whole, though it is unpacked in pieces', async () => {
  await openApp();
  // Each text is its own name 30000 times over: `index.html` alone gives 300000 characters, and
  // the four together 870000.
  const files = Object.fromEntries(
    ['index.html', 'js/a.js', 'js/b.js', 'c.css'].map(name => [name, name.repeat(30000)]),
  );
  await unpack(zip(files), 'large_1');
  // Comparing first and expecting `true` keeps a failure readable; otherwise a mismatch would
  // print hundreds of thousands of characters.
  for (const [name, text] of Object.entries(files))
    expect(atob(await documents.readBase64(`large_1/${name}`)) === text).toBe(true);
});

test('an archive stays in its folder, and a broken one changes nothing', async () => {
  await openApp();
  await unpack(zip({'index.html': 'old'}), 'x_1');
  const before = await documents.list();
  // The ways out are a parent folder, a climb hidden behind a subfolder, an absolute path,
  // backslashes and a drive letter. A valid `index.html` comes first in the archive, so the
  // refusal must come before the old copy is replaced.
  for (const name of ['../x_9/index.html', 'a/../../x_9/y', '/etc/x', '..\\x_9\\y', 'C:/x'])
    await expect(unpack(zip({'index.html': 'new', [name]: 'bad'}), 'x_1')).rejects.toThrow('leads out');
  // 40 characters of base64 are 30 bytes. The directory that a zip file carries at its end is
  // gone, so the entries cannot be read.
  await expect(unpack(zip({'index.html': 'new'}).slice(0, 40), 'x_1')).rejects.toBeTruthy();
  expect(await documents.list()).toEqual(before);
  expect(atob(await documents.readBase64('x_1/index.html'))).toBe('old');
});

test('only a whole file takes its place', async () => {
  await openApp();
  await HostDocuments.writeBase64('bill.pdf', btoa('old'));
  downloads.next = 'broken';
  // The simulated download stores half of the bytes before it throws, so there is a partial file
  // to get rid of.
  await expect(safeDownload('https://m.zinquo.example/rule/1', 'bill.pdf')).rejects.toBeTruthy();
  downloads.next = 'missing';
  // A missing file is no exception: the promise resolves with 404, and the old bill must survive
  // that as well.
  expect((await safeDownload('https://m.zinquo.example/rule/1', 'bill.pdf')).statusCode).toBe(404);
  expect([await documents.readBase64('bill.pdf'), (await documents.list()).filter(name => /part/.test(name))]).toEqual([
    btoa('old'),
    [],
  ]);
});

test('buyers get their pages from the web while the first copy is on its way', async () => {
  const app = await openApp({as: 'receiver'});
  await app.wait(3);
  // With every local copy gone, the pages can come from nowhere but the web.
  for (const name of await documents.list()) await documents.remove(name);
  let arrive = (_: {statusCode: number; bytesWritten: number}) => {};
  const download = jest.spyOn(documents, 'download').mockReturnValueOnce(
    new Promise(resolve => {
      // The executor runs as soon as the promise is made, so `arrive` is the real resolver before
      // the download starts.
      arrive = resolve;
    }),
  );
  await loadHtml({...(await NKCustomer_Version_Data()), isDownAndUnzip: true});
  expect(await getNkCustomerHtml()).toEqual({url: 'https://m.zinquo.example/projects/nkstore_customer/index.html'});
  // Ends the pending download before the spy is restored, so that it does not run on past the
  // test.
  arrive({statusCode: 404, bytesWritten: 0});
  await app.settle(50);
  download.mockRestore();
});

test('a phone without room opens the micro-store all the same', async () => {
  const app = await openApp({as: 'receiver'});
  await app.wait(3);
  // Clearing first means that no earlier record can help out once saving fails.
  await RawStorage.clear();
  const full = jest.spyOn(LocalStorage, 'save').mockRejectedValue(new Error('no room'));
  expect((await getNkCustomerHtml()).url).toContain('nkstore_customer');
  full.mockRestore();
});

test.each([
  ['an archive of a foreign host', {fileName: 'nkstore', version: '9', downloadUrl: 'https://evil.example/x.zip'}],
  ['a name that leads elsewhere', {fileName: '../x', version: '9', downloadUrl: 'https://m.zinquo.example/x.zip'}],
])('%s is neither fetched nor run', async (_, project) => {
  await openApp({as: 'receiver'});
  // The spy comes after the opening, so downloads made while the app starts do not count.
  const fetched = jest.spyOn(documents, 'download');
  await loadHtml({...project, isDirectOpen: true});
  expect(fetched).not.toHaveBeenCalled();
  fetched.mockRestore();
});

test('what the main project would do, screens of the app do', async () => {
  const app = await openApp({as: 'receiver'});
  // The keyword holds a space and Chinese characters, so it is encoded for the address and must
  // reach the screen decoded.
  await PushToNewZinquo({goPath: `${pagescheckOrder_list_index}?tab=1&keyword=${encodeURIComponent('红 玫瑰')}`});
  await app.settle(100);
  expect(topRoute()).toMatchObject({name: 'OrderSearchPage', params: {keyword: '红 玫瑰', kind: '2'}});
});

// The columns are the switch, the route, its parameters and the expected page; an empty page means
// that the app's own screen opens. Values change on the way: `tabIndex` 1 becomes `tabIndex=0` for
// the selling orders, `a&b` is encoded as `a%26b`, and an empty `goods_id` stays in the address.
test.each<[string, string, object, string]>([
  ['0', 'HcOrderManagePage', {index: 2}, 'pagesOrder/list/index?tabIndex=2'],
  ['0', 'HcSSelectGoodsPage', {}, 'merchantSend/mersendtype/index?nowIndex=1'],
  ['1', 'HcOrderRefundDetailPage', {refund_id: '7'}, 'pagesOrder/afterSalesDetails/index?refund_id=7'],
  ['1', 'HcSellOrderManagePage', {tabIndex: 1}, 'pagesSameCity/orderList/index?ways=get&tabIndex=0'],
  ['1', 'HcTabBarPage', {data: {type: '2', supplier_id: 'a&b'}}, 'pagesCentral/store/index?supplier_id=a%26b'],
  [
    '1',
    'HcTabBarPage',
    {data: {type: 'HC_CENTER_PAGE_TYPE_GOODS', goods_id: '', group_purchase_id: '6'}},
    'pagesCentral/goods/index?goods_id=&group_purchase_id=6',
  ],
  ['1', 'HcOrderManagePage', {}, ''],
])('with the mall pages switched off: %s, %s opens its page', async (is_close_hcsc_web, route, params, path) => {
  const app = await openApp({as: 'receiver', world: world => Object.assign(world.configuration, {is_close_hcsc_web})});
  await refreshAppConfig();
  await app.settle(500);
  PushToPage(route as RouteName, params);
  await app.settle(1000);
  // What follows `#/` is the page with its query. Without a web view this falls back to an empty
  // string, which matches the last row.
  expect(webViews.at(-1)?.url.split('#/')[1] ?? '').toBe(path);
  expect(app.route).toBe(path ? 'WebViewPage' : route);
});
