/*
 * Shows the receiver as one touchable card, which keeps nothing itself and leaves the choosing to
 * onPress. A name, a phone or an area is enough to replace the prompt with the filled view. There
 * each missing part is asked for by itself: with only a phone, the name reads as still to be
 * filled in, followed by that phone.
 */
import {ChevronRight, MapPin} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {FieldView} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import {addressText, type ConsigneeAddress} from '../../../model/address';
import * as s from '../../../style';

interface Props {
  address: Partial<ConsigneeAddress>;
  onPress: () => void;
}

/** Who gets the flowers, and where. */
export const ReceiverCard = ({address, onPress}: Props) => (
  <FieldView field="receiver" style={s.card}>
    <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 48}]}>
      <MapPin size={20} color={s.colorTheme} />
      {address.name || address.phone || address.area ? (
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>
            {address.name || '收货人姓名待填写'} <Text style={[s.fs_14, s.c_6, s.fw_n]}>{address.phone}</Text>
          </Text>
          <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>{addressText(address) || '收货地址待填写'}</Text>
        </View>
      ) : (
        <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
          <Text style={s.c_t}>* </Text>请选择收货人地址
        </Text>
      )}
      <ChevronRight size={16} color={s.color9} />
    </Touch>
  </FieldView>
);
