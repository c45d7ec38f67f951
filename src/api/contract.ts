import type {Who} from '../model/limits';

/** The platform's servers: its main one, couriers, micro-stores with their store system, the mall and the academy. */
export type Server = 'main' | 'delivery' | 'micro' | 'saas' | 'mall' | 'academy';

interface PathInfo<Came = never> {
  /** The main one when absent. */
  server?: Server;
  /** Whom an employee must be to ask; everybody when absent. Money, names, phones and addresses are not for everybody. */
  right?: Who;
  /** It changes something. */
  isChange?: true;
  /** POST when absent. */
  method?: 'GET';
  /** The data of the answer stands in its `msg`. */
  inMsg?: true;
  /** For servers that refuse within `data`: gives the code of the refusal, or something false when the answer says yes. */
  refuses?: (data: Came) => unknown;
}
/** One path of the servers. `sent` and the type of the answer exist for the compiler only. */
export interface Path<Sent extends object = Nothing, Came = unknown> extends PathInfo<Came> {
  readonly sent?: Sent;
  readonly came?: Came;
}
export type Nothing = Record<string, never>;

/** A path that only reads: `store_card: reads<{store_id: string}, Shop>()`. */
export const reads = <Sent extends object = Nothing, Came = unknown>(info: PathInfo<Came> = {}): Path<Sent, Came> =>
  info;
/** A path that changes something, and what an employee needs to ask for it: `print_unbind: changes<{id: string}>('everybody')`. */
export const changes = <Sent extends object = Nothing, Came = unknown>(
  right: Who,
  info: Omit<PathInfo<Came>, 'right'> = {},
): Path<Sent, Came> => ({...info, right, isChange: true});

/** Every path of the servers: the tables of all areas fill it in. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be filled in elsewhere
export interface Paths {}
export type PathName = keyof Paths;
type SentIn<Line> = Line extends Path<infer Sent, infer _> ? Sent : never;
type CameIn<Line> = Line extends Path<infer _, infer Came> ? Came : never;
export type SentTo<P extends PathName> = SentIn<Paths[P]>;
export type CameFrom<P extends PathName> = CameIn<Paths[P]>;
/** What follows a path in a call: its parameters, where it needs any. */
export type Sending<P extends PathName> = {} extends SentTo<P> ? [params?: SentTo<P>] : [params: SentTo<P>];

/** A path with what is sent to it, for tables of requests. */
export type RequestTo<P extends PathName> = {[Each in P]: {path: Each; params: SentTo<Each>}}[P];

/** Every path by its name with "_" for "/", without a query; the app's root and the stand-in platform put it in here. */
const known: Record<string, PathInfo> = {};
const nameOf = (path: string) => path.replace(/^\/|\?.*$/g, '').replaceAll('/', '_');
/** Tables that nobody has needed yet. The first request reads them; the first screen stands without them. */
const unread: (() => object)[] = [];
export const registerPaths = (table: () => object) => void unread.push(table);
export const pathInfo = (path: string): PathInfo | undefined => {
  for (const table of unread.splice(0)) for (const [each, info] of Object.entries(table())) known[nameOf(each)] = info;
  const name = nameOf(path);
  return Object.hasOwn(known, name) ? known[name] : undefined;
};
