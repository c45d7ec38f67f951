import {academy} from './academy';
import type {Handlers} from './answers';
import {app} from './app';
import {articles} from './articles';
import {cases} from './cases';
import {coupons} from './coupons';
import {credit} from './credit';
import {delivery} from './delivery';
import {feed} from './feed';
import {growth} from './growth';
import {home} from './home';
import {invoices} from './invoices';
import {mall} from './mall';
import {members} from './members';
import {messages} from './messages';
import {microStore} from './microStore';
import {money} from './money';
import {notices} from './notices';
import {orders} from './orders';
import {places} from './places';
import {placing} from './placing';
import {printers} from './printers';
import {promotion} from './promotion';
import {services} from './services';
import {shops} from './shops';
import {staff} from './staff';
import {statistics} from './statistics';
import type {Decision, Subject} from './subject';
import {support} from './support';
import {takeaway} from './takeaway';
import {violations} from './violations';
import {webPages} from './webPages';

/** All subjects, in the order in which they are seeded and time does its work. A new one adds its line. */
export const subjects = [
  orders,
  members,
  money,
  statistics,
  delivery,
  takeaway,
  coupons,
  printers,
  promotion,
  cases,
  placing,
  shops,
  credit,
  violations,
  invoices,
  staff,
  places,
  notices,
  messages,
  feed,
  support,
  articles,
  academy,
  mall,
  microStore,
  home,
  growth,
  services,
  webPages,
  app,
] as const;
const all: readonly Subject[] = subjects;

export const handlerTables = all.flatMap(({handlers = []}) => handlers);
/** Requests by path, with "_" for "/". */
export const handlers: Handlers = Object.assign({}, ...handlerTables);
/** Functions that change records whose time has come, such as expired orders; they run before every answer. */
export const clocks = all.flatMap(({clocks = []}) => clocks);
/** What happens once an outside payment is paid, by the kind it was opened with. */
export const paid: NonNullable<Subject['paid']> = Object.assign({}, ...all.map(({paid}) => paid));
/** What the platform itself decides, by kind: `decide('kind:id', …)`. */
export const decisions: Record<string, Decision> = Object.assign({}, ...all.map(({decisions}) => decisions));
