/*
 * Draws one offer as a tile with two separate touches: the body opens it, and the mark in the
 * corner selects it. An undefined name marks an offer from past orders, which shows its material
 * and how often it was ordered; otherwise the name and a reference price appear. Whether it is
 * selected comes from outside.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import type {Offer} from './entries';

interface Props {
  offer: Offer;
  on: boolean;
  onPress: () => void;
  onToggle: () => void;
}
/**
 * Two tiles share a row: 12 before the first, 10 between them (12 less 2) and 12 after the second
 * make 34. A 390-point screen gives tiles of 178.
 */
const SIDE = (s.SCREEN_WIDTH - 34) / 2;

/** Goods to take over into the order. */
export const OfferCard = ({offer: {thumb, material, name, count, price}, on, onPress, onToggle}: Props) => (
  <View style={styles.card}>
    <Touch onPress={onPress}>
      <PlaceholderImage url={thumb || zq_image_default_url} style={{width: SIDE, height: SIDE}} />
      <View style={[s.p_8, s.gap_4]}>
        <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
          {name ?? material}
        </Text>
        <Text numberOfLines={2} style={[s.fs_12, s.c_6]}>
          {name === undefined ? (
            `下单次数：${count ?? 0}`
          ) : (
            <>
              参考下单金额<Text style={[s.fs_13, s.fw_m, s.c_t]}>￥{price || 0}</Text>
            </>
          )}
        </Text>
      </View>
    </Touch>
    <Touch
      role="checkbox"
      selected={on}
      quick
      label={`${on ? '已选' : '选择'}${name || material}`}
      onPress={onToggle}
      style={styles.mark}
    >
      <View style={[s.flexRow, s.aCenter, s.gap_4, styles.pill]}>
        <RadioMark on={on} size={16} />
        <Text style={[s.fs_12, on ? s.c_t : s.c_3]}>{on ? '已选' : '选择'}</Text>
      </View>
    </Touch>
  </View>
);

/**
 * The mark lies over the picture, and its padding of 8 makes the 26-point pill a touch area 42
 * high. The pill is about 90% opaque, so its text stays readable on the picture.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, width: SIDE, marginLeft: 12, marginTop: 10, marginRight: -2, overflow: 'hidden'},
  mark: {position: 'absolute', top: 0, right: 0, padding: 8},
  pill: {height: 26, borderRadius: 13, paddingHorizontal: 8, backgroundColor: '#FFFFFFE6'},
});
