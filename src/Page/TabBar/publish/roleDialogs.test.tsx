/*
 * Drives the whole app and checks where the entries behind the publish button lead for different
 * members. The local `open` brings the app as far as the opened dialog. The last test takes these
 * steps itself, because its logout has to happen before the button is pressed.
 */
import {openApp} from '../../../../test/openApp';

const open = async (options: Parameters<typeof openApp>[0]) => {
  const app = await openApp({...options, tabs: true});
  await app.wait(1);
  await app.press('发布');
  await app.wait(1);
  return app;
};

test('a wholesaler publishes goods; who is none is told how to become one', async () => {
  const app = await open({as: 'supplier'});
  await app.press('发布商品');
  await app.at('HcSSelectGoodsPage');

  const other = await open({
    as: 'citySupplier',
    // Leaves member 10004 without a supplier id, so that the tap is expected to end in the
    // question and not on a page.
    world: world => {
      world.members.find(({member_id}) => member_id === '10004')!.supplier_id = '';
    },
  });
  await other.press('发布团购');
  await other.sees('请先认证成为批发商');
  await other.wait(1);
  await other.press('去认证');
  await other.at('NewUserZoneStrategyPage');
});

test('a shop that releases orders takes some from the pool too', async () => {
  const app = await open({as: 'releaser'});
  await app.press('接订单');
  await app.at('WaitReceiveOrdersTabPage');
});

test('a visiting florist buys and takes orders, but publishes only after the login', async () => {
  const app = await openApp({tabs: true, as: 'florist'});
  app.host.logOut();
  await app.wait(1);
  await app.press('发布');
  await app.wait(1);
  await app.press('上传课程');
  // Logged out, this entry must leave the route on the tabs, whereas '接鲜花订单' further down has to
  // work in the same state.
  expect(app.route).toBe('TabBarPage');
  await app.sees(/苔与云雀/);
  await app.wait(1);
  await app.press('接鲜花订单');
  await app.at('WaitReceiveOrdersTabPage');
});
