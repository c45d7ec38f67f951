// Reads answers of the servers whose fields may be missing, null or of another type than agreed.
import {isPlainObject} from './lists';

/** A record whose fields are not described. */
export type Row = Record<string, unknown>;

/** Takes out all null values, at any depth, so that a field is either there or missing. */
export function withoutNull<T>(value: T): T {
  if (Array.isArray(value)) return value.filter(one => one !== null).map(withoutNull) as T;
  if (typeof value !== 'object' || value === null) return value;
  const record = value as Row;
  for (const name in record)
    if (record[name] === null) delete record[name];
    else if (typeof record[name] === 'object') record[name] = withoutNull(record[name]);
  return value;
}

/** '1' and '0', now and then sent as numbers. */
export type Flag = string | number;
export const isOn = (flag: unknown): boolean => String(flag ?? '') === '1';
/** The flag says no; a missing one says nothing. */
export const isOff = (flag: unknown): boolean => String(flag ?? '') === '0';

/** What a table holds under a key from outside. A link may say "constructor", which every object knows. */
export const entryOf = <T>(table: Record<string, T>, key: unknown): T | undefined =>
  Object.hasOwn(table, String(key)) ? table[String(key)] : undefined;

/**
 * The records in what should be a list of them; whatever else the server has put there is left out. So are those without
 * their `id`, where it is named: they can be shown, but nothing can be done with them.
 */
export const recordsIn = <T extends object>(list: readonly T[] | null | undefined, id?: keyof T): T[] =>
  Array.isArray(list) ? (list as T[]).filter(record => isPlainObject(record) && (!id || !!record[id])) : [];
/** The texts in what should be a list of them; phone numbers, ids and weights now and then come as numbers. */
export const textsIn = (list: readonly string[] | null | undefined): string[] =>
  Array.isArray(list) ? (list as unknown[]).filter(one => ['string', 'number'].includes(typeof one)).map(String) : [];
/** The record, or an empty one for what is none. */
export const recordIn = <T extends object>(value: T | null | undefined): Partial<T> =>
  isPlainObject(value) ? (value as T) : {};

type Missing = null | undefined | false;
/** A figure of a record: "--" while the record has not come or could not be read, for 0 would be an answer. */
export const figureIn = <R>(record: R | Missing, figure: (record: R) => string | number): string | number =>
  record ? figure(record) : '--';
