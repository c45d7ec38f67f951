import {IS_USE_RELEASE} from '../globals';
import {HostDocuments} from '../host/documents';
import {WebViewType} from '../model/webPage';
import {GoToRoot, PushToPage, ReplaceToPage} from '../navigation';
import {fileAddress} from './documentsPath';
import {downAndUnzip, isDownloading} from './download';
import {isPlatformDownload} from './ownPages';
import {localHtmlNames, type WebProjectParams} from './projects';

const checkFileExists = (name: string) => HostDocuments.exists(name).catch(() => false);

/** The newest older version on the phone; 1, the copy built into the app, when there is none. */
async function getHistoryVersion(fileName: string, version: string): Promise<number> {
  const newest = Number(version.replace('online_', '')) || Infinity;
  const names = await HostDocuments.list().catch((): string[] => []);
  const versions = names
    .filter(name => name.startsWith(`${fileName}_`))
    .map(name => name.slice(fileName.length + 1))
    .filter(text => /^\d+$/.test(text) && Number(text) < newest);
  return Math.max(1, ...versions.map(Number));
}

/** Names become folders: nothing else than a name and a number may stand there. */
const isName = (fileName: string, version: string) => /^\w+$/.test(fileName) && /^(online_)?\d*$/.test(version);

function open(address: string, params: WebProjectParams): boolean {
  const {fileName, url = '', isGoToZqRoot, isReplacePage, type = WebViewType.Type_ShowStatusBar} = params;
  if (isGoToZqRoot) GoToRoot();
  const query = url.split('?')[1];
  const carries = !!fileName && !localHtmlNames.includes(fileName) && !address.includes('?') && query !== undefined;
  const page = {...params, url: carries ? `${address}?${query}` : address, type, isHideShare: true};
  if (isReplacePage) ReplaceToPage('WebViewPage', page);
  else PushToPage('WebViewPage', page);
  return true;
}

/**
 * Opens a page of a web project: from the newest copy on the phone, from an older one while the newer is fetched, or
 * from the web. True: it opened, or what was asked for is there or on its way; undefined: the address went to `getWebUrl`.
 */
export async function loadHtml(params: WebProjectParams): Promise<boolean | undefined> {
  const {isDownAndUnzip, getWebUrl, isDirectOpen = false, url = ''} = params;
  const [fileName, version, downloadUrl] = [params.fileName, params.version, params.downloadUrl].map(each =>
    String(each ?? ''),
  ) as [string, string, string];
  const show = (address: string) => {
    if (isDownAndUnzip) return true;
    if (!getWebUrl) return open(address, params);
    getWebUrl(address);
    return undefined;
  };
  const isDownloadable = !!fileName && Number(version) > 0 && !!downloadUrl;
  if (!(isDownloadable || (IS_USE_RELEASE && fileName)) || !isName(fileName, version))
    return url && !isDownAndUnzip ? show(url) : false;

  const newest = `${fileName}_${version}`;
  const download = () => downAndUnzip(downloadUrl, `${newest}.zip`, newest);
  const canDownload = isPlatformDownload(downloadUrl);
  if (await checkFileExists(`${newest}/index.html`)) return show(await fileAddress(`${newest}/index.html`));

  const earlier = `${fileName}_${await getHistoryVersion(fileName, version)}/index.html`;
  if (await checkFileExists(earlier)) {
    if (canDownload && !isDownloading(downloadUrl)) void download();
    return show(await fileAddress(earlier));
  }

  if (!canDownload) return url && !isDownAndUnzip ? show(url) : false;
  if (isDownloading(downloadUrl)) return isDirectOpen;
  const arriving = download();
  if (isDownAndUnzip) return true;
  if (getWebUrl) return show(url);
  if (!isDirectOpen || !(await arriving)) return false;
  return show(await fileAddress(`${newest}/index.html`));
}
