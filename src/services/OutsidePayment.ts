import {Linking} from 'react-native';
import {whileAsking} from '../api/waiting';
import {
  addListener,
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_OnResumeListener,
  EventName_PaidLate,
  emit,
} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import {loadingToast, toast} from '../host/toast';
import {isPaid, type PayFound, tellUnknown} from './payment';

/** What the servers answer when an order is to be paid outside the app. */
export interface PayOrderRef {
  pdr_id?: string | number;
  /** For the payment app, or the address to open. */
  payinfo?: string;
  /** The code of the app that gets it, where that isn't the method's. */
  app?: string;
}
/** A method of payment goes by its code, or by its number where a list has no codes. */
export interface PayWay {
  payment_code?: string;
  pay_type?: string | number;
}
/**
 * The ends of a payment. `late`: what to say of one that nobody knew for a while, for it names what was paid. `msg`: the
 * server's words.
 */
export interface PayEnds {
  /** The payment app gets it now. */
  open?(): void;
  /** Runs once. */
  paid(late?: string, msg?: string): void;
  /** The member is back and has not paid; told once for each start. The payment stays open and is asked about again. */
  unpaid?(late?: string, msg?: string): void;
  /** How a success is called that is heard late. */
  success?: string;
  /** Asks whether it went through, where that needs a request of its own. `isQuiet`: nobody waits for the answer. */
  isPaid?(pdr_id: string, isQuiet: boolean): Promise<PayFound>;
}
/** What is said late begins with the name of what was paid for, where a screen shows several. */
export const lateWords = (about = '', words = '支付成功') => (about ? `${about}：${words}` : words);

/** A payment that its app has, or had, and that may still go through. */
interface Open extends PayEnds {
  about: string;
  /** The member waits for its end: nothing was said of it since the app was opened. */
  isAwaited: boolean;
  /** The member has read that nobody knows the end, so the end will be told. */
  isInDoubt: boolean;
  /** Undefined until it was asked for. */
  found?: PayFound;
}

/** The screen on which the member pays. */
interface Screen {
  readonly gone: boolean;
}

type Back = () => void;
const openLink = (payinfo: string) => Linking.openURL(payinfo);
const apps: Record<string, (payinfo: string, back: Back) => unknown> = {
  alipay: (payinfo, back) => NativeApi.alipay(payinfo, back),
  wxpay: (payinfo, back) => NativeApi.wxpay(payinfo, back),
  ws_alipay: openLink,
  all_alipay: openLink,
  all_wxpay: payinfo => NativeApi.wxMiniProgramPay(payinfo),
  alipay_applet: (payinfo, back) => NativeApi.aliAppletPay(payinfo, back),
};
const codes: Record<string, string> = {2: 'alipay', 3: 'wxpay', 6: 'all_alipay', 7: 'all_wxpay', 8: 'all_alipay'};

/** Seconds between two requests while nobody tells the end. */
const AGAIN = 10;

/**
 * The payments of a screen that go through another app. Only the platform knows whether one went through: it is asked each
 * time the member comes back, and again until it tells. A member who has left the screen by then is told by a toast.
 */
export class OutsidePayment {
  private open = new Map<string, Open>();
  private stop = () => {};
  private asking?: Promise<void>;
  /** The member has come back since the running request was sent, and may have paid meanwhile: ask once more. */
  private isOld = false;
  /** The running request was sent by the timer, not for the member. */
  private isQuiet = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private screen: Screen) {}

  /** A payment app was opened, and the member waits for the end. */
  get busy() {
    return [...this.open.values()].some(({isAwaited}) => isAwaited);
  }

  /** Hands an order to the payment app; false when that could not be opened. */
  async start(
    {payment_code, pay_type}: PayWay,
    {pdr_id, payinfo, app = payment_code}: PayOrderRef,
    ends: PayEnds,
    about = '',
  ): Promise<boolean> {
    const pay = apps[app ?? ''] ?? apps[codes[String(pay_type)] ?? ''];
    if (!pay || !payinfo) return false;
    const id = String(pdr_id ?? '');
    if (id) this.open.set(id, {...ends, about, isAwaited: true, isInDoubt: false});
    this.listen();
    ends.open?.();
    try {
      await pay(payinfo, this.check);
      return true;
    } catch {
      this.open.delete(id);
      return false;
    }
  }

  /** Stops asking: there is nothing left to ask about, or somebody else has logged in. */
  private forget = () => {
    this.stop();
    this.stop = () => {};
    clearTimeout(this.timer);
    this.open.clear();
    // After a login change the running request never gets an answer.
    this.asking = undefined;
  };

  private listen() {
    this.stop();
    const ends = [
      addListener(EventName_OnResumeListener, this.check),
      addListener(EventName_LoginStatusListener, this.forget),
    ];
    this.stop = () => {
      for (const end of ends) end.remove();
    };
  }

  /**
   * Asked before another payment for the same thing. Only when the platform has told that all earlier ones are unpaid may it
   * begin. False when one of them has gone through, which is told instead; undefined when nobody knows, which is said.
   */
  async mayStart(about = ''): Promise<boolean | undefined> {
    const earlier = [...this.open].filter(([, payment]) => payment.about === about);
    if (!earlier.length) return true;
    // Whoever wants to pay again need not hear that nothing was paid so far.
    for (const [, payment] of earlier) Object.assign(payment, {isAwaited: false, isInDoubt: false});
    await whileAsking(this.check, loadingToast());
    if (earlier.some(([id, payment]) => this.open.get(id) !== payment)) return false;
    const unclear = earlier.find(([, {found}]) => found?.paid === undefined)?.[1];
    if (!unclear) return true;
    unclear.isInDoubt = true;
    tellUnknown(unclear.found);
  }

  /** Asks about every payment that was begun: one that looked unpaid may have gone through since. */
  check = (): Promise<void> => {
    this.isQuiet = false;
    return this.ask();
  };
  private ask(): Promise<void> {
    this.isOld = true;
    if (!this.asking) {
      const asking = this.askAll().finally(() => {
        if (this.asking === asking) this.asking = undefined;
      });
      this.asking = asking;
    }
    return this.asking;
  }

  private async askAll(): Promise<void> {
    while (this.isOld && this.open.size) {
      this.isOld = false;
      const asked = [...this.open];
      const found = await Promise.all(asked.map(([id, payment]) => (payment.isPaid ?? isPaid)(id, this.isQuiet)));
      asked.forEach(([id, payment], at) => {
        if (this.open.get(id) !== payment) return;
        payment.found = found[at];
        if (payment.found?.paid) this.paid(payment);
      });
    }
    // One that was begun meanwhile is asked about when the member comes back.
    const asked = [...this.open.values()].filter(({found}) => found);
    for (const payment of asked) this.notPaid(payment);
    if (asked.some(({found}) => found?.paid === undefined)) this.askLater();
    // Nobody can pay any more what a closed screen has begun.
    else if (asked.length === this.open.size && (!asked.length || this.screen.gone)) this.forget();
  }

  private paid({about, success, paid, isInDoubt}: Open) {
    const words = lateWords(about, success);
    // Payments with one name are for the same thing, and it is paid.
    for (const [id, other] of this.open) if (lateWords(other.about, other.success) === words) this.open.delete(id);
    this.tell(words, isInDoubt, paid);
    emit(EventName_MemberChangedSomething);
  }
  private notPaid(payment: Open) {
    const {found, about, isAwaited, isInDoubt} = payment;
    const isKnown = found?.paid === false;
    const isNews = isAwaited && !isInDoubt;
    Object.assign(payment, isKnown ? {isAwaited: false, isInDoubt: false} : {isInDoubt: isAwaited || isInDoubt});
    if (!isKnown && isNews) toast(found?.msg || '网络不稳定，没有收到支付结果，网络恢复后会自动查询');
    if (isKnown && (isAwaited || isInDoubt))
      this.tell(lateWords(about, '支付未完成'), isInDoubt, late =>
        payment.unpaid ? payment.unpaid(late, found.msg) : toast(late ?? ''),
      );
  }
  private tell(words: string, isLate: boolean, end: (late?: string) => void) {
    if (!this.screen.gone) return end(isLate ? words : undefined);
    toast(words);
    emit(EventName_PaidLate);
  }

  private askLater() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.isQuiet = true;
      void this.ask();
    }, AGAIN * 1000);
  }
}
