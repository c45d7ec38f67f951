/*
 * Answers three questions about the bottom bar: which page a button opens, which theme the tabs
 * wear and how a button looks. Pages and looks are both found by user type and position, 0 to 4,
 * so the lists must keep the same order. The local looks are built once, when the module loads,
 * and `tabLook` lays the server's changes over them at each call. Only `themeOfMember` reads the
 * store; the other lookups are given the user type.
 */
import type {UserType} from '../../model/userType';
import type {RouteName} from '../../navigation';
import {store} from '../../store';
import type {ServerTabItem} from '../../store/zqData';
import type {ThemeName} from '../../style';
import * as s from '../../style';
import {isOn} from '../../util';

const home = 'ZqHomePage';
const pool = 'WaitReceiveOrdersTabPage';
const messages = 'TIMMessageListPage';
const mine = 'NewUserCenterPage';
/** The page behind each button; '' where the bar handles the button itself. */
const pages: Record<UserType, (RouteName | '')[]> = {
  OLDER: ['HomePage', pool, '', '', 'UserCenterPage'],
  RECEIVE: [home, pool, '', '', mine],
  RELEASE: [home, 'ReleaseOrderMainPage', '', '', mine],
  SUPPLIER: [home, 'HcSOrderManagePage', '', messages, mine],
  HYTEACHER: [home, 'ZurIvMyLessonManager', '', messages, mine],
  HYORG: [home, 'ZurIvLessonManagerPage', '', messages, mine],
  BUYER: [home, pool, '', messages, mine],
};
/**
 * An index beyond the list gives '' as well, so callers cannot tell it from a button the bar
 * handles itself: RECEIVE yields '' for 3 and for 7.
 */
export const pageNameOf = (userType: UserType, index: number) => pages[userType][index] ?? '';

/**
 * A type without an entry, such as BUYER, gets 'usual'.
 */
const themes: Partial<Record<UserType, ThemeName>> = {SUPPLIER: 'mall', HYTEACHER: 'academy', HYORG: 'academy'};
/** The main tabs wear the colours of the part of the app that the member works in. */
export const themeOfMember = (): ThemeName => themes[store.getState().zqData.userType] ?? 'usual';

/** How one button of the bottom bar looks. */
interface LocalTab {
  name: string;
  image: string;
  selectImage: string;
  color: string;
  selectColor: string;
  is_gif?: string;
}
/**
 * A row without a selected image uses its plain one in both states, as '发布' does. Only the
 * selected colour differs between tables; the other is `s.color9` throughout.
 */
const table = (
  selectColor: string,
  ...buttons: [name: string, image: string, selectImage?: string, is_gif?: string][]
): LocalTab[] =>
  buttons.map(([name, image, selectImage = image, is_gif]) => ({
    name,
    image,
    selectImage,
    color: s.color9,
    selectColor,
    is_gif,
  }));

const older = table(
  s.colorTheme,
  ['首页', 'tabbar_first_common.png', 'tabbar_first_selected.png'],
  ['接单', 'tabbar_second_common.png', 'tabbar_second_selected.png'],
  ['发布', 'tabbar_icon_addbg.png'],
  ['消息', 'tabbar_forth_common.png', 'tabbar_forth_selected.png'],
  ['我的', 'tabbar_fifth_common.png', 'tabbar_fifth_selected.png'],
);
/**
 * The fourth button, '微店', matches the '' at index 3 of this type's pages; moving a row here means
 * moving its page too.
 */
const receiveTab = table(
  s.colorTheme,
  ['首页', 'tab_home.png', 'tab_home_select.png'],
  ['接单', 'tab_receiveOrder.png', 'tab_receiveOrder_select.png'],
  ['发布', 'tabbar_icon_addbg.png'],
  ['微店', 'tab_nk.png'],
  ['我的', 'tab_mine.png', 'tab_mine_select.png'],
);
const releaseTab = table(
  s.colorTheme,
  ['首页', 'tab_home.png', 'tab_home_select.png'],
  ['订单管理', 'tab_manage.png', 'tab_manage_select.png'],
  ['发布', 'tabbar_icon_addbg.png'],
  ['微店', 'tab_nk.png'],
  ['我的', 'tab_mine.png', 'tab_mine_select.png'],
);
const hyTab = table(
  s.hyStyleColor,
  ['首页', 'tab_home.png', 'tab_hy_home_select.png'],
  ['课程管理', 'tab_manage.png', 'tab_hy_manage_select.png'],
  ['发布', 'tabbar_hy_home_publish.png'],
  ['消息', 'tab_message.png', 'tab_hy_message_select.png'],
  ['我的', 'tab_mine.png', 'tab_hy_mine_select.png'],
);
const supplierTab = table(
  s.colorHcTheme,
  ['首页', 'tab_home.png', 'tab_supplier_home_select.png'],
  ['订单管理', 'tab_manage.png', 'tab_supplier_manage_select.png'],
  ['发布', 'tab_supplier_home_publish.png'],
  ['消息', 'tab_message.png', 'tab_supplier_message_select.png'],
  ['我的', 'tab_mine.png', 'tab_supplier_mine_select.png'],
);
/**
 * OLDER and BUYER have no entry and get the `older` table in `tabLook`.
 */
const tables: Partial<Record<UserType, LocalTab[]>> = {
  RECEIVE: receiveTab,
  RELEASE: releaseTab,
  HYTEACHER: hyTab,
  HYORG: hyTab,
  SUPPLIER: supplierTab,
};

interface TabLook {
  name: string;
  icon: string;
  color: string;
  animated: boolean;
  badgeText: string;
}
/** How a button looks: the user type's own table, then what the server changes about it. */
export function tabLook(
  userType: UserType,
  index: number,
  selected: boolean,
  server: ServerTabItem | undefined,
): TabLook {
  // An index outside the table gives an empty object, and so a look with empty texts and
  // `s.color9` instead of an error.
  const local: Partial<LocalTab> = (tables[userType] ?? older)[index] ?? {};
  const look: TabLook = {
    name: local.name ?? '',
    icon: (selected ? local.selectImage : local.image) ?? '',
    color: (selected ? local.selectColor : local.color) ?? s.color9,
    animated: isOn(local.is_gif),
    badgeText: '',
  };
  // OLDER ignores the server, and an empty object counts as no change. Otherwise empty server
  // texts fall back to the local look, while animation and badge come from the server alone:
  // {name: '', badge_text: '3'} keeps the local name and shows '3'. An unselected button keeps its
  // local colour.
  if (userType === 'OLDER' || !server || !Object.keys(server).length) return look;
  return {
    name: server.name || look.name,
    icon: (selected ? server.selected_icon : server.default_icon) || look.icon,
    color: (selected && server.selected_color) || look.color,
    animated: isOn(server.is_gif),
    badgeText: server.badge_text ?? '',
  };
}
