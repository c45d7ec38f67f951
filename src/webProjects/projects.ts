import {ask} from '../api/ask';
import {IS_USE_RELEASE} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';
import {IM_WEB_HOST, saas_unread_count} from '../host/settings';
import type {WebPageParams} from '../model/webPage';

/** One entry of the platform's list of web projects. */
export interface WebProjectRecord {
  fileName?: string;
  /** A whole number; "online_7" in release mode. */
  version?: string;
  /** The archive of that version. */
  downloadUrl?: string;
  /** The project's page on the web. */
  url?: string;
}
export interface WebProjectParams extends WebPageParams, WebProjectRecord {
  /** '1': only for members. */
  isMustLogin?: string | number;
  /** Go back to the first screen before the page opens. */
  isGoToZqRoot?: boolean;
  /** Take the place of the screen on top. */
  isReplacePage?: boolean;
  /** Only see to the newest copy; open nothing. */
  isDownAndUnzip?: boolean;
  /** Takes the page's address; nothing opens. */
  getWebUrl?: (url: string) => void;
  /** Without a copy on the phone wait for the download. */
  isDirectOpen?: boolean;
}

interface Project {
  /** Where the phone keeps the project's record. */
  key: string;
  onlineKey: string;
  /** What a tester reads once the online variant is there. */
  loaded: string;
}
/** The web projects, in the order in which they are brought up to date. */
export const projects = {
  nkstore: {
    key: 'EventName_NK_Local_Info_Data',
    onlineKey: 'EventName_NK_Online_Local_Info_Data',
    loaded: 'Nookery下载成功,请刷新页面',
  },
  new_zinquo: {
    key: 'EventName_New_Zinquo_Local_Info_Data',
    onlineKey: 'EventName_New_Zinquo_Onine_Local_Info_Data',
    loaded: 'Zinquo下载成功,请刷新页面',
  },
  nkstore_customer: {
    key: 'EventName_NKCustomer_Local_Info_Data',
    onlineKey: 'EventName_NKCustomer_Online_Local_Info_Data',
    loaded: 'Nookery用户端（同城买花）下载成功,请刷新页面',
  },
  hcsc: {
    key: 'EventName_HCSC_Local_Info_Data',
    onlineKey: 'EventName_HCSC_Online_Local_Info_Data',
    loaded: '花材商城用户端下载成功,请刷新页面',
  },
  hc_supplier: {
    key: 'EventName_HcSupplier_Local_Info_Data',
    onlineKey: 'EventName_HcSupplier_Online_Local_Info_Data',
    loaded: '花材批发商下载成功,请刷新页面',
  },
} satisfies Record<string, Project>;
export type ProjectName = keyof typeof projects;
export const projectNames = Object.keys(projects) as ProjectName[];
export const isProject = (name: unknown): name is ProjectName => projectNames.includes(name as ProjectName);
/** The projects of which the app brings a copy along. */
export const localHtmlNames: string[] = ['nkstore', 'nkstore_customer', 'hcsc', 'hc_supplier'];

const isFilled = (record: object | null | undefined): record is object => !!record && Object.keys(record).length > 0;

/** What is known of a project: its record, in release mode that of its online variant. */
export async function LocalHtmlVersionData(wanted: {
  fileName: string;
  disKey: string;
  devKey?: string;
}): Promise<WebProjectRecord> {
  const {fileName, disKey, devKey} = wanted;
  if (!fileName || !disKey) {
    console.log('必要参数：项目名 或 缓存key 不存在！！！');
    return {};
  }
  if (IS_USE_RELEASE && devKey) {
    const online = (await recall<WebProjectRecord>(devKey)) ?? {};
    return {...online, fileName, version: `online_${online.version ?? ''}`};
  }
  const record = await recall<WebProjectRecord>(disKey);
  return isFilled(record) ? record : {fileName};
}
export const versionOf = (name: ProjectName) => {
  const {key, onlineKey} = projects[name];
  return LocalHtmlVersionData({fileName: name, disKey: key, devKey: onlineKey});
};
export const NK_Version_Data = () => versionOf('nkstore');
export const New_Zinquo_Version_Data = () => versionOf('new_zinquo');
export const NKCustomer_Version_Data = () => versionOf('nkstore_customer');
export const HCSC_Version_Data = () => versionOf('hcsc');
export const HcSupplier_Version_Data = () => versionOf('hc_supplier');

/** The micro-store's chat client, a web page that runs without being shown. */
export const NK_IM_Data: WebProjectParams = {fileName: 'zq_nk_im', url: saas_unread_count || IM_WEB_HOST};

/** The same, but at a first start the platform is asked when nothing is known yet. */
export async function recordOf(name: ProjectName): Promise<WebProjectRecord> {
  const record = await versionOf(name);
  if (record.url || record.downloadUrl) return record;
  if (!Local_Html_Config.length) await loadProjectList();
  if (!(await keepRecord(name))) return record;
  const kept = await versionOf(name);
  // A phone without free storage could not keep the record: the platform's entry does as well.
  return kept.url || kept.downloadUrl ? kept : {...kept, ...getLoadLocalHtmlByName(name)};
}

/** The list that the platform sent last. */
export let Local_Html_Config: WebProjectRecord[] = [];
export const getLoadLocalHtmlByName = (name: string) => Local_Html_Config.find(entry => entry?.fileName === name);

/** Asks the platform for its list; false when there is none. */
export async function loadProjectList(): Promise<boolean> {
  const {ok, data} = await ask('zq_index_new_get_nk_topic_info', {isAll: 1}, {forAnybody: true});
  if (!ok || !Array.isArray(data?.list_data)) return false;
  Local_Html_Config = data.list_data;
  return true;
}
/** Keeps the platform's entry of a project, or of its online variant; false when it lists none. */
export async function keepRecord(name: ProjectName, online = false): Promise<boolean> {
  const entry = getLoadLocalHtmlByName(online ? `${name}_online` : name);
  if (!isFilled(entry)) return false;
  await LocalStorage.keep(online ? projects[name].onlineKey : projects[name].key, entry);
  return true;
}
