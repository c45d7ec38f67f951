import type {PlatformRecords} from './app/records';
import type {Relation} from './members/records';
import type {Subject} from './subject';
import type {subjects} from './subjects';

type Subjects = (typeof subjects)[number];
type Joined<S> = (S extends Subject<infer Records> ? (records: Records) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never;
/** All records, plain JSON: those of every subject. */
export interface World extends PlatformRecords, Joined<Subjects> {}

/** The live records; replaced as a whole by a reset or a load. */
export let world: World;
export function setWorld(next: World) {
  world = next;
}

/** Now in Unix seconds. */
export const now = (): number => Math.floor(Date.now() / 1000);
export const newId = (): string => String((world.last_id += 1));

export const findMember = (id: string) => world.members.find(({member_id}) => member_id === id);
export const findShop = (storeId: string) => world.shops.find(({store_id}) => store_id === storeId);
/** The shop of a member; a member has one at most. */
export const shopOf = (memberId: string) => world.shops.find(({member_id}) => member_id === memberId);

/** Whether one member stands to another's shop in any of these ways. */
export const isRelated = (from: string, to: string, ...kinds: Relation['kind'][]): boolean =>
  world.relations.some(({member_id, other_id, kind}) => member_id === from && other_id === to && kinds.includes(kind));

export const twoDigits = (value: number) => String(value).padStart(2, '0');
/** "yyyy-MM-dd HH:mm:ss" of Unix seconds, or its first `length` characters. */
export function dateText(seconds: number, length = 19): string {
  const d = new Date(seconds * 1000);
  const text = `${d.getFullYear()}-${twoDigits(d.getMonth() + 1)}-${twoDigits(d.getDate())} ${twoDigits(d.getHours())}:${twoDigits(d.getMinutes())}:${twoDigits(d.getSeconds())}`;
  return text.slice(0, length);
}
/** Unix seconds of the day's first moment, `days` from today. */
export function startOfDay(days = 0, from = now()): number {
  const d = new Date(from * 1000);
  return Math.floor(new Date(d.getFullYear(), d.getMonth(), d.getDate() + days).getTime() / 1000);
}
export const HOUR = 3600;
export const DAY = 24 * HOUR;
/** A flag as the servers send it. */
export const flag = (value: unknown): '1' | '0' => (value ? '1' : '0');
