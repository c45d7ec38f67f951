/*
 * Checks that placeLine joins street and name without repeating area or name.
 */
import {placeLine} from './place';

const there = {province: '浙江省', city: '杭州市', area: '西湖区', pt: {latitude: '', longitude: ''}};
// In the third row the address holds the name, so it is split there and 3幢 stays.
test.each([
  ['西湖区政府', '西湖区政府', '西湖区政府'],
  ['西湖区政府', '浙江省杭州市西湖区文二西路1号', '文二西路1号西湖区政府'],
  ['西溪花园', '西湖区文二西路218号西溪花园3幢', '文二西路218号西溪花园3幢'],
  ['西湖大厦', '', '西湖大厦'],
])('%s in %s is called %s', (name, address, line) => {
  expect(placeLine({...there, location: there.pt, name, address})).toBe(line);
  // Looked for by what was found, it stays the same.
  expect(placeLine({...there, location: there.pt, name: line, address: line})).toBe(line);
});
