import AsyncStorage from '@react-native-async-storage/async-storage';
import {dropOldest} from './newest';

/** The phone's key-value storage as it is, for the few texts that are not JSON. */
export {AsyncStorage as RawStorage};

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const LocalStorage = {
  /** Null when the key was never written; fails when the text is not JSON. */
  async get<T = unknown>(key: string): Promise<T | null> {
    const text = await AsyncStorage.getItem(key);
    return text === null ? null : (JSON.parse(text) as T);
  },
  save: (key: string, value: unknown): Promise<void> => AsyncStorage.setItem(key, JSON.stringify(value)),
  /**
   * Saves what the app can do without: when the phone has no room, only the log says so. Of records whose keys differ in
   * their numbers alone, the newest `most` stay.
   */
  keep(key: string, value: unknown, most = 50): Promise<void> {
    const fails = (error: unknown) => console.log('Not kept', key, error);
    const saved = LocalStorage.save(key, value).catch(fails);
    dropOldest(key, most).catch(fails);
    return saved;
  },
  /** Lays the members of `value` over the stored object; a text replaces it. */
  async update(key: string, value: unknown): Promise<void> {
    if (!isObject(value)) return LocalStorage.save(key, value);
    const stored = await LocalStorage.get(key);
    return LocalStorage.save(key, {...(isObject(stored) ? stored : {}), ...value});
  },
  delete: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  saveData: (key: string, value: unknown): Promise<string> =>
    LocalStorage.save(key, value).then(
      () => '保存成功',
      () => '保存失败',
    ),
  loadData: (key: string): Promise<unknown> => LocalStorage.get(key).catch(() => '数据已经删除'),
  delData: (key: string): Promise<string> =>
    LocalStorage.delete(key).then(
      () => '数据已经删除',
      () => '数据删除失败',
    ),
  getAllKeys: (): Promise<readonly string[] | undefined> =>
    AsyncStorage.getAllKeys().catch(error => void console.log('storage', error)),
  multiRemove: (keys: string[] = []): Promise<void> =>
    AsyncStorage.multiRemove(keys).catch(error => void console.log('storage', error)),
};

/** What the phone keeps under a name; null when there is nothing, or nothing that can be read. */
export const recall = <T = unknown>(key: string): Promise<T | null> => LocalStorage.get<T>(key).catch(() => null);
