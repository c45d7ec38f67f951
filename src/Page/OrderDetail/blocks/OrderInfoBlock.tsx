/*
 * Draws the order section: goods or attachments, then money, words and numbers. The parts read
 * `order.order_info` through one getter, and so do the two explaining dialogs, which therefore
 * speak of the record held at the moment of the tap. `ismobile` chooses between goods and
 * attachments, `is_baoyue` takes away the card message and a divider, and `isReceive` takes away
 * the third-party source. Amounts come ready from the record; nothing is added up here.
 */
import {Bell, ChevronRight, CircleHelp, FileText} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {DividerLine} from '../../../Component/DividerLine';
import {Fact, FactLink, Section} from '../../../Component/Fact';
import {openAttachment} from '../../../Component/orders/OrderAttachments';
import {Touch} from '../../../Component/Touch';
import {copyAs} from '../../../services/phone';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {formatDate, isOn, splice} from '../../../util';
import type {DetailOrder, DetailRecord} from '../records';
import {OrderGoodsList} from './OrderGoodsList';

interface Props {
  /**
   * The whole answer: beside `order_info` it carries the invoice advert and its status, which
   * `renderAdvert` reads.
   */
  order: DetailRecord;
  /**
   * When set, the rows about the third-party source are left out.
   */
  isReceive?: boolean;
}

/**
 * Used when the record brings no `extract_txt` of its own. The percentage in it is plain text and
 * is not worked out from the amounts shown.
 */
const FEE = '受硬件（服务器，带宽等）投入，办公设施及人力成本的增加，自2023年1月1日起，收取平台服务费5%，感谢支持。';
/**
 * A missing, empty or zero rate reads 0%; a rate of 10 reads 10%.
 */
const subsidyText = (rate: unknown) =>
  `花店接单并完成补贴订单后，系统将根据订单金额、接单时间、花店信用分等情况进行综合补贴。花店越早接单，补贴金额越高，最高可获得此订单金额的${rate || '0'}%哦！`;

/** What was ordered, for how much, and all that was said about it. */
export class OrderInfoBlock extends Acting<Props> {
  /**
   * Compares content, not identity, so an equal record from a reload draws nothing. A change must
   * arrive as a new object: one that was altered in place is compared with itself and counts as
   * unchanged.
   */
  shouldComponentUpdate({order, isReceive}: Props) {
    return isReceive !== this.props.isReceive || JSON.stringify(order) !== JSON.stringify(this.props.order);
  }

  /**
   * The empty object lets the render helpers take fields apart before there is an order; the price
   * then falls back to 0.00 and the counts to 0.
   */
  private get info(): DetailOrder {
    return this.props.order.order_info ?? ({} as DetailOrder);
  }
  private explainFee = () => void this.tell({title: '平台服务费', text: this.info.extract_txt || FEE, align: 'left'});
  /**
   * Reached from two places, the badge on the card and the subsidy row among the amounts, so both
   * open the same text.
   */
  private explainSubsidy = () =>
    void this.tell({title: '订单额外补贴', text: subsidyText(this.info.max_rebate_rate), align: 'left'});

  render() {
    const {info} = this;
    // An order with `ismobile` on has its goods and receiver in attachments, so it gets neither
    // the goods list nor the words below the amounts.
    const isNormal = !isOn(info.ismobile);
    return (
      <View>
        <Section title="订单信息">
          {isNormal ? (
            <>
              <Text style={[s.fs_13, s.c_6, s.mb_8]}>
                {`${info.goods_arr?.length || '0'}款商品， 共${info.quantity || '0'}件`}
              </Text>
              <OrderGoodsList order={info} />
            </>
          ) : (
            splice(info.attachments).map((url, at) => <AttachmentRow key={at} onPress={() => openAttachment(url)} />)
          )}
          {this.renderMoney()}
          {!isOn(info.is_baoyue) && <DividerLine style={styles.line} />}
          {isNormal && this.renderWords()}
          {this.renderSource()}
        </Section>
        {isOn(info.is_problem_order) && (
          <Touch onPress={this.explainSubsidy} hitSlop={8} style={styles.badge}>
            <Text style={[s.fs_12, s.fw_m, s.c_w]}>补贴单</Text>
          </Touch>
        )}
      </View>
    );
  }

  /**
   * The rows run from the price over additions and deductions to what is left. An optional row
   * needs an amount above zero: a missing one becomes NaN, and NaN > 0 is false, so the row stays
   * away.
   */
  private renderMoney() {
    const {order_amount, is_problem_order, rebate_money, refund_buy_amount, extract_money, real_receive_money} =
      this.info;
    // Fee and net amount appear together or not at all. With a fee of 5.00 and a net of 95.00 both
    // rows show; with a net of 0.00 neither does.
    const hasFee = Number(extract_money) > 0 && Number(real_receive_money) > 0;
    return (
      <View style={s.mt_8}>
        <MoneyRow name="订单金额" amount={order_amount || '0.00'} red />
        {isOn(is_problem_order) && Number(rebate_money) > 0 && (
          <MoneyRow name="订单额外补贴" sign="+" amount={rebate_money} red onExplain={this.explainSubsidy} />
        )}
        {Number(refund_buy_amount) > 0 && <MoneyRow name="售后退款" sign="-" amount={refund_buy_amount} />}
        {hasFee && <MoneyRow name="平台服务费" sign="-" amount={extract_money} onExplain={this.explainFee} />}
        {hasFee && <MoneyRow name="实收金额" amount={real_receive_money} />}
      </View>
    );
  }

  /**
   * The invoice title decides three things: the text shown, whether it can be copied, and whether
   * the advert may follow.
   */
  private renderWords() {
    const {card_description, remark, invoice_title, is_baoyue} = this.info;
    return (
      <>
        {!isOn(is_baoyue) && <Words name="贺卡留言" text={card_description} />}
        <Words name="订单备注" text={remark} />
        <Fact name="发票信息：" value={invoice_title || '无需发票'}>
          {!!invoice_title && <FactLink text="复制" onPress={() => copyAs('发票信息', invoice_title)} />}
        </Fact>
        {!!invoice_title && this.renderAdvert()}
      </>
    );
  }

  /** Invoices can be written automatically; a shop that does without is told so where it has one to write. */
  private renderAdvert() {
    const {invoice_adv, auto_invoice_status} = this.props.order;
    // Just the first advert counts. A missing or empty list leaves `advert` undefined, which the
    // optional chaining below turns into drawing nothing.
    const [advert] = invoice_adv ?? [];
    // The status is compared with numbers: 0 leads to the label 去查看, 4 to 去续购, and anything else
    // ends here.
    if (!advert?.adv_title || (auto_invoice_status !== 0 && auto_invoice_status !== 4)) return null;
    // The spread comes first so that `ikey` and `url` win over fields of the same name in the
    // advert.
    const open = () => toPage({...advert, ikey: String(advert.act ?? ''), url: advert.adv_pic_url ?? ''});
    return (
      <Touch onPress={open} style={[s.flexRow, s.aCenter, s.gap_8, styles.advert]}>
        <Bell size={15} color={s.colorWarn} />
        <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 18}]}>{advert.adv_title}</Text>
        <Text style={[s.fs_13, s.fw_m, {color: s.colorWarn}]}>{auto_invoice_status === 0 ? '去查看' : '去续购'}</Text>
        <ChevronRight size={14} color={s.colorWarn} />
      </Touch>
    );
  }

  private renderSource() {
    const {order_sn, third_store_name, seller_order, add_time} = this.info;
    // The name serves as label, as React key and as the name of what is copied, so the names must
    // differ. A row without a value is skipped below.
    const outside: [name: string, value: string | undefined][] = this.props.isReceive
      ? []
      : [
          ['第三方订单来源', third_store_name],
          ['第三方订单号', seller_order],
        ];
    return (
      <>
        <Fact name="订单编号：" value={order_sn}>
          <FactLink text="复制" onPress={() => copyAs('订单编号', order_sn)} />
        </Fact>
        {outside.map(
          ([name, value]) =>
            !!value && (
              <Fact key={name} name={`${name}：`} value={value} copies={name}>
                <FactLink text="复制" onPress={() => copyAs(name, value)} />
              </Fact>
            ),
        )}
        <Fact name="下单时间：" value={formatDate(add_time)} />
      </>
    );
  }
}

/**
 * Shown for an empty text and also compared with it: a record that already says 暂无 is not offered
 * for copying.
 */
const NOTHING = '暂无';
/**
 * The default covers undefined, and `||` covers an empty text too. An empty remark shows 暂无
 * without a copy name; a written one can be copied under its label.
 */
const Words = ({name, text = ''}: {name: string; text?: string}) => (
  <Fact name={`${name}：`} value={text || NOTHING} copies={text && text !== NOTHING ? name : undefined} />
);

interface MoneyProps {
  name: string;
  amount?: string;
  /**
   * Stands before the currency sign: '+' with 13.00 reads +￥13.00.
   */
  sign?: '' | '+' | '-';
  red?: boolean;
  /**
   * Without it the row has no question mark and a tap does nothing.
   */
  onExplain?: () => void;
}
const MoneyRow = ({name, amount, sign = '', red, onExplain}: MoneyProps) => (
  <View style={[s.flexRow, s.aCenter, s.between, styles.money]}>
    <Touch onPress={onExplain} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4]}>
      <Text style={[s.fs_14, s.c_6]}>{name}</Text>
      {onExplain && <CircleHelp size={14} color={s.color9} />}
    </Touch>
    <Text style={[s.fs_15, s.fw_m, red ? s.c_t : s.c_3]}>{`${sign}￥${amount ?? ''}`}</Text>
  </View>
);

/**
 * The row does not know its file; the handler passed in has already bound the address of the
 * attachment.
 */
const AttachmentRow = ({onPress}: {onPress: () => void}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_12, styles.file]}>
    <FileText size={32} color={s.colorLink} strokeWidth={1.4} />
    <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 19}]}>请打开附件查看收货人信息和商品信息</Text>
    <Button small look="line" text="查看附件" onPress={onPress} />
  </View>
);

/**
 * The badge is placed against the View around the section and reaches 8 above its top, so it must
 * stay a sibling of the section.
 */
const styles = StyleSheet.create({
  money: {minHeight: 30},
  line: {marginVertical: 8},
  advert: {marginVertical: 6, padding: 10, borderRadius: 8, backgroundColor: '#FFF7EC'},
  file: {paddingVertical: 8},
  badge: {
    position: 'absolute',
    right: 12,
    top: -8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: s.colorWarn,
  },
});
