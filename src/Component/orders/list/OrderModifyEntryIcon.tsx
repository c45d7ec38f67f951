/*
 * Draws an icon with a badge that opens the list of order changes for one side. The count and the
 * login state come from the store, so the icon follows them by itself.
 */
import {FilePenLine} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {BadgeView} from '../../BadgeView';
import {Touch} from '../../Touch';

/** Leads to the wishes to change orders, with the number of those on this side. */
export const OrderModifyEntryIcon = ({isReceive = false}: {isReceive?: boolean}) => {
  // Both store hooks must stay above the early return, since React needs the same hooks in the
  // same order at each render.
  const loginState = useStore(({user}) => user.loginState);
  // The two sides count differently: received orders by `wait_edit_num`, released ones by
  // `all_count`.
  const count = useStore(({zqData}) =>
    isReceive ? zqData.receiveEditOrderNum.wait_edit_num : zqData.releaseEditOrderNum.all_count,
  );
  if (!loginState) return null;
  // `AppIsLogin` is read at the tap, not at render. If it is false, `getLoginfo` is called instead
  // of opening the page.
  const open = () => (AppIsLogin ? PushToPage('OrderModifyListPage', {isReceive}) : NativeApi.getLoginfo());
  return (
    <Touch onPress={open} style={[s.center, {minWidth: isReceive ? 46 : 60, height: 44}]}>
      <View>
        <FilePenLine size={20} color={s.color3} />
        {BadgeView(count as number, styles.badge)}
      </View>
      <Text maxFontSizeMultiplier={1} style={[s.fs_10, s.c_6]}>
        修改订单
      </Text>
    </Touch>
  );
};

const styles = StyleSheet.create({badge: {position: 'absolute', top: -3, left: 13}});
