import type {CameFrom, PathName, SentTo} from '../../api/contract';
import {toast} from '../../host/toast';
import {
  type PayEnds as OutsideEnds,
  OutsidePayment,
  type PayOrderRef,
  type PayWay,
} from '../../services/OutsidePayment';
import {isInstallPayWay} from '../../services/payment';
import type {Acting} from '../Acting';
import {WRONG_PASSWORD, type WriteTo, type Written} from '../screen/Writer';
import {isBalance} from './methods';

/** A payment that another app has, or is to have. */
export interface OpenPayment {
  method: PayWay;
  order: PayOrderRef;
}
/**
 * What came of it at once. 'open': it is with the payment app, and `paid` tells when it went through; 'refused': the server said
 * no; 'silent': nobody knows; 'unsent': the member thought better of it.
 */
export type PayState = 'paid' | 'open' | 'refused' | 'silent' | 'unsent';

interface Handing<T> {
  /** Where the answer itself does not hold the payment's id and what its app needs. */
  order?: (data: T) => PayOrderRef | Promise<PayOrderRef>;
  /** Another screen goes on with the payment app, by `resume`. */
  handOver?: (payment: OpenPayment) => void;
}
export interface PayEnds extends OutsideEnds {
  /** The payment app gets it now. */
  open?(): void;
}
/** The request that pays. Its `password` and `made` count for the balance only. */
type PaysBy<P extends PathName> = WriteTo<P> & Handing<CameFrom<P>>;
/** Any of them, for those that are made in one place and sent in another. */
export type Pays = {[P in PathName]: PaysBy<P>}[PathName];

/** All that a screen pays: from the balance with the pay password, or in another app. Each payment is told of once. */
export class Payment {
  private outside: OutsidePayment;
  private told = 0;

  constructor(
    private screen: Pick<Acting, 'write' | 'listen' | 'gone'>,
    private ends: PayEnds,
  ) {
    this.outside = new OutsidePayment(screen, {...ends, paid: this.paid});
  }
  private paid = (pdr_id = '', late?: string) => {
    this.told++;
    this.ends.paid(pdr_id, late);
  };

  /** A payment app has been opened, and nothing is known of it yet. */
  get busy() {
    return this.outside.busy;
  }
  /** Whether nothing that was begun may still go through; otherwise that is told instead. */
  mayStart = () => this.outside.mayStart();
  /** Asks once more what became of the payments that are still open. */
  check = () => this.outside.check();
  /** What was to be paid no longer exists: its payments are not asked about any more. */
  forget = () => this.outside.forget();

  pay<P extends PathName>(method: PayWay, write: PaysBy<P>): Promise<PayState>;
  pay(method: PayWay, write: Pays): Promise<PayState>;
  async pay<P extends PathName>(method: PayWay, {order, handOver, ...write}: PaysBy<P>): Promise<PayState> {
    const byBalance = isBalance(method);
    if (!byBalance && !(await isInstallPayWay(method.payment_code))) return 'unsent';
    const {params, password, made, done, refused} = write;
    let isMistyped = false;
    const before = this.told;
    let data: CameFrom<P> | undefined;
    const {outcome} = await this.screen.write<P>({
      cover: true,
      fails: '支付失败',
      ...write,
      // A payment begun earlier in another app may have gone through since.
      params: async () => {
        if (!(await this.outside.mayStart())) return;
        return typeof params === 'function' ? params() : (params ?? ({} as SentTo<P>));
      },
      password: byBalance ? password : undefined,
      made: byBalance ? made : undefined,
      refused: (answer: Written<CameFrom<P>>, sent: SentTo<P>) => {
        isMistyped = byBalance && answer.status === WRONG_PASSWORD;
        if (isMistyped) toast(answer.msg);
        return isMistyped || refused?.(answer, sent);
      },
      done: (answer: Written<CameFrom<P>>, sent: SentTo<P>) => {
        done?.(answer, sent);
        if (byBalance) this.paid();
        else data = answer.data ?? ({} as CameFrom<P>);
      },
    } as WriteTo<P>);
    if (this.told > before) return 'paid';
    // After a mistyped password the member can try again.
    if (isMistyped) return 'unsent';
    if (!data) return outcome as PayState;
    const payment = {method, order: order ? await order(data) : (data as PayOrderRef)};
    if (handOver) handOver(payment);
    else await this.resume(payment);
    return 'open';
  }

  /** Hands a payment to its app. */
  resume = async ({method, order}: OpenPayment): Promise<void> => {
    this.ends.open?.();
    if (!(await this.outside.start(method, order))) this.ends.unpaid?.();
  };
}
