/*
 * Shows the card of the member's trades: orders received and placed, idle goods, and flower
 * material bought, sold or sold for others. The rights decide which tiles show, and
 * `hasOrderCards` takes out those that the page already covers with cards of their own. The helper
 * `tile` settles the visibility and `member` puts a login check before the page is opened.
 */
import {type Tile, TileGrid, TitledCard} from '../../../Component/TileGrid';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import type {LimitCode} from '../../../model/limits';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';

interface Props {
  type: UserType;
  /** Orders, and the flower material that was bought, have cards of their own on the page. */
  hasOrderCards: boolean;
}

/** Orders, idle goods and flower material, as far as the account may. */
export const UserCenterTradeCard = ({type, hasOrderCards}: Props) => {
  const codes: LimitCode[] = ['release_idle', 'flowers_sell', 'sales_flowers'];
  const ofOrders: LimitCode[] = ['seller', 'buyer', 'buy_flowers'];
  // Rights to orders count only if their tiles can appear here. With order cards on the page, an
  // account holding just 'seller' gets no card at all.
  if (!haveLimit(hasOrderCards ? codes : [...codes, ...ofOrders])) return null;
  // Both conditions must hold: with `hasOrderCards` true, 'seller' gives false even when the right
  // is held, while 'release_idle' depends on the right alone.
  const tile = (label: string, picture: string, right: LimitCode, open: () => void): Tile => ({
    label,
    picture: `zq_userCenter/${picture}.png`,
    shows: haveLimit(right) && !(hasOrderCards && ofOrders.includes(right)),
    onPress: open,
  });
  // Wraps an action so that the login is checked on the tap. The tile for helping to sell is
  // passed without it and opens directly.
  const member = (open: () => void) => () => (AppIsLogin ? open() : NativeApi.getLoginfo());
  // Built ahead of the list because it has one condition more than the others: suppliers do not
  // see it.
  const bought = tile(
    '购买的花材',
    'user_trade_hcbuy',
    'buy_flowers',
    member(() => PushToPage('HcOrderManagePage', {index: 0})),
  );
  return (
    <TitledCard title="我的交易">
      <TileGrid
        tiles={[
          tile(
            '我的接单',
            'user_trade_receive',
            'seller',
            member(() => PushToPage('OrderListMainPage')),
          ),
          tile(
            '我的下单',
            'user_trade_release',
            'buyer',
            member(() => PushToPage('ReleaseOrderMainPage')),
          ),
          tile(
            '发布的闲置',
            'user_trade_releasexz',
            'release_idle',
            member(() => PushToPage('HcPublishFlowerPage')),
          ),
          tile(
            '售出的花材',
            'user_trade_xzsale',
            'sales_flowers',
            member(() => PushToPage('HcSellOrderManagePage', {index: 0})),
          ),
          {...bought, shows: bought.shows && type !== 'SUPPLIER'},
          tile('花材帮卖', 'user_trade_hchelp', 'flowers_sell', () => PushToPage('HcHelpSalePage', {type: 1})),
        ]}
      />
    </TitledCard>
  );
};
