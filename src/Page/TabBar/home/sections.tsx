/*
 * Lists, for each type of user, the sections that make up the home, in the order in which they
 * stand. A section pairs a name with a view, and may add a test for whether it loads records and a
 * height to hold. Views needed at once are imported directly, while the others go through `later`,
 * which fetches their module and picks the view out of it by its export name. Sections that
 * several homes share are built once and placed in more than one list. Buyers get a single
 * section, which offers to look for the customer pages again.
 */
import type {ComponentType} from 'react';
import {LoadStateView} from '../../../Component/LoadStateView';
import {lazy} from '../../../Component/lazy';
import {AppIsLogin, hasOrganisation} from '../../../globals';
import {EventName_NKCustomer_WebReload_Listener, emit} from '../../../host/events';
import type {UserType} from '../../../model/userType';
import {getNkCustomerHtml} from '../../../webProjects';
import {HomeTopBanner, HomeWheelBanner} from './HomeBanners';
import {HomeRecentMessages} from './HomeRecentMessages';
import {HomeMenuView} from './menu/HomeMenuView';
import {HomeOrderEntries, HomeReceiveEntries} from './shop/HomeOrderEntries';
import {useLatestOrders} from './shop/latestOrders';
import {NkStoreToolCard} from './shop/NkStoreToolCard';
import {SupplierOrderCounts} from './supplier/SupplierOrderCounts';

/**
 * One entry of a home's list. `loads` is a function and not a flag, so the answer can change
 * between calls, for instance after a login.
 */
export interface Section {
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: some sections take none of the home's properties
  View: ComponentType<any>;
  /** It has records of its own, which it loads while this holds. */
  loads?: () => boolean;
  /** Its height, kept while its code is on the way. */
  room?: number;
}

const always = () => true;
/**
 * Reads `AppIsLogin` at each call. A plain value stored here would keep the state from when the
 * module was first loaded.
 */
const loggedIn = () => AppIsLogin;
/**
 * The login is tested first, so `hasOrganisation` is not asked for a visitor.
 */
const ofOrganisation = () => AppIsLogin && hasOrganisation();

/** A section whose code is not needed for the first screen of a shop. */
const later = <M extends Record<string, unknown>>(
  name: keyof M & string,
  load: () => Promise<M>,
  more: Pick<Section, 'loads' | 'room'> = {},
): Section => ({name, View: lazy(async () => ({default: (await load())[name] as ComponentType})), ...more});

const StoreCard = () => <NkStoreToolCard isHome="1" />;
/**
 * Takes just the view from `later`, because `OrdersOrStore` draws it inside a section that has its
 * own name.
 */
const {View: OrderCards} = later('HomeOrderStoreCards', () => import('./shop/HomeOrderStoreCards'));
/** A florist sees the latest orders beside the store, and the store's tools while there are none. */
const OrdersOrStore = () => (useLatestOrders().length ? <OrderCards /> : <StoreCard />);

/**
 * The pages are awaited before the event goes out with them as its payload. If the search throws,
 * nothing is emitted and the retry view stays as it is.
 */
const findStorePages = async () => emit(EventName_NKCustomer_WebReload_Listener, await getNkCustomerHtml());
/** Buyers see this home only while the stores' customer pages cannot be reached. */
const BuyerRetry = () => (
  <LoadStateView
    promptText="暂时打不开花店页面"
    btnText="重新加载"
    callback={findStorePages}
    refresh={findStorePages}
    style={{height: 420}}
  />
);

const topBanner: Section = {name: 'HomeTopBanner', View: HomeTopBanner};
const menu: Section = {name: 'HomeMenuView', View: HomeMenuView};
const messages: Section = {name: 'HomeRecentMessages', View: HomeRecentMessages};
const wheel: Section = {name: 'HomeWheelBanner', View: HomeWheelBanner};
const store: Section = {name: 'NkStoreToolCard', View: StoreCard};
/**
 * Has no `loads`, since the view reads its orders from the `useLatestOrders` hook and has no
 * `_getData` to call.
 */
const latest = later('HomeLatestOrders', () => import('./shop/HomeLatestOrders'));
/**
 * The name must be the export `HomeFlowersMallView`, not the name of the module, because `later`
 * looks the view up under it.
 */
const mall = later('HomeFlowersMallView', () => import('./shop/HomeFlowersMallSameCityView'), {loads: always});
const lessons = later('HomeAcademySection', () => import('./academy/HomeAcademySection'), {loads: always});
const feed = later('HomeFeedSection', () => import('./feed/HomeFeedSection'), {loads: always});

/** The sections of each home, from top to bottom. */
export const sections: Partial<Record<UserType, Section[]>> = {
  RECEIVE: [
    topBanner,
    menu,
    {name: 'HomeReceiveEntries', View: HomeReceiveEntries},
    messages,
    wheel,
    store,
    latest,
    mall,
    lessons,
    feed,
  ],
  RELEASE: [
    topBanner,
    {name: 'HomeOrderEntries', View: HomeOrderEntries},
    menu,
    messages,
    wheel,
    store,
    latest,
    later('DeliveryDifficultyNotice', () => import('./shop/DeliveryDifficultyNotice'), {loads: always}),
    later('ReleaseTendencyView', () => import('./shop/ReleaseTendencyView'), {loads: always}),
  ],
  SUPPLIER: [
    {name: 'SupplierOrderCounts', View: SupplierOrderCounts},
    menu,
    wheel,
    messages,
    later('SupplierPurchaseRequests', () => import('./supplier/SupplierPurchaseRequests'), {loads: always}),
    later('HotFlowerPriceTrend', () => import('./supplier/HotFlowerPriceTrend'), {loads: always}),
  ],
  HYTEACHER: [
    later('HyTeacherHomeHeader', () => import('./academy/HyTeacherHomeHeader'), {room: 96}),
    menu,
    wheel,
    messages,
    later('HyMyCourseSection', () => import('./academy/MyCourseSection'), {loads: loggedIn, room: 262}),
    {name: 'OrdersOrStore', View: OrdersOrStore},
    lessons,
    mall,
    feed,
  ],
  HYORG: [
    later('OrgHomeHeaderCard', () => import('./academy/OrgHomeHeaderCard'), {room: 92}),
    later('OrgAcademyEntries', () => import('./academy/OrgAcademyEntries'), {room: 160}),
    menu,
    wheel,
    messages,
    later('OrgCourseSection', () => import('./academy/MyCourseSection'), {loads: ofOrganisation, room: 262}),
    later('OrgEnrollmentSection', () => import('./academy/OrgEnrollmentSection'), {loads: ofOrganisation}),
    lessons,
    mall,
    feed,
  ],
  BUYER: [{name: 'BuyerRetry', View: BuyerRetry}],
};
