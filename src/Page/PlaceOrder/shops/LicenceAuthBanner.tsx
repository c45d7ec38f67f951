/*
 * Urges the member to have the business licence verified and leads to the page for it. The strip
 * draws from the user centre data and the user type in the store; the verification page gets a
 * callback that fetches this data anew, so the strip is decided afresh afterwards.
 */
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Button} from '../../../Component/Button';
import {AppIsLogin, hasShop} from '../../../globals';
import {toast} from '../../../host/toast';
import {AuthType, demandBefore, hasDone, licenceParams} from '../../../model/qualification';
import {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {type RootState, store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import type {Row} from '../../../util';

const {Store, IDCard, License} = AuthType;
const fromStore = ({zqData: {userCenterData, userType}}: RootState) => ({userCenterData, userType});

/** Above the list of shops: only those with a verified licence stand in it. */
export const LicenceAuthBanner = connect(fromStore)(({userCenterData, userType}: ReturnType<typeof fromStore>) => {
  const centre: Row = userCenterData ?? {};
  // Only a logged-in member with a shop is checked; for others there is no shop to verify, and
  // they count as done.
  const isDone = AppIsLogin && hasShop() ? hasDone(centre, License) : true;
  // An undefined result is not the same as false: it hides the strip, while false shows it.
  if (isDone === undefined || (isDone && userType === UserType.RECEIVE)) return null;

  const verify = () => {
    // Shop and identity card come before the licence: an open demand for either is toasted and the
    // page stays closed.
    const demand = demandBefore(centre, [Store, IDCard]);
    if (demand) return toast(demand);
    const callback = () => void store.dispatch(getUserCenterData());
    PushToPage('V1AuthenticationPage', {...licenceParams(centre), callback});
  };
  return (
    <View style={styles.strip}>
      <View style={[s.flex1, {gap: 2}]}>
        <Text style={[s.fs_12, s.fw_m, {color: '#B4541A'}]}>完成营业执照认证，让更多鲜花经销商找到您</Text>
        <Text style={[s.fs_10, {color: '#A0602F'}]}>如未通过营业执照认证，您的店铺将不会展示在花店列表哦！</Text>
      </View>
      <Button small text="去认证" onPress={verify} />
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    ...s.flexRow,
    ...s.aCenter,
    minHeight: 44,
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: '#FFF4EA',
  },
});
