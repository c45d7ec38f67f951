import type {Path} from '../../src/api/contract';
import type {paths} from '../../src/apis';
import type {Who} from '../../src/model/limits';
import type {Member, SubAccount} from './members/records';

export type Row = Record<string, unknown>;

export interface Answer<T = unknown> {
  ok: boolean;
  status: number | string;
  msg: string;
  data?: T;
  /** Fields beside `data` at the top level. */
  beside?: Row;
}

/** One request, as a handler sees it. */
export interface Call {
  path: string;
  params: Row;
  /** Who asks; nobody while logged out. */
  member?: Member;
  /** The sub-account that works on its owner's records. */
  account?: SubAccount;
  /** The member that asks; refuses the request when nobody is logged in. */
  me: Member;
  /** Whether whoever asks has a right, or one of several; an owner has all. */
  may(who: Who): boolean;
  /** A parameter as trimmed text, '' when missing. */
  text(name: string): string;
  /** A parameter as a number, `otherwise` when it is none. */
  number(name: string, otherwise?: number): number;
  /** A parameter as a list of ids: a list, or text with commas. */
  ids(name: string): string[];
}
interface Handler {
  (call: Call): Answer;
  /** Who may use a path that the app's tables do not list, or whose check they leave to the servers. */
  opensTo?: Who;
}
export type Handlers = Record<string, Handler>;

type Underscored<Name> = Name extends `${infer Path}?${string}`
  ? Underscored<Path>
  : Name extends `${infer First}/${infer Rest}`
    ? `${First}_${Underscored<Rest>}`
    : Name;
/** Handlers for paths of the app's tables, checked against what the app expects: of all, or of `typeof printersApi`. */
export type HandlersOf<Table = typeof paths> = {
  [P in keyof Table as Underscored<P>]?: (
    call: Call,
  ) => Answer<(Table[P] extends Path<infer _, infer Came> ? Came : never) | undefined>;
};

/** Handlers for what the app's host or a web page asks by itself: `HandlersOf & Besides<'user_bind'>`. */
export type Besides<Names extends string> = Record<Names, Handler & {opensTo: Who}>;
/** Such a handler, and what an employee needs to ask it: `user_bind: opensTo('account_bind', call => …)`. */
export const opensTo = <A extends Answer>(who: Who, handle: (call: Call) => A) => Object.assign(handle, {opensTo: who});

export const done = <T>(data?: T, msg = '操作成功', beside?: Row): Answer<T> => ({
  ok: true,
  status: 1,
  msg,
  data,
  beside,
});
export const refuse = (msg: string, status = 0, data?: unknown): Answer<never> => ({
  ok: false,
  status,
  msg,
  data: data as never,
});
/** An answer that arrives as a success and yet says no by its status. */
export const doneBut = <T>(status: number | string, msg: string, data?: T): Answer<T> => ({
  ok: true,
  status,
  msg,
  data,
});

/** Ends a request from anywhere within it; nothing may have been written before. */
export class Refusal extends Error {
  constructor(readonly answer: Answer) {
    super(answer.msg);
  }
}
export function need(condition: unknown, msg: string, status = 0): asserts condition {
  if (!condition) throw new Refusal(refuse(msg, status));
}

/** A list as forms send it, or its JSON text; [] for anything else. */
export function listIn<T>(sent: unknown): T[] {
  if (typeof sent !== 'string') return Array.isArray(sent) ? sent : [];
  try {
    return listIn(JSON.parse(sent));
  } catch {
    return [];
  }
}

/** One page of rows as `data.list` with `data.total`, or under other names. */
export function page<T, V = T, List extends string = 'list', Total extends string = 'total'>(
  call: Call,
  rows: T[],
  view: (row: T) => V = row => row as unknown as V,
  [list, total]: [List, Total?] = ['list' as List, 'total' as Total],
  first = 1,
) {
  const size = Math.max(
    1,
    call.number('size', call.number('pagesize', call.number('page_size', call.number('limit', 10)))),
  );
  const at = Math.max(0, call.number('page', call.number('curpage', first)) - first) * size;
  // What the caller expects does not decide under which names they stand.
  return {[list]: rows.slice(at, at + size).map(view), ...(total && {[total]: rows.length})} as Record<
    NoInfer<List>,
    V[]
  > &
    Record<NoInfer<Total>, number>;
}

/** The text on the wire: the academy has a shorter envelope than the rest. */
export const envelope = (kind: string, {ok, status, msg, data, beside}: Answer): string =>
  JSON.stringify(
    kind === 'academy' ? {code: ok ? 1 : 0, msg, data, ...beside} : {code: ok ? 1 : 0, status, msg, data, ...beside},
  );
