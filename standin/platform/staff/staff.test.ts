/*
 * Checks staff rights, the border between shops, regions and the closing of an account by sending
 * requests to the platform. The tests share one platform, reset before each of them, and their
 * requests go through `answer`, which uses a token of member 10002 unless given another. Rights
 * are tried with the token of an employee's own login record.
 */
import {platform} from '..';
import {DAY} from '../world';

const answer = (path: string, params = {}, token = platform.loginRecord('10002').token) => {
  const {ok, text} = platform.answer({kind: '0', path, params, token});
  return {ok, ...JSON.parse(text)};
};
const phone = '13911112222';
beforeEach(() => platform.reset());

test('an employee may ask for what is ticked, and no longer once it is not', () => {
  // `made|up` is no known right and has to disappear without failing the request.
  const group = {group_name: '接单员', role_ids: '2', applimits: 'app_store|finance,app_store|seller,made|up'};
  const {group_id} = answer('sub_account_role_add', group).data;
  platform.smsCodes[phone] = '4321';
  const employee = {real_name: '小林', account_phone: phone, group_id, sms_code: '4321', status: '1'};
  // The refused attempt must leave no account, or the phone would count as taken in the next one.
  expect(answer('sub_account_user_add', {...employee, pay_password: '654321'}).msg).toMatch('支付密码错误');
  const {account_id} = answer('sub_account_user_add', {...employee, pay_password: '123456'}).data;

  const record = platform.loginRecord('10002', account_id);
  expect(JSON.parse(record.account_menu!)).toEqual({app_store: {child: [{c: 'finance'}, {c: 'seller'}]}});
  // A function, so that the same token can be tried again after the rights have changed.
  const money = () => answer('predeposit_log_list', {}, record.token);
  expect(money().ok).toBe(true);
  // Who may pass an order on may pay for it too.
  expect(answer('buyer_payment', {}, record.token).msg).toBe('订单不存在');
  for (const path of ['finance_cash_bank', 'sub_account_user_list', 'member_cancel/sure_cancel', 'user_unbind'])
    expect(answer(path, {}, record.token).msg).toBe('您暂无该功能权限，请联系主账号开通');

  answer('sub_account_role_update', {...group, group_id, applimits: 'app_store|seller'});
  expect(money()).toMatchObject({ok: false, msg: '您暂无该功能权限，请联系主账号开通'});
  answer('sub_account_user_del', {account_id});
  // Nobody becomes the owner by losing an account.
  expect(() => platform.loginRecord('10002', account_id)).toThrow();
});

test('what belongs to another shop is out of reach', () => {
  const other = platform.loginRecord('10001').token;
  for (const [path, params] of [
    ['sub_account_user_info', {account_id: '61'}],
    ['sub_account_user_del', {account_id: '61'}],
    ['sub_account_role_info', {group_id: '81'}],
    ['sub_account_team_edit', {team_id: '91', team_name: '别人的'}],
  ] as const)
    expect(answer(path, params, other).ok).toBe(false);
});

test('a region keeps the lists that its form leaves out', () => {
  const {team_id} = answer('sub_account_team_add', {team_name: '华北', area_ids: '201,202', account_ids: '61'}).data;
  answer('sub_account_team_edit', {team_id, team_name: '华北区'});
  const find = () => answer('sub_account_team_list', {team_name: '华北'}).data.data[0];
  expect(find()).toMatchObject({team_name: '华北区', area_count: 2, user_count: 1});
  // A list sent empty clears the region, while one left out above did not.
  answer('sub_account_team_edit', {team_id, team_name: '华北区', area_ids: '', account_ids: ''});
  expect(find()).toMatchObject({area_count: 0, user_count: 0});
});

test('an account ends 30 working days after the request, unless its owner logs in', () => {
  const member = platform.world.members.find(({member_id}) => member_id === '10008')!;
  const {token} = platform.loginRecord('10008');
  const leave = () => {
    platform.smsCodes[member.mobile] = '1234';
    return answer('member_cancel/sure_cancel', {mobile: member.mobile, code: '1234'}, token);
  };
  // Money left on the balance blocks the request.
  member.balance = 100;
  expect(leave().ok).toBe(false);
  member.balance = 0;
  expect(leave().ok).toBe(true);
  platform.enter('10008');
  expect(member.closing_at).toBe(0);
  leave();
  // Moving the end back by six weeks, thirty working days at five a week, makes it due without
  // waiting.
  member.closing_at -= 42 * DAY;
  platform.enter('10008');
  expect(() => platform.loginRecord('10008')).toThrow();
  // The token from before the closing is refused too, not just a new login.
  expect(answer('user_center', {}, token)).toMatchObject({ok: false, msg: '请先登录'});
});
