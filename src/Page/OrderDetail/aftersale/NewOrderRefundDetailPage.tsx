/*
 * Shows one after-sale case to either side of an order and offers what that side can do about it.
 * The side is fixed when the page is made and chooses the server paths, the stored copy and the
 * actions. `load` joins the case and its history into one record, from which all sections are
 * drawn. The buttons in `foot` run the handlers in `actions`; most open another page with `reload`
 * as its callback, so the case is read again afterwards. Agreeing to a refund is the longest path
 * and ends in the password modal.
 */
import {ChevronRight, ScrollText} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Section} from '../../../Component/Fact';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {EventName_OnResumeListener} from '../../../host/events';
import {zq_image_default_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import {OrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {hasPayPassword, resetPayPassword} from '../../../services/payment';
import * as s from '../../../style';
import {type Amount, cents, changeTwoDecimal_f, isOn, recordsIn} from '../../../util';
import {ActionBar} from '../blocks/ActionBar';
import {EvidenceFileList} from './EvidenceFileList';
import {RefundPasswordModal} from './RefundPasswordModal';
import {RefundProgressRow} from './RefundProgressRow';
import {RefundVerdictBox} from './RefundVerdictBox';
import {ableToComplain, lacksMoney, type RefundAction, type RefundCaseData, refundActions} from './records';
import {openRules} from './rules';

export interface NewOrderRefundDetailParams {
  order_id?: string;
  /** '1', also when absent: the shop that has placed the order looks at the case. */
  is_xiadanfang?: string;
  is_first_refund?: string;
  callback?: () => void;
}

/** An after-sale case: how it stands, until when, and what this side of the order can do. */
export default class NewOrderRefundDetailPage extends RecordPage<NewOrderRefundDetailParams, RefundCaseData> {
  private order_id = String(this.params.order_id ?? '');
  /**
   * `||` also catches an empty string, so both '' and an absent value mean the side that placed
   * the order.
   */
  private side = String(this.params.is_xiadanfang || '1');
  private isBuyer = this.side === '1';
  private place = this.isBuyer ? ('buyer' as const) : ('seller' as const);
  /**
   * These fields build on each other and must keep their order: side, `isBuyer`, `place`, path,
   * `storedAs`. For '1' the path is 'buyer/refund_info_new', for any other value
   * 'seller/refund_info_new'.
   */
  private path = `${this.place}/refund_info_new` as const;
  protected title = '售后详情';
  /**
   * The path is part of the name, so the two sides' views of the same order are stored apart.
   */
  protected storedAs = `${this.path}_${this.order_id}`;
  private progress = createRef<RefundProgressRow>();
  private password = createRef<RefundPasswordModal>();

  /**
   * The case and its history are asked for at the same time, but only the case decides whether the
   * load succeeds. If the history alone fails, the one already on screen is kept; on a first load
   * there is none, and the evidence list treats that as empty.
   */
  protected load = async () => {
    const {order_id} = this;
    const [answer, history] = await Promise.all([
      ask(this.path, {order_id}),
      ask(`${this.place}/refund_history`, {order_id}),
    ]);
    const words = history.ok ? recordsIn(history.data) : this.record.value?.history;
    return answer.ok ? {...answer, data: {...answer.data, history: words}} : answer;
  };
  /**
   * Scrolls the progress row to its end after a short delay. The ref may still be empty then,
   * hence the `?.`.
   */
  protected loaded = () => void this.after(0.2, () => this.progress.current?.toEnd());
  protected failed() {}

  /** Every push message reads the case again: messages of the other side and of the platform do not always name it. */
  protected isNamed = () => true;
  componentDidMount() {
    // Coming back to the app reads the case again, since the other side may have acted in the
    // meantime.
    this.listen(EventName_OnResumeListener, this.reload);
    // Registered once for the end of the page, so handlers that close it do not call the opener
    // themselves.
    this.atEnd(() => this.call('callback'));
  }

  // What a side does

  private actions: Record<RefundAction, (data: RefundCaseData) => unknown> = {
    // The keys of this table are also the captions: `foot` prints them and finds the handler by
    // them. A renamed key therefore has to change in `RefundAction` too.
    取消申请: () =>
      this.write({
        path: 'buyer/cancel_refund_new',
        params: {order_id: this.order_id},
        question: {title: '取消售后', text: '是否确认取消售后？'},
        cover: true,
        says: () => '取消成功',
        fails: '取消失败',
        reload: this.reload,
        // A refusal can mean that the case has changed, so it is read again and the buttons follow
        // its present state.
        refused: () => void this.reload(),
        done: () => this.close(),
      }),
    同意退款: data => this.agree(data),
    拒绝退款: () => PushToPage('PlatformInterventionPage', {order_id: this.order_id, type: '1', callback: this.reload}),
    平台介入: data => this.callPlatform(data),
    修改申请: ({order}) => {
      // A missing or unreadable number counts as 0 and leads to the notice. With '2' the form
      // opens, and the 2 goes along for its hint.
      const haveRefundNum = Number(order?.have_refund_num) || 0;
      if (haveRefundNum <= 0) return this.tell('您的退款申请次数已达上限，无法申请退款！');
      PushToPage('ApplyRefundPage', {order_id: this.order_id, isEdit: true, haveRefundNum, callback: this.reload});
    },
    // Both appeals open the same page and differ only in the id: this one takes it from `second`,
    // the next from the complaint.
    发起申诉: ({second}) => this.appeal(second?.id),
    去申诉: ({complain}) => this.appeal(complain?.violation_id),
  };

  /**
   * `ComplaintPage` learns from `user_type` who appeals, and takes '1' for the side that placed
   * the order.
   */
  private appeal = (id?: string) =>
    PushToPage('ComplaintPage', {id, user_type: this.isBuyer ? '1' : '2', callback: this.reload});

  private callPlatform = async (data: RefundCaseData) => {
    const {txt} = data.complain?.complain_tip ?? {};
    // The grey button can still be tapped so that this explanation is reached. The server's `txt`
    // serves twice: as the explanation here and as the question below.
    if (!ableToComplain(data)) return this.tell({text: txt || '申请平台介入次数已用完。', ok: '确定'});
    if (await this.confirm({text: txt, ok: '继续申诉'}))
      PushToPage('ApplyRefundPage', {
        order_id: this.order_id,
        isPlatformIntervention: true,
        isEdit: true,
        callback: this.reload,
      });
  };

  /**
   * Reads the record and not the `data` a handler was given, so after a reload it tells the
   * present state.
   */
  private waits = () => String(this.record.value?.order?.order_state) === OrderState.refundAsked;
  /**
   * The amount as it stood when the shop tapped agree. It is a field because `stands` is called
   * later, by the password modal.
   */
  private readAmount?: Amount;
  /** Whether the application still asks for the amount that the shop has read: the releaser may have changed it. */
  private stands = async () => {
    // The reload has to finish before the comparison, or the old amount would be compared with
    // itself. If 50 was read and the case now asks for 30, the result is false; if the case no
    // longer waits for an answer, it is true and the amount does not matter.
    await this.reload();
    // When the case has moved on, the platform refuses with a message of its own.
    const isOther = this.waits() && this.record.value?.complain?.refund_all_amount !== this.readAmount;
    if (isOther) toast('鲜花经销商已修改退款申请，请重新确认');
    return !isOther;
  };
  /**
   * Goes from the cheapest obstacle to the last step: enough money, then consent, then a payment
   * password. Each question that is declined ends the path with nothing sent; the refund itself is
   * left to the password modal.
   */
  private agree = async (data: RefundCaseData) => {
    this.readAmount = data.complain?.refund_all_amount;
    if (lacksMoney(data)) {
      const question = `您的余额和保证金不足以退款${changeTwoDecimal_f(this.readAmount)}元，请先充值。`;
      if (await this.confirm({text: question, ok: '去充值'}))
        PushToPage('FinancialChargePage', {callback: this.reload});
      // Leaves after either answer: even after a top-up the shop has to tap agree again, with the
      // case freshly read.
      return;
    }
    if (!(await this.confirm({text: <Agreement data={data} />, align: 'left', ok: '确认'}))) return;
    // Without a payment password the modal would have nothing to check, so the shop is offered the
    // way to set one.
    if (await hasPayPassword()) return this.password.current?._show();
    const question = '为了保障您的账户安全，退款需验证支付密码。\n是否前往设置？';
    if (await this.confirm({text: question, cancel: '暂不设置', ok: '前往设置'})) resetPayPassword();
  };

  // What it shows

  protected foot(data: RefundCaseData) {
    const actions = refundActions(data, this.isBuyer);
    // With nothing to do there is no bar at all, rather than an empty one.
    if (!actions.length) return null;
    return (
      <ActionBar>
        <View style={styles.actions}>
          {actions.map(action => {
            // Grey changes only the look. `callPlatform` makes the same test again before it opens
            // the form.
            const isGrey = action === '平台介入' && !ableToComplain(data);
            return (
              <Button
                key={action}
                text={action}
                small
                look={isGrey ? 'fill' : 'line'}
                colors={isGrey ? ['#CCCCCC', '#CCCCCC'] : [action === '取消申请' ? s.color3 : s.colorTheme]}
                onPress={() => void this.actions[action](data)}
              />
            );
          })}
        </View>
      </ActionBar>
    );
  }

  /**
   * The password modal is drawn along with the case, so its ref is set by the time a button can be
   * tapped. `stands` and `waits` are passed as functions because they must read the record when
   * they are called, not as it was at this drawing.
   */
  protected draw(data: RefundCaseData) {
    return (
      <>
        <RefundVerdictBox data={data} />
        {this.renderProgress(data)}
        {this.renderRuling(data)}
        <EvidenceFileList data={data} />
        {this.renderOrder(data)}
        <RefundPasswordModal
          ref={this.password}
          order_id={this.order_id}
          stands={this.stands}
          done={() => this.close(1)}
          refused={this.reload}
          waits={this.waits}
        />
      </>
    );
  }

  private openHistory = () =>
    PushToPage('NewOrderRefundHistoryPage', {order_id: this.order_id, isXiaDanFang: this.side});

  private renderProgress({info, sales_progress}: RefundCaseData) {
    // In this status the link to customer service appears, even when there is no description to
    // put before it.
    const isHelped = String(info?.cur_status) === '6';
    return (
      <Section
        title="售后进度"
        right={
          <Touch onPress={this.openHistory} hitSlop={10} style={[s.flexRow, s.aCenter]}>
            <Text style={[s.fs_13, s.c_6]}>点击查看协商历史</Text>
            <ChevronRight size={15} color={s.color9} />
          </Touch>
        }
      >
        <RefundProgressRow ref={this.progress} steps={recordsIn(sales_progress)} />
        {(!!info?.desc || isHelped) && (
          <Text style={[s.fs_13, s.c_6, s.mt_12, styles.text]}>
            {info?.desc?.replaceAll('<br>', '\n')}
            {isHelped && (
              <Text accessibilityRole="link" onPress={() => PushToPage('AddFeedbackPage')} style={styles.link}>
                联系客服
              </Text>
            )}
          </Text>
        )}
      </Section>
    );
  }

  private renderRuling({info, complain, complain_result}: RefundCaseData) {
    const {result, time} = complain_result ?? {};
    // The ruling needs a result to show, and in status '5' it is held back even if there is one.
    if (!result || String(info?.cur_status) === '5') return null;
    // The `!!` turns an empty text into false; React Native does not allow a bare string directly
    // inside a View.
    const part = (title: string, text?: string) =>
      !!text && (
        <View style={s.gap_4}>
          <Text style={[s.fs_15, s.fw_b, s.c_3]}>{title}</Text>
          <Text style={[s.fs_14, s.c_6, styles.text]}>{text}</Text>
        </View>
      );
    return (
      <View style={[s.card, s.gap_8]}>
        {part('仲裁专员处理依据：', result)}
        {part('仲裁专员处理意见：', complain?.handle_evidence)}
        {!!time && <Text style={[s.fs_13, s.c_6]}>{`处理时间：${time}`}</Text>}
        {!!complain?.second_tips && <Text style={[s.fs_14, s.fw_b, s.c_t]}>{complain.second_tips}</Text>}
        <Touch onPress={openRules} style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}>
          <ScrollText size={15} color={s.colorLink} />
          <Text style={[s.fs_13, {color: s.colorLink}]}>如有疑问，请参考《Zinquo网交易规则》</Text>
          <ChevronRight size={14} color={s.colorLink} />
        </Touch>
      </View>
    );
  }

  private renderOrder({order}: RefundCaseData) {
    // `||` lets an empty address fall back to the default picture too, and the viewer opens the
    // same picture as the thumbnail.
    const url = order?.goods_thumb || zq_image_default_url;
    return (
      <Section title="订单信息">
        {order && (
          <View style={[s.flexRow, s.gap_12]}>
            <Touch role="imagebutton" label="查看商品图片" onPress={() => showPictures([{url}])}>
              <PlaceholderImage url={url} style={styles.picture} />
            </Touch>
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_14, s.c_3, styles.text]}>{order.goods_material}</Text>
              <Text style={[s.fs_13, s.c_9]}>x{order.quantity || '1'}</Text>
            </View>
            <Text style={[s.fs_15, s.fw_m, s.c_t]}>¥{order.payment_amount || '0.00'}</Text>
          </View>
        )}
      </Section>
    );
  }
}

/** What the shop agrees to, and what it costs. */
const Agreement = ({data: {info, complain}}: {data: RefundCaseData}) => {
  const {refund_buy_amount, deposit_money, refund_all_amount} = complain ?? {};
  // An amount above zero gets a minus sign because it is money the shop gives up; zero stands
  // without one.
  const amount = (name: string, value: typeof deposit_money) => (
    <Text>
      {`\n${name}`}
      <Text style={styles.amount}>
        {cents(value) > 0 && '-'}
        {changeTwoDecimal_f(value)}
      </Text>
      元
    </Text>
  );
  // The deposit and the total appear only when part of the refund comes from the deposit. With 30
  // from the order and 20 from the deposit there are three amounts; with no deposit the order
  // amount stands alone. The closing warning depends on whether the whole order is refunded or a
  // part of it.
  return (
    <Text>
      点击“确认”即代表您同意按鲜花经销商诉求处理此单，提交后操作不可撤销。您是否确认此项操作?
      {'\n本次退款：'}
      {amount('订单金额：', refund_buy_amount)}
      {cents(deposit_money) > 0 && (
        <>
          {amount('保证金：', deposit_money)}
          {amount('共计：', refund_all_amount)}
        </>
      )}
      <Text style={[s.fs_12, s.c_t]}>
        {isOn(info?.refund_all)
          ? '\n*完成本次退款操作后订单会直接完结，请仔细核对退款金额，谨慎操作！'
          : '\n*同意部分退款后订单会直接完结，剩余订单金额将立即结算至您的Zinquo余额内。'}
      </Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  text: {lineHeight: 21},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
  actions: {...s.flexRow, ...s.flexWrap, ...s.jEnd, gap: 10},
  picture: {width: 80, height: 80, borderRadius: 8},
  amount: {...s.fs_18, ...s.fw_b, ...s.c_t},
});
