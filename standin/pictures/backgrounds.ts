/*
 * Draws the ground for page tops, cards and strips, choosing size and colours by matching the file
 * name against an ordered table of patterns. The matched row decides whether the gradient runs out
 * into transparency at the foot or fills the whole picture. Faint petals and leaves go over it,
 * and a few exact file names add a sign or a coloured corner. Names of VIP levels take their upper
 * colour from the app's own level data, so the two stay in step.
 */
import {VipPrivilegeTable} from '../../src/Page/Store/vip/VipPrivilegeTable';
import {outline} from './icons';
import type {SymbolName} from './meanings';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/** From the top of a background to its foot. White text stands on the first two of the strong ones. */
const shades = {
  red: ['#f4473f', '#f9604f', '#ffd9cf'],
  blush: ['#ffd8d6', '#ffe9e6', '#fff8f6'],
  mint: ['#c9ecd6', '#e2f5ea', '#f5fbf7'],
  green: ['#0b9a4a', '#27a35c', '#d3f0dd'],
  teal: ['#119a7d', '#1c9f83', '#d5f2ea'],
  blue: ['#3f80ea', '#5089ee', '#dce9fd'],
  gold: ['#f6cf8c', '#fbe3b6', '#fff6e2'],
  dark: ['#2f2a3a', '#4a4258', '#6d6280'],
} as const;

type Shade = keyof typeof shades;

/** Size, colour, and whether the foot fades into the page below, or from which per cent on. First match holds. */
const table: [RegExp, width: number, height: number, shade: Shade, fades?: boolean | number][] = [
  [/^zqhome_bg$/, 750, 826, 'red', true],
  [/^zqhome_bg_hyteacher/, 750, 420, 'teal', 66],
  [/^zqhome_bg_organization/, 750, 580, 'teal', true],
  [/supplier_topback/, 750, 580, 'green', true],
  [/^usercenter_bg_(hy|org)/, 750, 520, 'teal', 66],
  [/^usercenter_bg_supplier/, 750, 520, 'green', 66],
  [/^usercenter_bg/, 750, 520, 'red', 66],
  [/changeusertype_bg/, 750, 520, 'red', true],
  [/home_app_bg|simulate_background/, 750, 1624, 'blush'],
  [/home_sign_integral_bg/, 750, 374, 'red'],
  [/receiverebate_bg/, 750, 1200, 'red', true],
  [/drawdownmodal/, 750, 854, 'red'],
  [/redpacketbg/, 620, 274, 'gold'],
  [/newcomer_bg/, 750, 376, 'red'],
  [/newusercompleteguide|stage_|recharge_success/, 620, 690, 'blush', true],
  [/otherprovince/, 520, 310, 'red', true],
  [/not_quality_store/, 768, 760, 'gold', true],
  [/order_rule_top/, 620, 160, 'red'],
  [/user_guide_bg/, 750, 58, 'blush'],
  [/hc_order_bg/, 750, 260, 'green'],
  [/address_bg/, 702, 80, 'blush'],
  [/lowprice|order_examine/, 750, 64, 'gold'],
  [/corvanetipbg/, 620, 700, 'gold', true],
  [/hot_price_bg/, 506, 175, 'green', true],
  [/goodorderbg/, 750, 120, 'gold'],
  [/^orderdetail_(problem)?pricebg/, 750, 120, 'red'],
  [/(good|problem|)(order|price)_?bg$/, 750, 200, 'red'],
  [/live_bg/, 750, 992, 'teal', true],
  [/hy_service_bg/, 750, 1624, 'mint'],
  [/topic_bg/, 750, 110, 'blush'],
  [/saas_tool_bg_green/, 690, 165, 'mint'],
  [/saas_tool_bg/, 690, 165, 'blush'],
  [/org_auth_bg/, 690, 165, 'mint'],
  [/deposit_help_top/, 750, 500, 'red', true],
  [/textbg/, 360, 72, 'blush'],
  [/hy_usercenter_bg|my_income|org_auth|hy_org|hys_bg/, 750, 534, 'teal'],
  [/riskarea/, 750, 500, 'red'],
  [/hotstyle/, 750, 460, 'blush'],
  [/vip/, 750, 722, 'dark'],
  [/howtoinvoice/, 620, 549, 'blue'],
  [/credit|rank/, 750, 630, 'blue'],
  [/cv_top_bg/, 750, 611, 'dark', true],
  [/cv_|corvane|tiktok|zhimai/, 750, 900, 'gold'],
  [/help|search_(navi_)?bg|service/, 750, 420, 'red'],
  [/user_background|dynamic/, 750, 600, 'teal'],
  [/header|notice|top/, 750, 375, 'red'],
];

/** Petals and leaves that float behind a page's title; faint enough for text on top. */
function drift(name: PictureName, width: number, height: number, canvas: Canvas): string {
  // The height passed in may be less than the picture's, so that nothing floats where the ground
  // has faded out.
  const {random} = name;
  const unit = Math.min(width, height);
  // Five petals, 72 degrees apart, so a random turn of up to 72 degrees already gives every
  // position the blossom can take.
  const blossom = repeat(5, i => `<path d="M0-6C-26-24-26-66 0-80 26-66 26-24 0-6Z" transform="rotate(${i * 72})"/>`);
  const leaf = '<path d="M0 0C-26-26-22-70 0-96 22-70 26-26 0 0ZM0 0V-80"/>';
  // Each spot holds x and y as shares of the area, then the scale per unit of its shorter side. On
  // an area of 750 by 294 the first blossom sits at (675, 65) with scale 1.53, which makes its
  // petals about 122 long.
  const spots = [
    [0.9, 0.22, 0.0052, blossom],
    [0.72, 0.62, 0.0026, blossom],
    [0.06, 0.5, 0.0034, leaf],
    [0.5, 0.12, 0.0016, blossom],
    [0.98, 0.86, 0.004, leaf],
    [0.22, 0.9, 0.002, blossom],
  ] as const;
  return `<g fill="#fff" fill-opacity=".11" stroke="#fff" stroke-opacity=".16" stroke-width="1.2">${spots
    .map(([x, y, size, shape]) => canvas.place(shape, x * width, y * height, size * unit, random.between(0, 72)))
    .join('')}</g>`;
}

/** Some heads of cards have nothing written over them, so they bear a sign. */
const emblems: Record<string, SymbolName> = {
  order_rule_top_bg: 'clipboard-check',
  orderinvoicemanage_notice_bg: 'megaphone',
  store_auth_coupon_header: 'party-popper',
};
/**
 * A pale halo, a white disc and the symbol in a square 1.2 r wide, centred on the disc. In a card
 * 160 high, r is 48 and the halo's radius 62.4, so it stays inside the card.
 */
const emblem = (symbol: SymbolName, x: number, y: number, r: number) =>
  xml`<circle cx="${x}" cy="${y}" r="${r * 1.3}" fill="#fff" fill-opacity=".18"/><circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".92"/>${outline(symbol, '#f0383b', x - r * 0.6, y - r * 0.6, r * 1.2, 2)}`;

/** Where the band with an order's price counts down, on a ground of its own. */
const countdowns: Record<string, string> = {
  orderdetail_goodorderbg: '#7a4a22',
  orderdetail_pricebg: '#fff3f0',
  orderdetail_problempricebg: '#fff3f0',
};

/** Ground for page tops, cards and strips. */
export function drawBackground(name: PictureName): string {
  // The order of the rows matters: "orderdetail_pricebg" must meet its own row, 120 high, before
  // the broader price pattern that would make it 200. Names that match nothing get a fading blush
  // ground of 750 by 500.
  const [, width, height, shade, fades] = table.find(([pattern]) => pattern.test(name.file)) ?? [
    0,
    750,
    500,
    'blush' as const,
    true,
  ];
  // The hasOwn check keeps a file name such as "constructor" from finding something inherited from
  // Object. Without an entry the value is false, and the markup below leaves the sign out; the
  // corner works the same way.
  const sign = Object.hasOwn(emblems, name.file) && emblems[name.file];
  const corner = Object.hasOwn(countdowns, name.file) && countdowns[name.file];
  // The corner keeps its place however high the band is.
  const canvas = new Canvas(width, height, corner ? 'stretched' : true);
  const level = VipPrivilegeTable.levData.find(({level}) => name.file === `vip_header_bg_lev_${level}`);
  // A level name falls to the vip row, which does not fade, so the foot is not read here. If that
  // row were made to fade, levels would need a foot colour too.
  const [top, middle, foot] = level ? [level.color, '#2f2a3a', ''] : shades[shade];
  // A number sets where the middle colour is reached; plain true means 58 per cent.
  const from = typeof fades === 'number' ? fades : 58;
  // With 66 the middle colour stands at 66 per cent, the foot at 94, and the last stop is the foot
  // colour with alpha 00, so the edge melts into the page without a change of hue. Grounds that do
  // not fade use two colours on a slant.
  const fill = canvas.linear(
    fades ? [top, `${middle} ${from}%`, `${foot} ${from + 28}%`, `${foot}00`] : [top, middle],
    fades ? 90 : 40,
  );
  // The corner's path has fixed coordinates for a band of 750 by 120, the size that the table
  // gives all three countdown names. Its left edge slants from 508 at the top to 484 at the foot.
  // Change that size and the path must change with it.
  return canvas.finish(
    `<rect width="${width}" height="${height}" fill="${fill}"/>${drift(name, width, height * (fades ? 0.7 : 1), canvas)}${sign ? emblem(sign, width / 2, height / 2, height * 0.3) : ''}${corner ? `<path d="M508 0H750V120H484Z" fill="${corner}"/>` : ''}`,
  );
}
