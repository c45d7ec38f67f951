/*
 * Checks the paged list loader by its visible results: row ids in order, footer, failure text and
 * the pages it asked for. One helper holds answers back, so a test can settle questions out of
 * order and look at the state in between. The other answers at once from a changeable list, for
 * tests where rows shift between pages. Questions are recorded in the order asked, so the index in
 * `asked` is the turn of the question, not its page number.
 */
import type {Answer} from '../api/ask';
import {LoadMoreState, PagedLoader, type PagedOptions} from './PagedLoader';

interface Row {
  id: string;
}
const told = {msg: '', status: '1', result: {}};
const good = (data: unknown): Answer<unknown> => ({ok: true, data, ...told});
const bad = (msg: string): Answer<unknown> => ({ok: false, ...told, msg});
const rows = (from: number, count: number) => Array.from({length: count}, (_, i) => ({id: String(from + i)}));

/** A loader whose questions the test answers when it likes, in any order. */
function open(options: Partial<PagedOptions<Row, string>> = {}) {
  const asked: {page: number; query: unknown; answer: (answer: Answer<unknown>) => Promise<void>}[] = [];
  const loader = new PagedLoader<Row, string>({
    query: 'all',
    keyOf: row => row.id,
    size: 3,
    ...options,
    // Stands after the spread, so `options` cannot replace it. The promise stays open until the
    // test calls `answer` on the recorded entry.
    load: (page, _, query) =>
      new Promise(resolve =>
        asked.push({
          page,
          query,
          answer: async answer => {
            resolve(answer);
            // The loader goes on in a microtask after its `load` promise settles. Waiting here
            // lets it store the rows, or ask its next question, before the test looks.
            await Promise.resolve();
            await Promise.resolve();
          },
        }),
      ),
  });
  return {loader, asked, ids: () => loader.rows.map(({id}) => id).join(' ')};
}

test('a changed choice makes the running answer void and is loaded itself', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  void loader.reload('near');
  expect(asked.map(({page, query}) => [page, query])).toEqual([
    [1, 'all'],
    [1, 'near'],
  ]);
  // The newer question is answered first. When the older answer arrives its turn is 1 while the
  // loader is at 2, so rows 1 to 3 are dropped.
  await asked[1]!.answer(good({list: rows(10, 3)}));
  await asked[0]!.answer(good({list: rows(1, 3)}));
  expect(ids()).toBe('10 11 12');
  void loader.more();
  // One row where `size` is 3, with no total told, marks the end.
  await asked[2]!.answer(good({list: rows(13, 1)}));
  expect([ids(), loader.footer]).toEqual(['10 11 12 13', LoadMoreState.notDataState]);
});

test('rows of the choice before never stand under the new one, and a reload keeps them until the answer', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good(rows(1, 3)));
  void loader.reload();
  expect(ids()).toBe('1 2 3');
  // Passing a query clears the rows at once, before any answer, while the plain reload above left
  // them standing.
  void loader.reload('near');
  expect([ids(), loader.loaded]).toEqual(['', false]);
});

test.each([
  ['no list', {}, true, '1 2'],
  ['an empty list', {data: []}, true, ''],
  ['no list', {}, false, ''],
])('a reload that brings %s: %j, staying %s', async (_, data, staysWithoutList, left) => {
  const {loader, asked, ids} = open({staysWithoutList});
  void loader.reload();
  await asked[0]!.answer(good({data: rows(1, 2)}));
  void loader.reload();
  await asked[1]!.answer(good(data));
  // The footer depends on whether rows are left: a list that has ended with rows shows
  // `notDataState`, an empty one `hintState`.
  expect([ids(), loader.footer]).toEqual([left, left ? LoadMoreState.notDataState : LoadMoreState.hintState]);
});

test('a reload during the next page starts over from page 1', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good({data: rows(1, 3)}));
  void loader.more();
  // Ignored because page 2 is still under way, hence two questions and not three.
  void loader.more();
  expect(asked).toHaveLength(2);
  void loader.reload();
  // This page 2 belongs to the list before the reload. Were it counted, rows 4 to 6 would be added
  // and the page number moved on.
  await asked[1]!.answer(good({data: rows(4, 3)}));
  await asked[2]!.answer(good({data: rows(2, 3)}));
  expect(ids()).toBe('2 3 4');
  void loader.more();
  expect(asked[3]!.page).toBe(2);
});

test('pulling down while the first page is on its way asks nothing more', async () => {
  const {loader, asked} = open();
  void loader.reload();
  void loader.refresh();
  expect(asked).toHaveLength(1);
});

test('a failure keeps the rows, and the same page is asked again', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good({list: rows(1, 3)}));
  void loader.more();
  await asked[1]!.answer(bad('忙'));
  expect([ids(), loader.failure, loader.footer]).toEqual(['1 2 3', '忙', LoadMoreState.hintState]);
  // The page number moves on only with a successful answer, so this asks for page 2 again. Row 3
  // comes a second time in that answer and is skipped by its key.
  void loader.more();
  expect(asked[2]!.page).toBe(2);
  await asked[2]!.answer(good({list: [...rows(3, 1), ...rows(4, 2)]}));
  expect(ids()).toBe('1 2 3 4 5');
});

// The third column tells whether the list has ended after page 1. A told total or page count
// outweighs a short page: 2 rows of 3 do not end the list while `pagecount` is 2 or `total` is 9.
// Numbers may come as text.
test.each([
  ['a short page', {list: rows(1, 2)}, true],
  ['an empty page', {list: []}, true],
  ['as many rows as there are in all', {list: rows(1, 3), total: '3'}, true],
  ['a full page', {list: rows(1, 3), total: 9}, false],
  ['a short page of several', {list: rows(1, 2), pagecount: 2}, false],
  ['a short page that leaves some out', {list: rows(1, 2), total: 9}, false],
  ['the only page of all', {list: rows(1, 3), last_page: '1'}, true],
  ['nonsense in place of rows', 'oops', true],
])('%s ends the list or not', async (_, data, ended) => {
  const {loader, asked} = open();
  void loader.reload();
  await asked[0]!.answer(good(data));
  void loader.more();
  // A list that goes on has put a second question by now.
  expect(asked.length === 1).toBe(ended);
});

test('an advert among the rows does not end the list before its last page', async () => {
  const {loader, asked, ids} = open({counts: ({id}) => id !== 'advert'});
  void loader.reload();
  // Four rows arrive and the total is 4, but `counts` leaves the advert out: 3 is less than 4, so
  // page 2 is still asked for.
  await asked[0]!.answer(good({list: [{id: 'advert'}, ...rows(1, 3)], total: 4}));
  void loader.more();
  await asked[1]!.answer(good({list: rows(4, 1), total: 4}));
  expect([ids(), loader.footer]).toEqual(['advert 1 2 3 4', LoadMoreState.notDataState]);
});

test('taking the last row out leaves an empty list without a footer', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good({list: rows(1, 1)}));
  // The single short page had already ended the list, so emptying it changes the footer instead of
  // starting a reload.
  loader.update(row => (row.id === '1' ? null : row));
  expect([ids(), loader.footer]).toEqual(['', LoadMoreState.hintState]);
});

/** A server with rows 1 to `count`, from which rows can be taken and before which new ones can come. */
function openServer(count: number) {
  let all = rows(1, count);
  let questions = 0;
  const loader = new PagedLoader<Row, string>({
    query: '',
    keyOf: row => row.id,
    size: 3,
    load: async (page, size) => {
      questions++;
      // Pages are cut from the list as it stands at the moment of asking: with size 3, page 2 is
      // the slice from 3 to 6.
      return good(all.slice((page - 1) * size, page * size));
    },
  });
  return {
    loader,
    ids: () => loader.rows.map(({id}) => id).join(' '),
    questions: () => questions,
    changes: (change: (rows: Row[]) => Row[]) => {
      all = change(all);
    },
  };
}

test('rows that move up or down on the server between two pages are neither left out nor in the way', async () => {
  const {loader, ids, changes} = openServer(9);
  await loader.reload();
  await loader.more();
  changes(all => all.filter(({id}) => id !== '2'));
  loader.update(row => (row.id === '2' ? null : row));
  // Page 3 would be next, but one row was taken out, so the loader steps back to page 2. That now
  // holds 5, 6 and 7; asking for page 3 would have skipped 7.
  await loader.more();
  expect(ids()).toBe('1 3 4 5 6 7');
  changes(all => [...rows(101, 6), ...all]);
  // Six new rows push the known ones two pages down. Pages 3 and 4 bring nothing new, so the
  // loader goes on by itself to page 5 with 8 and 9.
  await loader.more();
  expect(ids()).toBe('1 3 4 5 6 7 8 9');
});

test('taking out every row on show brings up what is left on the server', async () => {
  const {loader, ids, changes} = openServer(5);
  await loader.reload();
  changes(all => all.slice(3));
  // The list had not ended, so emptying it starts a reload, whose page 1 now holds 4 and 5.
  loader.update(() => null);
  await Promise.resolve();
  await Promise.resolve();
  expect(ids()).toBe('4 5');
});

test('a server that gives the same page again and again ends the list', async () => {
  const {loader, ids, questions, changes} = openServer(3);
  changes(([one, two, three]) => Array.from({length: 99}, (_, i) => [one!, two!, three!][i % 3]!));
  await loader.reload();
  await loader.more();
  await loader.more();
  // One question for the first page, then three pages of known rows in a row end the list. The
  // second `more` asks nothing.
  expect([ids(), questions(), loader.footer]).toEqual(['1 2 3', 4, LoadMoreState.notDataState]);
});

test('after an action on one row only its page is read, and nothing else moves', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good(rows(1, 3)));
  void loader.more();
  await asked[1]!.answer(good(rows(4, 3)));
  const kept = loader.rows[5];
  void loader.readRow('5');
  // Row 5 has index 4, and 4 / 3 rounded down puts it on the second page. Row 6 comes back equal,
  // so its old object stays.
  await asked[2]!.answer(good([{id: '4'}, {id: '5', state: 'printed'}, {id: '6'}]));
  expect([ids(), loader.rows[4], loader.rows[5] === kept]).toEqual(['1 2 3 4 5 6', {id: '5', state: 'printed'}, true]);
  // It has left the group: the next page does not have it either.
  void loader.readRow('5');
  await asked[3]!.answer(good(rows(6, 3)));
  // Page 2 no longer holds row 5, so the page after it is tried before the row is taken out. Rows
  // 7 and 8 are not added, since this only changes rows on show.
  await asked[4]!.answer(good([]));
  expect([ids(), asked.map(({page}) => page)]).toEqual(['1 2 3 4 6', [1, 2, 2, 2, 3]]);
});

test('all pages that are there can be read again, and the next one follows them', async () => {
  const {loader, asked, ids} = open();
  void loader.reload();
  await asked[0]!.answer(good(rows(1, 3)));
  void loader.more();
  await asked[1]!.answer(good(rows(4, 3)));
  const kept = loader.rows[4];
  void loader.readAgain();
  await asked[2]!.answer(good(rows(2, 3)));
  // The old rows stay until both pages have arrived, and are then replaced in one step.
  expect(ids()).toBe('1 2 3 4 5 6');
  await asked[3]!.answer(good(rows(5, 3)));
  expect([ids(), loader.rows[3] === kept]).toEqual(['2 3 4 5 6 7', true]);
  void loader.more();
  expect(asked.map(({page}) => page)).toEqual([1, 2, 1, 2, 3]);
});
