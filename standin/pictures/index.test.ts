/*
 * Checks drawPicture from outside: odd names must still give well-formed, repeatable SVG, and
 * markup carried in a name must come out escaped.
 */
import {XMLValidator} from 'fast-xml-parser';
import {drawPicture} from './index';

test.each([
  '',
  '/',
  '~',
  '%E0%A4%A',
  'flowers/',
  'flowers/rose-red-0.png',
  'flowers/rose-999999',
  'logos/1~\uD83C',
  'material/constructor',
  'toString',
  'bank___proto__',
  'adverts/mall-1~|||',
  'waybill/1~||',
  'documents/idcard~|',
  'constructor',
  'auth_complete_step_9',
  'guide/receiver-1',
  'tab_hcsc.gif',
  'NewbieGuideReceiver_step_9_9.gif',
  'nobody/knows/this.webp',
])('draws a whole picture for "%s"', name => {
  const svg = drawPicture(name);
  // The validator returns true or an error object, and an object is truthy, so only toBe(true)
  // catches a failure.
  expect(XMLValidator.validate(svg)).toBe(true);
  // A missing value or a failed sum would be interpolated as one of these words and still be valid
  // XML.
  expect(svg).not.toMatch(/NaN|undefined|Infinity/);
  expect(drawPicture(name)).toBe(svg);
});

test('a text from a name stays text', () => {
  const svg = drawPicture(`adverts/mall-1~${encodeURIComponent('<script>alert("1")</script>&花')}.png`);
  expect(svg).not.toContain('<script');
  expect(svg).toContain('&lt;script&gt;alert(&quot;1&quot;)&lt;/script&gt;&amp;花');
});
