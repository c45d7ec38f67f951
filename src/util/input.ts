// What a field keeps of the typed text, and what counts as well formed.

type Typed = string | number | null | undefined;
export type InputKind = 'price' | 'number' | 'NoEmoji' | 'noChinese' | 'positiveInteger';

const plain = (text: Typed) => String(text ?? '');

const EMOJI =
  /(?:[\uD83C-\uD83E][\uDC00-\uDFFF]|[0-9*#]\uFE0F?\u20E3|[\u203C-\u3299]\uFE0F|\s[\u2122-\u2B55]|\u303D|\u3030)(?:\u200D|\uFE0E|\uFE0F)*/g;

/** Keeps only the digits. The decimals of a pasted amount go: "12.50" becomes 12, not 1250. */
const digits = (text: string) => text.replace(/^([^.]*)\.[^.]*$/, '$1').replace(/\D/g, '');

const filters: Record<InputKind, (text: string) => string> = {
  price: text =>
    text.startsWith('.')
      ? ''
      : text
          // A single digit typed behind a zero is dropped; a pasted amount only loses the zeros in front.
          .replace(/^0+\d$/, '0')
          .replace(/^0+(?=\d)/, '')
          .replace(/[^\d.]/g, '')
          .replace(/\.+/g, '.')
          .replace(/^(\d*\.)(.*)$/, (_, whole: string, rest: string) => whole + rest.replace(/\./g, ''))
          .replace(/(\.\d\d).*$/, '$1'),
  number: digits,
  NoEmoji: text => text.replace(EMOJI, ''),
  noChinese: text => text.replace(/[\u4E00-\u9FA5]/g, ''),
  positiveInteger: text => digits(text).replace(/^0+/, ''),
};

/** The typed text without what its kind of field does not take. */
export const verifyInput = (kind: InputKind, text: Typed) => filters[kind]?.(plain(text)) ?? '';

/** An amount with at most two decimals. */
export const MONEY_RULE = (text: Typed) => verifyInput('price', text);
export const moneyCheck = MONEY_RULE;
/** Digits and points. */
export const NUM_RULE = (text: Typed) => plain(text).replace(/[^\d.]/g, '');
/** A phone number, which may have signs within, without what comes along from a list of contacts. */
export const PHONE_RULE = (text: Typed) => plain(text).replace(/[\s\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '');
export const NUMBER_RULE = (text: Typed) => verifyInput('number', text);
/**
 * Takes the blanks out of a name or a search word. To be called when typing has ended: while Chinese is being typed, an
 * iPhone puts blanks between the syllables, and taking them out would break the word.
 */
export const withoutBlanks = (text: Typed) => plain(text).replace(/\s/g, '');
/** Letters, digits and Chinese. */
export const noSpecialChar = (text: Typed) => plain(text).replace(/[^A-Za-z0-9\u3400-\u4DBF\u4E00-\u9FFF]/g, '');

export const testMobile = (text: Typed) => /^1[3-9]\d{9}$/.test(plain(text));
export const testEmail = (text: Typed) => /^[\w.+-]+@(?:[\w-]+\.)+[A-Za-z]{2,}$/.test(plain(text));
/** True when the text is NOT made of digits alone. */
export const testNumber = (text: Typed) => !/^\d+$/.test(plain(text));
export const isNUMBER = (text: Typed) => /^-?\d+(?:\.\d+)?$/.test(plain(text).trim());
/** 1 for a privacy number, a mobile number with an extension such as 13800000000_1234; else 0. */
export const checkNumberType = (phone: Typed) =>
  /^1[3-9]\d{9}(?:[_｜|转*-]|分机号?)\d{1,4}$/.test(plain(phone).trim()) ? 1 : 0;
export const isValidHexColor = (text: Typed) => /^#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.test(plain(text));
