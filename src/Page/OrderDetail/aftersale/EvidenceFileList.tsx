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
  ({title, desc, is_add_voucher}: RefundHistoryRecord) =>
    !!desc && is_add_voucher !== 1 && speakerOf(title).speaker?.tag === side;

/** What decides a case, of all that was said, the newest first: appeals, each side's last word before the ruling, and evidence that came later. */
export function decisiveWords(history: RefundHistoryRecord[]): RefundHistoryRecord[] {
  const ruling = history.findLastIndex(({order_state}) => String(order_state) === OrderState.appealDone);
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
