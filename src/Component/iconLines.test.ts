/*
 * Checks that `linesOf` turns single shapes into the exact path strings of the table.
 */
import {linesOf} from './iconLines';

// The rounded rect starts at 2 + 2 = 4, and its top edge is 20 - 2 * 2 = 16 long.
test.each([
  ['path', {d: 'm15 5 4 4'}, 'M0 0m15 5 4 4'],
  ['circle', {cx: '12', cy: '12', r: '10'}, 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0Z'],
  ['line', {x1: '4', y1: '5', x2: '8', y2: '9'}, 'M4 5L8 9'],
  ['rect', {x: '3', y: '4', width: '10', height: '6'}, 'M3 4h10v6h-10v-6Z'],
  [
    'rect',
    {x: '2', y: '2', width: '20', height: '8', rx: '2'},
    'M4 2h16a2 2 0 0 1 2 2v4a2 2 0 0 1 -2 2h-16a2 2 0 0 1 -2 -2v-4a2 2 0 0 1 2 -2Z',
  ],
])('a %s of an icon becomes a path', (tag, attributes, line) => {
  expect(linesOf({node: [[tag, attributes as never]]})).toEqual([line]);
});
