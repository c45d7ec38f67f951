/*
 * Draws signs for ways to pay, banks and couriers, and leaves other names to the caller by
 * returning undefined. The file name is looked up among the wallets first, then as a bank, then as
 * a courier; a wallet becomes a symbol on a rounded square, the other two a letter on a disc.
 */
import {outline} from './icons';
import {line} from './lettering';
import type {SymbolName} from './meanings';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';

/** Ways to pay and to be paid, told apart by colour and symbol; they bear nobody's logo. */
const wallets: Record<string, [SymbolName, light: string, deep: string]> = {
  balance: ['wallet', '#ffb36b', '#f4712f'],
  alipay: ['japanese-yen', '#6fb0ff', '#2f74e6'],
  'wechat-pay': ['scan-line', '#6fd497', '#1fa45a'],
  offline_pay: ['banknote', '#c3b0f7', '#7d5fd3'],
};
/**
 * The values must be keys of wallets. Other names for the same wallet lead there, so its colours
 * are kept in one place.
 */
const aliases: Record<string, string> = {zfb: 'alipay', withdraw_icon_paypal_md: 'alipay', wechat: 'wechat-pay'};

function wallet([symbol, light, deep]: [SymbolName, string, string]): string {
  const canvas = new Canvas(120, 120);
  return canvas.finish(
    xml`<rect width="120" height="120" rx="30" fill="${canvas.linear([light, deep], 60)}"/>${outline(symbol, '#fff', 23, 23, 74, 2.3)}`,
  );
}

/** Those who carry flowers through the city, and those who sell them for shops. */
const couriers: Record<string, [letter: string, colour: string]> = {
  ss: ['闪', '#e08a1e'],
  uu: ['U', '#e2603c'],
  dada: ['达', '#2f86c9'],
  takeaway_3: ['淘', '#f0662c'],
  takeaway_4: ['美', '#e5a50a'],
  takeaway_7: ['饿', '#2f86c9'],
};

/**
 * Most banks stand here twice, under a long and a short key, with the same letter and colour; a
 * change to one row belongs in its twin too.
 */
const banks: Record<string, [letter: string, colour: string]> = {
  gongshang: ['工', '#d8373f'],
  gs: ['工', '#d8373f'],
  nongye: ['农', '#1f9d86'],
  ny: ['农', '#1f9d86'],
  zhongguo: ['中', '#b8323e'],
  zg: ['中', '#b8323e'],
  jianshe: ['建', '#2a63b5'],
  js: ['建', '#2a63b5'],
  jiaotong: ['交', '#27408b'],
  jt: ['交', '#27408b'],
  zhaoshang: ['招', '#cf3a3a'],
  zs: ['招', '#cf3a3a'],
  guangda: ['光', '#7a3f98'],
  gd: ['光', '#7a3f98'],
  minsheng: ['民', '#2f9a5c'],
  ms: ['民', '#2f9a5c'],
  xingye: ['兴', '#2b5fa8'],
  xy: ['兴', '#2b5fa8'],
  default: ['银', '#8f97a6'],
};

function lettersOf([letter, colour]: [string, string]): string {
  const canvas = new Canvas(120, 120);
  return canvas.finish(
    `<circle cx="60" cy="60" r="58" fill="${colour}"/><circle cx="60" cy="60" r="49" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="2.5"/>${line(letter, 60, 80, 56, 60, 'font-weight="700" text-anchor="middle" fill="#fff"')}`,
  );
}

/**
 * Looks at the table's own keys alone. A plain table[key] would also find what objects inherit, so
 * a file named "constructor" would yield a function instead of undefined.
 */
const own = <T>(table: Record<string, T>, key = ''): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Signs of payment apps, banks and courier services; undefined for every other name. */
export function drawPaymentSign({file, path}: PictureName): string | undefined {
  const found = own(wallets, own(aliases, file) ?? file);
  if (found) return wallet(found);
  // "bank_gs" is looked up as "gs". The courier keys are short, so they count just for paths that
  // begin with "logos/"; elsewhere this is false, which the next line turns into undefined.
  const letters = own(banks, /^bank_([a-z]+)$/.exec(file)?.[1]) ?? (path.startsWith('logos/') && own(couriers, file));
  return letters ? lettersOf(letters) : undefined;
}
