import {platform} from '..';
import {findCollection, findLesson} from './courses';
import {sell} from './sales';

const [FLORIST, OTHER, SCHOOL] = ['10005', '10022', '10006'];
beforeEach(() => platform.reset());

/** One florist keeps 70 % of what she has given to the school, the other half. 5104 is the school's own, 5112 hers. */
test.each<[set: string, maker: string, orgId: string, lessons: string[], had: string, shares: Record<string, number>]>([
  ['a school with a lesson of its own', SCHOOL, '501', ['5104', '5106'], '', {[FLORIST]: 3500, [SCHOOL]: 6501}],
  [
    'a florist for her school, to which it added another one’s',
    FLORIST,
    '501',
    ['5106', '5119'],
    '',
    {[FLORIST]: 3500, [OTHER]: 2500, [SCHOOL]: 4001},
  ],
  [
    'a florist who has given one of them to the school',
    FLORIST,
    '',
    ['5106', '5112'],
    '',
    {[FLORIST]: 8501, [SCHOOL]: 1500},
  ],
  [
    'a school, bought by somebody who has one of its lessons,',
    SCHOOL,
    '501',
    ['5104', '5106'],
    '5104',
    {[FLORIST]: 7001, [SCHOOL]: 3000},
  ],
  ['a school that holds only what it has given back', SCHOOL, '501', ['5112'], '', {[FLORIST]: 10001, [SCHOOL]: 0}],
])('a set of %s pays everybody as was agreed', (_, member_id, org_id, lession_ids, had, expected) => {
  platform.world.divide_rates = [
    {org_id: '501', member_id: FLORIST, rate: 70},
    {org_id: '501', member_id: OTHER, rate: 50},
  ];
  findLesson('5106')!.org_id = '501';
  Object.assign(findCollection('5202')!, {member_id, org_id, lession_ids});
  if (had) sell('10001', 'lession', had, 3900);
  const {shares} = sell('10001', 'collection', '5202', 10001);
  expect(Object.fromEntries(shares.map(share => [share.member_id, share.amount]))).toEqual(expected);
});
