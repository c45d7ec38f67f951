/*
 * Checks that openSteps and hasDone read the same steps from records whose field names differ.
 */
import {AuthType, hasDone, openSteps} from './qualification';

const {Store, IDCard, License, Honest} = AuthType;

// The value for "done" varies by field: year_money_status '1' leaves License open, since '0' is
// done there, and 99% falls short of 100%.
test.each<[string, object, number[] | undefined]>([
  ['its own record', {is_complete: '1', is_card: '2', is_business: '0', is_security: 1}, [IDCard, License]],
  ['the pool', {is_shop_identification: '1', is_sfrz: '1', year_money_status: '1', is_honest: '0'}, [License, Honest]],
  ['the new-user zone', {info_percent: '99%', name_auth: '1', store_auth: 1, honest: '1'}, [Store]],
  ['nothing at all', {}, undefined],
])('what a shop still lacks, by %s', (_, record, open) => {
  expect(openSteps(record)).toEqual(open);
});

test('a record that does not tell of a step says neither yes nor no', () => {
  // An empty field counts as untold, like an absent one.
  expect([{is_card: '1'}, {is_card: '0'}, {is_card: ''}, {}, null].map(record => hasDone(record, IDCard))).toEqual([
    true,
    false,
    undefined,
    undefined,
    undefined,
  ]);
});
