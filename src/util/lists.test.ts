import {chunkArray, cleanEmptyValue, compareObjectArrays, entryOf, keyValueNotNull, recordsIn, textsIn} from '.';

test('pieces of a list', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(chunkArray([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(chunkArray([1, 2], 2)).toEqual([[1, 2]]);
  expect(warn).not.toHaveBeenCalled();
  expect(chunkArray([1, 2], 0)).toEqual([[1, 2]]);
  expect(warn).toHaveBeenLastCalledWith('Chunk size must be a positive integer.');
  expect(chunkArray(undefined, 2)).toEqual([]);
  expect(warn).toHaveBeenLastCalledWith('Input is not a valid array or is empty.');
  warn.mockRestore();
});

test('empty values', () => {
  const date = new Date();
  expect([null, undefined, '', [], {}].filter(keyValueNotNull)).toEqual([]);
  expect([0, false, '0', [0], {a: ''}, date].every(keyValueNotNull)).toBe(true);
  expect(cleanEmptyValue({a: 0, b: '', c: null, d: [], e: {}, f: {g: ''}, date})).toEqual({a: 0, f: {g: ''}, date});
  expect(cleanEmptyValue('text')).toBe('text');
  expect(cleanEmptyValue(null)).toBeNull();
});

test('of what comes from outside, only what belongs there is taken', () => {
  const rows = [{id: 1}, null, 'x', {}, {id: ''}] as {id?: unknown}[];
  expect([recordsIn(rows).length, recordsIn(rows, 'id'), recordsIn({} as never)]).toEqual([3, [{id: 1}], []]);
  expect(textsIn(['a', 13900000001, null, {}] as never)).toEqual(['a', '13900000001']);
  const table = {1: 'one'};
  expect([1, '1', 2, undefined, 'constructor'].map(key => entryOf(table, key))).toEqual(['one', 'one', ...Array(3)]);
});

test.each([
  [[{id: 1}, {id: 2}], [{id: 2}, {id: 1}], true],
  [[{id: 1}], [{id: '1'}], false],
  [[{id: 1}], [{id: 1}, {id: 1}], false],
  [[{id: 1}], undefined, false],
  [[], null, true],
])('%j and %j hold the same: %s', (first, second, same) => expect(compareObjectArrays(first, second)).toBe(same));
