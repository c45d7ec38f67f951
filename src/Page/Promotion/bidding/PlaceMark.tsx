import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import * as s from '../../../style';
import type {Flag} from '../../../util';

/** Gold, silver, bronze. */
const medals = [
  ['#FFD76A', '#F2A60C'],
  ['#DDE3EA', '#9AA7B5'],
  ['#EFC29B', '#C07C45'],
];

/** A place in the list of shops: a medal for the first three, a number for the others. */
export const PlaceMark = ({place, size = 22}: {place?: Flag; size?: number}) => {
  const number = Number(place) || 1;
  const round = {width: size, height: size, borderRadius: size / 2};
  const medal = medals[number - 1];
  return medal ? (
    <Gradient colors={medal} angle={160} style={[s.center, round]}>
      <Text style={styles.medal}>{number}</Text>
    </Gradient>
  ) : (
    <View style={[s.center, round, styles.plain]}>
      <Text style={[s.fs_11, s.c_6]}>{number}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  medal: {...s.c_3, ...s.fw_b, fontSize: 12, lineHeight: 15},
  plain: {backgroundColor: '#EAEAEA'},
});
