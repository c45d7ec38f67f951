import {ask} from '../api/ask';
import {type AppConfig, AppConfigData, setAppConfigData} from '../globals';
import {HostSecrets} from '../host/HostModules';
import {LocalStorage, recall} from '../host/LocalStorage';
import {AppConfig_CacheKey} from '../host/storageKeys';
import {readJson} from '../util';

/** Stores the configuration: its passwords in the phone's credential store, the rest with the app's other records. */
async function keep({app_dev_pwd, bd_client_secret, ...open}: AppConfig): Promise<void> {
  await LocalStorage.keep(AppConfig_CacheKey, open);
  await HostSecrets.save(AppConfig_CacheKey, JSON.stringify({app_dev_pwd, bd_client_secret}));
}
async function recallKept(): Promise<AppConfig | null> {
  const open = await recall<AppConfig>(AppConfig_CacheKey);
  return open && {...open, ...readJson(await HostSecrets.read(AppConfig_CacheKey).catch(() => null), {})};
}

/** Fetches the configuration anew; undefined when that fails. */
export async function refreshAppConfig(): Promise<AppConfig | undefined> {
  const {ok, data} = await ask('index_get_splash_img', {}, {forAnybody: true});
  if (!ok || !data) return undefined;
  setAppConfigData(data);
  await keep(data).catch(error => console.log('keep configuration', error));
  return data;
}

/** The configuration at hand, else the stored one, else the server's; {} when there is none. Never fails. */
export async function getAppConfigCachePromise(): Promise<AppConfig> {
  if (Object.keys(AppConfigData).length) return AppConfigData;
  const stored = await recallKept();
  if (stored) setAppConfigData(stored);
  return stored ?? (await refreshAppConfig()) ?? {};
}
