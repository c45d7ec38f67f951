import {meaningOf, type Symbol} from './meanings';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';
import symbols from './symbols.json';

export const outline = (symbol: Symbol, paint: string, x: number, y: number, size: number, weight = 2) =>
  xml`<g transform="translate(${x} ${y}) scale(${size / 24})" fill="none" stroke="${paint}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${symbols[symbol].replace(/'/g, '"')}</g>`;

const inks: [words: string[], colour: string][] = [
  [['white'], '#ffffff'],
  [['gray', 'grey', 'hui'], '#a3a3a3'],
  [['red'], '#FB3C3F'],
  [['green'], '#048F40'],
  [['orange'], '#f5822b'],
  [['yellow'], '#f2a81d'],
  [['black'], '#333333'],
];

const inkOf = (name: PictureName, usual: string) => inks.find(([words]) => name.has(...words))?.[1] ?? usual;

export function lineIcon(symbol: Symbol, ink: string, weight = 2): string {
  return new Canvas(72, 72).finish(outline(symbol, ink, 0, 0, 72, weight));
}

/** A round, softly lit tile with a white symbol, as the menus have them. */
export function tileIcon(symbol: Symbol, [light, deep]: readonly [string, string]): string {
  const canvas = new Canvas(120, 120);
  return canvas.finish(
    xml`<circle cx="60" cy="60" r="60" fill="${canvas.linear(
      [
        [0, light],
        [1, deep],
      ],
      60,
    )}"/><path d="M18 102A59 59 0 0 0 119 52C92 60 40 66 18 102Z" fill="#fff" fill-opacity=".13"/>${outline(symbol, '#fff', 31, 31, 58, 2)}`,
  );
}

const disc = (ink: string, symbol: Symbol, colour = '#fff') =>
  new Canvas(72, 72).finish(
    xml`<circle cx="36" cy="36" r="33" fill="${ink}"/>${outline(symbol, colour, 16, 16, 40, 3)}`,
  );

/** Ticks, switches, crosses and arrows: the small parts that every form has. */
function control(name: PictureName): string | undefined {
  const {file} = name;
  const theme = /green|hc|hcs|hy/.test(file) ? '#048F40' : '#FB3C3F';
  if (/switch_o(n|ff)/.test(file)) {
    const on = file.includes('switch_on');
    return new Canvas(132, 78).finish(
      `<rect x="3" y="3" width="126" height="72" rx="36" fill="${on ? theme : '#dcdcdc'}"/><circle cx="${on ? 93 : 39}" cy="40" r="31" fill="#000" fill-opacity=".1"/><circle cx="${on ? 93 : 39}" cy="39" r="30" fill="#fff"/>`,
    );
  }
  if (
    /un_?select|no_?select|select_no\b|dis_?selcet|no_choose|noxuan|niming_hui|unchecked|check_(default|gray)|sel_normal|btn_normal|area_normal|select_disable/.test(
      file,
    )
  )
    return new Canvas(72, 72).finish('<circle cx="36" cy="36" r="31" fill="#fff" stroke="#c4c4c4" stroke-width="4"/>');
  if (/^istype$|area_selected/.test(file)) return lineIcon('check', theme, 2.6);
  if (
    /(^|_)select(ed)?\b|select_yes|selcet|choosed|xuanze|check(ed|_select|_active)|niming_redi|sel_active|btn_select/.test(
      file,
    )
  )
    return disc(theme, 'check');
  if (/control_slider/.test(file))
    return new Canvas(60, 60).finish(
      '<circle cx="30" cy="31" r="29" fill="#000" fill-opacity=".1"/><circle cx="30" cy="30" r="26" fill="#fff"/><circle cx="30" cy="30" r="10" fill="#FB3C3F"/>',
    );
  if (/image_remove|image_delete|photo_close|jbang|circle_close|close_circle/.test(file)) return disc('#8a8a8a', 'x');
  if (/close_eye|eye_close/.test(file)) return lineIcon('eye-off', inkOf(name, '#666666'));
  if (/area_push_exit|newcomer_close|us_close|honest_close|prompt_close|tiktok_close/.test(file))
    return new Canvas(96, 96).finish(
      xml`<circle cx="48" cy="48" r="44" fill="#000" fill-opacity=".18" stroke="#fff" stroke-width="4"/>${outline('x', '#fff', 22, 22, 52, 2)}`,
    );
  if (/close|clsoe|chacha/.test(file)) return lineIcon('x', inkOf(name, '#8c8c8c'), 2.2);
  if (/gougou/.test(file)) return lineIcon('check', '#29A770', 2.6);
  if (/statistic_(up|down)|sort_down/.test(file))
    return new Canvas(48, 48).finish(
      `<path d="M24 10 41 35Q42 38 38 38H10Q6 38 7 35Z" fill="#FB3C3F"${/down/.test(file) ? ' transform="rotate(180 24 24)"' : ''}/>`,
    );
  if (/back_top|go_top/.test(file))
    return new Canvas(186, 186).finish(
      xml`<circle cx="93" cy="97" r="80" fill="#000" fill-opacity=".08"/><circle cx="93" cy="93" r="78" fill="#fff"/>${outline('arrow-up-to-line', '#666', 54, 50, 78, 1.8)}`,
    );
  if (/down_?arrow|arrow_down|isdown|other_down|^down$|placeorder_open/.test(file))
    return lineIcon('chevron-down', inkOf(name, '#8c8c8c'));
  if (/up_?arrow|arrow_up|isup|packup|placeorder_close/.test(file))
    return lineIcon('chevron-up', inkOf(name, '#8c8c8c'));
  if (/right_arrow/.test(file)) return lineIcon('chevron-right', '#bfbfbf', 2.2);
  if (/arrow|^more$|home_more|icon_next|small_icon|icon_more|shopdetail_more/.test(file))
    return lineIcon('chevron-right', inkOf(name, '#8c8c8c'), 2.2);
  if (/(^|_)(back|return)(_white)?$/.test(file)) return lineIcon('chevron-left', inkOf(name, '#333333'), 2);
  return undefined;
}

const tiles =
  /^menu\/|_tool_|user_trade|icon_help_|homedialogpage_|homedialog_|new_?user_|new_icon|creditpointspage_|zqhome_|im_|buyflower_|sign_\d|vip_(limit|privilege)|apply_icon|custom_icon|order_icon\d|ordersearch_|coupon_/;

/** An interface icon: its last known word says what it shows; undefined when it has none. */
export function drawIcon(name: PictureName): string | undefined {
  const small = control(name);
  if (small) return small;
  const meaning = meaningOf(name.fileWords);
  if (!meaning) return undefined;
  if (tiles.test(name.path)) return tileIcon(meaning.symbol, meaning.tone);
  return lineIcon(meaning.symbol, inkOf(name, '#555555'), 1.8);
}
