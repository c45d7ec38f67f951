import {platform} from '../platform';
import {inBrowser} from './settings';

/** Another value with every change of the world. */
export const CHANGED = 'platform.changed';
const STORE = 'world';

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const asked = indexedDB.open('platform');
    asked.onupgradeneeded = () => asked.result.createObjectStore(STORE);
    asked.onsuccess = () => resolve(asked.result);
    asked.onerror = () => reject(asked.error);
  }).then(
    database => {
      // Whoever clears the browser's data takes it away.
      database.onclose = () => {
        opened = openDatabase();
      };
      return database;
    },
    error => {
      console.warn('This browser keeps nothing: the world ends with its window', error);
      return undefined;
    },
  );
let opened = inBrowser ? openDatabase() : undefined;

/** Does something and gives the way to tell of it. */
type Turn = () => () => void;
let waiting: Turn[] = [];
const takeAll = () => {
  const turns = waiting;
  waiting = [];
  return turns.map(turn => turn());
};

/** The world as it lies in the database, and its `CHANGED`. */
let kept = {text: '', version: ''};

/**
 * The world of all windows lies in the browser's database, which lets one window in at a time. It takes over what the
 * others have changed and does all that waits; nobody hears of a change before it is written.
 */
function take(database: IDBDatabase | undefined) {
  const tell = (told: (() => void)[]) => {
    for (const each of told) each();
  };
  if (!database) return tell(takeAll());
  const transaction = database.transaction(STORE, 'readwrite');
  const store = transaction.objectStore(STORE);
  const act = () => {
    const told = takeAll();
    const text = platform.save();
    if (text === kept.text) return tell(told);
    const before = kept;
    kept = {text, version: `${Date.now()} ${Math.random()}`};
    store.put(text, 'text');
    store.put(kept.version, 'version');
    transaction.oncomplete = () => {
      localStorage.setItem(CHANGED, kept.version);
      tell(told);
    };
    transaction.onabort = () => {
      console.warn('The browser has no room left to keep the world', transaction.error);
      kept = {...before, text: ''};
      tell(told);
    };
  };
  const read = <T>(name: string, done: (value?: T) => void) => {
    const asked = store.get(name);
    asked.onsuccess = () => done(asked.result);
  };
  read<string>('version', version => {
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

/** Whoever changes the world does it here, and so does whoever answers from it: it is the latest, and nobody else's. */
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
    // What comes in the same moment goes together.
    else if (waiting.push(turn) === 1) void opened.then(take);
  });
