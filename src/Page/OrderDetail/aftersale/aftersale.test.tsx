/*
 * Plays after-sale cases through the whole app against a simulated platform, from both shops'
 * sides, and tests the pure helpers at the end. `openApp` gives the app, its host and the
 * platform's `world`; the tests act on the screen and then compare the screen with that world.
 * `weather` makes the network slow, offline or lossy, and `wait` lets seconds go by, so deadlines
 * and lost answers can be tried out.
 */
import {need} from '../../../../standin/platform/answers';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp} from '../../../../test/openApp';
import {isIOS} from '../../../style/sizes';
import {decisiveWords} from './EvidenceFileList';
import {refundActions} from './records';
import {speakerOf} from './WordTitle';

/**
 * Waits a moment before pressing, so that what the step before has opened or closed can settle.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * Reads the platform's own record, not the screen, and so shows what has really been booked.
 */
const orderIn = (app: App, id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
/** What the case has moved, for the shop and for the releaser. */
const moved = (app: App) =>
  ['10001', '10002'].map(id =>
    app.world.movements
      .filter(
        ({member_id, order_id, title}) =>
          member_id === id && order_id === seeded.refundAsked && /售后|收入/.test(title),
      )
      .reduce((sum, {amount}) => sum + amount, 0),
  );
/**
 * The case seen by the shop that has taken the order; the tests that use it log in as 'receiver'.
 */
const CASE = {order_id: seeded.refundAsked, is_xiadanfang: '2'};

test('an application names what is missing, one thing after the other, and a lost answer sends it once', async () => {
  const callback = jest.fn();
  const params = {order_id: seeded.delivered, haveRefundNum: 3, callback};
  const app = await openApp({as: 'releaser', route: 'ApplyRefundPage', params});
  // Laid out beforehand as what the album will give when a picture is added; it comes back below
  // in `images`.
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/rose-red-11.png`];
  await app.sees(/送达$/);
  // Submits the unfinished form and expects the given complaint. Each call below is followed by
  // the one entry that mends it, so the order of the calls is the order of the checks.
  const missing = async (text: string) => {
    await tap(app, '确认提交');
    await app.sees(text);
    // The message itself can be taken for the row.
    await app.wait(3);
  };
  await missing('请选择售后原因');
  await tap(app, '请选择售后原因');
  await tap(app, '花材不新鲜');
  await missing('请选择售后诉求');
  await tap(app, '请选择售后诉求');
  await tap(app, '自定义金额');
  await missing('请填写退款金额');
  await app.type('退款金额', '33.33');
  await missing('请填写详细原因');
  await app.type('请输入投诉的详细原因~', '花瓣枯萎');
  await missing('请上传售后凭证');
  await tap(app, '添加图片');
  await app.wait(1);
  // From here the platform acts on what it gets but its answers are lost, so the app has to find
  // out in another way that the application was made.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认提交');
  await app.wait(2);
  expect([app.route, callback.mock.calls.length]).toEqual(['TabBarPage', 1]);
  // Of three applications two are left. A second sending would have used up another.
  expect(orderIn(app, seeded.delivered)).toMatchObject({order_state: '5', have_refund_num: 2});
  // The typed 33.33 yuan are kept as 3333, in hundredths.
  expect(app.world.cases.at(-1)).toMatchObject({amount: 3333, reason: '花瓣枯萎', images: ['flowers/rose-red-11']});
});

test('whoever asks for the reasons before they have come waits for them', async () => {
  const app = await openApp({as: 'releaser'});
  // Holds answers back for two seconds, so the tap below comes before the reasons.
  app.platform.weather.delay = 2000;
  await app.open('ApplyRefundPage', {order_id: seeded.taken, haveRefundNum: 3});
  await app.press('请选择售后原因');
  // No sheet is open yet. The row is not pressed again, so the one that opens later belongs to
  // this first tap.
  expect(app.screen.queryByText('关闭')).toBeNull();
  await app.wait(2);
  await tap(app, '未送达');
  await app.sees('未送达');
});

test('a refund is agreed with the pay password; a wrong and a locked one change nothing', async () => {
  const callback = jest.fn();
  const app = await openApp({as: 'receiver', route: 'NewOrderRefundDetailPage', params: {...CASE, callback}});
  await tap(app, '同意退款');
  await app.sees(/剩余订单金额将立即结算/);
  await tap(app, '确认');
  // Four wrong passwords count down from 4 to 1 and the fifth locks. The card stays open all the
  // while and is never opened anew.
  for (const left of ['还可输入4次', '还可输入3次', '还可输入2次', '还可输入1次', '温馨提示：支付密码被冻结']) {
    await app.type('请输入支付密码', '000000');
    await tap(app, '确定');
    await app.sees(new RegExp(left));
  }
  // Sums in hundredths of a yuan, the shop first and the releaser second; nothing has been booked
  // so far.
  expect(moved(app)).toEqual([0, 0]);
  // A second more than ten minutes; by then the lock has ended and the right password is taken.
  await app.wait(601);
  await app.type('请输入支付密码', '123456');
  await tap(app, '确定');
  await app.sees('操作成功');
  await app.wait(2);
  expect([app.route, callback.mock.calls.length]).toEqual(['TabBarPage', 1]);
  // 50 of 150 go back; of the rest the platform keeps two in a hundred.
  expect(moved(app)).toEqual([9800, 5000]);
});

// The application is for 50 yuan.
test('about an order that is paid out the shop reads that it has too little left to agree', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'NewOrderRefundDetailPage',
    params: CASE,
    // Changes the platform's data before the app opens, so the page reads it from the start.
    world({members, orders}) {
      // 20.00 and 29.99 make 49.99 yuan, one hundredth short of the 50.00 asked for.
      Object.assign(members.find(({member_id}) => member_id === '10001')!, {balance: 2000, deposit: 2999});
      // With nothing held for the order, the refund has to come out of balance and deposit.
      orders.find(({order_id}) => order_id === seeded.refundAsked)!.held = 0;
    },
  });
  await tap(app, '同意退款');
  await app.sees(/余额和保证金不足以退款50.00元/);
  await app.seesNot(/剩余订单金额将立即结算/);
});

test('nobody agrees to another amount than the one that was read', async () => {
  const app = await openApp({as: 'receiver', route: 'NewOrderRefundDetailPage', params: CASE});
  await tap(app, '同意退款');
  await tap(app, '确认');
  // Speaks to the platform as the other shop, past the app on show, while the password card is
  // open.
  const {token} = app.platform.loginRecord('10002');
  // Differs from the 50 yuan that the receiver has read and confirmed.
  const refund_money = '149';
  const changed = {order_id: seeded.refundAsked, refund_subject: '1', refund_need: '5100', refund_money};
  app.platform.answer({kind: '0', path: 'buyer_refund_new', params: changed, token});
  await app.type('请输入支付密码', '123456');
  await tap(app, '确定');
  await app.sees('鲜花经销商已修改退款申请，请重新确认');
  // The card must have closed by itself, although the password was right.
  await app.seesNot('请输入支付密码');
  expect(moved(app)).toEqual([0, 0]);
});

test('without a pay password the shop is led to set one', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'NewOrderRefundDetailPage',
    params: CASE,
    world: ({members}) => Object.assign(members.find(({member_id}) => member_id === '10001')!, {pay_password: ''}),
  });
  await tap(app, '同意退款');
  await tap(app, '确认');
  await app.sees(/退款需验证支付密码/);
  // These are the words at the head of the password card, which must not have opened.
  await app.seesNot('输入密码');
});

test('time settles a case while it is on show: a late tap hears why, and sees how it stands', async () => {
  const app = await openApp({as: 'receiver', route: 'NewOrderRefundDetailPage', params: CASE});
  await app.sees('请处理退款申请');
  // One second more than a day, after which the platform has settled the case by itself while the
  // page still shows the old state.
  await app.wait(86_401);
  // There the reminder of late orders lies above everything.
  if (isIOS()) await tap(app, '关闭');
  await tap(app, '同意退款');
  await tap(app, '确认');
  await app.type('请输入支付密码', '123456');
  await tap(app, '确定');
  await app.sees('订单状态已变化，请刷新后再试');
  await app.seesNot('输入密码');
  // The refusal has the case read again, so the page beneath the closed card shows the outcome.
  await app.sees('退款成功');
  expect(orderIn(app, seeded.refundAsked)).toMatchObject({order_state: '7', refunded: 5000});
});

test('a case on show follows what the other side does', async () => {
  const app = await openApp({as: 'receiver', route: 'NewOrderRefundDetailPage', params: {...CASE, order_id: '772'}});
  await app.sees('您已拒绝退款');
  const {token} = app.platform.loginRecord('10002');
  // The other shop withdraws directly at the platform. The app learns of it only through the push
  // that follows.
  app.platform.answer({kind: '0', path: 'buyer_cancel_refund', params: {order_id: '772'}, token});
  app.host.receivePush('鲜花经销商已撤销退款申请', '');
  await app.sees('售后已关闭');
  // What was said before can't be read this time.
  jest.spyOn(handlers, 'seller_refund_history').mockImplementationOnce(() => need(false, '系统繁忙') as never);
  // Only the next read of the history fails; the rest of the case must still be drawn.
  app.host.receivePush('对方已上传新的售后凭证', '');
  await app.wait(1);
  await app.sees('售后诉求: ');
});

test('a refusal needs its proofs, and stands in the history of both sides', async () => {
  const params = {order_id: seeded.refundAsked, type: '1'};
  let app = await openApp({as: 'receiver', route: 'PlatformInterventionPage', params});
  // A refusal carries no demand, so that row must be missing.
  await app.seesNot('售后诉求');
  await tap(app, '提交处理');
  await app.sees('请上传售后凭证');
  await tap(app, '添加图片');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '确认选择(1)');
  await tap(app, '鲜花是否已制作');
  // Saying that the flowers are made brings in a further proof, which is demanded on the next
  // attempt.
  await tap(app, '花已制作');
  await tap(app, '提交处理');
  await app.sees('请上传完工实拍图');
  // Taking the answer back lifts that demand, and the check after it comes up.
  await tap(app, '鲜花是否已制作');
  await tap(app, '花未制作');
  await tap(app, '提交处理');
  await app.sees('请输入详细描述');
  await app.type(/补充详细退款描述/, '收货人改了时间');
  // The answer gets lost, the refusal does not.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交处理');
  await app.wait(2);
  expect(app.route).toBe('TabBarPage');
  app.platform.weather.mode = 'fine';
  // Looks from both sides. `again` opens the app anew on the same platform, where the refusal must
  // still be found.
  for (const [as, isXiaDanFang] of [
    ['receiver', '2'],
    ['releaser', '1'],
  ] as const) {
    app = await openApp({
      as,
      again: true,
      route: 'NewOrderRefundHistoryPage',
      params: {order_id: seeded.refundAsked, isXiaDanFang},
    });
    await app.sees('拒绝退款');
    await app.sees('花未制作');
    expect(app.screen.getAllByText('收货人改了时间')).toHaveLength(2);
  }
});

test('a shop calls the platform in with a demand of its own', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'PlatformInterventionPage',
    params: {order_id: seeded.refundAsked},
  });
  await tap(app, '提交处理');
  await app.sees('请选择售后诉求');
  await tap(app, '售后诉求');
  // Found by a part of the label, just as `namesAmount` recognises it. It makes the amount
  // compulsory, which the next attempt to submit shows.
  await tap(app, /自定义金额/);
  await tap(app, '添加图片');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '确认选择(1)');
  await tap(app, '提交处理');
  await app.sees('请输入退款金额');
  await app.type('退款金额', '20');
  await tap(app, '提交处理');
  await app.wait(2);
  // The platform now has the case; in state 11 neither side has an action, as the table further
  // down says.
  expect(orderIn(app, seeded.refundAsked).order_state).toBe('11');
});

test('an appeal within the time of publicity stops a ruling', async () => {
  const callback = jest.fn();
  const params = {id: '874', user_type: '2', callback};
  const app = await openApp({as: 'receiver', route: 'ComplaintPage', params});
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/rose-red-11.png`];
  await app.sees(/^公示中：还剩/);
  await tap(app, '确认提交');
  await app.sees('请输入原因和凭证哦');
  await app.type('申请原因', '花很新鲜');
  await tap(app, '确认提交');
  await app.sees('请上传凭证');
  await tap(app, '添加图片');
  // Set only after the picture has been added, so that the loss hits the appeal itself.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '确认提交');
  await tap(app, '确定');
  await app.wait(2);
  expect([app.route, callback.mock.calls.length]).toEqual(['TabBarPage', 1]);
  app.platform.weather.mode = 'fine';
  // With the network restored, the case is read afresh to prove that the appeal arrived in spite
  // of the lost answer.
  await app.open('NewOrderRefundDetailPage', {order_id: '774', is_xiadanfang: '2'});
  await app.sees('二次仲裁处理中');
  await app.open('ComplaintPage', {id: '874', user_type: '2'});
  await app.sees('花很新鲜');
  // The countdown of the publicity period must be gone once the appeal is in.
  await app.seesNot(/^公示中：还剩/);
});

test('what did not come when a form was opened is asked for again when it is needed', async () => {
  const app = await openApp({as: 'receiver', route: 'NewOrderRefundHistoryPage', params: {order_id: '774'}});
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/rose-red-11.png`];
  // Opens a page without a network so that its first reads fail, then restores the network before
  // anything is tapped.
  const openOffline = async (...screen: Parameters<App['open']>) => {
    app.platform.weather.mode = 'offline';
    await app.open(...screen);
    await app.wait(1);
    app.platform.weather.mode = 'fine';
  };
  await openOffline('PlatformInterventionPage', {order_id: seeded.refundAsked});
  // The list of demands is still empty here, so the tap itself makes `choose` read it again.
  await tap(app, '售后诉求');
  await app.sees(/自定义金额/);
  await openOffline('ComplaintPage', {id: '874', user_type: '2'});
  await app.type('申请原因', '花很新鲜');
  await tap(app, '添加图片');
  await tap(app, '确认提交');
  await tap(app, '确定');
  await app.sees('提交成功');
});

test('an order that has just been complained about says that its shop answers first, before a form is filled in', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ReleaseOrderDetailPage',
    params: {order_id: seeded.refundAsked},
    // Moves every step of the case to the start of the test, as if the complaint had only just
    // been made.
    world: ({cases, start}) => {
      for (const step of cases.find(({order_id}) => order_id === seeded.refundAsked)!.steps) step.time = start;
    },
  });
  await tap(app, '平台介入');
  await app.sees(/请先等待接单方处理/);
  await app.leaveDialog();
  // An hour later the same tap leads on to the form.
  await app.wait(3600);
  await tap(app, '平台介入');
  await tap(app, '确定');
  await app.at('ApplyRefundPage');
});

test('a large claim leads to a talk with the platform', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'NewOrderRefundDetailPage',
    params: {order_id: '772'},
    // Raises the order to 600 yuan, so that asking for all of it counts as a large claim.
    world: world => Object.assign(world.orders.find(({order_id}) => order_id === '772')!, {order_amount: 60000}),
  });
  await tap(app, '平台介入');
  await tap(app, '继续申诉');
  await tap(app, '自定义金额');
  await tap(app, '全额退款');
  await tap(app, '确认提交');
  await app.sees(/本次售后金额较大/);
  await tap(app, '联系客服');
  await app.at('HelpChatPage');
  await tap(app, '返回');
  await app.at('ApplyRefundPage');
  // After the talk the form is still there, but can't be submitted any more.
  await app.seesNot('确认提交');
});

test('a case is decided by the last words before the ruling, the appeals since, and later evidence', () => {
  const word = (title: string, order_state: string, own = {}) => ({title, order_state, desc: title, ...own});
  // Evidence added later, marked by `is_add_voucher` and not by its title or state.
  const voucher = {title: '鲜花经销商补充凭证', order_state: '5', is_add_voucher: 1};
  // The newest word comes first, as the helper expects it.
  const history = [
    word('接单方提交申诉', '11'),
    word('平台处理意见', '12'),
    word('接单方拒绝退款', '6'),
    word('鲜花经销商修改申请', '5'),
    voucher,
    word('鲜花经销商申请退款', '5'),
  ];
  // Leaving out entries from the front goes back in time: from 2 on, neither the ruling nor the
  // appeal has happened yet.
  const titles = (from: number) => decisiveWords(history.slice(from)).map(({title}) => title);
  // The changed application stands in for the first one, which is therefore absent. The ruling
  // itself is not among the decisive words either.
  const open = ['鲜花经销商修改申请', '接单方拒绝退款', '鲜花经销商补充凭证'];
  expect([titles(0), titles(2)]).toEqual([['接单方提交申诉', ...open], open]);
  // Whoever asks again after an end begins anew.
  const again = [word('鲜花经销商申请退款', '5'), word('平台二次仲裁处理意见', '12'), ...history];
  // The new application follows a second ruling, so nothing from the earlier round counts any
  // more.
  expect(decisiveWords(again)).toEqual([again[0]]);
});

// The flag for an appeal comes as a number or a text, and under `complain` or `order`. In state 11
// it opens nothing, and an unknown state such as 70 gives no actions.
test.each<[state: string, flags: object, buyer: string[], shop: string[]]>([
  ['5', {}, ['取消申请'], ['同意退款', '拒绝退款']],
  ['6', {}, ['平台介入', '修改申请', '取消申请'], []],
  ['7', {complain: {can_appeal: 1}}, ['去申诉'], ['去申诉']],
  ['11', {complain: {can_appeal: '1'}}, [], []],
  ['12', {order: {can_appeal: '1'}}, [], ['发起申诉']],
  ['70', {}, [], []],
])('in state %s each side has its own actions', (order_state, flags: {order?: object}, buyer, shop) => {
  // `order` is merged by hand, since spreading `flags` alone would let its `order` replace the one
  // that holds the state.
  const data = {...flags, order: {order_state, ...flags.order}};
  expect([refundActions(data, true), refundActions(data, false)]).toEqual([buyer, shop]);
});

// The first title names both shops; 接单方 is looked for first and only that word is cut out. A title
// that is nothing but the speaker falls back to 协商历史, and the platform's title stays whole.
test.each([
  ['接单方拒绝鲜花经销商的退款', '接单方', '拒绝鲜花经销商的退款'],
  ['接单方', '接单方', '协商历史'],
  ['下单方申请退款', '鲜花经销商', '申请退款'],
  ['平台处理意见', '平台', '平台处理意见'],
  ['', undefined, '协商历史'],
])('"%s" is said by %s', (title, tag, text) => {
  const said = speakerOf(title);
  expect([said.speaker?.tag, said.text]).toEqual([tag, text]);
});
