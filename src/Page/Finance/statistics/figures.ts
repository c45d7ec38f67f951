/*
 * Holds the tables that say which figures the statistics pages show, with unit, field and
 * explanation, and `figuresIn`, which joins such a table to an answer. Lines come out in the order
 * in which they are written. A field name must match the answer exactly, as a wrong one reads 0
 * instead of failing: `{profit: 12}` gives a value of '12' and, having no `ratio_profit`, a change
 * of '0'. The codes by which the revenue analysis tells its periods and its two directions are
 * here too.
 */
import type {StatisticFigure} from '../../../Component/figures/FigureGrid';
import type {Row} from '../../../util';

/** Title, unit, the server's field and what the figure means. */
type FigureLine = readonly [title: string, unit: string, field: string, desc: string];

/**
 * This text and the four after it are used by both `businessFigures` and `tradeFigures`, so a
 * change of wording shows in both.
 */
const PLACED = '指成功发布的订单总数，包括已取消和售后退款的订单，未发布的订单不计入。';
const PAID = '所有订单下单时的支付金额总和。';
const SOLD = '所有订单下单时所填写的销售价金额总和。';
const PROFIT =
  '计算公式为：销售总额 - 其他支出（Petrelle+图片识别） - 下单金额 + 退款金额（售后） + 取消订单涉及金额。';
const MEAN = '成单金额除以成单量得出的平均单价。';

export const businessFigures: readonly FigureLine[] = [
  ['下单量', '单', 'place_count', PLACED],
  ['下单金额', '元', 'place_amount', PAID],
  ['售后退单量', '单', 'refund_count', '所有成功退款的订单总数。'],
  ['售后退款金额', '元', 'refund_amount', '所有成功退款订单的退款金额总和。'],
  ['其他支出', '元', 'other_amount', '包括Petrelle支出和图片识别支出的总金额。'],
  ['销售总额', '元', 'sale_amount', SOLD],
  ['毛利润', '元', 'profit', PROFIT],
  ['成单均价', '元', 'avg_order_amount', MEAN],
];

/**
 * The keys are the headings on the page. `Object.entries` gives them in the order written because
 * none is a whole number; such keys would move to the front.
 */
export const tradeFigures: Record<string, readonly FigureLine[]> = {
  下单: [
    ['下单量', '单', 'place_count', PLACED],
    ['下单金额', '元', 'place_amount', PAID],
    ['下单均价', '元', 'place_avg_amount', '下单金额除以下单量得出的平均单价。'],
    ['成单量', '单', 'accept_count', '花店接单后的订单总数。'],
    ['成单金额', '元', 'accept_amount', '花店接单后的订单金额总和。'],
    ['成单均价', '元', 'accept_avg_amount', MEAN],
  ],
  '售后/取消': [
    ['取消订单量', '单', 'cancel_count', '发布后取消的订单总数。'],
    ['取消订单金额', '元', 'cancel_amount', '发布后取消订单的金额总和。'],
    ['申请退款订单量', '单', 'apply_refund_count', '申请退款的订单总数。'],
    ['申请退款金额', '元', 'apply_refund_amount', '申请退款的订单金额总和。'],
    ['退款订单量', '单', 'refund_count', '申请退款后，成功退款的订单总数。'],
    ['退款金额', '元', 'refund_amount', '申请退款后，成功退款的订单金额总和。'],
    ['退款率', '%', 'refund_rate', '计算公式为：退款率 = 退款订单量 ÷ 成单量。'],
  ],
  其他支出: [
    ['图片识别', '元', 'waybill_amount', '使用图片识别功能所支付的金额。'],
    ['Petrelle', '元', 'ptl_amount', '使用Petrelle服务所支付的金额。'],
  ],
  收益: [
    ['销售总额', '元', 'sale_amount', SOLD],
    ['毛利润', '元', 'profit', PROFIT],
    ['毛利率', '%', 'profit_rate', '毛利润除以销售总额得出的比例。'],
  ],
};

/** What the revenue analysis is asked for. */
export const RATimeDataType = {Month: '2', Year: '1'} as const;
/**
 * A union of the values, '1' and '2', not of the names. Type and constant can share a name because
 * TypeScript keeps the two apart.
 */
export type RATimeDataType = (typeof RATimeDataType)[keyof typeof RATimeDataType];
export const RADataType = {Income: '1', Expense: '2'} as const;
/**
 * The same union as `RATimeDataType`, so the compiler does not notice when one is passed in place
 * of the other.
 */
export type RADataType = (typeof RADataType)[keyof typeof RADataType];

/**
 * `total_amount`, `hc_amount`, `hy_amount` and `other_amount` stand in `expenseFigures` too, with
 * another meaning. An answer must therefore be read with the table of the type that it was asked
 * for.
 */
export const incomeFigures: readonly FigureLine[] = [
  ['总收入', '元', 'total_amount', '在Zinquo平台的所有的收入。'],
  ['充值', '元', 'recharge_amount', '充值Zinquo余额的收入统计。'],
  ['Zinquo接单', '元', 'order_amount', '在Zinquo成功接单的收入统计。'],
  ['售后退款', '元', 'refund_amount', '在Zinquo平台发生退款到Zinquo余额的收入统计。'],
  ['Zinquo商城收入', '元', 'hc_amount', '在Zinquo商城购售卖花材、售卖耗材、售卖闲置花材的收入统计。'],
  ['Zinquo学院收入', '元', 'hy_amount', '在Zinquo学院的招生收费、花艺课程收费的收入统计。'],
  ['红包', '元', 'bonus_amount', '充值红包、订单红包的收入统计。'],
  ['其他', '元', 'other_amount', '订单返现、淘宝补贴、订单补贴等方面的收入统计。'],
];
export const expenseFigures: readonly FigureLine[] = [
  ['总支出', '元', 'total_amount', '在Zinquo平台的所有的余额支出。'],
  ['余额提现', '元', 'cash_amount', '余额成功提现的支出。'],
  ['Zinquo下单', '元', 'order_pay_amount', '在Zinquo成功下单的支出。'],
  ['保证金追加', '元', 'add_deposit_amount', '使用余额追加保证金的支出。'],
  ['Zinquo商城支出', '元', 'hc_amount', '在Zinquo商城购买商品、发布需求的支出。'],
  ['Zinquo学院支出', '元', 'hy_amount', '在Zinquo学院购买课程、购买视频、报名花艺培训的支出。'],
  ['服务费', '元', 'service_amount', '在Zinquo使用优先抢单、Petrelle、竞价霸榜、照片识别等方面的支出统计。'],
  ['其他', '元', 'other_amount', '加盟费、配送支出、手续费等方面的支出统计。'],
];

/** The figures of an answer; what it lacks counts as 0. None is known without an answer. */
export const figuresIn = (lines: readonly FigureLine[], data?: Row | null): StatisticFigure[] =>
  lines.map(([title, unit, field, desc]) => ({
    title,
    unit,
    desc,
    value: data ? String(data[field] ?? '0') : undefined,
    otherValue: String(data?.[`ratio_${field}`] ?? '0'),
  }));
