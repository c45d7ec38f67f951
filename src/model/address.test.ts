/*
 * Checks which phone numbers count as reachable, and how areas and an order's address change
 * between the form layout and the platform's.
 */
import {addressOfOrder, addressText, isReceiverPhone} from './address';
import {formArea, sentArea} from './area';

test.each([
  ['13812345678', true],
  ['12812345678', false],
  ['1381234567', false],
  ['13812345678转1234', true],
  ['13812345678转12345', false],
  ['13812345678 1234', false],
  ['13812345678分机号1', true],
  ['13812345678｜12', true],
  ['13812345678--1', false],
  ['', false],
])('the phone "%s" can be reached: %s', (phone, valid) => expect(isReceiverPhone(phone)).toBe(valid));

test('a municipality is named twice in forms and once on the wire; other areas stay as they are', () => {
  const form = {province_id: '2', city_id: '2', area_id: '203'};
  const wire = {province_id: '2', city_id: '203', area_id: ''};
  expect(sentArea(form)).toEqual(wire);
  // Converting twice must do no harm: the city '203' already differs from the province '2', so
  // nothing moves.
  expect(sentArea(wire)).toEqual(wire);
  expect(formArea(wire)).toEqual(form);
  expect(formArea(form)).toEqual(form);
  const other = {province_id: '12', city_id: '1201', area_id: '120102'};
  expect([sentArea(other), formArea(other)]).toEqual([other, other]);
  const names = {province_name: '北京市', city_name: '朝阳区'};
  const address = addressOfOrder({
    ...wire,
    area_info: '北京市 朝阳区',
    area_name_data: names,
    receive_address: '望和路8号',
  });
  // The platform's district arrives as `city_name`; the stored area repeats the province as city,
  // and the readable text drops that repeat.
  expect([address.area, addressText(address)]).toEqual(['北京市 北京市 朝阳区', '北京市 朝阳区 望和路8号']);
});
