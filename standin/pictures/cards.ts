/*
 * Builds the grounds of pop-ups, coupons and wide buttons, looked up by the exact file name in a
 * table of functions, so a picture is drawn when it is asked for and not at load. Most pop-ups go
 * through one card painter that takes a set of options and scales its head and mark from the
 * height. Extra decoration is passed in as a function, because it needs the canvas that the card
 * painter creates. The lookup accepts the table's own keys alone, so a name like "constructor"
 * yields undefined.
 */
import {blooms} from './blooms';
import {tints} from './colours';
import {greens} from './greens';
import {outline} from './icons';
import {line} from './lettering';
import type {SymbolName} from './meanings';
import type {PictureName} from './name';
import {qrCode} from './qr';
import {Canvas, repeat, xml} from './svg';

/** Scraps of paper in the air, the same on every card. */
const confetti = (width: number, height: number) =>
  repeat(16, i => {
    // Multiplying by 61 and taking the rest by 100 scatters the pieces without chance: 0, .61,
    // .22, .83 and so on. As 61 and 100 share no factor, no two of the 16 land in the same column.
    const x = ((i * 61) % 100) / 100;
    // Another factor, 37, keeps the heights from following the columns: .11, .48, .85, .22.
    const y = ((i * 37 + 11) % 100) / 100;
    const ink = ['#ffc857', '#ff8a78', '#8fd6b4', '#9cc3f5'][i % 4];
    // The piece turns around its own corner, so the same position is written again as the centre
    // of the rotation.
    return xml`<rect x="${24 + x * (width - 60)}" y="${16 + y * height}" width="14" height="8" rx="2" fill="${ink}" transform="rotate(${i * 40} ${24 + x * (width - 60)} ${16 + y * height})"/>`;
  });

/**
 * The height is the one measure a card must give; what is left out takes the painter's defaults.
 */
interface Look {
  height: number;
  width?: number;
  /** From the card's head to its white part. */
  head?: [string, string];
  /** The mark in the middle of the head. */
  symbol?: SymbolName;
  /**
   * Light and deep end of the mark's gradient; the deep one also tints the pale halo around it.
   */
  tone?: [string, string];
  party?: boolean;
  /**
   * Gets the card's own canvas, so gradients made here belong to the same picture. Its result is
   * painted last, above paper scraps and mark.
   */
  more?: (canvas: Canvas) => string;
}

/** The ground of a card on a darkened screen: its head bears the mark, its lower part stays white for the text. */
function card({
  width = 620,
  height,
  head = ['#ffd9d2', '#fff4f1'],
  symbol,
  tone = ['#ff9a87', '#f4504a'],
  party,
  more,
}: Look) {
  const canvas = new Canvas(width, height);
  // Shares of the height keep the mark inside the head. At 700 the middle is 189, the radius 101.5
  // and the halo 137, so it ends at y 326, above the head's end at 364.
  const middle = height * 0.27;
  const r = height * 0.145;
  // Stays undefined without a symbol; like a missing party or extra part it goes through the xml
  // tag, as a plain template would print the word.
  const mark =
    symbol &&
    xml`<circle cx="${width / 2}" cy="${middle}" r="${r * 1.35}" fill="${tone[1]}" fill-opacity=".13"/><circle cx="${width / 2}" cy="${middle}" r="${r}" fill="${canvas.linear(tone, 60)}"/>${outline(symbol, '#fff', width / 2 - r * 0.6, middle - r * 0.6, r * 1.2, 2.4)}`;
  // The head's path repeats the sheet's corner radius of 32; if they differ, corners stick out.
  // Its gradient ends in white and so melts into the lower part.
  return canvas.finish(
    xml`<rect width="${width}" height="${height}" rx="32" fill="#fff"/><path d="M0 32A32 32 0 0 1 32 0H${width - 32}a32 32 0 0 1 32 32V${height * 0.52}H0Z" fill="${canvas.linear([head[0], `${head[1]} 60%`, '#ffffff'])}"/>${party && confetti(width, height * 0.4)}${mark}${more?.(canvas)}`,
  );
}

/**
 * The leaves are laid down first and the rose covers the point where they meet.
 */
const posy = (canvas: Canvas, x: number, y: number, size: number) =>
  xml`${canvas.place(greens.leaves(canvas), x, y, size * 1.3, -52)}${canvas.place(greens.leaves(canvas), x, y, size * 1.3, 48)}${canvas.place(blooms.rose(canvas, tints.pink), x, y, size)}`;

/** Flowers on a card's upper edge. */
function decoration(): string {
  const canvas = new Canvas(160, 120);
  return canvas.finish(posy(canvas, 80, 66, 0.86));
}

/** A coupon that is given away as a whole: what it is for, and a tear-off end. */
function coupon(symbol: SymbolName, title: string, text: string, [light, deep]: [string, string]): string {
  // The notches span x 400 to 428 and the dashed line runs through their middle at 414. Title and
  // text have 264 from x 134, so they end at 398, just before the tear-off.
  const canvas = new Canvas(560, 140);
  return canvas.finish(
    xml`<path d="M20 0H400a14 14 0 0 0 28 0H540a20 20 0 0 1 20 20V120a20 20 0 0 1-20 20H428a14 14 0 0 0-28 0H20a20 20 0 0 1-20-20V20A20 20 0 0 1 20 0Z" fill="${canvas.linear([light, deep], 0)}"/><path d="M414 24V118" stroke="#fff" stroke-width="3" stroke-dasharray="7 8"/><circle cx="72" cy="70" r="42" fill="#fff" fill-opacity=".25"/>${outline(symbol, '#fff', 46, 44, 52)}${line(title, 134, 66, 35, 264, 'font-weight="700" fill="#fff"')}${line(text, 134, 104, 24, 264, 'fill="#fff" fill-opacity=".9"')}${line('已到账', 488, 82, 32, 110, 'font-weight="700" text-anchor="middle" fill="#fff"')}`,
  );
}

/** A wide button with its symbol at the left; the screen writes the text beside it. */
function symbolButton(symbol: SymbolName, [light, deep]: [string, string]): string {
  const canvas = new Canvas(477, 114);
  return canvas.finish(
    xml`<rect width="477" height="114" rx="20" fill="${canvas.linear([light, deep], 0)}"/><circle cx="82" cy="57" r="39" fill="#fff" fill-opacity=".24"/>${outline(symbol, '#fff', 58, 33, 48)}`,
  );
}

/** The academy's membership card and what it holds. */
function memberCard(): string {
  const canvas = new Canvas(623, 448);
  const gold = canvas.linear(['#fff3d0', '#e7b85c'], 20);
  // Perks are spaced 138 apart from x 104, the fourth at 518; a fifth would lie at 656, outside
  // the width of 623.
  const perks: [SymbolName, string][] = [
    ['play', '课程畅看'],
    ['badge-percent', '购课折扣'],
    ['gift', '每月好礼'],
    ['headset', '专属答疑'],
  ];
  return canvas.finish(
    xml`<rect width="623" height="448" rx="32" fill="${canvas.linear(['#4a4258', '#2a2535'], 50)}"/><circle cx="560" cy="40" r="210" fill="#fff" fill-opacity=".05"/>${outline('crown', '#f0c76c', 44, 44, 64)}${line('学院 VIP 会员', 126, 94, 46, 440, `font-weight="800" fill="${gold}"`)}${line('会员期内，VIP课程免费学', 46, 166, 27, 500, 'fill="#e9dfcb"')}<path d="M44 204H579" stroke="#f0c76c" stroke-opacity=".35" stroke-width="2"/>${perks.map(([symbol, text], i) => xml`<circle cx="${104 + i * 138}" cy="288" r="44" fill="#f0c76c" fill-opacity=".16"/>${outline(symbol, '#f6d58a', 80 + i * 138, 264, 48)}${line(text, 104 + i * 138, 376, 26, 130, 'text-anchor="middle" fill="#f3e6c8"')}`)}`,
  );
}

/** The same among what was bought, where lessons have their cover. */
function memberCover(): string {
  const canvas = new Canvas(336, 228);
  return canvas.finish(
    xml`<rect width="336" height="228" fill="${canvas.linear(['#4a4258', '#2a2535'], 50)}"/><circle cx="310" cy="20" r="120" fill="#fff" fill-opacity=".05"/>${outline('crown', '#f0c76c', 124, 36, 88)}${line('VIP会员', 168, 182, 42, 280, 'font-weight="800" text-anchor="middle" fill="#f6d58a"')}`,
  );
}

/** After a sign-up: thanks, and the code that leads to an adviser. */
const thanks = () =>
  card({
    width: 550,
    height: 780,
    head: ['#ffcf6e', '#fff0cd'],
    party: true,
    // The code's 288 sits 16 inside the white square of 320 on each side, which keeps the light
    // margin a scanner needs. No symbol is given, so the head is free for the title.
    more: canvas =>
      xml`${line('提交成功', 275, 120, 60, 460, 'font-weight="800" text-anchor="middle" fill="#b5541c"')}${line('我们会尽快与您联系', 275, 176, 30, 460, 'text-anchor="middle" fill="#a3704a"')}<rect x="115" y="236" width="320" height="320" rx="16" fill="#fff" stroke="#f3d9a8" stroke-width="4"/><g transform="translate(131 252)">${qrCode('commit_success', 288)}</g>${line('扫码添加专属顾问', 275, 630, 32, 460, 'font-weight="700" text-anchor="middle" fill="#5c4a3f"')}${line('为您一对一服务', 275, 678, 27, 460, 'text-anchor="middle" fill="#9a8a7f"')}${canvas.place(greens.leaves(canvas), 40, 780, 1.1, 24)}${canvas.place(greens.leaves(canvas), 510, 780, 1.1, -24)}`,
  });

const green: [string, string] = ['#7fdc9d', '#27a862'];
/**
 * Keys are whole file names, unlike the patterns used for controls, so a renamed picture needs its
 * key renamed too.
 */
const cards: Record<string, () => string> = {
  dialog_bg: () =>
    card({width: 480, height: 526, more: canvas => posy(canvas, 414, 54, 0.56) + posy(canvas, 52, 46, 0.4)}),
  dyhelper_modal_bg: () => card({height: 700}),
  dyhelper_modal_icon: decoration,
  order_modal_bg_stage_1: () => card({height: 692, symbol: 'clipboard-check', party: true}),
  order_modal_bg_stage_2: () => card({height: 670, symbol: 'trophy', tone: ['#ffd977', '#f3a91f'], party: true}),
  deposit_recharge_success: () => card({height: 698, symbol: 'shield-check', tone: green, party: true}),
  // Width and tone equal the card's defaults but are written out, so a change of the defaults does
  // not reach this entry.
  newusercompleteguide_bg: () =>
    card({width: 620, height: 683, symbol: 'clipboard-check', tone: ['#ff9a87', '#f4504a'], party: true}),
  // Tone and logo share the same green pair, written in both places.
  hy_org_success_bg: () =>
    card({
      width: 632,
      height: 474,
      head: ['#bfeadd', '#effaf6'],
      symbol: 'school',
      tone: ['#5fd0ae', '#1f9a66'],
      party: true,
    }),
  popularize_retain_kqjd: () =>
    card({width: 544, height: 737, symbol: 'trophy', tone: ['#ffd977', '#f3a91f'], party: true}),
  popularize_retain_jst: () => card({width: 544, height: 737, symbol: 'rocket', party: true}),
  bg_commit_success: thanks,
  howtoinvoice_article: () => symbolButton('file-text', ['#ffb45c', '#f5822b']),
  howtoinvoice_video: () => symbolButton('video', ['#ff9a87', '#f4504a']),
  store_auth_coupon_hcsc: () => coupon('shopping-cart', '花材商城优惠券', '下单直接抵扣', ['#5cc484', '#1f9a57']),
  store_auth_coupon_tly: () => coupon('clipboard-list', '订单管家体验卡', '接单、打单更省心', ['#7fb4f8', '#3f7fe0']),
  store_auth_coupon_fastpush: () => coupon('rocket', '优先抢单体验券', '好订单先看到', ['#ffab5e', '#f1582e']),
  vip_card: memberCard,
  vip_thumb: memberCover,
};

/** Cards, coupons and wide picture buttons of pop-ups; undefined for every other name. */
export const drawCard = ({file}: PictureName): string | undefined =>
  Object.hasOwn(cards, file) ? cards[file]() : undefined;
