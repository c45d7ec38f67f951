/*
 * Tests the tick rules and the ready-made groups on one small record. In it 'predeposit' stands in
 * both phone menus, and 'seller' in one menu of each client. `open` prepares the record, the tests
 * act through `GroupTicks`, and the outcome is read from `sent()` or from the record itself, which
 * is altered in place. Expected strings follow the order of menus and nodes, not the order of
 * taps.
 */
import {_getRecommendRole, GroupTicks, type PermissionGroup, RolePresets, type SubAccountRole} from './permissionGroup';

/**
 * Role 1 unlocks 'app_member' and 'placeorder', role 2 only 'app_store'. Nothing unlocks
 * 'acceptorder', so its 'seller' never shows up in `newlimits`.
 */
const roles: SubAccountRole[] = [
  {id: '1', key: 'place', name: '下单', is_open: '0', child: ['app_member', 'placeorder']},
  {id: '2', key: 'accept', name: '接单', is_open: '1', child: ['app_store']},
];
const menu = (key: string, ...codes: string[]) => ({
  key,
  name: key,
  checked: 0,
  child: codes.map(code => ({c: code.replace('+', ''), name: code, checked: code.endsWith('+') ? 1 : 0})),
});
/** A "+" marks what is ticked. */
const group = (own: Partial<PermissionGroup> = {}): PermissionGroup => ({
  role: [...roles],
  limits_config: {
    applimits: [menu('app_member', 'predeposit', 'place_order'), menu('app_store', 'seller+', 'predeposit')],
    pclimits: [menu('placeorder', 'buyer', 'order'), menu('acceptorder', 'seller')],
  },
  ...own,
});
/**
 * Hands out the first three menus by position, so tests rely on the order in `group`.
 */
function open(record = group(), canEdit = true) {
  const ticks = new GroupTicks(record, canEdit);
  ticks.prepare();
  const [member, shop] = record.limits_config!.applimits!;
  const [placing] = record.limits_config!.pclimits!;
  return {record, ticks, member: member!, shop: shop!, placing: placing!};
}

test('a right is ticked wherever it stands, and goes out with each of its menus', () => {
  const {ticks, member} = open();
  ticks.tapNode(member.child![0]!);
  expect(ticks.sent()).toEqual({
    applimits: 'app_member|predeposit,app_store|seller,app_store|predeposit',
    newlimits: '',
  });
});

test('the box of a menu ticks its shared rights everywhere, the others only here, and both order switches', () => {
  const {ticks, member, record, shop} = open();
  // 'predeposit' is a shared right and also fills 'app_store', where 'seller' was ticked already;
  // 'place_order' is not shared and stays here.
  ticks.tapBox(member);
  expect(ticks.sent().applimits).toBe(
    'app_member|predeposit,app_member|place_order,app_store|seller,app_store|predeposit',
  );
  expect([member.checked, shop.checked, record.account_order_status, record.is_ban_account_edit_order_amount]).toEqual([
    1,
    1,
    '1',
    '1',
  ]);
  // The menu is still full, but an order menu's box also needs both switches; 'app_store' is no
  // order menu and keeps its box.
  ticks.tapSwitch('account_order_status');
  expect([member.checked, shop.checked]).toEqual([0, 1]);
  ticks.tapSwitch('account_order_status');
  expect(member.checked).toBe(1);
});

test('what a role no longer unlocks is not sent, and comes back with the role', () => {
  const {ticks, record, placing} = open();
  ticks.tapBox(placing);
  // Only 'app_store' stays unlocked. The ticks under 'placeorder' remain in the record, which is
  // how they return below.
  record.role = [roles[1]!];
  ticks._dealData();
  expect(ticks.sent()).toEqual({applimits: 'app_store|seller', newlimits: ''});
  record.role = [...roles];
  ticks._dealData();
  expect(ticks.sent().newlimits).toBe('placeorder|buyer,placeorder|order');
  // Without roles `_dealData` returns early, so the menu keeps the 1 from the roles before.
  record.role = [];
  ticks._dealData();
  expect(placing.haveLimit).toBe(1);
});

test('whoever delivers keeps the orders', () => {
  const {ticks, shop} = open(group({group_name: '配送员'}), false);
  expect(ticks.tapNode(shop.child![0]!)).toBe(false);
  ticks.tapBox(shop);
  // The first tap fills the menu, the second empties it, and 'seller' is put back each time, as it
  // is after clearing everything.
  ticks.tapBox(shop);
  ticks._cancelSelectAll();
  expect(ticks.sent().applimits).toBe('app_store|seller');
  // The lock needs both the fixed name and `canEdit` false; another name frees the right.
  const other = open(group({group_name: '花艺师'}), false);
  expect(other.ticks.tapNode(other.shop.child![0]!)).toBe(true);
});

test('ready-made groups follow from the kinds of staff that the member can have', () => {
  const names = _getRecommendRole(roles).map(({name}) => name);
  // Only 'accept' is open, so just the three groups that list it remain.
  expect(names).toEqual(['财务专员', '花艺师', '配送员']);
  const {ticks, record} = open(group({role: []}));
  ticks.applyPreset(_getRecommendRole(roles)[0]!, roles);
  expect(record).toMatchObject({group_name: '财务专员', role: [{id: '2'}], account_order_status: '1'});
  expect(ticks.sent().applimits).toBe('app_store|predeposit');
  // Taken from the full list, this one picks role 1 although that role is not open: `applyPreset`
  // matches kinds and leaves `is_open` aside.
  ticks.applyPreset(RolePresets[1]!, roles);
  expect(record).toMatchObject({role: [{id: '1'}], is_ban_account_edit_order_amount: '1'});
  expect(ticks.sent()).toEqual({applimits: '', newlimits: 'placeorder|buyer'});
});
