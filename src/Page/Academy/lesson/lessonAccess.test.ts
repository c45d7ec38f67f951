/*
 * Checks the rules for watching and selling without opening a page: records go into
 * `lessonAccess`, and its offer goes on into `trialEnd`. The records below are the plain cases,
 * and the rows vary them by spreading in a single change.
 */
import type {HyLessonDetail, HyLessonItem} from '../../../model/academy';
import {lessonAccess, trialEnd} from './lessonAccess';

const free = {lession_type: 1, lession_price: '0.00'};
const vip = {lession_type: 2, is_vip: 0};
/**
 * Prices and ids differ between `paid` and `whole`, so the expected text shows which record the
 * offer came from: 7 at 39.00 or 29.00 is the lesson, 9 at 128.00 or 99.00 the collection.
 */
const paid = {lession_type: 3, lession_id: 7, lession_price: '39.00', lession_vip_price: '29.00', is_buy: 0, is_vip: 0};
const whole = {collection_id: 9, charge_model: 2, price: '128.00', vip_price: '99.00', is_buy: 0, is_vip: 0};
const byLesson = {collection_id: 9, charge_model: 1, price: '0.00', is_buy: 0};

/** Watched, within; tried or whole, and what is offered at which price. */
test.each<[string, HyLessonItem, HyLessonItem | undefined, boolean, string]>([
  ['a free lesson', free, undefined, false, ''],
  ['a VIP lesson', vip, undefined, true, 'vip '],
  ['a VIP lesson, for a VIP member', {...vip, is_vip: '1'}, undefined, false, ''],
  ['a paid lesson', paid, undefined, true, 'lesson 7 39.00'],
  ['a paid lesson, for a VIP member', {...paid, is_vip: 1}, undefined, true, 'lesson 7 29.00'],
  [
    'a paid lesson without a price for VIP members',
    {...paid, is_vip: 1, lession_vip_price: ''},
    undefined,
    true,
    'lesson 7 39.00',
  ],
  ['a bought lesson', {...paid, is_buy: 1}, undefined, false, ''],
  ['a paid lesson of a collection sold by lesson', paid, byLesson, true, 'lesson 7 39.00'],
  ['a VIP lesson of a collection sold by lesson', vip, byLesson, true, 'vip '],
  ['a lesson bought by itself, in a collection sold by lesson', {...paid, is_buy: 1}, byLesson, false, ''],
  ['a paid lesson of a collection sold as a whole', paid, whole, true, 'collection 9 128.00'],
  ['the same for a VIP member', paid, {...whole, is_vip: 1}, true, 'collection 9 99.00'],
  ['a free lesson of a collection sold as a whole', free, whole, false, 'collection 9 128.00'],
  ['a lesson bought before its collection', {...paid, is_buy: 1}, whole, false, 'collection 9 128.00'],
  ['a lesson of a bought collection', paid, {...whole, is_buy: 1}, false, ''],
])('%s', (_, lession, collection, isTrial, offered) => {
  const access = lessonAccess({lession, collection});
  // A missing offer becomes empty text. The VIP offer has neither id nor price, so joining leaves
  // spaces behind `vip`; both sides are trimmed before they are compared.
  const {buys = '', id = '', price = ''} = access.offer ?? {};
  expect([access.isTrial, [buys, id, price].join(' ').trim()]).toEqual([isTrial, offered.trim()]);
});

// In the last row a VIP lesson stands in a set sold as a whole: the set's offer decides the words,
// so the player speaks of buying, not of membership.
test.each<[HyLessonDetail, string, string]>([
  [{lession: vip}, '本片是Zinquo学院会员课程', '试看已结束, 成为会员后即可观看完整课程'],
  [{lession: paid, collection: byLesson}, '本片是Zinquo学院精品课程', '试看已结束, 购买后即可观看完整课程'],
  [{lession: vip, collection: whole}, '本片是Zinquo学院合集课程', '试看已结束, 购买后即可观看全套课程'],
])('after the trial the player says what this is and how to go on', (detail, ...lines) =>
  expect(trialEnd(detail, lessonAccess(detail).offer)).toEqual(lines),
);
