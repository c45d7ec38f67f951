import {memo} from 'react';
import {OrderState} from '../../../model/order';
import {CaseCard} from './CaseCard';
import {type RefundCaseData, type RefundHistoryRecord, sameCase} from './records';
import {speakerOf} from './WordTitle';

interface Props {
  data: RefundCaseData;
}

const sides = ['鲜花经销商', '接单方'];
const isSaidBy =
  (side: string) =>
  ({title, need, desc, is_add_voucher}: RefundHistoryRecord) =>
    !!(need || desc) && is_add_voucher !== 1 && speakerOf(title).speaker?.tag === side;

const ends: string[] = [OrderState.refunded, OrderState.appealDone];
const isIn = (word: RefundHistoryRecord | undefined, ...states: string[]) => states.includes(String(word?.order_state));
/** The history of the present case. An application that follows the end of an earlier case begins a new one. */
function ofThisCase(history: RefundHistoryRecord[]): RefundHistoryRecord[] {
  const asked = history.findIndex((word, at) => isIn(word, OrderState.refundAsked) && isIn(history[at + 1], ...ends));
  return asked < 0 ? history : history.slice(0, asked + 1);
}

/**
 * The entries that decide a case, the newest first: appeals, each side's last word before the ruling, and evidence that
 * came later.
 */
export function decisiveWords(all: RefundHistoryRecord[]): RefundHistoryRecord[] {
  const history = ofThisCase(all);
  const ruling = history.findLastIndex(word => isIn(word, OrderState.appealDone));
  const before = history.slice(ruling + 1);
  return [
    ...history.slice(0, Math.max(0, ruling)).filter(word => sides.some(side => isSaidBy(side)(word))),
    ...sides.flatMap(side => before.find(isSaidBy(side)) ?? []),
    ...history.filter(({is_add_voucher}) => is_add_voucher === 1),
  ];
}

/** What each side has to say in a case, with what proves it. */
export const EvidenceFileList = memo(
  ({data}: Props) => decisiveWords(data.history ?? []).map((record, at) => <CaseCard key={at} record={record} />),
  sameCase,
);
