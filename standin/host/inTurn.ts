import {platform} from '../platform';
import {inBrowser} from './settings';

/** Key in the browser's storage whose value changes with every change of the world, so that the other windows notice. */
export const CHANGED = 'platform.changed';
const STORE = 'world';

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const asked = indexedDB.open('platform');
    asked.onupgradeneeded = () => asked.result.createObjectStore(STORE);
    asked.onsuccess = () => resolve(asked.result);
    asked.onerror = () => reject(asked.error);
  }).catch(error => {
    console.warn('This browser keeps nothing: the world ends with its window', error);
    return undefined;
  });
let opened = inBrowser ? openDatabase() : undefined;

/** Does its work and returns a function that reports the result. */
type Turn = () => () => void;
let waiting: Turn[] = [];
const takeAll = () => {
  const turns = waiting;
  waiting = [];
  return turns.map(turn => turn());
};

const tell = (told: (() => void)[]) => {
  for (const each of told) each();
};

const nothing = {text: '', version: ''};
/** The world as it lies in the database, and its `CHANGED`. */
let kept = nothing;

/**
 * The world that all windows share lies in the browser's database, which only one window can use at a time. This window first
 * loads what the others have changed, then does all waiting work. Results are reported only after the world was written.
 */
function take(database: IDBDatabase | undefined) {
  if (!database) return tell(takeAll());
  const transaction = database.transaction(STORE, 'readwrite');
  const store = transaction.objectStore(STORE);
  let told: (() => void)[] | undefined;
  transaction.onabort = () => {
    console.warn('The browser could not keep the world; perhaps it has no room left', transaction.error);
    kept = {...kept, text: ''};
    tell(told ?? takeAll());
  };
  const act = () => {
    told = takeAll();
    const text = platform.save();
    if (text === kept.text) return tell(told);
    const version = `${Date.now()} ${Math.random()}`;
    store.put(text, 'text');
    store.put(version, 'version');
    transaction.oncomplete = () => {
      kept = {text, version};
      tell(told!);
      localStorage.setItem(CHANGED, version);
    };
  };
  const read = <T>(name: string, done: (value?: T) => void) => {
    const asked = store.get(name);
    asked.onsuccess = () => done(asked.result);
  };
  read<string>('version', version => {
    if (!version) kept = nothing;
    if (!version || version === kept.version) return act();
    read<string>('text', (text = '') => {
      kept = {text, version};
      try {
        platform.load(text);
      } catch (error) {
        console.warn('The kept world could not be read; a new one begins', error);
      }
      act();
    });
  });
}

/** Runs `work` on the newest state of the world while no other window can change it. All reading and changing goes here. */
export const inTurn = <T>(work: () => T): Promise<T> =>
  new Promise((resolve, reject) => {
    const turn: Turn = () => {
      try {
        const result = work();
        return () => resolve(result);
      } catch (error) {
        return () => reject(error);
      }
    };
    if (!opened) turn()();
    // Work that is added in the same moment runs in one transaction.
    else if (waiting.push(turn) === 1)
      opened.then(take).catch(() => {
        // Somebody has cleared the browser's data, and the database with them.
        opened = openDatabase();
        tell(takeAll());
      });
  });
