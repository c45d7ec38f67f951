import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

const first = [
  {color: '#D89A1E', backgroundColor: '#FFF6DC'},
  {color: '#4C86D8', backgroundColor: '#E8F1FF'},
  {color: '#E4594B', backgroundColor: '#FFEBE8'},
];

/** A place in a ranking: gold, blue and red for the first three, grey for all others. */
export const RankCell = ({at}: {at: number}) => {
  const look = first[at];
  return (
    <View style={[s.center, styles.cell, look && {backgroundColor: look.backgroundColor}]}>
      <Text style={look ? [s.fs_18, s.fw_b, {color: look.color}] : [s.fs_14, s.c_9]}>{at + 1}</Text>
    </View>
  );
};

const styles = StyleSheet.create({cell: {width: 60, alignSelf: 'stretch'}});
