import {LocalStorage, recall} from '../../../host/LocalStorage';
import {OrderFastPush_NotRemind} from '../../../host/storageKeys';
import {markToday, wasToday} from '../../../services/reminders';
import {isExceedDays, isOn} from '../../../util';
import type {PromptConfig} from '../records';

const SHOWN_ON = 'OrderFastPush_ShowTime';
const PROMPT = 'MonthlyOrdersReceived';
const FESTIVAL_END = new Date(2025, 4, 21).getTime();

/**
 * The text of the priority-grabbing offer when it is due after a grab: once a day, and once 30 days have passed since
 * the shop asked for peace after every grab, until it asks again.
 */
export async function dueFastPushOffer(): Promise<string | null> {
  const silentSince = Number(await recall(OrderFastPush_NotRemind)) || 0;
  const due = silentSince ? isExceedDays(silentSince, 30) : !(await wasToday(SHOWN_ON));
  if (!due) return null;
  await markToday(SHOWN_ON);
  return Date.now() < FESTIVAL_END
    ? '“520情人节”订单超平日几十倍，使用优先抢单，甩对手一大截，抢单更快人一步！'
    : '使用优先抢单，订单优先通知，甩对手一大截，抢单更快人一步！';
}

/** '1' followed for good; '0' dismissed until `time`. */
interface PromptAnswer {
  type: string;
  time: number;
}
/** Whether the server's prompt may show again. */
export async function isServerPromptDue(config: PromptConfig | null | undefined): Promise<boolean> {
  if (!isOn(config?.status) || !config?.contents) return false;
  const answer = await recall<PromptAnswer>(PROMPT);
  return !isOn(answer?.type) && Date.now() > (answer?.time || 0);
}
export const followedServerPrompt = () => LocalStorage.keep(PROMPT, {type: '1', time: 0} satisfies PromptAnswer);
export function dismissedServerPrompt({cycle_day}: PromptConfig): Promise<void> {
  const next = new Date();
  next.setDate(next.getDate() + (Number(cycle_day) || 1));
  return LocalStorage.keep(PROMPT, {type: '0', time: next.getTime()} satisfies PromptAnswer);
}
