/*
 * Builds the menu entries that the app brings along itself and picks the list that a home shows.
 * Entries used in several tables are shared constants, so changing one of these objects in place
 * would change it in each menu that holds it. menuFor decides in a fixed order: a review menu
 * first, then what the platform sent, then a default for the user type. A tapped entry goes on to
 * openMenuEntry, which works from its ikey and url.
 */
import {imageUrl} from '../../../../host/images';
import type {MenuEntry} from '../../../../model/home';
import type {UserType} from '../../../../model/userType';
import type {RouteName} from '../../../../navigation';
import {recordsIn} from '../../../../util';
import {appLink} from './openMenuEntry';

const entry = (iname: string, ikey: string, icon: string, url = ''): MenuEntry => ({
  iname,
  ikey,
  url,
  icon: imageUrl(`menu/${icon}.png`),
  is_display: '1',
  idesc: '',
});
/** An entry that opens a screen by its link; some of the platform's links name the app's scheme. */
const screen = (iname: string, icon: string, route: RouteName, query = '') =>
  entry(iname, '6001', icon, appLink(route, query));
const schemed = (iname: string, icon: string, route: RouteName, query = '') =>
  entry(iname, '6001', icon, `zinquo://${appLink(route, query)}`);

/**
 * Without a link of its own, such an entry is told apart by its ikey; openMenuEntry also counts
 * taps by that code, for instance 3008 and 3009.
 */
const findShop = entry('找花店', '4009', 'search');
const placeOrder = entry('下订单', '4008', 'placeorder');
const rank = entry('交易排行', '3008', 'rank');
const novice = entry('新手入门', '3009', 'newbie');
/**
 * For a HYTEACHER, openMenuEntry looks for this route name in the url and swaps the link for
 * ZurIvServicePage, so the name has to stay in it.
 */
const service = screen('官方客服', 'kefu', 'UserCustomerServicePage');
const surplus = schemed('卖闲置', 'surplus', 'HcPublishSurplusPage');
const helpSale = screen('花材帮卖', 'handshake-cooperation', 'HcHelpSalePage', 'isHcsc=1');
const help = schemed('帮助中心', 'question', 'CommonQuestion');
const mall = schemed('采购花材', 'cart', 'HcTabBarPage');
const orgs = schemed('培训机构', 'organization', 'ZurIvOrganizationListPage');
const teachers = schemed('名师堂', 'teacher', 'ZurIvFamousTeacherPage');
const more = entry('更多', '9000', 'all');
const feed = entry('花商圈', '6003', 'topic');

/** What the stores' reviewers see instead of the platform's menus. */
export const ReviewShopMenu: MenuEntry[] = [
  mall,
  findShop,
  service,
  surplus,
  helpSale,
  placeOrder,
  schemed('接订单', 'receive', 'WaitReceiveOrdersTabPage', 'isChildPage=ture'),
  rank,
  novice,
  help,
];
export const ReviewRoleMenu: MenuEntry[] = [
  orgs,
  teachers,
  findShop,
  surplus,
  service,
  placeOrder,
  feed,
  helpSale,
  novice,
  help,
];

/** Stand in while the platform sends no menu. */
export const DefaultHomeMenus: Record<string, MenuEntry[]> = {
  receive: [
    mall,
    entry('诚信计划', '3001', 'honestplan'),
    entry('优先抢单', '3006', 'fastpush'),
    rank,
    findShop,
    placeOrder,
    surplus,
    novice,
    help,
    more,
  ],
  release: [placeOrder, findShop, mall, rank, feed, surplus, service, novice, help, more],
  supplier: [mall, surplus, helpSale, feed, findShop, placeOrder, service, novice, help, more],
  hyTeacher: [orgs, teachers, mall, feed, findShop, placeOrder, service, novice, help, more],
  hyOrg: [teachers, orgs, mall, feed, findShop, placeOrder, service, novice, help, more],
};
/**
 * Ties a user type to its list in DefaultHomeMenus; the strings must match the keys there exactly.
 * A type without a line here ends up with an empty menu.
 */
const keys: Partial<Record<UserType, string>> = {
  RECEIVE: 'receive',
  RELEASE: 'release',
  SUPPLIER: 'supplier',
  HYTEACHER: 'hyTeacher',
  HYORG: 'hyOrg',
};

export const isShop = (userType: UserType) => userType === 'RECEIVE' || userType === 'RELEASE';

/** The entries of a home's menu: the platform's own, or what stands in for them. */
export function menuFor(userType: UserType, sent: MenuEntry[] | undefined, isReview: boolean): MenuEntry[] {
  // Comes before the platform's list is looked at, so during a review even a menu that was sent is
  // passed over.
  if (isReview) return isShop(userType) ? ReviewShopMenu : ReviewRoleMenu;
  const entries = recordsIn(sent);
  return entries.length ? entries : (DefaultHomeMenus[keys[userType] ?? ''] ?? []);
}
