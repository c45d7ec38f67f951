/*
 * Lets a supplier grant or refuse a refund and, where the buyer also claims compensation, that
 * claim. The record fills the form once through `loaded`; from then on the entries live in
 * `state`, and `draw` and `costs` both read them from there. `send` has `decide` turn record and
 * entries into rules and a request, stops at a broken rule, and otherwise writes. After a
 * successful write, `submitted` informs the opener and leaves for the case's detail page.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Choice} from '../../../Component/Choice';
import {CountedText, FormCard, FormRow, NumberBox} from '../../../Component/forms';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {cents, isOn, moneyText} from '../../../util';
import {TimeLeft} from '../orders/timeLeft';
import {CasePage} from './CasePage';
import {type Answer, capped, decide} from './decision';
import {HcSRefundFollowLog} from './HcSRefundFollowLog';
import {RefundRequest, RequestRow} from './RefundRequest';
import type {HcSRefundDetail} from './records';
import type {RefundsRoutes} from './routes';

/** A supplier decides on what a buyer asks back, and on the claim that may come with it. */
export default class HcSOrderRefundHandlePage extends CasePage<RefundsRoutes['HcSOrderRefundHandlePage'], Answer> {
  /**
   * Starts with both answers as yes. Each answer keeps its own amount and reason, so switching
   * back and forth loses no entry.
   */
  state: Answer = {
    isAgree: true,
    amount: '',
    reason: '',
    isAgreeIndemnity: true,
    indemnityAmount: '',
    indemnityReason: '',
  };
  protected title = '处理退款';
  /** The form was filled in from the record once; when the record is read again, the entries stay. */
  private isFilled = false;

  /**
   * Runs after each reading of the case, also when news of it is pushed while the supplier is
   * typing.
   */
  protected loaded(data: HcSRefundDetail) {
    // Starts reading the log; it must come before the early return, or later readings would leave
    // the log as it was.
    super.loaded(data);
    if (this.isFilled) return;
    this.isFilled = true;
    // Offers the full sum asked for as the starting point. The percentage stays empty unless there
    // is a claim.
    this.setState({
      amount: String(data.member_refund_amount ?? ''),
      indemnityAmount: isOn(data.is_indemnity) ? String(data.indemnity_ratio ?? '') : '',
    });
  }
  /**
   * The callback runs before the page closes. Opened from the detail page, closing is enough to
   * get back there; opened from elsewhere, the detail page is the target and takes over the same
   * callback.
   */
  private submitted = () => {
    this.call('callback');
    const {isFromRefundDetail, callback} = this.params;
    if (isFromRefundDetail) this.close(1);
    else this.closeTo('HcSOrderRefundDetailPage', {refund_id: this.refund_id, callback}, 1);
  };
  private send = (data: HcSRefundDetail) => {
    // Rules and request come from the same call, so what is checked is what is sent.
    const {rules, decision} = decide(this.refund_id, data, this.state);
    if (!this.checks(rules)) return;
    // `made` describes how the case looks once the decision has taken hold: read again, its
    // `refund_state` is above 0. That tells a decision that arrived from one that did not.
    void this.write({
      path: 'hcs_refund_refund',
      params: decision,
      says: '已处理',
      fails: '处理失败',
      made: shows('hcs_refund_refundDetail', {refund_id: this.refund_id}, now => Number(now.member?.refund_state) > 0),
      done: this.submitted,
    });
  };

  /** Two choices of which one holds. */
  private choose(name: 'isAgree' | 'isAgreeIndemnity', [yes, no]: [string, string]) {
    const chosen = this.state[name];
    // Gives a handler for one fixed value: tapping the second choice stores false under `name`,
    // and both circles follow from that single value.
    const set = (value: boolean) => () => this.set(name)(value);
    return (
      <View style={[s.flexRow, s.flexWrap, {gap: 24}]}>
        <Choice radio text={yes} on={chosen} onPress={set(true)} />
        <Choice radio text={no} on={!chosen} onPress={set(false)} />
      </View>
    );
  }
  /**
   * Each change passes through `capped` with the same `cap` that the hint shows, before it reaches
   * the state. For a claim of 10 the hint reads （最大值：订单金额的10%）, and a missing cap shows as 0.
   */
  private number(name: 'amount' | 'indemnityAmount', label: string, unit: string, cap?: string | number, hint = '') {
    return (
      <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_8, {paddingBottom: 12}]}>
        <Text style={[s.fs_14, s.c_3]}>{label}</Text>
        <NumberBox
          label={label}
          placeholder="请输入金额"
          textAlign="center"
          value={this.state[name]}
          onChange={text => this.set(name)(capped(text, cap))}
          style={{width: 110}}
        />
        <Text style={[s.fs_14, s.c_3]}>{unit}</Text>
        <Text style={[s.fs_12, s.c_9]}>
          （最大值：{hint}
          {cap || 0}
          {unit}）
        </Text>
      </View>
    );
  }
  /**
   * The text is cut to 120 characters on the way into the state, matching the `max` given to the
   * field, so a long paste can't exceed it.
   */
  private why(name: 'reason' | 'indemnityReason') {
    return (
      <View>
        <Text style={[s.fs_14, s.c_3]}>拒绝原因</Text>
        <CountedText
          max={120}
          placeholder="请输入拒绝原因"
          value={this.state[name]}
          onChange={text => this.set(name)(text.slice(0, 120))}
        />
      </View>
    );
  }

  protected draw(data: HcSRefundDetail) {
    // These two choices decide which fields exist. A refused refund hides the claim altogether,
    // but its entries stay in the state and return when the refund is agreed to again.
    const {isAgree, isAgreeIndemnity} = this.state;
    const {member_refund_amount, indemnity_ratio, is_indemnity} = data;
    return (
      <>
        <HcSRefundSummaryBlock data={data} />
        <FormCard>
          <FormRow
            field={isAgree ? 'amount' : 'reason'}
            below={isAgree ? this.number('amount', '退款金额', '元', member_refund_amount) : this.why('reason')}
          >
            {this.choose('isAgree', ['同意退款', '拒绝退款'])}
          </FormRow>
          {isOn(is_indemnity) && isAgree && (
            <FormRow
              field="claim"
              below={
                isAgreeIndemnity
                  ? this.number('indemnityAmount', '赔付比例', '%', indemnity_ratio, '订单金额的')
                  : this.why('indemnityReason')
              }
            >
              {this.choose('isAgreeIndemnity', ['同意理赔', '拒绝理赔'])}
            </FormRow>
          )}
        </FormCard>
        <HcSRefundFollowLog data={this.follow} />
      </>
    );
  }
  /**
   * Receives the loaded record and hands it to `send`, so the decision is made on the same data
   * that the page shows.
   */
  protected foot(data: HcSRefundDetail) {
    return (
      <View style={s.bgc_w}>
        {this.costs(data)}
        <BottomActionBar
          data={[
            {name: '取消', callback: () => this.close()},
            {name: '提交', callback: () => this.send(data)},
          ]}
        />
      </View>
    );
  }
  /** What the answer costs, as far as it is known: the claim is a part of the whole order's price. */
  private costs({is_indemnity}: HcSRefundDetail) {
    const {isAgree, amount, isAgreeIndemnity, indemnityAmount} = this.state;
    // Leaves out `isAgree`, which is tested below: a refused refund reads 不退款 alone, even while
    // the hidden claim still stands at yes. An emptied percentage shows as 0%.
    const claims = isOn(is_indemnity) && isAgreeIndemnity;
    return (
      <Text style={[s.fs_14, s.c_6, s.ta_r, styles.sum]}>
        {isAgree ? '退款' : '不退款'}
        {isAgree && <Text style={[s.fs_17, s.fw_b, s.c_t]}>¥{moneyText(cents(amount))}</Text>}
        {isAgree && claims && `，另赔付订单金额的${Number(indemnityAmount) || 0}%`}
      </Text>
    );
  }
}

/** What is decided on, and how long that is left to the supplier. */
const HcSRefundSummaryBlock = ({data}: {data: HcSRefundDetail}) => (
  <View style={s.card}>
    <HcSRefundAutoPassCountdown data={data} />
    <RefundRequest data={data} />
    {isOn(data.is_indemnity) && <RequestRow title="索赔比例" value={`订单金额的${data.indemnity_ratio || 0}%`} red />}
  </View>
);

/** Counts down from the time that was left when it was first drawn. */
export const HcSRefundAutoPassCountdown = ({data}: {data: Pick<HcSRefundDetail, 'order_refund_auto_time'>}) => {
  // The record holds seconds left, not a moment: 3600 becomes one hour from now. `useState` keeps
  // the first result, so drawing again neither restarts the countdown nor takes in a newer value.
  const [until] = useState(Date.now() + (Number(data.order_refund_auto_time) || 0) * 1000);
  // Nothing is drawn once the time is over; a missing or unreadable value counts as 0 seconds and
  // ends here as well.
  if (until <= Date.now()) return null;
  return (
    <Text style={[s.fs_12, s.c_t, styles.left]}>
      <TimeLeft until={until} withSeconds after="后自动通过" />
    </Text>
  );
};

/**
 * The two digits after the theme colour are its opacity in hex, which gives a faint tint behind
 * the countdown.
 */
const styles = StyleSheet.create({
  sum: {lineHeight: 24, paddingTop: 8, paddingHorizontal: 16},
  left: {
    alignSelf: 'flex-start',
    backgroundColor: `${s.colorTheme}14`,
    lineHeight: 22,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    marginBottom: 4,
  },
});
