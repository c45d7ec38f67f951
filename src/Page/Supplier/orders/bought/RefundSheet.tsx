/*
 * Collects a buyer's reason, amount, remark and pictures for a refund and sends them as one
 * request. The fields live in the state until `send` has checked them and passes them to `write`,
 * which answers the opener with true when done. Whether the order was sent, or is fetched at the
 * shop, decides which reasons are offered and whether a compensation can be claimed.
 */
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
import {cents} from '../../../../util';
import {isWork} from '../../../../util/isWork';
import type {HcOrderDetail} from '../records';
import {isFetched, isSent} from './receiving';

/**
 * `render` tests `isSent` first, so an order for the shop's counter that has a `delivery_time`
 * gets the `sent` reasons and not `fetched`.
 */
const reasons = {
  sent: ['花材不新鲜', '数量不符', '等级不符', '运输破损', '其他'],
  waiting: ['不想要了', '买错了', '发货太慢', '其他'],
  // For goods that the buyer fetches, since it is not known whether that has happened.
  fetched: ['不想要了', '买错了', '花材不新鲜', '数量不符', '等级不符', '其他'],
};
/**
 * Amount and ratio stay the text that was typed: they are turned into numbers only for the checks,
 * and the text itself is sent.
 */
interface State {
  reason: string;
  remark: string;
  amount: string;
  /** In percent of what the order cost; '' for no claim. */
  ratio: string;
  pictures: Picture[];
}

/** A buyer asks for money back, and for a compensation besides once the goods were sent. Tells whether it was asked. */
export class RefundSheet extends Acting<{order: HcOrderDetail} & Answers<boolean>, State> {
  state: State = {
    reason: '',
    remark: '',
    amount: '',
    ratio: '',
    pictures: [],
  };
  /**
   * Keeps the blank form, against which `isWork` decides whether closing must ask first. It has to
   * stand below `state`, since fields are set in the order they are written.
   */
  private untouched = this.state;
  private form = createRef<FormFrame>();
  private grid = createRef<PictureGrid>();

  private send = () => {
    const {order, answer} = this.props;
    const {reason, remark, amount, ratio, pictures} = this.state;
    // The order may already have a case, so its `refund_id` from before the request is kept.
    // `made` looks for an id that is set and differs from this one; otherwise the old case would
    // pass for the new request.
    const {order_sn = '', refund_id} = order;
    // The grid returns a text if some picture is not sent yet. This is asked before the other
    // checks, because the request carries only the names of the pictures.
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    // Each entry holds a condition, what to say if it fails, and the field concerned. An empty
    // ratio counts as 0 and passes, as does 100, while 101 is refused; the amount must come to
    // more than 0 cents.
    const fine = checks(
      [
        [reason, '请选择退款原因', 'reason'],
        [cents(amount) > 0, '请输入退款金额', 'amount'],
        [Number(ratio) <= 100, '赔付比例不能超过100%', 'ratio'],
      ],
      this.form.current,
    );
    if (!fine) return;
    // The remark is joined to the reason only if there is one: 其他 with 少了两枝 becomes 其他：少了两枝, and
    // 其他 alone gets no colon. The names of the pictures are joined by commas, and no pictures give
    // an empty text.
    void this.write({
      path: 'hc_order_refund',
      params: {
        ...{order_sn, amount, indemnity_ratio: ratio},
        reason: [reason, remark].filter(Boolean).join('：'),
        images: pictures.map(({name}) => name).join(','),
      },
      says: '申请已提交',
      fails: '申请失败',
      made: shows('hc_order_detail', {order_sn}, now => !!now.refund_id && now.refund_id !== refund_id),
      done: () => answer(true),
    });
  };

  /**
   * The ratio has its field only when the order was sent; for others it stays '' and is sent as no
   * claim.
   */
  render() {
    const {reason, remark, amount, ratio, pictures} = this.state;
    const {order} = this.props;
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
                options={reasons[isSent(order) ? 'sent' : isFetched(order) ? 'fetched' : 'waiting']}
                value={reason}
                onChange={reason => this.setState({reason})}
                style={s.mb_12}
              />
            </FormRow>
          </FormCard>
          <FormCard>
            <TextRow
              label="退款金额"
              required
              field="amount"
              kind="price"
              maxLength={8}
              value={amount}
              onChange={amount => this.setState({amount})}
              right={<Text style={[s.fs_14, s.c_6]}>元</Text>}
            />
            {isSent(order) && (
              <TextRow
                label="索赔比例"
                field="ratio"
                kind="number"
                maxLength={3}
                value={ratio}
                placeholder="不索赔可不填"
                onChange={ratio => this.setState({ratio})}
                right={<Text style={[s.fs_14, s.c_6]}>%</Text>}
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
