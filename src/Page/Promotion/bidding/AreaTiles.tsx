/*
 * Shows areas as a grid of tiles that can be ticked. It keeps no state: the parent says through
 * `isChosen` which tiles are on, and a tap hands the tile back so that the parent can decide what
 * changes.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {SemTile} from './records';

interface Props {
  tiles: SemTile[];
  isChosen: (tile: SemTile) => boolean;
  /**
   * Called for chosen and unchosen tiles alike, so adding and removing both start here.
   */
  onPress: (tile: SemTile) => void;
}

/** Areas in which a place can be bid for, with how many shops already do. */
export const AreaTiles = ({tiles, isChosen, onPress}: Props) => (
  <View style={[s.flexRow, s.flexWrap, styles.grid]}>
    {tiles.map((tile, at) => {
      const on = isChosen(tile);
      // A missing or unreadable count becomes 0 and shows the name alone; '3' adds (3) after it.
      const count = Number(tile.had_count) || 0;
      return (
        <View key={at} style={styles.place}>
          <Touch
            role="checkbox"
            quick
            selected={on}
            onPress={() => onPress(tile)}
            style={[styles.tile, on && styles.on]}
          >
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_13, on ? s.c_t : s.c_6]}>
              {tile.area_name}
              {count > 0 && `(${count})`}
            </Text>
          </Touch>
        </View>
      );
    })}
  </View>
);

/**
 * Four tiles make a row at 25% each. The grid's margin of -4 takes back the padding of 4 around
 * the outer tiles, which keeps them flush with the content above.
 */
const styles = StyleSheet.create({
  grid: {margin: -4, paddingVertical: 12},
  place: {width: '25%', padding: 4},
  tile: {
    ...s.center,
    ...s.bgc_w,
    minHeight: 40,
    paddingHorizontal: 3,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: '#DDDDDD',
  },
  on: {borderColor: s.colorTheme, backgroundColor: `${s.colorTheme}12`},
});
