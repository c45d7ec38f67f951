/*
 * Shows the written-off coupons of one platform under a title bar; the fixed `KSTG` type decides
 * which records the list asks for.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import * as s from '../../../style';
import {GroupBuyPageType, WriteOffRecordList} from './WriteOffRecordList';

/** The records of written-off coupons. */
export default function WriteCodeMainPage() {
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <NavBar title="快手团购订单" />
      <WriteOffRecordList type={GroupBuyPageType.KSTG} />
    </View>
  );
}
