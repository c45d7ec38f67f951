/*
 * Supplies the built-in content of the legacy home: one menu for reviews and empty lists, and one
 * whole record for a store that is still empty. Both are built from the same small helpers. An
 * entry's picture is found by its icon and name together, so entry('接单排行', '3008', 'rank') asks
 * for menu/rank~接单排行.png, and renaming an entry also changes the file it needs.
 */
import {imageUrl} from '../../../host/images';
import {hc_web_url, zq_forum_url, zq_web_url} from '../../../host/settings';
import type {LegacyHome, MenuEntry, WaistAdvert} from '../../../model/home';
import type {RouteName} from '../../../navigation';
import {appLink} from '../home/menu/openMenuEntry';

/**
 * Joins without adding anything, so each path brings its own leading slash.
 */
const web = (path: string) => zq_web_url + path;
/**
 * Makes a link to a screen of the app, so that an entry can carry it in url just like a web
 * address.
 */
const screen = (route: RouteName, query?: string) => `zinquo://${appLink(route, query)}`;
/** The pictures of this menu bring the entries' names. */
const entry = (
  iname: string,
  ikey: string,
  icon: string,
  url = '',
  is_display: string | number = '1',
  ending = 'png',
): MenuEntry => ({iname, ikey, url, icon: imageUrl(`menu/${icon}~${iname}.${ending}`), is_display, idesc: ''});

/**
 * Used by both menus, as is the short video address below; a change here reaches the two of them.
 */
const chain = web('/zinquo_wap/special/zq_corvane_new');
const shortVideo = web('/h5/wap/zq_dygroup/index.html');

/** What the stores' reviewers see, and who has no menu. */
export const LegacyReviewMenu: MenuEntry[] = [
  entry('品牌连锁', '6001', 'store', chain),
  entry('入驻抖音', '6001', 'apply', web('/h5/wap/flower_shop_joining/index.html')),
  entry('抖音快手', '5002', 'video', shortVideo, '1', 'gif'),
  entry('诚信计划', '3001', 'honestplan'),
  entry('接单排行', '3008', 'rank'),
  entry('爆单宝典', '100', 'hot', screen('BlastOrderPage')),
  entry('新手入门', '3009', 'newbie'),
  entry('帮助中心', '4006', 'question'),
  entry('接订单', '4007', 'receive'),
];

/**
 * Makes the listed parts mandatory, so the compiler reports a default record that lacks one of
 * them.
 */
interface Defaults extends LegacyHome {
  /**
   * Must be present for the menu to appear, since the menu view draws nothing when it gets no
   * list.
   */
  item: MenuEntry[];
  adv_index: WaistAdvert;
  school: MenuEntry;
  micro: MenuEntry;
  tools: MenuEntry[];
  config: Record<string, string>;
  /**
   * Admits the numeric flags at the end of the record. It also means that a misspelt flag is
   * accepted without an error.
   */
  [flag: string]: unknown;
}
/**
 * Two tools share this address, as two others share the one below: the hidden ones, with
 * is_display '0', and the ones that are shown.
 */
const prayer = web('/wap/index.php?c=spec&a=bless');
const meanings = web('/wap/index.php?c=spec&a=flower');

/** The page before the platform has ever answered. */
export const LegacyHomeDefaults: Defaults = {
  item: [
    entry('品牌连锁', '6001', 'store', chain, 1),
    entry('Corvane直卖', '4001', 'handshake-cooperation', web('/h5/wap/zq_nkd')),
    entry('抖音快手', '5002', 'video', shortVideo, '1', 'gif'),
    entry('入驻团购', '6001', 'group', web('/h5/wap/group_buy/groupbuy.html')),
    entry('云打印机', '4001', 'printer', screen('PrinterBuyPage', 'act=4001'), 1),
    entry('接单排行', '3008', 'rank'),
    entry('诚信计划', '3001', 'honestplan'),
    entry('新手入门', '3009', 'newbie'),
    entry('帮助中心', '4006', 'question'),
    entry('更多', '9000', 'all'),
  ],
  school: {...entry('Zinquo学院', '6001', 'academy', '', '0'), idesc: '职业花艺师课程'},
  config: {
    // Written as the platform sends it; "&amp;" is read as "&" when the link is opened.
    zinquo_vip_push_url: web('/wap/index.php?c=service&amp;a=index&amp;id=20000001'),
    zinquo_exp_spec: web('/wap/index.php?c=kuaisong'),
    vip_push_service_id: '20000001',
  },
  micro: {...entry('花材直供', '6001', 'material', hc_web_url, 0, 'gif'), idesc: '#c7071e'},
  tools: [
    entry('消息推送', '4100', 'notice', prayer, '0'),
    entry('配送员', '4200', 'courier', meanings, '0'),
    entry('每日花价', '4001', 'price', `${zq_forum_url}/thread-1563043-1-1.html`, '0'),
    entry('我要反馈', '4005', 'feedback', '', '0'),
    entry('祝福语', '4001', 'comment', prayer),
    entry('枝数寓意', '4001', 'flower', meanings),
  ],
  adv_index: {
    act: '6001',
    adv_id: '984',
    color: '#68bd8b',
    iname: '2022花艺大赛',
    is_display: '1',
    ikey: '6001',
    icon: imageUrl('adverts/top-green-984~花艺大赛.gif'),
    url: web('/h5/wap/hyds2020/index.html'),
  },
  is_edit_passwd: 0,
  is_no_reminder: 1,
  is_transaction: 0,
  is_edit_member_name: 1,
  is_kuaisong: 0,
};
