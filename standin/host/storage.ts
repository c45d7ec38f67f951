import {inBrowser} from './settings';

const memory = new Map<string, string>();
interface Store {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}
const inMemory: Store = {
  getItem: (key: string) => memory.get(key) ?? null,
  setItem: (key: string, text: string) => void memory.set(key, text),
  removeItem: (key: string) => void memory.delete(key),
};

/** Shared by all windows of this browser. */
export const phoneStorage: Store = inBrowser ? globalThis.localStorage : inMemory;
/** Kept for one window over reloads, so that two windows can be two shops. */
export const windowStorage: Store = inBrowser ? globalThis.sessionStorage : inMemory;

const resets: (() => void)[] = [];
/** Runs with `forgetAll`, which makes the phone as new. */
export const onForget = (reset: () => void) => void resets.push(reset);
export const forgetAll = () => {
  for (const reset of resets) reset();
};

/** A value that outlives a reload. */
export function kept<T>(name: string, initial: T, storage: Store = phoneStorage) {
  const key = `phone.${name}`;
  const read = (): T => {
    try {
      return JSON.parse(storage.getItem(key) ?? '') as T;
    } catch {
      return initial;
    }
  };
  onForget(() => storage.removeItem(key));
  return {
    get: read,
    set(value: T) {
      try {
        storage.setItem(key, JSON.stringify(value));
      } catch (error) {
        console.warn('The browser has no room left for what the phone keeps', error);
      }
    },
  };
}
