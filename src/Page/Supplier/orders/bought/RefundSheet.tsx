import {createRef} from 'react';
import {Text} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Chips} from '../../../../Component/Chips';
import {CountedText, checks, FormCard, FormFrame, FormRow, TextRow} from '../../../../Component/forms';
import {type Picture, PictureGrid} from '../../../../Component/PictureGrid';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {toast} from '../../../../host/toast';
import {shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {cents, isOn, moneyText} from '../../../../util';
import {isWork} from '../../../../util/isWork';
import type {BoughtOrder} from '../records';

const reasons = {
  sent: ['花材不新鲜', '数量不符', '等级不符', '运输破损', '其他'],
  waiting: ['不想要了', '买错了', '发货太慢', '其他'],
  // For goods that the buyer fetches, since it is not known whether that has happened.
  fetched: ['不想要了', '买错了', '花材不新鲜', '数量不符', '等级不符', '其他'],
};
interface State {
  reason: string;
  remark: string;
  amount: string;
  /** In percent of what the order cost; '' for no claim. */
  ratio: string;
  pictures: Picture[];
}

/** A buyer asks for money back, and for a compensation besides once the goods were sent. Tells whether it was asked. */
export class RefundSheet extends Acting<{order: BoughtOrder} & Answers<boolean>, State> {
  state: State = {
    reason: '',
    remark: '',
    // Before the shipping only the whole amount can be refunded.
    amount: isOn(this.props.order.is_whole_refund) ? String(this.props.order.max_refund_amount) : '',
    ratio: '',
    pictures: [],
  };
  private untouched = this.state;
  private form = createRef<FormFrame>();
  private grid = createRef<PictureGrid>();

  private send = () => {
    const {order, answer} = this.props;
    const {reason, remark, amount, ratio, pictures} = this.state;
    const {order_id = '', order_sn = '', max_refund_amount, refund_id} = order;
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    const fine = checks(
      [
        [reason, '请选择退款原因', 'reason'],
        [cents(amount) > 0, '请输入退款金额', 'amount'],
        [cents(amount) <= cents(max_refund_amount), `退款金额不能超过${max_refund_amount}元`, 'amount'],
        [Number(ratio) <= 100, '赔付比例不能超过100%', 'ratio'],
      ],
      this.form.current,
    );
    if (!fine) return;
    void this.write({
      path: 'hc_order_refund',
      params: {
        ...{order_id, reason, remark, amount, indemnity_ratio: ratio},
        images: pictures.map(({name}) => name).join(','),
      },
      says: '申请已提交',
      fails: '申请失败',
      made: shows('hc_order_detail', {order_sn}, now => now.refund_id && now.refund_id !== refund_id),
      done: () => answer(true),
    });
  };

  render() {
    const {reason, remark, amount, ratio, pictures} = this.state;
    const {max_refund_amount, is_whole_refund, delivery_time, pay_amount} = this.props.order;
    const {platform_amount, platform_back_amount} = this.props.order;
    const isWhole = isOn(is_whole_refund);
    const isSent = Number(delivery_time) > 0;
    const left = cents(platform_amount) - cents(platform_back_amount);
    const share = left > 0 ? `其中平台抵扣的${moneyText(left)}元由平台收回，优惠券可再次使用。` : '';
    const own = moneyText(cents(max_refund_amount) - left);
    const most = `最多可退${max_refund_amount}元${left > 0 ? `，超过${own}元的部分是平台抵扣，由平台收回` : ''}。`;
    const claimed = Number(ratio) > 0 && `，即¥${moneyText((cents(pay_amount) * Number(ratio)) / 100)}`;
    return (
      <SheetModal
        title="申请退款"
        asksFirst={isWork(this.state, this.untouched)}
        style={{height: s.SCREEN_HEIGHT * 0.85, paddingBottom: 0}}
      >
        <FormFrame
          ref={this.form}
          isInSheet
          foot={<BottomActionBar data={[{name: '提交申请', callback: this.send}]} />}
        >
          <FormCard title="退款原因" required>
            <FormRow field="reason">
              <Chips
                options={reasons[isWhole ? 'waiting' : isSent ? 'sent' : 'fetched']}
                value={reason}
                onChange={reason => this.setState({reason})}
                style={s.mb_12}
              />
            </FormRow>
          </FormCard>
          <FormCard>
            {isWhole ? (
              <FormRow label="退款金额" tip={`订单还未发货，商家同意后全额退回您的余额。${share}`}>
                <Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{max_refund_amount}</Text>
              </FormRow>
            ) : (
              <TextRow
                label="退款金额"
                required
                field="amount"
                kind="price"
                maxLength={8}
                value={amount}
                onChange={amount => this.setState({amount})}
                right={<Text style={[s.fs_14, s.c_6]}>元</Text>}
                tip={most}
              />
            )}
            {isSent && (
              <TextRow
                label="索赔比例"
                field="ratio"
                kind="number"
                maxLength={3}
                value={ratio}
                placeholder="不索赔可不填"
                onChange={ratio => this.setState({ratio})}
                right={<Text style={[s.fs_14, s.c_6]}>%{claimed}</Text>}
                tip="除退款外，您可以要求商家按订单金额的比例赔付，需商家同意或平台仲裁。"
              />
            )}
          </FormCard>
          <FormCard title="补充说明">
            <CountedText
              max={200}
              value={remark}
              onChange={remark => this.setState({remark})}
              placeholder="请描述花材的问题"
            />
            <PictureGrid
              ref={this.grid}
              byHost="mall"
              max={6}
              pictures={pictures}
              onChange={pictures => this.setState({pictures})}
              style={s.pv_12}
            />
          </FormCard>
        </FormFrame>
      </SheetModal>
    );
  }
}
