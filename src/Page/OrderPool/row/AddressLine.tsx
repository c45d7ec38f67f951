import {MapPin, Navigation} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import * as s from '../../../style';

/** The area of an order: only the district within the shop's own city, or where the whole list shows one city. */
export function shortArea(area = '', isOneCity = false): string {
  const parts = area.split(' ');
  return isOneCity || parts.includes(AppLoginInfo?.member_city ?? '') ? parts.at(-1)! : area;
}

interface Props {
  area?: string;
  address?: string;
  multiple: number;
  /** The distance. */
  children?: ReactNode;
  /** Opens the ways to get there. */
  toNavi?: () => void;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Where the flowers go, how far that is, and the way there. */
export const AddressLine = ({area, address, multiple: m, children, toNavi, onPress, style}: Props) => (
  <View style={[s.flexRow, s.aCenter, styles.box, style]}>
    <MapPin size={16 * m} color={s.colorTheme} style={styles.pin} />
    <View style={s.flex1}>
      <Touch onPress={onPress}>
        <Text numberOfLines={2} style={[s.c_3, s.fw_m, {fontSize: 14 * m, lineHeight: 20 * m}]}>
          {address}
          {!!area && (
            <Text style={[s.c_6, {fontSize: 12 * m, fontWeight: '400'}]}>
              {address ? '  ' : ''}
              {area}
            </Text>
          )}
        </Text>
      </Touch>
      {children}
    </View>
    {toNavi && (
      <Touch onPress={toNavi} hitSlop={8} style={[s.flexRow, s.aCenter, s.shadow, styles.navi, {height: 28 * m}]}>
        <Navigation size={12 * m} color={s.color6} />
        <Text style={[s.c_6, {fontSize: 12 * m}]}>导航</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {backgroundColor: '#FFF8F6', borderRadius: 8, padding: 8, gap: 8},
  pin: {alignSelf: 'flex-start', marginTop: 2},
  navi: {backgroundColor: s.colorW, borderRadius: 14, paddingHorizontal: 8, gap: 4},
});
