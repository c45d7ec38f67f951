import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {FieldView, FormCard} from '../../../Component/forms';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {DeliveryAddress} from '../records';
import {receiverLine} from './addresses';

interface Props {
  /** When the flowers are due. */
  due?: string;
  sender: DeliveryAddress;
  receiver: DeliveryAddress;
  onSender: () => void;
  onReceiver: () => void;
}

/** Where the rider fetches the flowers, and where he brings them. */
export const AddressCard = ({due, sender, receiver, onSender, onReceiver}: Props) => (
  <FormCard>
    {!!due && (
      <Text style={[s.fs_16, s.c_3, s.pv_16]}>
        <Text style={s.fw_b}>
          <DeliveryWhen date={due} followed />
        </Text>{' '}
        送达
      </Text>
    )}
    <Side
      field="sender"
      sign="取"
      title="发货地址"
      isWhole={!!sender.address_detail && !!sender.lat && !!sender.lng}
      text={sender.address_detail}
      who={[sender.send_name, sender.mobile]}
      onPress={onSender}
    />
    <Side
      field="receiver"
      sign="收"
      title="收货地址"
      isWhole={!!receiver.lat && !!receiver.lng}
      text={receiverLine(receiver)}
      who={[receiver.name, receiver.mobile]}
      onPress={onReceiver}
    />
  </FormCard>
);

/** Marks the address to fetch from, or that to bring to. */
export const PlaceSign = ({sign}: {sign: '取' | '收'}) => (
  <Text
    maxFontSizeMultiplier={1}
    style={[s.fs_12, s.fw_m, s.c_w, styles.sign, {backgroundColor: sign === '取' ? '#4A90E2' : s.colorTheme}]}
  >
    {sign}
  </Text>
);

interface SideProps {
  field: string;
  sign: '取' | '收';
  title: string;
  isWhole: boolean;
  text?: string;
  who: (string | undefined)[];
  onPress: () => void;
}
const Side = ({field, sign, title, isWhole, text, who, onPress}: SideProps) => (
  <FieldView field={field}>
    <Touch onPress={onPress} style={styles.side}>
      <PlaceSign sign={sign} />
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_12, s.c_9]}>
          {title}
          {!isWhole && <Text style={s.c_t}> (点击补全/确认地址)</Text>}
        </Text>
        <Text style={[s.fs_15, isWhole ? [s.c_3, s.fw_m] : s.c_9, {lineHeight: 21}]}>
          {isWhole ? text : `请选择${title}`}
        </Text>
        <Text style={[s.fs_13, s.c_6]}>{who.filter(Boolean).join('  ')}</Text>
      </View>
      <ChevronRight size={16} color={s.color9} />
    </Touch>
  </FieldView>
);

const styles = StyleSheet.create({
  side: {...s.flexRow, ...s.aCenter, gap: 12, paddingVertical: 12},
  sign: {...s.ta_c, width: 24, lineHeight: 24, borderRadius: 12, overflow: 'hidden'},
});
