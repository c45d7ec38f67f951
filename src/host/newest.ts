import AsyncStorage from '@react-native-async-storage/async-storage';
import {readJson, textsIn} from '../util';

/** The names of a kind's records, the newest last; `writes` is the timer that stores them. */
interface Kind {
  names: string[];
  writes?: ReturnType<typeof setTimeout>;
}
const kinds = new Map<string, Promise<Kind>>();

/** Records are of one kind when their names differ in nothing but numbers: the order, the member, the day, the place. */
const kindOf = (name: string) => name.replace(/\d[\d.]*/g, '#');

async function read(kind: string): Promise<Kind> {
  const [text, all] = await Promise.all([AsyncStorage.getItem(kind), AsyncStorage.getAllKeys()]);
  const listed = new Set(textsIn(readJson<string[]>(text)));
  // What stands in no list was kept before there was one, or in another window: it counts as the oldest.
  const others = all.filter(name => name !== kind && !listed.has(name) && kindOf(name) === kind);
  return {names: [...others, ...listed]};
}

/**
 * Removes the oldest records of the kind that `name` has just been added to. All that the app keeps has 6 MB on an Android
 * phone; once these are full nothing more is stored.
 */
export async function dropOldest(name: string, most: number): Promise<void> {
  const key = kindOf(name);
  if (key === name) return;
  if (!kinds.has(key)) kinds.set(key, read(key));
  const kind = (await kinds.get(key)) as Kind;
  kind.names = [...kind.names.filter(other => other !== name), name];
  const old = kind.names.splice(0, Math.max(0, kind.names.length - most));
  if (old.length) await AsyncStorage.multiRemove(old);
  // Many may come at once, as rows are drawn.
  kind.writes ??= setTimeout(() => {
    kind.writes = undefined;
    AsyncStorage.setItem(key, JSON.stringify(kind.names)).catch(() => {});
  }, 1000);
}
