import {ScanLine, Search} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import {aCenter, center, color6, color9, colorW, flex1, flexRow} from '../../../style';
import {HomeSearchBar} from './HomeSearchBar';

interface Props {
  /** On a dark picture that shines through. */
  isGlass?: boolean;
  hideScan?: boolean;
}

/** The field at the top of the homes: what others search for, and the scanner. */
export const HomeSearchBox = memo(({isGlass, hideScan}: Props) => (
  <View style={[flexRow, aCenter, flex1, styles.box, isGlass && styles.glass]}>
    <Search size={16} color={isGlass ? colorW : color9} />
    <HomeSearchBar isLight={isGlass} />
    {!hideScan && (
      <>
        <View style={styles.divider} />
        <Touch label="扫一扫" onPress={() => PushToPage('SweepQRCodePage')} style={[center, styles.scan]}>
          <ScanLine size={18} color={isGlass ? colorW : color6} />
        </Touch>
      </>
    )}
  </View>
));

const styles = StyleSheet.create({
  box: {height: 36, borderRadius: 18, paddingLeft: 12, gap: 6, backgroundColor: colorW},
  glass: {backgroundColor: '#FFFFFF33'},
  divider: {width: 0.5, height: 18, backgroundColor: '#D5D5D5'},
  scan: {width: 44, height: 36, marginLeft: -6},
});
