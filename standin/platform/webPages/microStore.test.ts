import {platform} from '..';

jest.useFakeTimers();

test("a year of the micro-store's service is paid from the balance, runs out, and is prolonged from its end", () => {
  const {token} = platform.loginRecord('10001');
  const ask = (path: string) => JSON.parse(platform.answer({kind: '0', path, params: {}, token}).text);
  const state = () => ask('user/get_nk_info').data.vip_status;
  const pass = (days: number) => jest.setSystemTime(Date.now() + days * 86_400_000);
  const me = platform.world.members.find(({member_id}) => member_id === '10001')!;
  const pay = (balance: number) => {
    me.balance = balance;
    const {msg} = ask('standin/nk_service');
    return [msg, me.balance];
  };

  expect(state()).toBe('0');
  expect(pay(36_499)).toEqual(['余额不足，请先充值', 36_499]);
  expect(pay(40_000)).toEqual(['支付成功', 3_500]);
  expect(state()).toBe('1');
  pass(340);
  expect(state()).toBe('3');
  pay(40_000);
  pass(380);
  expect(state()).toBe('3');
  pass(20);
  expect(state()).toBe('2');
});

test('flowers that a customer buys in a micro-store are paid to the shop once they are received, or paid back', () => {
  const ask = (id: string, path: string, params: Record<string, string> = {}) =>
    JSON.parse(platform.answer({kind: '0', path, params, token: platform.loginRecord(id).token}).text);
  const balances = () =>
    ['10001', '10007'].map(id => platform.world.members.find(({member_id}) => member_id === id)!.balance);
  const [shop, customer] = balances();
  const {goods} = ask('10007', 'standin/nk_shop', {shop_k: '701'}).data;
  const to = {receiver: '周小姐', phone: '13900000001', address: '文二路1号', day: '2099-01-01'};
  const buy = () => ask('10007', 'standin/nk_buy', {shop_k: '701', goods: goods[0].name, ...to});
  const price = Math.round(Number(goods[0].price) * 100);
  const step = (id: string, name: string) => {
    const [list, change] = id === '10001' ? ['sold', 'take'] : ['bought', 'receive'];
    const [{order_id}] = ask(id, `standin/nk_${list}`).data;
    return ask(id, `standin/nk_${change}`, {order_id, step: name}).status;
  };

  expect(buy().msg).toBe('支付成功');
  expect(balances()).toEqual([shop, customer - price]);
  expect(ask('10001', 'user/get_nk_info').data).toMatchObject({wait_confirmed_count: '1', today_order_count: '1'});
  expect([step('10007', 'receive'), step('10001', 'accept'), step('10007', 'cancel'), step('10001', 'send')]).toEqual([
    0, 1, 0, 1,
  ]);
  expect([step('10007', 'receive'), step('10007', 'receive')]).toEqual([1, 0]);
  expect(balances()).toEqual([shop + price, customer - price]);

  buy();
  expect([step('10001', 'refuse'), step('10001', 'accept')]).toEqual([1, 0]);
  expect(balances()).toEqual([shop + price, customer - price]);
  // Nobody confirms what has come: a week later it is paid.
  buy();
  for (const name of ['accept', 'send']) step('10001', name);
  jest.setSystemTime(Date.now() + 8 * 86_400_000);
  ask('10001', 'user/get_nk_info');
  expect(balances()).toEqual([shop + 2 * price, customer - 2 * price]);
});
