/*
 * Checks the withdrawal pages, first their pure helpers by tables of cases, then whole journeys
 * through an app opened on a simulated world. A journey types and taps by the visible words, and
 * is judged by what the screen says and often by the world's own records as well. Some change the
 * world or the network between two steps, so the order of the steps is part of what they test.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';
import {defaultCard, maskedAlipay, maskedCard} from './accounts';
import {subbtr} from './FinacialWithdrawPage';
import {hoursNote} from './WithdrawSucceedModal';

// Names longer than three letters keep the first and get a star for each letter but three: 8
// letters give 5 stars, 4 give 1. Shorter ones stay whole with one star added. The last number is
// accepted neither as mobile nor as e-mail and comes back unchanged.
test.each([
  ['suzhiyao@mail.example', 's*****@mail.example'],
  ['rose@mail.cn', 'r*@mail.cn'],
  ['abc@mail.cn', 'abc*@mail.cn'],
  ['13800000001', '138****0001'],
  ['12800000001', '12800000001'],
])('the Alipay account %s is shown as %s', (account, shown) => expect(maskedAlipay(account)).toBe(shown));
// A number works like a string, as 16 digits starting with 6 are still below the largest exact
// integer. Without a card only the stars and their spaces remain.
test.each([
  ['6222000011110001', '6222 **** **** 0001'],
  [6222000011110001, '6222 **** **** 0001'],
  [undefined, ' **** **** '],
])('the card %s is shown as %s', (card, shown) => expect(maskedCard(card)).toBe(shown));
// In these cases the result has as many decimals as the operand with the most of them: '3.00' less
// 0.01 keeps two, 100 less 5 none.
test.each([
  [100, 5, '95'],
  ['10.5', 5, '5.5'],
  ['3.00', 0.01, '2.99'],
  ['0.01', 0.01, '0.00'],
])('%s less %s is %s', (a, b, rest) => expect(subbtr(a, b)).toBe(rest));
// The first three times are on a Wednesday, the last on a Sunday. Written without a zone they are
// read as local time, which is also what hoursNote looks at.
test.each([
  ['2027-01-06T14:00', ''],
  ['2027-01-06T02:00', '当日18点'],
  ['2027-01-06T18:00', '当日18点'],
  ['2027-01-10T14:00', '下一个工作日内加急处理'],
])('a withdrawal at %s', (time, note) => expect(hoursNote(new Date(time))).toContain(note));
test('the default card counts, else the first; the Alipay account is no card', () => {
  const account = (id: string, bank_name: string, isdefault = '0') => ({
    id,
    bank_name,
    isdefault,
    bank_no: '',
    bank_user: '',
  });
  // The Alipay account is marked as default too, to show that the mark doesn't make it a card. The
  // whole list gives '3'; its first two entries hold no default card, so the first card, '2',
  // counts.
  const accounts = [account('1', '支付宝', '1'), account('2', '中国银行'), account('3', '招商银行', '1')];
  expect([defaultCard(accounts)?.id, defaultCard(accounts.slice(0, 2))?.id, defaultCard([])]).toEqual(['3', '2', null]);
});

/**
 * The world keeps money in hundredths, so 490000 is read as 4900.
 */
const balance = (app: {world: {members: {member_id: string; balance: number}[]}}, id: string) =>
  app.world.members.find(({member_id}) => member_id === id)!.balance / 100;

test('money goes to the Alipay account, less its fee', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  // More than the 5000 he has. The payout is shown as 4970.00, which is 30 below the balance and
  // not below the typed sum.
  await app.type('提现金额', '99999');
  await app.sees('¥4970.00');
  await app.type('提现金额', '100');
  await app.sees('¥95');
  await app.tap('申请提现');
  await app.sees('提现金额 ¥100，实际到账 ¥95');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('提现申请成功');
  expect(balance(app, '10001')).toBe(4900);
  // The same withdrawal in hundredths: 100 asked for and a fee of 5, which leaves the 95 shown
  // before.
  expect(app.world.withdrawals.at(-1)).toMatchObject({bank_name: '支付宝', amount: 10000, fee: 500});
  await app.sees('Zinquo余额¥4900.00');
});

test('a withdrawal that is known late is told on its own screen, not on one above it', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.type('提现金额', '100');
  await app.tap('申请提现');
  await app.type('请输入Zinquo支付密码', '123456');
  // Set after the password is typed and before the confirmation, so that the withdrawal itself is
  // the request that suffers.
  app.loseLineAt('finance/cash_bank');
  await app.tap('确定');
  await app.sees('网络不稳定，没有收到结果，请稍后查看，避免重复操作');
  await app.tap('提现记录');
  app.platform.weather.mode = 'fine';
  // Long enough for the result to become known, yet the screen with the records must not announce
  // it; it appears after going back.
  await app.wait(21);
  await app.seesNot('100元提现申请成功');
  await app.tap('返回');
  await app.wait(11);
  await app.sees('100元提现申请成功');
});

test('a withdrawal whose answer got lost is over, and its amount does not wait to be sent again', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.type('提现金额', '100');
  // Meanwhile an order is paid out.
  app.world.members.find(({member_id}) => member_id === '10001')!.balance += 20000;
  // The 200 that came in meanwhile hides the 100 that leaves: the balance ends at 5100, above the
  // 5000 at the start. A lower balance can't serve as the sign that the money went.
  await app.tap('申请提现');
  app.platform.weather.mode = 'swallowing';
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('提现申请成功');
  await app.sees('Zinquo余额¥5100.00');
  expect(balance(app, '10001')).toBe(5100);
});

test('accounts that could not be read after a withdrawal are not said to be missing', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.type('提现金额', '100');
  await app.tap('申请提现');
  await app.type('请输入Zinquo支付密码', '123456');
  // The withdrawal goes through and only the reading after it fails. The page must then offer to
  // load again, as saying that no account was added would be untrue.
  app.loseLineAt('bank/fetch_amount_info');
  await app.tap('确定');
  await app.sees('点击重新加载');
  await app.seesNot(/暂未添加/);
  app.platform.weather.mode = 'fine';
  await app.tap('点击重新加载');
  await app.sees('Zinquo余额¥4900.00');
});

test('a balance that went elsewhere meanwhile is told, and no longer offered', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.type('提现金额', '4000');
  await app.tap('申请提现');
  // Falls to 300 after 4000 was asked for. The refusal must also bring the new balance to the
  // page: the field is cut to 300.00 and the payout becomes 295.00.
  app.world.members.find(({member_id}) => member_id === '10001')!.balance = 30000;
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('余额不足，请先充值');
  await app.sees('¥295.00');
  expect(app.screen.getByDisplayValue('300.00')).toBeTruthy();
});

// Reaches the form for a new card by way of the chooser, although the member already has a card.
test('whoever wants another bank card than his can add it there', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.tap('其他提现方式');
  await app.tap('更换');
  await app.tap('添加银行卡');
  await app.at('NewAddCard');
});

test('a bank card is recommended against, and one with wrong data sends nothing', async () => {
  const app = await openApp({as: 'receiver', route: 'FinacialWithdrawPage'});
  await app.tap('其他提现方式');
  await app.tap('更换');
  // The bank is tapped twice: first in the list opened by 更换, then again before the advice for
  // Alipay is turned down.
  await app.tap('招商银行');
  await app.wait(1);
  await app.tap('招商银行');
  await app.tap('不了，谢谢');
  await app.wait(1);
  await app.tap('全部提现');
  await app.tap('申请提现');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('您当前选择的银行卡存在信息错误，请重新选择');
  // Still the full 5000, so the refusal came without any money being taken.
  expect(balance(app, '10001')).toBe(5000);
});

test('who recharges and withdraws without any trade has to agree to the higher fee', async () => {
  const app = await openApp({
    as: 'buyer',
    route: 'FinacialWithdrawPage',
    // Gives the buyer a bank account of his own, copied from the first one, and moves all his
    // movements to the world's start. Both must be in place before the page reads them.
    world: world => {
      world.bank_accounts.push({...world.bank_accounts[0]!, id: '1', member_id: '10007', bank_user: '周禾'});
      for (const movement of world.movements) if (movement.member_id === '10007') movement.time = world.start;
    },
  });
  await app.tap('全部提现');
  // 25 of 500 is kept here, a twentieth.
  await app.sees('¥475.00');
  await app.tap('申请提现');
  // Going on is refused until the rules are agreed to, and the agreement doesn't go on by itself:
  // the button has to be pressed a second time.
  await app.tap('继续提现');
  await app.sees('请先同意《Zinquo网交易规则》');
  await app.tap('我同意');
  await app.wait(1);
  await app.tap('继续提现');
  await app.sees('提现金额 ¥500.00，实际到账 ¥475.00');
});

test('accounts are added, chosen and removed; without the real-name check nothing is bound', async () => {
  const app = await openApp({as: 'releaser', route: 'NewCardList'});
  await app.tap('支付宝');
  // Ten digits, one short of a mobile number, so the form refuses it before anything is sent.
  await app.type('点击请输入支付宝账号', '1380000000');
  await app.tap('确定');
  await app.sees('请输入正确的支付宝账号');
  await app.type('点击请输入支付宝账号', '13800000002');
  await app.wait(1);
  await app.tap('确定');
  await app.sees('138****0002');
  await app.tap('银行卡');
  await app.wait(1);
  await app.tap('移除中国工商银行');
  await app.tap('确定');
  await app.sees('暂无银行卡');
  // The world holds just the new Alipay account for him, so the card is really gone and not merely
  // missing from the screen.
  expect(app.world.bank_accounts.filter(({member_id}) => member_id === '10002').map(({bank_no}) => bank_no)).toEqual([
    '13800000002',
  ]);

  // Without an answer the member does not count as unverified.
  app.platform.weather.mode = 'failing';
  // While nothing can be read the name stays undefined, and the form must say that it couldn't be
  // fetched instead of asking for verification.
  await app.open('NewAddCard');
  await app.tap('提交');
  await app.sees('实名信息获取失败，请稍后再试');
  await app.open('NewCardList');
  await app.tap('支付宝');
  await app.seesNot('立即认证');
  app.platform.weather.mode = 'fine';
  await app.tap('支付宝');
  await app.tap('点击重新加载');
  await app.sees('138****0002');

  // A member without the real-name check is stopped when adding a card and led to the page for it.
  const unchecked = await openApp({as: 'secondShop', route: 'NewCardList'});
  await unchecked.tap('+ 添加银行卡');
  await unchecked.tap('立即认证');
  await unchecked.at('V1AuthenticationPage');
});

test.each([
  ['FinacialWithdrawPage', /^Zinquo余额/],
  ['NewCardList', '招商银行'],
])('%s tells a visitor to log in, and fills when he does', async (name, content) => {
  // Opens the page directly, without a member, the way the native side starts it.
  const app = await openApp({start: {isFromNative: '1', default: name}});
  await app.sees('立即登录');
  // The login comes from outside the components, so act is needed to let the updates it causes
  // finish. The page has to fill without another tap.
  await act(async () => app.host.logIn('10001'));
  await app.sees(content);
});
