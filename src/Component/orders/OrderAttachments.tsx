import {Text, View} from 'react-native';
import {NativeApi} from '../../host/NativeApi';
import type {Order} from '../../model/order';
import * as s from '../../style';
import {splice} from '../../util';
import {showPictures} from '../ImagePagerModal';
import {Touch} from '../Touch';

/** Pictures open in the app's viewer, other files in the phone's. */
export function openAttachment(url: string): void {
  if (['.png', '.jpg', '.jpeg', '.gif', '.GIF'].some(ending => url.includes(ending))) showPictures([{url}]);
  else NativeApi.seeExtra(url);
}

/** The body of an order that was placed as pictures or files. */
export const OrderAttachments = ({order}: {order: Order}) => (
  <View style={s.gap_4}>
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>图片/附件模式</Text>
    <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_12]}>
      <Text style={[s.fs_13, s.c_6]}>订单信息：</Text>
      {splice(order.attachment).map((url, at) => (
        <Touch key={at} onPress={() => openAttachment(url)} hitSlop={10}>
          <Text style={[s.fs_13, {color: s.colorLink}]}>查看附件</Text>
        </Touch>
      ))}
    </View>
  </View>
);
