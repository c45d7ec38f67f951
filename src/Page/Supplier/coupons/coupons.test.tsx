/*
 * Plays coupons through from both sides: the supplier taps through the pages, while members claim,
 * help and buy straight at the mall through `asksMall` and `buys`. Both sides work on the same
 * `app.world`, so a test can act on a page and then look at the coupons, claims and orders behind
 * it. Steps build on each other, since what one step claims or buys is still there for the next,
 * and `wait` moves the time on in seconds.
 */
import {asksMall, buys, fill} from '../../../../test/mall';
import {openApp} from '../../../../test/openApp';
import {daysAhead} from '../../../services/days';
import {dateYMD} from '../../../util';

/**
 * The placeholder by which the tests find the phone number box of the adding page; other wording
 * there has to be repeated here.
 */
const NUMBERS = "请输入用户手机号, 多个手机号用','隔开, 一次最多查询10个手机号";
/** Ten bunches at 26.00. */
const roses = {goods_id: '9001', count: 10};
/**
 * Answers with the mall's message, as its wording tells a success from the different refusals.
 */
const claims = (member: string, coupon_id: string) =>
  asksMall(member, 'hc_SupplierCoupon_pickSupplierCoupon', {coupon_id}).msg;

test('a new coupon is claimed and comes off the price; switched off it still counts for whoever has it', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSCouponManagerPage'});
  const {mall_coupons, mall_orders} = app.world;
  // Looks at the newest order, in cents: ten bunches at 26.00 make 26000. An order without a
  // discount counts as 0.
  const paid = () => {
    const {goods, freight, packing, discount = 0} = mall_orders.at(-1)!;
    return {goods: goods[0]!.price * goods[0]!.count, discount, moved: freight + packing};
  };
  await app.tap('创建');
  await app.settle(600);
  await fill(app, {请输入优惠券名称: '今日玫瑰券', 请输入面额: '30', 请输入使用门槛: '30', 请输入使用说明: '限今日'});
  // The pickers answer with what stands in `outcomes`, so each answer is set before its row is
  // tapped.
  app.host.outcomes.date = dateYMD(daysAhead(0));
  await app.tap('请选择发放时间');
  app.host.outcomes.days = {start: dateYMD(daysAhead(0)), end: dateYMD(daysAhead(1))};
  await app.tap('请选择有效期范围');
  // Refused, since 30 off from 30 on is already too much; the threshold becomes 200 below.
  await app.tap('保存');
  await app.sees('优惠金额不得大于门槛金额');
  await fill(app, {请输入使用门槛: '200', 请输入发放总数量: '5', 请输入每人限领: '1'});
  await app.tap('适用商品');
  await app.type('输入商品名称进行搜索', '卡罗拉');
  await app.submit('输入商品名称进行搜索');
  // The sunflowers are gone once the search has narrowed the list.
  await app.seesNot(/向日葵/);
  await app.tap(/^【A级】卡罗拉红玫瑰/);
  await app.tap('确定(1)');
  await app.settle(600);
  await app.tap('保存');
  await app.wait(2);
  await app.at('HcSCouponManagerPage');
  await app.sees('今日玫瑰券');
  await app.sees('（0/5）');

  const {coupon_id} = mall_coupons.at(-1)!;
  // A coupon given out today still starts a little later: this claim comes too early, and 600
  // seconds on the same one succeeds.
  expect(claims('10001', coupon_id)).toBe('优惠券还未开始发放');
  await app.wait(600);
  expect([claims('10001', coupon_id), claims('10001', coupon_id)]).toEqual(['领取成功', '每人限领1张，您已领取']);
  expect(claims('10002', coupon_id)).toBe('领取成功');
  expect(buys('10001', roses)).toBe('');
  // 260.00 is over the threshold of 200, so 30.00 comes off.
  expect(paid()).toMatchObject({goods: 26000, discount: 3000});

  await app.open('HcSCouponManagerPage');
  await app.sees('今日玫瑰券');
  await app.sees('（2/5）');
  await app.tap('禁用今日玫瑰券');
  await app.sees('设置成功');
  expect(claims('10010', coupon_id)).toBe('优惠券已失效');
  // Below the threshold, other goods, then the right ones.
  expect(buys('10002', {...roses, count: 7})).toBe('');
  // Seven bunches come to 182.00, short of 200. The coupon stays unused, which the purchases below
  // rely on.
  expect(paid().discount).toBe(0);
  expect(buys('10002', {goods_id: '9003', count: 10})).toBe('');
  expect(paid().discount).toBe(0);
  expect(buys('10002', roses)).toBe('');
  expect(paid().discount).toBe(3000);

  await app.tap('查看详情今日玫瑰券');
  await app.sees('已禁用');
  // Two claimed and two used.
  expect(app.screen.getAllByText('2张')).toHaveLength(2);
  await app.tap('查看明细');
  await app.sees('使用明细');
  // Both members have used theirs, so the search has to keep one and drop the other.
  await app.type('按会员名、手机号搜索', '0001');
  await app.submit('按会员名、手机号搜索');
  await app.sees('13800000001');
  await app.seesNot('13800000002');
});

test('chosen members get what each was promised; other numbers need another look', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSCouponAddPage'});
  const sent = () => app.world.mall_coupons.at(-1)!;
  await fill(app, {请输入优惠券名称: '老朋友', 请输入面额: '20', 请输入使用门槛: '100', 请输入使用说明: '感谢'});
  await app.tap('发放给指定用户');
  app.host.outcomes.date = dateYMD(daysAhead(3));
  await app.tap('请选择发放时间');
  await app.tap('领取后天数');
  await fill(app, {请输入有效天数: '7', 请输入每人发放数: '2', [NUMBERS]: '13800000001,13800000010'});
  // With nobody chosen yet, saving opens the choice of members and sends nothing, so it takes
  // another tap afterwards.
  await app.tap('保存');
  await app.sees('选择用户');
  await app.tap('确定');
  await app.settle(600);
  await app.sees(/^已选2位用户/);
  // One of the two numbers is another one now, and a full-width comma parts them.
  await app.type(NUMBERS, '13800000002，13800000010');
  await app.seesNot(/^已选2位用户/);
  await app.tap('保存');
  await app.sees('选择用户');
  await app.tap('确定');
  await app.settle(600);
  await app.tap('保存');
  await app.wait(2);
  // Two members with 2 each make 4; `issued_at` is 0 until the coupon is given out.
  expect(sent()).toMatchObject({member_ids: ['10002', '10010'], total: 4, each: 2, issued_at: 0});

  await app.open('HcSCouponManagerPage');
  await app.tap('修改老朋友');
  await app.settle(600);
  await app.type('每人发放数', '3');
  await app.tap('确认修改');
  await app.wait(2);
  // 3 for each of two members: the list shows the new total.
  await app.sees('6张待发放');
  await app.tap('立即发放老朋友');
  await app.tap('确定');
  await app.sees('已发放');
  await app.sees('老朋友');
  await app.sees('（6/6）');
  const held = () => app.world.coupon_claims.filter(({coupon_id}) => coupon_id === sent().coupon_id);
  // Sorted, because the order in which the claims were made doesn't matter.
  expect(
    held()
      .map(({member_id}) => member_id)
      .sort(),
  ).toEqual([...Array(3).fill('10002'), ...Array(3).fill('10010')]);
  // What they are told leads there.
  expect(app.world.notices.findLast(({member_id}) => member_id === '10002')?.url).toMatch('HcGetCouponCenterPage');
  // Whoever has one keeps it.
  expect(asksMall('10003', 'hcs_coupon_deleteCouponStatus', {coupon_ids: sent().coupon_id}).msg).toMatch('无法删除');
  // The page offers no deleting for it either.
  expect(app.screen.queryByLabelText('删除老朋友')).toBeNull();
});

test('a payment brings a coupon hours later, and one that needs help waits for it', async () => {
  const app = await openApp({as: 'supplier'});
  const last = () => app.world.mall_orders.at(-1)!.discount;
  const buy = (count: number) => buys('10001', {...roses, count});
  // 下单返券: 15 off, two hours after 500 were paid.
  expect([buy(20), buy(8)]).toEqual(['', '']);
  // 520.00 were paid first, but the second order came at once, before the coupon did.
  expect(last()).toBeUndefined();
  await app.wait(2 * 3600);
  // The list is worked out from left to right, so `last()` sees the order that `buy` has just
  // placed.
  expect([buy(8), last()]).toEqual(['', 1500]);

  // 好友助力券: 50 off 300 with two helpers.
  expect(claims('10001', '7006')).toBe('领取成功');
  const {claim_id} = app.world.coupon_claims.at(-1)!;
  const help = (member: string) => asksMall(member, 'standin_mall_coupon_help', {claim_id}).msg;
  // 312.00 would be enough, yet with one helper of two nothing comes off.
  expect([help('10002'), buy(12), last()]).toEqual(['助力成功', '', undefined]);
  // The same member can't help twice; another one completes the pair, and 50.00 comes off.
  expect([help('10002'), help('10010'), buy(12), last()]).toEqual(['您已助力过', '助力成功', '', 5000]);
});

test('a coupon stays as long as the order that it came off may bring it back', async () => {
  const app = await openApp({as: 'supplier'});
  const remove = () => asksMall('10003', 'hcs_coupon_deleteCouponStatus', {coupon_ids: '7005'}).msg;
  expect([claims('10001', '7005'), buys('10001', roses)]).toEqual(['领取成功', '']);
  // The coupon is used by now, but its order still holds it.
  expect(remove()).toMatch('无法删除');
  app.world.mall_orders.at(-1)!.order_state = '3';
  expect(remove()).toBe('删除成功');
});

test('a batch takes only what was ticked and may still be taken', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSCouponManagerPage'});
  const names = () => app.world.mall_coupons.map(({name}) => name);
  await app.tap('批量管理');
  await app.tap('批量删除');
  await app.settle(600);
  // The first tap chose what the batch is for; this one acts, and nothing is ticked yet.
  await app.tap('批量删除');
  await app.sees('请选择优惠券');
  await app.tap('全场九折券');
  await app.tap('玫瑰专享券');
  // Claimed after it was ticked, so the page still sends it and the mall has to leave it out.
  expect(claims('10001', '7005')).toBe('领取成功');
  await app.tap('批量删除');
  await app.tap('确定');
  await app.sees('已删除1张，1张有用户持有未使用的优惠券，未删除');
  await app.seesNot('玫瑰专享券');
  expect(names()).toContain('全场九折券');
  expect(names()).toHaveLength(7);

  await app.tap('完成');
  await app.tap('批量管理');
  await app.tap('批量禁用');
  await app.settle(600);
  await app.tap('全选');
  await app.tap('批量禁用');
  await app.tap('确定');
  await app.sees('禁用成功');
  await app.sees('暂无可批量管理的优惠券');
  // Two coupons are still on, both of send type 3: the batch didn't reach them.
  expect(app.world.mall_coupons.filter(({is_on}) => is_on).map(({send_type}) => send_type)).toEqual([3, 3]);
});
