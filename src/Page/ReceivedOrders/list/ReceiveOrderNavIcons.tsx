/*
 * Draws the entries for other work beside the order list, with badges whose numbers come from the
 * store. While the member is logged in, it has the invoice count read on mounting and again when
 * the network returns; the result arrives through useStore. Logged out, it reads and draws
 * nothing.
 */
import {type LucideIcon, ReceiptText, ShoppingBag, Store} from 'lucide-react-native';
import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {OrderModifyEntryIcon} from '../../../Component/orders/list';
import {Touch} from '../../../Component/Touch';
import {whenBackOnline} from '../../../host/network';
import {TEXT_NK} from '../../../model/names';
import {needLogin, PushToPage} from '../../../navigation';
import {store, useStore} from '../../../store';
import {getReceiveInvoiceCount} from '../../../store/zqData';
import * as s from '../../../style';
import {NKPagePath, PushToNKStore} from '../../../webProjects';

const openMicroStore = () => {
  if (needLogin()) void PushToNKStore({goPath: NKPagePath.ORDER_MANAGE});
};

/** What else waits for the shop: changes to agree to, invoices, and the orders of its other shops. */
export const ReceiveOrderNavIcons = () => {
  const isLoggedIn = useStore(({user}) => user.loginState);
  const invoices = useStore(({zqData}) => zqData.receiveInvoiceCount.total_count);
  const own = useStore(({zqData}) => zqData.NkStoreInfo.afoot_count);
  // Tied to the login: logging in starts the reading, and logging out or unmounting runs the
  // function returned by whenBackOnline as cleanup.
  useEffect(() => {
    if (!isLoggedIn) return;
    const read = () => void store.dispatch(getReceiveInvoiceCount());
    read();
    return whenBackOnline(read);
  }, [isLoggedIn]);
  // Has to stand below the hooks. React expects the same hooks in each render, so leaving earlier
  // would break as soon as the login changes.
  if (!isLoggedIn) return null;
  return (
    <View style={styles.row}>
      <OrderModifyEntryIcon isReceive />
      <Entry Icon={ReceiptText} text="待开发票" count={invoices} onPress={() => PushToPage('OrderInvoiceManagePage')} />
      <Entry Icon={ShoppingBag} text="外卖订单" onPress={() => PushToPage('AgentOrderListPage')} />
      <Entry Icon={Store} text={`${TEXT_NK}订单`} count={own} onPress={openMicroStore} />
    </View>
  );
};

interface EntryProps {
  Icon: LucideIcon;
  text: string;
  /**
   * Passed on to BadgeView as it comes from the store; 外卖订单 gives none.
   */
  count?: unknown;
  onPress: () => void;
}
const Entry = ({Icon, text, count, onPress}: EntryProps) => (
  <Touch onPress={onPress} style={[s.center, {minWidth: 42, height: 44}]}>
    <View>
      <Icon size={20} color={s.color3} />
      {BadgeView(count as number, styles.badge)}
    </View>
    <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_10, s.c_6]}>
      {text}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: {...s.flexRow, columnGap: s.SCREEN_WIDTH < 360 ? 0 : 4, marginHorizontal: 4},
  badge: {position: 'absolute', top: -3, left: 13},
});
