/*
 * Holds the table of services, each with its texts, its conditions and an `open` function that
 * runs at the tap. Small helpers build these functions, so loading the module navigates nowhere.
 * The conditions are plain data here: whoever draws the table has to apply `needsLogin`,
 * `isReviewed` and `limit`. No field names the heading that a small entry belongs to; only the
 * order of the table shows it, so entries must be moved with care.
 */
import {isHyOrg} from '../../../globals';
import {EventName_ChangeHyIdentityListener, emit} from '../../../host/events';
import {zq_web_url} from '../../../host/settings';
import type {LimitCode} from '../../../model/limits';
import {TEXT_NK} from '../../../model/names';
import {HyIdentityType} from '../../../model/userType';
import {PushToPage, type RouteName} from '../../../navigation';
import {changeIdentity} from '../../../services/member';
import {NKPagePath, PushToNKStore, PushToWebPage, toReceiveOrder} from '../../../webProjects';
import type {Words} from './StoreModePrompt';
import {NATIONWIDE, SAME_CITY, sellMaterial} from './sellMaterial';

/**
 * The values tell the entries apart, so each has to stay unique among numbers and strings alike.
 * `as const` keeps them as literals, from which the type of the same name is made. CLOSE has no
 * entry in the table.
 */
export const PublishEntryType = {
  CLOSE: 0,
  RECEIVE_ORDER: 1,
  BUY_FLOWER: 2,
  LEARN_LESSON: 3,
  SAAS_STORE: 4,
  PlACE_ORDER: 5,
  SEARCH_ORDER: 6,
  FIND_STORE: 7,
  SELL_FLOWER: 8,
  SELL_SAMECITY_FLOWER: 9,
  SELL_RESET_FLOWER: 10,
  TRAIN_REGISTRATION: 11,
  UPLOAD_LESSON: 12,
  TRAIN_ENROLLMENT: 13,
  SAAS_GOODS_MANAGE: 'saas_goods_manage',
  SAAS_DATA_ANALYSIS: 'saas_data_analysis',
  SAAS_CUSTOM_MANAGE: 'saas_custom_manage',
  OTHER_SERVICE: 'other_service',
  SHOP_JOIN: 'shop_join',
  CHANNEL_JOIN: 'channel_join',
  JOIN_DY: 'join_dy',
  DYNAMIC_SEND: 'dynamic_send',
  ADVICE_GIVE: 'advice_give',
  MORE: 'more',
} as const;
/**
 * The union of all values above. A key that is added there widens it without a change here.
 */
export type PublishEntryType = (typeof PublishEntryType)[keyof typeof PublishEntryType];

export interface PublishEntry {
  type: PublishEntryType;
  title: string;
  text: string;
  /** `refuse` says that the member's shop does not sell in this way; without words that it sells to the whole country. */
  open: (refuse: (words?: Words) => void) => unknown;
  needsLogin?: boolean;
  /** Not shown while the stores review the app. */
  isReviewed?: boolean;
  /** What a sub-account must be allowed to do to see it. */
  limit?: LimitCode | LimitCode[];
  /** A heading over the small ones: title, ground and border colour, and its picture. */
  large?: [colour: string, ground: string, border: string, picture: string];
}

/**
 * Returns a function because the table is built when the module loads: `to('MorePage')` only
 * remembers the name, and PushToPage runs at the tap. The `refuse` that `open` receives is
 * ignored.
 */
const to = (name: RouteName, params?: object) => () => PushToPage(name, params);

/** Opens a screen of the academy for florists. An organisation first takes the role of a florist. */
const asFlorist = (name: RouteName, params?: object) => async () => {
  // For a member who is no organisation the first half is already true, so no change of identity
  // is requested. For an organisation the page opens only if the change succeeds; otherwise the
  // member stays where he is and the event is sent out instead.
  if (!isHyOrg || (await changeIdentity(HyIdentityType.HY_FLOWER_TEACHER))) PushToPage(name, params);
  else emit(EventName_ChangeHyIdentityListener);
};
const enrol = async () => {
  // An organisation gets true at once, without a request. For others the flag is the opposite of
  // the answer: a successful change gives false, a failed one true. The page opens in both cases,
  // unlike in `asFlorist`, where a failed change keeps it shut.
  const isBackIdentity = isHyOrg || !(await changeIdentity(HyIdentityType.HY_ORGANIZATION));
  PushToPage('ZurIvPublishEnrollmentPage', {isBackIdentity});
};

/**
 * The first call fixes the path, the second opens the store at the tap. The table therefore has to
 * write `microStore()` with its parentheses; the bare name would only return another function at
 * the tap and open nothing.
 */
const microStore =
  (goPath = '') =>
  () =>
    PushToNKStore({goPath});
/**
 * The path is put after `/h5/wap/`, so it is written without a leading slash and may carry a query
 * of its own, as the one for '渠道入驻' does. The address is put together at the tap, with the value
 * that `zq_web_url` has then.
 */
const join = (path: string) => () => PushToWebPage({url: `${zq_web_url}/h5/wap/${path}`});
const T = PublishEntryType;

/** Every service of the platform, under five headings. */
export const publishEntries: PublishEntry[] = [
  {
    type: T.RECEIVE_ORDER,
    title: '接订单',
    text: '补贴单、报价单等接单池海量订单等您来接',
    large: ['#0E56D9', '#E8F7FF', '#B6DEF5', 'AppHomeDialog_ReceiveOrder.png'],
    open: toReceiveOrder,
  },
  {
    type: T.PlACE_ORDER,
    title: '下订单',
    text: '花店最快1秒接单',
    needsLogin: true,
    limit: ['place_order', 'buyer'],
    open: to('PlaceOrderPage', {inputInfo: {orderType: 1}}),
  },
  {type: T.SEARCH_ORDER, title: '查订单', text: '助您快速查找订单', open: to('OrderSearchMainPage')},
  {type: T.FIND_STORE, title: '找花店', text: '优质花店由您挑选', open: to('FindShopPage')},
  {
    type: T.BUY_FLOWER,
    title: '买花材',
    text: '精选多种花材，畅享团购、秒杀等优惠活动',
    large: ['#5CBE23', '#F4FFEA', '#BDEB94', 'AppHomeDialog_BuyFlower.png'],
    open: to('HcTabBarPage'),
  },
  {
    type: T.SELL_FLOWER,
    title: '批发卖花材',
    text: '入驻成为批发商',
    needsLogin: true,
    limit: 'supplier_goods',
    // Hands `refuse` on, because only sellMaterial learns how the shop sells. A certified shop of
    // type 2 that asks for NATIONWIDE (1) is refused with words about its city shop; one of type 1
    // goes on to choose goods.
    open: refuse => sellMaterial(NATIONWIDE, refuse),
  },
  {
    type: T.SELL_SAMECITY_FLOWER,
    title: '卖同城花材',
    text: '批发给同城花店',
    needsLogin: true,
    limit: 'supplier_goods',
    // The reverse case: type 1 asking for SAME_CITY (2) is refused without words, which leaves the
    // text to the prompt. A certified shop whose type is neither 1 nor 2 meets no refusal in
    // either entry and reaches the goods page.
    open: refuse => sellMaterial(SAME_CITY, refuse),
  },
  {
    type: T.SELL_RESET_FLOWER,
    title: '卖闲置花材',
    text: '避免花材浪费丢弃',
    needsLogin: true,
    limit: 'release_idle',
    open: to('HcPublishSurplusPage'),
  },
  {
    type: T.LEARN_LESSON,
    title: '学花艺',
    text: '涵盖专题合集、VIP课程、花艺直播等内容',
    large: ['#EF8623', '#FBF4E8', '#F7E0B8', 'AppHomeDialog_ZurIv.png'],
    open: asFlorist('ZurIvPage'),
  },
  {type: T.TRAIN_REGISTRATION, title: '培训报名', text: '线下学习花艺技巧', open: asFlorist('ZurIvPage', {index: 2})},
  {
    type: T.UPLOAD_LESSON,
    title: '晒花艺',
    text: '上传课程赚收益',
    limit: 'hy_lession_manage',
    open: asFlorist('ZurIvLessonUpLoadPage'),
  },
  {
    type: T.TRAIN_ENROLLMENT,
    title: '培训招生',
    text: '开班培训花艺技巧',
    needsLogin: true,
    limit: 'hy_org_recruit',
    open: enrol,
  },
  {
    type: T.SAAS_STORE,
    title: TEXT_NK,
    text: '最快3分钟开店，多种商品、营销活动助您赚钱',
    large: ['#E62672', '#FAF0F5', '#FAC2D7', 'AppHomeDialog_Saas.png'],
    needsLogin: true,
    isReviewed: true,
    limit: 'my_shop',
    open: microStore(),
  },
  {
    type: T.SAAS_GOODS_MANAGE,
    title: '商品管理',
    text: '管理店铺海量商品',
    needsLogin: true,
    isReviewed: true,
    limit: 'my_shop',
    open: microStore(NKPagePath.GOODS_MANAGE),
  },
  {
    type: T.SAAS_DATA_ANALYSIS,
    title: '店铺数据',
    text: '查看最新成交数据',
    needsLogin: true,
    isReviewed: true,
    limit: 'my_shop',
    open: microStore(NKPagePath.SHOP_DATA),
  },
  {
    type: T.SAAS_CUSTOM_MANAGE,
    title: '客户管理',
    text: '维护店铺新老客户',
    needsLogin: true,
    isReviewed: true,
    limit: 'my_shop',
    open: microStore(NKPagePath.CUSTOMER_MANAGE),
  },
  {
    type: T.OTHER_SERVICE,
    title: '其他服务',
    text: '更多Zinquo指数、签约入驻等功能，等您来体验',
    large: ['#09B27B', '#EAFFF8', '#B7EBD8', 'AppHomeDialog_Other.png'],
    open: to('MorePage'),
  },
  {
    type: T.SHOP_JOIN,
    title: '花店加盟',
    text: '加入即可指定派单',
    open: join('zq_2024_10_flowerShopToJoin/index.html'),
  },
  {type: T.CHANNEL_JOIN, title: '渠道入驻', text: '享全渠道订单扶持', open: join('zq_join_bd2024/index.html?v=1')},
  {type: T.JOIN_DY, title: '加入抖音', text: '订单来源占比最高', open: join('zq_joindyxsd_2024/index.html')},
  {
    type: T.DYNAMIC_SEND,
    title: '花商圈',
    text: '分享心情与趣事',
    needsLogin: true,
    isReviewed: true,
    limit: 'hs_circle',
    open: to('NewPublishDynamicPage'),
  },
  {type: T.ADVICE_GIVE, title: '提反馈', text: '留下您宝贵的建议', needsLogin: true, open: to('AddFeedbackPage')},
  {type: T.MORE, title: '更多', text: '查看更多优质服务', open: to('MorePage')},
];
