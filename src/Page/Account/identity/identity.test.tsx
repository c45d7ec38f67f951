/*
 * Drives the identity pages through the running app and checks what the member sees, the route and
 * the identity in the store. The cases cover consent and refusal, the order of events for buyers,
 * which cards a login is offered, visitors, and the saved choice of identities. The waits between
 * presses let dialogs and navigation settle before the next step.
 */
import {openApp} from '../../../../test/openApp';
import {addListener, EventName_NKCustomer_WebReload_Listener} from '../../../host/events';
import {store} from '../../../store';

/**
 * A function, because the identity has to be read anew at each check; a constant would keep the
 * value from loading.
 */
const userType = () => store.getState().zqData.userType;

test('an identity changes with its member’s consent, and every tab with it', async () => {
  const app = await openApp({as: 'receiver', route: 'ChangeUserTypePage', tabs: true});
  await app.sees('当前身份：花店');
  await app.press('我是培训机构');
  await app.press('暂不切换');
  await app.wait(1);
  // The refusal must leave both route and identity alone before the same card is tried again with
  // consent.
  expect([app.route, userType()]).toEqual(['ChangeUserTypePage', 'RECEIVE']);
  await app.press('我是培训机构');
  await app.wait(1);
  await app.press('确定切换“培训机构”');
  await app.wait(1);
  expect([app.route, userType()]).toEqual(['TabBarPage', 'HYORG']);
  await app.sees('课程管理');
});

test('buyers get their pages before the tabs go', async () => {
  const app = await openApp({as: 'receiver', route: 'ChangeUserTypePage'});
  const before: unknown[] = [];
  // The listener notes the identity at the moment of the event. Reading it after the switch would
  // say nothing about the order.
  const watch = addListener(EventName_NKCustomer_WebReload_Listener, page => before.push(page.url, userType()));
  await app.press('我是订花人');
  await app.wait(1);
  await app.press('确定切换“订花人”');
  await app.wait(2);
  watch.remove();
  // RECEIVE here proves that the page was announced before the identity changed. It also proves a
  // single announcement, as a second would lengthen the array.
  expect(before).toEqual([expect.stringContaining('nkstore_customer'), 'RECEIVE']);
  expect(userType()).toBe('BUYER');
});

test.each([
  ['deliverer', ['我是花店']],
  ['older', ['我是花店', '我是鲜花经销商', '我是花材批发商', '我是花艺师', '我是培训机构', '我是订花人']],
] as const)('%s is offered what this login may work as', async (as, offered) => {
  const app = await openApp({as, route: 'ChangeUserTypePage'});
  await app.wait(1);
  // A row's text has the children '我是' and '花店', which are joined to '我是花店' before comparing.
  // `toEqual` checks the order of the cards as well as their number.
  expect(app.screen.queryAllByText(/^我是/).map(({props}) => [props.children].flat().join(''))).toEqual(offered);
});

test('an employee who logs in there is offered no more', async () => {
  const app = await openApp({route: 'ChangeUserTypePage'});
  await app.sees(/^我是花材批发商/);
  // The login happens while the page stays open, so the row must vanish by a redraw from the
  // store, without any navigation.
  app.host.logIn('10001', '62');
  await app.seesNot(/^我是花材批发商/);
});

test('a visitor chooses an identity from the home, and logs in for its settings alone', async () => {
  const app = await openApp({tabs: true});
  await app.wait(1);
  await app.press('切换身份');
  await app.at('ChangeUserTypePage');
  await app.wait(1);
  await app.press('身份设置');
  await app.sees(/苔与云雀/);
});

test('whoever logs in finds the tabs of their own identity', async () => {
  // One app serves both rounds, so each must end logged out; otherwise the next would not find the
  // login button.
  const app = await openApp({tabs: true});
  for (const [name, type, tab] of [
    ['林栀遥', 'HYTEACHER', '课程管理'],
    ['南坡木槿', 'SUPPLIER', '订单管理'],
  ]) {
    await app.press('立即登录');
    await app.press(`登录 ${name}`);
    await app.wait(2);
    expect(userType()).toBe(type);
    await app.sees(tab!);
    app.host.logOut();
    await app.wait(2);
  }
});

test('a member names the identities that content is chosen by', async () => {
  const app = await openApp({as: 'receiver', route: 'UserTypeSetPage'});
  // These two start out ticked, so tapping them empties the choice and brings up the message
  // expected below.
  await app.tap('下单花店');
  await app.tap('接单花店');
  await app.tap('保存');
  await app.sees('请选择身份');
  await app.tap('花艺师');
  await app.tap('花艺机构');
  await app.tap('保存');
  await app.sees('花艺师、花艺机构？');
  await app.tap('确认选择');
  await app.sees('保存成功');
  expect(app.world.members[0]!.identities).toEqual(['HYTEACHER', 'HYORG']);
});
