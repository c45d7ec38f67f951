import {NativeModules} from 'react-native';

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

/** Gives the app a module of the phone. */
export function offer(name: string, module: object): void {
  NativeModules[name] = module;
}
