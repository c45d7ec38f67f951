/*
 * Follows money through the whole app: a sale made on the screen or straight on the test platform
 * has to turn up in the seller's income page, balance and messages. Amounts are told apart by
 * their sign, the wide ￥ of the page's top and the narrow ¥ of the period figures.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';
import {HyHttpClient} from '../../../api/HyHttpClient';
import {EventName_ReceivePush, emit} from '../../../host/events';
import {store} from '../../../store';
import {changeUserType} from '../../../store/zqData';

test('what a lesson brings agrees in every figure, for florist and organisation, and can be withdrawn', async () => {
  let app = await openApp({
    as: 'receiver',
    route: 'ZurIvPayPage',
    params: {goods_type: 1, id: '5106'},
    // Clears earlier sales and both balances, so that each amount seen stems from this one sale,
    // and gives 10005 a bank account to withdraw to.
    world: world => {
      world.academy_sales = [];
      world.bank_accounts[0]!.member_id = '10005';
      for (const member of world.members) if (['10005', '10006'].includes(member.member_id)) member.balance = 0;
      // The florist keeps 70 % of what it teaches for its organisation.
      world.lessons.find(({lession_id}) => lession_id === '5106')!.org_id = '501';
    },
  });
  await app.tap('立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('支付成功');

  // Off the shelf, it stays with whoever has paid for it.
  app.world.lessons.find(({lession_id}) => lession_id === '5106')!.is_sale = false;
  await app.open('ZurIvLessonDetailPage', {id: '5106'});
  await app.sees('已购买');

  // The sale of 59.00 is split: 41.30 (70 %) for the florist and the remaining 17.70 for the
  // organisation.
  app = await openApp({as: 'school', again: true, route: 'ZurIvMyIncomePage'});
  await app.sees('￥17.70');
  app = await openApp({as: 'florist', again: true, route: 'ZurIvMyIncomePage'});
  await app.sees('售价59.00元，分成70%');
  // Sign and amount can be separate children of one text, so they are joined before comparing.
  const shown = app.screen.queryAllByText(/41\.30/).map(({props: {children}}) => [children].flat().join(''));
  // In order: the balance, the total so far, today's sum, then the two list rows.
  expect(shown).toEqual(['￥41.30', '￥41.30', '¥41.30', '+41.30', '+41.30']);
  await app.tap('提现');
  await app.tap('全部提现');
  await app.tap('申请提现');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('提现申请成功');
  await app.open('ZurIvMyIncomePage');
  await app.sees('￥0.00');
  await app.sees('￥41.30');
});

test('a florist hears of each sale, and the open income page shows it by itself', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvMyIncomePage'});
  await app.sees('￥282.20');
  const token = app.platform.loginRecord('10002').hy_token;
  // Buys as 10002 on the platform itself, so the open page learns nothing until the push is
  // emitted.
  const asks = (path: string, params: object) =>
    JSON.parse(app.platform.answer({kind: 'academy', path, params: {...params}, token}).text).data;
  const {order_id} = asks('hy_order_unified', {lession_id: '5106'});
  asks('hy_payment_buy', {order_id, app_pay: 0, payment_type: 1, paypassword: '123456'});
  await act(async () => emit(EventName_ReceivePush, {}));
  // 282.20 and the 47.20 of this sale.
  await app.sees('￥329.40');
  // On the next day it is yesterday's income, also where the page has stayed open.
  await app.sees('¥106.20');
  // The default period is worked out at each read, so after a day 106.20 leaves today's figures
  // and appears as yesterday's.
  await app.wait(24 * 3600);
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.sees('￥106.20');
  await app.seesNot('¥106.20');
  await app.open('ZurIvMessagePage');
  await app.sees('「新娘手捧花：瀑布形与自然系」售出，收益47.20元已计入账户余额');
});

// The page opens before anyone is logged in, so an earlier request may lack the organisation; only
// the last one has to carry 501.
test('an organisation that logs in on the way sees what it earns, not what a florist does', async () => {
  const app = await openApp({route: 'ZurIvMyIncomePage'});
  act(() => void store.dispatch(changeUserType('HYORG')));
  const asked = jest.spyOn(HyHttpClient, 'post');
  app.host.logIn('10006');
  await app.sees('收益招生');
  await app.wait(1);
  const last = asked.mock.calls.filter(([path]) => path === 'hy_teacher_top_income').pop();
  expect(last?.[1]).toMatchObject({org_id: '501'});
  // The client is shared, so its own `post` is put back.
  asked.mockRestore();
});
