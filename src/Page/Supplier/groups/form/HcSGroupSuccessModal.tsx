/*
 * Shows that publishing worked, with the picture and title of the group-buy, and answers whether
 * to share it. The button answers true and the cross false; the page that opened it does the
 * sharing.
 */
import {X} from 'lucide-react-native';
import {Image, StyleSheet, Text} from 'react-native';
import {Button} from '../../../../Component/Button';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcsGroupPurchase} from '../records';

/**
 * Takes the first banner. A thumbnail starting with http or data: is used as it is, one starting
 * with file: gives way to `imgUrl`, and without either the default picture is shown.
 */
const pictureOf = ({banners}: HcsGroupPurchase): string => {
  const {thumbnail = '', imgUrl} = recordsIn(banners)[0] ?? {};
  // Others cannot load a picture that lies on this phone, so another one is shared.
  return (/^(http|data:)/.test(thumbnail) ? thumbnail : imgUrl) || zq_image_default_url;
};

/** A group-buy is published: true when it is to be shared. */
export const HcSGroupSuccessModal = ({group, answer}: {group: HcsGroupPurchase} & Answers<boolean>) => (
  <ModalCard style={styles.card}>
    <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
      开团成功!
    </Text>
    <Text style={[s.fs_14, s.c_6]}>赶快邀请团员下单购买吧</Text>
    <Image source={{uri: pictureOf(group)}} style={styles.picture} />
    <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, s.ta_c, {lineHeight: 21}]}>
      {group.title}
    </Text>
    <Button text="立即分享，邀请好友参团" onPress={() => answer(true)} style={styles.button} />
    <Touch label="关闭" onPress={() => answer(false)} style={[s.center, styles.close]}>
      <X size={20} color={s.color9} />
    </Touch>
  </ModalCard>
);

/**
 * Side of the square picture, derived from the screen width: a width of 390 gives 276.
 */
const SIDE = s.SCREEN_WIDTH - 114;
const styles = StyleSheet.create({
  card: {...s.aCenter, paddingVertical: 20, paddingHorizontal: 16, gap: 10},
  picture: {width: SIDE, height: SIDE, borderRadius: 10},
  button: {alignSelf: 'stretch', marginTop: 4},
  close: {position: 'absolute', right: 4, top: 4, width: 40, height: 40},
});
