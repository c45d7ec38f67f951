/*
 * Collects an application for a refund of one order and sends it. The fields live in the state,
 * and `send` writes them once the checks pass, then finishes the page with the servers' message.
 * If the answer gets lost, `made` finds out whether a refund is running. The route has to bring an
 * order with a number; without one the page says so and closes.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import type {Picture} from '../../../Component/PictureGrid';
import {toast} from '../../../host/toast';
import {judge} from '../../../services/proof';
import * as s from '../../../style';
import {cents} from '../../../util';
import {PrinterRefundState} from '../records';
import type {PrintersRoutes} from '../routes';
import {refundReasons, refundWays, saysEnough, TOO_SHORT, WITH_RETURN} from './codes';
import {VoucherImageGrid, voucherNames} from './VoucherImageGrid';

/**
 * The types of `way` and `reason` come from the tables in `codes`, so other codes don't compile.
 * The amount stays the text that was typed and is turned into cents just for comparing.
 */
interface State {
  way: (typeof refundWays)[number]['value'];
  reason?: (typeof refundReasons)[number]['value'];
  amount: string;
  text: string;
  vouchers: Picture[];
}

/** Money back for a printer, with or without sending it back. */
export default class PrinterApplyPage extends FormPage<PrintersRoutes['PrinterApplyPage'], State> {
  /**
   * A way is chosen from the start, which is why `send` has no check for it; the reason has to be
   * picked.
   */
  state: State = {way: 1, amount: '', text: '', vouchers: []};
  protected title = '申请退款';
  private order = this.given('order') ?? {order_sn: ''};

  componentDidMount() {
    if (this.order.order_sn) return;
    toast('订单不存在');
    this.close(1);
  }

  /**
   * Without an answer the earlier reason stays. Testing for truth is enough, as no reason has the
   * code 0.
   */
  private chooseReason = async () => {
    const reason = await this.oneOf('退款理由', refundReasons);
    if (reason) this.setState({reason});
  };

  /** For `write`: after a lost answer a running refund shows that the application was made. */
  private made = async () => {
    // Undefined is kept apart from false: a `silent` answer settles nothing, while a refusal or
    // another state means that no such refund is running.
    const {ok, data, silent} = await ask('printer/get_refund_info', {order_id: this.order.order_sn});
    return silent
      ? undefined
      : ok && judge(({refund_status}) => String(refund_status) === PrinterRefundState.running, data ?? {});
  };

  protected send = () => {
    const {way, reason, amount, text, vouchers} = this.state;
    const {order_sn, price} = this.order;
    // Stands in the order of the messages: with nothing filled in, the amount is asked for first.
    // Cents make the limit exact: for a price of 399.00, an amount of 399.01 is 39901 against
    // 39900 and fails. The text '0' is not empty and passes here, so judging it is left to the
    // servers.
    const fine = this.checks([
      [amount, '请填写退款金额', 'amount'],
      [cents(amount) <= cents(price), `最多${price ?? 0}元`, 'amount'],
      [reason, '请选择退款理由', 'reason'],
      [saysEnough(text), TOO_SHORT, 'text'],
    ]);
    if (!fine) return;
    // The checks have made sure of a reason, hence `reason!`. Missing pictures and empty words go
    // out as undefined, not as empty texts.
    return this.write({
      path: 'printer/create_refund',
      params: {
        order_id: order_sn,
        refund_reason: reason!,
        refund_type: way,
        refund_price: amount,
        refund_voucher: voucherNames(vouchers),
        refund_content: text || undefined,
      },
      cover: '请求中...',
      fails: '请求失败，请稍后再试',
      // The opener is told although nothing was written, since a refusal can mean that the order
      // no longer stands as it shows.
      refused: () => void this.call('callback'),
      made: this.made,
      done: ({msg}) => this.finish({message: msg || '申请已提交', tells: 'late'}),
    });
  };

  /**
   * Changing the way alters the label of the reason and adds the note about the time that counts.
   * The reason, amount and words already given are kept.
   */
  protected fields() {
    const {way, reason, amount, text, vouchers} = this.state;
    const isReturn = way === WITH_RETURN;
    return (
      <>
        <FormCard title="退款方式" required>
          <View style={[s.flexRow, s.gap_12]}>
            {refundWays.map(({value, label}) => (
              <Choice
                key={value}
                radio
                text={label}
                on={way === value}
                onPress={() => this.setState({way: value})}
                style={{minHeight: 50, minWidth: 120}}
              />
            ))}
          </View>
        </FormCard>
        <FormCard title="退款金额（必填）" required>
          <TextRow
            field="amount"
            accessibilityLabel="退款金额"
            label="￥"
            labelWidth={16}
            keyboardType="numeric"
            maxLength={1000}
            placeholder={`最多${this.order.price ?? 0}元`}
            value={amount}
            onChange={this.set('amount')}
          />
        </FormCard>
        <FormCard>
          <ChoiceRow
            label={isReturn ? '退款理由（必选）' : '退款理由'}
            labelWidth={isReturn ? 130 : undefined}
            required
            field="reason"
            placeholder="请选择"
            value={refundReasons.find(({value}) => value === reason)?.label}
            onPress={() => void this.chooseReason()}
            below={
              isReturn && (
                <Text style={[s.fs_12, s.c_t, {lineHeight: 18, paddingBottom: 10}]}>
                  * 计算时间以第三方以物流打印机签收时间为准
                </Text>
              )
            }
          />
        </FormCard>
        <FormCard title="上传凭证">
          <VoucherImageGrid vouchers={vouchers} onChange={this.set('vouchers')} />
        </FormCard>
        <FormCard title="退款说明">
          <CountedText
            field="text"
            max={1000}
            value={text}
            onChange={this.set('text')}
            placeholder="请详细描述退款原因，不少于10个字"
          />
        </FormCard>
      </>
    );
  }
  /**
   * Repeats the amount as typed, before any check, so one above the price shows here too until
   * `send` objects.
   */
  protected foot() {
    return (
      <View style={[s.foot, s.between]}>
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
            退款金额<Text style={[s.fs_18, s.fw_m, s.c_t]}> ¥ {this.state.amount}</Text>
          </Text>
          <Text style={[s.fs_12, s.c_6]}>退款至您的Zinquo余额账户</Text>
        </View>
        <Button text="立即提交" onPress={() => void this.send()} />
      </View>
    );
  }
}
