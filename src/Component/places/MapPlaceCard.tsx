import {Navigation} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {icon_back_white} from '../../host/images';
import {GoBack} from '../../navigation';
import * as s from '../../style';
import {Touch} from '../Touch';
import {useTheme} from '../theme';

/** The way back over a map that fills the screen, with a word beside it. */
export const MapBack = ({children}: {children?: ReactNode}) => (
  <>
    {/* The swipe back begins at the edge and must not move the map. */}
    <View style={styles.edge} />
    <View pointerEvents="box-none" style={[s.flexRow, s.aCenter, s.gap_8, styles.header]}>
      <Touch label="返回" hitSlop={8} onPress={() => GoBack()} style={[s.center, styles.back]}>
        <Image source={icon_back_white} style={{width: 22, height: 22}} />
      </Touch>
      {children}
    </View>
  </>
);

interface Props {
  address?: string;
  area?: string;
  /** Beside the area. */
  children?: ReactNode;
  /** Shows the way; without it there is no button. */
  onNavi?: () => void;
}

/** Where the place on the map is, and the way there. */
export const MapPlaceCard = ({address, area, children, onNavi}: Props) => {
  const {color} = useTheme();
  return (
    <View style={[s.bgc_w, s.shadow, s.gap_8, styles.card]}>
      <Text style={[s.fs_16, s.fw_m, s.c_3, {lineHeight: 23}, !!onNavi && styles.beside]}>{address}</Text>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text style={[s.flex1, s.fs_13, s.c_6]}>{area}</Text>
        {children}
      </View>
      {onNavi && (
        <Touch onPress={onNavi} style={[s.center, s.shadow, styles.navi, {backgroundColor: color}]}>
          <Navigation size={22} color={s.colorW} />
          <Text style={[s.fs_11, s.c_w]}>导航</Text>
        </Touch>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  edge: {position: 'absolute', left: 0, top: 40, bottom: 40, width: 10},
  header: {position: 'absolute', left: 12, right: 12, top: s.NavBarHeight - 32},
  back: {width: 34, height: 34, borderRadius: 17, backgroundColor: 'rgba(0,0,0,0.3)'},
  card: {position: 'absolute', left: 15, right: 15, bottom: s.BottomInset + 15, borderRadius: 12, padding: 15},
  // Also without an address the button keeps off the line below.
  beside: {minHeight: 23, paddingRight: 65},
  navi: {
    position: 'absolute',
    right: 15,
    top: -20,
    width: 56,
    height: 56,
    borderRadius: 28,
  },
});
