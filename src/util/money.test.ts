import {
  cents,
  changeOneDecimal_f,
  changeTwoDecimal_f,
  formatNum,
  getNumberToTenThousand,
  groupedNumber,
  moneyText,
} from '.';

test.each([
  ['12.345', 1235],
  [1.005, 101],
  [0.1 + 0.2, 30],
  [8.1 * 3, 2430],
  ['-0.5', -50],
  ['12.', 1200],
  [1e-7, 0],
  ['', 0],
  [undefined, 0],
  [null, 0],
  ['面议', 0],
  [Infinity, 0],
])('%s is %d cents', (value, expected) => expect(cents(value)).toBe(expected));

test('amounts keep their decimals', () => {
  expect([1235, 5, -5, 0, -0].map(moneyText)).toEqual(['12.35', '0.05', '-0.05', '0.00', '0.00']);
  expect(formatNum('0.1', 0.2, '+', 2)).toBe('0.30');
  expect(formatNum(100, '99.99', '-', 2)).toBe('0.01');
  expect(formatNum(undefined, '3', '-', 0)).toBe('-3');
  expect([changeTwoDecimal_f('8'), changeTwoDecimal_f(''), changeOneDecimal_f(8.55), changeOneDecimal_f('x')]).toEqual([
    '8.00',
    '0.00',
    '8.6',
    '0.0',
  ]);
  expect(['5178.00', 1234567.8905, '-1000.5', undefined].map(groupedNumber)).toEqual([
    '5,178',
    '1,234,567.891',
    '-1,000.5',
    '0',
  ]);
  expect([undefined, 9999, '12345'].map(getNumberToTenThousand)).toEqual(['0', '9999', '1.2万']);
});
