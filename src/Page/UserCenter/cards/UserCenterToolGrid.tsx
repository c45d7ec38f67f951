/*
 * Shows the grid of everyday tools, each tied to a right of the account and some also to the
 * receiving role. The list is built anew in each render from the role, the rights and the invoice
 * count in the store, and the local helper `tool` gives each entry its visibility and its login
 * check. If no entry may show, the whole card is left out.
 */
import {useDialogs} from '../../../Component/Acting';
import {type Tile, TileGrid, TitledCard} from '../../../Component/TileGrid';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {blockingLimit, type LimitCode} from '../../../model/limits';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import {PushToNewZinquo, pagesShop_realPhotoAlbum_index} from '../../../webProjects';
import {_getRechargeModal} from '../gates';

/** What a shop works with every day. */
export const UserCenterToolGrid = ({type}: {type: UserType}) => {
  // Needed only by the label scan, whose gate asks the member to choose between camera and album.
  const dialogs = useDialogs();
  // Subscribes to this one part of the store, so the badge on the invoice tool changes when a new
  // count arrives.
  const invoices = useStore(({zqData}) => zqData.receiveInvoiceCount);
  const isShop = type === 'RECEIVE';
  // `own` may replace any field of the tile, yet `shows` is set after the spread. An entry can
  // therefore only narrow its visibility and never get round a missing right: with the right held
  // and `own.shows` false the result is false, and without `own.shows` the right alone decides.
  const tool = (
    label: string,
    picture: string,
    right: LimitCode | LimitCode[],
    open: () => void,
    own: Partial<Tile> = {},
  ): Tile => ({
    label,
    picture: `zq_userCenter/person_tool_${picture}.png`,
    // Read on the tap, so a login made after the grid was drawn counts at once.
    onPress: () => (AppIsLogin ? open() : NativeApi.getLoginfo()),
    ...own,
    shows: haveLimit(right) && (own.shows ?? true),
  });
  // Limits a tool to the receiving side; in any other role it is hidden even if the right is held.
  const forShop = {shows: isShop};
  /** Members who may manage the staff find these tools there, so they are left out here. */
  const alone = {shows: !haveLimit('sub_account')};
  // The order here is the order handed to the grid. Entries that are not allowed stay in the list
  // with `shows` false.
  const tiles = [
    tool('通知区域', 'areapush', 'store_order_notify_area', () => PushToPage('OrderPushAreaManagerPage'), forShop),
    tool(
      '实拍图相册',
      'photo',
      'seller',
      () => void PushToNewZinquo({goPath: pagesShop_realPhotoAlbum_index}),
      forShop,
    ),
    tool('邀请下单', 'invite', 'buyer', () => PushToPage('InvitePlaceOrderPage')),
    tool('识别面单', 'scan', 'buyer', () => void _getRechargeModal(dialogs)),
    tool('数据统计', 'data', ['store_analysis', 'channel_analysis'], () =>
      PushToPage('DataStatisticTabPage', isShop ? undefined : {type: 'RELEASE'}),
    ),
    tool('不合作店铺', 'black', blockingLimit, () => PushToPage('NotCooperativeStorePage')),
    tool('配送员', 'courier', 'store_ps_user', () => PushToPage('DeliveryStaffManagePage'), forShop),
    tool('信用分', 'integral', 'store_credit_point', () => PushToPage('CreditPointsPage'), forShop),
    tool('新手指南', 'novice', ['seller', 'buyer'], () => PushToPage('NoviceGuideHomePage')),
    tool('配送授权', 'bind_delivery', 'store_ps_auth', () => PushToPage('AuthorizationPlatformPage'), forShop),
    tool('违规查询', 'violation', 'store_violation', () => PushToPage('ViolistPage'), forShop),
    tool('子账号设置', 'sub_account', 'sub_account', () => PushToPage('SubAccountSetPage')),
    tool('账号概况', 'data', 'account_statistics', () => PushToPage('SubAccountOverviewPage'), alone),
    tool('区域管理', 'areapush', 'team', () => PushToPage('RegionListPage'), alone),
    tool('发票管理', 'invoice', ['seller_invoice', 'store_wait_invoice'], () => PushToPage('OrderInvoiceManagePage'), {
      ...forShop,
      badge: invoices.total_count as number,
    }),
    tool('验券核销', 'verification', 'store_consume_code', () => PushToPage('WriteCodeMainPage'), forShop),
    tool('历史订单', 'history', ['seller', 'buyer'], () => PushToPage('HistoryOrderListPage', {isReceive: isShop})),
  ];
  // The list always has its full length, so its size says nothing; the flags have to be looked at
  // to avoid a card with only a title.
  if (!tiles.some(({shows}) => shows)) return null;
  return (
    <TitledCard title="常用工具">
      <TileGrid tiles={tiles} />
    </TitledCard>
  );
};
