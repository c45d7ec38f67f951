/*
 * Draws the steps of a refund as a vertical timeline, one row per step, with a dot in the theme's
 * colour on the left and the title, time and description beside it. The line that joins the dots
 * and the space below the text are left out for the last row. A null or missing list gives an
 * empty view.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {useTheme} from './theme';

interface RefundStep {
  follow_title?: string;
  add_time_txt?: string;
  follow_desc?: string;
}

/** What happened with a refund, in the order of the list. */
export const RefundDetailProgress = ({data}: {data: readonly RefundStep[] | null | undefined}) => {
  const {color} = useTheme();
  return (
    <View>
      {(data ?? []).map(({follow_title, add_time_txt, follow_desc}, at, all) => (
        <View key={at} style={[s.flexRow, {gap: 10}]}>
          <View style={styles.rail}>
            <View style={[styles.dot, {backgroundColor: color}]} />
            {at < all.length - 1 && <View style={styles.line} />}
          </View>
          <View style={[s.flex1, {paddingBottom: at < all.length - 1 ? 16 : 0}]}>
            <View style={[s.flexRow, {gap: 8}]}>
              <Text style={[s.flex1, s.fs_14, s.fw_m, s.c_3]}>{follow_title}</Text>
              <Text style={[s.fs_12, s.c_9]}>{add_time_txt}</Text>
            </View>
            {!!follow_desc && <Text style={[s.fs_13, s.c_6, s.mt_4, {lineHeight: 19}]}>{follow_desc}</Text>}
          </View>
        </View>
      ))}
    </View>
  );
};

/**
 * The line runs 2 past its row and the next dot starts 5 down, so 3 stay free between them.
 */
const styles = StyleSheet.create({
  rail: {width: 8, alignItems: 'center'},
  dot: {width: 8, height: 8, borderRadius: 4, marginTop: 5},
  line: {...s.flex1, width: 1, marginTop: 4, marginBottom: -2, backgroundColor: s.colorLine},
});
