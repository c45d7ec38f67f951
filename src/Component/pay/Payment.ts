import type {CameFrom, PathName, SentTo} from '../../api/contract';
import {toast} from '../../host/toast';
import {lateWords, OutsidePayment, type PayEnds, type PayOrderRef, type PayWay} from '../../services/OutsidePayment';
import {isInstallPayWay} from '../../services/payment';
import type {Acting} from '../Acting';
import {BUSY, type WriteTo, type Written} from '../screen/Writer';
import {isBalance} from './methods';

/** A payment that another app has, or is to have. */
export interface OpenPayment {
  method: PayWay;
  order: PayOrderRef;
}
/**
 * What came of it at once. 'open': it is with the payment app, and `paid` tells when it went through; 'refused': the server said
 * no; 'silent': nobody knows, and `paid` tells if it went through; 'unsent': the member thought better of it.
 */
export type PayState = 'paid' | 'open' | 'refused' | 'silent' | 'unsent';

interface Handing<T> {
  /** Where the answer itself does not hold the payment's id and what its app needs. Without any it has said so. */
  order?: (data: T) => PayOrderRef | undefined | Promise<PayOrderRef | undefined>;
  /** Another screen goes on with the payment app, by `resume`. */
  handOver?: (payment: OpenPayment) => void;
}
/** The request that pays. Its `password` and `made` count for the balance only. */
type PaysBy<P extends PathName> = WriteTo<P> & Handing<CameFrom<P>>;
/** Any of them, for those that are made in one place and sent in another. */
export type Pays = {[P in PathName]: PaysBy<P>}[PathName];

/** Seconds in which the payment app comes up, and the screen still takes taps. */
const COMES_UP = 1;

/**
 * All that a screen pays: from the balance with the pay password, or in another app. One at a time, from the tap until the
 * payment app was opened, and nothing is paid again before it is known that it wasn't. Each payment is told of once.
 */
export class Payment {
  private outside: OutsidePayment;

  /** `ends`: of payments that bring none of their own. */
  constructor(
    private screen: Pick<Acting, 'once' | 'write' | 'gone'>,
    private ends: PayEnds = {paid: () => {}},
  ) {
    this.outside = new OutsidePayment(screen);
  }

  /** A payment app has been opened, and the member waits for the end. */
  get busy() {
    return this.outside.busy;
  }
  /** Whether nothing that was begun for this may still go through; otherwise that is told instead. */
  mayStart = (about?: string) => this.outside.mayStart(about);
  /** Asks once more what became of the payments that are still open. */
  check = () => this.outside.check();

  /** Undefined for a second tap. */
  pay<P extends PathName>(method: PayWay, write: PaysBy<P>, ends?: PayEnds): Promise<PayState | undefined>;
  pay(method: PayWay, write: Pays, ends?: PayEnds): Promise<PayState | undefined>;
  pay<P extends PathName>(method: PayWay, write: PaysBy<P>, ends = this.ends): Promise<PayState | undefined> {
    return this.screen.once(() => this.send(method, write, ends), {busy: write.busy ?? BUSY});
  }

  private async send<P extends PathName>(
    method: PayWay,
    {order, handOver, ...write}: PaysBy<P>,
    ends: PayEnds,
  ): Promise<PayState> {
    const byBalance = isBalance(method);
    if (!byBalance && !(await isInstallPayWay(method.payment_code))) return 'unsent';
    const mayStart = await this.mayStart(write.about);
    if (!mayStart) return mayStart === false ? 'paid' : 'unsent';
    const {password, made, done} = write;
    const {outcome, data} = await this.screen.write<P>({
      cover: true,
      fails: '支付失败',
      ...write,
      password: byBalance ? password : undefined,
      made: byBalance ? made : undefined,
      // Also runs when it is known late.
      done: (answer: Written<CameFrom<P>>, sent: SentTo<P>) => {
        done?.(answer, sent);
        const isLate = answer.late !== undefined;
        if (byBalance) ends.paid(isLate ? lateWords(write.about, ends.success) : undefined, answer.msg);
      },
    } as WriteTo<P>);
    if (outcome !== 'done') return outcome;
    if (byBalance) return 'paid';
    const came = data ?? ({} as CameFrom<P>);
    const ref = order ? await order(came) : (came as PayOrderRef);
    if (!ref) return 'refused';
    if (handOver) handOver({method, order: ref});
    else await this.resume({method, order: ref}, write.about, ends);
    return 'open';
  }

  /** Hands a payment to its app. */
  resume = async ({method, order}: OpenPayment, about?: string, ends = this.ends): Promise<void> => {
    if (!(await this.outside.start(method, order, ends, about))) {
      const words = '支付应用打开失败';
      return ends.unpaid ? ends.unpaid(words) : toast(words);
    }
    await new Promise<void>(resolve => setTimeout(resolve, COMES_UP * 1000));
  };
}
