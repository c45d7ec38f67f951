import {Linking} from 'react-native';
import {
  addListener,
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_OnResumeListener,
  EventName_PaidLate,
  emit,
} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {isPaid} from './payment';

/** What the servers answer when an order is to be paid outside the app. */
export interface PayOrderRef {
  pdr_id?: string | number;
  /** For the payment app, or the address to open. */
  payinfo?: string;
}
/** A method of payment goes by its code, or by its number where a list has no codes. */
export interface PayWay {
  payment_code?: string;
  pay_type?: string | number;
}
export interface PayEnds {
  /** The name of what is paid for. */
  about?: string;
  /** Runs once for each payment. `late`: what to say of an end that nobody knew for a while; it names what it is about. */
  paid(pdr_id: string, late?: string): void;
  /** The member is back and has not paid; told once for each start. The payment stays open and is asked about again. */
  unpaid?(late?: string): void;
  /**
   * Asks whether the payment went through, where that needs a request of its own; undefined when no server answers.
   * `isQuiet`: nobody waits for the answer.
   */
  isPaid?(pdr_id: string, isQuiet: boolean): Promise<boolean | undefined>;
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

const notOpened = () => {
  toast('支付应用打开失败');
  return false;
};

/** Seconds between two requests while the platform does not answer. */
const AGAIN = 10;

/**
 * Payments that go through another app. Only the platform knows whether one went through: it is asked each time the member
 * comes back, and again until it answers. A member who has left the screen by then is told by a toast.
 */
export class OutsidePayment {
  /** A payment app was opened and the member is not back yet, or the platform has not answered. */
  busy = false;
  private open = new Set<string>();
  private stop = () => {};
  private asking?: Promise<boolean | undefined>;
  /** The member has come back since the running request was sent, and may have paid meanwhile: ask once more. */
  private isOld = false;

  constructor(
    private screen: Screen,
    private ends: PayEnds,
  ) {}

  /** Hands an order to the payment app; false when that could not be opened. */
  async start({payment_code, pay_type}: PayWay, {pdr_id, payinfo}: PayOrderRef): Promise<boolean> {
    const pay = apps[payment_code ?? ''] ?? apps[codes[String(pay_type)] ?? ''];
    if (!pay || !payinfo) return notOpened();
    this.busy = true;
    this.isSilent = false;
    if (pdr_id) this.open.add(String(pdr_id));
    this.listen();
    try {
      await pay(payinfo, this.check);
      return true;
    } catch {
      this.busy = false;
      this.open.delete(String(pdr_id));
      return notOpened();
    }
  }

  /** Stops asking about all open payments: the thing to be paid no longer exists, or somebody else has logged in. */
  forget = () => {
    this.stop();
    this.stop = () => {};
    clearTimeout(this.timer);
    this.open.clear();
    this.busy = false;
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
   * Asked before another payment for the same thing: true when all earlier ones are known as unpaid. When one of them has gone
   * through, `paid` runs instead, so that nobody pays twice.
   */
  mayStart = async (): Promise<boolean> => {
    this.busy = false;
    return (await this.check()) === false;
  };

  /** Asks about every payment that was begun: one that looked unpaid may have gone through since. */
  check = (): Promise<boolean | undefined> => {
    this.isOld = true;
    if (!this.asking) {
      const asking = this.ask().finally(() => {
        if (this.asking === asking) this.asking = undefined;
      });
      this.asking = asking;
    }
    return this.asking;
  };

  private async ask(): Promise<boolean | undefined> {
    let answers: (boolean | undefined)[] = [];
    while (this.open.size) {
      this.isOld = false;
      const ids = [...this.open];
      const {isQuiet} = this;
      answers = await Promise.all(ids.map(id => (this.ends.isPaid ?? isPaid)(id, isQuiet)));
      const paid = ids.find((id, at) => answers[at] && this.open.has(id));
      if (paid) {
        this.forget();
        this.tell(late => this.ends.paid(paid, late), '支付成功');
        emit(EventName_MemberChangedSomething);
        return true;
      }
      if (!this.isOld) break;
    }
    if (!this.open.size || answers.at(-1) === false) {
      const isNews = this.busy && this.open.size > 0;
      this.busy = false;
      if (isNews) this.tell(this.unpaid, '支付未完成');
      this.isSilent = false;
      // The screen has closed, so the member cannot pay these payments any more.
      if (this.screen.gone) this.forget();
    } else if (this.busy) this.askLater();
    return answers.includes(undefined) ? undefined : false;
  }
  /** A member who has read that the result will be looked up is told also when the screen itself says nothing. */
  private unpaid = (late?: string) => {
    if (this.ends.unpaid) this.ends.unpaid(late);
    else if (this.isSilent) toast(late ?? '支付未完成');
  };
  private tell(end: (late?: string) => void, text: string) {
    const {about} = this.ends;
    const late = about ? `${about}：${text}` : text;
    if (!this.screen.gone) return end(about && this.isSilent ? late : undefined);
    toast(late);
    emit(EventName_PaidLate);
  }

  private timer?: ReturnType<typeof setTimeout>;
  private isSilent = false;
  /** The running request was sent by the timer, not for the member. */
  private isQuiet = false;
  private askLater() {
    // The toast shows only once until a server answers again.
    if (!this.isSilent) toast('网络不稳定，没有收到支付结果，网络恢复后会自动查询');
    this.isSilent = true;
    clearTimeout(this.timer);
    this.timer = setTimeout(async () => {
      this.isQuiet = true;
      await this.check();
      this.isQuiet = false;
    }, AGAIN * 1000);
  }
}
