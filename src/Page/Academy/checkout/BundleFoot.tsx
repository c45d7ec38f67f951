import {Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {HyPayParams} from './goods';

interface Props {
  /** Of the price. */
  name: string;
  price?: string;
  goods: HyPayParams;
}
/** Sells lessons that belong together, at the foot of the page that shows them. */
export const BundleFoot = ({name, price, goods}: Props) => (
  <View style={[s.foot, s.between]}>
    <Text style={[s.fs_14, s.c_3]}>
      {name} <Text style={[s.fs_18, s.fw_b, s.c_t]}>￥{price ?? '--'}</Text>
    </Text>
    <Button text="立即购买" onPress={() => needLogin() && PushToPage('ZurIvPayPage', goods)} style={{minWidth: 150}} />
  </View>
);
