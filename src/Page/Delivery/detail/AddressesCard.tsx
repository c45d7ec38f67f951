/*
 * Draws the two ends of a delivery one above the other, the pick-up place first and the receiver
 * below, with a button at the side that starts navigation. The card holds no state: all it shows
 * comes from `order`, and what navigation means is left to the caller's `onNavi`.
 */
import {Navigation, Phone} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import {showDistance} from '../../../util';
import {type DeliveryOrderDetail, receiverAddress, senderAddress} from '../records';
import {PlaceSign} from '../send/AddressCard';

/** From where to where the flowers go, and the way. */
export const AddressesCard = ({order, onNavi}: {order: DeliveryOrderDetail; onNavi: () => void}) => (
  <View style={[s.card, s.flexRow, s.gap_12]}>
    <View style={[s.flex1, s.gap_12]}>
      <View style={[s.flexRow, s.gap_8]}>
        <View style={styles.sign}>
          <PlaceSign sign="取" />
        </View>
        <Who address={senderAddress(order)} name={order.send_name} phone={order.send_phone} />
      </View>
      <View style={[s.flexRow, s.gap_8]}>
        <View style={styles.sign}>
          <PlaceSign sign="收" />
          <Text style={[s.fs_11, s.c_6]}>{showDistance(order.distance)}</Text>
        </View>
        <Who address={receiverAddress(order)} name={order.re_name} phone={order.re_phone} calls />
      </View>
    </View>
    <Touch onPress={onNavi} style={styles.navi}>
      <Navigation size={20} color={s.colorTheme} />
      <Text style={[s.fs_12, s.c_t]}>导航</Text>
    </Touch>
  </View>
);

/**
 * One end of the way: the address, then name and phone. Both default to '', so an order that lacks
 * them still draws its address.
 */
const Who = ({
  address,
  name = '',
  phone = '',
  calls,
}: {
  address: string;
  name?: string;
  phone?: string;
  /**
   * Set for the receiver only, and even then the call button needs a phone. The `!!` matters: a
   * bare '' would be handed to the View as text, which React Native does not allow outside a Text.
   */
  calls?: boolean;
}) => (
  <View style={[s.flex1, s.gap_4]}>
    <Text style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 20}]}>{address}</Text>
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      <Text style={[s.fs_13, s.c_6]}>
        {name}
        {'    '}
        {phone}
      </Text>
      {calls && !!phone && (
        <Touch label="联系收货人" onPress={() => void callMobile(phone)} hitSlop={12}>
          <Phone size={16} color={s.colorTheme} />
        </Touch>
      )}
    </View>
  </View>
);

/**
 * The fixed width of `sign` makes both addresses begin at the same left edge, though only the
 * lower sign has a distance under it.
 */
const styles = StyleSheet.create({
  sign: {...s.aCenter, width: 38, gap: 4},
  navi: {...s.center, gap: 4, width: 48, borderRadius: 8, backgroundColor: '#FFF1F1'},
});
