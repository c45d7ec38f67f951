/*
 * Pins down how the order form becomes a platform request: the path it goes to, the address and
 * shop fields, the low-price warning and the due time. Table cases walk through the branches and
 * their limits, and the request cases start from the empty form. The due-time cases share three
 * values built once, so the text, the sent fields and the past check are tested against the same
 * dates.
 */
import {DeliveryTimeSlot, dateOfOrder, hasTime, isPast, PlaceMode, pickedDate, sentDate} from '../../../model/order';
import {emptyFields, type PlaceFields} from './fields';
import {isPriceLow, releasePath, releaseRequest} from './release';

/**
 * Overrides are shallow: a nested object such as selectAddress replaces the empty one whole.
 */
const fields = (own: Partial<PlaceFields>): PlaceFields => ({...emptyFields, ...own});

// Without order_id the orderType has no say. '5' and 2 show that text and number both match, while
// 4 and a missing type fall through to the last path.
test.each([
  [{}, 'buyer_new_release_order'],
  [{orderType: 1}, 'buyer_new_release_order'],
  [{order_id: '7', orderType: '5'}, 'buyer_new_three_release_order'],
  [{order_id: '7', orderType: 2}, 'buyer_new_reorder'],
  [{order_id: '7', orderType: 4}, 'buyer_new_api_release_order'],
  [{order_id: '7'}, 'buyer_new_api_release_order'],
])('%j goes to %s', (input, path) => expect(releasePath(input)).toBe(path));

// Province and city share id '2', so district '35' moves up into city_id and area_id is sent
// empty. The audit flag is set, yet is_examine stays '0' because deliveryType '2' is a pick-up.
test('a municipality is sent with its district as city, and an old order keeps its outside shop', () => {
  const request = releaseRequest(
    fields({
      selectAddress: {province_id: '2', city_id: '2', area_id: '35', address: '望京西路12号', address_detail: '3幢'},
      order_info: {three_store_id: '9', seller_order: 'A1'},
      deliveryType: '2',
      isNeedAudit: true,
    }),
    {order_id: '7', orderType: 3, parent_id: '5'},
  );
  expect(request).toMatchObject({
    province_id: '2',
    city_id: '35',
    area_id: '',
    receive_address: '望京西路12号3幢',
    three_store_id: '9',
    seller_order: 'A1',
    order_id: '7',
    parent_id: '5',
    is_examine: '0',
  });
  // With type 5 the path changes, and the key must be absent altogether, not sent as an empty
  // string.
  const channel = {order_id: '7', orderType: 5};
  expect(releaseRequest(fields({order_info: {three_store_id: '9'}}), channel)).not.toHaveProperty('three_store_id');
});

// An id above 0 gives '2'; an empty id counts as 0 and gives '1'. An empty area object or the
// normal mode leaves is_ad out.
test.each([
  [PlaceMode.MODE_ASSIGN, {area: {id: '35'}}, '2'],
  [PlaceMode.MODE_ASSIGN, {area: {id: ''}}, '1'],
  [PlaceMode.MODE_ASSIGN, {}, undefined],
  [PlaceMode.MODE_NORMAL, {area: {id: '35'}}, undefined],
])('mode %s with %j is promoted as %s', (placeMode, store_area_data, is_ad) =>
  expect(releaseRequest(fields({placeMode, store_area_data, storeData: {store_id: '8'}}), {}).is_ad).toBe(is_ad),
);

// The limit for an average of 100 is 80, and 80 itself is not low. Without an average there is
// nothing to fall below.
test.each([
  ['79.99', '100', PlaceMode.MODE_NORMAL, true],
  ['80', '100.00', PlaceMode.MODE_NORMAL, false],
  ['10', '', PlaceMode.MODE_NORMAL, false],
  ['10', '100', PlaceMode.MODE_ASSIGN, false],
])('%s against an average of %s in mode %s: low is %s', (price, average, placeMode, low) =>
  expect(isPriceLow(fields({price, placeMode}), average)).toBe(low),
);

describe('when an order is due', () => {
  const picked = {status: '1', dateString: '2027-01-05', delivery_date: '2027-01-05'};
  const slot = pickedDate({...picked, istimer: 0, delivery_time: '4'});
  const exact = pickedDate({...picked, istimer: 1, dateString: '2027-01-05 15:30', delivery_time: '15:30'});
  // A free range carries its hours inside delivery_date, with '99' in place of a slot number.
  const range = dateOfOrder({delivery_date: '2027-01-05 09:00-11:00', delivery_time: '99', istimer: '0'});

  test('reads the same to the florist and to the platform', () => {
    expect([slot.text, exact.text, range.text]).toEqual([
      `2027-01-05 ${DeliveryTimeSlot[4]}`,
      '2027-01-05 15:30',
      '2027-01-05 09:00-11:00',
    ]);
    expect(sentDate(exact)).toEqual({delivery_date: '2027-01-05', delivery_time: '15:30', istimer: '1'});
    // An order read back has its clock in delivery_date and '0' as its time, yet must be sent just
    // like the freshly picked one.
    expect(sentDate(dateOfOrder({delivery_date: '2027-01-05 15:30', delivery_time: '0', istimer: '1'}))).toEqual(
      sentDate(exact),
    );
    expect(sentDate(range)).toMatchObject({delivery_time: '99', istimer: '0', s_time: '09:00', e_time: '11:00'});
    const dayOnly = dateOfOrder({delivery_date: '2027-01-05'});
    expect([slot, exact, range, dayOnly].map(hasTime)).toEqual([true, true, true, false]);
  });

  // The end itself already counts as past: slot 4 turns at 14:00, the range at 11:00. A slot of
  // '9' is not past even at 23:00 that day.
  test.each([
    [slot, '13:59', false],
    [slot, '14:00', true],
    [exact, '15:29', false],
    [exact, '15:30', true],
    [range, '11:00', true],
    [{...slot, delivery_time: '9'}, '23:00', false],
  ])('%j is past at %s: %s', (info, time, past) =>
    expect(isPast(info, new Date(`2027-01-05T${time}:00`).getTime())).toBe(past),
  );
});
