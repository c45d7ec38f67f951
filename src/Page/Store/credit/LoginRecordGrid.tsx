/*
 * Draws a grid of day cells with a tick or a cross for each day's login and shades the last entry,
 * so the list has to arrive in order with today at its end.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';

export interface LoginDayRecord {
  day?: string;
  is_login?: Flag;
}

/** The days of a month, each with a tick when the shop was there; the last is today. */
export const LoginRecordGrid = ({list}: {list?: LoginDayRecord[]}) => {
  const days = recordsIn(list);
  // Without records a gap of 12 stands in for the grid and its heading.
  if (!days.length) return <View style={{height: 12}} />;
  return (
    <View style={s.mt_12}>
      <Text style={[s.fs_13, s.c_6, s.mb_8]}>近30天登录情况：</Text>
      <View style={[s.flexRow, s.flexWrap]}>
        {days.map(({day, is_login}, at) => (
          <View key={at} style={[s.center, styles.cell]}>
            <View style={[s.center, styles.day, at === days.length - 1 && styles.last]}>
              <Text style={[s.fs_11, s.c_6]}>{day}</Text>
              <Image
                source={{uri: imageUrl(`zq_creditPoints/credit_score_${isOn(is_login) ? 'gougou' : 'chacha'}.png`)}}
                style={{width: 16, height: 16}}
              />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * Six cells to a row: on a screen 375 wide, (375 - 30) / 6 = 57.5 is floored to 57, and 6 * 57 =
 * 342 fits into 345; rounding up to 58 would need 348 and wrap the sixth cell.
 */
const styles = StyleSheet.create({
  cell: {width: Math.floor((s.SCREEN_WIDTH - 30) / 6), height: 50},
  day: {...s.gap_4, width: 40, height: 46},
  last: {backgroundColor: '#EEEEEE', borderRadius: 4},
});
