import {
  compareVersions,
  getOrderNo,
  getUrlQuery,
  htmlText,
  is_pdf,
  linkValue,
  maskSecrets,
  parseQueryParams,
  readJson,
  safeValue,
  scriptValue,
  showDistance,
  splice,
  withoutPrograms,
} from '.';

test('text from outside stays text wherever it goes', () => {
  const evil = `"'</script><b>&a=1\u2028`;
  expect(new URLSearchParams(`v=${linkValue(evil)}`).get('v')).toBe(evil);
  expect(linkValue('花\uD83C')).toBe(linkValue('花\uFFFD'));
  expect(scriptValue({evil})).not.toMatch(/[<\u2028]/);
  expect(JSON.parse(scriptValue({evil}))).toEqual({evil});
  expect(htmlText(evil)).toBe('&quot;&#39;&lt;/script&gt;&lt;b&gt;&amp;a=1\u2028');
  expect([linkValue(undefined), scriptValue(undefined), htmlText(null)]).toEqual(['', 'null', '']);
});

test.each([
  ['<p onclick="a(\'>\')" class="b">on x = 1</p>', '<p  class="b">on x = 1</p>'],
  ['<img src="a"onerror=alert(1)><b/onload=\'x\'>花</b>', '<img src="a"><b/>花</b>'],
  ['花<script>if (a < b) run()</script >束<SCRIPT src="x">', '花束'],
  [undefined, ''],
])('nothing runs in %p', (html, quiet) => expect(withoutPrograms(html)).toBe(quiet));

test.each([
  ['{"a":1}', {}, {a: 1}],
  ['{"a":', {b: 1}, {b: 1}],
  [undefined, [], []],
  ['null', [], []],
  ['{"a":1}', [], []],
  ['[]', {b: 1}, {b: 1}],
  [{a: 1}, {}, {a: 1}],
  ['oops', undefined, undefined],
])('%p read as JSON, otherwise %p, gives %p', (text, otherwise, value) =>
  expect(readJson<unknown>(text, otherwise)).toEqual(value),
);

test.each([
  ['1.10.0', '1.9.9', 1],
  ['1.2', '1.2.0', 0],
  ['v2.0', '10.0', -1],
  [undefined, '0.0.1', -1],
])('version %s against %s: %d', (a, b, order) => expect(compareVersions(a, b)).toBe(order));

test.each([
  ['a=1&b', {a: '1', b: ''}],
  ['https://shop.example/p?x=%E4%B8%AD&key=YQ==', {x: '中', key: 'YQ=='}],
  ['zinquo://open', {}],
  [undefined, {}],
])('the query of %s', (url, query) => expect(parseQueryParams(url)).toEqual(query));

test('a malformed query is no query', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(parseQueryParams('a=%E4')).toBeUndefined();
  expect(getUrlQuery('a=%E4')).toEqual({});
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});

test('short texts', () => {
  const addresses = [
    'https://x/a.PDF?v=1',
    'a.pdf.png',
    undefined,
    'data:application/pdf;base64,JVBE#a',
    'data:image/png,1#a.pdf',
  ];
  expect(addresses.map(is_pdf)).toEqual([true, false, false, true, false]);
  expect([800, 999.6, 3249, undefined].map(showDistance)).toEqual(['800m', '1.0km', '3.2km', '0m']);
  expect([getOrderNo('2024030512345'), getOrderNo(undefined)]).toEqual(['2345', '']);
  expect([splice('鲜花,蛋糕,'), splice(['鲜花']), splice(null)]).toEqual([['鲜花', '蛋糕'], ['鲜花'], []]);
  expect([safeValue(0), safeValue('', '暂无'), safeValue(null)]).toEqual(['0', '暂无', '']);
});

describe('secrets in logs', () => {
  const secret = `S3"c'r\\e&t`;

  test.each([
    ['a record', {data: [{hc_token: secret, pay_pass: secret}], UserSig: secret}],
    ['JSON text', JSON.stringify({token: secret, more: JSON.stringify({user_pwd: secret})})],
    ['JSON within a sentence', `答复 ${JSON.stringify({password: secret})}`],
    ['JSON within JSON within a sentence', `答复 ${JSON.stringify({body: JSON.stringify({password: secret})})}`],
    ['JSON cut short', JSON.stringify({api_key: secret}).slice(0, -3)],
    ['a query', `https://x/?a=1&token=${encodeURIComponent(secret)}&b=2`],
    ['an address within an address', `to=${encodeURIComponent(`https://x/?token=${encodeURIComponent(secret)}`)}`],
    ['JSON in a query', `https://x/?p=${encodeURIComponent(JSON.stringify({token: secret, a: 1}))}&b=2`],
    ['a code from a text message', {mobile_captcha: secret}],
    ['an error', new Error(`failed: pay_password=${encodeURIComponent(secret)}`)],
  ])('%s', (_, value) => {
    const log = JSON.stringify(maskSecrets(value));
    expect(log).toContain('***');
    expect(log).not.toMatch(/S3|c'r|e&t|r%|26t/);
  });

  test('all else stays, and the original too', () => {
    const answer = {token: 'x', token_type: 'b', order: {id: 1, note: 'a=1&token=x&b=2'}, password: ''};
    expect(maskSecrets(answer)).toEqual({
      token: '***',
      token_type: 'b',
      order: {id: 1, note: 'a=1&token=***&b=2'},
      password: '',
    });
    expect(answer.token).toBe('x');
    const ring: {self?: unknown} = {};
    ring.self = ring;
    expect(() => JSON.stringify(maskSecrets(ring))).not.toThrow();
  });
});
