import {tints} from './colours';
import {outline} from './icons';
import type {PictureName} from './name';
import {Canvas, escapeText, repeat, xml} from './svg';

const font = `font-family="'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei',sans-serif"`;

/** How wide a text runs at size 1: Latin letters take about half of a Chinese one. */
export const textWidth = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\u2e7f' ? 1 : 0.58), 0);

/** One line of text, squeezed where it would not fit. */
export function line(text: string, x: number, y: number, size: number, room: number, more = ''): string {
  const fitting = Math.min(size, room / Math.max(1, textWidth(text)));
  return xml`<text x="${x}" y="${y}" font-size="${fitting}" ${font} ${more}>${escapeText(text)}</text>`;
}

/** A heading as a picture. */
function heading(text: string): string {
  const width = Math.round(textWidth(text) * 44 + 20);
  const canvas = new Canvas(width, 60);
  const ink = canvas.linear(['#ff5a4e', '#d81e2c']);
  return canvas.finish(
    line(text, width / 2, 45, 42, width, `font-weight="800" font-style="italic" text-anchor="middle" fill="${ink}"`),
  );
}

/** A small coloured label with one rounded corner less. */
function tag(text: string, [from, to]: string[] = ['#ff7a5c', '#f0383b']): string {
  const width = Math.round(textWidth(text) * 26 + 28);
  const canvas = new Canvas(width, 44);
  return canvas.finish(
    `<path d="M18 0H${width - 18}a18 18 0 0 1 18 18V26a18 18 0 0 1-18 18H0V18A18 18 0 0 1 18 0Z" fill="${canvas.linear(
      [from, to],
      0,
    )}"/>${line(text, width / 2, 31, 25, width, 'font-weight="700" text-anchor="middle" fill="#fff"')}`,
  );
}

function button(text: string): string {
  const canvas = new Canvas(480, 112);
  return canvas.finish(
    `<rect y="6" width="480" height="104" rx="52" fill="#c9781a" fill-opacity=".45"/><rect width="480" height="104" rx="52" fill="${canvas.linear(
      ['#fff0b8', '#ffc14d'],
    )}"/>${line(text, 240, 67, 42, 420, 'font-weight="800" text-anchor="middle" fill="#c52a1c"')}`,
  );
}

/** A rubber stamp, set at a slant. */
function stamp(text: string, ink: string): string {
  const canvas = new Canvas(225, 225);
  return canvas.finish(
    `<g transform="rotate(-16 112 112)" fill="none" stroke="${ink}" stroke-opacity=".85"><circle cx="112" cy="112" r="96" stroke-width="6"/><circle cx="112" cy="112" r="84" stroke-width="2" stroke-dasharray="5 5"/><path d="M20 84H205M20 142H205" stroke-width="3" stroke-opacity=".35"/>${line(text, 112, 130, 48, 160, `font-weight="800" text-anchor="middle" fill="${ink}" stroke="none"`)}</g>`,
  );
}

const grey = ['#b9b9b9', '#9a9a9a'];
const lettered: Record<string, () => string> = {
  apphomedialogpage_title: () => heading('花店生意，一站搞定'),
  home_hc_title_kill: () => heading('限时秒杀'),
  samecity_icon: () => heading('同城花材'),
  deposit_help_toptext: () => heading('保证金说明'),
  newuser_title1: () => heading('爆单攻略'),
  xinsou_title1: () => heading('新手任务'),
  howtoinvoice_title: () => heading('如何开具发票'),
  signup_review_title: () => heading('审核中'),
  signup_review_fail_title: () => heading('审核未通过'),
  signup_review_success_title: () => heading('报名成功'),
  dyorderprogress_title: () => heading('订单打印全流程'),
  simulate_order_title: () => heading('模拟接单'),
  order_quote_price_dowait: () => tag('待报价', ['#ffb45c', '#f58634']),
  order_quote_price_losta: () => tag('已被接', grey),
  order_quote_price_lostc: () => tag('已过期', grey),
  waitreceiveorders_hc_order_state_offer: () => tag('等待报价', ['#3dbb72', '#048F40']),
  order_other_city: () => tag('跨城'),
  jbang: () => tag('解绑', grey),
  withdraw_recommend: () => tag('推荐'),
  home_nkstore_icon: () => tag('VIP 店铺', ['#f7cf86', '#d99b3c']),
  home_nkstore_icon_pt: () => tag('标准店铺', ['#9cc3f5', '#5b8fe0']),
  icon_cv_store: () => tag('Corvane', ['#c3a1ee', '#8463dc']),
  order_yinzhang_gray: () => stamp('已被抢', '#a6a6a6'),
  credit_score_yinzhang_finish: () => stamp('已完成', '#f0635a'),
  newcreditpoints_finished: () => stamp('已完成', '#f0635a'),
  receiverebate_drawdown: () => button('一键领取'),
  receiverebate_know: () => button('我知道了'),
  tiktok_button: () => button('立即入驻'),
};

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
  zfb: ['支', '#3b82f0'],
  paypal: ['支', '#3b82f0'],
};

function lettersOf([letter, colour]: [string, string]): string {
  const canvas = new Canvas(120, 120);
  return canvas.finish(
    `<circle cx="60" cy="60" r="58" fill="${colour}"/><circle cx="60" cy="60" r="49" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="2.5"/>${line(letter, 60, 80, 56, 60, 'font-weight="700" text-anchor="middle" fill="#fff"')}`,
  );
}

const metals = [
  ['#ffe9a3', '#f2b134', '#b97812'],
  ['#f1f4f8', '#b4c0ce', '#77879a'],
  ['#f7d3b4', '#d99762', '#9c5f33'],
] as const;

/** A medal with a laurel for the first three places. */
function medal(place: number): string {
  const [light, body, shade] = metals[place - 1];
  const canvas = new Canvas(120, 120);
  const leaf = `<path d="M0 0C-9-4-12-14-6-22 3-18 5-8 0 0Z" fill="${body}"/>`;
  const laurel = repeat(5, i =>
    canvas.place(leaf, 60 - 46 * Math.cos(0.9 - i * 0.42), 66 + 42 * Math.sin(0.9 - i * 0.42), 0.9, -70 + i * 24),
  );
  return canvas.finish(
    `${laurel}<g transform="translate(120 0) scale(-1 1)">${laurel}</g><circle cx="60" cy="60" r="34" fill="${canvas.linear(
      [light, body],
      60,
    )}" stroke="${shade}" stroke-width="2.5"/><circle cx="60" cy="60" r="27" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2"/><text x="60" y="75" text-anchor="middle" font-size="40" font-weight="800" font-family="Georgia,serif" fill="${shade}">${place}</text>`,
  );
}

/** The large mark on top of a result: done, failed, or mind this. */
function result(kind: 'done' | 'failed' | 'mind'): string {
  const [light, deep, symbol] = (
    {
      done: ['#7fdc9d', '#27a862', 'check'],
      failed: ['#ff9d8b', '#ee4a48', 'x'],
      mind: ['#ffd07a', '#f58f2e', 'triangle-alert'],
    } as const
  )[kind];
  const canvas = new Canvas(240, 240);
  return canvas.finish(
    xml`<circle cx="120" cy="120" r="116" fill="${deep}" fill-opacity=".1"/><circle cx="120" cy="120" r="98" fill="${deep}" fill-opacity=".16"/><circle cx="120" cy="120" r="78" fill="${canvas.linear(
      [light, deep],
      60,
    )}"/>${outline(symbol, '#fff', 74, symbol === 'triangle-alert' ? 69 : 74, 92, 2.4)}`,
  );
}

/** One picture of a turning blossom; the screens show them one after another. */
function turning(part: number): string {
  const canvas = new Canvas(360, 360);
  const [shade, body, light] = tints.red;
  const fill = canvas.radial([shade, `${body} 60%`, light], 150);
  const petal = '<path d="M0-20C-44-50-56-124 0-150 56-124 44-50 0-20Z"/>';
  return canvas.finish(
    xml`<circle cx="180" cy="180" r="172" fill="#fff" fill-opacity=".92"/><circle cx="180" cy="180" r="160" fill="none" stroke="#ffd9d2" stroke-width="8"/><circle cx="180" cy="180" r="160" fill="none" stroke="${body}" stroke-width="8" stroke-linecap="round" stroke-dasharray="250 760" transform="rotate(${part * 360} 180 180)"/><g fill="${fill}" stroke="#fff" stroke-width="3" transform="translate(180 180) rotate(${part * 72}) scale(.86)">${repeat(5, i => `<g transform="rotate(${i * 72})">${petal}</g>`)}</g><circle cx="180" cy="180" r="26" fill="#ffe3a0"/>`,
  );
}

/** A red envelope with money in it; it sways where it can. */
function redPacket(sways: boolean): string {
  const canvas = new Canvas(200, 200);
  const sway =
    sways &&
    '<animateTransform attributeName="transform" type="rotate" values="-7 100 30;7 100 30;-7 100 30" dur="1.6s" repeatCount="indefinite"/>';
  return canvas.finish(
    xml`<g>${sway}<ellipse cx="100" cy="188" rx="46" ry="7" fill="#8c1410" fill-opacity=".25"/><rect x="42" y="18" width="116" height="160" rx="14" fill="${canvas.linear(
      ['#ff6a52', '#e0281f'],
      70,
    )}"/><path d="M42 32a14 14 0 0 1 14-14H144a14 14 0 0 1 14 14V70Q100 116 42 70Z" fill="#ff8566"/><path d="M42 70Q100 116 158 70" fill="none" stroke="#ffd98a" stroke-width="3"/><circle cx="100" cy="94" r="25" fill="${canvas.linear(
      ['#fff0b8', '#ffbe45'],
      60,
    )}" stroke="#fff" stroke-width="2"/>${line('¥', 100, 106, 32, 40, 'font-weight="800" text-anchor="middle" fill="#c9331f"')}<path d="M62 146H138M76 160H124" stroke="#ffd98a" stroke-opacity=".55" stroke-width="4" stroke-linecap="round"/></g>`,
  );
}

/** Pictures that speak by a word, a number or a verdict rather than a symbol. */
export function drawMark(name: PictureName): string | undefined {
  const {file} = name;
  if (Object.hasOwn(lettered, file)) return lettered[file]();
  if (/redpacket(_(left|right|coupons))?$/.test(file)) return redPacket(name.animated);
  const bank = /^bank_([a-z]+)$/.exec(file)?.[1] ?? /^(zfb)$|icon_(paypal)/.exec(file)?.slice(1).find(Boolean);
  if (bank && Object.hasOwn(banks, bank)) return lettersOf(banks[bank]);
  const place = /rank_(?:(one|first)|(two|second)|(three|third))/.exec(file);
  if (place) return medal(place.slice(1).findIndex(Boolean) + 1);
  const frame = /(rotarytable|rob)(\d+)$/.exec(file);
  if (frame) return turning(Number(frame[2]) / (frame[1] === 'rob' ? 21 : 6));
  if (/succe(ss|ed)|_complete$|wanchen/.test(file)) return result('done');
  if (/fail|_error$|icon_error/.test(file)) return result('failed');
  if (/warn|jingshi|auth_tishi|hc_prompt|top_icon|subaccount_warm/.test(file)) return result('mind');
  return undefined;
}
