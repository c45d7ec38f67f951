/*
 * Decides what a scanned text leads to. follow walks an ordered list of tests and runs the action
 * of the first that fits: printers, web login, coupons, orders and payment codes come first, then
 * the platform's own pages, then bare coupon numbers, and whatever is left is put to the server.
 * Order is therefore part of the logic, and a broad test placed earlier would swallow the narrower
 * ones behind it. Actions get the scanner so that they can replace or close it.
 */
import {ask} from '../../../api/ask';
import type Page from '../../../Component/Page';
import {AppLoginInfo, memberId} from '../../../globals';
import {Event_ToMainPage, emit} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {hc_web_url, short_video_scheme, zq_web_url} from '../../../host/settings';
import {
  HC_CENTER_PAGE_TYPE_COUPONS,
  HC_CENTER_PAGE_TYPE_GOODS,
  HC_CENTER_PAGE_TYPE_STORE,
} from '../../../host/storageKeys';
import {toast, WaitToDo} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {GoToRoot} from '../../../navigation';
import {saveImageUrl} from '../../../services/media';
import {
  mall_staging_host,
  mall_test_host,
  official_account_picture,
  platform_domain,
  Scan_Pc_Pay_Code,
  short_video_share_hosts,
} from '../../../services/settings';
import {openOutside, toPage} from '../../../services/toPage';
import {getUrlQuery, isNUMBER, isOn, type Row, readJson} from '../../../util';
import {findCoupon} from '../coupons/findCoupon';

/** The scanner's screen: it closes itself, or lets another take its place, and only while it is on top. */
type Scanner = Pick<Page, 'close' | 'closeTo' | 'gone' | 'write'>;
/**
 * The test must be quick and without side effects, as it may run for texts that another rule ends
 * up taking. What the action returns is not used for the choice.
 */
type Rule = [fits: (text: string) => boolean, act: (text: string, scanner: Scanner) => unknown];

/** Says why nothing came of a code, and goes back. */
function giveUp(scanner: Scanner, message: string) {
  WaitToDo(message);
  scanner.close();
}
/**
 * Builds a test that fits when every part occurs somewhere in the text, in any order.
 */
const has =
  (...parts: string[]) =>
  (text: string) =>
    parts.every(part => text.includes(part));
/** The host of a link. Only this counts: the query of a foreign link may name any host. */
const hostOf = (text: string) => /^(?:https?:\/\/)?([^/?#:]+)/i.exec(text.trim())?.[1]?.toLowerCase() ?? '';

const originOf = (text: string) => /^https?:\/\/[^/?#:]+/i.exec(text.trim())?.[0].toLowerCase() ?? '';
/** What opens the mall itself. Written with another scheme, or none, an address stands for the page that it names. */
const mallAddresses = [`https://${mall_staging_host}`, `https://${hostOf(hc_web_url)}`, `http://${mall_test_host}`];

/** Whether the shop has a printer: without one the server refuses to give its settings. */
async function hasPrinter(): Promise<boolean | undefined> {
  // A silent answer settles nothing, so the result is undefined rather than false.
  const {ok, silent} = await ask('printer/get_setting_info', {member_id: memberId()});
  return silent ? undefined : ok;
}
async function bindPrinter(text: string, scanner: Scanner) {
  // A damaged text falls back to {}, so empty values are sent and the refusal comes from the
  // server. Codes carry their signature as msign or as qrKey; both travel as m_sign.
  const {machineCode = '', msign, qrKey} = readJson<Record<string, string>>(text, {});
  await scanner.write({
    path: 'printer_binding',
    params: {member_id: memberId(), machine_code: machineCode, m_sign: msign || qrKey || ''},
    cover: true,
    says: '绑定成功',
    fails: '绑定失败',
    // When another printer was bound before, this check would prove nothing.
    made: isOn(AppLoginInfo?.is_bind_printer) ? undefined : hasPrinter,
    done() {
      NativeApi.updateLocalData();
      scanner.closeTo('PrinterBindResultPage');
    },
  });
  // After a success the result page has already taken the scanner's place, and close acts only on
  // a scanner that is on top. After a failure this is what leads back.
  scanner.close();
}

function openOrder(text: string, scanner: Scanner) {
  // Only the first piece with '=' counts. In '?x&order_id=721' the bare x is skipped and order 721
  // opens; in '?from=1&order_id=721' the first pair is from, so the order is reported as
  // incomplete.
  const query = text.slice(text.indexOf('?') + 1);
  const first = text.includes('?') && query.split('&').find(piece => piece.includes('='));
  if (!first) return;
  const [name, value] = first.split('=');
  if (name === 'order_id' && value) scanner.closeTo('ReceiveOrderDetailPage', {order_id: value});
  else toast('订单信息不完整');
}

const toMall = (scanner: Scanner, data?: Row) => scanner.closeTo('HcTabBarPage', data && {data});
/** Pages of the platform's own sites. */
const ownPages: Rule[] = [
  [
    has(short_video_scheme),
    (text, scanner) => {
      // The scanner goes first, so that it is not what the user finds on coming back from the
      // other app.
      scanner.close();
      void openOutside(text);
    },
  ],
  [
    has('/store/index'),
    (text, scanner) =>
      toMall(scanner, {type: HC_CENTER_PAGE_TYPE_STORE, supplier_id: getUrlQuery(text).supplier_id ?? ''}),
  ],
  [
    has('/goods/index'),
    (text, scanner) => {
      const {goods_id = '', group_purchase_id = ''} = getUrlQuery(text);
      toMall(scanner, {type: HC_CENTER_PAGE_TYPE_GOODS, goods_id, group_purchase_id});
    },
  ],
  [has('/help/coupons/index'), (_, scanner) => toMall(scanner, {type: HC_CENTER_PAGE_TYPE_COUPONS})],
  [text => mallAddresses.includes(originOf(text)), (_, scanner) => toMall(scanner)],
  [has('zq_week_push/order.html'), (_, scanner) => scanner.closeTo('WeeklyPage', {week_month: '1'})],
  [
    text => [hostOf(hc_web_url), mall_test_host].includes(hostOf(text)),
    url => {
      // The root comes first, then the event tells the main page which tab to show and which
      // address to load there.
      GoToRoot();
      emit(Event_ToMainPage, {index: 3, url});
    },
  ],
  [
    text => text.replace(/^https?:\/\//, '') === official_account_picture,
    () => {
      const tell = (outcome: string) => () => toast(`保存 Zinquo微信公众号图片 ${outcome}`);
      void saveImageUrl(`https://${official_account_picture}`, tell('成功'), tell('失败'));
    },
  ],
  [
    text => /https?:\/\//.test(text),
    (url, scanner) => scanner.closeTo('WebViewPage', {url, type: WebViewType.Type_ShowStatusBar}),
  ],
];
/** The platform says what any other code stands for. */
async function askMeaning(qr_code: string, scanner: Scanner) {
  const {ok, data, msg, result} = await ask('index_qr_code_decrypt', {qr_code});
  // The user may have left while the server was answering; nothing may then open or close on top
  // of the screen they are on now.
  if (scanner.gone) return;
  if (!ok) return giveUp(scanner, msg || '暂不支持的操作');
  const {act, url = '', type, store_id = '', randnumber = ''} = data ?? {};
  if (act) {
    scanner.close();
    // The answer's other fields are spread first, so that act and url win over fields of the same
    // name.
    return toPage({...result, ikey: act, url});
  }
  // Compared as text, so that 2 and '2' lead to the same screen.
  if (String(type) === '2') return scanner.closeTo('ShopDetailPage', {store_id});
  if (String(type) === '4') return scanner.closeTo('AuthWebLoginPage', {randnumber});
  if (String(type) === '6') return scanner.closeTo('AuthGuidePage');
  // Reached when the server accepts the code but names no act and no type known here. Only a text
  // that contains 'zinquo' or 'http' is then opened as an address.
  if (!/zinquo|http/.test(qr_code)) return giveUp(scanner, '暂不支持的操作');
  scanner.close();
  return toPage({ikey: '6001', url: qr_code});
}

/**
 * A coupon that is found replaces the scanner with its result; a refusal shows its message and
 * goes back. Scanned links and bare numbers share this path.
 */
const findCouponBy = (query: Row, scanner: Scanner) =>
  findCoupon(query).then(({ok, data, msg}) =>
    ok ? scanner.closeTo('WriteCodeResultPage', {data: data ?? {}}) : giveUp(scanner, msg),
  );

/** What a scanned text leads to. The first rule that fits decides. */
const rules: Rule[] = [
  [text => has('machineCode')(text) && (has('msign')(text) || has('qrKey')(text)), bindPrinter],
  [
    has('login_vali', 'type', 'qr_code'),
    (text, scanner) => {
      const {qr_code} = readJson<{qr_code?: string}>(text, {});
      if (qr_code) scanner.closeTo('NormalPage', {qr_code, type: '1'});
      else giveUp(scanner, '暂不支持的操作');
    },
  ],
  [
    text => short_video_share_hosts.split(',').some(host => text.includes(host)),
    (url, scanner) => findCouponBy({url}, scanner),
  ],
  [has(`${hostOf(zq_web_url)}/zinquo_wap/worder/detail`), openOrder],
  [
    has(Scan_Pc_Pay_Code),
    (text, scanner) => {
      // What remains without the marker is the code: 'zinquo_pc_pay8812' gives '8812'.
      const code = text.replace(Scan_Pc_Pay_Code, '');
      if (code) scanner.closeTo('PcPayToolPage', {code});
    },
  ],
  [has(platform_domain), (text, scanner) => ownPages.find(([fits]) => fits(text))?.[1](text, scanner)],
  [
    text => [10, 13].includes(text.length) && isNUMBER(text),
    (code, scanner) => findCouponBy({code, type: 'mttg'}, scanner),
  ],
  [() => true, askMeaning],
];
/**
 * The last rule fits every text, so find has a result for any input and the assertion holds. Keep
 * that rule last, since nothing behind it would be reached.
 */
export const follow = (text: string, scanner: Scanner): unknown =>
  rules.find(([fits]) => fits(text))![1](text, scanner);
