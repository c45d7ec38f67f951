import {ask} from '../api/ask';
import {type AppConfig, AppConfigData, setAppConfigData} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';
import {AppConfig_CacheKey} from '../host/storageKeys';

/** Fetches the configuration anew; undefined when that fails. */
export async function refreshAppConfig(): Promise<AppConfig | undefined> {
  const {ok, data} = await ask<AppConfig>('index_get_splash_img', {}, {forAnybody: true});
  if (!ok || !data) return undefined;
  setAppConfigData(data);
  await LocalStorage.save(AppConfig_CacheKey, data).catch(() => {});
  return data;
}

/** The configuration at hand, else the stored one, else the server's; {} when there is none. Never fails. */
export async function getAppConfigCachePromise(): Promise<AppConfig> {
  if (Object.keys(AppConfigData).length) return AppConfigData;
  const stored = await recall<AppConfig>(AppConfig_CacheKey);
  if (stored) setAppConfigData(stored);
  return stored ?? (await refreshAppConfig()) ?? {};
}
