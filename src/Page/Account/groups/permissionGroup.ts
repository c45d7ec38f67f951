import {type Flag, isOn, recordIn, recordsIn, textsIn} from '../../../util';

/** What a group can be for. */
export const Type = {
  Place: 'place',
  Accept: 'accept',
  Supplier: 'supplier',
  Org: 'org',
  teacher: 'teacher',
} as const;
type Type = (typeof Type)[keyof typeof Type];

export interface SubAccountRole {
  id?: Flag;
  name?: string;
  key?: string;
  /** '1': the member can have staff of this kind. */
  is_open?: Flag;
  /** Keys of the menu groups that it unlocks. */
  child?: string[];
}
export interface PermissionNode {
  c?: string;
  name?: string;
  checked?: number;
  /** Key of the menu group in which it stands. */
  super_c?: string;
}
export interface RoleGroup {
  key?: string;
  name?: string;
  checked?: number;
  /** 1: one of the chosen roles unlocks it, 0: none does; absent before any was chosen. */
  haveLimit?: number;
  child?: PermissionNode[];
}
export interface PermissionGroup {
  group_name?: string;
  role?: SubAccountRole[];
  /** The menus of the phone and of the computer. */
  limits_config?: {applimits?: RoleGroup[]; pclimits?: RoleGroup[]};
  /** '1': sees all orders of the shop. */
  account_order_status?: Flag;
  /** '1': leaves the sales amount of orders alone. */
  is_ban_account_edit_order_amount?: Flag;
}
export const orderSwitches = [
  {name: 'account_order_status', label: '查看主账号所有订单'},
  {name: 'is_ban_account_edit_order_amount', label: '不允许修改订单销售额'},
] as const;
type OrderSwitch = (typeof orderSwitches)[number]['name'];

/** Rights that exist on both clients and are ticked there together. */
export const DualClientPermissionKeys = [
  'account_bind',
  'predeposit',
  'withdrawal',
  'bond',
  'finance',
  'sub_account',
  'hs_circle',
  'my_shop',
  'seller',
  'buyer',
  'channel_analysis',
  'member_black',
  'dy_order',
  'hy_org_recruit',
  'hy_org_teacher',
  'release_idle',
  'sales_flowers',
  'buy_flowers',
  'flowers_sell',
  'hy_org_lession',
  'hy_lession_manage',
  'goods',
  'hy_org_student',
  'hy_teacher',
  'hy_org_income',
  'store',
  'account_statistics',
  'team',
  'invoice',
  'store_setting',
  'im_msg',
];

export interface RolePreset {
  name: string;
  /** The kinds of staff that it is recommended for. */
  role_type: Type[];
  role_key: string[];
  /** The codes that it ticks, or all of them. */
  permission_key: string[] | 'all';
  account_order_status: '1' | '0';
  is_ban_account_edit_order_amount: '1' | '0';
}
const preset = (
  name: string,
  role_type: Type[],
  role_key: string[],
  permission_key: string[],
  is_ban_account_edit_order_amount: '1' | '0' = '0',
): RolePreset => ({
  name,
  role_type,
  role_key,
  permission_key,
  account_order_status: '1',
  is_ban_account_edit_order_amount,
});
const {Place, Accept, Supplier, Org, teacher} = Type;
/** Ready-made groups, with all kinds of staff that they suit. */
export const RolePresets: readonly RolePreset[] = [
  preset(
    '财务专员',
    [Place, Accept, Supplier, Org, teacher],
    ['financial', 'app_store', 'app_member', 'app_supplier', 'app_zuriv_org', 'app_zuriv', 'acceptorder'],
    [
      'predeposit',
      'withdrawal',
      'bond',
      'finance',
      'channel_analysis',
      'withdrawal_account',
      'invoice',
      'store_analysis',
      'supplier_analysis',
      'seller_invoice',
      'store_service_invoice',
      'store_invoice_service',
      'store_wait_invoice',
    ],
  ),
  preset(
    '派单专员',
    [Place],
    ['placeorder', 'app_member'],
    ['buyer', 'goods', 'store', 'unable_elivery_address', 'member_hezuo', 'member_goods', 'im_msg'],
    '1',
  ),
  preset(
    '花艺师',
    [Accept],
    ['acceptorder', 'app_store'],
    [
      'seller',
      'my_price',
      'dy_order',
      'store_member_black',
      'store_ps_user',
      'store_consume_code',
      'im_msg',
      'grab_order',
    ],
  ),
  preset('配送员', [Accept], ['app_store'], ['seller', 'im_msg']),
  preset(
    '发货专员',
    [Supplier],
    ['app_supplier'],
    [
      'supplier_order',
      'supplier_logistics_setting',
      'supplier_baling_setting',
      'supplier_init_price_setting',
      'supplier_carton_size_setting',
    ],
  ),
  preset('招生专员', [Org], ['zuriv_org', 'app_zuriv_org'], ['hy_org_recruit', 'im_msg']),
  preset(
    '上传课程专员',
    [Org, teacher],
    ['zuriv', 'app_zuriv'],
    ['hy_lession_upload', 'hy_lession_manage', 'hy_org_lession', 'zuriv_lession', 'org_lession'],
  ),
];

/** The ready-made groups for the kinds of staff that the member can have. */
export function _getRecommendRole(roles: readonly SubAccountRole[]): RolePreset[] {
  const open = roles.filter(({is_open}) => isOn(is_open)).map(({key}) => key);
  return RolePresets.map(each => ({...each, role_type: each.role_type.filter(type => open.includes(type))})).filter(
    ({role_type}) => role_type.length,
  );
}

/** The fixed group of those who bring the orders. */
export const DELIVERY = '配送员';
export const isOrderGroup = ({key}: RoleGroup) => key === 'app_member' || key === 'placeorder';

export const nodesOf = ({child}: RoleGroup) => recordsIn(child);
const isFull = (menu: RoleGroup) => nodesOf(menu).length > 0 && nodesOf(menu).every(({checked}) => checked === 1);

/** The ticks of one group, kept consistent while it is changed. It works on the record itself. */
export class GroupTicks {
  constructor(
    private group: PermissionGroup,
    private canEdit = true,
  ) {}

  /** The fixed group of couriers always keeps the right to the orders that the shop has taken. */
  private get isLocked() {
    return !this.canEdit && this.group.group_name === DELIVERY;
  }
  private get menus(): RoleGroup[] {
    const {applimits, pclimits} = recordIn(this.group.limits_config);
    return [...recordsIn(applimits), ...recordsIn(pclimits)];
  }
  private get nodes(): PermissionNode[] {
    return this.menus.flatMap(nodesOf);
  }

  /** A record as the server gives it, made ready. */
  prepare(): void {
    this.group.role = recordsIn(this.group.role);
    for (const menu of this.menus) {
      const child = nodesOf(menu);
      for (const node of child) Object.assign(node, {super_c: menu.key, checked: Number(node.checked) === 1 ? 1 : 0});
      if (isFull(menu)) menu.checked = 1;
    }
    this._dealData();
  }

  private unlock() {
    const open = new Set((this.group.role ?? []).flatMap(({child}) => textsIn(child)));
    for (const menu of this.menus) menu.haveLimit = open.has(menu.key ?? '') ? 1 : 0;
  }
  /** Applies the chosen roles. Menus that they no longer unlock keep their ticks, but are neither shown nor saved. */
  _dealData(): void {
    if (!this.group.role?.length) return;
    this.unlock();
    const ticked = this.menus
      .filter(({haveLimit}) => haveLimit === 1)
      .flatMap(nodesOf)
      .filter(({c, checked}) => checked === 1 && DualClientPermissionKeys.includes(c ?? ''));
    this._batchChooseSameLimits(
      ticked.map(({c}) => c ?? ''),
      1,
    );
  }

  private keepLocked() {
    if (this.isLocked) for (const node of this.nodes) if (node.c === 'seller') node.checked = 1;
  }
  /** Ticks or unticks a right in all menus that have it. */
  _batchChooseSameLimits(codes: readonly string[] = [], value = 0): void {
    for (const node of this.nodes) if (codes.includes(node.c ?? '')) node.checked = value;
    this.keepLocked();
    this._isSelectAll();
  }
  /** A menu's box is ticked when all in it is. */
  _isSelectAll(): void {
    const switches = orderSwitches.every(({name}) => isOn(this.group[name]));
    for (const menu of this.menus) {
      menu.checked = isFull(menu) && (switches || !isOrderGroup(menu)) ? 1 : 0;
    }
  }
  _cancelSelectAll(): void {
    for (const menu of this.menus) {
      menu.checked = 0;
      if (isOrderGroup(menu)) this.setSwitches('0', '0');
    }
    for (const node of this.nodes) node.checked = 0;
    this.keepLocked();
  }
  private setSwitches(orders: Flag, amount: Flag) {
    Object.assign(this.group, {account_order_status: orders, is_ban_account_edit_order_amount: amount});
  }

  /** False when the right cannot be taken away. */
  tapNode({c = '', checked}: PermissionNode): boolean {
    if (this.isLocked && c === 'seller') return false;
    this._batchChooseSameLimits([c], checked === 1 ? 0 : 1);
    return true;
  }
  tapBox(menu: RoleGroup): void {
    const value = menu.checked === 1 ? 0 : 1;
    if (isOrderGroup(menu)) this.setSwitches(String(value), String(value));
    const child = nodesOf(menu);
    for (const node of child) node.checked = value;
    const codes = child.map(({c}) => c ?? '').filter(code => DualClientPermissionKeys.includes(code));
    this._batchChooseSameLimits(codes, value);
  }
  tapSwitch(name: OrderSwitch): void {
    this.group[name] = isOn(this.group[name]) ? '0' : '1';
    this._isSelectAll();
  }

  applyPreset(chosen: RolePreset, roles: readonly SubAccountRole[]): void {
    this.group.role = roles.filter(({key}) => chosen.role_type.some(type => type === key));
    this.group.group_name = chosen.name;
    this.setSwitches(chosen.account_order_status, chosen.is_ban_account_edit_order_amount);
    this._setRecommendRole(chosen);
  }
  _setRecommendRole({permission_key}: RolePreset): void {
    if (!this.group.role?.length) return;
    this.unlock();
    for (const menu of this.menus) {
      for (const node of nodesOf(menu)) {
        const isMeant = permission_key === 'all' || permission_key.includes(node.c ?? '');
        node.checked = menu.haveLimit === 1 && isMeant ? 1 : 0;
      }
      menu.checked = isFull(menu) ? 1 : 0;
    }
  }

  /** The ticks as they are sent: "menu|right", with commas between them. The computer's go as `newlimits`. */
  sent(): {newlimits: string; applimits: string} {
    const pairs = (menus?: RoleGroup[]) =>
      recordsIn(menus)
        .filter(({haveLimit}) => haveLimit === 1)
        .flatMap(nodesOf)
        .filter(({checked}) => checked === 1)
        .map(({super_c = '', c = ''}) => `${super_c}|${c}`)
        .join(',');
    const {applimits, pclimits} = recordIn(this.group.limits_config);
    return {newlimits: pairs(pclimits), applimits: pairs(applimits)};
  }
}
/** Before any role is chosen all menus show. */
export const isShown = (menu: RoleGroup) => nodesOf(menu).length > 0 && menu.haveLimit !== 0;
