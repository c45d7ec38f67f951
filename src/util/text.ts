// Text from outside, made safe for the place it goes to, and short texts for the screens.
import {textsIn} from './answers';
import {keyValueNotNull} from './lists';
import {type Amount, changeOneDecimal_f} from './money';

const plain = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? '');

/** For a query or a map link. */
export const linkValue = (value: unknown) =>
  // Half an emoji, left over by a length limit, cannot be encoded.
  encodeURIComponent(plain(value).replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** A literal for an injected statement; no text in it can end the script element around it. */
export const scriptValue = (value: unknown) =>
  (JSON.stringify(value) ?? 'null')
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

const entities: Record<string, string> = {'&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;'};
/** For HTML, between tags and in quoted attributes. */
export const htmlText = (value: unknown) => plain(value).replace(/[&<>"']/g, sign => entities[sign]);

const TAG = /<[a-z](?:"[^"]*"|'[^']*'|[^'">])*>/gi;
const HANDLER = /([\s"'/])on[a-z]+\s*=\s*("[^"]*"|'[^']*'|[^\s>]+)/gi;
/** HTML from outside without scripts, styles, frames and event handlers. */
export const withoutPrograms = (html: unknown): string =>
  plain(html)
    .replace(/<(script|style|iframe|object|noscript|template)\b[\s\S]*?(?:<\/\1\s*>|$)/gi, '')
    .replace(TAG, tag => tag.replace(HANDLER, '$1'));

const kind = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);
/** Reads JSON text. Unreadable text gives `otherwise`, and so does a list where a record is expected, or the reverse. */
export function readJson<T>(text: unknown): T | undefined;
export function readJson<T>(text: unknown, otherwise: T): T;
export function readJson<T>(text: unknown, otherwise?: T): T | undefined {
  let value = text;
  try {
    if (typeof text === 'string') value = JSON.parse(text);
  } catch {
    return otherwise;
  }
  const fits = typeof otherwise !== 'object' || otherwise === null || kind(value) === kind(otherwise);
  return fits ? ((value as T | null) ?? otherwise) : otherwise;
}

/** Below 0 when `a` is the older version, 0 when both are the same: 1.10 is newer than 1.9, and 1.2 is 1.2.0. */
export function compareVersions(a: string | number | null | undefined, b: string | number | null | undefined): number {
  const [first, second] = [a, b].map(version =>
    plain(version)
      .replace(/^\D+/, '')
      .split('.')
      .map(part => parseInt(part, 10) || 0),
  );
  for (let i = 0; i < Math.max(first.length, second.length); i++) {
    const difference = (first[i] ?? 0) - (second[i] ?? 0);
    if (difference) return Math.sign(difference);
  }
  return 0;
}

/** The query of an address, or of a bare query text; undefined when it cannot be decoded. */
export function parseQueryParams(url: string | null | undefined): Record<string, string> | undefined {
  const text = plain(url);
  const isAddress = text.startsWith('http') || text.includes('://');
  const start = text.indexOf('?') + 1;
  const query = isAddress ? (start ? text.slice(start) : '') : text;
  try {
    return Object.fromEntries(
      query
        .split('&')
        .filter(Boolean)
        .map(pair => {
          const [name, ...value] = pair.split('=');
          return [decodeURIComponent(name), decodeURIComponent(value.join('='))];
        }),
    );
  } catch (error) {
    console.warn('Query of an address cannot be read.', error);
    return undefined;
  }
}
export const getUrlQuery = (url: string | null | undefined) => parseQueryParams(url) ?? {};

/** Whether an address is that of a PDF: it ends with ".pdf", or is a data address of that type. */
export const is_pdf = (url: string | null | undefined) =>
  /^data:application\/pdf\b|^(?!data:)[^?#]*\.pdf(?:[?#]|$)/i.test(plain(url));

/** The value for display, or the substitute when it is empty. */
export const safeValue = (value: string | number | null | undefined, substitute = '') =>
  keyValueNotNull(value) ? String(value) : substitute;

/** The end of an order number, as couriers call it out. */
export const getOrderNo = (orderNo: string | number | null | undefined) => plain(orderNo).slice(-4);

/** A list as the servers send it: a list, or one text with commas. */
export const splice = (goods: readonly string[] | string | null | undefined): string[] =>
  (typeof goods === 'string' ? goods.split(',') : textsIn(goods)).filter(Boolean);
export const getGoodsImg = splice;

/** 800m, from one kilometre 3.2km. */
export function showDistance(metres: Amount): string {
  const whole = Math.round(Number(metres) || 0);
  return whole < 1000 ? `${whole}m` : `${changeOneDecimal_f(whole / 1000)}km`;
}

const vipTypes: Record<string, string> = {
  first_month: '月卡',
  continuous_month_card: '月卡',
  season_card: '季卡',
  year_card: '年卡',
};
/** What the academy's VIP card is called. */
export const getHyVipType = (code: string | null | undefined) => vipTypes[code ?? ''] ?? '';

/** The badge of a shop's credit score: its text ('' for none) and the name of the picture behind it. */
export function getCreditScoreInfo(score: Amount): {text: string; bgSource: string} {
  const points = Number(score) || 0;
  if (points >= 80) return {text: '优秀', bgSource: 'credit_score_excellent.png'};
  return points >= 60 ? {text: '良好', bgSource: 'credit_score_good.png'} : {text: '', bgSource: ''};
}

/** 138****0001; a shorter number stays as it is. */
export const maskMobile = (mobile: string | number | null | undefined) =>
  plain(mobile).replace(/^(\d{3})\d{4,}(\d{4})$/, '$1****$2');

/** The last part of a path or an address. */
export const fileName = (path: string): string => path.split(/[?#]/)[0]!.split('/').pop() ?? '';
