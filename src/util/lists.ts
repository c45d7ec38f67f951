/** A record written in braces or read from JSON, no date, form or other class. */
export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const kind = Object.getPrototypeOf(value);
  return kind === null || Object.getPrototypeOf(kind) === null;
}

/** False for null, a missing value, empty text, an empty list and an empty record. */
export function keyValueNotNull<T>(value: T): value is NonNullable<T> {
  if (value === null || value === undefined || value === '') return false;
  if (Array.isArray(value)) return value.length > 0;
  return !isPlainObject(value) || Object.keys(value).length > 0;
}

/** True for a missing value or a list without entries. */
export const isArrayEmpty = (value: unknown) => !Array.isArray(value) || value.length === 0;

/** True when both lists hold the same entries, in any order; repeated ones count once. */
export function compareObjectArrays(first?: readonly object[] | null, second?: readonly object[] | null): boolean {
  if (!first?.length || !second?.length) return isArrayEmpty(first) && isArrayEmpty(second);
  if (first.length !== second.length) return false;
  const signature = (entry: object) => JSON.stringify(Object.values(entry ?? {}));
  const known = new Set(first.map(signature));
  return second.every(entry => known.has(signature(entry)));
}

/** A copy without empty values; what is no record comes back as it is. */
export function cleanEmptyValue(): Record<string, never>;
export function cleanEmptyValue<T>(obj: T): T extends readonly unknown[] ? T : T extends object ? Partial<T> : T;
export function cleanEmptyValue(obj: unknown = {}): unknown {
  if (!isPlainObject(obj)) return obj;
  return Object.fromEntries(Object.entries(obj).filter(([, value]) => keyValueNotNull(value)));
}

/** The numbers from `first` up to `last`. */
export const range = (first: number, last: number, step = 1): number[] =>
  Array.from({length: Math.floor((last - first) / step) + 1}, (_, at) => first + at * step);

/** Consecutive pieces of `size` entries, the last one perhaps shorter. */
export function chunkArray<T>(list: readonly T[] | null | undefined, size: number): T[][] {
  if (!Array.isArray(list) || !list.length) {
    console.warn('Input is not a valid array or is empty.');
    return [];
  }
  if (!Number.isInteger(size) || size <= 0) {
    console.warn('Chunk size must be a positive integer.');
    return [list];
  }
  if (size >= list.length) return [list];
  return Array.from({length: Math.ceil(list.length / size)}, (_, piece) =>
    list.slice(piece * size, (piece + 1) * size),
  );
}
export const convertToTwoDimensionalArray = chunkArray;
