import {createRef} from 'react';
import type {PathName} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {PerLogin} from '../../../Component/PerLogin';
import type {WriteTo} from '../../../Component/screen/Writer';
import {AppIsLogin, AppLoginInfo, loginKey, ZqUserCenterData} from '../../../globals';
import {EventName_MemberChangedSomething, emit} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {orderName} from '../../../model/order';
import {PushToPage, ReplaceToPage, topRoute, withLimit} from '../../../navigation';
import {getAddPriceNum} from '../../../services/member';
import {UNANSWERED} from '../../../services/proof';
import {toPage} from '../../../services/toPage';
import {isOn} from '../../../util';
import {AuthPromptModal} from '../modals/AuthPromptModal';
import {ReceiveFailModal, ReceiveOrderFastPushModal} from '../modals/afterGrab';
import {
  DepositRechargeModal,
  isSubscriptionNoticeSilent,
  NotQualityStoreModal,
  ReceiveAmountLimitModal,
  type ReceiveLimit,
  SubscriptionOrderTipModal,
} from '../modals/beforeGrab';
import {GrabOrderAnimation} from '../modals/GrabOrderAnimation';
import {MissedCode, MissedOrdersModal} from '../modals/MissedOrdersModal';
import {CrossCityOrderNotice, DirectSaleOrderNotice} from '../modals/notices';
import {ReceiveConfirmModal} from '../modals/ReceiveConfirmModal';
import {ReceiveSuccessSheet} from '../modals/ReceiveSuccessSheet';
import {RefuseReasonModal} from '../modals/RefuseReasonModal';
import {type QuoteValues, RiseInPriceModal} from '../modals/RiseInPriceModal';
import {
  type AcceptCheckResult,
  CheckType,
  type PoolOrder,
  type PromptConfig,
  type ReceiveRebateParams,
} from '../records';
import {isActing, oneAtATime} from './oneAtATime';
import {dismissedServerPrompt, dueFastPushOffer, followedServerPrompt, isServerPromptDue} from './prompts';
import {authPrompt, gapForAssigned, gapForGrab, obstacleFor, openQualification} from './qualification';
import {
  acceptance,
  changedSince,
  checkGrab,
  hasColleagueTaken,
  joinQueue,
  quote,
  refusal,
  validityPresets,
  withdrawal,
} from './requests';
import {type GrabScreen, grabScreens} from './screens';

/**
 * What came of an action. Its screen loads anew what has changed:
 * `taken`, `lost` to another shop, `quoted`, `withdrawn`, `accepted`, `refused`; `failed` when the platform said no or did
 * not answer; `left` when the shop gave up before the order; `returned` from a screen that may have changed its standing.
 */
export type GrabOutcome =
  'taken' | 'lost' | 'quoted' | 'withdrawn' | 'accepted' | 'refused' | 'failed' | 'left' | 'returned';

interface Props {
  screen: GrabScreen;
  onOutcome: (outcome: GrabOutcome, order?: PoolOrder) => void;
  /** The server's prompt that may follow a grab. */
  promptConfig?: () => PromptConfig | undefined;
  /** '1': the screen was opened from a push notice. */
  isPushEnter?: string;
  isHomeTab?: boolean;
  grade_nums?: string;
}

type Refused = {msg: string; data?: unknown};

const TOP_UP = '才能继续接单，请充值保证金';
const MORE_QUOTES = '可提升报价次数';
const JD_ONLY_DADA =
  '此订单是京东自营订单，只能使用达达进行配送，若未使用达达配送造成的订单售后问题，将由接单方全部承担。';

/** Most seconds that the shop waits in the queue, for it can do nothing else meanwhile. */
const LONGEST_WAIT = 120;

const seconds = (count: number) => new Promise<void>(resolve => setTimeout(resolve, count * 1000));

/**
 * Everything a shop can do with an order before it has it: `grab`, `quote` (also to change a quote), `withdraw` a quote,
 * `accept` and `refuse` an assigned one. Mount it once on a screen that shows such orders and hand it the order with the
 * shop's standing laid over it (`workingCopy`). It leads from the checks through the questions to the platform and back.
 *
 * The order is fixed with the tap and travels through the steps as an argument: what is asked of the platform is always
 * the order that the shop has seen and confirmed.
 */
export class GrabFlow extends Acting<Props> {
  private auth = createRef<AuthPromptModal>();
  private missed = createRef<MissedOrdersModal>();
  private subscription = createRef<SubscriptionOrderTipModal>();
  private selectedOnly = createRef<NotQualityStoreModal>();
  private crossCity = createRef<CrossCityOrderNotice>();
  private directSale = createRef<DirectSaleOrderNotice>();
  private receipt = createRef<ReceiveConfirmModal>();
  private price = createRef<RiseInPriceModal>();
  private refusal = createRef<RefuseReasonModal>();
  private animation = createRef<GrabOrderAnimation>();
  private topUp = createRef<DepositRechargeModal>();
  private limit = createRef<ReceiveAmountLimitModal>();
  private fastPush = createRef<ReceiveOrderFastPushModal>();
  private fail = createRef<ReceiveFailModal>();
  private success = createRef<ReceiveSuccessSheet>();

  private get options() {
    return grabScreens[this.props.screen];
  }
  /** The shop is deciding about an order, or the platform is: lists keep still meanwhile. */
  get isBusy(): boolean {
    return isActing() || !!this.receipt.current?.isShown || !!this.price.current?.isShown;
  }

  // What a screen can ask for

  /** Takes an order of the pool. */
  grab = (order: PoolOrder) =>
    this.start(order, async () => {
      const confirm = () => this.confirmThen(this.sendGrab, order);
      if (!isOn(order.is_baoyue) || (await isSubscriptionNoticeSilent())) confirm();
      else this.subscription.current?._show(confirm);
    });

  /** Names the shop's own price for an order, or another one than before. */
  quote = (order: PoolOrder) =>
    this.start(order, async () => {
      if (!isOn(order.is_jd_dada)) return this.askPrice(order);
      if (await this.confirm(JD_ONLY_DADA)) return this.askPrice(order);
    });

  /** Takes the shop's quote back. */
  withdraw = (order: PoolOrder) =>
    this.admit(async () => {
      if (await this.confirm({text: '确认取消报价？', cancel: '暂不', ok: '确认取消'}))
        await this.sendWithdrawal(order);
    });

  /** Takes an order that was assigned to the shop. */
  accept = (order: PoolOrder) =>
    this.admit(login => {
      const gap = gapForAssigned(order);
      if (gap === 'limited') void this.tell(order.no_accept_txt ?? '');
      else if (gap) this.promptFor(gap, order, login);
      else this.confirmThen(this.sendAcceptance, order);
    });

  /** Turns down an order that was assigned to the shop. */
  refuse = (order: PoolOrder) =>
    this.admit(() =>
      this.refusal.current?.show(order.order_amount || '', order.store_price_text || '', (reason, price, never) =>
        this.sendRefusal(order, reason, price, never),
      ),
    );

  /** Shows a shop that came too late what would have helped. */
  invite = (order: PoolOrder) => this.missed.current?._show(order, AppLoginInfo);

  // The way to the questions

  /** Lets members through who are logged in and may take orders; a visitor is asked to log in and taps again. */
  private admit(action: (login: LoginInfo | null) => unknown): void {
    const ask = () =>
      NativeApi.getLoginfo((loggedIn, login) => {
        if (loggedIn && !this.gone) action(login as LoginInfo | null);
      });
    if (AppIsLogin) withLimit('grab_order', ask);
    else NativeApi.getLoginfo(() => {});
  }

  private start(order: PoolOrder, next: () => Promise<void>): void {
    this.admit(login => {
      const gap = gapForGrab(order);
      if (gap === 'newShop') return this.missed.current?._show(order, login);
      if (gap) return this.promptFor(gap, order, login);
      const obstacle = obstacleFor(order);
      if (obstacle) return this[obstacle].current?._show();
      void next();
    });
  }

  private promptFor(...gap: Parameters<typeof authPrompt>) {
    this.auth.current?._show(authPrompt(...gap), kind => openQualification(kind, this.returned));
  }

  private async askPrice(order: PoolOrder) {
    const [allowance, presets] = await this.latest(
      'allowance',
      behindHud(Promise.all([getAddPriceNum(), validityPresets()])),
    );
    if (allowance.can_add_price_num === '0') {
      const text = '根据您的信用分情况，今日您的报价订单数已用完。提高信用分可获得更多报价订单数哦~';
      if (await this.confirm(text)) PushToPage('CreditPointsPage', {isScrollBottom: '1'});
      return;
    }
    this.price.current?.show(
      order.order_amount || '',
      String(order.order_type ?? ''),
      order.store_price_count || '',
      allowance,
      presets,
      values => this.sendQuote(order, values),
    );
  }

  private confirmThen(send: (order: PoolOrder) => void, order: PoolOrder) {
    this.receipt.current?._show(order, send);
    void this.latest('terms', changedSince(order)).then(changed => {
      if (!changed || !this.receipt.current?.isShown) return;
      this.receipt.current._show(changed, send);
      toast('订单信息有更新，请重新确认');
    });
  }

  // What the platform is asked, one thing at a time

  private sendGrab = (order: PoolOrder) =>
    oneAtATime(async () => {
      const asker = loginKey();
      this.animation.current?._show(1);
      const queued = await joinQueue(order);
      // Without an answer the shop may be in the queue all the same, which the check below finds out.
      if (!queued.ok && !queued.silent) {
        await this.endAnimation();
        if (!this.wantsDeposit({msg: queued.msg, data: queued.result.data})) toast(queued.msg || '接单失败');
        return this.props.onOutcome('failed', order);
      }
      // This timer does not end with the screen: the shop keeps its place in the queue, and the check must follow.
      const wait = Math.max(0, Number.parseInt(String(queued.result.receipttime), 10)) || this.options.wait;
      await seconds(Math.min(wait, LONGEST_WAIT));
      // Another member has logged in meanwhile: the order must not be taken in his name.
      if (asker !== loginKey()) return;
      const check = await checkGrab(order, this.grade());
      await this.endAnimation();
      if (check.ok) return this.checked(order, check.data ?? {});
      toast(check.msg || '接单失败');
      this.props.onOutcome('failed', order);
    });

  private async checked(order: PoolOrder, result: AcceptCheckResult) {
    const {onOutcome} = this.props;
    const callback = () => onOutcome('returned', order);
    switch (String(result.type ?? '')) {
      case CheckType.deposit:
        return PushToPage('V2DepositRechargePage', {callback});
      case CheckType.certification:
        return PushToPage('AuthGuidePage', {callback});
      case CheckType.taken:
        return this.taken(order, result);
    }
    if ((await hasColleagueTaken(order)) === true) {
      toast('这笔订单已由本店接下');
      return onOutcome('taken', order);
    }
    if (this.options.offers && !this.gone && !isOn(order.is_vip_user)) this.fail.current?._show();
    else toast('接单失败');
    onOutcome('lost', order);
  }

  /** The shop has the order. Exactly one thing follows: an offer, the server's prompt, or the subsidy orders nearby. */
  private async taken(order: PoolOrder, result: AcceptCheckResult) {
    this.props.onOutcome('taken', order);
    emit(EventName_MemberChangedSomething);
    if (this.options.offers && !this.gone) {
      const offer = isOn(order.is_vip_user) ? null : await dueFastPushOffer();
      if (offer) return this.fastPush.current?._show(offer, order.order_id);
      // The server's prompt does not mention the order, so a toast says that it was taken.
      if (await this.showServerPrompt()) return toast('接单成功');
    }
    const params: ReceiveRebateParams = {
      isAfterReceiving: true,
      receiveResult: {...result, order_id: order.order_id},
      order,
      location: {longitude: order.x_axis || '', latitude: order.y_axis || ''},
    };
    const replaces = this.options.replaces && topRoute()?.name === 'ReceiveRebatePage';
    const open = replaces ? ReplaceToPage : PushToPage;
    open('ReceiveRebatePage', {...params, isNotSingle: true});
  }

  private async showServerPrompt(): Promise<boolean> {
    const config = this.props.promptConfig?.();
    if (!config || !(await isServerPromptDue(config)) || this.gone) return false;
    const question = {
      title: config.title || '提示',
      text: config.contents ?? '',
      ok: config.confirm_button,
      cancel: config.cancel_button,
    };
    void this.confirm(question).then(follows => {
      if (!follows) return void dismissedServerPrompt(config);
      void followedServerPrompt();
      void toPage(config);
    });
    return true;
  }

  /** Sends one answer to an order. After a lost answer `done` still runs once the order shows that it was made. */
  private send = <P extends PathName>(order: PoolOrder, write: WriteTo<P>) =>
    oneAtATime(async () => {
      // After 'failed' the screen reads the order again, so the message refers to it.
      const {ok} = await this.write<P>({about: orderName(order), silence: UNANSWERED.shown, ...write});
      if (!ok) this.props.onOutcome('failed', order);
    });

  private sendQuote = (order: PoolOrder, values: QuoteValues) =>
    this.send(order, {
      ...quote(order, values),
      refused: this.quoteRefused,
      done: () => this.props.onOutcome('quoted', order),
    });
  private quoteRefused = (answer: Refused) => {
    if (!answer.msg.includes(MORE_QUOTES)) return this.wantsDeposit(answer);
    const {level} = (ZqUserCenterData.member_vip_info ?? {}) as {level?: number};
    void this.confirm({text: answer.msg, ok: '去看看'}).then(
      goes => goes && PushToPage(Number(level) > 0 ? 'ZqVipPage' : 'OpenZqVipPage'),
    );
    return true;
  };

  private sendWithdrawal = (order: PoolOrder) =>
    this.send(order, {...withdrawal(() => [order]), done: () => this.props.onOutcome('withdrawn', order)});

  private sendAcceptance = (order: PoolOrder) =>
    this.send(order, {
      ...acceptance(order, this.grade()),
      cover: this.animate,
      refused: this.wantsDeposit,
      done: async ({data}) => {
        this.props.onOutcome('accepted', order);
        const prompted = await this.showServerPrompt();
        if (!prompted && this.options.celebrates)
          this.success.current?._show({...data, order_id: order.order_id}, order);
      },
    });

  private sendRefusal = (order: PoolOrder, reason: string, price: string, is_refuse_zd: string) =>
    this.send(order, {
      ...refusal(order, reason, price, is_refuse_zd),
      cover: this.animate,
      done: ({data}) => {
        if (this.options.recruits && isOn(data?.is_recruit_tip)) void this.inviteStaff();
        else toast('操作成功');
        this.props.onOutcome('refused', order);
      },
    });

  private async inviteStaff() {
    const text = '店内人手不够？发布招聘信息，让更多花艺师联系您。';
    if (await this.confirm({text, cancel: '暂不需要', ok: '去招聘'})) PushToPage('ZurIvRecruitListPage');
  }

  /** Leads to the deposit when that is what the platform refused for. */
  private wantsDeposit = ({msg, data}: Refused): boolean => {
    const limit = data as ReceiveLimit | undefined;
    if (!this.options.topUp) return false;
    if (Number(limit?.need_bzj) > 0) this.limit.current?._show(limit, this.returned);
    else if (msg.includes(TOP_UP)) this.topUp.current?._show(msg);
    else return false;
    return true;
  };

  private grade = (): Record<string, string> => (this.options.grade ? {grade_nums: this.props.grade_nums || '0'} : {});
  private animate = () => {
    this.animation.current?._show(2);
    return this.endAnimation;
  };
  private endAnimation = () =>
    new Promise<void>(resolve => {
      if (this.animation.current) this.animation.current._hide(resolve);
      else resolve();
    });
  private returned = () => this.props.onOutcome('returned');

  private chosen = (code: MissedCode, {is_new_user}: Partial<PoolOrder>) => {
    const callback = this.returned;
    if (code === MissedCode.leave) this.props.onOutcome('left');
    else if (code === MissedCode.deposit)
      PushToPage('V2DepositRechargePage', {isNewUser: String(is_new_user ?? ''), callback});
    else if (code === MissedCode.priority) PushToPage('BuyFastPushPage');
    else PushToPage('AuthGuidePage', {callback});
  };

  render() {
    const {isPushEnter, isHomeTab, screen} = this.props;
    return (
      <PerLogin>
        <AuthPromptModal ref={this.auth} />
        <MissedOrdersModal ref={this.missed} isPushEnter={isPushEnter} callback={this.chosen} />
        <SubscriptionOrderTipModal ref={this.subscription} />
        <NotQualityStoreModal ref={this.selectedOnly} callback={this.returned} />
        <CrossCityOrderNotice ref={this.crossCity} />
        <DirectSaleOrderNotice ref={this.directSale} />
        <ReceiveConfirmModal ref={this.receipt} />
        <RiseInPriceModal ref={this.price} />
        <RefuseReasonModal ref={this.refusal} />
        <DepositRechargeModal ref={this.topUp} callback={this.returned} />
        <ReceiveAmountLimitModal ref={this.limit} />
        <ReceiveOrderFastPushModal ref={this.fastPush} />
        <ReceiveFailModal ref={this.fail} />
        <ReceiveSuccessSheet ref={this.success} inOrderDetail={screen === 'detail'} />
        <GrabOrderAnimation ref={this.animation} isHomeTab={isHomeTab} />
      </PerLogin>
    );
  }
}
