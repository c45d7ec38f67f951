import type {Handlers} from './answers';
import type {PayOrder} from './money/records';
import type {World} from './world';

/** What the platform itself decides about the record with this id. */
export type Decision = (id: string, outcome: 'pass' | 'refuse', text: string) => void;

/**
 * One subject of the platform: all that belongs to it stands in its folder, and `subjects.ts` joins it with one line.
 * `records.ts` says what it keeps, `seed.ts` what a fresh world has of it, `requests.ts` answers the app.
 */
export interface Subject<Records extends object = object> {
  /** Its records in a fresh world, with times relative to `start` (Unix seconds); the subjects above it have theirs already. */
  seed?(start: number, world: World): Records;
  /** Requests by path, with "_" for "/". */
  handlers?: Handlers[];
  /** Functions that change records whose time has come, such as expired orders; they run before every answer. */
  clocks?: (() => void)[];
  /** What happens once an outside payment is paid, by the kind it was opened with. */
  paid?: Record<string, (pay: PayOrder) => void>;
  /** By kind: `decide('kind:id', …)`. */
  decisions?: Record<string, Decision>;
}
