/*
 * Draws pictures that consist mainly of words, such as headings, ribbons, tags, buttons and
 * stamps, and supplies the text line that other picture modules use too. Widths are estimated from
 * the letters instead of measured, and that estimate both sizes some canvases and shrinks text
 * that is too long for its room. Each shape function opens a canvas, takes its gradient from it if
 * it needs one, and finishes it with the text placed by the shared line function. A table at the
 * end maps whole file names to calls of these functions with fixed words.
 */
import type {PictureName} from './name';
import {Canvas, escapeText, repeat, xml} from './svg';

/**
 * The family names are in single quotes so that they can sit inside the double-quoted attribute.
 */
const font = `font-family="'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei',sans-serif"`;

/** How wide a text runs at size 1: Latin letters take about half of a Chinese one. */
export const textWidth = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\u2e7f' ? 1 : 0.58), 0);

/** One line of text, squeezed where it would not fit. */
export function line(text: string, x: number, y: number, size: number, room: number, more = ''): string {
  // The size only ever shrinks. Eight Chinese letters in a room of 320 allow 320 / 8 = 40, so a
  // wanted 50 becomes 40, while four letters would allow 80 and keep 50. Math.max stops an empty
  // text, whose width is 0, from dividing by zero and writing Infinity into the attribute.
  const fitting = Math.min(size, room / Math.max(1, textWidth(text)));
  return xml`<text x="${x}" y="${y}" font-size="${fitting}" ${font} ${more}>${escapeText(text)}</text>`;
}

/**
 * These pairs are the shades of tags. The first colour starts the gradient and the second ends it;
 * a third would be ignored, as tag unpacks just two.
 */
const red = ['#ff7a5c', '#f0383b'];
const orange = ['#ffb45c', '#f58634'];
const gold = ['#f7cf86', '#d99b3c'];
const green = ['#3dbb72', '#048F40'];
const blue = ['#9cc3f5', '#5b8fe0'];
const violet = ['#c3a1ee', '#8463dc'];
const grey = ['#b9b9b9', '#9a9a9a'];

/** A heading as a picture. */
function heading(text: string, shades = ['#ff5a4e', '#d81e2c']): string {
  // The canvas grows with the text: four Chinese letters give 4 * 44 + 20 = 196. Allowing 44 for
  // each unit of width against a font size of 42 means that line never has to shrink a heading.
  const width = Math.round(textWidth(text) * 44 + 20);
  const canvas = new Canvas(width, 60);
  const ink = canvas.linear(shades);
  return canvas.finish(
    line(text, width / 2, 45, 42, width, `font-weight="800" font-style="italic" text-anchor="middle" fill="${ink}"`),
  );
}
/** For coloured grounds. */
const bright = (text: string) => heading(text, ['#fff6d8', '#f5c065']);

/** A heading on a red ribbon, legible on any ground. */
function ribbon(text: string): string {
  // The two tails are painted first and reach under the body, which covers them from x 60 to 110
  // and from 370 to 420. The letter spacing is not part of the width estimate, so the text gets a
  // room of 320 within a body of 360.
  const canvas = new Canvas(480, 136);
  return canvas.finish(
    `<path d="M4 34H110V124H4L34 79ZM476 34H370V124H476L446 79Z" fill="#b81f2b"/><path d="M60 14H420V106H60Z" fill="${canvas.linear(['#ff6a52', '#dc2635'])}"/><path d="M60 24H420M60 96H420" stroke="#ffd98a" stroke-width="3"/>${line(text, 240, 78, 50, 320, 'font-weight="800" text-anchor="middle" letter-spacing="2" fill="#fff3d6"')}`,
  );
}

/** A small coloured label with one rounded corner less. */
function tag(text: string, [from, to] = red): string {
  // For "限时价 ¥399" the three Chinese letters count 3 and the five others 0.58 each, 5.9 together,
  // so the tag is 5.9 * 26 + 28 = 181 wide after rounding.
  const width = Math.round(textWidth(text) * 26 + 28);
  const canvas = new Canvas(width, 44);
  return canvas.finish(
    `<path d="M18 0H${width - 18}a18 18 0 0 1 18 18V26a18 18 0 0 1-18 18H0V18A18 18 0 0 1 18 0Z" fill="${canvas.linear(
      [from, to],
      0,
    )}"/>${line(text, width / 2, 31, 25, width, 'font-weight="700" text-anchor="middle" fill="#fff"')}`,
  );
}

/**
 * The colours are the top and foot of the face, the text and the rim. The default stands for the
 * whole list, so a caller who passes colours must give all four. The rim is the same rounded shape
 * set 6 lower and painted first, so it shows only below the face.
 */
function button(text: string, [top, foot, ink, edge] = ['#fff0b8', '#ffc14d', '#c52a1c', '#c9781a']): string {
  const canvas = new Canvas(480, 112);
  return canvas.finish(
    `<rect y="6" width="480" height="104" rx="52" fill="${edge}" fill-opacity=".45"/><rect width="480" height="104" rx="52" fill="${canvas.linear(
      [top, foot],
    )}"/>${line(text, 240, 67, 42, 420, `font-weight="800" text-anchor="middle" fill="${ink}"`)}`,
  );
}

/** A rubber stamp, set at a slant. */
function stamp(text: string, ink = '#f0635a'): string {
  // The group sets no fill and a coloured stroke for the rings and bars. Text inside inherits
  // both, so the word has to set its own fill and switch the stroke off, or it would appear as
  // bare outlines.
  const canvas = new Canvas(225, 225);
  return canvas.finish(
    `<g transform="rotate(-16 112 112)" fill="none" stroke="${ink}" stroke-opacity=".85"><circle cx="112" cy="112" r="96" stroke-width="6"/><circle cx="112" cy="112" r="84" stroke-width="2" stroke-dasharray="5 5"/><path d="M20 84H205M20 142H205" stroke-width="3" stroke-opacity=".35"/>${line(text, 112, 130, 48, 160, `font-weight="800" text-anchor="middle" fill="${ink}" stroke="none"`)}</g>`,
  );
}

/** Three bars, as many of them filled as the password is strong, and the word for it. */
function strength(level: number, word: string, ink: string): string {
  // Bars start at x 0, 54 and 108. With level 2 the first two take the ink and the third stays
  // grey; the word begins at 174, clear of the last bar's end at 156.
  const canvas = new Canvas(216, 40);
  return canvas.finish(
    `${repeat(3, i => `<rect x="${i * 54}" y="14" width="48" height="12" rx="6" fill="${i < level ? ink : '#e3e3e3'}"/>`)}${line(word, 174, 30, 28, 40, `font-weight="700" fill="${ink}"`)}`,
  );
}

/** The bar above a sign-up: its three steps, the first `reached` of them lit. */
function progress(reached: number): string {
  const canvas = new Canvas(620, 120);
  const ink = (lit: boolean) => (lit ? '#f0383b' : '#cfc6c2');
  // The discs are centred at x 96, 310 and 524. A step is lit when its index is below the number
  // reached, so 2 lights the first two.
  const steps = ['提交资料', '平台审核', '报名成功'].map((text, i) => {
    const x = 96 + i * 214;
    const lit = i < reached;
    return `<circle cx="${x}" cy="36" r="24" fill="${ink(lit)}"/>${line(String(i + 1), x, 46, 28, 30, 'font-weight="700" text-anchor="middle" fill="#fff"')}${line(text, x, 98, 27, 180, `text-anchor="middle" fill="${lit ? '#f0383b' : '#8c8581'}"`)}`;
  });
  // A link is lit only when the step at its right end is. With 2 reached, the first link passes 1
  // < 2 and the second fails 2 < 2. The 214 here must match the spacing of the discs.
  const way = [0, 1].map(i => `<path d="M${130 + i * 214} 36h146" stroke="${ink(i + 1 < reached)}" stroke-width="5"/>`);
  return canvas.finish(way.join('') + steps.join(''));
}

/**
 * Kept apart because several names below share these two stamps.
 */
const stamped = {done: () => stamp('已完成'), open: () => stamp('未完成', '#a6a6a6')};

/**
 * The values are functions, so loading the module draws nothing and a lookup draws just the one
 * picture. Keys must equal the file part of a name exactly, and the lookup accepts own keys only,
 * so names such as "constructor" find nothing here.
 */
const lettered: Record<string, () => string> = {
  apphomedialogpage_title: () => heading('花店生意，一站搞定'),
  home_hc_title_kill: () => heading('限时秒杀'),
  samecity_icon: () => heading('同城花材'),
  hot: () => heading('热门搜索'),
  deposit_help_toptext: () => bright('保证金说明'),
  newuser_title1: () => heading('爆单攻略'),
  xinsou_title1: () => heading('新手任务'),
  howtoinvoice_title: () => bright('如何开具发票'),
  signup_review_title: () => heading('审核中'),
  signup_review_fail_title: () => heading('审核未通过'),
  signup_review_success_title: () => heading('报名成功'),
  signuppage_sign_icon_title1: () => heading('花店活动报名'),
  signuppage_sign_icon_title2: () => heading('填写报名资料'),
  signuppage_sign_icon_title3: () => heading('上传店铺照片'),
  // These three differ only in the count: 1 lights the first disc and no link, 3 lights all the
  // discs and both links.
  signuppage_sign_icon_porgress1: () => progress(1),
  signuppage_sign_icon_porgress2: () => progress(2),
  signuppage_sign_icon_porgress3: () => progress(3),
  signuppage_sign_icon_apply: () => button('提交报名'),
  signuppage_sign_icon_back: () => button('返回'),
  signuppage_sign_icon_replay: () => button('重新提交'),
  dyorderprogress_title: () => bright('订单打印全流程'),
  simulate_order_title: () => heading('模拟接单'),
  cv_join_title_1: () => ribbon('官方合作'),
  cv_join_title_3: () => ribbon('直播间实景'),
  cv_join_title_5: () => ribbon('团队风采'),
  cv_join_title_7: () => ribbon('入驻流程'),
  cv_join_title_8: () => ribbon('常见问题'),
  cv_join_title_9_qixi: () => ribbon('七夕战报'),
  cv_join_title_10_qixi: () => ribbon('七夕花店榜单'),
  cv_join_festival_title_qixi: () => ribbon('七夕订单再创新高'),
  zq_cv_progress_step_1: () => bright('提交报名'),
  zq_cv_progress_step_2: () => bright('完善资料'),
  zq_cv_progress_step_3: () => bright('签订协议'),
  zq_cv_progress_step_4: () => bright('资质审核'),
  zq_cv_progress_step_5: () => bright('入驻成功'),
  order_quote_price_dowait: () => tag('待报价', orange),
  order_quote_price_losta: () => tag('已被接', grey),
  order_quote_price_lostc: () => tag('已过期', grey),
  waitreceiveorders_hc_order_state_offer: () => tag('等待报价', green),
  order_other_city: () => tag('跨城'),
  order_modify_tip: () => tag('改'),
  printer_price: () => tag('限时价 ¥399'),
  jbang: () => tag('解绑', grey),
  withdraw_recommend: () => tag('推荐'),
  im_official_icon: () => tag('官方'),
  'badge-hot': () => tag('热门'),
  'badge-new': () => tag('上新', orange),
  vip_detail_vip: () => tag('VIP', gold),
  home_nkstore_icon: () => tag('VIP 店铺', gold),
  home_nkstore_icon_pt: () => tag('标准店铺', blue),
  icon_cv_store: () => tag('Corvane', violet),
  icon_store_bzj_r1: () => tag('保障 1 级', blue),
  icon_store_bzj_r2: () => tag('保障 2 级', green),
  icon_store_bzj_r3: () => tag('保障 3 级', orange),
  icon_store_bzj_r4: () => tag('保障 4 级', red),
  icon_store_bzj_r5: () => tag('保障 5 级', gold),
  special_order: () => stamp('特别订单'),
  // The ink passed here colours rings, bars and word alike, so grey turns the whole stamp grey.
  order_yinzhang_gray: () => stamp('已被抢', '#a6a6a6'),
  coupon_expired: () => stamp('已过期', '#a6a6a6'),
  code_cancel: () => stamp('已核销', '#a6a6a6'),
  violation_stamp_accepted: () => stamp('已扣分'),
  violation_stamp_lifted: () => stamp('已撤销', '#a6a6a6'),
  credit_score_yinzhang_finish: stamped.done,
  newcreditpoints_finished: stamped.done,
  newcreditpoints_unfinished: stamped.open,
  newcreditpoints_payover: () => stamp('已缴纳'),
  newcreditpoints_notpayover: () => stamp('未缴纳', '#a6a6a6'),
  take_order_finished: stamped.done,
  zq_cv_success_icon: stamped.done,
  receiverebate_drawdown: () => button('一键领取'),
  receiverebate_know: () => button('我知道了'),
  tiktok_button: () => button(''),
  // This button replaces the default colours, with white text on a red face.
  bankbtn: () => button('＋ 添加银行卡', ['#ff7a68', '#f2383b', '#ffffff', '#f2a79c']),
  password_weak: () => strength(1, '弱', '#f0383b'),
  password_middle: () => strength(2, '中', '#f5962e'),
  password_strong: () => strength(3, '强', '#27a862'),
};

/** Pictures that are a word: headings, tags, stamps and picture buttons. */
export const drawLettered = ({file}: PictureName): string | undefined =>
  Object.hasOwn(lettered, file) ? lettered[file]() : undefined;
