/*
 * Warns a logged-in shop of type RECEIVE that its priority is about to end or has ended, with a
 * button to renew it. Login state, user type and the two day counts come from the store, so the
 * banner appears, changes and goes as the store does. Other user types, sub-accounts and shops
 * with neither count above zero get nothing.
 */
import {Clock} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import {store, useStore} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';

/** The shop's priority in the pool ends soon, or has ended. */
export const FastPushExpiryBanner = () => {
  const loginState = useStore(({user}) => user.loginState);
  const {userType, isSubAccount, userCenterData} = useStore(({zqData}) => zqData);
  // A missing or non-numeric count becomes 0, as `Number(undefined)` is NaN, so the comparisons
  // below work on real numbers.
  const left = Number(userCenterData.jst_expiring_day) || 0;
  const over = Number(userCenterData.jst_expired_day) || 0;
  if (!loginState || userType !== 'RECEIVE' || isSubAccount || (left <= 0 && over <= 0)) return null;
  // Remaining days win over expired ones: left 3 and over 0 reads as 3 days left, left 0 and over
  // 5 as expired for 5 days.
  const [before, days, after] =
    left > 0 ? ['您的优先抢单仅剩', left, '天！'] : ['您的优先抢单已过期', over, '天，将影响店铺单量！'];
  // The purchase page gets a callback that reloads the user centre data, from which both counts
  // are read.
  const renew = () => PushToPage('BuyFastPushPage', {callback: () => void store.dispatch(getUserCenterData())});
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4, s.radius, styles.bar]}>
      <Clock size={18} color="#F5CE8C" />
      <Text style={[s.fs_12, s.c_w]}>{before}</Text>
      <Text style={styles.days}>{days}</Text>
      <Text style={[s.flex1, s.fs_12, s.c_w]}>{after}</Text>
      <Touch hitSlop={8} onPress={renew}>
        <Text style={styles.renew}>去续费</Text>
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {minHeight: 42, marginTop: 10, paddingHorizontal: 12, backgroundColor: '#3A3330'},
  days: {...s.fs_12, ...s.fw_b, ...s.c_w, backgroundColor: '#EF2228', borderRadius: 3, paddingHorizontal: 4},
  renew: {
    ...s.fs_12,
    color: '#5A3A10',
    backgroundColor: '#F5CE8C',
    borderRadius: 12,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
