/*
 * Tests refunds at three levels: the pure rules for typed amounts and decisions, whole passages
 * through the app as supplier and as buyer, and the block that words the outcome. The passages
 * drive pages by their visible texts, then compare what the mall or the test world has stored. The
 * last table renders `HcSRefundInfoBlock` directly, so its cases need neither the app nor a stored
 * refund.
 */
import {render, screen} from '@testing-library/react-native';
import {asksMall, fill} from '../../../../test/mall';
import {openApp} from '../../../../test/openApp';
import {capped, decide} from './decision';
import {HcSRefundInfoBlock} from './HcSRefundInfoBlock';
import type {HcSRefundDetail} from './records';

// Too high an amount turns into the text of the cap itself, so 500 leaves '120.00' and not '120'.
// '00' has more than one character, no point and the value 0, so it shrinks to '0'. A missing cap
// counts as 0, which brings 7 down to '0'.
test.each([
  ['500', '120.00', '120.00'],
  ['00', '120.00', '0'],
  ['12.5', '120.00', '12.5'],
  ['7', undefined, '0'],
])('%s typed with a cap of %s leaves %s', (typed, cap, left) => expect(capped(typed, cap)).toBe(left));

test('a refusal carries its own reason and nothing of the claim', () => {
  const answer = {isAgree: false, amount: '5', reason: '花很新鲜', isAgreeIndemnity: false};
  // The case does have a claim, and amounts and a second reason are filled in, yet `decide`
  // returns before it looks at them. The expected object has just the three fields of a refusal.
  const {decision} = decide('1', {is_indemnity: 1}, {...answer, indemnityAmount: '10', indemnityReason: '不属实'});
  expect(decision).toEqual({refund_id: '1', refund_state: 2, refuse_reason: '花很新鲜'});
});

test('the supplier lowers a refund and refuses the claim; the buyer calls the platform, and both read the same', async () => {
  const app = await openApp({as: 'supplier', route: 'HcSOrderManagePage', params: {index: 4}});
  await app.tap('处理退款');
  await app.at('HcSOrderRefundHandlePage');
  await app.sees(/后自动通过$/);
  // Submits an answer that must not go through and waits for the message that says why.
  const refused = async (text: string) => {
    await app.tap('提交');
    await app.sees(text);
  };
  // The steps follow the order of the rules in `decide`: the refund amount comes first, then the
  // ratio of the claim, or the reason once the claim is refused. Each step mends what the one
  // before complained about.
  await fill(app, {退款金额: ''});
  await refused('请输入退款金额');
  await fill(app, {退款金额: '19', 赔付比例: ''});
  await refused('请输入赔付比例');
  await app.tap('拒绝理赔');
  await refused('请输入拒绝赔付原因');
  await fill(app, {请输入拒绝原因: '只有一扎有问题'});
  // The answer is sent while the platform is in this mode, and the page must report 已处理 all the
  // same. The mode is set back before the test goes on to the details.
  app.platform.weather.mode = 'swallowing';
  await app.tap('提交');
  await app.sees('已处理');
  app.platform.weather.mode = 'fine';
  await app.wait(2);
  await app.at('HcSOrderRefundDetailPage');
  await app.sees('但将退款金额由¥38.00改为了¥19.00');
  await app.sees('拒绝赔付');

  const refund_id = '6601';
  // A function and not a value, because the case is read again after the ruling and must then show
  // its new state.
  const caseOf = () => asksMall<{state: string; text: string}>('10002', 'standin/mall_refund', {refund_id}).data;
  expect(caseOf()).toMatchObject({state: '2', answer: {amount: '19.00', claim: '0.00', reason: '只有一扎有问题'}});
  // The buyer turns down the lowered refund. No other call is made before the ruling is read, just
  // the wait, and the expected 38.00 is the amount first asked for, not the supplier's 19.00.
  asksMall('10002', 'standin/mall_refund_answer', {refund_id, agrees: '0', reason: '两扎都坏了'});
  await app.wait(121);
  expect(caseOf()).toMatchObject({text: '仲裁完成，已退款38.00元，赔付20.20元'});
  await app.open('HcSOrderRefundDetailPage', {refund_id});
  await app.sees('Zinquo仲裁（已生效）');
  // A tenth of the 202.00 that the order cost.
  for (const text of ['38.00', '20.20', '批发商信誉分：-2分']) await app.sees(text);
  await app.seesNot('处理退款');
});

test('the buyer asks for a part and a claim, and for all of it while nothing is shipped', async () => {
  const app = await openApp({as: 'receiver', route: 'HcOrderDetailPage', params: {order_sn: 'HC266409'}});
  const refused = async (text: string) => {
    await app.tap('提交申请');
    await app.sees(text);
  };
  await app.tap('申请退款');
  await refused('请选择退款原因');
  await app.tap('花材不新鲜');
  await refused('请输入退款金额');
  // One cent above the 247.50 that may be refunded, to test the limit at its edge.
  await fill(app, {请输入退款金额: '247.51'});
  await refused('退款金额不能超过247.50元');
  // Entered in yuan but stored in cents, so 60 is expected as 6000; the claim stays a plain
  // percentage.
  await fill(app, {请输入退款金额: '60', 不索赔可不填: '5'});
  await app.tap('提交申请');
  await app.sees('售后中');
  expect(app.world.mall_refunds.at(-1)).toMatchObject({order_id: '6409', amount: 6000, ratio: 5, reason: '花材不新鲜'});

  await app.open('HcOrderDetailPage', {order_sn: 'HC266401'});
  await app.tap('申请退款');
  await app.tap('买错了');
  // This order is not shipped yet, so a part of its 198.00 is turned down and just the full amount
  // passes.
  await fill(app, {请输入退款金额: '20'});
  await refused('订单还未发货，请申请全额退款198.00元');
  await fill(app, {请输入退款金额: '198'});
  await app.tap('提交申请');
  await app.sees('售后中');
  expect(app.world.mall_refunds.at(-1)).toMatchObject({order_id: '6401', amount: 19800});

  // No order has this id, so the page must say so and must not show a success text.
  await app.open('HcOrderRefundInfoPage', {order_id: '0'});
  await app.sees('订单不存在');
  await app.seesNot('退款成功');
});

/**
 * `there` lists texts that must be on the screen, `absent` those that must not.
 */
type Case = [name: string, data: HcSRefundDetail, there: string[], absent: string[]];
const asked = {member_refund_amount: '50.00', indemnity_ratio: 10};
/**
 * The second and third cases differ in the money: 30.00 against 50.00 asked brings the sentence
 * with 改为了, while an equal 50.00 must not, even though the claim drops from 10 to 5 percent. In
 * the last case 宽级 must be absent, since 2厘米宽 is a size and takes no grade suffix.
 */
const cases: Case[] = [
  ['nothing answered', {member: {refund_state: 0}}, ['¥ 0.00'], ['批发商受理', '理赔信息']],
  [
    'less money, the whole claim',
    {
      ...{...asked, is_indemnity: 1, supplier_refund_amount: '30.00', supplier_indemnity_ratio: 10},
      ...{supplier_is_pass_indemnity: 1, member: {refund_state: 3}},
    },
    ['但将退款金额由¥50.00改为了¥30.00，同意理赔10%', '同意退款', '同意赔付'],
    ['拒绝原因：'],
  ],
  [
    'the whole money, less of the claim',
    {
      ...{...asked, is_indemnity: 1, supplier_refund_amount: '50.00', supplier_indemnity_ratio: 5},
      ...{supplier_is_pass_indemnity: 1, member: {refund_state: 3}},
    },
    ['同意退款'],
    ['改为了'],
  ],
  [
    'refused',
    {
      refuse_reason: '花很新鲜',
      member: {
        refund_state: 2,
        complain_goods_data: {
          complain_goods_data: [
            {goods_name: '尤加利', specifications: '统货', refund_num: 3},
            {goods_name: '丝带', specifications: '2厘米宽', goods_unit: '米', refund_num: 90},
          ],
        },
      },
    },
    ['拒绝退款', '拒绝原因：花很新鲜', '申诉商品', '尤加利  统货', 'x3枝', '丝带  2厘米宽', 'x90米'],
    ['同意退款', '宽级'],
  ],
];
test.each(cases)('what was answered: %s', (_, data, there, absent) => {
  render(<HcSRefundInfoBlock data={data} />);
  // Matches parts of a text, since the expected words often stand within a longer sentence.
  const has = (text: string) => screen.queryAllByText(text, {exact: false}).length > 0;
  // Both lists are compared at once, so a failure names the missing texts and the unwanted ones
  // together.
  expect([there.filter(text => !has(text)), absent.filter(has)]).toEqual([[], []]);
});
