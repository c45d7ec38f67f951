/*
 * Turns the fields of a shop record into a wrapping row of small coloured labels. Every mark has
 * its own condition, so a shop shows between none and six of them, in a fixed order. Numeric
 * fields pass through `Number` and flags through `isOn` before they are judged. A tap hands over
 * to `explainMark`, which gets the whole shop for the deposit and identity marks.
 */
import {ShieldCheck, UserCheck} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {imageUrl} from '../../host/images';
import type {ShopRecord} from '../../model/shop';
import {explainMark} from '../../services/shops';
import * as s from '../../style';
import {isOn} from '../../util';
import {Touch} from '../Touch';

/**
 * `colour` has to be a six-digit hex value: the background is made by appending `14` as the alpha
 * pair, so `#B7791F` becomes `#B7791F14`, about 8 % opaque. A colour name or a short hex value
 * would give no valid background.
 */
const Mark = ({
  label,
  colour,
  onPress,
  icon,
}: {
  label: string;
  colour: string;
  onPress: () => void;
  icon?: ReactNode;
}) => (
  <Touch onPress={onPress} hitSlop={8} style={[styles.mark, {backgroundColor: `${colour}14`}]}>
    {icon}
    <Text style={[s.fs_11, {color: colour}]}>{label}</Text>
  </Touch>
);

/** What speaks for a shop; each mark explains itself when it is tapped. */
export const ShopMarks = ({shop, style}: {shop: ShopRecord; style?: StyleProp<ViewStyle>}) => {
  // A missing or unreadable level becomes NaN and then 0, which lies outside 1 to 5 and so draws
  // no picture; '3' gives R3.
  const level = Number(shop.security_deposit_level) || 0;
  // Chooses between two looks of the deposit mark, not whether it is there: only an undefined
  // field leaves it out, so an unpaid deposit is shown too.
  const paid = isOn(shop.is_security_deposit);
  return (
    <View style={[s.flexRow, s.flexWrap, s.aCenter, styles.marks, style]}>
      {isOn(shop.is_store_good) && (
        <Mark label="甄选花店" colour="#B7791F" onPress={() => void explainMark.selected()} />
      )}
      {level >= 1 && level <= 5 && (
        <Touch label={`风控评级 R${level}`} onPress={explainMark.level} hitSlop={8}>
          <Image source={{uri: imageUrl(`icon_store_bzj_R${level}.png`)}} resizeMode="contain" style={styles.level} />
        </Touch>
      )}
      {Number(shop.vip_level) > 0 && <Mark label={`VIP${shop.vip_level}`} colour="#8E5B00" onPress={explainMark.vip} />}
      {shop.is_security_deposit !== undefined && (
        <Mark
          label={paid ? '诚信保障' : '未缴保证金'}
          colour={paid ? s.colorHcTheme : s.color9}
          icon={<ShieldCheck size={12} color={paid ? s.colorHcTheme : s.color9} />}
          onPress={() => explainMark.deposit(shop)}
        />
      )}
      {isOn(shop.name_auth) && (
        <Mark
          label="实名认证"
          colour={s.colorLink}
          icon={<UserCheck size={12} color={s.colorLink} />}
          onPress={() => explainMark.identity(shop)}
        />
      )}
      {Number(shop.on_time_rate) > 0 && (
        <Mark label={`准时率${shop.on_time_rate}%`} colour={s.hyStyleColor} onPress={explainMark.onTime} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  marks: {columnGap: 6, rowGap: 6},
  mark: {...s.flexRow, ...s.aCenter, gap: 2, height: 20, paddingHorizontal: 5, borderRadius: 4},
  level: {width: 66, height: 20},
});
