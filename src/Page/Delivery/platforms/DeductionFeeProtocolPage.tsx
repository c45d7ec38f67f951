/*
 * Shows the terms for deducting delivery fees and, when `isNeedSign` is set, a button that agrees
 * to them. One moment, `until`, drives both the countdown on the button and the check in `send`,
 * so what is shown and what is allowed go together.
 */
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Countdown} from '../../../Component/Countdown';
import {FormPage} from '../../../Component/forms';
import * as s from '../../../style';

export interface DeductionFeeProtocolParams {
  /** To be agreed to, not only to be read. */
  isNeedSign?: boolean;
  callback?: () => void;
}
/** Seconds to read before the button works. */
const READING = 3;

const ARTICLES: [title: string, text: string][] = [
  [
    '一、服务内容',
    '您通过Zinquo呼叫第三方配送时，Zinquo以预询价模式为您发单：下单时按预先询得的价格支付配送费，配送平台实际接单后按实际价格结算。',
  ],
  [
    '二、代扣规则',
    '实际接单价格高于您已支付的价格时，差额从您的Zinquo余额中扣除；余额不足的部分从保证金中扣除。实际接单价格低于已支付价格时，差额退回您的Zinquo余额。',
  ],
  ['三、账单查询', '每一笔代扣都会记入您的交易明细，注明对应的订单与配送平台，您可以随时查看。'],
  ['四、争议处理', '您对某笔代扣有疑问时，请在扣款后7天内联系客服，并提供订单编号；经核实多扣的费用将原路退回。'],
  ['五、授权期限', '授权自您点击“同意并授权”起生效。您可以联系客服终止授权，终止前已发出的配送订单仍按本协议结算。'],
];

/** What a shop agrees to before riders are called at a price that may still change. */
export default class DeductionFeeProtocolPage extends FormPage<DeductionFeeProtocolParams> {
  protected title = 'Zinquo代扣服务协议';
  /**
   * A fixed moment set when the page is created, so drawing again does not restart the wait:
   * opened at 12:00:00, the button works from 12:00:03.
   */
  private until = Date.now() + READING * 1000;

  /**
   * The grey button can still be tapped; this comparison is what holds the request back, giving
   * false until the time has come.
   */
  protected send = () =>
    Date.now() >= this.until &&
    this.write({
      path: 'delivery/empower',
      cover: true,
      fails: '操作失败',
      done: () => this.finish({message: '已同意授权', seconds: 2}),
    });

  protected foot() {
    // Whoever only reads the terms gets no button and no countdown.
    if (!this.params.isNeedSign) return null;
    return (
      <Countdown until={this.until}>
        {left => (
          <BottomActionBar
            data={[
              {
                name: `同意并授权${left > 0 ? `（${left}）` : ''}`,
                colors: left > 0 ? ['#CCCCCC', '#CCCCCC'] : undefined,
                callback: () => void this.send(),
              },
            ]}
          />
        )}
      </Countdown>
    );
  }

  protected fields() {
    return (
      <View style={s.card}>
        {ARTICLES.map(([title, text]) => (
          <View key={title} style={styles.article}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
            <Text style={[s.fs_14, s.c_6, {lineHeight: 23}]}>{text}</Text>
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({article: {gap: 6, paddingVertical: 10}});
