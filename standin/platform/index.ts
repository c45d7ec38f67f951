import {pathInfo, registerPaths} from '../../src/api/contract';
import {paths} from '../../src/apis';
import {NO_LIMIT} from '../../src/model/limits';
import type {LoginInfo} from '../../src/model/login';
import {type Answer, type Call, envelope, Refusal, type Row, refuse} from './answers';
import {memberWith} from './members/bindings';
import {type LoginChoice, loginChoices, loginRecord, whoHas} from './members/standing';
import {pictures} from './pictures';
import {loadPaper} from './printers/printing';
import {seedWorld, worldShape} from './seed';
import {holds} from './staff/rights';
import {clocks, decisions, paid as effects, handlers} from './subjects';
import {distort} from './weather';
import {findMember, now, setWorld, type World, world} from './world';

export type {Row} from './answers';
export {FACE, OTHER_FACE} from './members/certification';
export type {LoginChoice} from './members/standing';
export type {World} from './world';

export interface PlatformRequest {
  /** 0 main, 1 delivery, 2 micro-store, 3 its store system, 4 full address, 5 mall. */
  kind: '0' | '1' | '2' | '3' | '4' | '5' | 'academy';
  path: string;
  params: Row;
  method?: string;
  /** A token of the login record; without it nobody is logged in. */
  token?: string;
}
interface Weather {
  /** 'swallowing': what changes the world is done, but its answer never arrives. */
  mode: 'fine' | 'failing' | 'empty' | 'nonsense' | 'offline' | 'swallowing';
  /** Milliseconds that the host lets pass before it hands over an answer. */
  delay: number;
}

/** "/hc/user/center?v=2" and "hc_user_center" are one path; a full address goes by its path too. */
export const pathName = (path: string): string =>
  path
    .replace(/^[a-z]+:\/\/[^/]*/i, '')
    .replace(/[?#].*$/, '')
    .replace(/^\/+|\/+$/g, '')
    .replace(/\//g, '_');

const asNumber = (value: unknown, otherwise: number) =>
  value === undefined || value === '' || Number.isNaN(Number(value)) ? otherwise : Number(value);

function callOf({path, params, token}: PlatformRequest): Call {
  const text = (name: string) =>
    params[name] === undefined || params[name] === null ? '' : String(params[name]).trim();
  const who = whoHas(token);
  return {
    path,
    params,
    ...who,
    get me() {
      if (!who.member) throw new Refusal(refuse('请先登录'));
      return who.member;
    },
    may: right => !who.account || holds(who.account, right),
    text,
    number: (name, otherwise = 0) => asNumber(params[name], otherwise),
    ids: name =>
      (Array.isArray(params[name]) ? (params[name] as unknown[]).map(String) : text(name).split(',')).filter(Boolean),
  };
}

const doneOnce = new Map<string, Answer>();
/**
 * A web page that got no answer repeats its request with the same `once`: it gets the first answer, and nothing is done
 * twice.
 */
function respondOnce(request: PlatformRequest): Answer {
  const once = String(request.params?.once ?? '');
  const earlier = doneOnce.get(once);
  if (earlier) return earlier;
  const answer = respond(request);
  if (once && answer.ok) doneOnce.set(once, answer);
  return answer;
}
function respond(request: PlatformRequest): Answer {
  const name = pathName(request.path);
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
  if (!handler) return refuse(`未知接口：${name}`);
  try {
    const call = callOf({...request, path: name, params: request.params ?? {}});
    const right = handler.opensTo ?? pathInfo(name)?.right ?? 'everybody';
    if (!call.may(right)) return refuse(NO_LIMIT);
    return handler(call);
  } catch (error) {
    if (error instanceof Refusal) return error.answer;
    // A handler has thrown: the app gets a failure, and the console shows the error.
    console.error(`The platform failed at ${name}`, error);
    return refuse('服务器错误');
  }
}

/** Runs the clocks, one after the other: they change the records whose time has come. */
function tick() {
  for (const clock of clocks) clock();
}

/** Notes that an employee is online, at most once a minute, so that not every request changes the world. */
function noteStaff(token?: string) {
  const {account} = whoHas(token);
  if (account && (account.seen_at ?? 0) + 60 < now()) account.seen_at = now();
}

const listeners = new Set<() => void>();
let known = '';
let checking: ReturnType<typeof setTimeout> | undefined;
/** Compares the world with its last state, once for several requests, so that no handler has to report its changes. */
function lookForChanges() {
  if (!listeners.size || checking) return;
  checking = setTimeout(() => {
    checking = undefined;
    const text = platform.save();
    if (text === known) return;
    known = text;
    for (const listener of [...listeners]) listener();
  }, 50);
}

function change<T>(work: () => T): T {
  const result = work();
  lookForChanges();
  return result;
}

export const platform = {
  /** The live records. */
  get world(): World {
    return world;
  },
  weather: {mode: 'fine', delay: 0} as Weather,

  /** Without a text no answer has arrived. */
  answer(request: PlatformRequest): {ok: boolean; text: string} {
    const {mode} = platform.weather;
    if (mode === 'offline') return {ok: false, text: ''};
    return change(() => {
      tick();
      noteStaff(request.token);
      const before = mode === 'swallowing' ? platform.save() : '';
      const answer = mode === 'failing' ? refuse('服务器开小差了，请稍后再试') : distort(mode, respondOnce(request));
      if (before && platform.save() !== before) return {ok: false, text: ''};
      const inMsg = answer.ok && pathInfo(request.path)?.inMsg;
      const told = inMsg ? {...answer, data: undefined, beside: {msg: answer.data}} : answer;
      return {ok: answer.ok, text: envelope(request.kind, told)};
    });
  },

  loginChoices: (): LoginChoice[] => loginChoices(),
  /** Made from the records at each call, so it always shows the latest writes. */
  loginRecord: (memberId: string, accountId?: string): LoginInfo => loginRecord(memberId, accountId),

  /** The member with this phone number, who may be a new one. */
  memberWith: (mobile: string): string => change(() => memberWith(mobile).member_id),
  /** Somebody logs in. An owner who does so takes back the end of the account. */
  enter: (memberId: string, accountId?: string): void =>
    change(() => {
      const member = findMember(memberId);
      if (member && !accountId && member.closing_at > now()) member.closing_at = 0;
    }),

  /** The payment app's outcome for a pay order; its effects happen once. False: no such order, or settled before. */
  settlePayment: (payinfo: string, paid: boolean): boolean =>
    change(() => {
      // The order may have ended before the money came.
      tick();
      const pay = world.pay_orders.find(order => order.payinfo === payinfo || order.pdr_id === payinfo);
      if (pay?.state !== 'open') return false;
      // An unpaid order can still be paid later, so it stays open.
      if (!paid) return true;
      if (!Object.hasOwn(effects, pay.kind)) throw new Error(`Nobody is told of a payment of the kind "${pay.kind}"`);
      pay.state = 'paid';
      effects[pay.kind]!(pay);
      return true;
    }),
  /** Keeps a picture or file as a data address; `url` shows it, `file_name` is what forms send back. */
  keepUpload: (dataUrl: string, name: string): {url: string; file_name: string} =>
    change(() => pictures.keep(dataUrl, name)),
  /** Codes that were "sent", by phone number; 888888 always fits. */
  get smsCodes(): Record<string, string> {
    return world.sms_codes;
  },
  /**
   * Forces what the platform itself decides: `record` is "kind:id": "real_name:10009", "licence:…"
   * and "door_photo:…" by member, "arbitration:741" and "rider:732" by flower order, "printer_refund:…" by its number.
   */
  decide(record: string, outcome: 'pass' | 'refuse', text = ''): void {
    const [kind, id = ''] = record.split(':');
    if (!Object.hasOwn(decisions, kind)) throw new Error(`The platform decides nothing of the kind "${kind}"`);
    change(() => decisions[kind](id, outcome, text));
  },
  /** A new roll goes into the printer of the member. */
  loadPaper: (memberId: string): void => change(() => loadPaper(memberId)),
  /** Lets time do its work: expired orders, reviews, riders, the competing shop. */
  tick: (): void => change(tick),
  reset(): void {
    setWorld(seedWorld());
    platform.weather = {mode: 'fine', delay: 0};
    lookForChanges();
  },
  load(text: string): void {
    const {shape, ...kept} = JSON.parse(text);
    setWorld(shape === worldShape() ? kept : seedWorld());
    lookForChanges();
  },
  save: (): string => JSON.stringify({shape: worldShape(), ...world}),
  /** Calls back shortly after writes, once for a burst of them. */
  onChange(listener: () => void): () => void {
    if (!listeners.size) known = platform.save();
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  /** Address of the picture host's folder. */
  get pictureBase(): string {
    return pictures.base;
  },
  set pictureBase(address: string) {
    pictures.base = address;
  },
};

setWorld(seedWorld());
registerPaths(() => paths);
