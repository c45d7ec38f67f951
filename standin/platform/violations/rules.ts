import {notify} from '../notices/notify';
import {DAY, newId, now, world} from '../world';
import type {Violation} from './records';

/** A notice about a violation leads to it, and has it read again where it is open. */
export const aboutViolation = (id: string) => ({
  type: 'violation',
  url: `zinquo://VioDetailPage?id=${id}`,
  concerns: 'store_violation' as const,
});

/** The platform holds something against a shop, which has three days to answer. */
export function charge(
  member_id: string,
  own: Pick<Violation, 'title' | 'content' | 'point' | 'order_id'> & {images?: string[]},
): void {
  const violation_id = newId();
  world.violations.push({
    violation_id,
    violation_sn: `WG${violation_id}`,
    member_id,
    demand: '请在期限内确认违规或提交申诉。',
    images: [],
    violation_type: 1,
    ruled_at: now(),
    answer_by: now() + 3 * DAY,
    state: 'open',
    deducted_at: 0,
    appealed_at: 0,
    appeal: {text: '', images: []},
    seen: false,
    ...own,
  });
  notify(member_id, '您有一条新的违规记录', `${own.title}，请在3天内处理`, aboutViolation(violation_id));
}
