/*
 * Draws what a list of orders shows when it is empty and what stands below its last order. Both
 * lead to the older orders through `openHistory`, which may first have to send the member to open
 * a shop. The empty view also offers the next step for its side, taking orders or placing one. For
 * the deliveries of a subscription it leaves out the hint and the buttons.
 */
import {Text, View} from 'react-native';
import {hasShop} from '../../../globals';
import {imageUrl} from '../../../host/images';
import type {OrderSide} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {askMember} from '../../../services/appDialog';
import * as s from '../../../style';
import {toReceiveOrder} from '../../../webProjects';
import {Button} from '../../Button';
import {LoadStateView} from '../../LoadStateView';
import {Touch} from '../../Touch';

/** Orders older than three months. Who has no shop has taken none. */
async function openHistory(side: OrderSide): Promise<void> {
  // Serves twice: it decides whether a shop is needed, and it tells the history page which side to
  // list.
  const isReceive = side === 'received';
  // Released orders need no shop, so `hasShop` is asked for received ones only. Without a shop the
  // member is asked first: agreeing opens the shop page, and declining leaves everything as it is.
  if (!isReceive || hasShop()) PushToPage('HistoryOrderListPage', {isReceive});
  else if (await askMember({title: '', text: '您还不是花店，请先开通花店', ok: '前往开通', cancel: '暂不'}))
    PushToPage('OpenShopPage');
}

interface Props {
  /**
   * Picks the second button and is handed on to `openHistory`.
   */
  side: OrderSide;
  /** Reads the orders again once the phone is back online. */
  refresh: () => void;
  /** The deliveries of one subscription are listed. */
  isMonthlyFlowerList?: boolean;
}

/** A group without orders. */
export const OrderListEmptyView = ({side, refresh, isMonthlyFlowerList}: Props) => (
  <LoadStateView
    imgSource={{uri: imageUrl('orderList_empty.png')}}
    promptText={isMonthlyFlowerList ? '暂无关联订单' : '近3个月无当前状态订单'}
    hideBtn
    isShowNONetWork="1"
    refresh={refresh}
  >
    {!isMonthlyFlowerList && (
      <>
        <Text style={[s.fs_12, s.c_9, s.mt_4]}>您可以查看更多历史订单</Text>
        <View style={[s.flexRow, s.gap_12, s.mt_24]}>
          <Button text="历史订单" look="line" onPress={() => void openHistory(side)} style={{width: 130}} />
          {side === 'received' ? (
            <Button text="去接单" onPress={toReceiveOrder} style={{width: 130}} />
          ) : (
            <Button text="去下单" onPress={() => PushToPage('PlaceOrderPage')} style={{width: 130}} />
          )}
        </View>
      </>
    )}
  </LoadStateView>
);

/** Below the last order of a group. */
export const OrderListEnd = ({side}: {side: OrderSide}) => (
  <View style={[s.flexRow, s.center, s.gap_8, {height: 56}]}>
    <Text style={[s.fs_12, s.c_9]}>近3个月订单已加载完毕</Text>
    <Touch onPress={() => void openHistory(side)} hitSlop={12}>
      <Text style={[s.fs_12, {color: s.colorLink}]}>查看历史订单</Text>
    </Touch>
  </View>
);
