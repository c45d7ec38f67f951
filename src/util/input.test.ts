import {
  checkNumberType,
  type InputKind,
  isNUMBER,
  isValidHexColor,
  noSpecialChar,
  testEmail,
  testMobile,
  testNumber,
  verifyInput,
} from '.';

test.each<[InputKind, string | undefined, string]>([
  ['price', '01', '0'],
  ['price', '012.50', '12.50'],
  ['price', '0.5', '0.5'],
  ['price', '12.345', '12.34'],
  ['price', '1.2.3', '1.23'],
  ['price', '1..2', '1.2'],
  ['price', '.5', ''],
  ['price', '1a2', '12'],
  ['price', undefined, ''],
  ['number', '12a', '12'],
  ['number', '138 0013 8000', '13800138000'],
  ['number', '138.0013.8000', '13800138000'],
  ['number', '0.5', '0'],
  ['positiveInteger', '7.5', '7'],
  ['positiveInteger', '1,200.00', '1200'],
  ['positiveInteger', '007', '7'],
  ['positiveInteger', '000', ''],
  ['noChinese', '税号91A', '91A'],
  ['NoEmoji', '玫瑰🌹11支❤️👨‍👩‍👧 1️⃣✓𠮷', '玫瑰11支 ✓𠮷'],
  ['other' as InputKind, '12', ''],
])('%s keeps of %s "%s"', (kind, typed, kept) => expect(verifyInput(kind, typed)).toBe(kept));

test('names keep letters, digits and Chinese', () => expect(noSpecialChar('花 坊-A1，㛃!')).toBe('花坊A1㛃'));

test.each([
  [testMobile, '13800000000', ['12800000000', '138000000001', '', undefined]],
  [testEmail, 'rose.shop+1@mail.example.cn', ['rose@shop', '@mail.cn', 'a b@mail.cn', '']],
  [testNumber, '12a', ['12']],
  [isNUMBER, ' 1234567890 ', ['12a', '', undefined]],
  [checkNumberType, '13800000000_1234', ['13800000000', '13800000000_12345', undefined]],
  [checkNumberType, '13800000000分机号1', ['13800000000 1']],
  [isValidHexColor, '#FB3C3F', ['FB3C3F', '#FB3C3', 'red', undefined]],
])('%p takes %s and refuses %p', (check, good, bad) => {
  expect(check(good)).toBeTruthy();
  for (const text of bad) expect(check(text)).toBeFalsy();
});
