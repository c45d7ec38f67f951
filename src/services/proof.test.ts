/*
 * Checks the verdicts of `added`, `compared`, `judge` and `among` on rows and records held in
 * memory, so no request is sent. `toldBy` plays a lost answer: `params` reads the list as it was,
 * the list is swapped, and `made` reads it again and compares. That order is needed, since `made`
 * judges against what `params` has stored. Missing fields get the most cases, because they must
 * lead to 'unclear' and not to a false no.
 */
import {added, among, compared, hasRisen, judge} from './proof';

type Row = {id?: string; text?: string; note?: string};
/** What a list tells of "送花" after a lost answer, when it was `before` and is `now`. */
async function toldBy(before: Row[] | undefined, now: Row[] | undefined, hasIds = true) {
  // `list` below closes over this variable, so reassigning it between `params` and `made` is what
  // changes the list.
  let rows = before;
  const {params, made} = added(
    {text: '送花'},
    {
      list: async () => ({ok: true, data: {rows}, msg: '', status: '1', result: {}}),
      rows: data => data.rows,
      id: hasIds ? ({id}) => id : undefined,
      is: ({text}, sent) => text === sent.text,
    },
  );
  const sent = await params();
  rows = now;
  return made(sent!);
}
const old = {id: '1', text: '送花'};

test.each<[string, Row[] | undefined, Row[] | undefined, unknown]>([
  ['a new row with the very text', [old], [{id: '2', text: '送花'}, old], true],
  ['only another text', [old], [{id: '2', text: '送蛋糕'}, old], false],
  ['nothing new', [old], [old], false],
  ['a new row without its text', [old], [{id: '2'}, old], 'unclear'],
  ['rows without their ids', [{text: '送花'}], [{text: '送花'}, {text: '送花'}], 'unclear'],
  ['no list', [old], undefined, 'unclear'],
  ['a known row that lacks its text', [{id: '1'}], [{id: '1'}, {id: '2', text: '送蛋糕'}], false],
])('after a lost answer %s', async (_, before, now, told) => {
  expect(await toldBy(before, now)).toBe(told);
});

test('rows without numbers are counted, and a sum that is not told proves nothing', async () => {
  const {text} = old;
  // Without ids the matching rows are counted: two against one proves a new row, one against one
  // proves none.
  expect(await toldBy([{text}], [{text}, {text}], false)).toBe(true);
  expect(await toldBy([{text}], [{text}], false)).toBe(false);
  const paid = (seen: {sum?: number}) =>
    compared(
      {},
      async () => seen,
      (now, before) => hasRisen(now.sum ?? 0, before.sum ?? 0, 5),
    );
  // 3 against 3 has not risen, hence false. Without `sum` the zeros are equal too, but the missing
  // field turns that false into 'unclear'.
  for (const [seen, told] of [
    [{sum: 3}, false],
    [{}, 'unclear'],
  ] as const) {
    const {params, made} = paid(seen);
    await params();
    expect(await made({})).toBe(told);
  }
});

test('a field that is missing proves neither that a change was made nor that it was not', () => {
  type Post = {is_liked?: string; rows?: Row[]};
  const isLikedNoMore = (post: Post) => judge(({is_liked}) => is_liked !== '1', post);
  expect([{is_liked: '0'}, {is_liked: '1'}, {}].map(isLikedNoMore)).toEqual([true, false, 'unclear']);
  // One row says nothing of the others.
  const hasFlowers = (post: Post) => judge(({rows}) => among(rows, ({text}) => text === '送花'), post);
  const lists: Post[] = [{rows: [{}, old]}, {rows: [{}]}, {rows: []}, {}];
  // A match outweighs a row that lacks its text; an empty list is a plain no.
  expect(lists.map(hasFlowers)).toEqual([true, 'unclear', false, 'unclear']);
});
