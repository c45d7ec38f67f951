import type {Review} from '../members/records';
import {now} from '../world';

/** What the platform looks at before others see it. */
export interface Reviewed {
  review: Review;
  /** Why it was refused. */
  refusal: string;
  /** Unix seconds at which it was sent in last. */
  sent_at: number;
  /** Changed fields since the record passed, with their own review. Until they pass, others see the record without them. */
  next?: object;
}

/** The record with its unreviewed changes, as its owner sees it; everybody else sees the record itself. */
export const latest = <T extends Reviewed>(record: T): T => ({...record, ...record.next});

export const inReview = () => ({review: 'review' as const, refusal: '', sent_at: now()});
/** Sends a change in. */
export function change<T extends Reviewed>(record: T, fields: Partial<T>): void {
  if (record.review !== 'passed') return void Object.assign(record, fields, inReview());
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify((record as Record<string, unknown>)[name]);
  (record as Reviewed).next = {...Object.fromEntries(Object.entries(fields).filter(isNew)), ...inReview()};
}

/** The platform has decided about what was sent in last. */
export function judge(record: Reviewed, passes: boolean, refusal: string): void {
  const {next} = record;
  Object.assign(next ?? record, {review: passes ? 'passed' : 'refused', refusal: passes ? '' : refusal});
  if (!passes || !next) return;
  delete record.next;
  Object.assign(record, next);
}
/** A review is done within a minute. */
export function isDue(record: Reviewed): boolean {
  const {review, sent_at} = latest(record);
  return review === 'review' && sent_at + 60 <= now();
}
