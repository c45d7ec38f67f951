import {MessageCircle, Phone} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {ShopMarks} from '../../../Component/shops/ShopMarks';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import type {ShopRecord} from '../../../model/shop';
import * as s from '../../../style';
import type {QuotingStore} from '../pay/payOrder';

/** How a shop comes into the list: it asks for a raise, or the platform recommends it. */
export const SelectStoreRowKind = {quotation: '1', none: '2'} as const;
export type SelectStoreRowKind = (typeof SelectStoreRowKind)[keyof typeof SelectStoreRowKind];

export interface StoreOfOrder extends ShopRecord, Partial<Omit<QuotingStore, 'store_name'>> {
  /** Orders that the shop gave back. */
  member_cancel_count?: string | number;
  distance_new?: string;
}
interface Props {
  store: StoreOfOrder;
  kind: SelectStoreRowKind;
  onChoose: () => void;
  onChat: () => void;
  onPhone: () => void;
  onCancelled: () => void;
}

/** A shop that could take the order. */
export const StoreRow = ({store, kind, onChoose, onChat, onPhone, onCancelled}: Props) => {
  const isQuoting = kind === SelectStoreRowKind.quotation;
  const distance = String(store.distance || '');
  return (
    <View style={[s.flexRow, s.gap_12, s.border_b, {paddingVertical: 12}]}>
      <PlaceholderImage url={store.store_label || zq_image_default_avatar_url} style={styles.picture} />
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
            {store.store_name}
          </Text>
          {isQuoting && <Text style={[s.fs_17, s.fw_m, s.c_t]}>￥{store.price}</Text>}
        </View>
        <View style={[s.flexRow, s.flexWrap, {columnGap: 12, rowGap: 4}]}>
          {Number.parseFloat(distance) > 0 && (
            <Text style={[s.fs_12, s.c_6]}>{distance.endsWith('km') ? distance : `${distance}km`}</Text>
          )}
          {store.credit_points !== undefined && <Text style={[s.fs_12, s.c_6]}>信誉分 {store.credit_points}</Text>}
          {store.member_cancel_count !== undefined && (
            <Touch onPress={onCancelled} hitSlop={10}>
              <Text style={[s.fs_12, {color: s.colorLink}]}>撤单量 {store.member_cancel_count}</Text>
            </Touch>
          )}
        </View>
        <ShopMarks shop={store} />
        <View style={[s.flexRow, s.aCenter, s.jEnd, s.gap_8]}>
          <Touch label="电话联系" onPress={onPhone} style={styles.round}>
            <Phone size={16} color={s.color6} />
          </Touch>
          {isQuoting && (
            <Touch label="发送订单" onPress={onChat} style={styles.round}>
              <MessageCircle size={16} color={s.color6} />
            </Touch>
          )}
          {isQuoting ? (
            <Button small text="选择TA" onPress={onChoose} />
          ) : (
            <Button small look="line" text="发送订单" onPress={onChat} />
          )}
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  picture: {width: 48, height: 48, borderRadius: 8},
  round: {...s.center, width: 34, height: 34, borderRadius: 17, backgroundColor: s.colorBg},
});
