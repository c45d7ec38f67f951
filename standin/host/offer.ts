import {NativeModules} from 'react-native';
import {isIOS} from '../../src/style/sizes';

/** What each operation takes; see `signatures.js`. Whoever starts the app on the stand-ins puts it in place. */
declare const hostOperations: Record<string, Record<string, string[]>>;

type Operation = (...given: unknown[]) => unknown;
type Module = Record<string, Operation>;

/** What crosses between app and phone is a copy of plain data. */
export function crossed(value: unknown, within: unknown[] = []): unknown {
  if (typeof value !== 'object' || value === null) {
    if (['function', 'symbol', 'bigint'].includes(typeof value)) throw new Error(`A ${typeof value} in a record`);
    return value ?? null;
  }
  if (within.includes(value)) throw new Error('A record that contains itself');
  const path = [...within, value];
  if (Array.isArray(value)) return value.map(each => crossed(each, path));
  const kind = Object.prototype.toString.call(value);
  if (kind !== '[object Object]') throw new Error(`${kind} in place of plain data`);
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, each]) => (each === undefined ? [] : [[name, crossed(each, path)]])),
  );
}

/** A phone ends the app when it is to call back a second time. */
function once(callback: Operation): Operation {
  let called = false;
  return (...answer) => {
    if (called) throw new Error('The host called back twice');
    called = true;
    callback(...answer.map(each => crossed(each)));
  };
}

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Takes calls as React Native's native side does, Android's or that of iOS. */
function native(module: Module, operation: string, name: string, signature: string[]): Operation {
  const promises = signature.at(-1) === 'promise';
  const takes = promises ? signature.slice(0, -1) : signature;
  const call: Operation = (...given) => {
    // iOS puts a promise's two functions right behind what it is given, and else leaves out what is missing.
    const fits = isIOS() && !promises ? given.length <= takes.length : given.length === takes.length;
    if (!fits) throw new Error(`${name} was called with ${given.length} arguments, and takes ${takes.length}`);
    const taken = given.map((value, at) => {
      const [kind, optional] = takes[at].split(/(?=\?)/);
      // In place of a callback iOS takes nothing but a function.
      if (value == null && (optional || kind === 'any') && !(isIOS() && kind === 'function')) return undefined;
      if (kind !== 'any' && kindOf(value) !== kind)
        throw new Error(`${name} takes a ${kind} as argument ${at + 1}, not ${String(value)}`);
      return kind === 'function' ? once(value as Operation) : crossed(value);
    });
    const answer = module[operation](...taken);
    return promises ? (answer as Promise<unknown>).then(value => crossed(value)) : undefined;
  };
  // Native functions tell how many arguments they take.
  return Object.defineProperty(call, 'length', {value: takes.length});
}

/** Gives the app a module of the phone. */
export function offer(name: string, module: object): void {
  NativeModules[name] = Object.fromEntries(
    Object.entries(hostOperations[name]).map(([operation, signature]) => [
      operation,
      native(module as Module, operation, `${name}.${operation}`, signature),
    ]),
  );
}
