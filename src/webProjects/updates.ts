import {IS_USE_RELEASE} from '../globals';
import {HostDocuments} from '../host/documents';
import {LocalStorage, recall} from '../host/LocalStorage';
import {NativeApi} from '../host/NativeApi';
import {WaitToDo} from '../host/toast';
import {unpack} from './download';
import {loadHtml} from './loadHtml';
import {keepRecord, loadProjectList, localHtmlNames, projectNames, projects, versionOf} from './projects';

/** The app version whose built-in copies were unpacked last. */
export const EventName_WebBase_Local_AppVersion = 'EventName_WebBase_Local_AppVersion';
/** When a limited action ran last, in milliseconds. */
export const EventName_NkStore_Update_Version_Date = 'EventName_NkStore_Update_Version_Date';

async function unpackBuiltIn(name: string) {
  try {
    const archive = await HostDocuments.builtIn(`${name}.zip`);
    if (archive === null) return console.log('No web project built in', name);
    await unpack(archive, `${name}_1`);
  } catch (error) {
    console.log('A built-in web project was not unpacked', name, error);
  }
}

/** Unpacks the web projects that the app brings along, once for each version of the app. Resolves when it has begun. */
export async function loadLocalHtml(): Promise<void> {
  const [unpacked, running] = await Promise.all([
    recall(EventName_WebBase_Local_AppVersion),
    new Promise<string>(resolve => NativeApi.getVersionName(resolve)),
  ]);
  if (unpacked === running) return;
  for (const name of localHtmlNames) void unpackBuiltIn(name);
  await LocalStorage.keep(EventName_WebBase_Local_AppVersion, running);
}

/** Runs an action unless any limited action ran less than `ms` ago. */
export const createTimeLimitedAction =
  (ms = 300000) =>
  async (action: () => unknown): Promise<void> => {
    const last = Number(await recall(EventName_NkStore_Update_Version_Date));
    const now = Date.now();
    if (last && now - last < ms) return console.log('还没到时间，操作过于频繁，请稍后再试');
    void action();
    await LocalStorage.keep(EventName_NkStore_Update_Version_Date, now);
  };

async function update(showTips: boolean) {
  if (!(await loadProjectList())) return;
  for (const name of projectNames)
    if (await keepRecord(name)) await loadHtml({...(await versionOf(name)), isDownAndUnzip: true});
  if (!IS_USE_RELEASE) return;
  for (const name of projectNames) {
    if (!(await keepRecord(name, true)) || !showTips) continue;
    if (await loadHtml({...(await versionOf(name)), isDownAndUnzip: true})) WaitToDo(projects[name].loaded);
  }
}

/** Asks which web projects are the newest and fetches them, at most once in `intervalMs` from wherever it is called. */
export const getNKVersionInfo = (intervalMs?: number, showTips = false): Promise<void> =>
  createTimeLimitedAction(intervalMs)(() => update(showTips).catch(error => console.log('getNKVersionInfo', error)));
