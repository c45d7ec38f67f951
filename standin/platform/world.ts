import type {AcademyRecords} from './records/academy';
import type {AddressRecords} from './records/addresses';
import type {ArticleRecords} from './records/articles';
import type {CaseRecords} from './records/cases';
import type {CouponRecords} from './records/coupons';
import type {DeliveryRecords} from './records/delivery';
import type {FeedRecords} from './records/feed';
import type {HomeRecords} from './records/home';
import type {InvoiceRecords} from './records/invoices';
import type {MallRecords} from './records/mall';
import type {MemberRecords, Relation} from './records/members';
import type {MessageRecords} from './records/messages';
import type {MicroStoreRecords} from './records/microStore';
import type {MoneyRecords} from './records/money';
import type {NoticeRecords} from './records/notices';
import type {OrderRecords} from './records/orders';
import type {PlacingRecords} from './records/placing';
import type {PlatformRecords} from './records/platform';
import type {PurseRecords} from './records/purse';
import type {ServiceRecords} from './records/services';
import type {StaffRecords} from './records/staff';
import type {SupportRecords} from './records/support';
import type {TakeawayRecords} from './records/takeaway';
import type {ViolationRecords} from './records/violations';
import type {WebPageRecords} from './records/webPages';

/** Raise it with every change of the records: a kept world of an older shape begins anew. */
export const SHAPE = 3;

/** All records, plain JSON. An area adds its records to this line and its seed to `seed/index.ts`. */
export interface World
  extends PlatformRecords,
    MemberRecords,
    AddressRecords,
    NoticeRecords,
    MoneyRecords,
    PurseRecords,
    OrderRecords,
    CaseRecords,
    WebPageRecords,
    DeliveryRecords,
    CouponRecords,
    TakeawayRecords,
    AcademyRecords,
    FeedRecords,
    MallRecords,
    ArticleRecords,
    ServiceRecords,
    PlacingRecords,
    InvoiceRecords,
    StaffRecords,
    ViolationRecords,
    SupportRecords,
    MessageRecords,
    MicroStoreRecords,
    HomeRecords {}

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
/** A flag on the wire. */
export const flag = (value: unknown): '1' | '0' => (value ? '1' : '0');
