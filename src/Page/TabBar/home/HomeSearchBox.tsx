/*
 * Lays out a search icon, the rotating suggestions and, unless the caller hides it, a divider with
 * the scan button in one rounded row. A single flag switches the icons, the words and the ground
 * to their glass look together. Thanks to memo, a parent that renders again with the same two
 * props does not draw the row anew.
 */
import {ScanLine, Search} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {HomeSearchBar} from './HomeSearchBar';

interface Props {
  /** On a dark picture that shines through. */
  isGlass?: boolean;
  hideScan?: boolean;
}

/** The field at the top of the homes: what others search for, and the scanner. */
export const HomeSearchBox = memo(({isGlass, hideScan}: Props) => (
  <View style={[s.flexRow, s.aCenter, s.flex1, styles.box, isGlass && styles.glass]}>
    <Search size={16} color={isGlass ? s.colorW : s.color9} />
    <HomeSearchBar isLight={isGlass} />
    {!hideScan && (
      <>
        <View style={styles.divider} />
        <Touch label="扫一扫" onPress={() => PushToPage('SweepQRCodePage')} style={[s.center, styles.scan]}>
          <ScanLine size={18} color={isGlass ? s.colorW : s.color6} />
        </Touch>
      </>
    )}
  </View>
));

/**
 * The negative margin of the scan button takes back the row's gap of 6, so its touch area, 44
 * wide, starts right at the divider.
 */
const styles = StyleSheet.create({
  box: {height: 36, borderRadius: 18, paddingLeft: 12, gap: 6, backgroundColor: s.colorW},
  glass: {backgroundColor: '#FFFFFF33'},
  divider: {width: 0.5, height: 18, backgroundColor: '#D5D5D5'},
  scan: {width: 44, height: 36, marginLeft: -6},
});
