import type {Cents} from '../members/records';

/** What a supplier has said to a refund that was asked for. */
export interface RefundAnswer {
  agrees: boolean;
  amount: Cents;
  /** 0 nothing was claimed, 1 agreed, 2 refused. */
  claim: 0 | 1 | 2;
  ratio: number;
  reason: string;
}
/** An after-sale case of a mall order. */
export interface MallRefund {
  refund_id: string;
  order_id: string;
  /** '1' the supplier's turn, '2' the buyer's, '3' paid, '4' the platform rules, '5' it has ruled, '6' given up. */
  state: string;
  reason: string;
  amount: Cents;
  /** Claimed besides, in percent of what the order cost; 0 for nothing. */
  ratio: number;
  /** What the buyer has shown: with the application, then whatever came later. */
  evidence: {text: string; pictures: string[]}[];
  answer?: RefundAnswer;
  ruling?: {text: string; amount: Cents; claim: Cents; points: number; time: number};
  /** What the seller has paid for the claim. */
  claimed: Cents;
  /** Unix seconds until which whoever's turn it is may answer; 0 once it is over. */
  deadline: number;
  /** The oldest first. */
  log: {title: string; text: string; time: number}[];
}
