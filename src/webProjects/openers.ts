import {ZqUserType} from '../globals';
import {Event_ToMainPage, emit} from '../host/events';
import {main_project_url, quality_store_join_url, quality_store_rule_url, zq_api_url} from '../host/settings';
import {toast} from '../host/toast';
import {type WebPageParams, WebViewType} from '../model/webPage';
import {GoBack, GoToRoot, getRouteIndex, getRoutesLength, PushToPage, ReplaceToPage, withLimit} from '../navigation';
import {linkValue} from '../util';
import {loadHtml} from './loadHtml';
import {nativeWebPage} from './nativeWebPages';
import {getLoadLocalHtmlByName, type ProjectName, recordOf, type WebProjectParams} from './projects';

/** Opens a page of a web project; while its first copy is on its way, the page is shown from the web. */
export async function openWebProject(wanted: WebProjectParams): Promise<void> {
  if ((await loadHtml(wanted)) !== false) return;
  if (wanted.url && (await loadHtml({...wanted, downloadUrl: ''}))) return;
  toast('页面加载中，请稍后再试');
}
export const openProject = async (name: ProjectName, params: WebProjectParams) =>
  openWebProject({...(await recordOf(name)), ...params});

// Each opens `goPath` of its project; `callback` runs when the page's screen has closed.
export const PushToNKStore = async (params: WebProjectParams = {}) =>
  withLimit('my_shop', () => void openProject('nkstore', params));
export const PushToNKCustomer = (params: WebProjectParams = {}) => openProject('nkstore_customer', params);
export const PushToHCSC = (params: WebProjectParams = {}) => openProject('hcsc', params);
export const PushToHcSupplier = (params: WebProjectParams = {}) => openProject('hc_supplier', params);
/** Pages of the main project; where the platform does not offer it, the app's own screens do their work. */
export async function PushToNewZinquo(params: WebProjectParams = {}): Promise<void> {
  const {url, downloadUrl} = await recordOf('new_zinquo');
  const screen = url || downloadUrl ? undefined : nativeWebPage(params.goPath ?? '', params);
  if (!screen) return openProject('new_zinquo', {url: url || main_project_url, ...params});
  const [name, own] = screen;
  if (params.isReplacePage) ReplaceToPage(name, own);
  else PushToPage(name, own);
}

/** Address of the micro-store's customer pages: a copy on the phone, else on the web, else ''. */
export async function getNkCustomerHtml(): Promise<{url: string}> {
  const record = await recordOf('nkstore_customer');
  // While the first copy is on its way no address comes.
  let url = record.url ?? '';
  await loadHtml({
    ...record,
    getWebUrl: address => {
      url = address;
    },
  }).catch(error => console.log('getNkCustomerHtml', error));
  return {url};
}

/** Opens a web address. */
export function PushToWebPage(params: WebPageParams): void {
  const isOffered = getLoadLocalHtmlByName('new_zinquo');
  const screen = isOffered ? undefined : nativeWebPage(params.url ?? '', {callback: params.callback});
  if (screen) PushToPage(...screen);
  else PushToPage('WebViewPage', {type: WebViewType.Type_ShowStatusBar, ...params});
}

export const getArticleUrlById = (id: string | number) => `${zq_api_url}/wap/article-${linkValue(id)}.html`;
/** The same with its own way back, for a screen of the app. */
export const articleInApp = (id: string | number) => `${getArticleUrlById(id)}?visitor=app&show_back=1&in_app=1`;
export const toArticle = (id: string | number | null | undefined): void => {
  if (id) PushToWebPage({url: getArticleUrlById(id), type: WebViewType.Type_ShowStatusBar});
};

/** Opens an article in the app; the article's own page draws the back arrow. */
export const openAppArticle = (id: string | number = ''): void =>
  PushToPage('WebViewPage', {
    url: `${getArticleUrlById(id)}?visitor=app&show_back=1&is_app=1`,
    type: WebViewType.Type_ShowStatusBar,
  });

/** The contract of the selected shops; `callback` runs on coming back. */
export const toQualityStoreJoin = (callback?: () => void): void =>
  PushToWebPage({url: quality_store_join_url, isHideShare: true, callback});
export const toQualityStoreRule = (): void =>
  PushToWebPage({url: quality_store_rule_url, title: '甄选花店规则', type: WebViewType.Type_ShowNaviBar});

/** The guide to the paid top list, and the bidding itself. */
export const toNewRankTop = (): void => PushToPage('PopularizeGuidePage');
export const toRankTop = (onBack?: () => void): void => PushToPage('PopularizeBidPage', {callback: onBack});

export const PushToDepositRule = (): void => PushToPage('BzjRulePage');
/** Edits an invoice title, or a new one; `done` runs on every way back. */
export const PushToInvoiceTitle = (record: object | null, done?: () => void): void =>
  PushToPage('InvoiceTitleEditPage', {data: record, callback: done});

const POOL = 'WaitReceiveOrdersTabPage';
/** The pool of orders: a main tab for those who receive orders, a screen for the others. */
export function toReceiveOrder() {
  if (ZqUserType === 'RECEIVE' || ZqUserType === 'OLDER') {
    GoToRoot();
    return emit(Event_ToMainPage, {index: 1});
  }
  const at = getRouteIndex(POOL);
  if (at < 0) PushToPage(POOL, {isChildPage: true});
  else if (at < getRoutesLength() - 1) GoBack(getRoutesLength() - 1 - at);
}
